import { type DiskStores, onDisk } from './disk.ts';
import { findFormerCareers, keepFormer, keepUntold, listFormerCareers } from './former-careers.ts';

/**
 * The one career that the page keeps. It stands in the browser's quick storage, and once more on the disk. Either copy
 * may be behind, or gone: the later one goes on.
 */
export const careerKey = 'morvane.career';

/** A career as it was saved, and when, in milliseconds. Without a text it was given up. */
export interface Copy {
  at: number;
  text?: string;
}

/** In the quick storage the text begins with its time: whatever ends the browser can't part the two. */
const head = /^\{"saved":(\d+),/;

/** The time of what has no text to tell it: a career that was given up, or that an earlier version of the game has saved. */
const timeKey = `${careerKey}.mark`;

/** The time of the latest copy that this window has read or written. */
let latest = 0;

export function noteTime(at: number): void {
  latest = Math.max(latest, at);
}

/** Later than any before, also where somebody has put the clock back. */
export function nextTime(): number {
  noteTime(Math.max(Date.now(), latest + 1));
  return latest;
}

export function quickCopy(): Copy {
  const stored = localStorage.getItem(careerKey) ?? undefined;
  const time = stored && head.exec(stored)?.[1];
  return {
    at: Math.max(Number(time) || 0, Number(localStorage.getItem(timeKey)) || 0),
    text: stored?.replace(head, '{'),
  };
}

/** Whether another window has saved, after all that this one knows. */
export function isOvertaken(): boolean {
  try {
    return quickCopy().at > latest;
  } catch {
    return false;
  }
}

/** Answers why that failed. The later copy stays. */
export function writeQuickly({ at, text }: Copy): unknown {
  try {
    if (quickCopy().at >= at) return undefined;
    if (text !== undefined) {
      localStorage.setItem(careerKey, text.replace('{', `{"saved":${at},`));
    } else {
      localStorage.removeItem(careerKey);
      // After the career: that would take the time for its own.
      localStorage.setItem(timeKey, String(at));
    }
    return undefined;
  } catch (error) {
    return error ?? new Error('The storage refuses.');
  }
}

/** Of the copy that this window has put on the disk. What else is found there is set aside, not overwritten. */
let ownTime: number | undefined;

/** Of the copy of a company that makes way, but has found no room among the former ones yet. */
let leavingTime: number | undefined;

/** From now on the copy on the disk is overwritten only together with putting it among the former companies. */
export function keepLeavingCompany(): void {
  leavingTime ??= ownTime;
  // No copy has this time, and a save that is still on its way has an earlier one.
  ownTime = nextTime();
}

/** Together with its time: left behind, that would say that the career was given up. */
function clearCopy({ career }: DiskStores): void {
  career.delete('mark');
  career.delete('text');
}

export async function diskCopy(): Promise<Copy> {
  const copy: Copy = { at: 0 };
  let isLost = false;
  try {
    await onDisk((stores) => {
      listFormerCareers(stores);
      const { career } = stores;
      const time = career.get('mark');
      time.onsuccess = () => {
        copy.at = time.result ?? 0;
      };
      const text = career.get('text');
      text.onsuccess = () => {
        copy.text = text.result;
      };
      // A long text lies in a file of its own, which may be deleted.
      text.onerror = () => {
        isLost = text.error?.name === 'NotReadableError';
      };
    }, 'readonly');
  } catch (error) {
    if (!isLost) throw error;
    // Whatever asks for the text undoes all that is done with it.
    await onDisk(clearCopy);
    return { at: 0 };
  }
  noteTime(copy.at);
  return copy;
}

/** Deletes a text wherever it still stands. */
export async function dropCopies(text: string): Promise<void> {
  if (quickCopy().text === text) {
    localStorage.removeItem(careerKey);
    localStorage.removeItem(timeKey);
  }
  await onDisk((stores) => {
    const present = stores.career.get('text');
    present.onsuccess = () => {
      if (present.result === text) clearCopy(stores);
    };
  });
}

/** What is done on the disk together with something else. */
export type Deed = (stores: DiskStores) => void;

/**
 * Does `alongside` and puts the copy on the disk, all of it or nothing. Answers true where the copy of another window is
 * later: that one stays.
 */
export async function writeToDisk(copy: Copy, alongside?: Deed): Promise<boolean> {
  const { at, text } = copy;
  const isElsewhere = await onDisk<boolean>((stores, answer) => {
    const { career } = stores;
    alongside?.(stores);
    const put = () => {
      career.put(at, 'mark');
      if (text === undefined) career.delete('text');
      else career.put(text, 'text');
    };
    const present = career.get('mark');
    present.onsuccess = () => {
      const found = present.result ?? 0;
      // Later than this copy, but known: it could not be read, or this window has saved again since.
      if (found > at) return answer(found > latest);
      if (found === ownTime) return put();
      const other = career.get('text');
      other.onsuccess = () => {
        if (found === leavingTime && other.result !== undefined) keepFormer(stores, other.result);
        else keepUntold(stores, other.result, text);
        put();
      };
    };
  });
  if (isElsewhere) return true;
  const hasLeft = leavingTime !== undefined && at > (ownTime ?? 0);
  ownTime = Math.max(at, ownTime ?? 0);
  if (hasLeft) {
    leavingTime = undefined;
    await findFormerCareers();
  }
  return false;
}
