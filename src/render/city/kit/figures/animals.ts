/*
 * Paints dogs, cats, pigeons and water birds as small vector figures, measured in pixels of the
 * map. A painter describes its animal around the point where it stands or floats, and `drawAround`
 * reports a fixed box, moves the canvas there and, where asked, mirrors, slants or scales it. The
 * frame does not change that box, so a figure that grows needs a wider box as well. The single
 * animals are drawn at once, while the flock queues one moving item that computes its birds anew
 * from the map clock. Coarser zoom drops or simplifies small parts.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import type { Point, Rect } from '../../../common/canvas.ts';
import type { Pair } from '../../../common/theme.ts';
import { catCoats, dogCoats, townColors } from '../../../common/town-colors.ts';
import { pushItem } from '../draw-list.ts';
import { growBounds, isoPoint, onScreen } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { addRound, drawAround, drawStrokes, fillBlock, fillRounds, fillShapes } from './strokes.ts';

type Facing = 1 | -1;

const leash: Pair = ['rgba(40,30,20,0.45)', 'rgba(214,206,190,0.4)'];
const collar = '#d0452f';
const nose = '#2b2b2b';
const dogSizes = [0.85, 1, 1.15, 0.75] as const;

/** Seen from the side, nose to the right, in the dog's own frame. */
function drawDogBody(scene: CityMapScene, ctx: CanvasRenderingContext2D, phase: number, variant: number) {
  const { dark, zoomDetail, zoomFineDetail } = scene;
  const [day, dayPatch, pattern] = cycle(dogCoats, variant);
  const [coat, patch] = dark ? [shadeColor(day, 0.75), shadeColor(dayPatch, 0.75)] : [day, dayPatch];
  // One sine drives the whole gait. With reduced motion the caller passes phase 0, which gives
  // straight legs, no lift and a tail at rest.
  const step = Math.sin(phase);
  // The absolute value lifts the body twice in each full turn of the phase, by at most a quarter
  // of a pixel, whenever the legs are spread.
  const up = -0.25 * Math.abs(step);
  const headY = up - 4.9;

  if (zoomDetail) {
    const legs = ([-1.7, -1.2, 1.4, 1.9] as const).map((x, i) => {
      // The outermost two legs swing together and the inner two against them. At step 1 the first
      // foot moves from -1.7 to -0.95 and the second from -1.2 to -1.95, so the hind pair crosses.
      const swing = i === 0 || i === 3 ? step : -step;
      return [x, up - 2.4, x + 0.75 * swing, -0.2] as const;
    });
    drawStrokes(ctx, legs, shadeColor(coat, 0.78), 0.95);
    // Only the tip of the tail wags, 2.2 times as fast as the legs move. The body is filled
    // afterwards and hides the root.
    const wag = 0.7 * Math.sin(2.2 * phase);
    drawStrokes(ctx, [[-2.2, up - 3.4, -3.2, -3.8, wag - 3.3, -5.4]], coat, 0.95);
  }
  const body = [
    [0, up - 3.1, 2.5, 1.3],
    [1.9, up - 3.9, 0.8, 1.1, -0.5],
    [2.6, headY, 1.3],
  ] as const;
  fillRounds(ctx, body, coat);
  // From afar two blocks stand for four legs. They do not swing, so only the body and head still
  // follow the phase.
  if (!zoomDetail) {
    fillBlock(ctx, -2, -2.4, 0.9, 2.2, coat);
    fillBlock(ctx, 1.3, -2.4, 0.9, 2.2, coat);
    fillShapes(ctx, [[-2.2, -3.6, -3.4, -5.3, -2.6, -3]], coat);
  }

  // Pattern 1 takes its muzzle and chest from the patch colour. Pattern 2 keeps the muzzle close
  // to the coat and gets spots instead, but only near enough to see them.
  const snout = pattern === 1 ? patch : shadeColor(coat, pattern === 2 ? 0.95 : 1.12);
  fillRounds(ctx, [[3.75, headY + 0.45, 0.95, 0.62]], snout);
  if (pattern === 1) fillRounds(ctx, [[1.5, up - 2.6, 1, 0.75]], patch);
  if (pattern === 2 && zoomDetail) {
    const spots = [
      [-0.6, up - 3.5, 0.7],
      [0.8, up - 2.9, 0.45],
    ] as const;
    fillRounds(ctx, spots, patch);
  }
  const ear = shadeColor(coat, 0.62);
  // This is the same bit that separates the first two sizes from the last two, so pointed ears go
  // with sizes 1.15 and 0.75 and hanging ears with 0.85 and 1.
  const hasPointedEars = ((variant >> 3) & 1) === 1;
  if (hasPointedEars) fillShapes(ctx, [[1.9, headY - 0.8, 2.2, headY - 2.4, 2.9, headY - 1]], ear);
  else fillRounds(ctx, [[2.05, headY + 0.1, 0.5, 1.05, 0.35]], ear);

  if (zoomDetail) fillRounds(ctx, [[4.65, headY + 0.3, 0.38]], nose);
  if (!zoomFineDetail) return;
  fillRounds(ctx, [[3.05, headY - 0.35, 0.26]], nose);
  drawStrokes(ctx, [[1.5, up - 4.4, 2.2, up - 3.6]], collar, 0.5);
}

