/*
 * Runs the painters of the countryside against a recording context and judges them by the marks
 * they leave. A shared helper builds a scene, hands a bare country to the painter, checks that
 * nothing is left over on the context and returns the marks. A table of painters goes through each
 * region, season and light, and the remaining tests pin down single rules by counting marks,
 * looking for a colour or intercepting path calls. Painters that queue their work have their items
 * run in depth order first.
 */
import { expect, test } from 'vitest';
import { type DrawItem, inDepthOrder } from '../../../../../src/render/city/kit/draw-list.ts';
import { isoPoint, tileHeight } from '../../../../../src/render/city/kit/projection.ts';
import type {
  Country,
  CountryLake,
  CountryTree,
  Crop,
  CropField,
  Hill,
  TreeSpec,
  VillageKind,
} from '../../../../../src/render/city/outskirts/country.ts';
import { bareCountry } from '../../../../../src/render/city/outskirts/layout.ts';
import { drawCropField } from '../../../../../src/render/city/outskirts/painters/crops.ts';
import { drawDesertPlot } from '../../../../../src/render/city/outskirts/painters/deserts.ts';
import { drawHill, drawTerraces } from '../../../../../src/render/city/outskirts/painters/hills.ts';
import { drawHillMark, type MarkKind } from '../../../../../src/render/city/outskirts/painters/hilltop-marks.ts';
import { drawGroundLines, drawPylon } from '../../../../../src/render/city/outskirts/painters/roads.ts';
import { drawCountryTrees } from '../../../../../src/render/city/outskirts/painters/trees.ts';
import {
  drawFarmstead,
  drawGrazer,
  drawHayBale,
  drawHouseYard,
  drawVillageHouse,
} from '../../../../../src/render/city/outskirts/painters/villages.ts';
import { addLakeExtras, drawCountryLake } from '../../../../../src/render/city/outskirts/painters/water.ts';
import { cityStyles } from '../../../../../src/render/common/city-styles.ts';
import type { Region } from '../../../../../src/world/tables/cities.ts';
import { testScene, type Weather } from '../../painting.ts';

type Painter = (country: Country) => void;

/** The marks that a painter leaves on open land; it throws on unsound colours and numbers. */
function paint(painter: Painter, weather: Weather = {}) {
  const scene = testScene(weather);
  // The watch has to begin before the painter runs, because the function it returns reports what
  // the painter left changed on the context.
  const leftovers = scene.ctx.watch();
  painter(bareCountry(scene));
  expect(leftovers()).toEqual([]);
  return scene.ctx.marks;
}
const colors = (painter: Painter, weather?: Weather) => paint(painter, weather).map(({ color }) => color);

/**
 * The cast is unchecked: the compiler does not notice a misspelt word or a crop missing from this
 * list, so a new crop has to be added by hand.
 */
const crops =
  'wheat rape buck sun flax plow hay meadow pasture lav vine tea cotton melon corn soy pivot rice banana coffee sugar'.split(
    ' ',
  ) as Crop[];
const trees = 'spruce cedar birch oak poplar cypress bamboo sakura palm jungle'.split(' ') as CountryTree[];
/**
 * The leading undefined stands for a house without a village kind, which the house painter has to
 * accept too.
 */
const villages = [undefined, ...('log izba minka flat ranch cabin'.split(' ') as VillageKind[])];
const marks = 'church pagoda castle windmill watertower torii'.split(' ') as MarkKind[];

/**
 * A square with one corner at the origin. The outline, the bounding box and the centre all follow
 * from size and have to agree: size 2 gives the box 0, 0, 2, 2 and the centre 1, 1.
 */
const field = (kind: Crop, size = 2, rd = true): CropField => ({
  pts: [
    { x: 0, y: 0 },
    { x: size, y: 0 },
    { x: size, y: size },
    { x: 0, y: size },
  ],
  bb: [0, 0, size, size],
  kind,
  s: 3,
  rd,
  v: 1,
  cx: size / 2,
  cy: size / 2,
});
/**
 * Overrides are spread last, so a test names just the properties it cares about.
 */
