/*
 * Supplies the plain house that the tests start from, with neutral parts that a test overrides one
 * by one. The makers return a new plot or plan on each call, so what one test writes does not
 * reach another.
 */
import { createProject, newDeveloper } from '../../src/sim/project/create.ts';
import type { Offer, Plan, Plot, ProjectOptions } from '../../src/sim/records/plan.ts';
import type { Project } from '../../src/sim/records/project.ts';
import { defaultStack } from '../../src/sim/software/catalogue.ts';

export const plainOffer: Offer = {
  name: 'ГП',
  priceMult: 1,
  months: 1,
  subRisk: 1,
  subs: '',
  trait: 'solid',
};

export const plainPlot = (plot: Partial<Plot> = {}): Plot => ({
  id: 0,
  x: 0,
  y: 0,
  loc: 'ordinary',
  startPrice: 200,
  maxFloors: 16,
  owner: null,
  ...plot,
});

export const plainPlan = (plan: Partial<Plan> = {}): Plan => ({
  cls: 'comfort',
  floors: 12,
  designer: 'mid',
  gpIndex: 0,
  tools: { ...defaultStack },
  style: 'duo',
  arch: 'bar',
  ...plan,
});

interface Sample {
  id?: string;
  plot?: Partial<Plot>;
  plan?: Partial<Plan>;
  offer?: Partial<Offer>;
  options?: ProjectOptions;
}

/** A house without any surprise in it: 12 floors, one queue, every factor 1, on a plot bought for 200. */
export function sampleHouse({ id = 'p', plot, plan, offer, options }: Sample = {}): Project {
  // The price paid stays 200 even if a test changes startPrice.
  const developer = { ...newDeveloper(id, 'Проба'), plot: plainPlot(plot), plotPrice: 200 };
  return createProject(developer, plainPlan(plan), [{ ...plainOffer, ...offer }], options);
}
