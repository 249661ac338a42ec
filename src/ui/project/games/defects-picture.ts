/*
 * Draws one frame of the search for defects on a house front, reading the hunt and changing
 * nothing in it. The rules give the place of each window and stain, and the drawing here is laid
 * out around them. The house is painted cell by cell, then come stains, the end band, rings and
 * lettering, so that later layers stay visible. Finds, mistakes and the end are stored as moments,
 * from which the clock derives every fade, shake and ring.
 */
import { translate } from '../../../i18n/translate.ts';
import type { Pair } from '../../../render/common/theme.ts';
import { townColors } from '../../../render/common/town-colors.ts';
import {
  type DefectHunt,
  defectCount,
  defectsFound,
  type FacadeCell,
  mistakeSeconds,
  stainOf,
  windowOf,
} from './defects-rules.ts';
import { gameHeight, gameWidth } from './game-canvas.ts';
import { drawCount, drawEndBand, drawEndWords, drawTimeLeft, drawWords } from './lettering.ts';
import { drawStamped, type GameScene, moved, settle } from './motion.ts';
import { drawGameSky } from './sky.ts';
import { drawLight } from './soft-light.ts';

// One flat colour each: a course or a shadow would hide a crack.
const facade: Pair = ['#dba07a', '#8f6250'];
const pane: Pair = [townColors.carGlass[0], townColors.windowBand[1]];
const tintedPane: Pair = ['#a8c06a', '#66803f'];
const sill: Pair = [townColors.trim, townColors.concrete];
const crack: Pair = [townColors.door[1], townColors.opening[1]];
const stain: Pair = [townColors.door[0], townColors.arch[1]];
/** Under a ring: red on brick can't be seen without it. */
const ringBed: Pair = ['rgba(255,255,255,0.75)', 'rgba(20,21,24,0.6)'];

/**
 * Each pair holds the colour for the day first and the one for the night second.
 */
const byNight = ({ theme }: GameScene, pair: Pair) => pair[theme.isNight ? 1 : 0];

function drawSill(scene: GameScene, cell: FacadeCell): void {
  const { ctx } = scene;
  const { left, top, width, height } = windowOf(cell);
  ctx.save();
  ctx.translate(left + width / 2, top + height + 3);
  // Turned about its middle by about 10 degrees, so the right end hangs lower than the left.
  if (cell.defect === 'sill') ctx.rotate(0.18);
  ctx.fillStyle = byNight(scene, sill);
  ctx.fillRect(-width / 2 - 3, -2, width + 6, 3);
  ctx.restore();
}

function drawWindow(scene: GameScene, cell: FacadeCell): void {
  const { ctx } = scene;
  const { left, top, width, height } = windowOf(cell);
  ctx.fillStyle = byNight(scene, cell.defect === 'tint' ? tintedPane : pane);
  ctx.fillRect(left, top, width, height);
  // The lit pane fades in over the old one, so a tinted pane loses its tint once it is found.
  if (cell.foundAt !== undefined) {
    ctx.globalAlpha = settle(moved(scene, cell.foundAt, 0.25));
    ctx.fillStyle = townColors.litPane;
    ctx.fillRect(left, top, width, height);
    ctx.globalAlpha = 1;
  }
  ctx.strokeStyle = '#ffffff';
  ctx.lineWidth = 2;
  // Set in by half the line width, so that the frame stays within the window.
  ctx.strokeRect(left + 1, top + 1, width - 2, height - 2);
  ctx.fillStyle = '#ffffff';
  ctx.fillRect(left + width / 2 - 0.75, top, 1.5, height);
}

function drawCrack(scene: GameScene, cell: FacadeCell): void {
  const { ctx } = scene;
  const { left, top, width } = windowOf(cell);
  const right = left + width;
  ctx.strokeStyle = byNight(scene, crack);
  ctx.lineWidth = 1.2;
  ctx.beginPath();
  // The crack runs down the wall to the right of the window, from 4 above its upper edge to 22
  // below, and never touches the pane.
  ctx.moveTo(right + 4, top - 4);
  ctx.lineTo(right + 1, top + 6);
  ctx.lineTo(right + 6, top + 12);
  ctx.lineTo(right + 3, top + 22);
  ctx.stroke();
}

function drawStain(scene: GameScene, cell: FacadeCell): void {
  const { ctx } = scene;
  const { x, y, radiusX, radiusY } = stainOf(cell);
  ctx.fillStyle = byNight(scene, stain);
  ctx.beginPath();
  ctx.ellipse(x, y, radiusX, radiusY, 0, 0, 2 * Math.PI);
  ctx.fill();
}

function drawCell(scene: GameScene, cell: FacadeCell): void {
  const { ctx } = scene;
  // A cell never pressed wrongly counts as long done shaking, which leaves it at an offset of 0.
  const shake = moved(scene, cell.wrongAt ?? Number.NEGATIVE_INFINITY, 0.2);
  ctx.save();
  ctx.translate(2 * Math.sin(6 * Math.PI * shake) * (1 - shake), 0);
  drawWindow(scene, cell);
  drawSill(scene, cell);
  if (cell.defect === 'crack') drawCrack(scene, cell);
  ctx.restore();
}

