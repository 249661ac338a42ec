/*
 * Checks where loose furniture ends up once the facilities are placed. Layouts come furnished from
 * a helper; the main test turns everything in them into rectangles on the floor and looks for
 * those that meet or leave the room. The later tests look at single rules: the bicycle's place,
 * what moves from wall to floor, what makes way for a facility, which windows stay open, and the
 * order on the floor.
 */
import { describe, expect, test } from 'vitest';
import { levels, sampleSizes } from '../../../../look/office/sample-offices.ts';
import type { FloorPlantKey, ItemKey, OfficeLayout } from '../../../../src/render/office/kit/records.ts';
import { floorPlantSizes, itemSizes } from '../../../../src/render/office/plan/item-sizes.ts';
import { islandHalfD } from '../../../../src/render/office/plan/layout.ts';
import { viewProps } from '../../../../src/render/office/plan/view-props.ts';
import { rollerDoor, staircaseSpan } from '../../../../src/render/office/plan/wall-features.ts';
import { allOffices, furnish } from '../furnished.ts';

type Size = readonly [width: number, height: number];

/**
 * The x values run from left to right and the d values from the back wall toward the viewer, each
 * pair with the smaller one first.
 */
type Footprint = [name: string, x0: number, x1: number, d0: number, d1: number];
/**
 * Two rectangles meet if they overlap in both directions. The comparisons are strict, so one that
 * ends at 10 does not meet one that begins at 10.
 */
const meet = (a: Footprint, b: Footprint) => a[1] < b[2] && b[1] < a[2] && a[3] < b[4] && b[3] < a[4];
const around = (name: string, X: number, D: number, w: number, d: number): Footprint => [
  name,
  X - w / 2,
  X + w / 2,
  D - d / 2,
  D + d / 2,
];

/** What stands in something else, or outside the room. */
function collisions(layout: OfficeLayout): string[] {
  const { roomW, roomD } = layout;
  // Things at the wall start 2 in front of it: with a depth of 20 they cover 2 to 22.
  const props = [
    ...(layout.props ?? []).map(({ k, X, w }) =>
      around(`${k} at the wall`, X, itemSizes[k].d / 2 + 2, w, itemSizes[k].d),
    ),
    ...(layout.fprops ?? []).map(({ k, X, D, plant }) => {
      // Plants and other items have separate size tables, and the plant flag decides which one the
      // key belongs to.
      const { w, d } = plant ? floorPlantSizes[k as FloorPlantKey] : itemSizes[k as ItemKey];
      return around(k, X, D, w, d);
    }),
  ];
  const stairs = staircaseSpan(layout);
  // Rectangles for what the layout has already fixed. Wall items claim the floor from 0 to 70 in
  // front of them and stairs from 0 to 30; a view prop without a width counts as 40 wide.
  const fixed = [
    ...layout.wallItems.map(({ k, X, w }) => around(k, X, 35, w, 70)),
    ...layout.floorItems.map(({ k, X, D, w, d }) => around(k, X, D, w, d)),
    ...layout.islands.map(({ X, D, w }) => around('desks', X, D, w, 2 * islandHalfD)),
    ...viewProps(layout).map(({ k, X, D, w }) => around(k, X, D, w ?? 40, 24)),
    ...(stairs ? [around('stairs', (stairs[0] + stairs[1]) / 2, 15, stairs[1] - stairs[0], 30)] : []),
  ];
  // Each piece is held against the fixed things and the pieces after it, so a pair is reported
  // once. The fixed things are not compared with each other here.
  const inEachOther = props.flatMap((prop, i) =>
    [...fixed, ...props.slice(i + 1)].filter((other) => meet(prop, other)).map(([other]) => `${prop[0]} in ${other}`),
  );
  const outside = props.filter(([, x0, x1, , d1]) => x0 < -roomW / 2 || x1 > roomW / 2 || d1 > roomD);
  return [...inEachOther, ...outside.map(([name]) => `${name} outside`)];
}

test('whatever the company buys, the furniture stands in nothing', () => {
  const wrong: string[] = [];
  for (const [lvl, items] of allOffices(3)) {
    const found = collisions(furnish(lvl, items));
    if (found.length > 0) wrong.push(`level ${lvl} ${Object.keys(items)}: ${found.join(', ')}`);
  }
  expect(wrong.slice(0, 20)).toEqual([]);
});

const keysAtWall = (layout: OfficeLayout) => (layout.props ?? []).map(({ k }) => k);
const keysOnFloor = (layout: OfficeLayout) => (layout.fprops ?? []).map(({ k }) => k);

describe('the workshop', () => {
  test('has its bicycle before the door and nothing else there', () => {
    const layout = furnish(1, {}, sampleSizes.wide);
    const door = rollerDoor(layout) as { X: number; w: number };
    for (const { k, X, w } of layout.props ?? []) {
      // They overlap along the wall when their middles are closer than half of both widths
      // together: for 60 and 100, closer than 80. The next line demands this of the bicycle and
      // forbids it to the rest.
      const isBeforeDoor = Math.abs(X - door.X) < (w + door.w) / 2;
      expect([k, isBeforeDoor]).toEqual([k, k === 'bike']);
    }
    expect(keysAtWall(layout)).toContain('bike');
    expect(keysOnFloor(layout)).not.toContain('bike');
  });

  test('keeps on the floor what finds no place at the wall', () => {
    // These two facilities use up the wall, so the workbench has to move to the floor instead of
    // vanishing.
    const layout = furnish(1, { coffee: 3, meeting: 3 });
    expect(keysAtWall(layout)).not.toContain('workbench');
    expect(keysOnFloor(layout)).toContain('workbench');
  });
});

test('a coffee corner takes the place of the kitchenette', () => {
  // On a wall this long, lack of room cannot be the reason why the kitchenette is missing.
  const wide: Size = [2400, 500];
  expect(keysAtWall(furnish(4, {}, wide))).toContain('kitchenette');
  expect(keysAtWall(furnish(4, { coffee: 1 }, wide))).not.toContain('kitchenette');
});

test('tall things hide no window that begins below their top', () => {
  for (const lvl of levels) {
    const { props = [], wins = [] } = furnish(lvl, {}, sampleSizes.wide);
    for (const { k, X, w } of props.filter((prop) => itemSizes[prop.k].tall)) {
      // A window is hidden if the thing overlaps it sideways and rises above its sill: a height of
      // 120 hides a sill at 90, but not one at 120. Windows of the full kind are exempt.
      const hidden = wins.filter(
        ([x0, x1, sill, , kind]) => X + w / 2 > x0 && X - w / 2 < x1 && kind !== 'full' && sill < (itemSizes[k].h ?? 0),
      );
      expect([lvl, k, hidden]).toEqual([lvl, k, []]);
    }
  }
});

test('things on the floor come from back to front, and stay where they are', () => {
  for (const lvl of levels) {
    const { fprops = [] } = furnish(lvl);
    // The mapped list is a new array, so sorting it leaves the furniture itself in its order.
    expect(fprops.map(({ D }) => D)).toEqual(fprops.map(({ D }) => D).sort((a, b) => a - b));
    // Furnishing the same level again must give the same places, so nothing here may depend on
    // chance.
    expect(furnish(lvl).fprops).toEqual(fprops);
  }
});
