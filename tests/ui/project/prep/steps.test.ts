/*
 * Checks the markup of the planning steps without a browser. Helpers such as `plannedCareer` and
 * `plannedSingle` set up a round, and `preparationSteps` and `preparationStepBody` then work from
 * that current round without being handed it. So a round must be set up before its steps are asked
 * for, and a new one replaces the last. The results are compared as text: counts of attributes,
 * card keys and the words a player reads. Where no language is chosen, the expected words are
 * Russian.
 */
import { expect, test } from 'vitest';
import type { Markup } from '../../../../src/base/markup.ts';
import { inLanguage, languages } from '../../../../src/i18n/language.ts';
import { softwareTiles } from '../../../../src/ui/project/panels/software-tiles.ts';
import { businessOutlook } from '../../../../src/ui/project/prep/house-step.ts';
import { preparationStepBody } from '../../../../src/ui/project/prep/preparation.ts';
import { riskForecast } from '../../../../src/ui/project/prep/risk.ts';
import { regulationsLine } from '../../../../src/ui/project/prep/software-step.ts';
import { preparationSteps } from '../../../../src/ui/project/prep/steps.ts';
import { playerEconomyContext } from '../../../../src/world/economy/building-terms.ts';
import { careerMonths } from '../../../../src/world/tables/economy.ts';
import { officeLevels } from '../../../../src/world/tables/office.ts';
import { careerRound, type PlannedRound, plannedCareer, plannedSingle, type Wish } from '../rounds.ts';

/**
 * Splitting yields one piece more than there are matches, hence the minus one: 'a-b-c' split at
 * '-' gives 3 pieces for 2 dashes. The part is taken literally, not as a pattern.
 */
const countOf = (markup: Markup, part: string) => markup.text.split(part).length - 1;

/** What a player reads: no tags, but the hints of buttons. */
const wordsOf = ({ text }: Markup) =>
  [
    text.replace(/<[^>]+>/g, ' '),
    ...[...text.matchAll(/(?:title|aria-label)="([^"]*)"/g)].map(([, hint]) => hint),
  ].join(' ');

/**
 * The functions are stored uncalled, so that each language gets a freshly made round within
 * `inLanguage`.
 */
const plans: [name: string, plan: (wish?: Wish) => PlannedRound, wish: Wish][] = [
  ['a new company', plannedCareer, { company: 'new' }],
  [
    'a grown company with two queues',
    plannedCareer,
    { queues: 2, plan: { cls: 'business', style: 'glass', price: 0.1 } },
  ],
  ['a single round with three queues', plannedSingle, { queues: 3, plan: { gpIndex: 0 } }],
];

