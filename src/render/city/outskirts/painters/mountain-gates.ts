/*
 * Paints what stands where the lines of the land meet the mountains: tunnels for roads and the
 * railway, and a narrowing brook for the river. addTunnels only queues draw items, sorted by the x
 * + y of their mouths, and drawTunnel runs when such an item is drawn; drawBrook paints at once.
 * Both take the far end of a line from the first value of runOf and let onAxis turn across and
 * along into x and y.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { lerp } from '../../../../base/numbers.ts';
import type { Rect } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { landColors, snowyLand } from '../../kit/country-colors.ts';
import type { DrawItem } from '../../kit/draw-list.ts';
import { type Edge, edgeFace, edgePoint, footprintEdges } from '../../kit/footprints.ts';
import { isoPoint } from '../../kit/projection.ts';
import { fillPoly } from '../../kit/shapes.ts';
import {
  type Country,
  type CountryTree,
  countryNight,
  groundColor,
  onAxis,
  type River,
  snowNight,
  type TreeSpec,
} from '../country.ts';
import { highwayWidth } from '../free-ground.ts';
import { nearestSlope } from '../horizon/view.ts';
import { runOf } from '../reach.ts';
import { drawCountryTrees } from './trees.ts';

// Behind the land stand the mountains: roads and rails go into them, and the river comes out.

/** Something that runs on this axis at `v`, `half` to either side. */
interface Line {
  /**
   * The axis on which `v` is measured: with 'x' the line lies at x = `v` and stretches along y, as
   * the portal in drawTunnel shows.
   */
  ax: 'x' | 'y';
  v: number;
  half: number;
}

/** The slope, cut off where the road enters it. */
function drawCutting({ scene }: Country, { ax, v, half }: Line, along: number, color: string) {
  const outline = Array.from({ length: 13 }, (_, i) => {
    // `k` goes from -1 to 1, so the outline starts and ends on the ground and rises to 25 in the
    // middle; at `k` = 0.5 it stands at about 17.
    const k = (i - 6) / 6;
    return isoPoint(scene, ...onAxis(ax, v + k * (0.62 + half), along), 25 * (1 - k * k) ** 1.3);
  });
  fillPoly(scene, outline, color);
}

/** Arched, between two shares of a wall. */
function archOf({ scene }: Country, edge: Edge, from: number, to: number, height: number) {
  const crown = Array.from({ length: 9 }, (_, i) => {
    // The angle falls from half a turn to 0, so the crown goes from `from` to `to` and joins the
    // two feet without crossing itself.
    const angle = Math.PI * (1 - i / 8);
    return edgePoint(scene, edge, lerp(from, to, (1 + Math.cos(angle)) / 2), height + 5 * Math.sin(angle));
  });
  return [edgePoint(scene, edge, from, 0), ...crown, edgePoint(scene, edge, to, 0)];
}

function drawTunnel(country: Country, line: Line, along: number) {
  const { scene, style, woodMix } = country;
  const { ax, v, half } = line;
  drawCutting(country, line, along, shadeColor(nearestSlope(country), 0.84));
  const stone = countryNight(country, style.desert ? townColors.adobe : townColors.rubble);
  const [low, high] = [v - half - 0.12, v + half + 0.12];
  const portal: Rect = ax === 'x' ? [low, along - 0.1, high, along] : [along - 0.1, low, along, high];
  const edge = footprintEdges(portal)[ax === 'x' ? 0 : 1];
  if (edge) {
    const wall = shadeColor(stone, ax === 'x' ? 0.86 : 0.7);
    edgeFace(scene, edge, 0, 1, 0, 15.5, wall);
    edgeFace(scene, edge, -0.04, 1.04, 15.5, 17, scene.snowy() ? snowNight(country, '#f4f6f8') : shadeColor(wall, 1.2));
    // The rim comes before the dark opening, which is narrower and lower (12 at its crown against
    // 12.6) and so leaves a border of stone.
    fillPoly(scene, archOf(country, edge, 0.1, 0.9, 7.6), shadeColor(wall, 0.72));
    fillPoly(scene, archOf(country, edge, 0.15, 0.85, 7), scene.dark ? '#0e1018' : '#2c2a30');
  }
  if (style.desert) return;
  const [species] = Object.keys(woodMix) as CountryTree[];
  const trees = [-3.4, -2.2, 2.4, 3.6].map((k, i): TreeSpec => {
    const [x, y] = onAxis(ax, v + k * half, along - 0.5 - 0.2 * (i % 2));
    return [x, y, 0.9, seededHash(i, Math.round(10 * v)), species ?? 'oak'];
  });
  drawCountryTrees(
    country,
    trees.sort((a, b) => a[0] + a[1] - b[0] - b[1]),
  );
}

/** Queues a tunnel for every road and for the railway, where they reach the mountains. */
export function addTunnels(
  country: Country,
  seen: (x: number, y: number, margin: number) => boolean,
  items: DrawItem[],
) {
  const { highways, railway } = country;
  // A highway gets a tunnel only if it starts exactly where the run starts. The test is strict
  // equality, so `a0` must hold the very same number.
  const lines: Line[] = highways
    .filter(({ ax, a0 }) => a0 === runOf(country, ax)[0])
    .map(({ ax, v }) => ({ ax, v, half: highwayWidth / 2 }));
  if (railway) lines.push({ ax: railway.ax, v: railway.v, half: 0.17 });
  for (const line of lines) {
    const [along] = runOf(country, line.ax);
    const [x, y] = onAxis(line.ax, line.v, along);
    if (seen(x, y, 80)) items.push({ d: x + y, f: () => drawTunnel(country, line, along) });
  }
}

/** How far the brook comes down the slope. */
const brookLength = 2.7;

/** The river begins as a brook on the slope, ever narrower towards its spring. */
export function drawBrook(country: Country, river: River, water: string) {
  const { scene, horizon } = country;
  const [from] = runOf(country, river.ax);
  const mouth = isoPoint(scene, ...onAxis(river.ax, river.at(from), from));
  // The last layer of the horizon gives the height, at its first sample level with the mouth or
  // right of it. Without one the height is 0 and the brook lies flat.
  const crest = horizon.at(-1)?.samples.find(({ bx }) => bx >= mouth.x);
  const height = crest?.h ?? 0;
  const bank = (side: 1 | -1, off: number) =>
    Array.from({ length: 13 }, (_, i) => {
      const t = i / 12;
      const along = from + 0.1 - t * brookLength;
      // `t` is 0 at the mouth and 1 at the spring, where the width reaches 0 and both banks meet
      // in a point. The sine below shifts both banks alike, so it bends the brook without changing
      // its width.
      const half = (river.wd(from) / 2 + off) * (1 - t) ** 0.7;
      const across = river.at(from) + 0.16 * Math.sin(8 * t) + side * half;
      return isoPoint(scene, ...onAxis(river.ax, across, along), 0.8 * height * t * t * (3 - 2 * t));
    });
  const strip = (off: number, color: string) => fillPoly(scene, [...bank(-1, off), ...bank(1, off).reverse()], color);
  strip(0.12, groundColor(country, landColors.riverBank, snowyLand.riverBank));
  strip(0, water);
}
