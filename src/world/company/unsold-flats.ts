import type { Company } from '../records/company.ts';

/** Millions that the last flats of finished houses still have to bring. */
export const pendingTailSales = ({ tails = [] }: Pick<Company, 'tails'>): number =>
  tails.reduce((sum, { left }) => sum + left, 0);
