/*
 * Puts the moving things of the countryside into the draw list of a frame: cars, a train, a
 * harvester and a boat. countryMovers prepares the cars and the field once and returns the
 * function to call for each frame. The cars advance by the time elapsed since the last frame,
 * while the others work out their place from the clock alone. What lies off the screen is left
 * out, and the items carry a depth, x + y, and a function that does the drawing later. With
 * reduced motion the cars and the harvester stand still, and train and boat are absent.
 */
import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import { drawCar } from '../kit/figures/vehicles.ts';
import { edgeFace } from '../kit/footprints.ts';
import { isoPoint, onScreen } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillDisc, fillPoly, fillRect, isoBox } from '../kit/shapes.ts';
import { type Country, type CropField, countryNight, type Highway, type Outskirts, onAxis } from './country.ts';
import { runOf } from './reach.ts';

const carColors = ['#c0392b', '#3d6fd1', '#e0b24a', '#f0e6d4', '#444c55', '#2f8f6a', '#8f5a9a'] as const;
/**
 * Takes the fourth car colour for the front of the harvester, so reordering the list changes that
 * too.
 */
const [, , , headerColor] = carColors;
const wagonColor = '#d8d2c4';
const harvesterColors = ['#4f9a4a', '#d0452f'] as const;
const hullColor = '#8a4a38';
const cabinColor = harvesterColors[1];
const paneColor = '#9cc4dc';
const windscreen: Pair = ['#cfe1ee', '#33455a'];
const wagonPane: Pair = ['#9cc4dc', '#33455a'];
const dust: Pair = ['rgba(230,210,150,0.45)', 'rgba(120,112,110,0.3)'];

/**
 * Lives as long as the movers do; driveCars overwrites `t` in each frame unless motion is reduced.
 */
interface CarSlot {
  highway: Highway;
  /** Share of the highway behind it. */
  t: number;
  direction: -1 | 1;
  /** Units of the ground a second. */
  v: number;
  color: string;
  bus: boolean;
}

/** Six to each highway, every fifth a bus. In a lane all are equally fast: none ever drives through another. */
const carsOf = ({ highways, scene }: Country): CarSlot[] =>
  highways.flatMap((highway, j) =>
    [0, 1, 2, 3, 4, 5].map((m): CarSlot => {
      const lane = m % 2;
      // The salt holds the lane, not the car, so the three cars of a lane share their speed and
      // their first draw. A draw of 0.5 starts them at 0.5, 0.83 and 0.17, a third of the road
      // apart.
      const chance = (salt: number) => seededHash(scene.citySeed + j, lane + salt);
      return {
        highway,
        t: (chance(1500) + Math.floor(m / 2) / 3) % 1,
        direction: lane === 1 ? 1 : -1,
        v: 0.35 + 0.3 * chance(1510),
        color: cycle(carColors, m + j),
        bus: m % 5 === 4,
      };
    }),
  );

function driveCars(country: Country, cars: readonly CarSlot[], elapsed: number, items: DrawItem[]) {
  const { scene } = country;
  for (const car of cars) {
    const { direction, bus, color } = car;
    const { ax, v, a0, a1 } = car.highway;
    // Only the part up to the end of the run counts, since a highway can go on beyond it. A length
    // of zero or less is skipped, as the next step divides by it.
    const length = Math.min(a1, runOf(country, ax)[1]) - a0;
    if (length <= 0) continue;
    // Adding 1 before the remainder keeps the share from turning negative on the way back: 0.01 -
    // 0.02 becomes 0.99, and the car reappears at the other end.
    if (!scene.reducedMotion) car.t = (car.t + (direction * car.v * elapsed) / 1000 / length + 1) % 1;
    const [x, y] = onAxis(ax, v + 0.08 * direction, a0 + car.t * length);
    // Tested after the move, so cars off the screen keep driving and their lane stays evenly
    // spaced.
    if (!onScreen(scene, x, y, 30)) continue;
    const [dx, dy] = onAxis(ax, 0.07, bus ? 0.24 : 0.13);
    items.push({
      d: x + y,
      fp: [x - dx, y - dy, x + dx, y + dy],
      fh: bus ? 9 : 6,
      // Highways name the axis on which they stay fixed, drawCar gets the one along which the car
      // drives, hence the swap.
      f: () => drawCar(scene, x, y, ax === 'x' ? 'y' : 'x', dimmed(scene, color), bus, direction),
    });
  }
}

