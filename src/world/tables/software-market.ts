import type { Slot } from '../../sim/records/software.ts';

/** By "slot:key": the month of the career in which a paid product comes on the market. */
export const releaseMonths: Readonly<Record<string, number>> = {
  'sod:svoy': 0,
  'sod:plandok': 0,
  'sod:orvix': 0,
  'qc:sam': 0,
  'qc:kontur': 0,
  'qc:orvix': 0,
  'id:akto': 0,
  'id:plandok': 0,
  'id:orvix': 0,
  'handover:klyuch': 0,
  'handover:kontur': 0,
  'handover:orvix': 0,
  'ksp:grafik': 0,
  'mobile:foto': 0,
  'ksp:plandok': 5,
  'ksp:orvix': 8,
  'mobile:kontur': 11,
  'mobile:orvix': 13,
  'sod:dokii': 17,
  'ai:iiprorab': 22,
  'ai:dokii': 26,
  'ai:orvix': 30,
  'handover:domoy': 34,
  'qc:tnadzor': 40,
  'sod:tsifra': 46,
  'ksp:tsifra': 50,
  'mobile:tsifra': 56,
  'ai:neiro': 64,
};

interface MarketTarget {
  /** 1: a higher value is better, −1: a lower one. */
  direction: 1 | -1;
  /** What the top vendor moves towards. */
  target: number;
}

/** The parameters that the market improves, and how far. All others stay as a product came out. */
export const marketTargets: Readonly<Record<Slot, Readonly<Record<string, MarketTarget>>>> = {
  sod: {
    approve: { direction: -1, target: 0.6 },
    catchCollisions: { direction: 1, target: 0.7 },
  },
  ksp: {
    delayMult: { direction: -1, target: 0.7 },
  },
  qc: {
    detect: { direction: 1, target: 0.85 },
    dispute: { direction: -1, target: 0.04 },
    punchFind: { direction: 1, target: 0.92 },
  },
  id: {
    missingChance: { direction: -1, target: 0.01 },
  },
  handover: {
    lateFix: { direction: -1, target: 0.55 },
    rating: { direction: 1, target: 0.4 },
  },
  mobile: {
    detect: { direction: 1, target: 0.08 },
    dispute: { direction: -1, target: 0.35 },
    idMult: { direction: -1, target: 0.45 },
  },
  ai: {
    approveMult: { direction: -1, target: 0.75 },
    catchCollisions: { direction: 1, target: 0.22 },
  },
};

/** Chances are those of one month, waits are in months. */
export const marketRates = {
  /** That a product is ready for an update. One of those that are gets it. */
  pUpdate: 0.017,
  /** For each slot: that a product tries to overtake another. */
  pSwap: 0.0035,
  /** Between a product's own change and its next update. */
  cooldown: 12,
  /** Between a release and the first update, and before a product takes part in an overtake. */
  settle: 6,
  /** That the top vendor's answer to a rival makes its product dearer. */
  sxPriceUp: 0.4,
} as const;

/** A company's own system: nobody there has time to improve it. */
export const unchangingProduct = 'sod:svoy';
