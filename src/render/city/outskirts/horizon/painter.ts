import { blendColor } from '../../../../base/colors.ts';
import type { Point, Rect } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { mountainColors, skyColors } from '../../kit/country-colors.ts';
import { fillRounds, type Round } from '../../kit/figures/strokes.ts';
import { isoPoint } from '../../kit/projection.ts';
import { fillDisc, fillEllipse, fillPoly } from '../../kit/shapes.ts';
import { type Country, type HorizonLayer, type RidgeSample, snowTint } from '../country.ts';
import { drawForest, drawSlopes } from './slopes.ts';
import { between, footOf, groundOf, hazeOf, lineAt, raised, type View } from './view.ts';

/** The sky above the farthest range, wide enough for every view. It turns to the colour of the land at their foot. */
export function drawBackdrop(country: Country) {
  const { scene, horizon, cx, cy } = country;
  const samples = horizon[0]?.samples;
  const [first, last] = [samples?.[0], samples?.at(-1)];
  const middle = samples?.[Math.floor(samples.length / 2)];
  if (!samples || !first || !last || !middle) return;
  const sky = scene.ctx.createLinearGradient(0, middle.by, 0, isoPoint(scene, cx, cy).y - 900);
  sky.addColorStop(0, scene.byNight(skyColors.sky));
  sky.addColorStop(1, blendColor(scene.palette.grass, snowTint(country), 0.62));
  const [left, right] = [first.bx - 3000, last.bx + 3000];
  const outline = [
    ...lineAt(samples, () => 0),
    { x: right, y: last.by },
    { x: right, y: last.by - 4000 },
    { x: left, y: first.by - 4000 },
    { x: left, y: first.by },
  ];
  fillPoly(scene, outline, sky);
}

/** The samples between two places on the screen, with two more on either side. */
function samplesBetween({ samples }: HorizonLayer, left: number, right: number): [number, RidgeSample[]] {
  const first = samples.findIndex(({ bx }) => bx >= left);
  const last = samples.findLastIndex(({ bx }) => bx <= right);
  if (first < 0 || last < 0) return [0, []];
  const start = Math.max(0, first - 2);
  return [start, samples.slice(start, last + 3)];
}

/** Along the foot. */
function drawMist({ country: { scene }, ridge }: View) {
  const upper = lineAt(ridge, ({ g }) => 26 + 8 * Math.sin(0.2 * g));
  const lower = lineAt(ridge, ({ g }) => -18 - 10 * Math.sin(0.13 * g + 1));
  fillPoly(scene, between(upper, lower), scene.byNight(skyColors.mist));
}

/** Crater and smoke of a volcano. */
function drawSmoke({ country: { scene }, hazed }: View, { x, y }: Point) {
  fillEllipse(scene, { x, y: y + 2 }, 16, 4, hazed(mountainColors.crater));
  const [alpha, fading] = scene.dark ? [0.32, 0.04] : [0.75, 0.09];
  for (let j = 0; j < 6; j++) {
    const puff = { x: x + 9 * j + 5 * Math.sin(j), y: y - 12 - 15 * j };
    fillDisc(scene, puff, 9 + 4 * j, `rgba(${scene.byNight(townColors.smoke)},${alpha - fading * j})`);
  }
}

/** Clouds around the waist of a single high mountain. */
function drawRingOfCloud({ country: { scene } }: View, { bx, by, h }: RidgeSample) {
  const clouds = [0, 1, 2, 3, 4, 5, 6].map((j): Round => {
    const [x, y] = [bx + 38 * (j - 3) + 10 * Math.sin(2.3 * j), by - 0.42 * h + 8 * Math.sin(1.7 * j)];
    return [x, y, 34 + 8 * (j % 3), 9];
  });
  fillRounds(scene.ctx, clouds, mountainColors.ringOfCloud);
}

/** Steps in which the nearest slopes run out into the land: pixels below their foot, and what shows of them. */
const runOut = [
  [4, 0.4],
  [9, 0.28],
  [15, 0.2],
  [22, 0.14],
  [30, 0.1],
] as const;

function softenFoot({ country: { scene }, ridge }: View, color: string) {
  const foot = footOf(ridge);
  for (const [down, alpha] of runOut) {
    const lower = foot.map(({ x, y }) => ({ x, y: y + down * (1 + 0.3 * Math.sin(0.07 * x)) }));
    scene.ctx.globalAlpha = alpha;
    fillPoly(scene, between(foot, lower), color);
  }
  scene.ctx.globalAlpha = 1;
}

/** One range of mountains, as far as it lies in this window of the map. */
export function drawHorizonLayer(country: Country, layer: HorizonLayer, [left, top, right, bottom]: Rect) {
  const { scene } = country;
  const { ly } = layer;
  const [first, ridge] = samplesBetween(layer, left, right);
  if (ridge.length < 3) return;
  // Smoke and treetops rise above the crest.
  if (ridge.every(({ by, h }) => by - h - 60 > bottom) || ridge.every(({ fy }) => fy < top)) return;

  const hazed = hazeOf(country, ly);
  const ground = groundOf(country, ly);
  const view: View = { country, layer, ridge, first, hazed, ground };
  const { ctx } = scene;
  ctx.save();
  const outline = between(
    lineAt(ridge, ({ h }) => h),
    footOf(ridge),
  );
  fillPoly(scene, outline, hazed(ground));
  ctx.clip();
  drawSlopes(view);
  ctx.restore();
  if (layer === country.horizon.at(-1)) softenFoot(view, hazed(ground));
  if (ly.forest) drawForest(view, ly.forest);
  if (ly.mist) drawMist(view);

  if (!ly.single) return;
  const apex = ridge.reduce((highest, sample) => (sample.h > highest.h ? sample : highest));
  if (ly.smoke) drawSmoke(view, raised(apex, apex.h));
  if (ly.sh === 'fuji' && !scene.dark) drawRingOfCloud(view, apex);
}
