import type { World } from '../src/world/records/world.ts';
import { writeCareer } from '../src/world/saving/write.ts';
import { playCareer } from '../tools/career/play.ts';
import { inPage } from './browser.ts';

const seed = 7;
const lastYear = 156;

let save: string | undefined;

/** A career in its last year, between two houses. */
export function lateCareer(): string {
  if (save !== undefined) return save;
  playCareer(seed, {
    onMonth(world: World) {
      const { active, gigRun } = world.player;
      if (world.month >= lastYear && !active && !gigRun) save ??= writeCareer(world);
    },
  });
  if (save === undefined) throw new Error(`Career ${seed} has no quiet month in its last year.`);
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
