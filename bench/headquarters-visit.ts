import { openGame } from '../look/page.ts';
import type { HqSection } from '../src/ui/common/session.ts';
import type { CityId } from '../src/world/tables/cities.ts';
import { gameLook } from './game-look.ts';
import { median, nextFrame } from './times.ts';

const sections: readonly HqSection[] = ['office', 'skills', 'soft', 'regs', 'rating', 'map'];
const visits = 5;

async function enter(save: string): Promise<void> {
  await openGame(gameLook, { 'morvane.career': save });
  const { switchMode } = await import('../src/ui/common/modes.ts');
  switchMode('company');
}

/** Milliseconds of script for the slowest section of this career. The city is painted before, and keeps its picture. */
export async function slowestSection(save: string): Promise<number> {
  await enter(save);
  const { screens } = await import('../src/ui/common/screens.ts');
  const timeOf = async (section: HqSection) => {
    const start = performance.now();
    screens.showHeadquarters(section);
    const time = performance.now() - start;
    await new Promise((resolve) => setTimeout(resolve, 50));
    return time;
  };
  const medians: number[] = [];
  for (const section of sections) {
    const times: number[] = [];
    for (let i = 0; i < visits; i++) times.push(await timeOf(section));
    medians.push(median(times));
  }
  return Math.max(...medians);
}

const cities: readonly CityId[] = ['sakura', 'kamen', 'fjord', 'novo', 'sahra', 'mizu', 'longj'];

/** Milliseconds for which the page stands still, at most, after a press on another city: half of the cities stay below. */
export async function pauseForCity(save: string): Promise<number> {
  await enter(save);
  await new Promise((resolve) => setTimeout(resolve, 1000));
  const pauses: number[] = [];
  for (const city of cities) {
    let last = await nextFrame();
    let longest = 0;
    document.querySelector(`[data-city="${city}"]`)?.dispatchEvent(new MouseEvent('click'));
    for (let i = 0; i < 60; i++) {
      const now = await nextFrame();
      longest = Math.max(longest, now - last);
      last = now;
    }
    pauses.push(longest);
  }
  return median(pauses);
}
