/*
 * Plays the four mini-games by their own rules, without a player, up to a chosen moment, and
 * paints that moment as a tile. Each game has a function that takes a script of moves and a rest
 * in seconds, and a table that names its moments. `painters` joins such a table to the picture
 * function of the game, and `draw` hands the result to `tiles`. The moves are made directly on the
 * state of the game, between short steps of its clock.
 */
import { makeRng } from '../../src/base/random.ts';
import { drawActs } from '../../src/ui/project/games/acts-picture.ts';
import { type ActsHunt, moveFolder, newActsHunt, runActs } from '../../src/ui/project/games/acts-rules.ts';
import { drawCrane } from '../../src/ui/project/games/crane-picture.ts';
import { type Crane, newCrane, setDown, swing } from '../../src/ui/project/games/crane-rules.ts';
import { drawDefects } from '../../src/ui/project/games/defects-picture.ts';
import {
  type DefectHunt,
  type DefectKind,
  newDefectHunt,
  pointAt,
  runHunt,
  windowOf,
} from '../../src/ui/project/games/defects-rules.ts';
import { gameHeight, gameWidth } from '../../src/ui/project/games/game-canvas.ts';
import { readTheme } from '../../src/ui/project/games/game-theme.ts';
import type { GameScene } from '../../src/ui/project/games/motion.ts';
import { drawTower } from '../../src/ui/project/games/tower-picture.ts';
import { dropSlab, newTower, runTower, stopTower, type Tower } from '../../src/ui/project/games/tower-rules.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';

/** In frames, as on a screen. */
function wait(run: (seconds: number) => void, seconds: number): void {
  // The last step is only what remains: 0.14 seconds are eight steps of 1/60 and one of about
  // 0.007. With zero seconds nothing runs.
  for (let left = seconds; left > 0; left -= 1 / 60) run(Math.min(left, 1 / 60));
}

/** A game in which each slab was set down so far beside the one below, and some time after the last one. */
function craneAfter(offsets: readonly number[], seconds: number): Crane {
  // An empty list drops nothing, so only the final swing is seen.
  const game = newCrane();
  for (const offset of offsets) {
    wait((step) => swing(game, step), 1);
    // Overwrites the place where the swing has brought the slab, so the drop depends on the offset
    // alone. Offsets count from the storey below, not from the middle: 1 and then 9 aim at 1 and
    // 10, if the first slab is set down where it was aimed.
    game.moving.x = (game.storeys.at(-1)?.x ?? 0) + offset;
    setDown(game);
  }
  wait((step) => swing(game, step), seconds);
  return game;
}

/**
 * The moments cut this list where the last drop shows what they need: the first five end with 0,
 * an exact drop, and the first nine with -30, a cut. A new number in front shifts them all.
 */
const untidy = [1, 9, 2, -14, 0, 3, 5, 1, -30, 2, 0, 1];
const crane: Record<string, () => Crane> = {
  'crane, start': () => craneAfter([], 0.42),
  'crane, an exact drop': () => craneAfter(untidy.slice(0, 5), 0.14),
  'crane, a cut': () => craneAfter(untidy.slice(0, 9), 0.12),
  'crane, won': () => craneAfter(untidy, 0.6),
  'crane, missed': () => craneAfter([...untidy.slice(0, 5), -150], 0.25),
};

/**
 * The fixed seed gives the moments the same wall to search. Each click costs 1.3 seconds of game
 * time before it, so three finds and a rest of 11.7 come to 15.6 seconds.
 */
function defectsAfter(found: readonly DefectKind[], seconds: number, mistakes = 0): DefectHunt {
  const hunt = newDefectHunt(makeRng(4));
  const point = (isMeant: (hunt: DefectHunt['cells'][number]) => boolean) => {
    const cell = hunt.cells.find(isMeant);
    // Stops the sheet if the wall lacks a wanted window, for instance after a change of the seed
    // or of how defects are dealt out.
    if (!cell) throw new Error('There is no such window.');
    const { left, top, width, height } = windowOf(cell);
    wait((step) => runHunt(hunt, step), 1.3);
    // Clicks the middle of the window, in the coordinates of the game.
    pointAt(hunt, left + width / 2, top + height / 2);
  };
  // Windows already found are passed over, so `crack` twice in the list needs two different
  // cracks.
  for (const kind of found) point(({ defect, foundAt }) => defect === kind && foundAt === undefined);
  // Mistakes go along row 5 from column 1: two of them click columns 1 and 2, and both windows
  // must be without a defect.
  for (let i = 0; i < mistakes; i++) point(({ defect, column, row }) => !defect && column === 1 + i && row === 5);
  wait((step) => runHunt(hunt, step), seconds);
  return hunt;
}

const defects: Record<string, () => DefectHunt> = {
  'defects, start': () => defectsAfter([], 0.2),
  'defects, a find': () => defectsAfter(['crack', 'sill', 'tint'], 0.12),
  'defects, a mistake': () => defectsAfter(['crack', 'sill', 'tint'], 0.1, 2),
  'defects, time is up': () => defectsAfter(['crack', 'sill', 'tint'], 11.7),
  'defects, all found': () => defectsAfter(['crack', 'sill', 'tint', 'stain', 'crack'], 0.5),
};

