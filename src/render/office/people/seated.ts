/*
 * Paints a sitting person on a canvas, from the front or from behind. Both drawing functions turn
 * bob and pose into a shift of the shoulders, which torso, neck and head follow, and then paint
 * from the farthest part to the nearest. An arm starts at rest and is blended by `amp` toward the
 * reach its pose has in a table. Arms that pass over the head are what complicates the order: the
 * front view paints them twice, the back view puts them off until the head is done.
 */
import { lerp } from '../../../base/numbers.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, personColors } from '../kit/palettes.ts';
import type { Activity, SeatedOptions, Side, StaffLook } from '../kit/records.ts';
import { fillRect, fillRoundRect, obliqueY, strokeEllipse, tintColor } from '../kit/shapes.ts';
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

// The origin is the seat. Shoulders lie 90 above it, the head 19 above them.

type Ctx = CanvasRenderingContext2D;

/**
 * Has the order of the last four slots of an Arm. The shoulder is left out because no pose moves
 * it by itself.
 */
type Reach = [elbowX: number, elbowY: number, handX: number, handY: number];

/**
 * Canvas y grows downward, so what is higher has the smaller number.
 */
const shoulderHeight = -90;
const headHeight = -109;
const headScale = 1.42;
/** Where the desk hides the rest of somebody behind it, and the chair of somebody before it. */
const deskEdge = obliqueY(25, 76);
const chairEdge = -36;
/** From here on a hand holds what it has taken. */
const grasp = 0.3;

/** Poses of one arm; the other goes on resting. */
const poseSide: Partial<Record<Activity, Side>> = { phone: -1, yawn: 1, mug: 1 };

/**
 * `y` is the shoulder height with bob and pose already in it. Hands that go to the head have
 * heights counted from the seat instead, and `lift` takes them along when the body rises. A pose
 * without an entry leaves the arms at rest.
 */
const frontReach: Partial<Record<Activity, (side: Side, y: number, lift: number, mugR: number) => Reach>> = {
  up: (side, y) => [22 * side, y - 16, 8 * side, y - 42],
  lean: (side, y, lift) => [25 * side, y - 10, 6 * side, -116 - lift],
  phone: (_, y, lift) => [-20, y + 10, -11.5, -105 - lift],
  yawn: (_, y, lift) => [17, y + 16, 8, -95 - lift],
  // `mugR` carries the mug from desk to mouth: 0 puts the hand at (10, −58), 0.5 at (7.5, −77) and
  // 1 at (5, −96).
  mug: (_, y, _lift, mugR) => [18, y + 22 - 6 * mugR, lerp(10, 5, mugR), lerp(-58, -96, mugR)],
};

/**
 * Seen from behind, a yawn and a sip share one reach, and no mug is drawn.
 */
const toTheMouth = (_: Side, y: number): Reach => [19, y + 10, 13, y - 4];
const backReach: Partial<Record<Activity, (side: Side, y: number) => Reach>> = {
  up: (side, y) => [19 * side, y - 14, 9 * side, y - 40],
  lean: (side, y) => [24 * side, y - 8, 5 * side, -112],
  phone: (_, y) => [-20, y + 8, -12, -108],
  yawn: toTheMouth,
  mug: toTheMouth,
};

/**
 * A pose that names no side falls back to the side asked about, so both arms join in.
 */
const takesPart = (side: Side, pose: Activity) => (poseSide[pose] ?? side) === side;

/** The shoulder stays, elbow and hand go the share `amp` of their way. */
function reachFor(base: Arm, reach: Reach, amp: number): Arm {
  // In 'up' with amp 0.5 and no bob or typing, y is −91, and the right hand goes halfway from
  // (6.5, −45) to (8, −133), to (7.25, −89).
  const [shoulderX, shoulderY, elbowX, elbowY, handX, handY] = base;
  return [
    shoulderX,
    shoulderY,
    lerp(elbowX, reach[0], amp),
    lerp(elbowY, reach[1], amp),
    lerp(handX, reach[2], amp),
    lerp(handY, reach[3], amp),
  ];
}

