import type { Rect } from '../../common/canvas.ts';
import { glows } from '../../common/materials.ts';
import { pushItem } from '../kit/draw-list.ts';
import { drawLamp } from '../kit/figures/street-furniture.ts';
import { drawLightPool } from '../kit/light.ts';
import { waterColor } from '../kit/palette.ts';
import { blockPitch, isoPoint, roadWidth } from '../kit/projection.ts';
import type { CityMapScene, Run } from '../kit/scene.ts';
import { fillGround, fillPoly, groundQuad } from '../kit/shapes.ts';
import { inLakeBox } from '../layout/lake.ts';
import { isCityCell } from '../layout/outline.ts';

/** Pieces of ground in one colour, painted as one: no seam shows where they meet. */
function fillPieces(scene: CityMapScene, pieces: readonly Rect[], colour: string) {
  const { ctx } = scene;
  ctx.beginPath();
  for (const piece of pieces) {
    groundQuad(scene, piece).forEach(({ x, y }, i) => {
      if (i === 0) ctx.moveTo(x, y);
      else ctx.lineTo(x, y);
    });
    ctx.closePath();
  }
  ctx.fillStyle = colour;
  ctx.fill();
}

/** Every cell with a whole street around it, and a little more. */
function paving(scene: CityMapScene): Rect[] {
  const { minC, maxC, minR, maxR } = scene.cityBounds;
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
  const { ctx, palette } = scene;
  ctx.strokeStyle = palette.mark;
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

/** Everything that is paved, straight onto the canvas: the view calls this before any block. */
export function drawStreets(scene: CityMapScene) {
  const { palette, styleRow } = scene;
  fillPieces(scene, paving(scene), palette.asphalt);
  drawRingRoad(scene);
  const stretches = listStretches(scene);
  drawLaneDashes(scene, stretches);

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

/** The road around a round city. */
export function drawRingRoad(scene: CityMapScene) {
  const { ringRoad, palette, styleRow } = scene;
  if (!ringRoad) return;
  const { N, pt, stubs } = ringRoad;
  for (const [axis, at, from, to] of stubs) {
    if (to - from <= 0.05 || to - from >= 6) continue;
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
  fillPoly(scene, around(0), null, styleRow.median ? palette.grass2 : palette.mark, 1.2);
}

/** A lamp at every second crossing, with its light on the ground. */
export function pushStreetLamps(scene: CityMapScene) {
  const { minC, minR } = scene.cityBounds;
  const aside = roadWidth / 2 + 0.06;
  for (const [i, line] of scene.streetLinesX.entries()) {
    for (const [j, other] of scene.streetLinesY.entries()) {
      const [x, y] = [line + aside, other + aside];
      if ((i + j) % 2 === 1 || !isCityCell(scene, minC + i, minR + j) || inLakeBox(scene, x, y)) continue;
      pushItem(scene, x + y, () => {
        if (scene.dark) drawLightPool(scene, isoPoint(scene, x, y), 9, 4.5, glows.lamp);
        drawLamp(scene, x, y, 16, -1);
      });
    }
  }
}
