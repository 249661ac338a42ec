import { openGame } from '../look/page.ts';
import type { HqSection } from '../src/ui/common/session.ts';
import { gameLook } from './game-look.ts';
import { median } from './times.ts';

const sections: readonly HqSection[] = ['office', 'skills', 'soft', 'regs', 'rating', 'map'];
const visits = 5;

/** Milliseconds of script for the slowest section of this career. The city is painted before, and keeps its picture. */
export async function slowestSection(save: string): Promise<number> {
  await openGame(gameLook, { 'morvane.career': save });
  const { switchMode } = await import('../src/ui/common/modes.ts');
  const { screens } = await import('../src/ui/common/screens.ts');
  switchMode('company');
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
