/*
 * Describes the mountains behind the countryside as plain data: for each kind of horizon a short
 * list of ranges, which a single function joins with their colours. Within each list `off` and
 * `haze` fall from row to row, and this order carries meaning. The painter takes the first layer
 * of the country's horizon for the foot of the sky and lets the slopes of the last one run out
 * into the land. The layout of the ground looks at the last one too: where it has a `forest`,
 * woods grow more often at the foot of the mountains. Nothing here depends on the city or the
 * season.
 */
import { horizonColors, mountainColors } from '../../kit/country-colors.ts';
import type { HorizonKind, HorizonRange } from '../country.ts';

/**
 * A row without its colour, so that a `col` written into the table does not compile; `skirt` is
 * the one colour a row may name itself. The optional keys stay optional, and leaving one out
 * switches its feature off: without `forest` the painter sets no trees on the range, and without
 * `single` it draws neither smoke nor a ring of cloud, even if `smoke` is set.
 */
type Range = Omit<HorizonRange, 'col'>;

/** Far to near. Each range takes its colour from the list of its kind. */
// biome-ignore format: one range a line
const ranges: Record<HorizonKind, readonly Range[]> = {
  taiga: [
    { off: 6, sh: 'round', h: [70, 120], w: [3, 5], gap: [2.6, 4], haze: 0.55, forest: 'spruce' },
    { off: 3.6, sh: 'round', h: [50, 90], w: [2.6, 4], gap: [2.2, 3.4], haze: 0.32, forest: 'spruce' },
    { off: 1.4, sh: 'round', h: [26, 56], w: [2, 3.2], gap: [1.8, 3], haze: 0.12, forest: 'spruce' },
  ],
  ridge: [
    { off: 5, sh: 'round', h: [50, 85], w: [3.5, 5.5], gap: [3, 4.5], haze: 0.5, forest: 'mixed' },
    { off: 2.4, sh: 'round', h: [28, 55], w: [2.6, 4], gap: [2.2, 3.4], haze: 0.22, forest: 'mixed' },
  ],
  khibiny: [
    { off: 6.5, sh: 'plateau', h: [130, 200], w: [3, 4.6], gap: [3, 4.4], haze: 0.5, snow: 0.5 },
    { off: 3.8, sh: 'plateau', h: [85, 135], w: [2.6, 3.8], gap: [2.4, 3.6], haze: 0.3, snow: 0.66 },
    { off: 1.4, sh: 'round', h: [28, 55], w: [2, 3.2], gap: [1.8, 3], haze: 0.12, forest: 'spruce' },
  ],
  ural: [
    { off: 6, sh: 'round', h: [110, 170], w: [3, 4.4], gap: [2.6, 3.8], haze: 0.5, rock: true, snow: 0.86 },
    { off: 3.6, sh: 'round', h: [70, 115], w: [2.4, 3.6], gap: [2.2, 3.2], haze: 0.3, forest: 'spruce' },
    { off: 1.4, sh: 'round', h: [26, 52], w: [2, 3.2], gap: [1.8, 3], haze: 0.12, forest: 'spruce' },
  ],
  alps: [
    { off: 6.5, sh: 'alps', h: [140, 290], w: [3, 5.4], gap: [2.6, 4.2], haze: 0.5, snow: 0.52 },
    { off: 3.8, sh: 'alps', h: [80, 180], w: [2.6, 4.4], gap: [2.6, 4], haze: 0.3, snow: 0.62 },
    { off: 1.4, sh: 'round', h: [34, 70], w: [2, 3.4], gap: [1.6, 2.6], haze: 0.12, forest: 'spruce' },
  ],
  rockies: [
    { off: 6.5, sh: 'alps', h: [130, 280], w: [3, 5.4], gap: [2.6, 4.2], haze: 0.5, snow: 0.52 },
    { off: 3.8, sh: 'alps', h: [80, 170], w: [2.6, 4.4], gap: [2.6, 4], haze: 0.3, snow: 0.66 },
    { off: 1.4, sh: 'round', h: [36, 72], w: [2, 3.4], gap: [1.6, 2.6], haze: 0.12, forest: 'spruce' },
  ],
  tianshan: [
    { off: 6.5, sh: 'alps', h: [150, 300], w: [3, 5.4], gap: [2.6, 4.2], haze: 0.48, snow: 0.44 },
    { off: 3.8, sh: 'alps', h: [90, 185], w: [2.6, 4.4], gap: [2.6, 4], haze: 0.28, snow: 0.6 },
    { off: 1.4, sh: 'round', h: [34, 66], w: [2.2, 3.6], gap: [1.8, 2.8], haze: 0.1 },
  ],
  fjord: [
    { off: 6, sh: 'dome', h: [150, 230], w: [2.4, 3.6], gap: [2, 3.2], haze: 0.48, snow: 0.58, streak: true },
    { off: 3.6, sh: 'dome', h: [100, 160], w: [2, 3.2], gap: [2, 3], haze: 0.28, snow: 0.72, streak: true },
    { off: 1.4, sh: 'round', h: [30, 60], w: [2, 3.2], gap: [1.8, 3], haze: 0.12, forest: 'spruce' },
  ],
  fuji: [
    { off: 7, sh: 'round', h: [40, 70], w: [3, 5], gap: [3, 4.5], haze: 0.55 },
    { off: 6.4, sh: 'fuji', h: [330, 330], w: [10, 10], haze: 0.42, single: true, snow: 0.62 },
    { off: 3.4, sh: 'round', h: [50, 90], w: [2.6, 4], gap: [2.4, 3.6], haze: 0.28, forest: 'cedar' },
    { off: 1.3, sh: 'round', h: [28, 52], w: [2, 3.2], gap: [1.8, 3], haze: 0.12, forest: 'cedar' },
  ],
  karst: [
    { off: 6.5, sh: 'pillar', h: [90, 230], w: [0.7, 1.2], gap: [0.8, 1.5], haze: 0.6, mist: true },
    { off: 4.2, sh: 'pillar', h: [60, 190], w: [0.7, 1.3], gap: [1, 1.8], haze: 0.4, mist: true, forest: 'tuft' },
    { off: 2, sh: 'pillar', h: [40, 140], w: [0.8, 1.4], gap: [1.4, 2.4], haze: 0.18, mist: true, forest: 'tuft' },
  ],
  mesa: [
    { off: 6.5, sh: 'mesa', h: [80, 130], w: [2.6, 4.6], gap: [3, 5], haze: 0.45, strata: true },
    { off: 3.8, sh: 'mesa', h: [55, 95], w: [2, 3.6], gap: [3, 5], haze: 0.25, strata: true },
    { off: 1.6, sh: 'round', h: [18, 34], w: [2, 3.4], gap: [2.4, 4], haze: 0.1 },
  ],
  volcano: [
    { off: 7, sh: 'round', h: [50, 85], w: [3, 4.6], gap: [3, 4.4], haze: 0.55 },
    {
      off: 6.2, sh: 'cone', h: [290, 290], w: [7.5, 7.5], haze: 0.4,
      single: true, smoke: true, streak: true, skirt: mountainColors.volcanoSkirt,
    },
    { off: 3.4, sh: 'round', h: [55, 95], w: [2.6, 4], gap: [2.2, 3.4], haze: 0.26, forest: 'jungle' },
    { off: 1.3, sh: 'round', h: [28, 54], w: [2, 3.2], gap: [1.8, 3], haze: 0.12, forest: 'jungle' },
  ],
  rolling: [
    { off: 5.5, sh: 'round', h: [45, 75], w: [3.4, 5], gap: [3, 4.4], haze: 0.48, patch: 'fields' },
    { off: 3.2, sh: 'round', h: [35, 62], w: [3, 4.4], gap: [2.6, 3.8], haze: 0.28, patch: 'fields' },
    { off: 1.3, sh: 'round', h: [22, 42], w: [2.4, 3.6], gap: [2, 3.2], haze: 0.1, patch: 'fields' },
  ],
  green: [
    { off: 5.5, sh: 'round', h: [55, 95], w: [3.4, 5], gap: [3, 4.4], haze: 0.48, patch: 'meadow' },
    { off: 3.2, sh: 'round', h: [40, 72], w: [3, 4.4], gap: [2.6, 3.8], haze: 0.28, patch: 'walls' },
    { off: 1.3, sh: 'round', h: [24, 46], w: [2.4, 3.6], gap: [2, 3.2], haze: 0.1, patch: 'walls' },
  ],
};

/**
 * Colours are matched by position: for 'ridge' the range at `off` 5 gets colour 0 and the one at
 * 2.4 gets colour 1. A row added, removed or moved in the table therefore needs the same change in
 * the colour list of that kind, and the cast keeps the compiler from reporting a list that is too
 * short. Each call makes new range objects, so setting a key on one leaves the table as it is. The
 * pairs in `h`, `w` and `gap` are still shared with the table, so they must not be changed in
 * place.
 */
export const horizonRanges = (kind: HorizonKind): HorizonRange[] =>
  ranges[kind].map((range, i) => ({ ...range, col: horizonColors[kind][i] as string }));
