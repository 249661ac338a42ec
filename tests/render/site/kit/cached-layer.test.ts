import { expect, test } from 'vitest';
import { cachedLayer, forgetLayer } from '../../../../src/render/site/kit/cached-layer.ts';
import { testSite } from '../painting.ts';

/** Asks for a key at a moment, and tells whether the painter drew live, into the kept picture, or not at all. */
function watchLayer() {
  const { scene } = testSite();
  const canvas = scene.siteCtx;
  let painted = 'kept';
  const painter = () => {
    painted = scene.siteCtx === canvas ? 'live' : 'new';
  };
  const ask = (key: string, time: number) => {
    painted = 'kept';
    scene.siteClock = time;
    cachedLayer(scene, scene.backLayer, painter, null, key);
    return painted;
  };
  return { scene, canvas, ask };
}

test('a picture serves until its key has changed and settled', () => {
  const { scene, canvas, ask } = watchLayer();
  expect([ask('a', 0), ask('a', 30)]).toEqual(['new', 'kept']);
  const drag = Array.from({ length: 30 }, (_, n) => ask(`drag ${n}`, 60 + 33 * n));
  expect(new Set(drag)).toEqual(new Set(['live']));
  expect([ask('drag 29', 1200), ask('drag 29', 1260), ask('drag 29', 1290)]).toEqual(['live', 'new', 'kept']);
  // Back where the kept picture was taken.
  expect([ask('b', 2000), ask('drag 29', 2100)]).toEqual(['live', 'kept']);
  forgetLayer(scene.backLayer);
  expect(ask('drag 29', 2101)).toBe('new');
  expect(scene.siteCtx).toBe(canvas);
});

test('a painter that fails gives the canvas back', () => {
  const { scene, canvas, ask } = watchLayer();
  const fail = () => {
    throw new Error('a painter fails');
  };
  expect(() => cachedLayer(scene, scene.frontLayer, fail, null, 'a')).toThrow('a painter fails');
  expect(scene.siteCtx).toBe(canvas);
  expect(ask('a', 0)).toBe('new');
});
