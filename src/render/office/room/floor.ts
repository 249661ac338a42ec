/*
 * Paints the floor in three layers: the plain colour, the pattern that belongs to the floor kind,
 * and a fade from the back wall to the viewer. The patterns get a generator seeded by the level,
 * so a level's floor comes out the same each time, provided the order of the random calls is kept.
 * The sunlight is a separate pass with its own clip, and the two polygon helpers turn room
 * positions into the flat lists of coordinates that the shape functions take.
 */
import { roundHalfUp } from '../../../base/numbers.ts';
import { makeRng, type Rng } from '../../../base/random.ts';
import { light, workshop } from '../kit/palettes.ts';
import type { FloorKind, OfficeLayout } from '../kit/records.ts';
import {
  clipToPolygon,
  drawContactShadow,
  fillPolygon,
  fillRect,
  fillStreak,
  strokeLine,
  strokePolyline,
  tintColor,
  verticalFade,
} from '../kit/shapes.ts';

type Ctx = CanvasRenderingContext2D;
type FloorPattern = (ctx: Ctx, layout: OfficeLayout, random: Rng) => void;

/** Lines from the back wall toward the viewer, `step` apart. */
function drawLongJoints(ctx: Ctx, layout: OfficeLayout, from: number, step: number, color: string) {
  // The joints run from `fy0` down to the bottom of the canvas; only their x comes from `proj`,
  // once at the wall and once at full depth, which makes them spread toward the viewer. `step` has
  // to be above 0, or the loop would not end.
  const { roomW, roomD, fy0, H, proj } = layout;
  for (let x = from; x < roomW / 2; x += step) strokeLine(ctx, proj(x, 0)[0], fy0, proj(x, roomD)[0], H, color, 1);
}

/** Poured a long time ago, with a stain and a crack. */
const concrete: FloorPattern = (ctx, layout, random) => {
  const { W, H, k, fy0, roomW, roomD, proj } = layout;
  for (let i = 0; i < 400; i++) {
    // Scattered in canvas pixels, not in room units, so the specks do not grow toward the viewer.
    const [x, y] = [random() * W, fy0 + random() * (H - fy0)];
    ctx.fillStyle = random() < 0.5 ? workshop.speckLight : workshop.speckDark;
    ctx.fillRect(x, y, 2 + 3 * random(), 1 + 2 * random());
  }
  const joint = 'rgba(70,60,50,0.25)';
  for (let D = 200; D < roomD; D += 260) {
    const [left, y] = proj(-roomW / 2, D);
    strokeLine(ctx, left, y, proj(roomW / 2, D)[0], y, joint, 1);
  }
  drawLongJoints(ctx, layout, 300 - roomW / 2, 300, joint);
  drawContactShadow(ctx, 0.7 * W, fy0 + 0.6 * (H - fy0), 50 * k, 18 * k, 0.12);
  // Shares of the canvas, taking width and height in turn: on 1000 by 600 the crack starts at 200,
  // 480.
  const crack = [0.2, 0.8, 0.24, 0.83, 0.23, 0.88, 0.27, 0.93].map((share, i) => share * (i % 2 ? H : W));
  strokePolyline(ctx, crack, 'rgba(70,52,44,0.5)', 1);
};

const woodSeam = 'rgba(70,40,30,0.22)';

const boards =
  (stripDepth: number): FloorPattern =>
  (ctx, layout, random) => {
    const { T, W, k, roomW, roomD, yAt, proj } = layout;
    const isHerringbone = T.floorKind === 'herring';
    const seam = Math.max(0.6, 0.8 * k);
    // Distance between the cross seams of one row, in room units: short pieces for herringbone,
    // long boards for planks.
    const pitch = isHerringbone ? 60 : 180;
    for (let row = 0; row * stripDepth < roomD; row++) {
      const D = row * stripDepth;
      const [y0, y1] = [yAt(D), yAt(D + stripDepth)];
      // The extra half pixel overlaps the next row, which is painted afterwards, so no hairline of
      // the base colour shows between them.
      fillRect(ctx, 0, y0, W, y1 - y0 + 0.5, tintColor(T.floor, 0.08 * (random() - 0.5)));
      fillRect(ctx, 0, y0, W, seam, woodSeam);
      // Shifts each row so that the seams do not line up: for planks by 0, 67, 134 and then 21, as
      // 201 wraps at 180. Starting at or before the left wall keeps the row's beginning covered.
      for (let x = -roomW / 2 - ((67 * row) % pitch); x < roomW / 2; x += pitch) {
        const px = proj(x, D)[0];
        if (isHerringbone) {
          fillPolygon(ctx, [px, y0, px + 4 * k, y1, px + 5 * k, y1, px + k, y0], woodSeam);
          const face = tintColor(T.floor, 0.1 * (random() - 0.5));
          fillRect(ctx, px + 2 * k, y0 + 1, 20 * k, y1 - y0 - 1, face);
        } else {
          fillRect(ctx, px, y0, seam, y1 - y0, woodSeam);
        }
      }
    }
  };

