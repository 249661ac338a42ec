/*
 * Adds what lies on a floor that is already painted: reflections of the windows, shade by the
 * desks, the marks of the workshop, and the cables to the islands. Places are given as x across
 * the room and D away from the back wall, and `proj` turns them into canvas x, y and a scale that
 * sizes whatever stands there. The overlay clips itself to the floor and picks its parts by floor
 * kind and level; the cables do neither, so their caller decides when they are drawn.
 */
import { roundHalfUp } from '../../../base/numbers.ts';
import { makeRng, pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, light } from '../kit/palettes.ts';
import type { FloorKind, OfficeLayout } from '../kit/records.ts';
import {
  clipToPolygon,
  fillPolygon,
  fillRect,
  fillRoundRect,
  roundFade,
  strokeCurve,
  strokeLine,
  verticalFade,
} from '../kit/shapes.ts';
import { islandHalfD } from '../plan/layout.ts';
import { rollerDoor } from '../plan/wall-features.ts';
import { floorOutline, floorPolygon } from './floor.ts';

type Ctx = CanvasRenderingContext2D;

/**
 * The corners go round the quad in turn; swapping the last two would make it cross itself.
 */
const floorQuad = (layout: OfficeLayout, x0: number, x1: number, D0: number, D1: number) =>
  floorPolygon(layout, [x0, D0], [x1, D0], [x1, D1], [x0, D1]);

/** How much of the sky a floor gives back; a carpet gives nothing. */
const gloss: Readonly<Partial<Record<FloorKind, number>>> = { planks: 0.07, herring: 0.12, tiles: 0.2 };

function drawReflections(ctx: Ctx, layout: OfficeLayout, strength: number) {
  const { k, roomD, proj } = layout;
  for (const [x0, x1, sill, head] of layout.wins ?? []) {
    // A taller window reaches further, up to a share of the room: from 60 to 200 high it gives
    // 154, as long as the room is at least 280 deep.
    const reach = Math.min(0.55 * roomD, 1.1 * (head - sill));
    const [near, far] = [proj(x0, 3)[1], proj(x1, reach)[1]];
    const patch = verticalFade(ctx, near, far, `rgba(${light.sunPatch},${strength})`, `rgba(${light.sunPatch},0)`);
    fillPolygon(ctx, floorQuad(layout, x0, x1, 3, reach), patch);
    // Low windows count on wider panes. A width of 300 gives 3 panes above a sill of 40 and 4
    // above one of 90; the minimum of 2 means there is at least one bar.
    const panes = Math.max(2, roundHalfUp((x1 - x0) / (sill < 60 ? 110 : 80)));
    for (let i = 1; i < panes; i++) {
      const x = x0 + ((x1 - x0) * i) / panes;
      const [[farX, farY], [nearX, nearY]] = [proj(x, 3), proj(x, 0.7 * reach)];
      strokeLine(ctx, farX, farY, nearX, nearY, `rgba(40,30,25,${0.6 * strength})`, 3 * k);
    }
  }
}

function drawDeskShades(ctx: Ctx, { lvl, islands, proj }: OfficeLayout) {
  const shade = [`rgba(${light.deskShade},${lvl === 5 ? 0.06 : 0.12})`, `rgba(${light.deskShade},0)`];
  for (const { X, D } of islands) {
    const [x, y, s] = proj(X, D + islandHalfD + 30);
    ctx.save();
    ctx.translate(x, y);
    // Flattens the round fade into an ellipse lying on the floor: its radius of 60 becomes 60
    // across and 21 in depth, both times the scale.
    ctx.scale(s, 0.35 * s);
    fillRect(ctx, -60, -60, 120, 120, roundFade(ctx, 0, 0, 2, 60, ...shade));
    ctx.restore();
  }
}

const paints = ['rgba(196,87,43,0.35)', 'rgba(79,106,138,0.3)', 'rgba(240,240,235,0.4)'] as const;