/** On a point of the map, walking along (dx, dy); the leash ends in a hand. */
export function drawDog(
  scene: CityMapScene,
  at: Point,
  direction: Readonly<Point>,
  phase: number,
  variant: number,
  hand?: Point,
) {
  // Four neighbouring variants share a size while their coats differ: variants 4 to 7 all have
  // size 1.
  const size = cycle(dogSizes, variant >> 2);
  if (scene.zoomDetail) {
    drawAround(scene, at, [-4, -2, 4, 2], (ctx) => fillRounds(ctx, [[0, 0, 3.2 * size, size]], 'rgba(0,0,0,0.15)'));
  }
  // Walking left makes the first number negative and so mirrors the dog. The second slants its
  // length along the street, at half strength because the ground is seen at an angle, while the
  // legs stay upright since the third is 0.
  const frame = [direction.x * size, direction.y * 0.5 * size, 0, size] as const;
  const moved = scene.reducedMotion ? 0 : phase;
  drawAround(scene, at, [-7, -9, 7, 2], (ctx) => drawDogBody(scene, ctx, moved, variant), frame);
  if (!hand) return;

  // The leash is drawn on the map, outside the dog's frame, so the collar at (1.8, -4.1) is
  // carried through that frame by hand. The factor 0.9 below is 1.8 times the 0.5 of the slant; a
  // change to the frame must be repeated here.
  const collarX = at.x + 1.8 * direction.x * size;
  const collarY = at.y + 0.9 * direction.y * size - 4.1 * size;
  // The hand may lie outside the dog's box. Once it is reported, the box also holds the bend of
  // the leash, which hangs no lower than the lower of the two ends.
  growBounds(scene, hand.x, hand.y, hand.x, hand.y);
  const slack = Math.max(at.y, hand.y) - 2;
  const line = [collarX, collarY, (at.x + hand.x) / 2, slack, hand.x, hand.y] as const;
  drawStrokes(scene.ctx, [line], scene.byNight(leash), 0.5);
}

/** Sitting on the ground, or at a height. */
export function drawCat(scene: CityMapScene, x: number, y: number, z: number, variant: number) {
  const { byNight, dark, zoomDetail } = scene;
  // Bit 3 turns the cat. No mirrored frame is used: the parts that differ between the sides are
  // multiplied by `facing`, and the body is symmetrical.
  const facing = variant & 8 ? 1 : -1;
  const kind = variant % catCoats.length;
  const day = cycle(catCoats, kind);
  const coat = dark ? shadeColor(day, 0.75) : day;
  const headX = 0.3 * facing;
  // The origin lies at height z, so the shadow falls on whatever the cat sits on, such as the seat
  // of a bench.
  drawAround(scene, isoPoint(scene, x, y, z), [-3.5, -7, 3.5, 1], (ctx) => {
    fillRounds(ctx, [[0, 0, 2.2, 0.8]], byNight(townColors.shadow));
    drawStrokes(ctx, [[-1.2 * facing, -0.4, -3 * facing, 0, -2.4 * facing, -2.2]], coat, 0.8);
    ctx.beginPath();
    ctx.moveTo(-1.6, 0);
    ctx.quadraticCurveTo(-1.8, -3.4, 0, -4);
    ctx.quadraticCurveTo(1.8, -3.4, 1.6, 0);
    ctx.fillStyle = coat;
    ctx.fill();
    fillRounds(ctx, [[headX, -4.6, 1.25]], coat);
    const ears = [-1, 1].map((side) => {
      return [headX + 1.2 * side, -4.9, headX + 0.9 * side, -6.4, headX + 0.2 * side, -5.6];
    });
    fillShapes(ctx, ears, coat);
    // Only kinds 1 and 3 have an entry. For the others the lookup gives undefined and the chest
    // stays plain.
    const spot = { 1: cycle(dogCoats, 1)[1], 3: cycle(catCoats, 0) }[kind];
    if (spot) fillRounds(ctx, [[0.4 * facing, -2, 0.7]], spot);
    if (!zoomDetail) return;
    const eyes = kind === 1 ? '#e8d040' : '#2a3a2a';
    fillBlock(ctx, headX - 0.75, -4.9, 0.45, 0.45, eyes);
    fillBlock(ctx, headX + 0.3, -4.9, 0.45, 0.45, eyes);
  });
}

