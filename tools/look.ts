// Pictures of screens, canvases and painters: see look/sheets.ts.
import { SourceMap } from 'node:module';
import { resolve } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { createLogger, createServer, type Logger, type ViteDevServer } from 'vite';
import { type Look, sheets } from '../look/sheets.ts';
import { cityStyles } from '../src/render/common/city-styles.ts';
import { cityById } from '../src/world/tables/cities.ts';
import { readArguments, refuse } from './arguments.ts';
import { browserOptions, findBrowser, prepareMachine } from './machine.mjs';

const folder = 'pictures';
/**
 * Milliseconds. Drawing a sheet and saving its picture each get this much.
 */
const longestWait = 90_000;

/**
 * The first entry of each list is what oneOf falls back on. pictureName leaves 'summer' and 'en'
 * out of file names, so a new first entry has to be changed there too.
 */
const choices = {
  season: ['summer', 'winter', 'spring', 'autumn'],
  lang: ['en', 'de', 'ru', 'zh', 'ja'],
} as const;

function oneOf<T extends string>(option: string, allowed: readonly T[], value: string | undefined): T {
  // Only a missing option takes the default; an empty or misspelt value finds nothing and is
  // refused with the list of allowed ones.
  const found = value === undefined ? allowed[0] : allowed.find((entry) => entry === value);
  if (!found) throw new Error(`--${option} can be ${allowed.join(', ')}`);
  return found;
}

const usage =
  'Usage: npm run look -- NAME [--light] [--season winter] [--lang de] [--size 960x600] [--zoom 2] [--only WORD] [--region jp]';

const readOptions = (args: string[]) =>
  readArguments(usage, {
    args,
    allowPositionals: true,
    options: {
      light: { type: 'boolean' },
      season: { type: 'string' },
      lang: { type: 'string' },
      size: { type: 'string', default: '1366x820' },
      zoom: { type: 'string', default: '1' },
      only: { type: 'string', default: '' },
      region: { type: 'string', default: '' },
    },
  });

/**
 * run leaves early when readOptions gives nothing, so the code behind it need not deal with that
 * case.
 */
type Asked = NonNullable<ReturnType<typeof readOptions>>;

function readLook({ values, positionals }: Asked): { names: string[]; look: Look } {
  // '960' alone leaves the height at 0, and '960xabc' makes it NaN. The checks ask for "not above
  // 0" rather than "0 or less" because every comparison with NaN is false.
  const [width = 0, height = 0] = values.size.split('x').map(Number);
  const zoom = Number(values.zoom);
  if (!(width > 0 && height > 0)) throw new Error('--size is written like 960x600');
  if (!(zoom > 0)) throw new Error('--zoom is a number above 0');
  // 'all' anywhere among the names replaces the whole list.
  const names = positionals.includes('all') ? Object.keys(sheets) : positionals;
  // hasOwn keeps inherited names such as toString from passing for a sheet.
  const unknown = names.filter((name) => !Object.hasOwn(sheets, name));
  if (unknown.length > 0) throw new Error(`No such sheet: ${unknown.join(', ')}. \`npm run look\` lists them.`);
  const { region } = values;
  // An empty region means none was asked for and skips the check.
  if (region && !Object.hasOwn(cityStyles, region) && !cityById(region)) {
    throw new Error(`--region can be ${Object.keys(cityStyles).join(', ')}, or the id of a city`);
  }
  return {
    names,
    look: {
      theme: values.light ? 'light' : 'dark',
      season: oneOf('season', choices.season, values.season),
      lang: oneOf('lang', choices.lang, values.lang),
      width,
      height,
      zoom,
      only: values.only,
      region,
    },
  };
}

/** What differs from the usual picture stands in its name, so that variants lie side by side. */
function pictureName(name: string, look: Look): string {
  // Conditions that don't hold leave false or an empty string, which the filter drops. A sheet
  // called map, light and at zoom 2, becomes pictures/map-light-zoom2.png. The size and zoom
  // compared here repeat the defaults in readOptions and have to change with them.
  const variant = [
    look.only,
    look.region,
    look.theme === 'light' && 'light',
    look.season !== 'summer' && look.season,
    look.lang !== 'en' && look.lang,
    (look.width !== 1366 || look.height !== 820) && `${look.width}x${look.height}`,
    look.zoom !== 1 && `zoom${look.zoom}`,
  ];
  return `${folder}/${[name, ...variant.filter(Boolean)].join('-')}.png`;
}

