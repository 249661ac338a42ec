import { makeRng } from '../../src/base/random.ts';
import { inDepthOrder } from '../../src/render/city/kit/draw-list.ts';
import { isoPoint, mapWidth, newBounds } from '../../src/render/city/kit/projection.ts';
import { type CityMapScene, type CityMapState, newScene, type ViewTransform } from '../../src/render/city/kit/scene.ts';
import { layOutCity } from '../../src/render/city/layout/city.ts';
import type { Outskirts } from '../../src/render/city/outskirts/country.ts';
import { createOutskirts } from '../../src/render/city/outskirts/outskirts.ts';
import { drawPlotProject } from '../../src/render/city/sites/project.ts';
import { buildMapScene, fillBackdrop, pushHouse, type Surroundings } from '../../src/render/city/view/assembly.ts';
import { requestedCamera, setDetail } from '../../src/render/city/view/camera.ts';
import { housesOf } from '../../src/render/city/view/plot-houses.ts';
import { drawStreetMovers } from '../../src/render/city/view/street-movers.ts';
import type { Point } from '../../src/render/common/canvas.ts';
import { makePlotGrid } from '../../src/sim/project/single-round-plots.ts';
import type { City } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';

/** A city as the map shows it, with everything in its place, and with the houses that `request` names. */
export function cityScene(
  ctx: CanvasRenderingContext2D,
  { id, style, size }: City,
  { season }: Look,
  request: Partial<CityMapState> = {},
): CityMapScene {
  const scene = newScene(ctx, { map: makePlotGrid(makeRng(11)), devs: [], city: id, style, size, season, ...request });
  layOutCity(scene);
  scene.mapClock = 20_000;
  scene.cssWidth = ctx.canvas.width / ctx.getTransform().a;
  return scene;
}

/** A painter that fails is reported, and the others go on. */
function attempt(paint: () => void) {
  try {
    paint();
  } catch (error) {
    console.error(error);
  }
}

/** Point of the map in the middle of the picture, and pixels for one of the map. */
export interface Camera {
  middle: Point;
  scale: number;
}

/** Where the map opens in a canvas of this width. */
export function openingCamera(scene: CityMapScene, width: number): Camera {
  const { s, ...middle } = requestedCamera(scene, {});
  return { middle, scale: (s * width) / mapWidth };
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

/** Aims the canvas and makes the country around the city, for as long as something is painted. */
function aimed(
  scene: CityMapScene,
  width: number,
  height: number,
  { scale, middle }: Camera,
  paint: (outskirts: Outskirts, view: ViewTransform) => void,
) {
  const { ctx } = scene;
  const pixels = ctx.getTransform().a;
  const [left, top] = [width / 2 - middle.x * scale, height / 2 - middle.y * scale];
  const view: ViewTransform = [pixels * scale, 0, 0, pixels * scale, pixels * left, pixels * top];
  scene.viewTransform = view;
  setDetail(scene, view);
  ctx.save();
  ctx.setTransform(...view);
  paint(createOutskirts(scene), view);
  ctx.restore();
}

/** The land without the city. */
export function paintCountry(scene: CityMapScene, width: number, height: number, camera: Camera) {
  aimed(scene, width, height, camera, (outskirts, view) => {
    fillBackdrop(scene);
    outskirts.draw(view);
  });
}

/** All of it as the map assembles it, but in one go; `isStill` leaves out whatever moves. */
export function paintCity(scene: CityMapScene, width: number, height: number, camera: Camera, isStill = false) {
  aimed(scene, width, height, camera, (outskirts, view) => {
    const surroundings: Surroundings = { outskirts, paintProject: drawPlotProject };
    for (const step of buildMapScene(scene, surroundings, scene.initialState, view)) attempt(step);
    for (const house of housesOf(scene.initialState)) {
      if (!house.isFinished) attempt(() => pushHouse(scene, surroundings, house));
    }
    const items = isStill
      ? scene.drawList.filter(({ dyn }) => !dyn)
      : [...scene.drawList, ...drawStreetMovers(scene, scene.mapClock, 0, outskirts)];
    for (const item of inDepthOrder(items)) attempt(item.f);
  });
}
