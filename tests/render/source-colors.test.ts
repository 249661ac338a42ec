/*
 * Searches the renderer's sources as plain text for quoted hex colours of a wrong length; colours
 * put together at run time are not covered.
 */
import { expect, test } from 'vitest';

const sources = import.meta.glob<string>('../../src/render/**/*.ts', { query: '?raw', import: 'default', eager: true });

test('every colour has six digits: a shorter one turns to middle grey as soon as it is shaded', () => {
  const short = Object.entries(sources).flatMap(([file, source]) =>
    [...source.matchAll(/['"`]#(?:[0-9a-f]{3,5}|[0-9a-f]{7,8})['"`]/gi)].map(([color]) => `${file}: ${color}`),
  );
  expect(short).toEqual([]);
});
