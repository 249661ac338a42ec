/*
 * Paints the lakes and rivers of the countryside, in two ways. What lies flat, from the shore to
 * the reeds, goes onto the canvas at once, as nested fills that must run from the widest to the
 * narrowest. What stands on or by a lake is queued with a depth instead, to be painted later among
 * the other standing things. Shapes are worked out in ground units and turned into pixels by the
 * projection as the last step. Scatter comes from hashes of the lake or city seed, so a repeated
 * paint gives the same picture.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { weightedPick } from '../../../../base/random.ts';
import type { Point } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { landColors, snowyLand, watersideColors } from '../../kit/country-colors.ts';
import type { DrawItem } from '../../kit/draw-list.ts';
import { drawStrokes, type Stroke } from '../../kit/figures/strokes.ts';
import { drawTree } from '../../kit/figures/trees.ts';
import { growBounds, isoPoint } from '../../kit/projection.ts';
import { drawLine, fillGround, fillPoly, fillRect, groundEllipse } from '../../kit/shapes.ts';
import {
  type Country,
  type CountryLake,
  countryNight,
  groundColor,
  onAxis,
  type River,
  type TreeSpec,
} from '../country.ts';
import { cityAlong, outOfSight } from '../reach.ts';
import { drawHillMark } from './hilltop-marks.ts';
import { drawCountryTrees } from './trees.ts';

/** How far the shore lies out at an angle, as a factor on the radii of the lake. */
const lakeWobble = ({ ph }: CountryLake, angle: number) =>
  1 + 0.17 * Math.sin(2 * angle + ph) + 0.1 * Math.sin(3 * angle + 2 * ph) + 0.05 * Math.sin(5 * angle + 3 * ph);

/** A place by its angle and its share of the way from the middle to the shore. */
function placeInLake(lake: CountryLake, angle: number, share = 1): Point {
  // The three waves add up to 0.32 at most, so the shore stays between 0.68 and 1.32 of the radii.
  // The result is a place on the ground, not yet on the screen.
  const reach = lakeWobble(lake, angle) * share;
  return { x: lake.x + Math.cos(angle) * lake.rx * reach, y: lake.y + Math.sin(angle) * lake.ry * reach };
}

/** The shore on the screen, let out by `grow` units of the ground. */
function lakeOutline({ scene }: Country, lake: CountryLake, grow: number): Point[] {
  // One corner every 9 degrees; the last is at 351, so the first is not repeated.
  return Array.from({ length: 40 }, (_, i) => {
    const angle = (2 * Math.PI * i) / 40;
    const wobble = lakeWobble(lake, angle);
    // Added after the wobble, in ground units: the rim does not get wider where the lake bulges. A
    // negative `grow` draws the outline inwards.
    const [rx, ry] = [lake.rx * wobble + grow, lake.ry * wobble + grow];
    return isoPoint(scene, lake.x + Math.cos(angle) * rx, lake.y + Math.sin(angle) * ry);
  });
}

/** Two blades; the longer one leans by some pixels. */
const reedTuft = ({ x, y }: Point, lean: number): Stroke[] => [
  [x, y, x + lean, y - 5],
  [x + 1.5, y, x + 2.5, y - 4],
];

const drawReeds = (country: Country, tufts: readonly Stroke[]) =>
  drawStrokes(country.scene.ctx, tufts, countryNight(country, watersideColors.reed), 1);

/** Day colour of a shore where no snow lies. */
const shoreColor = ({ style }: Country, desert: string, usual: string) => (style.desert ? desert : usual);

/**
 * Each fill covers the middle of the one before, so just a ring of every earlier colour stays
 * visible. In any other order the wide rims would hide the water.
 */
