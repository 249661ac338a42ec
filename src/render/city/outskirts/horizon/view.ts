import { blendColor } from '../../../../base/colors.ts';
import type { Point } from '../../../common/canvas.ts';
import { skyColors } from '../../kit/country-colors.ts';
import { type Country, groundColor, type HorizonLayer, type RidgeSample } from '../country.ts';

/** One range in the window that is being painted. */
export interface View {
  country: Country;
  layer: HorizonLayer;
  /** The samples in the window, from left to right. */
  ridge: readonly RidgeSample[];
  /** Number of the first of them. */
  first: number;
  /** A day colour as it looks from here: dimmed by night, and the farther away the more lost in haze. */
  hazed(color: string, share?: number): string;
  /** What the slopes are made of: the rock or the grass of the range, under snow when it lies. */
  ground: string;
}

/** Pixels up from the ground under the crest. */
export const raised = ({ bx, by }: RidgeSample, height: number): Point => ({ x: bx, y: by - height });

export const lineAt = (ridge: readonly RidgeSample[], height: (sample: RidgeSample) => number) =>
  ridge.map((sample) => raised(sample, height(sample)));

/**
 * A place on the slope that shows: 1 on the crest, 0 at the foot or where the next range begins. Fields and woods
 * cover all of it.
 */
export function onSlope({ ly }: HorizonLayer, { bx, by, fx, fy, h }: RidgeSample, t: number): Point {
  const down = (1 - t) * Math.min(1, 3.7 / (ly.off + 2.3));
  return { x: bx + down * (fx - bx), y: by + down * (fy - by) - t * h };
}

/** Between two lines that both run from left to right. */
export const between = (upper: readonly Point[], lower: readonly Point[]) => [...upper, ...lower.toReversed()];

export const footOf = (ridge: readonly RidgeSample[]) => ridge.map(({ fx, fy }) => ({ x: fx, y: fy }));

/** Snow lies thin under trees. Fields keep a breath of colour, or white hills would be lost in the sky. */
export function groundOf({ scene }: Country, { col, forest, patch }: HorizonLayer['ly']): string {
  if (!scene.snowy()) return col;
  const bare = patch ? 0.85 : 0.6;
  return blendColor(col, '#e8eef2', forest ? 0.35 : bare);
}

export const hazeOf =
  (country: Country, { haze }: HorizonLayer['ly']): View['hazed'] =>
  (color, share = 1) =>
    blendColor(groundColor(country, color, color), country.scene.byNight(skyColors.haze), share * haze);

/** What the slopes look like where they meet the land. */
export function nearestSlope(country: Country): string {
  const ly = country.horizon.at(-1)?.ly;
  return ly ? hazeOf(country, ly)(groundOf(country, ly)) : country.scene.palette.grass;
}
