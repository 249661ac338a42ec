/*
 * Checks lakes, bridges, jetties and island shores by turning recorded marks back into places on
 * the ground. marked cuts out the marks of one painter, groundUnder reverses the projection, and
 * isWithin tells whether a place lies inside an outline. Some tests paint the same scene many
 * times, so marks pile up on its canvas and have to be cut out by position.
 */
import { expect, test } from 'vitest';
import { shadeColor } from '../../../../src/base/colors.ts';
import { inDepthOrder } from '../../../../src/render/city/kit/draw-list.ts';
import { cityTheme } from '../../../../src/render/city/kit/palette.ts';
import { isoPoint, tileHeight, tileWidth } from '../../../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../../../src/render/city/kit/scene.ts';
import { lakeBridges, onLakeRoad } from '../../../../src/render/city/layout/lake.ts';
import { drawIslandShore } from '../../../../src/render/city/painters/island.ts';
import { drawLake } from '../../../../src/render/city/painters/lake.ts';
import { drawLakeLife } from '../../../../src/render/city/painters/lake-life.ts';
import type { Point, Rect } from '../../../../src/render/common/canvas.ts';
import { townColors } from '../../../../src/render/common/town-colors.ts';
import type { Season } from '../../../../src/sim/records/project.ts';
import type { CityId } from '../../../../src/world/tables/cities.ts';
import type { Mark, RecordingContext } from '../../recording-context.ts';
import { cities, cityOf } from '../layout/cities.ts';

const marksOf = ({ ctx }: CityMapScene) => (ctx as RecordingContext).marks;

/** The marks of a painter alone. */
function marked(scene: CityMapScene, paint: () => void) {
  // The count before painting marks where the painter's own marks begin.
  const first = marksOf(scene).length;
  paint();
  return marksOf(scene).slice(first);
}

/**
 * Null bounds let the point be computed without reporting any extent.
 */
const origin = isoPoint({ bounds: null }, 0, 0);

/** The ground under the middle of a mark's lower edge. */
function groundUnder([left, , right, bottom]: Rect) {
  // On screen, across stands for x - y and down for x + y, both in tiles. For ground (3, 1) they
  // are 2 and 4, which gives back (2 + 4) / 2 = 3 and (4 - 2) / 2 = 1.
  const across = ((left + right) / 2 - origin.x) / (tileWidth / 2);
  const down = (bottom - origin.y) / (tileHeight / 2);
  return { x: (across + down) / 2, y: (down - across) / 2 };
}

/**
 * Counts the edges that a line from the place towards larger x crosses: an odd number means
 * inside. The last point joins the first, so the outline need not repeat it.
 */
function isWithin(shore: readonly Point[], { x, y }: Point) {
  const crossings = shore.filter((a, i) => {
    const b = shore[(i + 1) % shore.length] as Point;
    // Level edges fail the first condition, so the division never meets a zero height.
    return a.y > y !== b.y > y && x < a.x + ((y - a.y) / (b.y - a.y)) * (b.x - a.x);
  });
  return crossings.length % 2 === 1;
}

test('whatever moves on a lake keeps off its shore and its bridges', () => {
  for (const [id, scene] of cities) {
    const water = scene.lakeOutline(1, 72);
    const bridges = lakeBridges(scene);
    // Steps of 7000 give 43 moments, from 0 to 294,000.
    for (let clock = 0; clock < 300_000; clock += 7000) {
      for (const { box } of marked(scene, () => drawLakeLife(scene, clock))) {
        const place = groundUnder(box as Rect);
        expect(isWithin(water, place), `${id} at ${clock}`).toBe(true);
        // A bird's back is a little above the water under it.
        if (bridges.x !== null) expect(Math.abs(place.x - bridges.x), `${id} at ${clock}`).toBeGreaterThan(0.08);
        // Null means that no bridge runs at a fixed x or y, and then there is nothing to keep away
        // from.
        if (bridges.y !== null) expect(Math.abs(place.y - bridges.y), `${id} at ${clock}`).toBeGreaterThan(0.08);
      }
    }
  }
});

const lakeIn = (id: CityId, season: Season) => {
  const scene = cityOf(id);
  scene.season = season;
  cityTheme(scene);
  // Lake and life are recorded apart, since the lake must show ice or water whether or not
  // anything moves on it.
  const still = marked(scene, () => drawLake(scene)).map(({ color }) => color);
  return { still, life: marked(scene, () => drawLakeLife(scene, 0)).length };
};

