import type { Rect } from '../../common/canvas.ts';
import { type DrawItem, inDepthOrder } from '../kit/draw-list.ts';
import type { CityMapScene, CityMapState, ViewTransform } from '../kit/scene.ts';
import { buildMapScene, fillBackdrop, paintTracked, type Surroundings } from './assembly.ts';
import { type CameraStep, viewTransformOf } from './camera.ts';
import { rectsMeet } from './depth.ts';
import { note } from './diagnostics.ts';
import { dropLayer, type Layer, newLayer, paintInto, placeUnder } from './layer.ts';
import { buildOccluderGrid, dropSprites, newOccluders, type Occluders } from './occlusion.ts';
import { cameraKeyOf, sceneKeyOf } from './picture-keys.ts';

/** The next still picture in the making; one at a time. */
interface RebuildJob {
  view: ViewTransform;
  /** Camera key that it aims at; "" for a picture on the way there. */
  cameraKey: string;
  sceneKey: string;
  /** Everything that lies flat, and the next of it. */
  ground: readonly (() => void)[];
  laid: number;
  /** Everything that stands, and the next of it; null until the ground is done. */
  standing: readonly DrawItem[] | null;
  painted: number;
  moving: readonly DrawItem[];
  /** Nothing but the camera has changed: the bounds measured for the last picture hold. */
  keepsBounds: boolean;
}

/** The picture of everything that stands still, and what it takes to renew it while the map goes on. */
export interface StillPicture {
  readonly scene: CityMapScene;
  readonly surroundings: Surroundings;
  readonly occluders: Occluders;
  /** As large as the canvas. The back layer holds the last picture until the next one is begun there. */
  layers: { front: Layer; back: Layer } | null;
  view: ViewTransform | null;
  lastView: ViewTransform | null;
  cameraKey: string;
  sceneKey: string;
  /** Moving things that belong to the city: they are painted over the picture in every frame. */
  moving: readonly DrawItem[];
  job: RebuildJob | null;
}

export const newStillPicture = (
  scene: CityMapScene,
  surroundings: Surroundings,
  hasFinePointer: boolean,
): StillPicture => ({
  scene,
  surroundings,
  occluders: newOccluders(scene, hasFinePointer),
  layers: null,
  view: null,
  lastView: null,
  cameraKey: '',
  sceneKey: '',
  moving: [],
  job: null,
});

/** Gives all memory back. If the map lives on, it begins anew with the next frame. */
export function dropStillPicture(picture: StillPicture) {
  const { layers, occluders } = picture;
  if (layers) for (const layer of [layers.front, layers.back]) dropLayer(layer);
  dropSprites(occluders);
  occluders.still = null;
  Object.assign(picture, { layers: null, view: null, lastView: null, sceneKey: '', cameraKey: '', job: null });
}

/** Has everything painted anew, step by step, although no key has changed. */
export function repaintScene(picture: StillPicture) {
  Object.assign(picture, { sceneKey: '', job: null });
}

/** Whether a picture painted for one view leaves no edge bare under another. */
export function layerCovers(
  { mainCtx: { canvas } }: CityMapScene,
  view: ViewTransform,
  painted: ViewTransform,
): boolean {
  const { k, x, y } = placeUnder(view, painted);
  const { width, height } = canvas;
  const margin = 0.02 * width;
  return x <= margin && y <= margin && x + k * width >= width - margin && y + k * height >= height - margin;
}

/** Small things appear at certain scales, and make some things wider or higher. */
const detailOf = ([scale]: ViewTransform) => Number(scale > 1.3) + Number(scale > 2.2);

function beginJob(picture: StillPicture, state: CityMapState, view: ViewTransform, cameraKey: string): RebuildJob {
  const { scene, surroundings, view: last } = picture;
  const sceneKey = sceneKeyOf(scene, state);
  return {
    view,
    cameraKey,
    sceneKey,
    ground: buildMapScene(scene, surroundings, state, view),
    laid: 0,
    standing: null,
    painted: 0,
    moving: [],
    keepsBounds: last !== null && sceneKey === picture.sceneKey && detailOf(view) === detailOf(last),
  };
}

