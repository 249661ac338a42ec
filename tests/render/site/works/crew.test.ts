/*
 * Checks where the figures of a floor crew stand by reading their marks back from the screen. film
 * paints one figure at a time, finds its shadow and turns the shadow's middle into floor
 * coordinates i and j. The tests then hold these against walls, slab and deck edges for several
 * house lengths.
 */
import { expect, test } from 'vitest';
import { baysOf, clearHeight } from '../../../../src/render/site/house/measures.ts';
import { sitePoint } from '../../../../src/render/site/kit/projection.ts';
import { type CrewKind, drawFloorCrew } from '../../../../src/render/site/works/crew.ts';
import { testSite } from '../painting.ts';

const scale = 20;
/** Under every figure lies a shadow: its middle is where the feet stand. */
const shadow = 'rgba(20,24,40,0.28)';
const [Lx, Ly] = [19, 10];

/** Everybody of a crew, every two seconds for two minutes: where they stand, and the box around them. */
function film(kind: CrewKind, length = Lx) {
  return Array.from({ length: 60 }, (_, n) => {
    const { scene } = testSite({}, { scale, clock: 2000 * n });
    // Seed and clock change together, so the 60 samples are different figures at different
    // moments, not one figure followed through time.
    const crew = { kind, seed: 31 + 13 * n, Lx: length, Ly };
    drawFloorCrew(scene, 0, 0, { ...crew, count: 1 });
    const { marks } = scene.siteCtx;
    const [x0 = 0, y0 = 0, x1 = 0, y1 = 0] = marks.find(({ color }) => color === shadow)?.box ?? [];
    const origin = sitePoint(scene, 0, 0);
    const [across, down] = [((x0 + x1) / 2 - origin.x) / scale, ((y0 + y1) / 2 - origin.y) / scale];
    // Undoes the projection, where across is i - j and down is (i + j) / 2: across 4 and down 5
    // give i = 7 and j = 3.
    const [i, j] = [down + across / 2, down - across / 2];
    const top = Math.min(...marks.flatMap(({ box }) => (box ? [box[1]] : [])));
    // The slab's edge at the same place of the screen.
    const slab = sitePoint(scene, i + Ly - j, Ly, clearHeight).y;
    return { i, j, isUnderSlab: top >= slab };
  });
}

test.each(['res', 'finish', 'plaster', 'mason'] as const)(
  '%s: no slab cuts off a head, nobody walks through a wall',
  (kind) => {
    for (const length of [Lx, 8, 5]) {
      const { width } = baysOf(length);
      for (const { i, j, isUnderSlab } of film(kind, length)) {
        expect(isUnderSlab).toBe(true);
        expect(j).toBeLessThan(Ly);
        // The distance to the nearest bay line: with bays 4 wide, i = 9 gives |2.25 - 2| * 4 = 1.
        const beside = Math.abs(i / width - Math.round(i / width)) * width;
        expect(beside).toBeGreaterThan(0.2);
      }
    }
  },
);

test.each(['tie', 'slabRebar', 'pour'] as const)('%s: nobody steps off the deck', (kind) => {
  for (const length of [Lx, 4]) {
    for (const { i, j } of film(kind, length)) {
      expect(Math.min(i, j)).toBeGreaterThan(0);
      expect(i).toBeLessThan(length);
      expect(j).toBeLessThan(Ly);
    }
  }
});
