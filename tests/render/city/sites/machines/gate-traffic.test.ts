/*
 * Checks the delivery truck at a plot's gate: its load at each stage of building, its route, its
 * timing and when it is left out. A helper sets the scene's clock to a share of the round, lets
 * the traffic painter queue its item and hands that item back. Positions are then read from the
 * item's footprint, and looks from the marks that its painter leaves on the test canvas.
 */
import { expect, test } from 'vitest';
import type { DrawItem } from '../../../../../src/render/city/kit/draw-list.ts';
import {
  drawPlotTraffic,
  trafficCycleMs,
  trafficPhase,
} from '../../../../../src/render/city/sites/machines/gate-traffic.ts';
import type { TruckKind, TruckOptions } from '../../../../../src/render/city/sites/machines/truck-bodies.ts';
import { drawMapVehicle, drawTruckSmoke } from '../../../../../src/render/city/sites/machines/trucks.ts';
import { testScene, type Weather } from '../../painting.ts';

const plot = { id: 0 };
const [X, Y] = [2.68, 5.36];

/** The truck at a share of its round, counted in rounds from the first. */
function truckAt(time: number, { stage = 3, sections = 1, isBlocked = false, still = false } = {}) {
  // Plot 0 has no offset in time, so a time of 2.5 is simply the middle of the third round.
  const weather: Weather = { zoom: 3, still, day: true };
  const scene = testScene(weather);
  scene.mapClock = time * trafficCycleMs;
  drawPlotTraffic(scene, plot, X, Y, { i: stage }, sections, isBlocked);
  const item = scene.drawList[0] as DrawItem & Required<Pick<DrawItem, 'fp'>>;
  return { scene, item, count: scene.drawList.length };
}

test.each<[string, number, number, TruckKind, TruckOptions]>([
  ['the pit: it comes empty', 0, 0.1, 'dump', {}],
  ['is loaded', 0, 0.5, 'dump', { fill: 0.5 }],
  ['and leaves full', 0, 0.9, 'dump', { fill: 1 }],
  ['the foundation is poured', 1, 0.5, 'mixer', { un: true, k: 0.5 }],
  ['a mixer stays one', 1, 0.9, 'mixer', {}],
  ['the frame is poured', 2, 2.5, 'mixer', { un: true, k: 0.5 }],
  ['and reinforced by turns', 2, 3.1, 'rebar', {}],
  ['blocks for the walls', 3, 0.3, 'blocks', {}],
  ['unloaded at the gate', 3, 0.5, 'blocks', { un: true, k: 0.5 }],
  ['an empty truck drives off', 3, 0.62, 'flatbed', {}],
  ['panels for the facade', 4, 0.1, 'panels', {}],
  ['trees for the garden', 5, 0.1, 'trees', {}],
  ['whatever else is built', 6, 0.1, 'mixer', {}],
])('%s', (_, stage, time, kind, options) => {
  const { scene, item } = truckAt(time, { stage });
  item.f();
  const [x0, y0, x1, y1] = item.fp;
  // The longer side of the footprint tells which way the truck points, so the expected truck can
  // be drawn at the same place and heading without repeating the route here.
  const isTurned = y1 - y0 > x1 - x0;
  const expected = testScene({ zoom: 3, day: true });
  expected.mapClock = scene.mapClock;
  const place = [(x0 + x1) / 2, (y0 + y1) / 2] as const;
  const [axis, dir] = isTurned ? (['y', -1] as const) : (['x', 1] as const);
  drawMapVehicle(expected, ...place, axis, dir, kind, options);
  drawTruckSmoke(expected, ...place, axis, dir);
  // Kinds and colours are compared in painting order, without coordinates; the route has a test of
  // its own.
  const colorsOf = ({ ctx }: typeof scene) => ctx.marks.map(({ kind: stroke, color }) => `${stroke} ${color}`);
  expect(colorsOf(scene)).toEqual(colorsOf(expected));
});

test('it comes along the road, backs out of the gate and never jumps', () => {
  const placeAt = (time: number, house = {}) => {
    const [x0, y0, x1, y1] = truckAt(time, house).item.fp;
    return [(x0 + x1) / 2 - X, (y0 + y1) / 2 - Y].map((value) => Math.round(value * 1000) / 1000);
  };
  // The truck drives along the road at 1.23, turns in at 0.88, stands at 0.9 from 0.4 to 0.6 of
  // the round, and is back on the road by 0.75.
  expect([0, 0.25, 0.4, 0.6, 0.75, 0.99999].map((time) => placeAt(time))).toEqual([
    [-1.4, 1.23],
    [0.88, 1.23],
    [0.88, 0.9],
    [0.88, 0.9],
    [0.88, 1.23],
    [2.48, 1.23],
  ]);
  // Podiums and houses of many queues reach almost to the fence.
  const houses = [{ sections: 3 }, { sections: 4 }, { isBlocked: true }];
  expect(houses.map((house) => placeAt(0.5, house)[1])).toEqual([0.9, 1.02, 1.02]);
  // The first quarter covers 2.28 in 100 steps, about 0.023 a step, so 0.04 allows for uneven
  // speed but not for a jump. The loop ends before the round wraps, where the truck goes from 2.48
  // back to -1.4.
  for (let i = 1; i < 400; i++) {
    const [from, to] = [placeAt((i - 1) / 400), placeAt(i / 400)] as [number[], number[]];
    expect(Math.hypot((to[0] ?? 0) - (from[0] ?? 0), (to[1] ?? 0) - (from[1] ?? 0))).toBeLessThan(0.04);
  }
});

test('neighbours are out of step, also at the first moment of the clock', () => {
  // Each id adds 0.37 of a round: plot 4 after one round is at 1 + 1.48 = 2.48, which wraps to
  // 0.48. A negative clock wraps upwards, so -0.1 gives 0.9.
  expect(trafficPhase({ id: 1 }, 0)).toBeCloseTo(0.37, 9);
  expect(trafficPhase({ id: 4 }, trafficCycleMs)).toBeCloseTo(0.48, 9);
  expect(trafficPhase(plot, -0.1 * trafficCycleMs)).toBeCloseTo(0.9, 9);
});

test('no truck where nothing should move, and no stroke outside the picture', () => {
  // With an empty draw list there is no item, whatever the cast in the helper says, so just the
  // count may be read here.
  expect(truckAt(0.5, { still: true }).count).toBe(0);
  const { scene, item } = truckAt(0.5);
  // The view moves after the item was queued, so the item's painter itself has to notice, when it
  // runs, that it is out of sight.
  scene.viewTransform = [3, 0, 0, 3, 9000, 0];
  item.f();
  expect(scene.ctx.marks).toEqual([]);
});
