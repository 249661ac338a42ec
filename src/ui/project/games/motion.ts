import { clamp01 } from '../../../base/numbers.ts';
import type { GameTheme } from './game-theme.ts';

/** What painters of a game are handed: where they draw, in which colours, and when. */
export interface GameScene {
  ctx: CanvasRenderingContext2D;
  theme: GameTheme;
  /** Seconds since the game began. */
  clock: number;
  /** For a player who asked for less motion: whatever only adorns the game stands still at its end. */
  isCalm: boolean;
}

/** Quick at first, then ever slower: light, dust, rings. */
export const settle = (t: number) => 1 - (1 - t) ** 3;

/** Passes its goal by a tenth and comes back. */
export const land = (t: number) => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2;

/** How far something has come that began at `start` and takes so many seconds: from 0 to 1. */
export const moved = ({ clock, isCalm }: GameScene, start: number, seconds: number) =>
  isCalm ? 1 : clamp01((clock - start) / seconds);

/** Draws larger or smaller around a point. Squash and jump live here: the rules never see them. */
export function drawScaled(
  { ctx }: GameScene,
  [x, y]: readonly [x: number, y: number],
  [scaleX, scaleY]: readonly [x: number, y: number],
  draw: () => void,
): void {
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(scaleX, scaleY);
  ctx.translate(-x, -y);
  draw();
  ctx.restore();
}

/** What reports something starts too large and lands at its size. */
export function drawStamped(
  scene: GameScene,
  [x, y]: readonly [x: number, y: number],
  { start, seconds, from }: { start: number; seconds: number; from: number },
  draw: () => void,
): void {
  const scale = from + (1 - from) * land(moved(scene, start, seconds));
  drawScaled(scene, [x, y], [scale, scale], draw);
}