const pigeon: Pair = ['#8a9298', '#7d8694'];
const pigeonNeck: Pair = ['#6a9a8a', '#5c8a7e'];
const pigeonBeak: Pair = ['#4d4a48', '#2e2c2e'];

export function drawPigeon(scene: CityMapScene, at: Point, facing: Facing, peck: number) {
  const { byNight, zoomFineDetail } = scene;
  const grey = byNight(pigeon);
  // A peck of 0 holds the head up at (1.5, -2.8), and 1 brings it forward and down to (2, -1.2).
  // Neck and beak are placed from the head and follow it.
  const [headX, headY] = [1.5 + 0.5 * peck, 1.6 * peck - 2.8];
  drawAround(
    scene,
    at,
    [-3.5, -4, 3.5, 1],
    (ctx) => {
      fillRounds(ctx, [[0, 0, 2, 0.7]], 'rgba(0,0,0,0.12)');
      fillShapes(ctx, [[-1, -1.6, -3, -1.2, -1, -0.8]], shadeColor(grey, 0.8));
      fillRounds(ctx, [[0, -1.6, 1.8, 1.1, -0.15]], grey);
      fillRounds(ctx, [[-0.3, -1.7, 1.1, 0.6]], shadeColor(grey, 0.85));
      fillRounds(ctx, [[headX - 0.3, headY + 0.6, 0.75]], zoomFineDetail ? byNight(pigeonNeck) : grey);
      fillRounds(ctx, [[headX, headY, 0.75]], shadeColor(grey, 0.9));
      fillBlock(ctx, headX + 0.6, headY - 0.1, 0.7, 0.4, byNight(pigeonBeak));
    },
    [facing, 0, 0, 1],
  );
}

/** Queues birds that never stand still, near the middle of the block whose corner this is. */
export function pigeonFlock(scene: CityMapScene, x: number, y: number, seed: number, count = 5) {
  // With reduced motion nothing is queued, so the flock is absent rather than frozen.
  if (scene.reducedMotion) return;
  const paint = () => {
    // Tested while painting rather than while queueing, because the item outlives the frame in
    // which it was queued.
    if (!onScreen(scene, x + 0.5, y + 0.5, 30)) return;
    const time = scene.mapClock / 1000;
    for (let i = 0; i < count; i++) {
      // Odd and even birds circle in opposite directions, so the flock does not turn like a wheel.
      const turn = i % 2 === 1 ? 1 : -1;
      // The seed fixes the start, and the clock adds 0.05 radians a second, about two minutes for
      // a round. The offsets 30, 40, 50 and 60 keep the numbers of ten birds apart; an eleventh
      // would start from the number that sets the first one's radius.
      const angle = 7 * seededHash(seed, i + 30) + 0.05 * time * turn;
      const radius = 0.06 + 0.08 * seededHash(seed, i + 40);
      const centreX = x + 0.32 + 0.36 * seededHash(seed, i + 50);
      const centreY = y + 0.62 + 0.2 * seededHash(seed, i + 60);
      const place = isoPoint(scene, centreX + Math.cos(angle) * radius, centreY + 0.6 * Math.sin(angle) * radius);
      // On the screen, x leads to the right and y to the left, so the sign of this speed tells
      // which way the bird is heading. At angle 0 with turn 1 it is -0.5, and the bird faces left.
      const ahead = (-Math.sin(angle) - 0.5 * Math.cos(angle)) * turn;
      // Cutting off the negative half of the sine keeps the head up for half of each 1.3 seconds.
      // The 2.3 radians between neighbours stop them from pecking in step.
      drawPigeon(scene, place, ahead < 0 ? -1 : 1, Math.max(0, Math.sin(5 * time + 2.3 * i)));
    }
  };
  // The flock is one item with one depth, so no other item can be painted between two of its
  // birds.
  pushItem(scene, x + y + 0.7, paint, { dyn: true });
}