export function drawCountryLake(country: Country, lake: CountryLake, water: string) {
  const { scene } = country;
  const { x, y, rx, ry, s } = lake;
  const snowy = scene.snowy();
  const { desertRim, desertShore, shore, island } = watersideColors;
  const fill = (grow: number, color: string) => fillPoly(scene, lakeOutline(country, lake, grow), color);
  fill(0.22, groundColor(country, shoreColor(country, desertRim, '#7fae5f'), snowyLand.ground));
  fill(0.1, snowy ? scene.byNight(snowyLand.shore) : countryNight(country, shoreColor(country, desertShore, shore)));
  fill(0, shadeColor(water, scene.dark ? 1.12 : 1.08));
  // The deep part shrinks by a share of the longer radius. With radii 2 and 1.5 that is 0.64, and
  // the short radius keeps at least 1.5 * 0.68 - 0.64 = 0.38. A lake with one radius below about
  // 0.47 of the other could turn its outline inside out here.
  fill(-0.32 * Math.max(rx, ry), shadeColor(water, 0.9));

  if (!snowy) {
    const ripples = Array.from({ length: 6 }, (_, i): Stroke => {
      // With hashes from 0 to 1 a middle lies at most 0.5 of `rx` and 0.4 of `ry` away, which is
      // 0.64 of the way out. The shore never comes nearer than 0.68, so the middles stay on the
      // water.
      const [a, b] = [seededHash(s, i + 60) - 0.5, seededHash(s, i + 70) - 0.5];
      const middle = isoPoint(scene, x + a * rx, y + 0.8 * b * ry);
      return [middle.x - 5, middle.y, middle.x + 5, middle.y];
    });
    drawStrokes(scene.ctx, ripples, scene.byNight(townColors.ripple), 1);
    const tufts = Array.from({ length: 26 }, (_, i) => {
      // Angles from 0.4 to 3 radians have a positive sine, so reeds grow along the shore of
      // greater y. The share of 0.97 puts their feet just inside the waterline.
      const place = placeInLake(lake, 0.4 + 2.6 * seededHash(s, i), 0.97);
      return reedTuft(isoPoint(scene, place.x, place.y), (i % 3) - 1);
    });
    drawReeds(country, tufts.flat());
  }
  if (lake.isle) {
    groundEllipse(scene, x + 0.1, y - 0.05, 0.32, 0.24, groundColor(country, island, snowyLand.ground));
  }
}

/**
 * Takes pixels on the screen, not a place on the ground: the caller projects first.
 */
function drawBoat(country: Country, { x, y }: Point) {
  const { scene } = country;
  const hull = [
    { x: x - 7, y: y - 2 },
    { x: x + 7, y: y - 2 },
    { x: x + 4, y: y + 2 },
    { x: x - 4, y: y + 2 },
  ];
  fillPoly(scene, hull, countryNight(country, townColors.brick));
  fillRect(scene, x - 4, y - 2, 8, 1.2, countryNight(country, townColors.canvas));
}

/** Seven planks from the shore towards the middle, a post at their end, and a boat where no ice lies. */
function pierItem(country: Country, lake: CountryLake): DrawItem {
  const { scene } = country;
  const angle = 0.3 * Math.PI;
  const shore = placeInLake(lake, angle);
  // The walk is 0.45 ground units long on a lake of any size, because the radii play no part in
  // it.
  const [dx, dy] = [-0.45 * Math.cos(angle), -0.45 * Math.sin(angle)];
  const end = { x: shore.x + dx, y: shore.y + dy };
  // Runs when the queue is painted, so the colours and the question of snow are settled then.
  const paint = () => {
    const planks = countryNight(country, townColors.wood);
    for (let i = 0; i <= 6; i++) {
      const [x, y] = [shore.x + (dx * i) / 6, shore.y + (dy * i) / 6];
      // Squares 0.1 wide stand 0.075 apart, so they overlap into an unbroken walk.
      fillGround(scene, [x - 0.05, y - 0.05, x + 0.05, y + 0.05], planks, 2);
    }
    const post = countryNight(country, townColors.post[0]);
    drawLine(scene, isoPoint(scene, end.x, end.y), isoPoint(scene, end.x, end.y, 4), post, 1.4);
    if (!scene.snowy()) drawBoat(country, isoPoint(scene, end.x + 0.12, end.y - 0.08));
  };
  // The far end has a depth about 0.63 less than the shore. Taking off 0.3 sorts the whole pier by
  // roughly its middle.
  return { d: shore.x + shore.y - 0.3, f: paint };
}

