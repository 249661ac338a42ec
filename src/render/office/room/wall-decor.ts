import type { Rng } from '../../../base/random.ts';
import { felt, lines } from '../kit/palettes.ts';
import type { DecorKind, DecorPainter, Level, OfficeLayout } from '../kit/records.ts';
import { heightToY } from '../kit/shapes.ts';
import { wallY } from '../kit/wall-frames.ts';
import { drawNameBoard } from './company-sign.ts';
import { drawCalendar, drawCertificates, drawPinBoard, drawPlanBoard, drawSafetyPoster } from './wall-papers.ts';
import { drawAbstract, drawDashboard, drawLandscape } from './wall-pictures.ts';
import { drawAwards, drawBinderShelves, drawShelfPlant } from './wall-shelves.ts';

type Ctx = CanvasRenderingContext2D;

/** What hangs on the back wall of each office, in the order in which it finds its place. */
export const wallDecorByLevel: Readonly<Record<Level, readonly DecorKind[]>> = {
  1: ['sign', 'cork', 'poster', 'calendar', 'cork'],
  2: ['whiteboard', 'sign', 'binders', 'calendar', 'cork', 'diplomas'],
  3: ['tv', 'whiteboard', 'sign', 'binders', 'diplomas', 'calendar', 'cork'],
  4: ['tv', 'whiteboard', 'awards', 'sign', 'binders', 'shelfPlant', 'diplomas'],
  5: ['tv', 'felt', 'whiteboard', 'awards', 'shelfPlant', 'diplomas', 'binders'],
  6: ['art', 'tv', 'awards', 'shelfPlant', 'art2', 'felt'],
  7: ['art', 'tv', 'art2', 'awards', 'shelfPlant', 'art'],
};

export const wallDecorWidths: Readonly<Record<DecorKind, number>> = {
  cork: 90,
  poster: 46,
  calendar: 34,
  whiteboard: 132,
  binders: 100,
  sign: 116,
  tv: 124,
  diplomas: 66,
  awards: 112,
  shelfPlant: 92,
  felt: 104,
  art: 132,
  art2: 92,
};

/** Traces a hexagon with a corner at the top, a little flat; the caller fills it. */
function hexagonPath(ctx: Ctx, cx: number, cy: number, r: number) {
  ctx.beginPath();
  for (let i = 0; i < 6; i++) {
    const angle = Math.PI / 6 + (i * Math.PI) / 3;
    ctx.lineTo(cx + r * Math.cos(angle), cy + 0.9 * r * Math.sin(angle));
  }
  ctx.closePath();
}

const comb = [
  [0, 0],
  [1, 0],
  [2, 0],
  [0.5, 1],
  [1.5, 1],
  [2.5, 1],
  [1, 2],
] as const;

const drawFelt: DecorPainter = (ctx, _w, _h, _random, { lvl }) => {
  const colors = felt[lvl >= 6 ? 1 : 0];
  const fillHexagon = (x: number, y: number, r: number, color: string) => {
    hexagonPath(ctx, x, y, r);
    ctx.fillStyle = color;
    ctx.fill();
  };
  comb.forEach(([column, row], i) => {
    const [x, y] = [16 + 26.25 * column, 22.5 * row];
    fillHexagon(x + 2, y + 3, 15, lines.wallShadow);
    fillHexagon(x, y, 15, colors[(3 * i) % 4] as string);
    fillHexagon(x - 1, y - 1, 10.5, 'rgba(255,255,255,0.12)');
  });
};

/** Height of the upper edge above the floor and size downward; shelves and felt measure themselves. */
const looks: Readonly<Record<DecorKind, readonly [top: number, tall: number, paint: DecorPainter]>> = {
  cork: [186, 66, drawPinBoard],
  poster: [196, 70, drawSafetyPoster],
  calendar: [178, 50, drawCalendar],
  whiteboard: [200, 92, drawPlanBoard],
  binders: [178, 0, drawBinderShelves],
  sign: [200, 44, drawNameBoard],
  tv: [214, 72, drawDashboard],
  diplomas: [196, 40, drawCertificates],
  awards: [205, 0, drawAwards],
  shelfPlant: [170, 0, drawShelfPlant],
  felt: [205, 0, drawFelt],
  art: [212, 96, drawAbstract],
  art2: [212, 76, drawLandscape],
};

/** One thing on the back wall, in its space, with its left edge at `x`. */
export function drawWallDecor(ctx: Ctx, kind: DecorKind, x: number, width: number, random: Rng, layout: OfficeLayout) {
  const [top, tall, paint] = looks[kind];
  ctx.save();
  ctx.translate(x, wallY(top));
  paint(ctx, width, tall * heightToY, random, layout);
  ctx.restore();
}
