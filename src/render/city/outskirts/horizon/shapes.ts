import { seededHash } from '../../../../base/hash.ts';
import { clamp01, lerp } from '../../../../base/numbers.ts';
import { isoPoint } from '../../kit/projection.ts';
import type { Country, FieldBand, HorizonLayer, HorizonRange, Peak, RidgeSample } from '../country.ts';
import { horizonRanges } from './ranges.ts';

// A range runs along the two far sides of the land: up beside the low x, round the corner behind the city, and on
// beside the low y. Places along it are lengths on the ground.

/** How far the crests pass behind the city at least, and how far the ranges go on towards the viewer. */
const behind = 11;
const onwards = 46;
const step = 0.22;

const rounded = (u: number) => clamp01(1 - u * u) ** 1.6;

/** Share of a peak's height, from its middle (0) to its edge (1). */
const profiles: Record<HorizonRange['sh'], (u: number) => number> = {
  round: rounded,
  alps: (u) => (1 - u) ** 1.25,
  plateau: (u) => (u < 0.5 ? 1 - 0.14 * (u / 0.5) ** 2 : 0.86 * clamp01(1 - ((u - 0.5) / 0.5) ** 2) ** 1.3),
  dome: (u) => clamp01(1 - u ** 1.6) ** 1.1,
  fuji: (u) => Math.min((1 - u) ** 2.1, 0.93) / 0.93,
  cone: (u) => Math.min((1 - u) ** 1.5, 0.86) / 0.86,
  pillar: (u) => (u < 0.62 ? Math.sqrt(1 - (u / 0.62) ** 6) + 0.06 * (1 - u) : 0.15 * (1 - u)),
  mesa: (u) => {
    if (u < 0.7) return 1;
    return u < 0.78 ? 1 - (0.45 * (u - 0.7)) / 0.08 : 0.55 * (1 - (u - 0.78) / 0.22) ** 1.4;
  },
};

const isRocky = ({ sh }: HorizonRange) => sh === 'alps' || sh === 'dome' || sh === 'plateau';

interface Path {
  /** Where the range turns the corner, and where it ends. */
  turn: number;
  end: number;
  at(s: number): Pick<RidgeSample, 'x' | 'y' | 'fx' | 'fy' | 'bx' | 'by'>;
}

/**
 * Where the slopes meet the land, as a distance from the city. All ranges end on one line, those behind a little
 * earlier: else they lie like pale puddles before the nearer ones.
 */
const footAt = (along: number, rangesInFront: number) =>
  behind - 2.3 + 0.7 * Math.sin(0.37 * along) + 0.35 * Math.sin(1.1 * along) + 0.3 * rangesInFront;

function pathOf({ scene }: Country, { off }: HorizonRange, rangesInFront: number): Path {
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  const away = behind + off;
  const [x0, y0] = [minX - away, minY - away];
  const turn = maxY + onwards - y0;
  return {
    turn,
    end: turn + maxX + onwards - x0,
    at(s) {
      const isFirstLeg = s < turn;
      const [x, y] = isFirstLeg ? [x0, maxY + onwards - s] : [x0 + s - turn, y0];
      const foot = footAt(isFirstLeg ? minY - y : x - minX, rangesInFront);
      const base = isoPoint(scene, x, y);
      // Round the corner all slopes end in one point.
      const front = isoPoint(scene, Math.max(x, minX - foot), Math.max(y, minY - foot));
      return { x, y, bx: base.x, by: base.y, fx: front.x, fy: front.y };
    },
  };
}

type Chance = (salt: number) => number;

function raisePeaks({ single, h, w, gap = [1, 1] }: HorizonRange, { turn, end }: Path, chance: Chance): Peak[] {
  if (single) return [{ sp: turn + 5 * (chance(1) - 0.5), h: h[0], w: w[0] }];
  const peaks: Peak[] = [];
  let sp = 2 * chance(2);
  for (let i = 0; sp < end; i++) {
    peaks.push({ sp, h: lerp(...h, chance(10 + i)), w: lerp(...w, chance(500 + i)) });
    sp += lerp(...gap, chance(900 + i));
  }
  return peaks;
}

/** The crest at `s`: its height, and the peak that makes it. `from` is a peak shortly before. */
function crestAt(ly: HorizonRange, li: number, peaks: readonly Peak[], from: number, s: number) {
  let [h, who] = [0, -1];
  const end = Math.min(peaks.length, from + 8);
  for (let k = Math.max(0, from - 3); k < end; k++) {
    const peak = peaks[k] as Peak;
    const u = Math.abs(s - peak.sp) / peak.w;
    if (u >= 1) continue;
    const height = peak.h * profiles[ly.sh](u);
    if (height > h) [h, who] = [height, k];
  }
  const lowest = ly.h[0];
  if (ly.single) {
    const floor = 0.05 * lowest + 6 * Math.sin(0.5 * s + li);
    if (h < floor) [h, who] = [floor, -1];
  } else h = Math.max(h, 0.28 * lowest + 5 * Math.sin(0.37 * s + 2 * li));
  if (isRocky(ly) && h > 20) h += 3.5 * Math.sin(9.1 * s + li) + 2 * Math.sin(23.3 * s);
  return { h, who };
}

function layOutBands(count: number, chance: Chance): FieldBand[] {
  const bands: FieldBand[] = [];
  for (let a = 0, k = 0; a < count - 4; k++) {
    const b = Math.min(count - 1, a + 8 + Math.floor(14 * chance(3000 + k)));
    const t0 = 0.15 + 0.35 * chance(4000 + k);
    bands.push({ a, b, t0, t1: t0 + 0.25 + 0.3 * chance(5000 + k), k });
    a = b + 1 + Math.floor(6 * chance(6000 + k));
  }
  return bands;
}

function buildLayer(country: Country, ly: HorizonRange, li: number, rangesInFront: number): HorizonLayer {
  const chance: Chance = (salt) => seededHash(country.scene.citySeed + 37 * li, salt);
  const path = pathOf(country, ly, rangesInFront);
  const peaks = raisePeaks(ly, path, chance);
  const samples: RidgeSample[] = [];
  let nearest = 0;
  for (let g = 0; g * step <= path.end; g++) {
    const s = g * step;
    while (nearest < peaks.length && (peaks[nearest] as Peak).sp + 1.1 * (peaks[nearest] as Peak).w < s) nearest++;
    samples.push({ g, s, ...path.at(s), ...crestAt(ly, li, peaks, nearest, s) });
  }
  const top = samples.reduce((highest, { h }) => Math.max(highest, h), 0);
  return { ly, li, samples, peaks, bands: ly.patch ? layOutBands(samples.length, chance) : [], top };
}

/** The mountains behind the land, far to near. */
export const buildHorizonLayers = (country: Country): HorizonLayer[] =>
  horizonRanges(country.style.hz ?? 'alps').map((range, li, all) =>
    buildLayer(country, range, li, all.length - 1 - li),
  );
