import { sum } from '../../base/numbers.ts';
import type { Offer, Plan, Plot, ProjectOptions } from '../records/plan.ts';
import type { Slot } from '../records/software.ts';
import { CFG } from '../rules.ts';
import { productRow } from '../software/catalogue.ts';
import { softwareSlots } from '../software/products.ts';
import { designCombo } from './design.ts';

/** How much of a city's price level the cost of building follows. */
const cityCostShare = 0.6;

/** What is paid before the first month, by category. */
export function upfrontCosts(
  plotPrice: number,
  plan: Plan,
  designer: { cost: number },
  options: ProjectOptions,
): Record<string, number> {
  const toolCost = options.toolCost ?? ((slot: Slot, key: string) => productRow(slot, key).cost);
  const costs: Record<string, number> = {
    plot: plotPrice,
    design: options.designerCost?.(plan.designer) ?? designer.cost,
    tools: sum(softwareSlots.map((slot) => toolCost(slot, plan.tools[slot]))),
  };
  if (options.regFine) costs.regs = options.regFine;
  return costs;
}

/** What the contractor is paid while the house rises, as planned. */
export const constructionCost = (
  plan: Plan,
  { cityMult = 1 }: Plot,
  area: number,
  { priceMult }: Offer,
  { buildCostMult = 1 }: ProjectOptions,
): number =>
  designCombo(plan).cost *
  area *
  CFG.buildCostM2[plan.cls] *
  priceMult *
  buildCostMult *
  (1 + cityCostShare * (cityMult - 1));
