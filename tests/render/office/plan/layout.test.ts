/*
 * Checks the plan of an office as plain geometry, without painting. A general test turns each
 * layout into spans and a list of named faults, over many combinations of facilities, stages and
 * canvas sizes. The other tests pin the numbers of small and large offices, the projection from
 * floor to canvas, the places of the seats, and canvases too small to be useful.
 */
import { describe, expect, test } from 'vitest';
import { sampleSizes } from '../../../../look/office/sample-offices.ts';
import type { OfficeLayout, Span } from '../../../../src/render/office/kit/records.ts';
import { planOfficeLayout, seatPlace } from '../../../../src/render/office/plan/layout.ts';
import { viewProps } from '../../../../src/render/office/plan/view-props.ts';
import { staircaseSpan } from '../../../../src/render/office/plan/wall-features.ts';
import { allOffices } from '../furnished.ts';

/**
 * A thing without a width becomes a span of no length at its middle.
 */
const around = ({ X, w = 0 }: { X: number; w?: number }): Span => [X - w / 2, X + w / 2];

/** Neighbours, left to right, that stand in each other. */
function overlaps(spans: readonly Span[]): Span[][] {
  // Sorts a copy by left edge, after which comparing neighbours is enough: if any two spans
  // overlap, the earlier one also overlaps the span right after it. In the flatMap, index i points
  // to the left neighbour because the first span was cut off. The small tolerance lets edges
  // touch.
  const sorted = [...spans].sort((one, other) => one[0] - other[0]);
  return sorted
    .slice(1)
    .flatMap((span, i) => (span[0] < (sorted[i] as Span)[1] - 1e-6 ? [[sorted[i] as Span, span]] : []));
}

/** What stands wrong in this office. */
function faults(layout: OfficeLayout): string[] {
  const { roomW, roomD, islands, seats, floorItems, zoneL, zoneR, N } = layout;
  // View props without a width are left out here, and the stairs join the wall if the level has
  // them.
  const wall = [...layout.wallItems, ...viewProps(layout).filter(({ w }) => w)].map(around);
  const stairs = staircaseSpan(layout);
  if (stairs) wall.push(stairs);
  const front = Math.max(...islands.map(({ D }) => D));
  const rooms = floorItems.map(({ D, d }) => D + d / 2);
  // Rooms are sorted into the left or right zone by their middle and then compared by depth alone.
  const isZone = (zone: Span) => floorItems.filter(({ X }) => X > zone[0] && X < zone[1]);
  const depths = [zoneL, zoneR].flatMap((zone) =>
    overlaps(isZone(zone).map(({ D, d }): Span => [D - d / 2, D + d / 2])),
  );
  const tires = viewProps(layout).find(({ k }) => k === 'tires');
  // Without tyres in the office this is never true, so the check passes.
  const inTires = (room: { X: number; D: number; w: number; d: number }) =>
    tires && Math.abs(room.X - tires.X) < room.w / 2 && Math.abs(room.D - tires.D) < room.d / 2;
  // Each key is the message for a condition that must not hold. The desks are widened by 5 on both
  // sides before they are compared with the zones, and the floor must reach at least 122 beyond
  // the middle of the front island. Seats are numbered by their position in the list.
  const checks: Record<string, boolean> = {
    'tyres stand in a room': floorItems.some(inTires),
    'things stand in each other along the wall': overlaps(wall).length > 0,
    'the wall is too short': wall.some(([left, right]) => left < -roomW / 2 || right > roomW / 2),
    'zones and desks overlap': overlaps([zoneL, [layout.deskL - 5, layout.deskR + 5], zoneR]).length > 0,
    'rooms overlap': depths.length > 0,
    'something stands before the front edge': Math.max(front + 122, ...rooms) > roomD,
    'the number of seats is wrong': seats.length !== N || seats.some(({ idx }, i) => idx !== i),
  };
  // Gives back just the messages whose condition came true, so a sound layout yields an empty
  // list.
  return Object.keys(checks).filter((name) => checks[name]);
}

