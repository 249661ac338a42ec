import { shadeColor } from '../../../base/colors.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { equipmentColors } from '../../common/equipment-colors.ts';
import { type Edge, edgeFace, insetRect } from '../kit/footprints.ts';
import { growBounds, isoPoint } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLines, fillPoly, groundQuad, isoBox } from '../kit/shapes.ts';
import { uprights, wallLines } from '../kit/structures/walls.ts';
import { concrete, drawMeshLines } from './deck-works.ts';
import { spoilColor } from './machines/parts.ts';
import type { HouseSection } from './section.ts';

/** Pixels. */
const fullDepth = 7;
/** Deeper pits need walls of steel sheets. */
const shoredFrom = 1.2;

export const pitDepth = ({ progress }: HouseSection) => fullDepth * progress.pit;
export const isPitShored = (section: HouseSection) => pitDepth(section) > shoredFrom;

/** The two far walls; the near ones lie behind the ground. */
function drawPitWalls(scene: CityMapScene, [x0, y0, x1, y1]: Rect, depth: number) {
  const earth = scene.palette.dirt;
  const left: Edge = { a: { x: x0, y: y1 }, b: { x: x0, y: y0 } };
  const right: Edge = { a: { x: x0, y: y0 }, b: { x: x1, y: y0 } };
  if (depth <= shoredFrom) {
    edgeFace(scene, left, 0, 1, -depth, 0, shadeColor(earth, 0.78));
    edgeFace(scene, right, 0, 1, -depth, 0, shadeColor(earth, 0.7));
    return;
  }
  const sheets = scene.byNight(equipmentColors.sheetWall);
  edgeFace(scene, left, 0, 1, -depth, 0, shadeColor(sheets, 0.8));
  edgeFace(scene, right, 0, 1, -depth, 0, shadeColor(sheets, 0.92));
  if (scene.zoomDetail) {
    const joints = uprights(roundHalfUp(40 * (x1 - x0)), -depth, 0);
    for (const wall of [left, right]) wallLines(scene, wall, joints, shadeColor(sheets, 0.6), 0.5);
  }
  const beam = -Math.min(depth - 0.5, 2.2);
  const corners = [left.a, left.b, right.b].map(({ x, y }) => isoPoint(scene, x, y, beam));
  drawLines(scene, [corners], scene.byNight(equipmentColors.waler), 1.3);
}

/** For the trucks that fetch the earth, from the front edge down, near the right corner. */
function drawRamp(scene: CityMapScene, [, y0, x1, y1]: Rect, depth: number) {
  const earth = scene.palette.dirt;
  const [left, right, end] = [x1 - 0.26, x1 - 0.08, y1 - Math.min(0.4, 0.45 * (y1 - y0))];
  const at = (x: number, y: number, z: number) => isoPoint(scene, x, y, z);
  const way = [at(left, y1, 0), at(right, y1, 0), at(right, end, -depth), at(left, end, -depth)];
  fillPoly(scene, way, shadeColor(earth, 0.9));
  fillPoly(scene, [at(right, y1, 0), at(right, end, -depth), at(right, y1, -depth)], shadeColor(earth, 0.68));
}

/** The slab rises from the floor of the pit, and for a time the bars lie open on it. */
function drawFoundation(scene: CityMapScene, { progress, box }: HouseSection) {
  if (progress.found > 0)
    isoBox(scene, box, -fullDepth, fullDepth * progress.found, scene.byNight(concrete), { tk: 1 });
  if (progress.pit < 1 || progress.found >= 0.75) return;
  const bars = Math.max(5, roundHalfUp(22 * (box[2] - box[0])));
  drawMeshLines(scene, insetRect(box, 0.02), fullDepth * (progress.found - 1) + 0.4, bars);
}

/** Trucks in the gate need the right end of a narrow section there: digging moves to the left. */
const sharesPlaceWithGate = ({ wide, part }: HouseSection) => !wide && part[2] === 1 && part[3] === 1;

/** On the edge of the pit. */
export const excavatorPlace = (section: HouseSection): Point => ({
  x: section.xAt(sharesPlaceWithGate(section) ? 0.38 : 0.6),
  y: section.frontY,
});

/** Half the width of the heap beside the pit, and its height: there the excavator empties its bucket. Pixels. */
const spoilHalf = ({ progress, scale }: HouseSection) => scale * (6 + 5 * progress.pit);
export const spoilHeight = ({ progress, scale }: HouseSection) => scale * (2.5 + 6 * progress.pit);
export const spoilPlace = (section: HouseSection): Point => ({
  x: section.xAt(sharesPlaceWithGate(section) ? 0.1 : 0.27),
  // A large heap keeps away from the fence.
  y: Math.min(section.frontY + 0.01, section.plotY + 0.97 - 0.014 * spoilHalf(section)),
});

function drawSpoilHeap(scene: CityMapScene, section: HouseSection) {
  const { ctx } = scene;
  const place = spoilPlace(section);
  const { x, y } = isoPoint(scene, place.x, place.y);
  const [half, height] = [spoilHalf(section), spoilHeight(section)];
  const depth = 0.45 * half;
  growBounds(scene, x - half, y - height, x + half, y + depth);
  const part = (turn: number, color: string) => {
    ctx.beginPath();
    ctx.ellipse(x, y, half, depth, 0, 0, turn);
    ctx.ellipse(x, y, half, height, 0, turn === Math.PI ? Math.PI : 1.5 * Math.PI, 2 * Math.PI);
    ctx.fillStyle = color;
    ctx.fill();
  };
  part(Math.PI, spoilColor(scene));
  // The right half lies in the shade.
  part(Math.PI / 2, shadeColor(spoilColor(scene), 0.78));
}

/** The pit with all that lies in it, and the heap of earth beside it. */
export function drawPit(scene: CityMapScene, section: HouseSection) {
  const { ctx } = scene;
  const { progress, box, wide } = section;
  if (progress.pit <= 0) return;
  const pit = insetRect(box, -0.03);
  const depth = pitDepth(section);
  ctx.save();
  // Whatever lies lower than the ground is seen through the opening alone.
  ctx.beginPath();
  for (const { x, y } of groundQuad(scene, pit)) ctx.lineTo(x, y);
  ctx.clip();
  fillPoly(scene, groundQuad(scene, pit, -depth), shadeColor(scene.palette.dirt, 0.62));
  drawPitWalls(scene, pit, depth);
  if (progress.pit < 1 && wide && depth > shoredFrom) drawRamp(scene, pit, depth);
  drawFoundation(scene, section);
  ctx.restore();
  if (progress.pit > 0.05) drawSpoilHeap(scene, section);
}
