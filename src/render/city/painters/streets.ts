import type { Rect } from '../../common/canvas.ts';
import { glows } from '../../common/town-colors.ts';
import { pushItem } from '../kit/draw-list.ts';
import { drawLamp } from '../kit/figures/street-furniture.ts';
import { drawLightPool, fillLight } from '../kit/light.ts';
import { laneColor, waterColor } from '../kit/palette.ts';
import { blockPitch, isoPoint, roadWidth, tileWidth } from '../kit/projection.ts';
import type { CityMapScene, Run } from '../kit/scene.ts';
import { fillGround, fillPoly, groundQuad } from '../kit/shapes.ts';
import { inLakeBox } from '../layout/lake.ts';
import { isCityCell } from '../layout/outline.ts';

function tracePieces(scene: CityMapScene, pieces: readonly Rect[]) {
  const { ctx } = scene;
  ctx.beginPath();
  for (const piece of pieces) {
    groundQuad(scene, piece).forEach(({ x, y }, i) => {
      if (i === 0) ctx.moveTo(x, y);
      else ctx.lineTo(x, y);
    });
    ctx.closePath();
  }
}

/** Pieces of ground in one colour, painted as one: no seam shows where they meet. */
function fillPieces(scene: CityMapScene, pieces: readonly Rect[], color: string) {
  tracePieces(scene, pieces);
  scene.ctx.fillStyle = color;
  scene.ctx.fill();
}

/** Every cell between these with a whole street around it, and a little more. */
function paving(scene: CityMapScene, { minC, maxC, minR, maxR }: Cells): Rect[] {
  const around = roadWidth + 0.01;
  const pieces: Rect[] = [];
  for (let r = minR; r <= maxR; r++) {
    for (let c = minC; c <= maxC; c++) {
      const [x, y] = [c * blockPitch, r * blockPitch];
      if (isCityCell(scene, c, r)) pieces.push([x - around, y - around, x + 1 + around, y + 1 + around]);
    }
  }
  return pieces;
}
type Cells = Pick<CityMapScene['cityBounds'], 'minC' | 'maxC' | 'minR' | 'maxR'>;

/** A street from one crossing to the next: its middle, and how far it reaches. */
interface Stretch extends Run {
  alongX: boolean;
  line: number;
  /** Place of the street among those that run the same way. */
  street: number;
}

/** Whatever is painted along a street ends at the crossings. */
function listStretches({ streetLinesX, streetRunsX, streetLinesY, streetRunsY }: CityMapScene): Stretch[] {
  const between = (alongX: boolean, lines: readonly number[], runs: readonly Run[][]) =>
    lines.flatMap((line, street) =>
      (runs[street] ?? []).flatMap(({ lo, hi }) =>
        Array.from({ length: Math.round((hi - lo) / blockPitch) }, (_, i) => {
          const start = lo + i * blockPitch + roadWidth / 2;
          return { alongX, line, street, lo: start, hi: start + 1 };
        }),
      ),
    );
  return [...between(false, streetLinesX, streetRunsX), ...between(true, streetLinesY, streetRunsY)];
}

/** Part of a street, between two distances from its middle. */
const strip = ({ alongX, line, lo, hi }: Stretch, from: number, to: number): Rect =>
  alongX ? [lo, line + from, hi, line + to] : [line + from, lo, line + to, hi];

const dash = [5, 6];

function drawLaneDashes(scene: CityMapScene, stretches: readonly Stretch[]) {
  const { ctx } = scene;
  ctx.strokeStyle = laneColor(scene);
  ctx.lineWidth = 1;
  ctx.setLineDash(dash);
  for (const { alongX, line, lo, hi } of stretches) {
    const from = alongX ? isoPoint(scene, lo, line) : isoPoint(scene, line, lo);
    const to = alongX ? isoPoint(scene, hi, line) : isoPoint(scene, line, hi);
    // All dashes of a city in one path would take the browser twice as long.
    ctx.beginPath();
    ctx.moveTo(from.x, from.y);
    ctx.lineTo(to.x, to.y);
    ctx.stroke();
  }
  ctx.setLineDash([]);
}

/** What grows or flows along the streets of some regions. */
function drawBeds(scene: CityMapScene, stretches: readonly Stretch[]) {
  const { palette, styleRow } = scene;
  if (styleRow.median) {
    const planted = stretches.filter(({ street }) => street % 2 === 0);
    const beds = planted.map((stretch) => strip(stretch, -0.03, 0.03));
    fillPieces(scene, beds, palette.grass2);
  }
  if (styleRow.aryk) {
    const watered = stretches.filter(({ alongX, street }) => !alongX && street % 2 === 1);
    const ditches = watered.flatMap((stretch) => [-0.15, 0.15].map((at) => strip(stretch, at - 0.012, at + 0.012)));
    fillPieces(scene, ditches, scene.snowy() ? palette.walk : waterColor(scene));
  }
}

