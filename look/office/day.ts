/*
 * Plays one office scene forward and stops at intervals for a picture. All pictures share the
 * scene, so each painter goes on where the one before it ended, and they have to run in order.
 * Math.random is seeded by the level meanwhile and put back at the end, which counts on `tiles`
 * painting before it returns.
 */
import { makeRng } from '../../src/base/random.ts';
import type { Level } from '../../src/render/office/kit/records.ts';
import { drawOfficeFrame } from '../../src/render/office/view/frame.ts';
import { newOfficeScene } from '../../src/render/office/view/scene.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { sampleOffice, sampleSizes } from './sample-offices.ts';

const [length, step, frameRate] = [60, 2.5, 30];

/** A minute of work in the office that `--only` names, as a film of 24 pictures. The same film every time. */
export default function draw(host: HTMLElement, look: Look): void {
  const lvl = Number(look.only.match(/[1-7]/)?.[0] ?? 5) as Level;
  const [width, height] = sampleSizes.hq;
  const random = Math.random;
  Math.random = makeRng(lvl);
  const data = sampleOffice(lvl, look.only.includes('empty') ? 'empty' : 'full');
  const scene = newOfficeScene(data, { W: width, H: height, ratio: look.zoom }, {});
  const pictures = Array.from({ length: length / step }, (_, i) => [
    `${i * step} s`,
    (ctx: CanvasRenderingContext2D) => {
      // Each picture plays 75 frames. The one labelled "2.5 s" starts there and shows the state at
      // 5 s.
      for (let frame = 1; frame <= step * frameRate; frame++) {
        ctx.clearRect(0, 0, width, height);
        drawOfficeFrame(ctx, scene, i * step + frame / frameRate);
      }
    },
  ]);
  // Here `only` names the office and not a tile, so it is emptied.
  tiles(host, { ...look, only: '' }, { width, height, ground: 'transparent' }, Object.fromEntries(pictures));
  Math.random = random;
}
