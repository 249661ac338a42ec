import { clamp } from '../../../base/numbers.ts';
import type { Location } from '../../../sim/records/plan.ts';
import { fitCanvas } from '../kit/canvas-fit.ts';
import { cityTheme } from '../kit/palette.ts';
import type { CityMapScene, CityMapState, ViewTransform } from '../kit/scene.ts';
import type { Outskirts } from '../outskirts/country.ts';
import { fillBackdrop, plotColors } from './assembly.ts';
import { drawBuildingSites } from './building-sites.ts';
import { isZoomedIn, moveCamera, setDetail, viewTransformOf } from './camera.ts';
import { orderDynamicItems } from './depth.ts';
import { note } from './diagnostics.ts';
import type { MapInput } from './input.ts';
import { type KeptPictures, keepFrame } from './kept-pictures.ts';
import { drawDynamicLayer } from './occlusion.ts';
import { drawMapOverlay } from './overlay.ts';
import { chosenOutline } from './plot-outlines.ts';
import {
  drawStillPicture,
  dropStillPicture,
  keepToPicture,
  refreshStillPicture,
  type StillPicture,
} from './static-layer.ts';
import { drawStreetMovers } from './street-movers.ts';

/** A map as it lives on its canvas. Times in milliseconds. */
export interface LivingMap {
  readonly scene: CityMapScene;
  readonly outskirts: Outskirts;
  readonly input: MapInput;
  readonly picture: StillPicture;
  readonly kept: KeptPictures;
  readState(): CityMapState;
  /** Told the ground of every kind of plot whenever the map has read its colours: the page explains them. */
  readonly showGround?: (colors: Readonly<Record<Location, string>>) => void;
  /** The page's pixel ratio for which the canvas was fitted. */
  sharpness: number;
  /** When the land was last seen without its city. */
  bareAt: number;
  /** How much of what lies under the city covers the canvas then: 1 but after a change of the theme. */
  bareShare: number;
  /** Some of the canvas lies in the window. */
  isInView: boolean;
  /** Of the page's frames, those that were drawn. */
  lastFrameAt: number;
  /** What a frame has cost lately. */
  frameCost: number;
}

/** The clock never jumps farther, however long nothing was drawn. */
const longestStep = 64;

/** The wind rises and falls in two rhythms. */
const windAt = (clock: number) => 0.65 + 0.35 * Math.sin(clock / 5200) + 0.15 * Math.sin(clock / 1300);

/** Follows the season at once; whatever else makes the colours, within a second. */
function refreshTheme({ scene, picture, showGround }: LivingMap, { season = 'summer' }: CityMapState, now: number) {
  if (season === scene.season && now - scene.paletteStamp <= 1000) return;
  // The first picture is finished in the colours in which it was begun.
  if (picture.job && !picture.near) return;
  scene.season = season;
  cityTheme(scene);
  showGround?.(plotColors(scene));
}

function markZoomed({ scene, input }: LivingMap) {
  const { classList } = scene.mainCtx.canvas;
  const isZoomed = isZoomedIn(input.camera);
  if (classList.contains('zoomed') !== isZoomed) classList.toggle('zoomed', isZoomed);
}

function drawMovingThings(map: LivingMap, state: CityMapState, elapsed: number, view: ViewTransform) {
  const { scene, outskirts, picture, kept } = map;
  const { mainCtx } = scene;
  mainCtx.save();
  keepToPicture(picture);
  mainCtx.setTransform(...view);
  const sites = drawBuildingSites(picture, kept, state);
  const movers = drawStreetMovers(scene, scene.mapClock, elapsed, outskirts);
  const items = [...movers, ...sites, ...picture.moving, ...chosenOutline(scene, state)];
  drawDynamicLayer(picture.occluders, orderDynamicItems(items));
  mainCtx.restore();
}

