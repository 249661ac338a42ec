/*
 * Paints the small things on a desk by looking up a painter for the kind asked for. Painters take
 * x and depth in the desk's frame and build up from the desk top at height 76. A kind without a
 * painter draws nothing and takes no number from the generator. The generator belongs to the
 * caller, which uses one for a whole island, so a painter that took more numbers would change the
 * things at later seats.
 */
import { pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { drawHardHat } from '../kit/hard-hat.ts';
import { bookColors, interior, leaves, light, lines } from '../kit/palettes.ts';
import type { ClutterKind } from '../kit/records.ts';
import { fillPolygon, fillRect, fillRoundRect, obliqueY, strokePolyline } from '../kit/shapes.ts';
import { drawMug } from './crockery.ts';
import { drawBlock, drawSheet } from './solids.ts';

type Ctx = CanvasRenderingContext2D;
type ClutterPainter = (ctx: Ctx, x: number, d: number, random: () => number) => void;

const mugColors = [interior.rust, '#f2ece2', interior.denim, interior.signal] as const;
const helmetColors = ['#f0c23a', '#f4f1ea', interior.signal] as const;

/** `y` at the foot of the thing, as on the canvas. */
function turned(ctx: Ctx, x: number, y: number, angle: number, paint: () => void) {
  // Moving the origin before rotating makes the thing turn about its own foot, so `paint` must
  // draw around 0, 0. Restoring keeps the tilt away from what is drawn next.
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(angle);
  paint();
  ctx.restore();
}

const painters: Readonly<Partial<Record<ClutterKind, ClutterPainter>>> = {
  mug(ctx, x, d, random) {
    const color = pickOne(random, mugColors);
    fillEllipse(ctx, x + 2, obliqueY(d, 76), 7, 2.2, lines.wallShadow);
    drawMug(ctx, x, d, 87, 9.5, color);
  },
  papers(ctx, x, d) {
    // Three sheets fan out, each one unit higher than the last, and only the top one is a full
    // sheet.
    [-0.12, 0, 0.12].forEach((angle, i) => {
      turned(ctx, x, obliqueY(d, 76 + i), angle, () => {
        if (i === 2) drawSheet(ctx, -11, -7, 22, 14, 0, '#f6f1e8');
        else fillRect(ctx, -11, -7, 22, 14, i % 2 ? '#f6f1e8' : '#ebe4d6');
      });
    });
  },
  plant(ctx, x, d) {
    const pot = '#b5ab9c';
    fillEllipse(ctx, x + 2, obliqueY(d, 76), 9, 2.6, lines.wallShadow);
    fillPolygon(
      ctx,
      [x - 6, obliqueY(d, 87), x + 6, obliqueY(d, 87), x + 4.6, obliqueY(d, 76), x - 4.6, obliqueY(d, 76)],
      pot,
    );
    fillPolygon(
      ctx,
      [x + 2, obliqueY(d, 87), x + 6, obliqueY(d, 87), x + 4.6, obliqueY(d, 76), x + 1.6, obliqueY(d, 76)],
      '#9c9184',
    );
    // Five overlapping leaves, 3 apart from x - 6 to x + 6, alternate in height and colour; they
    // come after the pot to cover its rim.
    for (const [i, height] of [92, 97, 92, 97, 92].entries()) {
      fillEllipse(ctx, x - 6 + 3 * i, obliqueY(d, height), 4, 5.5, leaves[i % 2 ? 0 : 1]);
    }
  },
  hardHat: (ctx, x, d, random) => drawHardHat(ctx, x, obliqueY(d, 77), pickOne(random, helmetColors)),
  folders(ctx, x, d) {
    // Goes from far to near, so the nearer folder overlaps the one behind it.
    [-4, 0, 4].forEach((depth, i) => {
      turned(ctx, x, obliqueY(d + depth, 78), -0.08, () => {
        fillRect(ctx, -13, -2.5, 26, 5, i % 2 ? '#e9e1cf' : interior.rust);
        fillRect(ctx, 9, -2.5, 4, 5, 'rgba(0,0,0,0.12)');
      });
    });
  },
  book(ctx, x, d, random) {
    const color = pickOne(random, bookColors);
    drawBlock(ctx, x - 8, x + 8, d - 10, d + 10, 76, 82, color);
    // The upper block starts at 82, where the lower one ends, and is 1 smaller on each side, so a
    // rim of the lower one shows.
    drawBlock(ctx, x - 7, x + 7, d - 9, d + 9, 82, 86, color, 0.25, -0.05);
  },
  lamp(ctx, x, d) {
    // Returns a canvas x and y as a pair, which can be spread into a list of points or straight
    // into the arguments of a call.
    const at = (side: number, height: number) => [x + side, obliqueY(d, height)] as const;
    fillEllipse(ctx, ...at(0, 76), 6, 2, '#2f3236');
    strokePolyline(ctx, [...at(0, 76), ...at(4, 108), ...at(-6, 112)], '#2f3236', 1.6);
    fillPolygon(ctx, [...at(-12, 104), ...at(-2, 104), ...at(-5, 114), ...at(-9, 114)], interior.signal);
    fillRect(ctx, ...at(-11.4, 104), 8.8, 1.6, light.strip);
  },
  photo(ctx, x, d) {
    const y = obliqueY(d, 92);
    fillRect(ctx, x - 3, y + 3, 10, 11, lines.wallShadow);
    fillRoundRect(ctx, x - 5, y, 10, 13, 0.8, interior.smokedOak);
    fillRect(ctx, x - 3.5, y + 1.5, 7, 10, '#bcd6dc');
    fillEllipse(ctx, x + 1.4, y + 4.4, 1.3, 1.3, '#f2c14e');
    fillRect(ctx, x - 3.5, y + 7.5, 7, 4, leaves[1]);
  },
};

/** One small thing on a desk top, 76 above the floor. Mug, helmet and book take their colour from the generator. */
export const drawDeskClutter = (ctx: Ctx, kind: ClutterKind, x: number, d: number, random: () => number) =>
  painters[kind]?.(ctx, x, d, random);
