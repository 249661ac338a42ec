import { paintNow, type Rect } from '../../common/canvas.ts';
import { type DrawItem, inDepthOrder } from '../kit/draw-list.ts';
import type { CityMapScene, CityMapState, ViewTransform } from '../kit/scene.ts';
import { buildMapScene, paintTracked, type Surroundings } from './assembly.ts';
import { rectsMeet } from './depth.ts';
import { type Layer, paintInto, seenBox } from './layer.ts';
import { cameraKeyOf, sceneKeyOf } from './picture-keys.ts';
import { finishedHouses } from './plot-houses.ts';

/** A picture of everything that stands still. */
export interface Painted {
  readonly layer: Layer;
  /** Map pixels to pixels of the layer. */
  readonly view: ViewTransform;
  readonly cameraKey: string;
  readonly sceneKey: string;
  /** Plots whose finished houses it shows. */
  readonly houses: ReadonlySet<number>;
}

/** Such a picture in the making. */
export interface RebuildJob extends Painted {
  /** Everything that lies flat, and the next of it. */
  readonly ground: readonly (() => void)[];
  laid: number;
  /** What the ground has queued so far. */
  readonly queue: DrawItem[];
  /** Everything that stands, and the next of it; null until the ground is done. */
  standing: readonly DrawItem[] | null;
  painted: number;
  /** Whatever has to be painted over the picture in every frame. */
  moving: readonly DrawItem[];
  /** The same things as measured for an earlier picture, if they still are the same. */
  measured: readonly DrawItem[] | null;
  isWhole: boolean;
  /** Milliseconds that it has taken so far. */
  cost: number;
}

export function beginJob(
  scene: CityMapScene,
  surroundings: Surroundings,
  state: CityMapState,
  layer: Layer,
  view: ViewTransform,
): RebuildJob {
  layer.reset();
  return {
    layer,
    view,
    cameraKey: cameraKeyOf(scene, view),
    sceneKey: sceneKeyOf(scene, state),
    houses: new Set(finishedHouses(state).map(({ plot }) => plot.id)),
    ground: paintInto(scene, layer, view, () => buildMapScene(scene, surroundings, state, view)),
    laid: 0,
    queue: [],
    standing: null,
    painted: 0,
    moving: [],
    measured: null,
    isWhole: false,
    cost: 0,
  };
}

function sortQueue(job: RebuildJob): readonly DrawItem[] {
  const items = inDepthOrder(job.queue);
  const standing = items.filter(({ dyn }) => !dyn);
  job.moving = items.filter(({ dyn }) => dyn);
  if (standing.length !== job.measured?.length) job.measured = null;
  job.measured?.forEach(({ bb, tall }, i) => void Object.assign(standing[i] as DrawItem, { bb, tall }));
  return standing;
}

function isSeen({ bb }: DrawItem, seen: Readonly<Rect>): boolean {
  if (!bb) return true;
  const [x0, y0, x1, y1] = bb;
  return x0 > x1 || rectsMeet([x0, y0, x1, y1], seen);
}

/** Standing things painted before the next look at the clock. */
const batchSize = 24;

/** Milliseconds that have to be left for the next thing: some take far longer than those before them. */
const leastLeft = 4;

function paintOn(scene: CityMapScene, job: RebuildJob, deadline: number) {
  let last = performance.now();
  const isTimeUp = () => {
    paintNow(job.layer.canvas);
    const now = performance.now();
    const cost = now - last;
    last = now;
    return now + Math.max(cost, leastLeft) >= deadline;
  };
  while (job.laid < job.ground.length) {
    job.ground[job.laid++]?.();
    if (isTimeUp()) return;
  }
  job.standing ??= sortQueue(job);
  const seen = seenBox(job.layer, job.view, 40);
  while (job.painted < job.standing.length) {
    for (let i = 0; i < batchSize; i++) {
      const item = job.standing[job.painted++];
      if (!item) break;
      if (!job.measured) paintTracked(scene, item);
      else if (isSeen(item, seen)) item.f();
      // A house that was built by somebody takes as long as all the others together.
      if (item.still) break;
    }
    if (isTimeUp()) return;
  }
  job.isWhole = true;
}

/** Goes on with a picture until a moment on the page's clock, or until it is whole. */
export function paintJob(scene: CityMapScene, job: RebuildJob, deadline: number) {
  scene.drawList = job.queue;
  paintInto(scene, job.layer, job.view, () => paintOn(scene, job, deadline));
}
