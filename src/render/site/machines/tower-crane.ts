/*
 * Paints a tower crane from a pose that says where its mast stands, where its jib points and how
 * far out and how low the hook hangs. Both exported functions turn the pose into a `Crane`, whose
 * `place` and `at` let the upper parts be described along and across the jib whatever its angle;
 * foundation and mast keep to the axes of the site. Nothing sorts by depth, so the order of the
 * calls decides what covers what. One function follows the lifting cycle, with work light, placed
 * load and yard; the other paints a given pose with its load hanging.
 */
import { shadeColor } from '../../../base/colors.ts';
import type { Point } from '../../common/canvas.ts';
import { builtStoreys, floorHeight } from '../../common/house.ts';
import { rotatedBox, type TurnedBoxOptions } from '../kit/boxes.ts';
import { fillFaceY, fillPolygon, strokeLines, strokeSegment, tracePoints } from '../kit/faces.ts';
import { glowSprite, lightPool } from '../kit/marks.ts';
import { type BuildingModel, type QueueEntry, queueSeed } from '../kit/model.ts';
import { type Place, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { glowColors, hatColours, pools, siteColors } from '../kit/site-colors.ts';
import { texturedBox } from '../kit/textured.ts';
import { drawSiteWorker } from '../kit/worker.ts';
import { isFlashOn } from './beacon.ts';
import { type CranePose, cranePose, type LiftPose, waitingLoads } from './crane-cycle.ts';
import { drawCraneLoad } from './crane-loads.ts';

const lattice = '#b88600';
const weightColor = '#8b9399';
const cabColor = '#e8eef2';
const rope = '#2a2a2a';
const hookBlock = '#f2c230';

/**
 * Made anew by `craneAt` for one drawing and handed to the parts. Along the jib, 0 is the axis of
 * the mast, positive values lead to the tip and negative ones over the counter-jib.
 */
interface Crane {
  scene: SiteScene;
  pose: CranePose;
  paint: string;
  /** Widths of chords and of what runs between them. */
  chord: number;
  lace: number;
  /** Along the jib, and across it. */
  place(a: number, b?: number): Place;
  at(a: number, b: number, h: number): Point;
}

function drawFoundation(scene: SiteScene, [i, j]: Place) {
  const { conc2 } = scene.sitePalette;
  texturedBox(scene, i - 1.8, j - 1.8, i + 1.8, j + 1.8, 0, 0.7, conc2, { tx: 'conc', m: 3, sh: false });
  const ballast = { tx: 'concf', m: 2.4, ao: false, sh: false } as const;
  // Two blocks of ballast, 1.3 wide with a gap of 0.4 between them, on the slab. Their top is at
  // 0.7 + 0.55 = 1.25.
  for (const i0 of [i - 1.5, i + 0.2]) {
    texturedBox(scene, i0, j - 1.5, i0 + 1.3, j + 1.5, 0.7, 0.55, shadeColor(conc2, 1.06), ballast);
  }
}

/**
 * The mast begins at 1.2, slightly below the top of the ballast at 1.25, so its posts don't seem
 * to float.
 */
const [mastFoot, bay, half] = [1.2, 2, 0.8];

/** A square lattice that never turns: its back faces, then its front ones. */
function drawMast({ scene, pose, paint, chord, lace }: Crane) {
  const [i, j] = pose.mast;
  const top = pose.jibHeight;
  const corner = (di: number, dj: number) => (h: number) => sitePoint(scene, i + di * half, j + dj * half, h);
  const [back, right, front, left] = [corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)];
  const [behind, before]: [Point[][], Point[][]] = [[], []];
  for (let h = mastFoot; h < top; h += bay) {
    // The last bay is cut to fit the jib. With a top at 20, nine bays of 2 reach 19.2 and the
    // tenth is only 0.8 high.
    const next = Math.min(top, h + bay);
    // For each bay one line runs level around the corner and one runs diagonally. They are
    // collected over the full height, so that each side of the lattice is stroked in one call.
    behind.push([right(h), back(h), left(h)], [right(next), back(h), left(next)]);
    before.push([right(h), front(h), left(h)], [right(h), front(next), left(h)]);
  }
  const post = (at: (h: number) => Point) => [at(mastFoot), at(top)];
  const shaded = shadeColor(paint, 0.6);
  // From back to front: shaded lacing and post behind, then the bright lacing, then the three
  // nearer posts over its ends. In another order the far side would show through the near one.
  strokeLines(scene, behind, shaded, lace);
  strokeLines(scene, [post(back)], shaded, chord);
  strokeLines(scene, before, lattice, 1.2 * lace);
  strokeLines(scene, [right, front, left].map(post), paint, chord);
  const ladder = (h: number) => sitePoint(scene, i + 0.48, j + 0.16, h);
  strokeLines(scene, [post(ladder)], shadeColor(paint, 0.5), Math.max(0.5, 0.03 * scene.viewScale));
}

