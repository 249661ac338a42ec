import { expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../../../src/i18n/language.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import { newCareer } from '../../../../src/world/new-career.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { type GamePage, inBrowser, stopClock } from '../../../page/browser.ts';
import { plannedCareer, type Wish } from '../rounds.ts';

const browser = inBrowser();

/** The page of a player who owns this career, before anything is pressed. */
async function openPage(language: Lang, career: string): Promise<GamePage> {
  const storage = { 'morvane.lang': language, 'morvane.muted': '1', 'morvane.career': career };
  const page = await browser.open({ storage });
  await stopClock(page);
  // The seed of a single round is drawn from it: each run plays the same houses.
  await page.evaluate(() => {
    let state = 7;
    Math.random = () => {
      state = (state * 16807) % 2147483647;
      return state / 2147483647;
    };
  });
  return page;
}

/** Begins with a plot that was won. */
async function openCareer(language: Lang, wish: Wish): Promise<GamePage> {
  const save = inLanguage(language, () => {
    const { world } = plannedCareer({ ...wish, company: 'new' });
    foldActiveProject(false);
    return writeCareer(world as World);
  });
  const page = await openPage(language, save);
  const modes = await page.load<typeof import('../../../../src/ui/common/modes.ts')>('src/ui/common/modes.ts');
  await modes.evaluate(({ switchMode }) => switchMode('company'));
  return page;
}

/** Begins with the auction, whose first lot goes to the highest bid. */
async function openSingleRound(language: Lang): Promise<GamePage> {
  const page = await openPage(
    language,
    inLanguage(language, () => writeCareer(newCareer('Juniper', 7))),
  );
  const modes = await page.load<typeof import('../../../../src/ui/common/modes.ts')>('src/ui/common/modes.ts');
  await modes.evaluate(({ switchMode }) => switchMode('single'));
  return page;
}

/** What a player would press next, the first one that is there. Without any of them time has to pass. */
const nextPresses = [
  ...['#modal [data-o]', '#modal [data-b="0"]', '#handover:enabled'],
  ...['#go', '#next', '#dobid:enabled', '#fwd:enabled'],
];

/** What no player should read, with the words around it. */
const oddities = {
  ru: /.{0,40}(?:undefined|NaN|\{\w+\}).{0,40}/g,
  others: /.{0,40}(?:undefined|NaN|\{\w+\}|[а-яёА-ЯЁ]).{0,40}/g,
};

/** Presses on until the result of the house is there, and gathers whatever looks odd on the way. */
async function playToResult(page: GamePage, language: Lang): Promise<string[]> {
  const odd = new Set<string>();
  for (let step = 0; step < 250; step++) {
    const { isOver, text } = await page.evaluate((presses) => {
      const { textContent: text } = document.body;
      if (document.querySelector('.stage.final')) return { isOver: true, text };
      const button = presses.map((selector) => document.querySelector<HTMLElement>(selector)).find(Boolean);
      button?.click();
      return { isOver: false, text };
    }, nextPresses);
    for (const [words] of text.matchAll(language === 'ru' ? oddities.ru : oddities.others)) odd.add(words);
    if (isOver) return [...odd];
    await page.clock.runFor(9_000);
  }
  throw new Error('The house never came to its result.');
}

const rounds: [string, Lang, () => Promise<GamePage>][] = [
  ['a career', 'de', () => openCareer('de', {})],
  ['a career with three queues', 'zh', () => openCareer('zh', { queues: 3 })],
  ['a single round', 'en', () => openSingleRound('en')],
  ['a single round', 'ja', () => openSingleRound('ja')],
];

test.each(rounds)('%s in "%s" leads from the plot to the result', async (_, language, open) => {
  expect(await playToResult(await open(), language)).toEqual([]);
});
