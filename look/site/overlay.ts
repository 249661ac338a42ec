import { frames, keepWindow } from '../page.ts';
import { openRound } from '../project/open-round.ts';
import type { Look } from '../sheets.ts';

/** The site from near, over the construction screen; with `keys` in `--only` while people move in. */
export default async function draw(_: HTMLElement, look: Look): Promise<void> {
  await openRound(look, look.only.includes('keys') ? 'moveIn' : 'building');
  const { screens } = await import('../../src/ui/common/screens.ts');
  keepWindow();
  screens.openSiteView();
  // Its still pictures grow in steps.
  await frames(20);
}
