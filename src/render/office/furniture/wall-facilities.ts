/*
 * Paints the large fixtures at the foot of the wall. drawWallFacilities looks up the painter by
 * the facility's k and passes everything on. The painters written out below count x from the
 * middle of the fixture, start at -w / 2 and set up as many units as its level, so w has to grow
 * with the level or the units run past it. Their random numbers come from generators seeded anew
 * at each call, which keeps books and lamps the same at every repaint. Lamps that blink are only
 * noted in anchors, for the caller to use.
 */
import { makeRng, pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { drawHardHat } from '../kit/hard-hat.ts';
import { bookColors, interior, lines } from '../kit/palettes.ts';
import type { WallFacility } from '../kit/records.ts';
import {
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillPolygon,
  fillRect,
  fillRoundRect,
  heightToY,
  obliqueY,
  strokeCurve,
  strokeLine,
  tintColor,
} from '../kit/shapes.ts';
import { coffeeCorner, type FacilityPainter } from './coffee-corner.ts';
import { drawBlock, shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

/** A sheet rolled up, leaning to one side; its foot stands on (x, y). */
function drawRoll(ctx: Ctx, x: number, y: number, w: number, h: number, turn: number, color: string, cap: string) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn);
  // Drawn upward from the origin, so the turn swings the top and leaves the foot in place.
  fillRoundRect(ctx, -w / 2, -h, w, h, 1, color);
  fillRect(ctx, w / 6, -h, w / 3, h, 'rgba(70,40,30,0.12)');
  fillRoundRect(ctx, -w / 2, -h, w, 4, 1, cap);
  ctx.restore();
}

/** Books stand until the shelf is full; here and there one is missing. */
function drawBooks(ctx: Ctx, left: number, shelf: number, random: () => number) {
  const foot = obliqueY(34, shelf);
  // Starts stay below left + 76, but a book may be up to 9 wide: one that starts at 75 and is 8
  // wide ends at 83. The side post painted later covers it from 80 on.
  for (let x = left + 6; x < left + 76; ) {
    // These draws come before the test for a gap, so a gap uses them up too. A change in their
    // number or order gives the later books other sizes and colours.
    const [width, height, color] = [4 + 5 * random(), 22 + 10 * random(), pickOne(random, bookColors)];
    if (random() < 0.08) {
      x += 8;
      continue;
    }
    const top = foot - height * heightToY;
    fillRect(ctx, x, top, width, foot - top, color);
    fillRect(ctx, x, top, 1, foot - top, 'rgba(30,18,12,0.35)');
    fillRect(ctx, x + 1, top, width - 1, 0.9, lines.edgeFaint);
    if (width > 7 && random() < 0.5) fillRect(ctx, x + 1, foot - 0.7 * (foot - top), width - 1, 4, '#e9d9b4');
    x += width + 0.6;
  }
}

const bookcases: FacilityPainter = (ctx, { lvl, w }) => {
  const x0 = -w / 2;
  // The level is part of the seed, so one more bookcase also changes the books in the others.
  const random = makeRng(31 + lvl);
  drawContactShadow(ctx, 6, 18, 0.6 * w, 20, 0.18);
  for (let i = 0; i < lvl; i++) {
    const x = x0 + 5 + 84 * i;
    drawObliqueBox(ctx, x, x + 84, 0, 34, 0, 196, '#6b4a35', '#5e402d');
    drawMark(ctx, x + 4, 34, 192, 76, 188 * heightToY, '#4a3326');
    for (let j = 0; j < 5; j++) {
      const shelf = 6 + 37.5 * j;
      drawMark(ctx, x + 4, 34, shelf + 37.5, 76, 5, 'rgba(20,10,5,0.28)');
      drawBooks(ctx, x, shelf, random);
      drawMark(ctx, x + 2, 34, shelf, 80, 4, '#7a573e');
      drawMark(ctx, x + 2, 34, shelf, 80, 0.8, lines.edgeFaint);
    }
    drawMark(ctx, x + 80, 34, 196, 4, 196 * heightToY, '#553a29');
    drawMark(ctx, x, 34, 196, 84, 1, lines.edgeFaint);
  }

  const top = obliqueY(17, 196);
  drawHardHat(ctx, x0 + 27, top, '#f0c23a');
  if (lvl >= 2) drawHardHat(ctx, x0 + 111, top, '#f4f1ea');
  for (let j = 0; j < 3; j++) {
    // Counted from the right end of the last case: at level 2 the first roll stands at x0 + 143.
    drawRoll(ctx, x0 + 5 + 84 * lvl - 30 + 6 * j, top, 5, 28, -0.25, tintColor('#e3d8c2', 0.25 * j), '#5b7ca0');
  }
};

