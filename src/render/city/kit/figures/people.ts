/*
 * Paints people on foot and on bicycles, in pixels around the point where they stand. `drawWalker`
 * turns a phase into a swing between -1 and 1 and chooses between a plain and a detailed figure by
 * zoom. `pushWalker` queues such a figure by depth, and `crowd` does so for several places on a
 * block. The parts are painted from back to front, so coats cover the roots of arms and legs, and
 * hair covers the top of the head.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { cycle } from '../../../../base/lookup.ts';
import { roundHalfUp } from '../../../../base/numbers.ts';
import type { Pair } from '../../../common/theme.ts';
import { hairColors, skinTones, townColors, trouserColors } from '../../../common/town-colors.ts';
import type { Block, Place } from '../blocks.ts';
import { pushItem } from '../draw-list.ts';
import { isoPoint } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { addRound, drawAround, drawStrokes, fillBlock, fillRounds, fillShapes, type Stroke } from './strokes.ts';

/** Somebody far away: a coat and a head. */
function drawSimpleWalker({ byNight }: CityMapScene, ctx: CanvasRenderingContext2D, color: string, swing: number) {
  // A full swing in either direction lifts the figure by 1.2. The head then reaches -8.6 - 1.2 -
  // 1.7 = -11.5, exactly the top of the box that `drawWalker` reports.
  const bob = Math.abs(swing) * 1.2;
  fillRounds(ctx, [[0, 0, 2.4, 1]], byNight(townColors.shadow));
  fillBlock(ctx, -1.4, -7 - bob, 2.8, 5, color);
  fillRounds(ctx, [[0, -8.6 - bob, 1.7]], byNight(townColors.face));
}

/** Hair or a helmet: the upper part of a head. */
function fillCap(ctx: CanvasRenderingContext2D, y: number, radius: number, color: string) {
  ctx.beginPath();
  // Angles run clockwise because y points down, so this arc passes over the top. It stops just
  // short of a half circle on both sides, and filling closes it with a straight edge.
  ctx.arc(0, y, radius, 1.02 * Math.PI, 1.98 * Math.PI);
  ctx.fillStyle = color;
  ctx.fill();
}

function drawFullWalker(
  { byNight, dark }: CityMapScene,
  ctx: CanvasRenderingContext2D,
  color: string,
  swing: number,
  variant: number,
) {
  const [stride, up] = [1.3 * swing, -0.4 * Math.abs(swing)];
  // The remainders and the shift make the looks change at different rates: variants 2 and 3 share
  // their hair but not the index of their skin or trousers, and one variant in five wears a skirt.
  const wearsSkirt = variant % 5 === 1;
  const skin = cycle(skinTones, variant);
  const trousers = cycle(trouserColors, variant);
  const hair = cycle(hairColors, variant >> 1);

  fillRounds(ctx, [[0, 0, 2.3, 0.95]], byNight(townColors.shadow));
  // The feet pass each other: at swing 1 the left one goes from -0.55 to 0.75 and the right one
  // from 0.55 to -0.75.
  const legs: Stroke[] = [
    [-0.55, up - 3.6, -0.55 + stride, 0],
    [0.55, up - 3.6, 0.55 - stride, 0],
  ];
  if (wearsSkirt) drawStrokes(ctx, legs, skin, 0.7);
  else drawStrokes(ctx, legs, dark ? shadeColor(trousers, 0.8) : trousers, 1.05);

  // Against the legs.
  const arms: Stroke[] = [
    [-1.35, up - 7.1, -1.7 - 0.7 * stride, up - 4.2],
    [1.35, up - 7.1, 1.7 + 0.7 * stride, up - 4.2],
  ];
  drawStrokes(ctx, arms, shadeColor(color, 0.8), 0.85);

  if (wearsSkirt) {
    fillShapes(ctx, [[-1.3, up - 7.6, 1.3, up - 7.6, 2, up - 2.8, -2, up - 2.8]], color);
    // Long hair behind the neck. It has to come after the dress, to lie over the shoulders, and
    // before the head, which leaves only its sides and lower end showing.
    fillBlock(ctx, -1.6, up - 9.4, 3.2, 2.6, hair);
  } else fillBlock(ctx, -1.4, up - 7.6, 2.8, 4.2, color);

  fillRounds(ctx, [[0, up - 8.9, 1.45]], dark ? shadeColor(skin, 0.85) : skin);
  fillCap(ctx, up - 9.1, 1.5, hair);
}

