/*
 * Checks at which company level software, campaigns, facilities, courses, perks, skills and
 * offices open, and how the news of a new level is worded. The first tests compare levels with
 * prices and with each other, then a sweep over the tables looks for entries that could never be
 * reached. The last test reads the announcements for a range of levels, including their order, the
 * market month and the language. Levels must depend on fixed tables, not on the live catalogue,
 * which is shared between tests.
 */
import { expect, test } from 'vitest';
import { inLanguage } from '../../../src/i18n/language.ts';
import type { Slot } from '../../../src/sim/records/software.ts';
import { catalogue } from '../../../src/sim/software/catalogue.ts';
import { softwareSlots } from '../../../src/sim/software/products.ts';
import {
  campaignUnlockLevel,
  courseUnlockLevel,
  facilityUnlockLevel,
  officeUnlockLevel,
  perkUnlockLevel,
  skillUnlockLevel,
  slotOpen,
  slotUnlockLevel,
  softwareUnlockLevel,
  unlocksBetween,
} from '../../../src/world/company/unlocks.ts';
import { slotProducts } from '../../../src/world/software-market/catalogue.ts';
import { campaigns } from '../../../src/world/tables/campaigns.ts';
import { officeFacilities, officeLevels } from '../../../src/world/tables/office.ts';
import { branchNames, skillTree } from '../../../src/world/tables/skills.ts';
import { perkTable, trainingCourses } from '../../../src/world/tables/staff.ts';
import { topCompanyLevel } from '../../../src/world/tables/unlock-levels.ts';
import { sampleWorld } from './sample-company.ts';

test('software opens from cheap to dear, the top vendor last, whatever the market charges', () => {
  // Free products are left out. The sort is stable, so products that share a level keep their
  // table order.
  const byLevel = (slot: Slot) =>
    Object.entries(slotProducts(slot))
      .filter(([, { cost }]) => cost > 0)
      .map(([key, { cost }]) => ({ key, cost, level: softwareUnlockLevel(slot, key) }))
      .sort((a, b) => a.level - b.level);
  for (const slot of softwareSlots) {
    const costs = byLevel(slot).map(({ cost }) => cost);
    // The slot is part of both sides so that a failure names it.
    expect([slot, byLevel(slot).at(-1)?.key]).toEqual([slot, 'orvix']);
    // The last product is cut off because only its level matters, not its price. The second slice
    // makes a new array, so sorting it leaves costs alone and the comparison means something.
    expect([slot, ...costs.slice(0, -1)]).toEqual([slot, ...costs.slice(0, -1).sort((a, b) => a - b)]);
  }
  expect([softwareUnlockLevel('sod', 'excel'), softwareUnlockLevel('sod', 'abacus')]).toEqual([1, 1]);
  const live = catalogue.sod.svoy;
  if (!live) throw new Error('the product is on the market from the start');
  const before = live.cost;
  const levels = byLevel('sod');
  // The entries hold cost as well as level, so equality shows that neither follows the live price.
  live.cost = 99;
  try {
    expect(byLevel('sod')).toEqual(levels);
  } finally {
    // Restored even when the expectation throws; otherwise later tests would read a price of 99.
    live.cost = before;
  }
});

test('a slot opens with its first product', () => {
  const world = sampleWorld({ gigsDone: 6 });
  // The slot opens at 2 although excel and abacus have level 1, so those two do not count towards
  // its opening.
  expect([slotUnlockLevel('sod'), slotUnlockLevel('ai')]).toEqual([2, 12]);
  // The level comes from gigsDone: six finished jobs open sod but not yet id, and a new company
  // has neither.
  expect([slotOpen(world, 'sod'), slotOpen(world, 'id'), slotOpen(sampleWorld(), 'sod')]).toEqual([true, false, false]);
});

