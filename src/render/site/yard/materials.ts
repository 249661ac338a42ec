/*
 * Paints the materials that lie about the yard, from heaps and pallets to pipes and sheet piles.
 * Each exported function takes a ground position, turns it into canvas points with `sitePoint` or
 * hands boxes to `texturedBox`, and paints what lies behind or below before what covers it. The
 * same functions serve two passes: while `scene.shadowPass` is set they leave out lines, gloss and
 * fills, and give only boxes or a plain shadow shape. No state is kept between calls; uneven edges
 * and shades come from `latticeNoise`, fed with an index and the position along i.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { silhouette } from '../../common/silhouette.ts';
import type { Pair } from '../../common/theme.ts';
import { fillPolygon, strokeLines, strokePolyline, strokeSegment } from '../kit/faces.ts';
import { planeEllipse } from '../kit/marks.ts';
import { snowCapColour } from '../kit/palette.ts';
import { type Place, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { addShadowHull, shadowRect } from '../kit/shadows.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';
import type { TextureName } from '../kit/textures.ts';

// Every piece stands on the ground at (i, j), its back left corner unless told otherwise, and is `length` long along i.

const ring = (corners: number, at: (angle: number, corner: number) => Place): Place[] =>
  Array.from({ length: corners }, (_, corner) => at((2 * Math.PI * corner) / corners, corner));

const footOfHeap = 'rgba(30,20,16,0.22)';

/** Bulk material around (i, j), in its own kind of grain. */
export function drawHeap(
  scene: SiteScene,
  i: number,
  j: number,
  r: number,
  h: number,
  color: string,
  texture: TextureName = 'grain',
) {
  // Only the reach along i is uneven. The noise gets the corner's number and i but not j, and
  // along j the heap is flattened to 0.85 of `r`.
  const outline = ring(18, (angle, n) => [
    i + Math.cos(angle) * r * (0.9 + 0.15 * latticeNoise(n, i)),
    j + Math.sin(angle) * r * 0.85,
  ]);
  // The shadow gets 0.7 of `h`, about half of the painted height: a heap with h = 2.4 is drawn
  // 3.24 high, but its shadow reckons with 1.68.
  if (scene.shadowPass) return addShadowHull(scene, outline, 0, 0.7 * h);

  const { siteCtx: ctx, viewScale: s } = scene;
  const height = 1.35 * h;
  const peak = sitePoint(scene, i + 0.2, j - 0.1, height);
  // Points on the slopes at 0.8 and 0.75 of the height, so that the heap looks rounded and not
  // like a cone with straight sides.
  const shoulders = [
    sitePoint(scene, i - 0.2 * r, j, 0.8 * height),
    sitePoint(scene, i + 0.35 * r, j + 0.2, 0.75 * height),
  ];
  const body = silhouette([...outline.map(([oi, oj]) => sitePoint(scene, oi, oj)), peak, ...shoulders]);

  // Canvas y grows downward: the lightest spot lies to the left of the peak and a little below it.
  const [lightX, lightY] = [peak.x - 0.35 * r * s, peak.y + 0.15 * height * s];
  const light = ctx.createRadialGradient(lightX, lightY, 0, peak.x, peak.y + 0.5 * height * s, 1.6 * r * s);
  light.addColorStop(0, shadeColor(color, 1.18));
  light.addColorStop(0.45, color);
  light.addColorStop(1, shadeColor(color, 0.55));
  fillPolygon(scene, body, light);
  texturedFace(scene, body, texture, 't', 2.5, [i, j, 0], 0.9);
  // Darkens from left to right, so only x matters and both y are 0. It comes after the texture, so
  // that the grain on the far side gets darker too.
  const shade = ctx.createLinearGradient(peak.x - 0.2 * r * s, 0, peak.x + 1.4 * r * s, 0);
  shade.addColorStop(0, 'rgba(24,16,20,0)');
  shade.addColorStop(1, 'rgba(24,16,20,0.5)');
  fillPolygon(scene, body, shade);

  // The low points follow each other, from the first one after a high one.
  const isLow = ({ y }: Point) => y > peak.y + 0.6 * height * s;
  // The outline may begin in the middle of the foot. With low, high, high, low, low the start is 3
  // and the foot becomes 3, 4, 0; in plain order 0, 3, 4 the line would cut across the heap.
  // `at(-1)` compares the first point with the last one.
  const start = body.findIndex((point, n) => isLow(point) && !isLow(body.at(n - 1) as Point));
  const foot = [...body.slice(start), ...body.slice(0, start)].filter(isLow);
  if (foot.length > 1) strokePolyline(scene, foot, footOfHeap, Math.max(1, 0.25 * s));

  if (scene.sitePalette.snow) {
    // The rim lies round the peak's own offset at half the painted height, so the snow covers the
    // upper half and leaves the foot bare. It is painted last, over the shade.
    const rim = ring(12, (angle) => [i + 0.2 + 0.5 * r * Math.cos(angle), j - 0.1 + 0.45 * r * Math.sin(angle)]);
    const cap = ragged(silhouette([peak, ...rim.map(([ri, rj]) => sitePoint(scene, ri, rj, 0.5 * height))]), peak);
    fillPolygon(scene, cap, snowCapColour(scene));
    texturedFace(scene, cap, 'sparkle', 't', 3, [i, j, 0], 0.8);
  }
}

