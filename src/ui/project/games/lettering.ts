import { translate } from '../../../i18n/translate.ts';
import { pageFont } from '../../../render/common/page-font.ts';
import { gameWidth } from './game-canvas.ts';
import { drawScaled, drawStamped, type GameScene, moved, settle } from './motion.ts';
import { skyColor } from './sky.ts';

const usualAlign = 'left';

/** One line of text around the height `y`. */
export function drawGameText(
  ctx: CanvasRenderingContext2D,
  text: string,
  x: number,
  y: number,
  size: number,
  color: string,
  weight = 600,
  align: CanvasTextAlign = usualAlign,
): void {
  ctx.font = pageFont(weight, size);
  ctx.fillStyle = color;
  ctx.textAlign = align;
  ctx.textBaseline = 'middle';
  ctx.fillText(text, x, y);
  ctx.textAlign = usualAlign;
}

type Place = readonly [x: number, y: number];

interface Lettering {
  size: number;
  color: string;
  weight?: number;
  align?: CanvasTextAlign;
  /** Around the letters: what moves behind them stays off. */
  outline?: string | undefined;
  /** For longer words the letters are smaller. */
  room?: number;
}

export function drawWords({ ctx }: GameScene, text: string, [x, y]: Place, lettering: Lettering): void {
  const { color, weight = 700, align = 'center', outline, room } = lettering;
  let { size } = lettering;
  if (room !== undefined) {
    ctx.font = pageFont(weight, size);
    size *= Math.min(1, room / ctx.measureText(text).width);
  }
  if (outline) {
    ctx.save();
    ctx.font = pageFont(weight, size);
    ctx.strokeStyle = outline;
    ctx.lineWidth = 4;
    ctx.lineJoin = 'round';
    ctx.textAlign = align;
    ctx.textBaseline = 'middle';
    ctx.strokeText(text, x, y);
    ctx.restore();
  }
  drawGameText(ctx, text, x, y, size, color, weight, align);
}

/** Cables and sheets pass behind the figures in the upper corners. */
const corner = ({ theme }: GameScene) => ({ size: 13, outline: skyColor(theme) });

/** A figure that jumps whenever it changes. */
export function drawCount(scene: GameScene, text: string, changedAt: number): void {
  const scale = 1.25 - 0.25 * settle(moved(scene, changedAt, 0.22));
  const place = [12, 18] as const;
  drawScaled(scene, place, [scale, scale], () => {
    drawWords(scene, text, place, { ...corner(scene), color: scene.theme.ink, weight: 600, align: 'left' });
  });
}

/** The seconds that are left, in the other corner. The last ones beat. */
export function drawTimeLeft(scene: GameScene, left: number, hurried: string, jump?: { color: string; scale: number }) {
  const isLate = left < 5;
  const beat = isLate && left > 0 ? moved(scene, scene.clock - (Math.ceil(left) - left), 0.2) : 1;
  const { color, scale } = jump ?? {
    color: isLate ? hurried : scene.theme.ink,
    scale: 1.18 - 0.18 * settle(beat),
  };
  const place = [gameWidth - 12, 18] as const;
  drawScaled(scene, place, [scale, scale], () => {
    drawWords(scene, translate('{0} с', [Math.ceil(left)]), place, { ...corner(scene), color, align: 'right' });
  });
}

const bandMiddle = 170;
const bandHeight = 44;

/** The dark band on which the end is told. It opens from its middle; the words follow. */
export function drawEndBand(scene: GameScene, endedAt: number): void {
  const height = bandHeight * settle(moved(scene, endedAt, 0.16));
  scene.ctx.fillStyle = 'rgba(20,21,24,0.78)';
  scene.ctx.fillRect(0, bandMiddle - height / 2, gameWidth, height);
}

export function drawEndWords(scene: GameScene, endedAt: number, text: string, size = 17): void {
  const start = endedAt + 0.08;
  if (scene.clock < start && !scene.isCalm) return;
  const place = [gameWidth / 2, bandMiddle] as const;
  drawStamped(scene, place, { start, seconds: 0.2, from: 1.35 }, () => {
    drawWords(scene, text, place, { size, color: '#ffffff', room: gameWidth - 24 });
  });
}
