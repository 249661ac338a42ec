import { cycle } from '../../../base/lookup.ts';
import { clamp01, mod } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import {
  addRound,
  drawStrokes,
  fillBlock,
  fillRounds,
  fillShapes,
  type Round,
  type Stroke,
} from '../kit/figures/strokes.ts';
import { autumnLeaves } from '../kit/figures/trees.ts';
import { nightShade } from '../kit/palette.ts';
import { isoPoint, mapHeight, mapWidth } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';

// Leaves, rain and snow fall before the picture and fill it at any zoom: the caller aims the canvas at the frame of
// 760 × 580. Clouds, plane and birds hang over the city: there it is aimed at the map. Times in milliseconds.

/** What falls now, and how many pieces of it. */
export function precipitation(scene: CityMapScene): { kind: 'rain' | 'snow'; count: number } | null {
  const { season, styleRow, reducedMotion } = scene;
  if (reducedMotion) return null;
  if (scene.snowy()) return { kind: 'snow', count: scene.weatherParticles.length };
  const isWet = season === 'spring' || styleRow.rain || (season === 'winter' && styleRow.warm);
  if (!isWet) return null;
  return { kind: 'rain', count: styleRow.rain && season !== 'summer' ? 100 : 60 };
}

/** Pixels around the picture where a leaf comes and goes unseen. */
const margin = 8;

/** Both ways lead across the picture, as they do on the ground, and what leaves it comes back on the other side. */
function leafPlace(x: number, y: number, z: number): Point {
  const [width, height] = [mapWidth + 2 * margin, mapHeight + 2 * margin];
  return { x: mod((x - y) * width, width) - margin, y: mod((x + y) * height - z, height) - margin };
}

export function drawFallingLeaves(scene: CityMapScene, clock: number, elapsed: number) {
  if (scene.reducedMotion) return;
  const { ctx, windStrength, season } = scene;
  const seconds = elapsed / 1000;
  const isHidden = scene.snowy();
  for (const leaf of scene.driftLeaves) {
    leaf.x = mod(leaf.x + seconds * 0.05 * leaf.v * windStrength, 1);
    leaf.y = mod(leaf.y + seconds * 0.012 * Math.sin(clock / 900 + 5 * leaf.v), 1);
    if (isHidden) continue;
    const { x, y } = leafPlace(leaf.x, leaf.y, leaf.z + 6 * Math.sin(clock / 400 + 9 * leaf.v));
    const color = season === 'autumn' ? cycle(autumnLeaves, Math.floor(10 * leaf.v)) : leaf.c;
    ctx.save();
    ctx.translate(x, y);
    ctx.rotate(clock / (300 + 200 * leaf.v) + 3 * leaf.v);
    fillBlock(ctx, -2, -1, 4, 2, nightShade(scene, color));
    ctx.restore();
  }
}

const planeShadow: Pair = ['rgba(48,58,84,0.14)', 'rgba(6,9,22,0.24)'];
const planeBody: Pair = ['#ffffff', '#a8b2c6'];
const contrail: Pair = ['255,255,255', '190,204,232'];
const planeHeight = 190;

/** Seen from above, nose to the right. */
function drawPlane(scene: CityMapScene, { x, y }: Point, turn: number) {
  const { ctx, byNight, palette } = scene;
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn);
  ctx.scale(1.7, 1.7);
  ctx.strokeStyle = 'rgba(0,0,0,0.25)';
  ctx.lineWidth = 0.6;
  const white = byNight(planeBody);
  fillShapes(ctx, [[-2, 0, -7, -11, -3, -11, 4, 0, -3, 11, -7, 11]], white);
  ctx.stroke();
  fillRounds(ctx, [[0, 0, 13, 2.6]], white);
  ctx.stroke();
  fillShapes(ctx, [[-10, 0, -14, -5, -11.5, -5, -8, 0]], white);
  ctx.stroke();
  fillBlock(ctx, -13, -1, 3, 2, palette.accent);
  ctx.restore();
}

/** Every 26 seconds one crosses the city, and is gone for more than half of the time. */
function flyPlane(scene: CityMapScene, clock: number, span: number) {
  const way = 2.2 * mod(clock / 26_000, 1);
  if (way >= 1) return;
  const { ctx, cityBounds, byNight } = scene;
  const [x, y] = [cityBounds.minX - 3 + way * span, cityBounds.minY + 2 + 3 * way];
  const below = isoPoint(scene, x, y);
  fillRounds(ctx, [[below.x, below.y, 14, 5, 0.46]], byNight(planeShadow));

  const above = isoPoint(scene, x, y, planeHeight);
  const start = isoPoint(scene, x - 3.2, y - (3.2 * 3) / span, planeHeight);
  const end = { x: above.x - 10, y: above.y - 5 };
  const fading = ctx.createLinearGradient(start.x, start.y, end.x, end.y);
  fading.addColorStop(0, `rgba(${byNight(contrail)},0)`);
  fading.addColorStop(1, `rgba(${byNight(contrail)},0.6)`);
  ctx.strokeStyle = fading;
  ctx.lineWidth = 2.5;
  ctx.beginPath();
  ctx.moveTo(start.x, start.y);
  ctx.lineTo(end.x, end.y);
  ctx.stroke();
  drawPlane(scene, above, Math.atan2(24 + 72 / span, 48));
}

const plumage: Pair = ['#4d5560', '#aab4c8'];
const birdSize = 1.25;