/** Snow slides down in tongues: between its corners the edge runs back toward the peak. */
const ragged = (outline: readonly Point[], peak: Point): Point[] =>
  outline.flatMap((corner, n) => {
    // The remainder joins the last corner to the first, so the closed edge gets a notch there as
    // well.
    const next = outline[(n + 1) % outline.length] as Point;
    const between = { x: (corner.x + next.x) / 2, y: (corner.y + next.y) / 2 };
    // The middle moves 0.16 of the way to the peak: between (0, 10) and (10, 10), with the peak at
    // (5, 0), the notch lies at (5, 8.4).
    return [corner, { x: lerp(between.x, peak.x, 0.16), y: lerp(between.y, peak.y, 0.16) }];
  });

type PalletLoad = 'block' | 'brick' | 'bag';
const brick: Pair = ['#a8573e', '#7a3a28'];
const wrapping: Pair = ['rgba(255,255,255,0.3)', 'rgba(200,212,236,0.16)'];

/**
 * The deck is 1.2 by 1 and 0.14 high, and every load starts at that height. Sacks take a branch of
 * their own and return before the solid stack and its film.
 */
export function drawPallet(scene: SiteScene, i: number, j: number, load: PalletLoad = 'block') {
  const { byNight, sitePalette } = scene;
  const wood = byNight(siteColors.pallet);
  texturedBox(scene, i, j, i + 1.2, j + 1, 0, 0.14, wood, { tx: 'plank', m: 1.2, ao: false, snow: false });
  if (load === 'bag') {
    const sacks = byNight(siteColors.sack);
    for (let n = 0; n < 3; n++) {
      // The middle layer is 0.04 narrower at each end than those below and above it, so the sacks
      // don't look like one block.
      const inset = 0.06 + 0.04 * (n % 2);
      const options = { ao: false, snow: n === 2 };
      // Layers start at 0.14, 0.38 and 0.62. Each is 0.23 high in a step of 0.24, which leaves a
      // thin gap between them.
      texturedBox(scene, i + inset, j + 0.06, i + 1.2 - inset, j + 0.94, 0.14 + 0.24 * n, 0.23, sacks, options);
      if (!scene.shadowPass) drawSackSeams(scene, i, j, 0.14 + 0.24 * n, sacks);
    }
    return;
  }
  const isBrick = load === 'brick';
  const color = isBrick ? byNight(brick) : sitePalette.block;
  const grain = { tx: 'blocks', m: isBrick ? 1 : 2.4, ta: 0.9 } as const;
  texturedBox(scene, i + 0.04, j + 0.04, i + 1.16, j + 0.96, 0.14, 1, color, grain);
  if (scene.shadowPass) return;
  const band = ([along, h]: Place) => sitePoint(scene, i + along, j + 0.96, h);
  // The film goes over the finished stack, on its front face at j + 0.96. `diagonal` is declared
  // further down, which works because it is read only when the function is called, after the
  // module has loaded.
  fillPolygon(scene, diagonal.map(band), byNight(wrapping));
}
/** Light on the film around a stack: along its front, and up. */
const diagonal: readonly Place[] = [
  [0.15, 1.1],
  [0.4, 1.1],
  [0.9, 0.2],
  [0.65, 0.2],
];

