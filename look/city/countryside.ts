/*
 * Paints tiles that each show one piece of countryside: a crop, a wood, a village, a farm, a hill,
 * a lake or a set of roads and rails. The default function describes each picture as a `Shot`, and
 * `land` turns those into draw functions and gives them to `tiles` by name. Each draw builds its
 * own scene and bare country and moves the place 0, 0 to a fixed point of the tile, so shots lay
 * things out around 0, 0. Positions and seeds are constants or follow from an index, so the code
 * here adds no randomness and two runs can be compared.
 */
import { cropColors, snowyLand } from '../../src/render/city/kit/country-colors.ts';
import { type DrawItem, inDepthOrder } from '../../src/render/city/kit/draw-list.ts';
import { waterColor } from '../../src/render/city/kit/palette.ts';
import { isoPoint } from '../../src/render/city/kit/projection.ts';
import { newScene } from '../../src/render/city/kit/scene.ts';
import {
  type Country,
  type CountryLake,
  type CountryTree,
  type Crop,
  type CropField,
  type Hill,
  type HillMark,
  type TreeSpec,
  type VillageKind,
  woodFloorColour,
} from '../../src/render/city/outskirts/country.ts';
import { bareCountry } from '../../src/render/city/outskirts/layout.ts';
import { drawCropField } from '../../src/render/city/outskirts/painters/crops.ts';
import { drawDesertPlot } from '../../src/render/city/outskirts/painters/deserts.ts';
import { drawHill, drawTerraces } from '../../src/render/city/outskirts/painters/hills.ts';
import { drawGroundLines, drawPylon } from '../../src/render/city/outskirts/painters/roads.ts';
import { drawCountryTrees } from '../../src/render/city/outskirts/painters/trees.ts';
import {
  drawFarmstead,
  drawGrazer,
  drawHayBale,
  drawHouseYard,
  drawVillageHouse,
} from '../../src/render/city/outskirts/painters/villages.ts';
import { addLakeExtras, drawCountryLake } from '../../src/render/city/outskirts/painters/water.ts';
import type { Season } from '../../src/sim/records/project.ts';
import type { Region } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';

/** Map pixels; the place 0, 0 lies in the middle, `low` pixels above the lower edge. */
interface Frame {
  width: number;
  height: number;
  low: number;
  /**
   * Picture pixels for each map pixel. The tile measures `width * scale` by `height * scale`, so
   * 160 by 110 at 1.5 becomes 240 by 165.
   */
  scale: number;
}
/**
 * Without a season, the shot takes the one from the look. The region is only a default, as
 * `look.region` goes before it.
 */
type Shot = [region: string, paint: (country: Country) => void, season?: Season];

function land(host: HTMLElement, look: Look, { width, height, low, scale }: Frame, shots: Record<string, Shot>) {
  const painters = Object.entries(shots).map(([name, [region, paint, season]]) => {
    const draw = (ctx: CanvasRenderingContext2D) => {
      // `||` and not `??`, because an empty region in the look must also fall back to the home of
      // the shot.
      const style = look.region || region;
      const scene = newScene(ctx, { map: [], devs: [], style, season: season ?? look.season });
      scene.paintingLayer = true;
      const country = bareCountry(scene);
      const { x, y } = isoPoint(scene, 0, 0);
      ctx.fillStyle = scene.palette.grass;
      // The ground is filled before the context is scaled, so its size is in picture pixels and
      // covers the whole tile.
      ctx.fillRect(0, 0, width * scale, height * scale);
      ctx.save();
      ctx.scale(scale, scale);
      // Comes after the scaling, so the shift is counted in map pixels. With 160 by 110 and `low`
      // 44, the place 0, 0 lands on 80, 66, which is 120, 99 in the picture at scale 1.5.
      ctx.translate(width / 2 - x, height - low - y);
      paint(country);
      ctx.restore();
    };
    return [name, draw] as const;
  });
  tiles(host, look, { width: width * scale, height: height * scale }, Object.fromEntries(painters));
}

const seasons: Season[] = ['spring', 'summer', 'autumn', 'winter'];

/**
 * Builds a slightly skewed four-sided field that stays inside its box. For the box -0.55 to 0.55
 * the corners are (-0.45, -0.55), (0.55, -0.4), (0.45, 0.55) and (-0.55, 0.45). `rd` follows from
 * the seed: the default 7 is odd and gives true.
 */
