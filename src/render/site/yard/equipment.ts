/*
 * Paints the yard's standing gear piece by piece, straight onto the scene's canvas. A painter
 * takes a ground position, projects it through the kit's helpers and paints from back to front,
 * since later shapes simply cover earlier ones. Painters that check for the shadow pass leave
 * early in it: some hand a plain block to `shadowRect`, others stop once their main box has gone
 * to `texturedBox`. Colours given as a pair are settled by `byNight`, and line widths and radii
 * follow `viewScale`, mostly with a lower bound so that thin lines survive at a small scale.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { mod } from '../../../base/numbers.ts';
import { fillEllipse } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import {
  fillFaceY,
  fillPolygon,
  fillPolygons,
  fillTop,
  strokeLines,
  strokePolyline,
  strokeSegment,
  tracePoints,
} from '../kit/faces.ts';
import { glowSprite, lightPool, planeEllipse } from '../kit/marks.ts';
import { dimAtNight, snowCapColour } from '../kit/palette.ts';
import { faceYCorners, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { debrisColors, glowColors, pools, siteColors } from '../kit/site-colors.ts';
import type { StreetCorner } from '../kit/street-corner.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';

// Every piece stands on the ground at (i, j), its back left corner unless told otherwise.

/** What lies in a skip, from the far corner to the near one, measured from the skip's own corner. */
const debris = Array.from({ length: 9 }, (_, n) => ({
  i: 0.3 + 2.8 * latticeNoise(n, 71),
  j: 0.2 + 1.2 * latticeNoise(n, 72),
  length: 0.3 + 0.7 * latticeNoise(n, 73),
  depth: 0.2 + 0.3 * latticeNoise(n, 74),
  height: 0.25 + 0.4 * latticeNoise(n, 75),
  color: cycle(debrisColors, n),
})).sort((a, b) => a.i + a.j - b.i - b.j);

/**
 * Length runs along i, depth along j. Literals in `drawSkip` hang on these: 3.4 and 1.6 are the
 * snow's far edges, 3.1 the foot of the right end, 1.7 the limit for rubble. Change them together.
 */
const [skipLength, skipDepth, skipHeight] = [3.6, 1.8, 1.4];
/** Only the tallest pieces look out of the snow. */
const [debrisFoot, snowLevel] = [1.1, 1.52];

/** An open skip with sloping ends, full of rubble. */
export function drawSkip(scene: SiteScene, i: number, j: number, color = scene.byNight(siteColors.skip)) {
  const [right, front] = [i + skipLength, j + skipDepth];
  // The shadow is that of an upright block; the slope of the ends is ignored.
  if (scene.shadowPass) return shadowRect(scene, i, j, right, front, 0, skipHeight);

  // A dark lid at rim height stands for the inside. Everything in the skip is painted over it.
  fillTop(scene, i, j, right, front, skipHeight, shadeColor(color, 0.4));
  const { snow } = scene.sitePalette;
  if (snow) fillTop(scene, i + 0.2, j + 0.2, i + 3.4, j + 1.6, snowLevel, snowCapColour(scene));
  // `debris` is sorted by i + j, so the near pieces are painted last and cover the far ones.
  for (const piece of debris) {
    const foot = snow ? snowLevel : debrisFoot;
    // In snow the foot rises to 1.52 while the top stays put. A piece 0.6 high tops out at 1.7 and
    // shows 0.18; one 0.3 high ends at 1.4, gets a negative height and is skipped. Without snow
    // the piece keeps its own height.
    const height = debrisFoot + piece.height - foot;
    if (height <= 0) continue;
    // None sticks through a wall.
    const [end, near] = [Math.min(piece.i + piece.length, skipLength - 0.1), Math.min(piece.j + piece.depth, 1.7)];
    const look = dimAtNight(scene, piece.color);
    const bare = { ao: false, snow: false, sh: false };
    // The number after the corners is the base, and the next one is the height above it, not the
    // top.
    texturedBox(scene, i + piece.i, j + piece.j, i + end, j + near, foot, height, look, bare);
  }

  // `rim` and `foot` list their corners in the same order: front left, front right, back right.
  // The walls below pair them by index.
  const rim = [
    sitePoint(scene, i, front, skipHeight),
    sitePoint(scene, right, front, skipHeight),
    sitePoint(scene, right, j, skipHeight),
  ] as const;
  // The feet are drawn in by 0.5 at both ends along i but not along j, which gives the sloping
  // ends and an upright front.
  const foot = [
    sitePoint(scene, i + 0.5, front),
    sitePoint(scene, i + 3.1, front),
    sitePoint(scene, i + 3.1, j),
  ] as const;
  // The points go round the outline, along the foot and back along the rim. In another order the
  // polygon would cross itself.
  const wall = [foot[0], foot[1], rim[1], rim[0]];
  // The walls come after the rubble, whose foot at 1.1 lies below the rim at 1.4, so they hide its
  // lower part.
  fillPolygon(scene, wall, shadeColor(color, 0.88));
  texturedFace(scene, wall, 'ribs', 'y', 2, [i, front, 0], 0.5);
  fillPolygon(scene, [foot[1], foot[2], rim[2], rim[1]], shadeColor(color, 0.7));
  strokePolyline(scene, rim, shadeColor(color, 1.25), Math.max(1, 0.08 * scene.viewScale));
}

