/*
 * Checks how decisions are drawn, answered, booked and logged, and how they come back months
 * later. Most tests build a project with site(), which starts in month 10, and feed chance from a
 * list of numbers, so the order of the draws is part of what they fix. An answer goes through
 * resolvePending or carryOut, may put an entry with a due month into project.fuQ, and runFollowups
 * later turns a due entry into a log line or an inspector's order. Several tests compare the money
 * and months booked with those the log names.
 */
import { expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../../src/i18n/language.ts';
import {
  applyOption,
  applyWithFollowup,
  carryOut,
  inspectionOrder,
  resolvePending,
  rollSituation,
  runFollowups,
} from '../../../src/sim/decisions/engine.ts';
import { optionConsequences } from '../../../src/sim/decisions/preview.ts';
import { situations } from '../../../src/sim/decisions/situations.ts';
import { withStaffDecisions } from '../../../src/sim/decisions/staff.ts';
import { trickOutcome } from '../../../src/sim/decisions/trick-outcome.ts';
import { randomEvents } from '../../../src/sim/month/events.ts';
import { gateInspection } from '../../../src/sim/month/gates.ts';
import { addDelay, spend } from '../../../src/sim/project/ledger.ts';
import type { Decision } from '../../../src/sim/records/decision.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { scriptedRng } from '../scripted-rng.ts';
import { always, askPlayer, draws, lastLine, question, site } from './site.ts';

/**
 * Spends 4 and loses 0.4 months whatever the option, so that any other amount in a result comes
 * from the engine.
 */
const costly = (kind: Partial<Decision>) =>
  question({
    ...kind,
    apply(project) {
      spend(project, 4, 'gates');
      addDelay(project, 0.4, 'situations');
      return undefined;
    },
  });

test('a situation costs half as much again; inspections and orders do not', () => {
  const change = (kind: Partial<Decision>) => {
    const project = site();
    const { spent } = project;
    applyOption(project, draws(), costly(kind), 0);
    return [project.spent - spent, project.costs.gates, project.delay, project.delays.situations];
  };
  // 4 × 1.5 = 6 and 0.4 × 1.5 = 0.6, in the total as well as under its cause. A gate or a
  // follow-up switches the surcharge off even when the decision is marked as a situation.
  expect(change({ situation: true })).toEqual([6, 6, expect.closeTo(0.6), expect.closeTo(0.6)]);
  for (const kind of [{}, { situation: true, gate: 4 }, { situation: true, followup: true }]) {
    expect(change(kind)).toEqual([4, 4, 0.4, 0.4]);
  }
});

test('savings and gained time grow by half too, and are booked to no cause of delay', () => {
  const project = site();
  const { spent } = project;
  const thrifty = question({
    situation: true,
    // The option gives back 3 and takes 0.4 off the delay directly, without addDelay. The engine
    // must grow the difference it finds afterwards: −3 × 1.5 = −4.5 and −0.4 × 1.5 = −0.6.
    apply(one) {
      spend(one, -3);
      one.delay -= 0.4;
      return undefined;
    },
  });
  applyOption(project, draws(), thrifty, 0);
  expect(project.spent - spent).toBe(-4.5);
  expect(project.delay).toBeCloseTo(-0.6);
  // The table of causes holds losses only, so gained time must not turn up there as a negative
  // entry.
  expect(project.delays).toEqual({});
});

test('whoever pays hears less of it later', () => {
  const scheduled = (kind: 'pay' | 'save', draw: number) => {
    const project = site();
    // The first option of "rebar_short" comes back with chance 0.5.
    applyWithFollowup(project, draws(draw, 0.99), question({ id: 'rebar_short', kinds: [kind] }), 0);
    return project.fuQ;
  };
  // The first draw decides whether it comes back, the second when: 0.99 leads to month 13, three
  // months on. Paying multiplies the chance by 0.7, so 0.5 becomes 0.35, and the next two draws
  // lie just on either side of it.
  expect(scheduled('save', 0.49)).toEqual([{ at: 13, id: 'rebar_short', o: 0, v: '' }]);
  expect(scheduled('pay', 0.349)).toHaveLength(1);
  expect(scheduled('pay', 0.351)).toBeUndefined();
});

test('a trick for which the contractor takes revenge has not passed unnoticed', () => {
  const blameContractor = (...luck: number[]) => {
    const project = site({ pending: situations.find(({ id }) => id === 'theft') ?? null });
    resolvePending(project, draws(...luck), 2);
    // Three months on, whatever was put in the queue is due.
    project.month += 3;
    runFollowups(project, draws(), askPlayer);
    return [project.tricks, project.caught, project.cameOut];
  };
  // The first number decides whether the trick is caught at once, the second whether it comes
  // back. With 0.9 and 0.9 neither happens; with 0.9 and 0.1 the revenge follows and counts as
  // cameOut.
  expect(blameContractor(0.9, 0.9)).toEqual([1, undefined, undefined]);
  expect(blameContractor(0.9, 0.1, 0.5)).toEqual([1, undefined, 1]);
  // Caught already: one trick isn't counted twice.
  expect(blameContractor(0.1, 0.1, 0.5)).toEqual([1, 1, undefined]);
});

test('a trick comes back only if nobody caught it at once', () => {
  const water = question({
    id: 'concrete_short',
    options: ['', '', ''],
    situation: true,
    kinds: ['pay', 'save', 'trick'],
    apply: (project, rng) => trickOutcome(project, rng, { caught: 0.4, fine: 10 }),
  });
  const lucky = site();
  // A draw equal to the chance is a miss: 0.4 is not below 0.4, so the trick passes. Then 0.59
  // brings it back, and 0 picks the earliest month, 11. The entry keeps "ok" to remember how the
  // trick went.
  applyWithFollowup(lucky, draws(0.4, 0.59, 0), water, 2);
  expect(lucky.fuQ).toEqual([{ at: 11, id: 'concrete_short', o: 2, v: 'ok' }]);

  const caught = site();
  const rng = draws(0.39, 0.1);
  applyWithFollowup(caught, rng, water, 2);
  expect(caught.fuQ).toBeUndefined();
  // The 0.1 is still unused: a trick that was caught does not even draw for coming back.
  expect(rng.left()).toBe(1);
});

test('what comes back is a warning only when something got worse', () => {
  // Puts one entry that is due this month into the queue, runs it, and returns the line it leaves
  // in the log. The queue must be empty afterwards.
  const comesBack = (id: string, o: number, change: Partial<Project> = {}) => {
    const project = site({ fuQ: [{ at: 10, id, o, v: '' }], ...change });
    runFollowups(project, draws(), askPlayer);
    expect(project.fuQ).toEqual([]);
    return lastLine(project);
  };
  expect(comesBack('rebar_short', 1)).toMatch(/^↩ ⚠ Арматура: .+ \(\+0,3 мес\.\)$/);
  const { fxm } = site();
  // The line names the delay that was really booked, not the one in the table: with fxm.delay at
  // 0.3 only 0.1 months are left of the 0.3 above.
  expect(comesBack('rebar_short', 1, { fxm: { ...fxm, delay: 0.3 } })).toMatch(/ \(\+0,1 мес\.\)$/);
  expect(comesBack('crane_slow', 0)).toBe('↩ 👍 Кран: со вторым краном монтажники нагнали ещё этаж (−0,3 мес.)');
  // Nothing left to improve is good news all the same.
  expect(comesBack('hidden_brick', 0, { hiddenDefects: 0 })).toMatch(/^↩ 👍/);
  expect(comesBack('yard_budget', 1)).toMatch(/^↩ ⚠/);
  expect(comesBack('concrete_short', 1)).toMatch(/ \(расходы 2 млн Ŧ, \+1 скрытый дефект\)$/);
});

test('what is not due waits, and what the tables no longer know goes away in silence', () => {
  // The first entry is due next month and stays. The second has an id that every plain object
  // inherits, so a careless lookup would find something; the third names an option that does not
  // exist. Both vanish without a line in the log.
  const project = site({
    fuQ: [
      { at: 11, id: 'crane_slow', o: 0, v: '' },
      { at: 9, id: 'constructor', o: 0, v: 'ok' },
      { at: 9, id: 'crane_slow', o: 7, v: '' },
    ],
  });
  runFollowups(project, draws(), askPlayer);
  expect(project.fuQ).toEqual([{ at: 11, id: 'crane_slow', o: 0, v: '' }]);
  expect(project.log).toEqual([]);
});

test('inspectors come one at a time', () => {
  const project = site({
    fuQ: [
      { at: 10, id: 'rebar_short', o: 2, v: 'ok' },
      { at: 10, id: 'acts_lost', o: 2, v: 'ok' },
    ],
  });
  // The first order becomes the pending question, and the second stays in the queue, still due in
  // month 10.
  runFollowups(project, draws(), askPlayer);
  expect(project.pending).toMatchObject({ src: 'rebar_short', followup: true });
  expect(project.fuQ).toEqual([{ at: 10, id: 'acts_lost', o: 2, v: 'ok' }]);

  runFollowups(project, draws(), askPlayer);
  // With a question still open, the waiting order is moved to the next month instead of replacing
  // it or getting lost.
  expect(project.fuQ?.[0]?.at).toBe(11);

  resolvePending(project, draws(), 0);
  project.month = 11;
  runFollowups(project, draws(), askPlayer);
  expect(project.pending).toMatchObject({ src: 'acts_lost' });
  // The record has one entry so far, because the second order has been asked but not answered. The
  // prefix keeps an order apart from the situation it came from.
  expect(project.sits).toEqual([{ m: 10, id: 'order:rebar_short', kind: 'pay' }]);
});

test('an inspector waits until the player can be asked again', () => {
  const project = site({ lastPop: 8, fuQ: [{ at: 10, id: 'acts_lost', o: 2, v: 'ok' }] });
  const rule = withStaffDecisions(askPlayer);
  // The last question was in month 8. In months 10 and 11 the order stays in the queue, with no
  // question and no log line; in month 12, four months after, it is asked.
  for (; project.month < 12; project.month++) {
    runFollowups(project, draws(), rule);
    expect([project.pending, project.log]).toEqual([null, []]);
  }
  runFollowups(project, draws(), rule);
  expect(project.pending).toMatchObject({ src: 'acts_lost', followup: true });
});

test('after the last storey the fine is paid without a question', () => {
  const project = site({ fuQ: [{ at: 10, id: 'acts_lost', o: 2, v: 'ok' }] });
  // The last argument says that building is over. The order is then settled at once by its first
  // option, even though the rule would ask the player.
  runFollowups(project, draws(), askPlayer, true);
  expect(project.pending).toBeNull();
  expect(project.costs.sanctions).toBe(9);
  expect(project.delays).toEqual({ fines: 0.3 });
  expect(lastLine(project)).toMatch(/ → Заплатить штраф \(9 млн Ŧ\): штраф 9 млн Ŧ/);
});

test('an order can be paid, fought or forgotten', () => {
  const order = { who: 'ГСН', what: 'нет актов', fine: 10 };
  // Answers the same order on a fresh project each time and returns what has changed, so that no
  // outcome carries over into the next.
  const outcome = (option: number, ...values: number[]) => {
    const project = site({ idMissing: 2 });
    const { spent } = project;
    const result = inspectionOrder(project, 'acts_lost', order).apply?.(project, draws(...values), option);
    const { caught, delay, repAdj, ratingAdj, hiddenDefects } = project;
    return { result, money: project.spent - spent, caught, delay, repAdj, ratingAdj, hiddenDefects };
  };
  // The court listens to 0.3 and three tenths of the 0.1 of a foreman with a notepad.
  expect(inspectionOrder(site({ idMissing: 2 }), 'acts_lost', order).odds).toEqual([
    null,
    '≈33% отменят',
    '≈50% повторная проверка',
  ]);
  expect(inspectionOrder(site(), 'acts_lost', order).odds?.[1]).toBe('≈43% отменят');

  expect(outcome(0)).toMatchObject({ money: 10, delay: 0.3, caught: undefined });
  // The draws lie on both sides of 0.33. A won case costs the lawyers' 1 million; a lost one costs
  // 16 instead of the 10 of paying at once, and counts as caught.
  expect(outcome(1, 0.329)).toMatchObject({ result: 'суд отменил предписание, юристы 1 млн Ŧ', money: 1, delay: 0 });
  expect(outcome(1, 0.331)).toMatchObject({
    result: 'суд проигран: 16 млн Ŧ, +0,6 мес., репутация −2',
    money: 16,
    caught: 1,
    delay: 0.6,
    repAdj: -2,
  });
  // Ignoring the order turns on 0.5: below it a second inspection comes and costs 22, from 0.5 on
  // nobody comes, but three hidden defects stay in the building.
  expect(outcome(2, 0.49)).toMatchObject({ money: 22, caught: 1, repAdj: -5, ratingAdj: -0.2, hiddenDefects: 0 });
  expect(outcome(2, 0.5)).toMatchObject({ money: 0, caught: undefined, hiddenDefects: 3 });
  // A fine is never announced below 3 million, however small the order makes it.
  expect(inspectionOrder(site(), 'acts_lost', { ...order, fine: 1 }).options?.[0]).toBe('Заплатить штраф (3 млн Ŧ)');
});

test('a month brings a situation only when there is time for one', () => {
  // Three months after the last question is too early, and an open question blocks the next one.
  // The third project is free, but its draw of 0.14 is too high; the tests below get a situation
  // with 0.1.
  const quiet = site({ lastPop: 7 });
  rollSituation(quiet, draws(), askPlayer);
  const waiting = site({ pending: question() });
  rollSituation(waiting, draws(), askPlayer);
  const lucky = site();
  rollSituation(lucky, draws(0.14), askPlayer);
  expect([quiet.sitSeen, waiting.sitSeen, lucky.sitSeen]).toEqual([undefined, undefined, undefined]);
});

test('wrong quantities are drawn for, one by one, before the situation is picked', () => {
  // At 0.5 both are in their window, and the designer's 0.08 makes each 0.82 likely.
  const both = site();
  // The draws in order: whether the month brings anything, one for each of the two wrong
  // quantities, and the pick. 0.81 is below 0.82 and lets a quantity in, 0.83 keeps it out; the
  // final 0 takes the first of those left.
  rollSituation(both, draws(0.1, 0.81, 0.81, 0), askPlayer);
  expect(both.pending?.id).toBe('rebar_short');
  const second = site();
  rollSituation(second, draws(0.1, 0.83, 0.81, 0), askPlayer);
  expect(second.pending?.id).toBe('concrete_short');
  const neither = site();
  rollSituation(neither, draws(0.1, 0.83, 0.83, 0), askPlayer);
  expect(neither.pending?.id).toBe('estimate_nets');
  // In the pit neither is possible, and nothing is drawn for them.
  const pit = site({ progress: 0.01 });
  // Two numbers are enough here, the month's chance and the pick. A draw for a quantity that is
  // impossible would shift all those after it.
  rollSituation(pit, draws(0.1, 0), askPlayer);
  expect(pit.sitSeen).toEqual({ soil: true });
});

test('a situation comes once; its answer goes into the record and the log', () => {
  const project = site({ progress: 0.01 });
  rollSituation(project, draws(0.1, 0, 0.99), always(0));
  expect(project.sits).toEqual([{ m: 10, id: 'soil', kind: 'pay' }]);
  expect(lastLine(project)).toContain(' → Шпунтовое ограждение: ');
  // The chance is good again, but "soil" has been seen and nothing else suits the pit, so the log
  // stays at one line.
  rollSituation(project, draws(0.1), always(0));
  expect(project.log).toHaveLength(1);
});

test.each([
  ['gp_extra', 'Доплатить 3%: потрачено 30 млн Ŧ'],
  ['steel_lock', 'Зафиксировать (предоплата 1% остатка): цена металла зафиксирована; всего потрачено 5 млн Ŧ'],
  ['tu_change', 'Сделать прокол под проспектом (+4 млн Ŧ)'],
  ['tu_change', 'Согласовать подключение заново (≈0,8 мес.)', 1],
  ['gp_extra', 'Показать ему договор: ГП замедлился; всего потеряно 1,5 мес.', 1],
])('the log names what the answer to "%s" cost, unless the answer does', (id, ending, option = 0) => {
  // With these figures the costs can be checked by hand: 3% of 1000 is 30, and 1% of the remaining
  // half is 5. Where the option's text already names its price, as in "tu_change", nothing is
  // added after it.
  const project = site({ pending: randomEvents.find((one) => one.id === id), buildCost: 1000, progress: 0.5 });
  project.gp.trait = 'solid';
  resolvePending(project, scriptedRng(0.4), option);
  expect(lastLine(project)?.split(' → ')[1]).toBe(ending);
});

test.each([
  [0, 'дефектов не найдено'],
  [1, 'найден и устранён 1 дефект; всего потрачено 8,1 млн Ŧ'],
])('an outside inspection names its own price, and with %i defects what all of it came to', (hiddenDefects, result) => {
  const project = site({ hiddenDefects });
  carryOut(project, scriptedRng(0), gateInspection(project, 2), 0);
  // With no defect the price in the option's name says it all. With one, the repair makes the sum
  // larger than that price, 8.1 against 6.6, so the total has to be named.
  expect(lastLine(project)?.split(' → ')[1]).toBe(`Внешняя компания (6,6 млн Ŧ): ${result}`);
});

test.each<[id: string, option: number, language: Lang, ending: string]>([
  ['estimate_nets', 0, 'ru', ': +22,5 млн Ŧ'],
  ['rebar_short', 1, 'ru', ': +0,5 мес.'],
  ['crane_slow', 0, 'en', ': +Ŧ7.5M, −0.6 mo.'],
  ['yard_budget', 1, 'ru', ': на горку уже записываются'],
  ['estimate_nets', 1, 'ru', ': двор беднее, дольщики недовольны; всего потрачено 7,5 млн Ŧ'],
])(
  'the result of "%s", option %i, names in %s what it really cost, and nothing else',
  (id, option, language, ending) => {
    const project = site({ pending: situations.find((one) => one.id === id) });
    // Half of a delay is saved by good organisation; situations add half again.
    project.fxm.delay = 0.5;
    inLanguage(language, () => resolvePending(project, scriptedRng(), option));
    // Each ending begins with the colon after the answer, so it also fails when the result says
    // more than it should. The language changes the number format as well: "22,5 млн Ŧ" in
    // Russian, "Ŧ7.5M" in English.
    expect(lastLine(project)?.endsWith(ending), lastLine(project)).toBe(true);
  },
);

test('the fine in the log is the one that the question has announced', () => {
  const project = site({ pending: situations.find(({ id }) => id === 'rebar_short') });
  project.fxm.delay = 0.5;
  const { spent } = project;
  // The preview is taken before the answer, as resolving changes the project it is reckoned from.
  // Log and preview must then agree on fine, delay and reputation.
  const [, , announced] = optionConsequences(project, project.pending as Decision);
  resolvePending(project, draws(0.9, 0, 0.9), 2);
  expect(lastLine(project)).toMatch(/: попались: ГСН со штангенциркулем, штраф 18 млн Ŧ, \+0,4 мес\., репутация −4$/);
  expect(announced?.risk).toContain('ГСН со штангенциркулем, штраф 18 млн Ŧ, +0,4 мес., репутация −4');
  // The project pays the announced 18 less the 4.5 that the trick has saved, so the fine itself is
  // not raised a second time.
  expect(project.spent - spent).toBeCloseTo(18 - 4.5);
});

test.each([
  ['metal_price', ': потрачено 12 млн Ŧ'],
  ['bad_weather', ': потеряно 0,5 мес.'],
  ['gsn', ': нашёл 4 нарушения, исправили за свой счёт; всего потрачено 10 млн Ŧ, потеряно 0,5 мес.'],
])('what "%s" takes without a question stands in the log', (id, ending) => {
  const project = site({ buildCost: 1000, progress: 0.5, hiddenDefects: 8 });
  // carryOut books and logs the event directly, without it ever being pending. A result without
  // words gives just the amounts; one with its own text gets them after it as a total.
  carryOut(project, scriptedRng(), randomEvents.find((one) => one.id === id) as Decision, 0);
  expect(lastLine(project)?.endsWith(ending), lastLine(project)).toBe(true);
});

test('a situation that the player wants to settle in a game keeps waiting', () => {
  // With all of these marked as seen, "acts_lost" is the one left to pick at this progress.
  const project = site({ progress: 0.94, sitSeen: { insul_wrong: true, lifts_cheap: true, theft: true } });
  Object.assign(project.sitSeen as object, { migrants: true, facade_shade: true, yard_budget: true });
  Object.assign(project.sitSeen as object, { heating_leak: true, parking: true });
  // The rule answers 3, which here means a game and not an option: the question stays pending, and
  // neither the log nor the record gets an entry.
  rollSituation(project, draws(0.1, 0), always(3));
  expect(project.pending?.id).toBe('acts_lost');
  expect(project.log).toEqual([]);

  expect(resolvePending(project, draws(), 1)).toBeTruthy();
  expect(project.sits).toEqual([{ m: 10, id: 'acts_lost', kind: 'save' }]);
  // The first answer has cleared the question, so a second one finds nothing, returns undefined
  // and adds nothing to the record.
  expect(resolvePending(project, draws(), 1)).toBeUndefined();
  expect(project.sits).toHaveLength(1);
});
