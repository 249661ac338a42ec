/*
 * Checks what stands on a plot before anything is built, depending on its location and on whether
 * it has an owner. A helper draws one plot, runs the queued items and sums up their depths, discs,
 * letters and whether any is dynamic.
 */
import { expect, test } from 'vitest';
import { drawPlotProps } from '../../../../src/render/city/sites/plot-props.ts';
import type { Location } from '../../../../src/sim/records/plan.ts';
import { testScene } from '../painting.ts';

function props(loc: Location, owner: string | null = null) {
  const scene = testScene();
  drawPlotProps(scene, { id: 5, x: 1, y: 1, loc, startPrice: 0, maxFloors: 9, owner });
  for (const { f } of scene.drawList) f();
  const { marks } = scene.ctx;
  return {
    depths: scene.drawList.map(({ d }) => Math.round(100 * d) / 100),
    discs: marks.filter(({ color }) => color === scene.palette.bad).map(({ box }) => (box ? box[2] - box[0] : 0)),
    letters: marks.flatMap(({ text }) => text ?? []),
    isDynamic: scene.drawList.some(({ dyn }) => dyn),
  };
}

test('every location shows what it is', () => {
  expect(props('ordinary').depths).toEqual([]);
  expect(props('industry').depths).toEqual([5.56]);
  // The four items of a park lie 0.27 apart in depth, and an owner changes nothing about them.
  expect(props('park').depths).toEqual([5.5, 5.77, 6.04, 6.31]);
  expect(props('park', 'a').depths).toEqual(props('park').depths);
});

test('an entrance to the metro gives way to a slim sign once the plot is taken', () => {
  const [free, taken] = [props('metro'), props('metro', 'a')];
  expect([free.depths, taken.depths]).toEqual([[7.26], [7.26]]);
  // The disc shrinks from 12 to 9 while depth and letter stay the same.
  expect([free.discs, taken.discs]).toEqual([[expect.closeTo(12, 9)], [expect.closeTo(9, 9)]]);
  expect([free.letters, taken.letters]).toEqual([['М'], ['М']]);
  expect(free.isDynamic || taken.isDynamic).toBe(false);
});
