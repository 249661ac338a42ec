import type { Point } from '../../common/canvas.ts';
import { scrollPause, wheelMove } from '../../common/mouse-wheel.ts';
import { canvasContentBox } from '../kit/canvas-fit.ts';
import { mapHeight, mapWidth } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { leastZoom, type MapCamera, mostZoom, panBy, syncUserView, zoomMapAt } from './camera.ts';

/** What the player's hands are doing on the map. */
export interface MapInput {
  readonly camera: MapCamera;
  pinch: Pinch | null;
  /** Way of the present press, in pixels of the frame. */
  dragTravel: number;
  lastTapAt: number;
  wheelTimer?: ReturnType<typeof setTimeout>;
  /** Until then the map draws as often as it can. */
  boostUntil: number;
}

interface Pinch {
  distance: number;
  middle: Point;
}

export const newInput = (camera: MapCamera): MapInput => ({
  camera,
  pinch: null,
  dragTravel: 0,
  lastTapAt: Number.NEGATIVE_INFINITY,
  boostUntil: 0,
});

/** A press that travels farther than this is no tap. */
const tapTravel = 6;
const doubleTapTime = 320;

/** Place of a pointer in the frame of 760 × 580. */
function canvasPoint(scene: CityMapScene, { clientX, clientY }: MouseEvent): Point {
  const { left, top, width, height } = canvasContentBox(scene);
  return { x: ((clientX - left) / width) * mapWidth, y: ((clientY - top) / height) * mapHeight };
}

/** Only while exactly two fingers are down. */
function pinchOf({ pointers }: MapCamera): Pinch | null {
  const [a, b, more] = [...pointers.values()];
  if (!a || !b || more) return null;
  return { distance: Math.hypot(a.x - b.x, a.y - b.y), middle: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 } };
}

const isSideButton = ({ pointerType, button }: PointerEvent) => pointerType === 'mouse' && button !== 0;

/** Milliseconds for which the map keeps up with the hand after its last move. */
const boostTime = { pointer: 1500, wheel: 800 };

function keepUp(input: MapInput, time: number) {
  const now = performance.now();
  input.camera.lastInputAt = now;
  input.boostUntil = Math.max(input.boostUntil, now + time);
}

export function onMapPointerDown(input: MapInput, event: PointerEvent) {
  // The menu of the right button may swallow its release, and the press would last for ever.
  if (isSideButton(event)) return;
  const { camera } = input;
  const { scene, pointers } = camera;
  if (pointers.size === 0) syncUserView(camera);
  pointers.set(event.pointerId, canvasPoint(scene, event));
  keepUp(input, boostTime.pointer);
  input.pinch = pinchOf(camera);
  // Two fingers never tap, even if they rest.
  input.dragTravel = pointers.size > 1 ? tapTravel + 1 : 0;
  try {
    scene.mainCtx.canvas.setPointerCapture(event.pointerId);
  } catch {
    // The pointer is gone already; its release may still come.
  }
}

export function onMapPointerMove(input: MapInput, event: PointerEvent) {
  const { camera, pinch } = input;
  const { scene, pointers } = camera;
  const last = pointers.get(event.pointerId);
  if (!last) return;
  // A menu or another window may have swallowed the release.
  if (event.pointerType === 'mouse' && (event.buttons & 1) === 0) return onMapPointerUp(input, event);
  const point = canvasPoint(scene, event);
  pointers.set(event.pointerId, point);
  keepUp(input, boostTime.pointer);

  const next = pinchOf(camera);
  if (pinch && next) {
    panBy(camera, next.middle.x - pinch.middle.x, next.middle.y - pinch.middle.y);
    if (pinch.distance > 0) zoomMapAt(camera, next.distance / pinch.distance, next.middle.x, next.middle.y);
    input.pinch = next;
    event.preventDefault();
    return;
  }
  if (pointers.size > 1) return;
  const [dx, dy] = [point.x - last.x, point.y - last.y];
  panBy(camera, dx, dy);
  input.dragTravel += Math.abs(dx) + Math.abs(dy);
  scene.mainCtx.canvas.classList.add('dragging');
}

/** A finger or a button is up again, was taken away, or has left the map. Only a release that is reported can tap. */
function onMapPointerUp(input: MapInput, event: PointerEvent) {
  const { camera } = input;
  const { scene, pointers } = camera;
  const last = pointers.get(event.pointerId);
  if (!last) return;
  pointers.delete(event.pointerId);
  input.pinch = pinchOf(camera);
  scene.mainCtx.canvas.classList.remove('dragging');
  if (event.type === 'pointerup' && input.dragTravel <= tapTravel) tap(input, last);
}

function tap(input: MapInput, { x, y }: Point) {
  const { camera } = input;
  const now = performance.now();
  if (now - input.lastTapAt >= doubleTapTime) {
    input.lastTapAt = now;
    return;
  }
  input.lastTapAt = Number.NEGATIVE_INFINITY;
  const { s } = camera.userView;
  zoomMapAt(camera, Math.abs(s - mostZoom) < 0.01 ? leastZoom / s : 1.8, x, y);
}

function onMapWheel(input: MapInput, event: WheelEvent) {
  const { camera } = input;
  event.preventDefault();
  keepUp(input, boostTime.wheel);
  const { x, y } = canvasPoint(camera.scene, event);
  const move = wheelMove(event, camera.isWheelPanning);
  if ('zoom' in move) zoomMapAt(camera, move.zoom, x, y);
  else scroll(input, move.dx, move.dy);
}

/** The view goes the way that the fingers scroll. */
function scroll(input: MapInput, dx: number, dy: number) {
  const { camera } = input;
  if (!camera.isWheelPanning) syncUserView(camera);
  camera.isWheelPanning = true;
  clearTimeout(input.wheelTimer);
  input.wheelTimer = setTimeout(() => {
    camera.isWheelPanning = false;
  }, scrollPause);
  const frameUnits = mapWidth / Math.max(1, canvasContentBox(camera.scene).width);
  panBy(camera, -dx * frameUnits, -dy * frameUnits);
}

/** Follows the player's hands until the signal ends it. */
export function listenToInput(input: MapInput, signal: AbortSignal) {
  const { canvas } = input.camera.scene.mainCtx;
  canvas.addEventListener('pointerdown', (event) => onMapPointerDown(input, event), { signal });
  canvas.addEventListener('pointermove', (event) => onMapPointerMove(input, event), { signal });
  for (const end of ['pointerup', 'pointercancel', 'pointerleave'] as const) {
    canvas.addEventListener(end, (event) => onMapPointerUp(input, event), { signal });
  }
  canvas.addEventListener('wheel', (event) => onMapWheel(input, event), { signal, passive: false });
  canvas.addEventListener('dblclick', (event) => event.preventDefault(), { signal });
  signal.addEventListener('abort', () => {
    clearTimeout(input.wheelTimer);
    canvas.classList.remove('dragging', 'zoomed');
  });
}
