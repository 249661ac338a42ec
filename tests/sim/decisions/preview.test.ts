/*
 * Checks the texts a player sees before choosing: the cost and risk of an option, and the card
 * with advice from departments. optionConsequences tries a decision's options on the given project
 * and returns one entry per option, its numbers worded in the style of describeDeltas; advisorCard
 * builds the scene, the stake and the tips. The staff source is state shared by the whole module,
 * so a test that sets it relies on the reset after the test. The projects come from site(), which
 * starts in month 10 with a construction price of 1000.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { inspectionOrder } from '../../../src/sim/decisions/engine.ts';
import { advisorCard, describeDeltas, optionConsequences } from '../../../src/sim/decisions/preview.ts';
import { situations } from '../../../src/sim/decisions/situations.ts';
import { setStaffSource } from '../../../src/sim/decisions/staff.ts';
import { trickOutcome } from '../../../src/sim/decisions/trick-outcome.ts';
import { randomEvents } from '../../../src/sim/month/events.ts';
import { gateInspection } from '../../../src/sim/month/gates.ts';
import type { Decision } from '../../../src/sim/records/decision.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { question, site } from './site.ts';

// setStaffSource outlives a test. Without this reset the staff of one test would sign the advice
// in the next, and null is a state of its own, different from an empty staff.
afterEach(() => setStaffSource(null));

test('changes read as one line, the small ones are left out', () => {
  const none = { money: 0, months: 0, defects: 0, rate: 0, id: 0 };
  expect(describeDeltas(none)).toBe('без прямых затрат');
  // Amounts are shown to one decimal, so 0.04 in either direction rounds to nothing and its part
  // is dropped. With no part left, the line falls back to the same words as for no change at all.
  expect(describeDeltas({ ...none, money: 0.04, months: -0.04, rate: 0.04 })).toBe('без прямых затрат');
  // Money counts what is spent, so a positive 4.5 reads as −4,5, while months and defects keep
  // their sign. A positive id means an act lost, a negative one an act restored.
  expect(describeDeltas({ money: 4.5, months: 0.9, defects: 2, rate: -0.3, id: 1 })).toBe(
    '−4,5 млн Ŧ · +0,9 мес. · брак +2 · оценка жильцов −0,3 · акт потерян',
  );
  expect(describeDeltas({ money: -3, months: -0.6, defects: -2, rate: 0.2, id: -1 })).toBe(
    '+3 млн Ŧ · −0,6 мес. · брак −2 · оценка жильцов +0,2 · акт восстановлен',
  );
});

test('a gain and a loss of the same size read the same, whatever the rating is by then', () => {
  const parking = situations.find(({ id }) => id === 'parking') as Decision;
  // The starting rating must not leak into the text: from 0.3 as from −0.55, the two answers have
  // to read +0,2 and −0,2, the difference alone.
  for (const ratingAdj of [0, -0.08, 0.3, -0.55]) {
    const [build, refuse] = optionConsequences(site({ ratingAdj }), parking);
    expect([build?.main, refuse?.main]).toEqual(['−9 млн Ŧ · оценка жильцов +0,2', 'оценка жильцов −0,2']);
  }
});

test('a trick shows what it brings and what it risks, with the surcharge of situations', () => {
  const trick: Decision = question({
    options: ['Схитрить', 'Разобраться'],
    kinds: ['trick', 'game'],
    apply: (project, rng) =>
      trickOutcome(project, rng, { gain: 3, delay0: 0.2, caught: 0.35, fine: 12, delay: 0.5, rep: 4, defects: 4 }),
  });
  // As a plain event the terms are taken as they stand: a gain of 3, 0.2 months saved, 4 defects.
  const [asEvent] = optionConsequences(site(), trick);
  expect(asEvent?.main).toBe('+3 млн Ŧ · −0,2 мес. · брак +4');
  const [asSituation, game] = optionConsequences(site(), { ...trick, situation: true });
  // A situation multiplies money and time by 1.5: gain 3 becomes 4.5, delay0 0.2 becomes 0.3, fine
  // 12 becomes 18, and delay 0.5 becomes 0.75, shown as 0,8. Defects, reputation and the 35%
  // chance are not scaled. The rating loss follows from the reputation: 4 points cost 0.16, shown
  // as −0,2.
  expect(asSituation).toEqual({
    main: '+4,5 млн Ŧ · −0,3 мес. · брак +4',
    risk: 'риск попасться 35%: ГСН, штраф 18 млн Ŧ, +0,8 мес., репутация −4, оценка жильцов −0,2',
    fu: '',
  });
  // A company that loses half of the usual time loses it here as well.
  const quick = site();
  // The company's factor comes on top of the surcharge: 0.5 × 1.5 × 0.5 = 0.375 months, shown as
  // +0,4.
  quick.fxm.delay = 0.5;
  expect(optionConsequences(quick, { ...trick, situation: true })[0]?.risk).toContain(', +0,4 мес., ');
  expect(game).toEqual({ main: 'мини-игра: результат зависит от вас', risk: '', fu: '' });
});

test('an order shows what else may come of it, and how likely that is', () => {
  const project = site();
  const order = inspectionOrder(project, 'acts_lost', { who: 'ГСН', what: 'нет актов', fine: 10 });
  // The main line holds the outcome taken as the usual one, and the risk line the other with its
  // chance. For the second option the 43% chance of a cancelled order stands under risk, so the
  // dearer result is what the player reads first.
  expect(optionConsequences(project, order)).toEqual([
    { main: '−10 млн Ŧ · +0,3 мес.', risk: '', fu: '' },
    { main: '−16 млн Ŧ · +0,6 мес.', risk: 'может выйти иначе: −1 млн Ŧ · 🎲 ≈43% отменят', fu: '' },
    {
      main: 'брак +3',
      risk: 'может выйти иначе: −22 млн Ŧ · оценка жильцов −0,2 · 🎲 ≈50% повторная проверка',
      fu: '',
    },
  ]);
});

test('a preview leaves the project as it was, whatever is asked', () => {
  const project: Project = site({
    hiddenDefects: 6,
    foundDefects: 3,
    idMissing: 1,
    sitSeen: {},
    sits: [],
    ratingAdj: 0,
  });
  // The snapshot is a deep copy taken before gateInspection builds its decision, so a write by
  // that call shows up at the first comparison too. The same project serves the whole loop, and
  // the decision id in the message tells which preview changed it.
  const before = structuredClone(project);
  for (const decision of [...randomEvents, ...situations, gateInspection(project, 4)]) {
    const previews = optionConsequences(project, decision);
    expect(previews, decision.id).toHaveLength(decision.options?.length ?? 0);
    // null marks an option whose preview threw, so this line requires that no listed decision
    // fails on such a project.
    expect(previews, decision.id).not.toContain(null);
    expect(project, decision.id).toEqual(before);
  }
});

test('an option whose preview fails stands without one, and is reported once', () => {
  // The spy keeps the expected warning out of the test output and counts it.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const broken = question({
    apply(_project, _rng, option) {
      if (option === 0) throw new Error('broken');
      return undefined;
    },
  });
  const expected = [null, { main: 'без прямых затрат', risk: '', fu: '' }];
  expect(optionConsequences(site(), broken)).toEqual(expected);
  // The second call has to give the same result without a second warning, so what was reported is
  // remembered between calls, not per call. The failure of option 0 also must not cost option 1
  // its preview.
  expect(optionConsequences(site(), broken)).toEqual(expected);
  expect(warn).toHaveBeenCalledTimes(1);
  expect(warn.mock.calls[0]?.[0]).toBe('situations: предпросмотр не удался');
  warn.mockRestore();
});

const windows = situations.find(({ id }) => id === 'windows_late') as Decision;

test("departments advise without names until there is a staff; a staff's best people sign their advice", () => {
  const anonymous = advisorCard(site(), windows);
  expect(anonymous.tips.map(({ who, o, sure }) => [who, o, sure])).toEqual([
    ['РП', 0, false],
    ['инженер СК', 0, false],
  ]);
  expect(anonymous).toMatchObject({ who: 'РП', noStaff: false, gap: 4 });

  // An empty staff differs from no source: noStaff turns true, yet the tips stay the anonymous
  // ones.
  setStaffSource(() => []);
  expect(advisorCard(site(), windows)).toMatchObject({ noStaff: true, tips: anonymous.tips });

  // Анна signs for finance because her level 3 beats Вера's 1, and her tip is the sure one. Борис
  // has no level and still signs, but his advice stays unsure. Nobody here is from quality
  // control, and its tip is gone.
  setStaffSource(() => [
    { dept: 'fin', lvl: 3, name: 'Анна' },
    { dept: 'pm', name: 'Борис' },
    { dept: 'fin', lvl: 1, name: 'Вера' },
  ]);
  expect(advisorCard(site(), windows).tips.map(({ who, o, sure }) => [who, o, sure])).toEqual([
    ['РП Борис', 0, false],
    ['финансист Анна', 1, true],
  ]);
});

test('an inspector speaks for himself, and nobody repeats the old advice', () => {
  const project = site();
  const order = inspectionOrder(project, 'rebar_short', { who: 'ГСН', what: 'тонкая арматура', fine: 10 });
  const card = advisorCard(project, order);
  expect(card.scene).toBe('Хитрость не забылась: надзор пришёл с проверкой по старому решению.');
  expect(card.stake).toBe('Штраф, сроки и репутация.');
  expect(card.tips).toEqual([]);

  // A question without a scene of its own gets a card of empty strings and no tips, not null, so a
  // caller can read the fields without a check.
  expect(advisorCard(project, question())).toMatchObject({ who: '', scene: '', stake: '', tips: [] });
});
