/*
 * Checks which steps a country plan contains for a given view and that each step can be painted
 * cleanly. A helper sets the season and theme on a city scene before laying out its country, and
 * the plan then turns country and view into a list of functions. Many tests just count these
 * steps, since the length of the list shows what was left out; others run them and read the
 * recorded marks. Tunnels and mountain ranges are also called directly.
 */
import { expect, test } from 'vitest';
import type { DrawItem } from '../../../../src/render/city/kit/draw-list.ts';
import { cityTheme } from '../../../../src/render/city/kit/palette.ts';
import { isoPoint, mapHeight, mapWidth } from '../../../../src/render/city/kit/projection.ts';
import type { CityMapScene, ViewTransform } from '../../../../src/render/city/kit/scene.ts';
import { drawHorizonLayer } from '../../../../src/render/city/outskirts/horizon/painter.ts';
import { layOutCountry } from '../../../../src/render/city/outskirts/layout.ts';
import { addTunnels } from '../../../../src/render/city/outskirts/painters/mountain-gates.ts';
import { countryPlan } from '../../../../src/render/city/outskirts/plan.ts';
import type { Season } from '../../../../src/sim/records/project.ts';
import { type CityId, cityTable } from '../../../../src/world/tables/cities.ts';
import type { RecordingContext } from '../../recording-context.ts';
import { cityOf } from '../layout/cities.ts';

const seasons: Season[] = ['spring', 'summer', 'autumn', 'winter'];

/**
 * Season and theme are set before the layout is made from the scene. Night is the default, and it
 * is produced by answering the background colour request with a dark tone.
 */
function countryIn(id: CityId, season: Season = 'summer', day = false) {
  const scene = cityOf(id) as CityMapScene & { ctx: RecordingContext };
  scene.season = season;
  cityTheme(scene, (name) => (name === '--bg' && !day ? '#141518' : '#f3f3f6'));
  return { ...layOutCountry(scene), scene };
}

/** The whole land on one canvas, or a window around a place on the ground. */
const farView: ViewTransform = [0.2, 0, 0, 0.2, 280, 200];
/**
 * At scale 1 the shift is half the map minus the projected point, so the chosen place lands in the
 * middle of the map.
 */
const viewOf = (x: number, y: number): ViewTransform => {
  const point = isoPoint({ bounds: null }, x, y);
  return [1, 0, 0, 1, mapWidth / 2 - point.x, mapHeight / 2 - point.y];
};

// Season follows the index modulo 4 and daylight modulo 3, so the combinations repeat after twelve
// cities and each season meets both day and night within them.
test.each(cityTable.map(({ id }, i) => [id as CityId, seasons[i % 4] as Season, i % 3 === 0] as const))(
  'the country around %s is sound (%s, day: %s), and every step leaves the canvas as it was',
  (id, season, day) => {
    const country = countryIn(id, season, day);
    const { ctx } = country.scene;
    for (const step of countryPlan(country, farView)) {
      // A new watch for each step ties leftovers to the step that caused them, instead of letting
      // a later step hide them.
      const leftovers = ctx.watch();
      step();
      expect(leftovers()).toEqual([]);
    }
    expect(ctx.marks.length).toBeGreaterThan(10);
  },
);

test('a plan holds what the view shows: far less between two fields than from far away', () => {
  const country = countryIn('novo');
  const { maxX, maxY } = country.scene.cityBounds;
  const steps = (view: ViewTransform) => countryPlan(country, view).length;
  expect(steps(viewOf(maxX + 6, maxY + 6))).toBeLessThan(steps(farView) / 3);
  // Far outside nothing is left but the sky, the ranges, roads and rails.
  expect(steps(viewOf(500, 500))).toBe(country.horizon.length + 2);
});

test('whatever reaches the mountains goes into a tunnel', () => {
  for (const id of ['novo', 'sahra', 'prim'] as const) {
    const country = countryIn(id);
    const [farX, farY] = [country.scene.cityBounds.minX - 9.5, country.scene.cityBounds.minY - 9.5];
    // A highway reaches the mountains if it starts exactly at the far edge, 9.5 beyond the city.
    // The comparison is strict, so the layout has to use the same distance.
    const ends = country.highways.filter(({ ax, a0 }) => a0 === (ax === 'x' ? farY : farX)).length;
    const items: DrawItem[] = [];
    // The predicate accepts everything, so no tunnel is dropped for being out of view.
    addTunnels(country, () => true, items);
    expect(items).toHaveLength(ends + (country.railway ? 1 : 0));
    // At least two roads must end there, or the count above would prove little.
    expect(ends).toBeGreaterThan(1);
  }
});

test('snow drives the animals home and takes the haystacks away', () => {
  const steps = (season: Season) => countryPlan(countryIn('fjord', season), farView).length;
  expect(steps('winter')).toBeLessThan(steps('autumn') - 100);
  // No snow falls here: the sheep stay out.
  const greens = (season: Season) => countryPlan(countryIn('carr', season), farView).length;
  expect(greens('winter')).toBe(greens('summer'));
});

test('on an island the sea holds islets with four trees each', () => {
  // Fifteen steps in all, twelve of them for the trees: three times four.
  expect(countryPlan(countryIn('thal'), farView)).toHaveLength(3 + 3 * 4);
});

test('a range is painted only where it lies in the window', () => {
  const country = countryIn('holz');
  const { ctx } = country.scene;
  const [far] = country.horizon;
  if (!far) throw new Error('no mountains');
  // This sample gives a point known to lie on the range, with its foot at by and its top h higher,
  // so the windows below can be placed around it or away from it.
  const { bx, by, h } = far.samples[400] as (typeof far.samples)[number];
  const marks = (left: number, top: number, right: number, bottom: number) => {
    // Marks pile up on the shared context, so each call counts the difference.
    const before = ctx.marks.length;
    drawHorizonLayer(country, far, [left, top, right, bottom]);
    return ctx.marks.length - before;
  };
  expect(marks(bx - 300, by - h - 100, bx + 300, by)).toBeGreaterThan(3);
  // The empty windows lie 3000 pixels below, 3000 above and 90,000 to the right, which tests each
  // direction of the clipping by itself.
  expect(marks(bx - 300, by + 3000, bx + 300, by + 3500)).toBe(0);
  expect(marks(bx - 300, by - 3500, bx + 300, by - 3000)).toBe(0);
  expect(marks(bx + 90_000, by - h, bx + 90_300, by)).toBe(0);
});

test('clouds gather around the single mountain by day alone', () => {
  const clouds = (day: boolean) => {
    const country = countryIn('mizu', 'summer', day);
    // Colours are recorded when the steps run, so building the plan is not enough here.
    for (const step of countryPlan(country, farView)) step();
    return country.scene.ctx.marks.filter(({ color }) => color === 'rgba(255,255,255,0.6)').length;
  };
  expect([clouds(true), clouds(false)]).toEqual([1, 0]);
});
