import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Pair } from '../../common/theme.ts';
import type { BoxPlan } from '../kit/boxes.ts';
import { fillFaceY } from '../kit/faces.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { clothColours, siteColors } from '../kit/site-colors.ts';
import { clearHeight } from './measures.ts';
import { isInSight, type Storey } from './progress.ts';
import { putBoxes, putCovers } from './put-boxes.ts';
import { hangLamps, type Lamp } from './storey-light.ts';

/** A flat at the front of a storey: from `u0` to `u1` along i, from the corridor at `j0` to the front at `j1`. */
export interface Flat {
  u0: number;
  u1: number;
  j0: number;
  j1: number;
  seed: number;
}

/** What a room needs beside the kitchen for a bed. */
const roomWidth = 2.1;

/** Where the kitchen ends and the room beside it begins. */
const partitionOf = ({ u0, u1, seed }: Flat) =>
  Math.min(lerp(u0, u1, 0.45 + 0.15 * latticeNoise(seed, 9)), u1 - roomWidth);

/** Pixels a unit, and units along the front. */
const [leastDetail, leastWidth] = [9, 3.9];

/** From afar, or on the short storeys of a small house, a flat is a kitchen, one piece of furniture and one light. */
const areOneRoom = ({ viewScale }: SiteScene, flats: readonly Flat[]) =>
  viewScale < leastDetail || flats.some(({ u0, u1 }) => u1 - u0 < leastWidth);

type RoomPainter = (scene: SiteScene, storey: Storey, flat: Flat, p: number, accent: string) => void;

const drawBedroom: RoomPainter = (scene, storey, { u1, j0, j1 }, p, accent) => {
  const wood = scene.byNight(siteColors.board);
  putBoxes(scene, storey, [[u1 - 0.8, j0 + 0.2, u1 - 0.2, j0 + 1.6]], 0, 2.1, wood);
  putBoxes(scene, storey, [[p + 0.3, j1 - 2.55, p + 1.9, j1 - 2.4]], 0, 1, wood);
  putBoxes(scene, storey, [[p + 0.3, j1 - 2.3, p + 1.9, j1 - 0.3]], 0, 0.5, scene.byNight(siteColors.paint));
  putCovers(scene, storey, [[p + 0.3, j1 - 1.4, p + 1.9, j1 - 0.3]], 0.51, accent);
};

const screenGlow: Pair = ['#2a2f38', '#4a7ab8'];

/** The sofa stands with its back to the street, and looks at the television. */
const drawLivingRoom: RoomPainter = (scene, storey, { u1, j0, j1 }, p, accent) => {
  const { i0, h } = storey;
  const stand: BoxPlan = [p + 0.6, j0 + 0.2, Math.min(p + 2.2, u1 - 0.1), j0 + 0.6];
  putBoxes(scene, storey, [stand], 0, 0.5, scene.byNight(siteColors.board));
  const screen = j0 + 0.61;
  if (isInSight(storey, p + 2, screen, 0.6)) {
    fillFaceY(scene, screen, i0 + p + 0.8, i0 + p + 2, h + 0.6, h + 1.4, scene.byNight(screenGlow));
  }
  putCovers(scene, storey, [[p + 0.4, j1 - 2.6, u1 - 0.4, j1 - 0.6]], 0.04, shadeColor(accent, 1.25));
  putBoxes(scene, storey, [[p + 0.4, j1 - 1.3, u1 - 0.5, j1 - 0.5]], 0, 0.45, accent);
  putBoxes(scene, storey, [[p + 0.4, j1 - 0.75, u1 - 0.5, j1 - 0.5]], 0.45, 0.4, shadeColor(accent, 0.85));
};

function drawPottedPlants(scene: SiteScene, storey: Storey, flats: readonly Flat[]) {
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const pots = flats.map(({ u1, j1 }): BoxPlan => [u1 - 0.7, j1 - 0.9, u1 - 0.3, j1 - 0.5]);
  putBoxes(scene, storey, pots, 0, 0.4, byNight(siteColors.pot));
  ctx.beginPath();
  for (const { u1, j1 } of flats) {
    const { x, y } = sitePoint(scene, storey.i0 + u1 - 0.5, j1 - 0.7, storey.h + 0.9);
    ctx.moveTo(x + 0.4 * s, y);
    ctx.arc(x, y, 0.4 * s, 0, 2 * Math.PI);
  }
  ctx.fillStyle = byNight(siteColors.leaf);
  ctx.fill();
}