/** Queues what stands on a lake and around it. */
export function addLakeExtras(country: Country, lake: CountryLake, items: DrawItem[]) {
  const { scene, style, woodMix } = country;
  const { x, y, rx, ry, s } = lake;
  if (lake.isle) {
    // The rolls 0.3 and 0.8 are fixed, so with one wood mix every isle carries the same two
    // species. The tree of lesser depth comes first.
    const grown: TreeSpec[] = [
      [x, y - 0.1, 0.8, 0.2, weightedPick(woodMix, 0.3)],
      [x + 0.15, y, 0.7, 0.6, weightedPick(woodMix, 0.8)],
    ];
    // Palms are dropped after the pick and not replaced, so an isle may keep one tree or none.
    const trees = grown.filter(([, , , , species]) => species !== 'palm');
    items.push({ d: x + y, f: () => drawCountryTrees(country, trees) });
  }
  if (lake.pier && !style.desert) items.push(pierItem(country, lake));
  if (style.torii && s % 2 === 0) {
    // At 99 degrees and 0.82 of the way out the gate stands in the water, near the shore.
    const gate = placeInLake(lake, 0.55 * Math.PI, 0.82);
    items.push({ d: gate.x + gate.y, f: () => drawHillMark(country, 'torii', gate.x, gate.y, 0) });
  }
  if (!style.desert) return;
  for (let i = 0; i < 4; i++) {
    // Seven radians are a little more than a full turn, so palms can come up on any side.
    const angle = 7 * seededHash(s, i + 40);
    const [px, py] = [x + Math.cos(angle) * (rx + 0.3), y + Math.sin(angle) * (ry + 0.3)];
    items.push({ d: px + py, f: () => drawTree(scene, px, py, 1, 7 * s + i, 'palm') });
  }
}

/** Part of a river along its axis. */
type Reach = readonly [from: number, to: number];

/** A place on the screen, across the river and along it. */
const onRiver = ({ scene }: Country, { ax }: River, across: number, along: number) =>
  isoPoint(scene, ...onAxis(ax, across, along));

/** A place by the left (-1) or the right bank, `off` units of the ground away from the water. */
const bankPoint = (country: Country, river: River, along: number, side: 1 | -1, off: number) =>
  onRiver(country, river, river.at(along) + side * Math.max(0, river.wd(along) / 2 + off), along);

/** A strip as wide as the river and `off` more on both sides. */
function fillBand(country: Country, river: River, [from, to]: Reach, off: number, color: string) {
  const near: Point[] = [];
  const far: Point[] = [];
  // One bank is walked forwards and the other backwards, so that the joined points run around the
  // strip. With both in the same direction the outline would cross itself.
  for (let t = from; t <= to; t += 0.4) near.push(bankPoint(country, river, t, -1, off));
  for (let t = to; t >= from; t -= 0.4) far.push(bankPoint(country, river, t, 1, off));
  fillPoly(country.scene, [...near, ...far], color);
}

function drawBands(country: Country, river: River, reach: Reach, water: string) {
  const { scene } = country;
  const { desertRim, desertShore } = watersideColors;
  const { riverBank, shore, ice } = snowyLand;
  const band = (off: number, color: string) => fillBand(country, river, reach, off, color);
  band(0.2, groundColor(country, shoreColor(country, desertRim, landColors.riverBank), riverBank));
  if (scene.snowy()) {
    band(0.08, scene.dark ? '#7a8590' : shore[0]);
    band(0, scene.byNight(townColors.ice));
    band(-0.12 * river.w, scene.byNight(ice));
    return;
  }
  band(0.08, countryNight(country, shoreColor(country, desertShore, '#cfc08e')));
  band(0, shadeColor(water, 0.86));
  // Where the river has its usual width `w`, this leaves 0.38 of it on each side of the middle,
  // and the next band 0.14. Where it is too narrow for that, `bankPoint` stops at the middle line
  // and the band closes up.
  band(-0.12 * river.w, water);
  band(-0.36 * river.w, shadeColor(water, scene.dark ? 1.12 : 1.1));
}

