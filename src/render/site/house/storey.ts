/*
 * Draws one storey of a house at the stage its building has reached, from a freshly poured floor
 * to furnished rooms. Each call paints over the ones before it, so their order decides what hides
 * what: the inside first, then the facade sides and the slab above, and last the rail, balconies
 * and terrace. The functions keep no state; they read the scene and the storey's flags, and
 * compare the floor index `f` with the fractional progress in `house.built`.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { floorHeight } from '../../common/house.ts';
import { type BoxPlan, boxShades } from '../kit/boxes.ts';
import { fillFaceX, fillFaceY, fillPolygons, fillTop, strokeLines } from '../kit/faces.ts';
import { sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedFace } from '../kit/textured.ts';
import { type CrewKind, drawFloorCrew } from '../works/crew.ts';
import { drawBlockPallets, drawFrameFloor } from '../works/frame-floor.ts';
import { drawBalconies, drawRoundCorner } from './balconies.ts';
import { drawFacadeSide } from './facade-side.ts';
import { baysOf, clearHeight } from './measures.ts';
import type { Storey } from './progress.ts';
import { putBoxes } from './put-boxes.ts';
import { drawCore, drawFarWalls, drawRooms } from './rooms.ts';
import { hangLamps, type Lamp, lightSide, lightSlab, shadeOpening } from './storey-light.ts';
import { drawSetbackTerrace } from './terraces.ts';

/** What carries a storey that has no walls yet, and the blocks for them. */
function drawOpenFrame(scene: SiteScene, storey: Storey) {
  const { house, K, i0, f, h } = storey;
  const { Lx, Ly } = K;
  const { count, width } = baysOf(Lx);
  const row = (j: number) =>
    Array.from({ length: count + 1 }, (_, k): BoxPlan => {
      // A last column that started at the far edge would stick out, so it is pulled back to end
      // there: with Lx = 12 and three bays of 4, the columns start at 0, 4, 8 and 11.4.
      const u = Math.min(Lx - 0.6, k * width);
      return [u, j - 0.3, u + 0.6, j + 0.3];
    });
  const { conc } = scene.sitePalette;
  // The far row is painted before the pallets and the near row after them, so that the nearer
  // columns cover the blocks.
  putBoxes(scene, storey, row(0.6), 0, clearHeight, conc);
  const next = Math.floor(house.built.walls);
  // Blocks wait on the storey whose walls come next and on the one above it: with `built.walls` at
  // 2.4, storeys 2 and 3.
  if (f === next || f === next + 1) drawBlockPallets(scene, i0, h, Lx, Ly, house.seed + f);
  putBoxes(scene, storey, row(Ly - 0.6), 0, clearHeight, conc);
}

/**
 * The first match wins, so `done` overrides every flag of work under way. Null means that nobody
 * is drawn.
 */
function crewKind({ house, wallCur, hasWall, hasFac, facCur, fin }: Storey): CrewKind | null {
  if (house.done) return 'res';
  if (fin) return 'finish';
  if (wallCur) return 'mason';
  return facCur || (hasWall && !hasFac) ? 'plaster' : null;
}

function drawPeople(scene: SiteScene, storey: Storey) {
  const { house, K, i0, f, h, wallCur } = storey;
  const kind = crewKind(storey);
  // A storey of a finished house, or one whose walls are going up, is never left empty. For the
  // others the noise depends on seed and floor alone, so a storey keeps its answer from one
  // painting to the next.
  if (!kind || !(house.done || wallCur || latticeNoise(house.seed, f) < 0.7)) return;
  const { Lx, Ly } = K;
  drawFloorCrew(scene, i0, h, { kind, count: wallCur ? 3 : 2, seed: house.seed + 13 * f, Lx, Ly });
}

/** Bulbs where somebody works, and dimmer ones in every third other storey: light needs the dark around it. */
function hangWorkLamps(scene: SiteScene, storey: Storey) {
  const { house, K, f, wallCur, facCur } = storey;
  // The last term picks the storey right under the one being poured: with `built.frame` at 4.3,
  // storey 3.
  const isWorkedOn = wallCur || facCur || f === Math.floor(house.built.frame) - 1;
  if (!isWorkedOn && f % 3 !== 0) return;
  const { count, width } = baysOf(K.Lx);
  const lamps = Array.from({ length: count }, (_, k): Lamp => ({ u: (k + 0.5) * width, u0: 0, u1: K.Lx }));
  const power = isWorkedOn ? 1 : 0.6;
  if (!storey.hasWall) lightSide(scene, storey, power);
  hangLamps(scene, storey, lamps, power);
}

/** All that can be seen through an opening, from back to front. */
function drawInside(scene: SiteScene, storey: Storey) {
  const { K, i0, h, hasWall, wallCur, fin } = storey;
  const { sitePalette, byNight } = scene;
  const { Lx, Ly } = K;
  // Finished flats come first, then screed once there are walls, else the bare concrete of the
  // frame.
  const floor = fin ? byNight(siteColors.flatFloor) : hasWall ? byNight(siteColors.screed) : sitePalette.conc;
  fillTop(scene, i0, 0, i0 + Lx, Ly, h, floor);
  if (fin || hasWall) drawFarWalls(scene, storey);
  drawCore(scene, storey);
  if (hasWall || wallCur) drawRooms(scene, storey);
  if (!hasWall) drawOpenFrame(scene, storey);
  drawPeople(scene, storey);
  // What follows belongs to building work: the shade in the openings and the lamps.
  if (fin) return;
  shadeOpening(scene, storey, 'y');
  if (!hasWall) shadeOpening(scene, storey, 'x');
  hangWorkLamps(scene, storey);
}