/** Takes over what the ground has gathered. */
function sortStanding({ scene, occluders }: StillPicture, job: RebuildJob): readonly DrawItem[] {
  const items = inDepthOrder(scene.drawList);
  const standing = items.filter(({ dyn }) => !dyn);
  job.moving = items.filter(({ dyn }) => dyn);
  job.keepsBounds &&= standing.length === occluders.items.length;
  if (job.keepsBounds) {
    standing.forEach((item, i) => {
      const { bb, tall } = occluders.items[i] as DrawItem;
      Object.assign(item, { bb, tall });
    });
  }
  return standing;
}

/** What a canvas shows of the map, with some room around it. Map pixels. */
function seenBox({ mainCtx: { canvas } }: CityMapScene, [a, , , d, e, f]: ViewTransform): Rect {
  const around = 40;
  return [-e / a - around, -f / d - around, (canvas.width - e) / a + around, (canvas.height - f) / d + around];
}

/** The browser paints only when somebody wants to see. Asking for one pixel as a picture costs the least by far. */
function flush({ canvas }: Layer) {
  void createImageBitmap(canvas, 0, 0, 1, 1).then((pixel) => pixel.close());
}

/** Standing things painted before the next look at the clock. */
const batchSize = 24;

/** Paints on until a moment on the page's clock, or to the end; true once the picture is whole. */
function paintOn(picture: StillPicture, back: Layer, job: RebuildJob, deadline: number): boolean {
  const { scene } = picture;
  let last = performance.now();
  const isTimeUp = () => {
    if (deadline === Number.POSITIVE_INFINITY) return false;
    flush(back);
    const now = performance.now();
    const cost = now - last;
    last = now;
    // The next thing will take about as long as this one.
    return now + cost >= deadline;
  };
  while (job.laid < job.ground.length) {
    job.ground[job.laid++]?.();
    if (isTimeUp()) return false;
  }
  job.standing ??= sortStanding(picture, job);
  const seen = seenBox(scene, job.view);
  while (job.painted < job.standing.length) {
    for (let i = 0; i < batchSize; i++) {
      const item = job.standing[job.painted++];
      if (!item) break;
      if (!job.keepsBounds) paintTracked(scene, item);
      else if (isSeen(item, seen)) item.f();
    }
    if (isTimeUp()) return false;
  }
  return true;
}

function isSeen({ bb }: DrawItem, seen: Readonly<Rect>): boolean {
  if (!bb) return true;
  const [x0, y0, x1, y1] = bb;
  return x0 > x1 || rectsMeet([x0, y0, x1, y1], seen);
}

function paintJob(picture: StillPicture, job: RebuildJob, deadline: number) {
  const { scene, layers, occluders } = picture;
  if (!layers) return;
  if (job.laid === 0) {
    picture.lastView = null;
    layers.back.reset();
  }
  let isWhole = false;
  paintInto(scene, layers.back, job.view, () => {
    isWhole = paintOn(picture, layers.back, job, deadline);
  });
  if (!isWhole || !job.standing) return;

  buildOccluderGrid(occluders, job.standing, !job.keepsBounds);
  occluders.still = { layer: layers.back, view: job.view };
  Object.assign(picture, {
    layers: { front: layers.back, back: layers.front },
    lastView: picture.view,
    view: job.view,
    cameraKey: job.cameraKey,
    sceneKey: job.sceneKey,
    moving: job.moving,
    job: null,
  });
}

/** The whole picture at once: only where there is none to show meanwhile. */
function paintStaticLayer(picture: StillPicture, state: CityMapState, view: ViewTransform) {
  // A painter that fails costs this frame; the next one goes on behind it.
  picture.job ??= beginJob(picture, state, view, cameraKeyOf(picture.scene, view));
  const start = performance.now();
  paintJob(picture, picture.job, Number.POSITIVE_INFINITY);
  note({ paint: performance.now() - start, key: picture.sceneKey });
}

/** Milliseconds of a frame; a picture that will stay may take more. */
const stepTime = { fine: 8, coarse: 10 };
const finalShare = 1.6;

function stepLayerRebuild(picture: StillPicture, job: RebuildJob, start: number) {
  const time = picture.occluders.hasFinePointer ? stepTime.fine : stepTime.coarse;
  paintJob(picture, job, start + (job.cameraKey ? time * finalShare : time));
}

