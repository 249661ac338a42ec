import type { Wish } from '../../tests/ui/project/rounds.ts';
import { frames } from '../page.ts';
import type { Draw } from '../sheets.ts';
import { openRound } from './open-round.ts';

/** Lets every third owner complain, and gives the company something to answer with. */
const quarrelsome: Wish = { defects: 40 };

const softwareTabs = ['docs', 'ksp', 'qc', 'idd', 'phone'];

/**
 * The building site with one of its panels: `punch` (`quiet` without remarks), `keys`, `claims`, `sales` with its
 * folds open, `people`, or one of the software tabs.
 */
const draw: Draw = async (_, look) => {
  const has = (word: string) => look.only.includes(word);
  if (has('punch')) {
    const { player } = await openRound(look, 'punchList', quarrelsome);
    if (has('quiet') && player) {
      const { screens } = await import('../../src/ui/common/screens.ts');
      Object.assign(player, { punchOpen: 0, punchFixed: 0, punchMonths: 0 });
      screens.refreshBuildPanels();
    }
    return;
  }
  const isMovingIn = has('keys') || has('claims');
  const round = await openRound(look, isMovingIn ? 'moveIn' : 'building', quarrelsome);
  if (has('claims')) {
    const { screens } = await import('../../src/ui/common/screens.ts');
    const { player } = round;
    if (player && 'flats' in player) {
      for (const [i, flat] of (player.flats ?? []).entries()) if (i % 3 === 0) flat.st = i % 2 ? 'court' : 'claim';
    }
    screens.refreshBuildPanels();
  }
  if (has('sales')) {
    document.querySelector<HTMLElement>('[data-tab="sales"]')?.click();
    for (const fold of document.querySelectorAll<HTMLDetailsElement>('.sl-fold')) fold.open = true;
  }
  for (const tab of softwareTabs.filter(has)) document.querySelector<HTMLElement>(`[data-tab="${tab}"]`)?.click();
  if (has('people')) document.querySelector<HTMLElement>('[data-ofv="staff"]')?.click();
  // Taking the picture resizes the window for a moment. During a game that redraws nothing.
  round.mg = { destroy() {} };
  // The marks of what has just changed fade.
  await frames(70);
};
export default draw;
