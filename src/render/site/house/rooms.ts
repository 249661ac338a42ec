/*
 * Paints what can be seen inside a storey: the far walls, the core with lifts and stairs, the
 * corridor, and the flats. How far the work has come, as recorded in the storey, decides colours,
 * wall heights and whether a room holds boards or furniture. Places along the house are counted
 * from its own corner, and i0 is added only when something is painted or, for boxes, inside
 * putBoxes. What lies out of sight behind the slab above is skipped.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import type { Pair } from '../../common/theme.ts';
import { type BoxPlan, plainBox } from '../kit/boxes.ts';
import { fillFaceX, fillFaceY, fillPolygons } from '../kit/faces.ts';
import { faceYCorners, sitePoint, topCorners, windowSpans } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { drawFlatInterior, type Flat } from './flat-interior.ts';
import { baysOf, clearHeight } from './measures.ts';
import { isInSight, type Storey } from './progress.ts';
import { putBoxes } from './put-boxes.ts';

/** Shares of the depth: the corridor runs between the flats at the back and those at the front. */
const [corridorBack, corridorFront] = [0.44, 0.58];
/**
 * Walls are centred on their line, half of this to either side.
 */
const wallThickness = 0.16;

/** Inside of the far end wall and of the back wall with its windows. */
export function drawFarWalls(scene: SiteScene, storey: Storey) {
  const { house, K, i0, h, hasFac, fin } = storey;
  const { byNight } = scene;
  const { Lx, Ly } = K;
  // Furnished storeys get their final paint, those with a facade plaster, and the others still
  // show the bare wall.
  const color = fin ? byNight(siteColors.innerWall) : hasFac ? byNight(siteColors.plasteredWall) : house.wallC;
  fillFaceX(scene, i0, 0, Ly, h, h + clearHeight, shadeColor(color, 0.82));
  // Without outer walls this test passes, since the far corner is measured right at the open end.
  // Once they stand, the back wall shows only in a house less deep than a storey is clear in
  // height.
  if (!isInSight(storey, Lx, 0)) return;
  fillFaceY(scene, 0, i0, i0 + Lx, h, h + clearHeight, shadeColor(color, 0.92));
  // The panes lie 0.01 before the wall they belong to.
  const panes = windowSpans(Lx).map(([from, to]) => faceYCorners(scene, 0.01, i0 + from, i0 + to, h + 0.9, h + 2.4));
  fillPolygons(scene, panes, byNight(fin ? siteColors.backPane : siteColors.rawBackPane));
}

const coreDoor: Pair = [siteColors.woodFloor[0], '#c9b77a'];

/** Lifts and stairs, with a lit door once people live around them. */
export function drawCore(scene: SiteScene, storey: Storey) {
  const { house, K, i0, h, fin } = storey;
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const [c0, c1] = house.core;
  // Ends short of the corridor wall. With Ly = 12 the core stops at 5.08, and that wall begins at
  // 5.2.
  const front = corridorBack * K.Ly - 0.2;
  if (!isInSight(storey, c1, front)) return;
  plainBox(scene, i0 + c0, 0, i0 + c1, front, h, clearHeight, byNight(siteColors.core), { noTop: true });
  if (!fin) return;
  const { x, y } = sitePoint(scene, i0 + (c0 + c1) / 2, front + 0.01, h + 0.05);
  ctx.fillStyle = byNight(coreDoor);
  // The door is an upright rectangle on the screen, centred on the projected point and ending 0.1
  // above it.
  ctx.fillRect(x - 0.7 * s, y - 2.2 * s, 1.4 * s, 2.1 * s);
}

const partyWall = (u: number, j0: number, j1: number): BoxPlan => [
  u - wallThickness / 2,
  j0,
  u + wallThickness / 2,
  j1,
];

/** Along both sides of the corridor, with a door into every flat. */
function corridorWalls(Lx: number, Ly: number): BoxPlan[] {
  const { count, width } = baysOf(Lx);
  return [corridorBack * Ly, corridorFront * Ly].flatMap((j) =>
    Array.from({ length: count }, (_, k): BoxPlan[] => {
      // The door opening is 0.9 wide and starts at 40% of the bay. A bay of 7 has wall from 0 to
      // 2.8 and again from 3.7 to 7.
      const [from, door, to] = [k * width, (k + 0.4) * width, (k + 1) * width];
      const [j0, j1] = [j - wallThickness / 2, j + wallThickness / 2];
      return [
        [from, j0, door, j1],
        [door + 0.9, j0, to, j1],
      ];
    }).flat(),
  );
}

