/*
 * Paints the office appliances: a fridge, a printer on its cabinet, a large copier, a vending
 * machine and a kitchenette. Each painter works around the middle of its item, starting with the
 * shadow on the floor, then the boxes of the body, then details laid on the near face at that
 * face's depth. Such details have to follow their box, which would otherwise cover them. None of
 * these painters takes a number from the shared generator, so they leave the look of later items
 * unchanged.
 */
import { cycle } from '../../../base/lookup.ts';
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { furniture, interior, lines } from '../kit/palettes.ts';
import type { ItemKey, ItemPainter, OfficeLayout } from '../kit/records.ts';
import {
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillPolygon,
  fillRect,
  fullTurn,
  heightToY,
  obliqueY,
  strokePolyline,
  tintColor,
  verticalFade,
} from '../kit/shapes.ts';
import { levelThemes } from '../plan/level-themes.ts';
import { fillCentredText, fitFont } from '../room/lettering.ts';
import { drawKettle, drawMug } from './crockery.ts';
import { drawBlock, drawSheet, shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

const plainFont = (size: number) => `700 ${size}px sans-serif`;
const readyLight = '#58e07a';

/**
 * Left edge, top height and colour. All of them sit below 104, where the fridge's doors meet, and
 * so on the lower door.
 */
const magnets = [
  [-18, 80, interior.rust],
  [0, 70, '#5ab0ff'],
  [-10, 58, '#e0a84a'],
  [6, 86, interior.sage],
] as const;

const fridge: ItemPainter = (ctx) => {
  const front = '#e6dac6';
  drawContactShadow(ctx, 6, 9, 38, 14, 0.24);
  ctx.beginPath();
  // From half a turn to a full turn the canvas draws the upper half of the ellipse: a domed lid.
  // The body is painted next and covers its straight side.
  ctx.ellipse(0, obliqueY(-22, 152), 29, 5, 0, Math.PI, fullTurn);
  ctx.fillStyle = front;
  ctx.fill();
  drawObliqueBox(ctx, -29, 29, -22, 22, 0, 152, '#efe9da', front);
  shadeEnd(ctx, 29, 22, 0, 152, 7);
  drawMark(ctx, -29, 22, 104, 58, 1.6, 'rgba(70,40,30,0.28)');
  drawMark(ctx, -29, 22, 152, 58, 1, lines.edgeStrong);
  drawMark(ctx, -28, 22, 150, 3, 145 * heightToY, 'rgba(255,255,255,0.35)');
  // One handle for each door, starting at 140 and at 96, on either side of the seam at 104. Each
  // is painted as a shadow slightly to the right, the grip, and a dark line along its left edge.
  for (const [height, length] of [
    [140, 22],
    [96, 30],
  ] as const) {
    drawMark(ctx, 20.4, 22, height - 1, 3.4, length, 'rgba(70,40,30,0.22)');
    drawMark(ctx, 19, 22, height, 3.4, length, '#b9bec2');
    drawMark(ctx, 19, 22, height, 1, length, lines.edgeStrong);
  }

  drawMark(ctx, -14, 22, 120, 22, 5, '#9aa0a3');
  const brand = translate('Зима').toUpperCase();
  // The badge runs from -14 to 8. Text from -12 with a width of up to 18 leaves 2 free at both
  // ends, provided the context still aligns text to its start.
  fitFont(ctx, brand, 4.8, 18, plainFont);
  ctx.fillStyle = interior.rust;
  ctx.fillText(brand, -12, obliqueY(22, 120) + 4.4);

  for (const [x, height, color] of magnets) drawMark(ctx, x, 22, height, 6, 6, color);
  drawSheet(ctx, -6, obliqueY(22, 50), 16, 14, 0.08, '#f7e27a');
  drawMark(ctx, -29, 22, 6, 58, 6 * heightToY, 'rgba(70,40,30,0.3)');
  fillEllipse(ctx, 14, obliqueY(22, 10), 5, 2, 'rgba(70,40,30,0.18)');
};

const printer: ItemPainter = (ctx) => {
  drawContactShadow(ctx, 5, 7, 36, 12);
  drawObliqueBox(ctx, -28, 28, -20, 20, 0, 62, '#cdb89a', '#b9a283');
  shadeEnd(ctx, 28, 20, 0, 62, 6);
  drawMark(ctx, -28, 20, 32, 56, 1, 'rgba(0,0,0,0.18)');
  for (const height of [52, 22]) drawMark(ctx, -6, 20, height, 12, 2, interior.label);
  // The printer stands on the cabinet: it begins at 62, where that ends, and is 4 narrower on each
  // side.
  drawObliqueBox(ctx, -24, 24, -16, 16, 62, 84, interior.label, interior.enamel);
  drawMark(ctx, -24, 16, 84, 48, 1, lines.seam);
  shadeEnd(ctx, 24, 16, 62, 84, 5);
  drawMark(ctx, -16, -10, 84, 32, 5, '#cfc7ba');
  drawMark(ctx, -18, 16, 72, 36, 3, '#4a4e57');
  // The paper lies at depth 18, 2 before the slot, and so seems to stick out of it.
  drawMark(ctx, -14, 18, 70, 28, 7, '#fbfbf9');
  for (const line of [0, 1]) drawMark(ctx, -10, 18, 67.5 - 2.4 * line, 20 - 7 * line, 0.9, 'rgba(60,50,45,0.35)');
  drawMark(ctx, 16, 16, 80, 3, 2, readyLight);
};

const mfp: ItemPainter = (ctx, _random, { lvl }) => {
  const [top, front] = lvl >= 5 ? ['#dcdedf', '#c8cacb'] : [interior.enamel, '#d3d4d0'];
  drawContactShadow(ctx, 6, 8, 44, 14, 0.24);
  for (const x of [-32, 28]) drawMark(ctx, x, 24, 8, 4, 7, '#3a3d46');
  drawObliqueBox(ctx, -34, 34, -24, 24, 6, 70, top, front);
  // Three drawers 16 apart: seams at 26, 42 and 58, each with its handle 6 below.
  for (let i = 0; i < 3; i++) {
    drawMark(ctx, -34, 24, 26 + 16 * i, 68, 1, 'rgba(0,0,0,0.16)');
    drawMark(ctx, -8, 24, 20 + 16 * i, 16, 2, '#9aa0a3');
  }
  // The slot for copies lies deep under the scanner.
  drawObliqueBox(ctx, -34, 34, -24, 24, 70, 92, top, tintColor(front, 0.25));
  drawMark(ctx, -24, 24, 86, 40, 6, '#3a3d46');
  drawMark(ctx, -20, 26, 82, 32, 2.6, '#fbfbf9');
  drawMark(ctx, -26, 24, 78, 44, 1, 'rgba(0,0,0,0.16)');
  // The lid ends at depth 22, 2 short of the body, so a rim of the body shows in front of it.
  drawObliqueBox(ctx, -34, 34, -24, 22, 92, 100, top, '#5a5e66');
  shadeEnd(ctx, 34, 24, 6, 92, 7);
  drawMark(ctx, -28, -18, 100, 40, 1, lines.seam);

  // The control panel rises from the body's front edge beside the lid and is painted after it, as
  // it reaches nearer to the viewer.
  drawObliqueBox(ctx, 16, 32, 10, 24, 92, 98, '#2a2c30', '#202226');
  drawMark(ctx, 18, 14, 98, 12, 4, '#5ab0ff');
  fillEllipse(ctx, 28, obliqueY(24, 94), 1.2, 1.2, readyLight);
  drawMark(ctx, -30, 24, 64, 12, 2.4, '#4b6a8a');
};

const goods = ['#e0a84a', '#5ab0ff', '#e86a3c', '#7cc29a', '#f4efe6', '#8e6a9a'] as const;

const vending: ItemPainter = (ctx) => {
  const red = furniture.vending;
  drawContactShadow(ctx, 6, 8, 42, 14, 0.24);
  drawBlock(ctx, -34, 34, -24, 24, 0, 184, red);
  shadeEnd(ctx, 34, 24, 0, 184, 6);
  drawMark(ctx, -34, 24, 184, 68, 1, lines.edge);

  // Upper and lower edge of the window in page pixels, shared by the dark back, the light over it
  // and the reflections.
  const [top, foot] = [obliqueY(24, 176), obliqueY(24, 56)];
  fillRect(ctx, -28, top, 42, foot - top, '#2f3a44');
  // Lit from above; goods stand before it.
  fillRect(
    ctx,
    -28,
    top,
    42,
    foot - top,
    verticalFade(ctx, top, foot, 'rgba(220,240,255,0.35)', 'rgba(220,240,255,0)'),
  );
  for (let i = 0; i < 5; i++) {
    for (let j = 0; j < 5; j++) {
      // Goods are 6 wide and 8 apart, from -26 to 12 inside a window from -28 to 14. The colour
      // index moves on by 2 with each row, so neighbouring rows do not line up; the last one asks
      // for 12, past the list of six, hence `cycle`.
      const [x, y, color] = [-26 + 8 * j, obliqueY(24, 166 - 22 * i), cycle(goods, j + 2 * i)];
      fillRect(ctx, x, y, 6, 11, color);
      fillRect(ctx, x + 4.2, y, 1.8, 11, 'rgba(40,25,15,0.16)');
      fillRect(ctx, x + 1.5, y - 1.4, 3, 1.4, interior.label);
    }
    drawMark(ctx, -28, 24, 152 - 22 * i, 42, 1.2, '#7d8286');
  }
  // Reflections come after the goods, since the glass is in front of them.
  drawMark(ctx, -26, 24, 174, 6, 112 * heightToY, 'rgba(255,255,255,0.13)');
  fillPolygon(ctx, [-16, top, -6, top, -28, top + 46, -28, top + 25], 'rgba(255,255,255,0.1)');

  drawMark(ctx, 18, 24, 160, 12, 40 * heightToY, '#2a2c30');
  drawMark(ctx, 20, 24, 156, 8, 4, '#5ab0ff');
  for (const x of [20, 25]) for (const height of [146, 140, 134]) drawMark(ctx, x, 24, height, 3, 2.4, '#d9dcdd');
  drawMark(ctx, 21, 24, 112, 6, 1.6, interior.ink);
  drawMark(ctx, -24, 24, 40, 36, 18 * heightToY, interior.ink);
  drawMark(ctx, -22, 24, 38, 32, 5, '#3a3d46');

  const caption = translate('Напитки').toUpperCase();
  fitFont(ctx, caption, 6, 38, plainFont);
  // The caption is centred on -7, the middle of the window and not of the machine, and kept within
  // 38 of its 42.
  fillCentredText(ctx, caption, -7, obliqueY(24, 178) + 5.4, interior.label);
};

function drawWallCabinets(ctx: Ctx) {
  drawMark(ctx, -75, 4, 200, 156, 55 * heightToY, lines.wallShadow);
  drawObliqueBox(ctx, -78, 78, -2, 4, 150, 205, '#f1ede6', '#e5dfd4');
  // Four doors of 39 make up the width of 156. The gap is drawn in the last unit of each door, at
  // x + 38.
  for (let i = 0; i < 4; i++) {
    const x = -78 + 39 * i;
    drawMark(ctx, x + 38, 4, 205, 1, 55 * heightToY, lines.gap);
    drawMark(ctx, x + 4, 4, 158, 8, 1.8, '#a39c92');
  }
  drawMark(ctx, -78, 4, 150, 156, 3, lines.wallShadow);
}

function drawBackSplash(ctx: Ctx) {
  drawMark(ctx, -78, 0, 146, 156, 50 * heightToY, '#e9e1d2');
  // Twelve columns of 13 fill the width. Each step draws the lower joint of a tile and its left
  // one, so a tile needs no outline of its own.
  for (let x = -78; x < 78; x += 13) {
    for (let height = 96; height < 146; height += 9) {
      drawMark(ctx, x, 0, height, 12, 0.8, lines.seam);
      drawMark(ctx, x, 0, height + 9, 0.8, 9 * heightToY, lines.seam);
    }
  }
}

/**
 * An accent that is missing or not written with a leading # gives way to the accent of level 3.
 */
const accentOf = ({ T }: OfficeLayout) => (T.accent?.startsWith('#') ? T.accent : (levelThemes[3].accent as string));

const kitchenette: ItemPainter = (ctx, _random, layout) => {
  const front = accentOf(layout);
  drawContactShadow(ctx, 6, 8, 88, 16, 0.22);
  // The wall comes first: cabinets at 150 to 205 and tiles below them. The base units reach 24
  // toward the viewer and are painted over that.
  drawWallCabinets(ctx);
  drawBackSplash(ctx);
  drawBlock(ctx, -78, 78, -24, 24, 0, 86, front);
  for (let i = 0; i < 4; i++) {
    const x = -78 + 39 * i;
    drawMark(ctx, x + 38, 24, 82, 1, 78 * heightToY, 'rgba(30,20,15,0.3)');
    drawMark(ctx, x + 12, 24, 74, 14, 2, '#e9ebec');
  }
  drawMark(ctx, -78, 24, 5, 156, 5 * heightToY, 'rgba(30,20,15,0.35)');
  // The worktop juts out 2 beyond the units on each side and ends at 91, the height on which the
  // things below are placed.
  drawObliqueBox(ctx, -80, 80, -26, 26, 86, 91, '#d8cfc0', '#a99f90');

  fillEllipse(ctx, -36, obliqueY(0, 91), 16, 5, '#b9bec2');
  fillEllipse(ctx, -36, obliqueY(0, 91) + 0.6, 13, 3.6, '#8a9096');
  // Pairs of x and y in one flat list: up from the worktop to 110, across by 8 toward the basin,
  // and down to 106.
  const tap = [-36, obliqueY(-14, 91), -36, obliqueY(-14, 110), -28, obliqueY(-10, 110), -28, obliqueY(-10, 106)];
  strokePolyline(ctx, tap, '#9aa0a3', 2);

  drawObliqueBox(ctx, 14, 58, -16, 14, 91, 116, '#efefec', '#d9d9d5');
  drawMark(ctx, 17, 14, 112, 28, 17 * heightToY, '#2b2d30');
  drawMark(ctx, 19, 14, 110, 7, 11, 'rgba(255,255,255,0.12)');
  drawMark(ctx, 48, 14, 108, 6, 2, readyLight);
  for (const height of [103, 99]) drawMark(ctx, 48, 14, height, 6, 1.6, '#9aa0a3');

  // The kettle fits between the microwave, which ends at 58, and the end of the worktop at 80; the
  // mugs stand on its other side.
  drawKettle(ctx, 70, obliqueY(0, 104), 6, 10, '#c3c7ca');
  drawMug(ctx, -4, 8, 100, 7.4, interior.rust);
  drawMug(ctx, 7, 8, 99, 7, interior.label);
};

export const machines = { fridge, printer, mfp, vending, kitchenette } satisfies Partial<Record<ItemKey, ItemPainter>>;
