/*
 * Compares the figures in the game's own texts with what the code does. Numbers are read out of
 * the wording of facilities, offices, skills and hiring channels, and held against effects
 * measured on sample companies. Facilities and skills are measured as the difference between a
 * company with and one without them, so that other influences cancel out. A change to a table, a
 * formula or a text therefore has to be matched by the others.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { roundHalfUp, toTenths } from '../../../src/base/numbers.ts';
import { makeRng } from '../../../src/base/random.ts';
import { decimalComma } from '../../../src/i18n/formats.ts';
import { departments } from '../../../src/sim/departments.ts';
import type { Dept } from '../../../src/sim/records/project.ts';
import type { Slot } from '../../../src/sim/records/software.ts';
import { hireFee } from '../../../src/world/company/hiring.ts';
import { earnResearch, skillEffects } from '../../../src/world/company/skills.ts';
import { rolloutCharge } from '../../../src/world/company/software-stack.ts';
import { rollCandidates } from '../../../src/world/company/staff.ts';
import { teamPower } from '../../../src/world/company/team-power.ts';
import { coursePrice, growStaff } from '../../../src/world/company/training.ts';
import { playerEconomyContext } from '../../../src/world/economy/building-terms.ts';
import type { Company } from '../../../src/world/records/company.ts';
import { poachBonus } from '../../../src/world/rivals/poaching.ts';
import { rebuildCatalogue, resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import {
  type FacilityKey,
  type OfficeLevel,
  officeFacilities,
  officeLevels,
} from '../../../src/world/tables/office.ts';
import { skillTree } from '../../../src/world/tables/skills.ts';
import { releaseMonths } from '../../../src/world/tables/software-market.ts';
import { hiringChannels, trainingCourses } from '../../../src/world/tables/staff.ts';
import { person, sampleCompany, sampleWorld } from './sample-company.ts';

// Software prices are looked up in a shared catalogue, which must fit the month of the sample
// world. It is built once for the whole run and put back at the end.
beforeAll(() => rebuildCatalogue(sampleWorld()));
afterAll(resetCatalogue);

/** The numbers in a text, each once: "−0,5 п.п." has 0.5. */
const numbersIn = (text: string): number[] =>
  [...new Set(Array.from(text.matchAll(/\d+(?:,\d+)?/g), ([figure]) => Number(figure.replace(',', '.'))))].sort();

/**
 * Spread from weak to strong, since the effect of a facility may depend on the skill of the
 * person.
 */
const people = [10, 30, 50, 70, 90].map((skill) => person(`${skill}`, 'qc', skill));

/** What one month on the site teaches people of every level. */
const lessons = (company: Company): number[] =>
  people.map((one) => {
    // Growing changes the member in place, so a copy keeps the original for the comparison. The
    // generator that yields 0 takes chance out of the result.
    const member = structuredClone(one);
    growStaff({ ...company, staff: [member] }, () => 0);
    return member.st.q - one.st.q;
  });

function yearOfResearch(company: Company): number[] {
  const world = sampleWorld(company);
  // The points add up in the same world, while its month stays put. Twelve calls make a small
  // monthly gain large enough to compare.
  for (let month = 0; month < 12; month++) earnResearch(world);
  return [world.player.rp];
}

/** Figures that a facility raises (1) or lowers (−1) by the number in its text, and what they may lose by rounding. */
const figures: Record<FacilityKey, [direction: 1 | -1, rounding: number, of: (company: Company) => number[]]> = {
  coffee: [1, 0.012, lessons],
  library: [1, 0, yearOfResearch],
  training: [-1, 0.05, (company) => Object.keys(trainingCourses).map((key) => coursePrice(company, key))],
  // It says points, not per cent.
  meeting: [1, 0, (company) => [100 + teamPower(company).power.sales]],
  model: [1, 0, (company) => [teamPower(company).mkt]],
  lounge: [-1, 0.1, (company) => people.flatMap((one) => [hireFee(company, one), poachBonus(company, one)])],
  server: [
    -1,
    0.05,
    (company) =>
      Object.keys(releaseMonths).map((id) => {
        // The keys of the table have the form slot:product, and the type system cannot see that.
        const [slot, key] = id.split(':') as [Slot, string];
        return rolloutCharge(sampleWorld(company), slot, key);
      }),
  ],
  plotter: [-1, 0, (company) => [teamPower(company).id]],
};

test.each(Object.keys(figures) as FacilityKey[])('every level of the facility "%s" brings what it promises', (key) => {
  const [direction, rounding, of] = figures[key];
  const plain = of(sampleCompany());
  for (const level of [1, 2, 3]) {
    // The figures are sorted, so this is the first in that order. For coffee at level 3 it is the
    // 45 of "+45%".
    const [promised = 0] = numbersIn(officeFacilities[key].text(level));
    const improved = of(sampleCompany({ items: { [key]: level } }));
    for (const [i, figure] of improved.entries()) {
      // A promise of 10 with direction −1 gives 0.9 of the plain figure, and one of 45 with
      // direction 1 gives 1.45 of it.
      const due = (plain[i] as number) * (1 + (direction * promised) / 100);
      // The level and the index stand on both sides just to show in a failure which case went
      // wrong. The tiny extra allowance covers floating-point error where no rounding is expected.
      expect([level, i, Math.abs(figure - due) <= rounding + 1e-9]).toEqual([level, i, true]);
    }
  }
});