/** In the bends, on their inner side. */
function drawSandbars(country: Country, river: River, [from, to]: Reach) {
  const { scene } = country;
  const { ctx } = scene;
  const sand = shoreColor(country, watersideColors.desertShore, watersideColors.sandbar);
  ctx.fillStyle = scene.snowy() ? scene.byNight(snowyLand.sandbar) : countryNight(country, sand);
  for (let t = from + 1; t < to - 1; t += 0.5) {
    // Compares the middle line with its neighbours on both sides. For 0.1, 0 and 0.1 the bend is
    // 0.2, and its positive sign moves the sand towards the side where the neighbours lie, which
    // is the inner one.
    const bend = river.at(t + 0.6) - 2 * river.at(t) + river.at(t - 0.6);
    // `t` grows by a half, so the doubled value grows by one and every fifth step qualifies, 2.5
    // units apart. Below zero the remainder may be -0, which still equals 0.
    if (Math.abs(bend) < 0.05 || Math.floor(2 * t) % 5 !== 0) continue;
    const { x, y } = onRiver(country, river, river.at(t) + Math.sign(bend) * 0.36 * river.wd(t), t);
    // The ellipse goes straight to the canvas context, so its box has to be reported by hand. The
    // box has room for the tilt as well.
    growBounds(scene, x - 16, y - 10, x + 16, y + 10);
    ctx.beginPath();
    ctx.ellipse(x, y, 16, 4, river.ax === 'x' ? -0.46 : 0.46, 0, 2 * Math.PI);
    ctx.fill();
  }
}

function drawRipples(country: Country, river: River, [from, to]: Reach) {
  const { scene } = country;
  const dashes: Stroke[] = [];
  for (let t = from; t < to; t += 1.3) {
    // Below zero the remainder is negative: there the dashes are long.
    const start = t + 0.3 * (Math.floor(t) % 2);
    // At t = 3.2 the dash runs from 3.5 to 3.55; at t = -2.8 it runs from -3.1 to -2.45.
    const [a, b] = [
      onRiver(country, river, river.at(start), start),
      onRiver(country, river, river.at(t + 0.35), t + 0.35),
    ];
    dashes.push([a.x, a.y, b.x, b.y]);
  }
  drawStrokes(scene.ctx, dashes, scene.byNight(townColors.ripple), 1);
}

function drawRiverReeds(country: Country, river: River, [from, to]: Reach) {
  const { citySeed } = country.scene;
  const tufts: Stroke[] = [];
  for (let t = from; t < to; t += 0.23) {
    const j = Math.floor(10 * t);
    // Steps of 0.23 move `j` on by two or three, so each step has its own roll, and one below 0.55
    // leaves the bank bare.
    if (seededHash(citySeed, j) < 0.55) continue;
    const side = seededHash(citySeed, j + 7) < 0.5 ? -1 : 1;
    tufts.push(...reedTuft(bankPoint(country, river, t, side, 0.02), -1));
  }
  drawReeds(country, tufts);
}

export function drawRiver(country: Country, river: River, water: string) {
  const [low, high] = cityAlong(country, river.ax);
  // For a city from 0 to 20 the river runs from -39 to 73.
  const reach: Reach = [low - 39, high + outOfSight];
  drawBands(country, river, reach, water);
  drawSandbars(country, river, reach);
  if (country.scene.snowy()) return;
  drawRipples(country, river, reach);
  drawRiverReeds(country, river, reach);
}