/** Puts the places of an error where the source has them. */
function withSourceLines(text: string, server: ViteDevServer, address: string): string {
  // Each address in the text is looked up in the source map of the module that the server sent.
  // Frames of the drawing helpers and of libraries are then dropped, and at most eight lines are
  // kept.
  return text
    .replaceAll(
      /(https?:\/\/[^\s)]+?)(?:\?[^\s):]*)?:(\d+):(\d+)/g,
      (place, url: string, line: string, column: string) => {
        if (!url.startsWith(address)) return place;
        // The server's address ends in a slash, so what remains is a path relative to the project,
        // which resolve turns into the absolute path by which the module graph knows the file.
        const file = url.slice(address.length);
        const module = server.environments.client.moduleGraph.getModulesByFile(resolve(file))?.values().next().value;
        const map = module?.transformResult?.map;
        const entry =
          map && 'version' in map && new SourceMap(map as never).findEntry(Number(line) - 1, Number(column) - 1);
        // Stack traces and the printed result count lines from 1, the source map from 0, hence the
        // 1 taken off before and added here. Without a map entry the line of the served code is
        // kept.
        return entry && 'originalLine' in entry ? `${file}:${entry.originalLine + 1}` : `${file}:${line}`;
      },
    )
    .split('\n')
    .filter(
      (line) => !/^\s+at .*(look\/canvas-checks\.ts|look\/stage\.ts|\/tools\/|<anonymous>|node_modules)/.test(line),
    )
    .slice(0, 8)
    .join('\n');
}

/** A missing file is told with its address; source that doesn't compile is told by the server, with the line. */
const toldElsewhere = /^Failed to load resource|\[vite\]|Failed to fetch dynamically imported module|has been closed/;

function quietLogger(): Logger {
  const logger = createLogger('error');
  // Taken out before it is replaced below; calling logger.error from inside the new function would
  // never end.
  const { error } = logger;
  logger.error = (message, options) => {
    // An error that only the server reports must still make the command fail.
    process.exitCode = 1;
    error(message.replace(/\n\s+at .*/g, ''), options);
  };
  return logger;
}

/** A sheet that never ends must not hold up the others. */
function inTime<T>(work: Promise<T>): Promise<T> {
  let timer: NodeJS.Timeout;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(`Not ready after ${longestWait / 1000} seconds`), longestWait);
  });
  // The race does not stop the work, it only stops waiting for it. Clearing the timer matters
  // after a quick success too: left running, it would keep Node alive until the full 90 seconds
  // are over.
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
}

/** The game paints a canvas once it comes into the window, and takes so many milliseconds. */
const paintTime = 1200;

async function showCanvases(page: Page): Promise<void> {
  // One after the other, as each has to be in the window while it is painted. Ten canvases take at
  // least 12 seconds, which count towards the time limit for saving.
  for (const canvas of await page.locator('#screen canvas:visible').all()) {
    await canvas.scrollIntoViewIfNeeded();
    await page.waitForTimeout(paintTime);
  }
  // Back to the top, so that the picture is taken from the same position as one of a page that was
  // never scrolled.
  await page.evaluate(() => scrollTo(0, 0));
}

async function savePicture(page: Page, path: string, width: number): Promise<void> {
  // A dialog covers the window, and stands in the middle of it: below there is nothing to see.
  const { height, isTaller } = await page.evaluate(() => {
    const isCovered = document.querySelector('body > .modal:not([hidden])') !== null;
    // Rounded up, so that a fraction of a pixel at the bottom is not cut off.
    const height = isCovered ? innerHeight : Math.ceil(document.body.getBoundingClientRect().height);
    const isTaller = height > innerHeight;
    // A whole page has no scroll bar, but has to stay as wide as beside one.
    if (isTaller) document.documentElement.style.scrollbarGutter = 'stable';
    return { height, isTaller };
  });
  if (isTaller) await showCanvases(page);
  // A page shorter than the window is cut to its own height. At least one pixel is kept, since a
  // picture without height cannot be taken.
  const clip = { x: 0, y: 0, width, height: Math.max(height, 1) };
  // The window changes its size for a whole page, and some screens are then drawn anew.
  await page.screenshot({ path, fullPage: isTaller, clip, animations: 'disabled' });
}

