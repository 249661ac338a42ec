/*
 * Draws a head from the front or from behind, in layers where the later ones cover the earlier.
 * Both ways move and scale the context first, so the numbers here are measured from the head's own
 * origin. A turn is suggested by shifting the pieces by different amounts over an outline that
 * stays. Colours come from the person's look, the larger shapes from the hair module.
 */
import { fillEllipse } from '../../common/canvas.ts';
import { interior, personColors, skinTones } from '../kit/palettes.ts';
import type { StaffLook } from '../kit/records.ts';
import { cachedPath, fillPath, fillRect, fullTurn, strokeLine, tintColor } from '../kit/shapes.ts';
import { beardShapes, faceOutline, faceShade, hairHighlight, hairShapes } from './hair.ts';

type Ctx = CanvasRenderingContext2D;

/**
 * Middles of the eyes, used for the open eyes and the glasses alike, so that the lenses sit around
 * them.
 */
const eyes = [-3.7, 3.7] as const;
const eyeColor = '#2b211b';
const cheek = 'rgba(208,96,74,0.22)';

/** Faint pieces, as a share of what the whole figure has: walkers fade in and out. */
export const faint = { shade: 0.6, gleam: 0.28, gleamBehind: 0.25, stubble: 0.35 } as const;

/**
 * Takes a share of the present opacity and puts it back after: a walker faded to 0.5 gets shade of
 * 0.6 at 0.3.
 */
function fillFaintly(ctx: Ctx, outline: string, color: string, share: number) {
  const opacity = ctx.globalAlpha;
  ctx.globalAlpha = opacity * share;
  fillPath(ctx, outline, color);
  ctx.globalAlpha = opacity;
}

/**
 * The last two tones of the palette, so this depends on the order of that list.
 */
const darkSkins = new Set<string>(skinTones.slice(-2));

// A smile and glasses that are seen on every skin.
export const smileColor = ({ skin }: StaffLook) =>
  darkSkins.has(skin) ? tintColor(personColors.smile, -0.6) : personColors.smile;
export const glassesColor = ({ skin }: StaffLook) => (darkSkins.has(skin) ? interior.brass : personColors.glasses);

function drawEars(ctx: Ctx, look: StaffLook, x: number, y: number, shift: number) {
  fillEllipse(ctx, -x + shift, y, 2.3, 2.8, look.skinShade);
  fillEllipse(ctx, x + shift, y, 2.3, 2.8, look.skinShade);
}

function drawBeard(ctx: Ctx, look: StaffLook, shift: number) {
  if (!look.beard) return;
  ctx.save();
  // Stubble is seen through, so it must not reach over the chin.
  if (look.beard === 'stubble') ctx.clip(cachedPath(faceOutline));
  // Moved after the clip is set, so the stubble shifts with the face while its limit stays at the
  // steady outline.
  ctx.translate(shift, 0);
  fillFaintly(ctx, beardShapes[look.beard], look.hairShade, look.beard === 'stubble' ? faint.stubble : 1);
  ctx.restore();
}

function drawEyes(ctx: Ctx, look: StaffLook, shift: number, shut: boolean) {
  if (shut) {
    fillRect(ctx, -5 + shift, 1.2, 2.6, 0.8, '#3a2a22');
    fillRect(ctx, 2.4 + shift, 1.2, 2.6, 0.8, '#3a2a22');
    return;
  }
  for (const place of eyes) {
    const x = place + shift;
    // Without an eye colour one dark oval does; with one there are four layers: white, iris, pupil
    // and gleam.
    if (!look.eye) {
      fillEllipse(ctx, x, 1.4, 1.35, 1.65, eyeColor);
      continue;
    }
    fillEllipse(ctx, x, 1.4, 1.5, 1.7, '#fbfbf8');
    fillEllipse(ctx, x, 1.5, 1.05, 1.25, look.eye);
    fillEllipse(ctx, x, 1.55, 0.5, 0.6, '#1b1c1f');
    fillEllipse(ctx, x + 0.35, 1, 0.28, 0.28, '#ffffff');
  }
}

