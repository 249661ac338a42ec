/*
 * Checks the life of the street through the marks it leaves on a recording canvas. Many tests turn
 * marks back into ground places and ask whether any fall into a forbidden rectangle, such as the
 * skip, a pit, the bus stop or the driveway. Others count workers, birds and clouds by their
 * colours, or ask the bus for its place at a given time. Colours are the link to the painters, so
 * a changed colour there breaks the search here. Most searches therefore also demand that
 * something was found, or an empty result would prove nothing.
 */
import { expect, test } from 'vitest';
import type { SiteWish } from '../../../../look/site/sample-site.ts';
import type { SiteLayout } from '../../../../src/render/site/kit/model.ts';
import type { Place } from '../../../../src/render/site/kit/projection.ts';
import { siteColors } from '../../../../src/render/site/kit/site-colors.ts';
import { streetCorner } from '../../../../src/render/site/kit/street-corner.ts';
import { busWay } from '../../../../src/render/site/street/bus.ts';
import { busStopSpan } from '../../../../src/render/site/street/bus-stop.ts';
import { drawStreetFront } from '../../../../src/render/site/street/front.ts';
import { drawSiteLife } from '../../../../src/render/site/street/passers-by.ts';
import type { Mark } from '../../recording-context.ts';
import { type SiteWeather, type TestSite, testSite } from '../painting.ts';

/** The place under the middle of a mark, if that lies at height `h`. */
function placeOf({ viewScale: s, viewOrigin: [ox, oy] }: TestSite, { box }: Mark, h: number): Place {
  // A mark without a box yields NaN for both coordinates, and NaN fails each comparison, so such a
  // mark lies in no rectangle.
  const [x0, y0, x1, y1] = box ?? [Number.NaN, 0, 0, 0];
  // Undoes the projection: across is i - j and down is i + j, once the height is added back. With
  // scale 16, origin (380, 200) and height 0, a mark centred on (412, 248) gives across 2 and down
  // 6, which is the place (4, 2).
  const [across, down] = [((x0 + x1) / 2 - ox) / s, (y0 + y1 - 2 * oy) / s + 2 * h];
  return [(across + down) / 2, (down - across) / 2];
}

/**
 * The colour by which the marks under people's feet are told from the rest; it has to match the
 * painter's string exactly.
 */
const underFeet = 'rgba(20,24,40,0.28)';

/** Where everybody stands, over two minutes. */
function footsteps(house: SiteWish, h = 0): { layout: SiteLayout; places: Place[] } {
  const { scene, layout } = testSite(house);
  // One scene serves for 80 moments, and its context gathers the marks of them all.
  for (let clock = 0; clock < 120_000; clock += 1500) drawSiteLife(Object.assign(scene, { siteClock: clock }), layout);
  const feet = scene.siteCtx.marks.filter(({ color, box }) => color === underFeet && box);
  return { layout, places: feet.map((mark) => placeOf(scene, mark, h)) };
}

/**
 * The bounds themselves count as outside.
 */
const inside =
  (i0: number, j0: number, i1: number, j1: number) =>
  ([i, j]: Place) =>
    i > i0 && i < i1 && j > j0 && j < j1;

const houses: SiteWish[] = [
  { stage: 'walls' },
  { stage: 'facade', plan: { style: 'glass' } },
  { stage: 'walls', plan: { phases: 3 } },
  { stage: 'facade', queue: 1, plan: { phases: 2 } },
  { stage: 'walls', plan: { phases: 5 } },
];

test.each(houses)('nobody walks through the skip under the chute: %o', (house) => {
  const { layout, places } = footsteps(house);
  const { K, show, gap } = layout;
  // The left edge of the first unfinished queue. With queue 1 under way and the first finished,
  // the index is 1 and the edge lies at Lx + gap.
  const i0 = show.findIndex(({ fin }) => !fin) * (K.Lx + gap);
  const skip = i0 + 0.78 * K.Lx;
  // People must be seen in front of this house at all, before their absence from the skip means
  // anything.
  expect(places.some(inside(i0, K.Ly, i0 + K.Lx, K.Ly + 4))).toBe(true);
  expect(places.filter(inside(skip - 1.8, K.Ly + 2.6, skip + 1.8, K.Ly + 4.4))).toEqual([]);
});

test('nobody walks on air above the open pit', () => {
  const { layout, places } = footsteps({ stage: 'found' });
  const { Lx, Ly } = layout.K;
  expect(places.length).toBeGreaterThan(0);
  // The forbidden ground reaches two units past the walls, and 2.6 toward the street.
  expect(places.filter(inside(-2, -2, Lx + 2, Ly + 2.6))).toEqual([]);
});

test('nobody stands in the earth of the next pit', () => {
  const { layout, places } = footsteps({ stage: 'pit', queue: 1, plan: { phases: 3 } });
  const { Ly } = layout.K;
  // The welder stands just beside the forbidden rectangle, which shows that the places are read
  // rightly.
  expect(places.some(inside(0, Ly + 6, 2, Ly + 6.6)), 'the welder').toBe(true);
  expect(places.filter(inside(4, Ly + 5.5, 9, Ly + 8))).toEqual([]);
});

