/*
 * Paints monitors seen from the front or the back, and the moving picture on a screen.
 * drawMonitorFront leaves a dark screen and returns its rectangle; drawScreen fills such a
 * rectangle, and has to run after the housing or it would be painted over. The department picks a
 * look, and the kind in that look picks one painter from contents. The picture follows from the
 * arguments, time and phase among them, so nothing is kept between frames.
 */
import { cycle } from '../../../base/lookup.ts';
import { mod } from '../../../base/numbers.ts';
import type { Dept } from '../../../sim/records/project.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior } from '../kit/palettes.ts';
import type { LevelTheme, ScreenKind, ScreenLook, ScreenRect } from '../kit/records.ts';
import { drawMark, drawObliqueBox, fillPolygon, fillRect, heightToY, obliqueY, strokePolyline } from '../kit/shapes.ts';
import { screenLooks } from '../plan/department-looks.ts';

// All monitors stand on a desk top, 76 above the floor.

type Ctx = CanvasRenderingContext2D;

const housing = { front: '#c9c0ae', tube: '#b5ab98', back: '#c2b8a4', top: '#d8d0c0' };

const standColor = '#3a3d42';

function drawStand(ctx: Ctx, x: number, depth: number, height: number, footRadius: number, color: string) {
  drawMark(ctx, x - 2.5, depth, height, 5, (height - 76) * heightToY, color);
  fillEllipse(ctx, x, obliqueY(depth, 76), footRadius, footRadius / 3, standColor);
}

/** With the dark screen toward the viewer; answers where the screen is. */
export function drawMonitorFront(ctx: Ctx, x: number, d: number, { mon }: LevelTheme): ScreenRect {
  const isOld = mon === 'old';
  const width = isOld ? 40 : 48;
  drawStand(ctx, x, d + 2, 86, 10, standColor);
  if (isOld) {
    drawObliqueBox(ctx, x - 20, x + 20, d - 20, d, 80, 116, housing.top, housing.front);
    drawMark(ctx, x + 12, d, 85, 4, 1.6, '#7cc29a');
  } else {
    drawObliqueBox(ctx, x - 24, x + 24, d - 3, d, 86, 118, '#4a4d52', interior.soot);
  }
  // The glass lies 2.5 inside the housing on both sides, so it is 35 wide on the old model and 43
  // on the other, and reaches from height 115.5 down to 88.5.
  const screen: ScreenRect = [x - width / 2 + 2.5, obliqueY(d, 115.5), width - 5, 27 * heightToY];
  fillRect(ctx, ...screen, interior.screenOff);
  return screen;
}

export function drawMonitorBack(ctx: Ctx, x: number, d: number, { mon }: LevelTheme) {
  drawStand(ctx, x, d - 2, 84, 9, '#4a4d52');
  if (mon === 'old') {
    drawObliqueBox(ctx, x - 16, x + 16, d - 22, d - 2, 80, 110, housing.top, housing.tube);
    drawObliqueBox(ctx, x - 20, x + 20, d - 2, d + 2, 82, 116, housing.top, housing.back);
    for (const height of [108, 104, 100]) drawMark(ctx, x - 10, d + 2, height, 20, 1.2, 'rgba(70,50,30,0.22)');
    return;
  }
  drawObliqueBox(ctx, x - 23, x + 23, d - 3, d, 84, 114, '#5a5e64', interior.graphite);
  drawMark(ctx, x - 23, d, 114, 46, 1.2, 'rgba(255,255,255,0.16)');
  fillEllipse(ctx, x, obliqueY(d, 100), 2.2, 2.2, 'rgba(255,255,255,0.18)');
}

/** The moment of a screen: lines shown so far (0 to 6), the same without an end (0 to 7), and the person's phase. */
interface Moment {
  lines: number;
  shown: number;
  phase: number;
}

type ContentPainter = (ctx: Ctx, rect: ScreenRect, ink: readonly string[], moment: Moment) => void;

