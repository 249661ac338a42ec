/*
 * Paints what belongs to the two side walls, chosen by the level of the office. Places are given
 * as depth along the wall and height above the floor, and the helpers from wall-frames turn them
 * into slanted shapes on the canvas. Side -1 is the left wall and 1 the right. Within a drawing
 * the later fills cover the earlier ones, so frames come first and small parts last. Random sizes
 * and colours come from generators seeded on the spot, so a redraw with the same layout gives the
 * same picture.
 */
import { roundHalfUp } from '../../../base/numbers.ts';
import { makeRng, pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { coatColors, interior, light, outside, pictures, workshop } from '../kit/palettes.ts';
import type { OfficeLayout, Side } from '../kit/records.ts';
import { fillPolygon, fillRect, tintColor, verticalFade } from '../kit/shapes.ts';
import { clipSideWallQuad, drawSideWallQuad, sideWallPoint } from '../kit/wall-frames.ts';

type Ctx = CanvasRenderingContext2D;

/** Where the door of the left wall begins, as a share of the room's depth; and how wide it is. */
export const sideDoorPlace = 0.42;
/**
 * In units of depth, not a share. The coat pegs and the glass of level 7 are placed from it too,
 * so a wider door pushes them along.
 */
const doorW = 100;

/** Fills parts of one side wall: from depth to depth, from height to height. */
const painterOf =
  (ctx: Ctx, layout: OfficeLayout, side: Side) => (D0: number, D1: number, h0: number, h1: number, color: string) =>
    drawSideWallQuad(ctx, layout, side, D0, D1, h0, h1, color);

/**
 * Runs 5 percent past the depth of the room, so the strip does not stop short at the front edge.
 */
export function drawSideBaseboard(ctx: Ctx, layout: OfficeLayout, side: Side) {
  drawSideWallQuad(ctx, layout, side, 0, 1.05 * layout.roomD, 0, 9, layout.T.base);
}

export function drawSideDoor(ctx: Ctx, layout: OfficeLayout, side: Side, depthShare: number) {
  const { lvl, k, T, roomD } = layout;
  const fill = painterOf(ctx, layout, side);
  // With roomD = 600 and a share of 0.42 the leaf runs from 252 to 352, and its frame, 8 wider on
  // both sides, from 244 to 360.
  const [D0, D1] = [depthShare * roomD, depthShare * roomD + doorW];
  fill(D0 - 8, D1 + 8, 0, 222, tintColor(T.wall, -0.3));
  fill(D0, D1, 0, 212, lvl >= 5 ? '#4b4f55' : '#9b7350');
  fill(D0 + 10, D1 - 10, 120, 200, lvl >= 5 ? interior.windowBand : tintColor(interior.doorGlass, -0.12));
  // sideWallPoint gives canvas coordinates, so the radii of the handle have to be scaled by k
  // here.
  const [handleX, handleY] = sideWallPoint(layout, side, D1 - 14, 100);
  fillEllipse(ctx, handleX, handleY, 3 * k, 2 * k, '#d9c7a0');
  const [plateX, plateTop] = sideWallPoint(layout, side, D0 - 30, 160);
  // Both ends of the plate are taken at the same depth, so its height follows the perspective
  // while its width stays 8 * k.
  const plateFoot = sideWallPoint(layout, side, D0 - 30, 140)[1];
  fillRect(ctx, plateX - 4 * k, plateTop, 8 * k, plateFoot - plateTop, 'rgba(255,255,255,0.65)');
}

/** High up, as workshops have them. */
export function drawSideWindow(ctx: Ctx, layout: OfficeLayout, side: Side) {
  const fill = painterOf(ctx, layout, side);
  const [D0, D1] = [0.25 * layout.roomD, 0.25 * layout.roomD + 110];
  fill(D0 - 6, D1 + 6, 140, 216, '#f1ece4');
  fill(D0, D1, 146, 210, '#b9d4e4');
  // The middle bar: 53 to 57 is centred in a pane 110 wide.
  fill(D0 + 53, D0 + 57, 146, 210, '#f1ece4');
}

const glassTownColors = [outside.houses[0], '#9aa39c', '#a39689', outside.houses[1], '#b6c3cb'] as const;

/** The town through a wall of glass. */
function drawGlassWall(ctx: Ctx, layout: OfficeLayout, side: Side, D0: number, D1: number) {
  // The seed mixes wall and starting depth, so two panes differ but each keeps its town between
  // redraws. With side 1 and D0 = 36 it is 311 + 7 + 36 = 354.
  const random = makeRng(311 + 7 * side + roundHalfUp(D0));
  const fill = painterOf(ctx, layout, side);
  const frame = '#2f3236';
  // Fills the whole opening. The sky leaves 6 of it showing at the ends and 4 above and below,
  // which makes the frame.
  fill(D0 - 6, D1 + 6, 8, 250, frame);
  clipSideWallQuad(ctx, layout, side, D0, D1, 12, 246, (left, top, width, height) => {
    const sky = verticalFade(ctx, top, top + height, outside.sky[0], [0.6, outside.sky[1]], '#f1dfc2');
    // Painted 2 pixels beyond the box on each side, so no frame colour shines through at the
    // border; the clip cuts the surplus.
    fillRect(ctx, left - 2, top - 2, width + 4, height + 4, sky);
  });

  // One house per turn. A turn moves on by at least 36, so the loop ends, and the last house is
  // cut at D1.
  for (let D = D0; D < D1; ) {
    const [breadth, height] = [30 + 60 * random(), 60 + 120 * random()];
    const color = pickOne(random, glassTownColors);
    fill(D, Math.min(D1, D + breadth), 12, Math.min(244, 12 + height), color);
    const end = Math.min(D1, D + breadth - 6);
    // Rows of windows every 18 units. A house 100 high gets rows at 30, 48, 66 and 84. The test on
    // `end` skips a house cut so narrow at D1 that a row would have no width or a negative one.
    for (let h = 30; h < height && end > D + 6; h += 18) fill(D + 6, end, h, h + 6, interior.windowBand);
    D += breadth + 6 + 20 * random();
  }
  // Covers the feet of the houses, and with them the row of windows at 30 to 36.
  fill(D0, D1, 12, 40, '#7e8a76');

  // Panes about 130 wide, at least two: a span of 552 gives 4 panes and so 3 posts between them.
  // The posts come after the town because they stand in front of it.
  const panes = Math.max(2, roundHalfUp((D1 - D0) / 130));
  for (let i = 1; i < panes; i++) {
    const D = D0 + ((D1 - D0) * i) / panes;
    fill(D - 3, D + 3, 8, 250, frame);
  }
  fill(D0, D1, 120, 124, 'rgba(47,50,54,0.7)');
  clipSideWallQuad(ctx, layout, side, D0, D1, 12, 246, (left, top, width, height) => {
    const right = left + width;
    // A slanted stripe of glare, a quarter of the box high at either end and lower on the right by
    // a fifth. It comes last so that it crosses the posts too.
    const band = [left, top, right, top + 0.2 * height, right, top + 0.45 * height, left, top + 0.25 * height];
    fillPolygon(ctx, band, light.glare);
  });
}

const storeBoxes = ['#c09060', '#4f6a8a', '#c4572b', '#e0a84a', '#e3d8c2', '#7f9c8c'] as const;

/** Level 1: shelves full of boxes, and the fuse box. */
function drawStore(ctx: Ctx, layout: OfficeLayout) {
  const { roomD } = layout;
  const fill = painterOf(ctx, layout, -1);
  const [D0, D1] = [0.1 * roomD, 0.34 * roomD];
  const random = makeRng(55);
  // Shelves are 54 apart. A board of 5 and a box of less than 46 stay under that, so no box
  // reaches the next shelf, and those on the top one end below the posts at 222.
  for (const shelf of [8, 62, 116, 170]) {
    fill(D0, D1, shelf, shelf + 5, workshop.shelving);
    // Stopping 24 before the end leaves room for at least 20 units of box. One that starts at D1 -
    // 25 and would be 40 wide is cut to 21.
    for (let D = D0 + 6; D < D1 - 24; ) {
      const [breadth, height] = [20 + 30 * random(), 20 + 26 * random()];
      fill(D, Math.min(D1 - 4, D + breadth), shelf + 5, shelf + 5 + height, pickOne(random, storeBoxes));
      D += breadth + 4 + 10 * random();
    }
  }
  // Drawn after the shelves, so the posts cover their ends.
  for (const post of [D0, D1]) fill(post - 3, post + 3, 0, 222, workshop.posts);

  fill(0.5 * roomD, 0.58 * roomD, 130, 190, '#8f9497');
  fill(0.51 * roomD, 0.57 * roomD, 140, 180, '#7d8286');
  fill(0.535 * roomD, 0.545 * roomD, 185, 190, '#f0c23a');
}

/** Levels 4 and 5: figures of the company. */
function drawWallScreen(ctx: Ctx, layout: OfficeLayout, D0: number, D1: number) {
  const fill = painterOf(ctx, layout, 1);
  const span = D1 - D0;
  fill(D0 - 3, D1 + 3, 117, 207, interior.soot);
  fill(D0, D1, 120, 204, interior.dashboard);
  for (let i = 0; i < 5; i++) {
    const D = D0 + span * (0.55 + 0.08 * i);
    // The remainder gives uneven but fixed bars: their tops lie at 140, 169, 148, 177 and 156. The
    // last bar ends at 0.92 of the span.
    fill(D, D + 0.05 * span, 126, 140 + ((29 * i) % 50), i === 4 ? interior.player : '#58e07a');
  }
  fill(D0 + 8, D0 + 0.48 * span, 170, 176, 'rgba(255,255,255,0.7)');
  fill(D0 + 8, D0 + 0.3 * span, 150, 156, 'rgba(255,255,255,0.4)');
}

/** Levels 2 and 3. */
function drawSideBoard(ctx: Ctx, layout: OfficeLayout, D0: number, D1: number) {
  const fill = painterOf(ctx, layout, 1);
  const span = D1 - D0;
  fill(D0 - 3, D1 + 3, 97, 193, '#b9bec2');
  fill(D0, D1, 100, 190, interior.label);
  fill(D0 + 10, D0 + 0.5 * span, 150, 152, '#2d5d8e');
  fill(D0 + 10, D0 + 0.4 * span, 130, 132, '#c4572b');
  fill(D0 + 0.6 * span, D0 + 0.75 * span, 140, 170, '#f7e27a');
  fill(D0 + 0.8 * span, D0 + 0.93 * span, 150, 178, '#f3b7a5');
}

/** Levels 2 to 5. */
function drawOfficeWalls(ctx: Ctx, layout: OfficeLayout) {
  const { lvl, roomD } = layout;
  // Both painters take the same arguments, so the place on the right wall is written once.
  const drawRight = lvl >= 4 ? drawWallScreen : drawSideBoard;
  drawRight(ctx, layout, 0.12 * roomD, 0.36 * roomD);

  const fill = painterOf(ctx, layout, -1);
  // Ends at 0.3 of the depth, before the door on the same wall, which begins at sideDoorPlace.
  const [D0, D1] = [0.14 * roomD, 0.3 * roomD];
  const span = D1 - D0;
  fill(D0 - 3, D1 + 3, 117, 203, lvl === 5 ? interior.smokedOak : interior.shelfOak);
  fill(D0, D1, 120, 200, lvl === 5 ? pictures.canvas : '#2f5a86');
  fill(D0 + 0.2 * span, D0 + 0.8 * span, 140, 180, lvl === 5 ? '#c4572b' : 'rgba(230,240,255,0.55)');

  // 12 past the leaf of the door, whose frame takes 8 of that. The coat starts 4 before the first
  // peg and so just meets the frame.
  const pegs = sideDoorPlace * roomD + doorW + 12;
  for (let i = 0; i < 3; i++) fill(pegs + 18 * i, pegs + 18 * i + 4, 160, 168, interior.ceilingEdge);
  // Seeding with the level gives an office the same coat at every redraw.
  fill(pegs - 4, pegs + 12, 110, 160, pickOne(makeRng(lvl), coatColors));
}

/** Levels 6 and 7: the town is in the room. */
function drawGlassWalls(ctx: Ctx, layout: OfficeLayout) {
  const { lvl, roomD } = layout;
  drawGlassWall(ctx, layout, 1, 0.06 * roomD, 0.98 * roomD);
  if (lvl === 7) {
    drawGlassWall(ctx, layout, -1, 0.04 * roomD, 0.38 * roomD);
    // The two panes leave the door free: the first ends at 0.38 of the depth, before
    // sideDoorPlace, and this one starts 20 past the leaf, which leaves room for both frames.
    drawGlassWall(ctx, layout, -1, sideDoorPlace * roomD + doorW + 20, 0.98 * roomD);
    return;
  }
  const fill = painterOf(ctx, layout, -1);
  const [D0, D1] = [0.12 * roomD, 0.34 * roomD];
  const span = D1 - D0;
  fill(D0 - 3, D1 + 3, 97, 213, '#2a2c30');
  fill(D0, D1, 100, 210, '#f3ede2');
  fill(D0 + 0.1 * span, D0 + 0.6 * span, 120, 170, interior.navy);
  fill(D0 + 0.45 * span, D0 + 0.9 * span, 150, 200, pictures.disc);
}

/** What hangs and stands on the side walls. */
export function drawSideWallDetails(ctx: Ctx, layout: OfficeLayout) {
  if (layout.lvl === 1) drawStore(ctx, layout);
  else if (layout.lvl <= 5) drawOfficeWalls(ctx, layout);
  else drawGlassWalls(ctx, layout);
}
