/*
 * Leads everybody at a desk through small activities and draws them. Seating makes the records and
 * carries over what somebody was doing before. From then on each draw call first advances the
 * record, in seconds of the scene, and then turns it into options for the painter. Drawing thus
 * changes state: drawing somebody twice in a frame would also move their head twice. It leaves
 * `head` and `box` on the person, and the points of the contribution panel start from that head.
 */
import { hashString } from '../../../base/hash.ts';
import { clamp01, lerp, mod, smoothstep } from '../../../base/numbers.ts';
import { makeRng, weightedPick } from '../../../base/random.ts';
import { translate } from '../../../i18n/translate.ts';
import { drawOwnerDesk } from '../furniture/owner-desk.ts';
import type { Activity, OfficeData, OfficeLayout, OfficePerson, OfficeScene, SeatedOptions } from '../kit/records.ts';
import { ownerLook, personLook } from '../people/look.ts';
import { drawSeatedWorker, drawSeatedWorkerBack } from '../people/seated.ts';
import { departmentOrder } from '../plan/department-looks.ts';
import { seatPlace } from '../plan/layout.ts';
import { drawThoughtBubble } from './thoughts.ts';

type Ctx = CanvasRenderingContext2D;

/** After whatever else somebody has done they work again. */
const staffWeights: Partial<Record<Activity, number>> = { work: 46, look: 10, mug: 9, yawn: 6, up: 6, lean: 8 };
/**
 * Only the owner's table holds `phone`, with 10 of 95, so the staff never pick it.
 */
const ownerWeights: Partial<Record<Activity, number>> = { ...staffWeights, phone: 10 };

/** Seconds, from and to. */
const durations: Readonly<Record<Activity, readonly [number, number]>> = {
  work: [3, 9],
  look: [1.5, 3],
  mug: [2.6, 3.6],
  yawn: [2, 2.6],
  up: [2.2, 3],
  lean: [3.5, 7],
  phone: [4, 8],
};

/** No person of the staff has this id. */
const ownerId = 'owner';

type Rhythm = Pick<
  OfficePerson,
  'ph' | 'spd' | 'turn' | 'turnTo' | 'nextTurn' | 'typing' | 'nextPause' | 'act' | 'act0' | 'actEnd'
>;

/** The same person keeps the same rhythm on every visit. */
function rhythmOf(seed: string): Rhythm {
  // The numbers are drawn in the order of the properties: swapping two of them gives everybody
  // another rhythm.
  const random = makeRng(hashString(seed));
  return {
    ph: 10 * random(),
    spd: 0.8 + 0.6 * random(),
    nextTurn: 6 * random(),
    nextPause: 2 + 6 * random(),
    actEnd: 1 + 6 * random(),
    turn: 0,
    turnTo: 0,
    typing: true,
    act: 'work',
    act0: 0,
  };
}

/** By department, each in the order in which people were hired. Whoever was here before goes on with what they did. */
export function seatStaff(
  { staff = [] }: OfficeData,
  layout: OfficeLayout,
  before: readonly (OfficePerson | null)[],
): (OfficePerson | null)[] {
  const known = new Map(before.flatMap((person) => (person ? [[person.e.id, person]] : [])));
  const place = ({ dept }: (typeof staff)[number]) => departmentOrder.indexOf(dept);
  // A stable sort on a copy: the caller's list keeps its order. A department missing from
  // `departmentOrder` gets -1 and sits first.
  const sorted = staff.toSorted((one, other) => place(one) - place(other));
  // The answer has one entry for each seat, null where nobody is left; staff beyond the last seat
  // get no record.
  return layout.seats.map((seat, i) => {
    const e = sorted[i];
    if (!e) return null;
    const person: OfficePerson = { e, seat, lk: personLook(e), ...rhythmOf(e.id || e.name || String(i)) };
    const earlier = known.get(e.id);
    if (earlier) {
      // Head, typing and their timers start afresh. Those timers lie within the first 8 seconds of
      // the scene, so later on both are due at the next draw.
      const { ph, act, act0, actEnd } = earlier;
      Object.assign(person, { ph, act, act0, actEnd });
    }
    seat.person = person;
    return person;
  });
}

