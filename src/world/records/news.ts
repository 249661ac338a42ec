import type { Rng } from '../../base/random.ts';
import type { HouseClass } from '../../sim/records/plan.ts';
import type { Project } from '../../sim/records/project.ts';
import type { MarketPhase } from './world.ts';

export type NewsKind =
  'reg' | 'market' | 'rival' | 'release' | 'bankrupt' | 'product' | 'staff' | 'skill' | 'lot' | 'digest' | 'review';

export interface NewsSummary {
  kind: NewsKind;
  text: string;
  body?: string;
  impact?: string;
  src?: string;
  mine?: true;
  tone?: string; // "good", "bad" or a neutral word
}

/** Saved. */
export interface NewsItem extends NewsSummary {
  m: number;
  score?: number;
  profit?: number;
  price?: number;
  who?: string;
  city?: string;
  cycle?: MarketPhase; // phase that it announces
  ev?: 'rate' | 'value' | 'build';
  reg?: string;
  product?: string; // "slot:key"
  minor?: true;
  more?: NewsSummary[]; // other news of the same month
  groups?: { k: string; label: string; items: string[] }[]; // half-year digest
  rd?: 1; // read; removed when something is added
}

/** A whole story. `impact` says what it means for the player. */
export type Article = Required<Pick<NewsItem, 'text' | 'body' | 'impact' | 'src'>>;

/** What a poster hands over beside kind and headline. `digest` and `digestText` are not stored. */
export interface NewsOptions extends Partial<Omit<NewsItem, 'm' | 'kind' | 'text' | 'rd'>> {
  digest?: boolean; // true: queue of the digest, false: feed; missing: small news, skills and hires are queued
  digestText?: string; // shorter headline for the queue
}

/** Saved until the next half-year digest. */
export interface DigestEntry {
  m: number;
  kind: NewsKind;
  text: string;
  mine?: true;
  score?: number;
  price?: number;
  who?: string;
  product?: string;
}

/** A finished house. Saved. */
export interface Release {
  m: number;
  who: string;
  dev: string;
  jk: string;
  city: string;
  title: string;
  floors: number;
  cls: HouseClass;
  months: number;
  profit: number;
  revenue: number; // whole millions
  quality: number;
  rating: number;
  score: number;
  overdue: number;
}

export interface QuotedReview {
  text: string;
  stars: number;
}

export interface Review extends QuotedReview {
  tone: string;
  name: string; // who signs
}

/** What the news quote of a rival's finished house. */
export type ReviewMaker = (project: Project, rng: Rng) => QuotedReview | undefined;
