/*
 * Lays out the parcels around a site for several lot sizes in each region, then checks the plans
 * as plain geometry: no overlaps, no wall in front of the site, the same result on each call and
 * the kinds a region is known by. The later tests paint instead of measuring, on the recording
 * scene from testSite, and read back marks, shadow hulls and sign texts. The geometric checks
 * share one set of plans built at load time, so they must not change it. The sign tests switch the
 * language, which is shared state and is put back after each of them.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { chooseLanguage } from '../../../../src/i18n/language.ts';
import type { Rect } from '../../../../src/render/common/canvas.ts';
import { cityStyles, regions } from '../../../../src/render/common/city-styles.ts';
import { castShadows } from '../../../../src/render/site/kit/shadows.ts';
import { streetCorner } from '../../../../src/render/site/kit/street-corner.ts';
import { paintNeighbourhood, paintParcel } from '../../../../src/render/site/quarter/neighbourhood.ts';
import { frontHeightCap, layOutParcels, type Parcel } from '../../../../src/render/site/quarter/parcels.ts';
import { type ParcelKind, regionRows } from '../../../../src/render/site/quarter/region-styles.ts';
import type { Region } from '../../../../src/world/tables/cities.ts';
import { testSite } from '../painting.ts';

/**
 * Pairs of lot depth and street length: the depth is handed on as Ly, the length as the second
 * argument of streetCorner.
 */
const sizes = [
  [7, 8],
  [12, 16],
  [10, 61],
  [15, 106],
] as const;
const quarters = sizes.flatMap(([depth, length]) =>
  regions.map((region) => {
    const corner = streetCorner({ Ly: depth }, length);
    return { region, corner, parcels: layOutParcels(corner, depth, regionRows[region], cityStyles[region].tower) };
  }),
);
const rectOf = ({ x0, y0, x1, y1 }: Parcel): Rect => [x0, y0, x1, y1];
/**
 * The comparisons are strict, so neighbours may share an edge: [0,0,4,4] and [4,0,8,4] do not
 * overlap, because 4 < 4 is false.
 */
const overlap = (a: Rect, b: Rect) => a[0] < b[2] && b[0] < a[2] && a[1] < b[3] && b[1] < a[3];

