/*
 * Checks the tables of situations, cards and follow-ups against the code that reads them. Options
 * are applied to sample sites and compared by money, by fields and by the text they return.
 * Further tests look at when situations can occur, whether cards point to options that exist, and
 * what follow-ups do at their limits. The last part writes real log lines in every language and
 * reads them back with the markers, since labels and tones are taken from the text itself. Where
 * draws() is passed without values, a random draw throws, so those outcomes must be certain.
 */
import { describe, expect, test } from 'vitest';
import { inLanguage, type Lang, languages } from '../../../src/i18n/language.ts';
import { type Marker, markers } from '../../../src/i18n/markers.ts';
import { translate } from '../../../src/i18n/translate.ts';
import { cardFollowUps } from '../../../src/sim/decisions/card-follow-ups.ts';
import { decisionCards, gateCard } from '../../../src/sim/decisions/cards.ts';
import { applyOption, carryOut, followupOf, runFollowups } from '../../../src/sim/decisions/engine.ts';
import { situations } from '../../../src/sim/decisions/situations.ts';
import { randomEvents } from '../../../src/sim/month/events.ts';
import type { AdviceMap, Decision } from '../../../src/sim/records/decision.ts';
import type { Project, Season } from '../../../src/sim/records/project.ts';
import { siteLabelRules } from '../../../src/ui/project/site-data/label-rules.ts';
import { expectNone } from '../../i18n/source-reader.ts';
import { scriptedRng } from '../scripted-rng.ts';
import { askPlayer, draws, lastLine, site } from './site.ts';

const situation = (id: string) => situations.find((one) => one.id === id) as Decision;

// The amounts already include the surcharge of situations, as 22.5 = 15 × 1.5. Positive money is
// spent, negative is saved. The brick row shows the rounding, with 11.25 told as 11,3, and the
// second acts_lost row shows that idMissing stops at 0 instead of going to −1.
test.each<[id: string, option: number, before: Partial<Project>, money: number, after: Record<string, number>, string]>(
  [
    ['rebar_short', 1, {}, 0, { delay: 0.9 }, '+0,9 мес.'],
    ['estimate_nets', 0, {}, 22.5, {}, '+22,5 млн Ŧ'],
    ['crane_slow', 0, {}, 7.5, { delay: -0.6 }, '+7,5 млн Ŧ, −0,6 мес.'],
    ['lifts_cheap', 1, {}, -4.5, { ratingAdj: -0.2 }, 'сэкономили 4,5 млн Ŧ, кабина задумывается на этажах'],
    [
      'hidden_brick',
      0,
      { hiddenDefects: 5 },
      11.25,
      { hiddenDefects: 2, fixedDefects: 3 },
      '+11,3 млн Ŧ, вскрыли и устранили 3',
    ],
    ['acts_lost', 0, { idMissing: 2 }, 9, { idMissing: 1 }, '+9 млн Ŧ, акты восстановлены'],
    ['acts_lost', 0, { idMissing: 0 }, 9, { idMissing: 0 }, '+9 млн Ŧ, акты восстановлены'],
    ['acts_lost', 1, {}, 0, { idMissing: 1 }, 'в папке ИД дыра на месте гидроизоляции'],
  ],
)(
  '%s, option %i: half as much again, and the result names what it comes to',
  (id, option, before, money, after, told) => {
    const project = site(before);
    const { spent } = project;
    expect(applyOption(project, draws(), situation(id), option)).toBe(told);
    expect(project.spent - spent).toBeCloseTo(money);
    // The expected fields become closeTo matchers, because sums such as a delay of 0.9 need not
    // come out exact in floating point.
    const close = Object.entries(after).map(([key, value]) => [key, expect.closeTo(value)]);
    expect(project).toMatchObject(Object.fromEntries(close));
  },
);

test('back-dated extra work grows with the price of the house', () => {
  const [lucky, caught] = [site({ buildCost: 2000 }), site({ buildCost: 2000 })];
  const { spent } = lucky;
  // The chance to be caught is 0.3 and the draw must lie below it: 0.3 itself is lucky, 0.29 is
  // caught. Both sites start with the same spending, so one base serves both. The results are net
  // changes, 12 earned against 24 lost.
  applyOption(lucky, draws(0.3), situation('estimate_nets'), 2);
  applyOption(caught, draws(0.29), situation('estimate_nets'), 2);
  expect(lucky.spent - spent).toBeCloseTo(-12);
  expect(caught.spent - spent).toBeCloseTo(24);
});

