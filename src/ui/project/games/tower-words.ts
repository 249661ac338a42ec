/*
 * Draws the text that goes with the tower: the score, the praise for recent drops and a card at
 * the start or the end. drawTowerWords runs the parts in that order on one canvas, so a card lies
 * over what was drawn before it. The parts take their size and place from the scene and their
 * content from the tower, and wordsX gives them a common x. Code here that lowers globalAlpha sets
 * it back to 1, because the next part draws with the same context.
 */
import { translate } from '../../../i18n/translate.ts';
import { roundRectPath } from '../../../render/common/canvas.ts';
import { drawWords } from './lettering.ts';
import { drawScaled, drawStamped, moved, settle } from './motion.ts';
import { floorsStacked, type Tower } from './tower-rules.ts';
import { skyColor, type TowerScene } from './tower-slabs.ts';

const wordsX = ({ isWide, width }: TowerScene) => (isWide ? 0.18 * width : width / 2);

function drawScore(scene: TowerScene, tower: Tower): void {
  const { theme, isWide, width, height } = scene;
  const floors = floorsStacked(tower);
  // Grows with the height up to a cap: a wide window 200 high gives 40, and from 320 on it stays
  // at 64.
  const size = Math.round(isWide ? Math.min(64, 0.2 * height) : Math.min(56, 0.11 * height));
  const place = [wordsX(scene), (isWide ? 0.22 : 0.12) * height] as const;
  // The scale is 1.25 where settle gives 0 and 1 where it gives 1. With no drops yet, minus
  // infinity stands for a drop that is infinitely long past.
  const jump = 1.25 - 0.25 * settle(moved(scene, tower.drops.at(-1)?.at ?? Number.NEGATIVE_INFINITY, 0.22));
  drawScaled(scene, place, [jump, jump], () => {
    drawWords(scene, String(floors), place, { size, color: theme.ink, weight: 800 });
  });
  const below = isWide ? Math.min(40, 0.13 * height) : Math.min(34, 0.07 * height);
  const line =
    floors > 0
      ? translate('этап быстрее на {0}%', [floors])
      : translate('каждая плита: этап на 1% быстрее, до {0}%', [tower.goal]);
  // In a wide window slabs pass behind it.
  const outline = skyColor(scene, tower.hue);
  const room = (isWide ? 0.34 : 0.94) * width;
  drawWords(scene, line, [place[0], place[1] + below], { size: 13, color: theme.muted, weight: 600, outline, room });
}

function praise(streak: number): string {
  if (streak === 0) return '+1';
  return streak === 1 ? translate('Точно!') : translate('Точно ×{0}', [streak]);
}

/** What the last drops were worth, rising and fading. */
function drawPraise(scene: TowerScene, { drops }: Tower): void {
  const { ctx, theme, clock, isWide, height } = scene;
  for (const { streak, at } of drops.slice(-4)) {
    // Age drives both the rise and the fade: at 0.5 the text is 20 pixels up with opacity 0.35,
    // and from about 0.77 on it is skipped.
    const age = clock - at;
    const opacity = 1 - 1.3 * age;
    if (opacity <= 0) continue;
    const colorByDay = streak > 0 ? theme['accent-text'] : theme.ink;
    ctx.globalAlpha = opacity;
    drawWords(scene, praise(streak), [wordsX(scene), (isWide ? 0.5 : 0.27) * height - 40 * age], {
      size: streak > 0 ? 18 : 22,
      color: theme.isNight ? '#ffffff' : colorByDay,
      weight: 800,
    });
  }
  ctx.globalAlpha = 1;
}

interface Card {
  middle: readonly [x: number, y: number];
  width: number;
}

function cardPlace(scene: TowerScene): Card {
  const { isWide, width, height } = scene;
  return {
    middle: [wordsX(scene), (isWide ? 0.74 : 0.36) * height],
    width: isWide ? Math.min(250, 0.34 * width) : 260,
  };
}

function drawCard({ ctx }: TowerScene, { middle: [x, y], width }: Card, height: number, color: string): void {
  ctx.fillStyle = color;
  // The card is given by its middle, so half of each side is taken off to get its corner.
  roundRectPath(ctx, x - width / 2, y - height / 2, width, height, 14);
  ctx.fill();
}

function drawStartCard(scene: TowerScene): void {
  const { ctx, theme, clock } = scene;
  const card = cardPlace(scene);
  const [x, y] = card.middle;
  drawCard(scene, card, 52, theme.isNight ? 'rgba(20,21,24,0.82)' : 'rgba(255,255,255,0.9)');
  const color = theme.ink;
  const room = card.width - 16;
  drawWords(scene, translate('Стройте вверх'), [x, y - 7], { size: 16, color, room });
  // Pulses between 0.1 and 1; a calm scene keeps the line fully opaque.
  ctx.globalAlpha = scene.isCalm ? 1 : 0.55 + 0.45 * Math.sin(4 * clock);
  drawWords(scene, translate('тап или пробел опускает плиту'), [x, y + 13], { size: 11.5, color, weight: 500, room });
  ctx.globalAlpha = 1;
}

/** How the game ended. */
const endings = {
  missed: 'Плита сорвалась',
  complete: 'Башня собрана!',
  stopped: 'Результат засчитан',
} as const;

function drawEndCard(scene: TowerScene, ending: keyof typeof endings, endedAt: number): void {
  const card = cardPlace(scene);
  drawStamped(scene, card.middle, { start: endedAt, seconds: 0.22, from: 1.3 }, () => {
    drawCard(scene, card, 48, 'rgba(20,21,24,0.88)');
    const room = card.width - 16;
    drawWords(scene, translate(endings[ending]), card.middle, { size: 18, color: '#ffffff', weight: 800, room });
  });
}

export function drawTowerWords(scene: TowerScene, tower: Tower): void {
  drawScore(scene, tower);
  drawPraise(scene, tower);
  // At most one card is drawn: a tower that has an ending without having been started gets only
  // the end card.
  if (!tower.isStarted && !tower.ending) drawStartCard(scene);
  if (tower.ending) drawEndCard(scene, tower.ending, tower.endedAt ?? 0);
}