/** Of the upper chord: it falls toward the tip. */
const chordHeight = ({ jibHeight, jibLength }: CranePose, a: number) => jibHeight + 1.4 * (1 - (0.7 * a) / jibLength);

function drawJib({ scene, pose, paint, chord, lace, at }: Crane) {
  const { jibHeight: h, jibLength: end } = pose;
  const upper = (a: number) => at(a, 0, chordHeight(pose, a));
  const laces: Point[][] = [];
  for (let a = 0; a < end; a += 2) {
    const next = Math.min(end, a + 2);
    // The jib is a triangle in section, with two lower chords and one upper. Each brace rises from
    // a lower chord to the upper one in the middle of its bay and comes down again. The clamps
    // keep a short last bay within the jib: at a length of 25 it runs from 24 to 25, with its top
    // at 25.
    for (const side of [-0.6, 0.6]) laces.push([at(a, side, h), upper(Math.min(end, a + 1)), at(next, side, h)]);
    laces.push([at(a, -0.6, h), at(a, 0.6, h)]);
  }
  strokeLines(scene, laces, lattice, lace);
  const chords = [-0.6, 0.6].map((side) => [at(0, side, h), at(end, side, h)]);
  strokeLines(scene, [...chords, [upper(0), upper(end)]], paint, chord);
}

const deckEnd = -8;

/**
 * Takes the middle of the box along and across the jib, its underside as `h`, and full sizes. Only
 * length and width are halved for `rotatedBox`; the height goes through whole.
 */
const turnedBox = (
  { scene, pose, place }: Crane,
  a: number,
  b: number,
  h: number,
  [length, width, height]: readonly [length: number, width: number, height: number],
  color: string,
  options?: TurnedBoxOptions,
) => rotatedBox(scene, ...place(a, b), h, length / 2, width / 2, height, pose.angle, color, options);

function drawCounterJib(crane: Crane) {
  const { scene, pose, paint, chord, lace, at } = crane;
  const { jibHeight: h, angle } = pose;
  const { byNight } = scene;
  const deck = [at(-0.5, -0.9, h), at(-0.5, 0.9, h), at(deckEnd, 0.9, h), at(deckEnd, -0.9, h)];
  fillPolygon(scene, deck, byNight(siteColors.pole));
  const sides = [-0.9, 0.9];
  const along = (height: number) => sides.map((b) => [at(0, b, height), at(deckEnd, b, height)]);
  strokeLines(scene, along(h), paint, chord);
  const posts = [-1, -2.5, -4, -5.5, -7].flatMap((a) => sides.map((b) => [at(a, b, h), at(a, b, h + 1)]));
  strokeLines(scene, [...posts, ...along(h + 1)], lattice, lace);
  turnedBox(crane, -3.2, 0, h, [1.6, 1.2, 0.9], byNight(siteColors.lightSteel));
  const weights = [-7.1, -6.6, -6.1, -5.6];
  // The sum tells whether the jib leads toward greater i + j, which is nearer the viewer. The
  // counter-jib then leads away, and the outermost weight, at −7.1, is the farthest and must be
  // painted first. Otherwise the order turns round. The array is made in each call, so reversing
  // it in place has no lasting effect.
  const pointsToViewer = Math.cos(angle) + Math.sin(angle) > 0;
  for (const a of pointsToViewer ? weights : weights.reverse()) {
    // Starts 2.1 below the deck and is 2.1 high, so the weights hang with their tops level with
    // it. At 0.44 long and 0.5 apart, they leave narrow gaps between them.
    turnedBox(crane, a, 0, h - 2.1, [0.44, 2, 2.1], weightColor);
  }
}

/** The peak with its ties, and what turns the jib. */
function drawHead(crane: Crane) {
  const { scene, pose, paint, chord, lace, at } = crane;
  const { jibHeight: h, jibLength } = pose;
  turnedBox(crane, 0, 0, h - 0.7, [2, 2, 0.7], scene.byNight(siteColors.darkSteel));
  const apex = at(0, 0, h + 6);
  const feet = [-half, half].flatMap((a) => [-half, half].map((b) => at(a, b, h)));
  strokeLines(
    scene,
    feet.map((foot) => [foot, apex]),
    paint,
    chord,
  );
  // The front tie meets the upper chord at 62% of the jib, so its height must come from
  // `chordHeight`: there the chord is about 0.79 above the lower ones, not 1.4 as at the mast. The
  // rear tie ends at the height of the railing.
  const tie = 0.62 * jibLength;
  const ties = [
    [apex, at(tie, 0, chordHeight(pose, tie))],
    [apex, at(deckEnd, 0, h + 1)],
  ];
  strokeLines(scene, ties, lattice, lace);
}

