/*
 * Paints the surroundings of the owner's desk around a local middle, with more of them as the
 * level rises. Level 1 has cartons and a chart board in place of the credenza; a rug and a plant
 * come at 3, a trophy at 4, pictures at 5 and a glass wall at 6. The painters share no state but
 * the canvas, so their order settles the overlaps: rug, glass, pictures, then the furniture in
 * front of them. Only the target for the boss leaves the local frame: it is pushed in room
 * coordinates to the anchors the caller passes in.
 */
import { cycle } from '../../../base/lookup.ts';
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { bookColors, interior, lines, pictures, upperLevels, woodColors } from '../kit/palettes.ts';
import { drawSimplePlant } from '../kit/plants.ts';
import type { FloorRoom, Level, OfficeLayout, RoomAnchors } from '../kit/records.ts';
import {
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillPolygon,
  fillRect,
  heightToY,
  obliqueY,
  strokePolyline,
  tintColor,
} from '../kit/shapes.ts';
import { fillCentredText, fitFont } from '../room/lettering.ts';
import { drawBlock, drawOnTop, shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

function drawRug(ctx: Ctx, lvl: Level) {
  // `ownerRugs` is read for levels 5 to 7 only, which the cast relies on; lower levels get the
  // plain colour.
  const rug = lvl >= 5 ? upperLevels.ownerRugs[lvl as 5 | 6 | 7] : '#8a7a62';
  // Gives four x, y pairs in order around the rug, starting at the far left. The near half-width
  // is larger than the far one, which makes the rug widen toward the viewer.
  const corners = (far: number, farDepth: number, near: number, nearDepth: number) => [
    -far,
    obliqueY(farDepth, 0),
    far,
    obliqueY(farDepth, 0),
    near,
    obliqueY(nearDepth, 0),
    -near,
    obliqueY(nearDepth, 0),
  ];
  fillPolygon(ctx, corners(108, -90, 112.4, 63), tintColor(rug, -0.3));
  fillPolygon(ctx, corners(108, -90, 112, 60), rug);
  const border = corners(98, -82, 102, 52);
  // Repeating the first two corners closes the outline and runs over the first edge again, so the
  // starting corner is joined like the others.
  strokePolyline(ctx, [...border, ...border.slice(0, 4)], tintColor(rug, 0.3), 2);
}

function drawGlassWall(ctx: Ctx) {
  const [depth, height, frame] = [-118, 175, 'rgba(60,70,80,0.7)'];
  const [top, foot] = [obliqueY(depth, height), obliqueY(depth, 0)];
  fillRect(ctx, -112, top, 224, foot - top, 'rgba(200,225,235,0.16)');
  fillPolygon(ctx, [-112, top, -62, top, -112, top + 66], 'rgba(255,255,255,0.14)');
  ctx.strokeStyle = frame;
  ctx.lineWidth = 2.4;
  ctx.strokeRect(-112, top, 224, foot - top);
  for (const x of [-37, 37]) drawMark(ctx, x - 1, depth, height, 2, height * heightToY, frame);
  drawMark(ctx, -112, depth, 118, 224, 2, frame);
}

function drawStartUpCorner(ctx: Ctx) {
  // `x` is the left edge and `hBottom` the height the carton stands on. The strip of tape, 5 wide,
  // is centred on the top: for a width of 30 it starts at 12.5.
  const carton = (x: number, depth: number, w: number, hBottom: number, h: number, color: string) => {
    drawBlock(ctx, x, x + w, depth, depth + 22, hBottom, hBottom + h, color);
    shadeEnd(ctx, x + w, depth + 22, hBottom, hBottom + h, 5);
    drawMark(ctx, x + w / 2 - 2.5, depth, hBottom + h, 5, 17, tintColor(color, -0.14));
  };
  carton(70, -100, 30, 0, 22, '#b98f5e');
  carton(40, -95, 36, 0, 28, '#b08a5a');
  // Stands on the carton before it: its bottom, 28, is that carton's height, so the two numbers
  // must change together and this one must be painted later.
  carton(44, -95, 30, 28, 24, '#c29a66');

  for (const x of [-82, -52]) drawMark(ctx, x, -95, 150, 3, 150 * heightToY, '#8a6a4b');
  drawObliqueBox(ctx, -90, -40, -98, -95, 90, 160, '#d9d0bd', interior.label);
  drawMark(ctx, -92, -95, 162, 54, 3, '#8a6a4b');
  const chart = [-84, 110, -74, 125, -62, 118, -46, 142];
  // The list alternates x and height, so only the odd entries are turned into canvas y. The first
  // point, -84 and 110, lands at height 106.
  const points = chart.map((value, i) => (i % 2 ? obliqueY(-95, value - 4) : value));
  strokePolyline(ctx, points, interior.rust, 2);
  // The arrowhead lies around the last point of the line, x -46 at height 138, and has to move
  // with it.
  fillPolygon(ctx, [-43, obliqueY(-95, 143), -50, obliqueY(-95, 139), -45, obliqueY(-95, 132)], interior.rust);
  const caption = translate('План').toUpperCase();
  // The caption is fitted after translation and upper-casing, since both change its width; 42
  // leaves a margin on a board 50 wide.
  fitFont(ctx, caption, 9, 42, (size) => `bold ${size}px sans-serif`);
  fillCentredText(ctx, caption, -65, obliqueY(-95, 150) + 1, interior.navy);
}

function drawTrophy(ctx: Ctx, x: number) {
  // Heights count from 66, the top of the credenza, so `y(28)` is 94 above the floor.
  const y = (height: number) => obliqueY(-98, 66 + height);
  drawMark(ctx, x - 6, -98, 72, 12, 5.2, '#6b4a35');
  fillRect(ctx, x - 1.2, y(14), 2.4, 7, interior.gold);
  fillPolygon(ctx, [x - 7, y(28), x + 7, y(28), x + 3, y(13), x - 3, y(13)], interior.gold);
  ctx.strokeStyle = interior.gold;
  ctx.lineWidth = 1.3;
  for (const side of [-1, 1]) {
    ctx.beginPath();
    ctx.ellipse(x + 6.4 * side, y(23), 3, 3.6, 0, 0, 2 * Math.PI);
    ctx.stroke();
  }
  fillRect(ctx, x - 4.4, y(27), 1.6, 9, 'rgba(255,255,255,0.5)');
}

function drawCredenza(ctx: Ctx, lvl: Level) {
  const [top, front, edge] = woodColors(lvl);
  drawObliqueBox(ctx, -96, 96, -112, -86, 0, 66, tintColor(top, 0.06), front);
  for (let i = 0; i < 4; i++) {
    // Four doors of 48 fill the 192 of the front. A handle 10 wide, 19 from the left edge, sits in
    // the middle of its door.
    const x = -96 + 48 * i;
    if (i > 0) drawMark(ctx, x, -86, 66, 1, 66 * heightToY, 'rgba(0,0,0,0.2)');
    drawMark(ctx, x + 19, -86, 54, 10, 2, lvl === 7 ? interior.brass : '#d9c7a0');
  }
  shadeEnd(ctx, 96, -86, 0, 66, 7);
  drawMark(ctx, -96, -86, 66, 192, 1.6, edge);
  drawMark(ctx, -96, -86, 5, 192, 5 * heightToY, 'rgba(30,18,12,0.4)');

  for (let i = 0; i < 5; i++) {
    const [x, height] = [-88 + 7 * i, i % 2 ? 28 : 24];
    drawMark(ctx, x, -98, 66 + height, 6, height * heightToY, cycle(bookColors, 3 * i));
    drawMark(ctx, x, -98, 66 + height, 1, height * heightToY, 'rgba(30,18,12,0.3)');
  }
  if (lvl >= 4) drawTrophy(ctx, -20);

  [22, 34, 18].forEach((height, i) => {
    const color = [interior.rust, interior.denim, '#7f9c6a'][i] as string;
    drawMark(ctx, 13 + 11 * i, -100, 66 + height, 8, height * heightToY, color);
    drawMark(ctx, 14.5 + 11 * i, -100, 63 + height, 5, 3.4, interior.label);
  });
  // The low box has its front at depth -92, ahead of the folders at -100, and is painted after
  // them to hide their feet.
  drawObliqueBox(ctx, 8, 48, -104, -92, 66, 74, null, '#ded6ca');
  if (lvl >= 3) drawOnTop(ctx, 66, () => drawSimplePlant(ctx, 76, -98, 0.7, (lvl % 2) as 0 | 1));
}

/** They hang on wires: from the glass wall, or from a rail where there is none. */
function drawPictures(ctx: Ctx, lvl: Level) {
  const frame = lvl === 7 ? interior.brass : interior.smokedOak;
  const [y, steel] = [obliqueY(-112, 150), 'rgba(60,70,80,0.9)'];
  // Level 5 has no glass wall, so its rail rests on two posts that rise from the credenza top at
  // 66. Higher levels hang the wires at 174, just under the glass wall's upper edge at 175.
  const rail = lvl === 5 ? obliqueY(-112, 162) : obliqueY(-118, 174);
  if (lvl === 5) {
    fillRect(ctx, -70, rail, 150, 2, steel);
    for (const x of [-70, 78]) fillRect(ctx, x, rail, 2, obliqueY(-112, 66) - rail, steel);
  }
  [-60, 40].forEach((x, i) => {
    for (const wire of [x + 5, x + 24.4]) fillRect(ctx, wire, rail, 0.6, y - rail, steel);
    fillRect(ctx, x + 2, y + 3, 30, 22, lines.wallShadow);
    fillRect(ctx, x, y, 30, 22, frame);
    fillRect(ctx, x + 2, y + 2, 26, 18, i ? pictures.sky[1] : pictures.canvas);
    if (i === 0) {
      fillEllipse(ctx, x + 18, y + 9, 5, 5, pictures.disc);
      fillRect(ctx, x + 7, y + 7, 4, 13, pictures.bar);
      fillRect(ctx, x + 11, y + 13, 8, 7, interior.navy);
    } else {
      fillEllipse(ctx, x + 20, y + 7, 2.6, 2.6, pictures.sun);
      fillPolygon(ctx, [x + 2, y + 20, x + 10, y + 10, x + 16, y + 16, x + 21, y + 12, x + 28, y + 20], pictures.hills);
    }
  });
}

/** What surrounds the owner's desk; the desk itself moves, and is drawn with the owner. */
export function drawBossRoom(ctx: Ctx, { X, D }: FloorRoom, { lvl }: OfficeLayout, anchors: RoomAnchors) {
  drawContactShadow(ctx, 10, 0, 120, 52, 0.18);
  if (lvl >= 3) drawRug(ctx, lvl);
  if (lvl >= 6) drawGlassWall(ctx);
  if (lvl >= 5) drawPictures(ctx, lvl);
  if (lvl === 1) drawStartUpCorner(ctx);
  else drawCredenza(ctx, lvl);
  // Each call adds another target, so a list that is kept between calls would gather duplicates.
  anchors.targets.push({ X: X - 104, D: D + 6, face: 'right', boss: true });
}
