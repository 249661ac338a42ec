import { sum } from '../../../base/numbers.ts';
import type { Facing, OfficePerson, OfficeScene, OfficeWalk, StandTarget, WalkState } from '../kit/records.ts';
import { drawContactShadow, fillRect, fillRoundRect } from '../kit/shapes.ts';
import { drawOfficeWalker } from '../people/walking.ts';
import { type FloorPoint, type Place, routeTo } from './routes.ts';
import { chatBubbleKinds, drawThoughtBubble } from './thoughts.ts';

type Ctx = CanvasRenderingContext2D;

/** Units a second. */
const speed = 95;
/** Seconds in which somebody gets up, and sits down again. */
const rising = 0.3;

/** From there one brings a cup. */
const drinks: ReadonlySet<StandTarget['k'] | undefined> = new Set<StandTarget['k']>(['coffee', 'cooler', 'kettle']);

/** Nobody walks into somebody who stands there. */
export const isTaken = ({ walks }: OfficeScene, { X, D }: Place) =>
  walks.some(({ path }) => {
    const [x, depth] = path.at(-1) as FloorPoint;
    return Math.hypot(x - X, depth - D) < 40;
  });

function anyTarget(scene: OfficeScene): Place | undefined {
  const free = scene.anchors.targets.filter((target) => !isTaken(scene, target));
  return free[Math.floor(Math.random() * free.length)];
}

/** Sends somebody to a place and back to the desk; without one, to any where nobody is. */
export function startWalk(
  scene: OfficeScene,
  person: OfficePerson,
  t: number,
  target: Place | undefined = anyTarget(scene),
  extra: Pick<OfficeWalk, 'talk' | 'lead'> = {},
): OfficeWalk | null {
  if (!target || !person.seat) return null;
  const path = routeTo(scene.layout, person.seat, target);
  const segs = path.slice(1).map(([x, D], i) => {
    const [fromX, fromD] = path[i] as FloorPoint;
    return Math.hypot(x - fromX, D - fromD);
  });
  const len = sum(segs);
  const walk: OfficeWalk = {
    p: person,
    path,
    segs,
    len,
    t0: t,
    tw: len / speed,
    stay: 2.5 + 3 * Math.random(),
    face: target.face,
    carry: drinks.has(target.k),
    papers: Boolean(target.boss),
    ...extra,
  };
  scene.walks.push(walk);
  person.away = true;
  return walk;
}

/** From getting up to sitting down, in seconds. */
const duration = ({ tw, stay }: OfficeWalk) => 2 * tw + stay + 2 * rising;

/** The place so far along the route, and the direction of that leg. */
function along({ path, segs }: OfficeWalk, distance: number): { X: number; D: number; dx: number; dD: number } {
  let leg = 0;
  let left = distance;
  while (leg < segs.length - 1 && left > (segs[leg] as number)) left -= segs[leg++] as number;
  const [x, D] = path[leg] as FloorPoint;
  const [nextX, nextD] = path[leg + 1] ?? [x, D];
  const [dx, dD, length] = [nextX - x, nextD - D, segs[leg] ?? 0];
  const share = length > 0 ? Math.min(1, left / length) : 0;
  return { X: x + dx * share, D: D + dD * share, dx, dD };
}

function wayOf(dx: number, dD: number): Facing {
  if (Math.abs(dx) > 0.8 * Math.abs(dD)) return dx < 0 ? 'left' : 'right';
  return dD < 0 ? 'up' : 'down';
}

const isStanding = (walk: OfficeWalk | undefined) => Boolean(walk?.at?.stand);

/** Where somebody is on a walk, and what they carry; null when they are back. */
export function walkState(walk: OfficeWalk, t: number): WalkState | null {
  const { len, tw, stay, t0, mate } = walk;
  const [time, whole] = [t - t0, duration(walk)];
  if (time > whole) return null;
  const el = time - rising - tw;
  const stand = el >= 0 && el < stay;
  const isBack = el >= stay;
  const way = isBack ? len - (el - stay) * speed : (time - rising) * speed;
  const { X, D, dx, dD } = along(walk, Math.max(0, Math.min(len, way)));
  return {
    X,
    D,
    face: stand ? walk.face : isBack ? wayOf(-dx, -dD) : wayOf(dx, dD),
    stand,
    carry: isBack && Boolean(walk.carry),
    papers: !isBack && Boolean(walk.papers),
    alpha: Math.max(0, Math.min(1, time / rising, (whole - time) / rising)),
    walkPh: stand ? 0 : 9 * time,
    talking: stand && isStanding(mate),
    el,
  };
}

/** Seconds in which one of two speaks, before it is the other's turn. */
const turnOfSpeech = 1.6;

/** How long somebody has been speaking, since the later of the two arrived; null while they listen. */
function speech({ lead, mate }: OfficeWalk, { talking, el }: WalkState): { total: number; now: number } | null {
  if (!talking) return null;
  const total = Math.max(0, Math.min(el, mate?.at?.el ?? el));
  const isLeadsTurn = Math.floor(total / turnOfSpeech) % 2 === 0;
  return isLeadsTurn === Boolean(lead) ? { total, now: total % turnOfSpeech } : null;
}

function drawPapers(ctx: Ctx) {
  fillRoundRect(ctx, 8, -84, 9, 11, 1.5, '#f4efe6');
  fillRect(ctx, 10, -81, 5, 1, '#9aa0a3');
}

/** Somebody on the way or at a place, with what they say there. */
export function drawWalk(ctx: Ctx, scene: OfficeScene, walk: OfficeWalk, state: WalkState) {
  const { p: person } = walk;
  const { X, D, face, walkPh, carry, papers, stand, alpha } = state;
  const [x, y, s] = scene.layout.proj(X, D);
  const spoken = speech(walk, state);
  drawContactShadow(ctx, x + 3 * s, y, 22 * s, 7 * s, 0.25 * alpha);
  ctx.save();
  ctx.globalAlpha *= alpha;
  ctx.translate(x, y);
  ctx.scale(s, s);
  const gesture = spoken ? 0.55 + 0.45 * Math.abs(Math.sin(4 * spoken.total)) : 0;
  drawOfficeWalker(ctx, person.lk, face, walkPh, carry, gesture);
  if (papers && !stand) drawPapers(ctx);
  ctx.restore();

  if (spoken && spoken.now > 0.25 && !scene.reducedMotion) {
    const place = person.e.id.length + Math.floor(spoken.total / (2 * turnOfSpeech));
    const kind = chatBubbleKinds[place % chatBubbleKinds.length] ?? 'question';
    const side = face === 'left' ? -14 : 14;
    drawThoughtBubble(ctx, x + side * s, y - 146 * s, Math.max(0.75, 1.2 * s), kind, Math.min(1, 4 * spoken.now));
  }
  person.box = [x - 20 * s, y - 140 * s, 40 * s, 140 * s];
  person.head = [x, y - 124 * s, s];
}
