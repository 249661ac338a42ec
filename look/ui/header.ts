import { writeCareer } from '../../src/world/saving/write.ts';
import { openGame } from '../page.ts';
import { lateMonth, sampleCareer } from '../sample-career.ts';
import type { Look } from '../sheets.ts';

/** The company as it would be with nothing to do: no house, no contract. */
function idleCareer(month: number): string {
  const { player, ...country } = sampleCareer(month);
  return writeCareer({ ...country, player: { ...player, active: null, gigRun: null } });
}

/** What lies open under the bar; `--only` chooses. */
const panels: Readonly<Record<string, () => Promise<void>>> = {
  async news() {
    document.getElementById('newsbtn')?.click();
  },
  async level() {
    document.getElementById('lvchip')?.click();
  },
  async saved() {
    document.getElementById('savebtn')?.click();
  },
  async toast() {
    const { session } = await import('../../src/ui/common/session.ts');
    const { screens } = await import('../../src/ui/common/screens.ts');
    const news = session.career?.news ?? [];
    // Told once more, old news are new.
    news.push(
      ...news
        .filter(({ mine }) => mine)
        .slice(-3)
        .map((item) => ({ ...item })),
    );
    screens.buildHeaderBar();
  },
  async celebration() {
    const { session } = await import('../../src/ui/common/session.ts');
    const { checkLevelUp, companySnapshot } = await import('../../src/ui/common/header/level-up.ts');
    const then = companySnapshot();
    if (!then || !session.career) return;
    const { player } = session.career;
    player.lvlLog = [{ ...then, lv: Math.max(1, then.lv - 2), cash: 812, profit: 764, rank: 3, score: 6.8 }];
    // As much as a first house brings.
    if (then.lv === 1) player.gigsDone = 27;
    checkLevelUp();
  },
};

/** The career's bar with one of its panels: news, level, saved, toast, celebration; "new" for a company just founded. */
export default async function header(_: HTMLElement, look: Look): Promise<void> {
  const [panel = 'news', age] = look.only.split(' ').filter(Boolean);
  await openGame(look, { 'morvane.career': idleCareer(age === 'new' ? 1 : lateMonth), 'morvane.muted': '1' });
  const { switchMode } = await import('../../src/ui/common/modes.ts');
  switchMode('company');
  await panels[panel]?.();
  // What slides in has arrived.
  await new Promise((resolve) => setTimeout(resolve, 500));
}