const possible = (change: Partial<Project>) => {
  const project = site(change);
  // A situation without a condition yields undefined here and is left out of the list.
  return situations.filter(({ when }) => when?.(project)).map(({ id }) => id);
};

/**
 * The ids stand in the order of the situations table, since toEqual compares the order as well.
 */
const troubles: [progress: number, expected: string[]][] = [
  [0, ['soil']],
  [0.15, ['rebar_short', 'concrete_short', 'pit_flood', 'migrants', 'night_noise']],
  [0.25, ['rebar_short', 'concrete_short', 'crane_slow', 'migrants', 'night_noise', 'theft']],
  [0.97, ['yard_budget', 'heating_leak']],
  [1, ['yard_budget', 'heating_leak']],
];
/**
 * All ids that occur in some row. The result is narrowed to them, so a trouble named in one row is
 * also checked to be absent from the others, while a situation named nowhere is ignored.
 */
const named = troubles.flatMap(([, ids]) => ids);

test.each(troubles)('at %f of the construction the site can have of these troubles %j', (progress, expected) => {
  expect(possible({ progress, curSeason: 'summer' }).filter((id) => named.includes(id))).toEqual(expected);
});

test.each<[Season, warm: boolean, string[]]>([
  ['winter', false, ['windows_late', 'snow']],
  ['autumn', false, ['windows_late']],
  ['spring', false, []],
  ['summer', false, []],
  ['autumn', true, []],
])('in %s (warm city: %s) the cold brings %j', (curSeason, warm, expected) => {
  // The construction stands at 0.6 for all rows, so season and climate alone decide: snow needs
  // winter, late windows need autumn or winter, and a warm city is spared in autumn.
  const ofTheCold = possible({ progress: 0.6, curSeason, warm }).filter((id) => /windows|snow/.test(id));
  expect(ofTheCold).toEqual(expected);
});

test('every card serves a question, and advises and follows options that it has', () => {
  // Winter and the gate are in neither table, so they are added with blank texts. Only their ids
  // and the number of options, two and three, matter here.
  const questions: Decision[] = [
    ...situations,
    ...randomEvents,
    { id: 'winter', text: '', options: ['', ''] },
    { id: 'gate', text: '', options: ['', '', ''] },
  ];
  const project = site();
  const problems = Object.entries({ ...decisionCards, gate: { ...gateCard, id: 'gate' } }).flatMap(([id, card]) => {
    const options = questions.find((question) => question.id === id)?.options;
    if (!options || card.id !== id) return [`${id} serves no question`];
    const advice: AdviceMap = (typeof card.adv === 'function' ? card.adv(project) : card.adv) ?? {};
    // Collects the option numbers a card refers to: the first element of each piece of advice, the
    // positions of the follow-ups, and the pick. A third follow-up on a question with two options
    // gives position 2, which is not in the array and is reported.
    const places = [
      ...Object.values(advice).map(([option]) => option),
      ...(card.fu ?? []).keys(),
      ...(card.pick ? [card.pick(project)] : []),
    ];
    return places.filter((option) => !(option in options)).map((option) => `${id} has no option ${option}`);
  });
  // The check in the other direction: a situation has to have a card, and that card a list of
  // follow-ups.
  problems.push(...situations.filter(({ id }) => !decisionCards[id]?.fu).map(({ id }) => `${id} has no card`));
  expectNone(problems);
});

// The reward is 0.003, with a floor of 0.05: 0.12 falls to 0.117, but 0.051 loses just 0.001. A
// rate already below the floor must stay where it is, not be raised to it.
test.each([
  [0.12, 0.117, 'ставка −0,3 п.п.'],
  [0.051, 0.05, 'ставка −0,1 п.п.'],
  // A career can bring the rate below the floor of this reward.
  [0.04, 0.04, 'ставке уже некуда падать'],
])('an honest estimate lowers a rate of %f to %f', (before, after, told) => {
  const project = site({ rate: before });
  expect(followupOf('estimate_nets', 0)?.fx?.(project, draws())).toBe(told);
  expect(project.rate).toBeCloseTo(after);
});

test('a contractor who has learned his lesson leaves no fewer than no defects', () => {
  // One hidden defect is enough for the first lesson alone. The second finds none and reports
  // quality only, and the two lessons of +2 add up to 4.
  const project = site({ hiddenDefects: 1 });
  const learn = () => followupOf('hidden_brick', 0)?.fx?.(project, draws());
  expect(learn()).toBe('брак −1, качество +2');
  expect(learn()).toBe('качество +2');
  expect(project).toMatchObject({ hiddenDefects: 0, stats: { q: 4 } });
  // This relies on the zero reached above: with nothing left to remove, the follow-up returns an
  // empty text.
  expect(followupOf('bad_sub', 0)?.fx?.(project, draws())).toBe('');
});

