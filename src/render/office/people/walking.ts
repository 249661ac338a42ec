/*
 * Paints a person on their feet, in four facings. drawOfficeWalker derives the movement from
 * `phase`: its sine drives legs and arms, its cosine lifts the body, and a phase of exactly 0
 * means standing. Legs come first, so the torso covers their tops. Facing then decides the rest of
 * the order: from behind, the arms go under the torso; otherwise they lie over it and under the
 * head.
 */
import { lerp } from '../../../base/numbers.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { personColors } from '../kit/palettes.ts';
import type { Facing, Side, StaffLook } from '../kit/records.ts';
import { fillRect, fillRoundRect, strokeLine, tintColor } from '../kit/shapes.ts';
import {
  type Arm,
  bodyColor,
  bodyShade,
  cuts,
  drawCuff,
  drawHood,
  drawNeck,
  drawNeckline,
  drawSeam,
  drawSleeve,
  drawTorso,
  drawVestPanels,
  reflector,
} from './clothes.ts';
import { drawHead, drawHeadBack } from './head.ts';

// The origin is the ground between the feet.

type Ctx = CanvasRenderingContext2D;

/** Where a figure looks, across the picture and into it. */
const ways: Readonly<Record<Facing, readonly [x: number, y: number]>> = {
  up: [0, -1],
  down: [0, 1],
  left: [-1, 0],
  right: [1, 0],
};

const coffee = '#6b4a35';

/** `step`: how far this leg is ahead, from −1 to 1. */
function drawLeg(ctx: Ctx, look: StaffLook, side: Side, facing: Facing, hipY: number, step: number, stands: boolean) {
  const [wayX, wayY] = ways[facing];
  // From the side the hip goes along, so that legs pass each other and never cross.
  const place = wayX && !stands ? wayX * step : side;
  // Facing right with step 0.5, the foot is at 5.25 and the hip at 2.3. From front or back, feet
  // keep to 4.5 on their own side.
  const x = (wayX && !stands ? 10.5 : 4.5) * place;
  // A leg ahead comes nearer to the viewer when facing down, so its foot drops to −2.25; facing up
  // it rises to −5.75.
  const y = -4 + 1.75 * wayY * step;
  strokeLine(ctx, 4.6 * place, hipY, x, y, side < 0 ? look.pants : tintColor(look.pants, -0.2), 8.4);
  fillEllipse(ctx, x + 2 * wayX, -1.4 + 0.4 * (y + 4), 5, 2.6, look.shoe);
}

/** `talk` raises the hand, from 0 to 1. */
function drawArm(
  ctx: Ctx,
  look: StaffLook,
  side: Side,
  facing: Facing,
  shoulderY: number,
  swing: number,
  talk: number,
  cup: boolean,
) {
  const [wayX] = ways[facing];
  const [startX, startY] = [13.5 * side, shoulderY + 6];
  // A raised hand goes 22 out toward where the figure looks, or to its own side when seen from
  // front or back, where the swing moves no hand sideways.
  const x = lerp(17 * side + wayX * swing, 22 * (wayX || side), talk);
  const y = lerp(shoulderY + 40 - 0.2 * Math.abs(swing), shoulderY + 14, talk);
  // A raised hand bends the elbow.
  const elbowX = (startX + x) / 2 + 2 * side * talk;
  // With shoulderY −104 and talk 1, the middle is −94 and the elbow drops to −77, below the hand
  // at −90.
  const elbowY = (startY + y) / 2 + 17 * talk;
  const behind = facing === 'up';
  const sleeve = side < 0 ? (behind ? look.cloth : bodyColor(look)) : behind ? look.clothShade : bodyShade(look);
  const arm: Arm = [startX, startY, elbowX, elbowY, x, y];
  drawSleeve(ctx, arm, sleeve, 7);
  drawCuff(ctx, look, arm);
  fillEllipse(ctx, x, y + 2 - 3 * talk, 3.4, 3.2, look.skin);
  if (!cup) return;
  fillRoundRect(ctx, x - 3, y - 5, 6.5, 7, 1.5, personColors.mug);
  fillRect(ctx, x - 2.2, y - 4.4, 5, 1.6, coffee);
}

/** Somebody who walks or stands. The walk goes on with `phase`, in radians; `gesture` raises a hand while talking. */
export function drawOfficeWalker(
  ctx: Ctx,
  look: StaffLook,
  facing: Facing,
  phase: number,
  carrying: boolean,
  gesture = 0,
) {
  const stride = Math.sin(phase);
  // Highest at −105.2 when the legs pass each other, lowest at −104 at full stride, so the body
  // bobs twice a cycle.
  const y = -104 - 1.2 * Math.abs(Math.cos(phase));
  const [turn] = ways[facing];
  const behind = facing === 'up';
  const swing = (turn ? 6 : 2) * stride;
  const talker: Side = facing === 'left' ? -1 : 1;
  const arms = () => {
    // The cup belongs to this arm. From behind it is left out.
    drawArm(ctx, look, -1, facing, y, swing, talker < 0 ? gesture : 0, carrying && !behind);
    drawArm(ctx, look, 1, facing, y, -swing, talker > 0 ? gesture : 0, false);
  };
  ctx.save();
  ctx.lineCap = 'round';
  ctx.lineJoin = 'round';
  // At 0 the stride is 0 too, and from the side both legs would fall on one spot; the flag sets
  // them apart.
  drawLeg(ctx, look, -1, facing, y + 44, stride, phase === 0);
  drawLeg(ctx, look, 1, facing, y + 44, -stride, phase === 0);
  if (behind) arms();

  const [color, shade] = behind ? [look.cloth, look.clothShade] : [bodyColor(look), bodyShade(look)];
  drawTorso(ctx, cuts.walking, y, y + 46, color, shade);
  drawSeam(ctx, look, behind ? y + 6 : y, y + 46);
  if (look.top === 'vest') {
    // The open front exists from this side alone, while the bands below run round the back as
    // well.
    if (!behind) drawVestPanels(ctx, look, y, 13.5, y + 40, 15);
    fillRect(ctx, -14.5, y + 18, 29, 2.4, reflector);
    fillRect(ctx, -14.5, y + 28, 29, 2.4, reflector);
  }
  if (behind) drawHood(ctx, look, y);
  drawNeck(ctx, look, y);
  if (behind) {
    drawHeadBack(ctx, look, 0, y - 19, 1.42);
  } else {
    drawNeckline(ctx, look, y);
    arms();
    drawHead(ctx, look, 1.4 * turn, y - 19, 1.42, turn);
  }
  ctx.restore();
}
