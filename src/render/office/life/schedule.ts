/*
 * Decides when somebody in the office has a thought, meets a colleague or goes on an errand.
 * Called with the current time, `startMoments` compares it with three due times kept on the scene,
 * and sets a passed one anew even when nothing could begin. Talks and errands both end up in
 * `scene.walks`, so each counts against the other's limit.
 */
import { pickOne } from '../../../base/random.ts';
import type { OfficePerson, OfficeScene } from '../kit/records.ts';
import { isPresent } from './activities.ts';
import { meetingPlaces } from './routes.ts';
import { thoughtKinds } from './thoughts.ts';
import { isTaken, startWalk } from './walks.ts';

/** Two who work and sit near each other meet beside their desks. They leave at the same moment. */
export function startTalk(scene: OfficeScene, t: number) {
  const { persons, layout } = scene;
  const working = persons.filter(isPresent).filter(({ act }) => act === 'work');
  if (working.length < 2 || layout.islands.length === 0) return;
  const first = pickOne(Math.random, working);
  const distance = ({ seat }: OfficePerson) =>
    Math.hypot((seat?.X ?? 0) - (first.seat?.X ?? 0), (seat?.D ?? 0) - (first.seat?.D ?? 0));
  const others = working.filter((person) => person !== first).toSorted((a, b) => distance(a) - distance(b));
  const second = pickOne(Math.random, others.slice(0, 3));
  if (!first.seat) return;

  const side = Math.random() < 0.5 ? -1 : 1;
  const [left, right] = meetingPlaces(layout, first.seat.isl, first.seat.X, side);
  // Both places are checked before either walk begins, since `startWalk` at once adds the walk and
  // marks the person away.
  if (isTaken(scene, left) || isTaken(scene, right)) return;
  const talk = ++scene.talks;
  const lead = startWalk(scene, first, t, left, { talk, lead: true });
  const mate = startWalk(scene, second, t, right, { talk });
  if (!lead || !mate) return;
  [lead.mate, mate.mate] = [mate, lead];
  // Both set off at `t`, so leaving together takes unequal stays: with ways of 2 and 3 seconds and
  // a draw of 0.5, `end` is 10 and the stays are 8 and 7.
  const end = Math.max(lead.tw, mate.tw) + 5 + 4 * Math.random();
  for (const walk of [lead, mate]) walk.stay = end - walk.tw;
}

function startThought(scene: OfficeScene, t: number) {
  const present = scene.persons.filter(isPresent);
  if (present.length > 0) {
    scene.bubbles.push({ p: pickOne(Math.random, present), t0: t, kind: pickOne(Math.random, thoughtKinds) });
  }
}

/** Few at a time: most people work. */
function startErrand(scene: OfficeScene, t: number) {
  const idle = scene.persons.filter(isPresent);
  // Seven present allow 1 walk, sixteen allow 3, and from 32 on it stays at 5.
  const most = Math.min(5, 1 + Math.floor(idle.length / 8));
  if (idle.length > 0 && scene.walks.length < most) startWalk(scene, pickOne(Math.random, idle), t);
}

/** Now and then somebody has a thought, a talk or an errand; the more people, the more often. */
export function startMoments(scene: OfficeScene, t: number) {
  const count = scene.persons.filter(Boolean).length;
  if (t > scene.nextThought && count > 0) {
    startThought(scene, t);
    // From 30 people on the pause is at its shortest, 0.7 to 4.2 seconds.
    scene.nextThought = t + 2.2 + 3.5 * Math.random() - Math.min(1.5, count / 20);
  }
  if (t > scene.nextTalk) {
    if (scene.walks.length < 4 && count >= 3) startTalk(scene, t);
    scene.nextTalk = t + 9 + 10 * Math.random() - Math.min(5, count / 6);
  }
  if (t > scene.nextWalk) {
    startErrand(scene, t);
    scene.nextWalk = t + 3 + 4.5 * Math.random();
  }
}
