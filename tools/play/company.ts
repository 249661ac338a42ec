import type { HqSection } from '../../src/ui/common/session.ts';
import { errands, isCurious, type Player, wander } from './player.ts';
import type { Visit } from './visit.ts';

/** Millions that stay in the till whatever there is to buy, and the share of the money that does. */
const leastReserve = 450;
const reserve = 0.7;

const cashOf = (visit: Visit) => visit.number('.cashchip b');
const reserveOf = async (visit: Visit) => Math.max(leastReserve, reserve * (await cashOf(visit)));

/** Buys as long as there is money to spare, at most so many times. */
async function shop({ visit }: Player, selector: string, times: number, floor: number): Promise<void> {
  for (let i = 0; i < times && (await cashOf(visit)) > floor; i++) {
    const count = await visit.count(selector);
    if (count === 0 || !(await visit.confirm(selector, visit.rng.int(0, count - 1)))) return;
  }
}

const hiring = 8;

/** The sheet with all people: some are hired, one is looked at closely. */
export async function manageStaff(player: Player): Promise<void> {
  const { visit, habits } = player;
  const floor = await reserveOf(visit);
  await shop(player, '.staffsheet [data-hire]', habits.isCareful ? hiring : 1, floor);
  if (isCurious(player)) await shop(player, '.staffsheet [data-recruit]', 1, floor);
  if (isCurious(player)) await shop(player, '.staffsheet [data-poach]', 1, floor);
  if (isCurious(player)) await visit.pressAny('.staffsheet [data-person]');
  else if (visit.rng() < 0.2) await visit.key('Escape');
  else await visit.press('.staffsheet [data-sclose]');
}

/** One person: a course, a skill, another department. */
export async function managePerson(player: Player): Promise<void> {
  const { visit } = player;
  await shop(player, '.psheet [data-ptrain]', 1, leastReserve);
  await shop(player, '.psheet [data-pperk]', 1, leastReserve);
  if (isCurious(player)) await visit.pressAny('.psheet [data-pmove]');
  if (!player.habits.isCareful && visit.rng() < 0.1) await visit.press('.psheet [data-pfire]');
  else await visit.press('.psheet [data-close]');
}

/** What can be bought in each section of the headquarters, and how many of it at a time. */
const goods: Partial<Record<HqSection, readonly (readonly [selector: string, times: number])[]>> = {
  office: [
    ['[data-office]', 1],
    ['[data-item]', 2],
  ],
  skills: [['.tree [data-skill]', 6]],
  soft: [['[data-soft]', 3]],
};

/** Opens a section, and once it stands, with its tips read, does what there is to do. */
async function runErrand(player: Player, section: HqSection): Promise<void> {
  const { visit, habits } = player;
  const tab = `.hqtop [data-hq="${section}"]`;
  if (section === 'staff' || (await visit.sees(`${tab}[aria-checked="true"]`))) player.errands.shift();
  else return void (await visit.press(tab));
  if (section === 'staff') return void (await visit.press(tab));

  await visit.read(`headquarters, ${section}`);
  // Skills cost no money.
  const floor = section === 'skills' ? Number.NEGATIVE_INFINITY : await reserveOf(visit);
  for (const [selector, times] of goods[section] ?? []) {
    await shop(player, `#screen ${selector}`, habits.isCareful ? times : 1, floor);
  }
  if (isCurious(player)) await wander(player, '#screen');
}

const lotsOnSale = '.lot [data-lot]';

/** Turns to a city where something is for sale. */
async function findLot({ visit }: Player): Promise<boolean> {
  if ((await visit.count(lotsOnSale)) > 0) return true;
  const cities = await visit.count('.country [data-city]');
  const first = visit.rng.int(0, cities);
  for (let i = 0; i < cities; i++) {
    await visit.press('.country [data-city]', (first + i) % cities);
    if ((await visit.count(lotsOnSale)) > 0) return true;
  }
  return false;
}

/** A month without a house: of work for others, or of waiting. */
async function passMonth(player: Player): Promise<void> {
  const { visit } = player;
  player.rest = Math.max(0, player.rest - 1);
  if (visit.rng() < 0.5 && (await visit.confirm('[data-gig]:not(.off)'))) return;
  await visit.press('#wait');
}

/** The headquarters between two houses: errands first, then land. */
export async function runHeadquarters(player: Player): Promise<void> {
  const { visit } = player;
  const [errand] = player.errands;
  if (errand) return runErrand(player, errand);
  if (await visit.press('[data-backproj]')) return;
  if (!(await visit.sees('.hqmap'))) {
    await visit.press('.hqtop [data-hq="map"]');
    await visit.read('headquarters, map');
  }
  if (isCurious(player)) {
    await wander(player, visit.rng() < 0.3 ? '#newsbar' : '#screen');
    return;
  }
  if (player.rest > 0 || !(await findLot(player))) return passMonth(player);
  await visit.pressAny(lotsOnSale);
}

/** The plot that promises most, by the labels on the strip. */
async function bestLot({ page }: Visit): Promise<{ place: number; profit: number }> {
  const profits = await page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('.strip [data-lm]')].map(({ innerText }) => {
      const size = Number(innerText.replace(/\D/g, '') || 'NaN');
      return /[−-]/.test(innerText) ? -size : size;
    }),
  );
  const profit = Math.max(...profits.filter((one) => !Number.isNaN(one)));
  return { place: profits.indexOf(profit), profit };
}

const leastProfit = 60;
const restAfterBadLots = 2;

async function goBack(player: Player, rest: number): Promise<void> {
  player.rest = rest;
  await player.visit.press('#back');
}

/** An auction of the career: the best plot that is for sale, at a price that still leaves something. */
export async function bid(player: Player): Promise<void> {
  const { visit, habits } = player;
  if (await visit.sees('#bidres')) {
    await visit.press('#back');
    return;
  }
  if (!habits.isCareful) {
    if (isCurious(player)) await visit.pressAny('.strip [data-lot], [data-lotnav]');
    await visit.slide('#bid', 0.6 + 0.4 * visit.rng());
    await visit.press('#dobid');
    return;
  }
  // The labels are written one after the other.
  await visit.watch(2500);
  const { place, profit } = await bestLot(visit);
  if (!(profit > leastProfit)) return goBack(player, restAfterBadLots);
  await visit.press('.strip [data-lot]', place);
  for (let chip = (await visit.count('[data-qb]')) - 1; chip >= 0; chip--) {
    await visit.press('[data-qb]', chip);
    if (!(await visit.sees('#bidmargin .badt'))) {
      await visit.press('#dobid');
      return;
    }
  }
  await goBack(player, restAfterBadLots);
}

/** Three plots, one after the other, against three rivals. */
export async function bidInSingleRound({ visit, habits }: Player): Promise<void> {
  if (visit.rng() < 0.3) await visit.pressAny('[data-lot]');
  if (visit.rng() < 0.2) {
    await visit.press('#skip');
    return;
  }
  await visit.slide('#bid', habits.isCareful ? 0.45 : 0.2 + 0.8 * visit.rng());
  await visit.press('#dobid');
}

const longestRest = 3;

/** A finished house is the time to see to the company, and to earn something by the way. */
export function planErrands(player: Player): void {
  player.errands = [...errands];
  player.rest = player.visit.rng.int(0, longestRest);
}
