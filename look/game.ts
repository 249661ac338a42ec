import { frames, openGame } from './page.ts';
import type { Look } from './sheets.ts';

/** The first screen that a player sees. Its city is painted after the menu, whenever there is time. */
export default async function game(_: HTMLElement, look: Look): Promise<void> {
  await openGame(look);
  await frames(200);
}
