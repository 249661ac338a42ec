import { makeRng } from '../../src/base/random.ts';
import type { OfficeData } from '../../src/render/office/kit/records.ts';
import { drawOfficeFrame } from '../../src/render/office/view/frame.ts';
import { newOfficeScene } from '../../src/render/office/view/scene.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { levels, sampleOffice, sampleSizes } from './sample-offices.ts';

/** Lets people work for some seconds, then shows them. The same picture every time. */
function drawAfter(ctx: CanvasRenderingContext2D, data: OfficeData, W: number, H: number, ratio: number) {
  const random = Math.random;
  Math.random = makeRng(4);
  const scene = newOfficeScene(data, { W, H, ratio }, {});
  for (let t = 0; t < 14; t += 0.5) {
    ctx.clearRect(0, 0, W, H);
    drawOfficeFrame(ctx, scene, t);
  }
  Math.random = random;
}

/** All seven levels on every canvas: empty, and full with every facility at each of its stages. */
export default function draw(host: HTMLElement, look: Look): void {
  for (const [name, [width, height]] of Object.entries(sampleSizes)) {
    const offices: Record<string, OfficeData> = {};
    for (const lvl of levels) {
      offices[`${name} ${lvl} empty`] = sampleOffice(lvl, 'empty');
      for (const stage of [1, 2, 3]) offices[`${name} ${lvl} full ${stage}`] = sampleOffice(lvl, 'full', stage);
    }
    const painters = Object.entries(offices).map(([tile, data]) => [
      tile,
      (ctx: CanvasRenderingContext2D) => drawAfter(ctx, data, width, height, look.zoom),
    ]);
    tiles(host, look, { width, height, ground: 'transparent' }, Object.fromEntries(painters));
  }
}
