import type { Point } from '../../common/canvas.ts';
import { roadWidth } from '../kit/projection.ts';
import { type Country, countryRandom, onAxis } from './country.ts';

// All tests read the lists as they stand: what is placed later keeps clear of what is there already.

/** Wider than the streets of the city that the highways continue. */
export const highwayWidth = 1.2 * roadWidth;

export const nearCity = ({ scene }: Country, x: number, y: number, margin: number) => scene.edgeDistance(x, y) < margin;

/** On the road around a round city, or inside it. */
export const nearRing = ({ scene }: Country, x: number, y: number, margin: number) =>
  scene.ringRoad?.surrounds(x, y, 0.3 + margin) ?? false;

const nearHighway = ({ highways }: Country, x: number, y: number, margin: number) =>
  highways.some(({ ax, v, a0, a1 }) => {
    const [across, along] = onAxis(ax, x, y);
    return Math.abs(across - v) < highwayWidth / 2 + margin && along > a0 - margin && along < a1 + margin;
  });

export function nearRiver({ river }: Country, x: number, y: number, margin: number): boolean {
  if (!river) return false;
  const [across, along] = onAxis(river.ax, x, y);
  return Math.abs(across - river.at(along)) < 0.6 * river.w + margin;
}

function nearRailway({ railway }: Country, x: number, y: number, margin: number): boolean {
  if (!railway) return false;
  const [across] = onAxis(railway.ax, x, y);
  return Math.abs(across - railway.v) < 0.15 + margin;
}

export const nearLake = ({ lakes }: Country, x: number, y: number, margin: number) =>
  lakes.some((lake) => {
    const [dx, dy] = [(x - lake.x) / (1.25 * lake.rx + margin), (y - lake.y) / (1.25 * lake.ry + margin)];
    return dx * dx + dy * dy < 1;
  });

export const nearHill = ({ hills }: Country, x: number, y: number, margin: number) =>
  hills.some((hill) => Math.hypot(x - hill.x, y - hill.y) < hill.r + margin);

/** Whether something may stand here: neither in the city nor on a road, on rails, in water or on a hill. */
export const isFree = (country: Country, x: number, y: number, margin: number) =>
  !nearCity(country, x, y, 0.9 + margin) &&
  !nearRing(country, x, y, margin) &&
  !nearHighway(country, x, y, margin) &&
  !nearRiver(country, x, y, margin + 0.15) &&
  !nearRailway(country, x, y, margin) &&
  !nearLake(country, x, y, margin) &&
  !nearHill(country, x, y, margin);

/** A place on a rectangle around the city, `near` to `far` outside its bounds. The same for the same salt. */
export function bandPoint(country: Country, salt: number, near: number, far: number): Point {
  const { cx, cy, scene } = country;
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  const angle = 2 * Math.PI * countryRandom(country, salt);
  const distance = near + countryRandom(country, salt + 1) * (far - near);
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  const way = 1 / Math.max(Math.abs(c) / ((maxX - minX) / 2 + distance), Math.abs(s) / ((maxY - minY) / 2 + distance));
  return { x: cx + c * way, y: cy + s * way };
}
