import { seededHash } from '../../../../base/hash.ts';
import type { Point } from '../../../common/canvas.ts';
import { farmColors, landColors, snowyLand } from '../../kit/country-colors.ts';
import { drawStrokes, fillRounds, type Stroke } from '../../kit/figures/strokes.ts';
import { growBounds, isoPoint } from '../../kit/projection.ts';
import { drawLine, groundEllipse } from '../../kit/shapes.ts';
import { type Country, countryNight, type DesertCell, groundColor } from '../country.ts';
import { wateredReach } from '../ground.ts';

/** A field in the round, as far as the arm with the water reaches. */
function drawOasisField(country: Country, { x, y }: DesertCell) {
  const { scene } = country;
  const crop = groundColor(country, landColors.desertCircle, snowyLand.ground);
  groundEllipse(scene, x, y, wateredReach, wateredReach, crop);
  groundEllipse(scene, x, y, 0.42, 0.42, countryNight(country, landColors.desertCircleMiddle));
  const steel = countryNight(country, farmColors.steel);
  drawLine(scene, isoPoint(scene, x, y, 3), isoPoint(scene, x + wateredReach, y, 3), steel, 1.2);
}

/** A dune on the screen: the middle of its crest, half of its length, its height, and how far the right end drops. */
interface Dune extends Point {
  half: number;
  h: number;
  drop: number;
}

/** Between two arcs from end to end, bent up by shares of the height. */
function fillSickle(country: Country, { x, y, half, h, drop }: Dune, upper: number, lower: number, color: string) {
  const { ctx } = country.scene;
  ctx.beginPath();
  ctx.moveTo(x - half, y - drop);
  ctx.quadraticCurveTo(x - 0.2 * half, y - 2 * upper * h, x + half, y + drop);
  ctx.quadraticCurveTo(x + 0.15 * half, y - 2 * lower * h, x - half, y - drop);
  ctx.fillStyle = countryNight(country, color);
  ctx.fill();
}

/** The wind comes from the left: a long bright slope, a sharp crest, and a short slope in the shade. */
function drawDune(country: Country, dune: Dune) {
  const { x, y, half, h } = dune;
  growBounds(country.scene, x - half, y - h - 8, x + half, y + h + 8);
  fillSickle(country, dune, 0.1, -0.62, landColors.duneFoot);
  fillSickle(country, dune, 0.2, -0.34, landColors.duneShade);
  fillSickle(country, dune, 1, 0.16, landColors.dune);
}

/** Low bushes and stones, where the ground is firm. */
function drawScrub(country: Country, { x, y }: Point, s: number) {
  const { ctx } = country.scene;
  const places = [0, 1, 2, 3, 4].map(
    (i) => [x + 70 * (seededHash(s, i) - 0.5), y + 32 * (seededHash(s, i + 5) - 0.5)] as const,
  );
  growBounds(country.scene, x - 40, y - 22, x + 40, y + 20);
  fillRounds(
    ctx,
    places.map(([a, b]) => [a + 1, b + 0.6, 3.4, 1.3] as const),
    countryNight(country, landColors.duneShade),
  );
  const bushes = places.slice(0, 3).map(([a, b], i) => [a, b - 1.2, 2.6 + 0.5 * i, 1.7] as const);
  fillRounds(ctx, bushes, countryNight(country, landColors.scrub));
}

/** Ripples that the wind has drawn into level sand. */
function drawRipples(country: Country, { x, y }: Point, s: number) {
  const lines = [0, 1, 2, 3].map((i): Stroke => {
    const [left, length] = [x - 34 + 16 * seededHash(s, i), 26 + 30 * seededHash(s, i + 4)];
    const level = y - 10 + 6 * i;
    return [left, level, left + length / 2, level - 2.6, left + length, level];
  });
  drawStrokes(country.scene.ctx, lines, countryNight(country, '#d9c08e'), 1);
}

/** Great dunes lie together, with level land between them. */
function drawSand(country: Country, { x, y, s }: DesertCell) {
  const place = isoPoint(country.scene, x, y);
  const chance = (salt: number) => seededHash(s, salt);
  const sea = Math.sin(0.42 * x + 0.9 * Math.sin(0.3 * y)) + Math.sin(0.5 * y + 1.7 * Math.sin(0.21 * x));
  if (sea + 0.9 * chance(1) > 0.5) {
    const size = 0.55 + 0.35 * Math.max(0, sea) + 0.5 * chance(3) ** 2;
    drawDune(country, { ...place, half: 46 * size, h: 11 * size, drop: 5 * (chance(2) - 0.3) });
  } else if (chance(4) < 0.4) drawScrub(country, place, s);
  else if (chance(4) < 0.7) drawRipples(country, place, s);
}

/** A watered circle, or sand as the wind left it. */
export const drawDesertPlot = (country: Country, cell: DesertCell) =>
  (cell.pivot ? drawOasisField : drawSand)(country, cell);
