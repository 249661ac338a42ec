/*
 * Draws an excavator as it stands at this moment of the site's clock. The pose and the joints of
 * the arm are worked out first, in the upright plane of the arm; two closures then turn that plane
 * by the heading and project it, so the painters need not know which way the machine looks.
 * Shadow, pool of light and tracks come first, and the parts that turn follow in an order that
 * depends on the heading. Nothing is kept from one frame to the next.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { clamp01, lerp } from '../../../base/numbers.ts';
import { fillEllipse, type Point } from '../../common/canvas.ts';
import { silhouette } from '../../common/silhouette.ts';
import { townColors } from '../../common/town-colors.ts';
import { rotatedBox } from '../kit/boxes.ts';
import { fillFaceY, fillPolygon, fillTop, strokeLines, strokeSegment, tracePoints } from '../kit/faces.ts';
import { glowSprite, lightPool, planeEllipse } from '../kit/marks.ts';
import { snowCapColour } from '../kit/palette.ts';
import { type Place, sitePoint } from '../kit/projection.ts';
import { strokeBeam, strokeRound } from '../kit/round-lines.ts';
import type { SiteScene } from '../kit/scene.ts';
import { castShadows, shadowRect } from '../kit/shadows.ts';
import { glowColors, pools, siteColors } from '../kit/site-colors.ts';
import { texturedBox } from '../kit/textured.ts';
import { isFlashOn } from './beacon.ts';
import {
  type ArmPoint,
  between,
  type DiggerArm,
  type DigPose,
  diggerArm,
  digPose,
  type RaisedPlace,
} from './dig-pose.ts';

/**
 * Built once for each drawing and shared by the painters, which only read it.
 */
interface Excavator {
  scene: SiteScene;
  i: number;
  j: number;
  h: number;
  pose: DigPose;
  arm: DiggerArm;
  target: RaisedPlace | null;
  /**
   * Already adapted to the night.
   */
  paint: string;
  /** 1 while the bucket is at the floor, 0 once it is high up. */
  floorLight: number;
  /** Forward of the turntable and aside of it. */
  place(a: number, w?: number): Place;
  /**
   * A point on the screen: a forward, b up from the floor on which the tracks stand, w aside. At
   * heading 0, a runs toward greater i and w toward greater j.
   */
  at(a: number, b: number, w: number): Point;
}

/** The arm stands a little beside the middle, and the cab on the other side of it. */
const armAside = -0.3;

const trackColor = '#2c2e31';
const grouser = '#4a4e54';
const trackWheel = { fill: '#5d6166', rim: '#18191b' };

/** One track with its wheels, between two places along j. It never turns. */
function drawTrack({ scene, i, h }: Excavator, j0: number, j1: number) {
  const { viewScale: s, sitePalette } = scene;
  texturedBox(scene, i - 2.2, j0, i + 2.2, j1, h, 0.85, trackColor, { snow: false, sh: false });
  const top = h + 0.85;
  // Fifteen cleats, 0.3 apart, from i - 2.1 to i + 2.1. Each gives a line down the side and one
  // across the top, and flat turns the pairs into one list of 30 lines.
  const treads = Array.from({ length: 15 }, (_, n) => {
    const x = i - 2.1 + 0.3 * n;
    return [
      [sitePoint(scene, x, j1, h + 0.05), sitePoint(scene, x, j1, h + 0.8)],
      [sitePoint(scene, x, j0, top), sitePoint(scene, x, j1, top)],
    ];
  }).flat();
  strokeLines(scene, treads, grouser, Math.max(0.6, 0.04 * s));
  fillFaceY(scene, j1, i - 1.6, i + 1.6, h + 0.52, h + 0.68, siteColors.counterweight[1]);
  // Wheels are painted on the j1 side alone, the one turned to the viewer.
  for (const x of [-1.3, -0.65, 0, 0.65, 1.3]) {
    planeEllipse(scene, 'y', i + x, j1, h + 0.28, 0.19, trackWheel.fill, trackWheel.rim);
  }
  // The two large end wheels reach up to 0.79 and so stay within the track's height of 0.85.
  for (const x of [-1.85, 1.85]) {
    planeEllipse(scene, 'y', i + x, j1, h + 0.43, 0.36, siteColors.exhaust[0], trackWheel.rim);
    planeEllipse(scene, 'y', i + x, j1, h + 0.43, 0.13, siteColors.hubCap[0]);
  }
  // Laid on here and not by the box, whose own snow would be crossed by the cleats. It lies 0.02
  // above the track.
  if (sitePalette.snow) fillTop(scene, i - 2.1, j0 + 0.05, i + 2.1, j1 - 0.05, h + 0.87, snowCapColour(scene));
}