/** Floors of the flats at the front: most plain, some of wood, some tiled. */
function drawFlatFloors(scene: SiteScene, { house: { seed }, K: { Lx, Ly }, i0, f, h }: Storey) {
  const { count, width } = baysOf(Lx);
  const kinds = [siteColors.flatFloor, siteColors.woodFloor, siteColors.tiledFloor];
  const flats = Array.from({ length: count }, (_, k) => {
    // Drawn from the seed, storey and flat, so that a flat keeps its floor from one painting to
    // the next.
    const chance = latticeNoise(seed + 31 * f + 7 * k, 1);
    // Half a wall's thickness is left free at both sides.
    const [from, to] = [i0 + k * width + 0.08, i0 + (k + 1) * width - 0.08];
    return {
      kind: chance < 0.4 ? 0 : chance < 0.7 ? 1 : 2,
      floor: topCorners(scene, from, corridorFront * Ly + 0.08, to, Ly - 0.05, h + 0.03),
    };
  });
  // Grouped by kind, so that all floors of one colour are filled in one call.
  kinds.forEach((color, n) => {
    const floors = flats.filter(({ kind }) => kind === n).map(({ floor }) => floor);
    fillPolygons(scene, floors, scene.byNight(color));
  });
}

/** Wrapped boards that wait for their room. */
function drawBoardStacks(scene: SiteScene, { house: { seed }, K: { Lx, Ly }, i0, f, h }: Storey) {
  const { count, width } = baysOf(Lx);
  const color = scene.byNight(siteColors.sack);
  for (let k = 0; k < count; k++) {
    // Chance leaves some flats without a stack.
    if (latticeNoise(seed + f, k) >= 0.5) continue;
    const u = i0 + (k + 0.5) * width;
    plainBox(scene, u - 0.6, Ly - 1.5, u + 0.6, Ly - 0.9, h, 0.45, color);
  }
}

/** Walls between flats and rooms, and what stands between them. A nearer wall hides the flat behind it. */
export function drawRooms(scene: SiteScene, storey: Storey) {
  const { house, K, f, hasWall, hasFac, fin, wq } = storey;
  const { Lx, Ly } = K;
  const { count, width } = baysOf(Lx);
  const [back, front] = [corridorBack * Ly, corridorFront * Ly];
  // wq is the same for all storeys of a house, so this is only right for storeys with walls and
  // the one where they rise. A storey above that would get walls too.
  const height = hasWall ? clearHeight : clearHeight * wq;
  const inner = fin ? siteColors.partition : siteColors.rawPartition;
  const color = hasFac ? scene.byNight(inner) : house.wallC;
  // Only between flats: two bays of 7 give a single line at 7, and the end walls are not among
  // them.
  const lines = Array.from({ length: count - 1 }, (_, k) => (k + 1) * width);
  // The corridor walls and the party walls behind them go first, as everything in the front flats
  // may cover them.
  const far = [...corridorWalls(Lx, Ly), ...lines.map((u) => partyWall(u, 0, back))];
  putBoxes(scene, storey, far, 0, height, color);
  const walls = lines.map((u) => partyWall(u, front, Ly));
  if (!fin) {
    putBoxes(scene, storey, walls, 0, height, color);
    if (hasFac) drawBoardStacks(scene, storey);
    return;
  }
  drawFlatFloors(scene, storey);
  const flats = Array.from({ length: count }, (_, k): Flat => {
    // The same sum as in drawFlatFloors, so each flat has one seed for both its floor and its
    // furniture.
    const seed = house.seed + 7 * k + 31 * f;
    return { u0: k * width, u1: (k + 1) * width, j0: front, j1: Ly, seed };
  });
  // The front party walls are handed over instead of painted here, because they have to come
  // between the furniture of one flat and the next. The floors must already lie beneath.
  drawFlatInterior(scene, storey, flats, walls, color);
}
