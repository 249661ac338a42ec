import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { lerp } from '../../../base/numbers.ts';
import { walkCycle } from '../../common/motion.ts';
import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { hatColours, siteColors } from '../kit/site-colors.ts';
import { drawSiteWorker } from '../kit/worker.ts';
import { isFenced } from '../yard/debris-chute.ts';
import { yardProgress } from '../yard/layout.ts';
import { storesStart } from '../yard/stores.ts';
import { type Mover, paintInDepth, standingAt } from './in-depth.ts';

/** The house at which a crew works: its origin is (i0, 0). */
interface Workplace {
  scene: SiteScene;
  model: BuildingModel;
  queue: QueueEntry;
  i0: number;
}

/** Along the house, how far anybody on the ground goes: the skip under the chute begins a little farther on. */
const crewEnd = ({ Lx }: BuildingModel) => 0.78 * Lx - 3.5;

const chief = hatColours[0];

/** A foreman, and three who listen. */
function drawBriefing({ scene, model: { Ly } }: Workplace) {
  drawSiteWorker(scene, -3.4, Ly + 8.2, 0, { seed: 801, hat: chief, vest: 2, tool: true, face: 1 });
  for (let n = 0; n < 3; n++) {
    const [i, j] = [-2.1 + 0.5 * (n % 2), Ly + 7.3 + 0.85 * n];
    drawSiteWorker(scene, i, j, 0, { seed: 810 + n, hat: cycle(hatColours, n + 2), vest: 1, face: -1 });
  }
}

/** He walks along the front of the house, and looks at his tablet wherever he stops. */
function engineer({ scene, model, i0 }: Workplace): Mover {
  const { siteCtx: ctx, viewScale: s, siteClock, reducedMotion, byNight } = scene;
  const { Lx, Ly } = model;
  const distance = Math.min(0.8 * Lx, crewEnd(model) - 1);
  const { k, step, walk, dir } = walkCycle(siteClock, reducedMotion, { distance, speed: 0.5, wait: 4, phase: 0.3 });
  const [i, j] = [i0 + 1 + distance * k, Ly + 3.2];
  return standingAt(i, j, () => {
    drawSiteWorker(scene, i, j, 0, { seed: 9, hat: chief, vest: 2, walk, step, face: dir, tool: !walk });
    if (walk) return;
    const { x, y } = sitePoint(scene, i + 0.3, j, 1.3);
    ctx.fillStyle = '#1d2329';
    ctx.fillRect(x - 0.18 * s, y - 0.28 * s, 0.36 * s, 0.26 * s);
    ctx.fillStyle = byNight(['#9fd0ff', '#6fb0ff']);
    ctx.fillRect(x - 0.14 * s, y - 0.24 * s, 0.28 * s, 0.18 * s);
  });
}

/** What is carried to the house, by stage. */
function materialColor({ sitePalette, byNight }: SiteScene, stage: number): string {
  if (stage < 3) return sitePalette.rebar;
  return stage === 3 ? sitePalette.block : byNight(siteColors.sack);
}

/** Three men between the stores and the house. */
function carriers({ scene, model, queue, i0 }: Workplace, totalX: number): Mover[] {
  const { siteClock, reducedMotion } = scene;
  const { Lx, Ly } = model;
  const stage = queue.L.i;
  const from = Math.min(Math.max(2, 0.12 * totalX) + 1.5, crewEnd(model) - 1.4);
  // While the foundation is made, the pit lies open: they stop at its rail.
  const house = stage === 1 ? Ly + 3.1 : Ly + 0.9;
  // Once barriers stand before the house, the material is handed to them from beyond.
  const stores = isFenced(queue) ? Ly + 3.4 : Ly + 4.6;
  const color = materialColor(scene, stage);
  return [0, 1, 2].map((n) => {
    const plan = { distance: 1, speed: 0.06, wait: 2.5, phase: latticeNoise(n, 77) };
    const { k, step, walk, dir } = walkCycle(siteClock, reducedMotion, plan);
    const isLoaded = dir > 0;
    const [i, j] = [i0 + lerp(from, 0.4 * Lx, k) + 0.7 * n, lerp(stores, house, k)];
    return standingAt(i, j, () =>
      drawSiteWorker(scene, i, j, 0, {
        seed: 500 + n,
        hat: cycle(hatColours, n + 1),
        vest: 1,
        walk,
        step,
        face: isLoaded ? -1 : 1,
        ...(isLoaded && { carry: color }),
      }),
    );
  });
}

/** Between the first two groups of stores before a frame; behind a heap before a foundation. */
const gapInStores = 6.5;

function drawWelder({ scene, model: { Lx, Ly, list }, i0 }: Workplace, totalX: number) {
  const options = { seed: 611, hat: hatColours[1], vest: 1, tool: true, tk: 'weld', face: -1 } as const;
  const { stage } = yardProgress(list);
  // As long as another queue has its pit before it, the earth lies where he would stand.
  const place = stage > 1 ? storesStart(totalX) + gapInStores : i0 + (stage > 0 ? 0.5 * Lx + 3 : 0.8);
  drawSiteWorker(scene, place, Ly + 6.3, 0, options);
}

/** Whoever works on the ground before the house: the engineer always, the others from the foundation to the facade. */
export function drawGroundCrew(scene: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number, totalX: number) {
  const place: Workplace = { scene, model, queue, i0 };
  const { i: stage, land = 0 } = queue.L;
  const isBusy = stage >= 1 && stage <= 4 && land < 0.15;
  if (isBusy) drawBriefing(place);
  paintInDepth([engineer(place), ...(isBusy ? carriers(place, totalX) : [])]);
  if (stage === 1 || stage === 2) drawWelder(place, totalX);
}
