/*
 * Generates the landscape of a career from its seed as plain data in map units, ready to be drawn
 * elsewhere. A Land record carries the random generator, the coast's wave shifts and the mountains
 * from step to step. Mountains are raised first and written into that record; fields, forests and
 * lakes then try out places and drop those that clash with the coast, the cities or the mountains.
 * Roads come last and use what draws remain.
 */
import { makeRng, type Rng } from '../../../base/random.ts';
import type { Point } from '../../../render/common/canvas.ts';
import { type City, cityTable } from '../../../world/tables/cities.ts';
import { distance, mainlandCities, mapPlace } from './city-places.ts';
import { layRoads, type Road } from './country-roads.ts';
import { closedRing, smoothLine } from './smooth-line.ts';

/**
 * The point itself is the middle of the foot; size is half the width there.
 */
interface Mountain extends Point {
  size: number;
  /** 0 a hill, 1 a peak under snow, 2 the great mountain. */
  kind: 0 | 1 | 2;
  peak: Point;
}
interface Field {
  corners: Point[];
  tint: number;
}
interface Tree extends Point {
  radius: number;
}
interface Lake extends Point {
  rx: number;
  ry: number;
  /** In degrees. */
  turn: number;
}
export interface Terrain {
  mainland: Point[];
  mountains: Mountain[];
  sand: Point[];
  /** Their left ends. */
  dunes: Point[];
  fields: Field[];
  trees: Tree[];
  lakes: Lake[];
  roads: Road[];
}

/** The land while it takes shape: what comes later keeps clear of what stands. */
interface Land {
  rng: Rng;
  /** Shifts of the waves in the coast, each of another length. */
  shifts: number[];
  /**
   * Empty until raiseMountains has run.
   */
  mountains: Mountain[];
}

/**
 * Waves per turn and their height. Whole numbers of waves make the coast meet itself after a full
 * turn. The heights add up to 0.028, so the radius stays between 0.44 and 0.496 and the mainland
 * within the map's 0 to 100.
 */
const coastWaves = [
  [3, 0.012],
  [5, 0.008],
  [9, 0.005],
  [17, 0.003],
] as const;

const coastRadius = ({ shifts }: Land, angle: number) =>
  coastWaves.reduce((radius, [n, height], i) => radius + height * Math.sin(n * angle + (shifts[i] ?? 0)), 0.468);

/**
 * Undoes the 100 by 96 stretch of mainland before taking the angle, so that both ask coastRadius
 * for the same spot of the coast. The margin is in map units. Islands do not count as inland.
 */
const isInland = (land: Land, { x, y }: Point, margin: number) => {
  const [dx, dy] = [(x - 50) / 100, (y - 50) / 96];
  return Math.hypot(dx, dy) < coastRadius(land, Math.atan2(dy, dx)) - margin / 100;
};

const isNearCity = (point: Point, reach: number) => cityTable.some((city) => distance(point, mapPlace(city)) < reach);

const isNearMountain = ({ mountains }: Land, point: Point, gap: number) =>
  mountains.some((mountain) => distance(point, mountain) < mountain.size + gap);

const mainland = (land: Land): Point[] =>
  closedRing(120, (angle) => {
    const radius = coastRadius(land, angle);
    return { x: 50 + Math.cos(angle) * radius * 100, y: 50 + Math.sin(angle) * radius * 96 };
  });

/**
 * The shape depends on the city's coordinates only, so islands look the same under every seed.
 * Without isleR the radius is 5 units, and the outline is flattened to 0.8 in height.
 */
export function islandOutline(city: City): Point[] {
  const radius = 100 * (city.isleR ?? 0.05);
  const { x, y } = mapPlace(city);
  return closedRing(28, (angle) => {
    const wave = 1 + 0.12 * Math.sin(3 * angle + 40 * city.x) + 0.07 * Math.sin(5 * angle + 30 * city.y);
    return { x: x + Math.cos(angle) * radius * wave, y: y + Math.sin(angle) * radius * 0.8 * wave };
  });
}