const carpet: FloorPattern = (ctx, { T, W, H, fy0, roomW, roomD, yAt, proj }, random) => {
  for (let row = 0; row * 60 < roomD; row++) {
    const D = row * 60;
    const [y0, y1] = [yAt(D), yAt(D + 60)];
    for (let column = 0; column * 60 < roomW; column++) {
      const x = column * 60 - roomW / 2;
      const left = proj(x, D)[0];
      // The random part is at most 0.01 either way, so light squares stay between 0.02 and 0.04
      // and dark ones between -0.04 and -0.02, and the chequered pattern holds.
      const shade = ((row + column) % 2 ? 0.03 : -0.03) + 0.02 * (random() - 0.5);
      // The width is measured to where the next square begins, plus half a pixel of overlap
      // against gaps.
      fillRect(ctx, left, y0, proj(x + 60, D)[0] - left + 0.5, y1 - y0 + 0.5, tintColor(T.floor, shade));
    }
  }
  for (let i = 0; i < 1400; i++) {
    ctx.fillStyle = random() < 0.5 ? 'rgba(255,255,255,0.04)' : 'rgba(40,30,25,0.05)';
    ctx.fillRect(random() * W, fy0 + random() * (H - fy0), 1.4, 1.4);
  }
};

const tiles: FloorPattern = (ctx, layout, random) => {
  const { T, W, k, fy0, roomW, roomD, yAt, proj } = layout;
  const grout = 'rgba(120,110,100,0.35)';
  for (let D = 0; D < roomD; D += 90) {
    const [y0, y1] = [yAt(D), yAt(D + 90)];
    fillRect(ctx, 0, y0, W, y1 - y0 + 0.5, tintColor(T.floor, 0.04 * (random() - 0.5)));
    strokeLine(ctx, 0, y0, W, y0, grout, 1);
  }
  drawLongJoints(ctx, layout, -roomW / 2, 90, grout);
  const sheen = verticalFade(ctx, fy0, fy0 + 120 * k, light.tileSheen, 'rgba(255,232,186,0)');
  for (let i = 0; i < 5; i++) {
    // The middles of five equal parts of the wall: -0.4, -0.2, 0, 0.2 and 0.4 of the room's width.
    const x = proj(roomW * ((i + 0.5) / 5 - 0.5), 0)[0];
    fillStreak(ctx, x - 40 * k, fy0, 80 * k, 120 * k, sheen);
  }
};

const patterns: Readonly<Record<FloorKind, FloorPattern>> = {
  concrete,
  planks: boards(20),
  herring: boards(30),
  carpet,
  tiles,
};

/** Within the floor's outline, which the caller clips to. */
export function drawFloor(ctx: Ctx, layout: OfficeLayout) {
  const { lvl, T, W, H, fy0 } = layout;
  fillRect(ctx, 0, fy0, W, H - fy0, T.floor);
  patterns[T.floorKind](ctx, layout, makeRng(7919 * lvl));
  // Has to come last: it darkens the pattern together with the base, so that both recede alike.
  fillRect(ctx, 0, fy0, W, H - fy0, verticalFade(ctx, fy0, H, light.floorFar, 'rgba(40,25,15,0.12)'));
}

/** Points of the floor, as corners of a polygon on the canvas. */
export const floorPolygon = ({ proj }: OfficeLayout, ...points: readonly (readonly [x: number, D: number])[]) =>
  points.flatMap(([x, D]) => proj(x, D).slice(0, 2));

/** The floor on the canvas, between the far corners of the room. */
export const floorOutline = ({ W, H, fy0 }: OfficeLayout, left: number, right: number) => [
  ...[left, fy0, right, fy0],
  ...[W, H, 0, H],
];

/** The sun through the windows of the back wall. */
export function drawWindowLight(ctx: Ctx, layout: OfficeLayout, left: number, right: number) {
  const { lvl, k, roomD, proj } = layout;
  // At most 300 deep: a room of 400 gives 280, one of 500 already stops at 300.
  const reach = Math.min(0.7 * roomD, 300);
  ctx.save();
  clipToPolygon(ctx, floorOutline(layout, left, right));
  for (const [x0, x1, sill] of layout.wins ?? []) {
    // Through a slit under the ceiling no sun reaches the floor.
    if (sill > 200) continue;
    const w = x1 - x0;
    // The light leans to the right as it comes forward, more so for a wide window: with a width of
    // 200 the patch is shifted by 10 at the wall and by 90 at its far end. The bars below use the
    // same two shifts and so stay inside it.
    const spread = 70 + 0.1 * w;
    const patch = floorPolygon(layout, [x0 + 10, 2], [x1 + 10, 2], [x1 + spread, reach], [x0 + spread, reach]);
    fillPolygon(ctx, patch, verticalFade(ctx, proj(x0, 2)[1], proj(x0, reach)[1], light.sun, 'rgba(255,244,214,0)'));
    if (lvl === 1 || w <= 120) continue;
    // A width of 200 counts as 3 panes, 2.5 rounded up, and gets two bars between them.
    const bars = Math.max(1, roundHalfUp(w / 80));
    for (let i = 1; i < bars; i++) {
      const x = x0 + (w * i) / bars;
      const [[farX, farY], [nearX, nearY]] = [proj(x + 10, 2), proj(x + spread, reach)];
      strokeLine(ctx, farX, farY, nearX, nearY, light.sunBars, 4 * k);
    }
  }
  ctx.restore();
}
