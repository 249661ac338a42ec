import { checkBooks } from './books.ts';
import { bid, bidInSingleRound, managePerson, manageStaff, planErrands, runHeadquarters } from './company.ts';
import { playSmallGame, playTower } from './games.ts';
import { answer, build, plan } from './house.ts';
import { keepDiary } from './kills.ts';
import { isCurious, type Player, wander } from './player.ts';

/** Something that a player can stand before, known by what is on the screen. */
interface Scene {
  name: string;
  /** A selector that shows something only there. */
  sign: string;
  /** Does one thing that leads on. */
  play(player: Player): Promise<unknown>;
}

const press =
  (selector: string) =>
  ({ visit }: Player) =>
    visit.press(selector);

async function readTip({ visit }: Player): Promise<void> {
  const luck = visit.rng();
  if (luck < 0.03) await visit.press('[data-tour-skip]');
  else if (luck < 0.3) await visit.key('Enter');
  else if (luck < 0.35) await visit.press('[data-tour-back]');
  else await visit.press('[data-coach-ok]');
}

async function watchContract({ visit }: Player): Promise<void> {
  if (await visit.press('.gigwork [data-a]')) return;
  if (visit.rng() < 0.5) await visit.press('.gigwork [data-fast]');
  await visit.watch(4000);
}

async function lookAtSite(player: Player): Promise<void> {
  await wander(player, '.siteover');
  await player.visit.press('#siteback');
}

async function readNews(player: Player): Promise<void> {
  if (isCurious(player)) await wander(player, '#newsdrawer');
  else await player.visit.press('#newsclose');
}

async function beginAtHome({ visit, mode }: Player): Promise<void> {
  await visit.confirm(`[data-go="${mode}"]`);
}

/** With signs that mean something in mark-up. */
const typedName = 'Kern & <u>Sohn</u>';

async function foundCompany({ visit }: Player): Promise<void> {
  if (await visit.press(visit.rng() < 0.15 ? '#sback' : '#snext')) return;
  if (await visit.press('#snext')) return;
  await visit.page.locator('#cname').fill(typedName);
  visit.log.push(`type ${typedName}`);
  await visit.press('#go');
}

async function readResult(player: Player): Promise<void> {
  const { visit, mode } = player;
  await checkBooks(player);
  const place = mode === 'company' ? await visit.text('#acts .date') : 'single round';
  console.log(
    `  ${place}: profit ${await visit.number(mode === 'company' ? '.sumline .profit b' : '.final .me .num')}`,
  );
  if (visit.rng() < 0.3) await visit.press('#card');
  player.houses += 1;
  player.cash = undefined;
  planErrands(player);
  if (mode === 'single') await visit.press('#again');
  else await visit.press(visit.rng() < 0.5 ? '#next' : '[data-next]');
}

async function readCareerResults(player: Player): Promise<void> {
  player.isOver = true;
}

const introduction = '.hero .story #go';

/** The uppermost first, as they may lie over each other. */
export const scenes: readonly Scene[] = [
  { name: 'invitation', sign: '.supportbox', play: press('.supx') },
  { name: 'yes or no', sign: '.modal.ask', play: ({ visit }) => visit.pressAny('.modal.ask [data-a]') },
  { name: 'new level', sign: '.modal.lvup', play: press('.lvup [data-a]') },
  { name: 'tip', sign: '.tour', play: readTip },
  { name: 'contract', sign: '.gigwork', play: watchContract },
  { name: 'tower', sign: '#stackcanvas', play: playTower },
  { name: 'bankruptcy', sign: '#modal .end', play: press('#modal .end .primary') },
  { name: 'question', sign: '#modal .panel', play: answer },
  { name: 'person', sign: '.psheet', play: managePerson },
  { name: 'people', sign: '.staffsheet', play: manageStaff },
  { name: 'site view', sign: '.siteover', play: lookAtSite },
  { name: 'mini-game', sign: '.playroom canvas', play: playSmallGame },
  { name: 'news', sign: '#newsdrawer', play: readNews },
  { name: 'level', sign: '#lvpop', play: press('.lvchip') },
  { name: 'home', sign: '.hero.home', play: beginAtHome },
  { name: 'story', sign: '[data-slide]', play: foundCompany },
  { name: 'career results', sign: '.ending', play: readCareerResults },
  { name: 'introduction', sign: introduction, play: press('#go') },
  { name: 'auction', sign: '.bidding #back', play: bid },
  { name: 'auction of a single round', sign: '.bidding #skip', play: bidInSingleRound },
  { name: 'plot', sign: '.bidding #next', play: press('#next') },
  { name: 'preparation', sign: '.stage.prep', play: plan },
  { name: 'building site', sign: '.stage.build', play: build },
  { name: 'result', sign: '.stage.final', play: readResult },
  { name: 'headquarters', sign: '.hqtop', play: runHeadquarters },
];

