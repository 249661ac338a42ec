import { openRound } from '../project/open-round.ts';
import type { Look } from '../sheets.ts';

export default async function draw(_: HTMLElement, look: Look): Promise<void> {
  await openRound(look, 'building');
  const { screens } = await import('../../src/ui/common/screens.ts');
  // The page below would lengthen the picture.
  document.body.style.cssText = 'height:100vh;overflow:hidden';
  screens.openSiteView();
  for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
}
