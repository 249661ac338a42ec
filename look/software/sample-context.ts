import { makeRng } from '../../src/base/random.ts';
import { pickByLanguage } from '../../src/i18n/language.ts';
import { translate } from '../../src/i18n/translate.ts';
import { resolvePending } from '../../src/sim/decisions/engine.ts';
import type { Project } from '../../src/sim/records/project.ts';
import type { Slot, Stack } from '../../src/sim/records/software.ts';
import { defaultStack } from '../../src/sim/software/catalogue.ts';
import type { ScreenContext } from '../../src/software/kit/context.ts';
import type { RoundState } from '../../src/ui/common/session.ts';
import { passMonth } from '../../src/ui/project/build/month.ts';
import { emptyFeeds } from '../../src/ui/project/build/new-build.ts';
import { dashboardContext } from '../../src/ui/project/site-data/dashboard-context.ts';
import { ownLuck } from '../../src/ui/project/site-data/own-project.ts';
import { newCareer } from '../../src/world/new-career.ts';
import { sampleHouse } from '../../tests/sim/sample-house.ts';

/** Nothing built yet; the pit; floor by floor; the punch list; the keys. */
export const moments = {
  first: () => true,
  early: ({ month }: Project) => month >= 2,
  middle: ({ progress }: Project) => progress >= 0.55,
  late: ({ phase }: Project) => phase !== undefined,
  done: ({ done }: Project) => done,
} as const;
export type Moment = keyof typeof moments;

interface Sample {
  /** The products of the plan; the free ones where nothing is said. */
  tools?: Partial<Stack>;
  /** In a career a product has a version and shows only what it has learnt. */
  isCareer?: boolean;
  queues?: number;
  seed?: number;
}

/** A month on the site, as the game plays it. The player takes the first answer to everything. */
function playMonth(house: Project, round: RoundState): void {
  passMonth(round);
  if (house.pending) resolvePending(house, ownLuck(round), 0);
}

/** What a screen gets for a real house, built by the simulation up to the given moment. */
export function sampleContext(
  moment: Moment,
  { tools, isCareer = false, queues = 1, seed = 5 }: Sample = {},
): ScreenContext {
  const house = sampleHouse({
    plan: { tools: { ...defaultStack, ...tools }, phases: queues },
    offer: { name: translate('ГП «Гарант»'), trait: 'greedy' },
  });
  house.jk = pickByLanguage({ ru: 'Кленовый двор', en: 'Maple Court', zh: '枫林苑', de: 'Ahornhof', ja: 'かえで台' });
  const round: RoundState = {
    ...{ mode: 'single', player: house, devs: [house], streams: { [house.id]: makeRng(seed) } },
    ...emptyFeeds(seed),
  };
  while (!moments[moment](house)) playMonth(house, round);
  if (isCareer) round.world = Object.assign(newCareer('Проба', seed), { month: house.month });
  return dashboardContext(house, round);
}

/** The same house with another product in one slot. */
export const sampleOf = (moment: Moment, slot: Slot, key: string, sample: Sample = {}): ScreenContext =>
  sampleContext(moment, { ...sample, tools: { ...sample.tools, [slot]: key } });
