/*
 * Paints a kitchen against the back wall, centred on x = 0, and tells the caller where steam
 * should rise. The level picks the equipment: below 2 a plain counter with a drip machine and a
 * kettle, from 2 on tiles, wall cabinets, an espresso machine and a second appliance, and from 3
 * on a fridge. Positions along the counter are shares of the kitchen width, so they move with it,
 * while the machines keep their size. Wall parts come first, then the counter, then what stands on
 * it, because later shapes cover earlier ones.
 */
import { mixColor } from '../../../base/colors.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, lines } from '../kit/palettes.ts';
import type { FacilityAnchors, OfficeLayout, WallFacility } from '../kit/records.ts';
import { drawContactShadow, drawMark, drawObliqueBox, fillPolygon, heightToY, obliqueY } from '../kit/shapes.ts';
import { kitchenWidth } from '../plan/wall-features.ts';
import { drawKettle, drawMug } from './crockery.ts';
import { drawTin, shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;
/**
 * A painter draws in the facility's own frame and reports back by writing to `anchors`, not by a
 * return value.
 */
export type FacilityPainter = (
  ctx: Ctx,
  facility: WallFacility,
  layout: OfficeLayout,
  anchors: FacilityAnchors,
) => void;

/** Equal doors side by side, each with a handle that begins `inset` from its left edge. */
function drawDoors(
  ctx: Ctx,
  x: number,
  w: number,
  depth: number,
  [hBottom, hTop]: readonly [number, number],
  count: number,
  handle: { inset: number; height: number; w: number; color: string },
) {
  // A seam is drawn only between doors, so a single door has none. A width of 100 with two doors
  // gives left edges at `x` and `x + 50`. A count of 0 draws nothing.
  for (let i = 0; i < count; i++) {
    const left = x + (i * w) / count;
    if (i > 0) drawMark(ctx, left, depth, hTop, 1, (hTop - hBottom) * heightToY, 'rgba(80,60,40,0.25)');
    drawMark(ctx, left + handle.inset, depth, handle.height, handle.w, 2.2, handle.color);
  }
}

function drawTiles(ctx: Ctx, x: number, w: number, { T }: OfficeLayout) {
  // An accent that is missing or not written as a hex colour falls back to the fixed one before
  // mixing.
  const accent = T.accent?.startsWith('#') ? T.accent : '#c98a5e';
  drawMark(ctx, x, 0, 145, w, 52 * heightToY, mixColor(accent, '#c9c0b2', 0.5));
  for (let height = 94; height <= 142; height += 8) {
    // Shifts alternate between rows, as in brickwork: height 94 gives 11.75, remainder 1.75, shift
    // 10.5; height 102 gives 12.75, remainder 0.75, shift 4.5. The difference of 6 is half a tile.
    const shift = 6 * ((height / 8) % 2);
    for (let dash = shift; dash < w; dash += 12) {
      // A dash is 11 long in a step of 12; the last one is cut off so that it does not run past
      // the wall tiles.
      drawMark(ctx, x + dash, 0, height, Math.min(11, w - dash), 0.8, 'rgba(255,255,255,0.32)');
    }
  }
}

function drawDripMachine(ctx: Ctx, x: number) {
  drawObliqueBox(ctx, x - 12, x + 12, 15, 40, 93, 128, '#2f2c2a', '#262321');
  drawMark(ctx, x - 9, 40, 124, 18, 3, '#5a5552');
  fillEllipse(ctx, x + 8, obliqueY(40, 117), 1.4, 1.4, '#e86a3c');
  drawTin(ctx, x, 40, 8, 93, 108, 'rgba(160,200,220,0.6)', 'rgba(200,225,235,0.7)');
  // Slightly narrower than the glass and painted after it, so the coffee stays visible inside the
  // pot.
  drawTin(ctx, x, 40, 7, 93.5, 102, '#4a2c1c');
  drawMark(ctx, x - 6, 46, 107, 1.4, 11, lines.edgeStrong);
}

function drawEspressoMachine(ctx: Ctx, x: number) {
  drawObliqueBox(ctx, x - 22, x + 22, 10, 46, 93, 140, '#cfd4d6', '#a9b0b2');
  shadeEnd(ctx, x + 22, 46, 93, 140, 5);
  // From here the parts step forward in depth, from the panel to the mug under the spouts. The
  // mug's rim at 105 stays below the spouts, which start at 112.
  drawObliqueBox(ctx, x - 18, x + 18, 44, 48, 120, 136, '#5a5e66', '#3a3d46');
  drawMark(ctx, x - 14, 48, 133, 14, 6, '#5d86b0');
  for (const key of [5, 10]) fillEllipse(ctx, x + key, obliqueY(48, 129), 1.7, 1.7, '#d9dcdd');
  fillEllipse(ctx, x + 15, obliqueY(48, 133), 1.3, 1.3, '#58e07a');
  drawMark(ctx, x - 14, 46, 112, 28, 16, '#202020');
  for (const spout of [-3.4, 1.4]) drawMark(ctx, x + spout, 47, 112, 2, 3.4, '#d9dcdd');
  drawMug(ctx, x, 48, 105, 7, interior.label);
  drawMark(ctx, x - 15, 48, 95, 30, 2, '#d9dcdd');
  // Cups keep warm on top of it.
  for (const cup of [-13, -4, 5]) drawTin(ctx, x + cup, 26, 3.4, 140, 146, '#f4efe6');
}

/**
 * `x` is the left edge here, while the two coffee machines take their middle.
 */
function drawFridgeFreezer(ctx: Ctx, x: number) {
  drawObliqueBox(ctx, x, x + 64, 0, 62, 0, 190, interior.enamel, interior.enamelFront);
  shadeEnd(ctx, x + 64, 62, 0, 190, 7);
  drawMark(ctx, x, 62, 190, 64, 1, lines.edgeStrong);
  drawMark(ctx, x, 62, 120, 64, 1.4, 'rgba(70,40,30,0.3)');
  for (const height of [153, 112]) drawMark(ctx, x + 6, 62, height, 3, 26, '#a3a8ac');
  drawMark(ctx, x, 62, 5, 64, 5 * heightToY, 'rgba(50,35,28,0.4)');
  drawMark(ctx, x + 30, 62, 106, 15, 11, interior.label);
  drawMark(ctx, x + 32, 62, 103, 9, 1, 'rgba(60,50,45,0.4)');
  drawMark(ctx, x + 32, 62, 100, 7, 1, 'rgba(60,50,45,0.4)');
  fillEllipse(ctx, x + 37, obliqueY(62, 106), 1.8, 1.8, interior.rust);
  drawMark(ctx, x + 50, 62, 100, 6, 6, '#e0a84a');
}

/** A kitchen that grows: a drip machine, then espresso and cabinets, at last a fridge. */
export const coffeeCorner: FacilityPainter = (ctx, { lvl, w }, layout, anchors) => {
  const x0 = -w / 2;
  const cw = kitchenWidth({ lvl, w });
  drawContactShadow(ctx, 6, 33, 0.6 * w, 26, 0.18);
  if (lvl >= 2) {
    drawTiles(ctx, x0, cw, layout);
    drawObliqueBox(ctx, x0, x0 + cw, 0, 36, 160, 215, '#e6dac4', '#cdbfa8');
    const handle = { inset: 6, height: 165, w: 8, color: '#8a6a4b' };
    // The count follows the width, so doors stay about 50 wide: a kitchen of 180 gives 3.6,
    // rounded to 4 doors of 45.
    drawDoors(ctx, x0, cw, 36, [160, 215], roundHalfUp(cw / 50), handle);
    shadeEnd(ctx, x0 + cw, 36, 160, 215, 6);
    // Light under the cabinets.
    drawMark(ctx, x0 + 4, 36, 160, cw - 8, 1.6, '#fff1c2');
    drawMark(ctx, x0 + 4, 36, 158, cw - 8, 14, 'rgba(255,236,190,0.16)');
  }

  const [front, top, edge] =
    lvl >= 2
      ? [interior.kitchen, interior.enamel, interior.enamelFront]
      : [interior.kitchenPlain, '#c9b493', '#a99476'];
  // The body gets no colour for its top, because the slab from 88 to 93 covers it.
  drawObliqueBox(ctx, x0, x0 + cw, 0, 60, 0, 88, null, front);
  const handle = { inset: 8, height: 80, w: 14, color: lvl >= 2 ? '#e9ebec' : '#7c5a3e' };
  drawDoors(ctx, x0, cw, 60, [5, 88], roundHalfUp(cw / 48), handle);
  shadeEnd(ctx, x0 + cw, 60, 5, 88, 7);
  drawMark(ctx, x0, 60, 5, cw, 5 * heightToY, 'rgba(50,35,28,0.4)');
  drawObliqueBox(ctx, x0 - 3, x0 + cw + 3, -2, 63, 88, 93, top, edge);
  drawMark(ctx, x0, 60, 88, cw, 2.4, lines.wallShadow);

  const machineX = x0 + 0.3 * cw;
  if (lvl >= 2) drawEspressoMachine(ctx, machineX);
  else drawDripMachine(ctx, machineX);
  // Height 145 clears both machines, which end at 128 and 140. The point is in canvas units of the
  // facility's frame.
  anchors.steam = [machineX, obliqueY(40, 145)];

  const besideX = x0 + 0.62 * cw;
  if (lvl >= 2) {
    drawObliqueBox(ctx, besideX - 24, besideX + 24, 8, 48, 93, 122, '#f6f3ee', '#dedad2');
    drawMark(ctx, besideX - 21, 48, 118, 31, 19, '#2b2d30');
    // Three points make a slanted glint: two at height 118 and the third, under the first, at 104.
    fillPolygon(
      ctx,
      [-21, -10, -21].flatMap((x, i) => [besideX + x, obliqueY(48, i === 2 ? 104 : 118)]),
      'rgba(255,255,255,0.14)',
    );
    drawMark(ctx, besideX + 14, 48, 117, 7, 2.6, '#58e07a');
    for (const height of [111, 106, 101]) drawMark(ctx, besideX + 14, 48, height, 7, 1.6, '#9aa0a3');
  } else {
    drawKettle(ctx, besideX, obliqueY(30, 108), 10, 13, interior.rust);
  }
  [interior.rust, '#f2ece2', interior.denim].forEach((color, i) => {
    drawMug(ctx, x0 + 0.82 * cw + 12 * i, 44, 103, 8, color);
  });
  if (lvl >= 3) drawFridgeFreezer(ctx, x0 + cw + 4);
};
