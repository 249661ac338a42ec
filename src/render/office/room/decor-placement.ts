/*
 * Finds free places along the back wall and hangs the level's decor, boards, clock, hard hats and
 * high items there. One growing list of occupied spans is shared by the steps: `isFree` reads it,
 * and most of the painters push their own span once they have drawn. The order of the calls is
 * therefore the order of precedence, and moving one changes where the later things land or whether
 * they appear. Positions are x along the wall, while `wallY` turns a height above the floor into
 * y.
 */
import { rgbaText } from '../../../base/colors.ts';
import { cycle } from '../../../base/lookup.ts';
import { makeRng, type Rng } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { drawHardHat } from '../kit/hard-hat.ts';
import { garland, gone, interior, light } from '../kit/palettes.ts';
import type { BoardKind, OfficeLayout, OfficeWindow, Span } from '../kit/records.ts';
import { fillRect, fillRoundRect, roundFade, strokeEllipse, strokeLine, strokePolyline } from '../kit/shapes.ts';
import { drawHangingShadow, wallY } from '../kit/wall-frames.ts';
import { placeWallProps } from '../plan/placement.ts';
import { nameWall, rollerDoor, staircaseSpan } from '../plan/wall-features.ts';
import { drawWallBoard } from './wall-boards.ts';
import { drawWallDecor, wallDecorByLevel, wallDecorWidths } from './wall-decor.ts';

type Ctx = CanvasRenderingContext2D;
type IsFree = (x0: number, x1: number) => boolean;

/** The first place from one end toward the other that fits; a step below 0 goes to the left. */
function findPlace(from: number, to: number, step: number, fits: (x: number) => boolean): number | undefined {
  // Multiplying by the step lets one test serve both directions. `to` itself is not tried: from
  // 100 to 0 by -25 the places are 100, 75, 50 and 25. A step of 0 ends the loop at once.
  for (let x = from; (to - x) * step > 0; x += step) if (fits(x)) return x;
  return undefined;
}

/** What nothing may hang over. The windows come first, in their order: `placeWallProps` knows them by their places. */
function occupiedWall(layout: OfficeLayout, windows: readonly OfficeWindow[]): Span[] {
  const { lvl, wallItems } = layout;
  const occupied = windows.map(([x0, x1]): Span => [x0 - 20, x1 + 20]);
  const door = rollerDoor(layout);
  if (door) occupied.push([door.X - door.w / 2 - 20, door.X + door.w / 2 + 20]);
  if (lvl >= 5) occupied.push(nameWall(layout, 20));
  const stairs = staircaseSpan(layout);
  if (stairs) occupied.push(stairs);
  for (const { X, w } of wallItems) occupied.push([X - w / 2 - 10, X + w / 2 + 10]);
  return occupied;
}

/** Hangs the level's things wherever the wall is free; what finds no place stays away. */
export function placeWallDecor(ctx: Ctx, layout: OfficeLayout, windows: readonly OfficeWindow[], random: Rng) {
  const { lvl, wallFree } = layout;
  const occupied = occupiedWall(layout, windows);
  // Reads the list as it stands at the moment of the call, so a span pushed later counts at once.
  // Ends that touch are taken as overlapping: left of a span from 100 to 200 a thing may end at
  // 99, but not at 100.
  const isFree: IsFree = (x0, x1) => occupied.every(([left, right]) => x1 < left || x0 > right);

  // A generator of its own, seeded by the level: the decor gets the same numbers each time, and
  // whatever it draws does not shift the sequence in `random` that the boards use.
  const decorRandom = makeRng(577 * lvl + 3);
  wallDecorByLevel[lvl].forEach((kind, i) => {
    // Tall things on the floor keep clear of the first two, and the others of them.
    if (i === 2) placeWallProps(layout, occupied);
    const width = wallDecorWidths[kind];
    const places: number[] = [];
    for (let x = wallFree[0] + 14; x <= wallFree[1] - width - 14; x += 12) places.push(x);
    // Even places in the list search from the left and odd ones from the right, which spreads the
    // things over both ends of the wall.
    if (i % 2) places.reverse();
    const x = places.find((place) => isFree(place - 14, place + width + 14));
    // Leaves only this kind out; the next one still gets its turn.
    if (x === undefined) return;
    drawWallDecor(ctx, kind, x, width, decorRandom, layout);
    // Wider than the 14 asked for when searching, so the two margins add up: after a thing that
    // ends at 200, the next one to its right starts beyond 238.
    occupied.push([x - 24, x + width + 24]);
  });

  hangBoards(ctx, wallFree, occupied, isFree, random);
  hangClock(ctx, wallFree, occupied, isFree);
  hangHardHats(ctx, wallFree, occupied, isFree);
  placeHighWallItems(ctx, layout, occupied, isFree);
  if (lvl === 1) {
    // These two come last and push no span, as nothing after them looks for a place.
    hangTools(ctx, wallFree, isFree);
    hangBulb(ctx, wallFree);
  }
}

/** High, but below the cables and lamps along the ceiling. */
const highest = 234;

const boardKinds: readonly BoardKind[] = ['blueprint', 'plan', 'photo'];

function hangBoards(ctx: Ctx, [left, right]: Span, occupied: Span[], isFree: IsFree, random: Rng) {
  let count = 0;
  for (let x = left + 20; x < right - 90 && count < boardKinds.length; x += 30) {
    // Drawn anew for each place tried, even one that turns out to be taken, so the numbers left in
    // `random` depend on how full the wall is.
    const width = 70 + 30 * random();
    if (!isFree(x, x + width)) continue;
    drawWallBoard(ctx, x, wallY(210), width, 58 + 18 * random(), boardKinds[count] as BoardKind, random);
    occupied.push([x - 30, x + width + 30]);
    count += 1;
    // The loop adds its own 30 on top: a board at 100 with a width of 85 takes up 70 to 215, and
    // the next try is at 245.
    x += width + 30;
  }
}

