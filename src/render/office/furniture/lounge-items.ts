/*
 * Paints the pieces for talking and resting: a glazed booth, a ribbon sculpture, an armchair with
 * a lamp, and two sofas around a coffee table, gathered with the reception desk under their item
 * keys. Each painter here works around the origin from the floor and far parts to the near ones.
 * Several choose colours by level, where 7 and sometimes 6 differ from the rest. The booth and the
 * armchair take numbers from the shared generator, so a change in how many they take alters the
 * items painted after them.
 */
import { pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, light, lines, upperLevels } from '../kit/palettes.ts';
import { drawPottedPlant } from '../kit/plants.ts';
import type { ItemKey, ItemPainter } from '../kit/records.ts';
import {
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillPolygon,
  fillRect,
  fillRoundRect,
  fullTurn,
  heightToY,
  obliqueY,
  strokeEllipse,
  tintColor,
} from '../kit/shapes.ts';
import { reception } from './reception.ts';
import { drawBlock, drawFloorLamp, drawOnTop } from './solids.ts';
import { drawPillow, drawSofa, type SofaSize } from './upholstery.ts';

type Ctx = CanvasRenderingContext2D;

/**
 * Levels 7 and 6 have pairs of their own; any other level gets the last one.
 */
function podColors(lvl: number): readonly [frame: string, panel: string] {
  if (lvl === 7) return ['#2a2c30', '#4f6a5c'];
  if (lvl === 6) return ['#3a3d42', '#8d6544'];
  return [interior.gunmetal, '#4f6a80'];
}

/** What one sees through the glass: felt walls, a desk with a laptop, a stool. */
function drawPodInside(ctx: Ctx, panel: string, random: () => number) {
  // The back wall is 100 wide at depth -44 and the opening 108 at depth 44. The floor joins the
  // two as a trapezoid, which makes the booth look deep.
  const [top, foot] = [obliqueY(-44, 222), obliqueY(-44, 0)];
  const height = foot - top;
  fillRect(ctx, -54, top, 108, obliqueY(44, 0) - top, tintColor(panel, -0.3));
  fillPolygon(ctx, [-50, foot, 50, foot, 54, obliqueY(44, 0), -54, obliqueY(44, 0)], tintColor(panel, -0.48));
  fillRect(ctx, -50, top, 100, height, panel);
  // Grain of the felt in light and dark specks by turns. The loop takes 320 numbers from the
  // generator, two a speck. The limit of 48.6 keeps a speck 1.4 wide inside the wall's edge at 50.
  for (let i = 0; i < 160; i++) {
    const [x, y] = [-50 + 100 * random(), top + height * random()];
    fillRect(ctx, Math.min(x, 48.6), y, 1.4, 1.4, i % 2 ? 'rgba(255,255,255,0.13)' : 'rgba(40,25,20,0.14)');
  }
  for (const x of [-17, 17]) fillRect(ctx, x, top, 0.8, height, 'rgba(40,25,20,0.2)');
  // The glow spreads from a small circle near the ceiling to a radius of 90. It is painted before
  // the furniture and so tints the wall but not the desk.
  const inner = ctx.createRadialGradient(0, obliqueY(-20, 210), 4, 0, obliqueY(-20, 160), 90);
  inner.addColorStop(0, light.podInside[0]);
  inner.addColorStop(0.55, 'rgba(255,238,206,0.3)');
  inner.addColorStop(1, light.podInside[1]);
  fillRect(ctx, -50, top, 100, height, inner);

  drawMark(ctx, -2, -5, 72, 4, 72 * heightToY, '#3a332e');
  drawObliqueBox(ctx, -36, 36, -20, 10, 72, 76, '#d9c7a0', '#b89f74');
  drawMark(ctx, -29, -9, 91, 18, 11, '#3a3d46');
  drawMark(ctx, -27, -9, 89, 14, 7, '#5d86b0');
  drawMark(ctx, -29, -4, 77, 18, 4, '#b9bec2');
  drawMark(ctx, -26, -2, 76.6, 12, 1.2, '#7d8286');
  drawMark(ctx, 16, 2, 81, 4, 4.5, interior.label);

  // The stool stands at depth 14 to 32, nearer than the desk, and is therefore painted after it.
  fillEllipse(ctx, 29, obliqueY(23, 1), 7, 2.2, '#3a332e');
  drawMark(ctx, 28, 23, 42, 2.4, 42 * heightToY, '#3a332e');
  drawBlock(ctx, 18, 40, 14, 32, 40, 46, panel, 0.3, -0.2);
}

