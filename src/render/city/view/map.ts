import { followTheme } from '../../common/theme.ts';
import { fitCanvas } from '../kit/canvas-fit.ts';
import { mapHeight, mapWidth } from '../kit/projection.ts';
import { type CityMapState, newScene } from '../kit/scene.ts';
import { layOutCity } from '../layout/city.ts';
import { createOutskirts } from '../outskirts/outskirts.ts';
import { drawPlotProject } from '../sites/project.ts';
import { fillBackdrop, plotColors } from './assembly.ts';
import { isMapMoved, newCamera, resetUserView, zoomFromButton } from './camera.ts';
import { changeTheme, type LivingMap, mapLoop, renderMapFrame } from './frame.ts';
import { listenToInput, newInput } from './input.ts';
import { dropKeptPictures, newKeptPictures } from './kept-pictures.ts';
import { forgetWidths } from './labels.ts';
import { emit } from './popups.ts';
import { dropStillPicture, newStillPicture, repaintScene } from './static-layer.ts';

type Tail<Arguments> = Arguments extends [unknown, ...infer Rest] ? Rest : never;

export interface CityMapController {
  /** A short message that rises over a plot. */
  emit(...message: Tail<Parameters<typeof emit>>): void;
  /** About the plot that the screen looks at, or else about the middle of the picture. */
  zoom(factor: number): void;
  /** Back to what the screen asks for. */
  reset(): void;
  /** The player has zoomed in, or has moved the map. */
  readonly zoomed: boolean;
  destroy(): void;
}

/** All of a map but its loop and what the page reports to it. */
export function newLivingMap(
  canvas: HTMLCanvasElement,
  readState: () => CityMapState,
  showGround?: LivingMap['showGround'],
): LivingMap {
  forgetWidths();
  const ctx = canvas.getContext('2d');
  if (!ctx) throw new Error('The browser gives no canvas for the map.');
  const scene = newScene(ctx, readState());
  scene.mapClock = performance.now();
  showGround?.(plotColors(scene));
  layOutCity(scene);
  const outskirts = createOutskirts(scene);
  const picture = newStillPicture(
    scene,
    { outskirts, paintProject: drawPlotProject },
    !matchMedia('(pointer: coarse)').matches,
  );
  return {
    scene,
    outskirts,
    input: newInput(newCamera(scene)),
    picture,
    kept: newKeptPictures(scene, picture.occluders.sketch),
    readState,
    showGround,
    sharpness: devicePixelRatio,
    bareAt: Number.NEGATIVE_INFINITY,
    bareShare: 1,
    isInView: true,
    // The first frame is due at once.
    lastFrameAt: performance.now() - 33,
    frameCost: 8,
  };
}

/** The land on which the city of a map will stand: for as long as there is no time to lay it out. */
export function showBareLand(canvas: HTMLCanvasElement, state: CityMapState) {
  const ctx = canvas.getContext('2d');
  if (!ctx) return;
  const scene = newScene(ctx, state);
  fitCanvas(scene);
  fillBackdrop(scene);
}

/** A still picture of that width and height, or more at the sides: no map on the page has to move for it. */
export async function cityPicture(state: CityMapState, width: number, height: number): Promise<HTMLCanvasElement> {
  const scale = height / mapHeight;
  const canvas = Object.assign(document.createElement('canvas'), { width: mapWidth * scale, height });
  const map = newLivingMap(canvas, () => state);
  const side = (mapWidth - width / scale) / 2;
  Object.assign(map.scene, { reducedMotion: true, frameSeen: [side, 0, mapWidth - side, mapHeight] });
  do {
    renderMapFrame(map, performance.now());
    await new Promise(requestAnimationFrame);
  } while (!map.picture.near || map.picture.job);
  renderMapFrame(map, performance.now());
  dropStillPicture(map.picture);
  dropKeptPictures(map.kept);
  return canvas;
}

/** A living map on a canvas of the page. It asks for the state in every frame, and ends only with `destroy`. */
export function createCityMap(
  canvas: HTMLCanvasElement,
  readState: () => CityMapState,
  showGround?: LivingMap['showGround'],
): CityMapController {
  const map = newLivingMap(canvas, readState, showGround);
  const { scene, input } = map;
  const ended = new AbortController();
  listenToInput(input, ended.signal);
  const view = new IntersectionObserver((entries) => {
    map.isInView = entries.at(-1)?.isIntersecting ?? map.isInView;
  });
  view.observe(canvas);
  // Until a font is there, signs on houses are painted in another one.
  const onFont = () => {
    forgetWidths();
    repaintScene(map.picture);
  };
  document.fonts.addEventListener('loadingdone', onFont, { signal: ended.signal });
  followTheme(() => changeTheme(map), ended.signal);
  fitCanvas(scene);
  const size = new ResizeObserver(() => {
    const { width, height } = canvas;
    fitCanvas(scene);
    const isEmptied = canvas.width !== width || canvas.height !== height;
    // A new size empties the canvas, and the page is about to show it.
    if (!isEmptied) return;
    map.bareShare = 1;
    renderMapFrame(map, performance.now());
  });
  size.observe(canvas);
  scene.frameHandle = requestAnimationFrame((now) => mapLoop(map, now));

  return {
    emit: (...message) => emit(scene, ...message),
    zoom: (factor) => zoomFromButton(input.camera, factor, readState()),
    reset: () => resetUserView(input.camera),
    get zoomed() {
      return isMapMoved(input.camera, readState());
    },
    destroy() {
      scene.alive = false;
      cancelAnimationFrame(scene.frameHandle);
      ended.abort();
      view.disconnect();
      size.disconnect();
      dropStillPicture(map.picture);
      dropKeptPictures(map.kept);
    },
  };
}
