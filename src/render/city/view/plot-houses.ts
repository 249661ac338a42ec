import { translate } from '../../../i18n/translate.ts';
import type { Location, Plot } from '../../../sim/records/plan.ts';
import type { Developer, Project } from '../../../sim/records/project.ts';
import type { Company } from '../../../world/records/company.ts';
import type { Point } from '../../common/canvas.ts';
import { isoPoint, plotCorner } from '../kit/projection.ts';
import type { CityMapScene, CityMapState, HousePreview, PlotAnchor } from '../kit/scene.ts';

/** A house that is only planned stands on its plot like one of the player's. */
type PlannedHouse = HousePreview & Pick<Developer, 'id' | 'name'>;

/**
 * Queues the house on a plot and whatever stands around it; returns the place of its label.
 *
 * A finished house is painted into the still picture. One that is planned or under way is asked for anew in every
 * frame. In both cases ground may be painted at once: it lies under everything that stands or moves. All that is queued
 * without a footprint counts as one thing that stands on the plot, and its depths settle only the order within; what
 * leaves the plot, like a truck, names its own footprint.
 *
 * Storeys that stay as they are until next month need not be painted in every frame: queue them as an entry of their
 * own, `pushItem(scene, depth, paint, { still: `${storeys}:${finished}` })`. The text has to name whatever can change
 * about them, and `paint` must not read the clock. The view then keeps a picture, for as long as the text, the season,
 * the theme and the scale of the map stay the same.
 */
export type PaintProject = (
  scene: CityMapScene,
  plot: Plot,
  project: Developer | Project | PlannedHouse,
  isMine: boolean,
  isPreview: boolean,
) => PlotAnchor;

export interface PlotHouse {
  plot: Plot;
  project: Developer | Project | PlannedHouse;
  isMine: boolean;
  isPreview: boolean;
  /** It belongs to the still picture; all others change from frame to frame. */
  isFinished: boolean;
}

const playerId: Company['id'] = 'p';

/** The player's present house, and those that the company has finished before. */
export const isOwnHouse = ({ player }: CityMapState, project: Developer | Project) =>
  project === player || project.id === playerId;

/** What stands on the plots: one house each, the planned one before any other. */
export function housesOf(state: CityMapState): PlotHouse[] {
  const { map, devs, preview, building } = state;
  return map.flatMap((plot): PlotHouse[] => {
    if (preview?.plot.id === plot.id) {
      const project = { ...preview, id: 'p', name: translate('Вы') };
      return [{ plot, project, isMine: true, isPreview: true, isFinished: false }];
    }
    const project = building && devs.find((dev) => dev.plot?.id === plot.id);
    if (!project) return [];
    const isFinished = 'done' in project && project.done;
    return [{ plot, project, isMine: isOwnHouse(state, project), isPreview: false, isFinished }];
  });
}

export const finishedHouses = (state: CityMapState) => housesOf(state).filter(({ isFinished }) => isFinished);

/** Where the label of a plot without a house stands. */
export function emptyPlotLabel(scene: CityMapScene, plot: Plot): Point {
  const [x, y] = plotCorner(plot);
  return isoPoint(scene, x + 0.5, y + 0.5, 6);
}

/** What stands at the far corner of a plot, built on or not, rises so high: it tells the kind of the plot. Pixels. */
const signHeights: Readonly<Record<Location, number>> = { metro: 0, park: 12, ordinary: 0, industry: 30 };

/** Just over the far corner: what covers the picture from here upwards leaves the whole plot in sight. */
export function behindPlot(plot: Plot): Point {
  const [x, y] = plotCorner(plot);
  return isoPoint({ bounds: null }, x, y, signHeights[plot.loc]);
}