const pod: ItemPainter = (ctx, random, { lvl }) => {
  const [frame, panel] = podColors(lvl);
  const [top, foot] = [obliqueY(44, 226), obliqueY(44, 0)];
  drawContactShadow(ctx, 8, 10, 66, 22, 0.26);
  drawObliqueBox(ctx, -54, 54, -44, 44, 0, 226, tintColor(frame, 0.2), null);
  drawPodInside(ctx, panel, random);

  // From here on the front plane at depth 44 is built up: glass over the inside, reflections on
  // the glass, then the frame, which covers the edges of both.
  fillRect(ctx, -54, top, 108, foot - top, 'rgba(214,228,232,0.14)');
  fillPolygon(ctx, [-48, obliqueY(44, 220), -20, obliqueY(44, 220), -48, obliqueY(44, 120)], 'rgba(255,255,255,0.2)');
  fillPolygon(
    ctx,
    [44, obliqueY(44, 150), 50, obliqueY(44, 170), 50, obliqueY(44, 60), 22, obliqueY(44, 10), 10, obliqueY(44, 10)],
    'rgba(255,255,255,0.06)',
  );
  // The posts reach 2 beyond the body on either side and up to 228; the roof slab, painted later
  // from 226, covers their ends.
  for (const x of [-56, 52]) drawMark(ctx, x, 44, 228, 4, 228 * heightToY, frame);
  drawMark(ctx, -56, 44, 228, 112, 6, frame);
  drawMark(ctx, -56, 44, 4, 112, 4, frame);
  drawMark(ctx, -2, 44, 222, 3, 218 * heightToY, frame);
  drawMark(ctx, -56, 44, 228, 0.9, 228 * heightToY, lines.edgeFaint);
  drawMark(ctx, 6, 44, 120, 2.4, 26, lvl === 7 ? interior.brass : '#c3c7ca');

  drawObliqueBox(ctx, -56, 56, -44, 44, 226, 232, tintColor(frame, 0.25), frame);
  // Air comes and goes through the roof.
  fillRoundRect(ctx, -34, obliqueY(-26, 232), 68, 22, 2, tintColor(frame, 0.12));
  // Six slats 2.8 apart end at 18.4 and so stay on the plate, which is 22 high.
  for (let i = 0; i < 6; i++) fillRect(ctx, -29, obliqueY(-26, 232) + 3.4 + 2.8 * i, 58, 1, 'rgba(20,20,26,0.3)');
  drawMark(ctx, -56, 44, 232, 112, 1, lines.edge);
  fillEllipse(ctx, 44, obliqueY(44, 216), 2, 2, '#58e07a');
};

const sculpt: ItemPainter = (ctx, _random, { lvl }) => {
  const ribbon = lvl === 7 ? interior.brass : interior.rust;
  drawContactShadow(ctx, 5, 5, 30, 10);
  drawObliqueBox(ctx, -18, 18, -18, 18, 0, 92, '#f6f3ee', '#e8e1d6');
  drawMark(ctx, 8, 18, 92, 10, 92 * heightToY, '#cfc6b8');
  drawMark(ctx, -9, 18, 30, 13, 5, lvl === 7 ? interior.brass : '#c9bfae');

  fillEllipse(ctx, 0, obliqueY(0, 98), 9, 4, '#2a2c30');
  // A tilted ring around a point above the plinth; `turn` is in radians, as the canvas takes it.
  const loop = (x: number, height: number, rx: number, ry: number, turn: number, width: number, color: string) => {
    ctx.beginPath();
    ctx.ellipse(x, obliqueY(0, height), rx, ry, turn, 0, fullTurn);
    ctx.strokeStyle = color;
    ctx.lineWidth = width;
    ctx.stroke();
  };
  loop(-2, 128, 14, 24, 0.35, 4, ribbon);
  // The same ring again, thinner, lighter and slightly shifted, reads as a shine along the ribbon.
  loop(-2.8, 129, 14, 24, 0.35, 1.2, tintColor(ribbon, 0.4));
  loop(4, 122, 10, 18, -0.6, 3, tintColor(ribbon, -0.15));
};