test.each(plans)('%s can read every step in every language', (_, plan, wish) => {
  for (const { id } of languages) {
    inLanguage(id, () => {
      // Has to come before `preparationSteps`, whose list depends on the company just set up.
      plan(wish);
      for (const step of preparationSteps()) {
        const words = wordsOf(preparationStepBody(step));
        // Catches values that were never filled in, including a placeholder in braces that the
        // translation left standing.
        expect(words).not.toMatch(/undefined|NaN|null|Infinity|\{\w+\}|\[object/);
        // Cyrillic letters in any language but Russian mean a text that was not translated.
        // Matching whole words lets a failure name them.
        if (id !== 'ru') expect(words.match(/[^\s]*[а-яё]+[^\s]*/gi)).toBeNull();
      }
    });
  }
});

test('a new company decides about less', () => {
  plannedCareer({ company: 'new' });
  // A new company skips step 3, the software, which the grown one further down does get.
  expect(preparationSteps()).toEqual([0, 2, 4]);
  const [house, builders, summary] = ([0, 2, 4] as const).map(preparationStepBody) as [Markup, Markup, Markup];
  expect([countOf(house, 'data-g="class"'), countOf(house, 'data-g="crown"'), countOf(house, 'data-ph=')]).toEqual([
    1, 0, 0,
  ]);
  expect([countOf(builders, 'data-g="designer"'), countOf(builders, 'data-g="gp"')]).toEqual([0, 3]);
  expect([countOf(summary, 'data-pfocus'), countOf(summary, 'data-price')]).toEqual([0, 0]);
  // Of what is still closed, only the two that open first.
  expect(
    house.text.match(/<div class="opt locked" data-key="style \w+/g)?.map((card) => card.split(' ').at(-1)),
  ).toEqual(['hpl', 'lamella']);
  // Marks of recommendation are for beginners: the house step of a new company has two, that of a
  // grown one none.
  expect(countOf(house, 'class="rec"')).toBe(2);
  // A second office keeps its word at any level.
  plannedCareer({ company: 'new', queues: 2 });
  // The same young company with a wish for two queues is offered the choice of queues, which was
  // missing above.
  expect(countOf(preparationStepBody(0), 'data-ph=')).toBe(5);

  plannedCareer();
  expect(preparationSteps()).toEqual([0, 2, 3, 4]);
  expect(countOf(preparationStepBody(0), 'class="rec"')).toBe(0);
  expect(countOf(preparationStepBody(4), 'data-price')).toBe(4);
});

test('the card of the business class says what the forecast shows once it is chosen', () => {
  // The two seeds are picked so that one round warns and the other does not. The last check of the
  // test pins this down, as the comparison inside the loop could otherwise hold with the same
  // answer twice.
  const warnings = [7, 9].map((seed) => {
    const round = plannedSingle({ seed });
    // Must be read while this seed's round is the current one, since `businessOutlook` takes no
    // argument.
    const isWarned = businessOutlook().text.includes('окупается хуже');
    // Both forecasts use the same round and differ in the class alone, so the comparison shows
    // what choosing the class would change.
    const [business = 0, comfort = 0] = (['business', 'comfort'] as const).map(
      (cls) => riskForecast({ ...round, plan: { ...round.plan, cls } })?.p[1],
    );
    expect(isWarned).toBe(business < comfort);
    return isWarned;
  });
  expect(warnings).toEqual([false, true]);
});

test('what the office does not allow yet names the one that does', () => {
  const round = plannedCareer();
  const { world, player } = round;
  if (!world) throw new Error('A career has a world.');
  world.player.officeLvl = 1;
  // The terms of the round were worked out for the earlier office. They have to be derived again
  // after the level is lowered, or the step would still offer what the old office allowed.
  round.mods = playerEconomyContext(world, player?.plot);
  // The pattern allows for any case ending of the Russian word before the number. Since the whole
  // list is compared, the step must name exactly two offices, the one for the class first.
  const named = [...wordsOf(preparationStepBody(0)).matchAll(/офис\S* (\d+)/g)].map(([, level]) => Number(level));
  const [withBusiness, withQueues] = [
    officeLevels.find(({ business }) => business)?.lvl,
    officeLevels.find(({ queues }) => queues > 1)?.lvl,
  ];
  expect(named).toEqual([withBusiness, withQueues]);
});

test('a plan that outlasts the career says what becomes of the house', () => {
  const { world } = plannedCareer();
  const hint = /even after your career ends/;
  const summary = () => inLanguage('en', () => wordsOf(preparationStepBody(4)));
  expect(summary()).not.toMatch(hint);
  // Six months before the end, the house can no longer be finished in time. The same plan gave no
  // hint a line earlier, which shows that the hint depends on the month.
  if (world) world.month = careerMonths - 6;
  expect(summary()).toMatch(hint);
});

test('each design that can be had has its picture on its card', () => {
  plannedSingle({ plan: { cls: 'business', arch: 'round', crown: 'crown' } });
  const { text } = preparationStepBody(0);
  // The last part runs on lazily, across line breaks, to the nearest design after the card's
  // value. A card without a picture of its own would therefore pick up the next card's and fail
  // below.
  const cards = [...text.matchAll(/data-g="(style|arch|crown|balc)" data-v="(\w+)".*?data-design="([^"]*)"/gs)];
  expect(cards.length).toBeGreaterThan(15);
  const places = ['style', 'arch', 'crown', 'balc'];
  for (const [, field = '', value, design = ''] of cards) {
    const shown = design.split(' ');
    // A design lists style, arch, crown and balcony in this order. A card for an arch must thus
    // show its own value in second place.
    expect(shown[places.indexOf(field)]).toBe(value);
    // The other places come from the current plan, so a style card keeps the round arch and the
    // crown chosen above.
    if (field === 'style') expect(shown.slice(1, 3)).toEqual(['round', 'crown']);
  }
});

test('a company chooses between its own software and none, a single round among everything', () => {
  plannedSingle();
  expect(countOf(preparationStepBody(3), 'data-g="tool:qc"')).toBe(4);
  const { world, mods = {} } = plannedCareer();
  if (!world) throw new Error('A career has a world.');
  // Owning one product for `qc` gives two cards, 'none' and the product. Owning nothing for `ai`
  // leaves 'none' alone, which makes the three keys expected below.
  Object.assign(world.player.stack, { qc: 'orvix', ai: 'none' });
  const { text } = preparationStepBody(3);
  expect([...text.matchAll(/data-g="tool:(?:qc|ai)" data-v="(\w+)"/g)].map(([, key]) => key)).toEqual([
    'none',
    'orvix',
    'none',
  ]);

  // Replaces the list of rules and the fine while the rest of the terms stay as the career made
  // them. A rule with `k` of 1 counts as met and one with 0.5 as not met; the fine of 2.25 is
  // shown as 2,3, rounded to one decimal and with a Russian comma.
  const withNorms = (list: { id: string; k: number }[], fine = 0) =>
    regulationsLine({
      ...mods,
      regs: { ...(mods.regs as NonNullable<typeof mods.regs>), list, fine, months: 0, rate: 0, build: 0 },
    }).text;
  expect(withNorms([{ id: 'a', k: 1 }])).toContain('все действующие нормы выполнены');
  expect(
    withNorms(
      [
        { id: 'a', k: 1 },
        { id: 'b', k: 0.5 },
      ],
      2.25,
    ),
  ).toContain('не выполнено 1 из 2: штраф 2,3');
});

test('the tiles count what the software has done, and say what its absence costs', () => {
  const { player, stats } = careerRound('building');
  // One tool of each kind: `sod` has something to count, `qc` is absent and `ksp` is the plain
  // choice. `sod` and `id` share a maker, which goes with the platform bonus expected at the end.
  player.plan.tools = { ...player.plan.tools, sod: 'orvix', id: 'orvix', qc: 'none', ksp: 'excel' };
  player.clashesCaught = 7;
  const { text } = softwareTiles(player, { ...stats, fixed: 5 });
  expect(text.match(/class="tool \w+/g)).toHaveLength(7);
  expect(text).toContain('коллизий поймано: <b class="num">7</b>');
  expect(text).toContain('всплывут при приёмке');
  // Although five defects were fixed according to the statistics, the tile may not credit them to
  // software that is not there.
  expect(text).not.toContain('дефектов устранено');
  expect(text).toContain('факт со слов ГП');
  expect(text).toContain('<span class="vend x">платформа +5%</span>');
});
