/*
 * The layout is measured here as it stands without scroll-driven movement. Two tests ask for
 * reduced motion, scroll to several offsets and compare the edges of elements with the window of
 * 960 by 600. The last one reads the style sheets instead: keyframes that belong to a scroll
 * timeline must sit behind a check for its support, or a browser without it would play them as
 * ordinary animations.
 */
import { expect, test } from 'vitest';
import { foldActiveProject } from '../../src/ui/common/autosave.ts';
import type { World } from '../../src/world/records/world.ts';
import { writeCareer } from '../../src/world/saving/write.ts';
import { openHeadquarters } from '../ui/hq/headquarters-page.ts';
import { careerRound } from '../ui/project/rounds.ts';
import { type GamePage, inBrowser } from './browser.ts';

const browser = inBrowser();

/** Where an element begins and ends in the window, once the page has been scrolled so far. */
const edgesOf = (page: GamePage, selector: string, scrolled: number) =>
  page.evaluate(
    async ([selector, scrolled]) => {
      // The listener is in place before the scrolling starts, so the event can't be missed. It is
      // awaited only when the position has to change, because scrolling to the current offset
      // fires nothing and the wait would never end.
      const moved = new Promise((resolve) => addEventListener('scroll', resolve, { once: true }));
      if (scrollY !== scrolled) {
        scrollTo(0, scrolled);
        await moved;
      }
      const { top, bottom } = (document.querySelector(selector) as Element).getBoundingClientRect();
      return [top, bottom];
    },
    [selector, scrolled] as const,
  );

test('where nothing moves, the city stands below the header, and follows when that scrolls away', async () => {
  const page = await browser.open({ width: 960, height: 600 });
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const city = async (scrolled: number) => (await edgesOf(page, '.citybox', scrolled))[0];
  // The header is 40 pixels high, so the city's top is 40 less the scrolled distance, but never
  // above the window: 15 gives 25, while 40 and 90 both give 0.
  expect([await city(0), await city(15), await city(40), await city(90)]).toEqual([40, 25, 0, 0]);
  // A city that reaches below the window doesn't make the page longer than its card.
  expect(await page.evaluate(() => document.documentElement.scrollHeight)).toBe(
    await page.evaluate(() => 40 + (document.querySelector('.hero-card') as HTMLElement).offsetHeight),
  );
});

test('where nothing moves, news hang from the bar, and the log of a building site ends with the window', async () => {
  const { world } = careerRound('building', { month: 10 });
  foldActiveProject(false);
  const page = await openHeadquarters(browser, writeCareer(world as World), { width: 960, height: 600 });
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const [, logEnd = 0] = await edgesOf(page, '.feedpanel', 0);
  expect(logEnd).toBeGreaterThan(560);
  expect(logEnd).toBeLessThanOrEqual(600);

  await page.click('#newsbtn');
  for (const scrolled of [0, 15, 40, 90]) {
    // The lower edge of the bar is measured anew at each offset, since the drawer has to begin
    // exactly there and still reach the window's end at 600.
    const [, barEnd] = await edgesOf(page, '#newsbar', scrolled);
    expect(await edgesOf(page, '#newsdrawer', scrolled)).toEqual([barEnd, 600]);
  }
});

test('a browser that lets no animation follow the scrolling knows none of those that do', async () => {
  const page = await browser.open({ isStarted: false });
  const { following, known } = await page.evaluate(() => {
    const following = new Set<string>();
    const known = new Set<string>();
    // Walks nested rules as well. Once inside a support check for timelines, everything deeper
    // counts as guarded, whatever other groups lie between.
    const read = (rules: CSSRuleList, isGuarded: boolean): void => {
      for (const rule of rules) {
        if (rule instanceof CSSKeyframesRule && !isGuarded) known.add(rule.name);
        // The pattern finds scroll() and view() timelines and named ones, which begin with two
        // dashes.
        if (rule instanceof CSSStyleRule && /scroll|view|--/.test(rule.style.getPropertyValue('animation-timeline'))) {
          for (const name of rule.style.animationName.split(', ')) if (name) following.add(name);
        }
        if (rule instanceof CSSGroupingRule) {
          read(
            rule.cssRules,
            isGuarded || (rule instanceof CSSSupportsRule && /animation-timeline/.test(rule.conditionText)),
          );
        }
      }
    };
    for (const sheet of document.styleSheets) read(sheet.cssRules, false);
    return { following: [...following], known: [...known] };
  });
  // Without a known name in the list, an empty result would let the next expectation pass without
  // testing anything.
  expect(following).toContain('more-before');
  expect(following.filter((name) => known.includes(name))).toEqual([]);
});
