import { seededHash } from '../../../base/hash.ts';
import { cycle, ownRow } from '../../../base/lookup.ts';
import { mod } from '../../../base/numbers.ts';
import type { CitySize } from '../../../sim/records/plan.ts';
import { carColors, clothesColors } from '../../common/town-colors.ts';
import { blockPitch, roadWidth } from '../kit/projection.ts';
import type { Car, CityMapScene, Mover, Run, Walker } from '../kit/scene.ts';
import { isCityCell } from './outline.ts';

/** The middle of the street before a column or row of blocks. */
export const streetLine = (place: number) => place * blockPitch - roadWidth / 2;

/** Where a street is paved: from crossing to crossing, wherever a block lies on either side of it. */
function listRuns(from: number, to: number, isPaved: (place: number) => boolean): Run[] {
  const runs: Run[] = [];
  let isOpen = false;
  for (let place = from; place <= to; place++) {
    const lo = streetLine(place);
    const hi = streetLine(place + 1);
    const last = runs.at(-1);
    if (!isPaved(place)) isOpen = false;
    else if (isOpen && last) last.hi = hi;
    else {
      runs.push({ lo, hi });
      isOpen = true;
    }
  }
  return runs;
}

export function layOutStreets(scene: CityMapScene) {
  const { minC, maxC, minR, maxR } = scene.cityBounds;
  const from = Math.min(minC, minR) - 1;
  const to = Math.max(maxC, maxR) + 1;
  const isCity = (c: number, r: number) => isCityCell(scene, c, r);
  const streets = (first: number, last: number, isBeside: (street: number, place: number) => boolean) => {
    const places = Array.from({ length: last - first + 2 }, (_, i) => first + i);
    const runs = places.map((street) => listRuns(from, to, (place) => isBeside(street, place)));
    return [places.map(streetLine), runs] as const;
  };
  [scene.streetLinesX, scene.streetRunsX] = streets(minC, maxC, (c, r) => isCity(c - 1, r) || isCity(c, r));
  [scene.streetLinesY, scene.streetRunsY] = streets(minR, maxR, (r, c) => isCity(c, r - 1) || isCity(c, r));
}

/** The streets that run along x lie at constant y, and the other way round. */
const streetsAlong = (scene: CityMapScene, alongX: boolean) =>
  alongX
    ? { lines: scene.streetLinesY, runs: scene.streetRunsY }
    : { lines: scene.streetLinesX, runs: scene.streetRunsX };

/** The part of a street that holds this position. `line` need not be its exact middle. */
export function streetRunAt(scene: CityMapScene, alongX: boolean, line: number, position: number): Run | undefined {
  const { lines, runs } = streetsAlong(scene, alongX);
  const place = lines.findIndex((middle) => Math.abs(middle - line) <= roadWidth);
  return runs[place]?.find(({ lo, hi }) => position >= lo - 0.01 && position <= hi + 0.01);
}

/** The first one where two are equally long. */
export const longestRun = (runs: readonly Run[] = []): Run =>
  runs.reduce((longest, run) => (run.hi - run.lo > longest.hi - longest.lo ? run : longest), { lo: 0, hi: 0 });

/** A street long enough to walk or drive along, chosen by a number. */
export function pickStreet(scene: CityMapScene, alongX: boolean, k: number): { ln: number; lo: number; len: number } {
  const { lines, runs } = streetsAlong(scene, alongX);
  for (let i = 0; i < lines.length; i++) {
    const place = (k + 7 * i) % lines.length;
    const { lo, hi } = longestRun(runs[place]);
    if (hi - lo > 4) return { ln: lines[place] as number, lo, len: hi - lo };
  }
  const { minX, maxX, minY, maxY } = scene.cityBounds;
  const [lo, hi] = alongX ? [minX, maxX] : [minY, maxY];
  return { ln: cycle(lines, k), lo, len: hi - lo };
}

/** Where somebody is along the street. Who leaves it at one end comes back at the other. */
export const streetPosition = ({ t, lo, len }: Pick<Mover, 't' | 'lo' | 'len'>) => lo + mod(t, 1) * len;

const walkerCounts: Record<CitySize, number> = { big: 170, mid: 130, small: 100 };
const carCounts: Record<CitySize, number> = { big: 62, mid: 48, small: 36 };
const busColor = '#f2b230';
const usualTaxiShare = 0.15;

function walker(scene: CityMapScene, i: number): Walker {
  const alongX = i % 2 === 0;
  const { ln, lo, len } = pickStreet(scene, alongX, i);
  const side = (salt: number) => (seededHash(i, salt) < 0.5 ? -1 : 1);
  return {
    alongX,
    line: ln + 0.13 * side(3),
    lo,
    len,
    t: seededHash(i, 4),
    v: ((0.08 + 0.08 * seededHash(i, 5)) / len) * side(6),
    col: cycle(clothesColors, i),
    dog: i % 6 === 2,
    pv: i,
    bike: Boolean(scene.styleRow.bikes) && i % 4 === 1,
  };
}

function car(scene: CityMapScene, i: number): Car {
  const alongX = i % 2 === 1;
  const { ln, lo, len } = pickStreet(scene, alongX, alongX ? 3 * i : 2 * i);
  const { taxi, taxiShare = usualTaxiShare } = scene.styleRow;
  const speed = ((0.3 + 0.24 * seededHash(i, 8)) / len) * (i % 4 < 2 ? 1 : -1);
  const bus = i % 7 === 3;
  const ownColor = taxi && seededHash(i, 13) < taxiShare ? taxi : cycle(carColors, i);
  return {
    alongX,
    line: ln + (speed > 0 ? 0.07 : -0.07),
    lo,
    len,
    t: seededHash(i, 9),
    v: bus ? 0.7 * speed : speed,
    bus,
    col: bus ? busColor : ownColor,
  };
}

/** All cars of a lane drive as fast as its slowest, at equal distances: none ever drives through another. */
function keepApart(cars: readonly Car[]) {
  const lanes = new Map<string, Car[]>();
  for (const car of cars) {
    const name = `${car.alongX} ${car.line}`;
    lanes.set(name, [...(lanes.get(name) ?? []), car]);
  }
  for (const lane of lanes.values()) {
    const [first] = lane as [Car];
    const v = Math.sign(first.v) * Math.min(...lane.map((car) => Math.abs(car.v)));
    lane.forEach((car, i) => {
      Object.assign(car, { v, t: first.t + i / lane.length });
    });
  }
}

/** People on the pavements, cars in their lanes. */
export function fillStreets(scene: CityMapScene) {
  const countOf = (counts: Record<CitySize, number>) => ownRow(counts, scene.initialState.size) ?? counts.small;
  scene.walkers = Array.from({ length: countOf(walkerCounts) }, (_, i) => walker(scene, i));
  scene.cars = Array.from({ length: countOf(carCounts) }, (_, i) => car(scene, i));
  keepApart(scene.cars);
}
