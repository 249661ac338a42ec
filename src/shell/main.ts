import { fetchEarlierGames } from './earlier-games.ts';
import { openGameWindow, type WindowOptions } from './game-window.ts';
import { makeFolder, prepareProfile, profileFolder } from './profile.ts';
import { takeLock } from './single-instance.ts';

/** Does something to the profile, or says which folder has no room for the saved games. */
async function inProfile(profile: string, work: (folder: string) => void | Promise<void>): Promise<void> {
  try {
    await work(profile);
  } catch (error) {
    const reason = error instanceof Error ? error.message : error;
    throw new Error(`The game can't be saved in ${profile} (${reason}). MORVANE_PROFILE may name another folder.`);
  }
}

/** Opens the game's window, or brings the open one to the front. Settles when there is nothing left to do. */
export async function openWindow(options: WindowOptions): Promise<void> {
  const profile = profileFolder(options.browser);
  await inProfile(profile, makeFolder);

  // A window that is still opening comes to the front by itself.
  let comeForward = async () => true;
  const releaseLock = await takeLock(profile, () => comeForward());
  if (!releaseLock) return;

  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'] as const;
  let close = () => {};
  try {
    if (!(await fetchEarlierGames(profile))) return;
    await inProfile(profile, prepareProfile);
    const window = openGameWindow(options, profile);
    ({ comeForward, close } = window);
    for (const signal of signals) process.on(signal, close);
    await window.closed;
  } finally {
    for (const signal of signals) process.off(signal, close);
    releaseLock();
  }
}
