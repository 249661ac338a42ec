import { shadeColor } from '../../../base/colors.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Point } from '../../common/canvas.ts';
import { equipmentColors } from '../../common/equipment-colors.ts';
import { type WalkPhase, walkCycle } from '../../common/motion.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { drawAround, drawStrokes, fillBlock, fillRounds, type Stroke } from '../kit/figures/strokes.ts';
import { growBounds, isoPoint } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';

/** Radians of stride for a unit of the ground. */
const strides = 140;

/**
 * Somebody who walks to and fro: distance in units of the ground, speed in the same a second, rests in seconds; `phase`
 * (0 to 1) keeps people out of step. Where there is no room to walk, he stands.
 */
export function shuttleCycle(
  { mapClock, reducedMotion }: CityMapScene,
  distance: number,
  speed: number,
  wait: number,
  phase: number,
): Pick<WalkPhase, 'k' | 'step' | 'walk'> {
  const { k, walk, dir } = walkCycle(mapClock, reducedMotion || distance <= 0, { distance, speed, wait, phase });
  const way = dir > 0 ? k : 1 - k;
  return { k, walk, step: walk ? way * distance * strides : 0 };
}

const orange = '#f08a24';
/** The third is the foreman's. */
const helmetColors = [orange, '#f2c230', equipmentColors.paint[0], orange];

const legs: Pair = ['#3a4656', '#2c3646'];
const boots: Pair = [townColors.tyre, '#1a1d20'];
const heads: Pair = ['#eab98e', '#c8a888'];
const vest: Pair = ['#e8762a', '#b0602a'];
const foremanVest: Pair = ['#d8e04a', '#9aa53a'];
const shirt: Pair = ['#5a6a80', '#465366'];
/** Of the foreman; of everybody the sleeves. */
const darkShirt: Pair = ['#4a5a70', '#3a4657'];
const bands: Pair = ['#f6f2dc', '#c8c4ae'];
const plank: Pair = [equipmentColors.board[0], '#8a7048'];
const bucket: Pair = equipmentColors.darkSteel;
const hammer = '#4d5860';

/** What decides the looks of a worker: hat and vest, what is carried while walking, who hammers while standing. */
const isForeman = (id: number) => id % 4 === 2;
const toolOf = (id: number) => (id >> 2) % 3;
const hammers = (id: number) => (id & 16) !== 0;

type Ctx = CanvasRenderingContext2D;

function fillHelmet(ctx: Ctx, x: number, y: number, color: string) {
  ctx.beginPath();
  ctx.arc(x, y, 1.6, Math.PI, 2 * Math.PI);
  ctx.fillStyle = color;
  ctx.fill();
}

/** Somebody far away: a vest and a helmet. There are dozens in every frame, so nothing is turned or put back. */
function drawSimpleWorker(
  { ctx, byNight, dark, zoomDetail }: CityMapScene,
  { x, y }: Point,
  swing: number,
  id: number,
) {
  if (zoomDetail) fillRounds(ctx, [[x, y, 2.2, 0.9]], byNight(townColors.shadow));
  const steps: Stroke[] = [
    [x - 0.6, y - 3.4, x - 0.6 + swing, y],
    [x + 0.6, y - 3.4, x + 0.6 - swing, y],
  ];
  drawStrokes(ctx, steps, byNight(legs), 1.1);
  fillBlock(ctx, x - 1.4, y - 7.3, 2.8, 4, byNight(vest));
  fillRounds(ctx, [[x, y - 8.5, 1.35]], byNight(heads));
  const helmet = cycle(helmetColors, id);
  fillHelmet(ctx, x, y - 8.9, dark ? shadeColor(helmet, 0.8) : helmet);
}

