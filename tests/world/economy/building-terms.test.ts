/*
 * Checks the terms on which a house is built: interest, price and cost multipliers, fines, limits
 * and the team. The player's terms gather company, staff, skills, norms, market and place, while a
 * rival's come from its own money and people. Most tests change a few things against a plain
 * company and compare products of factors, so that a factor lost or counted twice shows up. The
 * last test hands both kinds of context to createProject.
 */
import { afterEach, expect, test } from 'vitest';
import { createProject, newDeveloper } from '../../../src/sim/project/create.ts';
import { playerEconomyContext, rivalEconomyContext } from '../../../src/world/economy/building-terms.ts';
import type { Company } from '../../../src/world/records/company.ts';
import type { Character, Rival } from '../../../src/world/records/rival.ts';
import type { World } from '../../../src/world/records/world.ts';
import { resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { plainOffer, plainPlan, plainPlot } from '../../sim/sample-house.ts';
import { person, sampleWorld } from '../company/sample-company.ts';
import { sampleRival } from '../rivals/sample-rival.ts';

// The software catalogue is shared state, so it is put back after each test lest one test's prices
// or products reach the next.
afterEach(resetCatalogue);

/**
 * Without a city the plot is null, so the terms must also work where no place has been chosen.
 */
const terms = (player: Partial<Company> = {}, fields: Partial<World> = {}, city?: string) =>
  playerEconomyContext(sampleWorld(player, fields), city ? { city } : null);

// Multipliers are neutral at 1 and additions at 0, which makes this the baseline for the cases
// below.
test('a company that begins builds on plain terms', () => {
  expect(terms()).toMatchObject({
    calMonth: 0,
    marketMonth: 0,
    warm: false,
    ownFunds: 600,
    rate: 0.12,
    valueMult: 1,
    buildCostMult: 1,
    staffCost: 0,
    migrMult: 1,
    regFine: 0,
    prepAdd: 0,
    monthsMult: 1,
    defectMult: 1,
    delayMult: 1,
    eventMult: 1,
    claimMult: 1,
    idMult: 1,
    collisionMult: 1,
    qcPower: 0,
    legal: 0,
    rep: 30,
    first: true,
    business: false,
    maxFloors: 12,
    maxPhases: 1,
    metroLocked: true,
  });
});

test.each<[string, Partial<Company>, Partial<World>, number]>([
  ['a good name', { rep: 40 }, {}, 0.11],
  ['a very good name', { rep: 70 }, {}, 0.1],
  ['a large office', { officeLvl: 6 }, {}, 0.115],
  ['people in finance', { staff: [person('a', 'fin', 73), person('b', 'fin', 73)] }, {}, 0.11],
  ['skills', { skills: { escrow: 1, pf: 2 } }, {}, 0.11],
  ['a boom', {}, { marketCycle: { phase: 'boom', since: 0, until: 20, next: null } }, 0.11],
  ['a dear key rate', {}, { mods: [{ rate: 0.01, until: 5 }] }, 0.13],
  ['a norm', { gigsDone: 20, regsFrom: -999 }, { regs: [{ id: 'escrow', ann: -9, at: 0 }] }, 0.124],
  ['many cheap credits at once', { rep: 70 }, { mods: Array(9).fill({ rate: -0.01, until: 5 }) }, 0.04],
])('%s moves the interest', (_, player, fields, rate) => {
  expect(terms(player, fields).rate).toBeCloseTo(rate, 12);
});

test('years, phase, events, people, skills and the place multiply', () => {
  const player = {
    skills: { marketing: 1, tender: 1 },
    staff: [person('a', 'sales', 73), person('b', 'pto', 30, { perks: ['estimator'] })],
  };
  const fields: Partial<World> = {
    month: 24,
    marketCycle: { phase: 'crisis', since: 20, until: 40, next: null },
    mods: [
      { value: 0.04, until: 30 },
      { build: 0.04, until: 30 },
    ],
  };
  const { valueMult, buildCostMult, warm } = terms(player, fields, 'thal');
  // Among the factors are 1.03 for two years of rising prices, 1.04 for the event and 1.015 for
  // five points of power in sales.
  expect(valueMult).toBeCloseTo(1.03 * 1.04 * 1.015 * 1.03 * 0.97, 12);
  // Two years give 1.04 and the event another 1.04; the estimator's −0.007 appears as 0.993.
  expect(buildCostMult).toBeCloseTo(0.97 * 1.04 * 0.993 * 1.04 * 1.08, 12);
  // Warmth depends on the city alone here, since the two further calls use a plain company.
  expect([warm, terms({}, {}, 'novo').warm, terms({}, {}, 'luna').warm]).toEqual([true, false, true]);
});

// Prices come out as whole numbers: 0.7 × 17 = 11.9 is charged as 12, and 0.7 × 3 = 2.1 as 2.
test('designers and software have prices of their own', () => {
  const plain = terms();
  // The result lists cost and preparation in turn for the three designers, so positions 1 and 2
  // belong to cheap, 3 and 4 to mid.
  const prices = ({ designerCost, designerPrep }: typeof plain) =>
    ['cheap', 'mid', 'bim'].flatMap((designer) => [designerCost?.(designer), designerPrep?.(designer)]);
  expect(prices(plain)).toEqual([15, 0, 30, 1, 45, 2]);
  // Four points of power in design are a BIM department.
  const able = terms({ staff: [person('a', 'design', 73)], skills: { typical: 1, bim_std: 2 } });
  // With a BIM department of its own the company pays 22 instead of 45 for the bim designer, and
  // the preparation of 2 disappears.
  expect([able.ownBim, ...prices(able)]).toEqual([true, 7, 0, 22, 1, 22, 0]);
  // 0.7 of 17, of 3 and of nothing.
  expect([
    plain.toolCost?.('sod', 'orvix'),
    plain.toolCost?.('ksp', 'grafik'),
    plain.toolCost?.('id', 'paper'),
  ]).toEqual([12, 2, 0]);
});

test('quality control, claims and defects follow from people and skills, within bounds', () => {
  const staff = [person('a', 'qc', 73, { perks: ['acceptor'] }), person('b', 'legal', 73)];
  const context = terms({ staff, officeLvl: 4, rep: 45, skills: { warranty: 1, uk: 2, lawyer: 3, checklists: 4 } });
  // The 5 is the inspector's power; 0.06 is what the acceptor perk adds to qcOwn, here multiplied
  // by 33.
  expect(context.qcPower).toBeCloseTo(5 + 33 * 0.06, 12);
  expect(context.punchFixAdd).toBe(2);
  // Legal power of 5 gives 1 − 5 × 0.05 = 0.75, on top of 0.32 from elsewhere.
  expect(context.claimMult).toBeCloseTo(0.32 * 0.75, 12);
  expect(context).toMatchObject({ business: true, metroLocked: false, maxFloors: 16, maxPhases: 3 });
  // Compared with toBe because the house must hold the very same skill record; a copy would miss
  // later growth.
  expect(context.team?.[0]?.st).toBe(staff[0]?.st);
});

test('norms in force show in every figure that they touch', () => {
  // The five norms have been in force since month 0, and regsFrom lies far before their
  // announcement.
  const regs = ['photo', 'bim', 'finish', 'xml_id', 'video'].map((id) => ({ id, ann: -9, at: 0 }));
  const context = terms({ gigsDone: 20, regsFrom: -999 }, { regs }, 'novo');
  // Video is only asked of companies that may use a product for it: quality control has one.
  expect(context.regs?.list.map(({ k }) => k)).toEqual([0, 0, 0, 0, 0]);
  // Fines and preparation are sums, whereas defects, claims, documents and events are raised as
  // multipliers above 1.
  expect(context).toMatchObject({ regFine: 13, prepAdd: 0.375 });
  expect(context.defectMult).toBeCloseTo(1.05, 12);
  expect(context.claimMult).toBeCloseTo(1.125, 12);
  expect(context.idMult).toBeCloseTo(1.3, 12);
  expect(context.eventMult).toBeCloseTo(1.05, 12);
});

test('a rival builds with its own money, people and indifference to norms', () => {
  const world = sampleWorld({}, { month: 48, regs: [{ id: 'waste', ann: 1, at: 7 }] });
  const stars = ['a', 'b', 'c'].map((id) => person(id, 'pm', 73));
  const context = rivalEconomyContext(world, sampleRival('greedy', { stars }), {}, { city: 'tirt' });
  // Month 48 is the start of a year, hence calMonth 0, while marketMonth keeps counting. The rate
  // stays at 0.12 although a reputation of 40 would earn the player 0.11.
  expect(context).toMatchObject({ calMonth: 0, marketMonth: 48, warm: true, ownFunds: 1000, rate: 0.12, rep: 40 });
  // Four years give 1.08 and the place another 1.08. The norm's 0.004 is weakened by 0.8 and 0.5,
  // and so is its fine of 3 in the next check, which comes to 1.2.
  expect(context.buildCostMult).toBeCloseTo(1.08 * 1.08 * (1 + 0.004 * 0.8 * 0.5), 12);
  expect(context.regFine).toBeCloseTo(3 * 0.8 * 0.5, 12);
  // The three stars of 73 do not lift a greedy rival's team: five equal members at 37.
  expect(context.team?.map(({ st }) => st.q)).toEqual([37, 37, 37, 37, 37]);

  // A copy with another month leaves the first world at 48 for the last check of this test.
  const late = { ...world, month: 160 };
  // The cast allows a character that does not exist, to see that the skill level has a fallback.
  const level = (ai: string, fields?: Partial<Rival>) =>
    rivalEconomyContext(late, sampleRival(ai as Character, fields), {}).team?.[0]?.st.q;
  expect([level('greedy'), level('nobody'), level('premium', { stars })]).toEqual([42, 48, 60]);
  // Own funds do not sink with the cash: 100 in hand still counts as 300.
  expect(rivalEconomyContext(world, sampleRival('greedy', { cash: 100 }), {}).ownFunds).toBe(300);
});

test('a project can be created from either context', () => {
  const world = sampleWorld();
  const plot = plainPlot({ city: 'novo', cityMult: 1.35 });
  for (const options of [
    playerEconomyContext(world, plot),
    rivalEconomyContext(world, sampleRival('greedy'), {}, plot),
  ]) {
    const developer = { ...newDeveloper('p', 'Проба'), plot, plotPrice: 200 };
    const project = createProject(developer, plainPlan(), [plainOffer], options);
    // The finite check catches a missing field of the context, which would turn the planned value
    // into NaN.
    expect([project.rate, project.cal0, Number.isFinite(project.planValue)]).toEqual([0.12, 0, true]);
  }
});