const ledColors = ['#58e07a', '#f2b84b', '#5ab0ff'] as const;

const serverRacks: FacilityPainter = (ctx, { lvl, w }, _layout, anchors) => {
  const x0 = -w / 2;
  const random = makeRng(77);
  drawContactShadow(ctx, 6, 25, 0.6 * w, 26, 0.2);
  // From the tray down into every rack.
  for (let i = 0; i < lvl; i++) {
    const x = x0 + 30 + 66 * i;
    strokeCurve(
      ctx,
      [x - 8, obliqueY(10, 212)],
      [x - 14, obliqueY(20, 206)],
      [x - 9, obliqueY(30, 198)],
      '#5ab0ff',
      1.6,
    );
    strokeCurve(
      ctx,
      [x + 2, obliqueY(10, 212)],
      [x + 8, obliqueY(20, 206)],
      [x + 3, obliqueY(30, 198)],
      '#e0a84a',
      1.6,
    );
  }
  // Comes after the cables, so each box hides the cable ends, which lie at height 198 just under
  // its top at 200.
  for (let i = 0; i < lvl; i++) {
    const x = x0 + 5 + 66 * i;
    drawObliqueBox(ctx, x, x + 60, 0, 70, 0, 200, '#3a3d42', '#2f3236');
    drawMark(ctx, x, 70, 200, 60, 1, lines.edge);
    drawMark(ctx, x + 5, 70, 195, 50, 190 * heightToY, interior.ink);
    // Fourteen units, from 14 to 183 in steps of 13; the highest ends at 194, inside the dark
    // opening that begins at 195.
    for (let height = 14; height <= 183; height += 13) {
      const plate = random() < 0.3 ? '#5a6478' : '#33363e';
      drawMark(ctx, x + 7, 70, height + 11, 46, 10 * heightToY + 0.6, plate);
      drawMark(ctx, x + 7, 70, height + 11, 46, 1, 'rgba(255,255,255,0.16)');
      for (let slot = 0; slot < 4; slot++)
        drawMark(ctx, x + 11 + 6 * slot, 70, height + 6.5, 4, 1.8, 'rgba(0,0,0,0.4)');
      for (let j = 0; j < 3; j++) {
        if (random() >= 0.7) continue;
        // Of the lit lamps about 70 percent get the first colour, 18 the second and 12 the third,
        // since the second test only counts for the remaining 30.
        const color = random() < 0.7 ? ledColors[0] : random() < 0.6 ? ledColors[1] : ledColors[2];
        // Nothing is painted for the lamp here; its place is in the frame of this fixture. The
        // list only grows, so a caller that paints again needs a fresh one or gets each lamp
        // twice.
        anchors.leds.push([x + 40 + 4.5 * j, obliqueY(70, height + 6), color, 10 * random()]);
      }
    }
    if (lvl >= 3) {
      const [top, foot] = [obliqueY(70, 195), obliqueY(70, 5)];
      fillRect(ctx, x + 5, top, 50, foot - top, 'rgba(140,180,205,0.14)');
      fillPolygon(ctx, [x + 5, top, x + 28, top, x + 5, top + 62], 'rgba(255,255,255,0.12)');
      fillPolygon(ctx, [x + 34, top, x + 40, top, x + 5, top + 94, x + 5, top + 78], 'rgba(255,255,255,0.08)');
      drawMark(ctx, x + 51, 70, 108, 2, 16, '#c3c7ca');
    }
  }
  drawMark(ctx, x0, 0, 212, w, 5, '#4a4d52');
  drawMark(ctx, x0, 0, 212, w, 1, lines.edgeFaint);
};

