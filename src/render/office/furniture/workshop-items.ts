/*
 * Paints the things that stand in the garage office, one painter for each item, around an origin
 * on the floor. Depths and heights are turned into canvas y by obliqueY or by the kit's shape
 * helpers, while small details are placed directly in pixels. Nothing sorts by depth, so the order
 * of calls decides what covers what: the contact shadow comes first, then the body, then the
 * details on it. Only the workbench takes random numbers; the other items look the same on every
 * draw. The painters are gathered at the end in one object keyed by item.
 */
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, lines, workshop } from '../kit/palettes.ts';
import type { ItemKey, ItemPainter } from '../kit/records.ts';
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
  strokeEllipse,
  strokeLine,
  strokePolyline,
  tintColor,
} from '../kit/shapes.ts';
import { fitFont } from '../room/lettering.ts';
import { drawBlock, drawTin, shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

/**
 * Height of the working surface. The slab and the tools both take it from here, so that tools
 * don't float or sink when it changes.
 */
const benchTop = 90;

function drawSaw(ctx: Ctx) {
  ctx.save();
  // From here on the saw is drawn flat, in its own tilted frame, with (0, 0) at the tip of the
  // blade. The restore at the end matters, as the tools painted next count from the bench's
  // origin.
  ctx.translate(-2, obliqueY(4, benchTop + 1));
  ctx.rotate(-0.08);
  fillPolygon(ctx, [0, 0, 34, 0, 34, -8], '#c3c7ca');
  // Ten teeth, from x = 3 to the last one at 30, which ends at 33 where the handle begins. They
  // start 0.4 above the blade's lower edge, so no gap shows between them and the blade.
  for (let x = 3; x < 33; x += 3) fillPolygon(ctx, [x, -0.4, x + 3, -0.4, x + 1.5, 1.2], '#aeb3b7');
  fillRoundRect(ctx, 33, -9.5, 8, 10, 2.5, interior.rust);
  fillRoundRect(ctx, 35.4, -7, 3.2, 5, 1.4, tintColor(interior.rust, -0.4));
  ctx.restore();
}

/**
 * Has to run after the slab is painted, since everything here stands on it and covers part of it.
 */
function drawBenchTools(ctx: Ctx) {
  drawBlock(ctx, 52, 72, -6, 10, benchTop, 104, '#4f6a8a', 0, -0.12);
  drawMark(ctx, 59, 10, 99, 6, 3, '#d9dcdd');
  drawMark(ctx, 42, 17, benchTop, 28, 2.4, '#e8c860');

  const drill = '#e0a020';
  drawBlock(ctx, -44, -18, -6, 6, benchTop, 102, drill, 0, -0.12);
  drawObliqueBox(ctx, -24, -20, -3, 3, 102, 106, '#3a3d46', '#2b2522');
  drawMark(ctx, -40, 6, 99, 6, 6, '#2b2522');
  drawMark(ctx, -50, 0, 97, 6, 1.6, '#9aa0a3');

  drawSaw(ctx);
  drawMark(ctx, -64, 14, benchTop, 26, 2.4, '#d9dcdd');
  drawMark(ctx, -42, 14, benchTop + 2, 6, 5, '#9aa0a3');
}

const workbench: ItemPainter = (ctx, random) => {
  const wood = '#8a6a4b';
  drawContactShadow(ctx, 6, 8, 86, 18, 0.24);
  // The far pair of legs, at depth -20, goes first and is darker; the near pair may then cover it.
  // Each leg hangs from height 82, the underside of the slab, and its length is converted to
  // pixels with heightToY to reach the floor.
  for (const depth of [-20, 22]) {
    for (const x of [-72, 67]) drawMark(ctx, x, depth, 82, 5, 82 * heightToY, depth < 0 ? '#4a3226' : '#5a4030');
  }
  drawObliqueBox(ctx, -74, 74, -20, 22, 16, 22, '#a47a51', '#7c5a3e');
  [interior.rust, '#4f6a8a', interior.mustard].forEach((color, i) => {
    // Bins 18 wide at a step of 22 leave gaps of 4: -62 to -44, -40 to -22, -18 to 0. They stand
    // at 22, the top of the lower shelf.
    const x = -62 + 22 * i;
    drawBlock(ctx, x, x + 18, -8, 12, 22, 44, color, 0.2);
    fillRect(ctx, x + 2, obliqueY(-6, 44), 14, 6, tintColor(color, -0.45));
    drawMark(ctx, x + 3, 12, 36, 12, 4, interior.label);
  });
  drawBlock(ctx, 16, 66, -10, 16, 22, 40, '#8e4a3c', 0.14);
  drawMark(ctx, 32, 16, 34, 18, 2, '#d9d0bd');

  drawObliqueBox(ctx, -78, 78, -24, 24, 82, benchTop, '#c99a66', wood);
  drawMark(ctx, -78, 24, benchTop, 156, 1, lines.edge);
  drawMark(ctx, -78, 0, benchTop, 156, 0.8, lines.seam);
  for (let i = 0; i < 5; i++) {
    // Three random numbers per scratch, taken in the order x, depth, length. Another order, or an
    // extra call, changes the bench for the same random sequence.
    const [x, depth, length] = [-70 + 140 * random(), -20 + 40 * random(), 6 + 10 * random()];
    // Cuts the scratch at 77, just inside the slab's right edge at 78. With x = 69 and length 15,
    // only 8 is drawn.
    drawMark(ctx, x, depth, benchTop, Math.min(length, 77 - x), 1, 'rgba(60,35,20,0.25)');
  }
  drawBenchTools(ctx);
};

const bike: ItemPainter = (ctx) => {
  // The `as const` keeps the pair a tuple, which lets it be spread into separate x and y arguments
  // below.
  const at = (x: number, height: number) => [x, obliqueY(0, height)] as const;
  const [rear, front, bottom, saddle, head] = [at(-36, 32), at(38, 32), at(-2, 32), at(-12, 74), at(28, 78)];
  drawContactShadow(ctx, 4, 3, 60, 8);
  for (const [x, y] of [rear, front]) {
    strokeEllipse(ctx, x, y, 29, 29 * heightToY, workshop.tyreSide, 3.4);
    strokeEllipse(ctx, x, y, 26.6, 26.6 * heightToY, '#b9bec2', 0.8);
    for (let k = 0; k < 8; k++) {
      // Each line is a full diameter, so eight of them over half a turn make sixteen spokes. The
      // vertical part is scaled by heightToY to match the squashed rims.
      const [across, up] = [27 * Math.cos((k * Math.PI) / 8), 27 * heightToY * Math.sin((k * Math.PI) / 8)];
      strokeLine(ctx, x - across, y - up, x + across, y + up, 'rgba(180,185,190,0.7)', 0.6);
    }
    fillEllipse(ctx, x, y, 2.5, 2.5, '#9aa0a3');
  }

  // Round caps and joins close the corners where the tubes meet; the restore keeps them from
  // leaking into whatever is drawn next.
  ctx.save();
  ctx.lineCap = 'round';
  ctx.lineJoin = 'round';
  // The chain runs behind the frame.
  strokeLine(ctx, bottom[0], bottom[1] - 4.4, rear[0], rear[1] - 2.4, '#5a5552', 0.9);
  strokeLine(ctx, bottom[0], bottom[1] + 4.4, rear[0], rear[1] + 2.4, '#5a5552', 0.9);
  strokePolyline(ctx, [...rear, ...bottom, ...saddle, ...rear], workshop.bicycle, 3.2);
  strokePolyline(ctx, [...bottom, ...head, ...saddle], workshop.bicycle, 3.2);
  strokeLine(ctx, ...head, ...front, workshop.bicycle, 3.2);
  strokeLine(ctx, saddle[0] + 2, saddle[1] - 0.6, head[0] - 3, head[1] - 0.9, tintColor(workshop.bicycle, 0.35), 0.9);
  strokeLine(ctx, ...saddle, ...at(-14, 84), '#3a3d46', 2.4);
  strokePolyline(ctx, [...head, ...at(30, 92), ...at(22, 94)], '#3a3d46', 2.4);
  strokeLine(ctx, ...at(22, 94), ...at(19, 93), '#7a4a34', 3);
  strokeLine(ctx, ...bottom, ...at(3, 22), '#9aa0a3', 1.8);
  strokeLine(ctx, ...at(0, 21.5), ...at(6, 21.5), '#2b2522', 2);
  ctx.restore();

  fillRoundRect(ctx, -24, obliqueY(0, 88), 20, 4, 2, '#7a4a34');
  // Painted after the frame to cover the joint of the tubes at the bottom.
  fillEllipse(ctx, ...bottom, 5, 5, '#5a5552');
  fillEllipse(ctx, ...bottom, 2, 2, '#9aa0a3');
  fillEllipse(ctx, ...at(32, 84), 2.6, 2.6, '#ffe8a8');
};

const ladder: ItemPainter = (ctx) => {
  const wood = '#d9a45a';
  drawContactShadow(ctx, 4, 4, 30, 9, 0.2);
  for (const side of [-1, 1]) {
    strokeLine(ctx, 19 * side, obliqueY(-26, 0), 6 * side, obliqueY(0, 194), tintColor(wood, -0.35), 2);
  }
  // The brace lies on the back legs: at height 70 of 194 they have come from depth -26 to about
  // -17, and from 19 to about 14 off the middle.
  strokeLine(ctx, -14, obliqueY(-17, 70), 14, obliqueY(-17, 70), tintColor(wood, -0.35), 1.6);
  for (let i = 1; i <= 6; i++) {
    const height = 28 * i;
    // Follows the front rails, which narrow from 24 at the floor to 7 at height 196. The first
    // rung, at 28, gets about 21.6 and the sixth, at 168, about 9.4. Change the rails and this
    // formula together.
    const half = 24 - (17 * height) / 196;
    strokeLine(ctx, -half, obliqueY(0, height), half, obliqueY(0, height), '#9aa0a3', 2.2);
    fillRect(ctx, -half, obliqueY(0, height) - 1.1, 2 * half, 0.7, lines.edgeStrong);
  }
  // After the rungs, so that the rails cover their ends.
  for (const side of [-1, 1]) strokeLine(ctx, 24 * side, 0, 7 * side, obliqueY(0, 196), wood, 3);
  fillRoundRect(ctx, -9, obliqueY(0, 200), 18, 6, 1.5, interior.rust);
};

const reel: ItemPainter = (ctx) => {
  const middle = obliqueY(0, 22);
  drawContactShadow(ctx, 4, 3, 24, 8);
  drawMark(ctx, -16, 0, 4, 32, 3, '#5a5552');
  fillEllipse(ctx, 0, middle, 18, 18 * heightToY, interior.signal);
  fillEllipse(ctx, 0, middle, 12, 12 * heightToY, tintColor(interior.signal, -0.22));
  for (let i = 0; i < 4; i++) {
    // Rings at 6, 7.5, 9 and 10.5 stay between the hub of radius 4 and the edge of the darker disc
    // at 12.
    const r = 6 + 1.5 * i;
    strokeEllipse(ctx, 0, middle, r, r * heightToY, 'rgba(255,255,255,0.25)', 0.8);
  }
  fillEllipse(ctx, 0, middle, 4, 4 * heightToY, interior.rust);
  strokeEllipse(ctx, 0, middle, 17, 17 * heightToY, lines.edge, 1, 3.5, 5);
  strokeCurve(ctx, [12, obliqueY(0, 10)], [15, 7], [26, 8], interior.signal, 1.6);
  fillRoundRect(ctx, 10, obliqueY(0, 40), 8, 6, 1, '#3a3d46');
  for (const x of [12.4, 15.6]) fillEllipse(ctx, x, obliqueY(0, 40) + 3, 0.8, 0.8, '#b9bec2');
};

function drawPaintCan(ctx: Ctx, x: number, depth: number, height: number, paint: string) {
  drawTin(ctx, x, depth, 10, 0, height, '#e3d8c2', paint);
  const rim = obliqueY(depth, height);
  fillPolygon(ctx, [x - 10, rim + 3, x + 10, rim + 3, x + 10, rim + 10, x - 10, rim + 10], paint);
  fillRect(ctx, x + 3.5, rim + 3, 6.5, 7, 'rgba(70,40,30,0.14)');
  fillEllipse(ctx, x, rim, 10, 3, tintColor(paint, 0.12));
  strokeEllipse(ctx, x, rim, 9.4, 2.6, lines.edgeStrong, 0.8);
  // The drip starts above the painted band and covers the rim, as if spilled. It is shorter on a
  // can of height 18 or less.
  fillRoundRect(ctx, x - 5, rim + 1.5, 3, height > 18 ? 13 : 10, 1.5, paint);
  // The lower half of an ellipse, so the handle hangs down in front.
  strokeEllipse(ctx, x, rim + 3.5, 10, 8, 'rgba(90,85,82,0.6)', 0.7, 0.1, Math.PI - 0.1);
}

const cans: ItemPainter = (ctx) => {
  drawContactShadow(ctx, 4, 3, 30, 9);
  drawPaintCan(ctx, -16, -4, 26, interior.denim);
  drawPaintCan(ctx, 6, -4, 22, interior.rust);
  // Nearest, hence last: it overlaps both cans behind it.
  drawPaintCan(ctx, -4, 10, 18, '#e0a84a');
};

function drawCarton(ctx: Ctx, x0: number, x1: number, dFar: number, dNear: number, hBottom: number, hTop: number) {
  const middle = (x0 + x1) / 2;
  drawObliqueBox(ctx, x0, x1, dFar, dNear, hBottom, hTop, '#d3ab76', '#c09060');
  shadeEnd(ctx, x1, dNear, hBottom, hTop, 5);
  // Tape along the lid, then a short end of it folded down the front. The lid's depth is halved to
  // get pixels: 40 deep gives 20.
  drawMark(ctx, middle - 3, dFar, hTop, 6, (dNear - dFar) / 2, '#b48552');
  drawMark(ctx, middle - 3, dNear, hTop, 6, 8, '#a97a48');
  drawMark(ctx, x0 + 5, dNear, hBottom + 12, 12, 1.4, 'rgba(90,55,30,0.55)');
  drawMark(ctx, x0, dNear, hTop, x1 - x0, 0.9, lines.edge);
}

const boxes: ItemPainter = (ctx) => {
  drawContactShadow(ctx, 6, 7, 44, 14);
  drawCarton(ctx, -36, 4, -20, 20, 0, 40);
  // Upper-cased before fitting, so that the width is fitted for the letters that are painted.
  const word = translate('Каски').toUpperCase();
  fitFont(ctx, word, 7, 34, (size) => `700 ${size}px sans-serif`);
  ctx.fillStyle = interior.rust;
  // Belongs to the first carton, which spans -36 to 4. Starting at -33 with 34 to fill, the word
  // ends by 1 and leaves 3 free on both sides.
  ctx.fillText(word, -33, obliqueY(20, 26) + 2);
  drawCarton(ctx, 6, 38, -14, 22, 0, 30);
  // Starts at 40, the top of the first carton, and stands on it; raise that one and this must
  // follow.
  drawCarton(ctx, -30, 0, -14, 14, 40, 66);
};

const bucket: ItemPainter = (ctx) => {
  const rim = obliqueY(0, 36);
  drawContactShadow(ctx, 3, 2, 18, 7);
  fillPolygon(ctx, [-13, rim, 13, rim, 10, 0, -10, 0], interior.signal);
  fillPolygon(ctx, [5, rim, 13, rim, 10, 0, 4, 0], tintColor(interior.signal, -0.15));
  fillEllipse(ctx, 0, 0, 10, 2.4, tintColor(interior.signal, -0.08));
  fillEllipse(ctx, 0, rim, 13, 4, interior.rust);
  fillEllipse(ctx, 0, rim, 11, 3, '#e9e4da');
  // The upper half of an ellipse: this handle stands up, its top 10 pixels over the rim, where the
  // grip sits.
  strokeEllipse(ctx, 0, rim, 13, 10, '#5a5552', 1, Math.PI, 2 * Math.PI);
  fillRoundRect(ctx, -3, rim - 11, 6, 2.6, 1.2, '#b58d62');
  fillRoundRect(ctx, -9, obliqueY(0, 30) - 24, 2, 24, 1, '#b58d62');
  fillRect(ctx, -12, rim + 7, 1.4, 14, lines.edge);
};

const toolbox: ItemPainter = (ctx) => {
  const red = '#b8442f';
  drawContactShadow(ctx, 4, 3, 28, 8);
  drawBlock(ctx, -24, 24, -12, 12, 0, 22, red);
  shadeEnd(ctx, 24, 12, 0, 22, 5);
  // The lid begins at 22, where the box ends; the dark line after it marks the joint.
  drawBlock(ctx, -24, 24, -12, 12, 22, 26, red, 0.12, 0.08);
  drawMark(ctx, -24, 12, 22, 48, 0.9, 'rgba(60,20,15,0.4)');
  const grip = (x: number, height: number) => [x, obliqueY(0, height)] as const;
  strokePolyline(ctx, [...grip(-10, 26), ...grip(-10, 34), ...grip(10, 34), ...grip(10, 26)], '#2b2522', 2);
  for (const x of [-15, 9]) drawMark(ctx, x, 12, 18, 6, 3, '#d9dcdd');
};

/**
 * `satisfies` checks the keys and painters but keeps the exact set of keys in the type, so a
 * lookup of a listed item is not possibly undefined.
 */
export const workshopItems = {
  workbench,
  bike,
  ladder,
  reel,
  cans,
  boxes,
  bucket,
  toolbox,
} satisfies Partial<Record<ItemKey, ItemPainter>>;
