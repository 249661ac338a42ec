import { makeRng } from '../../../base/random.ts';
import { makePlotGrid } from '../../../sim/project/plot-grid.ts';
import { CFG } from '../../../sim/rules.ts';
import { mountCityMap } from '../../common/city-map.ts';
import { type RoundState, session } from '../../common/session.ts';

/** A round in which nothing is under way yet. A seed means the same city behind the card every time. */
export function openingRound(mode: 'company' | 'single', seed: number): RoundState {
  const r = makeRng(seed);
  return { mode, act: -1, r, map: makePlotGrid(r), devs: [], lots: [], mods: { ownFunds: CFG.ownFunds } };
}

/** What one reads must not wait for the city behind it: it is on screen one frame earlier. */
export function startBackdrop(): void {
  const { round } = session;
  const start = () => {
    if (session.round === round) mountCityMap({ zoom: 0.78, inBackground: true });
  };
  requestAnimationFrame(() => requestAnimationFrame(start));
}
