/*
 * Checks houses typical of single regions: their height towards the edge of the city, the order of
 * their parts and details that depend on region, place or season. The housing tables are merged
 * into one lookup, and a painter is run on a test scene at a chosen cell. Results are read from
 * the highest painted point, from the queued items or from the number of marks in one colour.
 */
import { expect, test } from 'vitest';
import { blockAt } from '../../../../../src/render/city/kit/blocks.ts';
import { inDepthOrder } from '../../../../../src/render/city/kit/draw-list.ts';
import { storeyHeight } from '../../../../../src/render/city/kit/projection.ts';
import { commonHousing } from '../../../../../src/render/city/painters/housing/common.ts';
import { easternHousing } from '../../../../../src/render/city/painters/housing/country-houses-east.ts';
import { westernHousing } from '../../../../../src/render/city/painters/housing/country-houses-west.ts';
import { accentColors, townColors } from '../../../../../src/render/common/town-colors.ts';
import type { Season } from '../../../../../src/sim/records/project.ts';
import type { Region } from '../../../../../src/world/tables/cities.ts';
import { paint, testScene } from '../../painting.ts';

/**
 * If two tables held the same kind, the later one would win in this merge.
 */
const painters = { ...commonHousing, ...easternHousing, ...westernHousing };
type Kind = keyof typeof painters;

/**
 * The lookup can come back empty for a kind, so this names the kind instead of failing later on a
 * call to undefined.
 */
const painterOf = (kind: Kind) => {
  const painter = painters[kind];
  if (!painter) throw new Error(`Nobody paints ${kind}.`);
  return painter;
};

/** From the far corner of the block up to its highest mark, in pixels. */
function heightOf(kind: Kind, region: Region, c: number, r: number): number {
  const scene = testScene({ region });
  paint(scene, painterOf(kind), c, r);
  // The second value of the painted area is its upper edge. Canvas y grows downwards, so
  // subtracting it gives a positive height.
  return blockAt(scene, c, r).point(0, 0).y - (scene.ctx.painted as [number, number, number, number])[1];
}

test.each<[Kind, Region, number]>([
  ['khrush', 'ru', 1],
  ['court', 'arab', 1],
  ['pastel', 'by', 4],
  ['stalinka', 'ru', 2],
  ['fachwerk', 'de', 1],
  ['bauhaus', 'us', 2],
  ['terrace', 'ie', 1],
  ['pub', 'ie', 0],
  ['mdhouse', 'md', 0],
])('at the edge of the city, %s in %s is lower by %i storeys', (kind, region, fewer) => {
  // The cell 6, 4 stands for the inner city and is compared with two cells at the edge.
  const core = heightOf(kind, region, 6, 4);
  for (const [c, r] of [
    [7, 1],
    [2, 5],
  ] as const) {
    // The difference in pixels is turned into storeys. For pastel in by it has to be four, and for
    // the pub zero, so its height is the same everywhere tested. The comparison tolerates rounding
    // in the second decimal.
    expect((core - heightOf(kind, region, c, r)) / storeyHeight).toBeCloseTo(fewer);
  }
});

/** In the order in which they were queued: what is painted first, second, … */
test.each<[string, Kind, Region, number[]]>([
  ['the back wing, the tree in the yard, the wings beside it', 'court', 'uz', [0, 3, 1, 2]],
  ['both wings, the platform, the tree, the wall', 'uzhouse', 'uz', [0, 1, 2, 3, 4]],
])('from back to front come %s', (_, kind, region, expected) => {
  const scene = testScene({ region });
  painterOf(kind)(scene, blockAt(scene, 2, 1));
  expect(inDepthOrder(scene.drawList).map((item) => scene.drawList.indexOf(item))).toEqual(expected);
});

test('customers stand before their market stall, not behind its cloth', () => {
  const scene = testScene({ region: 'eu' });
  painterOf('stalls')(scene, blockAt(scene, 2, 1));
  for (let k = 0; k < 6; k++) {
    // Stalls and customers are queued in pairs: for k = 0 they are items 0 and 1, for k = 5 items
    // 10 and 11. Another item queued between them would shift all later pairs.
    const [stall, customer] = scene.drawList.slice(2 * k);
    expect(customer?.d).toBeGreaterThan(stall?.d as number);
  }
});

/** How often a colour is used by day. */
function marksIn(color: string, kind: Kind, region: Region, c: number, season: Season = 'summer'): number {
  const scene = testScene({ region, season, day: true });
  paint(scene, painterOf(kind), c, 1);
  // Exact colour matches are counted, so anything else on the block painted in the same colour
  // would add to the number.
  return scene.ctx.marks.filter((mark) => mark.color === color).length;
}

test.each<[string, number, string, Kind, Region, number, Season?]>([
  ['a pool', 1, townColors.pool[0], 'villa', 'us', 2],
  ['no pool where nobody swims', 0, townColors.pool[0], 'villa', 'nordic', 2],
  ['two posts under the board on the roof', 2, '#8a9098', 'shop', 'jp', 2],
  ['no board on a low house', 0, '#8a9098', 'shop', 'jp', 8],
  ['no board beside neon', 0, '#8a9098', 'shop', 'cn', 2],
  ['grilles before all windows of a courtyard house', 6, '#2aa3b8', 'court', 'uz', 2],
  ['no grilles where nobody forges them', 0, '#2aa3b8', 'court', 'arab', 2],
  ['grapes in summer', 6, accentColors[4], 'mdhouse', 'md', 2],
  ['grapes in autumn', 6, accentColors[4], 'mdhouse', 'md', 2, 'autumn'],
  ['no grapes in spring', 0, accentColors[4], 'mdhouse', 'md', 2, 'spring'],
  ['no grapes in winter', 0, accentColors[4], 'mdhouse', 'md', 2, 'winter'],
])('there are %s', (_, count, color, kind, region, c, season) => {
  // Cases without a season pass undefined, which makes the default summer apply. The column
  // matters too: the shop in jp has its board at column 2 and none at column 8, where the house is
  // low.
  expect(marksIn(color, kind, region, c, season)).toBe(count);
});
