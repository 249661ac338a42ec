import { expect, test } from 'vitest';
import { gateInspection } from '../../../src/sim/month/gates.ts';
import { draws, site } from '../decisions/site.ts';

test('a later queue, which has grown beside the first, is named with what is inspected', () => {
  expect([0, 1].map((queue) => gateInspection(site(), 2, queue).text)).toEqual([
    'Фундамент готов: дефектовка перед следующим этапом',
    'Фундамент, очередь 2: дефектовка перед следующим этапом',
  ]);
});

test('a stage is inspected by others, by ourselves or not at all', () => {
  const inspect = (option: number) => {
    const house = site({ hiddenDefects: 3, spent: 0, costs: {} }, { qc: 'kontur' });
    const inspection = gateInspection(house, 4);
    expect(inspection).toMatchObject({
      text: 'Каркас и стены готовы: дефектовка перед следующим этапом',
      options: ['Внешняя компания (6,6 млн Ŧ)', 'Своими силами', 'Подписать не глядя'],
      kinds: ['pay', 'save', 'trick'],
    });
    // Outsiders find half of the defects, we 0.1 + 0.6 × 0.4.
    const result = inspection.apply?.(house, option === 2 ? draws() : draws(0.33, 0.35, 0.6), option);
    const { hiddenDefects, foundDefects, fixedDefects, costs, stats } = house;
    return [result, hiddenDefects, foundDefects, fixedDefects, costs, stats?.q];
  };
  expect(inspect(0)).toEqual(['найдено и устранено 2 дефекта', 1, 2, 2, { gates: 6.6, fixEarly: 3 }, 3.6]);
  expect(inspect(1)).toEqual([
    'найден и устранён 1 дефект (своими силами видим ~34%)',
    2,
    1,
    1,
    { fixEarly: 1.5 },
    1.8,
  ]);
  expect(inspect(2)).toEqual(['следующий слой уже кладут', 3, 0, 0, {}, 0]);
});