function drawUndercarriage(excavator: Excavator) {
  const { scene, i, j, h } = excavator;
  const iron = scene.byNight(siteColors.iron);
  // From back to front: the track at smaller j, the frame, the other track. Places come straight
  // from i and j, since this part does not turn with the heading.
  drawTrack(excavator, j - 1.55, j - 0.85);
  texturedBox(scene, i - 1.3, j - 0.85, i + 1.3, j + 0.85, h + 0.3, 0.55, iron, { ao: false, snow: false, sh: false });
  drawTrack(excavator, j + 0.85, j + 1.55);
  // The turntable, just above the tracks and below the body, which starts at 1.
  planeEllipse(scene, 't', i, j, h + 0.92, 1.05, iron, trackWheel.rim);
}

const ram = { barrel: '#3c3f44', rod: '#dfe3e6' };

/** A hydraulic ram; `barrel` is the share of its length that the thick part takes. */
function drawRam({ scene, at }: Excavator, from: ArmPoint, to: ArmPoint, barrel: number) {
  const { viewScale: s } = scene;
  // The collar is where barrel and rod meet: with a barrel of 0.6, six tenths of the way from foot
  // to end.
  const [foot, collar, end] = [from, between(from, to, barrel), to].map(([a, b]) => at(a, b, armAside)) as [
    Point,
    Point,
    Point,
  ];
  strokeRound(scene, [foot, collar], ram.barrel, Math.max(1.2, 0.2 * s));
  strokeRound(scene, [collar, end], ram.rod, Math.max(0.8, 0.09 * s));
}

const bucketColors = { body: '#26282c', far: '#4a4c50', near: '#2f3134', teeth: '#c9ccd0' };

function drawBucket({ scene, at, arm: { bucket }, pose }: Excavator) {
  const { siteCtx: ctx, viewScale: s, sitePalette } = scene;
  // The outline of the bucket, moved aside by half its width of 0.9.
  const plate = (side: number) => bucket.map(([a, b]) => at(a, b, armAside + side));
  // Greater i and greater j are nearer to the viewer. Positive w points along (-sin, cos), which
  // comes nearer while the cosine is the greater: at heading 0 the near plate is at +0.45, at a
  // quarter turn at -0.45.
  const nearSide = Math.cos(pose.heading) > Math.sin(pose.heading) ? 0.45 : -0.45;
  const [far, near] = [plate(-nearSide), plate(nearSide)];
  // The outline around both plates fills the gap between them, so it must lie under them.
  const body = silhouette([...far, ...near]);
  fillPolygon(scene, body, bucketColors.body);
  fillPolygon(scene, far, bucketColors.far, 'rgba(0,0,0,0.4)');
  fillPolygon(scene, near, bucketColors.near, 'rgba(0,0,0,0.4)');

  // The opening between teeth and back. The corners go round it in order; swapping two would make
  // the shape cross itself.
  const mouth = [far[3], far[4], near[4], near[3]] as Point[];
  fillPolygon(scene, mouth, pose.isFull ? sitePalette.dirt2 : townColors.tyre);
  const [tip, back] = [bucket[3], bucket[4]] as [ArmPoint, ArmPoint];
  ctx.fillStyle = bucketColors.teeth;
  // Two pixels wide at any scale, so that the teeth do not vanish from afar.
  for (const side of [-0.38, -0.13, 0.12, 0.37]) {
    const { x, y } = at(...tip, armAside + side);
    ctx.fillRect(x - 1, y - 1, 2, 2);
  }
  if (!pose.isFull) return;
  const { x, y } = at((tip[0] + back[0]) / 2, Math.max(tip[1], back[1]) + 0.15, armAside);
  // Before the emptying there is no spill and the heap is whole. It shrinks to about 0.45 of its
  // size, where isFull ends and takes the rest away.
  const left = 1 - (pose.spill ?? 0);
  fillEllipse(ctx, x, y, 0.55 * left * s, 0.3 * left * s, sitePalette.dirt2);
}

