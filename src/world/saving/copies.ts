import { hashString } from '../../base/hash.ts';
import { type DiskStores, onDisk } from './disk.ts';
import { setAside } from './former-careers.ts';

/** The one career that the page keeps. It stands in the browser's quick storage, and once more on the disk. */
export const careerKey = 'morvane.career';
/** When the career was last written or deleted, in milliseconds: the copy with the higher mark is the newer one. */
export const markKey = `${careerKey}.mark`;

/** Of which text the mark tells. Earlier versions of the game write the career alone. */
const markedKey = `${careerKey}.marked`;

/** Month and money of a career stand at its beginning. */
const beginningOf = (text: string): string => `${text.length}.${hashString(text.slice(0, 1000))}`;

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

export function storedMark(): number {
  try {
    return Number(localStorage.getItem(markKey)) || 0;
  } catch {
    return 0;
  }
}

/**
 * Takes over the mark of the career that was found in the quick storage. Where an earlier version has written it since,
 * nothing is newer.
 */
export function readMark(text: string | null): void {
  const marked = localStorage.getItem(markedKey);
  setMark(storedMark());
  if (text && marked !== null && marked !== beginningOf(text)) nextMark();
}

/** Puts the career, or that there is none, into the quick storage. Answers why that failed. */
export function writeQuickly(text: string | undefined): unknown {
  try {
    if (text === undefined) localStorage.removeItem(careerKey);
    else localStorage.setItem(careerKey, text);
    // After the career: a mark without it would make an old copy look new.
    localStorage.setItem(markedKey, text === undefined ? '' : beginningOf(text));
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
