import { prefersReducedMotion } from '../../../render/common/canvas.ts';
import { playCue } from '../../common/sound.ts';
import { drawCrane } from './crane-picture.ts';
import { newCrane, setDown, slabsPlaced, swing } from './crane-rules.ts';
import { fitGameCanvas, readTheme } from './kit.ts';
import { landingCues } from './landing.ts';
import { type MakeGame, onDrop, startLife } from './life.ts';

/** A crane swings slabs over a stack. Reports how many lie on its base. */
export const craneGame: MakeGame = (canvas, done) => {
  const game = newCrane();
  const [theme, isCalm] = [readTheme(), prefersReducedMotion()];
  const draw = () => drawCrane({ ctx, theme, isCalm, clock: game.clock }, game);
  const { ctx, ro } = fitGameCanvas(canvas, draw);
  const life = startLife({
    canvas,
    ro,
    done,
    reportDelay: 700,
    result: () => (game.endedAt === undefined ? undefined : slabsPlaced(game)),
    frame(seconds) {
      swing(game, seconds);
      draw();
    },
  });
  onDrop(life, ['Space'], () => {
    const landing = setDown(game);
    if (landing) playCue(landingCues[landing]);
  });
  return life;
};