/** Earth that falls from the bucket onto the target. */
function drawClods({ scene, place, h, arm: { bucket }, pose: { spill }, target }: Excavator) {
  // The pose has a spill only while the bucket tips, so no clods fall at other times.
  if (spill === undefined || !target) return;
  const { siteCtx: ctx, viewScale: s, sitePalette } = scene;
  const [a, b] = between(bucket[3] as ArmPoint, bucket[4] as ArmPoint, 0.5);
  const [i, j] = place(a, armAside);
  for (let k = 0; k < 12; k++) {
    // Clods follow each other at 0.09 of a fall and start again at the bucket after landing. With
    // spill 0.5, the clod k = 5 is at 1.25, which wraps to 0.25.
    const fallen = (1.6 * spill + 0.09 * k) % 1;
    // Depends on the clod alone, so each keeps its own line instead of trembling from frame to
    // frame.
    const aside = [3, 4].map((salt) => (latticeNoise(k, salt) - 0.5) * 0.8) as [number, number];
    // The square makes the fall gather speed. The bucket's b counts from the floor, hence h is
    // added; the target's height is already that of the site.
    const { x, y } = sitePoint(scene, i + aside[0], j + aside[1], lerp(h + b, target[2], fallen ** 2));
    ctx.fillStyle = k % 3 === 0 ? shadeColor(sitePalette.dirt2, 0.7) : sitePalette.dirt2;
    ctx.fillRect(x - 0.1 * s, y - 0.1 * s, (0.15 + 0.15 * latticeNoise(k, 5)) * s, 0.18 * s);
  }
}

function drawArm(excavator: Excavator) {
  const { scene, at, arm, paint } = excavator;
  const { shoulder, hump, elbow, heel, wrist, stickAngle, bucketLink } = arm;
  const beam = (points: ArmPoint[], thickness: number) =>
    strokeBeam(
      scene,
      points.map(([a, b]) => at(a, b, armAside)),
      paint,
      thickness * scene.viewScale,
    );
  // The boom's ram ends a little below this point, near the hump. It is drawn before the boom,
  // which covers that end.
  const [a, b] = between(shoulder, hump, 0.85);
  drawRam(excavator, [1.55, 1.25], [a, b - 0.35], 0.55);
  beam([shoulder, hump, elbow], 0.62);
  drawRam(excavator, [elbow[0], elbow[1] + 0.35], [heel[0], heel[1] + 0.1], 0.6);
  beam([heel, wrist], 0.42);
  // The bucket's ram starts 0.3 down the stick from the elbow and 0.25 above it, and pushes on the
  // link that turns with the bucket.
  const onStick: ArmPoint = [elbow[0] + 0.3 * Math.cos(stickAngle), elbow[1] + 0.3 * Math.sin(stickAngle) + 0.25];
  drawRam(excavator, onStick, bucketLink, 0.6);
  drawBucket(excavator);
  drawClods(excavator);
}

function drawSmoke({ scene, at }: Excavator) {
  const { siteCtx: ctx, viewScale: s, siteClock, reducedMotion, byNight } = scene;
  if (reducedMotion) return;
  for (let k = 0; k < 3; k++) {
    // Three puffs, a third of a life apart, each 1.3 seconds long. At age 0.5 a puff is 0.9 above
    // the pipe, with a radius of 0.405 s and an opacity of 0.14.
    const age = (siteClock / 1300 + k / 3) % 1;
    const { x, y } = at(-1.1 - 0.5 * age, 2.8 + 1.8 * age, 0.65);
    const r = (0.18 + 0.45 * age) * s;
    // The smoke colour has to be bare red, green and blue numbers, as it is put inside rgba.
    fillEllipse(ctx, x, y, r, r, `rgba(${byNight(townColors.smoke)},${(0.28 * (1 - age)).toFixed(3)})`);
  }
}

function drawUpperBody(excavator: Excavator) {
  const { scene, place, at, h, pose, paint } = excavator;
  const { viewScale: s, byNight } = scene;
  rotatedBox(scene, ...place(-0.45), h + 1, 1.45, 1.15, 1.15, pose.heading, paint);
  strokeSegment(scene, at(-1.1, 2.15, 0.65), at(-1.1, 2.8, 0.65), siteColors.exhaust[0], Math.max(1, 0.1 * s));
  drawSmoke(excavator);
  const rail = Math.max(0.6, 0.04 * s);
  // A handrail on the side away from the cab.
  strokeSegment(scene, at(-1.8, 2.16, -1.1), at(0.9, 2.16, -1.1), byNight(siteColors.lightSteel), rail);
}

