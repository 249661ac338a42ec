import type { World } from '../records/world.ts';
import {
  careerKey,
  careerMark,
  nextMark,
  noteMark,
  putCopy,
  renewMark,
  setMark,
  storedMark,
  writeQuickly,
  writeToDisk,
} from './copies.ts';
import { hasDisk, isClosedToPage, onDisk } from './disk.ts';
import {
  isFormerAtRisk,
  isFurther,
  keepFormersAgain,
  keepFromLoss,
  listFormerCareers,
  setAside,
} from './former-careers.ts';
import { isPrivateWindow } from './private-window.ts';
import { readCareer } from './read.ts';
import { endHere, isCareerElsewhere } from './takeover.ts';
import { keepUnreadable } from './unreadable.ts';
import { writeCareer } from './write.ts';

type FailureListener = (error: unknown) => void;

let failureListener: FailureListener | undefined;
let turnListener: (() => void) | undefined;

/** Whether the career was kept when that was last tried. */
let isWorking = true;

/** Whether everything that is kept is gone once the window is closed. */
let isPrivate = false;

/** Whether the career in memory has something that is kept nowhere. */
let isAtRisk = false;

/** Tries to keep the career are counted: the answer to an early one may come after that to a later one. */
let tries = 0;
let lastJudged = 0;

/** Settles when it is known how the last save went. */
let lastSave: Promise<boolean> = Promise.resolve(true);

/** Names who tells the player that the career is not being kept. */
export function onSaveFailure(listener: FailureListener): void {
  failureListener = listener;
}

/** Names who shows that careers are kept again, or no longer. */
export function onStorageTurn(listener: () => void): void {
  turnListener = listener;
}

/** Whether the page keeps a career: false while the disk or the browser's storage is full, gone, closed or private. */
export const isStorageWorking = (): boolean => isWorking && !isPrivate;

/** Whether closing the page would lose something. */
export const isCareerAtRisk = (): boolean => (isAtRisk && !isCareerElsewhere()) || isFormerAtRisk();

/** The player has the career as a file. */
export function careerIsInFile(): void {
  isAtRisk = false;
}

/** Takes note of how a try went. */
function judge(attempt: number, failure: unknown): boolean {
  const isKept = failure === undefined;
  if (attempt >= lastJudged) {
    lastJudged = attempt;
    const isTurn = isWorking !== isKept;
    isWorking = isKept;
    if (isTurn) turnListener?.();
  }
  if (!isKept) {
    console.error('save failed', failure);
    reportFailure(failure);
  }
  return isKept;
}

function reportFailure(error: unknown): void {
  try {
    failureListener?.(error);
  } catch {
    // The career is not saved either way, and the console has the reason.
  }
}

/** Tells the player of a private window, where the browser lets the page know. */
export async function noticePrivateWindow(): Promise<void> {
  isPrivate = await isPrivateWindow();
  if (!isPrivate) return;
  turnListener?.();
  reportFailure(new Error('A private window keeps nothing.'));
}

/** In milliseconds. A disk that takes longer counts as one that keeps nothing, until it answers after all. */
const patience = 10_000;

function untilKnown(written: Promise<unknown>, finish: (failure: unknown) => boolean): Promise<boolean> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(finish(new Error('The disk does not answer.'))), patience);
    written.then((failure) => {
      clearTimeout(timer);
      resolve(finish(failure));
    });
  });
}

/** Answers why the career is not on the disk. Where the page may not go there, the quick storage is all there is. */
async function tryDisk(text: string, refusal: unknown): Promise<unknown> {
  try {
    if (await writeToDisk(text)) endHere();
    return undefined;
  } catch (error) {
    return isClosedToPage(error) ? refusal : error;
  }
}

/**
 * Keeps the career. False where the quick storage refuses it; whether it has reached the disk, `careerKept` tells later.
 * Where nothing keeps it the game goes on, and the player is told.
 */