/** Steps with the phase, in radians; the variant decides looks. */
export function drawWalker(scene: CityMapScene, x: number, y: number, color: string, phase: number, variant = 0) {
  const swing = scene.reducedMotion ? 0 : Math.sin(phase);
  drawAround(scene, isoPoint(scene, x, y), [-3, -11.5, 3, 1.5], (ctx) => {
    if (scene.zoomFineDetail) drawFullWalker(scene, ctx, color, swing, variant);
    else drawSimpleWalker(scene, ctx, color, swing);
  });
}

const bicycle: Pair = ['#3b4248', '#aab3ba'];
const cyclingTrousers: Pair = ['#34404e', '#2a333e'];

export function drawCyclist(scene: CityMapScene, x: number, y: number, alongX: boolean, color: string, phase: number) {
  const { byNight } = scene;
  const turn = scene.reducedMotion ? 0 : phase;
  const bob = 0.4 * Math.sin(turn);
  // From the middle to the hub of the front wheel, along the street.
  const [hubX, hubY] = [(alongX ? 48 : -48) * 0.06, 24 * 0.06];
  drawAround(scene, isoPoint(scene, x, y), [-4.9, -12.5, 4.9, 2], (ctx) => {
    fillRounds(ctx, [[0, 0, 3.2, 1.1]], byNight(townColors.shadow));
    ctx.beginPath();
    addRound(ctx, [-hubX, -hubY - 1.6, 1.6]);
    addRound(ctx, [hubX, hubY - 1.6, 1.6]);
    ctx.moveTo(-hubX, -hubY - 1.6);
    ctx.lineTo(0, -4);
    ctx.lineTo(hubX, hubY - 1.6);
    ctx.strokeStyle = byNight(bicycle);
    ctx.lineWidth = 0.8;
    ctx.stroke();
    if (scene.zoomFineDetail) {
      // The feet sit at opposite ends of a flattened circle, so one is up while the other is down.
      // The hips bob with the same turn.
      const [pedalX, pedalY] = [0.9 * Math.cos(turn), 0.6 * Math.sin(turn)];
      const legs: Stroke[] = [
        [-0.5, -4.6 + bob, pedalX, -1.3 + pedalY],
        [0.5, -4.6 + bob, -pedalX, -1.3 - pedalY],
      ];
      drawStrokes(ctx, legs, byNight(cyclingTrousers), 1.05);
    }
    fillBlock(ctx, -1.3, -9 + bob, 2.6, 4.6, color);
    fillRounds(ctx, [[0, -10.4 + bob, 1.6]], byNight(townColors.face));
    if (scene.zoomFineDetail) fillCap(ctx, -10.6 + bob, 1.65, shadeColor(color, 0.7));
  });
}

/** Somebody who keeps the pose of the moment in which the still picture was painted. */
export function pushWalker(scene: CityMapScene, x: number, y: number, color: string, phase: number) {
  pushItem(scene, x + y, () => {
    // Read when the item is painted, not when it is queued. The item is not marked as moving, so
    // the pose then stays.
    const step = scene.reducedMotion ? 0 : scene.mapClock / 400 + phase;
    // The looks come from the place, so the same spot shows the same person after each repaint. At
    // (2.5, 3.2) the sum 131.9 rounds to 132, and its lowest six bits give variant 4.
    drawWalker(scene, x, y, color, step, roundHalfUp(31 * x + 17 * y) & 63);
  });
}

/** Several people on a block, each out of step with the others. */
export function crowd(
  scene: CityMapScene,
  block: Block,
  count: number,
  placeOf: (i: number) => Place,
  colorOf: (i: number) => string,
) {
  for (let i = 0; i < count; i++) {
    const [a, b] = placeOf(i);
    // The index serves as the phase in radians, which sets neighbours apart: the sines of 0, 1 and
    // 2 are 0, 0.84 and 0.91.
    pushWalker(scene, block.x + a, block.y + b, colorOf(i), i);
  }
}
