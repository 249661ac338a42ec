import type { World } from '../records/world.ts';
import { readCareer } from './read.ts';
import { writeCareer } from './write.ts';

/** The one career that the page keeps. */
const careerKey = 'morvane.career';
/** The last text that could not be read, for whoever wants to look into it. */
const brokenKey = `${careerKey}.broken`;

type FailureListener = (error: unknown) => void;

let failureListener: FailureListener | undefined;

/** Names who tells the player that the career is not being kept. */
export function onSaveFailure(listener: FailureListener): void {
  failureListener = listener;
}

/** Keeps the career. Where that fails the game goes on, and the player is told. */
export function saveCareer(world: World): boolean {
  try {
    localStorage.setItem(careerKey, writeCareer(world));
    return true;
  } catch (error) {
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
    return undefined;
  }
}

function keepBroken(text: string): void {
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
