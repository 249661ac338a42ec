import { clamp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { blockPitch, coreCentre, isoPoint, lotStep, mapHeight, mapWidth } from '../kit/projection.ts';
import type { CityMapScene, MapRequest, ViewTransform } from '../kit/scene.ts';

/** A scale, and the map pixel in the middle of the picture. */
export interface Camera {
  s: number;
  x: number;
  y: number;
}

/** The player's own zoom and pan, on top of what the screen asks for. */
interface UserView {
  s: number;
  /** Map pixels. */
  dx: number;
  dy: number;
  /** The request that it belongs to. */
  key: string;
  /** Of the last frame: what the request alone asks for, and where the camera is to end. */
  b0?: Camera;
  base?: Camera;
}

/** The point of the picture about which the player zooms, and the map pixel that stays under it. */
interface ZoomAnchor {
  px: number;
  py: number;
  wx: number;
  wy: number;
}

/** Where the map looks. Points of the picture count in a frame of 760 × 580, whatever the size of the canvas. */
export interface MapCamera {
  readonly scene: CityMapScene;
  userView: UserView;
  zoomAnchor: ZoomAnchor | null;
  /** Fingers and mouse buttons that are down, and where they were last. */
  readonly pointers: Map<number, Point>;
  isWheelPanning: boolean;
  lastInputAt: number;
}

const frameCentre: Readonly<Point> = { x: mapWidth / 2, y: mapHeight / 2 };

/** Factors on the scale that the screen asks for. */
export const leastZoom = 0.45;
export const mostZoom = 4.5;

export const newCamera = (scene: CityMapScene): MapCamera => ({
  scene,
  userView: { s: 1, dx: 0, dy: 0, key: '' },
  zoomAnchor: null,
  pointers: new Map(),
  isWheelPanning: false,
  lastInputAt: Number.NEGATIVE_INFINITY,
});

/** From a pixel of the map to its place in the picture. */
export const toScreen = ({ cameraView: { s, x, y } }: Pick<CityMapScene, 'cameraView'>, point: Point): Point => ({
  x: frameCentre.x + (point.x - x) * s,
  y: frameCentre.y + (point.y - y) * s,
});

/** The map pixel at a place in the picture. */
const underPoint = (camera: Camera, px: number, py: number): Point => ({
  x: camera.x + (px - frameCentre.x) / camera.s,
  y: camera.y + (py - frameCentre.y) / camera.s,
});

/** Canvas pixels for one pixel of the frame. */
export const frameRatio = ({ mainCtx }: CityMapScene) => mainCtx.canvas.width / mapWidth;

export function viewTransformOf(scene: CityMapScene, { s, x, y }: Camera): ViewTransform {
  const r = frameRatio(scene);
  return [r * s, 0, 0, r * s, r * (frameCentre.x - x * s), r * (frameCentre.y - y * s)];
}

/** 0 to 2: small things appear at two scales, and make some things wider or higher. */
export const detailOf = ([scale]: ViewTransform) => Number(scale > 1.3) + Number(scale > 2.2);

/** Painters add their small things by the scale of the picture that they paint into, not by that on the screen. */
export function setDetail(scene: CityMapScene, view: ViewTransform) {
  scene.zoomDetail = detailOf(view) > 0;
  scene.zoomFineDetail = detailOf(view) > 1;
}

const unmeasured = { bounds: null };

/** What the screen asks for, before the player's own zoom and pan. */
export function requestedCamera({ sizeScale }: CityMapScene, { focus, zoom, zoomLift }: MapRequest): Camera {
  if (focus) {
    const middleOf = (place: number) => place * lotStep * blockPitch + 0.5;
    const { x, y } = isoPoint(unmeasured, middleOf(focus.x), middleOf(focus.y));
    return { s: zoom || 1.7, x, y: y - (zoomLift ?? 50) };
  }
  const { x, y } = isoPoint(unmeasured, coreCentre.x, coreCentre.y);
  return { s: (zoom || 0.9) * sizeScale, x, y: y - (zoomLift ?? 30) };
}

const requestKey = ({ focus, zoom, zoomLift }: MapRequest) => [focus?.id ?? '-', zoom, zoomLift].join(':');

/** Map pixels that tall buildings may rise over the far edge of the city. */
const roomAbove = 60;

/** Map pixels that the middle of the picture may reach. */
export function cameraRange({ cityBounds }: CityMapScene) {
  const { minX, minY, maxX, maxY } = cityBounds;
  return {
    left: isoPoint(unmeasured, minX, maxY).x,
    right: isoPoint(unmeasured, maxX, minY).x,
    top: isoPoint(unmeasured, minX, minY).y - roomAbove,
    bottom: isoPoint(unmeasured, maxX, maxY).y,
  };
}

function clampToCity(scene: CityMapScene, { s, x, y }: Camera): Camera {
  const { left, right, top, bottom } = cameraRange(scene);
  return { s, x: clamp(x, left, right), y: clamp(y, top, bottom) };
}

/** A gesture moves the map itself; everything else starts a glide. */
const isInHand = ({ pointers, isWheelPanning }: MapCamera) => pointers.size > 0 || isWheelPanning;

const isSame = (a: Camera, b: Camera) => a.s === b.s && a.x === b.x && a.y === b.y;

function keepsAnchor({ px, py, wx, wy }: ZoomAnchor, target: Camera): boolean {
  const { x, y } = underPoint(target, px, py);
  return Math.abs(wx - x) <= 0.5 && Math.abs(wy - y) <= 0.5;
}

/** Moves the camera by a share of its way, and onto the target once it is as good as there. */
function glide(camera: MapCamera, target: Camera, share: number) {
  const view = camera.scene.cameraView;
  const { zoomAnchor } = camera;
  if (zoomAnchor && share < 1) {
    const { px, py, wx, wy } = zoomAnchor;
    view.s = Math.exp(Math.log(view.s) + (Math.log(target.s) - Math.log(view.s)) * share);
    view.x = wx - (px - frameCentre.x) / view.s;
    view.y = wy - (py - frameCentre.y) / view.s;
  } else {
    view.s += (target.s - view.s) * share;
    view.x += (target.x - view.x) * share;
    view.y += (target.y - view.y) * share;
  }
  const isThere =
    Math.abs(target.s - view.s) < 0.004 * target.s &&
    Math.abs(target.x - view.x) < 0.4 &&
    Math.abs(target.y - view.y) < 0.4;
  if (!isThere) return;
  Object.assign(view, target);
  camera.zoomAnchor = null;
}

/** Where the camera is going, and how far it has got. */
export interface CameraStep {
  target: Camera;
  /** A gesture is under way. */
  isHeld: boolean;
  isSettled: boolean;
  isMoving: boolean;
}

/** What is left of the way after a second. */
const restAfterSecond = 0.003;

/** One frame of the camera; times in milliseconds. A new request throws the player's zoom and pan away. */
export function moveCamera(camera: MapCamera, request: MapRequest, now: number, elapsed: number): CameraStep {
  const { scene, userView } = camera;
  const view = scene.cameraView;
  const requested = requestedCamera(scene, request);
  const key = requestKey(request);
  if (userView.key !== key) Object.assign(userView, { key, s: 1, dx: 0, dy: 0 });

  const target = clampToCity(scene, {
    s: requested.s * userView.s,
    x: requested.x + userView.dx,
    y: requested.y + userView.dy,
  });
  Object.assign(userView, { b0: requested, base: target, dx: target.x - requested.x, dy: target.y - requested.y });

  const isHeld = isInHand(camera);
  const jumps = scene.reducedMotion || !view.init || isHeld;
  view.init = true;
  if (camera.zoomAnchor && (isHeld || !keepsAnchor(camera.zoomAnchor, target))) camera.zoomAnchor = null;
  glide(camera, target, jumps ? 1 : 1 - restAfterSecond ** (elapsed / 1000));

  const isThere = isSame(view, target);
  return {
    target,
    isHeld,
    isSettled: !isHeld && isThere,
    isMoving: isHeld || now - camera.lastInputAt < 350 || !isThere,
  };
}

/** The picture that the player means: the one on the screen, or in a gesture the one that the next frame will show. */
function meantCamera(camera: MapCamera, requested: Camera): Camera {
  const { userView, scene } = camera;
  const { s, dx, dy, base } = userView;
  // Several moves may come between two frames, one for each finger at least.
  if (isInHand(camera)) return { s: requested.s * s, x: requested.x + dx, y: requested.y + dy };
  const view = scene.cameraView;
  // At rest the target is the same, without the rounding of the way there.
  const isThere =
    base && Math.abs(base.s - view.s) < 1e-6 && Math.abs(base.x - view.x) < 0.001 && Math.abs(base.y - view.y) < 0.001;
  return isThere ? base : view;
}

/** Zooms about a point of the picture: what lies under it stays there. Does nothing before the first frame. */
export function zoomMapAt(camera: MapCamera, factor: number, px = frameCentre.x, py = frameCentre.y) {
  const { userView } = camera;
  const { b0 } = userView;
  const s = clamp(userView.s * factor, leastZoom, mostZoom);
  if (!b0 || s === userView.s) return;
  const { x: wx, y: wy } = underPoint(meantCamera(camera, b0), px, py);
  const scale = b0.s * s;
  userView.s = s;
  userView.dx = wx - (px - frameCentre.x) / scale - b0.x;
  userView.dy = wy - (py - frameCentre.y) / scale - b0.y;
  camera.zoomAnchor = { px, py, wx, wy };
}

/**
 * Zooms about what the screen looks at. While the plot lies where the screen has put it, below the middle of the
 * picture, it stays there: the player hasn't moved the map, and came to see that house.
 */
export function zoomFromButton(camera: MapCamera, factor: number, { focus }: MapRequest) {
  const { b0 } = camera.userView;
  if (!focus || !b0) return zoomMapAt(camera, factor);
  const plot = requestedCamera(camera.scene, { focus, zoom: 1, zoomLift: 0 });
  const place = frameCentre.y + (plot.y - b0.y) * b0.s;
  const { x, y } = underPoint(meantCamera(camera, b0), frameCentre.x, place);
  const isThere = Math.hypot(x - plot.x, y - plot.y) < 1;
  zoomMapAt(camera, factor, frameCentre.x, isThere ? place : frameCentre.y);
}

/** Moves the map along with a finger; the way in pixels of the frame. Does nothing before the first frame. */
export function panBy(camera: MapCamera, dx: number, dy: number) {
  const { userView } = camera;
  if (!userView.b0) return;
  const { s } = meantCamera(camera, userView.b0);
  camera.zoomAnchor = null;
  userView.dx -= dx / s;
  userView.dy -= dy / s;
}

/** Ends a glide where it is now, so that a gesture starts from the picture on the screen. */
export function syncUserView({ userView, scene }: MapCamera) {
  const { b0 } = userView;
  const view = scene.cameraView;
  if (!b0 || !view.init) return;
  userView.s = view.s / b0.s;
  userView.dx = view.x - b0.x;
  userView.dy = view.y - b0.y;
}

/** Back to what the screen asks for. */
export function resetUserView(camera: MapCamera) {
  Object.assign(camera.userView, { s: 1, dx: 0, dy: 0 });
  camera.zoomAnchor = null;
}

export const isZoomedIn = ({ userView }: MapCamera) => userView.s > 1.02;

/** The player has come nearer, or has moved the map. Who only goes away with the buttons leaves the plot in its place. */
export function isMapMoved(camera: MapCamera, { focus, zoomLift = 50 }: MapRequest) {
  const { s, dx, dy } = camera.userView;
  const awayFromPlot = focus ? zoomLift * (1 - 1 / s) : 0;
  return isZoomedIn(camera) || Math.abs(dx) + Math.min(Math.abs(dy), Math.abs(dy - awayFromPlot)) > 1;
}