/** At the desk, not on the way. */
export const isPresent = (person: OfficePerson | null): person is OfficePerson => Boolean(person && !person.away);

export function newOwner(before: OfficePerson | null): OfficePerson {
  const { act, act0, actEnd } = before ?? { act: 'work', act0: 0, actEnd: 4 };
  return {
    e: { id: ownerId, name: translate('Вы'), dept: 'pm', boss: true },
    lk: ownerLook,
    ph: 0,
    spd: 1,
    turn: 0,
    turnTo: 0,
    nextTurn: 2,
    typing: true,
    nextPause: 3,
    act,
    act0,
    actEnd,
  };
}

function nextActivity(person: OfficePerson, t: number) {
  const weights = person.e.boss ? ownerWeights : staffWeights;
  person.act = person.act === 'work' ? weightedPick(weights, Math.random()) : 'work';
  // Counted from now, not from the planned end, so a late frame does not shorten what follows.
  person.act0 = t;
  person.actEnd = t + lerp(...durations[person.act], Math.random());
}

/** Seconds in which somebody takes a pose, and leaves it. */
const easing = 0.45;

/** Looking around has no pose: it is the head that turns. */
function activityPose({ act, act0, actEnd }: OfficePerson, t: number): Pick<SeatedOptions, 'pose' | 'amp' | 'mugR'> {
  if (act === 'work' || act === 'look') return { amp: 0, mugR: 0 };
  // Whichever end is nearer counts: 0.225 seconds after the start or before the end, the share is
  // 0.5. The shortest pose lasts 2 seconds, more than two easings, so each is reached in full.
  const amp = smoothstep(clamp01(Math.min(t - act0, actEnd - t) / easing));
  // The mug leaves the desk after about 0.67 seconds, is fully up from 1 to 1.84 and down at 2.16.
  // It would rise again at 3.66, but `mug` lasts 3.6 at most: one sip each time.
  return { pose: act, amp, mugR: act === 'mug' ? clamp01(1.6 * Math.sin(2.1 * (t - act0) - 1.4)) : 0 };
}

const eitherWay = () => (Math.random() < 0.5 ? -1 : 1);

/** How restless somebody is: chance to look ahead, how far the head turns, seconds until the next turn and pause. */
interface Restlessness {
  ahead: number;
  turn: () => number;
  nextTurn: readonly [number, number];
  typing: readonly [number, number];
  pause: readonly [number, number];
}

const staffRestlessness: Restlessness = {
  ahead: 0.7,
  turn: () => 0.5 + 0.4 * Math.random(),
  nextTurn: [1.2, 5.2],
  typing: [3, 9],
  pause: [1, 3.5],
};
const ownerRestlessness: Restlessness = {
  ahead: 0.6,
  turn: () => 0.6,
  nextTurn: [2, 7],
  typing: [3, 8],
  pause: [1, 3],
};

function headTarget({ act, e }: OfficePerson, { ahead, turn }: Restlessness): number {
  // Only for staff does looking around turn the head this far; the owner keeps to the ordinary
  // draw, 0.6 to a side at most.
  if (act === 'look' && !e.boss) return eitherWay() * (0.7 + 0.3 * Math.random());
  return Math.random() < ahead ? 0 : eitherWay() * turn();
}

/** Goes on with whatever somebody does, and answers the pose. */
function live(scene: OfficeScene, person: OfficePerson, t: number, restlessness: Restlessness) {
  // First of all, since pose and head target depend on the activity. `scene.time` must still be
  // that of the previous frame here, or the head would not move.
  if (t > person.actEnd) nextActivity(person, t);
  const pose = scene.reducedMotion ? { amp: 0, mugR: 0 } : activityPose(person, t);
  if (t > person.nextTurn) {
    person.turnTo = headTarget(person, restlessness);
    person.nextTurn = t + lerp(...restlessness.nextTurn, Math.random());
  }
  // After the draw above, so that a pose overrules it. The 0.4 outlasts the call until the next
  // turn is due, and keeps the owner from typing until then.
  if (pose.amp) person.turnTo = person.act === 'phone' ? 0.4 : 0;
  // While time stands still heads do, too.
  if (t > scene.time) person.turn = lerp(person.turn, person.turnTo, 0.15);
  if (t > person.nextPause) {
    person.typing = !person.typing;
    person.nextPause = t + lerp(...(person.typing ? restlessness.typing : restlessness.pause), Math.random());
  }
  return pose;
}

