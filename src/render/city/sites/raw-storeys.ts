import { shadeColor } from '../../../base/colours.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { materials } from '../../common/materials.ts';
import type { Pair } from '../../common/theme.ts';
import { chamferBox, type Footprint, footprintEdges } from '../kit/footprints.ts';
import { storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { isoBox } from '../kit/shapes.ts';
import { type Pane, type WallLine, wallLines, wallPanes } from '../kit/structures/walls.ts';
import { windowRows } from '../kit/structures/windows.ts';
import { clearHeight, concrete, drawColumns, drawDeckWorks, drawRebarStarters, slabHeight } from './deck-works.ts';
import { houseGlass, isCovered, type Storey, wallColour } from './finished-house.ts';
import type { HouseSection } from './section.ts';

const rawOpening: Pair = ['#3b4248', '#151a1e'];
const windowFrame: Pair = ['#f4f2ec', materials.frame[1]];
/** Pixels of a slab that show between the walls. */
const slabEdge = 1.2;

/** Bare walls with openings. Where the facade is being laid, it runs along the storey under and over the windows. */
export function drawWalledStorey(scene: CityMapScene, section: HouseSection, storey: Storey) {
  const { k, W } = storey;
  const { style, houseSeed, Wn, Cn, cp } = section;
  const z = k * storeyHeight;
  const top = z + storeyHeight;
  chamferBox(scene, W, z, storeyHeight, scene.byNight(style.wall), { noTop: true });
  if (!isCovered(section, storey)) chamferBox(scene, W, top, 0, scene.byNight(concrete));
  const frames = scene.zoomFineDetail && k < Wn - 2 && { frame: scene.byNight(windowFrame) };
  const glass = houseGlass(scene, section);
  windowRows(scene, W, z, [houseSeed, k], scene.byNight(rawOpening), false, { ...frames, fglass: glass });
  for (const edge of footprintEdges(W)) {
    wallPanes(scene, edge, [[0, 1, top - slabEdge, top]], scene.byNight(concrete));
    if (k !== Cn || cp <= 0 || style.curtain) continue;
    const cladding: Pane[] = [
      [0, cp, z, z + 0.28 * storeyHeight],
      [0, cp, z + 0.78 * storeyHeight, top - slabEdge],
    ];
    wallPanes(scene, edge, cladding, wallColour(scene, section, k));
  }
}

/** At the visible corners, and in the middle of the sides between them. */
const columnsOf = ([x0, y0, x1, y1]: Rect): Point[] => [
  { x: x0, y: y1 },
  { x: x1, y: y1 },
  { x: x1, y: y0 },
  { x: lerp(x0, x1, 0.5), y: y1 },
  { x: x1, y: lerp(y0, y1, 0.5) },
];

/** Walls that rise course by course between the columns. */
function drawMasonry(scene: CityMapScene, W: Footprint, z: number, share: number, colour: string) {
  const top = z + clearHeight * share;
  footprintEdges(W).forEach((edge, side) => {
    wallPanes(scene, edge, [[0, 1, z, top]], shadeColor(colour, side === 0 ? 0.86 : 0.7));
    const courses: WallLine[] = [];
    for (let height = z + 1.1; scene.zoomFineDetail && height < top; height += 1.1)
      courses.push([0, height, 1, height]);
    wallLines(scene, edge, courses, shadeColor(colour, 0.6), 0.35);
  });
}

/** Columns and a slab, or the works by which they are made. */
export function drawFrameStorey(scene: CityMapScene, section: HouseSection, { k, W }: Storey) {
  const { style, finished, F, Fc, Wn, wp, isRising } = section;
  const z = k * storeyHeight;
  const [x0, y0, x1, y1] = W;
  const columns = columnsOf(W);
  if (F < k + 1) return drawDeckWorks(scene, [x0, y0, x1, y1], z, F - k, columns);
  drawColumns(scene, columns, z);
  if (k === Wn && wp > 0 && !finished) drawMasonry(scene, W, z, wp, scene.byNight(style.wall));
  isoBox(scene, [x0, y0, x1, y1], z + clearHeight, slabHeight, scene.byNight(concrete));
  if (isRising && k === Fc - 1) drawRebarStarters(scene, columns, z + storeyHeight);
}
