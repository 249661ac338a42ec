import { expect, test } from 'vitest';
import { inBrowser } from '../../page/browser.ts';

const browser = inBrowser();

async function openScreen() {
  const page = await browser.open({ isStarted: false });
  const markup = await page.load<typeof import('../../../src/base/markup.ts')>('src/base/markup.ts');
  const frame = await page.load<typeof import('../../../src/software/kit/frame.ts')>('src/software/kit/frame.ts');
  const widgets = await page.load<typeof import('../../../src/software/kit/widgets.ts')>('src/software/kit/widgets.ts');
  const tiles = await page.load<typeof import('../../../src/software/kit/photo-tiles.ts')>(
    'src/software/kit/photo-tiles.ts',
  );
  /** Draws a list of remarks with these numbers, newest first, all at or above the chosen floor. */
  const draw = await page.evaluateHandle(
    ([{ html }, { softScreen, screenFilters }, { chipRow }, { photoTile }]) => {
      let ids: number[] = [];
      const screen = softScreen(() => {
        const chips = chipRow(
          'floor',
          [
            ['*', 'all'],
            [3, '3'],
          ],
          screenFilters.floor ?? '*',
        );
        const shown = ids.filter((id) => screenFilters.floor === null || id === screenFilters.floor);
        return html`<div class="dsh s4">${ids.length > 3 && html`<div class="dsh-new">new</div>`}${chips}
          <div class="x-col">${shown.map((id) => html`<div class="x-card" data-key="${id}">${photoTile(id, 'crack')}</div>`)}</div></div>`;
      });
      const host = document.getElementById('screen');
      return (...next: number[]) => {
        ids = next;
        screen(host, {} as Parameters<typeof screen>[1]);
      };
    },
    [markup, frame, widgets, tiles] as const,
  );
  const shown = () => page.$$eval('.x-card', (cards) => cards.map((card) => Number((card as HTMLElement).dataset.key)));
  return { page, draw, shown };
}

test('a redraw keeps what is there: cards, photos, the focus and a press that has begun', async () => {
  const { page, draw, shown } = await openScreen();
  await draw.evaluate((run) => run(3, 2, 1));
  await page.evaluate(() => {
    for (const element of document.querySelectorAll('.x-card, .phph > svg')) element.setAttribute('data-seen', '');
  });
  await page.focus('.dsh-chip:last-child');
  await page.hover('.dsh-chip:last-child');
  await page.mouse.down();
  await draw.evaluate((run) => run(4, 3, 2));
  expect(await shown()).toEqual([4, 3, 2]);
  const seen = await page.$$eval('.x-card', (cards) =>
    cards.map((card) => card.querySelector('svg[data-seen]') !== null),
  );
  expect(seen).toEqual([false, true, true]);
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('3');
  await page.mouse.up();
  expect(await shown()).toEqual([3]);
  await page.click('.dsh-chip');
  expect(await shown()).toEqual([4, 3, 2]);
});

test('the same photo twice on the page: each copy has colours of its own', async () => {
  const { page, draw } = await openScreen();
  await draw.evaluate((run) => run(5, 5));
  const ids = await page.$$eval('.phph [id]', (elements) => elements.map(({ id }) => id));
  expect(new Set(ids).size).toBe(ids.length);
  const lost = await page.$$eval('.phph [fill^="url("]', (shapes) =>
    shapes.filter((shape) => !document.querySelector((shape.getAttribute('fill') ?? '').slice(4, -1))),
  );
  expect(lost).toEqual([]);
});
