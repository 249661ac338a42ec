import { sampleOffice } from '../look/office/sample-offices.ts';
import type { OfficeScene } from '../src/render/office/kit/records.ts';
import { drawOfficeFrame } from '../src/render/office/view/frame.ts';
import { createOffice } from '../src/render/office/view/office.ts';
import { dropOfficeScene, newOfficeScene } from '../src/render/office/view/scene.ts';
import { nextFrame } from './times.ts';

// Runs in the browser: an office needs a canvas.

/** As large as the headquarters show it on a big window. */
const size = { W: 900, H: 634, ratio: 1 };
/** The highest level, all seats taken, every facility at its last stage. */
const fullest = sampleOffice(7, 'full');

function addCanvas(): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement('canvas'), { width: size.W, height: size.H });
  canvas.style.cssText = `display:block;width:${size.W}px;height:${size.H}px`;
  document.body.replaceChildren(canvas);
  return canvas;
}

/** Milliseconds of script for each frame of half a minute. */
export async function frameCosts(): Promise<number[]> {
  const ctx = addCanvas().getContext('2d') as CanvasRenderingContext2D;
  const scene = newOfficeScene(fullest, size, {});
  const costs: number[] = [];
  for (let i = 0; i < 900; i++) {
    if (i % 3 === 0) await nextFrame();
    const start = performance.now();
    ctx.clearRect(0, 0, size.W, size.H);
    drawOfficeFrame(ctx, scene, i / 30);
    costs.push(performance.now() - start);
  }
  return costs.slice(90);
}

/** Milliseconds for each new layout, everything painted anew. */
export async function layoutCosts(): Promise<number[]> {
  const costs: number[] = [];
  let scene: OfficeScene | undefined;
  for (let i = 0; i < 24; i++) {
    await nextFrame();
    const start = performance.now();
    const before = scene;
    scene = newOfficeScene(fullest, size, {}, before);
    if (before) dropOfficeScene(before);
    costs.push(performance.now() - start);
  }
  return costs.slice(4);
}

/** Frames drawn in a second while nobody can see the office, and in another one while the game is paused. */
export async function idleFrames(): Promise<number> {
  const canvas = addCanvas();
  const ctx = canvas.getContext('2d') as CanvasRenderingContext2D;
  let [frames, isPaused] = [0, false];
  const clear = ctx.clearRect.bind(ctx);
  ctx.clearRect = (...place) => {
    frames++;
    clear(...place);
  };
  const office = createOffice(canvas, () => fullest, { paused: () => isPaused });
  const framesIn = async (milliseconds: number) => {
    const before = frames;
    await new Promise((resolve) => setTimeout(resolve, milliseconds));
    return frames - before;
  };
  if ((await framesIn(500)) === 0) throw new Error('The office stands still.');
  isPaused = true;
  await framesIn(100);
  const paused = await framesIn(1000);
  isPaused = false;
  canvas.hidden = true;
  canvas.style.display = 'none';
  await framesIn(300);
  const hidden = await framesIn(1000);
  office.stop();
  return paused + hidden;
}