const dimmed = ({ dark }: CityMapScene, color: string) => (dark ? shadeColor(color, 0.7) : color);

function drawWagon(country: Country, ax: 'x' | 'y', rect: Rect, color: string, isEngine: boolean) {
  const { scene } = country;
  const [x0, y0, x1, y1] = rect;
  isoBox(scene, rect, 1, 7, countryNight(country, isEngine ? color : wagonColor), { tk: 1.1 });
  const front = { x: x1, y: y1 };
  // The long side that faces the viewer: a line with ax 'x' runs along y, so its side lies at x1.
  const side = ax === 'x' ? { a: front, b: { x: x1, y: y0 } } : { a: { x: x0, y: y1 }, b: front };
  edgeFace(scene, side, 0.08, 0.92, 4, 6.2, isEngine ? scene.byNight(windscreen) : countryNight(country, color));
  if (!isEngine) edgeFace(scene, side, 0.1, 0.9, 4.5, 5.8, scene.byNight(wagonPane));
}

/** An engine and six wagons cross the land; then the line stays empty for a while. */
function runTrain(country: Country, clock: number, items: DrawItem[]) {
  const { scene, railway } = country;
  if (!railway || scene.reducedMotion) return;
  const { ax, v, col } = railway;
  const [from, to] = runOf(country, ax);
  const speed = 1.6;
  // The round lasts 14 seconds longer than the crossing. A run of 80 takes 50 seconds, and until
  // second 64 the distance goes on beyond the end, where the wagons are skipped.
  const travelled = ((clock / 1000) % ((to - from) / speed + 14)) * speed;
  for (let k = 0; k < 7; k++) {
    // An odd seed sends the train from low to high, an even one the other way. Wagons lie half a
    // unit apart behind the engine.
    const along = scene.citySeed % 2 === 1 ? from + travelled - 0.5 * k : to - travelled + 0.5 * k;
    // Tested for each wagon, so the train enters and leaves the land piece by piece.
    if (along < from || along > to) continue;
    const [x, y] = onAxis(ax, v, along);
    if (!onScreen(scene, x, y, 30)) continue;
    const [dx, dy] = onAxis(ax, 0.1, 0.22);
    const rect: Rect = [x - dx, y - dy, x + dx, y + dy];
    items.push({ d: x + y, fp: rect, fh: 8, f: () => drawWagon(country, ax, rect, col, k === 0) });
  }
}

/** On a field of this kind the harvester is at work. */
const harvested = new Set(['wheat', 'corn', 'rice']);

function drawHarvester(country: Country, x: number, y: number, [dx, dy]: [number, number], clock: number) {
  const { scene } = country;
  const night = (color: string) => countryNight(country, color);
  const body = cycle(harvesterColors, scene.citySeed);
  isoBox(scene, [x - 0.08, y - 0.06, x + 0.08, y + 0.06], 0.5, 5, night(body), { tk: 1.1 });
  isoBox(scene, [x - 0.02, y - 0.04, x + 0.05, y + 0.04], 5.5, 3.5, night(paneColor));
  const [hx, hy] = [x + 0.11 * dx, y + 0.11 * dy];
  // The front part lies across the direction of travel, so its long half size changes axis with
  // the heading.
  const [rx, ry] = dx === 0 ? [0.15, 0.03] : [0.03, 0.15];
  isoBox(scene, [hx - rx, hy - ry, hx + rx, hy + ry], 0.3, 2, night(headerColor));
  if (scene.reducedMotion) return;
  // The minus sign puts the dust on the side the machine comes from.
  const behind = isoPoint(scene, x - 0.18 * dx, y - 0.18 * dy, 4);
  fillDisc(scene, behind, 5 + 1.5 * Math.sin(clock / 200), scene.byNight(dust));
}

