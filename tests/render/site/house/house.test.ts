/*
 * Paints houses of a building site into a recording context and judges them by their marks: which
 * colours occur, how high or wide the boxes reach and how many marks there are. painted runs the
 * whole house painter on a canvas large enough to show everything. Other tests build a house and
 * one storey first, then call a single painter for rooms, ornaments, roof or balconies and compare
 * the result with corners projected by sitePoint. Since y grows downwards, the top of a house is
 * its smallest y.
 */
import { expect, test } from 'vitest';
import type { SiteWish } from '../../../../look/site/sample-site.ts';
import { facadeStyles } from '../../../../src/render/common/facades.ts';
import { drawBalconies } from '../../../../src/render/site/house/balconies.ts';
import { drawOrnaments } from '../../../../src/render/site/house/facade-ornaments.ts';
import { drawSiteHouse } from '../../../../src/render/site/house/house.ts';
import { houseOf, storeyOf } from '../../../../src/render/site/house/progress.ts';
import { drawRoof } from '../../../../src/render/site/house/roof.ts';
import { drawRooms } from '../../../../src/render/site/house/rooms.ts';
import { type WallSide, wallOf } from '../../../../src/render/site/house/wall.ts';
import type { QueueEntry } from '../../../../src/render/site/kit/model.ts';
import { sitePoint, windowSpans } from '../../../../src/render/site/kit/projection.ts';
import { siteColors } from '../../../../src/render/site/kit/site-colors.ts';
import type { Mark } from '../../recording-context.ts';
import { type SiteWeather, testSite } from '../painting.ts';

/** One queue's house, seen whole. */
function painted(wish: SiteWish, weather: SiteWeather = {}, change: (queue: QueueEntry) => QueueEntry = (q) => q) {
  const { scene, layout } = testSite(wish, { scale: 11, ...weather });
  // Set before painting, since the house painter leaves out storeys that are off the canvas.
  Object.assign(scene, { canvasW: 2000, canvasH: 2000, viewOrigin: [600, 1500] });
  drawSiteHouse(scene, layout.K, change(layout.show[0] as QueueEntry), 0);
  return scene.siteCtx;
}

const colors = (marks: readonly Mark[]) => new Set(marks.map(({ color }) => color));
/**
 * The smallest upper edge, so a lower number means a taller house. Marks without a box count as
 * 9999 and cannot win.
 */
const heightOf = (marks: readonly Mark[]) => Math.min(...marks.map(({ box }) => box?.[1] ?? 9999));

const plans: [choice: string, plans: SiteWish['plan'][]][] = [
  ['facade', Object.keys(facadeStyles).map((style) => ({ style }))],
  ['shape', ['bar', 'lshape', 'terrace', 'podium', 'ushape', 'round'].map((arch) => ({ arch }))],
  ['crown', ['flat', 'roof', 'crown'].map((crown) => ({ crown }))],
  ['balconies', ['std', 'french', 'loggia', 'pano'].map((balc) => ({ balc }))],
];

test.each(plans)('every choice of %s shows on the house', (_, choices) => {
  for (const cut of [true, false]) {
    // The whole list of marks is compared as text, so two choices count as different as soon as
    // one colour or box differs.
    const pictures = choices.map((plan) => JSON.stringify(painted({ stage: 'done', plan }, { cut }).marks));
    expect(new Set(pictures).size).toBe(choices.length);
  }
});

test('a queue that nobody has begun is staked out, whatever stands beside it', () => {
  const { marks } = painted({ stage: 'facade' }, {}, (queue) => ({ ...queue, started: false }));
  expect(marks.map(({ kind }) => kind)).toEqual(['stroke', 'fill', 'fill', 'fill', 'fill']);
});

test('a house grows storey by storey, and keeps bare concrete on top until its walls stand', () => {
  // withoutCrane is declared further down; that works because a test's body runs only after the
  // whole module has been evaluated.
  const heights = [0.1, 0.3, 0.5, 0.7, 0.9].map((share) =>
    heightOf(painted({ stage: 'frame', share, plan: { arch: 'bar' } }, {}, withoutCrane).marks),
  );
  expect(heights).toEqual(heights.toSorted((a, b) => b - a));
  // The sorted order alone would let equal heights pass; five different values prove that each
  // share adds something.
  expect(new Set(heights).size).toBe(5);

  // This colour serves as the sign that the roof is finished: absent for the first two stages,
  // present for the last two.
  const membrane = '#3e4247';
  const stages = (['frame', 'walls', 'facade', 'done'] as const).map((stage) =>
    colors(painted({ stage, share: 0.9 }).marks).has(membrane),
  );
  expect(stages).toEqual([false, false, true, true]);
});