describe('the quarter around the site', () => {
  test('nothing is built on streets, on the site or on a neighbour', () => {
    for (const { region, corner, parcels } of quarters) {
      const { kerb, front } = corner;
      // The ground around the site, a strip 8.8 deep running past its front, and a strip 8.2 wide
      // running past its side at the kerb. The strips reach 100 units out, to cover the parcels
      // further off.
      const taken: Rect[] = [
        [-8, -7, kerb, front + 4.4],
        [-100, front + 4.4, kerb + 100, front + 13.2],
        [kerb - 1.4, -13, kerb + 6.8, front + 100],
      ];
      parcels.forEach((parcel, n) => {
        // Only earlier parcels are compared, so each pair is tested once and no parcel is held
        // against itself.
        const others = [...taken, ...parcels.slice(0, n).map(rectOf)];
        const hit = others.find((other) => overlap(rectOf(parcel), other));
        expect(hit, `${region}: ${JSON.stringify(parcel)}`).toBeUndefined();
      });
    }
  });

  test('no wall hides any of the site', () => {
    for (const { corner, parcels } of quarters) {
      const [right, front] = [corner.kerb - 1.6, corner.front + 2];
      /** How far down the screen the site reaches in a column, found along its two near edges. */
      const lowest = (column: number) => {
        // A screen column is i - j, and depth down the screen is (i + j) / 2. With right = 20 and
        // front = 10, column 5 meets the front edge at i = 15 and gives 12.5. Column 12 would need
        // i = 22 there, so the right edge answers with j = 8 and gives 14. A column that misses
        // both edges gives undefined.
        const onFront = { i: column + front, j: front };
        const onRight = { i: right, j: right - column };
        const edge = [onFront, onRight].find(({ i, j }) => i >= -8 && i <= right && j >= -7 && j <= front);
        return edge && (edge.i + edge.j) / 2;
      };
      for (const parcel of parcels) {
        // The cap is the greatest height allowed for the parcel, in the same units as the ground,
        // so it can be taken straight off the screen depth.
        const cap = frontHeightCap(parcel, corner);
        const { x0, y0, x1, y1 } = parcel;
        for (let share = 0; share <= 1; share += 0.05) {
          // Sampled along the two edges with the smallest i and j, which lie highest on the
          // screen. A wall as high as the cap covers most there, so the nearer edges need no test
          // of their own.
          for (const [i, j] of [
            [x0 + share * (x1 - x0), y0],
            [x0, y0 + share * (y1 - y0)],
          ] as const) {
            const reach = lowest(i - j);
            // The frame of reference is a little larger than the fence.
            if (reach !== undefined) expect((i + j) / 2 - cap).toBeGreaterThan(reach - 0.51);
          }
        }
      }
    }
  });

  test('each region shows all kinds that it builds, and always in the same places', () => {
    for (const region of regions) {
      const lay = () => layOutParcels(streetCorner({ Ly: 10 }, 61), 10, regionRows[region], cityStyles[region].tower);
      // Two separate calls must agree, so the layout may not draw on anything that changes between
      // calls.
      expect(lay()).toEqual(lay());
      const kinds = new Set(lay().map(({ kind }) => kind));
      // Each kind in the region's low list has to turn up; further kinds and the order do not
      // matter.
      expect([...kinds], region).toEqual(expect.arrayContaining([...regionRows[region].low]));
    }
  });

  test.each<[Region, ParcelKind]>([
    ['jp', 'jhouse'],
    ['de', 'fach'],
    ['ie', 'pub'],
    ['us', 'brick'],
    ['cn', 'shopStrip'],
    ['arab', 'cubeHouses'],
  ])('around a single house, too, %s is known by its %s', (region, kind) => {
    const { tower } = cityStyles[region];
    // Short fronts leave few parcels, and the telling kind still has to be among them on each of
    // the three lots.
    for (const [depth, length] of [
      [7, 8],
      [10, 19],
      [15, 25],
    ] as const) {
      const parcels = layOutParcels(streetCorner({ Ly: depth }, length), depth, regionRows[region], tower);
      expect(parcels.map((parcel) => parcel.kind)).toContain(kind);
    }
  });
});

const parcel = (kind: ParcelKind): Parcel => ({ x0: 0, y0: 0, x1: 14, y1: 12, kind, sd: 502, d: 0 });

/** Fewer storeys fit than a kind needs. */
test.each<[ParcelKind, cap: number, marks: boolean, shadows: number]>([
  ['park', 60, true, 0],
  ['plaza', 60, true, 1],
  ['walkup', 8, true, 1],
  ['row', 6, false, 0],
  ['fach', 6, false, 0],
  ['row', 8, true, 2],
  ['tower', 7.1, true, 2],
  ['vacant', 60, false, 0],
])('a parcel of kind %s under a cap of %d', (kind, cap, hasMarks, shadows) => {
  // The same 14 by 12 ground serves each row, so only kind and cap make the difference: a row
  // under a cap of 6 leaves no marks and no hulls, under 8 it is painted and casts two. The marks
  // are counted before the shadow pass starts.
  const { scene } = testSite();
  paintParcel(scene, parcel(kind), cap);
  expect(scene.siteCtx.marks.length > 0).toBe(hasMarks);
  castShadows(scene, () => {
    paintParcel(scene, parcel(kind), cap);
    expect(scene.shadowHulls).toHaveLength(shadows);
  });
});

describe('signs of shops', () => {
  afterEach(() => chooseLanguage('ru'));
  // The scene is new on each call, so a changed language shows at once. Marks without text become
  // empty lists and drop out of the set.
  const signsOf = (region: Region) => {
    const { scene, layout } = testSite({}, { region, scale: 6 });
    paintNeighbourhood(scene, layout.K, layout.totalX);
    return new Set(scene.siteCtx.marks.flatMap(({ text }) => text ?? []));
  };

  test('those in Cyrillic letters follow the language of the player, the others stay', () => {
    expect(signsOf('ru')).toContain('АПТЕКА');
    chooseLanguage('de');
    expect(signsOf('ru')).toContain('APOTHEKE');
    expect(signsOf('ru')).not.toContain('АПТЕКА');
    // German is still chosen here, yet the nordic sign keeps its own word.
    expect(signsOf('nordic')).toContain('APOTEK');
  });
});