/**
 * The empty first entry makes the index equal to the number of queues.
 */
const inWords = ['', 'одна', 'две', 'три', 'четыре', 'пять'];

/** How an office says what its columns hold, as far as all wordings have it in common. */
const officePromises = {
  // The noun is cut off before its ending, which changes with the number in Russian. The queues
  // below are handled alike.
  floors: ({ floors }) => `до ${floors} эта`,
  queues: ({ queues }) => `${inWords[queues]} очеред`,
  business: () => 'бизнес-класс',
  rateCut: ({ rateCut }) => `ставка −${decimalComma(100 * rateCut)} п.п.`,
  rep: ({ rep }) => `репутация +${rep}`,
} satisfies Record<string, (office: OfficeLevel) => string>;

test('every office names what it allows beyond the one before, and nothing else', () => {
  const columns = Object.keys(officePromises) as (keyof typeof officePromises)[];
  officeLevels.forEach((office, i) => {
    // The first and the last office stand in for their missing neighbours. So nothing is due in
    // the first, and every change is due in the last.
    const [before = office, next = office] = [officeLevels[i - 1], officeLevels[i + 1]];
    // Of two steps in a row, the second is named.
    const isDue = (column: (typeof columns)[number]) =>
      office[column] !== before[column] && office[column] === next[column];
    const isNamed = (column: (typeof columns)[number]) =>
      office.text.toLowerCase().includes(officePromises[column](office));
    // Equal lists work both ways: a change that is not named fails, and so does a named column
    // that is not due.
    expect([office.name, columns.filter(isNamed)]).toEqual([office.name, columns.filter(isDue)]);
  });
});

/**
 * Two strong people in each department keep a skill from being hidden by a lack of staff.
 */
const bestTeam = (Object.keys(departments) as Dept[]).flatMap((dept) => [1, 2].map((i) => person(dept + i, dept, 73)));

/** The terms of a company that has learned these skills and has two people with five stars in every department. */
const termsWith = (ids: readonly string[]) =>
  playerEconomyContext(sampleWorld({ staff: bestTeam, skills: Object.fromEntries(ids.map((id) => [id, 0])) }));

test('every skill brings what it promises', () => {
  const before = termsWith([]);
  for (const { id, text } of skillTree) {
    const after = termsWith([id]);
    // Each multiplier becomes a change in per cent, and a missing one counts as 1. From 1 to 0.92
    // gives −8, which has to appear as 8 in the text.
    const shares = (
      ['valueMult', 'buildCostMult', 'monthsMult', 'defectMult', 'delayMult', 'eventMult', 'claimMult'] as const
    ).map((key) => (100 * ((after[key] ?? 1) - (before[key] ?? 1))) / (before[key] ?? 1));
    // Reputation and rating are read from the effects directly, since they are not among the terms
    // compared above.
    const { rep, rating } = skillEffects({ skills: { [id]: 0 } });
    const changes = [
      ...shares,
      100 * ((after.rate ?? 0) - (before.rate ?? 0)),
      (after.designerCost?.('mid') ?? 0) - (before.designerCost?.('mid') ?? 0),
      (after.punchFixAdd ?? 0) - (before.punchFixAdd ?? 0),
      // Four points of reputation for a star.
      rep + roundHalfUp(4 * rating),
    ].map((change) => toTenths(Math.abs(change)));
    // Zeros and repeated numbers are dropped, because numbersIn gives each figure once. Sorting
    // without a comparer orders numbers as text, so both sides must sort in the same way.
    expect([id, numbersIn(text)]).toEqual([id, [...new Set(changes)].filter((change) => change > 0).sort()]);
  }
});

test('all skills and the best people together go as far as the bounds of time, delays and claims', () => {
  const { monthsMult, delayMult, claimMult } = termsWith(skillTree.map(({ id }) => id));
  // These are exact limits: effects added together stop here, however much a company has learned.
  expect([monthsMult, delayMult, claimMult]).toEqual([0.6, 0.3, 0.2]);
});

test.each(Object.entries(hiringChannels))(
  'the channel "%s" brings people of the levels that it names',
  (_, channel) => {
    const { n, lo, hi, usual } = channel;
    // Four hundred searches with fixed seeds give shares that are steady and the same in each run.
    const found = Array.from({ length: 400 }, (_, seed) => rollCandidates(makeRng(seed * 7919), n, lo, hi)).flat();
    const share = (lowest: number, highest: number) =>
      found.filter(({ lvl }) => lvl >= lowest && lvl <= highest).length / found.length;
    // The pair holds the lowest and highest level that the channel names. Up to 5% of the people
    // may fall outside it.
    expect(share(...usual)).toBeGreaterThan(0.95);
    // Each end must be common enough by itself, or the range would promise a level that hardly
    // turns up.
    for (const end of usual) expect(share(end, end)).toBeGreaterThan(0.1);
  },
);
