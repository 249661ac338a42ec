import type { CitySize } from '../../sim/records/plan.ts';
import type { MarketPhase, Modifier } from '../records/world.ts';

/** Money in millions, reputation from 0 to 100. */
export const gameConstants = {
  years: 14,
  startCash: 600,
  /** A company with less is bankrupt; purchases must leave this much. */
  bankrupt: 200,
  startRep: 30,
  /** From here on the city sells the player plots at the metro. */
  metroRep: 40,
} as const;

/** With this month a career ends. */
export const careerMonths = 12 * gameConstants.years;

/** Rivals begin with up to this many months of patience, so that they do not all build at once. */
export const rivalStartSpread = 16;

/** Yearly growth, in shares of what a thing cost when the career began. */
export const inflationRates = {
  land: 0.04,
  build: 0.02,
  value: 0.015,
  wage: 0.05,
  /** Each finished house makes the land of its city dearer, up to `heatMax`. */
  heat: 0.06,
  heatMax: 0.6,
  /** What people ask on top when they have gained a star. */
  raise: 0.1,
} as const;

export interface PhaseRow {
  name: string;
  icon: string;
  /** Added to the interest of projects that start in this phase. */
  rate: number;
  /** Shares added to the prices of flats and of newly listed plots. */
  value: number;
  land: number;
  /** Shortest and longest duration in months. */
  len: readonly [number, number];
  tip: string;
}

export const marketPhases: Readonly<Record<MarketPhase, PhaseRow>> = {
  norm: { name: 'Норма', icon: '〰️', rate: 0, value: 0, land: 0, len: [24, 36], tip: 'обычные цены и ставки' },
  boom: {
    name: 'Бум',
    icon: '📈',
    rate: -0.01,
    value: 0.04,
    land: 0.2,
    len: [18, 30],
    tip: 'новые участки дороже на 20%, зато квартиры +4%, а кредит −1 п.п.',
  },
  crisis: {
    name: 'Кризис',
    icon: '📉',
    rate: 0.01,
    value: -0.03,
    land: -0.3,
    len: [12, 24],
    tip: 'новые участки дешевле на 30%, но квартиры −3%, а кредит +1 п.п.',
  },
};

export interface MarketShift {
  /** What it adds to the terms of projects that start in its time: one entry. */
  mod: Omit<Modifier, 'until'>;
  /** Duration in months. */
  len: number;
}

export const marketEvents: readonly MarketShift[] = [
  { mod: { rate: 0.01 }, len: 12 }, // the central bank raises the key rate
  { mod: { rate: -0.01 }, len: 12 }, // and lowers it
  { mod: { value: 0.04 }, len: 12 }, // more subsidised mortgages
  { mod: { value: -0.04 }, len: 12 }, // fewer of them
  { mod: { build: 0.04 }, len: 6 }, // concrete and steel are short
];

/** How likely such an event is in any month. */
export const marketEventChance = 0.05;

interface PlotSupply {
  /** Plots for sale when the career begins. */
  opening: number;
  /** With this many for sale the city puts up no more. */
  most: number;
  /** How likely a further one is in any month. */
  chance: number;
}

export const plotSupply: Readonly<Record<CitySize, PlotSupply>> = {
  big: { opening: 4, most: 5, chance: 0.12 },
  mid: { opening: 3, most: 4, chance: 0.07 },
  small: { opening: 2, most: 3, chance: 0.07 },
};
