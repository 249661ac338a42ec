import { mod, toTenths } from '../base/numbers.ts';
import type { Project, Season } from './records/project.ts';

interface SeasonRow {
  name: string;
  icon: string;
  /** Calendar months, 0 for January. */
  months: readonly number[];
}

export const seasons: Readonly<Record<Season, SeasonRow>> = {
  winter: { name: 'Зима', icon: '❄', months: [11, 0, 1] },
  spring: { name: 'Весна', icon: '🌧', months: [2, 3] },
  summer: { name: 'Лето', icon: '☀', months: [4, 5, 6, 7] },
  autumn: { name: 'Осень', icon: '🍂', months: [8, 9, 10] },
};

/** Share of a normal month's work, by stage from pit to landscaping. */
export const seasonProductivity: Readonly<Record<Season, readonly number[]>> = {
  winter: [0.6, 0.65, 0.7, 0.9, 0.8, 0.25],
  spring: [0.8, 0.9, 1, 1, 0.95, 0.95],
  summer: [1.1, 1.1, 1.1, 1.05, 1.1, 1.15],
  autumn: [0.95, 1, 1, 1, 0.9, 0.8],
};

/** The same for a winter with heated concrete: pit, foundation and frame. The later stages need no heating. */
export const heatedProductivity: readonly number[] = [0.85, 0.9, 0.92];

/** So many times the usual defects come of concrete that freezes. */
export const coldDefects = 1.5;

const seasonOfMonth = Array.from(
  { length: 12 },
  (_, month) => (Object.keys(seasons) as Season[]).find((season) => seasons[season].months.includes(month)) as Season,
);

export const seasonOf = (calendarMonth: number): Season => seasonOfMonth[calendarMonth] as Season;

/** The month of the year in which the project stands, 0 to 11. */
export const calendarMonth = (project: Pick<Project, 'cal0' | 'month'>): number =>
  mod(project.cal0 + project.month, 12);

/** The season as the site feels it: where winters are warm it rains in them. */
export function siteSeason(project: Pick<Project, 'cal0' | 'month' | 'warm'>): Season {
  const season = seasonOf(calendarMonth(project));
  return project.warm && season === 'winter' ? 'spring' : season;
}

const heatingShare = 0.004;

/** What a month of heating the concrete costs, to a tenth of a million. */
export const heatingCost = (project: Pick<Project, 'buildCost'>): number => toTenths(project.buildCost * heatingShare);
