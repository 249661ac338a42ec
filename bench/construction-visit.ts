import { openGame } from '../look/page.ts';
import { resolvePending } from '../src/sim/decisions/engine.ts';
import { screens } from '../src/ui/common/screens.ts';
import { session } from '../src/ui/common/session.ts';
import { closeDialog } from '../src/ui/common/widgets/dialog.ts';
import { ownLuck, ownProject } from '../src/ui/project/site-data/own-project.ts';
import { importCareer } from '../src/world/saving/storage.ts';
import { gameLook } from './game-look.ts';
import { median, nextFrame } from './times.ts';

// Runs in the browser, on the running game.

let save = '';

/** Opens the game, and remembers the career that is played in it. */
export async function openSite(text: string): Promise<void> {
  save = text;
  await openGame(gameLook, { 'morvane.muted': '1' });
  session.mode = 'company';
}

/** Back to the house as it was saved. Its months come when they are called. */
function beginAgain(): void {
  clearInterval(session.round.timer ?? undefined);
  session.career = importCareer(save);
  screens.resumeActiveProject();
  session.round.speed = 4;
  clearInterval(session.round.timer ?? undefined);
}

/** The player answers at once, and nobody is paid for it in this time. */
function answer(): void {
  const project = ownProject();
  if (project?.pending) resolvePending(project, ownLuck(), 0);
  closeDialog();
}

/** Lets months pass one after the other, and returns what the script of each took. */
export async function playMonths(months: number, tab = 'feed'): Promise<number[]> {
  beginAgain();
  document.querySelector<HTMLElement>(`[data-tab="${tab}"]`)?.click();
  const times: number[] = [];
  for (let i = 0; i < months; i++) {
    answer();
    const start = performance.now();
    screens.monthTick();
    times.push(performance.now() - start);
    await new Promise((resolve) => setTimeout(resolve, 30));
  }
  return times;
}

const months = 9;

/** Of a month in the middle, with the slowest of the tabs open. */
export async function monthTime(): Promise<number> {
  // The first months are those in which the browser compiles the game.
  await playMonths(2 * months);
  const tabs = [...document.querySelectorAll<HTMLElement>('.feedpanel [data-tab]')].map(({ dataset }) => dataset.tab);
  const medians: number[] = [];
  for (const tab of tabs) {
    const times = await playMonths(months, tab);
    medians.push(median(times));
  }
  return Math.max(...medians);
}

/** Notes what the script of every frame takes, whichever part of the screen has asked for it. By the frame's moment. */
function watchFrames(): Map<number, number> {
  const costs = new Map<number, number>();
  const ask = window.requestAnimationFrame.bind(window);
  window.requestAnimationFrame = (work) =>
    ask((now) => {
      const start = performance.now();
      work(now);
      costs.set(now, (costs.get(now) ?? 0) + performance.now() - start);
    });
  return costs;
}

/** Milliseconds of every frame while the player drags the map to and fro; office and feed go on beside it. */
export async function dragCosts(): Promise<number[]> {
  await playMonths(months);
  const costs = watchFrames();
  const canvas = document.querySelector('#city') as HTMLCanvasElement;
  const { left, top } = canvas.getBoundingClientRect();
  const drag = async (frames: number) => {
    const hand = { pointerId: 1, pointerType: 'mouse', buttons: 1, bubbles: true };
    const move = (type: string, way: number) =>
      canvas.dispatchEvent(
        new PointerEvent(type, { ...hand, clientX: left + 100 + way, clientY: top + 100 + way / 2 }),
      );
    move('pointerdown', 0);
    for (let i = 0; i < frames; i++) {
      await nextFrame();
      move('pointermove', 4 * Math.min(i % 120, 120 - (i % 120)));
    }
    move('pointerup', 0);
  };
  // In the first frames the browser still compiles.
  await drag(120);
  costs.clear();
  await drag(360);
  return [...costs.values()];
}
