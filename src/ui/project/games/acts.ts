import { rngFrom } from '../../../base/random.ts';
import { playCue } from '../../common/sound.ts';
import { drawActs } from './acts-picture.ts';
import { moveFolder, newActsHunt, runActs } from './acts-rules.ts';
import type { MakeGame } from './life.ts';
import { startSmallGame } from './small-game.ts';

const sides = { ArrowLeft: 'left', ArrowRight: 'right' } as const;
const sideOf = (code: string) => sides[code as keyof typeof sides];

/** White sheets fall, and a folder catches them. Reports the points. */
export const actsGame: MakeGame = (canvas, done) => {
  const hunt = newActsHunt();
  const rng = rngFrom(Math.random);
  const { life, toLocal } = startSmallGame(canvas, done, {
    game: hunt,
    run(seconds) {
      for (const { isBad } of runActs(hunt, seconds, rng)) playCue(isBad ? 'bad' : 'stamp');
    },
    draw: drawActs,
    score: (ended) => ended.score,
    reportDelay: 900,
  });

  const follow = (event: PointerEvent) => moveFolder(hunt, toLocal(event)[0]);
  life.onPress(follow);
  life.onPointer('pointermove', follow);
  // A quick hand is off the canvas before it has reached its edge.
  life.onPointer('pointerleave', follow);

  life.onKeys(Object.keys(sides), (code) => {
    hunt.held[sideOf(code)] = true;
  });
  life.onWindow('keyup', (event) => {
    const side = sideOf((event as KeyboardEvent).code);
    if (side) hunt.held[side] = false;
  });
  // Whatever is let go elsewhere is never heard of here.
  life.onWindow('blur', () => {
    hunt.held = { left: false, right: false };
  });
  return life;
};