test('every table opens step by step, and leaves nothing beyond the highest level', () => {
  const each = (table: object, level: (key: string) => number) =>
    Object.fromEntries(Object.keys(table).map((key) => [key, level(key)]));
  // The result is one record of names and levels per table, so that a bad entry can be reported by
  // its key.
  const opening = [
    ...softwareSlots.map((slot) => each(slotProducts(slot), (key) => softwareUnlockLevel(slot, key))),
    ...[each(campaigns, campaignUnlockLevel), each(officeFacilities, facilityUnlockLevel)],
    ...[each(trainingCourses, courseUnlockLevel), each(perkTable, perkUnlockLevel)],
    Object.fromEntries(skillTree.map((skill) => [skill.id, skillUnlockLevel(skill)])),
    Object.fromEntries(officeLevels.map(({ name, lvl }) => [name, officeUnlockLevel(lvl)])),
  ];
  // The integer check also catches undefined and NaN, which a missing table entry would bring.
  const isReached = (level: number) => Number.isInteger(level) && level >= 1 && level <= topCompanyLevel;
  expect(opening.flatMap((table) => Object.entries(table)).filter(([, level]) => !isReached(level))).toEqual([]);

  expect(each(campaigns, campaignUnlockLevel)).toMatchObject({
    posts: 1,
    reels: 3,
    target: 6,
    outdoor: 10,
    tv: 15,
    fest: 20,
  });
  expect(each(officeFacilities, facilityUnlockLevel)).toMatchObject({
    coffee: 2,
    library: 6,
    training: 9,
    meeting: 5,
    model: 8,
    lounge: 4,
    server: 12,
    plotter: 5,
  });
  expect(each(trainingCourses, courseUnlockLevel)).toMatchObject({
    norms: 1,
    mentor: 2,
    hack: 3,
    yoga: 3,
    bim: 7,
    mba: 20,
  });
  expect(each(perkTable, perkUnlockLevel)).toMatchObject({ coach: 5, fz214: 8, lean: 11 });
  // The levels rise by four with each tier: 2 + 4 × tier, so tier 3 opens at 14 and tier 7 at 30.
  expect([0, 1, 2, 3, 7].map((tier) => skillUnlockLevel({ tier }))).toEqual([2, 6, 10, 14, 30]);
  // Offices 0 and 1 are there from the start, and 8 gives the same level as 7. Passing the
  // function straight to map also hands it the index as a second argument, which it must ignore.
  expect([0, 1, 2, 7, 8].map(officeUnlockLevel)).toEqual([1, 1, 3, 26, 26]);
});

test('a new level says what it opens, in the order of the tables', () => {
  const opened = (lower: number, upper: number) =>
    unlocksBetween(lower, upper, skillTree).map(({ icon, text }) => `${icon} ${text}`);
  // The lower level is excluded and the upper one included, so a range without a step announces
  // nothing.
  expect(opened(5, 5)).toEqual([]);
  expect(opened(0, 1)).toContain('📣 Реклама: Посты с котом прораба');
  // The tab «Продажи» comes with level 4.
  expect([opened(2, 3), opened(5, 6)].map((texts) => texts.find((text) => text.startsWith('📣')))).toEqual([
    '📣 Реклама: Рилсы со стройки',
    '📣 Реклама во вкладке «Продажи»: Таргет на молодожёнов',
  ]);
  // The number of skills comes from the branch table: tier 1 is announced as one line, not skill
  // by skill.
  const atLevelTwo = [
    '🗂 Вкладка «Развитие»',
    '🗂 Вкладка «Софт»',
    '💻 СОД, новый софт: Своя СОД',
    '💻 Стройконтроль, новый софт: СтройСам СК',
    '🛋 В офис: Кофемашина и кухня',
    `🎓 Навыки компании: ${Object.keys(branchNames).length} шт., ступень 1 в ветках`,
    '📘 Обучение: Наставник за соседним столом',
    '📘 Обучение: Отпуск',
    '📘 Обучение: Тимбилдинг',
  ];
  // The filter keeps the order of the announcements, so this checks both presence and order while
  // leaving room for other news of level 2.
  expect(opened(1, 2).filter((text) => atLevelTwo.includes(text))).toEqual(atLevelTwo);
  // New tabs lead the list, ahead of what else the level brings.
  expect(opened(3, 4).slice(0, 2)).toEqual([
    '🗂 Вкладка «Нормы»',
    '📐 Подготовка дома целиком: проектировщик, кровля, балконы и работа команды',
  ]);
  // Домой Передача comes out in month 34.
  const handover = (month: number) =>
    unlocksBetween(5, 6, skillTree, month).find(({ text }) => /Домой/.test(text))?.text;
  // A product that the level opens before its release is still announced, with a note that it is
  // not on the market yet.
  expect([handover(33), handover(34)]).toEqual([
    'Передача, новый софт: Домой Передача (ещё не вышел на рынок)',
    'Передача, новый софт: Домой Передача',
  ]);
  // The list has to be built inside the callback, because the texts take their language at the
  // moment they are made.
  expect(inLanguage('ja', () => opened(5, 6))).toContain('🏙 外装：クリンカーとパノラマ窓');
  expect(inLanguage('zh', () => opened(2, 3))).toContain('🏢 搬迁：药店楼上');
});
