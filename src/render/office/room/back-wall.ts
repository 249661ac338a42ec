/*
 * Paints the back wall in layers, each covering what came before: bricks, panelling, accent, door,
 * windows, company sign, pictures, ceiling band, decor and at last the staircase. Which layers
 * appear depends on the level and on its theme `T`. x runs from the middle of the room and y is 0
 * at the foot of the wall, negative above it. `planWindows` only calculates; `drawBackWall` stores
 * its result in `layout.wins`, which the ceiling band and the placing of furniture read
 * afterwards.
 */
import { rgbaText } from '../../../base/colors.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { makeRng, type Rng } from '../../../base/random.ts';
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { lines, upperLevels, workshop } from '../kit/palettes.ts';
import type { OfficeLayout, OfficeWindow, Span } from '../kit/records.ts';
import {
  drawObliqueBox,
  fillPolygon,
  fillRect,
  obliqueY,
  roundFade,
  strokeLine,
  tintColor,
  wallH,
} from '../kit/shapes.ts';
import { drawBrickCourses, patternTop, wallY } from '../kit/wall-frames.ts';
import {
  cupboardsEnd,
  featurePanelWidth,
  flankingPictureW,
  isBehindFurniture,
  nameWall,
  rollerDoor,
  staircaseSpan,
} from '../plan/wall-features.ts';
import { drawCeilingBand } from './ceiling-band.ts';
import { drawCompanySign } from './company-sign.ts';
import { placeWallDecor } from './decor-placement.ts';
import { fillCentredText, fitFont } from './lettering.ts';
import { drawWallPanelling } from './panelling.ts';
import { drawWallDecor } from './wall-decor.ts';
import { drawWindow } from './windows.ts';

type Ctx = CanvasRenderingContext2D;

/** Whole rows of windows, left and right of the company's name, also behind furniture. Only cupboards need the wall. */
function windowRows(layout: OfficeLayout): OfficeWindow[] {
  // At level 5 `nameWall` ignores the 30 and gives a stretch 260 wide; above that it gives the
  // panel plus 30 on each side.
  const { lvl, roomW } = layout;
  const [gapLeft, gapRight] = nameWall(layout, 30);
  const end = roomW / 2 - 40;
  // Without a kitchen `cupboardsEnd` is the corner itself, 40 left of `-end`, so the margin wins.
  const runs: Span[] = [
    [Math.max(-end, cupboardsEnd(layout)), gapLeft],
    [gapRight, end],
  ];
  return runs.flatMap(([left, right]) => {
    // A run just 140 wide still gets one window of 104; a shorter or negative run gets none.
    if (right - left < 140) return [];
    // The count is rounded and the cells stretch to fill the run. On level 5 a run of 600 gives
    // 600 / 260 = 2.3, so 2 cells of 300 and windows of 264, since each cell loses 18 at both
    // sides.
    const count = Math.max(1, roundHalfUp((right - left) / (lvl === 5 ? 260 : 400)));
    const cell = (right - left) / count;
    return Array.from({ length: count }, (_, i): OfficeWindow => {
      const [x0, x1] = [left + cell * i + 18, left + cell * (i + 1) - 18];
      // The third number is the sill. 105 lies in the range that makes `blockedWall` keep
      // furniture away, while 30 does not, but is low enough to keep sockets off.
      return lvl === 5 ? [x0, x1, 105, 228, 'ribbon'] : [x0, x1, 30, 238, 'full'];
    });
  });
}

/** Where the back wall has windows. */
export function planWindows(layout: OfficeLayout): OfficeWindow[] {
  const { lvl, wallFree } = layout;
  const [left, right] = wallFree;
  if (lvl >= 5) return windowRows(layout);
  if (lvl === 1) {
    // With `wallFree` from -400 to 400 the window starts at -304. The door's left edge is at -54,
    // so `end` is -70 and the 90 wide window fits.
    const x = left + 0.12 * (right - left);
    const door = rollerDoor(layout);
    // A wall full of facilities has no room for a window beside the door.
    const end = door ? door.X - door.w / 2 - 16 : right;
    return x + 90 <= end ? [[x, x + 90, 160, 220, 'small']] : [];
  }
  const [count, width] = lvl === 2 ? [1, 150] : [2, 170];
  const cell = (right - left) / count;
  // Level 2 needs more than 190 of free wall, levels 3 and 4 more than 420 for their two windows;
  // otherwise there are none at all.
  if (cell <= width + 40) return [];
  return Array.from({ length: count }, (_, i): OfficeWindow => {
    const middle = left + cell * (i + 0.5);
    return [middle - width / 2, middle + width / 2, 95, 235, lvl === 2 ? 'blinds' : 'std'];
  });
}

