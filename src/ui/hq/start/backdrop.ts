import { makeRng } from '../../../base/random.ts';
import { makePlotGrid } from '../../../sim/project/single-round-plots.ts';
import { CFG } from '../../../sim/rules.ts';
import { afterPaint } from '../../common/after-paint.ts';
import { mountCityMap } from '../../common/city-map.ts';
import type { RoundState } from '../../common/session.ts';

/** A round in which nothing is under way yet. A seed means the same city behind the card every time. */
export function openingRound(mode: 'company' | 'single', seed: number): RoundState {
  const r = makeRng(seed);
  return { mode, act: -1, r, map: makePlotGrid(r), devs: [], lots: [], mods: { ownFunds: CFG.ownFunds } };
}

/**
 * A font that comes only with the first word in it has maps and offices painted anew, in the middle of the game.
 * The player's machine may lack the one that doesn't come with the page.
 */
function loadAllFonts(): void {
  for (const font of document.fonts) font.load().catch(() => {});
}

/** What one reads waits neither for the city behind it nor for fonts that it doesn't need. */
export function startBackdrop(): void {
  mountCityMap({ zoom: 0.78 });
  afterPaint(loadAllFonts);
}
