/*
 * Draws the bubble over somebody's head, with one of six small pictures in it, and a star badge
 * with a glow. Each picture is drawn around (0, 0); `drawThoughtBubble` moves and scales the
 * context first, so the pictures need no place or size of their own. Both drawings put the context
 * back as they found it.
 */
import { fillEllipse } from '../../common/canvas.ts';
import { interior } from '../kit/palettes.ts';
import type { ThoughtKind } from '../kit/records.ts';
import { fillPolygon, fillRect, fillRoundRect, fullTurn, roundFade, strokePolyline } from '../kit/shapes.ts';
import { fillCentredText } from '../room/lettering.ts';

type Ctx = CanvasRenderingContext2D;

/** Over the head of somebody at a desk. */
export const thoughtKinds: readonly ThoughtKind[] = ['idea', 'house', 'chart', 'check', 'question', 'doc'];

/** Over two who talk, one after the other. */
export const chatBubbleKinds: readonly ThoughtKind[] = ['question', 'idea', 'chart', 'house', 'doc', 'check', 'idea'];

const paper = '#fffaf2';

/** Around the middle of the bubble. */
const icons: Readonly<Record<ThoughtKind, (ctx: Ctx) => void>> = {
  idea(ctx) {
    fillEllipse(ctx, 0, -1.5, 5, 5, '#f2c14e');
    fillRect(ctx, -2.5, 4, 5, 3, '#8a7668');
    fillRect(ctx, -2.6, -4.4, 1.6, 3, 'rgba(255,255,255,0.7)');
  },
  house(ctx) {
    fillRect(ctx, -5, 0, 10, 6, '#e8b68c');
    fillRect(ctx, -1.5, 2, 3, 4, '#4f6a8a');
    fillPolygon(ctx, [-7, 0, 0, -6, 7, 0], interior.signal);
  },
  chart(ctx) {
    fillRect(ctx, -7, 1, 3, 5, '#5f7a6a');
    fillRect(ctx, -2, -2, 3, 8, '#5f7a6a');
    fillRect(ctx, 3, -6, 3, 12, '#e86a1c');
  },
  check(ctx) {
    // These line settings last until the `restore` in `drawThoughtBubble`.
    ctx.lineCap = 'round';
    ctx.lineJoin = 'round';
    strokePolyline(ctx, [-5, 0, -1.5, 4, 6, -4.5], '#3e9b6a', 2.4);
  },
  question(ctx) {
    ctx.font = 'bold 13px sans-serif';
    fillCentredText(ctx, '?', 0, 0.6, '#4f6a8a');
  },
  doc(ctx) {
    fillRect(ctx, -5, -6, 10, 12, '#e3e6e8');
    for (const [y, length] of [
      [-3.6, 6],
      [-0.6, 6],
      [2.4, 4],
    ] as const) {
      fillRect(ctx, -3, y, length, 1.2, '#7d8590');
    }
  },
};

/** What somebody thinks or says. Its tail ends beside (x, y), in pixels of the page. */
export function drawThoughtBubble(ctx: Ctx, x: number, y: number, scale: number, kind: ThoughtKind, opacity: number) {
  ctx.save();
  // Multiplied, not set, so that a fade already on the context still counts: 0.5 outside and 0.5
  // here give 0.25.
  ctx.globalAlpha *= opacity;
  ctx.translate(x, y);
  ctx.scale(scale, scale);
  // The shadow comes first, 1.5 to the right and 2 down, so that the paper covers all but its
  // edge.
  fillRoundRect(ctx, -11.5, -24, 26, 22, 7, 'rgba(40,25,15,0.3)');
  fillRoundRect(ctx, -13, -26, 26, 22, 7, paper);
  fillPolygon(ctx, [-4, -5, 2, -5, -4, 2], paper);
  // The paper reaches from −26 to −4, so its middle, where the pictures expect (0, 0), lies at
  // −15.
  ctx.translate(0, -15);
  icons[kind](ctx);
  ctx.restore();
}

/**
 * Ten corners going round from the top, by turns 5.6 and 2.4 from the middle: the first is (0,
 * −5.6), the second about (1.4, −1.9). `flat` makes one list of x, y, x, y for `fillPolygon`.
 */
const star = Array.from({ length: 10 }, (_, i) => {
  const [angle, radius] = [-Math.PI / 2 + (i * Math.PI) / 5, i % 2 ? 2.4 : 5.6];
  return [radius * Math.cos(angle), radius * Math.sin(angle)];
}).flat();

/** For somebody outstanding. */
export function drawStarBadge(ctx: Ctx, x: number, y: number, scale: number) {
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(scale, scale);
  ctx.beginPath();
  ctx.arc(0, 0, 10, 0, fullTurn);
  ctx.fillStyle = roundFade(ctx, 0, 0, 1, 10, 'rgba(255,215,120,0.55)', 'rgba(255,215,120,0)');
  ctx.fill();
  fillPolygon(ctx, star, '#f2c14e');
  ctx.strokeStyle = '#9a6b12';
  ctx.lineWidth = 0.9;
  ctx.stroke();
  ctx.restore();
}
