/*
 * Paints the furniture of the office into recording contexts and judges it by its marks: extent,
 * number, and the anchors that painters leave for steam, lights and people. checkPainter runs a
 * painter through a range of offices and returns the recordings by name, while single cases plan
 * one layout and paint it once. The tests also guard how many random numbers an item uses, because
 * items share the generator of their pass.
 */
import { describe, expect, test } from 'vitest';
import { levels } from '../../../../look/office/sample-offices.ts';
import { makeRng, rngFrom } from '../../../../src/base/random.ts';
import { drawFloorRooms } from '../../../../src/render/office/furniture/floor-rooms.ts';
import { drawOfficeItem, officeItems } from '../../../../src/render/office/furniture/items.ts';
import { drawViewProps } from '../../../../src/render/office/furniture/level-props.ts';
import { drawWallFacilities } from '../../../../src/render/office/furniture/wall-facilities.ts';
import type {
  FacilityAnchors,
  FloorRoom,
  ItemKey,
  OfficeLayout,
  RoomAnchors,
  SceneAnchors,
  WallFacility,
} from '../../../../src/render/office/kit/records.ts';
import { heightToY } from '../../../../src/render/office/kit/shapes.ts';
import { itemSizes } from '../../../../src/render/office/plan/item-sizes.ts';
import { planOfficeLayout } from '../../../../src/render/office/plan/layout.ts';
import { viewProps } from '../../../../src/render/office/plan/view-props.ts';
import { drawLamps } from '../../../../src/render/office/room/lamps.ts';
import { recordingContext } from '../../recording-context.ts';
import { furnish } from '../furnished.ts';
import { checkPainter } from '../painting.ts';

const itemKeys = Object.keys(officeItems) as ItemKey[];

/** The numbers that an item takes from the generator of its pass. */
function drawsOf(k: ItemKey, layout: OfficeLayout): number {
  // The fixed seed makes the count repeatable; the wrapper below counts each number on its way
  // through.
  const random = makeRng(5);
  let count = 0;
  const counting = rngFrom(() => {
    count += 1;
    return random();
  });
  drawOfficeItem(recordingContext(), k, counting, layout);
  return count;
}

describe('items', () => {
  test.each(itemKeys)('%s paints soundly in every office, near its footprint', (k) => {
    const { w, h = 0 } = itemSizes[k];
    const painted = checkPainter((ctx, layout) => {
      // Both variants go into the same recording, so the limits below hold for the two together.
      for (const free of [false, true]) drawOfficeItem(ctx, k, makeRng(313 * layout.lvl + 7), layout, free);
    });
    for (const ctx of Object.values(painted)) {
      // The origin is the foot of the item and y grows downwards, so -y0 is its height on the
      // canvas.
      const [x0, y0, x1] = ctx.painted ?? [0, 0, 0];
      expect(ctx.marks.length).toBeGreaterThan(3);
      // Shadows, lamplight and leaves reach a little further.
      expect(Math.max(-x0, x1)).toBeLessThan(w / 2 + 50);
      // An item without a height of its own has h = 0 and merely has to reach above its foot.
      expect(-y0).toBeGreaterThan(0.6 * h * heightToY);
    }
  });

  test('draw as many numbers as ever: one more would change all that follow', () => {
    const layout = planOfficeLayout({ officeLvl: 6 }, 549, 387);
    // Items that take no numbers are dropped, so one that starts to take some shows up as an extra
    // key.
    const counts = Object.fromEntries(itemKeys.map((k) => [k, drawsOf(k, layout)]).filter(([, count]) => count));
    // The bar is checked apart because its count depends on the bottles. With n of them it is 12 +
    // 42 + 2n, so the rest is 2n: even, at most 84, and above 42 when more than half the places
    // are filled.
    const { bar, ...others } = counts;
    expect(others).toEqual({ workbench: 15, coat: 2, plantT: 2, cabinet: 7, pod: 320, armchair: 1 });
    // 42 places for bottles: three numbers each, or one where none stands. Twelve for the gloss.
    expect((bar as number) - 12 - 42).toSatisfy((rest: number) => rest % 2 === 0 && rest > 42 && rest <= 84);
  });
});

const facility = (k: WallFacility['k'], lvl: number, w: number) => {
  // One anchors object serves all the paintings of this call, so entries of several offices may
  // gather in it.
  const anchors: FacilityAnchors = { leds: [], steam: null };
  // At X = 0 the boxes can be measured to the left and right of zero.
  const painted = checkPainter((ctx, layout) => drawWallFacilities(ctx, { k, lvl, X: 0, w }, layout, anchors));
  return { anchors, marks: Object.values(painted)[0]?.marks.length ?? 0, painted };
};

describe('facilities', () => {
  test.each([
    ['coffee', [150, 190, 230]],
    ['library', [94, 178, 262]],
    ['server', [76, 142, 208]],
    ['plotter', [178, 226, 274]],
  ] as const)('%s looks different at every stage and stays within its width', (k, widths) => {
    const stages = widths.map((w, i) => facility(k, i + 1, w));
    // Three different numbers of marks stand for three different looks.
    expect(new Set(stages.map(({ marks }) => marks)).size).toBe(3);
    stages.forEach(({ painted }, i) => {
      // Gradients are left out, as light and shadow may spill over the width.
      const solid = Object.values(painted)[0]?.marks.filter(({ color }) => color !== 'gradient') ?? [];
      const reach = Math.max(...solid.flatMap(({ box }) => (box ? [-box[0], box[2]] : [])));
      // The first coffee corner is 150 wide, so it may reach 75 + 6 = 81 to either side.
      expect(reach).toBeLessThanOrEqual((widths[i] as number) / 2 + 6);
    });
  });

  test('steam rises over the coffee, lights blink in the racks', () => {
    expect(facility('coffee', 1, 150).anchors).toEqual({ leds: [], steam: [-30, expect.closeTo(-103.25)] });
    // Painted once with anchors of its own, so that the lights of a single rack front are counted:
    // 70 to 110 of 3 × 42 = 126 places.
    const anchors: FacilityAnchors = { leds: [], steam: null };
    const layout = planOfficeLayout({ officeLvl: 5 }, 549, 387);
    drawWallFacilities(recordingContext(), { k: 'server', lvl: 3, X: 0, w: 208 }, layout, anchors);
    // Three places in each of 42 units, most of them taken.
    expect(anchors.leds.length).toBeGreaterThan(70);
    expect(anchors.leds.length).toBeLessThan(110);
    expect(anchors.steam).toBeNull();
  });
});

