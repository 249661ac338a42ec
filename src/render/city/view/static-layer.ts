import type { DrawItem } from '../kit/draw-list.ts';
import { mapWidth } from '../kit/projection.ts';
import type { CityMapScene, CityMapState, ViewTransform } from '../kit/scene.ts';
import { fillBackdrop, type Surroundings } from './assembly.ts';
import { type Camera, type CameraStep, cameraRange, detailOf, viewTransformOf } from './camera.ts';
import { note } from './diagnostics.ts';
import {
  border,
  dropLayer,
  type Layer,
  layerCovers,
  layerFits,
  layerSize,
  layerViewOf,
  newLayer,
  placeUnder,
} from './layer.ts';
import { buildOccluderGrid, dropSprites, newOccluders, type Occluders } from './occluders.ts';
import { cameraKeyOf, sceneKeyOf } from './picture-keys.ts';
import { beginJob, type Painted, paintJob, type RebuildJob } from './rebuild-job.ts';

/** What it takes to show the city without painting it in every frame. */
export interface StillPicture {
  readonly scene: CityMapScene;
  readonly surroundings: Surroundings;
  readonly occluders: Occluders;
  /** What the camera sees. */
  near: Painted | null;
  /** The next near picture, and the layer in which it grows. */
  job: RebuildJob | null;
  spare: Layer | null;
  /**
   * The whole city, for whatever a fast hand uncovers before the next near picture is there. It grows when there is
   * nothing else to do, and helps before it is whole.
   */
  far: RebuildJob | null;
  /** Moving things that belong to the city: they are painted over the picture in every frame. */
  moving: readonly DrawItem[];
}

export const newStillPicture = (
  scene: CityMapScene,
  surroundings: Surroundings,
  hasFinePointer: boolean,
): StillPicture => ({
  scene,
  surroundings,
  occluders: newOccluders(scene, hasFinePointer),
  near: null,
  job: null,
  spare: null,
  far: null,
  moving: [],
});

/** Gives all memory back. */
export function dropStillPicture(picture: StillPicture) {
  const { near, spare, far, occluders } = picture;
  for (const layer of [near?.layer, spare, far?.layer]) if (layer) dropLayer(layer);
  dropSprites(occluders);
  occluders.still = null;
  Object.assign(picture, { near: null, job: null, spare: null, far: null });
}

/** Has everything painted anew, step by step, although no key has changed. */
export function repaintScene(picture: StillPicture) {
  const { near, far, job } = picture;
  picture.near = near && { ...near, sceneKey: '' };
  picture.far = far && { ...far, sceneKey: '' };
  picture.job = near ? null : job && { ...job, sceneKey: '' };
}

function beginNear(picture: StillPicture, state: CityMapState, camera: Camera): RebuildJob {
  const { scene, surroundings, near, occluders } = picture;
  picture.spare ??= newLayer(scene);
  const job = beginJob(scene, surroundings, state, picture.spare, layerViewOf(scene, camera));
  const isSameScene = job.sceneKey === near?.sceneKey && detailOf(job.view) === detailOf(near.view);
  if (isSameScene) job.measured = occluders.items;
  return job;
}

/** The whole city, and around it whatever a map shows whose camera stands at the edge. */
function beginFar({ scene, surroundings, far }: StillPicture, state: CityMapState): RebuildJob {
  const { left, top, right, bottom } = cameraRange(scene);
  const around = mapWidth / 0.72;
  const s = (mapWidth * (1 + 2 * border)) / (right - left + around);
  const [a, b, c, d, e, f] = layerViewOf(scene, { s, x: (left + right) / 2, y: (top + bottom) / 2 });
  // It is stretched anyway: the finer pixels of a sharp screen would only cost memory.
  const layer = far?.layer ?? newLayer(scene, Math.min(1, scene.cssWidth / scene.mainCtx.canvas.width));
  const share = layer.canvas.width / layerSize(scene).width;
  return beginJob(scene, surroundings, state, layer, [share * a, b, c, share * d, share * e, share * f]);
}

function show(picture: StillPicture, job: RebuildJob) {
  const { layer, view, cameraKey, sceneKey, houses, moving, standing, measured, cost } = job;
  const { near, occluders } = picture;
  picture.near = { layer, view, cameraKey, sceneKey, houses };
  picture.spare = near?.layer ?? null;
  picture.job = null;
  picture.moving = moving;
  buildOccluderGrid(occluders, picture.near, standing ?? [], !measured);
  note({ paint: cost, key: sceneKey });
}

/** Whether a drag or a pinch can go on with this picture for a while. */
function isFresh(scene: CityMapScene, view: ViewTransform, painted: Painted): boolean {
  const stretch = view[0] / painted.view[0];
  return layerCovers(scene, view, painted, border / 2) && stretch <= 1.15 && stretch >= 0.87;
}

