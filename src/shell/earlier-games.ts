import { cpSync, existsSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { earlierFolder, isFull } from './profile.ts';
import { takeLock } from './single-instance.ts';

/** All of the game's in a browser's profile. The rest is the browser's own, and may be too new for another one. */
const storages = ['Local Storage', 'IndexedDB'];

/** All of it or nothing. The original stays: Ubuntu's Chromium takes its folder along when it is removed. */
function copyGames(from: string, to: string): void {
  const unfinished = join(to, 'Default.new');
  try {
    rmSync(unfinished, { recursive: true, force: true });
    for (const name of storages) {
      const storage = join(from, 'Default', name);
      if (existsSync(storage)) cpSync(storage, join(unfinished, name), { recursive: true });
    }
    renameSync(unfinished, join(to, 'Default'));
  } catch (error) {
    rmSync(unfinished, { recursive: true, force: true });
    // Without them the game would begin a profile of its own, and never look for them again.
    if (isFull(error)) throw new Error(`There is no room in ${to} for the saved games of ${from}. Make some first.`);
    const reason = error instanceof Error ? error.message : error;
    console.error(`The game begins without what is saved in ${from}: it can't be copied to ${to} (${reason}).`);
  }
}

/**
 * Fills a new profile with the games that another browser has saved elsewhere. Answers false where a window is still open
 * with them: that one comes forward instead.
 */
export async function fetchEarlierGames(profile: string): Promise<boolean> {
  const earlier = earlierFolder(profile);
  if (!earlier) return true;
  const releaseLock = await takeLock(earlier, async () => true);
  if (!releaseLock) return false;
  try {
    copyGames(earlier, profile);
  } finally {
    releaseLock();
  }
  return true;
}