const lampHousing = '#3a3f44';
const lampFace: Pair = ['#dfe4e8', '#fff6d8'];

/** Ends at the far kerb of the side street and at the walkway: paving, laid later, would cut a dark gap into it. */
function lightSite(scene: SiteScene, i: number, j: number, corner?: StreetCorner) {
  const { siteCtx: ctx } = scene;
  // A clip can only be widened again by `restore`, so the pair must enclose it or all later
  // painting would be cut too.
  ctx.save();
  if (corner) {
    ctx.beginPath();
    // The two near sides do the cutting: `kerb + 5` is the far side of the carriageway. The other
    // two lie 20 units behind the pool's centre.
    tracePoints(ctx, topCorners(scene, i - 20, j - 20, corner.kerb + 5, corner.front + 2.2, 0));
    ctx.clip();
  }
  lightPool(scene, i, j, 0.02, 12, pools.floodlight);
  ctx.restore();
}

/** A mast of the given height around (i, j). By night its light falls to the front right, as far as the streets. */
export function drawFloodlight(scene: SiteScene, i: number, j: number, height = 9, corner?: StreetCorner) {
  const { viewScale: s, byNight, siteNight, sitePalette } = scene;
  // The foot goes to `texturedBox` in both passes; mast, lamp and light belong to the painting
  // pass alone.
  texturedBox(scene, i - 0.5, j - 0.5, i + 0.5, j + 0.5, 0, 0.4, sitePalette.conc2, { ao: false, sh: false });
  if (scene.shadowPass) return;
  const top = sitePoint(scene, i, j, height);
  strokeSegment(scene, sitePoint(scene, i, j, 0.4), top, byNight(siteColors.pole), Math.max(1.2, 0.16 * s));
  // For a mast of 9 the housing spans 8.9 to 9.45, and the lit face below spans 9 to 9.38, so it
  // keeps a dark frame. The face lies 0.01 in front of the housing.
  texturedBox(scene, i - 0.7, j - 0.12, i + 0.7, j + 0.12, height - 0.1, 0.55, lampHousing, { ao: false, snow: false });
  fillFaceY(scene, j + 0.13, i - 0.62, i + 0.62, height, height + 0.38, byNight(lampFace));
  if (!siteNight) return;
  // Two glows add up: a wide one a little below the mast's top, as y grows downwards on the
  // canvas, and a small bright one right at the head.
  glowSprite(scene, top.x, top.y + 0.2 * s, 3.2 * s, '255,240,200', 0.9);
  glowSprite(scene, top.x, top.y, 1.1 * s, glowColors.floodlightHead, 0.7);
  // The pool is centred 6 units along both axes from the mast, so the light lands in front of it
  // and not around its foot.
  lightSite(scene, i + 6, j + 6, corner);
}

const toiletGreen: Pair = ['#2f8f6a', '#276a50'];

/**
 * The box is painted first, then three faces on its front plane. They share one j, so only their
 * order keeps the smaller ones visible on the larger.
 */
export function drawToilet(scene: SiteScene, i: number, j: number) {
  const color = scene.byNight(toiletGreen);
  const front = j + 1.1;
  texturedBox(scene, i, j, i + 1.1, front, 0, 2.25, color, { tx: 'ribs', m: 0.8, ta: 0.4 });
  if (scene.shadowPass) return;
  fillFaceY(scene, front, i + 0.15, i + 0.95, 0.05, 2, shadeColor(color, 1.15));
  fillFaceY(scene, front, i + 0.35, i + 0.75, 1.6, 1.85, shadeColor(color, 0.5));
  fillFaceY(scene, front, i + 0.4, i + 0.7, 1.15, 1.35, scene.byNight(siteColors.paint));
}

const controlPanel = '#2a2d31';
const fumes: Pair = ['110,110,110', '150,152,166'];

