import { inLanguage } from '../../src/i18n/language.ts';
import type { HqSection } from '../../src/ui/common/session.ts';
import type { World } from '../../src/world/records/world.ts';
import { writeCareer } from '../../src/world/saving/write.ts';
import { frames, openGame } from '../page.ts';
import { sampleCareer } from '../sample-career.ts';
import type { Look } from '../sheets.ts';

/** In the last year. */
const lateMonth = 163;
/** No house is being built, no contract is under way and no help is due: nothing lies over the screen. */
const quiet: Partial<World['player']> = { active: null, gigRun: null, softHelp: true };

/** Goes into the career as a player would. `--only` names another section than the map. */
async function openHeadquarters(look: Look, month: number, change: Partial<World['player']> = {}): Promise<void> {
  const save = inLanguage(look.lang, () => {
    const { player, ...country } = sampleCareer(month);
    return writeCareer({ ...country, player: { ...player, ...change } });
  });
  await openGame(look, { 'morvane.career': save });
  const { switchMode } = await import('../../src/ui/common/modes.ts');
  switchMode('company');
  if (look.only) {
    const { screens } = await import('../../src/ui/common/screens.ts');
    screens.showHeadquarters(look.only as HqSection);
  }
  // The city is painted in steps, and dialogs rise.
  await frames(200);
}

export const newCompany = (_: HTMLElement, look: Look): Promise<void> => openHeadquarters(look, 0);

export const lateCompany = (_: HTMLElement, look: Look): Promise<void> => openHeadquarters(look, lateMonth, quiet);

/** The results; with `--only bankrupt` the question before them. */
export function careerEnd(_: HTMLElement, look: Look): Promise<void> {
  const isBankrupt = look.only === 'bankrupt';
  const end = isBankrupt ? { over: true, bankrupt: true, cash: 64 } : { over: true };
  return openHeadquarters({ ...look, only: '' }, lateMonth, { ...quiet, ...end });
}