const hill = (more: Partial<Hill> = {}): Hill => ({ x: 1, y: 1, r: 2, h: 40, s: 1, kind: 'hill', ...more });
const lake = (more: Partial<CountryLake> = {}): CountryLake => {
  return { x: 2, y: 2, rx: 1.8, ry: 1.4, s: 2, ph: 1, pier: true, isle: true, ...more };
};
const tree = (species: CountryTree, seed = 0.5): TreeSpec => [1, 1, 1, seed, species];

/**
 * The extras are queued rather than painted at once, so they are sorted and run here. The return
 * value is the number of queued items, not of marks.
 */
function drawLakeExtras(country: Country, one = lake()) {
  const items: DrawItem[] = [];
  addLakeExtras(country, one, items);
  for (const item of inDepthOrder(items)) item.f();
  return items.length;
}

/**
 * Replaces the river, the highways and the railway of the given country. The river swings between
 * 3 and 5 around its line at 4, so the first highway, on the other axis, has to cross it, while
 * the second runs the same way at 2 and stays clear.
 */
function drawLines(country: Country) {
  country.river = { ax: 'x', w: 0.9, ph: 1, at: (t) => 4 + Math.sin(t), wd: () => 0.9 };
  country.highways = [
    { ax: 'y', v: 2, a0: 0, a1: 9 },
    { ax: 'x', v: 2, a0: 0, a1: 9 },
  ];
  country.railway = { ax: 'y', v: -1, col: '#c0392b' };
  drawGroundLines(country, '#7fc0dc');
}

const painters: Record<string, Painter> = {
  crops: (country) => {
    for (const kind of crops) drawCropField(country, field(kind));
  },
  // All ten trees share the same place and seed, so species is the one thing that differs.
  trees: (country) =>
    drawCountryTrees(
      country,
      trees.map((species) => tree(species)),
      '#5c9466',
    ),
  hills: (country) => {
    for (const deco of ['rows', 'walls', 'desert', 'meadow', 'forest'] as const) drawHill(country, hill({ deco }));
    // The torii is left out on hills but drawn directly by the marks entry below, so its painter
    // is still covered.
    for (const mark of marks) if (mark !== 'torii') drawHill(country, hill({ mark }));
    drawTerraces(country, hill({ kind: 'terr', h: 0, n: 6 }));
  },
  marks: (country) => {
    for (const mark of marks) drawHillMark(country, mark, 0, 0, 20);
  },
  villages: (country) => {
    // The index serves as position, seed and choice of axis: house 0 lies along y, house 1 along
    // x, and so on in turn.
    villages.forEach((kind, s) => {
      drawHouseYard(country, { x: s, y: 0, s, ax: 'x' });
      drawVillageHouse(country, s, 0, s, s % 2 ? 'x' : 'y', kind);
    });
    drawFarmstead(country, { x: 0, y: 0, s: 1 });
    drawHayBale(country, 0, 0);
    for (const isSheep of [true, false]) drawGrazer(country, 0, 0, isSheep, 0);
    for (const pivot of [true, false]) drawDesertPlot(country, { x: 0, y: 0, s: 4, pivot });
  },
  water: (country) => {
    drawCountryLake(country, lake(), '#7fc0dc');
    drawLakeExtras(country);
  },
  lines: (country) => {
    drawLines(country);
    drawPylon(country, { x: 0, y: 0 });
    drawPylon(country, { x: 2, y: 0 }, { x: 0, y: 0 });
  },
};

// Besides the soundness checks inside paint, a painter that silently draws nothing in some
// combination fails here.
test.each(Object.entries(painters))('%s are sound in every region, season and light', (_, painter) => {
  for (const region of Object.keys(cityStyles) as Region[]) {
    for (const season of ['spring', 'summer', 'autumn', 'winter'] as const) {
      for (const day of [true, false]) expect(paint(painter, { region, season, day })).not.toHaveLength(0);
    }
  }
});

