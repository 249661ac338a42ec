import { frames, openGame } from '../page.ts';
import type { Look } from '../sheets.ts';

/** `--only 5` names the slide; `--only single` shows the way into a single round. */
export default async function story(_: HTMLElement, look: Look): Promise<void> {
  await openGame(look, { 'morvane.muted': '1' });
  const { session } = await import('../../src/ui/common/session.ts');
  const { openSingleMode } = await import('../../src/ui/hq/start/single-intro.ts');
  const { showCompanyIntro } = await import('../../src/ui/hq/start/company-intro.ts');
  const isSingle = look.only === 'single';
  session.mode = isSingle ? 'single' : 'company';
  document.body.dataset.mode = session.mode;
  if (isSingle) {
    openSingleMode();
  } else {
    session.round = { mode: 'company', act: -1, slide: Number(look.only || 1) - 1 };
    showCompanyIntro();
  }
  // The city behind the card grows in steps.
  await frames(200);
}
