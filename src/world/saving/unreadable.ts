import { careerKey, dropCopies } from './copies.ts';

/** The last text that could not be read, for as long as the player wants it. */
const brokenKey = `${careerKey}.broken`;

/** The one of this run of the game, where there was no room for its copy. */
let unreadable: string | undefined;

/** The next save takes the place of a career that could not be read: this copy stays. */
export function keepUnreadable(text: string): void {
  unreadable = text;
  try {
    localStorage.setItem(brokenKey, text);
  } catch {
    // The original is still in its place until the next save.
  }
}

/** The text of a stored career that could not be read, in this run of the game or an earlier one. */
export function unreadableCareer(): string | undefined {
  try {
    return localStorage.getItem(brokenKey) ?? unreadable;
  } catch {
    return unreadable;
  }
}

export async function giveUpUnreadableCareer(): Promise<void> {
  const text = unreadableCareer();
  if (text === undefined) return;
  unreadable = undefined;
  try {
    localStorage.removeItem(brokenKey);
    // The next start would only find it again.
    await dropCopies(text);
  } catch {
    // What cannot be reached cannot be offered either.
  }
}
