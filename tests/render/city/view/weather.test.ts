/*
 * Checks what the sky adds to the picture: rain or snow by region and season, leaves, clouds, and
 * the plane and birds. The painters get a scene with a recording context, and the tests read its
 * marks or replace single context methods to catch places and opacity. Two times drive the
 * painters: the clock says where something is, the elapsed time how far it drifts on, so a
 * repeated clock with no elapsed time must repeat the picture.
 */
import { expect, test } from 'vitest';
import { isoPoint } from '../../../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../../../src/render/city/kit/scene.ts';
import { layOutCity } from '../../../../src/render/city/layout/city.ts';
import {
  drawClouds,
  drawFallingLeaves,
  drawPlaneAndBirds,
  drawRainSnow,
  precipitation,
} from '../../../../src/render/city/view/weather.ts';
import type { Season } from '../../../../src/sim/records/project.ts';
import type { Region } from '../../../../src/world/tables/cities.ts';
import { testScene } from '../painting.ts';

test.each<[Region, Season, string]>([
  ['ru', 'winter', 'snow 110'],
  ['ru', 'spring', 'rain 60'],
  ['ru', 'summer', 'dry'],
  ['ru', 'autumn', 'dry'],
  ['arab', 'winter', 'rain 60'],
  ['ie', 'winter', 'rain 100'],
  ['ie', 'summer', 'rain 60'],
  ['ie', 'autumn', 'rain 100'],
])('in %s, %s is %s', (region, season, expected) => {
  // Dry weather is a falsy answer, not a count of zero.
  const falling = precipitation(testScene({ region, season }));
  expect(falling ? `${falling.kind} ${falling.count}` : 'dry').toBe(expected);
});

const weatherScene = (region: Region, season: Season) => {
  const scene = testScene({ region, season });
  layOutCity(scene);
  return scene;
};

test.each<[Region, Season]>([
  ['ru', 'winter'],
  ['ie', 'spring'],
])('what falls fills the whole picture: %s in %s', (region, season) => {
  const scene = weatherScene(region, season);
  const places: [x: number, y: number][] = [];
  for (let frame = 0; frame < 40; frame++) {
    // Each stroke begins with a moveTo, so its arguments tell where the drops and flakes are.
    // Forty frames of 300 ms add up to twelve seconds of weather.
    scene.ctx.moveTo = (x, y) => places.push([x, y]);
    drawRainSnow(scene, 300 * frame, 300);
  }
  const inside = places.filter(([x, y]) => x >= 0 && x < 760 && y >= 0 && y < 580);
  // Up to three tenths may begin beyond the edges of the 760 × 580 picture.
  expect(inside.length).toBeGreaterThan(0.7 * places.length);
  for (const left of [0, 380]) {
    for (const top of [0, 290]) {
      // The picture is cut into four quarters. An even spread would put 0.25 of the places into
      // each; 0.17 leaves room for chance but fails if a quarter stays nearly bare.
      const here = inside.filter(([x, y]) => x >= left && x < left + 380 && y >= top && y < top + 290);
      expect(here.length / inside.length, `from ${left}:${top}`).toBeGreaterThan(0.17);
    }
  }
});

const paintAll = (scene: CityMapScene, clock: number, elapsed: number) => {
  drawFallingLeaves(scene, clock, elapsed);
  drawPlaneAndBirds(scene, clock);
  drawClouds(scene, elapsed);
  drawRainSnow(scene, clock, elapsed);
};

test('a cloud above the picture leaves no shadow in it', () => {
  const scene = weatherScene('ru', 'summer');
  scene.driftClouds = [{ x: 0.5, y: 0.5, s: 1 }];
  /** Opacity of the shadow when the picture begins so many pixels below the middle of the cloud. */
  const shadow = (below: number) => {
    const seen: number[] = [];
    const { fill } = scene.ctx;
    // Reads the opacity at the moment of filling, as it may change afterwards. The first fill of
    // the frame is the shadow.
    scene.ctx.fill = () => seen.push(scene.ctx.globalAlpha);
    const { minX, maxX, minY, maxY } = scene.cityBounds;
    const { y } = isoPoint(scene, (minX + maxX) / 2, (minY + maxY) / 2, 230);
    // With a scale of 2, this offset puts the upper edge of the picture at y + below. So 10 means
    // that the middle of the cloud is 10 above the edge and the shadow is gone; at 20 inside it is
    // half there, at 100 inside complete.
    scene.viewTransform = [2, 0, 0, 2, 0, -2 * (y + below)];
    drawClouds(scene, 0);
    scene.ctx.fill = fill;
    return seen[0];
  };
  expect([shadow(10), shadow(-20), shadow(-100)]).toEqual([0, expect.closeTo(0.5, 9), 1]);
});

test('in a pause everything hangs in the air', () => {
  const scene = weatherScene('ie', 'spring');
  paintAll(scene, 32_000, 0);
  // splice(0) hands over the marks and empties the list, so the next frame is recorded alone.
  const first = scene.ctx.marks.splice(0);
  paintAll(scene, 32_000, 0);
  expect(scene.ctx.marks).toEqual(first);
  scene.ctx.marks.splice(0);
  paintAll(scene, 32_100, 100);
  expect(scene.ctx.marks).not.toEqual(first);
});

test('reduced motion leaves the sky empty', () => {
  const scene = weatherScene('ie', 'winter');
  scene.reducedMotion = true;
  paintAll(scene, 32_000, 33);
  expect(scene.ctx.marks).toEqual([]);
});

test('in the snow no leaves fly, but they drift on', () => {
  const [autumn, scene] = [weatherScene('ru', 'autumn'), weatherScene('ru', 'winter')];
  const before = scene.driftLeaves.map(({ x }) => x);
  for (const one of [autumn, scene]) drawFallingLeaves(one, 0, 1000);
  // One mark is one leaf. The count comes from the winter scene, so both seasons must have equally
  // many leaves.
  expect([autumn, scene].map(({ ctx }) => ctx.marks.length)).toEqual([before.length, 0]);
  expect(scene.driftLeaves.map(({ x }) => x)).not.toEqual(before);
});

test.each([
  ['both', 4000, true, true],
  ['the plane alone', 8000, true, false],
  ['neither', 24_000, false, false],
  ['the birds alone', 12_500, false, true],
])('in the sky: %s', (_, clock, hasPlane, hasBirds) => {
  const scene = weatherScene('ru', 'summer');
  drawPlaneAndBirds(scene, clock);
  // Only the plane leaves a trail; a bird is two marks.
  const { marks } = scene.ctx;
  expect(marks.some(({ color }) => color === 'gradient')).toBe(hasPlane);
  // Seven birds make 14 marks, so the plane alone has to stay below that number.
  expect(marks.length >= 14).toBe(hasBirds);
});