/** The folder goes after white sheets until so many points, then perhaps after a red one; and some time passes. */
function actsAfter(points: number, seconds: number, isSpoilt = false): ActsHunt {
  // Every call starts with a new hunt and a generator of the same seed. That one generator serves
  // all steps, so the later sheets follow from the earlier ones.
  const hunt = newActsHunt();
  const rng = makeRng(3);
  const run = (step: number, isBad: boolean) => {
    // The lowest sheet of the wanted kind, as y grows downwards. If none is falling, the folder
    // stays and only time passes.
    const next = hunt.sheets.filter((sheet) => sheet.isBad === isBad).sort((a, b) => b.y - a.y)[0];
    if (next) moveFolder(hunt, next.x + 8);
    runActs(hunt, step, rng);
  };
  // The time left ends the loop too, or a score that can't be reached would keep it running. For 0
  // points it is skipped, and the folder is never moved.
  while (hunt.score < points && hunt.left > 0) run(1 / 60, false);
  // Goes on until the sheet caught last is a bad one, so the picture shows that moment and not a
  // good catch after it.
  while (isSpoilt && !hunt.caught.at(-1)?.isBad && hunt.left > 0) run(1 / 60, true);
  wait((step) => runActs(hunt, step, rng), seconds);
  return hunt;
}

const acts: Record<string, () => ActsHunt> = {
  'acts, start': () => actsAfter(0, 1.9),
  'acts, a good sheet': () => actsAfter(6, 0.06),
  'acts, a bad sheet': () => actsAfter(6, 0.1, true),
  'acts, ten points': () => actsAfter(10, 0.45),
  'acts, not enough': () => actsAfter(0, 20.6),
  'acts, enough': () => actsAfter(14, 20),
};

/**
 * `end` runs after the last drop and before the rest, so the time that follows shows what it has
 * set going.
 */
function towerAfter(offsets: readonly number[], seconds: number, end?: (tower: Tower) => void): Tower {
  const tower = newTower();
  dropSlab(tower);
  for (const offset of offsets) {
    wait((step) => runTower(tower, step), 0.9);
    // The slabs come in turn along x and z. The axis follows from the number of slabs lying there,
    // so it has to be read anew before each drop.
    const axis = tower.slabs.length % 2 === 1 ? 'x' : 'z';
    tower.moving[axis] = (tower.slabs.at(-1)?.[axis] ?? 0) + offset;
    dropSlab(tower);
  }
  end?.(tower);
  wait((step) => runTower(tower, step), seconds);
  return tower;
}

/**
 * Fifty offsets: mostly 1, and every fifth one between -8 and 4. For i = 8, 56 % 13 is 4, which
 * gives -4; for i = 13, 91 % 13 is 0, which gives -8.
 */
const careful = Array.from({ length: 50 }, (_, i) => (i % 5 === 3 ? ((i * 7) % 13) - 8 : 1));
const tower: Record<string, () => Tower> = {
  'tower, start': () => newTower(),
  'tower, an exact drop': () => towerAfter([0, 12, 1, -11, 0, 2], 0.12),
  'tower, a cut on the far side': () => towerAfter([...careful.slice(0, 23), -26], 0.2),
  'tower, complete': () => towerAfter(careful, 0.4),
  'tower, missed': () => towerAfter([...careful.slice(0, 31), 120], 0.35),
  'tower, stopped': () => towerAfter(careful.slice(0, 12), 0.5, stopTower),
};

/**
 * Turns each moment into a function that paints it. The type parameter ties the table to its
 * picture function, so a crane can't be handed to the painter of the tower.
 */
const painters = <Game extends { clock: number }>(
  moments: Record<string, () => Game>,
  draw: (scene: GameScene, game: Game) => void,
) =>
  Object.fromEntries(
    Object.entries(moments).map(([name, play]) => {
      const paint = (ctx: CanvasRenderingContext2D) => {
        // The game is played when its tile is painted, from the beginning each time, so no state
        // passes from one painting to another.
        const game = play();
        draw({ ctx, theme: readTheme(), clock: game.clock, isCalm: false }, game);
      };
      return [name, paint];
    }),
  );

/** Each game in several moments; the tower also in a low, wide window. */
export default function draw(host: HTMLElement, look: Look): void {
  const small = { width: gameWidth, height: gameHeight };
  tiles(host, look, small, painters(crane, drawCrane));
  tiles(host, look, small, painters(defects, drawDefects));
  tiles(host, look, small, painters(acts, drawActs));
  const sizes = { '': { width: 320, height: 470 }, ', wide': { width: 640, height: 400 } };
  for (const [suffix, size] of Object.entries(sizes)) {
    // The suffix keeps the names apart: `tower, start` and `tower, start, wide`. The plain word
    // `tower` fits both.
    const named = Object.fromEntries(Object.entries(tower).map(([name, play]) => [name + suffix, play]));
    tiles(
      host,
      look,
      size,
      painters(named, (scene, game) => drawTower(scene, size, game)),
    );
  }
}