function drawBird({ ctx }: CityMapScene, { x, y }: Point, flap: number, color: string) {
  const k = birdSize;
  ctx.save();
  ctx.translate(x, y);
  ctx.beginPath();
  addRound(ctx, [0, 0, 2 * k, 0.8 * k, 0.45]);
  addRound(ctx, [-1.9 * k, -0.9 * k, 0.75 * k]);
  ctx.fillStyle = color;
  ctx.fill();
  ctx.beginPath();
  for (const side of [-1, 1]) {
    ctx.moveTo(-0.8 * k, -0.2 * k);
    ctx.quadraticCurveTo(2.4 * side * k, -(1.2 + 2.6 * flap) * k, 5.6 * side * k, -(4 * flap - 0.4) * k);
    ctx.quadraticCurveTo(2.6 * side * k, -(1.4 * flap - 0.6) * k, 0.8 * k, 0.3 * k);
    ctx.closePath();
  }
  ctx.fill();
  ctx.restore();
}

/** Seven birds in a V, against the way of the plane. */
function flyFlock(scene: CityMapScene, clock: number, span: number) {
  const way = 1.6 * mod((clock + 6000) / 17_000, 1);
  if (way >= 1) return;
  const { maxX, minY } = scene.cityBounds;
  const [x, y] = [maxX + 1 - way * (span - 2), minY + 6 - 2 * way];
  const color = scene.byNight(plumage);
  for (let j = 0; j < 7; j++) {
    const place = Math.ceil(j / 2);
    const aside = 0.3 * place * (j % 2 === 1 ? 1 : -1);
    drawBird(scene, isoPoint(scene, x + 0.35 * place, y + aside, 110), Math.sin(clock / 120 + 0.9 * j), color);
  }
}

export function drawPlaneAndBirds(scene: CityMapScene, clock: number) {
  if (scene.reducedMotion) return;
  const span = scene.cityBounds.maxX - scene.cityBounds.minX + 6;
  flyPlane(scene, clock, span);
  flyFlock(scene, clock, span);
}

const cloudHeight = 230;

/** Discs of a cloud of size 1. */
const cloudDiscs: readonly Round[] = [
  [-18, 2, 14],
  [0, -6, 18],
  [18, 0, 13],
  [6, 6, 12],
];

export function drawClouds(scene: CityMapScene, elapsed: number) {
  if (scene.reducedMotion) return;
  const { ctx, windStrength, byNight, viewTransform } = scene;
  const { minX, maxX, minY, maxY } = scene.cityBounds;
  const upperEdge = viewTransform ? -viewTransform[5] / viewTransform[3] : Number.NEGATIVE_INFINITY;
  for (const cloud of scene.driftClouds) {
    cloud.x = mod(cloud.x + (elapsed / 1000) * 0.006 * (0.6 + windStrength), 1);
    const { s } = cloud;
    const x = minX - 5 + cloud.x * (maxX - minX + 10);
    const y = minY + cloud.y * (maxY - minY);
    const above = isoPoint(scene, x, y, cloudHeight);
    // Where the cloud itself lies above the picture, its shadow would be a dark spot without a cause.
    ctx.globalAlpha = clamp01((above.y - upperEdge) / 40);
    fillRounds(ctx, [[above.x, above.y + cloudHeight, 46 * s, 18 * s]], byNight(townColors.cloudShadow));
    ctx.globalAlpha = 1;
    const discs = cloudDiscs.map(([dx, dy, r]): Round => [above.x + dx * s, above.y + dy * s, r * s]);
    fillRounds(ctx, discs, byNight(townColors.cloud));
  }
}

const raindrop: Pair = ['rgba(90,130,170,0.35)', 'rgba(160,190,220,0.45)'];
const snowflake: Pair = ['#ffffff', '#c8d4e6'];
const flakeRim: Pair = ['rgba(96,128,160,0.45)', 'rgba(6,9,22,0.2)'];
/** Pixels from which everything falls. */
const fallHeight = 160;
/** Pixels a second, for a piece of speed 1. */
const fallSpeeds = { rain: 260, snow: 26 };

export function drawRainSnow(scene: CityMapScene, clock: number, elapsed: number) {
  const falling = precipitation(scene);
  if (!falling) return;
  const { ctx, byNight } = scene;
  const isSnow = falling.kind === 'snow';
  const flakes: Round[] = [];
  const drops: Stroke[] = [];
  for (const piece of scene.weatherParticles.slice(0, falling.count)) {
    piece.z -= (elapsed / 1000) * piece.v * fallSpeeds[falling.kind];
    if (piece.z < 0) {
      piece.z += fallHeight;
      piece.x = mod(piece.x + 0.37, 1);
    }
    // Where it comes down may lie below the picture, so that the lower edge is as full as the upper one.
    const x = piece.x * mapWidth;
    const y = piece.y * (mapHeight + fallHeight) - piece.z;
    if (isSnow) {
      const sway = 0.15 * Math.sin(clock / 700 + 7 * piece.v);
      flakes.push([x + 48 * sway, y + 24 * sway, 1.1 + 0.7 * piece.v]);
    } else drops.push([x, y, x - 1.5 * (1 + piece.v), y + 6 * (1 + piece.v)]);
  }
  if (!isSnow) {
    drawStrokes(ctx, drops, byNight(raindrop), 1);
    return;
  }
  fillRounds(ctx, flakes, byNight(snowflake));
  // On white ground only their rims show them.
  ctx.strokeStyle = byNight(flakeRim);
  ctx.lineWidth = 0.5;
  ctx.stroke();
}
