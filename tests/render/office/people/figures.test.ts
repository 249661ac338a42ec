/*
 * Paints seated and walking figures on a recording context and examines the marks they leave. The
 * looks are the owner's and those of 120 sample people, enough to include each hair style. One
 * helper gives each figure a fresh context and checks that its state is left unchanged; the tests
 * then compare boxes, whole lists of marks or single colours.
 */
import { expect, test } from 'vitest';
import { samplePerson } from '../../../../look/office/sample-offices.ts';
import type { Activity, Facing, SeatedOptions, StaffLook } from '../../../../src/render/office/kit/records.ts';
import { hairShapes } from '../../../../src/render/office/people/hair.ts';
import { ownerLook, personLook } from '../../../../src/render/office/people/look.ts';
import { armTarget, drawSeatedWorker, drawSeatedWorkerBack } from '../../../../src/render/office/people/seated.ts';
import { drawOfficeWalker } from '../../../../src/render/office/people/walking.ts';
import { type RecordingContext, recordingContext } from '../../recording-context.ts';

const poses: readonly Activity[] = ['work', 'look', 'mug', 'yawn', 'up', 'lean', 'phone'];
const ways: readonly Facing[] = ['up', 'down', 'left', 'right'];
/** With them, every hair style, beard and kind of clothing. */
const people = [ownerLook, ...Array.from({ length: 120 }, (_, i) => personLook(samplePerson(i)))];

/**
 * Names no pose, so the tests can lay a pose over it and compare the result with this plain
 * figure.
 */
const rest: SeatedOptions = { turn: 0.4, typeL: -1, typeR: 0, bob: 0.3, detail: true };

/**
 * The shift comes before the watch begins, so it is not taken for a change made by the painter. It
 * puts the figure's origin at (380, 400), from which the limits below are measured.
 */
function paint(draw: (ctx: RecordingContext) => void): RecordingContext {
  const ctx = recordingContext();
  ctx.translate(380, 400);
  const changes = ctx.watch();
  draw(ctx);
  expect(changes()).toEqual([]);
  return ctx;
}

test('everybody can be painted in every pose and from every side', () => {
  // A style that nobody wears would never be seen.
  expect(new Set(people.map(({ hairStyle }) => hairStyle))).toEqual(new Set(Object.keys(hairShapes)));
  for (const look of people) {
    for (const pose of poses) {
      for (const draw of [drawSeatedWorker, drawSeatedWorkerBack]) {
        // A figure at its seat stays between the neighbours, 92 away.
        const [left = 0, top = 0, right = 0] =
          paint((ctx) => draw(ctx, look, { ...rest, pose, amp: 1, mugR: 1 })).painted ?? [];
        // The box must lie between 334 and 426 across, half of 92 on either side, and below 250.
        // The pose is part of the comparison so that a failure names it.
        expect([pose, left > 380 - 46, right < 380 + 46, top > 400 - 150]).toEqual([pose, true, true, true]);
      }
    }
    for (const way of ways) paint((ctx) => drawOfficeWalker(ctx, look, way, 2, true, 0.5));
  }
});

// With amp at 0 each pose must leave exactly the marks of the plain figure, even with a raised
// mugR; otherwise the figure would jump when an activity starts.
test('a pose begins at rest and ends on its target', () => {
  for (const draw of [drawSeatedWorker, drawSeatedWorkerBack]) {
    const resting = paint((ctx) => draw(ctx, ownerLook, rest)).marks;
    for (const pose of poses) {
      expect(paint((ctx) => draw(ctx, ownerLook, { ...rest, pose, amp: 0, mugR: 1 })).marks).toEqual(resting);
    }
  }
  const right = [13, -85, 17.5, -63, 6.5, -45] as Parameters<typeof armTarget>[6];
  // The mug moves the last four numbers and leaves the first two, 13 and -85, alone. In the next
  // check the sixth argument is 0 and the resting numbers come back unchanged.
  expect(armTarget(1, 'mug', 1, -90, 0, 1, right)).toEqual([13, -85, 18, -74, 5, -96]);
  expect(armTarget(1, 'phone', 1, -90, 0, 0, right)).toEqual(right);
});

test('a hand holds the mug, and nobody carries a cup behind their back', () => {
  // The coffee's own colour betrays the cup. It must be missing when the walker faces away, and
  // also from the front when nothing is carried.
  const coffee = '#6b4a35';
  const has = (color: string, draw: (ctx: RecordingContext) => void) =>
    paint(draw).marks.some((mark) => mark.color === color);
  const look = people[1] as StaffLook;
  expect(ways.filter((way) => has(coffee, (ctx) => drawOfficeWalker(ctx, look, way, 0, true)))).toEqual([
    'down',
    'left',
    'right',
  ]);
  expect(has(coffee, (ctx) => drawOfficeWalker(ctx, look, 'down', 0, false))).toBe(false);
});
