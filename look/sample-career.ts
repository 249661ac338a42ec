import { newCareer } from '../src/world/new-career.ts';
import type { World } from '../src/world/records/world.ts';
import { playUntil } from '../tools/career/play.ts';

export const sampleSeed = 13;
/** Between two houses, when the company knows and owns nearly everything. */
export const lateMonth = 165;

/** The company on the picture sheets, in a month of its career. In month 0 it has just been founded. */
export const sampleCareer = (month: number): World =>
  month === 0 ? newCareer(undefined, sampleSeed) : playUntil(sampleSeed, (world) => world.month === month);
