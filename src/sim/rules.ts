import type { HouseClass, Location, Plan } from './records/plan.ts';
import type { Queue } from './records/project.ts';

/** Money in millions, durations in months, areas in square metres, interest for a year. */
export const CFG = {
  ownFunds: 600,
  deadline: 30, // one queue; each further one adds `deadlinePerQueue`
  basePriceM2: 0.22,
  floorArea: 1000, // one floor of one queue
  buildCostM2: { comfort: 0.13, business: 0.21 } satisfies Record<HouseClass, number>,
  classMult: { comfort: 1, business: 1.45 } satisfies Record<HouseClass, number>,
  baseRate: 0.12,
  monthsPerFloor: 1.15,
  prepMonths: 3,
  finishMonths: 2,
  defectRate: 0.7, // new defects in a month of full work
  fixEarly: 1.5, // one defect while building
  fixLate: 4, // one defect after the keys
  latePenalty: 6, // each month after the deadline
  eventChance: 0.3,
  idRestore: 8, // each month of missing acts
  synergy: 0.05, // for each further product of one vendor
  punchFix: 5, // remarks a month
  punchMax: 5, // months of the punch list
  occupancyMonths: 2,
  claimCost: 2,
  lawsuitCost: 8,
  flatsPerFloor: 4,
  floodCost: 3,
} as const;

/** A queue starts when the one before it has done this share of its own work. */
export const queueOverlap = 0.45;
/** Share of a queue's value that the bank releases when the queue goes into service. */
export const escrowShare = 0.6;
export const deadlinePerQueue = 12;
/** What each further queue takes off the value and adds to the loan rate. */
export const queueValueLoss = 0.07;
export const queueRateAdd = 0.015;

/** What can be put on the price of the flats. */
export const priceSteps = [-0.1, 0, 0.1, 0.2] as const;

/** A company's first house pays this share of the penalty for a late handover. */
export const firstProjectFactor = 0.5;

interface LocationClass {
  name: string;
  /** Factor on the value of a house. */
  mult: number;
  /** Start prices of plots, lowest and highest. */
  price: readonly [number, number];
}

export const locationClasses: Readonly<Record<Location, LocationClass>> = {
  metro: { name: 'у метро', mult: 1.25, price: [320, 420] },
  park: { name: 'у парка', mult: 1.15, price: [260, 340] },
  ordinary: { name: 'обычный район', mult: 1, price: [180, 240] },
  industry: { name: 'у промзоны', mult: 0.85, price: [110, 150] },
};

interface Designer {
  name: string;
  cost: number;
  /** Clashes left in the drawings. */
  collisions: number;
  /** Months added to the preparation. */
  prep: number;
  /** How far quantities may be off. */
  calcErr: number;
}

export const designers: Readonly<Record<Plan['designer'], Designer>> = {
  cheap: { name: 'Недорогое бюро', cost: 15, collisions: 3, prep: 0, calcErr: 0.15 },
  mid: { name: 'Проектный институт', cost: 30, collisions: 2, prep: 1, calcErr: 0.08 },
  bim: { name: 'BIM-бюро', cost: 45, collisions: 0.5, prep: 2, calcErr: 0.03 },
};

interface PlotSide {
  name: string;
  /** Factor on the value of the queue that stands there. */
  mult: number;
  /** Factor on its work. */
  work: number;
}

/** Where a queue of the house faces. The order decides which sides a plot offers first. */
export const plotSides: Readonly<Record<Queue['spot'], PlotSide>> = {
  water: { name: 'у воды', mult: 1.12, work: 1.15 },
  park: { name: 'к парку', mult: 1.06, work: 1.05 },
  corner: { name: 'угловой, с магазинами', mult: 1.04, work: 1.1 },
  yard: { name: 'во двор', mult: 1, work: 1 },
  road: { name: 'у шоссе', mult: 0.93, work: 0.9 },
};
