/*
 * Turns prices, tiers and lookup tables into the company level at which each thing opens, and
 * lists what a rise in level brings. The level functions read tables and leave the world
 * untouched, so the same arguments give the same level. `slotOpen` compares such a level with the
 * company's own, while `unlocksBetween` runs whole tables through the same functions and keeps
 * what falls inside its range. A change to one formula therefore moves both the level of a thing
 * and its place in that list.
 */
import { ownRow } from '../../base/lookup.ts';
import { clamp, roundHalfUp } from '../../base/numbers.ts';
import { translate } from '../../i18n/translate.ts';
import {
  balconyOptions,
  crownOptions,
  type DesignOption,
  facadeOptions,
  shapeOptions,
} from '../../sim/project/design-options.ts';
import type { Slot } from '../../sim/records/software.ts';
import { softwareSlots, topVendor } from '../../sim/software/products.ts';
import type { World } from '../records/world.ts';
import { releaseMonth, slotProducts } from '../software-market/catalogue.ts';
import { campaigns } from '../tables/campaigns.ts';
import { officeFacilities, officeLevels } from '../tables/office.ts';
import type { Skill } from '../tables/skills.ts';
import { perkTable, trainingCourses } from '../tables/staff.ts';
import {
  campaignLevels,
  officeLevelUnlocks,
  sectionLevels,
  slotLevels,
  slotNames,
  tierLevels,
  topVendorSlotLevels,
} from '../tables/unlock-levels.ts';
import { companyLevel, complexityTier } from './levels.ts';

export const slotUnlockLevel = (slot: string): number => ownRow(slotLevels, slot) ?? 2;

/** Whether the company may use this kind of software yet. */
export const slotOpen = (world: World, slot: Slot): boolean => companyLevel(world) >= slotUnlockLevel(slot);

/**
 * A slot's products open from cheap to dear, the top vendor's last. The prices are those at which they came out:
 * with those of today a product could close again.
 */
export function softwareUnlockLevel(slot: Slot, key: string): number {
  const products = slotProducts(slot);
  const product = ownRow(products, key);
  // An unknown key and a free product both end here at level 1, so the `indexOf` below looks only
  // for products that are in the paid list.
  if (!product?.cost) return 1;
  const isTop = ({ vendor }: { vendor?: string }) => vendor === topVendor;
  // `filter` makes a new array, so sorting it leaves the product table in its own order.
  const paid = Object.values(products)
    .filter(({ cost }) => cost > 0)
    .sort((a, b) => Number(isTop(a)) - Number(isTop(b)) || a.cost - b.cost);
  const first = (isTop(product) ? topVendorSlotLevels : slotLevels)[slot];
  // The index runs through the whole paid list, so ordinary products push the top vendor's back as
  // well: after three of them, its first product stands at index 3 and opens 9 levels above the
  // slot's entry in `topVendorSlotLevels`.
  return Math.min(30, first + 3 * paid.indexOf(product));
}

/**
 * A level set in the table wins over the price. Otherwise a cost of 10 gives 2 + 9 = 11, and an
 * unknown key counts as cost 1 and gives 3.
 */
export const campaignUnlockLevel = (key: string): number =>
  ownRow(campaignLevels, key) ?? Math.min(28, roundHalfUp(2 + 0.9 * (ownRow(campaigns, key)?.cost ?? 1)));

export const skillUnlockLevel = ({ tier }: Pick<Skill, 'tier'>): number => Math.min(30, 2 + 4 * tier);

/**
 * Capped above but not below: 4 points give 5, while 2 points give -1, which a range starting at 0
 * or higher leaves out.
 */
export const perkUnlockLevel = (key: string): number =>
  Math.min(28, roundHalfUp(3 * (ownRow(perkTable, key)?.rp ?? 4) - 7));

export const courseUnlockLevel = (key: string): number =>
  clamp(roundHalfUp(1 + 1.6 * (ownRow(trainingCourses, key)?.cost ?? 0)), 1, 24);

/**
 * Level 0 is read as 1, and a level without an entry opens at 26.
 */
export const officeUnlockLevel = (level: number): number => officeLevelUnlocks[level || 1] ?? 26;

export const facilityUnlockLevel = (key: string): number =>
  clamp(roundHalfUp(1.4 * (ownRow(officeFacilities, key)?.cost ?? 3) - 2), 1, 20);

