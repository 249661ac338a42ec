import { inLanguage } from '../../src/i18n/language.ts';
import { registerScreens } from '../../src/ui/common/screens.ts';
import { session } from '../../src/ui/common/session.ts';
import { openPersonSheet } from '../../src/ui/hq/tabs/person-sheet.ts';
import { openStaffSheet } from '../../src/ui/hq/tabs/team.ts';
import { newCareer } from '../../src/world/new-career.ts';
import type { World } from '../../src/world/records/world.ts';
import { readCareer } from '../../src/world/saving/read.ts';
import { writeCareer } from '../../src/world/saving/write.ts';
import { playCareer } from '../../tools/career/play.ts';
import { showSkeleton } from '../page.ts';
import type { Look } from '../sheets.ts';

function careerIn(month: number): World {
  if (month === 0) return newCareer(undefined, 7);
  let save = '';
  playCareer(7, {
    player: 'shrewd',
    onMonth(world) {
      if (world.month === month) save = writeCareer(world);
    },
  });
  return readCareer(save);
}

/** All people of a company, and one of them on top: `--only "person 24"` names the month, too. */
export default async function people(_: HTMLElement, { only, lang }: Look): Promise<void> {
  showSkeleton();
  const career = inLanguage(lang, () => careerIn(Number(only.match(/\d+/)?.[0] ?? 165)));
  session.career = career;
  session.round = { mode: 'company', world: career };
  registerScreens({ openStaffSheet, openPersonSheet });
  openStaffSheet();
  const [first] = career.player.staff;
  if (only.includes('person') && first) openPersonSheet(first.id);
  await new Promise(requestAnimationFrame);
}
