import { openGame } from './page.ts';
import type { Look } from './sheets.ts';

/** The first screen that a player sees. */
export default (_: HTMLElement, look: Look) => openGame(look);
