import { newScene } from '../src/render/city/kit/scene.ts';
import { layOutCity } from '../src/render/city/layout/city.ts';
import { cityTable } from '../src/world/tables/cities.ts';
import { inPage } from './browser.ts';
import type { PictureCost } from './city-picture.ts';

/** Milliseconds for the slowest of the big cities. It happens whenever a map opens. */
export function layoutTime(): number {
  const times = cityTable
    .filter(({ size }) => size === 'big')
    .map(({ id, style, size }) => {
      const scene = newScene({} as CanvasRenderingContext2D, { map: [], devs: [], city: id, style, size });
      const start = performance.now();
      layOutCity(scene);
      return performance.now() - start;
    });
  return Math.max(...times);
}

/** Paints a city in a browser, from the present source. */
const paintCity = () =>
  inPage((page) =>
    page.evaluate("import('/bench/city-picture.ts').then((city) => city.paintingCost())"),
  ) as Promise<PictureCost>;

export const paintingTime = async () => (await paintCity()).time;

/** Thousands of calls, the same in every run; also tells which painters need most of them. */
export async function paintingCalls(): Promise<number> {
  const { calls: allCalls, dearest } = await paintCity();
  for (const { name, time, calls, blocks } of dearest) {
    const all = `${name.padEnd(16)}${String(calls).padStart(7)} calls ${time.toFixed(0).padStart(4)} ms`;
    console.log(`  ${all}  ${Math.round(calls / blocks)} a block, ${blocks} blocks`);
  }
  return allCalls / 1000;
}