const armchairSize: SofaSize = {
  back: [30, -26, -14, 36, 86],
  seat: [26, -14, 20, 40],
  arm: [24, 34, -26, 22, 58],
};
const armchairColors = [interior.sage, interior.denim, '#7d4a3a', interior.mustard] as const;

/**
 * The lamp stands at 44, beside the arm that ends at 34, and goes first so that the armchair
 * covers what it overlaps.
 */
const armchair: ItemPainter = (ctx, random) => {
  drawContactShadow(ctx, 6, 4, 40, 16);
  drawFloorLamp(ctx, 44, -20, 150, 20);
  drawSofa(ctx, 0, pickOne(random, armchairColors), armchairSize);
};

function loungeColors(lvl: number): readonly [rug: string, sofa: string] {
  if (lvl === 7) return [upperLevels.sofaRug7, interior.petrol];
  if (lvl === 6) return ['#b9a07a', '#7d4a3a'];
  return ['#8d97a3', interior.mustard];
}

/**
 * The arms end 30 from the middle. With the sofas at -62 and 62 this leaves 64 between them,
 * enough for a table 44 wide.
 */
const loungeSofa: SofaSize = {
  back: [26, -36, -24, 34, 80],
  seat: [24, -24, 10, 38],
  arm: [22, 30, -36, 12, 54],
};

function drawCoffeeTable(ctx: Ctx, lvl: number) {
  const [rim, top] = lvl === 7 ? ['#e9e6df', '#f6f3ee'] : [interior.walnutRim, interior.walnut];
  // Both are taken at depth 24, the table's middle, so the stem runs straight down from the top to
  // its foot.
  const [y, foot] = [obliqueY(24, 34), obliqueY(24, 0)];
  drawContactShadow(ctx, 4, foot, 26, 8, 0.2);
  fillEllipse(ctx, 0, foot, 9, 2.6, '#3a332e');
  fillRect(ctx, -1.5, y, 3, foot - y, '#3a332e');
  fillEllipse(ctx, 0, y + 1.6, 22, 7, tintColor(rim, -0.3));
  fillEllipse(ctx, 0, y, 22, 7, rim);
  fillEllipse(ctx, 0, obliqueY(24, 35), 20, 6, top);
  fillPolygon(ctx, [-14, y - 2, -7, y - 3.4, -4.6, y + 0.6, -12, y + 2], '#f2ece2');
  fillRect(ctx, -13, y + 2.2, 12, 2.4, '#4b6a8a');
  // The plant is painted at its own depth, while drawOnTop gets the height of the table's surface,
  // 35.
  drawOnTop(ctx, 35, () => drawPottedPlant(ctx, 8, 22, 0.28, 'cactus'));
}

const lounge2: ItemPainter = (ctx, _random, { lvl }) => {
  const [rug, sofa] = loungeColors(lvl);
  fillEllipse(ctx, 0, 3.4, 104, 27, tintColor(rug, -0.2));
  fillEllipse(ctx, 0, 2, 104, 27, rug);
  strokeEllipse(ctx, 0, 2, 92, 23, 'rgba(255,255,255,0.25)', 2);
  // Sofas before the table: their arms end at depth 12, and the table stands nearer, around 24.
  for (const x of [-62, 62]) {
    drawContactShadow(ctx, x + 4, 0, 32, 12, 0.2);
    drawSofa(ctx, x, sofa, loungeSofa);
    drawPillow(ctx, x - 12, -18, 66, 20);
  }
  drawCoffeeTable(ctx, lvl);
};

/**
 * `satisfies` checks the entries but keeps the exact keys. The full record of office items spreads
 * this object and needs them known as present; a plain Partial annotation would make them
 * optional.
 */
export const loungeItems = { pod, sculpt, reception, armchair, lounge2 } satisfies Partial<
  Record<ItemKey, ItemPainter>
>;