test('a field is furrowed along x or along y', () => {
  const firstRow = (rd: boolean) => {
    const lines: number[][] = [];
    const scene = testScene();
    // The original method is bound before it is replaced, because the replacement still has to
    // pass each call on to the recording context.
    const moveTo = scene.ctx.moveTo.bind(scene.ctx);
    scene.ctx.moveTo = (x, y) => {
      lines.push([x, y]);
      moveTo(x, y);
    };
    drawCropField(bareCountry(scene), field('plow', 2, rd));
    // The first two moveTo calls are taken as the starts of the first two rows. The defaults turn
    // a missing row into 0; with fewer than two calls both values are 0 and the sign matches
    // neither expected direction.
    const [[x0 = 0] = [], [x1 = 0] = []] = lines;
    return Math.sign(x1 - x0);
  };
  // Rows along x follow each other towards the lower left, rows along y towards the lower right.
  expect([firstRow(true), firstRow(false)]).toEqual([-1, 1]);
});

test('sunflowers cover a vast field, but no more than 700 of them', () => {
  const scene = testScene();
  const places: number[] = [];
  // Each rect call counts as one flower here, and its y is kept to see how far down the field the
  // flowers reach.
  const rect = scene.ctx.rect.bind(scene.ctx);
  scene.ctx.rect = (x, y, width, height) => {
    places.push(y);
    rect(x, y, width, height);
  };
  drawCropField(bareCountry(scene), field('sun', 10));
  expect(places.length).toBeGreaterThan(600);
  expect(places.length).toBeLessThanOrEqual(700);
  // Screen y grows from the corner 0, 0 to the corner 10, 10, so these two are the upper and lower
  // ends of the field.
  const [top, bottom] = [isoPoint(scene, 0, 0).y, isoPoint(scene, 10, 10).y];
  // Reaching both ends shows that the limit thins the flowers out over the whole field; stopping
  // at the 700th flower of a dense planting would leave the lower end empty.
  expect(Math.max(...places)).toBeGreaterThan(bottom - tileHeight);
  expect(Math.min(...places)).toBeLessThan(top + tileHeight / 2);
});

test('a wood is filled once for each colour, however many trees it has', () => {
  const wood = (count: number): Painter => {
    // Oaks and spruces alternate and the seeds spread evenly from 0 to just below 1. Two trees
    // already include both species, which makes them a fair measure for 200.
    const specs = Array.from({ length: count }, (_, i) => tree(i % 2 ? 'spruce' : 'oak', i / count));
    return (country) => drawCountryTrees(country, specs, '#5c9466');
  };
  expect(paint(wood(200))).toHaveLength(paint(wood(2)).length);
  // An empty wood must not issue a fill at all, not even one with an empty path.
  expect(paint(wood(0))).toEqual([]);
});

const winter: Weather = { season: 'winter', day: true };
const snowless = { season: 'summer', day: true } as const;

test.each([
  // Trunk and twigs, the snow on them, the shadow.
  ['oak', 4],
  ['poplar', 4],
  ['birch', 4],
  ['sakura', 4],
  ['cypress', 3],
  ['bamboo', 3],
  // Both halves, the snow on them, the shadow.
  ['spruce', 4],
] as const)('in the snow %s shows %i colours', (species, count) => {
  // One tree of one species makes the number of marks equal to the number of its separate fills.
  // No leaf colour is passed, so the painter also has to cope without one.
  expect(paint((country) => drawCountryTrees(country, [tree(species)]), winter)).toHaveLength(count);
});

test('only some broad crowns turn red in autumn, and none where it is always warm', () => {
  const isRed = (seed: number, region: Region) =>
    colors((country) => drawCountryTrees(country, [tree('oak', seed)]), {
      region,
      season: 'autumn',
      day: true,
    }).includes('#c0562a');
  // The limit lies between 0.6, which stays as it is, and 0.61, which turns red. The third case is
  // well above the limit with 0.9, so the region alone keeps it from turning.
  expect([isRed(0.61, 'ru'), isRed(0.6, 'ru'), isRed(0.9, 'latin')]).toEqual([true, false, false]);
});

test('no tree of a wooded hill stands in the air', () => {
  // A wide and high hill leaves much room for a tree to be placed wrongly, and 40 seeds vary the
  // placing.
  const wood = hill({ deco: 'forest', r: 2.9, h: 60 });
  for (let s = 0; s < 40; s++) {
    const scene = testScene(snowless);
    drawHill(bareCountry(scene), { ...wood, s });
    // Canvas y grows downwards, so height is subtracted: with h at 60 the crest lies 56.25 pixels
    // above the projected centre of the hill.
    const crest = isoPoint(scene, wood.x, wood.y).y - 0.9375 * wood.h;
    // Shadows are recognised by their exact colour. If the painter used another one, this list
    // would be empty and the loop below would check nothing.
    const shadows = scene.ctx.marks.filter(({ color }) => color === 'rgba(20,36,44,0.24)');
    // A shadow lies where its tree meets the ground, so it may reach at most 5 pixels above the
    // crest.
    for (const { box } of shadows) expect(box?.[1]).toBeGreaterThan(crest - 5);
  }
});

