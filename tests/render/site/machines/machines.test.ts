/*
 * Checks the moving machines by asking for their pose at chosen moments and the trucks and cars by
 * the colours and images they leave. Poses follow from the scene clock, so a test sets the clock
 * to a point in a cycle instead of letting time run. For the excavator a pose is turned into arm
 * joints in a second step. For the crane the pose depends on the house model and the progress of
 * one queue, which the tests override.
 */
import { expect, test } from 'vitest';
import type { SiteWish } from '../../../../look/site/sample-site.ts';
import { shadeColor } from '../../../../src/base/colors.ts';
import type { QueueEntry } from '../../../../src/render/site/kit/model.ts';
import { siteColors } from '../../../../src/render/site/kit/site-colors.ts';
import { cranePose, jibHeight, type LiftPose } from '../../../../src/render/site/machines/crane-cycle.ts';
import { deliveries } from '../../../../src/render/site/machines/deliveries.ts';
import { digCycleMs, diggerArm, digPose, type RaisedPlace } from '../../../../src/render/site/machines/dig-pose.ts';
import { drawSiteCar } from '../../../../src/render/site/machines/site-car.ts';
import { drawDumpTruck } from '../../../../src/render/site/machines/trucks.ts';
import { paintInDepth } from '../../../../src/render/site/street/in-depth.ts';
import { type SiteWeather, testSite } from '../painting.ts';

const shares = Array.from({ length: 50 }, (_, n) => n / 50);
const truck: RaisedPlace = [3, -6, 2.45];
const floor: RaisedPlace = [2, 1.6, -4];

/**
 * The clock stands in the fourth cycle, and share tells how much of it has passed. The weather is
 * spread last, so a case may override the clock.
 */
const poseAt = (share: number, weather: SiteWeather = {}) =>
  digPose(testSite({}, { clock: (3 + share) * digCycleMs, ...weather }).scene, floor, 0, truck, true);

test('an excavator fills its bucket in the pit and empties it over the truck', () => {
  expect(shares.filter((share) => poseAt(share).isFull)).toEqual(
    shares.filter((share) => share > 0.13 && share < 0.63),
  );
  // The bucket is full at 0.56 and 0.6 and empty at 0.66, so it has to stay over the truck during
  // the whole emptying.
  for (const share of [0.56, 0.6, 0.66]) {
    const { heading, reach, height } = poseAt(share);
    // The pose is relative to the excavator: heading and reach are turned into a place on the
    // site, and the height is added to the floor of the pit at -4.
    const [i, j] = [floor[0] + reach * Math.cos(heading), floor[1] + reach * Math.sin(heading)];
    expect(Math.hypot(i - truck[0], j - truck[1]), 'beside the truck').toBeLessThan(0.5);
    expect(floor[2] + height, 'above its rim').toBeGreaterThan(truck[2] + 1);
  }
  // When nothing may move, the reach is the same at every point of the cycle.
  expect(shares.every((share) => poseAt(share, { still: true }).reach === 6.8)).toBe(true);
});

test('the arm reaches for the wanted place, and stretches toward one that is too far away', () => {
  for (const share of shares) {
    const pose = poseAt(share);
    const { wrist } = diggerArm(pose);
    expect(wrist[0]).toBeCloseTo(pose.reach);
    expect(wrist[1]).toBeCloseTo(pose.height);
  }
  // The goal is level with the shoulder, so the stretched arm lies flat and ends at 0.95 + 9.35 =
  // 10.3 instead of 40.
  const { wrist } = diggerArm({ reach: 40, height: 1.95, curl: 0 });
  expect(wrist).toEqual([expect.closeTo(0.95 + 9.35), expect.closeTo(1.95)]);
});

const queueOf = (house: SiteWish, L: Partial<QueueEntry['L']>, weather?: SiteWeather) => {
  const { scene, layout } = testSite(house, weather);
  const queue = layout.K.list[0] as QueueEntry;
  // Queue and progress are copied before the overrides go in, so the model in K keeps its own
  // values.
  return { scene, K: layout.K, queue: { ...queue, L: { ...queue.L, ...L } } };
};

test.each([
  [3, 0, 5.5],
  [9, 0, 6.5],
  [9, 2.9 / 9, 6.5],
  [9, 3 / 9, 7.5],
  [9, 1, 11.5],
])('of %i storeys, with %d of the frame, the jib is %d storeys high', (floors, frame, storeys) => {
  const { K, queue } = queueOf({ plan: { floors } }, { frame });
  // A storey is 3.2 units high. The jib climbs in steps as the frame grows: 2.9 of 9 storeys leave
  // it at 6.5, the third lifts it to 7.5, and the full frame puts it at 11.5, which is 2.5 above
  // the roof.
  expect(jibHeight(K, queue)).toBeCloseTo(3.2 * storeys);
});

