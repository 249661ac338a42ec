/*
 * Draws the finish of the back wall, one painter for each level, over a wall colour that has to be
 * there already, since several of them only add specks or lines. In this space x is 0 in the
 * middle of the room and y is 0 at the floor, with heights going negative, so `-top` is the
 * distance from a line down to the floor. Within a painter later layers cover earlier ones, and
 * the order of the random calls decides what the wall looks like.
 */
import { rgbaText } from '../../../base/colors.ts';
import type { Rng } from '../../../base/random.ts';
import { gone, lines, workshop } from '../kit/palettes.ts';
import type { Level, OfficeLayout } from '../kit/records.ts';
import {
  fillPolygon,
  fillRect,
  fillStreak,
  heightToY,
  strokePolyline,
  tintColor,
  verticalFade,
} from '../kit/shapes.ts';
import { patternTop, wallY } from '../kit/wall-frames.ts';

type Ctx = CanvasRenderingContext2D;

/** Works in the space of the back wall, from its left end to its right one. */
export type WallPainter = (ctx: Ctx, layout: OfficeLayout, random: Rng) => void;

/** Upright lines from one height down to the floor, `step` apart. */
function drawUprights(ctx: Ctx, { roomW }: OfficeLayout, step: number, top: number, width: number, color: string) {
  // `top` has to be negative: it is both where the lines start and, with its sign turned, their
  // length.
  ctx.fillStyle = color;
  for (let x = -roomW / 2; x < roomW / 2; x += step) ctx.fillRect(x, top, width, -top);
}

/** Across the whole wall. */
export const drawStrip = (
  ctx: Ctx,
  { roomW }: OfficeLayout,
  y: number,
  height: number,
  color: string | CanvasGradient,
) => fillRect(ctx, -roomW / 2, y, roomW, height, color);

const dampStreak = 'rgba(50,35,25,0.2)';

const dampBricks: WallPainter = (ctx, layout, random) => {
  const { roomW } = layout;
  const left = -roomW / 2;
  const bandFoot = wallY(246);
  drawStrip(ctx, layout, patternTop, bandFoot - patternTop, workshop.band);
  drawStrip(ctx, layout, bandFoot, 1.5, workshop.seams);
  for (let x = left; x < -left; x += 180) fillRect(ctx, x, patternTop, 1, bandFoot - patternTop, workshop.seams);

  for (let i = 0; i < 9; i++) {
    const x = left + random() * roomW;
    const width = 14 + 40 * random();
    // The streaks start at the foot of the band and run down from it by 30 to 110 units of height,
    // fading out at their own end.
    const length = heightToY * (30 + 80 * random());
    const damp = verticalFade(ctx, bandFoot, bandFoot + length, dampStreak, gone(dampStreak));
    fillStreak(ctx, x, bandFoot, width, length, damp);
  }

  for (let i = 0; i < 3; i++) {
    let x = left + roomW * (0.2 + 0.6 * random());
    let y = wallY(60 + 120 * random());
    const points = [x, y];
    for (let j = 0; j < 4; j++) {
      // Each of the four steps strays up to 8 to either side but goes down by 8 to 16, so a crack
      // wanders and still keeps falling.
      x += 16 * (random() - 0.5);
      y += 8 + 8 * random();
      points.push(x, y);
    }
    strokePolyline(ctx, points, workshop.seams, 0.8);
  }
};

const wallpaper: WallPainter = (ctx, layout) => {
  const { roomW, T } = layout;
  const left = -roomW / 2;
  for (let x = left; x < -left; x += 16) fillRect(ctx, x, patternTop, 6, -patternTop, 'rgba(150,115,75,0.07)');
  // Seven rows, at heights from 112 to 244; an eighth would be at 266, beyond the limit.
  for (let row = 0; 112 + 22 * row < 262; row++) {
    const y = wallY(112 + 22 * row);
    // Half the diagonal of a square with sides of 3.6 that stands on its corner, about 2.55.
    const half = 3.6 * Math.SQRT1_2;
    // Odd rows move by 16, half the distance between two diamonds, and so sit in the gaps of the
    // row before.
    for (let x = left + 8 + 16 * (row % 2); x < -left; x += 32) {
      fillPolygon(ctx, [x, y - half, x + half, y, x, y + half, x - half, y], 'rgba(160,110,60,0.13)');
    }
  }

  const panel = tintColor(T.base, 0.3);
  // The stripes above were drawn down to the floor; the panel hides their lower part and must
  // therefore follow them.
  drawStrip(ctx, layout, wallY(94), -wallY(94), panel);
  ctx.lineWidth = 1;
  for (let x = left + 10; x < -left; x += 72) {
    ctx.strokeStyle = tintColor(T.base, 0.04);
    // From a height of 82 down to 16; frames of 60 every 72 leave 12 between them.
    ctx.strokeRect(x, wallY(82), 60, 66 * heightToY);
    fillRect(ctx, x + 1, wallY(82) + 1, 58, 1, lines.edge);
  }
  drawStrip(ctx, layout, wallY(98), 5, tintColor(T.base, 0.2));
  drawStrip(ctx, layout, wallY(98), 1, lines.edgeStrong);
};

