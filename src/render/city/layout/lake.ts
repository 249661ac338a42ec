import { hashOrder, seededHash } from '../../../base/hash.ts';
import { ownRow } from '../../../base/lookup.ts';
import type { CityId, Region } from '../../../world/tables/cities.ts';
import type { Point } from '../../common/canvas.ts';
import type { LakeDecoration } from '../kit/kinds.ts';
import { blockPitch, roadWidth } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';

/** The place in this list settles where the lake lies and which streets cross it. */
// biome-ignore format: in one piece
const lakeOrder: readonly string[] = [
  'novo', 'sakura', 'prim', 'zarech', 'fjord', 'sahra', 'longj', 'luna', 'sever', 'kamen', 'mizu',
  'ozer', 'creek', 'verkh', 'gulz', 'yasn', 'strug', 'holz', 'carr', 'thal', 'tirt',
] satisfies CityId[];

/** Column and row of the lake's far corner; it takes two cells each way. */
// biome-ignore format: in one piece
const lakeCorners = [[7, 3], [1, 5], [7, -1], [-3, 1], [-3, 4], [3, 5], [2, -3], [7, 1]] as const;

/** Settles place, shape and inhabitants of the lake. An unknown city has it where the first one does. */
export function placeLake(scene: CityMapScene) {
  const place = Math.max(0, lakeOrder.indexOf(scene.cityId));
  const [c0, r0] = lakeCorners[place % lakeCorners.length] as (typeof lakeCorners)[number];
  const box = { x0: c0 * blockPitch - 0.1, y0: r0 * blockPitch - 0.1 };
  const half = (blockPitch + 1.2) / 2;
  const chance = (salt: number) => seededHash(scene.citySeed, salt);
  scene.lakeBlock = { c0, r0 };
  scene.lakeMode = (place % 3) as 0 | 1 | 2;
  scene.lakeBox = {
    ...box,
    x1: box.x0 + 2 * half,
    y1: box.y0 + 2 * half,
    cx: box.x0 + half,
    cy: box.y0 + half,
    hx: half,
    hy: half,
    fx: 0.86 + 0.14 * chance(67),
    fy: 0.86 + 0.14 * chance(68),
  };
  scene.lakeOutline = lakeShore(scene);
  scene.lakeSwimmers = lakeSwimmers();
  scene.lakeDecorations = lakeDecor(scene);
}

/** A wavy ring that nowhere leaves the lake's box. */
function lakeShore({ citySeed, lakeBox: { cx, cy, hx, hy, fx, fy } }: CityMapScene): CityMapScene['lakeOutline'] {
  const chance = (salt: number) => seededHash(citySeed, salt);
  const waves = [
    { frequency: 2, height: 0.03 + 0.12 * chance(61), phase: 6 * chance(64) },
    { frequency: 3, height: 0.1 * chance(62), phase: 6 * chance(65) },
    { frequency: 5, height: 0.06 * chance(63), phase: 6 * chance(66) },
  ];
  const radiusAt = (angle: number) =>
    waves.reduce((sum, { frequency, height, phase }) => sum + height * Math.sin(frequency * angle + phase), 1);
  const angles = (count: number) => Array.from({ length: count }, (_, i) => (2 * Math.PI * i) / count);
  const widest = Math.max(...angles(64).map(radiusAt));
  return (scale, points = 36) =>
    angles(points).map((angle): Point => {
      const radius = (scale * radiusAt(angle)) / widest;
      return { x: cx + Math.cos(angle) * hx * fx * radius, y: cy + Math.sin(angle) * hy * fy * radius };
    });
}

/** Water birds on their rounds: the same five on every lake. */
const lakeSwimmers = () =>
  Array.from({ length: 5 }, (_, i) => ({
    r: 0.25 + 0.5 * seededHash(i, 40),
    a: 7 * seededHash(i, 41),
    v: (0.05 + 0.06 * seededHash(i, 42)) * (i % 2 === 0 ? -1 : 1),
    q: i % 3,
  }));

/** What a region likes best in its lakes; the others take what the seed of the city gives. */
const favourites: Partial<Record<Region, readonly LakeDecoration[]>> = {
  arab: ['beach', 'fountain'],
  nordic: ['rocks', 'island'],
  jp: ['island', 'lilies'],
  latin: ['beach', 'lilies'],
  eu: ['fountain', 'lilies'],
  us: ['beach', 'boats'],
  cn: ['island', 'lilies'],
  uz: ['fountain', 'island'],
  by: ['island', 'boats'],
  md: ['lilies', 'rocks'],
  de: ['boats', 'lilies'],
  ie: ['rocks', 'boats'],
  cy: ['beach', 'rocks'],
  bl: ['lilies', 'island'],
};

const anyDecorations: readonly LakeDecoration[] = ['island', 'beach', 'fountain', 'lilies', 'rocks', 'boats'];

/** Two things in the lake, or three. */
function lakeDecor({ citySeed, initialState }: CityMapScene): LakeDecoration[] {
  const others = hashOrder(anyDecorations, (_, i) => seededHash(citySeed, 70 + i));
  const wanted = new Set([...(ownRow(favourites, initialState.style) ?? []), ...others]);
  return [...wanted].slice(0, 2 + (citySeed % 2));
}

/** `around`: so many cells more on every side. */
export const inLakeBlock = ({ lakeBlock: { c0, r0 } }: CityMapScene, c: number, r: number, around = 0) =>
  c >= c0 - around && c <= c0 + 1 + around && r >= r0 - around && r <= r0 + 1 + around;

/** Where no lamps stand and cars drive on bridges. For who would swim here, ask `onLakeWater`. */
export const inLakeBox = ({ lakeBox: { x0, y0, x1, y1 } }: CityMapScene, x: number, y: number) =>
  x > x0 && x < x1 && y > y0 && y < y1;

/** The streets that cross the lake on bridges: at this x, at this y, or null. */
export const lakeBridges = ({ lakeBlock: { c0, r0 }, lakeMode }: CityMapScene) => ({
  x: lakeMode === 2 ? null : (c0 + 1) * blockPitch - roadWidth / 2,
  y: lakeMode === 1 ? null : (r0 + 1) * blockPitch - roadWidth / 2,
});

/** On a bridge, or so close beside it that a boat would touch it. */
export function onLakeRoad(scene: CityMapScene, x: number, y: number): boolean {
  const bridges = lakeBridges(scene);
  const isNear = (place: number, line: number | null) => line !== null && Math.abs(place - line) < roadWidth / 2 + 0.05;
  return isNear(x, bridges.x) || isNear(y, bridges.y);
}

export function onLakeWater(scene: CityMapScene, x: number, y: number): boolean {
  const { cx, cy, hx, hy } = scene.lakeBox;
  return ((x - cx) / hx) ** 2 + ((y - cy) / hy) ** 2 < 0.85 && !onLakeRoad(scene, x, y);
}
