import { writeCareer } from '../../../src/world/saving/write.ts';
import { playMonths } from '../../../tools/career/play.ts';

/** Saves of one career, by month: in the middle of a house as well as between two. */
export function savesOf(seed: number, months: readonly number[]): string[] {
  const saves: string[] = [];
  for (const world of playMonths(seed, 'ordinary')) {
    if (months.includes(world.month)) saves.push(writeCareer(world));
    if (saves.length === months.length) break;
  }
  return saves;
}
