import type { NewsItem } from '../../../../src/world/records/news.ts';
import { type GameBrowser, stopClock } from '../../../page/browser.ts';
import { savesOf } from '../../../world/saving/careers.ts';

/** A company of some years. */
export const [save = ''] = savesOf(3, [40]);

/** The running game with a career's bar on screen. Its time stands still until the test moves it. */
export async function openCareer(browser: GameBrowser, text = save, complaint?: string) {
  const page = await browser.open({
    storage: { 'morvane.lang': 'en', 'morvane.muted': '1', 'morvane.career': text },
    complaint,
  });
  await stopClock(page);
  const game = {
    state: await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
    table: await page.load<typeof import('../../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts'),
  };
  await page.evaluate(({ state: { session }, table: { screens } }) => {
    session.mode = 'company';
    session.round = { mode: 'company', world: session.career };
    screens.buildHeaderBar();
  }, game);

  /** Puts news of the present month into the feed and draws the bar, as a month or a purchase does. */
  const report = (...news: Partial<NewsItem>[]) =>
    page.evaluate(
      ({ state: { session }, table: { screens }, news }) => {
        const { career } = session;
        for (const item of news) career?.news.push({ m: career.month, kind: 'market', text: 'News', ...item });
        career?.news.splice(0, career.news.length - 200);
        screens.buildHeaderBar();
      },
      { ...game, news },
    );
  return { page, game, report };
}
