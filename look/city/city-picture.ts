import { inDepthOrder, pushItem } from '../../src/render/city/kit/draw-list.ts';
import { drawCyclist, drawWalker } from '../../src/render/city/kit/figures/people.ts';
import { drawCar } from '../../src/render/city/kit/figures/vehicles.ts';
import { backdropColor } from '../../src/render/city/kit/palette.ts';
import { blockPitch, coreCols, coreRows, isoPoint, mapWidth, newBounds } from '../../src/render/city/kit/projection.ts';
import { type CityMapScene, newScene, type ViewTransform } from '../../src/render/city/kit/scene.ts';
import { layOutCity } from '../../src/render/city/layout/city.ts';
import { inLakeBox, onLakeWater } from '../../src/render/city/layout/lake.ts';
import { streetPosition } from '../../src/render/city/layout/streets.ts';
import type { Outskirts } from '../../src/render/city/outskirts/country.ts';
import { createOutskirts } from '../../src/render/city/outskirts/outskirts.ts';
import { blockPainters, paintBlock } from '../../src/render/city/painters/dispatch.ts';
import { animateShoppers } from '../../src/render/city/painters/shoppers.ts';
import { drawStreets, pushStreetLamps } from '../../src/render/city/painters/streets.ts';
import type { Point } from '../../src/render/common/canvas.ts';
import type { City } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { coast, emptyBlock, lake, plots } from './stand-ins.ts';

/** A city as the map shows it, with everything in its place. */
export function cityScene(ctx: CanvasRenderingContext2D, { id, style, size }: City, { season }: Look): CityMapScene {
  const scene = newScene(ctx, { map: [], devs: [], city: id, style, size, season });
  layOutCity(scene);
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

function traffic(scene: CityMapScene) {
  for (const walker of scene.walkers) {
    const along = streetPosition(walker);
    const [x, y] = walker.alongX ? [along, walker.line] : [walker.line, along];
    if (onLakeWater(scene, x, y)) continue;
    pushItem(scene, x + y, () => {
      if (walker.bike) drawCyclist(scene, x, y, walker.alongX, walker.col, walker.pv);
      else drawWalker(scene, x, y, walker.col, walker.pv, walker.pv);
    });
  }
  for (const car of scene.cars) {
    const along = streetPosition(car);
    const [x, y] = car.alongX ? [along, car.line] : [car.line, along];
    if (onLakeWater(scene, x, y)) continue;
    const direction = car.v > 0 ? 1 : -1;
    const onBridge = inLakeBox(scene, x, y) ? 0.6 : 0;
    pushItem(scene, x + y + onBridge, () => drawCar(scene, x, y, car.alongX ? 'x' : 'y', car.col, car.bus, direction));
  }
  animateShoppers(scene, scene.mapClock, scene.drawList);
}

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

/** All of the city with the country around it, and the mountains behind. */
export function wholeCamera(scene: CityMapScene, width: number, height: number): Camera {
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  const around = scene.styleRow.island ? 4 : 7;
  const bounds = newBounds();
  isoPoint({ bounds }, minX - around, minY - around, scene.styleRow.island ? 0 : 330);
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
  if (styleRow.island) build('coast', () => coast(scene));
  build('streets', () => drawStreets(scene));
  build('lake', () => lake(scene));
  for (const { c, r } of scene.blockList) {
    const kind = scene.blockKinds.get(`${c}:${r}`) ?? 'nothing';
    const isPainted = genericKinds.includes(kind) || Object.hasOwn(blockPainters, kind);
    build(kind, () => (isPainted ? paintBlock : emptyBlock)(scene, c, r));
  }
  build('plots', () => plots(scene));
  build('lamps', () => pushStreetLamps(scene));
  build('people and cars', () => traffic(scene));
  build('in the country', () => country.movers(scene.mapClock, 0, scene.drawList));
  for (const item of inDepthOrder(scene.drawList)) item.f();
  ctx.restore();
}
