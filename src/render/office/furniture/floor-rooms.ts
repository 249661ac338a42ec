/*
 * Paints the furnished rooms on the office floor and records where people may stand in them.
 * drawFloorRooms looks up a painter by the room's k and hands everything on to it; a kind without
 * an entry paints nothing. The painters written out here draw around the origin as the middle of
 * the room, take level 1 when lvl is absent, and go from the far side toward the viewer, because
 * later shapes cover earlier ones. Standing places are pushed into anchors in floor coordinates,
 * so X and D are added there and not to the drawing.
 */
import { fillEllipse } from '../../common/canvas.ts';
import { furniture, interior, lines } from '../kit/palettes.ts';
import { drawSimplePlant } from '../kit/plants.ts';
import type { FloorRoom, OfficeLayout, RoomAnchors } from '../kit/records.ts';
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
  strokeEllipse,
  strokeLine,
  strokePolyline,
  tintColor,
} from '../kit/shapes.ts';
import { drawBossRoom } from './boss-room.ts';
import { drawMug } from './crockery.ts';
import { drawHousingModel } from './housing-model.ts';
import { drawBlock, drawFloorLamp, drawSheet } from './solids.ts';
import { drawCushion, drawPillow, drawSofa, type SofaSize } from './upholstery.ts';

type Ctx = CanvasRenderingContext2D;
/**
 * The context must already have its origin at the room's middle: the painters below never move it
 * by X or D. Besides pixels, a painter's result is what it adds to anchors, which it changes in
 * place.
 */
type RoomPainter = (ctx: Ctx, room: FloorRoom, layout: OfficeLayout, anchors: RoomAnchors) => void;

/** The side of a room on which people come in: behind the other one is the wall. */
const deskSide = (X: number) => (X < 0 ? 1 : -1);

/** Its seat begins at depth `d`. */
function drawMeetingChair(ctx: Ctx, x: number, d: number, color: string, facesViewer: boolean) {
  const leg = '#4a4e57';
  const seat = () => drawBlock(ctx, x - 12, x + 12, d, d + 16, 42, 46, color, 0.2, -0.25);
  // drawMark takes its size in pixels, counted down from the given height, so 44 * heightToY
  // brings the legs exactly to the floor.
  const legs = (depth: number) => {
    for (const side of [-11, 9]) drawMark(ctx, x + side, depth, 44, 2.4, 44 * heightToY, leg);
  };
  // A chair that faces the viewer has its back at the far edge, d - 3 to d, so the seat is painted
  // over the foot of the back. Turned round, the back stands at d + 16 to d + 19, nearest to the
  // viewer, and has to come last.
  if (facesViewer) {
    legs(d - 2);
    drawCushion(ctx, x - 13, x + 13, d - 3, d, 50, 82, color, 0.15, 0, 3);
    seat();
    return;
  }
  legs(d + 16);
  seat();
  drawCushion(ctx, x - 13, x + 13, d + 16, d + 19, 50, 80, color, 0.15, -0.25, 3);
  drawMark(ctx, x - 11, d + 19, 78, 22, 1, 'rgba(255,255,255,0.12)');
}

/** The same place across for chairs on both sides of a table. */
const chairX = (i: number, count: number, length: number) =>
  -length / 2 + 32 + (i * (length - 64)) / Math.max(1, count - 1);

/**
 * The legs come first so that the top hides their upper ends. The same ellipse painted 3.5 pixels
 * lower in the edge colour gives the top its thickness.
 */
function drawMeetingTable(ctx: Ctx, length: number, lvl: number, count: number) {
  const [rim, top, edge] =
    lvl >= 2 ? [interior.walnutRim, interior.walnut, interior.walnutEdge] : ['#c9a57a', '#d8b98d', '#a47a4c'];
  const y = obliqueY(0, 76);
  for (const x of [-length / 2 + 20, length / 2 - 26]) drawMark(ctx, x, 20, 74, 6, 74 * heightToY, '#2f3236');
  fillEllipse(ctx, 0, y + 3.5, length / 2, 21, edge);
  fillEllipse(ctx, 0, y, length / 2, 21, rim);
  fillEllipse(ctx, 0, y - 0.6, length / 2 - 4, 19, top);
  fillEllipse(ctx, -0.15 * length, obliqueY(-8, 76), 0.22 * length, 6, 'rgba(255,255,255,0.18)');

  // One vessel for each place along the table. With 3 places the length is 162, so x runs -53, 0,
  // 53. The divisor stays at 1 or more, so a single place does not divide by zero.
  for (let i = 0; i < count; i++) {
    const x = -length / 2 + 28 + (i * (length - 56)) / Math.max(1, count - 1);
    drawMark(ctx, x, -14, 84, 3.4, 9, 'rgba(160,190,200,0.75)');
    drawMark(ctx, x, -14, 84, 0.9, 9, 'rgba(255,255,255,0.6)');
  }
  drawSheet(ctx, -0.2 * length, y - 3, 24, 10, -0.1, '#f4efe6');
  // Placed by a share of the length, so the laptop stays on the table at each size; its own size
  // is fixed.
  const laptop = 0.12 * length;
  fillRoundRect(ctx, laptop - 11, y - 12, 22, 12, 1.4, '#5a5e66');
  fillRect(ctx, laptop - 9.6, y - 10.8, 19.2, 9.6, '#5d86b0');
  fillRoundRect(ctx, laptop - 13, y, 26, 4, 1.4, '#9ea3a8');
}

