/*
 * Draws one frame of the slab stacking game from the state that the rules keep, without changing
 * it. Storeys are addressed by their place in the stack, and topOf turns a place into a height;
 * ground, stack, dust, offcuts and hook share one coordinate system that is moved down by the
 * scroll, while the lettering stays fixed to the canvas. Landing, lighting, falling and praise are
 * all computed from stored moments and the clock, so nothing is remembered between frames. Several
 * helpers change the canvas alpha without saving it and must set it back to 1 for whatever is
 * drawn next.
 */
import { seededHash } from '../../../base/hash.ts';
import { translate } from '../../../i18n/translate.ts';
import { townColors } from '../../../render/common/town-colors.ts';
import { type Crane, craneGoal, type Offcut, type Storey, slabsPlaced, storeyHeight } from './crane-rules.ts';
import { gameHeight, gameWidth } from './game-canvas.ts';
import { drawCount, drawEndBand, drawEndWords, drawWords } from './lettering.ts';
import { drawScaled, drawStamped, type GameScene, land, moved, settle } from './motion.ts';
import { drawGameSky, skyColor } from './sky.ts';
import { drawLight } from './soft-light.ts';

/**
 * Two less than storeyHeight, so a narrow gap stays open between slabs. The wall takes the upper
 * 13, and the remaining 3 are the plinth band.
 */
const slabHeight = 16;
const wallHeight = 13;
const groundTop = 310;
const [, darkPane] = townColors.windowBand;

/** Upper edge of a storey; the base is number 0. */
const topOf = (place: number) => groundTop - (place + 1) * storeyHeight;

/** Left edges of the windows of a slab: as many as fit, in its middle. */
function windowsOf({ x, width }: Storey): number[] {
  // Panes are 8 wide with gaps of 4, so n of them take 12n − 4. A width of 160 gives 13 panes over
  // 152 and a margin of 4 on either side; the + 1 lets the margin shrink to 1.5, and below a width
  // of 11 there is no window.
  const count = Math.max(0, Math.floor((width + 1) / 12));
  const left = x + (width - (12 * count - 4)) / 2;
  return Array.from({ length: count }, (_, i) => left + 12 * i);
}

/** When somebody switches on the light of a storey: at once if it was set down exactly, or when all have moved in. */
function litTime({ storeys, endedAt }: Crane, place: number): number | undefined {
  const litAt = storeys[place]?.litAt;
  // The base counts among the storeys, so only a list longer than craneGoal means that all twelve
  // slabs lie. Then the lights climb by 0.03 s a storey, and the twelfth follows 0.36 s after the
  // end; exact storeys keep their own earlier moment.
  if (litAt !== undefined || endedAt === undefined || storeys.length <= craneGoal) return litAt;
  return endedAt + 0.03 * place;
}

function drawWindows(scene: GameScene, storey: Storey, top: number, litAt: number | undefined): void {
  const { ctx, theme } = scene;
  const windows = windowsOf(storey);
  ctx.fillStyle = darkPane;
  for (const left of windows) ctx.fillRect(left, top + 3, 8, 8);
  if (litAt === undefined) return;
  ctx.fillStyle = theme.isNight ? townColors.litPane : '#ffb23e';
  windows.forEach((left, i) => {
    // The light spreads outwards: of 13 windows the middle one starts at once, and the outermost,
    // 6 away, 0.15 s later.
    const fromMiddle = Math.abs(i - (windows.length - 1) / 2);
    ctx.globalAlpha = settle(moved(scene, litAt + 0.025 * fromMiddle, 0.1));
    ctx.fillRect(left, top + 3, 8, 8);
  });
  ctx.globalAlpha = 1;
}

