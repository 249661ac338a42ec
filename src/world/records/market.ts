import type { Slot } from '../../sim/records/software.ts';

/** Saved, one for each product. */
export interface MarketRecord {
  ver: string; // "major.minor"
  lvl: number; // number of features
  cost: number;
  params: Record<string, number>;
  feats: string[];
  hist: MarketEvent[]; // 20 at most
  at?: number; // month of its own last change
}

export interface MarketEvent {
  m: number;
  ver: string;
  note: string;
  cost: number;
  kind: string;
  feat?: string;
  over?: string;
}

/** For the screens, never saved. */
export interface ProductCard {
  key: string;
  slot: Slot;
  name: string;
  vendor?: string;
  ver: string;
  cost: number;
  lvl: number;
  maxLvl: number;
  app?: boolean;
  feats: string[];
  featNames: string[];
  hist: MarketEvent[];
  params: Record<string, number>;
  rank?: number;
  of: number;
  isX: boolean;
  free: boolean;
  out: boolean;
  desc?: string;
}