test('a lake freezes where there is snow, and nothing swims on it', () => {
  const summer = lakeIn('longj', 'summer');
  expect(summer.still).toContain(townColors.lilyPad[0]);
  expect(summer.still).not.toContain(townColors.ice[0]);
  expect(summer.life).toBeGreaterThan(0);

  const winter = lakeIn('longj', 'winter');
  expect(winter.still).toContain(townColors.ice[0]);
  expect(winter.still).not.toContain(townColors.lilyPad[0]);
  // Ice must leave no mark of life at all, not merely fewer.
  expect(winter.life).toBe(0);
});

test('in a warm winter the lake stays open, but the umbrellas are gone', () => {
  const umbrella = '#777777';
  expect(lakeIn('luna', 'summer').still).toContain(umbrella);
  const winter = lakeIn('luna', 'winter');
  expect(winter.still).toContain(townColors.warmWater[0]);
  expect(winter.still).not.toContain(umbrella);
  expect(winter.life).toBeGreaterThan(0);
});

test.each([
  ['novo', 'two bridges cross: each railing ends at the other deck', 8],
  ['luna', 'one bridge: its railings run through', 2],
] satisfies [CityId, string, number][])('%s, %s', (id, _, pieces) => {
  // Two crossing bridges with two railings each, every railing cut in two, give 2 × 2 × 2 = 8
  // pieces; a single bridge keeps its 2.
  const railings = lakeIn(id, 'summer').still.filter((color) => color === townColors.bridgeRail[0]);
  expect(railings).toHaveLength(pieces);
});

test('every lake has a jetty that one can see', () => {
  const top = shadeColor(townColors.wood, 1.1);
  for (const [id, scene] of cities) {
    // Exactly one mark may have the colour of the jetty's top, so anything left in more fails the
    // test.
    const [jetty, ...more] = marked(scene, () => drawLake(scene)).filter(({ color }) => color === top);
    expect(more, id).toEqual([]);
    const [left, upper, right, lower] = (jetty as Mark).box as Rect;
    // The lower edge is replaced by the middle height of the box, so the place tested is the
    // centre of the top.
    const { x, y } = groundUnder([left, upper, right, (upper + lower) / 2]);
    expect(isWithin(scene.lakeOutline(1, 72), { x, y }), id).toBe(true);
    expect(onLakeRoad(scene, x, y), id).toBe(false);
  }
});

const islands = ['thal', 'tirt'] satisfies CityId[];

const island = (id: CityId) => cityOf(id) as CityMapScene & { coast: NonNullable<CityMapScene['coast']> };

test.each(islands)('all of %s lies within its beach', (id) => {
  const { coast, edgeDistance } = island(id);
  expect(coast.profile).toHaveLength(144);
  // Even the point of the grass ring nearest to the city's edge must keep more than 0.1 away from
  // it.
  const nearest = Math.min(...coast.rings.grass.map(({ x, y }) => edgeDistance(x, y)));
  expect(nearest).toBeGreaterThan(0.1);
  const radiusOf = ({ x, y }: Point) => Math.hypot(x - coast.cx, y - coast.cy);
  // The rings are compared point by point at the same index: grass inside sand, sand inside
  // shallow water.
  coast.rings.sand.forEach((place, i) => {
    expect(radiusOf(place)).toBeGreaterThan(radiusOf(coast.rings.grass[i] as Point));
    expect(radiusOf(place)).toBeLessThan(radiusOf(coast.rings.shallow[i] as Point));
  });
});

test.each(islands)('boats sail round %s: behind it, and before it over everything else', (id) => {
  const scene = island(id);
  drawIslandShore(scene);
  // The order is settled once, before the clock runs, so each boat item keeps its place in it for
  // the whole voyage.
  const items = inDepthOrder(scene.drawList);
  const boats = items.filter(({ dyn }) => dyn);
  const middle = isoPoint(scene, scene.coast.cx, scene.coast.cy).y;
  const sides = new Set<string>();
  // The loop counts with the scene's own clock, which the boats read when they are drawn.
  for (scene.mapClock = 0; scene.mapClock < 600_000; scene.mapClock += 20_000) {
    const shown = boats.filter((boat) => {
      const marks = marked(scene, boat.f);
      // An item without marks is a boat that is not to be seen at this moment.
      if (marks.length === 0) return false;
      const isNear = (marks.at(-1)?.box?.[3] as number) > middle - 3;
      // A boat below the middle of the island must be in the later half of the order, and one
      // above it in the earlier half.
      expect(items.indexOf(boat) > items.length / 2, `at ${scene.mapClock}`).toBe(isNear);
      sides.add(isNear ? 'near' : 'far');
      return true;
    });
    expect(shown).toHaveLength(4);
  }
  expect(sides.size).toBe(2);
});
