import { openRound } from '../look/project/open-round.ts';
import { gameLook } from './game-look.ts';
import { median } from './times.ts';

const presses = 60;

/** A press finds a page that is at rest: the pictures on the cards follow a frame after the figures. */
async function quietMoment(): Promise<void> {
  await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  await new Promise((resolve) => setTimeout(resolve));
}

/** Plans the house of a grown company: each press chooses a facade or a shape that was not chosen before. */
export async function clickTime(queues: number): Promise<number> {
  await openRound(gameLook, 'planning', { queues });
  const times: number[] = [];
  for (let i = 0; i < presses; i++) {
    await quietMoment();
    const group = i % 2 === 0 ? 'style' : 'arch';
    const cards = [...document.querySelectorAll<HTMLElement>(`[data-g="${group}"][aria-checked="false"]`)];
    const card = cards[i % cards.length];
    if (!card) throw new Error(`There is nothing to choose about the ${group}.`);
    const start = performance.now();
    card.click();
    void document.body.offsetHeight;
    times.push(performance.now() - start);
  }
  return median(times);
}