const gate = '#d0402a';
test.each([
  ['jp', 2, true],
  ['jp', 3, false],
  ['ru', 2, false],
] as const)('gate in a lake of %s with seed %i: %s', (region, s, stands) => {
  // The seed decides as well as the region: of the two lakes in jp, the one with seed 2 has the
  // gate and the one with seed 3 does not.
  const seen = colors((country) => drawLakeExtras(country, lake({ s })), { region, day: true });
  expect(seen.includes(gate)).toBe(stands);
});

test('desert lakes have four palms in place of a pier', () => {
  // The isle is switched off so that it adds no items. What remains is the single pier in ru
  // against the four palms in arab.
  const extras = (region: Region) => drawLakeExtras(bareCountry(testScene({ region })), lake({ isle: false }));
  expect([extras('arab'), extras('ru')]).toEqual([4, 1]);
});

test('a road crosses the river on a bridge only where the two meet', () => {
  const rails = (highway: Country['highways'][number]) =>
    colors(
      (country) => {
        country.river = { ax: 'x', w: 0.9, ph: 1, at: () => 4, wd: () => 0.9 };
        country.highways = [highway];
        drawGroundLines(country, '#7fc0dc');
      },
      { day: true },
    ).filter((color) => color === '#eef0ee').length;
  // The river lies at 4. A road from 0 to 9 on the other axis passes it and gets two rails, one
  // that begins at 5 starts beyond it, and one on the same axis runs along the river without
  // crossing.
  expect(rails({ ax: 'y', v: 2, a0: 0, a1: 9 })).toBe(2);
  expect(rails({ ax: 'y', v: 2, a0: 5, a1: 9 })).toBe(0);
  expect(rails({ ax: 'x', v: 4, a0: 0, a1: 9 })).toBe(0);
});

test('houses of the desert are flat and sandy, whatever the village', () => {
  const house = (kind: VillageKind | undefined, region: Region) =>
    colors((country) => drawVillageHouse(country, 0, 0, 5, 'x', kind), { region, day: true });
  // Two boxes of three faces; two windows with their frames follow.
  const sandy = house('flat', 'ru').slice(0, 6);
  for (const kind of villages) {
    const desert = house(kind, 'arab');
    // The kind is part of the compared value so that a failure names the village. Ten colours are
    // the six faces plus two windows with a frame each.
    expect([kind, desert.length, desert.slice(0, 6)]).toEqual([kind, 10, sandy]);
  }
  // The counter-check: outside the desert the village kind does change the colours, so the
  // equality above is not trivial.
  expect(house('minka', 'jp').slice(0, 6)).not.toEqual(sandy);
});

test('every second cow has a spot', () => {
  // The fourth argument asks for a cow instead of a sheep, and the dark spot depends on whether k
  // is odd.
  const isSpotted = (k: number) =>
    colors((country) => drawGrazer(country, 0, 0, false, k), { day: true }).includes('#2b2b2b');
  expect([0, 1, 2].map(isSpotted)).toEqual([false, true, false]);
});

test('vines and flowers on a hill vanish under snow, walls and sheep stay', () => {
  const strokes = (deco: Hill['deco'], weather: Weather) =>
    paint((country) => drawHill(country, hill({ deco })), weather).length;
  // A desert hill in winter serves as the measure of a hill without visible extras; the other
  // decorations are compared with its number of marks.
  const bare = strokes('desert', winter);
  expect([strokes('rows', winter), strokes('meadow', winter)]).toEqual([bare, bare]);
  expect(strokes('walls', winter)).toBe(strokes('walls', snowless));
  // Without this line the equality above would also hold if walls were never painted.
  expect(strokes('walls', winter)).toBeGreaterThan(bare);
});
