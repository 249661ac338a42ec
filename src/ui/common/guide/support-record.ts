import { keepStored, readStored } from '../../../base/stored.ts';
import type { SupportKind } from '../screens.ts';

const supportKey = 'morvane.support';

/** Seconds of play so far, at which of them the last invitation was shown, and which kinds have been. */
export interface SupportRecord extends Record<SupportKind, boolean> {
  sec: number;
  last: number;
}

/** So long ago that the first invitation has nothing to wait for. */
const never = -1_000_000_000;

export const newSupportRecord = (): SupportRecord => ({ sec: 0, last: never, timer: false, emo: false, end: false });

const numberOr = (otherwise: number, value: unknown): number => (typeof value === 'number' ? value : otherwise);

/** What earlier runs of the game have counted. */
export function readSupportRecord(): SupportRecord {
  try {
    const stored: { [field in keyof SupportRecord]?: unknown } = JSON.parse(readStored(supportKey) ?? '{}');
    return {
      sec: numberOr(0, stored.sec),
      last: numberOr(never, stored.last),
      timer: stored.timer === true,
      emo: stored.emo === true,
      end: stored.end === true,
    };
  } catch {
    return newSupportRecord();
  }
}

export function keepSupportRecord(record: SupportRecord): void {
  keepStored(supportKey, JSON.stringify(record));
}
