import { seededHash } from '../../../base/hash.ts';
import { mod } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { drawWaterBird } from '../kit/figures/animals.ts';
import { isoPoint } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillPoly } from '../kit/shapes.ts';
import { onLakeRoad } from '../layout/lake.ts';
import { type Islet, isletOf, keepWithin } from '../layout/lake-places.ts';

/** By night as well: the boat is small, and the lake is dark. */
const hull = '#c9c2b5';
export const mastColor: Pair = ['#6b5a48', '#8a8074'];

/** Whoever comes upon the islet goes round it. */
function keepOff({ x, y, rx, ry }: Islet, place: Point): Point {
  const [dx, dy] = [(place.x - x) / rx, (place.y - y) / ry];
  const distance = Math.hypot(dx, dy);
  const free = 1.15;
  if (distance >= free || distance === 0) return place;
  return { x: x + (dx / distance) * free * rx, y: y + (dy / distance) * free * ry };
}

/** Share of the way to the shore to which things swim, and the part of it that they use only beside an islet. */
const openWater = 0.8;
const channel = 0.84;

/** Everything that moves on open water. */
export function drawLakeLife(scene: CityMapScene, clock: number) {
  if (scene.snowy()) return;
  const shore = scene.lakeOutline(1);
  const { cx, cy, hx, hy } = scene.lakeBox;
  const islet = isletOf(scene);
  /** The place at shares of the half sizes, or where the water ends on the way there. */
  const placeAt = (a: number, b: number) => {
    const place = keepWithin(scene, shore, { x: cx + a * hx, y: cy + b * hy }, openWater);
    return islet ? keepWithin(scene, shore, keepOff(islet, place), channel) : place;
  };
  if (!scene.reducedMotion) drawRipples(scene, clock, placeAt);
  swimBirds(scene, clock, placeAt);
  sailLakeBoat(scene, clock, placeAt);
}

type PlaceAt = (a: number, b: number) => Point;

function drawRipples(scene: CityMapScene, clock: number, placeAt: PlaceAt) {
  const { ctx } = scene;
  const color = scene.byNight(townColors.ripple);
  for (let i = 0; i < 9; i++) {
    const angle = 7 * seededHash(i, 50);
    const radius = 0.2 + 0.55 * seededHash(i, 51);
    const { x, y } = placeAt(Math.cos(angle) * radius, Math.sin(angle) * radius);
    if (onLakeRoad(scene, x, y)) continue;
    const place = isoPoint(scene, x, y);
    ctx.globalAlpha = Math.sin(mod(clock / 2600 + seededHash(i, 52), 1) * Math.PI);
    drawLine(scene, { x: place.x - 6, y: place.y }, { x: place.x + 6, y: place.y }, color, 1);
  }
  ctx.globalAlpha = 1;
}

/** They vanish while they pass under a bridge; of a row of ducklings those behind the first that does so as well. */
function swimBirds(scene: CityMapScene, clock: number, placeAt: PlaceAt) {
  for (const { r, a, v, q } of scene.lakeSwimmers) {
    const angle = scene.reducedMotion ? a : a + (clock / 1000) * v;
    const way = Math.sign(v);
    const onRound = (at: number) => placeAt(Math.cos(at) * r * 0.8, Math.sin(at) * r * 0.8);
    const here = onRound(angle);
    if (onLakeRoad(scene, here.x, here.y)) continue;
    const ahead = onRound(angle + 0.05 * way);
    const facing = ahead.x - ahead.y < here.x - here.y ? -1 : 1;
    drawWaterBird(scene, isoPoint(scene, here.x, here.y), facing, q, clock / 500 + a, 0.9);
    if (q !== 2) continue;
    for (const k of [1, 2, 3]) {
      const { x, y } = onRound(angle - way * (0.09 + 0.07 * k));
      if (onLakeRoad(scene, x, y)) break;
      drawWaterBird(scene, isoPoint(scene, x, y), facing, 3, clock / 300 + k, 0.5);
    }
  }
}

function sailLakeBoat(scene: CityMapScene, clock: number, placeAt: PlaceAt) {
  const angle = scene.reducedMotion ? 1 : clock / 9000;
  const { x, y } = placeAt(0.45 * Math.cos(angle), 0.25 * Math.sin(1.3 * angle));
  if (onLakeRoad(scene, x, y)) return;
  const place = isoPoint(scene, x, y);
  const at = (dx: number, dy: number) => ({ x: place.x + dx, y: place.y + dy });
  fillPoly(scene, [at(-7, -2), at(7, -2), at(4, 1.5), at(-4, 1.5)], hull);
  fillPoly(scene, [at(0, -16), at(0, -3), at(7, -4)], scene.palette.accent);
  drawLine(scene, at(0, -17), at(0, -2), scene.byNight(mastColor), 0.8);
}