describe('rooms', () => {
  const roomSizes = { meeting: [220, 230], training: [200, 240], lounge: [230, 190], model: [160, 150] } as const;

  test('paint soundly at every stage', () => {
    for (const [k, [w, d]] of Object.entries(roomSizes)) {
      for (const lvl of [1, 2, 3]) {
        // Both sides of the office are tried, since a room can be arranged differently to the
        // right of the middle.
        for (const X of [-200, 200]) {
          const room = { k, lvl, X, D: 300, w, d } as FloorRoom;
          checkPainter((ctx, layout) => drawFloorRooms(ctx, room, layout, { targets: [] }));
        }
      }
    }
    // The owner's room comes with the layout, at the place and size planned for it.
    checkPainter((ctx, layout) => drawFloorRooms(ctx, layout.boss, layout, { targets: [] }));
  });

  test.each([
    [-200, -109, 'left'],
    [200, 109, 'right'],
  ])('one looks at the model at %i from the side of the desks', (X, standX, face) => {
    const anchors: RoomAnchors = { targets: [] };
    const layout = planOfficeLayout({ officeLvl: 5 }, 549, 387);
    drawFloorRooms(recordingContext(), { k: 'model', lvl: 1, X, D: 300, w: 160, d: 150 }, layout, anchors);
    // The viewer stands 91 from the middle of the model towards the middle of the office, -200 +
    // 91 = -109, and 30 nearer than it, facing back to it.
    expect(anchors.targets).toEqual([{ X: standX, D: 330, face }]);
  });
});

test('cooler and kettle tell where one stands at them; the kettle has the steam', () => {
  for (const lvl of levels) {
    const anchors: SceneAnchors = { leds: [], steam: null, targets: [] };
    const layout = planOfficeLayout({ officeLvl: lvl }, 549, 387);
    for (const prop of viewProps(layout)) drawViewProps(recordingContext(), prop, layout, anchors);
    // The level is part of both sides so that a failure names it.
    expect([lvl, anchors.targets.map(({ k, D }) => [k, D])]).toEqual([
      lvl,
      [lvl === 1 ? ['kettle', 70] : ['cooler', 60]],
    ]);
    expect(anchors.steam !== null).toBe(lvl === 1);
  }
  checkPainter((ctx, layout) => {
    for (const prop of viewProps(layout)) drawViewProps(ctx, prop, layout, { leds: [], steam: null, targets: [] });
  });
});

test('a lamp hangs over every island and the owner, two in the workshop; none crosses the name or is cut off above', () => {
  const painted = checkPainter(drawLamps);
  for (const lvl of levels) {
    const layout = planOfficeLayout({ officeLvl: lvl }, 549, 387);
    // The key must match the name given by checkPainter to the letter, double space included. A
    // miss yields no marks, which the count of glows then reports.
    const { marks = [] } = painted[`level ${lvl} empty  at 549 × 387`] ?? {};
    const glows = marks.filter(({ color }) => color === 'gradient');
    // Each lamp has one gradient, its glow. The one added at the end belongs to the owner.
    expect(glows, `level ${lvl}`).toHaveLength((lvl === 1 ? 2 : 1) * layout.islands.length + 1);
    if (lvl < 5) continue;
    // The line under the name lies 170 above the floor.
    const [, foot, size] = layout.proj(0, 0);
    // Glows may cross the line under the name; the solid parts must begin below it.
    for (const { box } of marks.filter((mark) => !glows.includes(mark))) {
      expect(box?.[1], `level ${lvl}`).toBeGreaterThan(foot - heightToY * 170 * size);
    }
  }
  // The word on the reception stands before the wall, 70 above the floor.
  const layout = furnish(6, { training: 1 });
  const [middle, foot, size] = layout.proj(0, 0);
  // The word as a rectangle: 40 to each side of the middle and 25 to 36 above the foot of the
  // wall, scaled with the view.
  const word = [middle - 40 * size, foot - 36 * size, middle + 40 * size, foot - 25 * size] as const;
  const loft = recordingContext();
  drawLamps(loft, layout);
  // Two rectangles overlap when each begins before the other ends, in both directions.
  const isBefore = ({ color, box }: (typeof loft.marks)[number]) => {
    const [x0, y0, x1, y1] = box ?? [0, 0, 0, 0];
    return color !== 'gradient' && x0 < word[2] && x1 > word[0] && y0 < word[3] && y1 > word[1];
  };
  // Without a reception in this office the next check would prove nothing.
  expect(layout.props?.map(({ k }) => k)).toContain('reception');
  expect(loft.marks.filter(isBefore)).toEqual([]);
  // A picture only 120 high leaves little room above; the lamps may stick out by 20 at most.
  const low = recordingContext(1600, 120);
  drawLamps(low, planOfficeLayout({ officeLvl: 5 }, 1600, 120));
  for (const { box } of low.marks) expect(box?.[1] ?? 0).toBeGreaterThanOrEqual(-20);
});
