import { roundHalfUp } from '../../../base/numbers.ts';

/** The canvas of the three small games, in the units in which all their places, sizes and speeds are given. */
export const gameWidth = 320;
export const gameHeight = 340;

/** Canvas pixels for one pixel of the page. Small canvases that move: phones get their full sharpness here. */
const gameSharpness = () => Math.min(2, globalThis.devicePixelRatio || 1);

interface Fit {
  /** Of the canvas, in its own pixels. */
  width: number;
  height: number;
  /** Of one unit, in canvas pixels. */
  scaleX: number;
  scaleY: number;
}

/**
 * Keeps the canvas as sharp as the screen, now and whenever it is shown in another size.
 * A canvas loses its picture with its size: `redraw` brings it back before anybody sees it empty.
 */
function watchSize(canvas: HTMLCanvasElement, measure: () => Fit, redraw?: () => void) {
  const ctx = canvas.getContext('2d');
  if (!ctx) throw new Error('A canvas gives its drawing context only once it is one of two dimensions.');
  const adapt = () => {
    const { width, height, scaleX, scaleY } = measure();
    const isChanged = canvas.width !== width || canvas.height !== height;
    if (isChanged) Object.assign(canvas, { width, height });
    ctx.setTransform(scaleX, 0, 0, scaleY, 0, 0);
    return isChanged;
  };
  adapt();
  const ro = new ResizeObserver(() => {
    if (adapt()) redraw?.();
  });
  ro.observe(canvas);
  return { ctx, ro };
}

/** For the small games: drawing and pointer both count in units, however wide the canvas is shown. */
export function fitGameCanvas(canvas: HTMLCanvasElement, redraw?: () => void) {
  const measure = () => {
    const pixels = (canvas.clientWidth || gameWidth) * gameSharpness();
    const [width, height] = [roundHalfUp(pixels), roundHalfUp((pixels * gameHeight) / gameWidth)];
    return { width, height, scaleX: width / gameWidth, scaleY: height / gameHeight };
  };
  const toLocal = ({ clientX, clientY }: { clientX: number; clientY: number }): [x: number, y: number] => {
    const box = canvas.getBoundingClientRect();
    return [
      ((clientX - box.left) / (box.width || gameWidth)) * gameWidth,
      ((clientY - box.top) / (box.height || gameHeight)) * gameHeight,
    ];
  };
  return { ...watchSize(canvas, measure, redraw), toLocal };
}

/** For a game that fills whatever shape it gets: its units are pixels of the page. */
export function fitWholeCanvas(canvas: HTMLCanvasElement, redraw?: () => void) {
  const size = () => ({ width: canvas.clientWidth || gameWidth, height: canvas.clientHeight || 480 });
  const measure = () => {
    const [{ width, height }, scale] = [size(), gameSharpness()];
    return { width: roundHalfUp(width * scale), height: roundHalfUp(height * scale), scaleX: scale, scaleY: scale };
  };
  return { ...watchSize(canvas, measure, redraw), size };
}