/** Two sacks lie side by side on each face. */
function drawSackSeams(scene: SiteScene, i: number, j: number, h: number, color: string) {
  // One seam halves the front, the other the right side. That side ends at 1.14 or 1.10 depending
  // on the layer's inset; 1.12 lies between them and serves both.
  const seams = [
    [sitePoint(scene, i + 0.6, j + 0.94, h), sitePoint(scene, i + 0.6, j + 0.94, h + 0.23)],
    [sitePoint(scene, i + 1.12, j + 0.5, h), sitePoint(scene, i + 1.12, j + 0.5, h + 0.23)],
  ];
  strokeLines(scene, seams, shadeColor(color, 0.6), Math.max(0.5, 0.04 * scene.viewScale));
}

const tieWire = '#2a2a2a';

/** Bars on two sleepers. */
export function drawRebarRack(scene: SiteScene, i: number, j: number, length: number) {
  const { siteCtx: ctx, viewScale: s, byNight, sitePalette } = scene;
  const timber = byNight(siteColors.smallTimber);
  for (const at of [i + 0.6, i + length - 0.9]) {
    texturedBox(scene, at, j - 0.2, at + 0.25, j + 1.2, 0, 0.18, timber, { ao: false });
  }
  // One box stands for all bars. Its height of 0.6 is that of the top layer: 0.26 + 2 * 0.17. The
  // sleepers come before this return, so they are handed over in both passes.
  if (scene.shadowPass) return shadowRect(scene, i, j, i + length, j + 1, 0, 0.6);

  const width = Math.max(1, 0.11 * s);
  const end = 0.8 * width;
  // Layers of 4, 3 and 2 bars, from the ground up and from the back to the front, so that each bar
  // may cover those behind it.
  for (let layer = 0; layer < 3; layer++) {
    for (let bar = 0; bar < 4 - layer; bar++) {
      const steel = shadeColor(sitePalette.rebar, latticeNoise(bar + 5 * layer, i) < 0.5 ? 1 : 0.82);
      // Half a step per layer puts a bar over the gap below: the first of layer 1 is at 0.22,
      // between those at 0.1 and 0.34.
      const across = j + 0.1 + 0.24 * (bar + 0.5 * layer);
      const h = 0.26 + 0.17 * layer;
      const tip = sitePoint(scene, i + length, across, h);
      strokeSegment(scene, sitePoint(scene, i, across, h), tip, steel, width);
      const light = [sitePoint(scene, i, across, h + 0.04), sitePoint(scene, i + length, across, h + 0.04)];
      strokePolyline(scene, light, shadeColor(steel, 1.4), Math.max(0.5, 0.3 * width));
      ctx.fillStyle = shadeColor(steel, 1.6);
      ctx.fillRect(tip.x - end / 2, tip.y - end / 2, end, end);
    }
  }
  // Each wire is a closed triangle: low at the back, low at the front, over the top layer, and
  // back to its first point.
  const wires = [i + 1.6, i + length - 1.8].map((at) => {
    const first = sitePoint(scene, at, j + 0.05, 0.3);
    return [first, sitePoint(scene, at, j + 1, 0.3), sitePoint(scene, at, j + 0.6, 0.72), first];
  });
  strokeLines(scene, wires, tieWire, 0.8);
}