async function takePicture(name: string, look: Look, browser: Browser, server: ViteDevServer): Promise<void> {
  const address = server.resolvedUrls?.local[0] ?? '';
  const page = await browser.newPage({
    viewport: { width: look.width, height: look.height },
    deviceScaleFactor: look.zoom,
  });
  // A set, because a fault that repeats with the same text, as in a painting loop, should be told
  // once.
  const faults = new Set<string>();
  const tell = (error: unknown) => {
    const text = error instanceof Error ? (error.stack ?? error.message) : String(error);
    if (!toldElsewhere.test(text)) faults.add(text);
  };
  // The listeners are attached before the page is opened, or faults during loading would be
  // missed.
  page.on('pageerror', tell);
  page.on('console', (message) => {
    if (message.type() === 'error') tell(message.text());
  });
  page.on('response', (response) => {
    if (response.status() === 404) tell(`Not found: ${response.url()}`);
  });
  try {
    await page.goto(`${address}look/index.html`);
    // As text: the loader of this tool would rewrite the import.
    const draw = `import('/look/stage.ts').then((stage) => stage.show(${JSON.stringify(name)}, ${JSON.stringify(look)}))`;
    // An error while drawing is noted and the picture is still taken, showing how far the sheet
    // got. Running out of time is different: it goes to the catch below, and no picture is saved.
    await inTime(page.evaluate(draw).catch(tell));
    const path = pictureName(name, look);
    await inTime(savePicture(page, path, look.width));
    console.log(path);
  } catch (error) {
    tell(error);
  }
  await page.close();
  // Told only at the end, in one go per sheet, so that each fault carries its sheet's name
  // although several pages are at work at once.
  for (const fault of faults) console.error(`✗ ${name}: ${withSourceLines(fault, server, address)}`);
  if (faults.size > 0) process.exitCode = 1;
}

function listSheets(): void {
  console.log(`${usage}\n`);
  for (const [name, { shows }] of Object.entries(sheets)) console.log(`  ${name.padEnd(24)} ${shows}`);
}

/**
 * Goes from arguments to pictures: no names lists the sheets, wrong values are refused before
 * anything is started, and only then are the machine checked and the browser and server launched.
 * Failures along the way set the exit code and don't stop the remaining sheets.
 */
export default async function run(args: string[]): Promise<void> {
  const asked = readOptions(args);
  if (!asked) return;
  if (asked.positionals.length === 0) return listSheets();
  let wanted: ReturnType<typeof readLook>;
  try {
    wanted = readLook(asked);
  } catch (error) {
    return refuse(error instanceof Error ? error.message : String(error));
  }
  const { names, look } = wanted;
  prepareMachine();
  if (!findBrowser()) {
    process.exitCode = 1; // The line before has said what to install.
    return;
  }
  // The browser and the server don't depend on each other, so they start side by side.
  const [browser, server] = await Promise.all([
    chromium.launch(browserOptions()),
    createServer({
      configFile: false,
      customLogger: quietLogger(),
      appType: 'mpa',
      server: { host: '127.0.0.1', watch: null, hmr: { overlay: false } },
      optimizeDeps: { noDiscovery: true },
    }).then((created) => created.listen()),
  ]);
  try {
    // A copy, because the workers empty it.
    const waiting = [...names];
    const takeAll = async () => {
      // Three workers share one queue. shift takes a name without any await in between, so no two
      // get the same one. With five names, three start at once and the other two go to whichever
      // worker is free first.
      for (let name = waiting.shift(); name; name = waiting.shift()) await takePicture(name, look, browser, server);
    };
    await Promise.all([takeAll(), takeAll(), takeAll()]);
  } finally {
    // Both are closed even when a worker fails, as an open server or browser would keep the
    // command from ending.
    await Promise.all([browser.close(), server.close()]);
  }
}
