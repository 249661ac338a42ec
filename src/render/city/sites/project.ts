import { shadeColor } from '../../../base/colors.ts';
import { queueLayout } from '../../../sim/project/queues.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Queue, StageRecord } from '../../../sim/records/project.ts';
import { queueShare, sharesNow, sharesOf } from '../../../sim/stages.ts';
import type { Rect } from '../../common/canvas.ts';
import { finishedStages, queueSlotRects } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { pushItem } from '../kit/draw-list.ts';
import { insetRect } from '../kit/footprints.ts';
import { isoPoint, plotCorner } from '../kit/projection.ts';
import type { CityMapScene, PlotAnchor } from '../kit/scene.ts';
import { fillGround, fillPoly, groundQuad } from '../kit/shapes.ts';
import { drawMapHouse, drawSectionGround } from './house.ts';
import { drawPlotTraffic } from './machines/gate-traffic.ts';
import { blocksGate, type HouseSection, type PlotProject, type SectionState, sectionValues } from './section.ts';
import { drawEnclosure, drawPlotFence, drawPlotYard } from './yard.ts';

const wholePlot: Rect = [0, 0, 1, 1];
const pegs: Pair = ['#7d858b', '#7a6f62'];

/** Nothing of a developer who has not begun. */
const builtOf = (project: PlotProject) => ('progress' in project ? project : {});

/** The queues of a house; those of a planned one as they would be laid out. */
function queuesOf(plot: Plot, project: PlotProject): Pick<Queue, 'slot' | 's' | 'len' | 'rel'>[] {
  if ('phases' in project && project.phases.length > 0) return project.phases;
  if (!('phaseN' in project) || project.phaseN <= 1) return [];
  return queueLayout(plot, project.phaseN, project.order).order.map((slot) => ({ slot, s: 0, len: 1, rel: 0 }));
}

/** Where the next section will stand, within pegs and lines. */
function drawPad(scene: CityMapScene, pad: Rect) {
  const { ctx } = scene;
  fillGround(scene, pad, shadeColor(scene.palette.dirt, 0.95));
  ctx.setLineDash([3, 3]);
  fillPoly(scene, groundQuad(scene, pad), null, scene.byNight(pegs), 0.8);
  ctx.setLineDash([]);
}

type HouseOfPlot = Pick<SectionState, 'plot' | 'project' | 'mine' | 'preview'>;

/** Every section at its own stage; a pad for each that has not been started. */
function sectionsOf(house: HouseOfPlot, isComplete: boolean, present: StageRecord): (HouseSection | Rect)[] {
  const { plot, project } = house;
  const queues = queuesOf(plot, project);
  const slots = queueSlotRects[queues.length];
  if (!slots) return [sectionValues({ ...house, part: wholePlot, queue: 0, finished: isComplete, progress: present })];
  const [X, Y] = plotCorner(plot);
  return queues.map((queue, q) => {
    const part = slots[queue.slot] ?? (slots[q] as Rect);
    const finished = isComplete || queue.rel > 0;
    const share = finished ? 1 : queueShare(builtOf(project), queue);
    if (share <= 0) return insetRect([X + part[0], Y + part[1], X + part[2], Y + part[3]], 0.08);
    const progress = finished ? finishedStages : sharesOf(builtOf(project), share, queue);
    return sectionValues({ ...house, part, queue: q, finished, progress });
  });
}

/** Queues all that belongs to the site and not to one section. */
function pushSite(
  scene: CityMapScene,
  { plot, project, mine }: HouseOfPlot,
  present: StageRecord,
  sections: (HouseSection | Rect)[],
) {
  const [X, Y] = plotCorner(plot);
  const ground = () => {
    drawEnclosure(scene, X, Y);
    for (const section of sections) {
      if (Array.isArray(section)) drawPad(scene, section);
      else drawSectionGround(scene, section);
    }
  };
  const looks = sections.map((section) => (Array.isArray(section) ? 'pad' : section.finished));
  pushItem(scene, X + Y, ground, { still: looks.join() });
  const hasTraffic = !('phase' in project && project.phase);
  drawPlotYard(scene, plot, X, Y, present, hasTraffic);
  drawPlotFence(scene, plot, X, Y, mine, hasTraffic);
  const isBlocked = sections.some((section) => !Array.isArray(section) && blocksGate(section));
  if (hasTraffic) drawPlotTraffic(scene, plot, X, Y, present, sections.length, isBlocked);
}

/**
 * Queues all that a project has on its plot: every section at its own stage, and around them the site, for as long as
 * something is built. Returns the place of its label, above the highest section.
 */
export function drawPlotProject(
  scene: CityMapScene,
  plot: Plot,
  project: PlotProject,
  mine: boolean,
  preview: boolean,
): PlotAnchor {
  const house: HouseOfPlot = { plot, project, mine, preview };
  const isComplete = preview || ('done' in project && project.done);
  const present = isComplete ? finishedStages : sharesNow(builtOf(project));
  const sections = sectionsOf(house, isComplete, present);
  if (!isComplete) pushSite(scene, house, present, sections);
  else if (!preview) {
    // Also between the houses, and on the quarter that three of them leave free.
    const [X, Y] = plotCorner(plot);
    fillGround(scene, [X + 0.05, Y + 0.08, X + 0.95, Y + 0.92], scene.palette.grass2);
  }
  const anchors = sections.map((section): PlotAnchor => {
    if (!Array.isArray(section)) return drawMapHouse(scene, section);
    const [x0, y0, x1, y1] = section;
    return isoPoint(scene, (x0 + x1) / 2, (y0 + y1) / 2, 8);
  });
  const place = anchors.reduce((highest, anchor) => (anchor.y < highest.y ? anchor : highest));
  return { ...place, craneTop: Math.min(...anchors.map(({ craneTop = Number.POSITIVE_INFINITY }) => craneTop)) };
}
