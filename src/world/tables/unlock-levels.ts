import type { Slot } from '../../sim/records/software.ts';

/** No company gets beyond this level. */
export const topCompanyLevel = 32;

/** Levels at which the game itself grows more complex. */
export const tierLevels: readonly number[] = [4, 8, 14];

/** Sections of the headquarters that a new company does not have yet. */
export const sectionLevels: Readonly<Record<string, number> & { regs: number }> = { skills: 2, soft: 2, regs: 4 };

/** Level of a slot's first product; the top vendor's products have levels of their own. */
export const slotLevels: Readonly<Record<Slot, number>> = {
  sod: 2,
  qc: 2,
  id: 3,
  handover: 3,
  ksp: 6,
  mobile: 7,
  ai: 12,
};

export const topVendorSlotLevels: Readonly<Record<Slot, number>> = {
  sod: 4,
  qc: 4,
  id: 5,
  handover: 5,
  ksp: 8,
  mobile: 9,
  ai: 14,
};

export const campaignLevels: Readonly<Record<string, number>> = {
  posts: 1,
  reels: 3,
  target: 6,
  outdoor: 10,
  tv: 15,
  fest: 20,
};

/** Company level for each office level. */
export const officeLevelUnlocks: Readonly<Record<number, number>> = { 1: 1, 2: 3, 3: 6, 4: 10, 5: 15, 6: 20, 7: 26 };

/** What a slot is called when one of its products opens. */
export const slotNames: Readonly<Record<Slot, string>> = {
  sod: 'СОД',
  qc: 'Стройконтроль',
  id: 'ИД',
  handover: 'Передача',
  ksp: 'КСП',
  mobile: 'Мониторинг',
  ai: 'ИИ',
};
