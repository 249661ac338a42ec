import { clamp } from '../../../base/numbers.ts';
import type { GameController } from '../../common/session.ts';

/** Draws on the canvas until it is destroyed, and reports one number, once. `max`: storeys that complete the tower. */
export type MakeGame = (
  canvas: HTMLCanvasElement,
  done: (result: number) => void,
  options?: { max?: number },
) => GameController;

/** Seconds by which a game moves on at most: after a pause of the window it continues where it was. */
const longestStep = 0.05;

interface Play {
  canvas: HTMLCanvasElement;
  /** The watcher of the canvas, which ends with the game. */
  ro: ResizeObserver;
  /** Moves the game on by so many seconds, and draws it. */
  frame(seconds: number): void;
  /** The number to report, as soon as the game is over. */
  result(): number | undefined;
  done(result: number): void;
  /** From the end of the game to its report, in milliseconds: time to read the last words. */
  reportDelay: number;
}

/** Whatever listens here does so until the game is destroyed. */
interface GameLife extends GameController {
  /** Looks whether the game is over, for whatever ended it outside a frame or a press. */
  judge(): void;
  onPress(press: (event: PointerEvent) => void): void;
  onPointer(type: 'pointermove' | 'pointerleave', move: (event: PointerEvent) => void): void;
  /** By the place of the key, whatever the keyboard's language. The page does nothing else with it. */
  onKeys(codes: readonly string[], press: (code: string, event: KeyboardEvent) => void): void;
  onWindow(type: 'keyup' | 'blur', listener: (event: Event) => void): void;
}

/** What all games have in common from their first picture to `destroy`: frames, input, and one report. */
export function startLife({ canvas, ro, frame, result, done, reportDelay }: Play): GameLife {
  const life = new AbortController();
  const { signal } = life;
  let report: ReturnType<typeof setTimeout> | undefined;
  const judge = () => {
    const number = result();
    if (number === undefined || report !== undefined) return;
    report = setTimeout(() => done(number), reportDelay);
  };

  // A dialog that lies over the game gets the keys itself, and the game waits for it.
  const isCovered = () => {
    const dialog = document.querySelector('body > .modal:not([hidden])');
    return dialog !== null && !dialog.contains(canvas);
  };

  let previous = performance.now();
  const next = (now: number) => {
    frame(isCovered() ? 0 : clamp((now - previous) / 1000, 0, longestStep));
    previous = now;
    judge();
    request = requestAnimationFrame(next);
  };
  let request = requestAnimationFrame(next);

  return {
    judge,
    isOver: () => report !== undefined,
    onPress(press) {
      const listener = (event: PointerEvent) => {
        if (event.button !== 0) return;
        event.preventDefault();
        press(event);
        judge();
      };
      canvas.addEventListener('pointerdown', listener, { signal });
    },
    onPointer: (type, move) => canvas.addEventListener(type, move, { signal }),
    onKeys(codes, press) {
      const listener = (event: KeyboardEvent) => {
        if (!codes.includes(event.code) || isCovered()) return;
        event.preventDefault();
        press(event.code, event);
        judge();
      };
      window.addEventListener('keydown', listener, { signal });
    },
    onWindow: (type, listener) => window.addEventListener(type, listener, { signal }),
    destroy() {
      cancelAnimationFrame(request);
      clearTimeout(report);
      ro.disconnect();
      life.abort();
    },
  };
}

/** A press anywhere on the canvas or one of the keys sets something down. A key that is held does it once. */
export function onDrop(life: GameLife, codes: readonly string[], drop: () => void): void {
  life.onPress(drop);
  life.onKeys(codes, (_, { repeat }) => {
    if (!repeat) drop();
  });
}
