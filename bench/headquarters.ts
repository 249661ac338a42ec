/*
 * Plays a career in Node up to a quiet month of its last year and hands the saved text to a fresh
 * page, where the headquarters are measured. The auction bench starts from the same career.
 */
import type { World } from '../src/world/records/world.ts';
import { writeCareer } from '../src/world/saving/write.ts';
import { playUntil } from '../tools/career/play.ts';
import { inPage } from './browser.ts';

const seed = 13;
const lastYear = 156;

let save: string | undefined;

/** A career in its last year, between two houses. */
export function lateCareer(): string {
  const isWanted = ({ month, player: { active, gigRun, over } }: World) =>
    month >= lastYear && !active && !gigRun && !over;
  // Played once per process; both benches here and the auction share the text.
  save ??= writeCareer(playUntil(seed, isWanted));
  return save;
}

const visit = (measure: string): Promise<number> =>
  inPage((page) =>
    page.evaluate(
      `import('/bench/headquarters-visit.ts').then((visit) => visit.${measure}(${JSON.stringify(lateCareer())}))`,
    ),
  );

export const openingTime = () => visit('slowestSection');

export const pauseForCity = () => visit('pauseForCity');