test.each(Object.entries(sampleSizes))('with any facilities, nothing stands in anything else (%s)', (_, [W, H]) => {
  const wrong: string[] = [];
  for (const stage of [1, 2, 3]) {
    for (const [officeLvl, items] of allOffices(stage)) {
      const found = faults(planOfficeLayout({ officeLvl, items }, W, H));
      if (found.length > 0) wrong.push(`level ${officeLvl} ${JSON.stringify(items)}: ${found.join(', ')}`);
    }
  }
  expect(wrong.slice(0, 20)).toEqual([]);
});

describe('an empty office', () => {
  test('on level 1 has one island with seats far, near and far', () => {
    const layout = planOfficeLayout({}, 800, 400);
    expect(layout.seats.map(({ back }) => back)).toEqual([true, false, true]);
    expect(layout).toMatchObject({ lvl: 1, N: 3, Bc: 1, c: 2, extraD: 0, wallItems: [] });
    // The second argument is the number of decimals: 3 allows a difference of 0.0005, and 0 allows
    // half a unit.
    expect(layout.k).toBeCloseTo(0.993, 3);
    expect(layout.roomD).toBeCloseTo(443, 0);
    expect(layout.roomW).toBeCloseTo(805.3, 0);
    expect(layout.fy0).toBeCloseTo(195.4, 0);
    expect(layout.floorItems.map(({ k }) => k)).toEqual(['boss']);
  });

  test('on level 7 has six islands in three rows', () => {
    const layout = planOfficeLayout({ officeLvl: 7 }, 1200, 600);
    expect(layout.islands.map(({ r, b, n }) => [r, b, n])).toEqual([
      [0, 0, 8],
      [0, 1, 8],
      [1, 0, 8],
      [1, 1, 8],
      [2, 0, 8],
      [2, 1, 8],
    ]);
    expect(layout.k).toBeCloseTo(0.86, 2);
    expect(layout.roomD).toBeCloseTo(1074, 0);
  });

  test.each([
    [undefined, 1],
    [0, 1],
    [Number.NaN, 1],
    [9, 7],
  ])('of level %s counts as level %i', (officeLvl, lvl) => {
    // For undefined the key is left out altogether. Zero and NaN fall to the lowest level, and 9
    // is held at the highest, 7.
    expect(planOfficeLayout({ ...(officeLvl === undefined ? {} : { officeLvl }) }, 549, 387).lvl).toBe(lvl);
  });
});

test('the floor ends at the bottom of the canvas, and things grow toward it', () => {
  const layout = planOfficeLayout({ officeLvl: 5 }, 549, 387);
  // The right front corner of the floor lands on the right bottom corner of the canvas at full
  // scale k. The middle of the back edge lands at 274.5, half of 549, with 0.86 of that scale.
  const [x, y, s] = layout.proj(layout.roomW / 2, layout.roomD);
  expect([x, y, s]).toEqual([expect.closeTo(549), expect.closeTo(387), expect.closeTo(layout.k)]);
  expect(layout.proj(0, 0)).toEqual([274.5, layout.fy0, expect.closeTo(0.86 * layout.k)]);
});

test('people sit at the scale of their island, beside the middle of their desk', () => {
  const layout = planOfficeLayout({ officeLvl: 5 }, 549, 387);
  for (const seat of layout.seats) {
    const [x, y, s] = layout.proj(seat.isl.X, seat.isl.D);
    const place = seatPlace(layout, seat);
    expect(place[2]).toBe(s);
    // Dividing by the scale turns canvas distances back into room units. Canvas y grows downward,
    // so the far seats lie 32.5 above the island's middle and the near ones 32.5 below it.
    expect([(place[0] - x) / s - seat.lx, (place[1] - y) / s]).toEqual(
      seat.back ? [expect.closeTo(-4), expect.closeTo(-32.5)] : [expect.closeTo(-8), expect.closeTo(32.5)],
    );
  }
});

test('a canvas of no height still has a room with an end', () => {
  for (const [W, H] of [
    [0, 0],
    [800, 8],
    [3, 500],
  ] as const) {
    const layout = planOfficeLayout({ officeLvl: 7 }, W, H);
    // A scale of zero would make divisions by it endless. Both comparisons also fail for NaN.
    expect(layout.k).toBeGreaterThan(0);
    expect(layout.roomD).toBeLessThan(1e5);
  }
});
