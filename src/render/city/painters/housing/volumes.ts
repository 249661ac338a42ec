import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { roundHalfUp } from '../../../../base/numbers.ts';
import type { Rect } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { edgeFace, footprintEdges, insetRect } from '../../kit/footprints.ts';
import type { HouseFront, HouseTop } from '../../kit/kinds.ts';
import { openGround } from '../../kit/palette.ts';
import { isoPoint, storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, fillGround, fillPoly, fillRect, isoBox } from '../../kit/shapes.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';
import { paintFacade } from './fronts.ts';

/** Houses from this height on carry masts and domes. */
const tallFrom = 10;

type Pitched = 'pitch' | 'hip' | 'steep';
export const isPitched = (top: HouseTop): top is Pitched => top === 'pitch' || top === 'hip' || top === 'steep';

/** What stands on a flat roof, and its top as it is. */
interface Deck {
  rect: Rect;
  /** Height of the deck, above the parapet's foot. */
  z: number;
  /** A rectangle of shares of the deck. */
  part(a0: number, b0: number, a1: number, b1: number): Rect;
  /** As it is shown: shaded by night already. */
  color: string;
  /** Decides what stands there: 0 to 1. */
  chance: number;
}

function goldenDome(scene: CityMapScene, { part, z, chance }: Deck) {
  drawRoof(scene, part(0.2, 0.2, 0.8, 0.8), z, 'dome', chance < 0.5 ? '#d4a017' : townColors.turquoise);
}

/** Two steps and a mast, with a light on it where the city glows. */
function spire(scene: CityMapScene, { rect, part, z, color }: Deck) {
  const [middle, top] = [z + 1.5 * storeyHeight, z + 2.5 * storeyHeight];
  isoBox(scene, part(0.15, 0.15, 0.85, 0.85), z, middle - z, color);
  isoBox(scene, part(0.3, 0.3, 0.7, 0.7), middle, top - middle, shadeColor(color, 1.08));
  const foot = isoPoint(scene, (rect[0] + rect[2]) / 2, (rect[1] + rect[3]) / 2, top);
  drawLine(scene, foot, { x: foot.x, y: foot.y - 14 }, scene.byNight(townColors.steel), 1.4);
  const { neon } = scene.styleRow;
  if (neon) fillRect(scene, foot.x - 1, foot.y - 15, 2, 2, neon);
}

/** A barrel of water on legs, with a pointed lid. */
function waterTank(scene: CityMapScene, { rect: [x0, y0, x1, y1], z }: Deck) {
  const [x, y] = [x0 + 0.3 * (x1 - x0), y0 + 0.35 * (y1 - y0)];
  const [foot, head] = [isoPoint(scene, x, y, z), isoPoint(scene, x, y, z + 7.5)];
  for (const side of [-3, 3]) {
    const from = { x: foot.x + side, y: foot.y };
    drawLine(scene, from, { x: head.x + side, y: head.y + 6 }, scene.byNight(['#4a4038', '#555555']), 0.8);
  }
  const color = scene.byNight(townColors.tank);
  fillRect(scene, head.x - 4, head.y - 1, 8, 8, color);
  const eaves = head.y - 1;
  const lid = [
    { x: head.x - 4.5, y: eaves },
    { x: head.x, y: head.y - 5 },
    { x: head.x + 4.5, y: eaves },
  ];
  fillPoly(scene, lid, color);
}

/** Machines: a room for the lift, sometimes two fans, sometimes an aerial. */
function plantRoom(scene: CityMapScene, { rect: [x0, y0, x1, y1], part, z, color, chance }: Deck, tall: boolean) {
  isoBox(scene, part(0.55, 0.2, 0.8, 0.45), z, 4, shadeColor(color, 0.95));
  for (const a of chance < 0.45 ? [0.2, 0.32] : []) {
    isoBox(scene, part(a, 0.6, a + 0.08, 0.7), z, 1.6, scene.byNight(['#c9ced2', '#6a7480']));
  }
  if (!tall || chance <= 0.6) return;
  const foot = isoPoint(scene, x0 + 0.3 * (x1 - x0), y0 + 0.3 * (y1 - y0), z);
  drawLine(scene, foot, { x: foot.x, y: foot.y - 12 }, scene.byNight(['#5d656b', '#9aa3aa']), 1);
}

/** The roof of a house that ends at height `z`. */
export function dressRoof(
  scene: CityMapScene,
  rect: Rect,
  z: number,
  color: string,
  top: HouseTop,
  seed: number,
  tall: boolean,
) {
  if (isPitched(top)) return drawRoof(scene, rect, z, top, scene.styleRow.roofCol);
  isoBox(scene, insetRect(rect, 0.02), z, 1.5, color, { tk: 0.92 });
  isoBox(scene, insetRect(rect, 0.05), z + 0.3, 1.2, color, { lk: 1, rk: 1, tk: 1.1 });

  const [x0, y0, x1, y1] = rect;
  const [width, depth] = [x1 - x0, y1 - y0];
  const part = (a0: number, b0: number, a1: number, b1: number): Rect => [
    x0 + a0 * width,
    y0 + b0 * depth,
    x0 + a1 * width,
    y0 + b1 * depth,
  ];
  const chance = seededHash(seed, 41);
  const deck: Deck = { rect, z: z + 1.5, part, color, chance };
  if (top === 'dome' && tall) goldenDome(scene, deck);
  else if (top === 'crown' && tall) spire(scene, deck);
  else if (top === 'tank' && chance < 0.6) waterTank(scene, deck);
  else if (!tall && chance > 0.82)
    fillGround(scene, insetRect(rect, 0.06), openGround(scene, townColors.greenRoof), z + 1.6);
  else plantRoom(scene, deck, tall);
}

export interface Volume {
  floors: number;
  /** As it is shown: shaded by night already. */
  color: string;
  /** Height at which it begins. */
  z0?: number;
  win?: HouseFront;
  top?: HouseTop;
  seed?: number;
  /** Storeys of a wider foot, and its colour. */
  base?: number;
  baseCol?: string;
  /** A band of colour under the roof. */
  stripe?: string;
  /** Added to the depth. */
  dd?: number;
}

/** Queues one body of a house, with facade and roof. */
export function buildingVolume(scene: CityMapScene, rect: Rect, volume: Volume) {
  const { floors, color, z0 = 0, win = 'band', top = 'flat', seed = 0, base = 0, stripe, dd = 0 } = volume;
  const { baseCol = shadeColor(color, 0.8) } = volume;
  const end = z0 + floors * storeyHeight;
  pushItem(scene, rect[2] + rect[3] + dd, () => {
    const start = base ? base * storeyHeight : z0;
    if (base) {
      const foot = insetRect(rect, -0.03);
      isoBox(scene, foot, 0, start, baseCol);
      paintFacade(scene, foot, 0, base, baseCol, 'glass', seed + 5);
    }
    isoBox(scene, rect, start, end - start, color);
    paintFacade(scene, rect, start, Math.max(1, roundHalfUp((end - start) / storeyHeight)), color, win, seed);
    for (const edge of stripe ? footprintEdges(rect) : []) {
      edgeFace(scene, edge, 0, 1, end - 0.5 * storeyHeight, end - 0.15 * storeyHeight, stripe as string);
    }
    dressRoof(scene, rect, end, color, top, seed, floors >= tallFrom);
  });
}
