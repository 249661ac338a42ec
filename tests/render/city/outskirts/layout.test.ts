/*
 * Checks the country around the cities: fields, woods, hills, water, roads and the mountains on
 * the horizon. `layOutCountry` runs once per city when the module loads, on the shared scenes, and
 * the tests read the results without changing them. Those on the `mainland` list run for each city
 * with countryside, while islands and the desert have tests of their own. Distances are in the
 * units of the city plan, except where a test turns to the screen to follow the camera or the
 * mountains.
 */
import { expect, test } from 'vitest';
import { isoPoint, mapHeight, mapWidth, tileHeight, tileWidth } from '../../../../src/render/city/kit/projection.ts';
import type { Country } from '../../../../src/render/city/outskirts/country.ts';
import { isFree } from '../../../../src/render/city/outskirts/free-ground.ts';
import { wateredReach } from '../../../../src/render/city/outskirts/ground.ts';
import { layOutCountry } from '../../../../src/render/city/outskirts/layout.ts';
import { terrainStyleOf } from '../../../../src/render/city/outskirts/terrain-styles.ts';
import { cameraRange, leastZoom, requestedCamera } from '../../../../src/render/city/view/camera.ts';
import type { Point } from '../../../../src/render/common/canvas.ts';
import { cities, cityOf, layOut } from '../layout/cities.ts';

const countries = cities.map(([id, scene]) => [id, layOutCountry(scene)] as const);
const mainland = countries.filter(([, country]) => country.countrysideOn);
const of = (id: string) => countries.find(([key]) => key === id)?.[1] as Country;

test('every visit finds the same country', () => {
  for (const id of ['novo', 'sahra', 'thal'] as const) {
    // A newly laid out city is used, so the result cannot depend on what the shared scene has been
    // through. The scene is left out of the comparison, as it is what the country is made from.
    const again = layOutCountry(cityOf(id));
    const { scene: _, ...lists } = again;
    const { scene: __, ...first } = of(id);
    expect(JSON.stringify(lists)).toBe(JSON.stringify(first));
  }
});

test('an island has three islets in the sea behind it, and nothing else', () => {
  for (const id of ['thal', 'tirt']) {
    // Everything that is not expected to be an empty list is named here. What remains in `lists`
    // must be empty, so a new kind of list is checked without a change to this test.
    const { scene, countrysideOn, style, woodMix, cx, cy, islets, river, railway, ...lists } = of(id);
    expect(islets).toHaveLength(3);
    for (const { x, y, r } of islets) {
      // The middle of an islet is farther from the city than its radius, so it does not touch the
      // shore. A smaller y than the city's centre puts it at the back.
      expect(scene.edgeDistance(x, y)).toBeGreaterThan(r);
      expect(y).toBeLessThan(cy);
    }
    expect([river, railway]).toEqual([null, null]);
    expect(Object.entries(lists).filter(([, list]) => list.length > 0)).toEqual([]);
  }
});

test('a desert grows nothing but watered circles near the city', () => {
  const { scene, woods, fields, belts, loneTrees, deserts } = of('sahra');
  expect([woods, fields, belts, loneTrees].flat()).toEqual([]);
  const circles = deserts.filter(({ pivot }) => pivot);
  for (const { x, y } of circles) expect(scene.edgeDistance(x, y)).toBeLessThan(7);
  const near = deserts.filter(({ x, y }) => scene.edgeDistance(x, y) < 7).length;
  // Watered circles are a matter of chance, so their share among the near patches is checked as a
  // range.
  expect(circles.length / near).toBeGreaterThan(0.08);
  expect(circles.length / near).toBeLessThan(0.22);
});

