import { fillEllipse } from '../../common/canvas.ts';
import { interior, lampColors, light } from '../kit/palettes.ts';
import type { Level, OfficeLayout } from '../kit/records.ts';
import {
  fillPolygon,
  fillRect,
  fillRoundRect,
  heightToY,
  obliqueY,
  roundFade,
  strokeEllipse,
  tintColor,
} from '../kit/shapes.ts';

type Ctx = CanvasRenderingContext2D;

/** Where the cord ends, above the floor; and between two lamps over one desk. */
const lampHeight = 262;
const lampGap = 150;

/** At size 1, with the origin at the end of the cord. */
type ShadePainter = (ctx: Ctx, color: string) => void;

const cone: ShadePainter = (ctx, color) => {
  fillPolygon(ctx, [-4, 0, 4, 0, 15, 10, -15, 10], color);
  fillPolygon(ctx, [-4, 0, -1.6, 0, -6, 10, -15, 10], tintColor(color, 0.18));
  fillEllipse(ctx, 0, 10, 15, 2.6, lampColors[2]);
  fillEllipse(ctx, 0, 12, 4.5, 5, light.strip);
};

const dome: ShadePainter = (ctx, color) => {
  ctx.beginPath();
  ctx.ellipse(0, 4, 13, 9, 0, Math.PI, 2 * Math.PI);
  ctx.fillStyle = color;
  ctx.fill();
  ctx.beginPath();
  ctx.ellipse(-5.6, 0, 2.4, 3.4, 0.7, 0, 2 * Math.PI);
  ctx.fillStyle = 'rgba(255,255,255,0.22)';
  ctx.fill();
  fillEllipse(ctx, 0, 4, 13, 1.8, tintColor(color, -0.25));
  fillEllipse(ctx, 0, 4, 9, 2.4, '#fff6d8');
};

const bar: ShadePainter = (ctx, color) => {
  fillRoundRect(ctx, -46, 0, 92, 5, 2, color);
  fillRect(ctx, -44, 0.6, 88, 0.9, 'rgba(255,255,255,0.25)');
  fillRect(ctx, -42, 4.2, 84, 1.6, light.strip);
};

const ring: ShadePainter = (ctx, color) => {
  strokeEllipse(ctx, 0, 3, 38, 7, color, 3);
  strokeEllipse(ctx, 0, 4.5, 38, 7, light.ringArc, 1.2, 0.1, Math.PI - 0.1);
};

const brassBar: ShadePainter = (ctx, color) => {
  fillRoundRect(ctx, -56, 0, 112, 6, 3, color);
  fillRect(ctx, -52, 1, 104, 1.2, 'rgba(255,255,255,0.35)');
  fillRect(ctx, -50, 5, 100, 1.6, light.strip);
};

const shades: Readonly<Record<Level, ShadePainter>> = {
  1: cone,
  2: dome,
  3: dome,
  4: bar,
  5: bar,
  6: ring,
  7: brassBar,
};

function drawLamp(ctx: Ctx, lvl: Level, x: number, top: number, s: number) {
  const rose = Math.max(0, top - 34 * s);
  const cord = Math.max(0.8, s);
  fillRect(ctx, x - cord / 2, rose, cord, top - rose, interior.ceilingEdge);
  fillEllipse(ctx, x, rose, 4 * s, 1.4 * s, 'rgba(30,26,22,0.5)');
  ctx.save();
  ctx.translate(x, top);
  ctx.scale(s, s);
  // Behind the shade: yellow light would turn its green to olive.
  const [near, middle, edge] = light.lampGlow;
  fillRect(ctx, -46, -40, 92, 92, roundFade(ctx, 0, 6, 1, 46, near, [0.4, middle], edge));
  shades[lvl](ctx, lampColors[lvl]);
  ctx.restore();
}

/** Middle of the word on the reception, from the foot of the wall: so far before it, and so high above the floor. */
const welcome = obliqueY(58, 70);

/** Where the cord of a lamp ends that would hang at `top`. One that would cross out the word hangs above it. */
function lampTop({ props = [], proj }: OfficeLayout, x: number, top: number, s: number): number {
  if (!props.some(({ k }) => k === 'reception')) return top;
  const [middle, foot, size] = proj(0, 0);
  const word = foot + welcome * size;
  const above = word - 7 * size - 12 * s;
  return Math.abs(x - middle) < 85 * size && top > above && top < word + 11 * size ? above : top;
}

/** Over every island and the owner's desk, before everybody's heads. Lamps that would hang out of the picture are left out. */
export function drawLamps(ctx: Ctx, layout: OfficeLayout) {
  const { lvl, islands, boss, proj } = layout;
  const count = lvl === 1 ? 2 : 1;
  const places = [...islands.map(({ X, D }) => ({ X, D, count })), { X: boss.X, D: boss.D - 10, count: 1 }];
  for (const place of places) {
    for (let j = 0; j < place.count; j++) {
      const [x, y, s] = proj(place.X + (j - (place.count - 1) / 2) * lampGap, place.D);
      const top = lampTop(layout, x, y - lampHeight * heightToY * s, s);
      if (top >= 6) drawLamp(ctx, lvl, x, top, s);
    }
  }
}