/** Up and down the field, fourteen seconds each way. */
function driveHarvester(country: Country, field: CropField | undefined, clock: number, items: DrawItem[]) {
  const { scene } = country;
  const isHarvest = scene.season === 'summer' || scene.season === 'autumn';
  if (!field || scene.snowy() || !isHarvest) return;
  // Runs from 0 to 2: the first half leads up the field, the second back. At 21 seconds the phase
  // is 1.5, so the harvester is halfway and heading back. With reduced motion it rests at 0.3 of
  // the way.
  const phase = scene.reducedMotion ? 0.3 : (clock / 14_000) % 2;
  const way = phase < 1 ? phase : 2 - phase;
  const heading = phase < 1 ? 1 : -1;
  const [x0, y0, x1, y1] = field.bb;
  // A margin of 0.25 at both ends keeps the machine from turning on the very edge of the field.
  const [x, y] = field.rd
    ? [x0 + 0.25 + (x1 - x0 - 0.5) * way, (y0 + y1) / 2]
    : [(x0 + x1) / 2, y0 + 0.25 + (y1 - y0 - 0.5) * way];
  if (!onScreen(scene, x, y, 30)) return;
  const direction: [number, number] = field.rd ? [heading, 0] : [0, heading];
  items.push({ d: x + y, f: () => drawHarvester(country, x, y, direction, clock) });
}

function drawBoat(country: Country, x: number, y: number, s: 1 | -1) {
  const { scene } = country;
  const c = isoPoint(scene, x, y);
  const at = (dx: number, dy: number) => ({ x: c.x + dx, y: c.y + dy });
  const wake = 'rgba(255,255,255,0.55)';
  // The sign `s` puts the wake behind the boat: to the left of it for 1, to the right for -1.
  drawLine(scene, at(-9 * s, -5), at(-3 * s, -1), wake, 1);
  drawLine(scene, at(-9 * s, 3), at(-3 * s, 1), wake, 1);
  fillPoly(scene, [at(-6, -2), at(7, -2), at(4, 2), at(-5, 2)], countryNight(country, hullColor));
  fillRect(scene, c.x - 2, c.y - 5, 4, 3, countryNight(country, cabinColor));
}

function sailBoat(country: Country, clock: number, items: DrawItem[]) {
  const { scene, river } = country;
  if (!river || scene.snowy() || scene.reducedMotion) return;
  const [low, to] = runOf(country, river.ax);
  // Where the river is wide enough.
  const from = low + 5;
  // At the end of the run the boat starts again at the beginning. Five units in, the narrowing of
  // the brook has nearly ended: its factor is 0.9.
  const along = from + (((0.35 * clock) / 1000) % (to - from));
  const [x, y] = onAxis(river.ax, river.at(along) + 0.12 * river.wd(along), along);
  if (!onScreen(scene, x, y, 30)) return;
  items.push({ d: x + y, f: () => drawBoat(country, x, y, river.ax === 'x' ? -1 : 1) });
}

/** What moves between the fields. Only the cars remember where they were; the clock tells the rest. */
export function countryMovers(country: Country): Outskirts['movers'] {
  // Kept by the returned function. Calling countryMovers again would put the cars back at their
  // starting places.
  const cars = carsOf(country);
  // Only the first such field gets a harvester. Without one this is undefined, and driveHarvester
  // adds nothing.
  const field = country.fields.find(({ kind }) => harvested.has(kind));
  return (clock, elapsed, items) => {
    driveCars(country, cars, elapsed, items);
    runTrain(country, clock, items);
    driveHarvester(country, field, clock, items);
    sailBoat(country, clock, items);
  };
}
