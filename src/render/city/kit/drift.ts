import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';

const leafColors = ['#d9822b', '#e6b03a', '#c0562a', '#4e9a5e'];

/** Leaves in the wind: places as shares of the city, height in pixels. The same over every city. */
export const driftLeaves = () =>
  Array.from({ length: 26 }, (_, i) => ({
    x: seededHash(i, 21),
    y: seededHash(i, 22),
    z: 10 + 40 * seededHash(i, 23),
    v: 0.6 + seededHash(i, 24),
    c: cycle(leafColors, i),
  }));

/** Clouds: places as shares of the city, and sizes. */
export const driftClouds = () =>
  Array.from({ length: 5 }, (_, i) => ({
    x: seededHash(i, 31),
    y: seededHash(i, 32),
    s: 0.7 + 0.8 * seededHash(i, 33),
  }));

/** What falls from the sky: places as shares of the picture, height in pixels, and how fast each one falls. */
export const weatherParticles = () =>
  Array.from({ length: 110 }, (_, i) => ({
    x: seededHash(i, 31),
    y: seededHash(i, 32),
    z: 160 * seededHash(i, 33),
    v: 0.5 + seededHash(i, 34),
  }));
