/*
 * Ties the hunt's rules to canvas, clock and pointer: frames move one shared hunt on, presses
 * change it, and the painter reads it.
 */
import { rngFrom } from '../../../base/random.ts';
import { playCue } from '../../common/sound.ts';
import { drawDefects } from './defects-picture.ts';
import { defectsFound, newDefectHunt, pointAt, runHunt } from './defects-rules.ts';
import type { MakeGame } from './life.ts';
import { startSmallGame } from './small-game.ts';

/** Five windows of a house have a defect. Reports how many of them were found. */
export const defectsGame: MakeGame = (canvas, done) => {
  const hunt = newDefectHunt(rngFrom(Math.random));
  const { life, toLocal } = startSmallGame(canvas, done, {
    game: hunt,
    run: (seconds) => runHunt(hunt, seconds),
    draw: drawDefects,
    score: defectsFound,
    reportDelay: 900,
  });
  life.onPress((event) => {
    // A wrong press is silent, but its penalty may end the hunt; `onPress` looks for that right
    // afterwards.
    if (pointAt(hunt, ...toLocal(event)) === 'found') playCue('good');
  });
  return life;
};
