import type { Lang } from '../../i18n/language.ts';
import type { Plot } from '../../sim/records/plan.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Slot } from '../../sim/records/software.ts';
import type { Company } from './company.ts';
import type { MarketRecord } from './market.ts';
import type { DigestEntry, NewsItem, Release } from './news.ts';
import type { Rival } from './rival.ts';

export type MarketPhase = 'norm' | 'boom' | 'crisis';

/** The career. Saved whole. */
export interface World {
  v: 2;
  lang?: Lang; // of its texts; missing in older careers
  seed: number; // of the career, never changes
  rs: number; // running state, advances every month
  month: number;
  cities: Record<string, CityEntry>; // in table order
  rivals: Rival[];
  player: Company;
  jk: number; // names of complexes given so far
  regs: RegEntry[];
  mods: Modifier[];
  marketCycle?: { phase: MarketPhase; since: number; until: number; next: MarketPhase | null };
  marketSeed?: number;
  releases: Release[];
  news: NewsItem[]; // oldest first, 200 at most
  newsQ?: DigestEntry[];
  lotDigest?: string[]; // a city id for each plot put up
  soft?: Record<string, MarketRecord>; // "slot:key"
  softQ?: { slot: Slot; at: number }[]; // answers of the top vendor, one a slot at most
  richV25?: 1; // rivals hold their capital
  // written by screens
  rankLog?: { cur: RankEntry; prev?: RankEntry };
  newsSeen?: number; // older careers only: read once, then deleted
}

export interface CityEntry {
  id: string;
  map: Plot[];
  built: Project[];
}

/** A norm on the timetable. Saved; unknown ids are skipped. */
export interface RegEntry {
  id: string;
  ann: number; // month of its announcement
  at: number; // month from which it is in force
}

/** What a market event adds to the terms of new projects. Saved. */
export interface Modifier {
  rate?: number;
  value?: number;
  build?: number;
  until: number; // the first month in which it no longer counts
}

/** The league of a month. Saved. */
export interface RankEntry {
  m: number;
  r: Record<string, number>; // developer id to place, from 0
}