/** Its crane stands higher than the house. */
const withoutCrane = (queue: QueueEntry): QueueEntry => ({ ...queue, L: { ...queue.L, facade: 0.97 } });

test('windows are lit by night in a finished house only, and always the same ones', () => {
  const lit = (stage: 'facade' | 'done', weather: SiteWeather) => {
    const { marks } = painted({ stage }, { cut: false, ...weather });
    // Filtering by the colour of the light leaves the lit windows with their boxes, so equal texts
    // mean the same windows. With none lit the text is "[]".
    return JSON.stringify(marks.filter(({ color }) => color === 'rgba(255,190,92,0.3)'));
  };
  expect(lit('facade', {})).toBe('[]');
  expect(lit('done', { day: true })).toBe('[]');
  expect(lit('done', { clock: 90_000 })).toBe(lit('done', {}));
  // Counts characters of the text, not windows; it makes sure that the comparison above was not
  // between two empty lists.
  expect(lit('done', {}).length).toBeGreaterThan(100);
});

test('behind closed walls nothing is painted', () => {
  const flatFloor = '#b88a58';
  const [open, closed] = [true, false].map((cut) => painted({ stage: 'done' }, { cut })) as [
    ReturnType<typeof painted>,
    ReturnType<typeof painted>,
  ];
  // The open house must show the floor, or its absence behind closed walls would prove nothing.
  expect([colors(open.marks).has(flatFloor), colors(closed.marks).has(flatFloor)]).toEqual([true, false]);
  expect(closed.marks.length).toBeLessThan(open.marks.length / 2);
});

test('a flat is furnished as soon as it is fitted out, long before people move in', () => {
  // The colour of a plant pot stands for the furniture as a whole.
  const pots = (stage: SiteWish['stage'], share: number) =>
    colors(painted({ stage, share }).marks).has(siteColors.pot[1]);
  expect([pots('frame', 0.3), pots('facade', 0.7), pots('land', 0.5), pots('done', 1)]).toEqual([
    false,
    true,
    true,
    true,
  ]);
});

test('furniture stays in its house, however short the storey', () => {
  for (const phases of [1, 2, 3, 5]) {
    for (const arch of ['bar', 'terrace', 'podium']) {
      const { scene, layout } = testSite({ stage: 'done', plan: { phases, arch, floors: 9 } });
      const house = houseOf(scene, layout.K, layout.show[0] as QueueEntry, 0);
      for (let f = 0; f < 9; f++) {
        const storey = storeyOf(house, f);
        // The context collects marks from all storeys of the house, so only those added after this
        // point belong to the storey at hand.
        const before = scene.siteCtx.marks.length;
        drawRooms(scene, storey);
        const lowest = Math.max(...scene.siteCtx.marks.slice(before).map(({ box }) => box?.[3] ?? -9999));
        // The corner where both far edges of the floor meet is its lowest point in the picture;
        // the 0.01 allows for rounding.
        const corner = sitePoint(scene, storey.K.Lx, storey.K.Ly, storey.h).y;
        expect(lowest, `${phases} queues, ${arch}, storey ${f}`).toBeLessThanOrEqual(corner + 0.01);
      }
    }
  }
});

test.each([
  ['podium', 5, 5],
  ['lamella', 14, 10],
  ['ceramic', 6, 4],
])('the fins of %s, %i on the front and %i at the side, stand beside the windows', (style, front, side) => {
  const { scene, layout } = testSite({ stage: 'done', plan: { style, arch: 'bar', floors: 9 } }, { cut: false });
  const storey = storeyOf(houseOf(scene, layout.K, layout.show[0] as QueueEntry, 0), 5);
  const finsOf = (of: WallSide) => {
    const wall = wallOf(scene, storey, of);
    const fins: number[] = [];
    // Swaps the wall's line painter for one that collects the first coordinate of each line, its
    // place along the wall, so that the fins can be compared with the window spans in the same
    // unit.
    drawOrnaments(scene, storey, { ...wall, lines: (_, __, ...lines) => fins.push(...lines.map(([u]) => u)) });
    for (const [from, to] of windowSpans(wall.length)) {
      // Keeps 0.15 clear on both sides: a window from 2 to 3.5 allows no fin between 1.85 and
      // 3.65.
      expect(fins.filter((u) => u > from - 0.15 && u < to + 0.15)).toEqual([]);
    }
    // Several lines may share one place, and the set counts them as one fin.
    return new Set(fins).size;
  };
  expect([finsOf('y'), finsOf('x')]).toEqual([front, side]);
});