const drawCab = (crane: Crane) =>
  turnedBox(crane, 0.5, 1.3, crane.pose.jibHeight - 2.3, [1.6, 1.2, 2], cabColor, {
    glass: true,
    lit: crane.scene.siteNight,
  });

const flashMs = 700;

/** At the peak and at both ends, three pixels each from near and from afar; all at the same time. */
function drawWarningLights({ scene, pose, at }: Crane, isLit: boolean) {
  const { siteCtx: ctx, viewScale, byNight } = scene;
  const { jibHeight: h, jibLength } = pose;
  const lamps = [at(0, 0, h + 6.2), at(jibLength, 0, chordHeight(pose, jibLength) + 0.2), at(deckEnd, 0, h + 1.2)];
  for (const { x, y } of lamps) {
    ctx.fillStyle = isLit ? '#ff5040' : byNight(siteColors.dimWarning);
    ctx.fillRect(x - 1.5, y - 1.5, 3, 3);
    if (isLit) glowSprite(scene, x, y, 2 * viewScale, glowColors.warning, 0.8);
  }
}

/** From under the cab onto the place for which the load is meant. */
function drawWorkLight({ scene, at }: Crane, pose: LiftPose, isOnDeck: boolean, deck: readonly Point[]) {
  const { siteCtx: ctx } = scene;
  const [i, j, h] = pose.drop;
  // Blending and clip both last until the restore. Without it, the hook and the loads drawn
  // afterwards would be added as light and cut off at the edge of the deck.
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.beginPath();
  tracePoints(ctx, [at(0.8, 0, pose.jibHeight - 2.4), sitePoint(scene, i - 4, j, h), sitePoint(scene, i + 4, j, h)]);
  ctx.fillStyle = 'rgba(255,240,200,0.05)';
  ctx.fill();
  if (isOnDeck) {
    // No light falls beside the deck.
    ctx.beginPath();
    tracePoints(ctx, deck);
    ctx.clip();
    lightPool(scene, i, j, h, 5, pools.crane);
  }
  ctx.restore();
}

function drawHook(crane: Crane) {
  const { scene, pose, place } = crane;
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const { jibHeight, reach, hook: z } = pose;
  turnedBox(crane, reach, 0, jibHeight - 0.35, [1, 1.4, 0.3], byNight(siteColors.iron), { snow: false });
  const [i, j] = place(reach);
  const [above, below] = [sitePoint(scene, i, j, jibHeight), sitePoint(scene, i, j, z)];
  // The two ropes are set apart on the canvas, not on the site, so they stay side by side at any
  // angle of the jib.
  const beside = ({ x, y }: Point, dx: number) => ({ x: x + dx * s, y });
  const width = Math.max(0.6, 0.04 * s);
  strokeSegment(scene, beside(above, -0.12), beside(below, -0.12), rope, width);
  strokeSegment(scene, beside(above, 0.12), beside(below, 0.12), byNight(siteColors.sling), width);

  const bare = { ao: false, sh: false, snow: false };
  texturedBox(scene, i - 0.32, j - 0.22, i + 0.32, j + 0.22, z - 0.1, 0.65, hookBlock, bare);
  fillFaceY(scene, j + 0.22, i - 0.3, i - 0.05, z - 0.05, z + 0.5, rope);
  const { x, y } = sitePoint(scene, i, j, z - 0.15);
  ctx.beginPath();
  // Angles grow clockwise on a canvas, so the arc runs from the right through the bottom to the
  // upper left and leaves the hook open at the top.
  ctx.arc(x, y + 0.25 * s, 0.22 * s, -0.3, Math.PI + 0.6);
  ctx.strokeStyle = byNight(siteColors.lightSteel);
  ctx.lineWidth = Math.max(1, 0.08 * s);
  ctx.stroke();
}

/** Of the slings, above the foot of what hangs in them. */
const slingHeights = { rebar: 0.5, form: 0.9, block: 0.9, panel: 2.6 };

