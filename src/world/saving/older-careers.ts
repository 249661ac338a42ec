import { makeRng, type Rng } from '../../base/random.ts';
import { maleNamesInA } from '../../i18n/names.ts';
import type { Project } from '../../sim/records/project.ts';
import { defaultStack } from '../../sim/software/catalogue.ts';
import { companyLevel } from '../company/levels.ts';
import { generateMember, rollCandidates, rollSkills, rollStars, starLevel, startingTeam } from '../company/staff.ts';
import { listNewPlot } from '../economy/plots-for-sale.ts';
import { newCity, openingRival } from '../new-career.ts';
import { regLevel } from '../norms/player-standing.ts';
import { scheduleRegulations } from '../norms/timetable.ts';
import type { Company, StaffMember } from '../records/company.ts';
import type { World } from '../records/world.ts';
import { ensureMarket, rebuildCatalogue } from '../software-market/catalogue.ts';
import { cityTable } from '../tables/cities.ts';
import { careerMonths } from '../tables/economy.ts';
import { archetypeCapital, characters } from '../tables/rivals.ts';

/**
 * What companies bought for their office while it had no levels, under the keys of their careers. It stands for what
 * such a company has instead: a bigger office, a library in it, a designer, an inspector, a lawyer.
 */
const olderOffice = { headquarters: 'hq', library: 'archive', bim: 'bim', control: 'lab', lawyers: 'legal' } as const;
const olderHeadquartersLevel = 4;
const olderLibraryLevel = 2;

/** For careers in which every rival began with the same money: this much. */
const olderCapital = 600;

/** For companies that had reached the level of norms while there were none: these have always applied to them. */
const longAgo = -999;

/** Plots that a city puts up when it joins a running career. */
const plotsOfNewCity = 2;

/**
 * Brings a career up to what the game expects today, in place. One that was saved by this version stays as it is.
 * The order is that of the draws.
 */
export function normalizeCareer(world: World): void {
  const rng = makeRng(world.seed + 17);
  world.rivals ??= [];
  world.mods ??= [];
  world.news ??= [];
  world.releases ??= [];
  updateCompany(world.player, rng);
  for (const rival of world.rivals) {
    rival.stars ??= rollStars(rng);
    for (const star of rival.stars) normalizeMember(star, rng);
  }
  addNewCities(world, rng);
  addMissingRivals(world, rng);
  raiseCapital(world);
  for (const { active } of [...world.rivals, world.player]) if (active && 'workMonths' in active) updateHouse(active);
  settleOwnership(world);

  const { player } = world;
  // Null is a company that has not got that far; only older careers lack the field.
  if (player.regsFrom === undefined && companyLevel(world) >= regLevel) player.regsFrom = longAgo;
  if (!world.regs) {
    const { month } = world;
    world.regs = scheduleRegulations(rng, careerMonths).map((entry) => ({
      ...entry,
      ann: entry.ann + month,
      at: entry.at + month,
    }));
  }
  // Last: from here on the products on sale are those of this career.
  ensureMarket(world);
  rebuildCatalogue(world);
}

/** For careers whose men like Nikita have a woman's surname. */
function repairName(name: string): string {
  const [first = '', surname = ''] = name.split(' ');
  const isWrong = maleNamesInA.includes(first) && /(?:ов|ев|ин)а$/.test(surname);
  return isWrong ? `${first} ${surname.slice(0, -1)}` : name;
}

/** For people who had a level but no skills, no speed and no perks. Draws only where the skills are missing. */
export function normalizeMember(member: StaffMember, rng: Rng): StaffMember {
  member.name = repairName(member.name);
  member.st ??= rollSkills(rng, member.dept, member.lvl ?? 1);
  member.spd ??= 1;
  member.perks ??= [];
  member.busy ??= 0;
  member.lvl = starLevel(member);
  return member;
}

/** For companies from before there were office levels, facilities, staff and bought products. */
function updateCompany(player: Company, rng: Rng): void {
  player.office ??= {};
  const had = (upgrade: keyof typeof olderOffice) => !!player.office[olderOffice[upgrade]];

  player.officeLvl ??= had('headquarters') ? olderHeadquartersLevel : 1;
  if (!player.items) player.items = had('library') ? { library: olderLibraryLevel } : {};
  if (!player.staff) {
    player.staff = startingTeam(rng);
    if (had('bim')) player.staff.push(generateMember(rng, 'design', 4));
    if (had('control')) player.staff.push(generateMember(rng, 'qc', 3));
    if (had('lawyers')) player.staff.push(generateMember(rng, 'legal', 3));
  }
  player.cands ??= rollCandidates(rng);
  for (const member of [...player.staff, ...player.cands]) normalizeMember(member, rng);

  player.owned ??= {};
  player.tails ??= [];
  player.stack ??= { ...defaultStack };
}

/** For careers that are older than a city. */
function addNewCities(world: World, rng: Rng): void {
  for (const row of cityTable) {
    if (Object.hasOwn(world.cities, row.id)) continue;
    const city = newCity(row, rng);
    world.cities[row.id] = city;
    for (let i = 0; i < plotsOfNewCity; i++) listNewPlot(world, city, rng, true);
  }
}

/** For careers that are older than a character. */
function addMissingRivals({ rivals }: World, rng: Rng): void {
  for (const character of characters) {
    const isThere = rivals.some(({ id, ai }) => id === character && ai === character);
    if (!isThere) rivals.push(openingRival(character, rng));
  }
}

/** For careers whose rivals all began alike: they get the capital of their characters, once. */
function raiseCapital(world: World): void {
  if (world.richV25) return;
  world.richV25 = 1;
  for (const rival of world.rivals) {
    if (rival.out || rival.id !== rival.ai) continue;
    rival.cash += archetypeCapital[rival.ai] - olderCapital;
  }
}

/** For houses that were begun before they had queues, scales, accounts and advertising. */
function updateHouse(house: Project): void {
  house.gatesDone ||= {};
  house.stats ||= null;
  house.phaseT ||= 1;
  house.costs ||= {};
  house.delays ||= {};
  house.mkt ||= 0;
  house.flood ||= 0;
}

/** Whoever builds on a plot, or is about to, owns it. Any other plot goes back to auction. */
function settleOwnership(world: World): void {
  const { player, rivals, cities } = world;
  const waiting = rivals.map(({ id, next }) => next && { id, plot: next.plot });
  const houses = [...Object.values(cities).flatMap(({ built }) => built), ...rivals.map(({ active }) => active)];
  const used = new Set();
  for (const { id, plot } of [...waiting, ...houses, player.active].filter((house) => !!house)) {
    if (!plot) continue;
    plot.owner = id;
    plot.listed = false;
    used.add(plot);
  }
  for (const plot of Object.values(cities).flatMap(({ map }) => map)) {
    if (!plot.owner || used.has(plot)) continue;
    plot.owner = null;
    plot.listed = true;
  }
}
