import { mod } from '../../base/numbers.ts';
import { translate } from '../../i18n/translate.ts';
import { frameName } from '../../sim/stages.ts';
import type { PhotoItem } from '../../world/records/company.ts';
import type { ScreenContext } from './context.ts';

/** In place of a floor: what was found while there was none. */
export const belowGround = 0;

export const belowGroundName = (): string => translate('подземная часть');

/** What supervision has found, oldest first. A remark from before the frame lies below ground. */
export function siteRemarks({ G }: Pick<ScreenContext, 'G'>): readonly PhotoItem[] {
  const { ph, kspFact } = G;
  const frameStart = kspFact ? (kspFact[frameName]?.a ?? Number.POSITIVE_INFINITY) : -1;
  return (ph?.items ?? []).map((item) => (item.fl === 1 && item.m <= frameStart ? { ...item, fl: belowGround } : item));
}

/** The month of the year, 1 to 12, of a month of the project. */
export const calendarMonth = ({ now, p }: Pick<ScreenContext, 'now' | 'p'>, month: number): number =>
  mod(now - p.month + month, 12) + 1;

/** How many remarks are in which state. */
export function remarkCounts(remarks: readonly PhotoItem[]): Readonly<Record<PhotoItem['st'], number>> {
  const count = (status: PhotoItem['st']) => remarks.filter(({ st }) => st === status).length;
  return { open: count('open'), done: count('done'), disp: count('disp') };
}

/** "fl. 3" */
export const floorLabel = (floor: number): string =>
  floor === belowGround ? belowGroundName() : translate('эт. {0}', [floor]);
