/*
 * Composes one moment of the office from sprites painted beforehand and from what moves between
 * them. Walkers are merged into the floor pieces by depth, then lamplight, star badges, thoughts
 * and the contribution go on top. Drawing also advances the scene: finished walks and expired
 * bubbles are dropped from it, and people who have arrived get their seats back. With reduced
 * motion, no new moments start, and steam and thoughts are left out.
 */
import { drawScreen } from '../furniture/screens.ts';
import type { IslandLayers, OfficeScene, OfficeWalk } from '../kit/records.ts';
import { fillRect } from '../kit/shapes.ts';
import { drawOwnerAtDesk, drawSeatedPerson } from '../life/activities.ts';
import { drawContribution } from '../life/contribution.ts';
import { startMoments } from '../life/schedule.ts';
import { drawStarBadge, drawThoughtBubble } from '../life/thoughts.ts';
import { drawWalk, walkState } from '../life/walks.ts';
import { drawSprite } from './album.ts';

type Ctx = CanvasRenderingContext2D;

function drawLights(ctx: Ctx, { anchors: { leds, steam }, reducedMotion }: OfficeScene, t: number) {
  for (const [x, y, color, phase, s] of leds) {
    // The phase sets both the speed and the start, so lights with different phases blink out of
    // step. With phase 1 it is sin(4t + 5), above -0.2 for about 56 percent of the time.
    const isLit = reducedMotion || Math.sin(t * (3 + (phase % 4)) + 5 * phase) > -0.2;
    fillRect(ctx, x, y, 2.4 * s, 1.8 * s, isLit ? color : 'rgba(40,40,40,0.8)');
  }
  if (!steam || reducedMotion) return;
  const [x, y, s] = steam;
  ctx.save();
  const opacity = ctx.globalAlpha;
  ctx.strokeStyle = 'rgba(255,255,255,0.35)';
  ctx.lineWidth = 2 * s;
  for (const i of [0, 1]) {
    // Two wisps, half a cycle apart, each rising for 1 / 0.6 = 1.67 seconds. Opacity reaches zero
    // just as u jumps back, which hides the jump.
    const u = (0.6 * t + 0.5 * i) % 1;
    ctx.globalAlpha = opacity * (1 - u);
    ctx.beginPath();
    ctx.moveTo(x + 4 * i * s, y - 30 * u * s);
    const bend = x + (4 * i + 6 * Math.sin(3 * t + i)) * s;
    ctx.quadraticCurveTo(bend, y - (30 * u + 8) * s, x + 4 * i * s, y - (30 * u + 16) * s);
    ctx.stroke();
  }
  ctx.restore();
}

/** Moves everybody who is on the way, and answers them from back to front. */
function walkOn(scene: OfficeScene, t: number): OfficeWalk[] {
  for (const walk of scene.walks) {
    const state = walkState(walk, t);
    if (state) walk.at = state;
    else {
      delete walk.at;
      // Cleared before the islands are drawn, so the person sits at the desk in the same frame in
      // which the walk ends.
      walk.p.away = false;
    }
  }
  scene.walks = scene.walks.filter(({ at }) => at);
  // A sorted copy: the caller takes walkers off its front, and scene.walks must not lose them.
  return scene.walks.toSorted((one, other) => (one.at?.D ?? 0) - (other.at?.D ?? 0));
}

function drawIsland(ctx: Ctx, scene: OfficeScene, { isl, under, over, top }: IslandLayers, t: number) {
  const { persons, screens } = scene;
  // An empty seat, or one whose person is away, drops out here, and its screens stay undrawn too.
  const present = isl.seats.flatMap(({ idx, back }) => {
    const person = persons[idx];
    return person && !person.away ? [{ person, idx, back }] : [];
  });
  drawSprite(ctx, under);
  for (const { person, back } of present) if (back) drawSeatedPerson(ctx, scene, person, t, true);
  drawSprite(ctx, over);
  for (const { person, idx } of present) {
    const [first, second] = [screens[idx], screens[`${idx}:2`]];
    const { e, ph } = person;
    if (first) drawScreen(ctx, first, e.dept, t, ph);
    if (second) drawScreen(ctx, second, e.dept, t + 1.7, ph + 0.4);
  }
  for (const { person, back } of present) if (!back) drawSeatedPerson(ctx, scene, person, t, false);
  drawSprite(ctx, top);
}

/** Seconds that a thought stays. */
const thoughtTime = 2.4;

function drawThoughts(ctx: Ctx, scene: OfficeScene, t: number) {
  scene.bubbles = scene.bubbles.filter(({ t0 }) => t - t0 <= thoughtTime);
  for (const { p: person, t0, kind } of scene.bubbles) {
    if (!person.head || person.away) continue;
    const [x, y, s] = person.head;
    const age = t - t0;
    const scale = Math.max(0.75, 1.25 * s) * (age < 0.2 ? 0.6 + 2 * age : 1);
    // Fades in over the first 0.2 seconds, while the bubble also grows from 0.6 to full size, and
    // fades out over the last third of a second.
    drawThoughtBubble(ctx, x + 18 * s, y - 16 * s, scale, kind, Math.min(1, 5 * age, 3 * (thoughtTime - age)));
  }
}

/** One moment of the office, at `t` seconds of the scene. Units are pixels of the page. */
export function drawOfficeFrame(ctx: Ctx, scene: OfficeScene, t: number) {
  const { layout, background, floor, lights, persons, reducedMotion } = scene;
  drawSprite(ctx, background);
  drawLights(ctx, scene, t);

  const walkers = walkOn(scene, t);
  const drawWalkersBehind = (depth: number) => {
    // Relies on both lists running from back to front. With floor pieces at 200 and 300, a walker
    // at 120 is painted before the first and one at 260 between them; at equal depth the walker
    // comes after the piece.
    while (walkers[0]?.at && walkers[0].at.D < depth) {
      const walk = walkers.shift() as OfficeWalk;
      if (walk.at) drawWalk(ctx, scene, walk, walk.at);
    }
  };
  for (const { D, sprite, island, hasOwner } of floor) {
    drawWalkersBehind(D);
    if (sprite) drawSprite(ctx, sprite);
    if (island) drawIsland(ctx, scene, island, t);
    if (hasOwner) drawOwnerAtDesk(ctx, scene, t);
  }
  drawWalkersBehind(Number.POSITIVE_INFINITY);
  drawSprite(ctx, lights);

  for (const person of persons) {
    if (!person?.e.star || !person.head) continue;
    const [x, y, s] = person.head;
    drawStarBadge(ctx, x + 13 * s, y - 22 * s, Math.max(0.8, 1.4 * s));
  }
  if (!reducedMotion) {
    startMoments(scene, t);
    drawThoughts(ctx, scene, t);
  }
  drawContribution(ctx, scene, t, layout.W);
  scene.time = t;
}
