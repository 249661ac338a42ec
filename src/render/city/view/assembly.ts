import { shadeColor } from '../../../base/colors.ts';
import type { Location, Plot } from '../../../sim/records/plan.ts';
import { type DrawItem, pushItem } from '../kit/draw-list.ts';
import { backdropColor } from '../kit/palette.ts';
import { isoPoint, plotCorner } from '../kit/projection.ts';
import type { CityMapScene, CityMapState, ViewTransform } from '../kit/scene.ts';
import { fillCell } from '../kit/shapes.ts';
import type { Cell } from '../layout/blocks.ts';
import type { Outskirts } from '../outskirts/country.ts';
import { paintBlock, staysGreen } from '../painters/dispatch.ts';
import { drawIslandShore } from '../painters/island.ts';
import { drawLake } from '../painters/lake.ts';
import { drawLakeLife } from '../painters/lake-life.ts';
import { lightGround, lightLandmark } from '../painters/lights.ts';
import { drawStreets, lightStreets, pushStreetLamps } from '../painters/streets.ts';
import { drawPlotProps } from '../sites/plot-props.ts';
import { paintMeasured } from './measure.ts';
import { emptyPlotLabel, finishedHouses, type PaintProject, type PlotHouse } from './plot-houses.ts';
import { outlinePlot } from './plot-outlines.ts';

/** What a map paints beside the city itself. */
export interface Surroundings {
  outskirts: Outskirts;
  /** Without it the plots stay empty. */
  paintProject?: PaintProject;
}

type Step = () => void;

/** What lies under everything, over the whole of the canvas. */
export function fillBackdrop(scene: CityMapScene) {
  const { ctx } = scene;
  const { width, height } = ctx.canvas;
  ctx.save();
  ctx.resetTransform();
  ctx.fillStyle = backdropColor(scene);
  ctx.fillRect(0, 0, width, height);
  ctx.restore();
}

/** Colours of a plot: of its rim, and of all within. */
function plotGround({ palette, dark }: CityMapScene, loc: Location) {
  if (loc === 'park') return { rim: palette.grass2, ground: palette.grass };
  const rim = loc === 'industry' ? palette.walk : palette.dirt;
  return { rim, ground: shadeColor(rim, dark ? 1.15 : 0.96) };
}

export const plotColors = (scene: CityMapScene): Record<Location, string> => ({
  metro: plotGround(scene, 'metro').ground,
  park: plotGround(scene, 'park').ground,
  ordinary: plotGround(scene, 'ordinary').ground,
  industry: plotGround(scene, 'industry').ground,
});

function drawPlotGround(scene: CityMapScene, { loc }: Plot, x: number, y: number) {
  const { rim, ground } = plotGround(scene, loc);
  fillCell(scene, x, y, rim);
  fillCell(scene, x, y, ground, 0.04);
}

function drawPlot(scene: CityMapScene, state: CityMapState, plot: Plot) {
  const [x, y] = plotCorner(plot);
  drawPlotGround(scene, plot, x, y);
  outlinePlot(scene, state, plot);
  drawPlotProps(scene, plot);
  scene.plotAnchors.set(plot.id, emptyPlotLabel(scene, plot));
}

/** Queues a house on its plot, with all that stands around it. */
export function pushHouse(scene: CityMapScene, { paintProject }: Surroundings, house: PlotHouse) {
  const { plot, project, isMine, isPreview } = house;
  if (paintProject) scene.plotAnchors.set(plot.id, paintProject(scene, plot, project, isMine, isPreview));
}

/** A few blocks a step: their ground is painted at once. */
function paintBlocks(scene: CityMapScene, cells: readonly Cell[]): Step[] {
  const steps: Step[] = [];
  for (let first = 0; first < cells.length; first += 8) {
    steps.push(() => {
      for (const { c, r } of cells.slice(first, first + 8)) paintBlock(scene, c, r);
    });
  }
  return steps;
}

/**
 * The whole picture in steps, from back to front. What lies flat is painted at once; whatever stands in the city
 * gathers in the scene's draw list. Houses that are planned or under way belong to each frame instead.
 */
export function buildMapScene(
  scene: CityMapScene,
  surroundings: Surroundings,
  state: CityMapState,
  view: ViewTransform,
): Step[] {
  const { blockList, lakeBox, styleRow } = scene;
  const green = blockList.filter((cell) => staysGreen(scene, cell));
  const built = blockList.filter((cell) => !green.includes(cell));
  const houses = finishedHouses(state);
  return [
    () => fillBackdrop(scene),
    ...surroundings.outskirts.plan(view),
    () => styleRow.island && drawIslandShore(scene),
    ...drawStreets(scene),
    ...lightStreets(scene),
    () => {
      drawLake(scene);
      pushItem(scene, lakeBox.x0 + lakeBox.y0, () => drawLakeLife(scene, scene.mapClock), { dyn: true });
    },
    ...paintBlocks(scene, built),
    () => lightGround(scene),
    ...paintBlocks(scene, green),
    () => {
      for (const plot of state.map) drawPlot(scene, state, plot);
      for (const house of houses) pushHouse(scene, surroundings, house);
    },
    () => lightLandmark(scene),
    () => pushStreetLamps(scene),
  ];
}

/** Pixels by which a thing has to rise above the ground behind it before it can hide anything. */
const leastRise = 2.5;

/** Paints a standing thing, and notes what it covers. */
export function paintTracked(scene: CityMapScene, item: DrawItem) {
  const bounds = paintMeasured(scene, item.f);
  const [left, top, right, , x0, y0] = bounds;
  item.bb = bounds;
  item.tall = left <= right && top < isoPoint(scene, x0, y0).y - leastRise;
}
