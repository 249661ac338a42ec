/*
 * Checks the table of offices and the purchases that depend on it. The office level sets the
 * limits on floors, queues and kinds of facilities. Both buyFacility and moveOffice return the
 * price paid and change the company, or return false and leave it alone, and both must leave the
 * given reserve in cash.
 */
import { expect, test } from 'vitest';
import {
  buyFacility,
  facilityPrice,
  moveOffice,
  officeFloorLimit,
  officeQueueLimit,
  officeRow,
} from '../../../src/world/company/office.ts';
import type { Company } from '../../../src/world/records/company.ts';
import { officeFacilities, officeLevels } from '../../../src/world/tables/office.ts';
import { sampleCompany } from './sample-company.ts';

test('a bigger office allows as much as the one before, and more of something', () => {
  // Each level must equal its position plus one, since the next check compares neighbours by
  // index.
  expect(officeLevels.map(({ lvl }) => lvl)).toEqual(officeLevels.map((_, i) => i + 1));
  const allowed = officeLevels.map((office) => [
    office.floors,
    office.queues,
    +office.business,
    office.rateCut,
    office.rep,
  ]);
  for (const [i, row] of allowed.slice(1).entries()) {
    // A smallest gain of 0 means that no column gets worse, and a largest above 0 that something
    // improves. The list without its first row is counted from 0, so index i points at the office
    // before, and i + 2 is the level named in a failure.
    const gains = row.map((amount, column) => amount - (allowed[i]?.[column] ?? 0));
    expect([i + 2, Math.min(...gains), Math.max(...gains) > 0]).toEqual([i + 2, 0, true]);
  }
});

test('a company without an office works from the first', () => {
  const unknown = {} as Company;
  expect([officeRow(unknown).lvl, officeFloorLimit(unknown), officeQueueLimit(unknown)]).toEqual([1, 12, 1]);
});

test('two kinds of facilities fit into the first office, each up to its third level', () => {
  const company = sampleCompany({ cash: 600 });
  expect([buyFacility(company, 'coffee', 200), buyFacility(company, 'plotter', 200)]).toEqual([3, 5]);
  // Coffee and plotter fill both places, so a third kind is refused, though another level of
  // coffee is not.
  expect(buyFacility(company, 'lounge', 200)).toBe(false);
  expect(buyFacility(company, 'aquarium', 200)).toBe(false);
  expect(facilityPrice(company, 'coffee')).toBe(6);
  expect([1, 2, 3].map(() => buyFacility(company, 'coffee', 200))).toEqual([6, 9, false]);
  // Coffee costs 3, 6 and 9 and the plotter 5, which leaves 600 − 23 = 577.
  expect([company.items, company.cash]).toEqual([{ coffee: 3, plotter: 1 }, 577]);
  company.cash = 209;
  // Only 9 lie above the reserve, too little for the second level of the plotter.
  expect(buyFacility(company, 'plotter', 200)).toBe(false);
});

test('what a facility says at a level is what it does', () => {
  expect([officeFacilities.coffee.text(3), officeFacilities.server.text(1)]).toEqual([
    'Сотрудники растут быстрее: опыт +45%',
    'Внедрение софта дешевле на 10%, нужна для норм по защите данных',
  ]);
});

test('a move costs the price of the new office alone, and leads upwards', () => {
  const move = (to: number, cash = 460) => {
    const company = sampleCompany({ officeLvl: 2, cash, items: { coffee: 1 } });
    return [moveOffice(company, to, 200), company.officeLvl, company.cash];
  };
  // Level 5 costs 260, so 460 leaves just the reserve, while 459 would leave 199.
  expect(move(5)).toEqual([260, 5, 200]);
  expect(move(5, 459)).toEqual([false, 2, 459]);
  // So much cash is given that the price cannot be the reason for the refusal.
  for (const nowhere of [1, 2, 8, 2.5]) expect(move(nowhere, 9999)).toEqual([false, 2, 9999]);
});
