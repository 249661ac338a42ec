import { cityScene, openingCamera, paintCity, type Run } from '../look/city/city-picture.ts';
import type { Look } from '../look/sheets.ts';
import { cityTable } from '../src/world/tables/cities.ts';

// Runs in the browser: painting needs a canvas.

const width = 1366;
const height = 820;

export interface PictureCost {
  time: number;
  /** Calls of the canvas, of any kind. */
  calls: number;
  /** The ten kinds of things that need most calls: all of a kind together, and how many blocks that are. */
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

/** What moves is no part of the still picture. */
const isStill = (name: string) => name !== 'whatever moves';

/** The largest city as the map opens it, in a summer night. */
export function paintingCost(): PictureCost {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const ctx = canvas.getContext('2d') as CanvasRenderingContext2D;
  const largest = cityTable.find(({ id }) => id === 'sakura') as (typeof cityTable)[number];
  const paint = (run: Run) => {
    const scene = cityScene(ctx, largest, { season: 'summer' } as Look);
    const start = performance.now();
    const runStill: Run = (name, draw) => isStill(name) && run(name, draw);
    paintCity(scene, width, height, openingCamera(scene, width), runStill);
    ctx.getImageData(0, 0, 1, 1); // The browser paints only when somebody wants to see.
    return { scene, time: performance.now() - start };
  };
  paint((_, draw) => draw());
  const { time, scene } = paint((_, draw) => draw());

  const costs = new Map<string, { time: number; calls: number }>();
  const counter = countCalls();
  paint((name, draw) => {
    const cost = costs.get(name) ?? { time: 0, calls: 0 };
    const before = { time: performance.now(), calls: counter.calls };
    draw();
    cost.time += performance.now() - before.time;
    cost.calls += counter.calls - before.calls;
    costs.set(name, cost);
  });
  const kinds = [...scene.blockKinds.values()] as string[];
  const dearest = [...costs]
    .map(([name, cost]) => ({ name, ...cost, blocks: kinds.filter((kind) => kind === name).length }))
    .sort((a, b) => b.calls - a.calls)
    .slice(0, 10);
  return { time, calls: counter.calls, dearest };
}
