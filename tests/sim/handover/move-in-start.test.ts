import { expect, test } from 'vitest';
import { buyerMix } from '../../../src/sim/handover/buyers.ts';
import { occupancyMonth } from '../../../src/sim/handover/move-in-month.ts';
import { startOccupancy } from '../../../src/sim/handover/move-in-start.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { sampleHouse } from '../sample-house.ts';
import { scriptedRng } from '../scripted-rng.ts';

/** A small finished house: four flats on each floor of each queue. */
function finishedHouse(floors: number, queues = 1, change: Partial<Project> = {}): Project {
  const house = sampleHouse({ plan: { floors, phases: queues }, options: { ownFunds: 0 } });
  return Object.assign(house, { month: 20, phase: 'punch' }, change);
}

test('advertising brings gold clients, a good name keeps the shady ones away, and the shares make a whole', () => {
  const plain = buyerMix({});
  expect(plain.gold).toBeCloseTo(0.02);
  expect(plain.shady).toBeCloseTo(0.152);
  expect(buyerMix({ mkt: 10, rep: 50 }).gold).toBeCloseTo(0.08);
  expect(buyerMix({ mkt: 50, rep: 100 })).toMatchObject({ gold: 0.18, shady: 0.03 });
  for (const mix of [plain, buyerMix({ mkt: 50, rep: 100 })]) {
    expect(Object.values(mix).reduce((sum, share) => sum + share)).toBeCloseTo(1);
  }
});

test('every month of missing acts costs interest, the papers and the staff before anybody moves in', () => {
  const house = finishedHouse(4, 1, { idMissing: 2, debt: 1200, rate: 0.12, cash: 0 });
  house.fxm.staff = 3;
  startOccupancy(house, scriptedRng());
  expect(house).toMatchObject({ month: 22, delays: { id: 2 }, phase: 'occupancy', occMonth: 0 });
  // The second month pays interest on the first one's bills as well.
  expect(house.interestPaid).toBeCloseTo(12 + (1200 + 12 + 8 + 3) * 0.01);
  expect(house.costs).toMatchObject({ id: 16, staff: 6 });
  expect(house.log[0]).toEqual({
    m: 20,
    text: 'Не хватает актов ИД: готовый дом ждёт 2 месяца, пока их подпишут заново',
  });
});

test('a gold client takes the next flats too, as far as the house goes', () => {
  const house = finishedHouse(1);
  startOccupancy(house, scriptedRng(0, 0.9, 0.01, 0.9));
  expect(house.flats?.map(({ buyer }) => buyer)).toEqual(['gold', 'gold2', 'gold2', 'gold']);
  expect(house.buyerCount).toEqual({ gold: 2, gold2: 2, normal: 0, picky: 0, shady: 0 });
});

test('defects land in flats, and owners decide by their temper what to do about them', () => {
  const house = finishedHouse(1, 1, { punchOpen: 2, hiddenDefects: 1 });
  // Defects in flats 1, 1 and 3; buyers normal, picky, normal, normal; then each claim and whether it goes to court.
  const claims = [0.69, 0.3, 0.039, 0.39, 0.36, 0.5];
  startOccupancy(house, scriptedRng(0.1, 0.1, 0.6, 0.9, 0.2, 0.9, 0.9, ...claims));
  expect(house.flats).toEqual([
    { st: 'wait', defects: 2, buyer: 'normal', claim: 'claim', just: true },
    { st: 'wait', defects: 0, buyer: 'picky', claim: 'court', just: false },
    { st: 'wait', defects: 1, buyer: 'normal', claim: null, just: true },
    { st: 'wait', defects: 0, buyer: 'normal', claim: null, just: false },
  ]);
  expect(house.lateDefects).toBe(3);
  expect(house.log.at(-1)?.text).toBe('Заселение: дольщики принимают квартиры, впереди 3 дефекта');
  expect(house.occLog).toEqual([
    {
      m: 0,
      kind: 'start',
      text: 'Ключи разложены по конвертам: 4 квартиры, скрытых дефектов по квартирам: 3',
      tone: 'bad',
    },
  ]);
});

test('digital handover calms owners who have a defect', () => {
  const claimOf = (handover: string) => {
    const house = finishedHouse(1, 1, { hiddenDefects: 1 });
    house.plan.tools.handover = handover;
    startOccupancy(house, scriptedRng(0, 0.9, 0.9, 0.9, 0.9, 0.3, 0.25));
    return house.flats?.[0]?.claim;
  };
  expect(claimOf('paper')).toBe('court');
  expect(claimOf('klyuch')).toBe('court');
  expect(claimOf('kontur')).toBe(null);
});

test('a flood reaches the flat below, but never the building next door', () => {
  const house = finishedHouse(2, 2);
  const allShady = Array<number>(16).fill(0.1);
  const noClaimButFlood = allShady.flatMap(() => [0.9, 0.01]);
  startOccupancy(house, scriptedRng(...allShady, ...noClaimButFlood));
  expect(house.costs.courts).toBe(48);
  const isBelow = (i: number) => i % 8 < 4;
  expect(house.flats?.map(({ claim }) => claim)).toEqual(allShady.map((_, i) => (isBelow(i) ? 'claim' : null)));

  // Nobody renovates before the keys, so the news comes with them.
  const flooded = () => house.log.map(({ text }) => text).filter((text) => text.includes('затопил'));
  expect([house.flood, flooded()]).toEqual([0, []]);
  occupancyMonth(house, scriptedRng());
  expect(house.flood).toBe(16);
  occupancyMonth(house, scriptedRng());
  expect(flooded()).toEqual(['Собственник затопил соседей на ремонте: 16 раз. Претензии летят застройщику']);
});

test('whoever is flooded and has a defect as well claims without a just cause', () => {
  const house = finishedHouse(2, 1, { hiddenDefects: 1 });
  const buyers = [0.9, 0.9, 0.9, 0.9, 0.1, 0.9, 0.9, 0.9];
  startOccupancy(house, scriptedRng(0, ...buyers, 0.9, 0.9, 0.9, 0.9, 0.9, 0.01));
  expect(house.flats?.[0]).toMatchObject({ defects: 1, claim: 'claim', just: false });
});
