import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { Screens } from '../../src/ui/common/screens.ts';
import { type GamePage, inBrowser } from '../page/browser.ts';
import { savesOf } from '../world/saving/careers.ts';

const browser = inBrowser();

const [save = ''] = savesOf(3, [40]);
const storage = { 'morvane.lang': 'en', 'morvane.muted': '1' };
const withCareer = { ...storage, 'morvane.career': save };
const ownLine = /^ГК «Мой дом», year 4, mo\. 5, capital Ŧ[\d,]+M$/;

const textsOf = (page: GamePage, selector: string) =>
  page.locator(selector).evaluateAll((found) => found.map(({ textContent }) => textContent?.trim()));

const keptCareer = (page: GamePage) => page.evaluate(() => localStorage.getItem('morvane.career'));

/** Registers screens that only write down that they were opened, and draws the home screen again. */
async function offer(page: GamePage, names: (keyof Screens)[]) {
  const table = await page.load<typeof import('../../src/ui/common/screens.ts')>('src/ui/common/screens.ts');
  const opened = await page.evaluateHandle(() => [] as string[]);
  await page.evaluate(
    ({ table, names, opened }) => {
      for (const name of names) table.registerScreens({ [name]: () => void opened.push(name) });
      table.screens.showHomeScreen();
    },
    { table, names, opened },
  );
  return opened;
}

const pick = (page: GamePage, content: string) =>
  page.setInputFiles('#loadsave', { name: 'career.json', mimeType: 'application/json', buffer: Buffer.from(content) });

test('an entry of the menu appears with the screen behind it', async () => {
  const entries = '.hero-card :is(.mode2, #anew)';
  const name = `${entries} > b, #anew`;
  const page = await browser.open({ storage });
  expect(await textsOf(page, entries)).toEqual([]);
  await offer(page, ['openSingleMode']);
  const industry = '🏭 Company · Industrial construction';
  expect(await textsOf(page, name)).toEqual([industry, '🎲 Single round']);
  await offer(page, ['showHeadquarters']); // there is no company yet
  expect(await textsOf(page, name)).toEqual([industry, '🎲 Single round']);
  await offer(page, ['showCompanyIntro', 'openHelp', 'openAbout']);
  expect(await textsOf(page, name)).toEqual([
    '🏘 Company · Residential construction',
    industry,
    '🎲 Single round',
    '📖 Rules and glossary',
    'About us',
  ]);
  expect(await page.isDisabled(`.modes2 > :nth-child(2)`)).toBe(true);
  expect(await page.textContent('[data-go="company"]')).toContain('14 years, 21 cities in Terrania');
});

test('a way into a game asks once more, then leads there', async () => {
  const page = await browser.open({ storage: withCareer });
  const opened = await offer(page, ['showHeadquarters', 'openSingleMode', 'openHelp']);
  await page.click('#howto');
  await page.click('[data-go="single"]');
  await page.click('[data-go="company"]');
  expect(await textsOf(page, '.arm > b')).toEqual(['Continue ▶']);
  expect(await textsOf(page, '[data-go="company"] > span:not(.chip, .arm)')).toEqual([expect.stringMatching(ownLine)]);
  await page.click('.arm > b');
  expect(await opened.jsonValue()).toEqual(['openHelp', 'showHeadquarters']);
});

test('the career says when its house is being built', async () => {
  const page = await browser.open({ storage: withCareer });
  await offer(page, ['showHeadquarters']);
  const state = await page.load<typeof import('../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  const lineWith = async (round: object) => {
    await page.evaluate(
      ({ state, round }) => {
        state.session.modeStash.company = { mode: 'company', ...round };
        state.redrawScreen();
      },
      { state, round },
    );
    return (await textsOf(page, '[data-go="company"] > span'))[0];
  };
  expect(await lineWith({ act: 2, player: {} })).toMatch(/, building now$/);
  expect(await lineWith({ act: 2, player: { done: true } })).toMatch(ownLine);
  expect(await lineWith({ act: 1 })).toMatch(ownLine);
});

test('a career comes from a file, stays, and goes into a file again', async () => {
  const page = await browser.open({ storage });
  expect(await textsOf(page, '#dlsave, #kept')).toEqual([]);
  await pick(page, save);
  await page.waitForSelector('#dlsave');
  await page.reload();
  expect(await textsOf(page, '#kept')).toEqual([expect.stringMatching(ownLine)]);

  const [download] = await Promise.all([page.waitForEvent('download'), page.click('#dlsave')]);
  expect(download.suggestedFilename()).toBe('morvane-year-4-mo-5.json');
  expect(readFileSync(await download.path(), 'utf8')).toBe(await keptCareer(page));
});

test('a loaded career goes on at once where there is a headquarters', async () => {
  const page = await browser.open({ storage });
  const opened = await offer(page, ['showHeadquarters']);
  await pick(page, save);
  await page.waitForSelector('body[data-mode="company"]');
  expect(await opened.jsonValue()).toEqual(['showHeadquarters']);
});

test('a file that is no career changes nothing and is quoted as plain text', async () => {
  const page = await browser.open({ storage: withCareer });
  const look = async () => [await textsOf(page, '#kept'), await keptCareer(page)];
  const before = await look();
  for (const [content, reason] of [
    ['<img src=x>', /^Could not load the file: .*<img src=x>/],
    ['{"v":1}', /^Could not load the file: this is no Morvane save/i],
  ] as const) {
    await pick(page, content);
    await expect.poll(() => page.textContent('#homehint')).toMatch(reason);
    expect(await page.locator('#homehint > *').count()).toBe(0);
    expect(await look()).toEqual(before);
  }
});

test('a company ends only after a yes', async () => {
  const page = await browser.open({ storage: withCareer });
  const opened = await offer(page, ['showHeadquarters', 'showCompanyIntro']);
  await page.click('#anew');
  await page.click('.ask [data-a="0"]');
  expect(await keptCareer(page)).toBe(save);
  await page.click('#anew');
  await page.click('.ask [data-a="1"]');
  expect([await keptCareer(page), await opened.jsonValue()]).toEqual([null, ['showCompanyIntro']]);
});

test('the city stays while the screen is drawn again', async () => {
  const page = await browser.open({ storage });
  const city = await page.$('#city');
  await page.click('#sound');
  await page.click('#mute');
  expect(await city?.evaluate((canvas) => canvas.isConnected)).toBe(true);
  expect(await textsOf(page, '#sound')).toEqual(['🔇 Sound off']);
});
