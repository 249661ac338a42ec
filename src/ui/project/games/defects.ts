import { rngFrom } from '../../../base/random.ts';
import { prefersReducedMotion } from '../../../render/common/canvas.ts';
import { playCue } from '../../common/sound.ts';
import { drawDefects } from './defects-picture.ts';
import { defectsFound, newDefectHunt, pointAt, runHunt } from './defects-rules.ts';
import { fitGameCanvas, readTheme } from './kit.ts';
import { type MakeGame, startLife } from './life.ts';

/** Five windows of a house have a defect. Reports how many of them were found. */
export const defectsGame: MakeGame = (canvas, done) => {
  const hunt = newDefectHunt(rngFrom(Math.random));
  const [theme, isCalm] = [readTheme(), prefersReducedMotion()];
  const draw = () => drawDefects({ ctx, theme, isCalm, clock: hunt.clock }, hunt);
  const { ctx, ro, toLocal } = fitGameCanvas(canvas, draw);
  const life = startLife({
    canvas,
    ro,
    done,
    reportDelay: 900,
    result: () => (hunt.endedAt === undefined ? undefined : defectsFound(hunt)),
    frame(seconds) {
      runHunt(hunt, seconds);
      draw();
    },
  });
  life.onPress((event) => {
    if (pointAt(hunt, ...toLocal(event)) === 'found') playCue('good');
  });
  return life;
};