/** What stands on a thing that is still locked. */
export const levelLockLabel = (level: number): string => translate('🔒 ур. {0}', [level]);

const sectionNames: Readonly<Record<string, string>> = { skills: 'Развитие', soft: 'Софт', regs: 'Нормы' };

/** What a company reaches with a tier, beside what opens with the level itself. Phases come with the office. */
const milestones: readonly (readonly [tier: number, text: string])[] = [
  [1, 'Подготовка дома целиком: проектировщик, кровля, балконы и работа команды'],
  [3, 'Компания выходит в высшую лигу'],
];

const designTables: readonly (readonly [label: string, Readonly<Record<string, DesignOption>>])[] = [
  ['Фасад', facadeOptions],
  ['Форма дома', shapeOptions],
  ['Кровля', crownOptions],
  ['Балконы', balconyOptions],
];

interface Unlock {
  icon: string;
  text: string;
}

/**
 * Everything that opens above one level, up to and including another. Software that comes out only after this `month`
 * of the career says so.
 */
export function unlocksBetween(
  lower: number,
  upper: number,
  skills: readonly Skill[],
  month = Number.POSITIVE_INFINITY,
): Unlock[] {
  const list: Unlock[] = [];
  // The lower bound is excluded, so successive calls for 4 to 5 and 5 to 6 never name the same
  // thing twice. Equal bounds give an empty list.
  const opens = (level: number) => level > lower && level <= upper;
  /** Names among the values are source texts, like the text itself. */
  const add = (level: number, icon: string, text: string, ...names: string[]) => {
    if (!opens(level)) return;
    const values = names.map((name) => translate(name));
    list.push({ icon, text: translate(text, values) });
  };

  for (const [key, name] of Object.entries(sectionNames)) add(sectionLevels[key] ?? 1, '🗂', 'Вкладка «{0}»', name);
  for (const [tier, text] of milestones) add(tierLevels[tier - 1] as number, '📐', text);
  for (const slot of softwareSlots) {
    for (const [key, { name, cost }] of Object.entries(slotProducts(slot))) {
      // Free products are at level 1 from the start and would be no news.
      if (cost === 0) continue;
      // Level and release are independent: a product whose level is reached early is still listed,
      // only with the longer text. Without a `month`, everything counts as released.
      const isOut = releaseMonth(slot, key) <= month;
      const text = isOut ? '{0}, новый софт: {1}' : '{0}, новый софт: {1} (ещё не вышел на рынок)';
      add(softwareUnlockLevel(slot, key), '💻', text, slotNames[slot], name);
    }
  }
  for (const [label, options] of designTables) {
    for (const { name, lv } of Object.values(options)) if (lv) add(lv, '🏙', '{0}: {1}', label, name);
  }
  for (const [key, { name }] of Object.entries(campaigns)) {
    const level = campaignUnlockLevel(key);
    // The tab itself comes with the first milestone.
    const text = complexityTier(level) > 0 ? 'Реклама во вкладке «Продажи»: {0}' : 'Реклама: {0}';
    add(level, '📣', text, name);
  }
  for (const { lvl, name } of officeLevels) if (lvl > 1) add(officeUnlockLevel(lvl), '🏢', 'Переезд: {0}', name);
  for (const [key, { name }] of Object.entries(officeFacilities)) {
    add(facilityUnlockLevel(key), '🛋', 'В офис: {0}', name);
  }
  // Skills share one line instead of one each. Tiers lie four levels apart until the cap of 30, so
  // a single step below it meets one tier at most; tiers count from 0 and are shown from 1.
  const newSkills = skills.filter((skill) => opens(skillUnlockLevel(skill)));
  if (newSkills[0]) {
    const values = [newSkills.length, newSkills[0].tier + 1];
    list.push({ icon: '🎓', text: translate('Навыки компании: {0} шт., ступень {1} в ветках', values) });
  }
  for (const [key, { name }] of Object.entries(trainingCourses)) {
    const level = courseUnlockLevel(key);
    // Courses that cost nothing or very little are clamped to level 1 and stay out of the list,
    // even when `lower` is 0.
    if (level > 1) add(level, '📘', 'Обучение: {0}', name);
  }
  for (const [key, { name }] of Object.entries(perkTable)) {
    add(perkUnlockLevel(key), '⭐', 'Навык сотрудника: {0}', name);
  }
  return list;
}
