/*
 * Paints one storey of a house under construction, either as a bare frame or with walls that still
 * lack their facade. The height of a storey follows from its index, and the section tells how far
 * each trade has come. Shares such as `nextWalled` and `nextClad` concern just the one storey
 * where that work goes on, which is found by comparing its index with the count of completed
 * storeys.
 */
import { shadeColor } from '../../../base/colors.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { chamferBox, type Footprint, footprintEdges } from '../kit/footprints.ts';
import { storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { isoBox } from '../kit/shapes.ts';
import { type Pane, type WallLine, wallLines, wallPanes } from '../kit/structures/walls.ts';
import { windowRows } from '../kit/structures/windows.ts';
import { clearHeight, concrete, drawColumns, drawDeckWorks, drawRebarStarters, slabHeight } from './deck-works.ts';
import { houseGlass, isCovered, type Storey, wallColor } from './finished-house.ts';
import type { HouseSection } from './section.ts';

const rawOpening: Pair = ['#3b4248', '#151a1e'];
const windowFrame: Pair = ['#f4f2ec', townColors.frame[1]];
/** Pixels of a slab that show between the walls. */
const slabEdge = 1.2;

/** Bare walls with openings. Where the facade is being laid, it runs along the storey under and over the windows. */
export function drawWalledStorey(scene: CityMapScene, section: HouseSection, storey: Storey) {
  const { index, footprint } = storey;
  const { style, houseSeed, walledStoreys, cladStoreys, nextClad } = section;
  const z = index * storeyHeight;
  const top = z + storeyHeight;
  chamferBox(scene, footprint, z, storeyHeight, scene.byNight(style.wall), { noTop: true });
  // The walls were drawn without a top; this box of no height adds it in concrete, unless the
  // storey is covered.
  if (!isCovered(section, storey)) chamferBox(scene, footprint, top, 0, scene.byNight(concrete));
  // Window frames follow two storeys behind the walls: with five walled storeys, 0 to 2 have
  // frames, while 3 and 4 show open holes. Spreading `false` below adds nothing.
  const frames = scene.zoomFineDetail && index < walledStoreys - 2 && { frame: scene.byNight(windowFrame) };
  const glass = houseGlass(scene, section);
  windowRows(scene, footprint, z, [houseSeed, index], scene.byNight(rawOpening), false, { ...frames, fglass: glass });
  for (const edge of footprintEdges(footprint)) {
    wallPanes(scene, edge, [[0, 1, top - slabEdge, top]], scene.byNight(concrete));
    // The count of clad storeys is also the index of the first one without a facade. Curtain walls
    // get no such strips.
    if (index !== cladStoreys || nextClad <= 0 || style.curtain) continue;
    // Both strips grow along the wall with `nextClad`, at 0.5 over half its length. The band from
    // 0.28 to 0.78 of the height stays free for the windows.
    const cladding: Pane[] = [
      [0, nextClad, z, z + 0.28 * storeyHeight],
      [0, nextClad, z + 0.78 * storeyHeight, top - slabEdge],
    ];
    wallPanes(scene, edge, cladding, wallColor(scene, section, index));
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
function drawMasonry(scene: CityMapScene, footprint: Footprint, z: number, share: number, color: string) {
  // A full share reaches the underside of the slab.
  const top = z + clearHeight * share;
  footprintEdges(footprint).forEach((edge, side) => {
    wallPanes(scene, edge, [[0, 1, z, top]], shadeColor(color, side === 0 ? 0.86 : 0.7));
    const courses: WallLine[] = [];
    // The zoom is part of the loop's condition, so from afar no courses are added. A wall 4 pixels
    // high gets lines at 1.1, 2.2 and 3.3.
    for (let height = z + 1.1; scene.zoomFineDetail && height < top; height += 1.1)
      courses.push([0, height, 1, height]);
    wallLines(scene, edge, courses, shadeColor(color, 0.6), 0.35);
  });
}

/** Columns and a slab, or the works by which they are made. */
export function drawFrameStorey(scene: CityMapScene, section: HouseSection, { index, footprint }: Storey) {
  const { style, finished, frameStoreys, begunStoreys, walledStoreys, nextWalled, isRising } = section;
  const z = index * storeyHeight;
  const [x0, y0, x1, y1] = footprint;
  const columns = columnsOf(footprint);
  // `frameStoreys` has a fraction: at 2.4, storey 2 is drawn as deck works with a share of 0.4,
  // and storeys 0 and 1 as finished frames.
  if (frameStoreys < index + 1) return drawDeckWorks(scene, [x0, y0, x1, y1], z, frameStoreys - index, columns);
  drawColumns(scene, columns, z);
  // After the columns and before the slab, which closes the storey from above.
  if (index === walledStoreys && nextWalled > 0 && !finished)
    drawMasonry(scene, footprint, z, nextWalled, scene.byNight(style.wall));
  isoBox(scene, [x0, y0, x1, y1], z + clearHeight, slabHeight, scene.byNight(concrete));
  // Bars for the next columns stand only on the topmost storey begun, while the frame still rises.
  if (isRising && index === begunStoreys - 1) drawRebarStarters(scene, columns, z + storeyHeight);
}