/**
 * The target counts, not where the head is now: the hands rest as soon as a turn begins.
 */
const isTyping = ({ act, typing, turnTo }: OfficePerson) => act === 'work' && typing && Math.abs(turnTo) < 0.3;

/** How far a hand is above the keys. */
const keystroke = (angle: number) => -2.6 * Math.max(0, Math.sin(angle));

/** `far`: on the far side of the desk, facing the viewer. */
export function drawSeatedPerson(ctx: Ctx, scene: OfficeScene, person: OfficePerson, t: number, far: boolean) {
  if (!person.seat) return;
  const pose = live(scene, person, t, staffRestlessness);
  const [x, y, s] = seatPlace(scene.layout, person.seat);
  const { lk, ph, spd, turn } = person;
  const pace = t * spd;
  const types = isTyping(person);
  // At pace 1 each hand strikes about 2.4 times a second. The shift of 2.2 keeps the two hands
  // apart, and `ph` keeps colleagues out of step.
  const options: SeatedOptions = {
    ...pose,
    turn,
    typeL: types ? keystroke(15 * pace + ph) : 0,
    typeR: types ? keystroke(15 * pace + ph + 2.2) : 0,
    bob: 0.6 * Math.sin(1.3 * pace + ph),
  };
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(s, s);
  if (far) {
    drawSeatedWorker(ctx, lk, { ...options, blink: mod(t + 3 * ph, 4.2) < 0.12, detail: s > 0.55 });
  } else {
    drawSeatedWorkerBack(ctx, lk, options);
  }
  ctx.restore();
  // The scaling is undone by now, so each length is multiplied by `s` here.
  person.box = [x - 22 * s, y - 128 * s, 44 * s, (far ? 90 : 100) * s];
  person.head = [x, y - 109 * s, s];
}

/** The owner sits 60 units behind the middle of the room. */
const ownerHead = 139;

export function drawOwnerAtDesk(ctx: Ctx, scene: OfficeScene, t: number) {
  const { owner, layout, reducedMotion } = scene;
  if (!owner) return;
  const pose = live(scene, owner, t, ownerRestlessness);
  const [x, y, s] = layout.proj(layout.boss.X, layout.boss.D);
  const pace = 1.1 * t;
  const types = isTyping(owner);
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(s, s);
  drawOwnerDesk(ctx, layout, {
    ...pose,
    turn: owner.turn,
    blink: mod(t + 1.1, 4.6) < 0.12,
    typeL: types ? keystroke(14 * pace + 1) : 0,
    typeR: types ? keystroke(14 * pace + 3.2) : 0,
    bob: 0.6 * Math.sin(1.2 * pace),
    detail: true,
  });
  ctx.restore();
  const headY = y - ownerHead * s;
  owner.head = [x, headY, s];
  owner.box = [x - 24 * s, headY - 22 * s, 48 * s, 70 * s];

  const isTalking = owner.act === 'phone' && (pose.amp ?? 0) > 0.6 && !reducedMotion;
  // Steps of two thirds of a second, the first of every three without a bubble. At t = 5 it is
  // step 7, which shows one, and 5 / 2.2 rounds down to 2: a house.
  if (isTalking && Math.floor(1.5 * t) % 3 !== 0) {
    const kind = Math.floor(t / 2.2) % 2 ? 'chart' : 'house';
    drawThoughtBubble(ctx, x + 20 * s, headY - 14 * s, Math.max(0.75, 1.25 * s), kind, 1);
  }
}
