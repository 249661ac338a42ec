import { clamp } from '../../../base/numbers.ts';
import type { Rng } from '../../../base/random.ts';

/** Lengths in units of the canvas, times in seconds since the game began; a sheet lies around its middle. */
export interface Sheet {
  x: number;
  y: number;
  /** Units a second. */
  speed: number;
  isBad: boolean;
  /** In radians. */
  tilt: number;
}

export interface CaughtSheet extends Sheet {
  caughtAt: number;
}

export interface ActsHunt {
  clock: number;
  /** Seconds until the end. */
  left: number;
  score: number;
  /** Middle of the folder. */
  folder: number;
  /** Which way the player's keys push it. */
  held: { left: boolean; right: boolean };
  sheets: Sheet[];
  /** The newest last. */
  caught: CaughtSheet[];
  nextSheet: number;
  /** When the score last reached the goal, or fell below it again. */
  goalAt: number;
  endedAt?: number;
}

const actsSeconds = 20;
/** Points that restore a certificate. */
export const actsGoal = 10;

const folderSpeed = 260;
const [folderLeft, folderRight] = [30, 290];
const badChance = 0.25;
const badPenalty = 2;
/** Between these heights a sheet can fall into the folder, this far to either side of its middle. */
const [mouthTop, mouthBottom, mouthReach] = [294, 320, 34];
const outOfSight = 360;

export const newActsHunt = (): ActsHunt => ({
  clock: 0,
  left: actsSeconds,
  score: 0,
  folder: 160,
  held: { left: false, right: false },
  sheets: [],
  caught: [],
  nextSheet: 0,
  goalAt: Number.NEGATIVE_INFINITY,
});

export function moveFolder(hunt: ActsHunt, x: number): void {
  hunt.folder = clamp(x, folderLeft, folderRight);
}

/** More of them, and faster, from second to second. */
function dropSheet({ sheets, left }: ActsHunt, rng: Rng): void {
  const elapsed = actsSeconds - left;
  const isBad = rng() < badChance;
  const x = 20 + 280 * rng();
  const speed = 90 + 70 * rng() + 4 * elapsed;
  sheets.push({ x, y: -20, speed, isBad, tilt: rng() - 0.5 });
}

const isInMouth = ({ x, y }: Sheet, folder: number) =>
  y > mouthTop && y < mouthBottom && Math.abs(x - folder) < mouthReach;

function catchSheet(hunt: ActsHunt, sheet: Sheet): void {
  const had = hunt.score >= actsGoal;
  hunt.score += sheet.isBad ? -badPenalty : 1;
  if (had !== hunt.score >= actsGoal) hunt.goalAt = hunt.clock;
  hunt.caught.push({ ...sheet, caughtAt: hunt.clock });
}

/** Everything falls for so many seconds. Returns what fell into the folder. */
export function runActs(hunt: ActsHunt, seconds: number, rng: Rng): Sheet[] {
  hunt.clock += seconds;
  if (hunt.endedAt !== undefined) return [];
  hunt.left = Math.max(0, hunt.left - seconds);
  if (hunt.left === 0) {
    hunt.endedAt = hunt.clock;
    return [];
  }
  const { left, right } = hunt.held;
  moveFolder(hunt, hunt.folder + (Number(right) - Number(left)) * folderSpeed * seconds);

  hunt.nextSheet -= seconds;
  if (hunt.nextSheet <= 0) {
    hunt.nextSheet = 0.55 - 0.012 * (actsSeconds - hunt.left);
    dropSheet(hunt, rng);
  }
  for (const sheet of hunt.sheets) sheet.y += sheet.speed * seconds;
  const caught = hunt.sheets.filter((sheet) => isInMouth(sheet, hunt.folder));
  hunt.sheets = hunt.sheets.filter((sheet) => sheet.y <= outOfSight && !caught.includes(sheet));
  for (const sheet of caught.reverse()) catchSheet(hunt, sheet);
  return caught;
}
