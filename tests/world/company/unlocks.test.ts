import { expect, test } from 'vitest';
import { inLanguage } from '../../../src/i18n/language.ts';
import { catalogue } from '../../../src/sim/software/catalogue.ts';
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
import { campaigns } from '../../../src/world/tables/campaigns.ts';
import { officeFacilities } from '../../../src/world/tables/office.ts';
import { skillTree } from '../../../src/world/tables/skills.ts';
import { perkTable, trainingCourses } from '../../../src/world/tables/staff.ts';
import { sampleWorld } from './sample-company.ts';

test('software opens from cheap to dear, the top vendor last, whatever the market charges', () => {
  const levels = (keys: string[], slot: 'sod' | 'ksp') => keys.map((key) => softwareUnlockLevel(slot, key));
  const sod = ['excel', 'svoy', 'dokii', 'plandok', 'tsifra', 'orvix', 'abacus'];
  expect(levels(sod, 'sod')).toEqual([1, 2, 5, 8, 11, 16, 1]);
  expect(levels(['grafik', 'plandok', 'tsifra', 'orvix'], 'ksp')).toEqual([6, 9, 12, 17]);
  const live = catalogue.sod.svoy;
  if (!live) throw new Error('the product is on the market from the start');
  const before = live.cost;
  live.cost = 99;
  try {
    expect(levels(sod, 'sod')).toEqual([1, 2, 5, 8, 11, 16, 1]);
  } finally {
    live.cost = before;
  }
});

test('a slot opens with its first product', () => {
  const world = sampleWorld({ gigsDone: 6 });
  expect([slotUnlockLevel('sod'), slotUnlockLevel('ai')]).toEqual([2, 12]);
  expect([slotOpen(world, 'sod'), slotOpen(world, 'id'), slotOpen(sampleWorld(), 'sod')]).toEqual([true, false, false]);
});

test('every table opens step by step', () => {
  const each = (table: object, level: (key: string) => number) =>
    Object.fromEntries(Object.keys(table).map((key) => [key, level(key)]));
  expect(each(campaigns, campaignUnlockLevel)).toEqual({
    posts: 1,
    reels: 3,
    target: 6,
    outdoor: 10,
    tv: 15,
    fest: 20,
  });
  expect(each(officeFacilities, facilityUnlockLevel)).toEqual({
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
  expect([0, 1, 2, 3, 7].map((tier) => skillUnlockLevel({ tier }))).toEqual([2, 6, 10, 14, 30]);
  expect([0, 1, 2, 7, 8].map(officeUnlockLevel)).toEqual([1, 1, 3, 26, 26]);
});

test('a new level says what it opens, in the order of the tables', () => {
  const opened = (lower: number, upper: number) =>
    unlocksBetween(lower, upper, skillTree).map(({ icon, text }) => `${icon} ${text}`);
  expect(opened(5, 5)).toEqual([]);
  expect(opened(0, 1)).toEqual(['📣 Реклама: Посты с котом прораба']);
  // The tab «Продажи» comes with level 4.
  expect([opened(2, 3), opened(5, 6)].map((texts) => texts.find((text) => text.startsWith('📣')))).toEqual([
    '📣 Реклама: Рилсы со стройки',
    '📣 Реклама во вкладке «Продажи»: Таргет на молодожёнов',
  ]);
  expect(opened(1, 2)).toEqual([
    '🗂 Вкладка «Развитие»',
    '🗂 Вкладка «Софт»',
    '💻 СОД, новый софт: Своя СОД',
    '💻 Стройконтроль, новый софт: СтройСам СК',
    '🛋 В офис: Кофемашина и кухня',
    '🎓 Навыки компании: 6 шт., ступень 1 в ветках',
    '📘 Обучение: Наставник за соседним столом',
    '📘 Обучение: Отпуск',
    '📘 Обучение: Тимбилдинг',
  ]);
  expect(opened(3, 4).slice(0, 2)).toEqual([
    '🗂 Вкладка «Нормы»',
    '📐 Подготовка дома целиком: проектировщик, кровля, балконы и работа команды',
  ]);
  // Домой Передача comes out in month 34.
  const handover = (month: number) =>
    unlocksBetween(5, 6, skillTree, month).find(({ text }) => /Домой/.test(text))?.text;
  expect([handover(33), handover(34)]).toEqual([
    'Передача, новый софт: Домой Передача (ещё не вышел на рынок)',
    'Передача, новый софт: Домой Передача',
  ]);
  expect(inLanguage('ja', () => opened(5, 6))).toContain('🏙 外装：クリンカーとパノラマ窓');
  expect(inLanguage('zh', () => opened(2, 3))).toContain('🏢 搬迁：药店楼上');
});
