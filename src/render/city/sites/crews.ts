/*
 * Puts workers, pallets and night lights on a house under construction, as far as its section says
 * that the work has come. Each exported function checks for itself whether its part of the work is
 * going on, and draws nothing otherwise. Pallets and mason share one test, so they appear on the
 * same storey and vanish together. The shuttling workers take their phase from the house seed with
 * different salts, so they do not walk in step.
 */
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Footprint } from '../kit/footprints.ts';
import { storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { workLights } from '../kit/structures/windows.ts';
import { drawMaterialPiece, type MaterialPiece } from './machines/loads.ts';
import { type HouseSection, usesPump, volumesAt } from './section.ts';
import { drawMapWorker, drawShuttlingWorker } from './workers.ts';

/** The storey on which walls are laid, if the frame is that high: its footprint and the height of its floor. */
function wallWorks(section: HouseSection): [Footprint, z: number] | undefined {
  const { progress, walledStoreys, begunStoreys } = section;
  // With no volume at this height there is no footprint, and the result is undefined.
  const [, footprint] = volumesAt(section, walledStoreys)[0] ?? [];
  // Walls need a begun storey to stand on. With 4 walled and 6 begun, work is on the floor at 4 *
  // storeyHeight.
  return footprint && progress.walls > 0 && walledStoreys < begunStoreys
    ? [footprint, walledStoreys * storeyHeight]
    : undefined;
}

export function drawBlockPallets(scene: CityMapScene, section: HouseSection) {
  const works = wallWorks(section);
  if (!works) return;
  const [[x0, y0, x1, y1], z] = works;
  const { mainWidth } = section;
  const pallet: MaterialPiece = { kind: 'pallet', h: 2.6 };
  drawMaterialPiece(scene, x0 + 0.3 * mainWidth, y1 - 0.07, z, pallet);
  // On a narrow house the two pallets along the front would crowd each other, so only one is left.
  if (mainWidth > 0.4) drawMaterialPiece(scene, x0 + 0.66 * mainWidth, y1 - 0.08, z, pallet);
  drawMaterialPiece(scene, x1 - 0.07, lerp(y0, y1, 0.45), z, pallet);
}

/**
 * He walks between 0.18 and 0.68 of the width, nearer to the edge than the pallets, and so passes
 * in front of them.
 */
export function drawMason(scene: CityMapScene, section: HouseSection) {
  const works = wallWorks(section);
  if (!works) return;
  const [[x0, , , y1], z] = works;
  const { mainWidth, houseSeed } = section;
  drawShuttlingWorker(scene, {
    x: x0 + 0.18 * mainWidth,
    y: y1 - 0.035,
    z,
    distance: 0.5 * mainWidth,
    speed: 0.03,
    wait: 4,
    phase: seededHash(houseSeed, 5),
    id: 17,
  });
}

/** Under the storey on which walls are laid, others go on working. */
const storeysAtWork = 3;

/** By night people have light behind the bare openings. Of several wings only the nearest is seen whole. */
export function drawWorkLights(
  scene: CityMapScene,
  { volumes, footprints, cladStoreys, walledStoreys, houseSeed }: HouseSection,
) {
  if (!scene.dark) return;
  // Cladding closes the openings from below. With 8 storeys walled and 2 clad, light starts at 5;
  // with 6 clad, it starts at 6.
  const lowest = Math.max(cladStoreys, walledStoreys - storeysAtWork);
  volumes.forEach(({ f0, f1 }, i) => {
    // Later volumes stand nearer. One that begins no higher than this one hides it up to its own
    // top.
    const before = volumes.slice(i + 1).filter((other) => other.f0 <= f0);
    // If light may start at 5 and a nearer wing reaches 6, this volume is lit from 6 only; with
    // walls up to 8 that leaves two storeys.
    const from = Math.max(lowest, f0, ...before.map((other) => other.f1));
    const to = Math.min(walledStoreys, f1);
    if (from < to) workLights(scene, footprints[i] as Footprint, houseSeed, [from, to]);
  });
}

export function drawGroundCrew(scene: CityMapScene, section: HouseSection) {
  const { queue, width, wide, box, xAt, yAt, houseSeed } = section;
  drawShuttlingWorker(scene, {
    x: xAt(0.22),
    y: Math.min(yAt(0.84), box[3] + 0.07),
    distance: 0.42 * width,
    speed: 0.045,
    wait: 3,
    phase: seededHash(houseSeed, 1),
    id: 4 + queue,
  });
  // A narrow site gets the second worker only at every other place in the queue.
  if (!wide && queue % 2 === 1) return;
  drawShuttlingWorker(scene, {
    x: xAt(0.14),
    y: Math.min(yAt(0.9), box[3] + 0.2),
    distance: 0.25 * width,
    speed: 0.04,
    wait: 5,
    phase: seededHash(houseSeed, 2),
    id: cycle([2, 9, 12, 5, 8], queue),
  });
}

/** On the uppermost deck, and on the formwork of the next one before concrete covers it. */
export function drawDeckCrew(scene: CityMapScene, section: HouseSection) {
  const { queue, progress, frameStoreys, framedStoreys, deckZ, mainFootprint, mainWidth, mainY, houseSeed } = section;
  // There is a crew between the finished foundation and the finished frame.
  if (progress.found < 1 || progress.frame >= 1) return;
  if (frameStoreys >= 1 && !usesPump(section)) {
    drawShuttlingWorker(scene, {
      x: mainFootprint[0] + 0.07,
      y: mainFootprint[3] - 0.05,
      z: deckZ,
      distance: mainWidth - 0.14,
      speed: 0.04,
      wait: 4,
      phase: seededHash(houseSeed, 3),
      id: 1 + 4 * (queue % 2),
    });
  }
  // The share of the storey in progress: 4.75 less 4 finished ones gives 0.75, when drawDeckWorks
  // is laying the mesh and has not begun to pour at 0.86.
  const works = frameStoreys - framedStoreys;
  if (works > 0.7 && works < 0.86) {
    // The top of the boards: they start 1.4 below the next floor and are 0.8 thick, which leaves
    // 0.6.
    drawMapWorker(scene, mainFootprint[0] + 0.35 * mainWidth, mainY, deckZ + storeyHeight - 0.6, 0, false, 17);
  }
}
