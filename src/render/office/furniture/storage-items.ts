/*
 * Paints free-standing things for keeping stuff, each around its own middle on the floor, and
 * gathers them in storageItems under their keys. Paint goes on from back to front, because later
 * paint covers earlier paint. Some painters take colours or a kind from the random source they are
 * given; the same numbers then give the same picture, so adding or moving a draw changes what
 * comes after it. Others look at the level, or paint the same thing each time.
 */
import { cycle } from '../../../base/lookup.ts';
import { pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { drawHardHat } from '../kit/hard-hat.ts';
import { binderColors, coatColors, furniture, interior, lines } from '../kit/palettes.ts';
import { drawPottedPlant } from '../kit/plants.ts';
import type { ItemKey, ItemPainter, PlantKind } from '../kit/records.ts';
import {
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillPath,
  fillPolygon,
  fillRect,
  heightToY,
  obliqueY,
  strokeEllipse,
  strokeLine,
  tintColor,
} from '../kit/shapes.ts';
import { drawBlock, shadeEnd } from './solids.ts';

// The coats as outlines, and a side of each in the light or in the shade.
const longCoat = 'M-14,-141 Q-25,-134 -23,-109 Q-23,-85 -18,-71.4 Q-10,-69.7 -4,-71.4 Q-1,-119 -6,-141 Z';
/**
 * Canvas units with y downward, so the hem is near -71 and the collar at -141. These paths are not
 * run through obliqueY as the stand is; a change of the projection has to be made here by hand.
 */
const longCoatLit = 'M-14,-141 Q-25,-134 -23,-109 Q-23,-95 -20,-90 Q-17,-119 -14,-141 Z';
const shortCoat = 'M4,-143 Q19,-136 18,-115.6 Q17,-102 16,-93.5 Q11,-91 6,-91.8 Q3,-119 4,-143 Z';
/**
 * Below -115.6 it shares the right edge of shortCoat; change both together, or the shade shows
 * beyond the cloth.
 */
const shortCoatShade = 'M10,-139.4 Q19,-134 18,-115.6 Q17,-102 16,-93.5 Q12,-110 10,-139.4 Z';

const coat: ItemPainter = (ctx, random) => {
  const pole = '#3a332e';
  drawContactShadow(ctx, 4, 2, 22, 8);
  fillEllipse(ctx, 0, obliqueY(0, 2), 14, 4, '#2b2522');
  strokeLine(ctx, 0, obliqueY(0, 2), 0, obliqueY(0, 172), pole, 3.2);
  for (const x of [-12, 12]) strokeLine(ctx, 0, obliqueY(0, 166), x, obliqueY(0, 172), pole, 1.6);
  fillEllipse(ctx, 0, obliqueY(0, 174), 3, 2.4, pole);

  const [long, short] = [pickOne(random, coatColors), pickOne(random, coatColors)];
  fillPath(ctx, longCoat, long);
  fillPath(ctx, longCoatLit, tintColor(long, 0.14));
  fillPolygon(ctx, [-14, obliqueY(0, 166), -6, obliqueY(0, 166), -9, obliqueY(0, 152)], tintColor(long, -0.3));
  drawMark(ctx, -11, 0, 150, 1.4, 60 * heightToY, 'rgba(0,0,0,0.15)');
  for (const height of [140, 128, 116]) fillEllipse(ctx, -8, obliqueY(0, height), 0.9, 0.9, 'rgba(255,255,255,0.5)');

  fillPath(ctx, shortCoat, short);
  fillPath(ctx, shortCoatShade, tintColor(short, -0.18));

  drawMark(ctx, -3, 0, 160, 6, 20, interior.mustard);
  for (const height of [156, 150, 144]) drawMark(ctx, -3, 0, height, 6, 1.4, lines.edgeStrong);
  drawHardHat(ctx, 12, obliqueY(0, 172), '#f0c23a');

  // Leans on the stand, closed.
  fillPolygon(ctx, [18, 0, 19.6, obliqueY(0, 62), 23.6, obliqueY(0, 62), 19, 0], interior.navy);
  strokeLine(ctx, 18, 0, 22, obliqueY(0, 74), '#2b2522', 2);
  // A half circle around 25 with radius 3 begins at 22, just where the stick ends.
  strokeEllipse(ctx, 25, obliqueY(0, 74), 3, 3, '#2b2522', 2, Math.PI, 2 * Math.PI);
};

const tallPlants: readonly PlantKind[] = ['fig', 'blades', 'palm', 'monstera', 'bush'];

const plantT: ItemPainter = (ctx, random, { lvl }) => {
  // The draw adds 0 to 4 to the level. At level 3 a draw of 0.5 gives 5, one past the end of the
  // list, so this relies on cycle to come round.
  const kind = cycle(tallPlants, lvl + Math.floor(5 * random()));
  drawPottedPlant(ctx, 0, 0, 1.15, kind, Math.floor(5 * random()));
};

const cabinet: ItemPainter = (ctx, random) => {
  drawContactShadow(ctx, 6, 7, 50, 12);
  drawObliqueBox(ctx, -44, 44, -18, 18, 0, 72, '#b9a283', '#a48d6e');
  shadeEnd(ctx, 44, 18, 0, 72, 7);
  drawMark(ctx, -44, 18, 72, 88, 1, lines.edge);
  ctx.strokeStyle = 'rgba(60,40,20,0.3)';
  ctx.lineWidth = 1;
  for (const x of [-41, 3]) ctx.strokeRect(x, obliqueY(18, 68), 38, 62 * heightToY);
  for (const x of [-10, 34]) drawMark(ctx, x, 18, 40, 2, 8, '#e9e1cf');

  for (let i = 0; i < 7; i++) {
    // A pitch of 9 leaves a gap of 1 between binders 8 wide; the seventh ends at 26.
    const x = -36 + 9 * i;
    drawBlock(ctx, x, x + 8, -6, 6, 72, 104, pickOne(random, binderColors));
    drawMark(ctx, x + 1, 6, 98, 6, 5, interior.label);
    fillEllipse(ctx, x + 4, obliqueY(6, 80), 1.3, 1.3, 'rgba(40,25,15,0.4)');
  }
  drawMark(ctx, 22, 0, 74, 16, 3, interior.walnutEdge);
  fillEllipse(ctx, 30, obliqueY(0, 80), 7, 8, interior.sage);
  fillEllipse(ctx, 27.6, obliqueY(0, 83), 2, 3, lines.edge);
};

const bin: ItemPainter = (ctx) => {
  const rim = obliqueY(0, 34);
  drawContactShadow(ctx, 3, 2, 14, 6, 0.2);
  fillPolygon(ctx, [-10, rim, 10, rim, 8, 0, -8, 0], '#7d8286');
  fillPolygon(ctx, [4, rim, 10, rim, 8, 0, 3.4, 0], 'rgba(40,30,30,0.16)');
  fillEllipse(ctx, 0, 0, 8, 2, '#74797d');
  // The wall narrows from 10 to 8, so a streak that starts at -5 ends at -4 to run along with it.
  for (const x of [-5, 0]) strokeLine(ctx, x, rim + 4, 0.8 * x, -1, 'rgba(255,255,255,0.16)', 0.8);
  fillEllipse(ctx, 0, rim, 10, 3, '#4a4d52');
  fillPolygon(ctx, [-4, rim - 2.6, -1, rim - 4.4, 3, rim - 3, 3.4, rim + 0.8, -2.6, rim + 1.6], '#f4efe6');
  strokeLine(ctx, -1, rim - 4, 0.4, rim + 1, lines.seam, 0.7);
};

const lockers: ItemPainter = (ctx, _random, { lvl }) => {
  const [body, handle] = lvl >= 5 ? [furniture.lockersDark, '#c3c7ca'] : [furniture.lockers, '#e9ebec'];
  drawContactShadow(ctx, 6, 8, 70, 14, 0.24);
  drawBlock(ctx, -62, 62, -20, 20, 0, 190, body, 0.2);
  for (let i = 0; i < 4; i++) {
    // Doors begin at -60, -29.5, 1 and 31.5, and the last ends with the body at 62.
    const x = -60 + 30.5 * i;
    drawMark(ctx, x + 29, 20, 186, 1.5, 182 * heightToY, 'rgba(30,30,45,0.3)');
    drawMark(ctx, x + 0.5, 20, 186, 1, 182 * heightToY, 'rgba(255,255,255,0.14)');
    for (let slot = 0; slot < 5; slot++) drawMark(ctx, x + 6, 20, 176 - 4 * slot, 16, 1.2, 'rgba(0,0,0,0.22)');
    drawMark(ctx, x + 22, 20, 110, 2.6, 16, handle);
    drawMark(ctx, x + 8, 20, 140, 10, 6, interior.label);
    ctx.font = '600 4.5px sans-serif';
    ctx.fillStyle = '#4a4550';
    ctx.fillText(String(i + 1), x + 11.6, obliqueY(20, 140) + 4.6);
  }
  // Somebody's sticker.
  fillEllipse(ctx, 11, obliqueY(20, 86), 4, 4, '#e0a84a');
  fillEllipse(ctx, 11, obliqueY(20, 86), 2, 2, interior.rust);
  drawMark(ctx, -62, 20, 6, 124, 6 * heightToY, 'rgba(30,30,45,0.28)');
  // After the doors, so that it darkens them too, and only down to 6, where the foot band begins.
  shadeEnd(ctx, 62, 20, 6, 190, 8);
  drawMark(ctx, -62, 20, 190, 124, 1.5, lines.edgeFaint);
  drawObliqueBox(ctx, -50, -20, -8, 10, 190, 204, '#d3ab76', '#c09060');
  drawMark(ctx, -38, 10, 204, 6, 6, '#a97a48');
  drawHardHat(ctx, 30, obliqueY(0, 191), '#f4f1ea');
};

const recycle: ItemPainter = (ctx) => {
  drawContactShadow(ctx, 5, 4, 40, 10);
  ['#4f7f9a', '#c9973b', '#5f7a6a'].forEach((color, i) => {
    // Bodies 22 wide at a pitch of 24 leave gaps of 2, which the lids, 24 wide, close.
    const x = -24 + 24 * i;
    drawBlock(ctx, x - 11, x + 11, -12, 12, 0, 54, color);
    shadeEnd(ctx, x + 11, 12, 0, 54, 4);
    drawBlock(ctx, x - 12, x + 12, -13, 13, 54, 58, color, -0.1, -0.2);
    drawMark(ctx, x - 6, 1, 58, 12, 2, '#2b2522');
    const y = obliqueY(12, 32);
    // The ring stays open on the right, where the arrow head goes.
    strokeEllipse(ctx, x, y, 4.5, 4.5, 'rgba(255,255,255,0.75)', 1.2, 0.3, 2 * Math.PI - 0.6);
    fillPolygon(ctx, [x + 1.6, y - 3.4, x + 5.8, y - 4.8, x + 5, y - 0.4], 'rgba(255,255,255,0.75)');
    fillRect(ctx, x - 11, obliqueY(12, 54), 22, 1.2, 'rgba(40,25,15,0.18)');
  });
};

/**
 * The check with satisfies refuses a wrong key or painter but keeps the exact list of keys in the
 * type.
 */
export const storageItems = { coat, plantT, cabinet, bin, lockers, recycle } satisfies Partial<
  Record<ItemKey, ItemPainter>
>;
