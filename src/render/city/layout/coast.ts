import { seededHash } from '../../../base/hash.ts';
import { mod, roundHalfUp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { blockPitch, roadWidth } from '../kit/projection.ts';
import type { CityMapScene, Coast } from '../kit/scene.ts';
import { isCityCell } from './outline.ts';
import { radiusAt, smoothed, widened } from './radii.ts';

/** Radii in a profile: one for every 2.5 degrees around the middle of the city. */
const rays = 144;
const fullTurn = 2 * Math.PI;

type Centre = Pick<Coast, 'cx' | 'cy'>;

/** How far the built city reaches on each ray, streets included. */
function builtRadii(scene: CityMapScene, { cx, cy }: Centre): number[] {
  const radii = new Array<number>(rays).fill(0);
  const { minC, maxC, minR, maxR } = scene.cityBounds;
  const sides = [-roadWidth, 0.5, 1 + roadWidth];
  for (let r = minR; r <= maxR; r++) {
    for (let c = minC; c <= maxC; c++) {
      if (!isCityCell(scene, c, r)) continue;
      for (const a of sides) {
        for (const b of sides) {
          const [x, y] = [c * blockPitch + a - cx, r * blockPitch + b - cy];
          const ray = mod(roundHalfUp((Math.atan2(y, x) / fullTurn) * rays), rays);
          radii[ray] = Math.max(radii[ray] as number, Math.hypot(x, y));
        }
      }
    }
  }
  return radii;
}

/** A gentle line around everything that is built, with two or three headlands. */
function coastProfile(scene: CityMapScene, centre: Centre): number[] {
  const built = builtRadii(scene, centre);
  const narrow = widened(built, 1);
  const line = smoothed(smoothed(smoothed(widened(built, 4))));
  const phase = (salt: number) => 7 * seededHash(scene.citySeed, salt);
  const [p0, p1, p2] = [phase(150), phase(151), phase(152)];
  return line.map((radius, i) => {
    const angle = (i * fullTurn) / rays;
    const headlands =
      1.1 * Math.max(0, Math.sin(2 * angle + p0)) ** 3 + 0.7 * Math.max(0, Math.sin(3 * angle + p1)) ** 4;
    const swell = (0.3 * (1 + Math.sin(5 * angle + p2))) / 2;
    return Math.max(radius, narrow[i] as number) + headlands + swell;
  });
}

/** How far the coast is from the middle of the city at an angle. */
export const coastRadius = ({ profile }: Pick<Coast, 'profile'>, angle: number) => radiusAt(profile, angle);

/** The coast, moved out to sea by a distance that itself swells a little. */
export function coastRing(coast: Omit<Coast, 'rings'>, citySeed: number, offset: number, points = 72): Point[] {
  return Array.from({ length: points }, (_, j) => {
    const angle = (j * fullTurn) / points;
    const swell = 1 + 0.12 * Math.sin(3 * angle + citySeed) + 0.08 * Math.sin(7 * angle + 2 * citySeed);
    const radius = coastRadius(coast, angle) + offset * swell;
    return { x: coast.cx + Math.cos(angle) * radius, y: coast.cy + Math.sin(angle) * radius };
  });
}

/** The coast of an island city, settled once for a map. */
export function layOutCoast(scene: CityMapScene): Coast {
  const { cityBounds, citySeed } = scene;
  const centre = { cx: (cityBounds.minX + cityBounds.maxX) / 2, cy: (cityBounds.minY + cityBounds.maxY) / 2 };
  const boats = [0, 1, 2, 3].map((i) => ({
    a: 7 * seededHash(citySeed, 120 + i),
    v: (0.012 + 0.01 * seededHash(citySeed, 130 + i)) * (i % 2 === 0 ? -1 : 1),
    m: 2.4 + 1.6 * seededHash(citySeed, 140 + i),
    sail: i % 2 === 0,
  }));
  const coast = { ...centre, profile: coastProfile(scene, centre), boats };
  const ring = (offset: number) => coastRing(coast, citySeed, offset);
  return { ...coast, rings: { shallow: ring(1.75), sand: ring(1.25), grass: ring(0.6) } };
}