/**
 * The body stands in both passes; the panel, pipe and drifting fumes follow only when painting.
 * The pipe starts at 1.3, the top of the body.
 */
export function drawGenerator(scene: SiteScene, i: number, j: number) {
  const { siteCtx: ctx, viewScale: s, byNight, siteClock, reducedMotion } = scene;
  texturedBox(scene, i, j, i + 2.2, j + 1.1, 0, 1.3, byNight(siteColors.machine), { tx: 'ribs', m: 0.6, ta: 0.5 });
  if (scene.shadowPass) return;
  fillFaceY(scene, j + 1.1, i + 0.2, i + 0.9, 0.3, 1, controlPanel);
  const pipe = [sitePoint(scene, i + 1.8, j + 0.5, 1.3), sitePoint(scene, i + 1.8, j + 0.5, 1.9)];
  strokePolyline(scene, pipe, byNight(siteColors.exhaust), Math.max(1, 0.12 * s));
  // The fumes are the only moving part, so they are all that reduced motion leaves out.
  if (reducedMotion) return;
  // Two puffs run half a cycle apart, so one is midway while the other starts afresh.
  for (const start of [0, 0.5]) {
    // Age runs from 0 to 1 in 1600 units of the clock and starts over. At 2000 the puffs are 0.25
    // and 0.75 old.
    const age = mod(siteClock / 1600 + start, 1);
    // At age 0 the puff sits on the pipe's mouth at 1.9; by the end it has drifted 0.6 along i and
    // risen 1.6.
    const { x, y } = sitePoint(scene, i + 1.8 + 0.6 * age, j + 0.5, 1.9 + 1.6 * age);
    const r = (0.2 + 0.4 * age) * s;
    // The opacity reaches zero as the age nears 1, which hides the jump back to the pipe. At age
    // 0.25 it is 0.165. `fumes` holds bare channel numbers so that the alpha can be added here.
    fillEllipse(ctx, x, y, r, r, `rgba(${byNight(fumes)},${(0.22 * (1 - age)).toFixed(3)})`);
  }
}

const mixerWheel = '#1c1d20';
const mixerMouth = '#2a2a2a';

/** A small mixer on two wheels; its drum stands still. */
export function drawDrumMixer(scene: SiteScene, i: number, j: number) {
  if (scene.shadowPass) return shadowRect(scene, i, j, i + 1.4, j + 1, 0, 1.6);
  const { viewScale: s, byNight } = scene;
  const frame = byNight(siteColors.darkSteel);
  const hub = sitePoint(scene, i + 0.65, j + 0.45, 0.95);
  // Four lines, one from each corner on the ground, all meeting at the hub.
  const feet = [0.1, 1.15].flatMap((di) => [0.15, 0.75].map((dj) => [sitePoint(scene, i + di, j + dj), hub]));
  strokeLines(scene, feet, frame, Math.max(1, 0.09 * s));
  // Height and radius are both 0.22, so the wheels touch the ground.
  for (const at of [i + 0.1, i + 1.2]) planeEllipse(scene, 'y', at, j + 0.95, 0.22, 0.22, mixerWheel);
  const bare = { ao: false, sh: false, snow: false };
  texturedBox(scene, i + 0.95, j + 0.25, i + 1.35, j + 0.65, 0.55, 0.4, byNight(siteColors.mixerMotor), bare);
  // The drum covers the hub where the legs meet, so it must follow them; the handle comes after it
  // to stay in front.
  drawDrum(scene, i + 0.6, j + 0.45);
  const handle = [sitePoint(scene, i + 1.3, j + 0.45, 1.2), sitePoint(scene, i + 1.75, j + 0.45, 1.55)];
  strokePolyline(scene, handle, frame, Math.max(1, 0.1 * s));
}

/**
 * Works in a canvas frame of its own, with the origin at the drum's centre and the x axis along
 * the drum. The mouth lies at the negative end, which the turn of -0.5 points down to the left.
 */
