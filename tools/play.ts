// Plays the game as a player does, in a browser and through its screens alone, and tells what is wrong with them:
// npm run play -- --houses 12 (or --house 5 for that one alone), or --career careful [--lang de] [--killed].
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type Browser, chromium, type Page } from 'playwright-core';
import { build } from 'vite';
import { type Lang, languages } from '../src/i18n/language.ts';
import { readArguments, refuse } from './arguments.ts';
import { browserOptions, findBrowser, prepareMachine } from './machine.mjs';
import { companyFile, type HouseRun, houseRuns } from './play/houses.ts';
import { checkDiary, isMidyear, killBrowser } from './play/kills.ts';
import { habits, type Kind, newPlayer } from './play/player.ts';
import { playOn, reloadable, unseen } from './play/scenes.ts';
import { openVisit, type VisitOptions } from './play/visit.ts';

type Opening = Omit<VisitOptions, 'address'> & { language: Lang };

/** The game as it is given away: one page, opened from disk. Its code stays readable, for the faults it reports. */
async function buildGame(folder: string): Promise<string> {
  // The folder passed in lies outside the project, where Vite empties nothing unless told to. A
  // killed career later keeps its browser profile in there, so the build has to come first.
  await build({ logLevel: 'error', build: { outDir: folder, emptyOutDir: true, minify: false } });
  return pathToFileURL(join(folder, 'morvane.html')).href;
}

async function openGame(page: Page, address: string, { language, ...options }: Opening) {
  const visit = await openVisit(page, { ...options, address });
  // Pressed only while it shows the sign for sound, since one more press of a mute button would
  // bring the sound back.
  if ((await visit.text('#mute')) === '🔊') await visit.press('#mute');
  await visit.speak(language);
  return visit;
}

/** A single round is lost with each of them: one for all houses is enough. */
const roundReloads = new Set(reloadable);

/**
 * Plays until one house is finished. The number is also the seed, so --house 5 plays with the same
 * seed that house 5 has within --houses 12.
 */
async function playHouse(browser: Browser, address: string, run: HouseRun, number: number, faults: Set<string>) {
  const { mode, language, kind, month, cls, queues, width, height } = run;
  const name = `house${number}`;
  console.log(`House ${number}: ${JSON.stringify(run)}`);
  const opening = { name, language, seed: number, width, height, faults };
  // browser.newPage makes a context of its own each time, so no house finds what an earlier one
  // stored.
  const visit = await openGame(await browser.newPage(), address, opening);
  const player = newPlayer(visit, kind, mode, { cls, queues });
  if (month !== undefined) {
    const buffer = Buffer.from(companyFile(number, month, language));
    await visit.page.locator('#loadsave').setInputFiles({ name: 'company.json', mimeType: 'application/json', buffer });
    await visit.watch(1000);
  }
  // Single rounds all hold the same set, so whatever is taken out of it in one house stays out for
  // the next. Other modes get a fresh copy.
  player.reloads = mode === 'single' ? roundReloads : new Set(reloadable);
  await playOn(player, () => player.houses > 0);
  await visit.close();
}

interface CareerRun {
  kind: Kind;
  /** Missing: another one every two years. */
  language?: Lang;
  seed: number;
}

const isLanguage = (id: string): id is Lang => languages.some((language) => language.id === id);
/**
 * With "in" instead of hasOwn, an inherited name such as toString would pass as a kind.
 */
const isKind = (kind: string): kind is Kind => Object.hasOwn(habits, kind);

/**
 * The condition handed to playOn is never true, so the career lasts until playOn ends by itself.
 * Without a language it opens in English, and the player gets the whole list.
 */
async function playCareer(browser: Browser, address: string, run: CareerRun, faults: Set<string>) {
  const { kind, language, seed } = run;
  const name = `${kind}-${language ?? 'all'}`;
  const isCalm = kind === 'careless';
  const opening = { name, language: language ?? 'en', seed, isCalm, faults };
  const visit = await openGame(await browser.newPage(), address, opening);
  const player = newPlayer(visit, kind, 'company');
  if (!language) player.languages = languages.map(({ id }) => id);
  player.reloads = new Set(reloadable);
  await playOn(player, () => false);
  console.log(`${player.houses} houses`);
  await visit.close();
}