function drawBricks(ctx: Ctx, { roomW }: OfficeLayout, random: Rng) {
  ctx.save();
  // Multiplied, not set, so that a fade already on the context still counts.
  ctx.globalAlpha *= 0.55;
  drawBrickCourses(ctx, -roomW / 2, patternTop, roomW / 2, 0, 9, '#7c4636');
  ctx.restore();
  for (let i = 0; i < 60; i++) {
    ctx.fillStyle = random() < 0.5 ? workshop.lightBrick : 'rgba(60,20,10,0.08)';
    const x = -roomW / 2 + random() * roomW;
    ctx.fillRect(x, patternTop - random() * patternTop, 23, 9);
  }
}

function drawSlats(ctx: Ctx, width: number, random: Rng) {
  fillRect(ctx, -width / 2, patternTop, width, -patternTop, '#7a5537');
  // Slats of 6 every 9 let the darker ground show as gaps; the last one is cut at the panel's
  // edge.
  for (let x = -width / 2; x < width / 2; x += 9) {
    const slat = tintColor('#8d6544', 0.15 * (random() - 0.5));
    fillRect(ctx, x, patternTop, Math.min(6, width / 2 - x), -patternTop, slat);
  }
}

/** Green stone in large slabs, with the holes of its anchors. */
function drawSignStone(ctx: Ctx, width: number) {
  const end = width / 2;
  fillRect(ctx, -end, patternTop, width, -patternTop, upperLevels.signStone);
  // Slabs of 140 by 70 start at the left edge, so the last column may be cut. At a width of 504 it
  // starts at 168 and ends at 252: its joint is shortened and its right hole, which would be at
  // 288, is left out.
  for (let x = -end; x < end; x += 140) {
    for (let y = 0; y > patternTop; y -= 70) {
      fillRect(ctx, x, y - 70, 1, 70, upperLevels.signStoneJoint);
      fillRect(ctx, x, y, Math.min(140, end - x), 1, upperLevels.signStoneJoint);
      fillEllipse(ctx, x + 20, y - 15, 1.6, 1.6, upperLevels.signStoneJoint);
      if (x + 122 < end) fillEllipse(ctx, x + 120, y - 15, 1.6, 1.6, 'rgba(0,0,0,0.18)');
    }
  }
}

function drawAccent(ctx: Ctx, layout: OfficeLayout, random: Rng) {
  const { T, roomW } = layout;
  // Besides two keywords, `accent` is taken as a colour: a line at height 105 and a pale wash from
  // 100 down to the floor.
  if (!T.accent) return;
  if (T.accent === 'slats') return drawSlats(ctx, featurePanelWidth(layout), random);
  if (T.accent === 'concrete') return drawSignStone(ctx, featurePanelWidth(layout));
  fillRect(ctx, -roomW / 2, wallY(105), roomW, 4, T.accent);
  fillRect(ctx, -roomW / 2, wallY(100), roomW, -wallY(100), rgbaText(T.accent, 0.22));
}

/** A picture at each end of the panel behind the company's name, unless tall furniture would stand before it. */
function drawFlankingPictures(ctx: Ctx, layout: OfficeLayout) {
  // A panel 560 wide has a half of 280 and pictures of 110, from -258 to -148 and from 148 to 258.
  // `halfOfName` subtracts the same 22 and the picture width, so a change here must be made there
  // too. A half of 200 or less leaves no pictures.
  const half = featurePanelWidth(layout) / 2;
  const width = flankingPictureW(half);
  if (!width) return;
  // A generator of its own: skipping a picture does not shift the numbers that the decor draws
  // later.
  const random = makeRng(97 * layout.lvl);
  for (const [kind, x] of [
    ['art', -half + 22],
    ['art2', half - 22 - width],
  ] as const) {
    if (!isBehindFurniture(layout, [x, x + width])) drawWallDecor(ctx, kind, x, width, random, layout);
  }
}

/** Everything on the back wall, in its space. Whoever paints later finds the windows in `layout.wins`. */
export function drawBackWall(ctx: Ctx, layout: OfficeLayout) {
  const { lvl, T } = layout;
  // Bricks, slats and decor share this generator in that order, so one more draw in an earlier
  // step changes the later ones. Panelling and ceiling band have their own.
  const random = makeRng(131 * lvl);
  if (T.wallKind === 'brick') drawBricks(ctx, layout, random);
  drawWallPanelling(ctx, layout, makeRng(733 * lvl + 1));
  drawAccent(ctx, layout, random);

  const door = rollerDoor(layout);
  if (door) drawRollerDoor(ctx, door.X, door.w);
  const windows = planWindows(layout);
  // Must be set before `drawCeilingBand`, which finds radiators and low windows here; unset, it
  // would count as a wall without windows.
  layout.wins = windows;
  for (const window of windows) drawWindow(ctx, layout, window);

  if (lvl >= 5) drawCompanySign(ctx, layout);
  drawFlankingPictures(ctx, layout);
  drawCeilingBand(ctx, layout, makeRng(389 * lvl + 2));
  placeWallDecor(ctx, layout, windows, random);
  drawStaircase(ctx, layout);
}

