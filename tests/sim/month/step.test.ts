import { expect, test } from 'vitest';
import { formatInt } from '../../../src/i18n/formats.ts';
import { resolvePending } from '../../../src/sim/decisions/engine.ts';
import { optionConsequences } from '../../../src/sim/decisions/preview.ts';
import { monthStep } from '../../../src/sim/month/step.ts';
import { winterQuestion } from '../../../src/sim/month/winter-heating.ts';
import type { DecisionRule } from '../../../src/sim/records/decision.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { heatingCost } from '../../../src/sim/seasons.ts';
import { sampleHouse } from '../sample-house.ts';
import { scriptedRng } from '../scripted-rng.ts';

/** The first month is May: pit and foundation go at 1.1 all summer. */
const summer = { calMonth: 3 };
const fullMonth = 1.1 / 19.8;

/** What each of the next months adds to the progress, as a share of a full month. */
function worked(house: Project, months: number): number[] {
  return Array.from({ length: months }, () => {
    const before = house.progress;
    monthStep(house, scriptedRng());
    return Math.round(((house.progress - before) / fullMonth) * 1e6) / 1e6;
  });
}

const lines = (house: Project) => house.log.map(({ text }) => text);

test('a delay takes whole months away, time in hand gives back half a month at a time', () => {
  const late = sampleHouse({ options: summer });
  late.delay = 2.5;
  expect(worked(late, 4)).toEqual([0, 0, 0.5, 1]);
  const early = sampleHouse({ options: summer });
  early.delay = -1;
  expect(worked(early, 3)).toEqual([1.5, 1.5, 1]);
});

test('a month that is lost altogether builds and breaks nothing, but interest runs on', () => {
  const house = sampleHouse({ offer: { trait: 'late' }, options: { ...summer, ownFunds: 0, staffCost: 2 } });
  house.progress = 0.1;
  house.delay = 0.7;
  monthStep(house, scriptedRng(0.9, 0.1));
  expect(house.progress).toBe(0.1);
  expect(house.hiddenDefects).toBe(0);
  expect(house.costs.construction).toBe(0);
  expect(house.interestPaid).toBeCloseTo((232 * 0.12) / 12);
  // The contractor's half month is gone, not owed.
  expect(house).toMatchObject({ delay: 0, delays: { gp: 0.5 } });
});

test('concrete in the frost is slow and faulty unless it is heated, and the question comes once a winter', () => {
  const asked: [month: number, id: string][] = [];
  const winters = (house: Project, option: number) => {
    asked.length = 0;
    const rule: DecisionRule = (project, { id, options }) => {
      if (id === 'winter') asked.push([project.month, options?.[0] ?? '']);
      return id === 'winter' ? option : 0;
    };
    const before = house.progress;
    for (let month = 0; month < 2; month++) monthStep(house, scriptedRng(), rule);
    return (house.progress - before) * house.workMonths;
  };
  // The first month is January: winter number 0 must not pass for one that has been asked about.
  const cold = sampleHouse({ options: { calMonth: 11 } });
  const [heat, freeze] = optionConsequences(cold, winterQuestion(cold));
  expect(heat?.main).toBe('−6,2 млн Ŧ в месяц каждую зиму · темп −15%');
  expect(freeze?.main).toBe('каждую зиму темп −40% · брак +50%');
  expect(winters(cold, 1)).toBeCloseTo(0.6 * 2);
  expect(asked).toEqual([[1, 'Греть бетон (+6,2 млн Ŧ в месяц каждую зиму)']]);
  expect(cold.costs.winterHeat).toBeUndefined();

  const heated = sampleHouse({ options: { calMonth: 11 } });
  expect(winters(heated, 0)).toBeCloseTo(0.85 * 2);
  expect(heatingCost(heated)).toBe(6.2);
  expect(heated.costs.winterHeat).toBeCloseTo(12.4);
  expect(lines(heated)[0]).toMatch(/^Морозы .* → Греть бетон \(.*\): тепловые пушки/);

  const warm = sampleHouse({ options: { calMonth: 11, warm: true } });
  expect(winters(warm, 1)).toBeCloseTo(0.8 * 2);
  expect(asked).toEqual([]);
  expect(warm.curSeason).toBe('spring');
});

