/*
 * Connects the tower's rules, picture and sounds to one canvas. Each frame first moves the tower
 * on and then draws it, a drop plays the cue of its landing, and the result stays undefined until
 * the tower has an ending.
 */
import { prefersReducedMotion } from '../../../render/common/canvas.ts';
import { playCue } from '../../common/sound.ts';
import { fitWholeCanvas } from './game-canvas.ts';
import { readTheme } from './game-theme.ts';
import { landingCues } from './landing.ts';
import { type MakeGame, onDrop, startLife } from './life.ts';
import { drawTower } from './tower-picture.ts';
import { dropSlab, floorsStacked, newTower, runTower, stopTower } from './tower-rules.ts';

/** Storeys slide in over a growing tower. Reports how many stand; `stop` counts them at once. */
export const towerGame: MakeGame = (canvas, done, options) => {
  const tower = newTower(options?.max);
  const [theme, isCalm] = [readTheme(), prefersReducedMotion()];
  // Takes ctx and size from the next line, so it must not run before fitWholeCanvas has returned.
  const draw = () => drawTower({ ctx, theme, isCalm, clock: tower.clock }, size(), tower);
  const { ctx, ro, size } = fitWholeCanvas(canvas, draw);
  const life = startLife({
    canvas,
    ro,
    done,
    reportDelay: 1300,
    result: () => (tower.ending ? floorsStacked(tower) : undefined),
    frame(seconds) {
      runTower(tower, seconds);
      draw();
    },
  });
  // Enter stays free for the button that takes the result.
  onDrop(life, ['Space', 'ArrowDown'], () => {
    const landing = dropSlab(tower);
    if (landing) playCue(landingCues[landing]);
    if (landing && tower.ending === 'complete') playCue('win');
  });
  return {
    stop() {
      // Has to come before judge, because result gives a count only once there is an ending.
      stopTower(tower);
      life.judge();
    },
    destroy: life.destroy,
  };
};