function drawMouth(ctx: Ctx, look: StaffLook, x: number, open: number) {
  // At 1 the dark oval reaches down to 10.1 and the lighter one in it to 9.8, so a dark rim
  // remains. An open mouth is drawn even under a full beard.
  if (open > 0.05) {
    fillEllipse(ctx, x, 6.6 + 0.6 * open, 1.3 + 0.7 * open, 0.8 + 2.1 * open, '#4a2018');
    fillEllipse(ctx, x, 7.4 + 1.4 * open, 0.9 + 0.4 * open, 0.4 + 0.6 * open, '#c8665a');
    return;
  }
  // Under a full beard nobody sees it.
  if (look.beard === 'beard') return;
  ctx.beginPath();
  ctx.moveTo(x - 1.8, 6.3);
  ctx.quadraticCurveTo(x, 7.6, x + 1.8, 6.3);
  ctx.strokeStyle = smileColor(look);
  ctx.lineWidth = 0.9;
  ctx.stroke();
}

function drawGlasses(ctx: Ctx, look: StaffLook, shift: number) {
  const color = glassesColor(look);
  ctx.beginPath();
  for (const place of eyes) {
    // Starts each circle at its own rightmost point, where `arc` begins; otherwise a line would
    // join the two lenses.
    ctx.moveTo(place + shift + 2.9, 1.4);
    ctx.arc(place + shift, 1.4, 2.9, 0, fullTurn);
  }
  ctx.strokeStyle = color;
  ctx.lineWidth = 0.85;
  ctx.stroke();
  // The bridge spans the gap between the lenses, whose inner edges are at −3.7 + 2.9 = −0.8 and at
  // 0.8.
  strokeLine(ctx, -0.8 + shift, 1, 0.8 + shift, 1, color, 0.85);
}

/** From the front. `turn` goes from −1 (to the viewer's left) to 1; the face turns within a steady outline. */
export function drawHead(
  ctx: Ctx,
  look: StaffLook,
  x: number,
  y: number,
  scale: number,
  turn = 0,
  eyesShut = false,
  detail = true,
  mouthOpen = 0,
) {
  const hair = hairShapes[look.hairStyle];
  // Nearer pieces move further: at a full turn the eyes shift by 2.4, the mouth by 1.92, the beard
  // by 1.2, the front hair by 0.9 and the ears by 0.7.
  const face = 2.4 * turn;
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(scale, scale);
  // Long hair goes under the ears and face, and shifts slightly against the turn.
  if (hair.back) {
    ctx.translate(-0.6 * turn, 0);
    fillPath(ctx, hair.back, look.hairShade);
    ctx.translate(0.6 * turn, 0);
  }
  drawEars(ctx, look, 9.8, 1, 0.7 * turn);
  fillPath(ctx, faceOutline, look.skin);
  fillFaintly(ctx, faceShade, look.skinShade, faint.shade);
  drawBeard(ctx, look, face / 2);
  drawEyes(ctx, look, face, eyesShut);
  // Without detail the cheeks and the closed mouth are left out, but an open mouth still shows, as
  // a single oval.
  if (detail) {
    fillEllipse(ctx, -5.8 + face, 4.6, 1.9, 1.2, cheek);
    fillEllipse(ctx, 5.8 + face, 4.6, 1.9, 1.2, cheek);
    drawMouth(ctx, look, 0.8 * face, mouthOpen);
  } else if (mouthOpen > 0.05) {
    fillEllipse(ctx, 0.8 * face, 6.8, 1.4 + 0.6 * mouthOpen, 0.8 + 1.8 * mouthOpen, '#4a2018');
  }
  ctx.translate(0.9 * turn, 0);
  fillPath(ctx, hair.front, look.hair);
  if (!hair.noHi) fillFaintly(ctx, hairHighlight, look.hairLight, faint.gleam);
  // Undone before the glasses, which bring their own shift and must keep to the eyes.
  ctx.translate(-0.9 * turn, 0);
  if (look.glasses) drawGlasses(ctx, look, face);
  ctx.restore();
}

/**
 * From behind, a turn tilts the whole head, by 0.12 radians at 1, and shifts the ears the other
 * way. The face outline in the shaded skin colour serves as the back of the head, with the hair
 * laid over it.
 */
export function drawHeadBack(ctx: Ctx, look: StaffLook, x: number, y: number, scale: number, turn = 0) {
  const hair = hairShapes[look.hairStyle];
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(scale, scale);
  ctx.rotate(0.12 * turn);
  drawEars(ctx, look, 9.9, 1.5, -turn);
  fillPath(ctx, faceOutline, look.skinShade);
  fillPath(ctx, hair.backView, look.hair);
  if (!hair.noHi) fillFaintly(ctx, hairHighlight, look.hairLight, faint.gleamBehind);
  ctx.restore();
}
