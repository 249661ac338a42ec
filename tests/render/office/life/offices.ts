import { vi } from 'vitest';
import type { OfficeData, OfficeOptions, OfficeScene } from '../../../../src/render/office/kit/records.ts';
import { drawOfficeFrame } from '../../../../src/render/office/view/frame.ts';
import { newOfficeScene } from '../../../../src/render/office/view/scene.ts';
import { type RecordingContext, recordingContext } from '../../recording-context.ts';

/** Canvases for what stands still, as a page would make them. */
const fakeDocument = {
  createElement: () => {
    const canvas = { width: 300, height: 150, getContext: () => Object.assign(recordingContext(), { canvas }) };
    return canvas;
  },
};

export const [W, H] = [549, 387];

/** An office in Node, as the headquarters show it. */
export function sceneOf(data: OfficeData, options: OfficeOptions = {}): OfficeScene {
  vi.stubGlobal('document', fakeDocument);
  const scene = newOfficeScene(data, { W, H, ratio: 1 }, options);
  vi.unstubAllGlobals();
  return scene;
}

/** Lets time pass, and answers the last frame. */
export function playTo(scene: OfficeScene, end: number, onFrame?: (t: number, ctx: RecordingContext) => void) {
  const step = 0.1;
  let ctx = recordingContext(W, H);
  for (let t = scene.time + step; t <= end + step / 2; t += step) {
    ctx = recordingContext(W, H);
    drawOfficeFrame(ctx, scene, t);
    onFrame?.(t, ctx);
  }
  return ctx;
}