export function saveCareer(world: World): boolean {
  if (isCareerElsewhere()) return false;
  const attempt = ++tries;
  const finish = (failure: unknown): boolean => {
    const isKept = judge(attempt, failure);
    if (attempt === tries) isAtRisk = !isKept;
    if (isKept) keepFormersAgain();
    return isKept;
  };
  let text: string;
  try {
    text = writeCareer(world);
  } catch (error) {
    lastSave = Promise.resolve(finish(error));
    return false;
  }
  nextMark();
  const refusal = writeQuickly(text);
  lastSave = hasDisk() ? untilKnown(tryDisk(text, refusal), finish) : Promise.resolve(finish(refusal));
  return refusal === undefined;
}

/** Whether the career is on the disk as it was last saved. */
export const careerKept = (): Promise<boolean> => lastSave;

/** Whether the quick storage held a career that could not be read. */
let isUnreadable = false;

/** The career that was kept; nothing when there is none, or none that can be read. */
export function loadCareer(): World | undefined {
  let text: string | null = null;
  try {
    text = localStorage.getItem(careerKey);
    setMark(storedMark());
    return text ? readCareer(text) : undefined;
  } catch (error) {
    console.error('load failed', error);
    isUnreadable = text !== null;
    if (text) keepUnreadable(text);
    else isWorking = false;
    return undefined;
  }
}

/** What the disk has in place of the career that was loaded. Without a text the career was deleted. */
export interface DiskCopy {
  mark: number;
  text?: string;
}

/**
 * Compares the loaded career with the one on the disk, once at the start. Answers the one on the disk where it is newer:
 * then the browser was ended before its quick storage got there. Otherwise writes the loaded one down, which also shows
 * whether the disk takes it.
 */
export async function compareWithDisk(): Promise<DiskCopy | undefined> {
  if (!hasDisk()) return undefined;
  const attempt = ++tries;
  const loaded = careerMark();
  let text: string | undefined;
  let isCopyLost = false;
  try {
    text = localStorage.getItem(careerKey) ?? undefined;
    const copy = await onDisk<DiskCopy>((stores, answer) => {
      const { career } = stores;
      listFormerCareers(stores);
      const present = career.get('mark');
      const stored = career.get('text');
      // A long text lies in a file of its own, which may be deleted. Its mark stands in nobody's way any more.
      stored.onerror = () => {
        isCopyLost = stored.error?.name === 'NotReadableError';
        if (isCopyLost) setMark(Math.max(careerMark(), present.result ?? 0));
      };
      stored.onsuccess = () => {
        const mark = present.result ?? 0;
        const found: string | undefined = stored.result;
        if (mark > loaded && text && found && isFurther(text, found)) {
          // The browser was ended between the career and its mark: the career itself knows better.
          renewMark(mark);
          setAside(found, stores);
          putCopy(stores, careerMark(), text);
          return;
        }
        if (mark <= loaded && !isUnreadable) {
          noteMark(mark);
          if (found) keepFromLoss(found, text, stores);
          putCopy(stores, loaded, text);
          return;
        }
        // There is nothing new to write, but the disk has to show that it takes something.
        career.put(mark, 'mark');
        if (text && !isUnreadable) keepFromLoss(text, found, stores);
        if (mark > loaded || found) answer({ mark, text: found });
      };
    });
    judge(attempt, undefined);
    return copy;
  } catch (error) {
    if (isCopyLost && text && !isUnreadable) judge(attempt, await tryDisk(text, error));
    else if (!isClosedToPage(error)) judge(attempt, error);
    return undefined;
  }
}

/** Goes on with the copy from the disk. Nothing where it can't be read: then all is as it was. */
export function takeFromDisk({ mark, text }: DiskCopy): { career?: World } | undefined {
  try {
    const career = text === undefined ? undefined : readCareer(text);
    noteMark(mark);
    setMark(Math.max(careerMark(), mark));
    writeQuickly(text);
    return { career };
  } catch (error) {
    console.error('load failed', error);
    return undefined;
  }
}

export function deleteCareer(): void {
  nextMark();
  writeQuickly(undefined);
  if (!hasDisk()) return;
  writeToDisk(undefined).catch(() => {
    // What cannot be reached cannot be loaded either.
  });
}

/** The text of a file to download. */
export const exportCareer = (world: World): string => writeCareer(world);

/** Reads a file. Throws with a message for the player; the career in play and the one that is kept stay as they are. */
export const importCareer = (text: string): World => readCareer(text);
