import { shadeColor } from '../../../base/colours.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Developer, Project } from '../../../sim/records/project.ts';
import type { Point } from '../../common/canvas.ts';
import { type DrawItem, pushItem } from '../kit/draw-list.ts';
import { backdropColor } from '../kit/palette.ts';
import { blockPitch, isoPoint, lotStep, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene, CityMapState, HousePreview, ViewTransform } from '../kit/scene.ts';
import { fillCell, fillPoly, groundQuad } from '../kit/shapes.ts';
import type { Outskirts } from '../outskirts/country.ts';
import { paintBlock } from '../painters/dispatch.ts';
import { drawIslandShore } from '../painters/island.ts';
import { drawLake, drawLakeLife } from '../painters/lake.ts';
import { drawStreets, pushStreetLamps } from '../painters/streets.ts';
import { drawPlotProps } from '../sites/plot-props.ts';
import { paintMeasured } from './measure.ts';

/** A house that is only planned stands on its plot like one of the player's. */
export type PlannedHouse = HousePreview & Pick<Developer, 'id' | 'name'>;

/** Queues the house on a plot and whatever stands around it; returns the place of its label. */
export type PaintProject = (
  scene: CityMapScene,
  plot: Plot,
  project: Developer | Project | PlannedHouse,
  isMine: boolean,
  isPreview: boolean,
) => Point;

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

const plotCorner = ({ x, y }: Plot): [number, number] => [x * lotStep * blockPitch, y * lotStep * blockPitch];

function drawPlotGround(scene: CityMapScene, { loc }: Plot, x: number, y: number) {
  const { palette, dark } = scene;
  if (loc === 'park') {
    fillCell(scene, x, y, palette.grass2);
    fillCell(scene, x, y, palette.grass, 0.04);
    return;
  }
  const ground = loc === 'industry' ? palette.walk : palette.dirt;
  fillCell(scene, x, y, ground);
  fillCell(scene, x, y, shadeColor(ground, dark ? 1.15 : 0.96), 0.04);
}

/** A plot that can be bought has an outline; that of the chosen one pulses. */
function outlinePlot(scene: CityMapScene, isChosen: boolean, x: number, y: number) {
  const outline = (width: number) =>
    fillPoly(scene, groundQuad(scene, [x + 0.02, y + 0.02, x + 0.98, y + 0.98]), null, scene.palette.accent, width);
  if (!isChosen) {
    outline(1.4);
    return;
  }
  const pulse = () => (scene.reducedMotion ? 0 : 0.8 * Math.sin(scene.mapClock / 250));
  pushItem(scene, x + y, () => outline(2.5 + pulse()), { dyn: true });
}

/** All that a running site has queued moves, and stands on the plot. */
function keepMoving(items: readonly DrawItem[], project: Developer | Project, x: number, y: number) {
  const floors = 'totalFloors' in project ? project.totalFloors : 9;
  for (const item of items) {
    item.dyn = true;
    if (item.fp) continue;
    item.fp = [x + 0.03, y + 0.03, x + 0.97, y + 0.97];
    item.fh = floors * storeyHeight + 70;
  }
}

/** The house on a plot, planned or under way; returns the place of the plot's label. */
function pushHouse(
  scene: CityMapScene,
  { paintProject }: Surroundings,
  state: CityMapState,
  plot: Plot,
  project: Developer | Project | undefined,
): Point {
  const { preview } = state;
  const [x, y] = plotCorner(plot);
  if (paintProject && preview?.plot.id === plot.id) {
    return paintProject(scene, plot, { ...preview, id: 'p', name: translate('Вы') }, true, true);
  }
  if (!paintProject || !project || !state.building) return isoPoint(scene, x + 0.5, y + 0.5, 6);

  const first = scene.drawList.length;
  const anchor = paintProject(scene, plot, project, project === state.player, false);
  const isDone = 'done' in project && project.done;
  if (!isDone) keepMoving(scene.drawList.slice(first), project, x, y);
  return anchor;
}

function drawPlot(scene: CityMapScene, surroundings: Surroundings, state: CityMapState, plot: Plot) {
  const [x, y] = plotCorner(plot);
  drawPlotGround(scene, plot, x, y);
  if (!plot.owner && state.lots?.some(({ id }) => id === plot.id)) {
    outlinePlot(scene, state.highlight?.id === plot.id, x, y);
  }
  drawPlotProps(scene, plot);
  const project = state.devs.find((dev) => dev.plot?.id === plot.id);
  scene.plotAnchors.set(plot.id, pushHouse(scene, surroundings, state, plot, project));
}

/** Blocks a step: their ground is painted at once. */
const blocksAtOnce = 8;

/**
 * The whole picture in steps, from back to front. What lies flat is painted at once; whatever stands in the city
 * gathers in the scene's draw list.
 */
export function buildMapScene(
  scene: CityMapScene,
  surroundings: Surroundings,
  state: CityMapState,
  view: ViewTransform,
): Step[] {
  const { blockList, lakeBox, styleRow } = scene;
  const blocks: Step[] = [];
  for (let first = 0; first < blockList.length; first += blocksAtOnce) {
    blocks.push(() => {
      for (const { c, r } of blockList.slice(first, first + blocksAtOnce)) paintBlock(scene, c, r);
    });
  }
  return [
    () => fillBackdrop(scene),
    ...surroundings.outskirts.plan(view),
    () => styleRow.island && drawIslandShore(scene),
    () => drawStreets(scene),
    () => {
      drawLake(scene);
      pushItem(scene, lakeBox.x0 + lakeBox.y0, () => drawLakeLife(scene, scene.mapClock), { dyn: true });
    },
    ...blocks,
    () => {
      for (const plot of state.map) drawPlot(scene, surroundings, state, plot);
    },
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
