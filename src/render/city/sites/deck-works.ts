import { shadeColor } from '../../../base/colors.ts';
import { lerp, roundHalfUp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { equipmentColors } from '../../common/equipment-colors.ts';
import type { Pair } from '../../common/theme.ts';
import { type Edge, edgeLength, insetRect } from '../kit/footprints.ts';
import { isoPoint, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLines, fillGround, isoBox } from '../kit/shapes.ts';
import { uprights, type WallLine, wallLines } from '../kit/structures/walls.ts';
import { formwork } from './machines/loads.ts';

/** Slabs, columns, the plinth, the footing of a crane. */
export const concrete: Pair = ['#b8bcbf', '#6d747a'];
/** Reinforcement: meshes, cages, the bars that wait for the next storey. */
const mesh: Pair = ['#8f4c34', '#7a4634'];
const rails: Pair = ['#e0452c', '#c0503a'];
const props: Pair = ['#9aa3a9', equipmentColors.pole[1]];
const wetConcrete: Pair = ['#9ea5aa', '#5d646a'];

/** Pixels from the floor of a storey up to the slab above, and the thickness of that slab. */
export const slabHeight = 1.4;
export const clearHeight = storeyHeight - slabHeight;

type Line = readonly Point[];

/** A grid of bars over a rectangle at a height, about 2n of them. */
export function drawMeshLines(scene: CityMapScene, [x0, y0, x1, y1]: Rect, z: number, n: number) {
  const [width, depth] = [x1 - x0, y1 - y0];
  const around = Math.max(0.05, width + depth);
  const barsOver = (length: number) => Math.max(2, roundHalfUp((2 * n * length) / around));
  const at = (x: number, y: number) => isoPoint(scene, x, y, z);
  const lines: Line[] = [];
  const [columns, rows] = [barsOver(width), barsOver(depth)];
  for (let i = 1; i < columns; i++) {
    const x = x0 + (width * i) / columns;
    lines.push([at(x, y0), at(x, y1)]);
  }
  for (let i = 1; i < rows; i++) {
    const y = y0 + (depth * i) / rows;
    lines.push([at(x0, y), at(x1, y)]);
  }
  drawLines(scene, lines, scene.byNight(mesh), 0.42);
}

/** Two bars over every column, to which the next storey will be tied. */
export function drawRebarStarters(scene: CityMapScene, columns: readonly Point[], z: number) {
  const bars = columns.flatMap(({ x, y }) =>
    [0.008, -0.008].map((d): Line => [isoPoint(scene, x - d, y + d, z), isoPoint(scene, x - d, y + d, z + 2.6)]),
  );
  drawLines(scene, bars, scene.byNight(mesh), 0.5);
}

/** Two red rails along the near edges of a deck, or along the far ones. */
export function drawEdgeRails(scene: CityMapScene, [x0, y0, x1, y1]: Rect, z: number, front: boolean) {
  const corner = front ? { x: x1, y: y1 } : { x: x0, y: y0 };
  const edges: Edge[] = [
    { a: { x: x0 + x1 - corner.x, y: corner.y }, b: corner },
    { a: corner, b: { x: corner.x, y: y0 + y1 - corner.y } },
  ];
  for (const edge of edges) {
    const lines: WallLine[] = [z + 1.4, z + 2.7].map((height) => [0, height, 1, height]);
    if (scene.zoomFineDetail) {
      const posts = Math.max(2, roundHalfUp(11 * edgeLength(edge)));
      lines.push([0, z, 0, z + 2.7], ...uprights(posts, z, z + 2.7), [1, z, 1, z + 2.7]);
    }
    wallLines(scene, edge, lines, scene.byNight(rails), 0.5);
  }
}

export function drawColumns(scene: CityMapScene, columns: readonly Point[], z: number) {
  const lines = columns.map(({ x, y }): Line => [isoPoint(scene, x, y, z), isoPoint(scene, x, y, z + clearHeight)]);
  drawLines(scene, lines, shadeColor(scene.byNight(concrete), 0.7), 1.4);
}

/** Props that bear the formwork, along the two visible sides. */
function drawProps(scene: CityMapScene, [x0, y0, x1, y1]: Rect, z: number) {
  const count = Math.max(3, roundHalfUp(10 * (x1 - x0)));
  const places = Array.from({ length: count - 1 }, (_, i): Point[] => {
    const share = (i + 1) / count;
    return [
      { x: lerp(x0, x1, share), y: y1 - 0.03 },
      { x: x1 - 0.03, y: lerp(y0, y1, share) },
    ];
  }).flat();
  const lines = places.map(({ x, y }): Line => [isoPoint(scene, x, y, z), isoPoint(scene, x, y, z + clearHeight)]);
  drawLines(scene, lines, scene.byNight(props), 0.45);
}

/** A cage of bars for every column, and around it the formwork that climbs. */
function drawColumnFormwork(scene: CityMapScene, columns: readonly Point[], z: number, share: number) {
  const upTo = (height: number) =>
    columns.map(({ x, y }): Line => [isoPoint(scene, x, y, z), isoPoint(scene, x, y, z + height)]);
  drawLines(scene, upTo(storeyHeight + 0.8), scene.byNight(mesh), 0.55);
  drawLines(scene, upTo(clearHeight * share), scene.byNight(formwork), 2.2);
}

/** Boards that cover the deck from the left on. */
function drawDeckFormwork(scene: CityMapScene, [x0, y0, x1, y1]: Rect, z: number, share: number) {
  const color = scene.byNight(formwork);
  const end = lerp(x0, x1, share);
  isoBox(scene, [x0, y0, end, y1], z, 0.8, color, { tk: 1 });
  if (share >= 1 || !scene.zoomFineDetail) return;
  const joints: Line[] = [];
  for (let x = x0 + 0.06; x < end; x += 0.06) {
    joints.push([isoPoint(scene, x, y0, z + 0.8), isoPoint(scene, x, y1, z + 0.8)]);
  }
  drawLines(scene, joints, shadeColor(color, 0.75), 0.35);
}

/**
 * How a storey is made: formwork of the columns, columns, formwork of the deck, bars for the next columns, mesh, and
 * then concrete over all. `k` is its progress from 0 to 1, `z` the height of its floor.
 */
export function drawDeckWorks(scene: CityMapScene, rect: Rect, z: number, k: number, columns: readonly Point[]) {
  const [x0, y0, x1, y1] = rect;
  const deck = z + clearHeight;
  const spread = (from: number, length: number) => Math.min(1, (k - from) / length);

  if (scene.zoomFineDetail && k > 0.32) drawProps(scene, rect, z);
  if (k < 0.3) drawColumnFormwork(scene, columns, z, k / 0.3);
  else drawColumns(scene, columns, z);
  if (k > 0.45) drawDeckFormwork(scene, rect, deck, spread(0.45, 0.2));
  if (k > 0.66) {
    const [a, b, c, d] = insetRect(rect, 0.01);
    const bars = Math.max(4, roundHalfUp(18 * (x1 - x0)));
    drawMeshLines(scene, [a, b, lerp(a, c, spread(0.66, 0.18)), d], deck + 0.8, bars);
  }
  if (k > 0.86) {
    fillGround(scene, [x0, y0, lerp(x0, x1, spread(0.86, 0.14)), y1], scene.byNight(wetConcrete), deck + 0.85);
  }
  if (k > 0.6) drawRebarStarters(scene, columns, deck + 0.8);
}
