import { inLanguage } from '../../src/i18n/language.ts';
import { writeCareer } from '../../src/world/saving/write.ts';
import { openGame } from '../page.ts';
import { lateMonth, sampleCareer, sampleSeed } from '../sample-career.ts';
import type { Look } from '../sheets.ts';

const press = (selector: string) => document.querySelector<HTMLElement>(selector)?.click();

/** `--only` takes several words: late, plot 5, won, lost; or single, with the lots that are skipped: "single 2". */
export default async function auction(_: HTMLElement, look: Look): Promise<void> {
  const { only, lang } = look;
  const isLate = only.includes('late');
  const save = inLanguage(lang, () => writeCareer(sampleCareer(isLate ? lateMonth : 0)));
  await openGame(look, { 'morvane.career': save, 'morvane.muted': '1' });
  const { session } = await import('../../src/ui/common/session.ts');
  const { screens } = await import('../../src/ui/common/screens.ts');
  const number = Number(only.match(/\d+/)?.[0] ?? 0);
  if (only.includes('single')) {
    const { newSingleRound } = await import('../../src/ui/hq/start/single-intro.ts');
    session.mode = 'single';
    session.round = newSingleRound(sampleSeed);
    screens.showSingleAuction();
    for (let i = 0; i < number; i++) press('#skip');
  } else {
    const { listedLots } = await import('../../src/ui/hq/auction/career.ts');
    session.mode = 'company';
    const lots = listedLots();
    const plot = lots[number % lots.length];
    if (plot) screens.showLotAuction(plot);
  }
  document.body.dataset.mode = session.mode;
  if (only.includes('won')) press('[data-qb]:last-child');
  if (only.includes('lost')) press('[data-qb]');
  if (/won|lost/.test(only)) press('#dobid');
  // Taking the picture changes the window: a screen that draws itself again would leave the result.
  if (/won|lost/.test(only)) session.round.screen = undefined;
  // The profits of all plots appear one after the other.
  await new Promise((resolve) => setTimeout(resolve, isLate ? 6000 : 3000));
}
