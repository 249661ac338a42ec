/*
 * Takes figures from a world as one flat record and turns rows of such records into aligned text.
 * The titles and the figures of the table both come from one list of columns, so a column is added
 * or widened in one place. The spread of a figure over many careers is worked out apart from this,
 * from plain numbers, but shares the same way of writing amounts.
 */
import { companyLevel } from '../../src/world/company/levels.ts';
import { companyValueTotal, valueLeague } from '../../src/world/league.ts';
import type { MarketPhase, World } from '../../src/world/records/world.ts';

/** Where a career stands at the end of a year. */
export interface YearEnd {
  month: number;
  cash: number;
  value: number;
  level: number;
  reputation: number;
  staff: number;
  houses: number;
  place: number;
  /** The most valuable of the other companies. */
  rival: { name: string; value: number };
  rivalsHouses: number;
  /** Rivals that have gone bankrupt so far. */
  bankrupt: number;
  phase: MarketPhase;
}

export function yearEnd(world: World): YearEnd {
  const { player, rivals, month, releases, marketCycle } = world;
  const league = valueLeague(world);
  // findIndex counts from 0 and gives -1 when no entry is the player's, so after the 1 added below
  // first place reads 1 and a missing player 0.
  const place = league.findIndex(({ me }) => me);
  // The first entry that is not the player's, so this relies on the order in which valueLeague
  // returns the companies.
  const rival = league.find(({ me }) => !me);
  return {
    month,
    cash: player.cash,
    value: companyValueTotal(world),
    level: companyLevel(world),
    reputation: player.rep,
    staff: player.staff.length,
    houses: player.history.length,
    place: place + 1,
    rival: { name: rival?.name ?? '', value: rival?.value ?? 0 },
    rivalsHouses: releases.length - player.history.length,
    bankrupt: rivals.filter(({ out }) => out).length,
    phase: marketCycle?.phase ?? 'norm',
  };
}

/**
 * Rounds to whole numbers with English thousands separators and a true minus sign: -1234.4 becomes
 * −1,234.
 */
const millions = (amount: number) => Math.round(amount).toLocaleString('en').replace('-', '−');

type Column = [title: string, width: number, show: (year: YearEnd) => string | number];

/**
 * Widths include the gap to the column before. Month 12 still counts as year 1, month 13 as year
 * 2.
 */
const columns: readonly Column[] = [
  ['year', 4, ({ month }) => Math.ceil(month / 12)],
  ['cash', 9, ({ cash }) => millions(cash)],
  ['value', 9, ({ value }) => millions(value)],
  ['level', 7, ({ level }) => level],
  ['rep', 5, ({ reputation }) => Math.round(reputation)],
  ['staff', 7, ({ staff }) => staff],
  ['houses', 8, ({ houses }) => houses],
  ['place', 7, ({ place }) => place],
  ['rivals', 8, ({ rivalsHouses }) => rivalsHouses],
  ['gone', 6, ({ bankrupt }) => bankrupt || ''],
  ['market', 8, ({ phase }) => (phase === 'norm' ? '' : phase)],
];

/**
 * Padding never cuts, so a cell wider than its column pushes the rest of its line to the right.
 */
const line = (cells: readonly (string | number)[]) =>
  cells.map((cell, i) => String(cell).padStart(columns[i]?.[1] ?? 0)).join('');

/** The years one below the other, with the strongest rival at the end of each line. */
export const curveTable = (years: readonly YearEnd[]): string =>
  [
    `${line(columns.map(([title]) => title))}  strongest rival`,
    ...years.map((year) => {
      const { name, value } = year.rival;
      return `${line(columns.map(([, , show]) => show(year)))}  ${name} ${millions(value)}`;
    }),
  ].join('\n');

/** Each figure's middle over many careers, with the tenth from below and from above. */
export function spreadOf(figures: readonly number[]): string {
  const sorted = figures.toSorted((a, b) => a - b);
  // Takes the nearest existing figure and does not interpolate: of 11 figures, a share of 0.1
  // gives index 1, the second smallest. An empty list gives 0.
  const at = (share: number) => millions(sorted[Math.round(share * (sorted.length - 1))] ?? 0);
  return `${at(0.5).padStart(8)}  (${at(0.1)} … ${at(0.9)})`;
}