test('quality control trusts its own people once they see two defects in five', () => {
  // The rest comes from the site's foreman and his notepad.
  const advice = (qcBonus: number) => (gateCard.adv as (project: Project) => AdviceMap)(site({ qcBonus })).qc;
  expect(advice(0.23)?.[0]).toBe(0);
  // The same limit as for the staff's own pick at a gate: 0.16 + 0.2401 = 0.4001, told as 40%,
  // while 0.23 gives 0.39 and keeps option 0.
  expect(advice(0.2401)).toEqual([1, 'Сами увидим примерно 40% брака. За чужие глаза можно не платить.']);
});

/** What labels, tones and sounds take from a line of the log. */
const readBack: Marker[] = [
  ...(['goodLine', 'badLine', 'lawsuit', 'caught', 'badOutcome', 'settledOurselves', 'noEffect'] as const),
  ...(['newStage', 'moveIn', 'punchListLine'] as const),
  ...siteLabelRules.map(({ marker }) => marker),
];
/**
 * Names the markers that match a line, in the order of readBack, so two equal strings mean the
 * same set of markers. Call it in the language in which the line was written, as the patterns are
 * looked up at each call.
 */
const heard = (line: string) => readBack.filter((marker) => markers[marker]().test(line)).join(' ');

/** The line that an answer leaves in the log: caught by the own people, by others, or not at all. */
function logLine(question: Decision, option: number, luck: readonly number[]): string {
  const project = site({ hiddenDefects: 5 });
  carryOut(project, scriptedRng(...luck), question, option);
  return lastLine(project) as string;
}
/**
 * A low first number means caught by the own control, a high one followed by a low one means
 * caught by others, and two high ones mean unnoticed. A trick without defects skips the first
 * check, so there the first number already decides whether others catch it.
 */
const lucks = [[0.001], [0.999, 0.001], [0.999, 0.999]];

describe.each(languages.map(({ id }) => id))('in the log, in %s,', (language: Lang) => {
  test('an answered situation is taken for what it is', () => {
    const problems = situations.flatMap((question) =>
      [0, 1, 2].flatMap((option) =>
        lucks.flatMap((luck) => {
          // The Russian line is the reference: the same question, option and luck must be heard
          // alike in the other language, whatever the words are.
          const wanted = inLanguage('ru', () => heard(logLine(question, option, luck)));
          return inLanguage(language, () => {
            const line = logLine(question, option, luck);
            // The line must open with the full translated question, because a shortened or
            // untranslated title would no longer lead back to it.
            const isWhole = line.startsWith(`${translate(question.text)} → `);
            return isWhole && heard(line) === wanted ? [] : [`${line} is heard as (${heard(line)}), not (${wanted})`];
          });
        }),
      ),
    );
    expectNone(problems);
  });

  test('what comes back stands under its title, and its sign alone says whether it is good', () => {
    const stories = Object.entries(cardFollowUps).flatMap(([id, entries]) =>
      entries.flatMap((_, option) => (followupOf(id, option)?.text ? [{ id, option }] : [])),
    );
    // Without this check an empty list would let the loop below pass without testing anything.
    expect(stories).not.toEqual([]);
    inLanguage(language, () => {
      for (const { id, option } of stories) {
        const variant = 'ok' in (cardFollowUps[id]?.[option] ?? {}) ? 'ok' : '';
        // The entry is due in month 10, the month of the site, so runFollowups takes it up at
        // once.
        const project = site({ hiddenDefects: 5, fuQ: [{ at: 10, id, o: option, v: variant }] });
        runFollowups(project, draws(), askPlayer);
        const line = lastLine(project) as string;
        // The sign is removed first, then the line is split like that of a decision. The first
        // group must be absent and the second must be exactly the title of the card.
        const title = markers.decisionLine().exec(line.replace(markers.followUpSign(), ''))?.slice(1, 3);
        expect(title, line).toEqual([undefined, translate(decisionCards[id]?.title as string)]);
        expect(markers.goodLine().test(line), line).toBe(line.startsWith('↩ 👍'));
        expect(markers.lawsuit().test(line), line).toBe(false);
      }
    });
  });
});
