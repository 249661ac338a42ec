import { prefersReducedMotion } from '../../../render/common/canvas.ts';
import { fitGameCanvas } from './game-canvas.ts';
import { readTheme } from './game-theme.ts';
import { startLife } from './life.ts';
import type { GameScene } from './motion.ts';

interface SmallGame<Game> {
  game: Game;
  /** Moves the game on by so many seconds. */
  run(seconds: number): void;
  draw(scene: GameScene, game: Game): void;
  /** What is reported once the game is over. */
  score(game: Game): number;
  /** From the end of the game to its report, in milliseconds. */
  reportDelay: number;
}

/** Brings one of the three small games to life. `toLocal` says where on the canvas the pointer is, in its units. */
export function startSmallGame<Game extends { clock: number; endedAt?: number }>(
  canvas: HTMLCanvasElement,
  done: (result: number) => void,
  { game, run, draw, score, reportDelay }: SmallGame<Game>,
) {
  const [theme, isCalm] = [readTheme(), prefersReducedMotion()];
  const redraw = () => draw({ ctx, theme, isCalm, clock: game.clock }, game);
  const { ctx, ro, toLocal } = fitGameCanvas(canvas, redraw);
  const life = startLife({
    canvas,
    ro,
    done,
    reportDelay,
    result: () => (game.endedAt === undefined ? undefined : score(game)),
    frame(seconds) {
      run(seconds);
      redraw();
    },
  });
  return { life, toLocal };
}
