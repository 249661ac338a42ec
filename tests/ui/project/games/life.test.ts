/*
 * Holds the four mini-games to one contract: report a single number once, release everything on
 * destroy, stay sharp after a resize. Each game is described by a case with its quickest end, the
 * pause before its report and the keys it claims, and the shared tests run over those cases. Tests
 * for single games follow, on pausing, held keys and stopping early, and then the fitting of the
 * canvas.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { actsGame } from '../../../../src/ui/project/games/acts.ts';
import { craneGame } from '../../../../src/ui/project/games/crane.ts';
import { defectsGame } from '../../../../src/ui/project/games/defects.ts';
import { fitGameCanvas } from '../../../../src/ui/project/games/game-canvas.ts';
import type { MakeGame } from '../../../../src/ui/project/games/life.ts';
import { towerGame } from '../../../../src/ui/project/games/tower.ts';
import { closeGamePage, gamePage } from './game-page.ts';

// Without this the stubs and the fake clock of one test would reach the next.
afterEach(closeGamePage);

type GamePage = ReturnType<typeof gamePage>;

interface Case {
  make: MakeGame;
  /** The quickest way to its end. */
  lose(page: GamePage): void;
  /** From there to the report, in seconds. */
  delay: number;
  /**
   * Exactly the keys whose default action the game prevents; the other codes tried must stay with
   * the page.
   */
  keys: string[];
}

/** The second slab has passed its place when the next press comes. */
const pressLate = (page: GamePage) => {
  page.press();
  page.wait(2.7);
  page.press();
};

const games: Record<string, Case> = {
  crane: { make: craneGame, lose: pressLate, delay: 0.7, keys: ['Space'] },
  defects: { make: defectsGame, lose: (page) => page.wait(15), delay: 0.9, keys: [] },
  acts: { make: actsGame, lose: (page) => page.wait(20), delay: 0.9, keys: ['ArrowLeft', 'ArrowRight'] },
  tower: { make: towerGame, lose: pressLate, delay: 1.3, keys: ['Space', 'ArrowDown'] },
};

describe.each(Object.entries(games))('%s', (_, { make, lose, delay, keys }) => {
  test('reports one number, once, after the last words', () => {
    const page = gamePage();
    const { done } = page.open(make);
    page.frame();
    lose(page);
    // The two waits enclose the report: silent 0.1 s before the delay is over, made 0.1 s after
    // it.
    page.wait(delay - 0.1);
    expect(done).not.toHaveBeenCalled();
    page.wait(0.2);
    expect(done).toHaveBeenCalledExactlyOnceWith(expect.any(Number));
    // Neither a further press nor more time may bring a second report.
    page.press();
    page.wait(3);
    expect(done).toHaveBeenCalledOnce();
  });

  test('takes its keys from the page, and nothing is left of it once it is destroyed', () => {
    const page = gamePage();
    const { game, done } = page.open(make);
    const isTaken = () => ['Space', 'ArrowDown', 'ArrowLeft', 'ArrowRight', 'Enter'].filter((code) => page.key(code));
    expect(isTaken().sort()).toEqual([...keys].sort());
    // The game is destroyed between its end and its report, so the long wait below proves that the
    // pending report is dropped too.
    lose(page);
    game.destroy();
    expect(page.alive()).toBe(0);
    expect(isTaken()).toEqual([]);
    expect(page.press()).toBe(false);
    page.wait(3);
    expect(done).not.toHaveBeenCalled();
  });

  test('stays as sharp as its canvas, which is never seen empty', () => {
    const page = gamePage({ ratio: 2 });
    page.open(make);
    page.frame();
    // The marks are cleared and no frame follows, so whatever is found after the resize was drawn
    // by the resize itself.
    page.ctx.marks.length = 0;
    page.resize(200);
    expect(page.canvas.width).toBe(400);
    expect(page.ctx.marks).not.toHaveLength(0);
  });
});

test('a game waits while its window is hidden or a dialog covers it', () => {
  const page = gamePage();
  page.open(defectsGame);
  const secondsLeft = () => page.words().find((text) => / с$/.test(text));
  // A single frame of a minute, as after a hidden window, must not use up the 15 seconds.
  page.frame(60_000);
  expect(secondsLeft()).toBe('15 с');
  page.wait(1);
  expect(secondsLeft()).toBe('14 с');

  page.openDialog(true);
  // Longer than the whole game, which would be over if its time ran on under the dialog.
  page.wait(30);
  expect(secondsLeft()).toBe('14 с');
  page.openDialog(false);
  page.wait(1);
  expect(secondsLeft()).toBe('13 с');
});

test('a dialog over a game gets the keys itself', () => {
  const page = gamePage();
  page.open(craneGame);
  page.openDialog(true);
  expect(page.key('Space')).toBe(false);
  page.openDialog(false);
  expect(page.key('Space')).toBe(true);
});

test('a key that is held sets down one slab', () => {
  const page = gamePage();
  page.open(craneGame);
  page.key('Space');
  // Repeats are still kept from the page, though they set down no slab.
  for (let i = 0; i < 5; i++) expect(page.key('Space', { repeat: true })).toBe(true);
  page.frame();
  expect(page.words()).toContain('Плиты: 1 / 12');
  expect(page.words()).not.toContain('Плита сорвалась');
});

test('the folder stops when its key is let go, also outside the window', () => {
  const page = gamePage();
  page.open(actsGame);
  // The folder is found by its caption; the latest mark with it gives the left edge.
  const folder = () => page.ctx.marks.findLast(({ text }) => text === 'ИД')?.box?.[0] ?? 0;
  // One frame passes first so that a key can take effect, then the sign of the shift tells right
  // (1), left (-1) or standstill (0).
  const moves = () => {
    page.frame();
    const before = folder();
    page.frame();
    return Math.sign(folder() - before);
  };
  expect(moves()).toBe(0);
  page.key('ArrowRight');
  expect(moves()).toBe(1);
  page.letGo('ArrowRight');
  expect(moves()).toBe(0);
  page.key('ArrowLeft');
  expect(moves()).toBe(-1);
  page.leaveWindow();
  expect(moves()).toBe(0);
});

test('the tower counts what stands when the player stops it', () => {
  const page = gamePage({ height: 480 });
  const { game, done } = page.open(towerGame);
  game.stop?.();
  // A second stop must neither report again nor put off the report, due 1.3 s after the first.
  game.stop?.();
  page.wait(1.25);
  expect(done).not.toHaveBeenCalled();
  page.wait(0.1);
  expect(done).toHaveBeenCalledExactlyOnceWith(0);
});

test('drawing and pointer count in units, on any canvas and screen', () => {
  const page = gamePage({ width: 640, ratio: 3 });
  const { toLocal } = fitGameCanvas(page.canvas);
  // A pixel ratio of 3 counts as 2 here: 640 × 2 = 1280, and the height is 1280 × 340 / 320 =
  // 1360. One unit then covers 4 pixels of the canvas but 2 on the page, which is why 320 page
  // pixels are 160 units.
  expect([page.canvas.width, page.canvas.height]).toEqual([1280, 1360]);
  expect(page.ctx.getTransform()).toMatchObject({ a: 4, d: 4 });
  expect(toLocal({ clientX: 100 + 320, clientY: 50 + 680 })).toEqual([160, 340]);
});

// A width of zero would otherwise leave a canvas without pixels and a scale of zero.
test('a canvas that is not shown yet is fitted as if it were 320 pixels wide', () => {
  const page = gamePage({ width: 0 });
  fitGameCanvas(page.canvas);
  expect([page.canvas.width, page.canvas.height]).toEqual([320, 340]);
});