const field = (kind: Crop, [x0, y0, x1, y1]: CropField['bb'], s = 7, v = 1): CropField => ({
  pts: [
    { x: x0 + 0.1, y: y0 },
    { x: x1, y: y0 + 0.15 },
    { x: x1 - 0.1, y: y1 },
    { x: x0, y: y1 - 0.1 },
  ],
  bb: [x0, y0, x1, y1],
  kind,
  s,
  rd: s % 2 === 1,
  v,
  cx: (x0 + x1) / 2,
  cy: (y0 + y1) / 2,
});

/** Region in which a crop, a tree or a mark is at home: it decides about snow and walls. */
const homes: Partial<Record<Crop | CountryTree | VillageKind | HillMark, Region>> = {
  tea: 'jp',
  rice: 'jp',
  pasture: 'ie',
  banana: 'latin',
  coffee: 'latin',
  sugar: 'latin',
  palm: 'latin',
  jungle: 'latin',
  bamboo: 'jp',
  sakura: 'jp',
  cedar: 'jp',
  minka: 'jp',
  ranch: 'us',
  cabin: 'nordic',
  flat: 'uz',
  pagoda: 'jp',
  watertower: 'us',
  windmill: 'eu',
  castle: 'de',
};
/**
 * Kinds that are missing from the table, such as spruce, izba and church, are shown in 'ru'.
 */
const homeOf = (kind: Crop | CountryTree | VillageKind | HillMark) => homes[kind] ?? 'ru';

/**
 * Spreads trees over a square with sides of `reach` around 0, 0. The fractions of multiples of the
 * index scatter them evenly without a random source: tree 1 with reach 1.4 stands at about 0.17,
 * 0.36 and gets size 0.96. Species take turns, so naming spruce twice among four makes half of the
 * wood spruce.
 */
function wood(country: Country, species: readonly CountryTree[], count: number, reach: number) {
  const trees = Array.from({ length: count }, (_, i): TreeSpec => {
    const [a, b] = [(i * 0.618) % 1, (i * 0.755) % 1];
    const kind = species[i % species.length] as CountryTree;
    return [(a - 0.5) * reach, (b - 0.5) * reach, 0.85 + 0.3 * ((i * 0.37) % 1), (i * 0.29) % 1, kind];
  });
  // Back to front: a larger x + y lies nearer to the viewer, and near trees must cover far ones.
  trees.sort((p, q) => p[0] + p[1] - (q[0] + q[1]));
  drawCountryTrees(country, trees, woodFloorColour(country));
}

const lake: CountryLake = { x: 0, y: 0, rx: 1.7, ry: 1.3, s: 2, ph: 1, pier: true, isle: true };
const drawLake = (country: Country) => {
  const { scene } = country;
  // The water goes down first, as ice when the scene is snowy, and what stands in or around it
  // follows on top.
  drawCountryLake(country, lake, scene.snowy() ? scene.byNight(snowyLand.ice) : waterColor(scene));
  const items: DrawItem[] = [];
  addLakeExtras(country, lake, items);
  // The extras are only collected by `addLakeExtras`; nothing of them shows until each `f` runs,
  // in order of depth.
  for (const item of inDepthOrder(items)) item.f();
};

/**
 * A plain hill in the middle of the picture; `more` is spread last, so it can replace the height
 * or the kind, as the terraces do.
 */
const hill = (more: Partial<Hill>): Hill => ({ x: 0, y: 0, r: 2, h: 44, s: 1, kind: 'hill', ...more });

/** A road over a river, rails and a power line. */
function drawLines(country: Country) {
  const { scene } = country;
  // The river winds along x: `at` gives its y for each x, so at 0 it runs through -0.6 and swings
  // 0.9 to either side.
  country.river = { ax: 'x', w: 0.9, ph: 1, at: (t) => 0.9 * Math.sin(0.6 * t) - 0.6, wd: () => 0.9 };
  country.highways = [{ ax: 'y', v: 0.4, a0: -9, a1: 9 }];
  country.railway = { ax: 'x', v: 1.4, col: '#c0392b' };
  drawGroundLines(country, scene.snowy() ? scene.byNight(snowyLand.ice) : waterColor(scene));
  const pylons = [-2.4, 0, 2.4].map((d) => ({ x: 0.2 + d, y: -0.9 - d * 0.4 }));
  pylons.forEach((pylon, i) => {
    // Each pylon also gets the one before it; the first has none and passes undefined.
    drawPylon(country, pylon, pylons[i - 1]);
  });
}

