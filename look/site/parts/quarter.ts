/*
 * Shows what stands around the site: one parcel of each kind, a row of roofs, a house for each
 * window type, then the backdrop and the whole neighbourhood. The single pieces are drawn at fixed
 * places, while the wide views take the layout and its total length, so that they follow the size
 * of the house.
 */
import type { QuarterRoof } from '../../../src/render/site/kit/palette.ts';
import { drawBackdrop } from '../../../src/render/site/quarter/backdrop.ts';
import { drawNeighbourBuilding } from '../../../src/render/site/quarter/building.ts';
import { paintNeighbourhood, paintParcel } from '../../../src/render/site/quarter/neighbourhood.ts';
import type { ParcelKind } from '../../../src/render/site/quarter/region-styles.ts';
import type { Region } from '../../../src/world/tables/cities.ts';
import type { SitePart, SiteParts } from '../parts.ts';

/** Every kind but the empty one, in a region where it is built. */
const kinds: Readonly<Record<Exclude<ParcelKind, 'vacant'>, Region>> = {
  park: 'eu',
  plaza: 'eu',
  walkup: 'by',
  shophouse: 'eu',
  pub: 'ie',
  brick: 'us',
  row: 'nordic',
  fach: 'de',
  cubeHouses: 'arab',
  villa: 'bl',
  jhouse: 'jp',
  shopStrip: 'cn',
  slab: 'us',
  tower: 'cn',
};

/**
 * The seed is 500 plus the position in the record, so a kind put in the middle changes the look of
 * those after it. Towers need a wider view with a higher middle.
 */
const parcels = Object.entries(kinds).map(([kind, region], n): [string, SitePart] => [
  `parcel ${kind}`,
  {
    span: kind === 'tower' ? 50 : 26,
    at: [0, 0, kind === 'tower' ? 16 : 2],
    region,
    paint(scene) {
      const parcel = { x0: -7, y0: -6, x1: 7, y1: 6, kind: kind as ParcelKind, sd: 500 + n, d: 0 };
      paintParcel(scene, parcel, kind === 'tower' ? 60 : 16);
    },
  },
]);

const roofs: QuarterRoof[] = [
  'pitch',
  'hip',
  'steep',
  'pagoda',
  'hipTall',
  'plainRoof',
  'sunDeck',
  'tank',
  'dome',
  'crown',
];

export default {
  ...Object.fromEntries(parcels),
  roofs: {
    span: 58,
    at: [0, 0, 2],
    paint(scene) {
      roofs.forEach((top, n) => {
        // Two rows of five: roof 6 starts at i = -13, j = 6. An eleventh would land on the sixth,
        // as there is no third row.
        const [i, j] = [-23 + 10 * (n % 5), n < 5 ? -8 : 6];
        // One seed and one window type for all, so that the houses differ in their roofs.
        drawNeighbourBuilding(scene, [i, j, i + 7, j + 6], 1, '#efc58a', { top, win: 'G', seed: 3 });
      });
    },
  },
  'house of each window': {
    span: 58,
    at: [0, 0, 4],
    paint(scene) {
      (['P', 'A', 'G', 'B', 'L', 'M'] as const).forEach((win, n) => {
        const [i, j] = [-20 + 14 * (n % 3), n < 3 ? -10 : 5];
        // Odd places get shops and even ones an entrance: A, B and M have shops, P, G and L do
        // not.
        const shop = n % 2 === 1 ? ({ shop: 'shops' } as const) : { ent: true };
        drawNeighbourBuilding(scene, [i, j, i + 11, j + 7], 3, '#d98f6c', { win, seed: n, ...shop });
      });
    },
  },
  backdrop: { span: 90, at: [6, 4, 6], paint: (scene, { K, totalX }) => drawBackdrop(scene, K, totalX) },
  neighbourhood: { span: 130, at: [10, 30, 0], paint: (scene, { K, totalX }) => paintNeighbourhood(scene, K, totalX) },
  'ends of the land': {
    span: 420,
    house: { plan: { phases: 5 } },
    at: [60, 0, 0],
    paint(scene, { K, totalX }) {
      // The backdrop goes first because the neighbourhood is painted over it. Five phases make the
      // site long, and a span of 420 leaves less than one pixel to a unit.
      drawBackdrop(scene, K, totalX);
      paintNeighbourhood(scene, K, totalX);
    },
  },
} satisfies SiteParts;
