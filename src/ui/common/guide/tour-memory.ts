import { keepStored, readStored } from '../../../base/stored.ts';

const coachKey = 'morvane.coach';

/** 1 for every tour that was seen; `off` once the player wants no tips at all. */
let memory: Record<string, unknown> = {};

/** Reads what earlier runs of the game have shown. */
export function recallTours(): void {
  memory = {};
  try {
    const stored: unknown = JSON.parse(readStored(coachKey) ?? '{}');
    if (stored && typeof stored === 'object') memory = { ...stored };
  } catch {
    // Unreadable: all tips come once more.
  }
}

const keep = () => keepStored(coachKey, JSON.stringify(memory));

export const isTourDue = (key: string): boolean => memory.off !== 1 && memory[key] !== 1;

/** `off` stands for the tips as a whole. */
export function noteTour(key: string): void {
  memory[key] = 1;
  keep();
}

/** Brings all tips back. */
export function forgetTours(): void {
  memory = {};
  keep();
}