type Range = readonly [
  from: Point,
  to: Point,
  attempts: number,
  smallest: number,
  largest: number,
  kind: Mountain['kind'],
];

const mountainRanges: readonly Range[] = [
  [{ x: 24, y: 15 }, { x: 50, y: 19.5 }, 12, 2.4, 4, 1],
  [{ x: 50, y: 19.5 }, { x: 78, y: 18 }, 12, 2.6, 4.4, 1],
  [{ x: 62, y: 30 }, { x: 76, y: 36 }, 5, 1.6, 2.4, 0],
  [{ x: 70, y: 70 }, { x: 92, y: 68 }, 6, 1.4, 2.2, 0],
  [{ x: 8, y: 20 }, { x: 18, y: 27 }, 4, 1.5, 2.4, 0],
];

function raiseMountains(land: Land): void {
  const { rng } = land;
  const places: Omit<Mountain, 'peak'>[] = [];
  for (const [from, to, attempts, smallest, largest, kind] of mountainRanges) {
    for (let i = 0; i < attempts; i++) {
      // Gives each attempt its own part of the range, so the mountains spread along it instead of
      // clumping. Attempt 3 of 12 with a draw of 0.5 lands at (3 + 0.3) / 12 = 0.275 of the way.
      const t = (i + 0.6 * rng()) / attempts;
      const x = from.x + (to.x - from.x) * t + 3 * (rng() - 0.5);
      const y = from.y + (to.y - from.y) * t + 3 * (rng() - 0.5);
      const size = smallest + rng() * (largest - smallest);
      // Size is drawn before this test, so a rejected place uses up as many draws as an accepted
      // one. A mountain of size 4 has to stay 5.8 away from any city.
      if (isInland(land, { x, y }, 2) && !isNearCity({ x, y }, 4.2 + 0.4 * size)) places.push({ x, y, size, kind });
    }
  }
  // Placed without tests or draws, so every career has it at the same spot.
  places.push({ x: 78.5, y: 41, size: 6, kind: 2 });
  // From back to front; peaks are drawn by lot in this order, too.
  places.sort((a, b) => a.y - b.y);
  land.mountains = places.map((place) => {
    const { x, y, size, kind } = place;
    return { ...place, peak: { x: x + 0.4 * (rng() - 0.5), y: y - size * (kind === 2 ? 0.95 : 1.15) } };
  });
}

const desert = { x: 67, y: 83, rx: 15, ry: 9 };

/**
 * A reach of 1 is the edge of the plain ellipse; 1.1 goes a tenth beyond it.
 */
const isDesert = ({ x, y }: Point, reach: number) =>
  Math.hypot((x - desert.x) / desert.rx, (y - desert.y) / desert.ry) < reach;

function sandPatch({ shifts }: Land): Point[] {
  const ring = closedRing(24, (angle) => {
    const wave = 1 + 0.18 * Math.sin(3 * angle + (shifts[1] ?? 0)) + 0.1 * Math.sin(5 * angle);
    return { x: desert.x + Math.cos(angle) * desert.rx * wave, y: desert.y + Math.sin(angle) * desert.ry * wave };
  });
  // The first point is repeated at the end, as smoothLine would otherwise leave out the stretch
  // that closes the ring.
  return smoothLine([...ring, ring[0] as Point], 3);
}

/**
 * Tested by their middles but returned by their left ends: 1.6 is half the width of the arc that
 * the map draws.
 */
const dunes = ({ rng }: Land): Point[] =>
  Array.from({ length: 14 }, () => ({ x: 55 + 24 * rng(), y: 77 + 12 * rng() }))
    .filter((middle) => !isNearCity(middle, 3))
    .map(({ x, y }) => ({ x: x - 1.6, y }));

