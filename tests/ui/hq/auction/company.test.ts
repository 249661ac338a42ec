import { expect, test } from 'vitest';
import { inBrowser } from '../../../page/browser.ts';
import { foundedCompany, type HeadquartersPage, openHeadquarters } from '../headquarters-page.ts';

const browser = inBrowser();

/** The first plot on the map of a company that was founded today. */
async function openAuction(change?: Parameters<typeof foundedCompany>[0], size = {}): Promise<HeadquartersPage> {
  const page = await openHeadquarters(browser, foundedCompany(change), size);
  await page.click('.lots [data-lot]:enabled');
  await page.waitForSelector('#dobid');
  return page;
}

const sliderValue = (page: HeadquartersPage) => page.locator('#bid').inputValue();

test('a bid by mouse wins the plot, and the company has a project', async () => {
  const page = await openAuction();
  expect(await page.textsOf('#bidv')).toEqual(['Ŧ515M']);
  expect(await page.textsOf('#cashafter, .quick > .on')).toEqual([
    "after the bid you'll have Ŧ85M",
    'beat everyone · 515',
  ]);
  await page.click('.quick > :nth-child(3)');
  expect(await page.textsOf('#bidv, .quick > .on')).toEqual(['Ŧ425M', '+25% · 425']);
  await page.click('.quick > :last-child');
  await page.click('#dobid');

  expect(await page.textsOf('#bidres > .win')).toEqual(['YouŦ515M']);
  expect((await page.textsOf('.ours'))[0]).toMatch(
    /^The plot is yours\. .+ · Neograd · Ŧ515M after the bid you'll have Ŧ85M$/,
  );
  expect(await page.isDisabled('#dobid')).toBe(true);
  // The heading shrinks into its place: the page is no wider for that.
  const overflow = await page.locator('.ours > h2').evaluate((heading) => {
    heading.style.animation = 'none';
    heading.getBoundingClientRect();
    heading.style.animation = '';
    const [stamp] = heading.getAnimations();
    stamp?.pause();
    const { scrollWidth, clientWidth } = document.documentElement;
    return stamp && scrollWidth - clientWidth;
  });
  expect(overflow).toBe(0);
  const { player, cities, news } = await page.kept();
  expect(player.active).toMatchObject({ id: 'p', plotPrice: 515, enoughBid: 515, started: 0, plot: expect.anything() });
  const sold = Object.values(cities).flatMap(({ map }) => map.filter(({ owner }) => owner === 'p'));
  expect(sold).toMatchObject([{ city: 'novo', listed: false }]);
  expect(news.at(-1)).toMatchObject({ kind: 'lot', mine: true, city: 'novo', tone: 'good' });
  expect(news.at(-1)?.text).toMatch(/^Juniper Homes bought the plot at .+ in Neograd for Ŧ515M\.$/);
  expect(news.at(-1)?.body).toContain('Ŧ515M');

  // There is one house at a time.
  expect(await page.locator('.bidpanel button:enabled').evaluateAll((found) => found.map(({ id }) => id))).toEqual([
    'back',
  ]);
});

test('after a lost auction the plot can’t be bid for again, however the screen is drawn', async () => {
  const page = await openAuction();
  await page.click('[data-qb]');
  await page.click('#dobid');
  await page.waitForSelector('#bidres > .warnt');
  const [lesson = ''] = await page.textsOf('#bidres > .warnt');
  expect(lesson).toMatch(
    /^The plot went to .+: Ŧ\d+M, which is \d+% above your bid\. Rumor had .+ Still for sale: \d+ plots\.$/,
  );
  expect((await page.kept()).player).toMatchObject({ lostBids: 1, active: null });

  await page.setViewportSize({ width: 700, height: 800 });
  await page.waitForSelector('.hqtop');
  expect(await page.locator('#dobid').count()).toBe(0);
  // The next auction gives no advice for beginners.
  await page.click('.lots [data-lot]:enabled');
  expect(await page.locator('.firsttip').count()).toBe(0);
});

test('an auction that is drawn again has the same bids', async () => {
  const bidsAfter = async (visits: number) => {
    const page = await openAuction();
    for (let i = 0; i < visits; i++) {
      await page.click('[data-golot][aria-pressed="false"]');
      await page.click('[data-golot][aria-pressed="false"]');
    }
    await page.click('[data-qb]');
    await page.click('#dobid');
    return page.textsOf('#bidres > .row');
  };
  expect(await bidsAfter(2)).toEqual(await bidsAfter(0));
});

