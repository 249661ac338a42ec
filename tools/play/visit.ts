import { mkdirSync, writeFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { makeRng, type Rng } from '../../src/base/random.ts';
import type { Lang } from '../../src/i18n/language.ts';
import { openEyes } from './eyes.ts';

const folder = 'pictures';
/** Presses that a report tells. */
const told = 60;

export interface VisitOptions {
  /** Names the pictures. */
  name: string;
  address: string;
  seed?: number;
  width?: number;
  height?: number;
  isCalm?: boolean;
  /** Where everything that is wrong goes; each fault once. */
  faults: Set<string>;
}

/** Somebody who sits before the game: eyes, a mouse, a keyboard, and a clock that needs no waiting. */
export interface Visit {
  page: Page;
  language: Lang;
  /** The player's own luck. The game's is another one. */
  rng: Rng;
  /** Everything that was pressed, the last at the end. */
  log: string[];
  /** What has been looked at closely already. */
  known: Set<string>;
  /**
   * Presses what can be seen; `place` counts among equals. False when there is nothing of the kind, or a dialog over it.
   */
  press(selector: string, place?: number, without?: string): Promise<boolean>;
  /** Twice where the first press only asks. */
  confirm(selector: string, place?: number): Promise<boolean>;
  /** Presses one of them. Answers its label. */
  pressAny(selector: string, without?: string): Promise<string | undefined>;
  key(name: string): Promise<void>;
  /** Lets time pass. What happens every few moments happens once. */
  wait(milliseconds: number): Promise<void>;
  /** Lets time pass as it does, picture by picture. */
  watch(milliseconds: number): Promise<void>;
  sees(selector: string): Promise<boolean>;
  count(selector: string): Promise<number>;
  number(selector: string): Promise<number>;
  text(selector: string): Promise<string>;
  /** Puts the handle of a slider somewhere, from 0 to 1. */
  slide(selector: string, place: number): Promise<void>;
  /** Reads everything on the screen. In a new one, and now and then in others, pictures move for a moment. */
  read(name: string): Promise<void>;
  reload(): Promise<void>;
  /** Chooses another language on the home screen. */
  speak(language: Lang): Promise<void>;
  /** Tells a fault, once, with a picture and what was pressed before. */
  report(fault: string, where?: string): Promise<void>;
  close(): Promise<void>;
}

/** The same luck for the same player, run after run. */
function seedChance(seed: number): void {
  let state = (seed ^ Date.now()) >>> 0;
  Math.random = () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

const firstDay = new Date('2030-05-04T10:00:00');
const minute = 60_000;
/** After a press the page draws, opens tips, asks its next question. */
const settlingTime = 450;
/** How often somebody looks at the city, and how long: enough for two pictures. */
const closeLook = 0.03;
const glance = 40;
/** How long something may lie over a control: a message goes by itself. */
const patience = 6;

/** Sits down before a page that shows nothing yet. */
export async function openVisit(page: Page, options: VisitOptions): Promise<Visit> {
  const { name, address, seed = 1, width = 1366, height = 768, faults } = options;
  await page.setViewportSize({ width, height });
  if (options.isCalm) await page.emulateMedia({ reducedMotion: 'reduce' });
  // The clock runs until it is stopped, and can't be stopped in the past.
  await page.clock.install({ time: firstDay.getTime() - minute });
  // Before the page opens: its chance begins with the time.
  await page.clock.pauseAt(firstDay);
  await page.addInitScript(openEyes);
  await page.addInitScript(seedChance, seed);
  const log: string[] = [];
  let reports = 0;
  /** Faults that the page has told while something else was done. */
  const overheard: string[] = [];
  page.on('pageerror', (error) => overheard.push(`Exception: ${error.stack ?? error.message}`));
  page.on('console', (message) => {
    // Browsers ask servers for an icon; the game is a file without one.
    const isIcon = message.location().url.endsWith('/favicon.ico');
    if (message.type() === 'error' && !isIcon) overheard.push(`Console: ${message.text()}`);
  });

  async function report(fault: string, where = ''): Promise<void> {
    // Numbers differ from month to month.
    const kind = fault.replace(/\d+/g, '#');
    if (faults.has(kind)) return;
    faults.add(kind);
    reports += 1;
    const file = `${folder}/play-${name}-${reports}`;
    mkdirSync(folder, { recursive: true });
    await page.screenshot({ path: `${file}.png`, animations: 'disabled' }).catch(() => {});
    writeFileSync(`${file}.txt`, [fault + where, '', ...log.slice(-told)].join('\n'));
    console.log(`  ✗ ${fault}${where}\n    ${file}.png, .txt`);
  }

  async function tellOverheard(): Promise<void> {
    for (const fault of overheard.splice(0)) await report(fault);
  }

  /** For a moment somebody looks, and the city is painted. */
  async function lookUp(): Promise<void> {
    const open = (isOpen: boolean) =>
      page.evaluate((is) => Object.assign(window.eyes, { isOpen: is }) && undefined, isOpen);
    await open(true);
    await page.clock.runFor(glance);
    await open(false);
    await tellOverheard();
  }

  /** The menu can be read before it can be pressed, and the disk doesn't follow the page's clock. */
  async function pageStarted(): Promise<void> {
    await visit.watch(settlingTime);
    await page.waitForFunction(() => !document.querySelector('body[inert], [aria-busy]'));
    await visit.watch(settlingTime);
  }

  const visit: Visit = {
    page,
    language: 'en',
    rng: makeRng(seed),
    log,
    known: new Set(),
    async press(selector, place = 0, without) {
      for (let tries = 1; ; tries++) {
        const aim = await page.evaluate(([what, which, not]) => window.eyes.aim(what, which, not), [
          selector,
          place,
          without,
        ] as const);
        if (!aim || aim.isBlocked) return false;
        if (aim.cover === '') {
          log.push(`press "${aim.label}" (${selector})`);
          await page.mouse.click(aim.x, aim.y);
          break;
        }
        if (tries === patience) {
          await report(`Can't be pressed: "${aim.label}" (${selector}), because ${aim.cover} lies over it`);
          return false;
        }
        await visit.wait(2000);
      }
      await visit.watch(settlingTime);
      return true;
    },
    async confirm(selector, place = 0) {
      if (!(await visit.press(selector, place))) return false;
      return !(await visit.sees('.armed .arm > b')) || visit.press('.armed .arm > b');
    },
    async pressAny(selector, without) {
      const labels = await page.evaluate(([what, not]) => window.eyes.controls(what, not), [
        selector,
        without,
      ] as const);
      if (labels.length === 0) return undefined;
      const place = visit.rng.int(0, labels.length - 1);
      return (await visit.press(selector, place, without)) ? labels[place] : undefined;
    },
    async key(name) {
      log.push(`key ${name}`);
      await page.keyboard.press(name);
      await visit.watch(settlingTime);
    },
    async wait(milliseconds) {
      await page.clock.fastForward(milliseconds);
      await tellOverheard();
    },
    async watch(milliseconds) {
      await page.clock.runFor(milliseconds);
      await tellOverheard();
    },
    async slide(selector, place) {
      await page.locator(selector).scrollIntoViewIfNeeded();
      const box = await page.locator(selector).boundingBox();
      if (!box || (await page.locator(selector).isDisabled())) return;
      log.push(`slide ${selector}: ${place.toFixed(2)}`);
      await page.mouse.click(box.x + box.width * place, box.y + box.height / 2);
      await visit.watch(settlingTime);
    },
    sees: (selector) => page.evaluate((what) => window.eyes.first([what]) === 0, selector),
    count: (selector) => page.evaluate((what) => window.eyes.controls(what).length, selector),
    number: (selector) => page.evaluate((what) => window.eyes.number(what), selector),
    text: (selector) =>
      page.evaluate((what) => document.querySelector<HTMLElement>(what)?.innerText.trim() ?? '', selector),
    async read(screen) {
      if (!visit.known.has(screen) || visit.rng() < closeLook) await lookUp();
      visit.known.add(screen);
      const found = await page.evaluate((language) => window.eyes.faults(language), visit.language);
      for (const fault of found) await report(fault, ` (${visit.language}, ${screen})`);
    },
    async reload() {
      log.push('reload');
      await page.reload({ waitUntil: 'domcontentloaded' });
      await pageStarted();
    },
    async speak(chosen) {
      if (chosen === visit.language) return;
      await visit.press(`[data-lang="${chosen}"]`);
      // The page begins anew.
      await page.waitForSelector(`[data-lang="${chosen}"][aria-pressed="true"]`);
      await pageStarted();
      visit.language = chosen;
    },
    report,
    async close() {
      mkdirSync(folder, { recursive: true });
      writeFileSync(`${folder}/play-${name}.txt`, log.join('\n'));
      await page.context().close();
    },
  };

  await page.goto(address, { waitUntil: 'domcontentloaded' });
  await pageStarted();
  return visit;
}
