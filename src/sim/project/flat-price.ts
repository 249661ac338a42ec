import { clamp, roundHalfUp } from '../../base/numbers.ts';
import type { HouseClass, Plot } from '../records/plan.ts';
import type { Project } from '../records/project.ts';
import { CFG, locationClasses } from '../rules.ts';

/** What all flats of a house together are worth on the market, whatever the buyers make of it. */
export const marketValue = (area: number, { loc, cityMult = 1 }: Plot, cls: HouseClass, valueMult: number): number =>
  area * CFG.basePriceM2 * locationClasses[loc].mult * cityMult * CFG.classMult[cls] * valueMult;

/** What a square metre sells for at the market's price, in thousands. */
export const basePricePerM2 = (plot: Plot, cls: HouseClass = 'comfort'): number =>
  roundHalfUp(1000 * marketValue(1, plot, cls, 1));

/** What a price step brings in all: buyers turn away from a dear house, the sooner the worse it is. */
export function priceResponse(premium: number, score: number): number {
  const elasticity = clamp(3 - 0.35 * score, 0.1, 2.5);
  return (1 + premium) * Math.max(0.5, 1 - elasticity * premium);
}

/** What the buyers' score does to the value of the house. */
export const scoreValueFactor = (score: number): number => 0.88 + 0.025 * score;

/** What advertising does to the value of the house. */
export const marketingFactor = (project: Pick<Project, 'mkt'>): number => 1 + Math.min(0.03, 0.001 * project.mkt);
