import type { Character, Rival } from '../../../src/world/records/rival.ts';
import type { World } from '../../../src/world/records/world.ts';
import { plainPlot, sampleHouse } from '../../sim/sample-house.ts';
import { sampleWorld } from '../company/sample-company.ts';

/** A rival that owns nothing but its money. */
export const sampleRival = (ai: Character, fields: Partial<Rival> = {}): Rival => ({
  id: ai,
  ai,
  name: ai,
  full: ai,
  cash: 1000,
  rep: 40,
  active: null,
  history: [],
  out: false,
  stars: [],
  ...fields,
});

export const cityPlot = (id = 0, fields: Parameters<typeof plainPlot>[0] = {}) =>
  plainPlot({ id, city: 'novo', title: `ул. Пробная, ${id}`, listed: true, ...fields });

/** One city with these plots and these companies. */
export const countryOf = (rivals: Rival[], map = [cityPlot()], fields: Partial<World> = {}): World =>
  sampleWorld({}, { month: 10, rivals, cities: { novo: { id: 'novo', map, built: [] } }, ...fields });

/** A house that its rival is still building, or has just finished. */
export const houseOf = (rival: string, fields: Partial<ReturnType<typeof sampleHouse>> = {}) =>
  Object.assign(sampleHouse({ id: rival, plot: cityPlot(11, { owner: rival }) }), { jk: 'ЖК «Проба»', ...fields });