test('everything can be done by keyboard', async () => {
  const page = await openAuction();
  await page.focus('.strip > .on');
  const titles: (string | undefined)[] = [];
  for (let i = 0; i < 3; i++) {
    titles.push((await page.textsOf('.lothead > h2'))[0]);
    await page.keyboard.press('ArrowRight');
    await page.keyboard.press('Enter');
  }
  expect(new Set(titles).size).toBe(3);
  await page.focus('#bid');
  const before = Number(await sliderValue(page));
  await page.keyboard.press('ArrowLeft');
  expect(Number(await sliderValue(page))).toBe(before - 5);
  await page.keyboard.press('End');
  await page.focus('#dobid');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  expect(await page.locator('#bidres > .row').count()).toBeGreaterThan(1);
  expect(await page.textsOf('#bidres > .win > span')).toEqual(['You']);
  await page.keyboard.press('Tab');
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('To project planning');
});

test('the steps turn the line of plots past all of them, by as many as are in sight', async () => {
  const page = await openAuction();
  const inSight = () =>
    page.locator('.strip').evaluate((strip) => {
      const { left, right } = strip.getBoundingClientRect();
      const isInSight = (chip: Element) => {
        const place = chip.getBoundingClientRect();
        return place.left >= left - 1 && place.right <= right;
      };
      return [...strip.children].flatMap((chip, place) => (isInSight(chip) ? [place] : []));
    });
  const all = await page.locator('.strip > .chip').count();
  const seen = new Set(await inSight());
  expect(seen.size).toBeGreaterThan(2);
  for (let turn = 0; turn < all / 2 && seen.size < all; turn++) {
    await page.click('[data-lotnav="1"]');
    for (const place of await inSight()) seen.add(place);
  }
  expect(seen.size).toBe(all);
  await page.click('[data-lotnav="1"]');
  expect(await inSight()).toContain(0);
  await page.click('[data-lotnav="-1"]');
  expect(await inSight()).toContain(all - 1);
});

test('the wheel turns a long line of plots, and the page where all of them are in sight', async () => {
  const page = await openAuction();
  const isTaken = () =>
    page
      .locator('.strip')
      .evaluate((strip) => !strip.dispatchEvent(new WheelEvent('wheel', { deltaY: 40, cancelable: true })));
  expect(await isTaken()).toBe(true);
  await page.locator('.strip').evaluate((strip) => strip.replaceChildren(...[...strip.children].slice(0, 1)));
  expect(await isTaken()).toBe(false);
});

test('a plot that costs more than there is leaves one bid, on credit', async () => {
  const page = await openAuction(({ player }) => {
    player.cash = 100;
  });
  const [least, most] = await Promise.all(['min', 'max'].map((end) => page.locator('#bid').getAttribute(end)));
  expect(least).toBe(most);
  expect(await sliderValue(page)).toBe(least);
  expect(await page.textsOf('#cashafter')).toEqual([`Ŧ${Number(least) - 100}M short — you'll take out a loan`]);
  expect(await page.locator('#bid').getAttribute('style')).toBe('--fill: 0%;');
  expect(await page.locator('.firsttip').count()).toBe(0);
  await page.click('#dobid');
  expect(await page.locator('#bidres > .row').count()).toBeGreaterThan(1);
});

test('the profits of all plots appear one after the other, and rest while the slider is held', async () => {
  const page = await openAuction();
  const open = () => page.locator('[data-lm]', { hasText: '…' }).count();
  const all = await open();
  await page.hover('#bid');
  await page.mouse.down();
  await page.clock.runFor(500);
  expect(await open()).toBe(all);
  await page.mouse.up();
  await page.clock.runFor(200);
  const some = await open();
  expect(some > 0 && some < all).toBe(true);
  await page.clock.runFor(3000);
  expect(await open()).toBe(0);
  // What is known stands there at once.
  await page.click('[data-golot][aria-pressed="false"]');
  expect(await open()).toBe(0);
});

test('the way on leads to the planning once there is one', async () => {
  const page = await openAuction();
  const opened = await page.table.evaluateHandle(({ registerScreens }) => {
    const names: string[] = [];
    registerScreens({ showPreparation: () => void names.push('preparation') });
    return names;
  });
  await page.click('#dobid');
  expect(await page.textsOf('#back')).toEqual(['To project planning']);
  await page.click('#back');
  await page.state.evaluate(({ redrawScreen }) => redrawScreen());
  expect(await opened.jsonValue()).toEqual(['preparation', 'preparation']);
  expect(await page.state.evaluate(({ session }) => [session.round.act, session.round.lots?.length])).toEqual([1, 0]);
});
