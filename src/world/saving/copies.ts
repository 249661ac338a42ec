import { type DiskStores, onDisk } from './disk.ts';
import { setAside } from './former-careers.ts';

/** The one career that the page keeps. It stands in the browser's quick storage, and once more on the disk. */
export const careerKey = 'morvane.career';
/**
 * When the career was last written or deleted, in milliseconds: the copy with the higher mark is the newer one. A browser
 * that is ended may have put down the career and not yet its mark, never the other way round. On the disk they are one.
 */
export const markKey = `${careerKey}.mark`;

/** Earlier versions of the game keep here of which text the mark tells. Left behind, it would mislead them. */
const markedKey = `${careerKey}.marked`;

/** Of the career as this window has it. */
let mark = 0;

/** Of everything that this window has read or written itself. What else is on the disk is set aside, not overwritten. */
const knownMarks = new Set([0]);

export const careerMark = (): number => mark;

export function noteMark(value: number): void {
  knownMarks.add(value);
}

export function setMark(value: number): void {
  mark = value;
  noteMark(value);
}

/** For a career that is about to be written: newer than any before, also where somebody has put the clock back. */
export const nextMark = (): void => setMark(Math.max(Date.now(), mark + 1));

/** For a career whose own mark was lost: from now on it is the newest. */
export function renewMark(newest: number): void {
  setMark(Math.max(mark, newest));
  nextMark();
  localStorage.setItem(markKey, String(mark));
}

export function storedMark(): number {
  try {
    return Number(localStorage.getItem(markKey)) || 0;
  } catch {
    return 0;
  }
}

/** Puts the career, or that there is none, into the quick storage. Answers why that failed. */
export function writeQuickly(text: string | undefined): unknown {
  try {
    localStorage.removeItem(markedKey);
    if (text === undefined) localStorage.removeItem(careerKey);
    else localStorage.setItem(careerKey, text);
    // After the career: a mark without it would make an old copy look new.
    localStorage.setItem(markKey, String(mark));
    return undefined;
  } catch (error) {
    return error ?? new Error('The storage refuses.');
  }
}

export function putCopy({ career }: DiskStores, copyMark: number, text: string | undefined): void {
  career.put(copyMark, 'mark');
  if (text === undefined) career.delete('text');
  else career.put(text, 'text');
}

/** Puts the career, or that there is none, on the disk. Answers true where another window's is newer, and stays. */
export async function writeToDisk(text: string | undefined): Promise<boolean> {
  const newMark = mark;
  const isOlder = await onDisk<boolean>((stores, answer) => {
    const { career } = stores;
    const present = career.get('mark');
    present.onsuccess = () => {
      const oldMark = present.result ?? 0;
      if (oldMark > newMark) return answer(true);
      if (knownMarks.has(oldMark)) return putCopy(stores, newMark, text);
      const unseen = career.get('text');
      unseen.onsuccess = () => {
        if (unseen.result) setAside(unseen.result, stores);
        putCopy(stores, newMark, text);
      };
    };
  });
  return isOlder ?? false;
}