/** Where an arm seen from the front is, on its way from rest into a pose. */
export function armTarget(
  side: Side,
  pose: Activity,
  amp: number,
  shoulderY: number,
  lift: number,
  mugR: number,
  base: Arm,
): Arm {
  const reach = frontReach[pose];
  // Returns `base` itself, not a copy, when this arm has no part in the pose.
  if (!reach || amp <= 0 || !takesPart(side, pose)) return base;
  return reachFor(base, reach(side, shoulderY, lift, mugR), amp);
}

/** Whether an arm passes in front of the face. */
const armInFront = (pose: Activity, side: Side): boolean => poseSide[pose] === side;

function drawMug(ctx: Ctx, x: number, y: number) {
  fillRoundRect(ctx, x - 1, y - 4.5, 6.5, 8, 1.5, personColors.mug);
  fillRect(ctx, x - 1, y - 1.5, 6.5, 2, interior.signal);
  strokeEllipse(ctx, x + 6.5, y, 2, 2, personColors.mug, 1.4, -1.2, 1.2);
}

function drawArm(ctx: Ctx, look: StaffLook, side: Side, arm: Arm, pose: Activity, amp: number) {
  // The last two slots are the hand, which mug and phone are placed by.
  const [, , , , x, y] = arm;
  drawSleeve(ctx, arm, side < 0 ? bodyColor(look) : bodyShade(look), 7.4);
  drawCuff(ctx, look, arm);
  fillEllipse(ctx, x, y + 0.6, 3.6, 2.9, look.skin);
  // At 0.3 or less the hand is still empty, so the object appears on the way and not at rest.
  if (amp <= grasp || !armInFront(pose, side)) return;
  if (pose === 'mug') drawMug(ctx, x, y);
  if (pose === 'phone') fillRoundRect(ctx, x - 1.5, y - 7, 4, 10, 1.2, personColors.phone);
}

/** Somebody on the far side of a desk, from the front. */
export function drawSeatedWorker(ctx: Ctx, look: StaffLook, options: SeatedOptions) {
  const { turn, typeL, typeR, bob, edgeY = deskEdge, blink = false, detail = true } = options;
  const { pose = 'work', amp = 0, mugR = 0 } = options;
  const lift = pose === 'lean' ? 3 * amp : 0;
  const rise = pose === 'up' ? 2 * amp : 0;
  // Negative is up. Leaning at amp 1 without bob gives −3: shoulders at −93, head at −109 − 3.9 =
  // −112.9.
  const shift = bob - lift - rise;
  const y = shoulderHeight + shift;
  ctx.save();
  ctx.lineCap = 'round';
  ctx.lineJoin = 'round';

  drawTorso(ctx, cuts.seated, y, edgeY, bodyColor(look), bodyShade(look));
  drawSeam(ctx, look, y, edgeY);
  if (look.top === 'vest') {
    drawVestPanels(ctx, look, y, 14.6, edgeY, 15.2);
    fillRect(ctx, -15, y + 16, 12.5, 2.2, reflector);
    fillRect(ctx, 2.5, y + 16, 12.5, 2.2, reflector);
  }
  drawNeck(ctx, look, y);
  drawNeckline(ctx, look, y);

  // A resting hand is counted from the seat and not from `y`, so it stays at the keyboard while
  // the shoulders bob. typeL and typeR move the hands alone.
  const left = armTarget(-1, pose, amp, y, lift, mugR, [-13, y + 5, -17.5, y + 27, -8.5, -45 + typeL]);
  const right = armTarget(1, pose, amp, y, lift, mugR, [13, y + 5, 17.5, y + 27, 6.5, -45 + typeR]);
  drawArm(ctx, look, -1, left, pose, amp);
  drawArm(ctx, look, 1, right, pose, amp);
  const eyesShut = blink || (pose === 'yawn' && amp > 0.55) || (pose === 'up' && amp > 0.7);
  const mouthOpen = pose === 'yawn' ? amp : 0;
  drawHead(ctx, look, 1.2 * turn, headHeight + 1.3 * shift, headScale, turn, eyesShut, detail, mouthOpen);
  // The arm was already painted under the head; the same arm again now covers the face. Leaning
  // names no side in poseSide, so those hands stay behind the head.
  if (amp > 0 && armInFront(pose, -1)) drawArm(ctx, look, -1, left, pose, amp);
  if (amp > 0 && armInFront(pose, 1)) drawArm(ctx, look, 1, right, pose, amp);
  ctx.restore();
}

