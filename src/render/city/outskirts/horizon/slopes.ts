/*
 * Paints the surface of one range, working from the crest samples that a View holds for its
 * window. drawSlopes sets the order: lit faces, then skirt, rock layers, fields and snow, then the
 * shaded faces over all of these, and streaks last. drawForest is a separate entry that plants
 * trees on the same samples. Patterns and random draws hang on the sample number g, which counts
 * along the whole range, so they stay in place when the window starts elsewhere. No clip is set
 * here, though the snow reaches far above the crest: the caller has to clip to the outline before
 * drawSlopes.
 */
import { blendColor, shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { clamp } from '../../../../base/numbers.ts';
import type { Point } from '../../../common/canvas.ts';
import { mountainColors, skyColors } from '../../kit/country-colors.ts';
import { drawStrokes, fillRounds, fillShapes, type Round, type Shape, type Stroke } from '../../kit/figures/strokes.ts';
import { drawLines, fillPoly } from '../../kit/shapes.ts';
import type { Country, RidgeSample } from '../country.ts';
import { between, footOf, lineAt, onSlope, raised, type View } from './view.ts';

const flat = (points: readonly Point[]): Shape => points.flatMap(({ x, y }) => [x, y]);

/** Every peak has a lit side and a shaded one. On bare hills they run down to the land. */
function facesOf({ country, layer, ridge }: View) {
  const { sh, forest, patch } = layer.ly;
  // Snow counts a hill with fields as bare too, because drawSlopes then leaves the fields out.
  const isBareHill = sh === 'round' && !forest && (!patch || country.scene.snowy());
  // On a bare hill the given height is ignored: the face ends at 0.3 of the slope, near the foot.
  // Elsewhere it ends straight below the crest.
  const down = (sample: RidgeSample, height: number) =>
    isBareHill ? onSlope(layer, sample, 0.3) : raised(sample, height);
  // Keyed by the number of the peak. The values first, apex and last are places in the window, not
  // sample numbers. The count can be smaller than their span, since a higher peak may take over
  // some samples in between.
  const sides = new Map<number, { first: number; apex: number; last: number; count: number }>();
  ridge.forEach(({ who, h }, i) => {
    // Here the crest is only the low floor between peaks, which has no sides.
    if (who < 0) return;
    const side = sides.get(who);
    if (!side) sides.set(who, { first: i, apex: i, last: i, count: 1 });
    else {
      side.last = i;
      side.count++;
      if (h > (ridge[side.apex] as RidgeSample).h) side.apex = i;
    }
  });

  const lit: Shape[] = [];
  const shaded: Shape[] = [];
  const at = (i: number) => ridge[clamp(i, 0, ridge.length - 1)] as RidgeSample;
  const crest = (from: number, to: number) => lineAt(ridge.slice(from, to + 1), ({ h }) => h);
  for (const { first, apex, last, count } of sides.values()) {
    if (count < 3) continue;
    const [top, end] = [at(apex).h, at(last).h];
    if (last > apex + 1) {
      const inner = at(apex + Math.round(0.3 * (last - apex)));
      // The face follows the crest down from the top and closes through one point below it. With
      // apex 10, last 20, top 100 and end 40, that point lies under sample 13 at a height of 24 +
      // 9 = 33.
      shaded.push(flat([...crest(apex, last), down(inner, 0.6 * end + 0.15 * (top - end))]));
    }
    if (apex > first + 2 && top > 30) {
      // The light covers only the upper part of the left side: with first 0 and apex 20 it starts
      // at sample 11.
      const outer = Math.max(first, apex - Math.round(0.45 * (apex - first)));
      lit.push(flat([...crest(outer, apex), down(at(apex - 1), 0.35 * top)]));
    }
  }
  return { lit, shaded };
}

function drawSkirt({ country: { scene }, ridge, hazed }: View, color: string) {
  // The upper edge waves between 56 and 84 pixels but stops at the crest where that is lower.
  const upper = lineAt(ridge, ({ h, g }) => Math.min(h, 70 + 14 * Math.sin(0.5 * g)));
  fillPoly(scene, between(upper, footOf(ridge)), hazed(color));
}

/** Layers of rock. */
function drawStrata({ country: { scene }, layer: { ly }, ridge, hazed }: View) {
  const draw = (levels: readonly number[], color: string, width: number) => {
    // The levels are flat heights scaled to the range: at a greatest height of 130, a level of 0.3
    // lies 36 pixels up.
    const lines = levels.map((t) => lineAt(ridge, () => t * 120 * (ly.h[1] / 130)));
    drawLines(scene, lines, hazed(color), width);
  };
  draw([0.3, 0.55, 0.8], mountainColors.strata, 3);
  draw([0.42, 0.68], '#9a5030', 1.5);
}

const patchColors = {
  fields: ['#b8b070', '#7f9a4a', mountainColors.thirdField, '#93a85a'],
  meadow: [...mountainColors.meadows, '#a3c97a', '#7fb565'],
  walls: [...mountainColors.meadows, '#a3c97a', '#7fb565'],
};

/** Fields on the slopes, and the hedges or walls between them. */
function drawPatches({ country: { scene }, layer, ridge, first, hazed }: View, patch: keyof typeof patchColors) {
  const { ctx } = scene;
  const slopeLine = (strip: readonly RidgeSample[], t: number) => strip.map((sample) => onSlope(layer, sample, t));
  patchColors[patch].forEach((color, i) => {
    // Bands are numbered along the whole range, while the ridge begins at sample number `first`.
    // With first 100, a band from 95 to 110 becomes the slice from 0 to 11, which holds samples
    // 100 to 110.
    const strips = layer.bands
      .filter(({ a, b, k }) => k % 4 === i && b > first && a < first + ridge.length - 1)
      .map(({ a, b, t0, t1 }) => {
        const strip = ridge.slice(Math.max(0, a - first), b - first + 1);
        // The value t1 is at least 0.25 above t0, so its line is the upper edge.
        return flat(between(slopeLine(strip, t1), slopeLine(strip, t0)));
      });
    if (strips.length > 0) fillShapes(ctx, strips, hazed(color));
  });

  const along = [0.2, 0.42, 0.66].map((t) => slopeLine(ridge, t));
  const uphill = ridge
    .filter(({ g }) => g % 11 === 3)
    .map((sample) => [onSlope(layer, sample, 0), onSlope(layer, sample, 0.8)]);
  // The dash pattern stays on the canvas until it is set again, hence the reset after drawing.
  if (patch === 'walls') ctx.setLineDash([2, 1.5]);
  const [color, width] = patch === 'fields' ? ['#4f6a35', 1] : ['#a5a39a', 1.4];
  drawLines(scene, [...along, ...uphill], hazed(color), width);
  ctx.setLineDash([]);
}

/** Winter snow lies lower than what stays on the peaks all year. */
function snowFactor({ scene }: Country): number {
  // Lying snow is asked first and so wins over the season. A smaller factor lowers the snow line:
  // a line at 112 comes down to 78 under snow and goes up to 121 in summer.
  if (scene.snowy()) return 0.7;
  if (scene.season === 'winter') return 0.85;
  return scene.season === 'summer' ? 1.08 : 1;
}

const snowOf = ({ country: { scene }, layer: { ly } }: View, haze: number) =>
  blendColor(scene.dark ? '#b7c1cb' : mountainColors.snow, scene.byNight(skyColors.haze), haze * ly.haze);

function drawSnowCap(view: View) {
  const { country, layer, ridge } = view;
  const { ly, li, top } = layer;
  const share = ly.snow ?? 0.86;
  // A single mountain measures its line from the highest crest it really has, and the season does
  // not move it. Other ranges use the upper limit of their heights.
  const line = ly.single ? top * share : ly.h[1] * share * snowFactor(country);
  // A positive value pulls the edge down into the slope, a negative one lifts it. On a single
  // mountain g = 2 gives 24 + 9.9, so a tongue of snow hangs 34 pixels below the line.
  const jag = ({ g }: RidgeSample) =>
    ly.single
      ? (g % 6 < 3 ? 1 : -1) * (6 + 9 * (g % 4)) + 10 * Math.sin(0.7 * g)
      : 7 * Math.sin(1.3 * g + li) + 4 * Math.sin(3.1 * g) - (g % 5 === 0 ? 9 : 0);
  const edge = lineAt(ridge, (sample) => line - jag(sample));
  // The window must hold at least one sample, or there are no ends to read.
  const [left, right] = [edge[0] as Point, edge.at(-1) as Point];
  const cap = [...edge, { x: right.x, y: right.y - 2000 }, { x: left.x, y: left.y - 2000 }];
  fillPoly(country.scene, cap, snowOf(view, 0.45));
}

function drawStreaks({ country, ridge }: View, color: string) {
  // Above a height of 60 a streak is longer than 15 pixels: it starts 6 below the crest and ends
  // at 0.65 of the height.
  const streaks = ridge
    .filter(({ g, h }) => g % 5 === 4 && h > 60)
    .map(({ g, h, bx, by }): Stroke => [bx, by - h + 6, bx + 2 + (g % 3), by - 0.65 * h]);
  drawStrokes(country.scene.ctx, streaks, color, 1);
}

const treeColors = {
  mixed: mountainColors.mixedTrees,
  jungle: mountainColors.jungle,
  cedar: '#244f3f',
  spruce: '#21452f',
  tuft: '#21452f',
};

/** How many of the trees have round crowns; all others are conifers. */
const roundShare = { mixed: 0.45, jungle: 1, cedar: 0.2, spruce: 0, tuft: 1 };

/** Trees along the crest and down the slopes; pillars of rock have them only on their tops and around their feet. */
export function drawForest(view: View, forest: keyof typeof treeColors) {
  const { country, layer, ridge, hazed } = view;
  const { ctx, citySeed } = country.scene;
  const { ly, li } = layer;
  const conifers: Shape[] = [];
  const tips: Shape[] = [];
  const crowns: Round[] = [];
  const leaves: Round[] = [];
  const plant = (x: number, y: number, s: number, r: number) => {
    // The same draw picks the shape and, below 0.2 in mixed woods, adds a lighter patch to the
    // crown.
    if (r < roundShare[forest]) {
      crowns.push([x, y - 0.6 * s, 0.8 * s]);
      if (forest === 'mixed' && r < 0.2) leaves.push([x - 0.2 * s, y - 0.8 * s, 0.4 * s]);
      return;
    }
    conifers.push([x, y - 2.2 * s, x + 0.62 * s, y + 0.5, x - 0.62 * s, y + 0.5]);
    tips.push([x, y - 2.2 * s, x + 0.3 * s, y - 1.2 * s, x - 0.3 * s, y - 1.2 * s]);
  };

  // Haze makes trees smaller: 9 without any, 4 at full haze.
  const size = 4 + 5 * (1 - ly.haze);
  for (const sample of ridge) {
    const { g, h, bx, by } = sample;
    const r = seededHash(citySeed + 13 * li, g);
    if (forest !== 'tuft' || g % 2 === 0) plant(bx, by - h + 2, size * (0.75 + 0.5 * r), r);
    for (const j of [0, 1]) {
      // For draws from 0 to 1 this runs from -0.6 to 0.9. A negative value plants at the feet, a
      // positive one at that share of the height below the crest.
      const u = 1.5 * seededHash(citySeed + li, 3 * g + j) - 0.6;
      const x = bx + 6 * (seededHash(citySeed, 7 * g + j) - 0.5);
      const s = size * (0.7 + 0.4 * seededHash(citySeed, 5 * g + j));
      if (u < 0) {
        // With the height set to 0 the place stays on the ground: u = -0.6 gives 0.04, close to
        // the foot, and u near 0 lies under the crest.
        const foot = onSlope(layer, { ...sample, h: 0 }, 1 + 1.6 * u);
        plant(foot.x + x - bx, foot.y, s, r);
      } else if (forest !== 'tuft') plant(x, by - u * h, s, r);
    }
  }

  // Trees of one shape are gathered first and filled together. Snow tips come last so that they
  // lie on the conifers.
  const color = hazed(treeColors[forest], 0.9);
  fillShapes(ctx, conifers, color);
  fillRounds(ctx, crowns, color);
  if (leaves.length > 0) fillRounds(ctx, leaves, hazed(mountainColors.leaves));
  if (country.scene.snowy()) fillShapes(ctx, tips, country.scene.dark ? hazed('#e8eef2') : snowOf(view, 1));
}

/** The slopes, from the rock outwards. All of it stays inside the outline; only trees and mist rise above. */
export function drawSlopes(view: View) {
  const { country, layer, hazed, ground } = view;
  const { ly } = layer;
  const { scene } = country;
  const { lit, shaded } = facesOf(view);
  fillShapes(scene.ctx, lit, hazed(shadeColor(ground, 1.14)));
  if (ly.skirt && !scene.snowy()) drawSkirt(view, ly.skirt);
  if (ly.strata) drawStrata(view);
  if (ly.patch && !scene.snowy()) drawPatches(view, ly.patch);
  if (ly.snow || (ly.rock && scene.snowy())) drawSnowCap(view);
  // The shade is half transparent, so fields and snow show through it. The alpha must go back to
  // 1, or the streaks and later drawing would be faint too.
  scene.ctx.globalAlpha = 0.42;
  fillShapes(scene.ctx, shaded, hazed(shadeColor(ground, 0.6)));
  scene.ctx.globalAlpha = 1;
  if (ly.streak || ly.sh === 'alps') drawStreaks(view, hazed(shadeColor(ly.col, 0.74)));
}
