import { mod } from '../../../base/numbers.ts';
import type { BuildingModel } from '../kit/model.ts';
import { type Axis, isBoxOnCanvas } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { streetCarColors } from '../kit/site-colors.ts';
import { drawSiteCar } from '../machines/site-car.ts';
import { busLane, busPlace, busRoundMs } from './bus.ts';
import type { Mover } from './in-depth.ts';

/** A car that drives down its street again and again. Who shares a lane is as fast: nobody can overtake there. */
interface StreetCar {
  color: string;
  /** Milliseconds from one start to the next, for the way, and by which it starts before the clock's zero. */
  cycle: number;
  way: number;
  ahead: number;
  /** With 1 toward greater i or j. */
  dir: 1 | -1;
}

const sideCars: readonly StreetCar[] = [
  { color: streetCarColors[0], cycle: 13_000, way: 13_000, ahead: 0, dir: -1 },
  { color: streetCarColors[2], cycle: 13_000, way: 13_000, ahead: 6500, dir: -1 },
  // In the lane of the bus: it follows the last one at a distance, and is gone before the next one stops.
  { color: streetCarColors[1], cycle: busRoundMs, way: 13_000, ahead: 10_000, dir: 1 },
];
const mainCars: readonly StreetCar[] = [
  { color: '#f2c230', cycle: 15_000, way: 15_000, ahead: 0, dir: 1 },
  { color: streetCarColors[3], cycle: 16_100, way: 16_100, ahead: 5200, dir: -1 },
  { color: streetCarColors[4], cycle: 15_000, way: 15_000, ahead: 7500, dir: 1 },
];

/** Where the side street crosses the road behind the site, and how far a car drives along it from there on in its time. */
const sideStreetStart = -16;
const sideStreetLength = ({ Ly }: BuildingModel) => Ly + 62;

/** The same of the main street. */
const mainStreetStart = -50;
const mainStreetLength = (totalX: number) => totalX + 114;

/** Both streets go on until the haze hides everybody. `houses` is how far those of the site reach along the street. */
export const isInHaze = (place: number, houses: number): boolean => place < -60 || place > houses + 100;

/** Turns a share of a car's way into one of its street, from the smaller end on; and back. */
const alongStreet = ({ dir }: StreetCar, share: number) => (dir > 0 ? share : 1 - share);

/** Whoever drives along j into or over the main street: on which line, half its length, and where it is at a moment. */
export interface Crossing {
  i: number;
  half: number;
  at(time: number): number;
}

const sideLane = ({ dir }: StreetCar, totalX: number) => totalX + (dir > 0 ? 17.6 : 15.4);
const sidePlace = (car: StreetCar, model: BuildingModel, share: number) =>
  sideStreetStart + alongStreet(car, share) * sideStreetLength(model);

/** Above 1 the car drives on, farther out, until its next start. */
const shareAt = ({ cycle, way, ahead }: StreetCar, time: number) => mod(time + ahead, cycle) / way;

/** Cars and bus of the side street. */
export const sideTraffic = (model: BuildingModel, totalX: number): Crossing[] => [
  ...sideCars.map((car) => ({
    i: sideLane(car, totalX),
    half: 2.1,
    at: (time: number) => sidePlace(car, model, shareAt(car, time)),
  })),
  { i: busLane(totalX), half: 5, at: (time) => busPlace(model, time) },
];

/** Beside half the length of whoever crosses: half a car's width, and what the other drives while it passes. */
const room = 3.5;
/** It waits no longer than this, or the next one in its lane would be too near. */
const [patience, pace] = [5500, 500];

/** When a car of the main street sets out. It lets others cross before it comes into sight; null: they are too many. */
function startOf(car: StreetCar, trip: number, lane: number, totalX: number, crossings: readonly Crossing[]) {
  const due = trip * car.cycle - car.ahead;
  const isFree = (start: number) =>
    crossings.every(({ i, half, at }) => {
      const passes = start + car.way * alongStreet(car, (i - mainStreetStart) / mainStreetLength(totalX));
      return Math.abs(at(passes) - lane) > half + room;
    });
  for (let start = due; start <= due + patience; start += pace) if (isFree(start)) return start;
  return null;
}

/** A car on its way, at one moment. */
interface CarPlace {
  i: number;
  j: number;
  axis: Axis;
  car: StreetCar;
}

/** The moment that reduced motion shows: the bus waits at its stop, and the truck is being unloaded. */
const stillMoment = 14_000;

/** All cars in both streets; those of the main street give way to the others, and to a truck that leaves the site. */
export function carPlaces(
  { siteClock, reducedMotion }: Pick<SiteScene, 'siteClock' | 'reducedMotion'>,
  model: BuildingModel,
  totalX: number,
  truck: Crossing | null,
): CarPlace[] {
  const time = reducedMotion ? stillMoment : siteClock;
  const inSideStreet = sideCars.flatMap((car) => {
    const share = shareAt(car, time);
    const round = car.cycle / car.way;
    // Beside this trip the ones before and after it: their cars are farther out.
    return [share - round, share, share + round].flatMap((each): CarPlace[] => {
      const j = sidePlace(car, model, each);
      return isInHaze(j, model.Ly) ? [] : [{ i: sideLane(car, totalX), j, axis: 'y', car }];
    });
  });
  const crossings = [...sideTraffic(model, totalX), ...(truck ? [truck] : [])];
  const inMainStreet = mainCars.flatMap((car) => {
    const lane = model.Ly + (car.dir > 0 ? 22.15 : 20.4);
    const trip = Math.floor((time + car.ahead) / car.cycle);
    // Who set out late is still on the way when the next trip begins, and whoever is next comes through the haze before it.
    return [trip - 1, trip, trip + 1].flatMap((each): CarPlace[] => {
      const start = startOf(car, each, lane, totalX, crossings);
      if (start === null) return [];
      const i = mainStreetStart + alongStreet(car, (time - start) / car.way) * mainStreetLength(totalX);
      return isInHaze(i, totalX) ? [] : [{ i, j: lane, axis: 'x', car }];
    });
  });
  return [...inSideStreet, ...inMainStreet];
}

const reach = 2.5;
/** Half a car. */
const [long, wide] = [2.1, 0.95];

/** The cars that are in sight. */
export function traffic(scene: SiteScene, model: BuildingModel, totalX: number, truck: Crossing | null): Mover[] {
  return carPlaces(scene, model, totalX, truck).flatMap(({ i, j, axis, car }): Mover[] => {
    const around = [i - reach, j - reach, i + reach, j + reach] as const;
    if (!isBoxOnCanvas(scene, around, 0, 2, 2 * scene.viewScale)) return [];
    const [di, dj] = axis === 'x' ? [long, wide] : [wide, long];
    return [
      {
        ground: [i - di, j - dj, i + di, j + dj],
        paint: () => drawSiteCar(scene, i, j, car.color, { fl: car.dir, axis }),
      },
    ];
  });
}