/** Closes a room toward the viewer, who still sees all of it. */
function drawGlassFront(ctx: Ctx, w: number, depth: number, height: number) {
  // The pane stands at one depth and is therefore an upright rectangle on the page. It has to be
  // painted after the furniture; its fills are faint enough to leave that visible.
  const [left, top, foot] = [-w / 2, obliqueY(depth, height), obliqueY(depth, 0)];
  fillRect(ctx, left, top, w, foot - top, 'rgba(200,225,235,0.16)');
  // Reflections have fixed sizes from the upper left corner, so a wider room does not stretch
  // them.
  fillPolygon(ctx, [left, top, left + 62, top, left, top + 74], 'rgba(255,255,255,0.16)');
  fillPolygon(ctx, [left + 78, top, left + 90, top, left, top + 108, left, top + 94], 'rgba(255,255,255,0.1)');
  drawMark(ctx, left, depth, 110, w, 9, 'rgba(255,255,255,0.26)');
  ctx.strokeStyle = 'rgba(60,70,80,0.7)';
  ctx.lineWidth = 2.4;
  ctx.strokeRect(left, top, w, foot - top);
  drawMark(ctx, 0.18 * w, depth, height, 1.6, height * heightToY, 'rgba(60,70,80,0.7)');
  drawMark(ctx, 0.18 * w + 6, depth, 78, 2.4, 20, '#c3c7ca');
}

/**
 * The level sets the chairs on each side, at most 4, and they set the table: level 1 gives 2
 * chairs and a length of 128, level 3 and above 4 chairs and 196.
 */
const meetingRoom: RoomPainter = (ctx, { lvl = 1, X, D, w, d }, _layout, anchors) => {
  const count = Math.min(4, lvl + 1);
  const length = 60 + 34 * count;
  const places = Array.from({ length: count }, (_, i) => chairX(i, count, length));
  drawContactShadow(ctx, 8, 4, 0.48 * w, 0.42 * d * depthToY, 0.2);
  if (lvl >= 3) {
    drawMark(ctx, -w / 2, -d / 2, 0, w, d * depthToY, '#84909f');
    ctx.strokeStyle = lines.edge;
    ctx.lineWidth = 2;
    ctx.strokeRect(6 - w / 2, 5 - (d / 2) * depthToY, w - 12, d * depthToY - 10);
  }
  // Far chairs, table, near chairs, glass: this is the order of growing depth. The far seats fill
  // -48 to -32 and the near ones 38 to 54, with the table between them, so a swap would put the
  // table over the near backs.
  for (const x of places) drawMeetingChair(ctx, x, -48, interior.sage, true);
  drawMeetingTable(ctx, length, lvl, count);
  for (const x of places) drawMeetingChair(ctx, x, 38, interior.sage, false);
  if (lvl >= 3) drawGlassFront(ctx, w, d / 2, 150);
  // Just past the right end of the table, looking back at it: at level 1 that is X + 64 + 24.
  anchors.targets.push({ X: X + length / 2 + 24, D: D + 10, face: 'left' });
};

/** Of the whiteboard: low enough to leave in sight what stands behind it. */
const boardFoot = 62;

/**
 * Heights given to `at` and `mark` count from the board's lower edge, so the drawings move along
 * when boardFoot changes.
 */
