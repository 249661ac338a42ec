import type { Rect } from '../../common/canvas.ts';
import { type DrawItem, inDepthOrder } from '../kit/draw-list.ts';
import { isoPoint, plotCorner, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene, CityMapState } from '../kit/scene.ts';
import { drawPlotProps } from '../sites/plot-props.ts';
import { floorsOf } from '../sites/section.ts';
import { boxOver, rectsMeet } from './depth.ts';
import { type KeptPictures, paintKept } from './kept-pictures.ts';
import { seenBox } from './layer.ts';
import { emptyPlotLabel, housesOf, type PaintProject, type PlotHouse } from './plot-houses.ts';
import type { StillPicture } from './static-layer.ts';

/** Pixels that a crane rises over the roof. */
const craneHeight = 70;

/** So far to either side jibs and the light on the ground reach beyond the plot. Pixels. */
const overhang = 24;

/** What a house and all around it stand on, how high they reach, and what they may cover. */
function bodyOf({ plot, project }: PlotHouse): Required<Pick<DrawItem, 'fp' | 'fh' | 'area'>> {
  const [x, y] = plotCorner(plot);
  const fp: Rect = [x + 0.03, y + 0.03, x + 0.97, y + 0.97];
  const fh = floorsOf(project) * storeyHeight + craneHeight;
  const [left, top, right, bottom] = boxOver(fp, fh);
  return { fp, fh, area: [left - overhang, top, right + overhang, bottom] };
}

/** A plot that lies farther outside has nothing in the picture, neither its trucks nor its label. Map pixels. */
const reach = 100;

function isInSight({ mainCtx, viewTransform }: CityMapScene, house: PlotHouse): boolean {
  const { fp, fh } = bodyOf(house);
  return !viewTransform || rectsMeet(boxOver(fp, fh), seenBox(mainCtx, viewTransform, reach));
}

/** What goes its own way may look the same for a while, too: its picture goes with it. */
function keepMoving(kept: KeptPictures, name: string, item: DrawItem): DrawItem {
  const { fp, still } = item;
  if (!fp || !still) return item;
  return { ...item, f: () => paintKept(kept, name, item, isoPoint({ bounds: null }, fp[0], fp[1])) };
}

/** Things that stay as they are and follow one another share a picture. */
function joinStill(items: readonly DrawItem[]): DrawItem[] {
  const joined: DrawItem[] = [];
  for (const item of items) {
    const before = joined.at(-1);
    if (!item.still || !before?.still) {
      joined.push(item);
      continue;
    }
    const paint = () => {
      before.f();
      item.f();
    };
    joined[joined.length - 1] = { d: item.d, f: paint, still: `${before.still} ${item.still}` };
  }
  return joined;
}

/** The house and its yard as one thing among those that move; what leaves the plot goes its own way. */
function siteItems(kept: KeptPictures, paintProject: PaintProject, house: PlotHouse): DrawItem[] {
  const { scene } = kept;
  const { plot, project, isMine, isPreview } = house;
  const queue = scene.drawList;
  const entries: DrawItem[] = [];
  scene.drawList = entries;
  // Ground that is painted at once already lies in the frame, over the foot of whatever the city has on the plot.
  try {
    drawPlotProps(scene, plot);
    for (const item of entries) item.still = plot.owner ? 'sold' : 'free';
    scene.plotAnchors.set(plot.id, paintProject(scene, plot, project, isMine, isPreview));
  } finally {
    scene.drawList = queue;
  }
  const standing = joinStill(inDepthOrder(entries.filter(({ fp }) => !fp)));
  const [x, y] = plotCorner(plot);
  const paint = () => {
    standing.forEach((item, i) => {
      if (item.still) paintKept(kept, `${plot.id}:${i}`, item);
      else item.f();
    });
  };
  const leaving = entries.filter(({ fp }) => fp).map((item, i) => keepMoving(kept, `${plot.id} leaves ${i}`, item));
  return [...leaving, { d: x + y + 1, f: paint, ...bodyOf(house) }];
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
