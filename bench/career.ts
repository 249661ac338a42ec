import { worldMonth } from '../src/world/month.ts';
import type { World } from '../src/world/records/world.ts';
import { readCareer } from '../src/world/saving/read.ts';
import { writeCareer } from '../src/world/saving/write.ts';
import { playCareer } from '../tools/career/play.ts';

const seed = 7;
/** The last three years. */
const lateMonths = 36;

let played: string | undefined;

/** A career in its last month, as a file. */
const finishedCareer = (): string => {
  played ??= writeCareer(playCareer(seed));
  return played;
};

function timeOf(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** Milliseconds for a month of the country, on average, with everything in it that a career has gathered. */
export function lateMonthTime(): number {
  const world = readCareer(finishedCareer());
  world.month -= lateMonths;
  return timeOf(() => runMonths(world, lateMonths)) / lateMonths;
}

function runMonths(world: World, months: number): void {
  for (let i = 0; i < months; i++) worldMonth(world);
}

/** Seconds for fourteen years, with everything that the player does in them. */
export const wholeCareerTime = (): number => timeOf(() => playCareer(seed)) / 1000;

export function savingTime(): number {
  const world = readCareer(finishedCareer());
  return timeOf(() => writeCareer(world));
}

export function loadingTime(): number {
  const text = finishedCareer();
  return timeOf(() => readCareer(text));
}

/** Thousands of characters at the end of a career. */
export const saveSize = (): number => finishedCareer().length / 1000;
