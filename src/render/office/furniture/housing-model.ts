/*
 * Paints a model housing estate on a plinth, with more houses and trees as the level rises and a
 * glass case from level 3. The base goes down first; houses and trees are then collected as
 * closures with a depth, sorted, and painted from back to front. Case and name plate follow, since
 * they lie over the rest. The generator is seeded from the level alone, so a redraw at the same
 * level gives the same estate.
 */
import { makeRng } from '../../../base/random.ts';
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, lines } from '../kit/palettes.ts';
import {
  depthToY,
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillPolygon,
  fillRect,
  fillRoundRect,
  heightToY,
  obliqueY,
} from '../kit/shapes.ts';
import { fillCentredText, fitFont } from '../room/lettering.ts';
import { shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

/**
 * Top of the lawn, which fills 78 to 82 above the plinth. Houses and case are measured from it;
 * the tree crowns use 86 and 87 directly and have to move with it.
 */
const ground = 82;
/**
 * Middles as x and depth. The order matters: a level shows the first ones of the list, so the
 * houses of a lower level keep their places.
 */
const houses = [
  [-36, -20],
  [8, -26],
  [36, -8],
  [-14, 6],
  [26, 22],
  [-40, 18],
] as const;

function drawHouse(ctx: Ctx, x: number, depth: number, height: number, facade: string) {
  const [far, near, top] = [depth - 7, depth + 7, ground + height];
  fillEllipse(ctx, x + 3, obliqueY(near, ground), 13, 3.4, 'rgba(50,60,35,0.28)');
  drawObliqueBox(ctx, x - 9, x + 9, far, near, ground, top, '#f6f1e8', facade);
  shadeEnd(ctx, x + 9, near, ground, top, 4);
  // Rows of windows stop 2 below the roof: a height of 24 gives rows at 5, 10, 15 and 20.
  for (let storey = 5; storey < height - 2; storey += 5) {
    for (const pane of [-6.6, -1.6, 3.4])
      drawMark(ctx, x + pane, near, ground + storey + 2, 3, 2, 'rgba(70,95,120,0.6)');
  }
  drawMark(ctx, x - 9, far, top, 18, 1.4, '#c9b9a2');
}

/** A showcase that covers all of it; the tallest house fits in. */
function drawCase(ctx: Ctx) {
  // The 78 is taken off after obliqueY and so counts in pixels, not in units of height.
  const [back, front, foot] = [obliqueY(-45, ground) - 78, obliqueY(45, ground) - 78, obliqueY(45, ground)];
  const frame = 'rgba(255,255,255,0.55)';
  fillRect(ctx, -63, back, 126, front - back, 'rgba(220,236,242,0.2)');
  fillRect(ctx, -63, front, 126, foot - front, 'rgba(210,230,238,0.12)');
  fillPolygon(ctx, [-63, front, -26, front, -63, front + 50], 'rgba(255,255,255,0.16)');
  fillPolygon(ctx, [-14, front, -6, front, -63, front + 74, -63, front + 64], 'rgba(255,255,255,0.1)');
  ctx.strokeStyle = frame;
  ctx.lineWidth = 1;
  ctx.strokeRect(-63, back, 126, front - back);
  ctx.strokeRect(-63, front, 126, foot - front);
}

/** Of a whole complex, on its plinth; it grows with every stage. */
export function drawHousingModel(ctx: Ctx, lvl: number, w: number, d: number) {
  drawContactShadow(ctx, 8, 4, 0.5 * w, 0.4 * d * depthToY, 0.2);
  drawObliqueBox(ctx, -65, 65, -45, 45, 0, 78, '#f6f1e8', '#e8e0d2');
  drawMark(ctx, 55, 45, 78, 10, 78 * heightToY, '#d3c9b8');
  drawMark(ctx, -65, 45, 5, 130, 5 * heightToY, 'rgba(50,35,28,0.35)');
  drawObliqueBox(ctx, -61, 61, -41, 41, 78, ground, '#9fae8a', '#7d8a6c');
  drawMark(ctx, -59, 4, ground, 118, 5, '#c9c2b4');
  for (let x = -56; x < 56; x += 9) drawMark(ctx, x, 8, ground, 5, 0.7, lines.edgeStrong);

  // All draws first: the painting goes from back to front.
  const random = makeRng(5 + lvl);
  const things: { depth: number; paint: () => void }[] = [];
  // Levels 1, 2 and 3 show 2, 4 and 6 houses. Heights lie between 24 and 68, and the second house
  // gets 20 more.
  houses.slice(0, Math.min(6, 2 * lvl)).forEach(([x, depth], i) => {
    const height = 24 + 44 * random() + (i === 1 ? 20 : 0);
    // Sorted by its near wall, 7 before the middle, so a tree beside the house's middle is still
    // painted behind it.
    things.push({ depth: depth + 7, paint: () => drawHouse(ctx, x, depth, height, i % 2 ? '#e3d3bd' : '#d98f6c') });
  });
  for (let i = 0; i < 6 + 3 * lvl; i++) {
    const [x, depth] = [-53 + 106 * random(), -35 + 70 * random()];
    const color = random() < 0.5 ? '#5e7350' : '#6f8a5c';
    things.push({
      depth,
      paint() {
        fillEllipse(ctx, x + 1, obliqueY(depth, ground), 3.4, 1.2, 'rgba(50,60,35,0.3)');
        fillEllipse(ctx, x, obliqueY(depth, 86), 3.2, 2.8, color);
        fillEllipse(ctx, x - 0.9, obliqueY(depth, 87), 1.3, 1.1, 'rgba(255,255,255,0.2)');
      },
    });
  }
  for (const { paint } of things.sort((one, other) => one.depth - other.depth)) paint();
  if (lvl >= 3) drawCase(ctx);

  const top = obliqueY(45, 50);
  fillRoundRect(ctx, -25.4, top + 0.9, 52, 12, 1, lines.wallShadow);
  fillRoundRect(ctx, -26, top, 52, 12, 1, interior.brass);
  const label = translate('ЖК').toUpperCase();
  // The translated label varies in length, so its font is fitted to 46 of the plate's 52 pixels.
  fitFont(ctx, label, 8, 46, (size) => `600 ${size}px sans-serif`);
  fillCentredText(ctx, label, 0, top + 6.4, '#3f2a1d');
}
