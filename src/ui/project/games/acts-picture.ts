/*
 * Draws one frame of the game in which a folder catches sheets, reading the hunt and changing
 * nothing in it. Each effect is worked out anew from a moment stored in the hunt (caughtAt,
 * goalAt, endedAt) and the scene's clock, so both must count time from the same start. Moments
 * that have not come yet are negative infinity, which makes their effects long over. Layers go
 * from back to front: sky, light, falling sheets, sheets slipping in, folder, lettering.
 */
import { clamp, clamp01, lerp } from '../../../base/numbers.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { roundRectPath } from '../../../render/common/canvas.ts';
import { townColors } from '../../../render/common/town-colors.ts';
import { type ActsHunt, actsGoal, type CaughtSheet, type Sheet } from './acts-rules.ts';
import { gameWidth } from './game-canvas.ts';
import { drawCount, drawEndBand, drawEndWords, drawGameText, drawTimeLeft, drawWords } from './lettering.ts';
import { drawScaled, type GameScene, land, moved, settle } from './motion.ts';
import { drawGameSky, skyColor } from './sky.ts';
import { drawLight } from './soft-light.ts';

/**
 * Lower edge of the folder, 300 + 26 as drawn below. Scaling about it keeps the foot still while
 * the upper edge springs.
 */
const folderFoot = 326;
/** For how many seconds a gain or a loss rises from the folder. */
const scoreSeconds = 0.7;

/** Face, outline and lines of a sheet. */
function sheetColors({ theme }: GameScene, { isBad }: Sheet): [face: string, outline: string, lines: string] {
  if (isBad) return theme.isNight ? ['#4a2226', theme.bad, '#8a4a4a'] : ['#f0b3aa', theme.bad, '#c98d86'];
  return [townColors.frame[0], theme.isNight ? '#c4bda8' : '#858994', '#9aa3a9'];
}

function drawSheet(scene: GameScene, sheet: Sheet, x = sheet.x, y = sheet.y): void {
  const { ctx, theme } = scene;
  const [face, outline, lines] = sheetColors(scene, sheet);
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(sheet.tilt);
  ctx.fillStyle = face;
  ctx.fillRect(-11, -14, 22, 28);
  ctx.fillStyle = lines;
  for (let i = 0; i < 4; i++) ctx.fillRect(-7, -9 + 5 * i, i < 3 ? 14 : 8, 1.5);
  ctx.strokeStyle = outline;
  ctx.lineWidth = 1;
  ctx.strokeRect(-11, -14, 22, 28);
  if (sheet.isBad) drawGameText(ctx, '✕', 0, 8, 12, theme.bad, 700, 'center');
  // The veil has an alpha of 0.5 at y = 0, 0.25 at 115 and none from 230 down; a new sheet at −20
  // is clamped to 0.5.
  if (theme.isNight) {
    // Out of the dark: what must be caught next is the brightest.
    ctx.globalAlpha = 0.5 * clamp01(1 - y / 230);
    ctx.fillStyle = '#141518';
    // Half a unit wider on each side than the face, because the outline straddles its edge.
    ctx.fillRect(-11.5, -14.5, 23, 29);
  }
  ctx.restore();
}

/** On its way into the folder, behind its front. */
function drawSlipping(scene: GameScene, sheet: CaughtSheet, folder: number): void {
  // Caught sheets stay in the list for the whole game, so this is what stops drawing the old ones.
  const share = moved(scene, sheet.caughtAt, 0.12);
  if (share === 1) return;
  const { ctx } = scene;
  ctx.save();
  ctx.beginPath();
  // The folder is painted later and hides what lies behind it, but a sheet moving 34 down would
  // stick out under its foot at 326. Even at a height of 0.76 the folder's edge is at about 306,
  // above this cut.
  ctx.rect(0, 0, gameWidth, 312);
  ctx.clip();
  // Aims at the folder as it is now, at most 18 from its middle: 18 + 11 stays within its half
  // width of 32. With the folder at 160, a sheet caught at 190 slides to 178.
  drawSheet(scene, sheet, lerp(sheet.x, clamp(sheet.x, folder - 18, folder + 18), share), sheet.y + 34 * share);
  ctx.restore();
}