/** The workshop's way to the street. */
function drawRollerDoor(ctx: Ctx, X: number, w: number) {
  // The frame is painted first and 10 wider on each side, so the door leaves its edge visible.
  const [left, top] = [X - w / 2, wallY(230)];
  fillRect(ctx, left - 10, top - 12, w + 20, 12 - top, workshop.doorFrame);
  fillRect(ctx, left, top, w, -top, workshop.door);
  for (let y = top; y < 0; y += 9) {
    fillRect(ctx, left, y, w, 2, workshop.slatLight);
    fillRect(ctx, left, y + 6.5, w, 2.5, workshop.slatDark);
  }
  fillRect(ctx, left, -4, w, 4, 'rgba(255,235,190,0.5)');
  fillRect(ctx, X - 14, -24, 28, 6, workshop.doorFrame);
  ctx.save();
  ctx.globalAlpha *= 0.25;
  ctx.font = 'bold 22px sans-serif';
  fillCentredText(ctx, '№ 17', X, top + 40, upperLevels.signText);
  ctx.restore();
}

/** The way to the floor above: stairs with a balustrade of glass, and warm light from up there. */
function drawStaircase(ctx: Ctx, layout: OfficeLayout) {
  const span = staircaseSpan(layout);
  if (!span) return;
  // The stairs start 10 inside the span that `staircaseSpan` keeps clear, climb for 120 and leave
  // the rest to the well and its label.
  const x0 = span[1] - 250;
  // The well reaches over the upper steps, as high as a person above them.
  const [wellX, wellFoot] = [x0 + 62, patternTop + 50];
  fillRect(ctx, wellX, patternTop, x0 + 220 - wellX, 50, upperLevels.stairWell);
  // The glow fills the same rectangle as the well, so no light spills onto the wall around it.
  const glow = roundFade(ctx, x0 + 105, wallY(wallH), 2, 70, 'rgba(255,206,130,0.55)', 'rgba(255,206,130,0)');
  fillRect(ctx, wellX, patternTop, x0 + 220 - wellX, 50, glow);
  fillRect(ctx, wellX, wellFoot, x0 + 220 - wellX, 6, '#5a4a3e');

  const shadow = [x0 + 4, 0, x0 + 124, wallY(226), x0 + 124, wallY(186), x0 + 28, 0];
  fillPolygon(ctx, shadow, lines.wallShadow);
  const stringer = [
    x0,
    obliqueY(30, 0),
    x0 + 120,
    obliqueY(30, 238),
    x0 + 120,
    obliqueY(30, 208),
    x0 + 15,
    obliqueY(30, 0),
  ];
  for (let i = 0; i < 12; i++) {
    // Twelve steps share a rise of 238, 19.8 each. A box is 22 high, so it reaches a little below
    // the tread before it and no gap shows.
    const top = ((i + 1) * 238) / 12;
    drawObliqueBox(ctx, x0 + 10 * i, x0 + 10 * i + 10, 0, 30, top - 22, top, upperLevels.stairTread, '#8a6a4b');
  }
  // Painted after the steps, to cover their front ends.
  fillPolygon(ctx, stringer, '#6b4f38');

  // The rail keeps 90 above the stairs: 0 + 90 at the foot, 238 + 90 = 328 at the head. The posts
  // below use the same 90.
  const [railFoot, railHead] = [obliqueY(30, 90), obliqueY(30, 328)];
  const balustrade = [x0, railFoot, x0 + 120, railHead, x0 + 120, obliqueY(30, 238), x0, obliqueY(30, 0)];
  fillPolygon(ctx, balustrade, 'rgba(200,225,235,0.22)');
  // Every third step gives five posts; the middle one stands at `x0 + 60`, on a height of 119.
  for (let i = 0; i <= 12; i += 3) {
    const [x, height] = [x0 + 10 * i, (238 * i) / 12];
    strokeLine(ctx, x, obliqueY(30, height), x, obliqueY(30, height + 90), '#4a4038', 1.2);
  }
  strokeLine(ctx, x0, railFoot, x0 + 120, railHead, '#4a4038', 2);
  const label = translate('Этаж 2');
  // The translated text varies in length, so the font is fitted before the label is centred.
  fitFont(ctx, label, 12, 84);
  fillCentredText(ctx, label, x0 + 170, patternTop + 35, upperLevels.signText);
}
