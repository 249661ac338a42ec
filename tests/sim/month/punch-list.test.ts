import { expect, test } from 'vitest';
import { monthStep } from '../../../src/sim/month/step.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { sampleHouse } from '../sample-house.ts';
import { scriptedRng } from '../scripted-rng.ts';

function finishedShell(sample?: Parameters<typeof sampleHouse>[0], defects = 0): Project {
  const house = sampleHouse(sample);
  return Object.assign(house, { progress: 1, phase: 'punch', idMissing: 0, hiddenDefects: defects });
}

test('a house without defects is handed over after one round, without a question', () => {
  const house = finishedShell();
  monthStep(house, scriptedRng(), () => {
    throw new Error('nobody should be asked');
  });
  expect(house).toMatchObject({ phase: 'occupancy', punchLast: { found: 0, fixed: 0 } });
  expect(house.log[0]?.text).toBe('Стройконтроль: найдено 0, устранено 0, осталось 0');
});

test('remarks are found by chance and fixed as fast as the contractor and the software allow', () => {
  const capacity = (trait: 'late' | 'solid', tools: object, punchFixAdd = 0) => {
    const house = finishedShell({ offer: { trait }, plan: { tools: tools as never }, options: { punchFixAdd } }, 20);
    monthStep(house, scriptedRng(...Array(20).fill(0)), () => 0);
    expect(house).toMatchObject({ phase: 'punch', hiddenDefects: 0, foundDefects: 20 });
    expect(house.punchOpen).toBe(20 - (house.punchFixed ?? 0));
    expect(house.costs.fixEarly).toBe(1.5 * (house.punchFixed ?? 0));
    return house.punchFixed;
  };
  expect(capacity('solid', {})).toBe(5);
  expect(capacity('late', {})).toBe(3);
  expect(capacity('solid', { qc: 'kontur' }, 1.5)).toBe(8);
});

test('the punch list goes on while the answer is no, but never longer than five months', () => {
  const house = finishedShell({}, 400);
  let asked = 0;
  while (house.phase === 'punch') {
    monthStep(house, scriptedRng(0), (_project, { id }) => {
      asked += 1;
      expect(id).toBe('punch');
      return 0;
    });
  }
  expect([house.punchMonths, asked]).toEqual([5, 4]);
});

test('the house is handed over when the player says so, and a question left open changes nothing', () => {
  const house = finishedShell({}, 50);
  monthStep(house, scriptedRng(0), () => undefined);
  expect(house).toMatchObject({ phase: 'punch', pending: null });
  house.handoverAsked = true;
  monthStep(house, scriptedRng(), () => undefined);
  expect(house.phase).toBe('occupancy');
});
