import type { Developer, Project } from '../records/project.ts';

type SomeHouse = Developer | Project | null | undefined;

/** Whether the house is being built: a plot that still waits for its plan doesn't count, nor do keys handed over. */
export const isUnderConstruction = (house: SomeHouse): house is Project =>
  Boolean(house && 'workMonths' in house && house.workMonths > 0 && !house.done);

/** Whether the house is finished, keys and all. */
export const isFinished = (house: SomeHouse): house is Project => Boolean(house && 'done' in house && house.done);
