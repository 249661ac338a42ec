/*
 * Checks how people behave over time: who gets which seat, how a walk runs from start to end, how
 * two people talk, and what a minute of frames does to the scene. Some tests ask the seating and
 * walking functions directly at chosen times, others play frames through the scene and read what
 * was recorded. Time is an argument throughout, so no real clock is needed, and Math.random is
 * replaced by a seeded generator before each test.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { levels, sampleOffice } from '../../../../look/office/sample-offices.ts';
import { makeRng } from '../../../../src/base/random.ts';
import type { OfficePerson, OfficeWalk } from '../../../../src/render/office/kit/records.ts';
import { seatStaff } from '../../../../src/render/office/life/activities.ts';
import { startTalk } from '../../../../src/render/office/life/schedule.ts';
import { drawWalk, startWalk, walkState } from '../../../../src/render/office/life/walks.ts';
import { planOfficeLayout } from '../../../../src/render/office/plan/layout.ts';
import { drawOfficeFrame } from '../../../../src/render/office/view/frame.ts';
import { recordingContext } from '../../recording-context.ts';
import { playTo, sceneOf } from './offices.ts';

beforeEach(() => {
  const random = makeRng(3);
  vi.spyOn(Math, 'random').mockImplementation(random);
});
// Without this the replaced Math.random would stay in place after the test.
afterEach(() => vi.restoreAllMocks());

const person = (id: string, dept: OfficePerson['e']['dept']) => ({ id, name: id, dept });

describe('people at their desks', () => {
  // Level 1 has three seats for four people. Both from pm come first, b before d, then c from
  // design, and a from qc is left over although a came first. With fewer people than seats the
  // answer keeps its length and the free seats stay empty.
  test('sit by department, in the order in which they came; who finds no seat stays away', () => {
    const layout = planOfficeLayout({ officeLvl: 1 }, 549, 387);
    const staff = [person('a', 'qc'), person('b', 'pm'), person('c', 'design'), person('d', 'pm')];
    const seated = seatStaff({ staff }, layout, []);
    expect(seated.map((one) => one?.e.id)).toEqual(['b', 'd', 'c']);
    expect(seatStaff({ staff: staff.slice(0, 1) }, layout, []).map((one) => one?.e.id)).toEqual([
      'a',
      undefined,
      undefined,
    ]);
  });

  // The third argument of seatStaff hands over the earlier persons. The same employee is found
  // there and keeps the running activity with its times, while the seat comes from the new layout.
  test('have a rhythm of their own, whatever their seat, and go on after a new layout', () => {
    const scene = sceneOf(sampleOffice(3, 'full'));
    const one = scene.persons[4] as OfficePerson;
    Object.assign(one, { act: 'yawn', act0: 2, actEnd: 4 });
    const layout = planOfficeLayout({ officeLvl: 7 }, 549, 387);
    const later = seatStaff({ staff: [one.e] }, layout, scene.persons)[0];
    expect(later).toMatchObject({ act: 'yawn', act0: 2, actEnd: 4, ph: one.ph, spd: one.spd });
    expect(later?.seat).not.toBe(one.seat);
  });
});

describe('a walk', () => {
  // Built while the tests are being collected, before any beforeEach has run, and shared by the
  // tests of this group.
  const scene = sceneOf(sampleOffice(4, 'full'));
  const someone = scene.persons[0] as OfficePerson;
  const walk = (changes: Partial<OfficeWalk>): OfficeWalk => ({
    p: someone,
    path: [
      [0, 300],
      [190, 300],
    ],
    segs: [190],
    len: 190,
    t0: 10,
    tw: 2,
    stay: 4,
    face: 'up',
    ...changes,
  });

  // A fade of 0.3 s lies at both ends, outside the two seconds of walking. With t0 = 10 the way
  // out runs from 10.3 to 12.3, the stay to 16.3, the way back to 18.3 and the last fade to 18.6.
  // So 11.3 and 17.3 are both halfway, at 95 of 190, and 10.15 is half faded in.
  test.each([
    [10.15, { X: 0, stand: false, alpha: 0.5, face: 'right' }],
    [11.3, { X: 95, stand: false, alpha: 1, face: 'right', papers: true, carry: false }],
    [14, { X: 190, stand: true, face: 'up', papers: true, carry: false }],
    [17.3, { X: 95, stand: false, face: 'left', papers: false, carry: true }],
    [18.5, { X: 0, stand: false, face: 'left' }],
  ])('of 190 units takes two seconds each way: at %d s', (t, expected) => {
    const { X = 0, alpha = 0, ...rest } = walkState(walk({ papers: true, carry: true }), t) ?? {};
    expect({ ...rest, X: Math.round(X), alpha: Number(alpha.toFixed(3)) }).toMatchObject(expected);
  });

  // With no way to go, the fades and the stay remain: 0.3 + 4 + 0.3 = 4.6 s from t0, during which
  // the person must keep a valid position although the path has a single point.
  test('ends, also one that leads nowhere', () => {
    expect(walkState(walk({}), 18.7)).toBeNull();
    const nowhere = walk({ path: [[5, 300]], segs: [], len: 0, tw: 0 });
    for (let t = 10; t < 14.6; t += 0.1) expect(walkState(nowhere, t)).toMatchObject({ X: 5, D: 300 });
  });

  test('takes papers to the owner and brings a cup from the coffee; nobody goes where somebody stands', () => {
    const { targets } = scene.anchors;
    // The walks are started one after another on the same scene, so each one takes its target from
    // those that follow. Once the targets run out, startWalk answers null.
    const walks = scene.persons.map((one) => startWalk(scene, one as OfficePerson, 0));
    const taken = walks.filter((one) => one !== null);
    expect(taken).toHaveLength(targets.length);
    const endsAt = (k: string) => {
      const target = targets.find((one) => one.k === k);
      return taken.find(({ path }) => path.at(-1)?.[0] === target?.X);
    };
    expect(endsAt('boss')).toMatchObject({ papers: true, carry: false });
    expect(endsAt('coffee')).toMatchObject({ papers: false, carry: true });
    expect(endsAt('library')).toMatchObject({ papers: false, carry: false });
  });
});

test('two who talk take turns, from the moment when both are there, and leave together', () => {
  const scene = sceneOf(sampleOffice(5, 'full'));
  // Puts the next event of each kind out of reach, so that the scene starts no other walk or talk
  // while this one plays.
  Object.assign(scene, { nextTalk: 1e9, nextWalk: 1e9, nextThought: 1e9 });
  startTalk(scene, 0);
  const [lead, mate] = scene.walks as [OfficeWalk, OfficeWalk];
  expect([lead.mate, mate.mate]).toEqual([mate, lead]);
  // The one with the shorter way waits longer, which lets both set off for their desks at the same
  // moment.
  expect(lead.tw + lead.stay).toBeCloseTo(mate.tw + mate.stay);

  // Speech is recognised by the bubble's colour alone, in a drawing of just this walk. A walk that
  // has no position yet counts as silent.
  const isSpeaking = (walk: OfficeWalk) => {
    const ctx = recordingContext();
    if (walk.at) drawWalk(ctx, scene, walk, walk.at);
    // Nobody wears the colour of the bubbles.
    return ctx.marks.some(({ color }) => color === '#fffaf2');
  };
  const turns: string[] = [];
  // The fade of 0.3 s plus the longer of the two ways is the moment when the second one arrives.
  const last = 0.3 + Math.max(lead.tw, mate.tw);
  playTo(scene, last + 5, (t) => {
    // Silence between turns is skipped and repeats are merged, so the list holds the changes of
    // speaker. Two speaking at once would show up as "lead and mate".
    const now = [isSpeaking(lead) && 'lead', isSpeaking(mate) && 'mate'].filter(Boolean).join(' and ');
    if (now && t < last) turns.push('too early');
    if (now && now !== turns.at(-1)) turns.push(now);
  });
  expect(turns).toEqual(['lead', 'mate', 'lead']);
});

test('an empty office is quiet: only the owner works', () => {
  const scene = sceneOf(sampleOffice(4, 'empty'));
  playTo(scene, 30);
  expect([scene.walks, scene.bubbles, scene.talks]).toEqual([[], [], 0]);
  expect(scene.owner?.head).toBeDefined();
});

test('a minute of work paints soundly on every level, and most people stay at their desks', () => {
  for (const lvl of levels) {
    const scene = sceneOf(sampleOffice(lvl, 'full'));
    let most = 0;
    // Steps of 2.9 s make 21 frames per level, and the scene has to cope with such leaps as well
    // as with smooth play.
    for (let t = 0; t < 60; t += 2.9) {
      const ctx = recordingContext(549, 387);
      const changes = ctx.watch();
      drawOfficeFrame(ctx, scene, t);
      expect(changes(), `level ${lvl} at ${t} s leaves changed`).toEqual([]);
      most = Math.max(most, scene.walks.length);
    }
    // Somebody must have walked at some time, or the upper limit would prove nothing.
    expect(most).toBeGreaterThan(0);
    expect(most).toBeLessThanOrEqual(6);
  }
});
