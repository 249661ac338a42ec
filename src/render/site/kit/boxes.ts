import { shadeColor } from '../../../base/colors.ts';
import { toHundredths } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { fillFaceX, fillFaceY, fillPolygon, fillPolygons, fillTop } from './faces.ts';
import { snowCapColour } from './palette.ts';
import { faceXCorners, faceYCorners, sitePoint, topCorners } from './projection.ts';
import type { SiteScene } from './scene.ts';
import { siteColors } from './site-colors.ts';

/** Factors on the colour of a box: its face at the greatest j, and at the greatest i. The top has the colour itself. */
export const boxShades = { y: 0.86, x: 0.7 };

/** A box from height `h`, in one colour. It casts no shadow, and is drawn in a shadow pass, too. */
export function plainBox(
  scene: SiteScene,
  i0: number,
  j0: number,
  i1: number,
  j1: number,
  h: number,
  height: number,
  color: string,
  { noTop = false } = {},
) {
  const top = h + height;
  if (!noTop) fillTop(scene, i0, j0, i1, j1, top, color);
  fillFaceY(scene, j1, i0, i1, h, top, shadeColor(color, boxShades.y));
  fillFaceX(scene, i1, j0, j1, h, top, shadeColor(color, boxShades.x));
}

/** The corners of a box on the ground. */
export type BoxPlan = readonly [i0: number, j0: number, i1: number, j1: number];

/** Boxes of one size and colour that don't hide each other: columns, chairs, balconies. Three paths, however many. */
export function plainBoxes(
  scene: SiteScene,
  plans: readonly BoxPlan[],
  h: number,
  height: number,
  color: string,
  { noTop = false } = {},
) {
  const top = h + height;
  if (!noTop) {
    const tops = plans.map(([i0, j0, i1, j1]) => topCorners(scene, i0, j0, i1, j1, top));
    fillPolygons(scene, tops, color);
  }
  const fronts = plans.map(([i0, , i1, j1]) => faceYCorners(scene, j1, i0, i1, h, top));
  fillPolygons(scene, fronts, shadeColor(color, boxShades.y));
  const sides = plans.map(([, j0, i1, j1]) => faceXCorners(scene, i1, j0, j1, h, top));
  fillPolygons(scene, sides, shadeColor(color, boxShades.x));
}

/** Darker than the snow around it, or a white box on a white roof would lose its shape. */
const capShade = 0.93;

/** What snow leaves on flat things under the open sky. */
export function laySnow(scene: SiteScene, plans: readonly BoxPlan[], h: number) {
  if (scene.sitePalette.snow) plainBoxes(scene, plans, h, 0.12, shadeColor(snowCapColour(scene), capShade));
}

export interface TurnedBoxOptions {
  /** Windows in every wall; lit by night. */
  glass?: boolean;
  lit?: boolean;
  /** False: no snow on top. */
  snow?: boolean;
}

const litWindow = '#ffd58a';
/** On panes, from their head down to their foot. */
export const glare: Pair = ['rgba(255,255,255,0.4)', 'rgba(160,190,230,0.16)'];

/** Along u or v of the box, at a share of the side. */
type OnWall = (share: number, height: number) => Point;

function drawWindow(scene: SiteScene, at: OnWall, sill: number, head: number, lit: boolean) {
  const { byNight, siteNight, sitePalette } = scene;
  const pane = siteNight ? (lit ? litWindow : siteColors.vehicleGlass[1]) : sitePalette.glass;
  fillPolygon(scene, [at(0.1, sill), at(0.9, sill), at(0.9, head), at(0.1, head)], pane);
  fillPolygon(scene, [at(0.25, head), at(0.42, head), at(0.3, sill), at(0.13, sill)], byNight(glare));
}

/**
 * A box turned about its middle: `a` and `b` are half its length along its own u and v, the angle is in radians. What is
 * returned gives the screen point of any place in the box's own axes, for parts that are fixed to it.
 */
export function rotatedBox(
  scene: SiteScene,
  ci: number,
  cj: number,
  h: number,
  a: number,
  b: number,
  height: number,
  angle: number,
  color: string,
  options: TurnedBoxOptions = {},
): (u: number, v: number, z: number) => Point {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  const top = h + height;
  const local = (u: number, v: number, z: number) => sitePoint(scene, ci + c * u - s * v, cj + s * u + c * v, z);

  const sides = [
    { from: [a, -b], to: [a, b], nx: c, ny: s },
    { from: [-a, b], to: [-a, -b], nx: -c, ny: -s },
    { from: [-a, b], to: [a, b], nx: -s, ny: c },
    { from: [a, -b], to: [-a, -b], nx: s, ny: -c },
  ] as const;
  for (const { from, to, nx, ny } of sides) {
    if (nx + ny <= 0.001) continue;
    const at: OnWall = (share, z) => local(from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share, z);
    // In steps: a box that turns would fill the store of shades with values that nobody asks for again.
    const shade = shadeColor(color, toHundredths(0.8 + 0.08 * (ny - nx)));
    fillPolygon(scene, [at(0, h), at(1, h), at(1, top), at(0, top)], shade);
    if (options.glass) drawWindow(scene, at, h + 0.32 * height, top - 0.1 * height, options.lit ?? false);
  }

  const cover = (share: number, z: number) => [
    local(-a * share, -b * share, z),
    local(a * share, -b * share, z),
    local(a * share, b * share, z),
    local(-a * share, b * share, z),
  ];
  const edge = Math.max(0.5, 0.03 * scene.viewScale);
  fillPolygon(scene, cover(1, top), shadeColor(color, 1.05), 'rgba(255,255,255,0.22)', edge);
  if (scene.sitePalette.snow && options.snow !== false) {
    fillPolygon(scene, cover(0.95, top + 0.08), snowCapColour(scene));
  }
  return local;
}