function hangClock(ctx: Ctx, [left, right]: Span, occupied: Span[], isFree: IsFree) {
  const x = findPlace(left + 40, right - 40, 25, (place) => isFree(place - 18, place + 18));
  if (x === undefined) return;
  const y = wallY(highest) + 17;
  fillEllipse(ctx, x + 2, y + 3, 15, 15, 'rgba(40,25,15,0.2)');
  fillEllipse(ctx, x, y, 15, 15, '#3a332e');
  fillEllipse(ctx, x, y, 12.5, 12.5, '#f6f1e8');
  strokeLine(ctx, x, y, x, y - 8, '#2b2522', 1.6);
  strokeLine(ctx, x, y, x + 6, y + 2, interior.ceilingEdge, 1.6);
  occupied.push([x - 30, x + 30]);
}

function hangHardHats(ctx: Ctx, [left, right]: Span, occupied: Span[], isFree: IsFree) {
  // Starts 160 from the right end, so the shelf of 120 leaves 40 free there, and moves left from
  // that point.
  const x = findPlace(right - 160, left, -25, (place) => isFree(place, place + 120));
  if (x === undefined) return;
  const y = wallY(175);
  fillRect(ctx, x, y, 120, 5, '#6b4a35');
  fillRect(ctx, x, y + 5, 120, 4, 'rgba(40,25,15,0.2)');
  ['#f0c23a', '#f4f1ea', interior.player].forEach((color, i) => {
    drawHardHat(ctx, x + 20 + 32 * i, y, color);
  });
  occupied.push([x - 20, x + 140]);
}

/** High up: cool air from level 3 on; in the workshop a garland over everything else. */
function placeHighWallItems(ctx: Ctx, layout: OfficeLayout, occupied: Span[], isFree: IsFree) {
  if (layout.lvl >= 3) hangAirConditioner(ctx, layout.wallFree, occupied, isFree);
  if (layout.lvl === 1) hangGarland(ctx, layout);
}

function hangAirConditioner(ctx: Ctx, [left, right]: Span, occupied: Span[], isFree: IsFree) {
  const x = findPlace(right - 110, left, -30, (place) => isFree(place, place + 90));
  if (x === undefined) return;
  const y = wallY(highest);
  fillRect(ctx, x + 3, y + 4, 90, 26, 'rgba(40,25,15,0.16)');
  fillRoundRect(ctx, x, y, 90, 26, 5, interior.enamel);
  fillRect(ctx, x + 4, y + 18, 82, 2, '#a39c92');
  fillRect(ctx, x + 4, y + 21, 82, 1, '#a39c92');
  fillEllipse(ctx, x + 80, y + 7, 1.5, 1.5, '#58e07a');
  occupied.push([x - 20, x + 110]);
}

function hangGarland(ctx: Ctx, { roomW }: OfficeLayout) {
  const [left, right] = [20 - roomW / 2, roomW / 2 - 20];
  const bulbs = Array.from({ length: 23 }, (_, i) => {
    // The sag runs 0, 7.1, 10, 7.1 and is back at 0 on each fourth bulb, so the wire hangs in
    // swags four gaps long.
    const sag = 10 * Math.sin((Math.PI * (i % 4)) / 4);
    return [left + ((right - left) * i) / 22, wallY(262) + sag] as const;
  });
  strokePolyline(ctx, bulbs.flat(), interior.ceilingEdge, 1);
  bulbs.forEach(([x, wire], i) => {
    const [y, color] = [wire + 4, cycle(garland, i)];
    fillRect(ctx, x - 10, y - 10, 20, 20, roundFade(ctx, x, y, 0, 10, rgbaText(color, 0.67), rgbaText(color, 0)));
    fillEllipse(ctx, x, y, 2.2, 3, color);
  });
}

function hangTools(ctx: Ctx, [left, right]: Span, isFree: IsFree) {
  const x = findPlace(left + 10, right - 120, 20, (place) => isFree(place, place + 110));
  if (x === undefined) return;
  const y = wallY(200);
  drawHangingShadow(ctx, x, y, 110, 70);
  fillRect(ctx, x, y, 110, 70, interior.pegboard);
  for (let i = 0; i < 10; i++) {
    for (let j = 0; j < 6; j++) fillRect(ctx, x + 6 + 10.5 * i, y + 6 + 11 * j, 1.6, 1.6, 'rgba(80,60,40,0.35)');
  }
  fillRect(ctx, x + 14, y + 12, 4, 34, interior.rust);
  fillRect(ctx, x + 8, y + 12, 16, 7, interior.rust);
  fillRect(ctx, x + 40, y + 14, 6, 30, '#a47a51');
  fillRect(ctx, x + 36, y + 10, 14, 6, '#5a5552');
  strokeEllipse(ctx, x + 80, y + 30, 14, 14, '#4f6a8a', 3);
}

function hangBulb(ctx: Ctx, [left, right]: Span) {
  // A quarter of the way along the free wall: between 0 and 400 it is 200 less 100, so 100.
  const x = (left + right) / 2 - 0.25 * (right - left);
  const y = wallY(250);
  strokeLine(ctx, x, wallY(258), x, y, interior.ceilingEdge, 1.2);
  const glow = roundFade(ctx, x, y + 6, 2, 90, light.bulbGlow, gone(light.bulbGlow));
  fillRect(ctx, x - 90, y - 84, 180, 180, glow);
  fillEllipse(ctx, x, y + 6, 5, 6, '#ffe7a8');
  fillRect(ctx, x - 3, y - 2, 6, 4, interior.ceilingEdge);
}