function drawHangingLoad({ scene, pose, place }: Crane, model: BuildingModel) {
  const { hook, load, reach } = pose;
  const [i, j] = place(reach);
  // The load's foot hangs 1.4 below the hook. With the hook at 20 and rebar in the slings, the
  // foot is at 18.6 and the slings meet the load at 19.1.
  const foot = hook - 1.4;
  const top = sitePoint(scene, i, j, hook - 0.25);
  const h = foot + slingHeights[load];
  const slings = [
    [top, sitePoint(scene, i - 0.9, j - 0.15, h)],
    [top, sitePoint(scene, i + 0.9, j + 0.15, h)],
  ];
  strokeLines(scene, slings, scene.byNight(siteColors.sling), Math.max(0.6, 0.04 * scene.viewScale));
  drawCraneLoad(scene, i, j, foot, load, model);
}

/** Where the hook has let go of it. */
function drawPlacedLoad(scene: SiteScene, { drop: [i, j, h], load, leftBehind }: LiftPose, model: BuildingModel) {
  if (leftBehind === 0) return;
  const { siteCtx: ctx } = scene;
  // The load fades by its share of opacity and is skipped at 0. The value has to return to 1
  // before the next drawing, or the load on the hook would fade as well.
  ctx.globalAlpha = leftBehind;
  drawCraneLoad(scene, i, j, h + 0.1, load, model);
  ctx.globalAlpha = 1;
}

/** In the yard: the stack, and before it the one who signals to the operator. */
function drawPickPlace(scene: SiteScene, pose: LiftPose, model: BuildingModel, queue: QueueEntry) {
  const [i, j] = pose.pick;
  for (const load of waitingLoads(model, queue.L, pose.pick)) drawCraneLoad(scene, load.i, load.j, 0, load.kind, model);
  drawSiteWorker(scene, i + 1.6, j + 1.6, 0, {
    seed: queueSeed(queue) + 77,
    hat: hatColours[0],
    vest: 2,
    face: -1,
    tool: pose.isGuided,
  });
}

function craneAt(scene: SiteScene, pose: CranePose): Crane {
  const { viewScale: s, byNight } = scene;
  const [c, n] = [Math.cos(pose.angle), Math.sin(pose.angle)];
  // Turns the jib's own axes by its angle and moves them to the mast. With an angle of π/2 and the
  // mast at (0, 0), place(10, 1) gives (−1, 10): along the jib has become along j.
  const place = (a: number, b = 0): Place => [pose.mast[0] + c * a - n * b, pose.mast[1] + n * a + c * b];
  return {
    scene,
    pose,
    paint: byNight(siteColors.crane),
    chord: Math.max(1, 0.11 * s),
    lace: Math.max(0.6, 0.05 * s),
    place,
    at: (a, b, h) => sitePoint(scene, ...place(a, b), h),
  };
}

function drawCraneBody(crane: Crane) {
  const { scene, pose } = crane;
  drawFoundation(scene, pose.mast);
  drawMast(crane);
  const upperWorks = [drawCounterJib, drawHead, drawCab, drawJib];
  // With the jib toward the viewer, the counter-jib is farthest and the jib nearest, so the jib is
  // painted last. With the jib pointing away, the same list runs backwards.
  const pointsToViewer = Math.cos(pose.angle) + Math.sin(pose.angle) > 0;
  for (const draw of pointsToViewer ? upperWorks : upperWorks.reverse()) draw(crane);
}

/** A crane that stands still, with a load on its hook. Its lights don't flash: it is part of a kept picture. */
export function drawStandingCrane(scene: SiteScene, pose: CranePose, model: BuildingModel) {
  const crane = craneAt(scene, pose);
  drawCraneBody(crane);
  if (scene.siteNight) drawWarningLights(crane, true);
  drawHook(crane);
  drawHangingLoad(crane, model);
}

/** The crane of one queue, whose house has its origin at (i0, 0), with all that it carries. */
export function drawTowerCrane(scene: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number) {
  // The still layer casts the shadow of its mast.
  if (scene.shadowPass) return;
  // Worked out once, so that jib, light, hook and both loads show the same moment of the cycle.
  const pose = cranePose(scene, model, queue, i0);
  const crane = craneAt(scene, pose);
  drawCraneBody(crane);
  if (scene.siteNight) {
    drawWarningLights(crane, isFlashOn(scene, flashMs));
    // Counts whole storeys only: with 5.4 built, the top is five floor heights up. A drop below
    // that gets the cone of light but no pool, which is meant for the open deck.
    const top = Math.floor(builtStoreys(model.floors, queue.L.frame)) * floorHeight;
    const deck = topCorners(scene, i0, 0, i0 + pose.deckLength, model.Ly, pose.drop[2]);
    drawWorkLight(crane, pose, pose.drop[2] >= top, deck);
  }
  drawHook(crane);
  drawPlacedLoad(scene, pose, model);
  if (pose.isLoaded) drawHangingLoad(crane, model);
  drawPickPlace(scene, pose, model, queue);
}
