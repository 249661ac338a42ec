import { clamp, mod } from '../../../base/numbers.ts';
import type { Landing } from './landing.ts';

/** Its corner with the least x and z, and how far it reaches along both. All slabs are equally high. */
export interface TowerSlab {
  x: number;
  z: number;
  w: number;
  d: number;
}

/** Along which of its sides a slab slides: place and extent. */
const axes = { x: ['x', 'w'], z: ['z', 'd'] } as const;

interface FallingSlab {
  slab: TowerSlab;
  height: number;
  speed: number;
  hue: number;
  opacity: number;
  /** It fell on the side that the tower hides. */
  isBehind: boolean;
}

/** Lengths in units, times in seconds since the game was opened. */
export interface Tower {
  clock: number;
  /** Storeys that complete it. */
  goal: number;
  /** From below. The first is the base, which nobody has placed. */
  slabs: TowerSlab[];
  moving: TowerSlab;
  direction: -1 | 1;
  /** The moving slab has not turned yet since it came in. */
  isNew: boolean;
  speed: number;
  /** Exact drops in a row. */
  streak: number;
  isStarted: boolean;
  /** What every storey was worth: how many exact drops stood in a row by then, 0 for a cut. */
  drops: { streak: number; at: number }[];
  falling: FallingSlab[];
  camera: number;
  hue: number;
  ending?: 'missed' | 'complete' | 'stopped';
  endedAt?: number;
}

export const slabHeight = 9;
const fullSize = 100;
/** How far a slab slides to either side of its goal. */
const reach = 135;
const [firstSpeed, speedPerSlab, topSpeed] = [92, 2.4, 250];
const exactness = 3.2;
/** From the third exact drop in a row on, a cut slab grows again. */
const streakThatGrows = 3;
const growth = 4;

export const slabHue = (place: number) => (24 + 8 * place) % 360;

export function newTower(goal = 50): Tower {
  const base = { x: -fullSize / 2, z: -fullSize / 2, w: fullSize, d: fullSize };
  const tower: Tower = {
    clock: 0,
    goal,
    slabs: [base],
    moving: base,
    direction: 1,
    isNew: true,
    speed: firstSpeed,
    streak: 0,
    isStarted: false,
    drops: [],
    falling: [],
    camera: 0,
    hue: slabHue(0),
  };
  nextSlab(tower);
  return tower;
}

export const floorsStacked = ({ slabs }: Tower) => slabs.length - 1;
const topSlab = ({ slabs }: Tower) => slabs.at(-1) as TowerSlab;

/** Slabs come along both axes in turn, after two of them from the other end. */
const axisOf = ({ slabs }: Tower) => (slabs.length % 2 === 1 ? axes.x : axes.z);

function nextSlab(tower: Tower): void {
  const top = topSlab(tower);
  const [place] = axisOf(tower);
  tower.direction = Math.floor(tower.slabs.length / 2) % 2 === 1 ? -1 : 1;
  tower.moving = { ...top, [place]: top[place] - tower.direction * reach };
  tower.isNew = true;
}

function letFall(tower: Tower, slab: TowerSlab, isBehind: boolean): void {
  const place = tower.slabs.length;
  const height = (place - 1) * slabHeight;
  tower.falling.push({ slab, height, speed: 0, hue: slabHue(place), opacity: 1, isBehind });
}

function finish(tower: Tower, ending: Tower['ending']): void {
  tower.ending = ending;
  tower.endedAt = tower.clock;
}

/** Ends the game with what stands. */
export function stopTower(tower: Tower): void {
  if (!tower.ending) finish(tower, 'stopped');
}

/** On every side that an exact drop may enlarge, up to the full size. */
function grown(slab: TowerSlab, [place, extent]: (typeof axes)['x' | 'z']): TowerSlab {
  const more = Math.min(growth, fullSize - slab[extent]);
  return { ...slab, [place]: slab[place] - more / 2, [extent]: slab[extent] + more };
}

/** Sets the slab down where it is; the first press only sets it in motion. */
export function dropSlab(tower: Tower): Landing | undefined {
  if (tower.ending) return undefined;
  if (!tower.isStarted) {
    tower.isStarted = true;
    return undefined;
  }
  const { moving, slabs, clock } = tower;
  const axis = axisOf(tower);
  const [place, extent] = axis;
  const top = topSlab(tower);
  const offset = moving[place] - top[place];
  const overlap = top[extent] - Math.abs(offset);
  if (overlap <= 0) {
    // The second press of a double click: the next slab has yet to reach the tower.
    if (tower.isNew && offset * tower.direction < 0) return undefined;
    letFall(tower, moving, offset < 0);
    tower.streak = 0;
    finish(tower, 'missed');
    return 'missed';
  }
  const isExact = Math.abs(offset) <= exactness;
  if (isExact) {
    tower.streak += 1;
    slabs.push(tower.streak >= streakThatGrows ? grown(top, axis) : { ...top });
  } else {
    tower.streak = 0;
    const edge = offset > 0 ? top[place] + top[extent] : moving[place];
    letFall(tower, { ...top, [place]: edge, [extent]: Math.abs(offset) }, offset < 0);
    slabs.push({ ...top, [place]: Math.max(moving[place], top[place]), [extent]: overlap });
  }
  tower.drops.push({ streak: tower.streak, at: clock });
  tower.speed = Math.min(topSpeed, tower.speed + speedPerSlab);
  if (floorsStacked(tower) >= tower.goal) finish(tower, 'complete');
  else nextSlab(tower);
  return isExact ? 'exact' : 'cut';
}

function slide(tower: Tower, seconds: number): void {
  const { moving } = tower;
  const [place] = axisOf(tower);
  const goal = topSlab(tower)[place];
  moving[place] += tower.direction * tower.speed * seconds;
  if (Math.abs(moving[place] - goal) <= reach) return;
  tower.direction = moving[place] > goal ? -1 : 1;
  tower.isNew = false;
  moving[place] = clamp(moving[place], goal - reach, goal + reach);
}

function fall(piece: FallingSlab, camera: number, seconds: number): void {
  piece.speed += 420 * seconds;
  piece.height -= piece.speed * seconds;
  if (piece.height < camera - 80) piece.opacity -= 2 * seconds;
}

export function runTower(tower: Tower, seconds: number): void {
  tower.clock += seconds;
  if (tower.isStarted && !tower.ending) slide(tower, seconds);
  const count = tower.slabs.length;
  tower.camera += (Math.max(0, count - 3) * slabHeight - tower.camera) * Math.min(1, 5 * seconds);
  // The shorter way round the circle of colours.
  const turn = mod(slabHue(count - 1) - tower.hue + 180, 360) - 180;
  tower.hue = mod(tower.hue + turn * Math.min(1, 2 * seconds), 360);
  for (const piece of tower.falling) fall(piece, tower.camera, seconds);
  tower.falling = tower.falling.filter(({ opacity }) => opacity > 0);
}