test('a crane puts its load down on the house, also where that steps back', () => {
  for (const arch of ['bar', 'terrace']) {
    for (let cycle = 0; cycle < 20; cycle++) {
      const { scene, K, queue } = queueOf({ plan: { floors: 9, arch } }, { frame: 1, i: 2 }, { clock: cycle * 22_000 });
      const { drop, reach, hook, jibHeight: jib, load } = cranePose(scene, K, queue, 0);
      // The ninth storey is the top one and, on a terrace, the shortest. A missing storey gives 0,
      // and then no drop could pass both bounds.
      const top = K.KF?.[8]?.Lx ?? 0;
      expect(drop[0]).toBeGreaterThan(1);
      expect(drop[0]).toBeLessThan(top - 1);
      expect([reach, hook].every(Number.isFinite) && hook < jib).toBe(true);
      expect(['rebar', 'form']).toContain(load);
    }
  }
  const later = (i: number) => {
    const { scene, K, queue } = queueOf({}, { i });
    return cranePose(scene, K, queue, 0).load;
  };
  expect([later(3), later(4)]).toEqual(['block', 'panel']);
});

test('no load appears or vanishes in the air', () => {
  // 440 poses at 50 ms apart cover 22 seconds, exactly one cycle of the crane.
  const poses = Array.from({ length: 440 }, (_, n) => {
    const { scene, K, queue } = queueOf({ plan: { floors: 20 } }, { frame: 0.9, i: 2 }, { clock: 50 * n });
    return cranePose(scene, K, queue, 0);
  });
  let changes = 0;
  poses.forEach((pose, n) => {
    // For the first pose, at(-1) yields the last one, so the seam between two cycles is checked as
    // well.
    const before = poses.at(n - 1) as LiftPose;
    if (pose.isLoaded === before.isLoaded) return;
    changes++;
    // A load is taken from the ground at height 0 and left at the height of its drop place, so the
    // hook is compared with a different level each time.
    const ground = pose.isLoaded ? 0 : pose.drop[2];
    expect(pose.hook - ground, 'beside what it takes or leaves').toBeLessThan(1.7);
    expect(pose.leftBehind).toBe(pose.isLoaded ? 0 : 1);
  });
  // One pick-up and one release in a cycle; a load that flickered would give more.
  expect(changes).toBe(2);
});

/** Colours that only one kind of truck wears: earth in its body, the blades of its drum, blocks. */
const cargo = { earth: '#57463a', drum: shadeColor(siteColors.truckDrum[1], 0.62), blocks: '#a39a8a' };

test.each<[SiteWish, keyof typeof cargo | null]>([
  [{ stage: 'pit' }, 'earth'],
  [{ stage: 'found' }, 'drum'],
  [{ stage: 'frame' }, 'drum'],
  [{ stage: 'walls' }, 'blocks'],
  [{ stage: 'walls', plan: { phases: 3 } }, 'earth'],
  [{ stage: 'done' }, null],
])('to %j comes a truck with %s', (house, expected) => {
  const { scene, layout } = testSite(house, { still: true, scale: 3 });
  scene.viewOrigin = [300, 100];
  paintInDepth(deliveries(scene, layout.K, layout.totalX));
  const colors = scene.siteCtx.marks.map(({ color }) => color);
  // Every kind is searched for, so a case also fails if a second cargo turns up. With three phases
  // the walls stage brings earth instead of blocks.
  const found = Object.entries(cargo).flatMap(([kind, color]) => (colors.includes(color) ? [kind] : []));
  expect(found).toEqual(expected ? [expected] : []);
});

test('a dump truck with next to nothing in it is empty', () => {
  const hasEarth = (load: number) => {
    const { scene } = testSite();
    drawDumpTruck(scene, 0, 0, 'x', load);
    return scene.siteCtx.marks.some(({ color }) => color === cargo.earth);
  };
  // The limit lies above 0.02, so a tiny rest of a load paints no earth.
  expect([0, 0.02, 0.03].map(hasEarth)).toEqual([false, false, true]);
});

test('a parked car has its lamps off', () => {
  const glows = (parked: boolean) => {
    const { scene } = testSite();
    drawSiteCar(scene, 0, 0, '#3d6fd1', { parked });
    return scene.siteCtx.marks.filter(({ kind }) => kind === 'image').length;
  };
  // The glow of a lamp is painted as an image, one for each of two lamps.
  expect([glows(false), glows(true)]).toEqual([2, 0]);
});