test.each(mainland)('%s: whatever is built or grows has its ground for itself', (_, country) => {
  const { scene, hills, lakes, villages, farmsteads, woods, deserts, highways, river } = country;
  const places = [
    ...villages.flat().map(({ x, y }) => [x, y, 0.3] as const),
    ...farmsteads.map(({ x, y }) => [x, y, 0.9] as const),
    ...woods.map(({ x0, y0 }) => [x0 + 0.75, y0 + 0.75, 0.35] as const),
    ...deserts.map(({ x, y, pivot }) => [x, y, pivot ? wateredReach : 0.05] as const),
  ];
  for (const [x, y, margin] of places) expect(isFree(country, x, y, margin), `at ${x}, ${y}`).toBe(true);
  for (const [i, lake] of lakes.entries()) {
    const { x, y, rx } = lake;
    expect(scene.edgeDistance(x, y)).toBeGreaterThan(rx);
    // A lake takes up its own ground, so it is removed before asking. `toSpliced` returns a copy,
    // which keeps the shared country whole.
    expect(isFree({ ...country, lakes: lakes.toSpliced(i, 1) }, x, y, rx)).toBe(true);
  }
  // A hill may come closer than its radius, down to 0.8 of it: one of radius 5 needs more than 4.
  for (const hill of hills) expect(scene.edgeDistance(hill.x, hill.y)).toBeGreaterThan(0.8 * hill.r);
  expect(highways).toHaveLength(5);
  for (const { a0, a1 } of highways) expect(a1 - a0).toBeGreaterThan(5);
  expect(river).not.toBeNull();
});

test('railway, fields and trees keep off the road around the round city', () => {
  const { scene, railway, fields, woods } = of('novo');
  const { ringRoad } = scene;
  if (!ringRoad || railway?.ax !== 'y') throw new Error('no railway beside the ring');
  const ring = Array.from({ length: ringRoad.N }, (_, ray) => ringRoad.pt(ray, 0));
  // With `ax` equal to y the railway keeps a constant y of `v`, so comparing y alone gives its
  // distance from the ring.
  for (const { y } of ring) expect(Math.abs(y - railway.v)).toBeGreaterThan(0.5);
  for (const { x, y } of fields.flatMap(({ pts }) => pts)) expect(ringRoad.surrounds(x, y, 0.25)).toBe(false);
  for (const { x0, y0 } of woods) expect(ringRoad.surrounds(x0 + 0.75, y0 + 0.75, 0.25)).toBe(false);
});

test.each(mainland)('%s: the land reaches as far as anybody can look', (_, { scene, fields, woods, deserts }) => {
  const places = [
    ...fields.map(({ cx, cy }) => [cx, cy] as const),
    ...woods.map(({ x0, y0 }) => [x0, y0] as const),
    ...deserts.map(({ x, y }) => [x, y] as const),
  ];
  const { left, right, bottom } = cameraRange(scene);
  // The smallest scale shows the most land, so half the picture divided by it is the farthest view
  // beyond the camera's own range.
  const scale = requestedCamera(scene, {}).s * leastZoom;
  const origin = isoPoint({ bounds: null }, 0, 0);
  // Along the lower edge of the picture, wherever the camera stands.
  const low = bottom + mapHeight / 2 / scale;
  const aside = mapWidth / 2 / scale;
  for (let px = left - aside; px <= right + aside; px += 100) {
    // Reverses the projection: `across` is x - y and `down` is x + y. With 2 and 6 this gives x 4
    // and y 2.
    const [across, down] = [(px - origin.x) / (tileWidth / 2), (low - origin.y) / (tileHeight / 2)];
    const [x, y] = [(down + across) / 2, (down - across) / 2];
    // With nothing on the land the minimum is Infinity, and the check fails.
    const nearest = Math.min(...places.map(([a, b]) => Math.hypot(a - x, b - y)));
    expect(nearest, `at ${x}, ${y}`).toBeLessThan(6);
  }
});

test.each(mainland)('%s: the rearmost hill bears the mark, all others a pattern', (_, { hills, style }) => {
  const plain = hills.filter(({ kind }) => kind === 'hill');
  // The smallest x + y is the farthest back. `toSorted` leaves the shared list in its order.
  const rearmost = plain.toSorted((a, b) => a.x + a.y - b.x - b.y)[0];
  expect(plain.filter(({ mark }) => mark)).toEqual(style.mark ? [rearmost] : []);
  for (const { mark, deco } of plain) expect(Boolean(mark)).toBe(!deco);
  expect(hills.filter(({ kind }) => kind === 'terr')).toHaveLength(style.terr ?? 0);
});

