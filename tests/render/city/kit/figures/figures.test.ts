/*
 * People, animals, cars and street furniture are painted onto a test scene that records marks
 * instead of pixels. The tests read those marks: their colours, their boxes, or all of them as one
 * string. Zoom, season, region, time of day and reduced motion are set when the scene is made.
 * Some figures paint at once, while others put an entry into the scene's draw list and paint when
 * its function is called.
 */
import { expect, test } from 'vitest';
import { figures } from '../../../../../look/city/figures.ts';
import { drawCat, drawDog, pigeonFlock } from '../../../../../src/render/city/kit/figures/animals.ts';
import { drawCyclist, drawWalker } from '../../../../../src/render/city/kit/figures/people.ts';
import { flowerDots, pushBench } from '../../../../../src/render/city/kit/figures/street-furniture.ts';
import { drawCar } from '../../../../../src/render/city/kit/figures/vehicles.ts';
import { skinTones, townColors } from '../../../../../src/render/common/town-colors.ts';
import { checkPainter, type TestScene, testScene, type Weather } from '../../painting.ts';

const coat = '#808080';

/**
 * Each picture gets a fresh scene, so two strings are equal only if the same marks were made in
 * the same order.
 */
function picture(weather: Weather, draw: (scene: TestScene) => void): string {
  const scene = testScene(weather);
  draw(scene);
  return JSON.stringify(scene.ctx.marks);
}

// The woods of all regions are one painter.
const painters = new Map(Object.entries(figures).map(([name, { paint }]) => [paint, name]));

// The map is keyed by painter, so one that is shared by several names is tested once, under the
// last of them.
test.each([...painters].map(([paint, name]) => [name, paint] as const))(
  '%s can be painted anywhere, in every light and season',
  (_, paint) => {
    checkPainter(paint);
  },
);

test('people far away look alike, from near every one is somebody', () => {
  const looks = (zoom: number) =>
    new Set(
      [0, 1, 2, 3, 4, 5].map((variant) => picture({ zoom }, (scene) => drawWalker(scene, 0, 0, coat, 1, variant))),
    );
  expect(looks(1.6).size).toBe(1);
  expect(looks(3).size).toBe(6);
});

test('every fifth wears a skirt, with bare legs', () => {
  // Bare legs are found as strokes in a skin tone. Up close, variants 1, 6 and 11 have them, which
  // are those that leave 1 when divided by five.
  const wearsSkirt = (variant: number) => {
    const scene = testScene({ zoom: 3 });
    drawWalker(scene, 0, 0, coat, 0, variant);
    return scene.ctx.marks.some(({ kind, color }) => kind === 'stroke' && skinTones.includes(color));
  };
  expect(Array.from({ length: 12 }, (_, i) => i).filter(wearsSkirt)).toEqual([1, 6, 11]);
});

test('with less motion nobody moves a leg', () => {
  const figures: ((scene: TestScene, phase: number) => void)[] = [
    (scene, phase) => drawWalker(scene, 0, 0, coat, phase, 2),
    (scene, phase) => drawCyclist(scene, 0, 0, true, coat, phase),
    (scene, phase) => drawDog(scene, { x: 9, y: 9 }, { x: 1, y: 1 }, phase, 2),
  ];
  for (const draw of figures) {
    // Counts the different pictures among two phases of a step: one if the figure stands still,
    // two if it moves.
    const poses = (still: boolean) =>
      new Set([1, 2].map((phase) => picture({ still, zoom: 3 }, (scene) => draw(scene, phase)))).size;
    expect([poses(true), poses(false)]).toEqual([1, 2]);
  }
});

