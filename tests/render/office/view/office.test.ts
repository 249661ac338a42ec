import { expect, test } from 'vitest';
import { sampleOffice } from '../../../../look/office/sample-offices.ts';
import type { OfficeData } from '../../../../src/render/office/kit/records.ts';
import { inBrowser } from '../../../page/browser.ts';

const browser = inBrowser();

/** An office on a page of its own. It notes who is picked, and counts its frames. */
async function openOffice(data: OfficeData, style = 'width:549px;height:387px') {
  const page = await browser.open({ isStarted: false });
  const view = await page.load<typeof import('../../../../src/render/office/view/office.ts')>(
    'src/render/office/view/office.ts',
  );
  const office = await view.evaluateHandle(
    ({ createOffice }, { data, style }) => {
      const canvas = document.createElement('canvas');
      canvas.id = 'office';
      canvas.style.cssText = `display:block;${style}`;
      document.body.replaceChildren(canvas);
      const office = { data, canvas, picked: [] as string[], isPaused: false, frames: 0, stop() {}, refresh() {} };
      const ctx = canvas.getContext('2d') as CanvasRenderingContext2D;
      const clear = ctx.clearRect.bind(ctx);
      ctx.clearRect = (...place) => {
        office.frames++;
        clear(...place);
      };
      const handle = createOffice(canvas, () => office.data, {
        onPick: (id) => office.picked.push(id),
        onOwnerPick: () => office.picked.push('owner'),
        paused: () => office.isPaused,
      });
      return Object.assign(office, handle);
    },
    { data, style },
  );
  const framesIn = async (milliseconds: number) => {
    const before = await office.evaluate(({ frames }) => frames);
    await page.waitForTimeout(milliseconds);
    return (await office.evaluate(({ frames }) => frames)) - before;
  };
  return { page, office, framesIn };
}

test('people can be picked; a paused office draws only what the pointer asks for; a stopped one nothing', async () => {
  const { page, office, framesIn } = await openOffice(sampleOffice(1, 'full'));
  expect(await page.getAttribute('#office', 'aria-label')).toMatch(/3 .* 3/);
  await expect.poll(() => framesIn(100)).toBeGreaterThan(0);
  await office.evaluate((one) => {
    one.isPaused = true;
  });
  await page.waitForTimeout(100);
  expect(await framesIn(400)).toBe(0);

  // Somebody sits under one of these places.
  const { left, top } = await office.evaluate(({ canvas }) => canvas.getBoundingClientRect().toJSON());
  for (let x = 10; x < 540; x += 20) {
    for (const y of [160, 200]) await page.mouse.click(left + x, top + y);
  }
  const { picked, frames } = await office.evaluate(({ picked, frames }) => ({ picked, frames }));
  expect(picked).toEqual(expect.arrayContaining(['owner', 's0']));
  expect(await framesIn(400)).toBeLessThanOrEqual(1);

  await office.evaluate((one) => {
    one.stop();
    one.isPaused = false;
    one.refresh();
  });
  expect(await framesIn(200)).toBe(0);
  expect(frames).toBeLessThan(500);
});

test('a hidden office keeps its size and draws nothing; a new colleague is seen within a second or two', async () => {
  const { page, office, framesIn } = await openOffice(sampleOffice(2, 'empty'));
  const size = () => office.evaluate(({ canvas }) => [canvas.width, canvas.height]);
  const before = await size();
  await office.evaluate((one) => {
    one.canvas.style.display = 'none';
    one.refresh();
    one.refresh();
  });
  await page.waitForTimeout(200);
  expect([await size(), await framesIn(300)]).toEqual([before, 0]);

  await office.evaluate(
    (one, data) => {
      one.data = data;
      one.canvas.style.display = 'block';
      one.canvas.style.width = '380px';
    },
    sampleOffice(2, 'full'),
  );
  await expect.poll(() => page.getAttribute('#office', 'aria-label')).toMatch(/6 .* 6/);
  await expect.poll(async () => (await size())[0]).toBe(380);
});