/** What nobody has come across in this run of the tool. */
export const unseen = new Set(scenes.map(({ name }) => name));

const signs = scenes.map(({ sign }) => sign);

/** Steps without anything new after which a player gives up. */
const longestTrouble = 150;

/** What changes when the game goes on. */
const progressOf = ({ visit }: Player) =>
  visit.page.evaluate(() =>
    ['#acts', '#meters', '#stepper .on', '.lothead'].map((place) => document.querySelector(place)?.textContent).join(),
  );

/** Comes back after a reload. A career goes on with date and money as they were left; a single round begins anew. */
async function comeBack({ visit, mode }: Player, scene: string): Promise<void> {
  const look = () =>
    visit.page.evaluate(() => ({
      date: document.querySelector('#acts .date')?.textContent ?? '',
      cash: document.querySelector('.cashchip b')?.textContent ?? '',
    }));
  const before = await look();
  await visit.reload();
  await visit.read(`home after ${scene}`);
  await visit.confirm(`[data-go="${mode}"]`);
  if (mode === 'single') {
    if (!(await visit.sees(introduction))) await visit.report(`A reload (${scene}) leads to no new round`);
    return;
  }
  const after = await look();
  // A house that was just finished has been settled meanwhile, and with it the career may have ended.
  const isSettled = await visit.sees('.stage.final, .ending');
  if (before.date && !isSettled && (before.date !== after.date || before.cash !== after.cash)) {
    await visit.report(`A reload (${scene}) loses something: ${JSON.stringify({ before, after })}`);
  }
}

const yearsPerLanguage = 2;

/** Some players want to read the game in every language. */
async function changeLanguage({ visit, mode, languages }: Player): Promise<void> {
  if (languages.length === 0) return;
  const period = Math.floor(((await visit.number('#acts .date')) - 1) / yearsPerLanguage);
  const due = languages[period % languages.length];
  if (!due || due === visit.language || !(await visit.press('#home'))) return;
  await visit.speak(due);
  await visit.confirm(`[data-go="${mode}"]`);
}

/** Goes on from wherever the player is, until `isDone`. */
export async function playOn(player: Player, isDone: () => boolean): Promise<void> {
  const { visit } = player;
  let [progress, trouble] = ['', 0];
  while (!isDone() && !player.isOver) {
    const scene = scenes[await visit.page.evaluate((all) => window.eyes.first(all), signs)];
    if (!scene) {
      await visit.report('An empty screen: nothing to press leads on');
      return;
    }
    unseen.delete(scene.name);
    visit.log.push(`— ${scene.name}`);
    await visit.read(scene.name);
    if (player.reloads.delete(scene.name)) {
      await comeBack(player, scene.name);
      continue;
    }
    await scene.play(player);
    await changeLanguage(player);
    await keepDiary(player);

    const present = await progressOf(player);
    trouble = present === progress ? trouble + 1 : 0;
    progress = present;
    if (trouble === longestTrouble) {
      await visit.report(`A dead end: ${longestTrouble} steps lead nowhere (${scene.name})`);
      return;
    }
  }
}

/** Screens in the middle of which the page can be loaded anew. */
export const reloadable = scenes.map(({ name }) => name).filter((name) => !['home', 'career results'].includes(name));
