import { inDepthOrder, pushItem } from '../../src/render/city/kit/draw-list.ts';
import { backdropColor } from '../../src/render/city/kit/palette.ts';
import { blockPitch, coreCols, coreRows, isoPoint, mapWidth, newBounds } from '../../src/render/city/kit/projection.ts';
import { type CityMapScene, newScene, type ViewTransform } from '../../src/render/city/kit/scene.ts';
import { layOutCity } from '../../src/render/city/layout/city.ts';
import type { Outskirts } from '../../src/render/city/outskirts/country.ts';
import { createOutskirts } from '../../src/render/city/outskirts/outskirts.ts';
import { blockPainters, paintBlock } from '../../src/render/city/painters/dispatch.ts';
import { drawIslandShore, layOutCoast } from '../../src/render/city/painters/island.ts';
import { drawLake, drawLakeLife } from '../../src/render/city/painters/lake.ts';
import { drawStreets, pushStreetLamps } from '../../src/render/city/painters/streets.ts';
import { drawPlotProps } from '../../src/render/city/sites/plot-props.ts';
import { drawStreetMovers } from '../../src/render/city/view/street-movers.ts';
import type { Point } from '../../src/render/common/canvas.ts';
import type { City } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { emptyBlock, plots } from './stand-ins.ts';

/** A city as the map shows it, with everything in its place. */
export function cityScene(ctx: CanvasRenderingContext2D, { id, style, size }: City, { season }: Look): CityMapScene {
  const scene = newScene(ctx, { map: [], devs: [], city: id, style, size, season });
  layOutCity(scene);
  if (scene.styleRow.island) scene.coast = layOutCoast(scene);
  scene.mapClock = 20_000;
  scene.cssWidth = ctx.canvas.width / ctx.getTransform().a;
  return scene;
}

/** Runs a painter, by the name of what it paints. */
export type Run = (name: string, paint: () => void) => void;

/** One painter that fails is told by its name, and the others go on. */
const attempt: Run = (name, paint) => {
  try {
    paint();
  } catch (error) {
    console.error(name, error);
  }
};

/** Point of the map in the middle of the picture, and pixels for one of the map. */
export interface Camera {
  middle: Point;
  scale: number;
}

/** Where the map opens in a canvas of this width. */
export function openingCamera(scene: CityMapScene, width: number): Camera {
  const { x, y } = isoPoint(scene, (coreCols * blockPitch + 1) / 2, (coreRows * blockPitch + 1) / 2);
  return { middle: { x, y: y - 30 }, scale: (0.9 * scene.sizeScale * width) / mapWidth };
}

/** All of the city with the country around it, and the foot of the mountains behind, or also their peaks. */
export function wholeCamera(scene: CityMapScene, width: number, height: number, withPeaks = false): Camera {
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  const around = scene.styleRow.island ? 4 : 7;
  const bounds = newBounds();
  isoPoint({ bounds }, minX - around, minY - around, scene.styleRow.island ? 0 : withPeaks ? 850 : 330);
  isoPoint({ bounds }, minX - around, maxY + around);
  isoPoint({ bounds }, maxX + around, minY - around);
  isoPoint({ bounds }, maxX + 2, maxY + 2);
  const [x0, y0, x1, y1] = bounds;
  return {
    middle: { x: (x0 + x1) / 2, y: (y0 + y1) / 2 },
    scale: Math.min(width / (x1 - x0), height / (y1 - y0)),
  };
}

/** Houses that `paintBlock` chooses by itself. All other kinds have a painter, or stay bare until they get one. */
const genericKinds = ['low', 'block', 'tower'];

/** The land without the city. The canvas stays aimed at it. */
export function paintCountry(
  scene: CityMapScene,
  width: number,
  height: number,
  { scale, middle }: Camera,
  run = attempt,
): Outskirts {
  const { ctx } = scene;
  const pixels = ctx.getTransform().a;
  scene.zoomDetail = pixels * scale > 1.3;
  scene.zoomFineDetail = pixels * scale > 2.2;
  const [left, top] = [width / 2 - middle.x * scale, height / 2 - middle.y * scale];
  const view: ViewTransform = [pixels * scale, 0, 0, pixels * scale, pixels * left, pixels * top];
  scene.viewTransform = view;
  ctx.fillStyle = backdropColor(scene);
  ctx.fillRect(0, 0, width, height);
  ctx.translate(left, top);
  ctx.scale(scale, scale);
  const country = createOutskirts(scene);
  run('country', () => country.draw(view));
  return country;
}

export function paintCity(scene: CityMapScene, width: number, height: number, camera: Camera, run = attempt) {
  const { ctx, styleRow } = scene;
  ctx.save();
  const country = paintCountry(scene, width, height, camera, run);

  /** The ground is painted at once; what stands on it goes under the same name later. */
  const build: Run = (name, paint) => {
    const first = scene.drawList.length;
    run(name, paint);
    for (const item of scene.drawList.slice(first)) {
      const { f } = item;
      item.f = () => run(name, f);
    }
  };
  if (styleRow.island) build('coast', () => drawIslandShore(scene));
  build('streets', () => drawStreets(scene));
  build('lake', () => drawLake(scene));
  for (const { c, r } of scene.blockList) {
    const kind = scene.blockKinds.get(`${c}:${r}`) ?? 'nothing';
    const isPainted = genericKinds.includes(kind) || Object.hasOwn(blockPainters, kind);
    build(kind, () => (isPainted ? paintBlock : emptyBlock)(scene, c, r));
  }
  build('plots', () => {
    plots(scene);
    for (const plot of scene.initialState.map) drawPlotProps(scene, plot);
  });
  build('lamps', () => pushStreetLamps(scene));
  build('whatever moves', () => {
    const { x0, y0 } = scene.lakeBox;
    pushItem(scene, x0 + y0, () => drawLakeLife(scene, scene.mapClock));
    scene.drawList.push(...drawStreetMovers(scene, scene.mapClock, 0, country));
  });
  for (const item of inDepthOrder(scene.drawList)) item.f();
  ctx.restore();
}
