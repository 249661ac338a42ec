/*
 * Paints the two bands of technical detail on the back wall: cables or lights along the ceiling,
 * then sockets near the floor. Two tables pick one painter of each kind by level, and painters
 * that differ only in height or colour come from factories. The socket painters depend on
 * `layout.wins` and the roller door to find bare wall, so the windows must be planned before. Only
 * the cable trays draw from `random`.
 */
import { fillEllipse } from '../../common/canvas.ts';
import { gone, interior, light, lines, upperLevels, workshop } from '../kit/palettes.ts';
import type { Level, OfficeLayout, Span } from '../kit/records.ts';
import { fillPolygon, fillRect, fillRoundRect, strokeCurve, tintColor, verticalFade } from '../kit/shapes.ts';
import { wallY } from '../kit/wall-frames.ts';
import { rollerDoor } from '../plan/wall-features.ts';
import { drawStrip, type WallPainter } from './panelling.ts';
import { radiatorUnder } from './windows.ts';

/**
 * One loop of cable hangs from the tray for each entry, so a repeated colour means a second cable.
 */
const trayCables = ['#2b2522', '#c4572b', '#4f6a8a', '#e0a84a', '#2b2522'] as const;

/**
 * Returns a painter for a tray at the given height. The shadow goes first, then the tray, then its
 * light edge, rungs and hangers, which would vanish under the tray's strip if painted earlier.
 */
const cableTray =
  (height: number, color: string): WallPainter =>
  (ctx, layout, random) => {
    const { roomW } = layout;
    const left = -roomW / 2;
    const y = wallY(height);
    drawStrip(ctx, layout, y + 6, 3, lines.wallShadow);
    drawStrip(ctx, layout, y, 6, color);
    drawStrip(ctx, layout, y, 1, 'rgba(255,255,255,0.4)');
    for (let x = left; x < -left; x += 12) fillRect(ctx, x, y + 1.5, 1, 4, 'rgba(0,0,0,0.2)');
    for (let x = left + 40; x < -left; x += 160) fillRect(ctx, x, y - 8, 1.6, 8, tintColor(color, -0.35));
    for (const cable of trayCables) {
      // Keeps the cables off the corners: in a room 1000 wide they start between -420 and 420.
      // Each takes two random numbers, one for the place and one for how far it sags.
      const x = left + roomW * (0.08 + 0.84 * random());
      strokeCurve(ctx, [x, y + 6], [x + 12, y + 18 + 10 * random()], [x + 26, y + 6], cable, 1.3);
    }
  };

const workshopTray: WallPainter = (ctx, layout, random) => {
  // The tray is painted by the shared factory and passes `random` on; the conduits and their boxes
  // are evenly spaced and need none.
  cableTray(248, workshop.tray)(ctx, layout, random);
  const { roomW } = layout;
  drawStrip(ctx, layout, wallY(240), 2.4, workshop.conduits[0]);
  drawStrip(ctx, layout, wallY(236), 1.6, workshop.conduits[1]);
  for (let x = -roomW / 2 + 60; x < roomW / 2; x += 230) {
    fillRoundRect(ctx, x, wallY(244), 13, 12, 2, workshop.boxes);
    fillRect(ctx, x + 3, wallY(238), 7, 1, 'rgba(0,0,0,0.25)');
  }
};

const bulkhead: WallPainter = (ctx, layout) => {
  const { roomW } = layout;
  const y = wallY(254);
  drawStrip(ctx, layout, y + 12, 4, lines.wallShadow);
  // The fade has the same ends as the strip, from `y - 2` to `y + 12`; move one and the other must
  // follow.
  drawStrip(ctx, layout, y - 2, 14, verticalFade(ctx, y - 2, y + 12, '#f2f3f4', ...upperLevels.bulkhead));
  for (let x = -roomW / 2 + 30; x < roomW / 2; x += 90) {
    fillRect(ctx, x, y - 2, 1.5, 14, 'rgba(70,50,40,0.2)');
    fillRect(ctx, x + 2, y - 2, 1, 14, lines.edgeStrong);
  }
  for (let x = -roomW / 2 + 120; x < roomW / 2; x += 300) {
    fillRoundRect(ctx, x, y + 11, 28, 7, 1.5, '#dfe2e4');
    // Four slits 6.4 apart end at `x + 26.2`, inside the grille of 28.
    for (let k = 0; k < 4; k++) fillRect(ctx, x + 3 + 6.4 * k, y + 13, 4, 1.2, 'rgba(60,66,76,0.45)');
  }
};

const spotTrack: WallPainter = (ctx, layout) => {
  const { roomW } = layout;
  const y = wallY(255);
  drawStrip(ctx, layout, y, 3, '#2a2c30');
  // The fade varies only with height, so one serves every cone. It ends in the colour's `gone`
  // form, which lets the light run out without an edge.
  const cone = verticalFade(ctx, y + 10, y + 90, light.spotCone, gone(light.spotCone));
  for (let x = -roomW / 2 + 50; x < roomW / 2; x += 110) {
    fillPolygon(ctx, [x + 1, y + 12, x - 26, y + 92, x + 40, y + 92, x + 7, y + 12], cone);
    ctx.save();
    // The origin moves to the underside of the track, so that the lamp turns about the point where
    // it hangs. It is painted after its cone and stays on top.
    ctx.translate(x, y + 3);
    ctx.rotate(0.3);
    fillRoundRect(ctx, -3.5, 0, 7, 12, 2, '#2a2c30');
    fillRect(ctx, -2.5, 11, 5, 1.5, '#fff3d0');
    ctx.restore();
  }
};