/** The near picture that is worth painting now: the one under way, a new one, or none. */
function nextJob(picture: StillPicture, state: CityMapState, step: CameraStep, view: ViewTransform): RebuildJob | null {
  const { scene, near, job } = picture;
  // The first picture is finished whatever changes meanwhile: until then there is no city at all.
  if (job && !near) return job;
  const sceneKey = sceneKeyOf(scene, state);
  const cameraKey = cameraKeyOf(scene, layerViewOf(scene, step.target));
  // A change of the scene waits until the camera rests.
  if (near?.cameraKey === cameraKey && (near.sceneKey === sceneKey || step.isMoving)) return null;
  // Half a picture in the colours of the last season is of no use.
  if (job?.sceneKey === sceneKey) {
    const isOnTheWay = !step.isSettled && layerCovers(scene, view, job, -2 * border);
    if (job.cameraKey === cameraKey || isOnTheWay) return job;
  }
  if (step.isHeld && near && isFresh(scene, view, near)) return null;
  return beginNear(picture, state, step.target);
}

/** Milliseconds of a frame; a picture that will stay may take more. Before the first one nothing moves that could stumble. */
const stepTime = { first: 24, fine: 8, coarse: 10 };
const finalShare = 1.6;

function stepEnd({ near, occluders }: StillPicture, isFinal: boolean, start: number): number {
  if (!near) return start + stepTime.first;
  const time = occluders.hasFinePointer ? stepTime.fine : stepTime.coarse;
  return start + (isFinal ? time * finalShare : time);
}

function stepLayerRebuild(picture: StillPicture, state: CityMapState, isFinal: boolean, start: number) {
  const { scene, job } = picture;
  const deadline = stepEnd(picture, isFinal, start);
  if (job) {
    paintJob(scene, job, deadline);
    job.cost += performance.now() - start;
    if (job.isWhole) show(picture, job);
    return;
  }
  if (picture.far?.sceneKey !== sceneKeyOf(scene, state)) picture.far = beginFar(picture, state);
  if (!picture.far.isWhole) paintJob(scene, picture.far, deadline);
}

/** What the scale still has to change, as a natural logarithm, when a zoom is as good as over. */
const endOfZoom = 0.03;

/** Beyond this the stretched picture looks coarse also while it moves. */
const mostStretch = 1.7;

/** While the map zooms all time belongs to its frames: the last picture will do, stretched, if it reaches far enough. */
function waitsForZoom({ scene, near }: StillPicture, { target, isHeld }: CameraStep): boolean {
  if (!near || isHeld || Math.abs(Math.log(target.s / scene.cameraView.s)) < endOfZoom) return false;
  const end = viewTransformOf(scene, target);
  return end[0] < mostStretch * near.view[0] && layerCovers(scene, end, near, -border / 2);
}

/** Keeps the still picture up to date, a step in every frame. */
export function refreshStillPicture(picture: StillPicture, state: CityMapState, step: CameraStep, view: ViewTransform) {
  if (waitsForZoom(picture, step)) return;
  const start = performance.now();
  const { scene, spare } = picture;
  // In another size the map goes on with the picture that it has, stretched.
  if (spare && !layerFits(scene, spare)) {
    dropLayer(spare);
    Object.assign(picture, { spare: null, job: null });
  }
  picture.job = nextJob(picture, state, step, view);
  stepLayerRebuild(picture, state, !step.isHeld, start);
}

/** Lays the still picture under the frame, stretched to the present view. */
export function drawStillPicture({ scene, near, far, occluders }: StillPicture) {
  const { mainCtx, viewTransform: view } = scene;
  if (!near || !view) return;
  const draw = ({ layer: { canvas }, view: painted }: Painted) => {
    const { k, x, y } = placeUnder(view, painted);
    mainCtx.drawImage(canvas, x, y, canvas.width * k, canvas.height * k);
  };
  mainCtx.reset();
  mainCtx.imageSmoothingEnabled = occluders.hasFinePointer;
  if (!layerCovers(scene, view, near)) {
    fillBackdrop(scene);
    if (far) draw(far);
  }
  draw(near);
  mainCtx.imageSmoothingEnabled = true;
}

/**
 * Beyond the near picture nothing could hide what moves, and people would walk over the roofs: from now on nothing is
 * painted there, until the canvas is restored.
 */
export function keepToPicture({ scene, near }: StillPicture) {
  const { mainCtx, viewTransform: view } = scene;
  if (!near || !view || layerCovers(scene, view, near)) return;
  const { k, x, y } = placeUnder(view, near.view);
  const { width, height } = near.layer.canvas;
  // In whole pixels: anything else would slow all painting down.
  const [left, top] = [Math.ceil(x), Math.ceil(y)];
  mainCtx.beginPath();
  mainCtx.rect(left, top, Math.floor(x + width * k) - left, Math.floor(y + height * k) - top);
  mainCtx.clip();
}
