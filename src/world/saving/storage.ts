import type { World } from '../records/world.ts';
import { readCareer } from './read.ts';
import { writeCareer } from './write.ts';

/** The one career that the page keeps. */
const careerKey = 'morvane.career';
/** The last text that could not be read, for whoever wants to look into it. */
const brokenKey = `${careerKey}.broken`;

type FailureListener = (error: unknown) => void;

let failureListener: FailureListener | undefined;

/** Whether the storage did what it was last asked for. */
let isWorking = true;

/** The stored career, where it could not be read at the start. */
let unreadable: string | undefined;

/** Another window has saved since: what this one has in memory is older. */
let isTakenOver = false;

/** Names who tells the player that the career is not being kept. */
export function onSaveFailure(listener: FailureListener): void {
  failureListener = listener;
}

/** Whether the page keeps a career: false while the storage is full or closed. */
export const isStorageWorking = (): boolean => isWorking;

/** The text of a stored career that this run of the game could not read. */
export const unreadableCareer = (): string | undefined => unreadable;

/**
 * The game may be open in two windows of one browser. The career belongs to the one that saved it last: the other
 * writes nothing from then on, and `listener` tells its player.
 */
export function onTakeover(listener: () => void): void {
  // Browsers report only what other windows have changed.
  addEventListener('storage', ({ key, newValue }) => {
    if (key !== careerKey || !newValue || isTakenOver) return;
    isTakenOver = true;
    listener();
  });
}

/** Keeps the career. Where that fails the game goes on, and the player is told. */
export function saveCareer(world: World): boolean {
  if (isTakenOver) return false;
  try {
    localStorage.setItem(careerKey, writeCareer(world));
    isWorking = true;
    return true;
  } catch (error) {
    isWorking = false;
    console.error('save failed', error);
    reportFailure(error);
    return false;
  }
}

function reportFailure(error: unknown): void {
  try {
    failureListener?.(error);
  } catch {
    // The career is not saved either way, and the console has the reason.
  }
}

/** The career that was kept; nothing when there is none, or none that can be read. */
export function loadCareer(): World | undefined {
  let text: string | null = null;
  try {
    text = localStorage.getItem(careerKey);
    return text ? readCareer(text) : undefined;
  } catch (error) {
    console.error('load failed', error);
    if (text) keepBroken(text);
    else isWorking = false;
    return undefined;
  }
}

function keepBroken(text: string): void {
  unreadable = text;
  try {
    localStorage.setItem(brokenKey, text);
  } catch {
    // The original is still in its place until the next save.
  }
}

export function deleteCareer(): void {
  try {
    localStorage.removeItem(careerKey);
  } catch {
    // What cannot be reached cannot be loaded either.
  }
}

/** The text of a file to download. */
export const exportCareer = (world: World): string => writeCareer(world);

/** Reads a file. Throws with a message for the player; the career in play and the one that is kept stay as they are. */
export const importCareer = (text: string): World => readCareer(text);
