import { mixColor, shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import { floorHeight } from '../../common/house.ts';
import { plainBox } from '../kit/boxes.ts';
import { fillFaceX, fillFaceY } from '../kit/faces.ts';
import { blockColours, lowColours, type QuarterRoof, roofColour } from '../kit/palette.ts';
import { isBoxOnCanvas } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { pitchedRoofKinds, regionRow } from './region-styles.ts';
import { drawNeighbourRoof } from './roof.ts';
import { drawWindowBand } from './windows.ts';

/** A house of the town behind the site. */
interface FarHouse {
  place: Rect;
  height: number;
  low: boolean;
  color: string;
  seed: number;
}

/** What the backdrop is laid around: the two roads run along the lower bounds. */
export type BackdropFrame = Readonly<{ i0: number; j0: number; i1: number; j1: number; Ly: number }>;

/** So much of the row behind the site is left to the side street, at its right end. */
export const streetMouth = 7;

/** A colour seen through the air of a town, by a share of the haze. */
const hazeMix = ({ siteNight, sitePalette }: SiteScene, color: string, share: number) =>
  mixColor(siteNight ? shadeColor(color, 0.45) : color, sitePalette.horizon, share);

/** One row behind the site and one to its left, from far to near. */
function layOutFarHouses(scene: SiteScene, { i0, j0, i1, j1, Ly }: BackdropFrame): FarHouse[] {
  const { th } = scene.sitePalette;
  const colors = { low: th.low ?? lowColours(scene).slice(0, 3), block: blockColours(scene) };
  const houses: FarHouse[] = [];
  /** `salt` sets the chances of a row apart, `shift` its colours. */
  const add = (k: number, salt: number, shift: number, seed: number, place: Rect) => {
    const low = latticeNoise(k, salt + 3) < 0.35;
    const chance = latticeNoise(k, salt + 5);
    const height = low ? 5 + 4 * chance : (10 + 26 * chance) * (th.tower ?? 1);
    houses.push({ place, height, low, color: cycle(colors[low ? 'low' : 'block'], k + shift), seed });
  };
  const [near, far] = [8, 19];

  for (let k = 0, i = i0 - 3; i < i1; k++) {
    const width = 6 + 6 * latticeNoise(k, 41);
    const [back, front] = [j0 - far - 6 * latticeNoise(k, 42), j0 - near - 3 * latticeNoise(k, 44)];
    // None stands in the side street.
    if (i + width < i1 - streetMouth) add(k, 40, 0, k, [i, back, i + width, front]);
    i += width + 2 + 3 * latticeNoise(k, 46);
  }
  for (let k = 0, j = j0 + 1; j < j1; k++) {
    const width = 6 + 6 * latticeNoise(k, 51);
    if (j + width > Ly + 15) break;
    const [left, right] = [i0 - far - 6 * latticeNoise(k, 52), i0 - near - 3 * latticeNoise(k, 54)];
    add(k, 50, 2, k + 50, [left, j, right, j + width]);
    j += width + 2 + 3 * latticeNoise(k, 56);
  }
  return houses.sort((a, b) => a.place[2] + a.place[3] - b.place[2] - b.place[3]);
}

const tallRoofs: ReadonlySet<QuarterRoof> = new Set(['tank', 'crown', 'dome']);
const tall = 20;

/** Slopes stay on low houses, tanks, domes and lattices on high ones. */
function farRoof(top: QuarterRoof, { low, height }: FarHouse): QuarterRoof {
  if (height >= tall) return tallRoofs.has(top) ? top : 'flat';
  return low && !pitchedRoofKinds.has(top) ? 'flat' : top;
}

const [foot, frieze] = [0.6, 0.3];

function drawFarHouse(scene: SiteScene, house: FarHouse) {
  const { siteNight } = scene;
  const { place, height, low, seed } = house;
  const [x0, y0, x1, y1] = place;
  const { top, win } = regionRow(scene);
  const wall = hazeMix(scene, house.color, siteNight ? 0.35 : 0.42);
  plainBox(scene, x0, y0, x1, y1, 0, height, wall);

  const pattern = low ? 'G' : cycle(win, seed);
  const storeys = Math.max(1, roundHalfUp((height - foot - frieze) / floorHeight));
  const storey = (height - foot - frieze) / storeys;
  const band = (axis: 'x' | 'y', a: number, from: number, to: number, alpha: number) =>
    drawWindowBand(scene, { axis, a, from: from + 0.3, to: to - 0.3 }, foot, storeys, pattern, { storey, seed, alpha });
  band('y', y1, x0, x1, siteNight ? 0.9 : 0.7);
  band('x', x1, y0, y1, siteNight ? 0.8 : 0.62);
  fillFaceY(scene, y1, x0, x1, 0, 0.8, shadeColor(wall, 0.6));
  fillFaceX(scene, x1, y0, y1, 0, 0.8, shadeColor(wall, 0.5));

  const roof = hazeMix(scene, roofColour(scene, top), siteNight ? 0.3 : 0.38);
  drawNeighbourRoof(scene, place, height, farRoof(top, house), roof, wall, seed);
}

/** Roofs and masts above the walls. */
const aboveWalls = 12;

export function drawFarHouses(scene: SiteScene, frame: BackdropFrame) {
  for (const house of layOutFarHouses(scene, frame)) {
    if (isBoxOnCanvas(scene, house.place, 0, house.height + aboveWalls, scene.viewScale)) drawFarHouse(scene, house);
  }
}
