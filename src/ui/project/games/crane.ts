/*
 * Joins the crane's rules, picture and sounds into a playable game, with one state object shared
 * by the frame loop and the presses.
 */
import { playCue } from '../../common/sound.ts';
import { drawCrane } from './crane-picture.ts';
import { newCrane, setDown, slabsPlaced, swing } from './crane-rules.ts';
import { landingCues } from './landing.ts';
import { type MakeGame, onDrop } from './life.ts';
import { startSmallGame } from './small-game.ts';

/** A crane swings slabs over a stack. Reports how many lie on its base. */
export const craneGame: MakeGame = (canvas, done) => {
  const game = newCrane();
  const { life } = startSmallGame(canvas, done, {
    game,
    run: (seconds) => swing(game, seconds),
    draw: drawCrane,
    score: slabsPlaced,
    reportDelay: 700,
  });
  onDrop(life, ['Space'], () => {
    const landing = setDown(game);
    // A press after the end, or the second of a double click, lands nothing and stays silent.
    if (landing) playCue(landingCues[landing]);
  });
  return life;
};