function drawPlot(ctx: Ctx, x: number) {
  const [top, ink] = [obliqueY(50, 84), 'rgba(60,80,110,0.7)'];
  fillRect(ctx, x - 39, top + 1, 80, 40, 'rgba(40,25,15,0.2)');
  fillRect(ctx, x - 40, top, 80, 40, '#f6f3ec');
  ctx.strokeStyle = ink;
  ctx.lineWidth = 0.9;
  ctx.strokeRect(x - 32, top + 8, 34, 24);
  ctx.strokeRect(x + 8, top + 14, 22, 18);
  strokeLine(ctx, x - 14, top + 8, x - 14, top + 32, ink, 0.9);
  strokeLine(ctx, x - 32, top + 20, x - 14, top + 20, ink, 0.7);
  strokeLine(ctx, x + 8, top + 23, x + 30, top + 23, ink, 0.7);
  fillRect(ctx, x + 10, top + 6, 20, 1.4, interior.rust);
  // The lower edge curls.
  fillRoundRect(ctx, x - 40, top + 37, 80, 5, 2.5, '#e6dfd0');
}

const plotterCorner: FacilityPainter = (ctx, { lvl, w }) => {
  const x0 = -w / 2;
  // The plotter reaches 62 to each side, so it starts 8 inside the left edge, and the first
  // cabinet at x + 64 clears it by 2.
  const x = x0 + 70;
  drawContactShadow(ctx, 6, 25, 0.6 * w, 24, 0.18);
  for (let i = 0; i < lvl; i++) {
    const left = x + 64 + 48 * i;
    drawObliqueBox(ctx, left, left + 44, 0, 55, 0, 132, '#9aa0a3', '#868d92');
    shadeEnd(ctx, left + 44, 55, 0, 132, 5);
    for (let drawer = 0; drawer < 4; drawer++) {
      const top = 131 - 32 * drawer;
      drawMark(ctx, left, 55, top, 44, 1, 'rgba(0,0,0,0.25)');
      drawMark(ctx, left, 55, top - 1.2, 44, 0.8, lines.edgeFaint);
      drawMark(ctx, left + 17, 55, top - 6, 10, 3.6, '#f4efe6');
      drawMark(ctx, left + 16, 55, top - 14, 12, 2.4, '#5a5e66');
    }
  }
  for (const leg of [x - 52, x + 50]) {
    drawMark(ctx, leg, 40, 70, 2.6, 70 * heightToY, '#3a3d42');
    drawMark(ctx, leg - 5, 42, 3, 12, 3, '#3a3d42');
  }
  drawObliqueBox(ctx, x - 62, x + 62, 10, 50, 70, 100, interior.enamel, interior.enamelFront);
  drawMark(ctx, x - 60, 50, 87, 120, 3, '#2f3236');
  drawPlot(ctx, x);
  drawBlock(ctx, x - 62, x - 50, 8, 52, 68, 103, '#4a4e57');
  drawBlock(ctx, x + 46, x + 62, 8, 52, 68, 103, '#4a4e57');
  drawMark(ctx, x + 49, 52, 97, 9, 4, '#5ab0ff');
  fillEllipse(ctx, x + 54, obliqueY(52, 85), 1.4, 1.4, '#58e07a');

  // Under the left end: beside it there may be the next facility, or the wall.
  const bin = x - 56;
  // The rolls go first, so the box in front hides their feet at height 14. Their turn runs from
  // -0.2 to 0.2, which spreads them like a fan.
  for (let i = 0; i < 5; i++) {
    const color = i % 2 ? '#cfd8de' : '#e9e1cf';
    drawRoll(ctx, bin - 9 + 4.5 * i, obliqueY(52, 14), 4.8, 42, -0.2 + 0.1 * i, color, 'rgba(0,0,0,0.15)');
  }
  drawObliqueBox(ctx, bin - 14, bin + 14, 40, 64, 0, 40, null, interior.shelfOak);
  shadeEnd(ctx, bin + 14, 64, 0, 40, 4);
  drawMark(ctx, bin - 14, 64, 40, 28, 1.4, lines.edge);
};

/**
 * Not every kind needs an entry: for one without a painter the optional call in drawWallFacilities
 * paints nothing.
 */
const facilityPainters: Readonly<Partial<Record<WallFacility['k'], FacilityPainter>>> = {
  coffee: coffeeCorner,
  library: bookcases,
  server: serverRacks,
  plotter: plotterCorner,
};

/** One facility, around the foot of the wall in its middle. It tells where lights blink and steam rises. */
export const drawWallFacilities: FacilityPainter = (ctx, facility, layout, anchors) =>
  facilityPainters[facility.k]?.(ctx, facility, layout, anchors);
