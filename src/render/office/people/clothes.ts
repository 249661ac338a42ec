import { lerp } from '../../../base/numbers.ts';
import { fillEllipse } from '../../common/canvas.ts';
import type { Clothing, StaffLook } from '../kit/records.ts';
import { fillPath, fillRect, fillRoundRect, strokeLine, strokePolyline, tintColor } from '../kit/shapes.ts';

type Ctx = CanvasRenderingContext2D;

export type Arm = [shoulderX: number, shoulderY: number, elbowX: number, elbowY: number, handX: number, handY: number];

export const reflector = '#eef1ee';

/** From the front a vest shows the shirt: on the body, the sleeves, and their side away from the light. */
export const bodyColor = ({ top, inner, cloth }: StaffLook) => (top === 'vest' ? inner : cloth);
export const bodyShade = ({ top, inner, clothShade }: StaffLook) =>
  top === 'vest' ? tintColor(inner, -0.18) : clothShade;

/** Half widths of a body at the shoulders and at the hem, and where its shaded side begins. */
interface Cut {
  width: number;
  hem: number;
  shadeHem: number;
  shadeTop: number;
  shadeDrop: number;
}

export const cuts = {
  seated: { width: 15.5, hem: 14.5, shadeHem: 8, shadeTop: 10, shadeDrop: 3 },
  seatedBack: { width: 15.5, hem: 14, shadeHem: 7, shadeTop: 9.5, shadeDrop: 2 },
  walking: { width: 15, hem: 13.5, shadeHem: 7, shadeTop: 9.5, shadeDrop: 2 },
} satisfies Record<string, Cut>;

/** From round shoulders at `y` down to the hem. */
export function drawTorso(ctx: Ctx, cut: Cut, y: number, hemY: number, color: string, shade: string) {
  const { width, hem, shadeHem, shadeTop, shadeDrop } = cut;
  ctx.beginPath();
  ctx.moveTo(-hem, hemY);
  ctx.lineTo(-width, y + 9);
  ctx.bezierCurveTo(-width, y + 3, -12.5, y - 0.6, -8, y - 1);
  ctx.lineTo(8, y - 1);
  ctx.bezierCurveTo(12.5, y - 0.6, width, y + 3, width, y + 9);
  ctx.lineTo(hem, hemY);
  ctx.fillStyle = color;
  ctx.fill();

  ctx.beginPath();
  ctx.moveTo(shadeHem, hemY);
  ctx.lineTo(shadeTop, y + shadeDrop);
  ctx.bezierCurveTo(13, y + shadeDrop - 1, width, y + 4, width, y + 9);
  ctx.lineTo(hem, hemY);
  ctx.fillStyle = shade;
  ctx.fill();
}

/** From a hand toward the elbow, so far. */
function upTheArm([, , elbowX, elbowY, handX, handY]: Arm, distance: number): [x: number, y: number] {
  const share = distance / (Math.hypot(elbowX - handX, elbowY - handY) || 1);
  return [lerp(handX, elbowX, share), lerp(handY, elbowY, share)];
}

/** From the shoulder over the elbow to where the hand begins. */
export const drawSleeve = (ctx: Ctx, arm: Arm, color: string, width: number) =>
  strokePolyline(ctx, [...arm.slice(0, 4), ...upTheArm(arm, 2.2)], color, width);

/** The end of a shirt's sleeve shows before the hand. */
export function drawCuff(ctx: Ctx, look: StaffLook, arm: Arm) {
  if (look.top !== 'suit' && look.top !== 'shirt') return;
  ctx.lineCap = 'butt';
  strokeLine(ctx, ...upTheArm(arm, 4), ...upTheArm(arm, 2.2), look.inner, 6);
  ctx.lineCap = 'round';
}