const lightCove: WallPainter = (ctx, layout) => {
  const y = wallY(256);
  drawStrip(ctx, layout, y - 4, 7, interior.brass);
  // Overlaps the lower edge of the brass, so it has to come after it.
  drawStrip(ctx, layout, y + 1, 2.2, 'rgba(255,250,232,0.98)');
  drawStrip(ctx, layout, y + 3, 43, verticalFade(ctx, y + 3, y + 46, light.coveWash, gone(light.coveWash)));
};

/**
 * The `Record` over `Level` makes a new level a type error until it has an entry here.
 */
const ceilingBands: Readonly<Record<Level, WallPainter>> = {
  1: workshopTray,
  2: cableTray(252, '#cfd2d3'),
  3: cableTray(252, '#cfd2d3'),
  4: bulkhead,
  5: bulkhead,
  6: spotTrack,
  7: lightCove,
};

// Low on the wall

const holes = ['#a8a39a', '#c3c7ca'] as const;

/** Places for a socket, `step` apart, wherever there is wall: not on the door, a radiator or a low window. */
function socketPlaces(layout: OfficeLayout, from: number, step: number): number[] {
  const { roomW, wins = [] } = layout;
  // Only windows with a sill under 50 block a socket, such as the full ones at 30; above a sill of
  // 95 or 105 there is wall enough below.
  const taken = wins.filter(([, , sill]) => sill < 50).map(([x0, x1]): Span => [x0, x1]);
  const door = rollerDoor(layout);
  if (door) taken.push([door.X - door.w / 2, door.X + door.w / 2]);
  for (const { x, w } of radiatorsOf(layout)) taken.push([x, x + w]);
  const places: number[] = [];
  // `from` is measured from the left corner. In a room 1000 wide, 90 and 210 give -410, -200, 10,
  // 220 and 430, before the taken ones drop out. A taken place is skipped, not moved.
  for (let x = from - roomW / 2; x < roomW / 2; x += step) {
    // `x` is the left edge of a socket. The 30 covers the widest one, 24, and leaves some air; 10
    // is kept on the other side.
    if (taken.every(([x0, x1]) => x + 30 < x0 || x > x1 + 10)) places.push(x);
  }
  return places;
}

/**
 * `?? []` makes `flatMap` drop windows without a radiator.
 */
const radiatorsOf = ({ wins = [] }: OfficeLayout) => wins.flatMap((window) => radiatorUnder(window) ?? []);

const extensionLeads: WallPainter = (ctx, layout) => {
  const y = wallY(32);
  for (const x of socketPlaces(layout, 90, 210)) {
    fillRoundRect(ctx, x, y - 4, 16, 14, 2, '#8f9497');
    fillEllipse(ctx, x + 8, y + 3, 3, 3, '#5a5f63');
    // The lead hangs from the middle of the socket and ends just above the floor.
    strokeCurve(ctx, [x + 8, y + 3], [x + 4, y + 20], [x + 18, wallY(2)], '#d8762e', 1.4);
  }
};

/** Runs behind the radiators. */
const trunking: WallPainter = (ctx, layout) => {
  const { roomW } = layout;
  const y = wallY(34);
  let start = -roomW / 2;
  // Paints the pieces between radiators, which must come from left to right, as `planWindows`
  // orders its windows. The extra entry of width 0 closes the last piece: with one radiator from
  // -200 to -100 in a room 1000 wide, they run from -500 to -200 and from -100 to 500.
  for (const { x, w } of [...radiatorsOf(layout), { x: roomW / 2, w: 0 }]) {
    fillRect(ctx, start, y, x - start, 6, interior.enamel);
    fillRect(ctx, start, y + 6, x - start, 1.5, 'rgba(0,0,0,0.14)');
    start = x + w;
  }
  for (const x of socketPlaces(layout, 70, 150)) {
    fillRoundRect(ctx, x, y - 3, 24, 12, 2, interior.label);
    ctx.strokeStyle = 'rgba(70,50,40,0.25)';
    ctx.lineWidth = 0.6;
    // Moved in by half a unit on each side, so the thin outline stays within the plate.
    ctx.strokeRect(x + 0.5, y - 2.5, 23, 11);
    holes.forEach((color, i) => {
      fillEllipse(ctx, x + 7 + 10 * i, y + 3, 2.2, 2.2, color);
    });
  }
};

/**
 * Takes the colour of the plate and of its two holes; the places are worked out anew at each
 * painting, from the layout given then.
 */
const plates =
  (plate: string, first: string, second: string): WallPainter =>
  (ctx, layout) => {
    for (const x of socketPlaces(layout, 90, 210)) {
      fillRoundRect(ctx, x, wallY(32) - 3, 22, 12, 2, plate);
      fillEllipse(ctx, x + 6, wallY(32) + 3, 2, 2, first);
      fillEllipse(ctx, x + 16, wallY(32) + 3, 2, 2, second);
    }
  };

const sockets: Readonly<Record<Level, WallPainter>> = {
  1: extensionLeads,
  2: plates(interior.label, holes[1], holes[0]),
  3: trunking,
  4: trunking,
  5: trunking,
  6: plates('#3a3c40', '#1e1f22', '#1e1f22'),
  7: plates('#3a3c40', '#1e1f22', '#1e1f22'),
};

/** Cables or lights along the ceiling, and the sockets low on the wall. */
export const drawCeilingBand: WallPainter = (ctx, layout, random) => {
  // Both painters get the same arguments, but the sockets leave `random` alone, so their places
  // follow from the layout only.
  ceilingBands[layout.lvl](ctx, layout, random);
  sockets[layout.lvl](ctx, layout, random);
};
