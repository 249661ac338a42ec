/*
 * Checks the streets between the blocks and the people and cars that move on them. A street is a
 * middle line with runs, the stretches from `lo` to `hi` where it is unbroken. A mover keeps to
 * one line, and `streetPosition` turns its phase `t` into a place along the run. The tests set or
 * advance `t` themselves, so no clock is involved.
 */
import { expect, test } from 'vitest';
import { type CityMapScene, newScene } from '../../../../src/render/city/kit/scene.ts';
import { isCityCell } from '../../../../src/render/city/layout/outline.ts';
import { pickStreet, streetPosition, streetRunAt } from '../../../../src/render/city/layout/streets.ts';
import { recordingContext } from '../../recording-context.ts';
import { cities, cityOf } from './cities.ts';

test('an unbroken street runs along every side of every block', () => {
  for (const [id, scene] of cities) {
    for (const { c, r } of scene.blockList) {
      const [x, y] = [1.34 * c, 1.34 * r];
      // Streets are 0.34 wide, so their middle lies 0.17 outside the block. For a street along x
      // the line is a y and the start an x, for the others the reverse.
      const sides = [
        [true, y - 0.17, x],
        [true, y + 1.17, x],
        [false, x - 0.17, y],
        [false, x + 1.17, y],
      ] as const;
      for (const [alongX, line, from] of sides) {
        const run = streetRunAt(scene, alongX, line, from);
        // The run must also reach the middle of the crossing streets at both ends, less 0.01 for
        // rounding.
        expect(run && run.lo <= from - 0.16 && run.hi >= from + 1.16, `${id} ${c}:${r}`).toBe(true);
      }
    }
  }
});

/** On a block of the city, or on the street around it. */
function isPaved(scene: CityMapScene, x: number, y: number): boolean {
  // The first cell counts the street before a block, the second the street after it. Place 1.2
  // lies between blocks and gives 1 and 0, place 0.5 gives 0 twice. One city cell among the
  // combinations is enough.
  const cellsAt = (place: number) => [Math.floor((place + 0.34) / 1.34), Math.floor(place / 1.34)];
  return cellsAt(x).some((c) => cellsAt(y).some((r) => isCityCell(scene, c, r)));
}

test('nobody walks or drives out of the city', () => {
  for (const [id, scene] of cities) {
    for (const mover of [...scene.walkers, ...scene.cars]) {
      for (const t of [0, 0.3, 0.6, 0.999]) {
        const along = streetPosition({ ...mover, t });
        const [x, y] = mover.alongX ? [along, mover.line] : [mover.line, along];
        expect(isPaved(scene, x, y), `${id} ${x}, ${y}`).toBe(true);
      }
    }
  }
});

test.each(['prim', 'tirt'] as const)('in %s no car ever drives through another in its lane', (id) => {
  const cars = cityOf(id).cars.map((car) => ({ ...car }));
  for (let second = 0; second < 120; second++) {
    const places = cars.map((car) => ({ ...car, at: streetPosition(car) }));
    // Opposite lanes have different lines, so only cars of one lane are compared, each pair once.
    // Less than 0.5 between them counts as a collision.
    const meet = places.flatMap((a, i) =>
      places.slice(i + 1).filter((b) => a.alongX === b.alongX && a.line === b.line && Math.abs(a.at - b.at) < 0.5),
    );
    expect(meet).toEqual([]);
    for (const car of cars) car.t += car.v;
  }
});

test('cars keep to their lane, walkers to the pavement', () => {
  const { walkers, cars, streetLinesX, streetLinesY } = cityOf('sakura');
  const aside = ({ alongX, line }: (typeof walkers)[number] | (typeof cars)[number]) => {
    // A street along x has a constant y, hence the swapped lists. The nearest middle line wins,
    // and the offset keeps its sign because that tells the lane.
    const offsets = (alongX ? streetLinesY : streetLinesX).map((middle) => line - middle);
    return offsets.reduce((best, offset) => (Math.abs(offset) < Math.abs(best) ? offset : best));
  };
  expect([walkers.length, cars.length]).toEqual([170, 62]);
  for (const walker of walkers) expect(Math.abs(aside(walker))).toBeCloseTo(0.13);
  for (const car of cars) expect(aside(car)).toBeCloseTo(car.v > 0 ? 0.07 : -0.07);
  expect(walkers.filter(({ bike, dog }) => bike && dog)).toEqual([]);
});

test('a phase counts in laps, below zero as well', () => {
  const lap = { lo: 2, len: 10 };
  // The fraction 0.25 of a lap of 10, counted from 2, is 4.5. In JavaScript the remainder of -0.75
  // stays negative, so it has to be brought up to 0.25.
  expect([0.25, 3.25, -0.75, -4.75].map((t) => streetPosition({ ...lap, t }))).toEqual([4.5, 4.5, 4.5, 4.5]);
});

test('where all streets are short, people cross the whole city', () => {
  const scene = newScene(recordingContext());
  Object.assign(scene.cityBounds, { minX: -1, maxX: 6, minY: -2, maxY: 3 });
  scene.streetLinesX = [0, 1.34];
  scene.streetRunsX = [[{ lo: 0, hi: 4 }], []];
  // The only run is 4 long, which is too short, so the answer spans the city from minY -2 to maxY
  // 3. The added run of 4.5 is long enough and is chosen.
  expect(pickStreet(scene, false, 3)).toEqual({ ln: 1.34, lo: -2, len: 5 });
  scene.streetRunsX[0]?.push({ lo: 5, hi: 9.5 });
  expect(pickStreet(scene, false, 3)).toEqual({ ln: 0, lo: 5, len: 4.5 });
});
