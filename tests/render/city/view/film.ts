import type { JSHandle } from 'playwright-core';
import type { CityMapState } from '../../../../src/render/city/kit/scene.ts';
import type { MapCamera } from '../../../../src/render/city/view/camera.ts';
import type { LivingMap } from '../../../../src/render/city/view/frame.ts';
import { type CityId, cityById } from '../../../../src/world/tables/cities.ts';
import type { GamePage } from '../../../page/browser.ts';
import { plainPlot } from '../../../sim/sample-house.ts';

type CameraModule = typeof import('../../../../src/render/city/view/camera.ts');

/** A map whose frames are drawn one by one, each 60 milliseconds after the last. Its first picture is there. */
export interface Film {
  map: LivingMap;
  state: CityMapState;
  moves: CameraModule;
  camera: MapCamera;
  /** Draws so many frames. */
  run(frames: number): void;
  /** Draws until the camera rests, and the still picture is final. */
  finish(): void;
}

export async function openFilm(
  page: GamePage,
  city: CityId,
  request: Partial<CityMapState> = {},
): Promise<JSHandle<Film>> {
  const modules = {
    maps: await page.load<typeof import('../../../../src/render/city/view/map.ts')>('src/render/city/view/map.ts'),
    frames: await page.load<typeof import('../../../../src/render/city/view/frame.ts')>(
      'src/render/city/view/frame.ts',
    ),
    moves: await page.load<CameraModule>('src/render/city/view/camera.ts'),
    layers: await page.load<typeof import('../../../../src/render/city/view/layer.ts')>(
      'src/render/city/view/layer.ts',
    ),
  };
  const { style, size } = cityById(city) ?? {};
  const plots = Array.from({ length: 12 }, (_, id) => plainPlot({ id, x: id % 4, y: Math.floor(id / 4), city }));
  const state = { style, size, city, map: plots, devs: [], paused: true, season: 'summer', ...request };
  // Signs on houses change once their font is there.
  await page.evaluate(() => Promise.all([...document.fonts].map((font) => font.load())));
  return page.evaluateHandle(
    ({ maps, frames, moves, layers, state }) => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 608, height: 464 });
      const map = maps.newLivingMap(canvas, () => state as CityMapState);
      let now = performance.now();
      const run = (count: number) => {
        for (let i = 0; i < count; i++) {
          now += 60;
          frames.renderMapFrame(map, now);
        }
      };
      do run(1);
      while (!map.picture.near);
      // Without the haze out of which it rises.
      map.bareAt = Number.NEGATIVE_INFINITY;
      const finish = () => {
        const { scene, picture } = map;
        do run(1);
        while (picture.job || String(picture.near?.view) !== String(layers.layerViewOf(scene, scene.cameraView)));
      };
      return { map, state: state as CityMapState, moves, camera: map.input.camera, run, finish };
    },
    { ...modules, state },
  );
}
