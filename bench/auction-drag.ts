/*
 * Measures inside the browser what one movement of the bid slider costs: it opens a saved career,
 * shows the auction of the first listed lot, sends the slider one input event a frame and returns
 * the median.
 */
import { openGame } from '../look/page.ts';
import { gameLook } from './game-look.ts';
import { median } from './times.ts';

const movements = 200;

/** Drags the slider of a late auction to and fro, while the profits of the other plots are still being worked out. */
export async function dragTime(save: string): Promise<number> {
  await openGame(gameLook, { 'morvane.career': save });
  const { switchMode } = await import('../src/ui/common/modes.ts');
  const { screens } = await import('../src/ui/common/screens.ts');
  const { listedLots } = await import('../src/ui/hq/auction/career.ts');
  switchMode('company');
  const [plot] = listedLots();
  if (!plot) throw new Error('Nothing is on sale.');
  screens.showLotAuction(plot);
  const slider = document.querySelector<HTMLInputElement>('#bid');
  if (!slider) throw new Error('The auction has no slider.');

  const times: number[] = [];
  for (let i = 0; i < movements; i++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    // Forty prices, five apart: startPrice up to startPrice + 195, then i = 40 begins again at
    // startPrice.
    slider.value = String(plot.startPrice + 5 * (i % 40));
    slider.dispatchEvent(new Event('input'));
    // Reading the height forces the pending layout, so that it counts in the measured time.
    void document.body.offsetHeight;
    times.push(performance.now() - start);
  }
  return median(times);
}
