import { roundHalfUp } from '../../../base/numbers.ts';
import { pixelRatio } from '../../common/canvas.ts';
import { mapHeight, mapWidth } from './projection.ts';
import type { CityMapScene } from './scene.ts';

const aspect = mapWidth / mapHeight;

/** Where the picture lies on the page: "contain" leaves empty strips beside it, "cover" cuts it off. */
export function canvasContentBox({ mainCtx, canvasFit }: CityMapScene) {
  const { left, top, width, height } = mainCtx.canvas.getBoundingClientRect();
  if (canvasFit !== 'contain' && canvasFit !== 'cover') return { left, top, width, height };
  const isWider = width / Math.max(1, height) > aspect;
  const takesHeight = isWider === (canvasFit === 'contain');
  const box = takesHeight ? { width: height * aspect, height } : { width, height: width / aspect };
  return { left: left + (width - box.width) / 2, top: top + (height - box.height) / 2, ...box };
}

/** As many pixels as the page shows, within reason. A new size empties the canvas, so it is set only when it changes. */
export function fitCanvas(scene: CityMapScene) {
  const { canvas } = scene.mainCtx;
  const { clientWidth, clientHeight } = canvas;
  // A hidden canvas has no width. It keeps its size, and its picture.
  if (clientWidth === 0 && scene.canvasFit) return;
  scene.canvasFit = getComputedStyle(canvas).objectFit || 'fill';

  let width = clientWidth || mapWidth;
  if (clientHeight && scene.canvasFit === 'contain') width = Math.min(width, clientHeight * aspect);
  if (clientHeight && scene.canvasFit === 'cover') width = Math.max(width, clientHeight * aspect);
  scene.cssWidth = width;
  // Pixels of the frame beyond each of two edges.
  const cutOff = (whole: number, shown: number) =>
    shown && scene.canvasFit === 'cover' ? Math.max(0, (whole - (shown / width) * mapWidth) / 2) : 0;
  const [left, top] = [cutOff(mapWidth, clientWidth), cutOff(mapHeight, clientHeight)];
  scene.frameSeen = [left, top, mapWidth - left, mapHeight - top];

  const ratio = pixelRatio();
  const size = { width: roundHalfUp(width * ratio), height: roundHalfUp((width / aspect) * ratio) };
  if (canvas.width === size.width && canvas.height === size.height) return;
  Object.assign(canvas, size);
}
