import { cityScene, openingCamera, paintCity } from '../look/city/city-picture.ts';
import type { Look } from '../look/sheets.ts';
import { cellKey } from '../src/render/city/layout/blocks.ts';
import { paintBlock } from '../src/render/city/painters/dispatch.ts';
import { cityTable } from '../src/world/tables/cities.ts';

// Runs in the browser: painting needs a canvas.

const width = 1366;
const height = 820;

export interface PictureCost {
  time: number;
  /** Calls of the canvas, of any kind. */
  calls: number;
  /** The ten kinds of blocks that need most calls: all of a kind together, and how many there are. */
  dearest: { name: string; time: number; calls: number; blocks: number }[];
}

/** Counts every call from now on. */
function countCalls(): { calls: number } {
  const counter = { calls: 0 };
  const methods = CanvasRenderingContext2D.prototype as unknown as Record<string, unknown>;
  for (const name of Object.keys(methods)) {
    const method = Object.getOwnPropertyDescriptor(methods, name)?.value;
    if (typeof method !== 'function') continue;
    methods[name] = function (this: unknown, ...args: unknown[]) {
      counter.calls++;
      return method.apply(this, args);
    };
  }
  return counter;
}

/** The largest city as the map opens it, in a summer night. */
export function paintingCost(): PictureCost {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const ctx = canvas.getContext('2d') as CanvasRenderingContext2D;
  const largest = cityTable.find(({ id }) => id === 'sakura') as (typeof cityTable)[number];
  const newScene = () => cityScene(ctx, largest, { season: 'summer' } as Look);
  const paint = () => {
    const scene = newScene();
    const start = performance.now();
    paintCity(scene, width, height, openingCamera(scene, width), true);
    ctx.getImageData(0, 0, 1, 1); // The browser paints only when somebody wants to see.
    return performance.now() - start;
  };
  paint();
  const time = paint();
  const counter = countCalls();
  paint();
  const { calls } = counter;

  const costs = new Map<string, { name: string; time: number; calls: number; blocks: number }>();
  const scene = newScene();
  for (const { c, r } of scene.blockList) {
    const name = scene.blockKinds.get(cellKey(c, r)) ?? '';
    const cost = costs.get(name) ?? { name, time: 0, calls: 0, blocks: 0 };
    const before = { time: performance.now(), calls: counter.calls };
    scene.drawList = [];
    paintBlock(scene, c, r);
    for (const item of scene.drawList) item.f();
    cost.time += performance.now() - before.time;
    cost.calls += counter.calls - before.calls;
    cost.blocks++;
    costs.set(name, cost);
  }
  const dearest = [...costs.values()].sort((a, b) => b.calls - a.calls).slice(0, 10);
  return { time, calls, dearest };
}
