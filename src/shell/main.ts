import { mkdirSync } from 'node:fs';
import { openGameWindow, type WindowOptions } from './game-window.ts';
import { prepareProfile, profileFolder } from './profile.ts';
import { takeLock } from './single-instance.ts';

/** Opens the game's window, or brings the open one to the front. Settles when there is nothing left to do. */
export async function openWindow(options: WindowOptions): Promise<void> {
  const profile = profileFolder(options.browser);
  mkdirSync(profile, { recursive: true });

  let comeForward = () => {};
  const releaseLock = await takeLock(profile, () => comeForward());
  if (!releaseLock) return;

  prepareProfile(profile);
  const window = openGameWindow(options, profile);
  comeForward = window.comeForward;
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'] as const;
  for (const signal of signals) process.on(signal, window.close);
  try {
    await window.closed;
  } finally {
    for (const signal of signals) process.off(signal, window.close);
    releaseLock();
  }
}