const species: CountryTree[] = ['spruce', 'cedar', 'birch', 'oak', 'poplar', 'cypress', 'bamboo', 'sakura', 'palm'];
const villages: VillageKind[] = ['log', 'izba', 'minka', 'flat', 'ranch', 'cabin'];
const marks: HillMark[] = ['church', 'pagoda', 'castle', 'windmill', 'watertower'];
const byName = <K extends string>(names: readonly K[], shot: (name: K) => Shot) =>
  Object.fromEntries(names.map((name) => [name, shot(name)]));

/**
 * Sets six houses in three columns of two. The nested loops run through them from back to front: x
 * + y goes -1.08, -0.36, -0.36, 0.36, 0.36, 1.08.
 */
function drawVillage(country: Country, kind: VillageKind | undefined) {
  const places = [-0.72, 0, 0.72].flatMap((x) => [-0.36, 0.36].map((y) => [x, y] as const));
  places.forEach(([x, y], s) => {
    // All yards come before the first house, so that no yard is painted over a neighbour's walls.
    drawHouseYard(country, { x, y, s, ax: 'x' });
  });
  places.forEach(([x, y], s) => {
    // The seed is also the index: even ones are the back row and face along 'y', odd ones the
    // front row along 'x'.
    drawVillageHouse(country, x, y - 0.08, s, s % 2 ? 'x' : 'y', kind);
  });
}

function drawFarm(country: Country) {
  drawFarmstead(country, { x: 0, y: -0.3, s: 1 });
  // x grows by 0.3 and y shrinks by 0.1, so each animal stands 0.2 nearer than the last and may
  // overlap it.
  for (let k = 0; k < 5; k++) drawGrazer(country, 0.3 * k - 0.9, 0.8 - 0.1 * k, false, k);
  for (let k = 0; k < 5; k++) drawGrazer(country, 0.3 * k - 0.5, 1.1 - 0.1 * k, true, k);
  for (let k = 0; k < 3; k++) drawHayBale(country, 0.7 + 0.2 * k, 0.2 - 0.2 * k);
}

/** Everything that is painted around a city, piece by piece; the crops in all four seasons. */
export default (host: HTMLElement, look: Look) => {
  const crops = Object.keys(cropColors) as Crop[];
  const small = { width: 120, height: 64, low: 32, scale: 1 };
  // One tile for each pair of crop and season; the season in the shot overrides the look, so all
  // four show whatever was asked for.
  const shots = crops.flatMap((kind) =>
    seasons.map((season): [string, Shot] => {
      const paint = (country: Country) => drawCropField(country, field(kind, [-0.55, -0.55, 0.55, 0.55]));
      return [`${kind} ${season}`, [homeOf(kind), paint, season]];
    }),
  );
  land(host, look, small, Object.fromEntries(shots));

  const middle = { width: 160, height: 110, low: 44, scale: 1.5 };
  land(host, look, middle, {
    ...byName(species, (name) => [homeOf(name), (country) => wood(country, [name], 30, 1.4)]),
    'mixed wood': ['ru', (country) => wood(country, ['spruce', 'birch', 'spruce', 'oak'], 40, 1.5)],
    ...byName(villages, (kind) => [homeOf(kind), (country) => drawVillage(country, kind)]),
    'other village': ['de', (country) => drawVillage(country, undefined)],
    farm: ['ru', drawFarm],
    dune: ['arab', (country) => drawDesertPlot(country, { x: 0, y: 0, s: 3, pivot: false })],
    'desert circle': ['arab', (country) => drawDesertPlot(country, { x: 0, y: 0, s: 3, pivot: true })],
  });

  land(
    host,
    look,
    { width: 250, height: 160, low: 60, scale: 1.3 },
    {
      ...byName(marks, (mark) => [homeOf(mark), (country) => drawHill(country, hill({ mark }))]),
      'wooded hill': ['ru', (country) => drawHill(country, hill({ deco: 'forest' }))],
      'flowering hill': ['ru', (country) => drawHill(country, hill({ deco: 'meadow' }))],
      'walled hill': ['ie', (country) => drawHill(country, hill({ deco: 'walls' }))],
      vineyards: ['md', (country) => drawHill(country, hill({ deco: 'rows' }))],
      'desert hill': ['arab', (country) => drawHill(country, hill({ deco: 'desert' }))],
      terraces: ['jp', (country) => drawTerraces(country, hill({ kind: 'terr', n: 6, h: 0 }))],
      lake: ['ru', drawLake],
      'lake with a gate': ['jp', drawLake],
      oasis: ['arab', drawLake],
      'river, road, rails': ['ru', drawLines],
    },
  );
};