interface Plumage {
  body: string;
  head: string;
  beak: string;
  /**
   * Shade of the folded wing relative to the body, applied after the body has been dimmed for the
   * night.
   */
  wing: number;
}
const plumages: readonly Plumage[] = [
  { body: '#f4f2ea', head: '#f4f2ea', beak: '#e08a3a', wing: 0.9 },
  { body: '#b4aca0', head: '#2f7a4a', beak: '#e8c04a', wing: 0.8 },
  { body: '#a07a54', head: '#8a6644', beak: '#c98a4a', wing: 0.8 },
  { body: '#e8c860', head: '#f0d67c', beak: '#d98a3a', wing: 0.8 },
];
const wake: Pair = ['rgba(255,255,255,0.6)', 'rgba(190,214,236,0.28)'];

/** 0: white neck; 1: drake; 2: duck; 3: duckling. */
export function drawWaterBird(scene: CityMapScene, at: Point, facing: Facing, kind: number, phase: number, scale = 1) {
  const { byNight, dark, reducedMotion, zoomDetail } = scene;
  // An unknown kind falls back to the duck.
  const { body, head, beak, wing } = plumages[kind] ?? (plumages[2] as Plumage);
  const shaded = (color: string) => (dark ? shadeColor(color, 0.78) : color);
  const bob = reducedMotion ? 0 : 0.3 * Math.sin(phase);
  const draw = (ctx: CanvasRenderingContext2D) => {
    ctx.beginPath();
    // Small birds leave only the two trailing lines, without a ring around the body.
    if (scale > 0.6) addRound(ctx, [0, 0, 4.2, 1.2]);
    ctx.moveTo(-3.6, -0.2);
    ctx.lineTo(-9, -1.8);
    ctx.moveTo(-3.6, 0.8);
    ctx.lineTo(-9, 2.6);
    ctx.strokeStyle = byNight(wake);
    // Divided by the scale that the frame applies, so the wake is equally thin behind a duckling
    // and a grown bird.
    ctx.lineWidth = 0.7 / scale;
    ctx.stroke();

    // Moved only after the wake is stroked, so the bird bobs while the water stays level.
    // `drawAround` restores the canvas afterwards.
    ctx.translate(0, bob / scale);
    ctx.beginPath();
    ctx.moveTo(3, -1.2);
    ctx.quadraticCurveTo(2.8, 0.6, 0, 0.6);
    ctx.quadraticCurveTo(-3, 0.6, -4.6, -2.6);
    ctx.quadraticCurveTo(-2, -2.9, 0, -2.6);
    ctx.quadraticCurveTo(2.6, -2.6, 3, -1.2);
    ctx.fillStyle = shaded(body);
    ctx.fill();
    fillRounds(ctx, [[-0.6, -1.5, 2.1, 0.85]], shadeColor(shaded(body), wing));
    const neckAndHead = [
      [2.2, -2.9, 0.8, 1.3],
      [2.7, -4.2, 1.3],
    ] as const;
    fillRounds(ctx, neckAndHead, shaded(head));
    if (kind === 1 && zoomDetail) fillBlock(ctx, 1.6, -3.1, 1.5, 0.45, shaded('#f4f2ea'));
    fillShapes(ctx, [[3.7, -4.5, 5.2, -3.6, 3.7, -3.7]], shaded(beak));
    if (zoomDetail) fillRounds(ctx, [[3.1, -4.5, 0.3]], '#2b2b2b');
  };
  // Scaled by hand, because `drawAround` takes the box in pixels of the map whatever the frame. It
  // is as wide to the left as to the right and so holds for both facings.
  const reach: Rect = [-9.5 * scale, -6 * scale, 9.5 * scale, 3.2 * scale];
  drawAround(scene, at, reach, draw, [facing * scale, 0, 0, scale]);
}
