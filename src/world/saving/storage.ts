import type { World } from '../records/world.ts';
import { type Copy, type Deed, diskCopy, nextTime, noteTime, quickCopy, writeQuickly, writeToDisk } from './copies.ts';
import { hasDisk, isClosedToPage } from './disk.ts';
import { findFormerCareers, keepFormer, keepUntold } from './former-careers.ts';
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

/** Whether the disk may have a later career, which could not be read at the start. */
let isLastUnknown = false;

/** While it is not known which career is the last one, nothing happens that could be saved. */
let isUndecided = false;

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

export const isLastCareerUnknown = (): boolean => isLastUnknown;

/** Whether closing the page would lose something. */
export const isCareerAtRisk = (): boolean => isAtRisk && !isCareerElsewhere();

/** The player has the career as a file. */
export function careerIsInFile(): void {
  isAtRisk = false;
}

function noteWorking(isKept: boolean): void {
  const isTurn = isWorking !== isKept;
  isWorking = isKept;
  if (isTurn) turnListener?.();
}

/** Takes note of how a try to keep the career went. */
function judge(failure: unknown): boolean {
  const isKept = failure === undefined;
  if (isKept) isLastUnknown = false;
  noteWorking(isKept);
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

function inTime<T>(work: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('The disk does not answer.')), patience);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** Answers why the copy is not on the disk. Where the page may not go there, the quick storage is all there is. */
async function tryDisk(copy: Copy, refusal?: unknown, alongside?: Deed): Promise<unknown> {
  try {
    if (await writeToDisk(copy, alongside)) endHere();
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
  if (isUndecided) return true;
  const finish = (failure: unknown): boolean => {
    const isKept = judge(failure);
    isAtRisk = !isKept;
    return isKept;
  };
  let copy: Copy;
  try {
    copy = { at: nextTime(), text: writeCareer(world) };
  } catch (error) {
    lastSave = Promise.resolve(finish(error));
    return false;
  }
  const refusal = writeQuickly(copy);
  if (hasDisk()) {
    const written = tryDisk(copy, refusal);
    lastSave = inTime(written).then(finish, (silence) => {
      void written.then(finish);
      return finish(silence);
    });
  } else {
    lastSave = Promise.resolve(finish(refusal));
  }
  return refusal === undefined;
}

/** Whether the career is on the disk as it was last saved. */
export const careerKept = (): Promise<boolean> => lastSave;

/** The copies that the start has found: the one in the quick storage, and soon the one on the disk. */
let quick: Copy = { at: 0 };
let disk: Promise<Copy> | undefined;

/** Makes a career of a copy. Nothing where it can't be read: then its text is kept for the player. */
function open({ text }: Copy): { career?: World } | undefined {
  try {
    return { career: text ? readCareer(text) : undefined };
  } catch (error) {
    console.error('load failed', error);
    keepUnreadable(text ?? '');
    return undefined;
  }
}

/** The career that the quick storage has kept; nothing when there is none, or none that can be read. */
export function loadCareer(): World | undefined {
  if (hasDisk()) disk = diskCopy();
  disk?.catch(() => {}); // `findLastCareer` hears of it.
  try {
    quick = quickCopy();
    noteTime(quick.at);
  } catch (error) {
    console.error('load failed', error);
    isWorking = false;
  }
  const opened = open(quick);
  if (!opened) quick = { at: 0 };
  return opened?.career;
}

/**
 * Finds out, once at the start, which copy of the career is the last one. Answers that of the disk where it is later than
 * the one that was loaded: then the browser was ended before its quick storage got there.
 */
export async function findLastCareer(): Promise<{ career?: World } | undefined> {
  if (!disk) return undefined;
  isUndecided = true;
  try {
    const last = await inTime(disk);
    const later = last.at > quick.at ? open(last) : undefined;
    // Written down in both places, the copy that goes on also shows whether the disk takes it.
    const copy = later ? last : quick;
    const { text } = quick;
    const before = lastSave;
    void tryDisk(copy, undefined, (stores) => keepUntold(stores, text, copy.text)).then((failure) => {
      if (failure === undefined) writeQuickly(copy);
      // A save since then knows better.
      if (lastSave === before) judge(failure);
    });
    return later;
  } catch (error) {
    isLastUnknown = !isClosedToPage(error);
    if (isLastUnknown) judge(error);
    return undefined;
  } finally {
    isUndecided = false;
  }
}

/**
 * Puts another career in place of this one, or none, and this one among the former ones: both or neither. Answers
 * whether the disk has taken them.
 */
export async function replaceCareer(career: World, next?: World): Promise<boolean> {
  if (isCareerElsewhere()) return true;
  const text = writeCareer(career);
  const copy = { at: nextTime(), text: next && writeCareer(next) };
  isUndecided = true;
  try {
    await inTime(writeToDisk(copy, (stores) => keepFormer(stores, text)));
    writeQuickly(copy);
    judge(undefined);
    isAtRisk = false;
    await inTime(findFormerCareers()).catch(() => {});
    return true;
  } catch (error) {
    console.warn('The company has not been replaced', error);
    // The next one is kept only once this one has found room.
    if (!isClosedToPage(error)) noteWorking(false);
    return false;
  } finally {
    isUndecided = false;
  }
}

export function deleteCareer(): void {
  const copy = { at: nextTime() };
  writeQuickly(copy);
  if (!hasDisk()) return;
  writeToDisk(copy).catch(() => {
    // What cannot be reached cannot be loaded either.
  });
}

/** The text of a file to download. */
export const exportCareer = (world: World): string => writeCareer(world);

/** Reads a file. Throws with a message for the player; the career in play and the one that is kept stay as they are. */
export const importCareer = (text: string): World => readCareer(text);
