import { twelveSites } from '../look/city/twelve-sites.ts';
import type { CityMapState } from '../src/render/city/kit/scene.ts';
import { panBy, zoomMapAt } from '../src/render/city/view/camera.ts';
import { type LivingMap, renderMapFrame } from '../src/render/city/view/frame.ts';
import { createCityMap, newLivingMap } from '../src/render/city/view/map.ts';
import { refreshStillPicture, repaintScene } from '../src/render/city/view/static-layer.ts';
import { cityById } from '../src/world/tables/cities.ts';
import { median, nextFrame } from './times.ts';

// Runs in the browser: a map needs a canvas on a page.

const { style, size } = cityById('sakura') ?? {};
const state: CityMapState = {
  city: 'sakura',
  style,
  size,
  devs: [],
  map: Array.from({ length: 12 }, (_, id) => ({
    id,
    x: id % 4,
    y: Math.floor(id / 4),
    loc: 'metro',
    startPrice: 300,
    maxFloors: 16,
    owner: null,
  })),
};

function addCanvas(): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement('canvas'), { width: 1366, height: 1042 });
  document.body.replaceChildren(canvas);
  return canvas;
}

/** Draws so many frames, each after some move of the player, and notes what their script took. */
async function film(map: LivingMap, frames: number, move: (frame: number) => void): Promise<number[]> {
  const costs: number[] = [];
  for (let i = 0; i < frames; i++) {
    const now = await nextFrame();
    move(i);
    const start = performance.now();
    renderMapFrame(map, now);
    costs.push(performance.now() - start);
  }
  return costs;
}

export interface FrameCosts {
  rest: number[];
  pan: number[];
  zoom: number[];
}

/** Milliseconds of every frame: the largest city on a summer night, with everybody in the streets. */
export async function frameCosts(): Promise<FrameCosts> {
  const map = newLivingMap(addCanvas(), () => state);
  const { camera } = map.input;
  const stay = () => {};
  await film(map, 90, stay);
  const rest = await film(map, 240, stay);
  camera.pointers.set(1, { x: 0, y: 0 });
  const pan = await film(map, 240, (i) => panBy(camera, i % 120 < 60 ? 4 : -4, i % 80 < 40 ? 2 : -2));
  camera.pointers.clear();
  await film(map, 90, stay);
  const zoom = await film(map, 240, (i) => {
    if (i % 30 === 0) zoomMapAt(camera, i % 120 < 60 ? 1.27 : 1 / 1.27, 300, 200);
  });
  return { rest, pan, zoom };
}

/** Milliseconds of half of the frames at rest, in the same night and with a house under way on every plot. */
export async function siteCost(): Promise<number> {
  const built = { ...state, ...twelveSites() };
  const map = newLivingMap(addCanvas(), () => built);
  const stay = () => {};
  // Until the picture of the city is whole, and that of every house.
  do await film(map, 60, stay);
  while (map.picture.job);
  await film(map, 60, stay);
  // Whatever else runs on the machine slows some of them.
  const medians: number[] = [];
  for (let i = 0; i < 5; i++) medians.push(median(await film(map, 90, stay)));
  return Math.min(...medians);
}

/** The longest step, in milliseconds, in which a new picture of the whole city is painted while the map goes on. */
export async function longestRebuildStep(): Promise<number> {
  const map = newLivingMap(addCanvas(), () => state);
  const { scene, picture } = map;
  do await film(map, 5, () => {});
  while (!picture.near);
  const view = scene.viewTransform;
  if (!view) throw new Error('The map has drawn no frame.');
  const rebuild = async () => {
    repaintScene(picture);
    let longest = 0;
    do {
      await nextFrame();
      const start = performance.now();
      const step = { target: scene.cameraView, isHeld: false, isSettled: true, isMoving: false };
      refreshStillPicture(picture, state, step, view);
      longest = Math.max(longest, performance.now() - start);
    } while (picture.job);
    return longest;
  };
  await rebuild(); // Not timed: the engine first has to see what is hot.
  // Whatever else runs on the machine interrupts some of them.
  const longest: number[] = [];
  for (let i = 0; i < 5; i++) longest.push(await rebuild());
  return Math.min(...longest);
}

/** Starts and ends the map on one canvas, again and again. */
export async function remount(times: number): Promise<void> {
  const canvas = document.querySelector('canvas') ?? addCanvas();
  for (let i = 0; i < times; i++) {
    const map = createCityMap(canvas, () => state);
    await nextFrame();
    await nextFrame();
    await nextFrame();
    map.destroy();
  }
  // The last one may still be held by a timer that finds it gone.
  await new Promise((resolve) => setTimeout(resolve, 1000));
}
