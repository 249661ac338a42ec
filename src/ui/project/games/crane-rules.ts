import { gameWidth } from './game-canvas.ts';
import type { Landing } from './landing.ts';

interface Slab {
  /** Its left edge. */
  x: number;
  width: number;
}

/** A slab that lies. `litAt`: it was set down exactly, and somebody switched the light on. */
export interface Storey extends Slab {
  placedAt: number;
  litAt?: number;
  /** Which of its ends rest on the stack: −1 is the left one. */
  rests: readonly (-1 | 1)[];
}

/** What has broken off, or a slab that missed; it falls beside the stack. */
export interface Offcut extends Slab {
  /** Storey beside which it began to fall. */
  place: number;
  side: -1 | 1;
  cutAt: number;
  isWhole: boolean;
}

/** Lengths in units of the canvas, times in seconds since the game began. */
export interface Crane {
  clock: number;
  /** From below. The first is the base, which nobody has placed. */
  storeys: Storey[];
  moving: Slab & {
    direction: -1 | 1;
    /** It has not turned yet since it came in. */
    isNew: boolean;
  };
  speed: number;
  /** How far the picture has moved down, to keep the top of the stack in view. */
  scroll: number;
  offcuts: Offcut[];
  /** The hook that let go last: its place across, and the storey over which it hung. */
  hook?: { x: number; place: number; freeAt: number };
  exactAt: number;
  endedAt?: number;
}

export const craneGoal = 12;
export const storeyHeight = 18;

const firstSpeed = 110;
const speedPerSlab = 12;
/** How far a slab swings beyond either side of the canvas. */
const overswing = 40;
/** An overlap of this width or less holds nothing. */
const narrowestHold = 2;
/** Less than this beside the slab below is exact. */
const exactness = 4;
/** Storeys that fit before the picture moves down. */
const storeysInView = 9;

const base: Storey = { x: 80, width: 160, placedAt: Number.NEGATIVE_INFINITY, rests: [] };

export const newCrane = (): Crane => ({
  clock: 0,
  storeys: [base],
  moving: { x: 0, width: base.width, direction: 1, isNew: true },
  speed: firstSpeed,
  scroll: 0,
  offcuts: [],
  exactAt: Number.NEGATIVE_INFINITY,
});

export const slabsPlaced = ({ storeys }: Crane) => storeys.length - 1;

export function swing(game: Crane, seconds: number): void {
  game.clock += seconds;
  const { moving, storeys, speed } = game;
  if (game.endedAt === undefined) {
    moving.x += moving.direction * speed * seconds;
    // Only on its way out: a new slab comes from beyond the points where others turn.
    const isOut = moving.direction > 0 ? moving.x > gameWidth - moving.width + overswing : moving.x < -overswing;
    if (isOut) Object.assign(moving, { direction: -moving.direction, isNew: false });
  }
  const target = Math.max(0, storeys.length - storeysInView) * storeyHeight;
  // A tenth of the way in a sixtieth of a second.
  game.scroll += (target - game.scroll) * (1 - 0.9 ** (60 * seconds));
}

/** Sets the slab down where it hangs. Nothing happens once the game is over, nor before there is anything to miss. */
export function setDown(game: Crane): Landing | undefined {
  if (game.endedAt !== undefined) return undefined;
  const { storeys, moving, clock } = game;
  const below = storeys.at(-1) as Storey;
  const x = Math.max(moving.x, below.x);
  const width = Math.min(moving.x + moving.width, below.x + below.width) - x;
  const offset = moving.x - below.x;
  const isMissed = width <= narrowestHold;
  // The second press of a double click: the next slab has yet to reach the stack.
  if (isMissed && moving.isNew && offset * moving.direction < 0) return undefined;
  const side = offset < 0 ? -1 : 1;
  const falling = { place: storeys.length, side, cutAt: clock } as const;
  game.hook = { x: moving.x + moving.width / 2, place: storeys.length, freeAt: clock };
  if (isMissed) {
    game.offcuts.push({ ...falling, x: moving.x, width: moving.width, isWhole: true });
    game.endedAt = clock;
    return 'missed';
  }
  const isExact = Math.abs(offset) < exactness;
  if (isExact) {
    storeys.push({ x: below.x, width: below.width, placedAt: clock, litAt: clock, rests: [-1, 1] });
    game.exactAt = clock;
  } else {
    storeys.push({ x, width, placedAt: clock, rests: [side < 0 ? 1 : -1] });
    game.offcuts.push({ ...falling, x: side < 0 ? moving.x : x + width, width: Math.abs(offset), isWhole: false });
  }
  if (slabsPlaced(game) === craneGoal) game.endedAt = clock;
  else nextSlab(game);
  return isExact ? 'exact' : 'cut';
}

/** From the left and from the right in turn, a little faster each time. */
function nextSlab(game: Crane): void {
  const { width } = game.storeys.at(-1) as Storey;
  const isFromLeft = game.storeys.length % 2 === 1;
  game.moving = { x: isFromLeft ? -width : gameWidth, width, direction: isFromLeft ? 1 : -1, isNew: true };
  game.speed += speedPerSlab;
}