test.each([
  [0, 'Греть бетон (+6,2 млн Ŧ в месяц каждую зиму)', 6 * 6.2],
  [1, 'Работать без прогрева', undefined],
])('the player is asked about the heating once, and answer %i holds in the next winter', (option, caption, paid) => {
  const house = sampleHouse({ options: { calMonth: 10 } });
  const answered: number[] = [];
  for (let month = 1; month <= 15; month++) {
    house.progress = 0.1;
    monthStep(house, scriptedRng(), () => undefined);
    if (!house.pending) continue;
    expect(house.pending.id).toBe('winter');
    answered.push(month);
    resolvePending(house, scriptedRng(), option);
  }
  expect(answered).toEqual([1]);
  const later = lines(house).filter((line) => line.includes('Морозы вернулись'));
  const line = `Морозы вернулись → ${caption}: решение прошлой зимы в силе`;
  expect(later).toEqual([`🗂 приглашённый РП решил без вас: ${line}`]);
  // The month of the question passes before the answer.
  expect(house.costs.winterHeat).toEqual(paid === undefined ? undefined : expect.closeTo(paid - 6.2));
});

test('a house whose frame is done has nothing to heat', () => {
  const house = sampleHouse({ options: { calMonth: 11 } });
  house.progress = 0.9;
  monthStep(house, scriptedRng(), (_project, { id }) => {
    expect(id).not.toBe('winter');
    return 0;
  });
  expect((house.progress - 0.9) * house.workMonths).toBeCloseTo(0.9);
});

test('a clash is caught by the software, or comes up on the site', () => {
  const clash = (tools: object, month: number, ...draws: number[]) => {
    const house = sampleHouse({ plan: { tools: tools as never }, options: summer });
    house.month = month;
    house.idMissing = 0;
    monthStep(house, scriptedRng(0.9, 0.1, ...draws));
    expect(house.collisions).toBe(1);
    const { costs, surfaced = 0, clashesCaught = 0 } = house;
    return { line: lines(house)[0], cost: costs.collisions, surfaced, clashesCaught };
  };
  const rework = {
    line: 'Коллизия всплыла на площадке: переделка',
    cost: 0.015 * 1560,
    surfaced: 1,
    clashesCaught: 0,
  };
  const orvix = { sod: 'orvix' };
  expect(clash({}, 5, 0)).toEqual(rework);
  expect(clash(orvix, 5, 0.49)).toMatchObject({
    line: expect.stringMatching(/^Lumora СОД поймал/),
    cost: 1,
    clashesCaught: 1,
  });
  expect(clash(orvix, 5, 0.6)).toEqual(rework);
  // Not rolled out yet, so nothing is drawn for it.
  expect(clash({ sod: 'tsifra' }, 0, 0)).toEqual(rework);
  // The assistant is drawn first; who did catch the clash is named.
  expect(clash({ sod: 'orvix', ai: 'dokii' }, 5, 0.05, 0.9)).toMatchObject({
    line: expect.stringMatching(/^ДокИИ ИИ подсветил/),
    clashesCaught: 1,
  });
  expect(clash({ sod: 'orvix', ai: 'dokii' }, 5, 0.5, 0.1).line).toMatch(/^Lumora СОД поймал/);
});

test('defects are found one by one, and what the contractor disputes stays in the house', () => {
  const house = sampleHouse({ plan: { tools: { qc: 'orvix', mobile: 'foto' } as never }, options: summer });
  Object.assign(house, { month: 4, idMissing: 0, hiddenDefects: 3 });
  // Contractor, clash, three finds, two disputes. The progress is too small for new defects.
  monthStep(house, scriptedRng(0.9, 0.9, 0.1, 0.99, 0.2, 0.01, 0.5));
  expect(house).toMatchObject({ foundDefects: 2, disputed: 1, fixedDefects: 1, hiddenDefects: 2, photos: 2 });
  expect(house.costs.fixEarly).toBe(1.5);
  expect(house.gpRevealed).toBe(true);
  expect(lines(house)).toContain('Lumora СК: ГП как на ладони — надёжный');
});

