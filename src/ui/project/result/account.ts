import { roundHalfUp } from '../../../base/numbers.ts';
import type { Project } from '../../../sim/records/project.ts';
import type { Settlement } from '../../../world/records/company.ts';

export interface Account {
  before: number;
  profit: number;
  unsold: number;
  earlier: number;
  repaid: number;
  now: number;
}

/** The company's money before the house and after it, in whole millions that add up as they are shown. */
export function accountOf({ profit = 0 }: Project, { cashNow, tail, earlier, repaid }: Settlement): Account {
  const before = roundHalfUp(cashNow - profit + tail - earlier + repaid);
  const [gain, income] = [roundHalfUp(profit), roundHalfUp(earlier)];
  const unsold = before + gain + income - repaid - cashNow;
  return { before, profit: gain, unsold, earlier: income, repaid, now: cashNow };
}
