import type { Level, OfficeData, OfficeStaff } from '../../src/render/office/kit/records.ts';
import { departmentOrder } from '../../src/render/office/plan/department-looks.ts';
import type { Dept } from '../../src/sim/records/project.ts';
import { type FacilityKey, officeLevels } from '../../src/world/tables/office.ts';

/** The office on the picture sheets, in the headquarters and beside the building site. */
export const sampleSizes = { wide: [1100, 520], hq: [549, 387], site: [380, 260] } as const;

export const levels: readonly Level[] = [1, 2, 3, 4, 5, 6, 7];
// What a company tends to buy first.
const facilities: readonly FacilityKey[] = [
  'coffee',
  'meeting',
  'library',
  'lounge',
  'model',
  'server',
  'training',
  'plotter',
];

const women = ['Анна', 'Ирина', 'Мария', 'Елена', 'Вера', 'Дарья'];
const men = ['Иван', 'Никита', 'Олег', 'Пётр', 'Илья', 'Марк'];
const surnames = ['Лис', 'Кравец', 'Бондарь', 'Ким', 'Гончар', 'Шевчук', 'Мороз'];

export const samplePerson = (i: number): OfficeStaff => ({
  id: `s${i}`,
  name: `${(i % 2 ? women : men)[Math.floor(i / 2) % 6]} ${surnames[i % 7]}`,
  dept: departmentOrder[i % 7] as Dept,
  lvl: 1 + (i % 5),
  star: i % 11 === 3,
});

/** An office with all seats taken and as many facilities as fit in, all of the same stage; or with nobody and nothing. */
export function sampleOffice(lvl: Level, filled: 'empty' | 'full', stage = 3): OfficeData {
  const { seats = 0, slots = 0 } = officeLevels[lvl - 1] ?? {};
  const full = filled === 'full';
  return {
    officeLvl: lvl,
    company: 'Можжевельник',
    items: full ? Object.fromEntries(facilities.slice(0, slots).map((k) => [k, stage])) : {},
    staff: full ? Array.from({ length: seats }, (_, i) => samplePerson(i)) : [],
  };
}
