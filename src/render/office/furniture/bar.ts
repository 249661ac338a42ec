/*
 * Paints the bar from flat canvas shapes around a middle at x = 0, working from the back wall
 * toward the viewer. Positions are mostly given as x, depth and height, and `obliqueY` and
 * `heightToY` turn them into canvas pixels. Nothing sorts the shapes by depth, so the order of the
 * calls alone decides what covers what: shelves, back cabinet, counter, drinks, stools, lamps. The
 * bottle shelves read the generator first and the streaks on the counter top read it after them,
 * so a number more or less on the shelves moves the streaks as well.
 */
import { pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, light, lines } from '../kit/palettes.ts';
import type { ItemPainter } from '../kit/records.ts';
import {
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillRect,
  fillRoundRect,
  heightToY,
  obliqueY,
  strokeEllipse,
  tintColor,
  verticalFade,
} from '../kit/shapes.ts';
import { drawMug } from './crockery.ts';
import { drawBlock, drawGlow, shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

const bottles = ['#5f7a4a', '#7a3b32', '#c9973b', '#8fb0a0', '#4b3a2a', '#e3d8c2'] as const;

function drawBottle(ctx: Ctx, x: number, foot: number, height: number, color: string) {
  const tall = height * heightToY;
  const body = 0.7 * tall;
  fillRoundRect(ctx, x, foot - body, 6, body, 1.4, color);
  // The neck is 1 pixel longer than the gap above the body, so no seam shows: with `tall` 20 the
  // body starts 14 above the foot and the neck ends at 13.
  fillRect(ctx, x + 2, foot - tall, 2, tall - body + 1, color);
  fillRect(ctx, x + 1.8, foot - tall - 0.8, 2.4, 1.6, tintColor(color, -0.3));
  fillRect(ctx, x, foot - 0.5 * body, 6, 0.3 * body, 'rgba(255,246,224,0.5)');
  fillRect(ctx, x + 1, foot - 0.65 * tall, 1, 0.5 * tall, 'rgba(255,255,255,0.4)');
}

function drawBottleShelves(ctx: Ctx, random: () => number, metal: string) {
  for (const x of [-99, 97]) drawMark(ctx, x, 0, 206, 2, 206 * heightToY, metal);
  for (const height of [126, 168]) {
    const shelf = obliqueY(0, height);
    fillRect(ctx, -100, shelf + 4, 200, 4, lines.wallShadow);
    fillRect(ctx, -100, shelf, 200, 4, '#c9a47a');
    fillRect(ctx, -100, shelf, 200, 1, lines.edge);
    // There are 21 places, from -94 to 86, and a bottle 6 wide still ends inside the shelf. A
    // place left empty takes one number from the generator, a filled one takes more.
    for (let x = -94; x < 94; x += 9) {
      if (random() < 0.15) continue;
      const size = 18 + 14 * random();
      drawBottle(ctx, x, shelf, size, pickOne(random, bottles));
    }
  }
  // The warm glow comes after the bottles so that it tints them too.
  const [top, foot] = [obliqueY(0, 210), obliqueY(0, 120)];
  fillRect(
    ctx,
    -104,
    top,
    208,
    foot - top,
    verticalFade(ctx, top, foot, 'rgba(255,220,160,0)', 'rgba(255,220,160,0.18)'),
  );
}

function drawDrinks(ctx: Ctx) {
  const depth = 16;
  const glass = 'rgba(160,195,212,0.75)';
  drawMark(ctx, -58.5, depth, 114, 1, 4, glass);
  fillEllipse(ctx, -58, obliqueY(depth, 110), 2.4, 0.8, glass);
  drawMark(ctx, -60, depth, 122, 4, 8, glass);
  drawMark(ctx, -60, depth, 119, 4, 3, '#7a3b32');
  drawMark(ctx, -20, depth, 120, 6, 9, 'rgba(200,225,235,0.6)');
  drawMark(ctx, -20, depth, 115, 6, 4.4, 'rgba(224,160,70,0.7)');
  drawMug(ctx, 33, depth, 117, 6.4, interior.label);
}

function drawStool(ctx: Ctx, x: number, seat: string) {
  // Depth 52 is in front of the counter top, which ends at 34, so stools have to be painted after
  // the counter.
  const at = (height: number) => obliqueY(52, height);
  drawContactShadow(ctx, x + 3, at(0), 14, 4, 0.16);
  fillEllipse(ctx, x, at(2), 10, 3, '#2f3236');
  fillRect(ctx, x - 1.5, at(70), 3, 70 * heightToY, '#4a4e57');
  strokeEllipse(ctx, x, at(26), 8, 2.4, '#2f3236', 1.2);
  fillEllipse(ctx, x, at(72) + 1.4, 12, 4.4, tintColor(seat, -0.25));
  fillEllipse(ctx, x, at(72), 12, 4.4, seat);
  fillEllipse(ctx, x, at(74), 11, 3.4, tintColor(seat, 0.2));
}

function drawPendant(ctx: Ctx, x: number, metal: string) {
  const [top, end] = [obliqueY(30, 262), obliqueY(30, 190)];
  fillRect(ctx, x - 0.4, top, 0.8, end - top, interior.ceilingEdge);
  // The glow goes first and stays behind the lamp.
  drawGlow(ctx, x, end + 6, 24, light.barGlow);
  fillEllipse(ctx, x, end + 3, 5, 6, metal);
  fillEllipse(ctx, x, end + 7.6, 3.6, 1.6, light.strip);
  fillEllipse(ctx, x - 1.8, end + 1, 1, 2.4, lines.edgeStrong);
}

/** 232 wide. Free on the floor it brings its own back wall. */
export const drawBarCounter: ItemPainter = (ctx, random, { lvl }, free) => {
  const [wood, seat, metal] =
    lvl === 7 ? ['#4f3626', interior.petrol, interior.brass] : ['#7a5537', interior.rust, '#3a3d46'];
  drawContactShadow(ctx, 8, 12, 124, 24, 0.24);
  if (free) {
    drawBlock(ctx, -110, 110, -16, -6, 0, 214, wood, 0.15, -0.25);
    drawMark(ctx, -106, -6, 210, 212, 210 * heightToY, tintColor(wood, -0.12));
    for (let x = -96; x < 106; x += 10) drawMark(ctx, x, -6, 210, 0.8, 210 * heightToY, 'rgba(30,15,10,0.16)');
  }
  drawBottleShelves(ctx, random, metal);

  drawObliqueBox(ctx, -106, 106, -10, 0, 0, 92, '#4a4e57', '#2f3236');
  drawObliqueBox(ctx, -100, -20, -8, 0, 92, 100, '#f6f3ee', '#e9e4da');
  fillEllipse(ctx, 40, obliqueY(-4, 104), 10, 4, '#c3c7ca');
  fillEllipse(ctx, 40, obliqueY(-4, 105), 8, 3, '#dfe2e3');

  drawBlock(ctx, -112, 112, 2, 30, 0, 104, wood);
  for (let x = -110; x < 110; x += 8) drawMark(ctx, x, 30, 100, 1, 98 * heightToY, 'rgba(30,15,10,0.28)');
  shadeEnd(ctx, 112, 30, 0, 104, 10);
  drawMark(ctx, -112, 30, 6, 224, 2, metal);
  // The top reaches depth 34 while the front stands at 30; the dark stripe painted next, at 103.5,
  // is the shadow of that overhang.
  drawObliqueBox(ctx, -116, 116, 0, 34, 104, 110, '#e9e6df', '#cfcac0');
  drawMark(ctx, -112, 30, 103.5, 224, 3, 'rgba(30,15,10,0.22)');
  for (let i = 0; i < 6; i++) {
    // x runs from -110 to 90, so a streak 20 wide ends by 110, within the top.
    const [x, depth] = [-110 + 200 * random(), 4 + 26 * random()];
    drawMark(ctx, x, depth, 110, 20, 0.8, 'rgba(255,255,255,0.7)');
  }
  drawDrinks(ctx);
  for (const x of [-78, -26, 26, 78]) drawStool(ctx, x, seat);
  for (const x of [-60, 0, 60]) drawPendant(ctx, x, metal);
};