test('on the small roofs of several queues everything stands on the roof', () => {
  for (const phases of [2, 3, 4, 5]) {
    for (const arch of ['bar', 'terrace', 'podium']) {
      for (const crown of ['flat', 'roof', 'crown']) {
        const { scene, layout } = testSite({ stage: 'done', plan: { phases, arch, crown, floors: 9 } });
        const { K, show } = layout;
        const house = houseOf(scene, K, show[0] as QueueEntry, 0);
        drawRoof(scene, house);
        // Index 8 is the top one of nine floors. Where it has a length of its own the roof is
        // measured by that, otherwise by the length of the house.
        const Lx = K.KF?.[8]?.Lx ?? K.Lx;
        const [left, , right] = scene.siteCtx.painted ?? [0, 0, 0, 0];
        const place = `${phases} queues, ${arch}, ${crown}`;
        // (0, Ly) is the corner furthest left in the picture and (Lx, 0) the one furthest right;
        // lines may reach 2 pixels past them.
        expect(left, place).toBeGreaterThanOrEqual(sitePoint(scene, 0, K.Ly).x - 2);
        expect(right, place).toBeLessThanOrEqual(sitePoint(scene, Lx, 0).x + 2);
        expect(house.core[1] - house.core[0], place).toBeLessThan(Lx);
      }
    }
  }
});

test('no balcony stands out past the corner of its house', () => {
  for (const phases of [1, 2, 3, 5]) {
    for (const plan of [{ style: 'brick' }, { style: 'duo' }, { style: 'panel' }, { style: 'duo', arch: 'terrace' }]) {
      const { scene, layout } = testSite({ stage: 'done', plan: { ...plan, phases, floors: 9 } }, { cut: false });
      // Storeys count from 0, so 8 is the top of nine.
      const storey = storeyOf(houseOf(scene, layout.K, layout.show[0] as QueueEntry, 0), 8);
      drawBalconies(scene, storey);
      const [left, , right] = scene.siteCtx.painted ?? [0, 0, 0, 0];
      const place = `${phases} queues, ${JSON.stringify(plan)}`;
      // Without a minimum width, a storey that painted no balcony at all would pass the two checks
      // below.
      expect(right - left, place).toBeGreaterThan(50);
      expect(left, place).toBeGreaterThanOrEqual(sitePoint(scene, 0, storey.K.Ly).x - 2);
      expect(right, place).toBeLessThanOrEqual(sitePoint(scene, storey.K.Lx, 0).x + 2);
    }
  }
});

test('sixteen open storeys stay within the budget of a frame, and those off the canvas cost nothing', () => {
  const wish: SiteWish = { stage: 'facade', share: 0.7, plan: { floors: 16, style: 'brick' } };
  const whole = painted(wish);
  expect(whole.marks.length).toBeLessThan(2200);
  // The same house at a larger scale and on a canvas of ordinary size, so that much of it falls
  // outside.
  const { scene, layout } = testSite(wish, { scale: 40 });
  scene.viewOrigin = [300, 300];
  drawSiteHouse(scene, layout.K, layout.show[0] as QueueEntry, 0);
  expect(scene.siteCtx.marks.length).toBeLessThan(whole.marks.length / 2);
});

test('whatever reaches into the picture from a storey outside it is there', () => {
  const wish: SiteWish = { stage: 'done', plan: { style: 'stone', arch: 'round', floors: 6 } };
  // Paints with a margin of room pixels on every side and moves the origin by the same amount, so
  // the middle 760 by 520 pixels show the same view whatever the margin. With a room of 100, a box
  // starting at 130 is read as starting at 30.
  const seen = (room: number, [x, y]: [number, number]) => {
    const { scene, layout } = testSite(wish, { scale: 110, cut: false });
    Object.assign(scene, { canvasW: 760 + 2 * room, canvasH: 520 + 2 * room, viewOrigin: [x + room, y + room] });
    drawSiteHouse(scene, layout.K, layout.show[0] as QueueEntry, 0);
    const inside = scene.siteCtx.marks.filter(({ box }) => {
      const [x0, y0, x1, y1] = (box ?? []).map((value) => value - room) as [number, number, number, number];
      // Marks must reach more than a pixel into the view. A mark without a box gives undefined
      // edges, fails each comparison and drops out.
      return x1 > 1 && x0 < 759 && y1 > 1 && y0 < 519;
    });
    return inside.map(({ kind, color }) => `${kind} ${color}`);
  };
  // The balcony around a storey at its left; the lobby below one above it.
  for (const origin of [
    [-1850, -500],
    [-600, -1255],
  ] as [number, number][]) {
    // The wide margin brings neighbouring storeys onto the canvas, so this list holds whatever
    // they send into the view. Without a margin the same marks must appear in the same order,
    // which fails if a storey is skipped too early.
    const all = seen(5000, origin);
    expect(all.length).toBeGreaterThan(0);
    expect(seen(0, origin)).toEqual(all);
  }
});