function drawLecture(ctx: Ctx, depth: number) {
  const top = boardFoot + 95;
  const at = (x: number, height: number) => [x, obliqueY(depth, boardFoot + height)] as const;
  const mark = (x: number, height: number, w: number, h: number, color: string) =>
    drawMark(ctx, x, depth, boardFoot + height, w, h, color);
  const [blue, red, steel] = ['#2d5d8e', interior.rust, '#9aa0a3'];
  // The legs reach 5 above the board's lower edge; the board is painted over them and leaves no
  // gap.
  for (const x of [-58, 56]) drawMark(ctx, x, depth, boardFoot + 5, 2.4, (boardFoot + 5) * heightToY, '#7d8286');
  for (const x of [-64, 50]) drawMark(ctx, x, depth + 4, 2, 14, 2.4, '#7d8286');
  drawObliqueBox(ctx, -72, 72, depth - 3, depth, boardFoot, top, '#b9bec2', '#f6f6f2');
  ctx.strokeStyle = steel;
  ctx.lineWidth = 2.4;
  ctx.strokeRect(-71, obliqueY(depth, top) + 1, 142, 95 * heightToY - 2);
  mark(-40, -1, 80, 3, steel);
  mark(-30, 1, 7, 1.8, blue);
  mark(-20, 1, 7, 1.8, red);

  // A house front measured in pixels down from its roof line: 56 high, floors at 14, 28 and 42
  // with a row of windows above each, and a door that ends on the ground line.
  const roof = obliqueY(depth, boardFoot + 71);
  ctx.strokeStyle = blue;
  ctx.lineWidth = 1.4;
  ctx.strokeRect(-58, roof, 46, 56);
  for (const floor of [14, 28, 42]) {
    strokeLine(ctx, -58, roof + floor, -12, roof + floor, blue, 1);
    for (const x of [-52, -38, -24]) fillRect(ctx, x, roof + floor - 9.6, 6, 5, 'rgba(45,93,142,0.35)');
  }
  fillRect(ctx, -39, roof + 46, 8, 10, 'rgba(45,93,142,0.5)');
  strokePolyline(ctx, [...at(-62, 70), ...at(-35, 87), ...at(-8, 70)], blue, 1.4);

  strokePolyline(ctx, [...at(6, 73), ...at(6, 27), ...at(62, 27)], '#8a9096', 1);
  strokePolyline(ctx, [...at(8, 33), ...at(22, 45), ...at(34, 39), ...at(58, 69)], red, 2);
  fillPolygon(ctx, [...at(61, 73), ...at(53, 68), ...at(59, 62)], red);
  mark(6, 85, 34, 1.6, '#2b2522');
  mark(6, 20, 24, 1.6, '#2b2522');
}

function drawProjector(ctx: Ctx, depth: number) {
  // The projector hangs 40 in front of the board. Its beam widens from 6 at the lens to 140 at the
  // board and is translucent, so the board must be there first and the chairs must follow.
  const [lens, top, foot] = [
    obliqueY(depth + 40, 227),
    obliqueY(depth, boardFoot + 89),
    obliqueY(depth, boardFoot + 5),
  ];
  drawMark(ctx, -1, depth + 40, 280, 2, 50 * heightToY, '#4a4e57');
  fillPolygon(ctx, [-3, lens, 3, lens, 70, top, 70, foot, -70, foot, -70, top], 'rgba(255,244,214,0.16)');
  fillRoundRect(ctx, -12, obliqueY(depth + 40, 230), 24, 8, 2, interior.enamel);
  fillEllipse(ctx, 0, lens + 3, 2.4, 2, '#5ab0ff');
}

const trainingRoom: RoomPainter = (ctx, { lvl = 1, X, D, w, d }, _layout, anchors) => {
  const board = 10 - d / 2;
  drawContactShadow(ctx, 8, 0, 0.48 * w, 0.4 * d * depthToY, 0.16);
  drawLecture(ctx, board);
  if (lvl >= 3) drawProjector(ctx, board);
  // Level 1 seats 2, level 2 seats 4 in two rows, level 3 and above 6.
  const [rows, columns] = [lvl >= 2 ? 2 : 1, lvl >= 3 ? 3 : 2];
  // Rows go from the board toward the viewer, so a nearer chair covers the one behind it.
  for (let row = 0; row < rows; row++) {
    const depth = board + 70 + 70 * row;
    for (let column = 0; column < columns; column++) {
      // Centres the columns on the room: two stand at -23 and 23, three at -46, 0 and 46.
      const x = (column - (columns - 1) / 2) * 46;
      drawMark(ctx, x - 6, depth - 4, 72, 26, 4, '#c9a57a');
      drawMark(ctx, x - 6, depth - 4, 72, 26, 1, lines.edgeStrong);
      drawMark(ctx, x + 15, depth - 4, 68, 2, 22 * heightToY, '#4a4e57');
      drawMeetingChair(ctx, x, depth - 6, interior.mustard, false);
    }
  }
  // Beside the board, before the chairs.
  const side = deskSide(X);
  // A room left of the middle has side 1: the person stands at X + 82 and looks left, toward the
  // lecture.
  anchors.targets.push({ X: X + 82 * side, D: D - d / 2 + 60, face: side > 0 ? 'left' : 'right' });
};

