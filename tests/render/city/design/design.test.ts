/*
 * A house design is tested in two stages: the boxes its shape is split into, and the SVG thumbnail
 * drawn from it. The first tests compare storeys and ground shares of the boxes for a shape, a
 * facade and a height. The later ones treat the thumbnail as text, so that two designs look alike
 * exactly when their strings are equal. That comparison shows both that bad input falls back to a
 * valid design and that no option goes unseen.
 */
import { expect, test } from 'vitest';
import { shadeColor } from '../../../../src/base/colors.ts';
import { type Design, designThumbnail } from '../../../../src/render/city/design/thumbnail.ts';
import { designVolumes } from '../../../../src/render/city/design/volumes.ts';
import { type FacadeKey, facadeStyles } from '../../../../src/render/common/facades.ts';
import {
  balconyOptions,
  crownOptions,
  facadeOptions,
  shapeOptions,
} from '../../../../src/sim/project/design-options.ts';

const shapes = Object.keys(shapeOptions);

/** Storeys of every box, from the ground. */
const storeys = (shape: string, style: FacadeKey, floors: number) =>
  designVolumes(shape, facadeStyles[style], floors)
    .map(({ f0, f1 }) => `${f0}-${f1}`)
    .join(' ');

// A range names its lower storey and the one where it stops, so 0-5 is five storeys and the next
// box begins at 5. Stacked boxes join like this, while the wings of the ushape all start at 0. The
// podium facade splits a plain bar at storey 2, but leaves lshape and round whole.
test.each<[string, FacadeKey, number, string]>([
  ['terrace', 'duo', 9, '0-5 5-8 8-9'],
  ['terrace', 'duo', 5, '0-3 3-4 4-5'],
  // The third step would be empty.
  ['terrace', 'duo', 4, '0-2 2-4'],
  ['terrace', 'duo', 3, '0-3'],
  ['podium', 'duo', 9, '0-2 2-9'],
  ['podium', 'duo', 2, '0-2'],
  ['bar', 'podium', 9, '0-2 2-9'],
  ['bar', 'duo', 9, '0-9'],
  ['ushape', 'duo', 9, '0-9 0-6 0-6'],
  ['ushape', 'duo', 2, '0-2 0-2 0-2'],
  ['lshape', 'podium', 9, '0-9 0-9'],
  ['round', 'podium', 9, '0-9'],
])('%s in %s with %d storeys', (shape, style, floors, expected) => {
  expect(storeys(shape, style, floors)).toBe(expected);
});

test('every house has a roof of its own, and no box without storeys', () => {
  for (const shape of shapes) {
    for (const style of Object.values(facadeStyles)) {
      for (let floors = 2; floors <= 25; floors++) {
        const volumes = designVolumes(shape, style, floors);
        // Comparing the whole list checks two things at once: there is exactly one main box, and
        // it reaches the full height.
        expect(volumes.filter(({ main }) => main).map(({ f1 }) => f1)).toEqual([floors]);
        expect(volumes.every(({ f0, f1 }) => f1 > f0)).toBe(true);
      }
    }
  }
});

test('a podium is wider than its tower, and a courtyard lies between the wings', () => {
  const [podium, tower] = designVolumes('podium', facadeStyles.duo, 9);
  // The shares run from the near to the far edge in two directions. The podium spans 0.08 to 0.91
  // in the first one, the tower just 0.284 to 0.7592. They are products of fractions, so they are
  // compared with a tolerance.
  expect(podium?.u).toEqual([0.08, 0.14, 0.91, 0.82].map((share) => expect.closeTo(share)));
  expect(tower?.u).toEqual([0.284, 0.2, 0.7592, 0.6416].map((share) => expect.closeTo(share)));
  const { court } = designVolumes('ushape', facadeStyles.duo, 9);
  expect(court).toEqual([0.3344, 0.43, 0.6656, 0.86].map((share) => expect.closeTo(share)));
});

test('walls stand where the plot and the storeys put them', () => {
  // Both upright edges are 32.4 long, from 12.0 to -20.4 and from 26.4 to -6.0, which makes 3.6
  // for each of the nine storeys.
  const front = `<polygon points="-20.8,12.0 8.0,26.4 8.0,-6.0 -20.8,-20.4" fill="${shadeColor('#e8dcc6', 0.9)}"/>`;
  expect(designThumbnail({ style: 'duo', floors: 9 })).toContain(front);
});

test('the picture keeps its proportions', () => {
  expect(designThumbnail({})).toMatch(/^<svg class="thumb" viewBox="-42 -44 84 80" width="84" height="80".*<\/svg>$/);
  // The height follows from the view box: 104 * 80 / 84 is 99.05, rounded to 99.
  expect(designThumbnail({ w: 104 })).toContain('width="104" height="99"');
});

// Heights are held between 4 and 16, and one that is not a number becomes 9. The name
// 'constructor' is chosen because every plain object inherits such a property, so a bare lookup
// would find something that is no option.
test.each<[string, Design, Design]>([
  ['too low a house', { floors: 2 }, { floors: 4 }],
  ['too high a house', { floors: 40 }, { floors: 16 }],
  ['a number that is none', { floors: Number.NaN }, { floors: 9 }],
  ['an unknown facade', { style: 'constructor' }, { style: 'duo' }],
  ['unknown balconies', { balc: 'constructor' }, { balc: 'std' }],
])('%s is drawn all the same', (_, design, like) => {
  expect(designThumbnail(design)).toBe(designThumbnail(like));
});

test('every option has a picture of its own, whatever else is chosen, by day and by night', () => {
  // Equal pictures fall together in the set, so its size drops below the number of options as soon
  // as two look the same.
  const pictures = (designs: Design[]) => new Set(designs.map(designThumbnail)).size;
  for (const dark of [true, false]) {
    for (const style of Object.keys(facadeOptions)) {
      for (const [key, options] of [
        ['arch', shapeOptions],
        ['crown', crownOptions],
        ['balc', balconyOptions],
      ] as const) {
        const names = Object.keys(options);
        // This facade stands on a podium in any case.
        const same = style === 'podium' && key === 'arch' ? 1 : 0;
        expect(pictures(names.map((name) => ({ style, dark, [key]: name })))).toBe(names.length - same);
      }
    }
    const facades = Object.keys(facadeOptions);
    expect(pictures(facades.map((style) => ({ style, dark })))).toBe(facades.length);
  }
});