/** From the lamp over the cab down to the floor around the bucket; the higher that is lifted, the less light falls there. */
function drawWorkLight({ scene, at, arm: { wrist }, floorLight }: Excavator, lamp: Point) {
  const { siteCtx: ctx, viewScale: s } = scene;
  if (floorLight > 0) {
    // Both lie on the floor, 1.2 before and behind the wrist, and 1.6 to either side of the arm's
    // own plane at -0.3.
    const [left, right] = [at(wrist[0] - 1.2, 0, -1.9), at(wrist[0] + 1.2, 0, 1.3)];
    const cone = ctx.createLinearGradient(lamp.x, lamp.y, (left.x + right.x) / 2, (left.y + right.y) / 2);
    cone.addColorStop(0, `rgba(255,226,160,${(0.3 * floorLight).toFixed(3)})`);
    cone.addColorStop(1, `rgba(255,226,160,${(0.04 * floorLight).toFixed(3)})`);
    // Adds light to what is already painted. The mode must be set back below, or whatever is drawn
    // next would be added too.
    ctx.globalCompositeOperation = 'lighter';
    ctx.beginPath();
    tracePoints(ctx, [lamp, left, right]);
    ctx.fillStyle = cone;
    ctx.fill();
    ctx.globalCompositeOperation = 'source-over';
  }
  // The lamp itself glows even when the bucket is too high for the cone.
  glowSprite(scene, lamp.x, lamp.y, s, glowColors.bulb, 0.9);
}

/**
 * Lit for so long, then dark for as long.
 */
const flashMs = 400;

function drawCab(excavator: Excavator) {
  const { scene, h, place, at, pose, paint } = excavator;
  const { siteCtx: ctx, viewScale: s, siteNight, byNight } = scene;
  // Aside by 0.62, across the middle from the arm at -0.3.
  const [ci, cj] = place(0.55, 0.62);
  rotatedBox(scene, ci, cj, h + 2.15, 0.62, 0.5, 1.4, pose.heading, paint, { glass: true, lit: siteNight });
  const { x, y } = at(0.55, 3.62, 0.62);
  ctx.fillStyle = byNight(siteColors.beaconGlass);
  ctx.fillRect(x - 0.12 * s, y - 0.2 * s, 0.24 * s, 0.2 * s);
  if (isFlashOn(scene, flashMs)) {
    const [radius, alpha] = siteNight ? [2.2, 0.9] : [1.2, 0.5];
    glowSprite(scene, x, y - 0.1 * s, radius * s, glowColors.beacon, alpha);
  }
  if (siteNight) drawWorkLight(excavator, at(1.15, 3.4, 0.62));
}

const drawCounterweight = ({ scene, place, h, pose }: Excavator) =>
  rotatedBox(scene, ...place(-1.95), h + 0.95, 0.32, 1.15, 1.25, pose.heading, scene.byNight(siteColors.counterweight));

/**
 * On a floor at height `h`, in a pit below 0. It digs around the seed's own directions and empties its bucket over the
 * target; or it rests.
 */
export function drawExcavator(
  scene: SiteScene,
  i: number,
  j: number,
  h: number,
  seed: number,
  target: RaisedPlace | null = null,
  digging = false,
) {
  // The shadow is that of the tracks' footprint, whatever the heading. In the shadow pass nothing
  // else is wanted, so the pose is not even worked out.
  castShadows(scene, () => shadowRect(scene, i - 2.2, j - 1.6, i + 2.2, j + 1.6, h, 2.6));
  if (scene.shadowPass) return;
  const pose = digPose(scene, [i, j, h], seed, target, digging);
  const [c, s] = [Math.cos(pose.heading), Math.sin(pose.heading)];
  // A turn by the heading, then a shift to the machine. At a quarter turn, a = 2 leads to j + 2,
  // and w = 1 to i - 1.
  const place = (a: number, w = 0): Place => [i + a * c - w * s, j + a * s + w * c];
  const at = (a: number, b: number, w: number) => sitePoint(scene, ...place(a, w), h + b);
  const paint = scene.byNight(siteColors.machine);
  const arm = diggerArm(pose);
  // Full up to a wrist height of 1.3, half at 2.4, and gone from 3.5 on.
  const floorLight = clamp01(1 - (arm.wrist[1] - 1.3) / 2.2);
  const excavator: Excavator = { scene, i, j, h, pose, arm, target, paint, floorLight, place, at };

  // Fades the pool of light with the lifted bucket. Without the reset after it the whole machine
  // would turn transparent.
  scene.siteCtx.globalAlpha = floorLight;
  lightPool(scene, ...place(arm.wrist[0], armAside), h, 3.4, pools.excavator);
  scene.siteCtx.globalAlpha = 1;
  drawUndercarriage(excavator);
  const upperWorks = [drawCounterweight, drawUpperBody, drawCab, drawArm];
  // The sum is positive when the arm points toward greater i and j together, that is to the
  // viewer. Then the counterweight is furthest away and comes first; otherwise the arm does. At
  // the resting heading of 0.9 the sum is about 1.4, so the arm is drawn last. The body comes
  // before the cab either way, as the cab stands on it.
  const pointsToViewer = c + s > 0;
  for (const draw of pointsToViewer ? upperWorks : [drawArm, drawUpperBody, drawCab, drawCounterweight]) {
    draw(excavator);
  }
}
