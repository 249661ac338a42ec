import { rngFrom } from '../../../base/random.ts';
import { prefersReducedMotion } from '../../../render/common/canvas.ts';
import { playCue } from '../../common/sound.ts';
import { drawActs } from './acts-picture.ts';
import { moveFolder, newActsHunt, runActs } from './acts-rules.ts';
import { fitGameCanvas, readTheme } from './kit.ts';
import { type MakeGame, startLife } from './life.ts';

const sides = { ArrowLeft: 'left', ArrowRight: 'right' } as const;
const sideOf = (code: string) => sides[code as keyof typeof sides];

/** White sheets fall, and a folder catches them. Reports the points. */
export const actsGame: MakeGame = (canvas, done) => {
  const hunt = newActsHunt();
  const rng = rngFrom(Math.random);
  const [theme, isCalm] = [readTheme(), prefersReducedMotion()];
  const draw = () => drawActs({ ctx, theme, isCalm, clock: hunt.clock }, hunt);
  const { ctx, ro, toLocal } = fitGameCanvas(canvas, draw);
  const life = startLife({
    canvas,
    ro,
    done,
    reportDelay: 900,
    result: () => (hunt.endedAt === undefined ? undefined : hunt.score),
    frame(seconds) {
      for (const { isBad } of runActs(hunt, seconds, rng)) playCue(isBad ? 'bad' : 'stamp');
      draw();
    },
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
