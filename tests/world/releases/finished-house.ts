import type { Project } from '../../../src/sim/records/project.ts';
import type { Slot } from '../../../src/sim/records/software.ts';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';
import type { Company } from '../../../src/world/records/company.ts';
import type { World } from '../../../src/world/records/world.ts';
import { sampleHouse } from '../../sim/sample-house.ts';
import { sampleWorld } from '../company/sample-company.ts';

type Result = Partial<Project> & { tools?: Partial<Record<Slot, string>> };

/** A house handed over in time, without a complaint: 200 millions of profit on a plan of 1000. */
export function finishedHouse({ tools, ...result }: Result = {}): Project {
  const house = sampleHouse({
    plot: { city: 'novo', title: 'Липовая, 4' },
    plan: { tools: { ...defaultStack, handover: 'orvix', ...tools } },
  });
  return Object.assign(
    house,
    { jk: 'ЖК «Проба»', done: true, month: 24, planCost: 1000, value: 1200, profit: 200, quality: 0.95, score: 8 },
    result,
  );
}

/** The career of a company that has the house on its hands. */
export const worldWith = (player: Partial<Company> = {}, fields: Partial<World> = {}): World =>
  sampleWorld(player, { month: 26, cities: { novo: { id: 'novo', map: [], built: [] } }, ...fields });

/** An entry of the company's books. */
export const formerHouse = (profit = 100): Company['history'][number] => ({
  m: 3,
  who: 'p',
  dev: 'Проба',
  jk: 'ЖК',
  city: 'novo',
  title: '',
  floors: 12,
  cls: 'comfort',
  profit,
  revenue: 800,
  months: 20,
  quality: 0.9,
  rating: 4,
  score: 7,
  overdue: 0,
  rd: 0,
  rpGain: 0,
});
