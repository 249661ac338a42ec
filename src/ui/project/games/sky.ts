import { gameHeight, gameWidth } from './game-canvas.ts';
import type { GameTheme } from './game-theme.ts';
import type { GameScene } from './motion.ts';

/** Pale enough for every word of the page's day theme. */
const skyByDay = '#d6eaf7';
const horizonByDay = '#f6f6f0';

/** Middle and width of each cloud. A house hides them as a whole. */
const clouds = [
  [70, 84, 74],
  [262, 58, 52],
  [226, 148, 92],
  [92, 214, 60],
] as const;

/** The sky behind the words: around them it keeps off what moves there. */
export const skyColor = ({ isNight, bg }: GameTheme): string => (isNight ? bg : skyByDay);

/** What lies behind a game: dark like the page by night, a sky with some clouds by day. */
export function drawGameSky({ ctx, theme }: GameScene): void {
  const sky = ctx.createLinearGradient(0, 0, 0, gameHeight);
  sky.addColorStop(0.15, skyColor(theme));
  sky.addColorStop(1, theme.isNight ? theme.bg : horizonByDay);
  ctx.fillStyle = sky;
  ctx.fillRect(0, 0, gameWidth, gameHeight);
  if (theme.isNight) return;
  ctx.fillStyle = 'rgba(255,255,255,0.7)';
  for (const [x, y, width] of clouds) {
    ctx.beginPath();
    ctx.ellipse(x, y, width / 2, 5, 0, 0, 2 * Math.PI);
    ctx.ellipse(x - 0.1 * width, y - 4, width / 4, 6, 0, 0, 2 * Math.PI);
    ctx.fill();
  }
}
