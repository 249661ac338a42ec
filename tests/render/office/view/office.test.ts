import { expect, test } from 'vitest';
import { sampleOffice } from '../../../../look/office/sample-offices.ts';
import type { OfficeData, WorkOverlay } from '../../../../src/render/office/kit/records.ts';
import { inBrowser } from '../../../page/browser.ts';
import { driverOf } from '../../restarted-driver.ts';

const browser = inBrowser();

/** An office on a page of its own. It notes who is picked, and counts its frames. */
async function openOffice(data: OfficeData, style = 'width:549px;height:387px') {
  const page = await browser.open({ isStarted: false });
  const view = await page.load<typeof import('../../../../src/render/office/view/office.ts')>(
    'src/render/office/view/office.ts',
  );
  const driver = await driverOf(page);
  const office = await view.evaluateHandle(
    ({ createOffice }, { data, style }) => {
      const canvas = document.createElement('canvas');
      canvas.id = 'office';
      canvas.style.cssText = `display:block;${style}`;
      document.body.replaceChildren(canvas);
      const office = {
        data,
        canvas,
        work: null as WorkOverlay | null,
        picked: [] as string[],
        isPaused: false,
        frames: 0,
        stop() {},
        refresh() {},
      };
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
        work: () => office.work,
        statMeta: { q: { name: 'Quality', short: 'Qual', col: '#3fb56b' } },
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
  return { page, driver, office, framesIn };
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

test('a pause does not hide what the last month has brought the house', async () => {
  const { office, framesIn } = await openOffice(sampleOffice(1, 'full'));
  const pauseAt = (q: number) =>
    office.evaluate((one, q) => {
      const stats = { q, p: 0, c: 0, t: 0, d: 0 };
      Object.assign(one, { isPaused: true, work: { on: true, stats, title: '', contrib: null, take() {} } });
    }, q);
  await pauseAt(872);
  await expect.poll(() => framesIn(1200)).toBe(0);
  const frames = await office.evaluate((one) => one.frames);
  await pauseAt(898);
  await expect.poll(() => office.evaluate((one) => one.frames), { timeout: 15_000 }).toBe(frames + 1);
  expect(await framesIn(1200)).toBe(0);
});

test('a new colleague is seen within a second or two', async () => {
  const { page, office, framesIn } = await openOffice(sampleOffice(2, 'empty'));
  // Neither a font nor a new size may give the office another reason to look.
  await page.evaluate(() => Promise.all([...document.fonts].map((font) => font.load())));
  await expect.poll(() => framesIn(200)).toBeGreaterThan(0);
  await office.evaluate(
    (one, data) => {
      one.data = data;
    },
    sampleOffice(2, 'full'),
  );
  await expect.poll(() => page.getAttribute('#office', 'aria-label'), { timeout: 15_000 }).toMatch(/6 .* 6/);
});

test('a hidden office keeps its size and draws nothing; seen again it is up to date', async () => {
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

test('a paused office is as sharp as its screen, and looks as before once the graphics driver has restarted', async () => {
  const { page, driver, office } = await openOffice(sampleOffice(2, 'full'));
  await office.evaluate((one) => {
    one.isPaused = true;
  });
  const screen = await page.context().newCDPSession(page);
  const metrics = { width: 1366, height: 820, deviceScaleFactor: 2, mobile: false };
  await screen.send('Emulation.setDeviceMetricsOverride', metrics);
  await expect.poll(() => office.evaluate(({ canvas }) => canvas.width), { timeout: 15_000 }).toBe(2 * 549);

  const picture = () =>
    office.evaluate(({ canvas, refresh }) => {
      refresh();
      return canvas.toDataURL();
    });
  const before = await picture();
  await driver.restart();
  expect(await office.evaluate(({ canvas }) => canvas.toDataURL())).toBe(before);
});