/** The open halves of a vest, over the shirt; `top` is where the outer edge ends at the shoulder. */
export function drawVestPanels(ctx: Ctx, look: StaffLook, y: number, hem: number, hemY: number, top: number) {
  for (const side of [-1, 1] as const) {
    ctx.beginPath();
    ctx.moveTo(side * hem, hemY);
    ctx.lineTo(side * top, y + 8);
    ctx.bezierCurveTo(side * 14, y + 2, side * 9, y - 1, side * 5, y - 1);
    ctx.lineTo(side * 2, hemY);
    ctx.fillStyle = side < 0 ? look.cloth : look.clothShade;
    ctx.fill();
  }
}

/** A jacket's zip; from behind its seam. */
export function drawSeam(ctx: Ctx, look: StaffLook, fromY: number, hemY: number) {
  if (look.top === 'jacket') fillRect(ctx, -0.4, fromY, 0.8, hemY - fromY, look.clothShade);
}

export function drawHood(ctx: Ctx, look: StaffLook, y: number) {
  if (look.top !== 'hoodie') return;
  fillEllipse(ctx, 0, y + 3, 8, 5.5, look.clothShade);
  fillEllipse(ctx, 0, y + 2, 6, 3.6, tintColor(look.cloth, -0.32));
}

// Around the middle of the neck, at the shoulder line.
const shirtFront = 'M-5,-1 L0,12 L5,-1 Z';
const tie = 'M-1.2,1 L1.2,1 L1.8,10 L0,12.5 L-1.8,10 Z';
const lapels = 'M-5,-1 L-1.4,11 L-7.5,3 Z M5,-1 L1.4,11 L7.5,3 Z';
const collar = 'M-4.6,-1.2 L0,4 L-2,6 L-6.4,1 Z M4.6,-1.2 L0,4 L2,6 L6.4,1 Z';
const smallCollar = 'M-4,-0.6 L0,3 L-2.6,4 Z M4,-0.6 L0,3 L2.6,4 Z';
const openCollar = 'M-4.8,-1 L0,6 L4.8,-1 Z';

type Neckline = (ctx: Ctx, look: StaffLook) => void;

const roundNeck: Neckline = (ctx, look) => fillEllipse(ctx, 0, -0.3, 5, 2, bodyShade(look));

const necklines: Readonly<Record<Clothing, Neckline>> = {
  suit(ctx, look) {
    fillPath(ctx, shirtFront, look.inner);
    fillPath(ctx, tie, look.tie);
    fillPath(ctx, lapels, look.clothShade);
  },
  shirt(ctx, look) {
    fillPath(ctx, collar, look.clothLight);
    fillRect(ctx, -0.5, 5, 1, 14, look.clothShade);
  },
  sweater(ctx, look) {
    fillEllipse(ctx, 0, 0, 6, 2.6, look.clothShade);
    fillPath(ctx, smallCollar, look.inner);
  },
  hoodie(ctx, look) {
    fillEllipse(ctx, 0, -0.5, 8.5, 3.4, look.clothShade);
    strokeLine(ctx, -2.2, 1.5, -2.6, 9, look.inner, 0.9);
    strokeLine(ctx, 2.2, 1.5, 2.6, 9, look.inner, 0.9);
  },
  polo(ctx, look) {
    roundNeck(ctx, look);
    fillPath(ctx, smallCollar, look.inner);
    fillRect(ctx, -0.5, 3, 1, 6, look.clothShade);
  },
  vest(ctx, look) {
    roundNeck(ctx, look);
    fillPath(ctx, openCollar, look.inner);
  },
  jacket: roundNeck,
  tee: roundNeck,
};

export const drawNeck = (ctx: Ctx, { skinShade }: StaffLook, y: number) =>
  fillRoundRect(ctx, -3.8, y - 6, 7.6, 7, 2, skinShade);

export function drawNeckline(ctx: Ctx, look: StaffLook, y: number) {
  ctx.save();
  ctx.translate(0, y);
  necklines[look.top](ctx, look);
  ctx.restore();
}
