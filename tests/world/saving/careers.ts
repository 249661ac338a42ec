import type { World } from '../../../src/world/records/world.ts';
import { writeCareer } from '../../../src/world/saving/write.ts';
import { playCareer } from '../../../tools/career/play.ts';

/** Saves of one career, by month: in the middle of a house as well as between two. */
export function savesOf(seed: number, months: readonly number[]): string[] {
  const saves: string[] = [];
  playCareer(seed, {
    player: 'ordinary',
    onMonth(world: World) {
      if (months.includes(world.month)) saves.push(writeCareer(world));
    },
  });
  return saves;
}