/** While the camera moves: the final picture as soon as it is worth it, before that one that covers a little more. */
function followCamera(
  picture: StillPicture,
  painted: ViewTransform,
  state: CityMapState,
  { target, isHeld }: CameraStep,
  view: ViewTransform,
) {
  const { scene, job } = picture;
  const { s, x, y } = scene.cameraView;
  const finalView = viewTransformOf(scene, target);
  const finalKey = cameraKeyOf(scene, finalView);
  const growth = target.s / s;
  const isNear = !isHeld && (layerCovers(scene, view, finalView) || (growth >= 1 && growth < 1.12));

  if (job) {
    const isUseless = job.cameraKey !== finalKey && !layerCovers(scene, view, job.view);
    const isLate = isNear && job.cameraKey === '' && !job.standing;
    if (!isUseless && !isLate) return;
    picture.job = null;
  }
  const isFinal = picture.cameraKey === finalKey;
  if (isNear) {
    if (!isFinal) picture.job = beginJob(picture, state, finalView, finalKey);
    return;
  }
  const covers = layerCovers(scene, view, painted);
  const stretch = view[0] / painted[0];
  if (covers && stretch <= 1.15 && stretch >= 0.87) return;
  const wider = viewTransformOf(scene, { s: s * (covers ? 0.92 : 0.8), x, y });
  picture.job = beginJob(picture, state, wider, '');
}

/** Once the camera rests, nothing but the picture for exactly this view will do. */
function settleCamera(picture: StillPicture, state: CityMapState, view: ViewTransform) {
  const cameraKey = cameraKeyOf(picture.scene, view);
  if (picture.job?.cameraKey === cameraKey) return;
  const isFinal = picture.cameraKey === cameraKey;
  picture.job = isFinal ? null : beginJob(picture, state, view, cameraKey);
}

/** Keeps the still picture up to date, a step in every frame. A change of the scene waits until the camera rests. */
export function refreshStillPicture(picture: StillPicture, state: CityMapState, step: CameraStep, view: ViewTransform) {
  const start = performance.now();
  const { scene } = picture;
  const { width, height } = scene.mainCtx.canvas;
  if (picture.layers?.front.canvas.width !== width || picture.layers.front.canvas.height !== height) {
    dropStillPicture(picture);
    picture.layers = { front: newLayer(width, height), back: newLayer(width, height) };
  }
  if (!picture.view) {
    paintStaticLayer(picture, state, view);
    return;
  }
  const sceneKey = sceneKeyOf(scene, state);
  if (sceneKey !== picture.sceneKey && !step.isMoving && picture.job?.sceneKey !== sceneKey) {
    picture.job = beginJob(picture, state, view, cameraKeyOf(scene, view));
  }
  if (step.isSettled) settleCamera(picture, state, view);
  else followCamera(picture, picture.view, state, step, view);
  if (picture.job) stepLayerRebuild(picture, picture.job, start);
}

/** Lays the still picture under the frame, stretched to the present view. */
export function drawStillPicture({ scene, layers, view: painted, lastView, occluders }: StillPicture) {
  const { mainCtx, viewTransform: view } = scene;
  if (!layers || !painted || !view) return;
  const draw = ({ canvas }: Layer, { k, x, y }: ReturnType<typeof placeUnder>) =>
    mainCtx.drawImage(canvas, x, y, canvas.width * k, canvas.height * k);

  mainCtx.reset();
  const place = placeUnder(view, painted);
  if (Math.abs(place.k - 1) < 1e-6 && Math.abs(place.x) < 0.01 && Math.abs(place.y) < 0.01) {
    mainCtx.drawImage(layers.front.canvas, 0, 0);
    return;
  }
  fillBackdrop(scene);
  mainCtx.imageSmoothingEnabled = occluders.hasFinePointer;
  // The last picture may still reach where the new one leaves an edge bare.
  if (lastView && !layerCovers(scene, view, painted)) draw(layers.back, placeUnder(view, lastView));
  draw(layers.front, place);
  mainCtx.imageSmoothingEnabled = true;
}