function drawDrum(scene: SiteScene, i: number, j: number) {
  const { siteCtx: ctx, viewScale: s, byNight, sitePalette } = scene;
  const color = byNight(siteColors.mixerDrum);
  const r = 0.82 * s;
  const { x, y } = sitePoint(scene, i, j, 1.55);

  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(-0.5);
  // The gradient runs across the drum in the turned frame, so the light side stays along its upper
  // edge.
  const round = ctx.createLinearGradient(0, -0.8 * r, 0, 0.8 * r);
  round.addColorStop(0, shadeColor(color, 1.25));
  round.addColorStop(0.5, color);
  round.addColorStop(1, shadeColor(color, 0.55));
  fillEllipse(ctx, 0, 0, 1.05 * r, 0.8 * r, round);
  ctx.strokeStyle = 'rgba(0,0,0,0.3)';
  ctx.lineWidth = 0.7;
  // Strokes the path that `fillEllipse` has just left on the context; no new path may begin in
  // between.
  ctx.stroke();
  ctx.strokeStyle = shadeColor(color, 0.6);
  ctx.lineWidth = Math.max(0.8, 0.05 * s);
  for (const at of [-0.3, 0.25]) {
    ctx.beginPath();
    ctx.ellipse(at * r, 0, 0.12 * r, 0.74 * r, 0, 0, 2 * Math.PI);
    ctx.stroke();
  }
  fillEllipse(ctx, -0.95 * r, -0.05 * r, 0.22 * r, 0.42 * r, shadeColor(color, 0.8));
  fillEllipse(ctx, -r, -0.05 * r, 0.13 * r, 0.28 * r, mixerMouth);
  if (sitePalette.snow) {
    // Undoes the turn so that the snow is moved straight up on the screen. The ellipse then takes
    // the -0.5 itself to lie along the drum.
    ctx.rotate(0.5);
    ctx.beginPath();
    ctx.ellipse(0.2 * r, -0.6 * r, 0.5 * r, 0.16 * r, -0.5, 0, 2 * Math.PI);
    ctx.fillStyle = snowCapColour(scene);
    ctx.fill();
  }
  ctx.restore();
}

const whiteStripe: Pair = ['#ffffff', '#d8d8d8'];

/** Sections of a striped barrier side by side along i. */
export function drawBarrierRow(scene: SiteScene, i0: number, i1: number, j: number) {
  const { viewScale: s, byNight } = scene;
  const sections: (readonly [from: number, to: number])[] = [];
  // Sections are 1.9 long with gaps of 0.2, and the last is cut at `i1`. From 0 to 5 they are 0 to
  // 1.9, 2.1 to 4 and 4.2 to 5. Stopping 0.3 before the end keeps each section longer than the 0.2
  // taken off for margins, so no stripe gets a negative width.
  for (let i = i0; i < i1 - 0.3; i += 2.1) sections.push([i, Math.min(i + 1.9, i1)]);

  // A trestle near each end of a section: up from the ground behind to the top, and down to the
  // ground in front.
  const legs = sections.flatMap(([from, to]) =>
    [from + 0.1, to - 0.1].map((i) => [
      sitePoint(scene, i, j - 0.3),
      sitePoint(scene, i, j, 1.05),
      sitePoint(scene, i, j + 0.3),
    ]),
  );
  strokeLines(scene, legs, byNight(siteColors.pole), Math.max(1, 0.07 * s));

  // Parity 0 gives stripes 0, 2 and 4, parity 1 gives 1, 3 and 5. Together they fill the rail
  // without overlapping.
  const stripes = (parity: number) =>
    sections.flatMap(([from, to]) => {
      const width = (to - from - 0.2) / 6;
      return [0, 2, 4].map((n) => {
        const start = from + 0.1 + width * (n + parity);
        return faceYCorners(scene, j, start, start + width, 0.8, 1.05);
      });
    });
  const rails = sections.map(([from, to]) => faceYCorners(scene, j, from + 0.1, to - 0.1, 0.25, 0.35));
  fillPolygons(scene, [...stripes(0), ...rails], byNight(siteColors.signalRed));
  fillPolygons(scene, stripes(1), byNight(whiteStripe));
}

const washPad: Pair = ['#9fb0bc', '#4a5560'];
const waterTank: Pair = ['#5a86c8', '#3a5a7a'];

/** Where trucks leave their mud before the gate, and its water tank. (i, j) is the front right corner of the pad. */
export function drawWheelWash(scene: SiteScene, i: number, j: number) {
  if (scene.shadowPass) return;
  // The position is the front right corner here, so the pad extends backwards and to the left.
  const [left, back] = [i - 4.2, j - 2.5];
  texturedBox(scene, left, back, i, j, 0, 0.12, scene.byNight(washPad), { ao: false, snow: false });
  // The grate lies 0.01 above the pad's top at 0.12, inset by 0.3 all round.
  const grate = topCorners(scene, left + 0.3, back + 0.3, i - 0.3, j - 0.3, 0.13);
  texturedFace(scene, grate, 'net', 't', 1, [left, back, 0.13], 0.8);
  texturedBox(scene, i - 1.4, back - 1.1, i, back - 0.2, 0, 1.1, scene.byNight(waterTank), { ao: false });
}
