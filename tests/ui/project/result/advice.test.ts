/*
 * Checks what the result screen tells a player about money lost and gained. `house` builds a
 * finished project with nothing to criticise, and each story spoils one part of it, so that a line
 * of advice can be traced to its cause. `hindsightAdvice` returns pairs of an amount and a text,
 * and its wording also depends on the round in the session, which `setRound` puts in place and
 * `beforeEach` resets. The last test turns to the lines that explain the costs and compare the
 * house with a rival's.
 */
import { beforeEach, expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import type { Location } from '../../../../src/sim/records/plan.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import type { Stack } from '../../../../src/sim/records/software.ts';
import { session } from '../../../../src/ui/common/session.ts';
import { hindsightAdvice } from '../../../../src/ui/project/result/hindsight.ts';
import { comparedLines, paidLines } from '../../../../src/ui/project/result/money-lines.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { finishedHouse, formerHouse, worldWith } from '../../../world/releases/finished-house.ts';

/**
 * What a test changes about the faultless house. `loc` belongs to the plot and not to the project,
 * so `house` takes it out and sets it separately.
 */
type Story = Partial<Project> & { tools?: Partial<Stack>; loc?: Location };

/** Nothing to say against it: in time, on a fair plot, without debts or defects. */
function house({ loc, ...story }: Story = {}): Project {
  // The story is spread last and so wins over the faultless values.
  const found = finishedHouse({ lateDefects: 0, overdue: 0, planValue: 1300, quality: 1, ...story });
  if (loc && found.plot) found.plot.loc = loc;
  return found;
}

const setRound = (world?: World) => {
  session.round = { mode: world ? 'company' : 'single', world };
};
// Several tests put a world into the shared session. Without this reset, the wording expected of a
// single round would depend on which test ran before.
beforeEach(() => setRound());

const adviceFor = (story: Story) => inLanguage('ru', () => hindsightAdvice(house(story)));
const allText = (story: Story) =>
  adviceFor(story)
    .map(([, text]) => text)
    .join('\n');

test('a house without a fault needs no advice, nor does one that lost next to nothing', () => {
  expect(adviceFor({})).toEqual([]);
  // A loss of 0.8 is too small to mention.
  expect(adviceFor({ planCost: 900.8, planValue: 900 })).toEqual([]);
  // As dear as it was, nothing less was sure to win it.
  expect(adviceFor({ plotPrice: 300, enoughBid: 300 })).toEqual([]);
});

const courts = { courts: 1, claims: 0 };
// Each row gives a story, the amount it should cost and a part of the text. For the late house,
// the loan costs 500 × 0.12 / 12 = 5 a month on top of a fine of 6, so two months make 22. For a
// first house the fine is 3, which gives 6. The plot for which 260 had been enough is 300 − 260 =
// 40 too dear, and half of the 30 spent on clashes counts as avoidable.
test.each<[string, Story, number, string]>([
  [
    'a plan at a loss',
    { planCost: 990, planValue: 900 },
    90,
    'оценка 900 млн Ŧ, затраты 990 млн Ŧ. Итог сметы виден до старта',
  ],
  ['a dear plot', { plotPrice: 300 }, 80, 'на 50% больше стартовой цены. Квадратметр ставит до +20%'],
  [
    'a plot for which 260 had been enough',
    { plotPrice: 300, enoughBid: 260 },
    40,
    'на 50% больше стартовой цены, а хватило бы 260 млн Ŧ',
  ],
  [
    'a leftover',
    { gotLeftover: true, loc: 'industry', plotPrice: 300 },
    211.76,
    'получили остаток: у промзоны (×0,85)',
  ],
  ['a late house', { overdue: 2, debt: 500, rate: 0.12 }, 22, 'штраф 6 млн Ŧ и 5 млн Ŧ процентов за каждый месяц.'],
  ['a late first house', { overdue: 2, first: true }, 6, 'штраф 3 млн Ŧ за каждый месяц.'],
  ['missing acts', { delays: { id: 2 }, costs: { id: 16 } }, 16, 'ждал актов ИД 2 мес., новые подписи стоили 16 млн Ŧ'],
  ['defects', { lateDefects: 10, tools: { handover: 'paper' } }, 17.5, 'Около 7 из них можно было устранить'],
  ['clashes', { costs: { collisions: 30 } }, 15, 'На коллизии ушло 30 млн Ŧ'],
  [
    'interest',
    { interestPaid: 80, debt: 60, debtPeak: 600, rate: 0.12, month: 20 },
    20,
    'долг дорос до 600 млн Ŧ. Каждый месяц стройки стоит 6 млн Ŧ',
  ],
  ['a lawsuit', courts, 8, 'Дольщики подали 1 иск. Месяц-другой'],
  ['a system of its own', { tools: { sod: 'svoy' }, sodBroken: true }, 4, 'Своя СОД легла'],
])('%s', (_, story, amount, text) => {
  const [first, ...more] = adviceFor(story);
  // One fault must give one line. A second would mean that the same money is blamed twice or that
  // the basic house is not faultless.
  expect(more).toEqual([]);
  expect(first?.[0]).toBeCloseTo(amount, 1);
  expect(first?.[1]).toContain(text);
});

test('at most four lines, the dearest first', () => {
  const troubles = { overdue: 2, costs: { collisions: 30 }, interestPaid: 80, ...courts, planValue: 900 };
  const amounts = adviceFor(troubles).map(([amount]) => Math.round(amount));
  // The loss in the plan comes first with 100, then the interest with 20, the clashes with 15 and
  // the fine with 2 × 6 = 12. The lawsuit, worth 8 in the table above, would be the fifth and is
  // dropped.
  expect(amounts).toEqual([100, 20, 15, 12]);
});

test.each([
  ['gp', 'простои ГП: 3 мес.'],
  ['collisions', 'нашлись уже в бетоне: 3 мес.'],
  ['id', 'потерянные акты ИД: 3 мес. до ввода. Lumora ИД'],
  ['approve', 'согласования изменений: 3 мес. В Lumora СОД'],
  ['supply', 'сорванные поставки: 3 мес.'],
  ['weather', 'штормы: 3 мес.'],
  ['gsn', 'проверки ГСН: 3 мес.'],
  ['permits', 'находок в котловане: 3 мес.'],
  ['situations', 'решения на площадке: 3 мес.'],
  ['sanctions', 'санкции за хитрости: 3 мес.'],
])('a delay by %s is named, whatever else took longer without a name', (cause, text) => {
  // The nine months of `regs` are the longest delay but have no text of their own, so the cause
  // with three must be named instead. In the row for the weather, the computed key comes last and
  // replaces the 1 with 3.
  const delays = { weather: 1, regs: 9, [cause]: 3 };
  expect(allText({ overdue: 3, delays })).toContain(text);
});

test('only a house that met the game of the certificates hears of it', () => {
  const lost = (sitSeen: Record<string, true>) => allText({ overdue: 3, delays: { id: 3 }, sitSeen });
  expect(lost({ acts_lost: true })).toContain('Собери акты');
  // A dot does not match a line break, so the lookahead searches only the rest of this line of
  // advice.
  expect(lost({ pit_flood: true })).toMatch(/потерянные акты ИД: 3 мес\. до ввода\.(?!.*Собери)/);
});

test('a delay of unknown origin ends with the fine', () => {
  // With no named cause there is nothing to add after the fine. The dollar sign stands for the end
  // of the whole text, so this must also be the last line.
  expect(allText({ overdue: 1, delays: { regs: 2 } })).toMatch(/за каждый месяц\.$/);
});

test('nobody is told to buy what the house was built with', () => {
  // Fills all seven slots with the same maker's products, so any advice to buy one would name
  // something the house already had.
  const all = Object.fromEntries(['sod', 'ksp', 'qc', 'id', 'handover', 'mobile', 'ai'].map((slot) => [slot, 'orvix']));
  const causes = ['gp', 'id', 'approve'].map((cause) => ({ overdue: 2, delays: { [cause]: 2 } }));
  for (const trouble of [...causes, { costs: { collisions: 30 } }, { courts: 2, claims: 3 }]) {
    expect(allText({ ...trouble, tools: all })).not.toContain('Lumora');
  }
});

test('a young company hears of a kind of software, an experienced one of the product', () => {
  const defects: Story = { lateDefects: 10, tools: { qc: 'kontur' } };
  // A world without finished houses makes the company young, and the advice then speaks of kinds
  // of software instead of brands.
  setRound(worldWith());
  expect(allText(defects)).toContain('Софт стройконтроля высшего класса в связке с ПО мониторинга нашёл бы больше');
  const clashes = (sod: string) => allText({ costs: { collisions: 30 }, tools: { sod } });
  // The advice depends on what was used: from the plain choice it suggests the software as such,
  // from a lesser product the highest class of it.
  expect(clashes('excel')).toContain('Софт СОД ловит примерно половину');
  expect(clashes('dokii')).toContain('Софт СОД высшего класса ловит примерно половину');
  const slowApprovals = { overdue: 2, delays: { approve: 2 } };
  expect(allText(slowApprovals)).toContain('Через софт СОД изменения согласуются быстрее, чем по почте.');
  // Whoever had the best product already is told about the habit behind the delay, not about
  // software.
  expect(allText({ ...slowApprovals, tools: { sod: 'orvix' } })).toContain('Чем меньше правок в проекте');
  // Twelve finished houses make the company experienced. The same defects as at the start of the
  // test now bring up the products by name.
  setRound(worldWith({ history: Array(12).fill(formerHouse(400)) }));
  expect(allText(defects)).toContain('Lumora СК в связке с Lumora Мобайл нашёл бы больше');
});

test('the money tells what the plot, the place and the model have done', () => {
  inLanguage('ru', () => {
    const own = house({ loc: 'industry', plotPrice: 300, gotLeftover: true, buildCost: 1000 });
    // One clash caught in time is worth 15 in the lines below, a gain and therefore positive,
    // while costs are negative.
    own.clashesCaught = 1;
    const rival = Object.assign(finishedHouse({ profit: 900, id: 'olimp' }), { name: 'Олимп' });
    // The comparison needs the rival among the `devs` of the round, next to the player's own
    // house.
    session.round = { mode: 'single', player: own, devs: [own, rival] };
    const lines = [...paidLines(own), ...comparedLines(own, session.round)];
    const lineWith = (text: string) => lines.find((line) => line[1].includes(text));
    expect(lineWith('Место дешевле')?.[1]).toMatch(/Ваше: у промзоны, ×0,85\. Его: обычный район, ×1\. Все лоты/);
    // The place counts ×0.85 against the rival's ×1, so 0.15 of 12000 × 0.22 = 2640 is lost, which
    // is 396.
    expect(lineWith('Место дешевле')?.[0]).toBeCloseTo(-12000 * 0.22 * 0.15, 6);
    // The plot cost 300, half as much again as its starting price of 200, so the line shows the
    // 100 paid on top.
    expect(lineWith('на 50% дороже')?.[0]).toBe(-100);
    expect(lineWith('до бетона: 1 коллизию')?.[0]).toBe(15);
    // A line worth nothing is still listed here, because it tells the player that no loan was
    // needed.
    expect(lineWith('кредит не понадобился')?.[0]).toBeCloseTo(0);
    // A fine goes onto the loan even where cash is left, and the player has seen it there.
    const [, small] = paidLines(house({ interestPaid: 0.4 })).find(([amount]) => amount === -0.4) ?? [];
    expect(small).toMatch(/^Проценты банку за \d+ мес/);
  });
});