/** Bedroom or living room of every flat, at its right. The wall beyond it comes later, and hides what it has to. */
function drawInnerRooms(scene: SiteScene, storey: Storey, flats: readonly Flat[]) {
  const { siteNight, byNight } = scene;
  const accentOf = ({ seed }: Flat) => {
    const cloth = cycle(clothColours, seed >> 3);
    return siteNight ? shadeColor(cloth, 0.72) : cloth;
  };
  if (areOneRoom(scene, flats)) {
    for (const flat of flats) {
      const { u0, u1, j1 } = flat;
      putBoxes(scene, storey, [[(u0 + u1) / 2, j1 - 1.6, u1 - 0.4, j1 - 0.4]], 0, 0.5, accentOf(flat));
    }
    return;
  }
  const walls = flats.map((flat): BoxPlan => {
    const p = partitionOf(flat);
    return [p - 0.06, flat.j0, p + 0.06, lerp(flat.j0, flat.j1, 0.55)];
  });
  putBoxes(scene, storey, walls, 0, clearHeight, byNight(siteColors.partition));
  for (const flat of flats) {
    const draw = latticeNoise(flat.seed, 1) < 0.55 ? drawBedroom : drawLivingRoom;
    draw(scene, storey, flat, partitionOf(flat), accentOf(flat));
  }
  drawPottedPlants(
    scene,
    storey,
    flats.filter(({ seed }) => latticeNoise(seed, 5) < 0.5),
  );
}

/** Kitchen and dining table of every flat, at its left. */
function drawKitchens(scene: SiteScene, storey: Storey, flats: readonly Flat[]) {
  const { byNight } = scene;
  const [white, wood] = [byNight(siteColors.paint), byNight(siteColors.board)];
  const put = (z: number, height: number, color: string, planOf: (flat: Flat) => BoxPlan) =>
    putBoxes(scene, storey, flats.map(planOf), z, height, color);

  if (areOneRoom(scene, flats)) {
    return put(0, 0.9, white, ({ u0, u1, j0 }) => [u0 + 0.25, j0 + 0.15, lerp(u0, u1, 0.4), j0 + 0.75]);
  }

  put(0, 0.9, white, (flat) => [flat.u0 + 0.25, flat.j0 + 0.15, partitionOf(flat) - 0.3, flat.j0 + 0.75]);
  put(0, 2, white, ({ u0, j0 }) => [u0 + 0.25, j0 + 0.15, u0 + 0.85, j0 + 0.75]);
  const hobs = flats.map(({ u0, j0 }): BoxPlan => [u0 + 1.1, j0 + 0.25, u0 + 1.6, j0 + 0.65]);
  putCovers(scene, storey, hobs, 0.91, siteColors.iron[0]);

  /** A box about the middle of the table, so far aside and so large. */
  const atTable =
    (du: number, dj: number, width: number, depth: number) =>
    (flat: Flat): BoxPlan => {
      const [u, j] = [lerp(flat.u0, partitionOf(flat), 0.55) + du, lerp(flat.j0, flat.j1, 0.45) + dj];
      return [u - width / 2, j - depth / 2, u + width / 2, j + depth / 2];
    };
  put(0, 0.72, shadeColor(wood, 0.7), atTable(0, 0, 0.2, 0.2));
  put(0, 0.45, shadeColor(wood, 0.85), atTable(-0.35, -0.75, 0.4, 0.4));
  put(0.72, 0.06, wood, atTable(0, 0, 1.2, 0.9));
  put(0, 0.45, shadeColor(wood, 0.85), atTable(0.35, 0.75, 0.4, 0.4));
}

/** One in every room, or from afar one in every flat. */
function hangRoomLamps(scene: SiteScene, storey: Storey, flats: readonly Flat[]) {
  if (areOneRoom(scene, flats)) {
    const lamps = flats.map(({ u0, u1 }): Lamp => ({ u: (u0 + u1) / 2, u0, u1 }));
    return hangLamps(scene, storey, lamps, 0.5);
  }
  const lamps = flats.flatMap((flat): Lamp[] => {
    const { u0, u1 } = flat;
    const p = partitionOf(flat);
    return [(u0 + p) / 2, (p + u1) / 2].map((u) => ({ u, u0, u1 }));
  });
  hangLamps(scene, storey, lamps, 0.3);
}

/**
 * What one sees of the flats through the open front. By night they are lit, whether somebody lives there yet or not. The
 * walls between them hide the rooms at their left, and stand behind the kitchens at their right.
 */
export function drawFlatInterior(
  scene: SiteScene,
  storey: Storey,
  flats: readonly Flat[],
  walls: readonly BoxPlan[],
  wallColor: string,
) {
  drawInnerRooms(scene, storey, flats);
  putBoxes(scene, storey, walls, 0, clearHeight, wallColor);
  drawKitchens(scene, storey, flats);
  hangRoomLamps(scene, storey, flats);
}