function drawWorkshopMarks(ctx: Ctx, layout: OfficeLayout) {
  const { roomW, roomD, proj } = layout;
  const door = rollerDoor(layout);
  if (door) {
    const [left, right] = [door.X - door.w / 2, door.X + door.w / 2];
    fillPolygon(ctx, floorQuad(layout, left, right, 6, 22), '#2b2522');
    for (let x = left; x < right - 10; x += 28) {
      // Each stripe leans 12 to the right over its depth. Both ends are held at the door's edge,
      // so a last stripe that starts 20 before it is cut off there.
      const [far, near] = [Math.min(x + 12, right), Math.min(x + 24, right)];
      fillPolygon(ctx, floorPolygon(layout, [x, 6], [far, 6], [near, 22], [far, 22]), '#f0c23a');
    }
  }

  const [X, D] = [0.18 * roomW, 0.55 * roomD];
  fillPolygon(ctx, floorQuad(layout, X - 22, X + 22, D - 14, D + 14), '#5a5552');
  for (let i = 0; i < 5; i++) {
    const slot = X - 18 + 8 * i;
    fillPolygon(ctx, floorQuad(layout, slot, slot + 4, D - 10, D + 10), '#3a3735');
  }

  // A fixed seed keeps the paint spots in place from one drawing to the next.
  const random = makeRng(91);
  for (let i = 0; i < 7; i++) {
    const [x, y, s] = proj(roomW * (0.8 * random() - 0.4), 120 + (roomD - 160) * random());
    const [rx, ry] = [(3 + 5 * random()) * s, (1.4 + 2 * random()) * s];
    fillEllipse(ctx, x, y, rx, ry, pickOne(random, paints));
  }
}

/** Light, shade and marks on the floor, between the far corners of the room. */
export function drawFloorOverlay(ctx: Ctx, layout: OfficeLayout, left: number, right: number) {
  // Undefined for a floor without an entry in `gloss`, which then gets no reflections.
  const strength = gloss[layout.T.floorKind];
  ctx.save();
  clipToPolygon(ctx, floorOutline(layout, left, right));
  if (strength) drawReflections(ctx, layout, strength);
  if (layout.lvl >= 5) drawDeskShades(ctx, layout);
  if (layout.lvl === 1) drawWorkshopMarks(ctx, layout);
  ctx.restore();
}

/** From the back wall over the floor to each island: nobody has laid cables in a workshop. */
export function drawDeskCables(ctx: Ctx, layout: OfficeLayout) {
  const { k, islands, proj } = layout;
  islands.forEach(({ X, D, w }, i) => {
    const color = i % 2 ? '#2b2927' : '#e86a1c';
    const width = Math.max(1, 1.6 * k);
    const [wallX, wallPlace] = proj(X - w / 2 + 10, 2);
    const [x, y, s] = proj(X - w / 2 - 30, D - 20);
    const [deskX, deskY] = proj(X - 10, D);
    ctx.beginPath();
    ctx.moveTo(wallX, wallPlace);
    ctx.bezierCurveTo(wallX - 40 * k, (wallPlace + y) / 2, x, y - 20 * k, x, y);
    ctx.strokeStyle = color;
    ctx.lineWidth = width;
    ctx.stroke();
    strokeCurve(ctx, [x, y], [x + 30 * k, y + 10 * k], [deskX, deskY], color, width);

    ctx.save();
    ctx.translate(x, y);
    // From here on the sizes are those at scale 1, around the point where both cables meet; drawn
    // after them, the strip covers their ends.
    ctx.scale(s, s);
    fillRoundRect(ctx, -14, -4, 28, 8, 2, '#f2efe9');
    fillRect(ctx, -14, 3, 28, 1.5, 'rgba(70,50,40,0.3)');
    for (const socket of [-8, 0, 8]) fillEllipse(ctx, socket, 0, 2, 2, interior.ceilingEdge);
    fillEllipse(ctx, 11, -1, 1.2, 1.2, '#e0472f');
    ctx.restore();
  });
}