function drawStorey(scene: GameScene, game: Crane, place: number): void {
  const { ctx, theme } = scene;
  const storey = game.storeys[place] as Storey;
  const { x, width, placedAt } = storey;
  const top = topOf(place);
  const litAt = litTime(game, place);
  const light = litAt === undefined ? 0 : settle(moved(scene, litAt, 0.2));

  const landed = land(moved(scene, placedAt, 0.22));
  // Scaled about the middle of its foot, so the slab flattens onto the one below instead of
  // sinking into it or lifting off.
  drawScaled(scene, [x + width / 2, top + slabHeight], [1.05 - 0.05 * landed, 0.65 + 0.35 * landed], () => {
    ctx.fillStyle = place % 2 === 1 ? '#b8bcbf' : '#a4abb3';
    ctx.fillRect(x, top, width, slabHeight);
    ctx.fillStyle = '#e8a552';
    // A warm wash over the wall, laid before the windows so that it doesn't tint the panes.
    ctx.globalAlpha = (theme.isNight ? 0.5 : 0.35) * light;
    ctx.fillRect(x, top, width, wallHeight);
    ctx.globalAlpha = 1;
    ctx.fillStyle = townColors.plinth;
    ctx.fillRect(x, top + wallHeight, width, slabHeight - wallHeight);
    drawWindows(scene, storey, top, litAt);

    // What has just left the hook is still orange.
    ctx.globalAlpha = 1 - moved(scene, placedAt + 0.06, 0.16);
    // This cover waits 0.06 s and fades for 0.16, so it is gone at 0.22, just as the landing ends.
    ctx.fillStyle = theme.accent;
    ctx.fillRect(x, top, width, slabHeight);
    ctx.globalAlpha = 1;
  });
}

function drawOffcut(scene: GameScene, { x, width, place, side, cutAt, isWhole }: Offcut): void {
  const { ctx, theme, clock } = scene;
  const seconds = clock - cutAt;
  const life = isWhole ? 0.75 : 0.45;
  const share = moved(scene, cutAt, life);
  // Offcuts are never taken out of the game's list; past their time they are merely skipped.
  if (share === 1) return;
  ctx.save();
  // Opaque for the first three quarters of its life, then faded to nothing.
  ctx.globalAlpha = Math.min(1, 4 * (1 - share));
  // The origin moves to the middle of the piece, so that it turns about itself. A cut piece drifts
  // 18 units and falls about 93 in its 0.45 s; a whole slab falls about 259 in 0.75.
  ctx.translate(x + width / 2 + 40 * seconds * side, topOf(place) + slabHeight / 2 + 460 * seconds ** 2);
  ctx.rotate(side * seconds * (isWhole ? 0.5 : 2));
  ctx.fillStyle = theme.accent;
  ctx.fillRect(-width / 2, -slabHeight / 2, width, slabHeight);
  ctx.restore();
}

/** Flat puffs from under both ends that rest on the stack. */
function drawDust(scene: GameScene, { x, width, placedAt, rests }: Storey, place: number): void {
  const { ctx, theme } = scene;
  const share = moved(scene, placedAt, 0.5);
  if (share === 1) return;
  ctx.fillStyle = theme.muted;
  ctx.globalAlpha = 0.26 * (1 - share);
  for (const side of rests) {
    for (let i = 0; i < 8; i++) {
      // Hashed from puff and storey rather than drawn at random, so that each puff keeps its size
      // and place from frame to frame. Eight numbers a storey keep the puffs of different storeys
      // apart.
      const luck = (salt: number) => seededHash(i + 8 * place, salt + side);
      const radius = (2 + 2.5 * luck(2)) * (1 + share);
      const outwards = 1 + 9 * luck(4) * (1 + settle(share));
      const height = 3 * luck(6) * (1 + share);
      ctx.beginPath();
      const end = (side < 0 ? x : x + width) + side * outwards;
      ctx.ellipse(end, topOf(place) + slabHeight - 1 - height, radius, 0.55 * radius, 0, 0, 2 * Math.PI);
      ctx.fill();
    }
  }
  ctx.globalAlpha = 1;
}

function drawCable({ ctx, theme }: GameScene, x: number, from: number, to: number): void {
  ctx.fillStyle = townColors.steel[theme.isNight ? 1 : 0];
  ctx.fillRect(x - 0.75, from, 1.5, to - from);
}

/** How far above the slab its slings part, and how far from its ends they hold it. */
const [slingHeight, slingInset] = [22, 6];

/** From the cable to both ends: a slab that comes in shows by what it hangs before its middle is in sight. */
function drawSlings({ ctx, theme }: GameScene, { x, width }: Crane['moving'], top: number): void {
  // Below a width of 24 a quarter of it takes over, so the slings never cross: a slab of 8 is held
  // 2 from each end.
  const inset = Math.min(slingInset, width / 4);
  ctx.strokeStyle = townColors.steel[theme.isNight ? 1 : 0];
  ctx.lineWidth = 1;
  ctx.beginPath();
  ctx.moveTo(x + inset, top);
  ctx.lineTo(x + width / 2, top - slingHeight);
  ctx.lineTo(x + width - inset, top);
  ctx.stroke();
}