function drawFullWorker(scene: CityMapScene, ctx: Ctx, swing: number, walking: boolean, id: number) {
  const { byNight, dark, mapClock, reducedMotion } = scene;
  const foreman = isForeman(id);
  const tool = walking ? toolOf(id) : 0;
  const isHammering = !walking && hammers(id) && !reducedMotion;
  const lift = isHammering ? Math.max(0, Math.sin(mapClock / 170 + id)) : 0;
  const spread = walking ? 0 : 0.25;

  fillRounds(ctx, [[0, 0, 2.2, 0.9]], 'rgba(0,0,0,0.16)');
  const steps: Stroke[] = [
    [-0.55, -3.6, -0.55 - spread + swing, 0],
    [0.55, -3.6, 0.55 + spread - swing, 0],
  ];
  drawStrokes(ctx, steps, byNight(legs), 1.1);
  ctx.fillStyle = byNight(boots);
  ctx.fillRect(-1.3 + swing, -0.6, 1.1, 0.7);
  ctx.fillRect(0.2 - swing, -0.6, 1.1, 0.7);

  const hand = { x: 1.9 + 0.6 * swing + 0.8 * lift, y: -4.2 - 3.4 * lift };
  const arms: Stroke[] = [
    [-1.35, -7, -1.8 - 0.6 * swing, tool === 1 ? -8.2 : -4.2],
    [1.35, -7, hand.x, hand.y],
  ];
  drawStrokes(ctx, arms, byNight(darkShirt), 0.9);
  fillBlock(ctx, -1.45, -7.5, 2.9, 4.1, byNight(foreman ? darkShirt : shirt));
  fillBlock(ctx, -1.45, -7.4, 2.9, 3.6, byNight(foreman ? foremanVest : vest));
  fillBlock(ctx, -1.45, -5.6, 2.9, 0.5, byNight(bands));

  fillRounds(ctx, [[0, -8.6, 1.35]], byNight(heads));
  const helmet = dark ? shadeColor(cycle(helmetColors, id), 0.82) : cycle(helmetColors, id);
  fillHelmet(ctx, 0, -9, helmet);
  fillBlock(ctx, -2, -9.1, 4, 0.55, helmet);

  if (isHammering) fillBlock(ctx, hand.x - 0.3, hand.y - 1.6, 0.6, 1.8, hammer);
  if (tool === 1) drawStrokes(ctx, [[-4.4, -8.9, 3.8, -7.6]], byNight(plank), 1);
  if (tool === 2) fillBlock(ctx, 1.4 + 0.6 * swing, -4.4, 1.6, 1.7, byNight(bucket));
}

/** A worker on the ground or on a deck at height `z`. The number decides looks and tools. */
export function drawMapWorker(scene: CityMapScene, x: number, y: number, z = 0, step = 0, walking = false, id = 0) {
  const swing = walking ? 1.1 * Math.sin(step) : 0;
  const feet = isoPoint(scene, x, y, z);
  if (scene.zoomFineDetail) {
    drawAround(scene, feet, [-5, -11, 4.5, 1.5], (ctx) => drawFullWorker(scene, ctx, swing, walking, id));
    return;
  }
  growBounds(scene, feet.x - 3, feet.y - 11, feet.x + 3, feet.y + 1);
  drawSimpleWorker(scene, feet, swing, id);
}

/** Where somebody goes to and fro: from a place on the ground along an axis, so many units far. */
interface Beat {
  x: number;
  y: number;
  /** Height in pixels. */
  z?: number;
  axis?: 'x' | 'y';
  distance: number;
  /** Units of the ground a second. */
  speed: number;
  /** Seconds of rest at either end. */
  wait: number;
  phase: number;
  id: number;
}

/** Draws him on his way, and returns the place on the ground. */
export function drawShuttlingWorker(scene: CityMapScene, beat: Beat): Point {
  const { x, y, z, axis = 'x', distance, speed, wait, phase, id } = beat;
  const { k, step, walk } = shuttleCycle(scene, distance, speed, wait, phase);
  const place = axis === 'x' ? { x: x + k * distance, y } : { x, y: y + k * distance };
  drawMapWorker(scene, place.x, place.y, z, step, walk, id);
  return place;
}
