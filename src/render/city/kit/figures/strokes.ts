import type { Point, Rect } from '../../../common/canvas.ts';
import { growBounds } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';

// Figures are drawn around the place where they stand: x to the right, y down, in pixels of the map. They report the
// whole box that they may ever fill, because they move after they were measured.

type Ctx = CanvasRenderingContext2D;

/** Turns, mirrors or scales a figure. */
type Frame = readonly [a: number, b: number, c: number, d: number];
const upright: Frame = [1, 0, 0, 1];

/** `reach` is the box that the figure may fill, on the map and whatever its frame. */
export function drawAround(
  scene: CityMapScene,
  { x, y }: Point,
  [x0, y0, x1, y1]: Rect,
  draw: (ctx: Ctx) => void,
  [a, b, c, d]: Frame = upright,
) {
  growBounds(scene, x + x0, y + y0, x + x1, y + y1);
  const { ctx } = scene;
  ctx.save();
  ctx.transform(a, b, c, d, x, y);
  draw(ctx);
  ctx.restore();
}

/** Centre, radii (a circle has one) and a turn in radians. */
export type Round = readonly [x: number, y: number, rx: number, ry?: number, turn?: number];

/** Adds a round shape to the path, apart from what is there already. */
export function addRound(ctx: Ctx, [x, y, rx, ry = rx, turn = 0]: Round) {
  ctx.moveTo(x + rx * Math.cos(turn), y + rx * Math.sin(turn));
  ctx.ellipse(x, y, rx, ry, turn, 0, 2 * Math.PI);
}

/** Round shapes as one piece: where they overlap there is no seam. */
export function fillRounds(ctx: Ctx, rounds: readonly Round[], color: string) {
  ctx.beginPath();
  for (const round of rounds) addRound(ctx, round);
  ctx.fillStyle = color;
  ctx.fill();
}

/** Corners as x, y, x, y and so on. */
export type Shape = readonly number[];

export function fillShapes(ctx: Ctx, shapes: readonly Shape[], color: string) {
  ctx.beginPath();
  for (const corners of shapes) {
    for (let i = 0; i < corners.length; i += 2) {
      const [x, y] = [corners[i] as number, corners[i + 1] as number];
      if (i === 0) ctx.moveTo(x, y);
      else ctx.lineTo(x, y);
    }
    ctx.closePath();
  }
  ctx.fillStyle = color;
  ctx.fill();
}

export function fillBlock(ctx: Ctx, x: number, y: number, width: number, height: number, color: string) {
  ctx.fillStyle = color;
  ctx.fillRect(x, y, width, height);
}

/** From one point to another, straight or past a point that bends it. */
export type Stroke =
  | readonly [x0: number, y0: number, x1: number, y1: number]
  | readonly [x0: number, y0: number, bendX: number, bendY: number, x1: number, y1: number];

export function drawStrokes(ctx: Ctx, strokes: readonly Stroke[], color: string, width: number) {
  ctx.beginPath();
  for (const [x0, y0, x1, y1, x2 = x1, y2 = y1] of strokes) {
    ctx.moveTo(x0, y0);
    ctx.quadraticCurveTo(x1, y1, x2, y2);
  }
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.stroke();
}