/** The angle at each corner of a field, by its place. */
function cornerAngles(pts: readonly Point[]): [place: string, angle: number][] {
  const at = (i: number) => pts[(i + pts.length) % pts.length] as Point;
  // Twice the signed area. Its sign tells which way round the corners are listed, so that the
  // angle below is the inner one in both cases.
  const area = pts.reduce((sum, { x, y }, i) => sum + x * at(i + 1).y - y * at(i + 1).x, 0);
  return pts.map(({ x, y }, i) => {
    const direction = (to: Point) => Math.atan2(to.y - y, to.x - x);
    // In the square (0,0), (1,0), (1,1), (0,1) the corner (1,1) gives -π/2 - π. Adding 4π before
    // the remainder turns this into the right angle π/2, as the remainder alone would stay
    // negative.
    const turn = Math.sign(area) * (direction(at(i - 1)) - direction(at(i + 1)));
    return [`${x} ${y}`, (turn + 4 * Math.PI) % (2 * Math.PI)];
  });
}

test.each(mainland)('%s: the fields join without gap or overlap', (_, { fields }) => {
  const fullTurn = 2 * Math.PI;
  const sums = new Map<string, number>();
  // Corners are matched by the text of their coordinates, so fields that meet must share exactly
  // the same numbers. Four right angles at one place add up to a full turn: more means overlap,
  // less an open side, as on the rim of the tilled land.
  for (const [place, angle] of fields.flatMap(({ pts }) => cornerAngles(pts))) {
    sums.set(place, (sums.get(place) ?? 0) + angle);
  }
  const all = [...sums.values()];
  expect(all.filter((sum) => sum > fullTurn + 1e-6)).toEqual([]);
  // With tilled land on all sides the fields around a corner leave nothing open.
  if (fields.length > 0) expect(all.filter((sum) => sum > fullTurn - 1e-6).length).toBeGreaterThan(30);
  // Fields must be listed from back to front, by the x + y of their centres.
  const depths = fields.map(({ cx, cy }) => cx + cy);
  expect(depths).toEqual(depths.toSorted((a, b) => a - b));
});

test('a region without a row looks like the first, an empty row takes the usual, a city has its own keys', () => {
  const style = (key: string, city = '') => terrainStyleOf(layOut({ style: key, city }));
  expect(style('atlantis')).toEqual(style('ru'));
  expect(style('constructor')).toEqual(style('ru'));
  // An empty row stays empty and does not fall back to the first region. The usual wheat and
  // mountains are filled in only when the country is laid out, as the last lines show.
  expect(style('cn2')).toEqual({});
  expect(style('ru', 'sever')).toEqual({ ...style('ru'), hz: 'khibiny', wood: { spruce: 0.8, birch: 0.2 } });
  const usual = layOutCountry(layOut({ style: 'cn2', city: 'x' }));
  expect(new Set(usual.fields.map(({ kind }) => kind))).toEqual(new Set(['wheat']));
  expect(usual.horizon[0]?.ly.sh).toBe('alps');
});

test.each(mainland)('%s: the mountains run from left to right, and all of them end on one line', (_, { horizon }) => {
  const [nearest, ...behind] = horizon.toReversed();
  /** Height on the screen at which the slopes of a range end, by place from left to right. */
  const foot = (layer: (typeof horizon)[number], x: number) => {
    // Past the end of a range no sample is found, the height is undefined and the comparison below
    // fails. Each range must therefore span the whole width tried.
    const i = layer.samples.findIndex(({ fx }) => fx >= x);
    return layer.samples[i]?.fy as number;
  };
  const middle = isoPoint({ bounds: null }, 0, 0).x;
  for (const { samples, top } of horizon) {
    expect(top).toBeGreaterThan(0);
    // `slice(1)` shifts the index, so `samples[i]` is the one before.
    samples.slice(1).forEach(({ bx }, i) => {
      expect(bx).toBeGreaterThan(samples[i]?.bx as number);
    });
  }
  for (const layer of behind) {
    for (let x = middle - 1200; x < middle + 1200; x += 60) {
      // Screen y grows downwards, so a range behind may end at most 12 pixels below the foot of
      // the nearest one.
      expect(foot(layer, x)).toBeLessThan(foot(nearest as (typeof horizon)[number], x) + 12);
    }
  }
});