/** Plays a career whose browser is killed in the middle of each year, and started again with what it had stored. */
async function playKilledCareer(profile: string, address: string, run: CareerRun, faults: Set<string>) {
  const { kind, language = 'en', seed } = run;
  // Each start uses the same profile folder, which is how the stored game outlives the kill. The
  // seed moves on with the year: seed 1 gives 2 for the first start and 3 for the second.
  const open = async (year: number) => {
    const context = await chromium.launchPersistentContext(profile, browserOptions('--disable-gpu'));
    const opening = { name: `${kind}-killed-${year}`, language, seed: seed + year, isCalm: true, faults };
    return openGame(await context.newPage(), address, opening);
  };
  // One player goes through all the starts and only its visit is replaced, so its diary and its
  // count of houses carry over.
  const player = newPlayer(await open(1), kind, 'company');
  player.diary = { saved: 0, date: '' };
  for (let year = 1; ; year++) {
    await playOn(player, () => isMidyear(player, year));
    // playOn can return in midyear or because it came to an end by itself; asking again tells
    // which. Only midyear is followed by a kill.
    if (!isMidyear(player, year)) break;
    // The old browser has to be gone before the next one opens, as Chromium lets one process at a
    // time hold a profile.
    await killBrowser(player.visit.page.context());
    player.visit = await open(year + 1);
    await checkDiary(player);
  }
  console.log(`${player.houses} houses`);
  await player.visit.close();
}

const all = `1 to ${houseRuns.length}`;
const tongues = [...languages.map(({ id }) => id), 'all'].join('|');
const usage = `Usage: npm run play -- --houses ${all}, --house ${all}, or --career ${Object.keys(habits).join('|')} --lang ${tongues} --seed 1 [--killed]`;

export default async function run(args: string[]): Promise<void> {
  const asked = readArguments(usage, {
    args,
    options: {
      houses: { type: 'string' },
      house: { type: 'string' },
      career: { type: 'string' },
      lang: { type: 'string', default: 'en' },
      seed: { type: 'string', default: '1' },
      killed: { type: 'boolean', default: false },
    },
  });
  if (!asked) return;
  const { career, lang, seed, killed, house, houses = '1' } = asked.values;
  // Undefined stands for "all" as well as for an unknown language; isKnown below tells the two
  // apart.
  const language = isLanguage(lang) ? lang : undefined;
  // --house wins over --houses. With --houses 3 the numbers 1, 2 and 3 are chosen; text that is no
  // number becomes NaN, matches nothing and leaves the list empty, which is refused below.
  const chosen = houseRuns
    .map((run, i) => ({ run, number: i + 1 }))
    .filter(({ number }) => (house === undefined ? number <= Number(houses) : number === Number(house)));
  const isKnown = (language || lang === 'all') && chosen.length > 0 && Number(seed) >= 0;
  const kind = career !== undefined && isKind(career) ? career : undefined;
  if (!isKnown || ((career !== undefined || killed) && !kind)) return refuse(usage);
  prepareMachine();
  if (!findBrowser()) {
    process.exitCode = 1; // The line before has said what to install.
    return;
  }
  const folder = mkdtempSync(join(tmpdir(), 'morvane-play-'));
  const browser = await chromium.launch(browserOptions('--disable-gpu'));
  const faults = new Set<string>();
  try {
    const address = await buildGame(folder);
    const careerRun = kind && { kind, language, seed: Number(seed) };
    if (careerRun && killed) await playKilledCareer(join(folder, 'profile'), address, careerRun, faults);
    else if (careerRun) await playCareer(browser, address, careerRun, faults);
    else for (const { run, number } of chosen) await playHouse(browser, address, run, number, faults);
  } finally {
    await browser.close();
    rmSync(folder, { recursive: true, force: true });
  }
  // What was not come across is only told; the faults alone decide the exit code.
  if (unseen.size > 0) console.log(`Not come across: ${[...unseen].join(', ')}`);
  console.log(faults.size === 0 ? 'Nothing wrong.' : `${faults.size} faults`);
  if (faults.size > 0) process.exitCode = 1;
}
