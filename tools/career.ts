// Plays careers by script, to judge the balance: npm run career -- SEED [PLAYER], or FIRST-LAST for many of them.
// SEED --save FILE [--month 40] also writes the career of that month to a file that the home screen loads.
import { writeFileSync } from 'node:fs';
import { inLanguage } from '../src/i18n/language.ts';
import type { World } from '../src/world/records/world.ts';
import { writeCareer } from '../src/world/saving/write.ts';
import { readArguments, refuse } from './arguments.ts';
import { curveTable, spreadOf, type YearEnd, yearEnd } from './career/curve.ts';
import { type PlayerKind, playCareer, players, playUntil } from './career/play.ts';

const usage = `Usage: npm run career -- SEED or FIRST-LAST [${Object.keys(players).join('|')}], and for one SEED [--save FILE --month 40]`;

/**
 * Own keys only, so a word such as `constructor` is not taken for a player.
 */
const isKind = (word: string): word is PlayerKind => Object.hasOwn(players, word);

/**
 * Plays one career to its end and notes the figures at each twelfth month, then once more for the
 * final state, whatever month that is.
 */
function playWithCurve(seed: number, player: PlayerKind): { world: World; years: YearEnd[] } {
  const years: YearEnd[] = [];
  const onMonth = (world: World) => {
    if (world.month % 12 === 0) years.push(yearEnd(world));
  };
  const world = inLanguage('en', () => playCareer(seed, { player, onMonth }));
  // A last house is settled after the month's figures are taken.
  if (years.at(-1)?.month === world.month) years.pop();
  // A career that ends in month 30 gives 12, 24 and 30; one that ends in month 24 gives 12 and a
  // fresh 24, not 24 twice.
  return { world, years: [...years, yearEnd(world)] };
}

function showOne(seed: number, kind: PlayerKind): void {
  const { world, years } = playWithCurve(seed, kind);
  const { history, bankrupt, rescued } = world.player;
  console.log(`Career ${seed}, ${kind} player; money in millions\n`);
  console.log(curveTable(years));
  console.log('\nHouses');
  for (const { m, jk, city, floors, cls, months, profit, score } of history) {
    const facts = `${city} ${floors} floors, ${cls}, ${months} months`;
    console.log(`  month ${String(m).padStart(3)}  ${jk.padEnd(28)} ${facts.padEnd(38)} ${score}/10  profit ${profit}`);
  }
  if (rescued) console.log('\nSaved once by a rescue loan.');
  if (bankrupt) console.log('\nBankrupt.');
}

/**
 * Plays the career again from its seed, because the world that was shown has already run on to its
 * end. The file is written only once the month has been reached.
 */
function saveOne(seed: number, kind: PlayerKind, file: string, month: number): void {
  const save = inLanguage('en', () => writeCareer(playUntil(seed, (world) => world.month === month, kind)));
  writeFileSync(file, save);
  console.log(`\n${file}: the career in month ${month}`);
}

/** What many careers have in common, at the end of some of their years. */
function showMany(first: number, last: number, kind: PlayerKind): void {
  // Both ends count: 5-8 plays four careers, with seeds 5, 6, 7 and 8.
  const careers = Array.from({ length: last - first + 1 }, (_, i) => playWithCurve(first + i, kind));
  // The last entry is each career's final state, so the figures below mix careers of different
  // lengths.
  const ends = careers.flatMap(({ years }) => years.at(-1) ?? []);
  // Always a share of all careers played, also for counts taken from `ends`: 3 of 8 gives 38%.
  const share = (count: number) => `${Math.round((100 * count) / careers.length)}%`;
  console.log(`${careers.length} careers, ${kind} player: middle (a tenth is below … above)\n`);
  for (const year of [2, 4, 6, 8, 10, 12, 14]) {
    // Only careers with an entry for exactly that month count. One that ended in month 30 is in
    // year 2 but not in year 4, so later rows speak of those that lasted.
    const cash = careers.flatMap(({ years }) =>
      years.filter(({ month }) => month === 12 * year).map((end) => end.cash),
    );
    // A year that no career reached gets no row.
    if (cash.length > 0) console.log(`  cash, year ${String(year).padEnd(10)}${spreadOf(cash)}`);
  }
  console.log(`  houses               ${spreadOf(ends.map(({ houses }) => houses))}`);
  console.log(`  level                ${spreadOf(ends.map(({ level }) => level))}`);
  console.log(`  strongest rival      ${spreadOf(ends.map(({ rival }) => rival.value))}`);
  console.log(`  rivals' houses       ${spreadOf(ends.map(({ rivalsHouses }) => rivalsHouses))}`);
  console.log(`  rivals bankrupt      ${spreadOf(ends.map(({ bankrupt }) => bankrupt))}`);
  console.log(`  first place ${share(ends.filter(({ place }) => place === 1).length)}`);
  console.log(`  bankrupt    ${share(careers.filter(({ world }) => world.player.bankrupt).length)}`);
  console.log(`  rescued     ${share(careers.filter(({ world }) => world.player.rescued).length)}`);
}

export default function run(args: string[]): void {
  const asked = readArguments(usage, {
    args,
    allowPositionals: true,
    options: { save: { type: 'string' }, month: { type: 'string', default: '40' } },
  });
  if (!asked) return;
  const { save, month } = asked.values;
  const [seeds = '1', kind = 'ordinary', ...others] = asked.positionals;
  // "7" gives only `first`, "3-9" gives both, and anything else leaves both undefined, which the
  // next check refuses.
  const [, first, last] = seeds.match(/^(\d+)(?:-(\d+))?$/) ?? [];
  // A single seed is compared with itself and passes; "9-3" does not.
  const isRange = first !== undefined && Number(last ?? first) >= Number(first);
  // A save needs one seed, so even "5-5" is refused with it. The month arrives as text and must be
  // digits alone.
  const canSave = save === undefined || (last === undefined && /^\d+$/.test(month));
  if (!isRange || !canSave || !isKind(kind) || others.length > 0) {
    refuse(usage);
    return;
  }
  // Decided by how the seeds were written, not by how many there are: "5-5" gets the summary, for
  // one career.
  if (last !== undefined) {
    showMany(Number(first), Number(last), kind);
    return;
  }
  // Shown before saving, so the report is already printed if the save fails.
  showOne(Number(first), kind);
  if (save === undefined) return;
  try {
    saveOne(Number(first), kind, save, Number(month));
  } catch (error) {
    // No such folder, or no such month: the career itself has just been played.
    refuse(`\n${error instanceof Error ? error.message : error}`);
  }
}