test('the leash of a dog ends in the hand, whichever way it walks', () => {
  for (const x of [1, -1]) {
    const scene = testScene({ zoom: 3 });
    // The map is painted in a view of its own, which the dog must not replace.
    scene.ctx.setTransform(2, 0, 0, 2, 100, 0);
    // The hand is 20 behind the dog. Walking to the right it is at (30, 30), which the view turns
    // into 100 + 2 * 30 = 160 and 2 * 30 = 60; to the left it is at (70, 30), which becomes 240
    // and 60. Had the dog replaced the view instead of adding to it, these numbers would be
    // missed.
    drawDog(scene, { x: 50, y: 50 }, { x, y: 1 }, 1, 0, { x: 50 - 20 * x, y: 30 });
    // The leash is the last thing painted. The hand is at its left end when the dog walks to the
    // right, and at its right end otherwise.
    const [left = 0, top = 0, right = 0] = scene.ctx.marks.at(-1)?.box ?? [];
    // To half the width of the line.
    expect(Math.abs((x > 0 ? left : right) - (100 + 2 * (50 - 20 * x)))).toBeLessThan(0.6);
    expect(Math.abs(top - 60)).toBeLessThan(0.6);
  }
});

test('pigeons peck for ever, but only where they are seen', () => {
  const still = testScene({ still: true });
  pigeonFlock(still, 0, 0, 5);
  expect(still.drawList).toEqual([]);

  const scene = testScene();
  pigeonFlock(scene, 0, 0, 5);
  expect(scene.drawList).toMatchObject([{ d: 0.7, dyn: true }]);
  // The entry is already in the list when the view moves 2000 pixels away, so visibility has to be
  // judged at painting time and not when the flock is added.
  scene.viewTransform = [1, 0, 0, 1, -2000, 0];
  scene.drawList[0]?.f();
  expect(scene.ctx.marks).toEqual([]);
  scene.viewTransform = [1, 0, 0, 1, 0, 0];
  scene.drawList[0]?.f();
  expect(scene.ctx.marks.length).toBeGreaterThan(5 * 5);
});

/** Which lights a car shows. */
function lights(weather: Weather, direction: -1 | 0 | 1): string[] {
  const scene = testScene(weather);
  drawCar(scene, 0, 0, 'x', coat, false, direction);
  // Translates colours into parts of the car. The headlight colour goes through the scene's own
  // night conversion, as the painter's does, or it would not match. Marks in other colours yield
  // an empty list and vanish.
  const names = { [scene.byNight(townColors.headlight)]: 'front', [townColors.tailLight]: 'rear', gradient: 'pool' };
  return [...new Set(scene.ctx.marks.flatMap(({ color }) => names[color] ?? []))].toSorted();
}

test('cars show the lights of the end that the viewer sees', () => {
  const [night, day] = [{ zoom: 1.6 }, { zoom: 1.6, day: true }];
  expect(lights(night, 1)).toEqual(['front', 'pool']);
  expect(lights(day, 1)).toEqual(['front']);
  expect(lights(night, -1)).toEqual(['rear']);
  expect(lights(night, 0)).toEqual([]);
  expect(lights({ zoom: 1 }, 1)).toEqual([]);
});

test('a cat takes every fifth bench, unless there is snow', () => {
  const cats = (weather: Weather) => {
    const scene = testScene(weather);
    // Every bench adds one entry of its own, so whatever exceeds 1000 is a cat. The precision of
    // one digit accepts between 150 and 250 of them.
    for (let i = 0; i < 1000; i++) pushBench(scene, i * 1.34 + 0.25, 0.4);
    return scene.drawList.length - 1000;
  };
  expect(cats({}) / 1000).toBeCloseTo(0.2, 1);
  expect(cats({ season: 'winter' })).toBe(0);
  expect(cats({ season: 'winter', region: 'bl' })).toBe(cats({}));
});

test('a cat sits where it is put', () => {
  const feet = (z: number) => {
    const scene = testScene();
    drawCat(scene, 0, 0, z, 0);
    return scene.ctx.painted?.[3] ?? 0;
  };
  // The fourth number of the painted box is its lower edge. Heights go up while canvas rows count
  // down, so a cat placed 30 higher ends 30 rows earlier.
  expect(feet(0) - feet(30)).toBeCloseTo(30);
});

test('winter leaves frost on the beds, even where it never snows', () => {
  const colors = (weather: Weather) => {
    const scene = testScene({ day: true, ...weather });
    flowerDots(scene, [0, 0, 1, 1], 3, 12);
    return new Set(scene.ctx.marks.map(({ color }) => color));
  };
  expect(colors({ region: 'bl', season: 'winter' })).toEqual(new Set(['#cfd6dc']));
  expect(colors({ region: 'bl', season: 'autumn' }).size).toBe(6);
});
