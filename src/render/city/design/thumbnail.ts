/*
 * Draws a planned house as an SVG string from the player's choices. `designThumbnail` settles
 * defaults and gathers what all walls share in a `House`, `designVolumes` cuts the house into
 * boxes, and each box yields its walls and then its roof. There is no sorting by depth: later
 * marks cover earlier ones, so the order of boxes, walls and pushes is the layering.
 */
import { shadeColor } from '../../../base/colors.ts';
import { cycle, ownRow } from '../../../base/lookup.ts';
import { clamp, lerp, roundHalfUp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { facadeStyles } from '../../common/facades.ts';
import { usualFloors, wallFeatures } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { chamferEdges, type Edge, edgeTurn, footprintEdges } from '../kit/footprints.ts';
import { crownRing, type House, pergola, plinthOf, type Wall, windowDetails } from './details.ts';
import { along, circle, groundPolygon, lengthOf, line, patches, polygon, type Spot } from './strokes.ts';
import { designVolumes, type Volume } from './volumes.ts';

/** What a player has chosen so far. Unknown words count as none. */
export interface Design {
  style?: string;
  arch?: string;
  crown?: string;
  balc?: string;
  floors?: number;
  dark?: boolean;
  /** Width of the picture in pixels. */
  w?: number;
}

/**
 * Each pair holds the light colour first and the dark one second; `shown` picks between them.
 */
const colors = {
  lot: ['#cfe0ba', '#33463c'],
  court: ['#9fcf8a', '#4f6a4a'],
  glassWall: ['#a9cbe0', '#33475e'],
  window: ['#f4f8fa', '#9fb4c4'],
  ribbon: ['#ffffff', '#c8ccd2'],
  roof: ['#b9bdc0', '#585e68'],
  podiumRoof: ['#a8c48c', '#4a6a48'],
  terrace: ['#c49a6c', '#7a6248'],
  shrub: ['#4e9a5e', '#3f7d50'],
  crown: ['#b89a62', '#ffd27a'],
  post: ['#7a6a58', '#a89878'],
} satisfies Record<string, Pair>;

interface Upright {
  color: string;
  /** A hairline by itself; the broad side makes it seen. */
  width: number;
  /**
   * In units of the drawing; `uprights` turns it into a share of the wall. With 4 strips on a wall
   * 10 long, a side of 2 would be 0.2 but is held at 0.1.
   */
  side?: number;
}

/** Lines up the wall that part it into strips. */
const uprights = (edge: Edge, strips: number, z0: number, z1: number, look: (j: number) => Upright) =>
  Array.from({ length: strips - 1 }, (_, i) => {
    // Only the inner borders get a line: 4 strips give 0.25, 0.5 and 0.75, and `look` is asked for
    // 1, 2 and 3.
    const t = (i + 1) / strips;
    const { color, width, side = 0 } = look(i + 1);
    // On a short wall they would cover everything between them.
    const broad = Math.min(side / lengthOf(edge), 0.4 / strips);
    const hairline = line([along(edge, t), z0], [along(edge, t), z1], color, width);
    return side ? patches(edge, [[t, t + broad, z0, z1]], color) + hairline : hairline;
  });

/**
 * Paints from the bare face outwards: plinth, window bands, details, then whatever runs up the
 * wall across them.
 */
function drawWall(house: House, wall: Wall): string[] {
  const { style, deep, storey, shown } = house;
  const { base, band, curtain, stripes, fins, finN = 5, fin0 = 2, bays } = style;
  const { edge, shade, volume } = wall;
  const { f0, f1, main, pod, ch } = volume;
  const [z0, z1] = [f0 * storey, f1 * storey];
  const face: Spot[] = [
    [edge.a, z0],
    [edge.b, z0],
    [edge.b, z1],
    [edge.a, z1],
  ];
  // A podium takes the base colour over its whole face; `plinthOf` returns nothing for it.
  const marks = [polygon(face, shadeColor(pod && base ? shown(base) : house.wall, shade)), plinthOf(house, wall)];
  const level = (z: number, color: string, width: number) => marks.push(line([edge.a, z], [edge.b, z], color, width));

  for (let i = f0; i < f1; i++) {
    if (!curtain) {
      // One thick line per storey stands for its windows. Centre and width span about 0.32 to 0.78
      // of the storey, or 0.15 to 0.85 for tall windows. `litWindows` uses the same limits, so
      // change both together.
      const z = (i + (deep ? 0.5 : 0.55)) * storey;
      const width = (storey * (deep ? 0.7 : 0.45)).toFixed(2);
      // A dash and its gap make 3.6, starting at 0.06 of the wall; `litWindows` steps by the same
      // numbers to land on the dashes.
      marks.push(line([along(edge, 0.06), z], [along(edge, 0.94), z], shown(colors.window), width, '2.2 1.4'));
    }
    if (band) level(i * storey + 0.2, shown(band), 0.35);
    if (ch && i > f0) level(i * storey, shown(colors.ribbon), 0.7);
  }
  marks.push(windowDetails(house, wall));
  const strip = (strips: number, low: number, look: (j: number) => Upright) =>
    marks.push(...uprights(edge, strips, low, z1, look));
  if (curtain) strip(6, z0, () => ({ color: shadeColor(house.wall, 0.8), width: 0.3 }));
  if (stripes) strip(4, z0, (j) => ({ color: cycle(stripes, j), width: 0.9, side: 2 }));
  if (fins && (main || !pod)) {
    // Fins begin `fin0` storeys above the street, or at the foot of a box that starts higher. Nine
    // strips mean eight fins, five mean four.
    strip(finN > 6 ? 9 : 5, Math.max(z0, fin0 * storey), () => ({ color: fins, width: 0.45, side: 0.9 }));
  }
  for (const t of bays ? [0.25, 0.65] : []) {
    marks.push(line([along(edge, t), z0 + storey], [along(edge, t), z1], shadeColor(house.wall, 1.12), 2.2));
  }
  return marks;
}

function drawRoof(house: House, volume: Volume, edges: readonly Edge[]): string[] {
  const { style, crown, storey, shown } = house;
  const { u, f1, main, pod, ter } = volume;
  const [x0, y0, x1, y1] = u;
  const z = f1 * storey;
  const [far, left, right] = [
    { x: x0, y: y0 },
    { x: x0, y: y1 },
    { x: x1, y: y0 },
  ];
  const isTerrace = ter || (main && crown === 'roof');
  const surface = pod ? colors.podiumRoof : isTerrace ? colors.terrace : colors.roof;
  // Needs the edges in order from the left corner to the right one, each starting where the last
  // ended. Only their starts are taken, so the right corner is added by hand.
  const outline = [far, ...edges.map(({ a }) => a), right].map((corner): Spot => [corner, z]);
  const marks = [polygon(outline, shown(surface))];

  if ((ter || pod) && !main) {
    for (const t of [0.3, 0.75]) {
      marks.push(circle([{ x: x1 - 0.08 * (x1 - x0), y: lerp(y0, y1, t) }, z + 1], 1.2, shown(colors.shrub)));
    }
  }
  if (main && crown === 'crown') {
    const color = shown([style.fins ?? colors.crown[0], colors.crown[1]]);
    // The two back edges come first, so the lamellas in front are painted over them. Their height
    // of 5 is also that of the ring in `crownRing`.
    for (const edge of [{ a: far, b: right }, { a: left, b: far }, ...edges]) {
      for (const t of [0, 0.25, 0.5, 0.75, 1]) {
        marks.push(line([along(edge, t), z], [along(edge, t), z + 5], color, 0.5));
      }
    }
    marks.push(crownRing(house, outline, color));
  }
  if (main && crown === 'roof') {
    marks.push(circle([{ x: lerp(x0, x1, 0.3), y: y1 - 0.05 }, z + 1], 1.5, '#4e9a5e'));
    const posts: [Point, string][] = [
      [{ x: x1 - 0.06, y: y0 + 0.05 }, shown(colors.post)],
      [{ x: x1 - 0.06, y: y1 - 0.12 }, '#5d4f40'],
    ];
    // The posts end at 3.5, where `pergola` lays its boards, and are drawn first so that the
    // boards cover their tops.
    for (const [post, color] of posts) marks.push(line([post, z], [post, z + 3.5], color, 0.5));
    marks.push(pergola(house, u, z));
  }
  return marks;
}

function drawVolume(house: House, volume: Volume): string[] {
  const edges = volume.ch ? chamferEdges(volume.u, volume.ch) : footprintEdges(volume.u);
  // The more an edge is turned, the darker its wall: a turn of 0 gives 0.9, a turn of 1 gives 0.7.
  const walls = edges.flatMap((edge, side) =>
    drawWall(house, { volume, edge, side, shade: 0.9 - 0.2 * edgeTurn(edge) }),
  );
  return [...walls, ...drawRoof(house, volume, edges)];
}

/** The planned house as a small drawing: one `svg` element, made of numbers and the colours of tables alone. */
export function designThumbnail(design: Design): string {
  const { style: key, arch = 'bar', crown = 'flat', balc = 'std', floors = usualFloors, dark = false, w = 84 } = design;
  const style = ownRow(facadeStyles, key) ?? facadeStyles.duo;
  // NaN and infinity fall back to the usual number; other values are held in range, so 2 becomes 4
  // and 30 becomes 16.
  const count = clamp(Number.isFinite(floors) ? floors : usualFloors, 4, 16);
  const shown = (pair: Readonly<Pair>) => pair[dark ? 1 : 0];
  // Up to 10 storeys each is 3.6 high; beyond that they shrink to keep the house at 36, so 16
  // storeys are 2.25 each.
  const house: House = {
    style,
    crown,
    balconies: balc,
    deep: wallFeatures(style, balc).hasTallWindows,
    wall: shown(style.curtain ? colors.glassWall : style.face),
    storey: Math.min(3.6, 36 / count),
    shown,
    night: dark,
  };
  const volumes = designVolumes(arch, style, count);
  const body = [
    groundPolygon([0.04, 0.06, 0.96, 0.94], shown(colors.lot)),
    volumes.court ? groundPolygon(volumes.court, shown(colors.court)) : '',
    ...volumes.flatMap((volume) => drawVolume(house, volume)),
  ];
  // Keeps the proportions of the `viewBox`: a width of 42 gives a height of 40.
  const size = `width="${w}" height="${roundHalfUp((w * 80) / 84)}"`;
  return `<svg class="thumb" viewBox="-42 -44 84 80" ${size} aria-hidden="true">${body.join('')}</svg>`;
}