/** Everything that is paved, in steps and straight onto the canvas: the view takes them before any block. */
export function drawStreets(scene: CityMapScene): (() => void)[] {
  const stretches = listStretches(scene);
  const half = Math.ceil(stretches.length / 2);
  return [
    () => {
      fillPieces(scene, paving(scene, scene.cityBounds), scene.palette.asphalt);
      drawRingRoad(scene);
    },
    () => drawLaneDashes(scene, stretches.slice(0, half)),
    () => drawLaneDashes(scene, stretches.slice(half)),
    () => drawBeds(scene, stretches),
  ];
}

/** The road around a round city. */
function drawRingRoad(scene: CityMapScene) {
  const { ringRoad, palette, styleRow } = scene;
  if (!ringRoad) return;
  const { N, pt, stubs } = ringRoad;
  for (const [axis, at, from, to] of stubs) {
    if (to - from <= 0.05) continue;
    const [left, right] = [at - roadWidth / 2, at + roadWidth / 2];
    fillGround(scene, axis === 'x' ? [left, from, right, to] : [from, left, to, right], palette.asphalt);
  }

  const around = (offset: number) =>
    Array.from({ length: N + 1 }, (_, i) => {
      const { x, y } = pt(i % N, offset);
      return isoPoint(scene, x, y);
    });
  const half = 0.62 * roadWidth;
  fillPoly(scene, [...around(half), ...around(-half).reverse()], palette.asphalt);
  fillPoly(scene, around(0), null, styleRow.median ? palette.grass2 : laneColor(scene), 1.2);
}

/** From the middle of a street to its lamps. */
const aside = roadWidth / 2 + 0.06;

/** A lamp at every second crossing. */
function lampPlaces(scene: CityMapScene): [x: number, y: number][] {
  const { minC, minR } = scene.cityBounds;
  const places: [number, number][] = [];
  for (const [i, line] of scene.streetLinesX.entries()) {
    for (const [j, other] of scene.streetLinesY.entries()) {
      const [x, y] = [line + aside, other + aside];
      if ((i + j) % 2 === 0 && isCityCell(scene, minC + i, minR + j) && !inLakeBox(scene, x, y)) places.push([x, y]);
    }
  }
  return places;
}

/** On the street around a lamp. Blocks are painted over it: only the streets keep this light. */
function lightCrossing(scene: CityMapScene, [x, y]: readonly [x: number, y: number]) {
  const { ctx } = scene;
  const [c, r] = [Math.floor(x / blockPitch), Math.floor(y / blockPitch)];
  const paved = paving(scene, { minC: c - 1, maxC: c, minR: r - 1, maxR: r });
  ctx.save();
  if (paved.length < 4) {
    // At the edge of the city no block hides what falls beside the street.
    tracePieces(scene, paved);
    ctx.clip();
  }
  fillLight(scene, isoPoint(scene, x - aside, y - aside), 36, 18, glows.crossing);
  ctx.restore();
}

/** By night, a few crossings a step: light that fades takes long to paint. */
export function lightStreets(scene: CityMapScene): (() => void)[] {
  if (!scene.dark) return [];
  const places = lampPlaces(scene);
  const share = Math.ceil(places.length / 4);
  return [0, 1, 2, 3].map((i) => () => {
    for (const place of places.slice(i * share, (i + 1) * share)) lightCrossing(scene, place);
  });
}

const lampHeight = 16;

/** Steps along both kerbs, the least first. */
const lampSteps: readonly (readonly [dx: number, dy: number])[] = [
  [0, 0],
  ...Array.from({ length: 18 }, (_, i) => 0.05 * (i + 1)).flatMap((way) => [
    [way, -0.05] as const,
    [-0.05, way] as const,
  ]),
];

/** Whether leaves cover more than a third of a lamp at this place. */
function isInTree(scene: CityMapScene, crowns: readonly Rect[], x: number, y: number): boolean {
  const foot = isoPoint(scene, x, y);
  return crowns.some(([left, top, right, bottom]) => {
    const covered = Math.min(foot.y, bottom) - Math.max(foot.y - lampHeight, top);
    return foot.x > left && foot.x < right && covered > lampHeight / 3;
  });
}

/** The screen is cut into columns as wide as the way that a lamp may move to either side. */
const columnOf = (left: number) => Math.floor(left / (tileWidth / 2));

/** Call it when the blocks have queued their trees: a lamp steps out of the tree at its corner. */
export function pushStreetLamps(scene: CityMapScene) {
  const columns = new Map<number, Rect[]>();
  for (const { crown } of scene.drawList) {
    if (!crown) continue;
    const column = columns.get(columnOf(crown[0]));
    if (column) column.push(crown);
    else columns.set(columnOf(crown[0]), [crown]);
  }
  for (const corner of lampPlaces(scene)) {
    const middle = columnOf(isoPoint(scene, ...corner).x);
    const near = [-2, -1, 0, 1].flatMap((i) => columns.get(middle + i) ?? []);
    const free = lampSteps.find(([dx, dy]) => !isInTree(scene, near, corner[0] + dx, corner[1] + dy));
    const [dx, dy] = free ?? [0, 0];
    const [x, y] = [corner[0] + dx, corner[1] + dy];
    pushItem(scene, x + y, () => {
      if (scene.dark) drawLightPool(scene, isoPoint(scene, x, y), 9, 4.5, glows.lamp);
      drawLamp(scene, x, y, lampHeight, -1);
    });
  }
}
