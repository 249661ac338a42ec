// Speeds and sizes, side by side with the last run: see bench/benches.ts.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { type Bench, benches } from '../bench/benches.ts';
import { readArguments, refuse } from './arguments.ts';
import { prepareMachine } from './machine.mjs';

const folder = '.bench';
const lastRun = `${folder}/last.json`;
/**
 * An odd number, so the median is a figure that was really measured: of five, the one at index 2.
 */
const repeats = 5;

function readLastRun(): Record<string, number> {
  try {
    return JSON.parse(readFileSync(lastRun, 'utf8'));
  } catch {
    return {}; // The first run has nothing to compare with.
  }
}

/** The median of several runs, unless one is enough. */
async function figureOf({ isOnce, measure }: Bench): Promise<number> {
  if (isOnce) return measure();
  const figures: number[] = [];
  // One run after another, so that they don't compete for the machine.
  for (let i = 0; i < repeats; i++) figures.push(await measure());
  // Without the comparison, `sort` would order the figures as text and put 10 before 9.
  return figures.sort((a, b) => a - b)[Math.floor(repeats / 2)] ?? 0;
}

/**
 * Three significant digits and no separators keep the columns narrow: 1234.5 is shown as 1230.
 */
const shown = (figure: number | undefined) =>
  figure === undefined ? '–' : figure.toLocaleString('en', { maximumSignificantDigits: 3, useGrouping: false });

const usage = `Usage: npm run bench for all, or npm run bench -- and some of: ${Object.keys(benches).join(', ')}`;

export default async function run(args: string[]): Promise<void> {
  const names = readArguments(usage, { args, allowPositionals: true })?.positionals;
  if (!names) return;
  // An empty list passes, and then stands for all benches.
  if (!names.every((name) => Object.hasOwn(benches, name))) return refuse(usage);
  prepareMachine();
  // Read before the loop, because the end of this run overwrites the same file.
  const last = readLastRun();
  const now: Record<string, number> = {};
  console.log(`${''.padEnd(16)}${'now'.padStart(8)}${'last'.padStart(8)}${'limit'.padStart(8)}`);
  for (const [name, bench] of Object.entries(benches)) {
    if (names.length > 0 && !names.includes(name)) continue;
    const { what, unit, limit } = bench;
    const figure = await figureOf(bench);
    now[name] = figure;
    const columns = [figure, last[name], limit].map((value) => shown(value).padStart(8)).join('');
    // A figure equal to the limit still passes, and one above it only marks its row.
    const isTooMuch = limit !== undefined && figure > limit;
    console.log(`${name.padEnd(16)}${columns}  ${unit.padEnd(4)}${isTooMuch ? 'TOO MUCH: ' : ''}${what}`);
  }
  mkdirSync(folder, { recursive: true });
  // Benches left out of this run keep their earlier figures, since the new ones are laid over the
  // old.
  writeFileSync(lastRun, JSON.stringify({ ...last, ...now }, null, 2));
}
