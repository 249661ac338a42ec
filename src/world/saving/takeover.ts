import { careerKey, isOvertaken } from './copies.ts';

/** Changes when a player wants to go on in another window. */
const claimKey = `${careerKey}.claim`;

/** Another window has saved since: what this one has in memory is older. */
let isTakenOver = false;
let takeoverListener: (() => void) | undefined;

/**
 * The game may be open in two windows of one browser. The career belongs to the one that saved it last: the other
 * writes nothing from then on, and `listener` tells its player. Where the player asks for the career in another window,
 * `saveLast` may still save what has happened here.
 */
export function onTakeover(listener: () => void, saveLast = () => {}): void {
  takeoverListener = listener;
  // Browsers report only what other windows have changed.
  addEventListener('storage', ({ key, newValue }) => {
    if (isCareerElsewhere() || key !== claimKey || !newValue) return;
    saveLast();
    endHere();
    // The answer that the other window waits for.
    localStorage.removeItem(claimKey);
  });
}

export function endHere(): void {
  if (isTakenOver) return;
  isTakenOver = true;
  takeoverListener?.();
}

/** Whether the career goes on in another window. */
export function isCareerElsewhere(): boolean {
  // The other window's message may still be on its way.
  if (isOvertaken()) endHere();
  return isTakenOver;
}

/** In milliseconds. The other window may be gone by now. */
const longestFarewell = 1500;

/** Asks the other window to save for the last time and to stop. Settles when it has. */
export function claimCareer(): Promise<void> {
  return new Promise((resolve) => {
    setTimeout(resolve, longestFarewell);
    addEventListener('storage', ({ key, newValue }) => {
      if (key === claimKey && newValue === null) resolve();
    });
    try {
      localStorage.setItem(claimKey, String(Date.now()));
    } catch {
      // It stops when this window saves.
    }
  });
}
