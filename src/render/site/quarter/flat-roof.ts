/*
 * Paints a flat roof: first the deck, then either a sunshade or a small stair box followed by the
 * feature that fits the kind of roof. The entry point gathers the wall rectangle, its spans and
 * the roof height in one record, which it hands to the painters. Plan positions become canvas
 * points through sitePoint, while radii and line widths grow with viewScale. What is painted later
 * covers what came before, so the order of calls is part of the picture.
 */
import { colorChannels, shadeColor } from '../../../base/colors.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { plainBox } from '../kit/boxes.ts';
import { pickBySeed } from '../kit/chance.ts';
import { fillPolygon, fillTopIfAny, strokeLines, strokePolyline, strokeSegment } from '../kit/faces.ts';
import { glowSprite } from '../kit/marks.ts';
import { dimAtNight, type QuarterRoof, snowCapColour } from '../kit/palette.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { awningColours, siteColors } from '../kit/site-colors.ts';

/**
 * The spans dx and dy are derived from the corners once, in drawFlatRoof, and must agree with
 * them. Painters measure heights upward from z.
 */
interface FlatRoof {
  scene: SiteScene;
  x0: number;
  y0: number;
  x1: number;
  y1: number;
  dx: number;
  dy: number;
  z: number;
  wall: string;
  seed: number;
}

/** Awnings, sunshades and kiosks are hardly dimmed by night: the street lives on them. */
export function awningColor({ siteNight }: SiteScene, seed: number): string {
  const color = pickBySeed(awningColours, seed);
  return siteNight ? shadeColor(color, 0.72) : color;
}

/**
 * The cloth slopes from 2.3 at the back to 2.2 at the front and reaches past both posts: with dx =
 * 10 the posts stand at 0.6 and 5.5 from the left, the cloth runs from 0.5 to 6.
 */
function drawSunshade({ scene, x0, y0, y1, dx, dy, z, seed }: FlatRoof) {
  const at = (i: number, j: number, h: number) => sitePoint(scene, i, j, z + h);
  const posts = [x0 + 0.6, x0 + 0.55 * dx].map((i) => [at(i, y1 - 0.6, 0), at(i, y1 - 0.6, 2.2)]);
  strokeLines(scene, posts, scene.byNight(siteColors.pole), Math.max(1, 0.08 * scene.viewScale));
  const [left, right, back, front] = [x0 + 0.5, x0 + 0.6 * dx, y0 + 0.4 * dy, y1 - 0.5];
  const cloth = [at(left, back, 2.3), at(right, back, 2.3), at(right, front, 2.2), at(left, front, 2.2)];
  fillPolygon(scene, cloth, awningColor(scene, seed));
}

function drawStairHead({ scene, x0, y0, dx, dy, z, wall }: FlatRoof) {
  // At the limits of 4 and 3 the box would span 1 to 2.8 and 0.9 to 2.4, so on larger roofs it
  // stays within the walls.
  if (dx <= 4 || dy <= 3) return;
  const [i, j] = [x0 + 0.25 * dx, y0 + 0.3 * dy];
  plainBox(scene, i, j, i + 1.8, j + 1.5, z, 1.5, shadeColor(wall, 0.9));
  if (scene.sitePalette.snow) plainBox(scene, i, j, i + 1.8, j + 1.5, z + 1.5, 0.12, snowCapColour(scene));
}

const barrelWood: Pair = ['#8a6a4a', townColors.tank[1]];

/** A barrel of wood on four legs. */
function drawWaterTank({ scene, x0, y0, dx, dy, z }: FlatRoof) {
  if (dx <= 5) return;
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const [ci, cj] = [x0 + 0.68 * dx, y0 + 0.45 * dy];
  const corners = [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ] as const;
  // Feet lie 0.6 from the centre and tops 0.48, so the legs lean inward under the barrel.
  const legs = corners.map(([a, b]) => [
    sitePoint(scene, ci + 0.6 * a, cj + 0.6 * b, z),
    sitePoint(scene, ci + 0.48 * a, cj + 0.48 * b, z + 1.3),
  ]);
  strokeLines(scene, legs, byNight(townColors.post), Math.max(0.8, 0.06 * s));

  // One x serves both points because they differ only in height. The barrel starts at 1.3, where
  // the legs end.
  const [{ x, y: foot }, { y: rim }] = [sitePoint(scene, ci, cj, z + 1.3), sitePoint(scene, ci, cj, z + 3.5)];
  const r = 1.05 * s;
  const wood = byNight(barrelWood);
  const body = ctx.createLinearGradient(x - r, 0, x + r, 0);
  body.addColorStop(0, shadeColor(wood, 1.08));
  body.addColorStop(1, shadeColor(wood, 0.72));
  ctx.beginPath();
  ctx.moveTo(x - r, rim);
  ctx.lineTo(x - r, foot);
  // Running anticlockwise from PI to 0 follows the lower half of the ellipse, the near edge of the
  // bottom. The upper edge may stay straight, as the lid covers it.
  ctx.ellipse(x, foot, r, r / 2, 0, Math.PI, 0, true);
  ctx.lineTo(x + r, rim);
  ctx.fillStyle = body;
  ctx.fill();

  ctx.beginPath();
  for (const share of [0.3, 0.7]) {
    const y = lerp(foot, rim, share);
    // Without this move the path would join the end of one hoop to the start of the next.
    ctx.moveTo(x - r, y);
    ctx.ellipse(x, y, r, r / 2, 0, Math.PI, 0, true);
  }
  ctx.strokeStyle = shadeColor(wood, 0.6);
  ctx.lineWidth = Math.max(0.6, 0.05 * s);
  ctx.stroke();

  ctx.beginPath();
  // The lid is 5% wider than the barrel, and fill closes the path back to the apex.
  ctx.moveTo(x, rim - s);
  ctx.lineTo(x - 1.05 * r, rim);
  ctx.ellipse(x, rim, 1.05 * r, r / 2, 0, Math.PI, 0, true);
  ctx.fillStyle = scene.sitePalette.snow ? snowCapColour(scene) : shadeColor(wood, 0.8);
  ctx.fill();
}