/** All of a frame but what the player sees of it: time goes on, the camera moves, the still picture grows. */
function prepareFrame(map: LivingMap, now: number) {
  const { scene, input, picture } = map;
  const elapsed = clamp(now - map.lastFrameAt, 0, longestStep);
  map.lastFrameAt = now;

  const state = map.readState();
  const step = state.paused ? 0 : elapsed;
  scene.mapClock += step;
  scene.windStrength = windAt(scene.mapClock);
  scene.vehicleCity = state.city ?? state.map[0]?.city;
  refreshTheme(map, state, now);

  const camera = moveCamera(input.camera, state, now, elapsed);
  const view = viewTransformOf(scene, scene.cameraView);
  scene.viewTransform = view;
  // Small things appear together with those of the still picture, which is stretched while the map zooms.
  const { near } = picture;
  setDetail(scene, near && near.view[0] < view[0] ? near.view : view);
  markZoomed(map);
  const { s, x, y } = scene.cameraView;
  note({ t: now, x, y, s, tx: camera.target.x, ty: camera.target.y, p: input.camera.pointers.size });

  refreshStillPicture(picture, state, camera, view);
  return { state, step, view, isSettled: camera.isSettled };
}

/** Milliseconds in which the first picture rises out of the bare land, so that it doesn't jump at the reader. */
const clearingTime = 300;

const isClearing = ({ scene, bareAt }: LivingMap, now: number) => !scene.reducedMotion && now < bareAt + clearingTime;

function drawHaze({ scene }: LivingMap, alpha: number) {
  const { mainCtx } = scene;
  mainCtx.save();
  mainCtx.globalAlpha = alpha;
  fillBackdrop(scene);
  mainCtx.restore();
}

/** Lays a haze in the new colours over the last frame. The city rises out of it once it is painted in them, too. */
export function changeTheme(map: LivingMap) {
  const { scene, picture, showGround } = map;
  cityTheme(scene);
  showGround?.(plotColors(scene));
  if (picture.near) map.bareShare = 0.75;
  drawHaze(map, map.bareShare);
  dropStillPicture(picture);
}

export function renderMapFrame(map: LivingMap, now: number) {
  const { scene, picture } = map;
  const { state, step, view, isSettled } = prepareFrame(map, now);
  // The first picture takes some frames.
  if (!picture.near) {
    if (map.bareShare === 1) fillBackdrop(scene);
    map.bareAt = now;
    return;
  }
  drawStillPicture(picture);
  keepFrame(map.kept, isSettled);
  drawMovingThings(map, state, step, view);
  drawMapOverlay(scene, state, step, now);
  if (isClearing(map, now)) drawHaze(map, map.bareShare * (1 - (now - map.bareAt) / clearingTime));
}

/** Layers that lie over the whole page. One of them may hold the map itself. */
const covering = '.siteover, .hqover';

function isCovered({ scene }: LivingMap): boolean {
  const cover = document.querySelector(covering);
  return cover !== null && !cover.contains(scene.mainCtx.canvas);
}

/** Time between two frames: as little as the map's own cost allows, and nothing at all for a map that nobody sees. */
function frameSpacing(map: LivingMap, now: number): number {
  if (!map.isInView || document.hidden) return Number.POSITIVE_INFINITY;
  if (isCovered(map)) return 250;
  if (now < map.input.boostUntil || !map.picture.near || isClearing(map, now)) return 16;
  if (map.frameCost > 22) return 50;
  return map.frameCost > 12 ? 40 : 33;
}

/** Runs with every frame of the page, until the map is destroyed. */
export function mapLoop(map: LivingMap, now: number) {
  const { scene } = map;
  if (!scene.alive) return;
  // Asked for before anything is painted: a painter that fails once must not stop the map.
  scene.frameHandle = requestAnimationFrame((next) => mapLoop(map, next));
  if (now - map.lastFrameAt < frameSpacing(map, now) - 2) return;
  const start = performance.now();
  // On another screen the canvas keeps its size on the page, and no observer tells.
  if (map.sharpness !== devicePixelRatio) {
    map.sharpness = devicePixelRatio;
    fitCanvas(scene);
  }
  // Whatever lies over the map has its own frames to draw, and a pause in them would be seen.
  if (isCovered(map)) prepareFrame(map, now);
  else renderMapFrame(map, now);
  map.frameCost = 0.85 * map.frameCost + 0.15 * (performance.now() - start);
}