test('passers-by go around the bus stop', () => {
  const { layout, places } = footsteps({}, 0.14);
  const { kerb } = streetCorner(layout.K, layout.totalX);
  const [from, to] = busStopSpan(layout.K);
  // Somebody has to use the strip 0.3 wide alongside the stop, so passers-by go around it instead
  // of staying away. The 0.14 is the height at which their marks are read; a wrong height would
  // shift the places.
  expect(places.some(inside(kerb + 5, from, kerb + 5.3, to))).toBe(true);
  expect(places.filter(inside(kerb + 5.3, from, kerb + 6.4, to))).toEqual([]);
});

test.each<[boolean, SiteWish]>([
  [false, { stage: 'walls' }],
  [true, { stage: 'done' }],
])('passers-by cross the driveway: %s, for trucks come while anything is built', (cross, house) => {
  const { layout, places } = footsteps(house, 0.1);
  const { kerb, front } = streetCorner(layout.K, layout.totalX);
  // Checked in both directions: nobody may be found there while walls go up, and somebody must be
  // once the house is done.
  expect(places.some(inside(kerb - 10, front + 2, kerb - 4, front + 6))).toBe(cross);
});

test('the driveway of the site and the side street stay free of benches', () => {
  for (const totalX of [8, 13, 19, 25, 27, 42, 45]) {
    const { scene, layout } = testSite({}, { scale: 8 });
    // The street length is passed by itself, so it varies while the house model stays the same.
    drawStreetFront(scene, layout.K, totalX);
    const { kerb, front } = streetCorner(layout.K, totalX);
    // Seats are known by their fill colour and are read at height 0.45.
    const seats = scene.siteCtx.marks
      .filter(({ kind, color, box }) => kind === 'fill' && color === siteColors.smallTimber[1] && box)
      .map((mark) => placeOf(scene, mark, 0.45));
    expect(seats.length).toBeGreaterThan(1);
    expect(seats.filter(inside(kerb - 10.7, front, kerb - 3.3, front + 6))).toEqual([]);
    expect(seats.filter(inside(kerb - 2.1, front, kerb + 5, front + 6))).toEqual([]);
  }
});

test('the bus rolls in, waits at its stop, and pulls away', () => {
  // One round takes 34,000 ms. The bus stands at 0 both at 13,600 and at 16,660 ms, and a full
  // round is back at -70, the start of the next.
  expect([0, 0.4, 0.49, 1].map((share) => busWay(share * 34_000, false))).toEqual([-70, 0, 0, -70]);
  // A millisecond before the round ends the bus is near 100, so the jump back to -70 happens
  // between two rounds.
  expect(busWay(33_999, false)).toBeCloseTo(100);
  // Without motion it stands at its stop whatever the clock says.
  expect(busWay(0, true)).toBe(0);
});

interface Life {
  workers: number;
  birds: boolean;
  clouds: boolean;
}
/**
 * The change is made after the layout is built and before anything is drawn, so a test can set up
 * a state that the sample site does not give.
 */
function lifeOf(house: SiteWish, weather: SiteWeather, change?: (layout: SiteLayout) => void): Life {
  const { scene, layout } = testSite(house, { clock: 5000, ...weather });
  change?.(layout);
  drawSiteLife(scene, layout);
  const marks = scene.siteCtx.marks.map(({ color }) => color);
  const has = (...colors: readonly string[]) => colors.some((color) => marks.includes(color));
  // Two stripes on each vest.
  const stripes = marks.filter((color) => (siteColors.vestStripe as readonly string[]).includes(color));
  // Halving the stripes gives the crew, so anyone drawn without a striped vest is not counted.
  // Either bird colour is enough.
  return { workers: stripes.length / 2, birds: has('#3b4248', '#c9d1d6'), clouds: has('rgba(30,40,60,0.07)') };
}

const day = { day: true };
test.each<[string, SiteWish, SiteWeather, Life]>([
  ['the engineer walks alone beside the pit', { stage: 'pit' }, day, { workers: 1, birds: true, clouds: true }],
  ['foundation', { stage: 'found' }, day, { workers: 9, birds: true, clouds: true }],
  ['facade', { stage: 'facade' }, day, { workers: 8, birds: true, clouds: true }],
  ['landscaping', { stage: 'land' }, day, { workers: 1, birds: true, clouds: true }],
  ['finished', { stage: 'done' }, day, { workers: 0, birds: false, clouds: false }],
  ['by night', { stage: 'facade' }, {}, { workers: 8, birds: true, clouds: false }],
  ['in snow', { stage: 'facade' }, { day: true, season: 'winter' }, { workers: 8, birds: true, clouds: false }],
  ['in rain', { stage: 'facade' }, { day: true, season: 'autumn' }, { workers: 8, birds: false, clouds: false }],
  ['reduced motion', { stage: 'facade' }, { day: true, still: true }, { workers: 8, birds: false, clouds: false }],
])('who is about: %s', (_, house, weather, life) => {
  expect(lifeOf(house, weather)).toEqual(life);
});

test('the crew follows the first queue under way, however far the others are', () => {
  const { workers } = lifeOf({ stage: 'walls', plan: { phases: 2 } }, {}, ({ show: [first, second] }) => {
    if (!first || !second) throw new Error('There are two queues.');
    // The second queue takes the first one's L before that is replaced by a copy. Setting i in
    // place would change both queues, since they share the object at this point.
    Object.assign(second, { started: true, L: first.L });
    first.L = { ...first.L, i: 0 };
  });
  expect(workers).toBe(1);
});