test('a finished queue repays the loan first, and the last one waits for the whole house', () => {
  const released = (debt: number) => {
    const house = sampleHouse({ plan: { phases: 2 }, options: { ...summer, ownFunds: 0 } });
    const [first] = house.phases as [Project['phases'][number]];
    house.progress = first.len - 0.001;
    house.debt = debt;
    monthStep(house, scriptedRng());
    expect(first.rel).toBe(1);
    return house;
  };
  const house = released(200);
  const amount = ((house.planValue * 1.12) / 2.18) * 0.6;
  expect(house.released).toBeCloseTo(amount);
  expect(house.debt).toBe(0);
  expect(house.cash).toBeGreaterThan(0);
  const news = `Очередь 1 (у воды) введена: банк раскрыл эскроу, ${formatInt(amount)} млн Ŧ`;
  expect(lines(house)[0]).toBe(`${news}, кредита не осталось`);

  const deepInDebt = released(amount + 100);
  expect(deepInDebt.cash).toBe(0);
  expect(deepInDebt.debt).toBeGreaterThan(0);
  expect(lines(deepInDebt)[0]).toBe(`${news} ушли в погашение кредита`);

  while (!house.phase) monthStep(house, scriptedRng());
  expect(house.phases.map(({ rel }) => rel > 0)).toEqual([true, false]);
});

test('a stage is announced when it begins, but not the first', () => {
  const house = sampleHouse({ options: summer });
  while (!house.phase) monthStep(house, scriptedRng());
  const stages = lines(house).filter((line) => line.startsWith('Этап: '));
  expect(stages[0]).toBe('Этап: фундамент');
  expect(stages).toContain('Этап: монолит');
  expect(lines(house).at(-1)).toBe('Коробка готова: стройконтроль начинает обход, замечания копятся');
  expect(house).toMatchObject({ phase: 'punch', punchMonths: 0, punchOpen: 0, progress: 1 });
});

test('queues are announced one after the other, and the first never comes back', () => {
  const house = sampleHouse({ plan: { phases: 3 }, options: summer });
  while (!house.phase) monthStep(house, scriptedRng());
  const queues = lines(house).flatMap((line) => /^Этап: очередь (\d)/.exec(line)?.[1] ?? []);
  expect(new Set(queues)).toEqual(new Set(['1', '2', '3']));
  expect(queues).toEqual(queues.toSorted());
});

test('nobody inspects the facade of a queue that people live in, but a house of one queue keeps its last gate', () => {
  const lastGates = (phases: number) => {
    const house = sampleHouse({ plan: { phases }, options: summer });
    house.progress = 0.9999;
    const gates: number[] = [];
    monthStep(house, scriptedRng(), (_project, { gate }) => {
      if (gate !== undefined) gates.push(gate);
      return 0;
    });
    expect(house.phase).toBe('punch');
    return gates;
  };
  expect(lastGates(2)).toEqual([]);
  expect(lastGates(1)).toEqual([5]);
});

test('each gate is held once, also after the project has been saved and loaded', () => {
  let house = sampleHouse({ plan: { phases: 2 }, options: summer });
  const gates: string[] = [];
  while (!house.phase) {
    monthStep(house, scriptedRng(), (_project, { gate }) => {
      if (gate !== undefined) gates.push(`${house.month}: ${gate}`);
      return 0;
    });
    house = JSON.parse(JSON.stringify(house));
  }
  expect(gates.length).toBeGreaterThanOrEqual(3);
  expect(gates.length).toBe(Object.keys(house.gatesDone).length);
});
