/*
 * Replaces the browser globals that a mini-game touches and gives the test their controls. Time
 * moves only when the test calls frame or wait, which advance the fake clock and then run the
 * requested callbacks. Input goes out as real events, and drawing is recorded in the context's
 * marks. Call closeGamePage after each use, because the stubs are global.
 */
import { vi } from 'vitest';
import type { MakeGame } from '../../../../src/ui/project/games/life.ts';
import { recordingContext } from '../../../render/recording-context.ts';

const frameLength = 1000 / 60;

/** What is left of a page for one game: a canvas, a window with keys, and a clock that the test moves. */
export function gamePage({ width = 320, height = 0, ratio = 1 } = {}) {
  // Animation frames are not among the faked timers: they are kept in a map below, so that the
  // test decides when one runs.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });
  const page = new EventTarget();
  const frames = new Map<number, FrameRequestCallback>();
  const watchers = new Set<() => void>();
  let dialog: { contains(canvas: unknown): boolean } | null = null;
  let requests = 0;

  vi.stubGlobal('window', page);
  // Whatever selector a game asks for, it gets the dialog or null.
  vi.stubGlobal('document', { querySelector: () => dialog });
  vi.stubGlobal('devicePixelRatio', ratio);
  vi.stubGlobal('requestAnimationFrame', (callback: FrameRequestCallback) => {
    frames.set(++requests, callback);
    return requests;
  });
  vi.stubGlobal('cancelAnimationFrame', (request: number) => frames.delete(request));
  vi.stubGlobal(
    'ResizeObserver',
    class {
      readonly resized: () => void;
      constructor(resized: () => void) {
        this.resized = resized;
      }
      /**
       * A real observer also reports once when it starts to watch; this one calls back only on
       * resize.
       */
      observe = () => watchers.add(this.resized);
      disconnect = () => watchers.delete(this.resized);
    },
  );

  const ctx = recordingContext();
  const box = { left: 100, top: 50 };
  const canvas = Object.assign(new EventTarget(), {
    clientWidth: width,
    clientHeight: height,
    width: 300,
    height: 150,
    getContext: () => ctx,
    // The height follows the width in the ratio 340 to 320 and ignores clientHeight.
    getBoundingClientRect: () => ({ ...box, width: canvas.clientWidth, height: (canvas.clientWidth * 340) / 320 }),
  });

  /** One frame, so many milliseconds after the last one. */
  const frame = (milliseconds = frameLength) => {
    vi.advanceTimersByTime(milliseconds);
    // The callbacks are copied and the map emptied before they run, since a game asks for its next
    // frame from within the current one. That request then waits for the next call.
    const due = [...frames.values()];
    frames.clear();
    ctx.marks.length = 0;
    for (const callback of due) callback(performance.now());
  };

  // The event must be cancelable, or preventDefault would have no effect and the answer would be
  // false every time.
  const send = (target: EventTarget, type: string, fields: object) => {
    const event = Object.assign(new Event(type, { cancelable: true }), fields);
    target.dispatchEvent(event);
    return event.defaultPrevented;
  };

  return {
    ctx,
    canvas: canvas as unknown as HTMLCanvasElement,
    frame,
    wait(seconds: number) {
      // Time passes in frames of normal length with a shorter one for the rest: 20 ms become 16.67
      // and 3.33.
      for (let left = seconds * 1000; left > 0; left -= frameLength) frame(Math.min(left, frameLength));
    },
    /** True when the page does nothing else with the key. */
    key: (code: string, fields = {}) => send(page, 'keydown', { code, repeat: false, ...fields }),
    press(x = 160, y = 170, type = 'pointerdown') {
      // Positions are given in game units. On a canvas 640 wide, x = 160 becomes 100 + 320 = 420
      // on the page.
      const scale = canvas.clientWidth / 320;
      return send(canvas, type, { button: 0, clientX: box.left + x * scale, clientY: box.top + y * scale });
    },
    letGo: (code: string) => send(page, 'keyup', { code }),
    leaveWindow: () => send(page, 'blur', {}),
    resize(newWidth: number) {
      Object.assign(canvas, { clientWidth: newWidth });
      for (const resized of watchers) resized();
    },
    openDialog(isOpen: boolean) {
      // An open dialog never contains the canvas, so it counts as lying over the game.
      dialog = isOpen ? { contains: () => false } : null;
    },
    /** Whatever is written on the canvas since the last frame. */
    words: () => ctx.marks.flatMap(({ kind, text }) => (kind === 'text' && text ? [text] : [])),
    /** Frames that are asked for, and watched sizes. */
    alive: () => frames.size + watchers.size,
    open(make: MakeGame, options?: { max?: number }) {
      const done = vi.fn<(result: number) => void>();
      return { game: make(canvas as unknown as HTMLCanvasElement, done, options), done };
    },
  };
}

export function closeGamePage(): void {
  vi.unstubAllGlobals();
  vi.useRealTimers();
}
