import { colorChannels, shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { weightedPick } from '../../../../base/random.ts';
import type { Point } from '../../../common/canvas.ts';
import type { Glow } from '../../../common/town-colors.ts';
import { farmColors, hillColors, landColors, snowyLand } from '../../kit/country-colors.ts';
import { drawStrokes, fillRounds, type Stroke } from '../../kit/figures/strokes.ts';
import { fillLight } from '../../kit/light.ts';
import { growBounds, isoPoint, tileHeight, tileWidth } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { fillPoly } from '../../kit/shapes.ts';
import {
  type Country,
  type CountryTree,
  countryNight,
  groundColor,
  type Hill,
  type HillMark,
  seasonIndex,
  type TreeSpec,
} from '../country.ts';
import { drawHillMark } from './hilltop-marks.ts';
import { drawCountryTrees } from './trees.ts';

/** A hill on the screen: the middle of its foot, half of its width, its height. */
interface Mound extends Point {
  half: number;
  h: number;
}

/** Steep above, and flat where it runs out into the land. */
function moundPath({ scene: { ctx } }: Country, { x, y, half, h }: Mound) {
  const top = y - 0.94 * h;
  ctx.beginPath();
  ctx.moveTo(x - 1.25 * half, y);
  ctx.bezierCurveTo(x - 0.7 * half, y - 0.04 * h, x - 0.58 * half, top, x - 0.06 * half, top);
  ctx.bezierCurveTo(x + 0.44 * half, top, x + 0.66 * half, y - 0.1 * h, x + 1.25 * half, y);
  ctx.quadraticCurveTo(x, y + 0.4 * half, x - 1.25 * half, y);
  ctx.closePath();
}

function slopeColor({ scene, style }: Country): string {
  if (style.desert) return '#d2b98a';
  if (scene.season === 'autumn') return landColors.hillAutumn;
  return style.walls ? '#86c86a' : landColors.hill;
}

/** A colour that is gone at the foot, so that no edge shows there. */
function fadingSlope({ ctx }: CityMapScene, color: string, { x, y, half, h }: Mound): CanvasGradient {
  const channels = colorChannels(color).map(Math.round).join(',');
  const slope = ctx.createLinearGradient(x, y - h, x, y + 0.08 * half);
  for (const [place, alpha] of [
    [0, 1],
    [0.5, 1],
    [0.84, 0.2],
    [1, 0],
  ] as const) {
    slope.addColorStop(place, `rgba(${channels},${alpha})`);
  }
  return slope;
}

/** A softer or a darker shade of the slope, fading out on all sides. */
const glowOf = (color: string, factor: number, alpha: number): Glow => ({
  rgb: colorChannels(shadeColor(color, factor)).join(','),
  alpha,
});

function drawMound(country: Country, mound: Mound) {
  const { scene } = country;
  const { ctx } = scene;
  const { x, y, half, h } = mound;
  const color = groundColor(country, slopeColor(country), '#e6ecf1');
  growBounds(scene, x - 1.25 * half, y - h, x + 1.25 * half, y + 0.2 * half);
  moundPath(country, mound);
  ctx.fillStyle = fadingSlope(scene, color, mound);
  ctx.fill();
  ctx.save();
  ctx.clip();
  // The light comes from the upper left.
  fillLight(
    scene,
    { x: x + 0.5 * half, y: y - 0.3 * h },
    0.66 * half,
    0.7 * h,
    glowOf(color, scene.snowy() ? 0.84 : 0.62, 0.6),
  );
  fillLight(scene, { x: x - 0.3 * half, y: y - 0.66 * h }, 0.6 * half, 0.55 * h, glowOf(color, 1.26, 0.7));
  ctx.restore();
}

/** A hill seldom stands alone: a lower one leans on it, behind it to the left or to the right. */
function drawShoulder(country: Country, { x, y, half, h }: Mound, s: number) {
  const side = seededHash(s, 50) < 0.5 ? -1 : 1;
  const size = 0.5 + 0.2 * seededHash(s, 51);
  drawMound(country, {
    x: x + side * (0.75 + 0.25 * seededHash(s, 52)) * half,
    y: y - 0.06 * half,
    half: size * half,
    h: size * h,
  });
}

/** Lines over the slope, dashed and kept within its outline. */
function strokeSlope(
  country: Country,
  mound: Mound,
  strokes: readonly Stroke[],
  color: string,
  dash: [on: number, off: number],
) {
  const { ctx } = country.scene;
  ctx.save();
  moundPath(country, mound);
  ctx.clip();
  ctx.setLineDash(dash);
  drawStrokes(ctx, strokes, countryNight(country, color), 1.6);
  ctx.restore();
}

/** Across the slope at a height, arched: the ends so many pixels lower, the bend so many higher. */
const acrossSlope = ({ x, half }: Mound, y: number, below: number, above: number): Stroke => [
  x - half,
  y + below,
  x,
  y - above,
  x + half,
  y + below,
];

/** Over the slope: to the right of the middle, up from the foot, both as shares. */
function scattered({ x, y, half, h }: Mound, s: number, count: number, width: number, low: number, span: number) {
  return Array.from({ length: count }, (_, i): Point => {
    const [a, b] = [seededHash(s, i), seededHash(s, i + 9)];
    return { x: x + (a - 0.5) * width * half, y: y - h * (low + span * b) };
  });
}

function drawVines(country: Country, mound: Mound) {
  const { y, h } = mound;
  const rows = Array.from({ length: 8 }, (_, i) => acrossSlope(mound, y - h * ((i + 1) / 9) * 1.05, 6, 6));
  strokeSlope(country, mound, rows, '#4f7a35', [4, 1.5]);
}

function drawWalledPasture(country: Country, mound: Mound, s: number) {
  const { x, y, half, h } = mound;
  const walls: Stroke[] = [
    ...[1, 2, 3].map((i) => acrossSlope(mound, y - (h * i) / 4, 8, 4)),
    [x - 0.2 * half, y + 6, x - 0.05 * half, y - h],
    [x + 0.4 * half, y + 4, x + 0.3 * half, y - 0.9 * h],
  ];
  strokeSlope(country, mound, walls, hillColors.dryWall, [2, 1.4]);
  const sheep = scattered(mound, s, 6, 1.2, 0.15, 0.6).map((place) => [place.x, place.y, 2.6, 1.7] as const);
  fillRounds(country.scene.ctx, sheep, countryNight(country, farmColors.sheep));
}

function drawFlowers(country: Country, mound: Mound, s: number) {
  const { ctx } = country.scene;
  ctx.fillStyle = countryNight(country, hillColors.flowers);
  for (const { x, y } of scattered(mound, s, 18, 1.3, 0.1, 0.7)) ctx.fillRect(x, y, 1.6, 1.2);
}

/** Trees that stand on a slope: they are planted on flat ground and raised by some pixels. */
function drawRaised(country: Country, trees: readonly TreeSpec[], height: number) {
  const { ctx } = country.scene;
  ctx.save();
  ctx.translate(0, -height);
  drawCountryTrees(country, trees);
  ctx.restore();
}

/** Height of the crest above the foot, at a share of the half width beside the middle. */
const crestHeight = (h: number, aside: number) => 0.94 * h * Math.max(0, 1 - (aside / 1.15) ** 2) ** 1.8;

function drawHillWood(country: Country, { x, y, r, h, s }: Hill) {
  const raised = 0.75 * h;
  const trees: TreeSpec[] = [];
  for (let j = 0; j < 9; j++) {
    const species = weightedPick(country.woodMix, seededHash(s, j + 30));
    if (species === 'palm' || species === 'jungle') continue;
    const [angle, distance] = [7 * seededHash(s, j), 0.6 * seededHash(s, j + 9)];
    const [dx, dy] = [Math.cos(angle) * r * distance - 0.2, Math.sin(angle) * r * distance * 0.6];
    // Whatever would stand in the air above the crest comes down to it.
    const above = raised - ((dx + dy) * tileHeight) / 2 - crestHeight(h, (dx - dy) / r) + 2;
    const down = Math.max(0, above) / tileHeight;
    trees.push([x + dx + down, y + dy + down, 0.8, seededHash(s, j + 20), species]);
  }
  trees.sort((a, b) => a[0] + a[1] - (b[0] + b[1]));
  drawRaised(country, trees, raised);
}

/** Cherries where the region has them, oaks elsewhere. */
const blossomOrOak = ({ style }: Country): CountryTree => (style.wood?.sakura ? 'sakura' : 'oak');

function groveSpecies(country: Country, mark: HillMark): CountryTree {
  if (mark === 'church') return 'birch';
  return mark === 'pagoda' ? blossomOrOak(country) : 'oak';
}

/** The landmark on the summit, with a few trees around it. */
function drawSummit(country: Country, { x, y, h, s, mark }: Hill) {
  if (!mark) return;
  const summit = 0.93 * h;
  const drawMark = () => drawHillMark(country, mark, x, y, summit);
  if (!country.style.wood || country.style.desert) return drawMark();

  const grove = [0, 1, 2, 3].map((i): TreeSpec => {
    const angle = 0.6 + 0.5 * i + 0.3 * seededHash(s, i);
    return [
      x + 0.55 * Math.cos(angle),
      y + 0.4 * Math.sin(angle),
      0.75,
      seededHash(s, i + 4),
      groveSpecies(country, mark),
    ];
  });
  const isBehind = ([tx, ty]: TreeSpec) => tx + ty < x + y;
  drawRaised(country, grove.filter(isBehind), summit - 4);
  drawMark();
  drawRaised(
    country,
    grove.filter((tree) => !isBehind(tree)),
    summit - 4,
  );
}

export function drawHill(country: Country, hill: Hill) {
  const { x, y, r, h, s, deco } = hill;
  const snowy = country.scene.snowy();
  const mound: Mound = { ...isoPoint(country.scene, x, y), half: (r * tileWidth) / 2, h };
  drawShoulder(country, mound, s);
  drawMound(country, mound);
  if (deco === 'rows' && !snowy) drawVines(country, mound);
  else if (deco === 'walls') drawWalledPasture(country, mound, s);
  else if (deco === 'meadow' && !snowy) drawFlowers(country, mound, s);
  else if (deco === 'forest') drawHillWood(country, hill);
  drawSummit(country, hill);
}

const stepHeight = 5.2;

/** By season, where no snow lies: flooded, green, ripe, stubble. */
const terraceTops = ['#a6d0da', hillColors.terraceCrops, '#d8b648', '#b7ab7e'] as const;

/** A hill cut into steps, each with a crop of its own. */
export function drawTerraces(country: Country, { x, y, r, s, n = 5 }: Hill) {
  const { scene, style } = country;
  const snowy = scene.snowy();
  const season = seasonIndex(country);
  const riser = groundColor(country, hillColors.terrace, snowyLand.terrace);
  const top = terraceTops[season] as string;
  const edge = countryNight(country, season === 0 ? hillColors.terraceEdge : shadeColor(top, 1.12));

  const topColor = (shade: number) => shadeColor(groundColor(country, top, '#e6eef3'), shade);

  const ring = (radius: number, z: number) =>
    Array.from({ length: 36 }, (_, i) => {
      const angle = (2 * Math.PI * i) / 36;
      const reach = radius * (1 + 0.13 * Math.sin(2 * angle + s) + 0.07 * Math.sin(3 * angle + 2 * s));
      return isoPoint(scene, x + Math.cos(angle) * reach, y + 0.92 * Math.sin(angle) * reach, z);
    });
  for (let i = 0; i < n; i++) {
    const radius = r * (1 - (0.8 * i) / n);
    const height = stepHeight * (i + 1);
    fillPoly(scene, ring(radius, stepHeight * i), riser);
    fillPoly(scene, ring(radius, height), topColor(1 - 0.06 * (i % 2)));
    if (!snowy) fillPoly(scene, ring(0.9 * radius, height), null, edge);
  }

  if (!style.wood) return;
  const trees: TreeSpec[] = [
    [x - 0.1, y - 0.05, 0.7, 0.3, style.wood.bamboo ? 'bamboo' : 'oak'],
    [x + 0.12, y + 0.05, 0.6, 0.7, blossomOrOak(country)],
  ];
  drawRaised(country, trees, stepHeight * n);
}
