import { type DrawItem, inDepthOrder } from '../kit/draw-list.ts';
import { growBounds, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene, CityMapState } from '../kit/scene.ts';
import { drawPlotProps } from '../sites/plot-props.ts';
import { boxOver, rectsMeet } from './depth.ts';
import { type KeptPictures, paintKept } from './kept-pictures.ts';
import { seenBox } from './layer.ts';
import { paintMeasured } from './measure.ts';
import { emptyPlotLabel, housesOf, type PaintProject, type PlotHouse, plotCorner } from './plot-houses.ts';
import type { StillPicture } from './static-layer.ts';

/** Pixels that a crane rises over the roof. */
const craneHeight = 70;

/** What a house and all around it stand on, and how high they reach. */
function bodyOf({ plot, project }: PlotHouse): Required<Pick<DrawItem, 'fp' | 'fh'>> {
  const [x, y] = plotCorner(plot);
  const floors = 'totalFloors' in project ? project.totalFloors : 'floors' in project ? project.floors : 9;
  return { fp: [x + 0.03, y + 0.03, x + 0.97, y + 0.97], fh: floors * storeyHeight + craneHeight };
}

/** A plot that lies farther outside has nothing in the picture, neither its trucks nor its label. Map pixels. */
const reach = 100;

function isInSight({ mainCtx, viewTransform }: CityMapScene, house: PlotHouse): boolean {
  const { fp, fh } = bodyOf(house);
  return !viewTransform || rectsMeet(boxOver(fp, fh), seenBox(mainCtx, viewTransform, reach));
}

/** The house and its yard as one thing among those that move; what leaves the plot goes its own way. */
function siteItems(kept: KeptPictures, paintProject: PaintProject, house: PlotHouse): DrawItem[] {
  const { scene } = kept;
  const { plot, project, isMine, isPreview } = house;
  const queue = scene.drawList;
  const entries: DrawItem[] = [];
  scene.drawList = entries;
  // Ground that is painted at once already lies in the frame, over the foot of whatever the city has on the plot.
  const ground = paintMeasured(scene, () => {
    try {
      drawPlotProps(scene, plot);
      for (const item of entries) item.still = plot.owner ? 'sold' : 'free';
      scene.plotAnchors.set(plot.id, paintProject(scene, plot, project, isMine, isPreview));
    } finally {
      scene.drawList = queue;
    }
  });
  const standing = inDepthOrder(entries.filter(({ fp }) => !fp));
  const places = new Map(standing.filter(({ still }) => still).map((item, i) => [item, `${plot.id}:${i}`]));
  const [x, y] = plotCorner(plot);
  const paint = () => {
    growBounds(scene, ground[0], ground[1], ground[2], ground[3]);
    for (const item of standing) {
      const place = places.get(item);
      if (place) paintKept(kept, place, item);
      else item.f();
    }
  };
  return [...entries.filter(({ fp }) => fp), { d: x + y + 1, f: paint, ...bodyOf(house) }];
}

/**
 * Lists the houses that the still picture lacks, for this frame alone: those under way, the planned one, and one that
 * has just been finished. Places the labels of their plots and of the empty ones.
 */
export function drawBuildingSites(
  { scene, surroundings: { paintProject }, near }: StillPicture,
  kept: KeptPictures,
  state: CityMapState,
): DrawItem[] {
  const houses = new Map(housesOf(state).map((house) => [house.plot.id, house]));
  return state.map.flatMap((plot) => {
    const house = houses.get(plot.id);
    if (house?.isFinished && near?.houses.has(plot.id)) return [];
    if (paintProject && house && isInSight(scene, house)) return siteItems(kept, paintProject, house);
    scene.plotAnchors.set(plot.id, emptyPlotLabel(scene, plot));
    return [];
  });
}
