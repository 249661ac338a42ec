import { openGame } from './page.ts';
import type { Look } from './sheets.ts';

/** The first screen that a player sees. Its city follows a few frames after the menu. */
export default async function game(_: HTMLElement, look: Look): Promise<void> {
  await openGame(look);
  for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
}