/** Whether an arm seen from behind passes over the head. */
const armOverHead = (pose: Activity, side: Side) => pose === 'lean' || (pose === 'phone' && side < 0);

function drawBackArm(ctx: Ctx, look: StaffLook, side: Side, y: number, typing: number, pose: Activity, amp: number) {
  // The hands rest before the body, and the torso is painted over this arm later. Typing therefore
  // shows as a small movement of the elbow.
  const base: Arm = [13 * side, y + 5, 18 * side, y + 24 + 0.6 * typing, 11 * side, y + 18];
  const reach = amp > 0 && takesPart(side, pose) ? backReach[pose] : undefined;
  const arm = reach ? reachFor(base, reach(side, y), amp) : base;
  drawSleeve(ctx, arm, side < 0 ? backColor(look) : backShade(look), 7.2);
  // Other poses end with the sleeve, without cuff or hand.
  if (amp <= grasp || !(pose === 'up' || armOverHead(pose, side))) return;
  drawCuff(ctx, look, arm);
  // Hands behind the head are folded; apart they would look like eyes.
  const fold = pose === 'lean' ? 1.8 * amp : 0;
  // At full lean the hands move from 5 to 3.2 off the middle and widen to 5.2, so they overlap
  // into one shape.
  fillEllipse(ctx, arm[4] - side * fold, arm[5], 3.4 + fold, 3, look.skinShade);
}

const backColor = ({ top, cloth }: StaffLook) => (top === 'vest' ? cloth : tintColor(cloth, -0.05));
const backShade = ({ top, cloth, clothShade }: StaffLook) => (top === 'vest' ? tintColor(cloth, -0.2) : clothShade);

/** Somebody on the near side of a desk, from behind. */
export function drawSeatedWorkerBack(ctx: Ctx, look: StaffLook, options: SeatedOptions) {
  const { turn, typeL, typeR, bob, pose = 'work', amp = 0 } = options;
  const shift = bob - (pose === 'up' ? 2 * amp : 0);
  const y = shoulderHeight + shift;
  // Unlike in the front view, such an arm is painted once, after the head. With amp 0 it takes its
  // usual place before the torso.
  const leftLater = amp > 0 && armOverHead(pose, -1);
  const rightLater = amp > 0 && armOverHead(pose, 1);
  ctx.save();
  ctx.lineCap = 'round';
  ctx.lineJoin = 'round';
  if (!leftLater) drawBackArm(ctx, look, -1, y, typeL, pose, amp);
  if (!rightLater) drawBackArm(ctx, look, 1, y, typeR, pose, amp);

  drawTorso(ctx, cuts.seatedBack, y, chairEdge, backColor(look), backShade(look));
  if (look.top === 'vest') {
    fillRect(ctx, -15, y + 14, 30, 2.4, reflector);
    fillRect(ctx, -15, y + 22, 30, 2.4, reflector);
  }
  drawHood(ctx, look, y);
  drawSeam(ctx, look, y + 6, -40);
  drawNeck(ctx, look, y);

  // Leaning raises the head alone here; the shoulders stay where they are.
  const headY = headHeight + 1.3 * shift - (pose === 'lean' ? 2 * amp : 0);
  drawHeadBack(ctx, look, -0.8 * turn, headY, headScale, turn);
  if (leftLater) drawBackArm(ctx, look, -1, y, typeL, pose, amp);
  if (rightLater) drawBackArm(ctx, look, 1, y, typeR, pose, amp);
  ctx.restore();
}