const contents: Readonly<Record<ScreenKind, ContentPainter>> = {
  bars(ctx, [x, y, w, h], ink, { lines, phase }) {
    for (let i = 0; i < lines; i++) {
      const start = 2 + mod(7 * i + 40 * phase, 0.4 * w);
      // Cut off at the right edge. With w 43, phase 0 and i 3, the start is 2 + 21 mod 17.2 = 5.8
      // and the length 25.1, which fits; a start near 19 would not leave that much.
      const length = Math.min(w * (0.25 + ((13 * i) % 5) / 12), w - start);
      fillRect(ctx, x + start, y + (h / 7) * (i + 0.5), length, (0.6 * h) / 7, cycle(ink, i));
    }
  },
  bim(ctx, [x, y, w, h], [ink = ''], { lines }) {
    const floor = h / 7;
    ctx.strokeStyle = ink;
    ctx.lineWidth = 0.7;
    for (let i = 0; i < lines; i++) ctx.strokeRect(x + 0.25 * w, y + h - floor * (i + 1.4), 0.5 * w, floor);
    if (lines <= 4) return;
    // The roof comes with the fifth floor. Floors stack up from 0.4 of a floor above the bottom,
    // so with six the ridge would lie 7.4 floors up, outside the screen, and is held at y.
    const [eaves, ridge] = [y + h - floor * (lines + 0.4), y + h - floor * (lines + 1.4)];
    strokePolyline(ctx, [x + 0.2 * w, eaves, x + 0.5 * w, Math.max(y, ridge), x + 0.8 * w, eaves], ink, 0.7);
  },
  check(ctx, [x, y, w, h], [box = '', text = ''], { lines }) {
    const line = h / 7;
    for (let i = 0; i < lines; i++) {
      fillRect(ctx, x + 2, y + line * (i + 0.5), 0.6 * line, 0.6 * line, box);
      fillRect(ctx, x + 3 + line, y + line * (i + 0.6), 0.55 * w, 0.35 * line, text);
    }
  },
  doc(ctx, [x, y, w, h], [ink = ''], { lines }) {
    for (let i = 0; i < lines; i++) {
      // The first row is a short heading; the others vary between 0.55 and 0.84 of the width in a
      // fixed pattern.
      const length = i ? w * (0.55 + ((17 * i) % 5) / 14) : 0.4 * w;
      fillRect(ctx, x + 3, y + (h / 7) * (i + 0.6), Math.min(length, w - 5), (0.35 * h) / 7, ink);
    }
  },
  chart(ctx, [x, y, w, h], [ink = '', last = ''], { shown }) {
    const step = (w - 4) / 7;
    const bars = Math.min(7, shown + 1);
    for (let i = 0; i < bars; i++) {
      // The terms make each bar taller than the one before: 0.2, 0.44, 0.48, 0.52, 0.76, 0.8 and
      // 0.84 of the height.
      const height = h * (0.2 + 0.1 * i + ((37 * i) % 10) / 50);
      fillRect(ctx, x + 2 + i * step, y + h - height, step - 1.5, height, i === bars - 1 ? last : ink);
    }
  },
  sheet(ctx, [x, y, w, h], ink, { lines }) {
    for (const column of [0.25, 0.5, 0.75]) fillRect(ctx, x + column * w, y, 0.6, h, 'rgba(0,0,0,0.12)');
    for (let i = 0; i < lines; i++) {
      const [top, height, color] = [y + (h / 7) * (i + 0.5), (0.4 * h) / 7, cycle(ink, i)];
      fillRect(ctx, x + 2, top, 0.2 * w, height, color);
      fillRect(ctx, x + 0.52 * w, top, 0.18 * w, height, color);
      fillRect(ctx, x + 0.77 * w, top, 0.18 * w, height, color);
    }
  },
};

const onPaper: ReadonlySet<ScreenKind> = new Set<ScreenKind>(['doc', 'check', 'sheet']);

/** What somebody works on: it fills line by line, then begins again. */
export function drawScreen(ctx: Ctx, rect: ScreenRect, dept: Dept, t: number, phase: number) {
  const { bg, ink, kind }: ScreenLook = screenLooks[dept] ?? screenLooks.pm;
  const [x, y, w, h] = rect;
  // Eight steps per round, 0 to 7: at t 2 and phase 0 it is 8 * 0.44, so 3. Step 7 adds no row, so
  // a full screen stays a little before it starts again.
  const shown = Math.floor(8 * mod(0.22 * t + phase, 1));
  const lines = Math.min(6, shown);
  fillRect(ctx, x, y, w, h, bg);
  contents[kind](ctx, rect, ink, { lines, shown, phase });
  if (mod(2 * t + 3 * phase, 1) < 0.5) {
    const caret = onPaper.has(kind) ? '#333333' : '#ffffff';
    // Just under the last row; after six rows it ends exactly at the lower edge, as 6.4 + 0.6 is 7
    // sevenths.
    fillRect(ctx, x + 0.6 * w, y + (h / 7) * (lines + 0.4), 1, (0.6 * h) / 7, caret);
  }
  fillPolygon(ctx, [x, y, x + 0.45 * w, y, x, y + 0.7 * h], 'rgba(255,255,255,0.09)');
}
