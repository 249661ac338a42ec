import { expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { occupancyMonth } from '../../../src/sim/handover/move-in-month.ts';
import { startOccupancy } from '../../../src/sim/handover/move-in-start.ts';
import type { Flat } from '../../../src/sim/records/handover.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import type { Stack } from '../../../src/sim/records/software.ts';
import { sampleHouse } from '../sample-house.ts';
import { scriptedRng } from '../scripted-rng.ts';

/** A house whose keys are waiting, with these flats in it. */
function houseWith(flats: Partial<Flat>[], tools: Partial<Stack> = {}): Project {
  const house = sampleHouse({ plan: { tools: tools as Stack } });
  house.month = 25;
  startOccupancy(house, scriptedRng());
  house.flats = flats.map((flat) => ({ st: 'wait', defects: 0, buyer: 'normal', claim: null, ...flat }));
  return house;
}

const states = (house: Project) => house.flats?.map(({ st }) => st);
const kinds = (house: Project) => house.occLog?.map(({ kind }) => kind) ?? [];

const mixed: Partial<Flat>[] = [
  { claim: 'court' },
  { defects: 1 },
  { defects: 2, claim: 'claim' },
  { defects: 1, claim: 'court' },
];

test('all keys are handed over in the first month, and only a defect makes a claim', () => {
  const house = houseWith(mixed, { handover: 'klyuch' });
  occupancyMonth(house, scriptedRng());
  expect(states(house)).toEqual(['ok', 'remarks', 'claim', 'court']);
  expect(house.done).toBe(false);
  expect(house.occDay).toEqual([
    { m: 1, month: 26, keys: 4, viewings: 6, remarks: 3, lost: 0, claims: 2, ok: 1, total: 4 },
  ]);
  expect(house.occLog?.slice(1, 3)).toEqual([
    { m: 1, kind: 'keys', text: 'Ключи нашли хозяев: 4 квартиры, с замечаниями: 3', tone: 'bad' },
    expect.objectContaining({ kind: 'noqc' }),
  ]);

  occupancyMonth(house, scriptedRng());
  expect(house).toMatchObject({ done: true, month: 27, claims: 1, courts: 1, viewings: [6, 1] });
  expect(house.occDay?.[1]).toMatchObject({ m: 2, keys: 0, remarks: 0 });
  expect(kinds(house).filter((kind) => ['keys', 'noqc', 'queue'].includes(kind))).toEqual(['keys', 'noqc']);
});

test.each([1, 2, 3])('owners come back to look, and the curious come after the keys (seed %i)', (seed) => {
  const house = houseWith(Array(1000).fill({}));
  const rng = makeRng(seed);
  occupancyMonth(house, rng);
  occupancyMonth(house, rng);
  const [withKeys = 0, without = 0] = house.viewings ?? [];
  expect([withKeys >= 1300, withKeys <= 1700, without >= 100, without <= 200]).toEqual([true, true, true, true]);
});

test('a house without defects settles in peace, whatever its owners had in mind', () => {
  const house = houseWith([{ claim: 'court' }, { claim: 'claim', buyer: 'shady' }, {}]);
  occupancyMonth(house, scriptedRng());
  expect(states(house)).toEqual(['ok', 'ok', 'ok']);
  expect(house.occLog?.[1]).toMatchObject({ kind: 'keys', tone: 'good' });
  expect(kinds(house)).not.toContain('noqc');
});

test('paper loses one remark in five, and it comes back as a claim', () => {
  const lostIn = (handover: string) => {
    const house = houseWith(Array(2000).fill({ defects: 1 }), { handover });
    occupancyMonth(house, makeRng(5));
    return house.occDay?.[0]?.lost ?? 0;
  };
  expect(lostIn('paper') / 2000).toBeCloseTo(0.2, 1);
  expect(lostIn('klyuch')).toBe(0);

  const house = houseWith([{ defects: 1 }]);
  occupancyMonth(house, scriptedRng(0.1));
  expect(house.occLog?.find(({ kind }) => kind === 'lost')?.text).toBe(
    'Претензии по памяти: папка с актами осмотра пропала, 1 дольщик написал всё заново',
  );
});

test('every owner who flooded the neighbours is named', () => {
  const house = houseWith([{}, { buyer: 'shady', flood: true }]);
  occupancyMonth(house, scriptedRng());
  expect(house.occLog?.find(({ kind }) => kind === 'flood')).toMatchObject({
    text: expect.stringMatching(/^Сомнительный собственник кв\. 2 затопил .*\(−3 млн Ŧ\)$/),
    tone: 'bad',
    flat: 1,
  });
});