/**
 * The parts have to fit together: the seat starts at depth -50, where the back ends, and the arms
 * run from -70 to -10 along both.
 */
const bigSofa: SofaSize = { back: [85, -70, -50, 40, 95], seat: [79, -50, -10, 46], arm: [75, 91, -70, -10, 62] };
const sofaByStage = [interior.sage, interior.denim, furniture.thirdSofa] as const;

/** On the right side of the office the armchair stands toward the desks: the group moves up to the wall for it. */
const loungeShift = 30;

const lounge: RoomPainter = (ctx, { lvl = 1, X, D, w, d }, _layout, anchors) => {
  // Levels count from 1; from level 3 on the last colour stays.
  const color = sofaByStage[Math.min(3, lvl) - 1] as string;
  const shift = X > 0 ? loungeShift : 0;
  ctx.save();
  ctx.translate(shift, 0);
  drawContactShadow(ctx, 8, 2, 0.5 * w, 0.42 * d * depthToY, 0.18);
  if (lvl >= 2) {
    const [rug, y] = [lvl >= 3 ? '#e0c192' : '#c9b48a', obliqueY(10, 0)];
    fillEllipse(ctx, 0, y + 1.4, 0.46 * w, 0.21 * d, tintColor(rug, -0.2));
    fillEllipse(ctx, 0, y, 0.46 * w, 0.21 * d, rug);
    strokeEllipse(ctx, 0, y, 0.4 * w, 0.18 * d, 'rgba(255,255,255,0.4)', 2);
  }
  if (lvl >= 3) drawFloorLamp(ctx, 89, -60, 170, 24);
  drawSofa(ctx, 0, color, bigSofa);
  // Two seams split the seat into three cushions. Each is 1.5 wide, so it starts 0.75 to the left
  // of its place.
  for (const x of [-71 / 3, 71 / 3]) drawMark(ctx, x - 0.75, -50, 46, 1.5, 32, 'rgba(60,30,20,0.22)');
  drawPillow(ctx, -65, -46, 76, 25, '#d9c7a0');
  drawLoungeTable(ctx);
  if (lvl >= 2) drawSideChair(ctx, -112, color);
  drawSimplePlant(ctx, shift ? 104 : 100, shift ? -20 : 8, 1, 0);
  ctx.restore();
  // The shift was made on the context, which does not reach the anchors, so it is added again
  // here. D + 80 lies in front of the table, whose near edge is at 66.
  anchors.targets.push({ X: X + shift - 20, D: D + 80, face: 'up' });
};

function drawLoungeTable(ctx: Ctx) {
  drawContactShadow(ctx, 3, obliqueY(50, 0), 42, 9, 0.18);
  for (const x of [-32, 29]) drawMark(ctx, x, 62, 30, 3, 30 * heightToY, '#4a3326');
  drawObliqueBox(ctx, -36, 36, 30, 66, 30, 36, interior.walnut, '#5f4330');
  drawMug(ctx, -14, 46, 43, 7, interior.label);
  // All four corners lie at height 36, the table top; moving the near edge 2 to the right makes
  // the sheet look flat.
  fillPolygon(ctx, [4, obliqueY(42, 36), 22, obliqueY(42, 36), 24, obliqueY(56, 36), 6, obliqueY(56, 36)], '#5b7ca0');
  fillRect(ctx, 8, obliqueY(45, 36), 10, 1.4, lines.edgeStrong);
}

function drawSideChair(ctx: Ctx, x: number, color: string) {
  drawContactShadow(ctx, x + 4, 18, 34, 12, 0.18);
  drawSofa(ctx, x, color, { back: [29, 4, 12, 36, 80], seat: [19, 12, 60, 40], arm: [19, 29, 4, 60, 54] });
}

const model: RoomPainter = (ctx, { lvl = 1, X, D, w, d }, _layout, anchors) => {
  drawHousingModel(ctx, lvl, w, d);
  const side = deskSide(X);
  // The plinth reaches 65 from the middle, so 91 leaves room for a person beside it.
  anchors.targets.push({ X: X + 91 * side, D: D + 30, face: side > 0 ? 'left' : 'right' });
};

const roomPainters: Readonly<Partial<Record<FloorRoom['k'], RoomPainter>>> = {
  meeting: meetingRoom,
  training: trainingRoom,
  lounge,
  model,
  boss: drawBossRoom,
};

/** One room, around its middle on the floor. It tells where people may stand in it. */
export const drawFloorRooms: RoomPainter = (ctx, room, layout, anchors) =>
  roomPainters[room.k]?.(ctx, room, layout, anchors);
