import { mixColor, shadeColor } from '../../../base/colors.ts';
import type { Rect } from '../../common/canvas.ts';
import { floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { plainBox } from '../kit/boxes.ts';
import { pickBySeed } from '../kit/chance.ts';
import { fillFaceX, fillFaceY } from '../kit/faces.ts';
import { dimAtNight, type QuarterRoof, roofColour } from '../kit/palette.ts';
import { faceXCorners, faceYCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { houseDoorColors, siteColors } from '../kit/site-colors.ts';
import { texturedFace } from '../kit/textured.ts';
import type { WindowPattern } from '../kit/window-textures.ts';
import { doorInTimber, drawHalfTimbering } from './half-timbering.ts';
import { pitchedRoofKinds } from './region-styles.ts';
import { drawNeighbourRoof } from './roof.ts';
import { drawShopfronts } from './shopfronts.ts';
import { drawWindowBand, gapBetweenWindows, type Wall } from './windows.ts';

interface NeighbourOptions {
  /** Decides lit windows, shops, doors and chimneys. */
  seed?: number;
  /** Where it stands on another. */
  z0?: number;
  win?: WindowPattern;
  top?: QuarterRoof;
  /** The ground storey holds shops, or a pub. */
  shop?: 'shops' | 'pub';
  brick?: boolean;
  /** Entrances under canopies; one front door. */
  ent?: boolean;
  door?: boolean;
  /** Half-timbered, with small windows of its own. */
  fach?: boolean;
}

const entrance: Pair = ['#5a4a3a', siteColors.litEntrance[1]];

/** One every nine units, each between two windows. */
function drawEntrances(scene: SiteScene, front: Wall, x1: number, z0: number, win: WindowPattern, color: string) {
  const { a: y1 } = front;
  for (let wished = front.from + 3.7; wished < x1 - 2; wished += 9) {
    const i = gapBetweenWindows(front, win, wished);
    fillFaceY(scene, y1, i - 0.75, i + 0.75, z0, z0 + 2.35, shadeColor(color, 0.6));
    fillFaceY(scene, y1, i - 0.6, i + 0.6, z0, z0 + 2.2, scene.byNight(entrance));
    plainBox(scene, i - 1.1, y1, i + 1.1, y1 + 1.1, z0 + 2.4, 0.15, shadeColor(color, 0.9));
  }
}

/** By night, walls are a little bluer than their colour: what is warm in the quarter shines. */
function wallOfToday(scene: SiteScene, color: string): string {
  const dimmed = dimAtNight(scene, color);
  return scene.siteNight ? mixColor(dimmed, scene.sitePalette.horizon, 0.2) : dimmed;
}

/** A house of the quarter: whole storeys on a rectangle. In a shadow pass it only adds its shadow. */
export function drawNeighbourBuilding(
  scene: SiteScene,
  [x0, y0, x1, y1]: Rect,
  storeys: number,
  wallColor: string,
  { seed = 0, z0 = 0, win, top = 'plainRoof', shop, brick, ent, door, fach }: NeighbourOptions = {},
) {
  const height = storeys * floorHeight;
  if (scene.shadowPass) {
    return shadowRect(scene, x0, y0, x1, y1, 0, z0 + height + (pitchedRoofKinds.has(top) ? 2 : 0));
  }
  const color = wallOfToday(scene, wallColor);
  plainBox(scene, x0, y0, x1, y1, z0, height, color);
  if (brick) {
    const z1 = z0 + height;
    texturedFace(scene, faceYCorners(scene, y1, x0, x1, z0, z1), 'blocks', 'y', 1.1, [x0, y1, z0], 0.5);
    texturedFace(scene, faceXCorners(scene, x1, y0, y1, z0, z1), 'blocks', 'x', 1.1, [x1, y0, z0], 0.5);
  }
  // A tower of which only the podium fits has no storeys.
  const plinth = z0 + Math.min(0.55, height);
  fillFaceY(scene, y1, x0, x1, z0, plinth, shadeColor(color, 0.62));
  fillFaceX(scene, x1, y0, y1, z0, plinth, shadeColor(color, 0.5));

  const front: Wall = { axis: 'y', a: y1, from: x0 + 0.3, to: x1 - 0.3 };
  const right: Wall = { axis: 'x', a: x1, from: y0 + 0.3, to: y1 - 0.3 };
  const shopStoreys = shop ? 1 : 0;
  if (fach) {
    drawHalfTimbering(scene, [x0, y0, x1, y1], z0, storeys);
  } else if (win && storeys > shopStoreys) {
    const foot = z0 + shopStoreys * floorHeight;
    for (const wall of [front, right]) drawWindowBand(scene, wall, foot, storeys - shopStoreys, win, { seed });
  }

  if (shop) {
    drawShopfronts(scene, { ...front, from: x0, to: x1 }, z0, seed, shop === 'pub');
    if (y1 - y0 > 4) drawShopfronts(scene, { ...right, from: y0, to: y1 }, z0, seed + 5, shop === 'pub');
  }
  if (ent && win) drawEntrances(scene, front, x1, z0, win, color);
  if (door) {
    const wished = x0 + 0.35 * (x1 - x0) + 0.45;
    const middle = fach ? doorInTimber({ ...front, from: x0, to: x1 }) : gapBetweenWindows(front, win ?? 'G', wished);
    const doorColor = dimAtNight(scene, pickBySeed(houseDoorColors, seed));
    fillFaceY(scene, y1, middle - 0.45, middle + 0.45, z0, z0 + 2.1, doorColor);
  }
  const roof = dimAtNight(scene, roofColour(scene, top));
  drawNeighbourRoof(scene, [x0, y0, x1, y1], z0 + height, top, roof, color, seed);
}