/** Slabs, panels or panes, with spacers between them. */
export function drawSlabStack(
  scene: SiteScene,
  i: number,
  j: number,
  count: number,
  length = 3.4,
  depth = 1.3,
  color = scene.sitePalette.conc,
  texture: TextureName = 'concf',
) {
  const timber = scene.byNight(siteColors.smallTimber);
  for (let n = 0; n < count; n++) {
    // A step is a spacer of 0.08 and a slab of 0.18. The stack therefore ends at 0.26 * count, the
    // height that the shadow below uses: 1.04 for four slabs.
    const z = 0.26 * n;
    for (const at of [i + 0.3, i + length - 0.5]) {
      const bare = { ao: false, snow: false, sh: false };
      texturedBox(scene, at, j + 0.1, at + 0.2, j + depth - 0.1, z, 0.08, timber, bare);
    }
    const shift = 0.06 * (n % 2);
    const isTop = n === count - 1;
    const surface = { tx: texture, m: 2.4, ao: false, snow: isTop, sh: isTop };
    texturedBox(scene, i + shift, j + shift, i + shift + length, j + shift + depth, z + 0.08, 0.18, color, surface);
  }
  if (scene.shadowPass) shadowRect(scene, i, j, i + length, j + depth, 0, 0.26 * count);
}

/** Under planks: the one at the end that is seen. */
const nearBearer: Pair = ['#7a5a3a', siteColors.smallTimber[1]];

/** Planks in three layers on bearers. */
export function drawTimberStack(scene: SiteScene, i: number, j: number, length = 4) {
  const { byNight } = scene;
  const board = byNight(siteColors.board);
  // The bearer at the far end comes first, since they are painted in this order.
  const bearers = [
    [i + 0.4, byNight(siteColors.smallTimber)],
    [i + length - 0.6, byNight(nearBearer)],
  ] as const;
  for (let layer = 0; layer < 3; layer++) {
    // A bearer of 0.1 and planks of 0.3 fill 0.4 of each step of 0.42, so a narrow gap stays under
    // the next bearer.
    const z = 0.42 * layer;
    for (const [at, bearer] of bearers) {
      texturedBox(scene, at, j, at + 0.15, j + 1.2, z, 0.1, bearer, { ao: false, snow: false, sh: false });
    }
    const isTop = layer === 2;
    const options = { tx: 'plank', m: 0.8, ao: layer === 0, snow: isTop, sh: isTop } as const;
    texturedBox(scene, i, j, i + length, j + 1.2, z + 0.1, 0.3, board, options);
    if (scene.shadowPass) continue;
    // Five lines on the end face divide its depth of 1.2 into six boards of 0.2.
    const joints = [1, 2, 3, 4, 5].map((n) => [
      sitePoint(scene, i + length, j + 0.2 * n, z + 0.1),
      sitePoint(scene, i + length, j + 0.2 * n, z + 0.4),
    ]);
    strokeLines(scene, joints, shadeColor(board, 0.5), 0.8);
  }
}

const cable: Pair = ['#2f343a', '#22252b'];
const flangeEdge = 'rgba(0,0,0,0.3)';
const spoke = 'rgba(60,35,10,0.35)';
const drumWidth = 0.8;

