/*
 * Shows one step of a guided tour on the screen it explains, or one of the help windows. The first
 * word of `--only` decides which: a key of `tourSteps` opens its screen, starts the tour and
 * clicks on to the wanted step, and another word opens the game with a window over it.
 */
import type { TourKey } from '../../src/ui/common/guide/tour-steps.ts';
import auction from '../hq/auction.ts';
import { lateCompany, newCompany } from '../hq/headquarters.ts';
import { frames, keepWindow, openGame } from '../page.ts';
import { openRound } from '../project/open-round.ts';
import type { Draw, Look } from '../sheets.ts';

const acts = { prep: 'planning', build: 'building', final: 'done' } as const;

/** Opens the screen that a tour explains. */
const screenOf =
  (key: TourKey): Draw =>
  async (host, look) => {
    const isSingle = look.only.includes('single');
    // The sheets opened here read `only` themselves, so the tour's key and step must not reach
    // them: "build 2 single" becomes "single", "build 2" becomes empty.
    const plain = { ...look, only: isSingle ? 'single' : '' };
    if (key === 'auction') await auction(host, plain);
    else if (key in acts) await openRound(plain, acts[key as keyof typeof acts]);
    else await (key === 'hq-map' ? newCompany : lateCompany)(host, { ...look, only: key.slice('hq-'.length) });
  };

/** `--only`: the key of a tour with the number of its step, like "build 2 single"; or help, gloss, about, support. */
export default async function guide(host: HTMLElement, look: Look): Promise<void> {
  // "build" alone means step 1. A step that is no number, as in "build single", makes no click and
  // also stays at the first.
  const [name = '', step = '1'] = (look.only || 'hq-map 2').split(' ');
  const { tourSteps } = await import('../../src/ui/common/guide/tour-steps.ts');
  if (Object.hasOwn(tourSteps, name)) {
    await screenOf(name as TourKey)(host, look);
    keepWindow();
    const { startTour } = await import('../../src/ui/common/guide/tour.ts');
    const { forgetTours } = await import('../../src/ui/common/guide/tour-memory.ts');
    forgetTours();
    startTour(name as TourKey);
    // The clicks need the tour in the page, so this waits frame by frame until it is there.
    while (!document.querySelector('.tour')) await frames(1);
    // Step 3 takes two clicks. The button is looked up again before each, as a step may bring a
    // new one.
    for (let i = 1; i < Number(step); i++) document.querySelector<HTMLElement>('[data-coach-ok]')?.click();
  } else {
    await openGame(look, { 'morvane.muted': '1' });
    if (name === 'about') (await import('../../src/ui/common/guide/about.ts')).openAbout();
    else if (name === 'support') (await import('../../src/ui/common/guide/support.ts')).openSupport('emo');
    else (await import('../../src/ui/common/guide/help.ts')).openHelp(name === 'gloss' ? 'gloss' : 'rules');
  }
  await frames(30);
}