/** Fields lie around the towns, thinner with the distance. */
function fields(land: Land): Field[] {
  const { rng } = land;
  const found: Field[] = [];
  for (let row = 26; row < 88; row += 2.6) {
    const shift = row % 5.2 < 2.6 ? 1.2 : 0;
    for (let column = 4; column < 96; column += 3.1) {
      const place = { x: column + shift + 0.6 * (rng() - 0.5), y: row + 0.5 * (rng() - 0.5) };
      const toTown = Math.min(...mainlandCities.map((city) => distance(place, mapPlace(city))));
      // The lot is drawn only for places between 3.6 and 11 from a town, so changing these bounds
      // shifts all later draws. At a distance of 6 half of the places are dropped: 0.3 + 6 / 30 =
      // 0.5.
      if (toTown < 3.6 || toTown > 11 || rng() < 0.3 + toTown / 30) continue;
      if (!isInland(land, place, 2.5) || isDesert(place, 1.1) || isNearMountain(land, place, 1.5)) continue;
      found.push(plough(land, place));
    }
  }
  return found;
}

/**
 * The place becomes the upper left corner, and the right side is raised by 0.4 to tilt the field.
 */
function plough({ rng }: Land, { x, y }: Point): Field {
  const width = 2.3 + 0.8 * rng();
  const height = 1.8 + 0.7 * rng();
  const jitter = () => 0.5 * (rng() - 0.5);
  const corners = [
    { x: x + jitter(), y: y + jitter() },
    { x: x + width + jitter(), y: y + jitter() - 0.4 },
    { x: x + width + jitter(), y: y + height + jitter() - 0.4 },
    { x: x + jitter(), y: y + height + jitter() },
  ];
  return { corners, tint: rng.int(0, 3) };
}

function forests(land: Land): Tree[] {
  const { rng } = land;
  const trees: Tree[] = [];
  for (let i = 0; i < 95; i++) {
    const place = { x: 6 + 88 * rng(), y: 8 + 74 * rng() };
    const isWooded = place.y < 45 || place.x > 70;
    // Groves fail in 15% of cases in the north and east, in 55% elsewhere.
    if (rng() < (isWooded ? 0.15 : 0.55)) continue;
    if (!isInland(land, place, 2.5) || isNearCity(place, 4)) continue;
    if (isDesert(place, 1.2) || isNearMountain(land, place, 1)) continue;
    // The trees of a grove are not tested one by one. Their middles stray less than 2 units from
    // the place, which the inland margin of 2.5 covers.
    for (let left = rng.int(3, 6); left > 0; left--) {
      const x = place.x + 3.2 * (rng() - 0.5);
      const y = place.y + 2.2 * (rng() - 0.5);
      trees.push({ x, y, radius: 0.65 + 0.5 * rng() });
    }
  }
  return trees;
}

const mostLakes = 3;

function lakes(land: Land): Lake[] {
  const { rng, mountains } = land;
  const found: Lake[] = [];
  // Eight tries at most, so a crowded country may end up with fewer than three lakes or with none.
  for (let i = 0; i < 8 && found.length < mostLakes; i++) {
    const place = { x: 15 + 70 * rng(), y: 22 + 50 * rng() };
    if (!isInland(land, place, 6) || isNearCity(place, 5)) continue;
    if (mountains.some((mountain) => distance(place, mountain) < 5)) continue;
    found.push({ ...place, rx: 1.2 + rng(), ry: 0.7 + 0.5 * rng(), turn: 50 * (rng() - 0.5) });
  }
  return found;
}

const terrainSalt = 0x51ed27;

/**
 * The landscape of a career. One generator makes all of it: the order of these steps, and of the draws within them,
 * decides what a seed looks like.
 */
export function countryTerrain(seed: number): Terrain {
  // XOR yields a signed 32-bit number; the shift by zero makes it unsigned. The salt gives the
  // landscape another sequence than the bare seed would.
  const rng = makeRng((seed ^ terrainSalt) >>> 0);
  const land: Land = { rng, shifts: coastWaves.map(() => 7 * rng()), mountains: [] };
  // Must precede the object below, whose properties are evaluated in the order written: moving one
  // of those gives it other draws.
  raiseMountains(land);
  return {
    mainland: mainland(land),
    mountains: land.mountains,
    sand: sandPatch(land),
    dunes: dunes(land),
    fields: fields(land),
    trees: forests(land),
    lakes: lakes(land),
    roads: layRoads(rng),
  };
}
