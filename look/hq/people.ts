/*
 * Shows the staff sheet of a sample career and, on request, a person sheet over it, with the
 * session filled by hand. Career and round are set and both openers registered before the first
 * sheet opens.
 */
import { inLanguage } from '../../src/i18n/language.ts';
import { registerScreens } from '../../src/ui/common/screens.ts';
import { session } from '../../src/ui/common/session.ts';
import { openPersonSheet } from '../../src/ui/hq/people/person-sheet.ts';
import { openStaffSheet } from '../../src/ui/hq/people/staff-sheet.ts';
import { frames, showSkeleton } from '../page.ts';
import { lateMonth, sampleCareer } from '../sample-career.ts';
import type { Look } from '../sheets.ts';

/** All people of a company, and one of them on top: `--only "person 24"` names the month, too. */
export default async function people(_: HTMLElement, { only, lang }: Look): Promise<void> {
  showSkeleton();
  const career = inLanguage(lang, () => sampleCareer(Number(only.match(/\d+/)?.[0] ?? lateMonth)));
  session.career = career;
  session.round = { mode: 'company', world: career };
  registerScreens({ openStaffSheet, openPersonSheet });
  openStaffSheet();
  const [first] = career.player.staff;
  // In a career without staff `first` is undefined, and the staff sheet stays alone.
  if (only.includes('person') && first) openPersonSheet(first.id);
  await frames(1);
}