function drawRing({ ctx }: GameScene, x: number, y: number, radius: number, width: number, color: string): void {
  ctx.beginPath();
  ctx.arc(x, y, radius, 0, 2 * Math.PI);
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.stroke();
}

/** Green around what was found; after the end, in dashes, what was there as well. */
function drawMark(scene: GameScene, cell: FacadeCell, endedAt = Number.POSITIVE_INFINITY): void {
  const { ctx, theme, clock } = scene;
  const { left, top, width, height } = windowOf(cell);
  // Three lower than the middle of the window, so that the ring takes in the sill.
  const [x, y] = [left + width / 2, top + height / 2 + 3];
  // While the game runs, endedAt is infinite, so a defect not yet found never reaches its start
  // and isn't given away. After the end it is shown 0.15 s later.
  const start = cell.foundAt ?? endedAt + 0.15;
  if (!cell.defect || clock < start) return;
  drawStamped(scene, [x, y], { start, seconds: 0.2, from: 1.7 }, () => {
    // The bed is 5 wide under a line of 3, so it shows 1 unit on either side.
    drawRing(scene, x, y, 20, 5, byNight(scene, ringBed));
    if (cell.foundAt !== undefined) return drawRing(scene, x, y, 20, 3, theme.good);
    ctx.setLineDash([4, 3]);
    drawRing(scene, x, y, 20, 2, theme.bad);
    // Without this, the rings drawn afterwards would be dashed too.
    ctx.setLineDash([]);
  });
  const run = moved(scene, start, 0.35);
  if (cell.foundAt === undefined || run === 1) return;
  ctx.globalAlpha = 1 - run;
  // A thin second ring runs out from 20 to 34 and fades, only around what the player found.
  drawRing(scene, x, y, 20 + 14 * settle(run), 1.2, theme.good);
  ctx.globalAlpha = 1;
}

/** The clock jumps when a mistake takes a second off it: the eye must see where it went. */
function drawClock(scene: GameScene, { left, mistakes }: DefectHunt): void {
  const { theme, clock } = scene;
  const mistakeAt = mistakes.at(-1)?.madeAt ?? Number.NEGATIVE_INFINITY;
  const scale = 1.4 - 0.4 * settle(moved(scene, mistakeAt, 0.35));
  // Without a mistake the difference is infinite, and the clock keeps its usual look.
  drawTimeLeft(scene, left, theme.warn, clock - mistakeAt < 0.35 ? { color: theme.bad, scale } : undefined);
}

/** Where the house stands on the ground. */
const houseFoot = 316;

export function drawDefects(scene: GameScene, hunt: DefectHunt): void {
  const { ctx, theme, clock } = scene;
  const { cells, mistakes, endedAt } = hunt;
  drawGameSky(scene);
  ctx.fillStyle = theme.line;
  ctx.fillRect(0, houseFoot, gameWidth, gameHeight - houseFoot);
  ctx.fillStyle = byNight(scene, facade);
  ctx.fillRect(30, 30, 260, houseFoot - 30);

  for (const cell of cells) {
    // The glow is laid before the cells, so it spreads over the wall but not over the panes and
    // frames.
    if (cell.foundAt === undefined || !theme.isNight) continue;
    const { left, top, width, height } = windowOf(cell);
    const alpha = 0.4 * settle(moved(scene, cell.foundAt, 0.25));
    drawLight(scene, '255,186,92', alpha, [left + width / 2, top + height / 2], [40, 34]);
  }
  for (const cell of cells) drawCell(scene, cell);
  // After all the cells, so that no neighbouring window covers a stain. It therefore stands still
  // when its own cell shakes.
  for (const cell of cells) if (cell.defect === 'stain') drawStain(scene, cell);

  if (endedAt !== undefined) drawEndBand(scene, endedAt);
  // After the end band, which would otherwise lie over the rings that show what was missed.
  for (const cell of cells) drawMark(scene, cell, endedAt);
  for (const { x, y, madeAt } of mistakes) {
    const age = clock - madeAt;
    if (age >= mistakeSeconds) continue;
    const outline = theme.isNight ? '#141518' : '#ffffff';
    // Rises 30 units a second from where the mistake was made, until mistakeSeconds have passed.
    drawWords(scene, translate('−1 с'), [x, y - 30 * age], { size: 12, color: theme.bad, outline });
  }

  const found = defectsFound(hunt);
  // The latest find of all; negative infinity as long as nothing is found.
  const foundAt = Math.max(...cells.map((cell) => cell.foundAt ?? Number.NEGATIVE_INFINITY));
  drawCount(scene, translate('Найдено: {0} / {1}', [found, defectCount]), foundAt);
  drawClock(scene, hunt);
  if (endedAt === undefined) return;
  const isComplete = found === defectCount;
  const words = isComplete ? translate('Все дефекты найдены!') : translate('Найдено {0} из {1}', [found, defectCount]);
  drawEndWords(scene, endedAt, words);
}