/** Keeps people from falling off a storey without walls. */
function drawSafetyRail(scene: SiteScene, { K: { Lx, Ly }, i0, h }: Storey) {
  const { viewScale: s, byNight } = scene;
  // A post every 1.5 from the near end, both ends counted: Lx = 10 gives 7 posts, the last at 9.
  // The rail itself still runs the full length.
  const posts = Array.from({ length: Math.floor(Lx / 1.5) + 1 }, (_, n) => [
    sitePoint(scene, i0 + 1.5 * n, Ly, h),
    sitePoint(scene, i0 + 1.5 * n, Ly, h + 1.1),
  ]);
  strokeLines(scene, posts, byNight(siteColors.handRail), Math.max(0.8, 0.06 * s));
  const rail = [sitePoint(scene, i0, Ly, h + 1.1), sitePoint(scene, i0 + Lx, Ly, h + 1.1)];
  strokeLines(scene, [rail], byNight(siteColors.handRail), Math.max(1, 0.1 * s));
}

/** Its edges reach under the floor that comes on top: a seam would let the storey below shine through. */
const overlap = 0.03;

/** The slab above. Its top shows only where no storey stands on it. */
function drawSlab(scene: SiteScene, { house, K, i0, f, h }: Storey) {
  const { Lx, Ly } = K;
  const { conc } = scene.sitePalette;
  const [under, top] = [h + clearHeight, h + floorHeight];
  const { floors, KF } = house.model;
  // With 5 floors and `built.frame` at exactly 3, storey 2 is the last. At 3.4 it is not, because
  // the storey being poured lies on it and paints its own floor.
  const isLast = f + 1 >= Math.min(floors, house.built.frame);
  // A shorter storey above leaves part of this top in the open. Without an entry for the next
  // storey the length counts as unchanged.
  if (isLast || (KF?.[f + 1]?.Lx ?? Lx) < Lx) {
    const isRoof = house.done && f === floors - 1;
    fillTop(scene, i0, 0, i0 + Lx, Ly, top, isRoof ? shadeColor(house.face, 0.82) : conc);
  }
  if (isLast && !house.done) {
    texturedFace(scene, topCorners(scene, i0, 0, i0 + Lx, Ly, top), 'conc', 't', 4, [i0, 0, top], 0.85);
    lightSlab(scene, i0, Lx, Ly, top);
  }
  fillFaceX(scene, i0 + Lx, 0, Ly, under, top + overlap, shadeColor(conc, boxShades.x));
  fillFaceY(scene, Ly, i0, i0 + Lx, under, top + overlap, shadeColor(conc, boxShades.y));
}

/** The storey that is being poured: a floor, and whatever grows on it. */
function drawFramingStorey(scene: SiteScene, { house, K, i0, f, h }: Storey) {
  const { Lx, Ly } = K;
  const floor = topCorners(scene, i0, 0, i0 + Lx, Ly, h);
  fillPolygons(scene, [floor], scene.sitePalette.conc);
  texturedFace(scene, floor, 'conc', 't', 4, [i0, 0, h], 0.85);
  lightSlab(scene, i0, Lx, Ly, h);
  // This storey's index is the whole part of `built.frame`, so the remainder is its own progress:
  // 3.4 means storey 3 at 0.4.
  drawFrameFloor(scene, K, i0, h, house.built.frame % 1, house.seed + f);
}

/** One storey of a house, with everything on and in it. */
export function drawStorey(scene: SiteScene, storey: Storey) {
  const { house, K, i0, f, h, hasWall, hasFac, fin } = storey;
  if (f === Math.floor(house.built.frame)) return drawFramingStorey(scene, storey);
  const { cut } = scene;
  // Without the cut, closed walls hide the inside, so the work of drawing it is saved.
  if (cut || !hasWall) drawInside(scene, storey);
  drawFacadeSide(scene, 'x', storey);
  if (!cut) drawFacadeSide(scene, 'y', storey);
  drawSlab(scene, storey);
  if (cut && !hasWall) drawSafetyRail(scene, storey);

  if (hasFac && f > 0) {
    if (K.arch === 'round') drawRoundCorner(scene, storey);
    else drawBalconies(scene, storey);
  }
  // The topmost storey has no entry above it and falls back to its own length, so it gets no
  // setback terrace.
  const next = house.model.KF?.[f + 1]?.Lx ?? K.Lx;
  if (next < K.Lx && hasFac && (house.done || fin)) {
    // The terrace lies on the slab drawn above, so it must come later. With Lx = 20 and a next
    // length of 12 it covers 12 to 20, and on storeys 0 and 1 it is tiled, since 12 is less than
    // 14.
    drawSetbackTerrace(scene, { i0, u: next, Lx: K.Lx, Ly: K.Ly, h: h + floorHeight }, f < 2 && next < 0.7 * K.Lx);
  }
}