const lastOf = (hunt: ActsHunt, isBad: boolean) =>
  hunt.caught.findLast((sheet) => sheet.isBad === isBad)?.caughtAt ?? Number.NEGATIVE_INFINITY;

function drawFolderLight(scene: GameScene, hunt: ActsHunt): void {
  const { theme } = scene;
  const place = [hunt.folder, 313] as const;
  const red = 1 - moved(scene, lastOf(hunt, true), 0.4);
  if (theme.isNight) {
    const grown = settle(moved(scene, hunt.goalAt, 0.4));
    // Above the goal the light grows, and after falling back it shrinks: from 10 points to 8, the
    // alpha goes from 0.4 to 0.16. goalAt is above 0 only once the goal has been crossed.
    const share = hunt.score >= actsGoal ? grown : hunt.goalAt > 0 ? 1 - grown : 0;
    drawLight(scene, '255,180,90', lerp(0.16, 0.4, share) * (1 - red), place, [170, 120]);
  }
  drawLight(scene, '255,70,60', (theme.isNight ? 0.45 : 0.3) * red, place, [170, 120]);
}

function drawFolder(scene: GameScene, hunt: ActsHunt): void {
  const { ctx, theme } = scene;
  const shake = moved(scene, lastOf(hunt, true), 0.25);
  // Three full swings that die away: a twelfth of the way in, 4 × 1 × 11/12, about 3.7 units.
  const x = hunt.folder + 4 * Math.sin(6 * Math.PI * shake) * (1 - shake);
  const height = 0.76 + 0.24 * land(moved(scene, lastOf(hunt, false), 0.2));
  drawScaled(scene, [x, folderFoot], [1, height], () => {
    ctx.fillStyle = hunt.score >= actsGoal ? '#ffc56e' : '#b34700';
    ctx.fillRect(x - 30, 296, 24, 6);
    ctx.fillStyle = theme.accent;
    roundRectPath(ctx, x - 32, 300, 64, 26, 4);
    ctx.fill();
    // The fold under its upper edge.
    ctx.fillStyle = 'rgba(20,21,24,0.16)';
    ctx.fillRect(x - 28, 303.5, 56, 1);
    drawGameText(ctx, translate('ИД'), x, 313, 12, '#141518', 700, 'center');
  });
}

/** The end says what was needed. */
function endWords(score: number): string {
  return score >= actsGoal
    ? translate('Получилось! {0}', [plural(score, 'очко', 'очка', 'очков')])
    : translate('{0} из {1} очков', [formatInt(score), actsGoal]);
}

export function drawActs(scene: GameScene, hunt: ActsHunt): void {
  const { theme, clock } = scene;
  const { sheets, caught, score, left, endedAt } = hunt;
  drawGameSky(scene);
  drawFolderLight(scene, hunt);
  for (const sheet of sheets) drawSheet(scene, sheet);
  for (const sheet of caught) drawSlipping(scene, sheet, hunt.folder);
  drawFolder(scene, hunt);

  for (const { x, isBad, caughtAt } of caught) {
    const age = clock - caughtAt;
    if (age >= scoreSeconds) continue;
    const color = isBad ? theme.bad : theme.good;
    // The words repeat the points that catchSheet gives, so change both together. They rise from
    // 280 to 252 where the sheet was caught, and don't follow the folder.
    drawWords(scene, isBad ? '−2' : '+1', [x, 280 - 40 * age], { size: 12, color, outline: skyColor(theme) });
  }
  const countedAt = caught.at(-1)?.caughtAt ?? Number.NEGATIVE_INFINITY;
  drawCount(scene, translate('Акты: {0}', [formatInt(score)]), countedAt);
  drawTimeLeft(scene, left, theme.bad);
  if (endedAt === undefined) return;
  drawEndBand(scene, endedAt);
  drawEndWords(scene, endedAt, endWords(score));
}