/** What hangs on the hook, or the hook on its way up after it has let go. */
function drawHook(scene: GameScene, { storeys, moving, endedAt, hook, scroll }: Crane): void {
  const { ctx, theme } = scene;
  const rise = hook ? moved(scene, hook.freeAt, 0.18) : 1;
  // Inside the scrolled picture, −scroll is the upper edge of the canvas. The empty cable shortens
  // towards it: without scroll, one that reached 274 ends at 205.5 when half the time has passed.
  if (hook && rise < 1) drawCable(scene, hook.x, -scroll, -scroll + (topOf(hook.place) + scroll) * (1 - rise ** 2));
  // After the end no slab hangs here, but the last cable above still finishes its way up.
  if (endedAt !== undefined) return;
  const top = topOf(storeys.length);
  drawCable(scene, moving.x + moving.width / 2, -scroll, top);
  drawSlings(scene, moving, top);
  ctx.fillStyle = theme.accent;
  ctx.fillRect(moving.x, top, moving.width, slabHeight);
}

function drawLights(scene: GameScene, game: Crane): void {
  if (!scene.theme.isNight) return;
  game.storeys.forEach(({ x, width }, place) => {
    const litAt = litTime(game, place);
    if (litAt === undefined) return;
    const alpha = 0.2 * settle(moved(scene, litAt, 0.25));
    drawLight(scene, '255,160,66', alpha, [x + width / 2, topOf(place) + slabHeight / 2], [width / 2 + 50, 46]);
  });
}

export function drawCrane(scene: GameScene, game: Crane): void {
  const { ctx, theme, clock } = scene;
  const { storeys, scroll, exactAt, endedAt } = game;
  drawGameSky(scene);

  ctx.save();
  ctx.translate(0, scroll);
  ctx.fillStyle = theme.line;
  ctx.fillRect(0, groundTop, gameWidth, gameHeight - groundTop);
  if (theme.isNight) drawLight(scene, '255,180,90', 0.26, [gameWidth / 2, groundTop], [170, 64]);
  drawLights(scene, game);

  // There is always one, since a new game starts with the base.
  const top = storeys.at(-1) as Storey;
  // The whole stack gives way and comes back within 0.24 s. At most it loses 1.4 % of its height,
  // about 3 units for 13 storeys, and its foot stays on the ground.
  const give = 0.014 * Math.sin(Math.PI * moved(scene, top.placedAt, 0.24));
  drawScaled(scene, [gameWidth / 2, groundTop], [1, 1 - give], () => {
    ctx.fillStyle = townColors.plinth;
    const [base] = storeys as [Storey];
    ctx.fillRect(base.x, topOf(0), base.width, slabHeight);
    for (let place = 1; place < storeys.length; place++) drawStorey(scene, game, place);
  });
  // Only the newest storey raises dust; the base rests on nothing in its list and has none.
  drawDust(scene, top, storeys.length - 1);
  for (const offcut of game.offcuts) drawOffcut(scene, offcut);
  drawHook(scene, game);
  ctx.restore();

  if (clock - exactAt < 1) drawPraise(scene, exactAt);
  drawCount(scene, translate('Плиты: {0} / {1}', [slabsPlaced(game), craneGoal]), top.placedAt);
  if (endedAt === undefined) return;
  drawEndBand(scene, endedAt);
  // A miss ends the game as well, so the count tells the two apart. The words for a win spell out
  // craneGoal and must change with it.
  const isWon = slabsPlaced(game) === craneGoal;
  drawEndWords(scene, endedAt, isWon ? translate('Двенадцать из двенадцати!') : translate('Плита сорвалась'), 18);
}

function drawPraise(scene: GameScene, exactAt: number): void {
  const { ctx, theme, clock } = scene;
  const color = theme.isNight ? theme.lit : theme['accent-text'];
  ctx.save();
  // Full until 0.8 s, half at 0.9, nothing at 1. The caller stops at 1 s; beyond that the value
  // would be negative, and a canvas ignores such an alpha.
  ctx.globalAlpha = Math.min(1, (1 - (clock - exactAt)) / 0.2);
  drawStamped(scene, [gameWidth / 2, 40], { start: exactAt, seconds: 0.18, from: 1.4 }, () => {
    drawWords(scene, translate('Точно!'), [gameWidth / 2, 40], { size: 16, color, outline: skyColor(theme) });
  });
  ctx.restore();
}