/** A drum that stands on edge, its axis along j; (i, j) is the foot of its back flange. */
export function drawCableDrum(scene: SiteScene, i: number, j: number, r = 0.9) {
  if (scene.shadowPass) return shadowRect(scene, i - r, j, i + r, j + drumWidth, 0, 2 * r);
  const { viewScale: s, byNight } = scene;
  const [wood, wound] = [byNight(siteColors.board), byNight(cable)];
  const front = j + drumWidth;
  // `radius` is a share of `r`, and the centre is `r` above the ground, so a circle of radius 1
  // just touches it.
  const around = (angle: number, radius: number, at: number) =>
    sitePoint(scene, i + radius * r * Math.cos(angle), at, r + radius * r * Math.sin(angle));
  const circle = (radius: number, at: number) =>
    Array.from({ length: 24 }, (_, n) => around((Math.PI * n) / 12, radius, at));

  // The order matters: back flange, wound cable, its turns, then the front flange, which hides the
  // near edge of the cable.
  planeEllipse(scene, 'y', i, j, r, r, shadeColor(wood, 0.75), flangeEdge);
  fillPolygon(scene, silhouette([...circle(0.72, j), ...circle(0.72, front)]), wound);
  // The side that can be seen, from low on the right to high on the left.
  const turns = [1, 2, 3, 4].map((n) =>
    Array.from({ length: 9 }, (_, step) => around(Math.PI * (step / 8 - 0.25), 0.72, j + 0.16 * n)),
  );
  strokeLines(scene, turns, shadeColor(wound, 1.7), Math.max(0.6, 0.05 * s));

  planeEllipse(scene, 'y', i, front, r, r, wood, flangeEdge);
  texturedFace(scene, circle(1, front), 'plank', 'y', 1.4, [i - r, front, 0], 0.6);
  // Four directions, about 45 degrees apart, and their opposites make eight spokes.
  const spokes = [0, 0.785, 1.57, 2.355].flatMap((angle) =>
    [angle, angle + Math.PI].map((turned) => [around(turned, 0.25, front), around(turned, 0.95, front)]),
  );
  strokeLines(scene, spokes, spoke, 0.8);
  planeEllipse(scene, 'y', i, front + 0.01, r, 0.22 * r, shadeColor(wood, 0.6), flangeEdge);
}

const bore: Pair = ['#3b4248', '#1a1e22'];

/** Six pipes in a pyramid. */
export function drawPipeStack(
  scene: SiteScene,
  i: number,
  j: number,
  length = 5,
  color = scene.byNight(siteColors.darkSteel),
) {
  if (scene.shadowPass) return shadowRect(scene, i, j, i + length, j + 1.8, 0, 1.1);
  const { viewScale: s, byNight } = scene;
  for (const [column, row] of pyramid) {
    // Pipes are 0.6 across. Half a column aside and 0.52 up is a distance of about 0.6, so each
    // pipe rests on the two below it.
    const [across, h] = [j + 0.3 + 0.6 * column, 0.3 + 0.52 * row];
    const around = ring(16, (angle) => [across + 0.285 * Math.cos(angle), h + 0.285 * Math.sin(angle)]);
    // The outline around both end circles is the whole barrel; the end that is seen is painted
    // over it afterwards.
    const body = silhouette([i, i + length].flatMap((at) => around.map(([dj, z]) => sitePoint(scene, at, dj, z))));
    const light = [sitePoint(scene, i, across, h + 0.135), sitePoint(scene, i + length, across, h + 0.135)];
    fillPolygon(scene, body, shadeColor(color, 0.7));
    strokePolyline(scene, light, shadeColor(color, 1.25), Math.max(1, 0.105 * s));
    planeEllipse(scene, 'x', i + length, across, h, 0.3, shadeColor(color, 0.95), shadeColor(color, 0.5), 0.8);
    planeEllipse(scene, 'x', i + length, across, h, 0.216, byNight(bore));
  }
}
/**
 * Also the order of painting: lower rows first, and in a row from the back to the front. Otherwise
 * pipes behind would cover those before them.
 */
const pyramid: readonly (readonly [column: number, row: number])[] = [
  [0, 0],
  [1, 0],
  [2, 0],
  [0.5, 1],
  [1.5, 1],
  [1, 2],
];

/** Sheet piles that wait for the pit, or come out of it. */
export function drawSheetStack(scene: SiteScene, i: number, j: number, length = 9) {
  const steel = scene.byNight(siteColors.sheetWall);
  for (let n = 0; n < 4; n++) {
    // Every other sheet lies 0.1 further to the front, so that the edges of the four stay apart to
    // the eye.
    const shift = 0.1 * (n % 2);
    const options = { tx: 'corr', m: 1.6, ao: false, snow: n === 3, sh: n === 3 } as const;
    texturedBox(scene, i, j + shift, i + length, j + 0.7 + shift, 0.17 * n, 0.15, steel, options);
  }
}
