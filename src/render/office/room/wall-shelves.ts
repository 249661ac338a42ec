/*
 * Paints the shelves of the back wall and what stands or hangs on them. Things stand on the upper
 * edge of a board, so they are drawn upward from it with negative offsets, while shadows, brackets
 * and vines go downward. These painters ignore the height they are given and find lower boards as
 * a difference of two wall heights. That ties them to the upper edges listed for them in `looks`.
 */
import { cycle } from '../../../base/lookup.ts';
import { pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { binderColors, bookColors, interior, lines, potPalettes } from '../kit/palettes.ts';
import type { DecorPainter } from '../kit/records.ts';
import { fillPolygon, fillRect, fillRoundRect, heightToY, strokeCurve } from '../kit/shapes.ts';
import { wallY } from '../kit/wall-frames.ts';
import { drawFramed } from './wall-papers.ts';

type Ctx = CanvasRenderingContext2D;

/** A board with its shadow; things stand on `y`. */
function drawShelf(ctx: Ctx, y: number, w: number, color: string) {
  // The shadow goes first, set off by 2 to the right and 4 down, so the board leaves it visible
  // below.
  fillRect(ctx, 2, y + 4, w, 4, lines.wallShadow);
  fillRect(ctx, 0, y, w, 4, color);
}

export const drawBinderShelves: DecorPainter = (ctx, w, _h, random, { lvl }) => {
  const board = lvl >= 5 ? interior.smokedOak : interior.shelfOak;
  // The origin lies at height 178, so this is the distance down to a shelf at 128. If the edge in
  // `looks` moves, the 178 has to move with it.
  const lower = wallY(128) - wallY(178);
  for (const y of [0, lower]) {
    drawShelf(ctx, y, w, board);
    for (const x of [8, w - 10]) fillRect(ctx, x, y + 4, 2, 6, board);
    // A binder is less than 10 wide, so one that starts before w - 10 stays on the board.
    for (let x = 4; x < w - 10; ) {
      if (y === lower && x > 0.6 * w) {
        for (let sheet = 0; sheet < 4; sheet++) fillRect(ctx, x, y - 3 - 3.4 * sheet, 26, 3, '#efe6d2');
        // Jumps past the pile of 26 and leaves a gap. At w = 100 the pile starts between 60 and
        // 71, so the jump also ends the row and there is one pile.
        x += 40;
        continue;
      }
      // The height is in wall units and needs heightToY; the width is used as it is.
      const [width, height] = [7 + 3 * random(), heightToY * (30 + 4 * random())];
      fillRect(ctx, x, y - height, width, height, pickOne(random, binderColors));
      fillRect(ctx, x + 1.5, y - height + 4, width - 3, 6, interior.label);
      fillEllipse(ctx, x + width / 2, y - 5, 1.5, 1.5, 'rgba(40,25,15,0.45)');
      x += width + 1;
    }
  }
};

const trophies = [
  { x: 14, size: 30, color: interior.gold },
  { x: 38, size: 22, color: '#c3c7ca' },
  { x: 62, size: 36, color: interior.gold },
  { x: 88, size: 20, color: interior.bronze },
] as const;

/** Its origin lies at the upper edge of the plaques. */
export const drawAwards: DecorPainter = (ctx, w, _h, _random, { lvl }) => {
  // The same reckoning as for the binders, here from the origin at 205 down to a shelf at 150.
  const shelf = wallY(150) - wallY(205);
  fillRect(ctx, 2, shelf + 5, w, 4, lines.wallShadow);
  fillRect(ctx, 0, shelf, w, 4, lvl >= 5 ? 'rgba(200,225,235,0.85)' : interior.shelfOak);
  fillRect(ctx, 0, shelf, w, 1, lines.edgeStrong);

  ['#4b6a8a', interior.walnut].forEach((face, i) => {
    const x = 18 + 44 * i;
    drawFramed(ctx, x, 0, 34, 26, 2, interior.smokedOak, face);
    fillRect(ctx, x + 8, 6, 18, 3, interior.gold);
    fillRect(ctx, x + 6, 14, 22, 1.4, 'rgba(255,255,255,0.6)');
    fillRect(ctx, x + 9, 18, 16, 1.4, 'rgba(255,255,255,0.6)');
  });

  for (const { x, size, color } of trophies) {
    fillRect(ctx, x - 7, shelf - 6, 14, 6, interior.walnutEdge);
    // A cup grows from the shelf up: 6 of base, 0.4 of its size as stem, 0.5 as bowl. Size 30 puts
    // the foot of the bowl 18 above the shelf and the rim 33. Widths do not follow the size.
    const foot = shelf - 6 - 0.4 * size;
    const rim = foot - 0.5 * size;
    fillRect(ctx, x - 1.5, foot, 3, 0.4 * size, color);
    fillPolygon(ctx, [x - 8, rim, x + 8, rim, x + 4, foot, x - 4, foot], color);
    fillRect(ctx, x - 5, shelf - 6 - 0.85 * size, 1.5, 0.35 * size, 'rgba(255,255,255,0.55)');
  }
};

const vineLeaves = ['#76a865', '#58805a'] as const;

/** Books, and a plant that hangs down over the edge. */
export const drawShelfPlant: DecorPainter = (ctx, w, _h, random, { lvl }) => {
  drawShelf(ctx, 0, w, lvl >= 6 ? interior.smokedOak : '#8d6544');
  for (let i = 0; i < 6; i++) {
    // Books alternate between 24 and 26 wall units, so the row looks uneven.
    const height = heightToY * (24 + 2 * (i % 2));
    fillRect(ctx, 50 + 6 * i, -height, 5, height, pickOne(random, bookColors));
  }
  const [body, shade] = cycle(potPalettes, 0);
  fillRect(ctx, 12, -14, 18, 14, body);
  fillRect(ctx, 24, -14, 6, 14, shade);

  for (let i = 0; i < 9; i++) {
    // Lengths jump about between 18 and 44 without chance: 18, 31, 44, 27 and so on. The vines
    // start above the board and are painted after it, so they hang in front.
    const length = 18 + ((13 * i) % 30);
    const swing = 3 * (i % 3);
    strokeCurve(ctx, [16 + 3 * i, -12], [6 + 4 * i, length / 2], [10 + 3 * i + swing, length], '#5f8a55', 1);
    for (let k = 0; k < 4; k++) {
      // Leaves sit at 0.3, 0.52, 0.74 and 0.96 of the length, the last one close to the tip.
      fillEllipse(ctx, 8 + 3 * i + swing + k, (0.3 + 0.22 * k) * length, 3, 2.2, cycle(vineLeaves, k));
    }
  }
  // A tuft that hides the upper edge of the pot, at -14.
  for (let i = 0; i < 5; i++) fillEllipse(ctx, 16 + 3 * i, -16 - 3 * (i % 2), 4, 3, cycle(vineLeaves, i));

  // The radius equals the distance to the board, so the ball rests on it.
  fillEllipse(ctx, w - 10, -6, 6, 6, interior.sage);
  fillRoundRect(ctx, w - 14, -14, 8, 3, 1, interior.rust);
};
