/*
 * Follows earned points from the overlay to the panel: they are taken over into `pending`, leave
 * it as whole numbers in flying tokens, and make the panel pulse. A helper builds a small office
 * with an overlay that the tests change between frames, and reads the texts of each frame. State
 * lives in the scene, so frames must be drawn in order of time.
 */
import { expect, test } from 'vitest';
import { sampleOffice } from '../../../../look/office/sample-offices.ts';
import type { OfficeOptions, OfficePerson, WorkOverlay } from '../../../../src/render/office/kit/records.ts';
import { drawContribution } from '../../../../src/render/office/life/contribution.ts';
import { projectScales, scaleKeys, scaleShortNames, statColours } from '../../../../src/sim/project-scales.ts';
import { recordingContext } from '../../recording-context.ts';
import { sceneOf, W } from './offices.ts';

const statMeta = Object.fromEntries(
  scaleKeys.map((k) => [k, { name: projectScales[k], short: scaleShortNames[k], col: statColours[k] }]),
);

/** An office that works on a house; `draw` answers the texts of a frame. */
function work(options: OfficeOptions = {}) {
  const overlay: WorkOverlay = {
    on: true,
    stats: { q: 0, p: 10, c: 20, t: 30, d: 40 },
    title: 'Дом',
    contrib: null,
    // Empties the overlay, so that the same points are not counted again in the next frame.
    take() {
      overlay.contrib = null;
    },
  };
  const scene = sceneOf(sampleOffice(1, 'full'), { statMeta, work: () => overlay, ...options });
  const [someone] = scene.persons as [OfficePerson];
  // The heads are placed by hand, as drawContribution is the only painter run here.
  for (const person of scene.persons) if (person) person.head = [200, 150, 0.6];
  const draw = (t: number): string[] => {
    const ctx = recordingContext();
    drawContribution(ctx, scene, t, W);
    // Set after painting, so that during a frame `scene.time` still holds the time of the one
    // before.
    scene.time = t;
    return ctx.marks.flatMap(({ text }) => text ?? []);
  };
  return { overlay, scene, id: someone.e.id, draw };
}

test('whole points fly from whoever earned them, the largest first; the rest waits for more', () => {
  const { overlay, scene, id, draw } = work();
  const { pending } = scene.contribution;
  overlay.contrib = { [id]: { q: 2.6, t: 4, d: 0.5 }, nobody: { q: 9 } };
  expect(draw(1)).toContain('+4');
  // The 4 leaves at once and is taken off; 2.6 waits its turn, and 0.5 is less than a whole point.
  expect([overlay.contrib, pending[id]]).toEqual([null, { q: 2.6, t: 0, d: 0.5 }]);
  expect(draw(1.5)).not.toContain('+2');
  expect(draw(2)).toContain('+2');
  // Two of the 2.6 have flown, and the fraction stays for later.
  expect(pending[id]?.q).toBeCloseTo(0.6);
  draw(3);
  expect(draw(3.5).filter((text) => text.startsWith('+'))).toEqual([]);
  expect(Object.keys(scene.contribution.pulse)).toEqual(['t', 'q']);
});

test('a team sends its points one after the other, and all at once where nothing may move', () => {
  const points = (texts: string[]) => texts.filter((text) => text.startsWith('+'));
  const moving = work();
  const ids = moving.scene.persons.flatMap((person) => person?.e.id ?? []);
  const earned = () => Object.fromEntries(ids.map((id) => [id, { q: 1, p: 2 }]));
  moving.overlay.contrib = earned();
  // A person's 2 goes before the 1. A frame 0.03 seconds later brings no second token; by 1.13
  // there are two and by 1.26 three.
  expect([1, 1.03, 1.13, 1.26].map((t) => points(moving.draw(t)))).toEqual([
    ['+2'],
    ['+2'],
    ['+2', '+2'],
    ['+2', '+2', '+2'],
  ]);
  const still = work({ reducedMotion: true });
  still.overlay.contrib = earned();
  expect(points(still.draw(3))).toHaveLength(ids.length);
});

test('values count up with every frame, and at once where nothing moves', () => {
  const { overlay, draw } = work();
  draw(1);
  overlay.stats = { ...overlay.stats, q: 100 };
  // The second text is the value of `q`. It climbs from 0 to 8 and 15, and a frame in which no
  // time has passed jumps to the end.
  expect([draw(1.03), draw(1.06), draw(1.06)].map((texts) => texts[1])).toEqual(['8', '15', '100']);
  const still = work({ reducedMotion: true });
  still.draw(3);
  still.overlay.stats = { ...still.overlay.stats, q: 100 };
  expect(still.draw(3)[1]).toBe('100');
});

test('without a house there is no panel, and what has been earned is kept for the next one', () => {
  const { overlay, scene, id, draw } = work();
  overlay.contrib = { [id]: { q: 2, p: 1 } };
  draw(1);
  overlay.on = false;
  expect(draw(1.2)).toEqual([]);
  // The 2 had already left as a token and goes with the panel; the 1 was still waiting and stays.
  expect([scene.contribution.tokens, scene.contribution.pending[id]]).toEqual([[], { q: 0, p: 1 }]);
});
