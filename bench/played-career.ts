import { pathToFileURL } from 'node:url';
import { type CDPSession, chromium } from 'playwright-core';
import { browserOptions } from '../tools/machine.mjs';
import { newPlayer } from '../tools/play/player.ts';
import { playOn } from '../tools/play/scenes.ts';
import { openVisit } from '../tools/play/visit.ts';
import { builtPage } from './page.ts';

/** What the page holds on to. */
interface Holdings {
  /** Megabytes. */
  memory: number;
  elements: number;
  listeners: number;
  /** Those that the page doesn't show are among them. */
  canvases: number;
}

async function holdingsOf(tools: CDPSession): Promise<Holdings> {
  // What only waits to be collected is no leak.
  for (let i = 0; i < 3; i++) await tools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await tools.send('Runtime.getHeapUsage');
  const { nodes, jsEventListeners } = await tools.send('Memory.getDOMCounters');
  const { result } = await tools.send('Runtime.evaluate', { expression: 'HTMLCanvasElement.prototype' });
  const { objects } = await tools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId ?? '' });
  const { result: count } = await tools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: 'function () { return this.length; }',
    returnByValue: true,
  });
  await tools.send('Runtime.releaseObject', { objectId: objects.objectId ?? '' });
  return { memory: usedSize / 1e6, elements: nodes, listeners: jsEventListeners, canvases: count.value };
}

/** Plays fourteen years through the real screens, in about two minutes. */
async function playCareer(): Promise<{ early: Holdings; late: Holdings }> {
  const address = pathToFileURL(await builtPage()).href;
  const browser = await chromium.launch(browserOptions('--disable-gpu'));
  try {
    const page = await browser.newPage();
    const visit = await openVisit(page, { name: 'bench', address, isCalm: true, faults: new Set() });
    // Most of the time would go into the search for faults.
    visit.read = async () => {};
    const player = newPlayer(visit, 'careful', 'company');
    const tools = await page.context().newCDPSession(page);
    const open = (isOpen: boolean) => page.evaluate((is) => void Object.assign(window.eyes, { isOpen: is }), isOpen);
    const playUntil = async (isDone: () => boolean) => {
      await playOn(player, isDone);
      // Somebody looks up: the city is painted, too.
      await open(true);
      await visit.watch(500);
      await open(false);
      return holdingsOf(tools);
    };
    const early = await playUntil(() => player.houses > 0);
    const late = await playUntil(() => false);
    if (!player.isOver) throw new Error('The player got stuck: npm run play -- --career careful tells where.');
    return { early, late };
  } finally {
    await browser.close();
  }
}

let played: ReturnType<typeof playCareer> | undefined;

/** All figures come from the same career. */
function holdings() {
  played ??= playCareer();
  return played;
}

export async function memoryGrowth(): Promise<number> {
  const { early, late } = await holdings();
  return late.memory / early.memory;
}

export const heldAtTheEnd = async (what: keyof Holdings): Promise<number> => (await holdings()).late[what];