const plaster: WallPainter = (ctx, { roomW }, random) => {
  for (let i = 0; i < 700; i++) {
    ctx.fillStyle = random() < 0.5 ? 'rgba(255,255,255,0.12)' : 'rgba(120,90,60,0.09)';
    // Runs from `patternTop` down to the floor: with a top of -400, a random 0.25 gives -300.
    const [x, y] = [-roomW / 2 + random() * roomW, patternTop - random() * patternTop];
    ctx.fillRect(x, y, 1.5 + 2 * random(), 1.5);
  }
};

const beadboard: WallPainter = (ctx, layout, random) => {
  // Comes first so that the grooves lie over the specks. Each groove is a dark line with a light
  // one right beside it, which makes it look cut in.
  plaster(ctx, layout, random);
  const { roomW } = layout;
  for (let x = -roomW / 2; x < roomW / 2; x += 20) {
    fillRect(ctx, x, wallY(104), 1.4, -wallY(104), 'rgba(60,66,76,0.16)');
    fillRect(ctx, x + 1.4, wallY(104), 1, -wallY(104), lines.edgeStrong);
  }
};

const terrazzo: WallPainter = (ctx, layout, random) => {
  const { roomW } = layout;
  for (let i = 0; i < 1100; i++) {
    ctx.fillStyle = random() < 0.5 ? 'rgba(255,248,235,0.3)' : 'rgba(30,40,55,0.1)';
    const x = -roomW / 2 + random() * roomW;
    ctx.fillRect(x, wallY(104) + random() * 104 * heightToY, 1.5, 1.5);
  }
  drawUprights(ctx, layout, 120, wallY(104), 1.2, 'rgba(40,44,56,0.16)');
};

const whitePanels: WallPainter = (ctx, layout) => {
  drawUprights(ctx, layout, 120, patternTop, 1.2, 'rgba(70,50,40,0.13)');
  drawStrip(ctx, layout, wallY(128), 1.2, 'rgba(70,50,40,0.13)');
  drawStrip(ctx, layout, wallY(60), -wallY(60), rgbaText('#8d6544', 0.22));
  // Follows the wood tone laid over the same height, so the narrow slats stay clear on top of it.
  drawUprights(ctx, layout, 9, wallY(60), 1, 'rgba(90,58,36,0.2)');
};

const stoneSlabs: WallPainter = (ctx, { roomW }, random) => {
  const joint = 'rgba(110,100,92,0.26)';
  for (let x = -roomW / 2; x < roomW / 2; x += 130) {
    fillRect(ctx, x, patternTop, 1.2, -patternTop, joint);
    for (let y = 0; y > patternTop; y -= 86) {
      fillRect(ctx, x, y, 130, 1, joint);
      ctx.beginPath();
      ctx.moveTo(x + 130 * random(), y);
      // All four points keep within the slab's 130 across and 86 in height, and a Bézier curve
      // does not leave the hull of its points, so no vein crosses a joint into the neighbour.
      ctx.bezierCurveTo(x + 130 * random(), y - 30, x + 130 * random(), y - 55, x + 130 * random(), y - 86);
      ctx.strokeStyle = 'rgba(130,120,110,0.16)';
      ctx.lineWidth = 0.8;
      ctx.stroke();
    }
  }
};

/**
 * Keyed by `Level`, so the compiler asks for a finish as soon as a level is added.
 */
const finishes: Readonly<Record<Level, WallPainter>> = {
  1: dampBricks,
  2: wallpaper,
  3: plaster,
  4: beadboard,
  5: terrazzo,
  6: whitePanels,
  7: stoneSlabs,
};

/** What the wall is made of. */
export const drawWallPanelling: WallPainter = (ctx, layout, random) => finishes[layout.lvl](ctx, layout, random);