function drawDome({ scene, x0, y0, x1, y1, dx, dy, z, wall }: FlatRoof) {
  const { siteCtx: ctx, viewScale: s, sitePalette } = scene;
  const d = 0.28 * Math.min(dx, dy);
  const [ci, cj] = [(x0 + x1) / 2, (y0 + y1) / 2];
  plainBox(scene, ci - 0.8 * d, cj - 0.8 * d, ci + 0.8 * d, cj + 0.8 * d, z, 0.9, shadeColor(wall, 0.95));

  const { x, y } = sitePoint(scene, ci, cj, z + 0.9);
  // 1.13 is about 0.8 times the root of 2, so the dome is as wide on the screen as a circle of
  // radius 0.8 d on the box below it.
  const [half, height] = [1.13 * d * s, 1.1 * d * s];
  const color = dimAtNight(scene, sitePalette.th.roofCol ?? townColors.turquoise);
  const shine = ctx.createLinearGradient(x - half, 0, x + half, 0);
  shine.addColorStop(0, shadeColor(color, 1.08));
  shine.addColorStop(1, shadeColor(color, 0.72));
  ctx.beginPath();
  ctx.ellipse(x, y, half, height, 0, Math.PI, 2 * Math.PI);
  // This flatter lower half starts where the upper one ends, so both make one closed outline.
  ctx.ellipse(x, y, half, half / 2, 0, 0, Math.PI);
  ctx.fillStyle = shine;
  ctx.fill();
  const tip = { x, y: y - height };
  strokeSegment(scene, tip, { x, y: tip.y - 1.2 * s }, gilding, Math.max(1, 0.1 * s));
}
/**
 * drawDome reads this only when called, but crownColor reads it while the module loads, so it must
 * stay above that one.
 */
const gilding = '#c9a24a';

const crownColor: Pair = [townColors.finial[0], gilding];

/** A lattice along both front edges, and a mast. */
function drawCrown({ scene, x0, y0, x1, y1, z }: FlatRoof) {
  const { viewScale: s, byNight, siteNight } = scene;
  const at = (i: number, j: number, h: number) => sitePoint(scene, i, j, z + h);
  const bars = [];
  // Bars on an edge 10 long stand at 0.6, 2.2, 3.8, 5.4, 7 and 8.6.
  for (let i = x0 + 0.6; i < x1; i += 1.6) bars.push([at(i, y1, 0), at(i, y1, 3)]);
  for (let j = y0 + 0.6; j < y1; j += 1.6) bars.push([at(x1, j, 0), at(x1, j, 3)]);
  const [color, width] = [byNight(crownColor), Math.max(0.8, 0.09 * s)];
  const [ci, cj] = [(x0 + x1) / 2, (y0 + y1) / 2];
  const top = at(ci, cj, 9);
  strokeSegment(scene, at(ci, cj, 0), top, color, 1.4 * width);
  strokeLines(scene, bars, color, width);
  strokePolyline(scene, [at(x0, y1, 3), at(x1, y1, 3), at(x1, y0, 3)], color, width);
  if (siteNight) glowSprite(scene, top.x, top.y, 1.6 * s, colorChannels(townColors.lamp).join(), 0.8);
}

/** What stands on a flat roof beside the head of the stairs. */
const features: Readonly<Partial<Record<QuarterRoof, (roof: FlatRoof) => void>>> = {
  tank: drawWaterTank,
  dome: drawDome,
  crown: drawCrown,
};

export function drawFlatRoof(scene: SiteScene, walls: Rect, z: number, kind: QuarterRoof, wall: string, seed: number) {
  const [x0, y0, x1, y1] = walls;
  const [dx, dy] = [x1 - x0, y1 - y0];
  const roof: FlatRoof = { scene, x0, y0, x1, y1, dx, dy, z, wall, seed };
  // The rim is 0.35 wide at most and a tenth of the shorter span on small roofs: 2 by 5 gives 0.2.
  // The deck thus keeps at least 80% of either span.
  const inset = Math.min(0.35, 0.1 * dx, 0.1 * dy);
  const deck = scene.sitePalette.snow ? snowCapColour(scene) : scene.byNight(siteColors.flatRoof);
  fillTopIfAny(scene, x0 + inset, y0 + inset, x1 - inset, y1 - inset, z + 0.01, deck);
  // A sun deck ends here and gets no stair box.
  if (kind === 'sunDeck') return drawSunshade(roof);
  drawStairHead(roof);
  // Kinds without an entry in the table add nothing.
  features[kind]?.(roof);
}
