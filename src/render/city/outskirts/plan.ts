/*
 * Turns a country and a view into a list of small painting steps, to be run strictly in order.
 * Whatever lies too far off the canvas is sorted out while the list is built; the painting itself
 * waits inside the steps. Flat ground comes first, because later steps paint over earlier ones,
 * and standing things follow by depth, which is the sum of their ground coordinates with small
 * shifts. With the countryside switched off, the same scheme yields islets and their trees.
 */
import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { weightedPick } from '../../../base/random.ts';
import type { Rect } from '../../common/canvas.ts';
import { snowyLand } from '../kit/country-colors.ts';
import { type DrawItem, inDepthOrder } from '../kit/draw-list.ts';
import { drawTree } from '../kit/figures/trees.ts';
import { backdropColor, sandColor, waterColor } from '../kit/palette.ts';
import { isInView, isoPoint } from '../kit/projection.ts';
import type { ViewTransform } from '../kit/scene.ts';
import { fillGround, groundEllipse } from '../kit/shapes.ts';
import {
  type Country,
  type CountryTree,
  groundColor,
  type Islet,
  seasonIndex,
  type TreeSpec,
  type VillageHouse,
  type WoodCell,
  woodFloorColour,
} from './country.ts';
import { cellSize } from './fields.ts';
import { isFree } from './free-ground.ts';
import { drawBackdrop, drawHorizonLayer } from './horizon/painter.ts';
import { drawCropField } from './painters/crops.ts';
import { drawDesertPlot } from './painters/deserts.ts';
import { drawHill, drawTerraces } from './painters/hills.ts';
import { addTunnels, drawBrook } from './painters/mountain-gates.ts';
import { drawGroundLines, drawPylon } from './painters/roads.ts';
import { drawCountryTrees } from './painters/trees.ts';
import { drawFarmstead, drawGrazer, drawHayBale, drawHouseYard, drawVillageHouse } from './painters/villages.ts';
import { addLakeExtras, drawCountryLake } from './painters/water.ts';
import { farEdge } from './reach.ts';

/** One small piece of painting: the map may go on with the next one in another frame. */
type Step = () => void;

/** Whether a place, or `margin` map pixels around it, lies on the canvas. */
type IsSeen = (x: number, y: number, margin: number) => boolean;

/**
 * The view is fixed inside the returned test, so a plan holds for that one view and has to be
 * built again after a move or zoom.
 */
function sightOf({ scene }: Country, view: ViewTransform): IsSeen {
  const { canvas } = scene.ctx;
  return (x, y, margin) => isInView(canvas, view, isoPoint(scene, x, y), margin);
}

/** The same, but not where the mountains are: trees and pylons would float before their slopes. */
function landSightOf({ scene: { cityBounds } }: Country, seen: IsSeen): IsSeen {
  // Only the two far sides are cut off, at the depth where the mountains begin; towards the viewer
  // the land stays open.
  const [left, top] = [cityBounds.minX - farEdge, cityBounds.minY - farEdge];
  return (x, y, margin) => x > left && y > top && seen(x, y, margin);
}

const inBatches = <T>(list: readonly T[], size: number, paint: (entry: T) => void): Step[] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, i) => {
    // Twelve entries in batches of five give steps of 5, 5 and 2; an empty list gives no step at
    // all.
    const batch = list.slice(i * size, (i + 1) * size);
    return () => batch.forEach(paint);
  });

const four = [0, 1, 2, 3];

/** The trees of a wood, from back to front: mostly of its main species. */
function treesOf(country: Country, { x0, y0, s, taiga, sp }: WoodCell): TreeSpec[] {
  const { woodMix } = country;
  // A roll depends on the seed of the wood and the salt alone, so the wood grows the same trees
  // each time it is painted.
  const chance = (salt: number) => seededHash(s, salt);
  const speciesOf = (t: number): CountryTree => {
    // A taiga wood in a country whose mix has no spruce falls through to the ordinary choice
    // below.
    if (taiga && woodMix.spruce) return chance(t + 70) < 0.88 ? 'spruce' : 'birch';
    return chance(t + 70) < 0.75 ? sp : weightedPick(woodMix, chance(t + 90));
  };
  const trees: TreeSpec[] = [];
  for (let t = 0; t < (taiga ? 16 : 13); t++) {
    const [x, y] = [x0 + cellSize * chance(t), y0 + cellSize * chance(t + 30)];
    // A place that is not free is skipped without a second try, so a wood gets thinner beside such
    // ground and may even end up empty.
    if (!isFree(country, x, y, 0.12)) continue;
    trees.push([x, y, (taiga ? 1 : 0.85) + 0.3 * chance(t + 50), chance(t + 60), speciesOf(t)]);
  }
  // The wood is queued as a single item, so the depth order of the whole plan cannot sort its
  // trees; that has to happen here.
  return trees.sort((a, b) => a[0] + a[1] - (b[0] + b[1]));
}

/** Behind most houses of a village. */
function yardTree({ style, woodMix }: Country, { x, y, s }: VillageHouse): TreeSpec {
  // The later lines overrule the earlier ones: a desert gets a palm whatever the mix or the style
  // of its village says.
  let species: CountryTree = weightedPick(woodMix, seededHash(s, 8));
  if (style.vill === 'izba') species = 'birch';
  if (style.desert) species = 'palm';
  return [x + 0.22, y + 0.22, 0.7, seededHash(s, 9), species];
}

/** What stands in the country, in the order in which things of equal depth are painted. */
function standingThings(country: Country, seen: IsSeen): DrawItem[] {
  const { scene, style, pylons } = country;
  const seenOnLand = landSightOf(country, seen);
  const items: DrawItem[] = [];
  const add = (d: number, f: Step) => items.push({ d, f });
  const addTrees = (d: number, trees: TreeSpec[]) => add(d, () => drawCountryTrees(country, trees));

  for (const hill of country.hills) {
    if (!seen(hill.x, hill.y, 170)) continue;
    const draw = hill.kind === 'terr' ? drawTerraces : drawHill;
    // The shift moves a hill forward by part of its radius: with a radius of 2 and a sum of 10 it
    // is painted at 10.6, after things at its centre.
    add(hill.x + hill.y + 0.3 * hill.r, () => draw(country, hill));
  }
  for (const wood of country.woods) {
    const { x0, y0 } = wood;
    if (!seen(x0 + cellSize / 2, y0 + cellSize / 2, 110)) continue;
    // The depth is that of the middle of the cell, since half a cell is added on each axis. The
    // trees are worked out inside the step, so a wood costs nothing until it is painted.
    add(x0 + y0 + cellSize, () => drawCountryTrees(country, treesOf(country, wood), woodFloorColour(country)));
  }
  for (const { pts, d } of country.belts) {
    // One point in sight is enough to keep the whole belt, which is painted at a single depth of
    // its own.
    if (pts.some(([x, y]) => seen(x, y, 40))) addTrees(d, pts);
  }
  for (const tree of country.loneTrees) {
    if (seenOnLand(tree[0], tree[1], 40)) addTrees(tree[0] + tree[1], [tree]);
  }

  const houses = country.villages.flat().filter(({ x, y }) => seen(x, y, 40));
  for (const { x, y, s, ax } of houses) {
    const along = ax === 'x' ? 'y' : 'x';
    add(x + y - 0.1, () => drawVillageHouse(country, x, y - 0.08, s + scene.citySeed, along, style.vill));
  }
  for (const house of houses) {
    // About six houses in ten get a tree, and the roll hangs on the house, so it stays the same
    // from view to view.
    if (seededHash(house.s, 7) >= 0.6) continue;
    const tree = yardTree(country, house);
    addTrees(tree[0] + tree[1], [tree]);
  }
  for (const farmstead of country.farmsteads) {
    const { x, y } = farmstead;
    if (seen(x, y, 60)) add(x + y, () => drawFarmstead(country, farmstead));
  }
  pylons.forEach((pylon, i) => {
    const { x, y } = pylon;
    // The index counts all pylons, not just those in sight, so a pylon still gets its predecessor
    // when that one is off the canvas. The first gets undefined.
    if (seenOnLand(x, y, 80)) add(x + y, () => drawPylon(country, pylon, pylons[i - 1]));
  });
  addTunnels(country, seen, items);
  if (!scene.snowy()) addFieldLife(country, seen, add);
  for (const lake of country.lakes) {
    if (seen(lake.x, lake.y, 160)) addLakeExtras(country, lake, items);
  }
  return items;
}

/** Haystacks after the harvest, and animals on the pastures. */
function addFieldLife(country: Country, seen: IsSeen, add: (d: number, f: Step) => void) {
  const season = seasonIndex(country);
  const fields = country.fields.filter(({ cx, cy }) => seen(cx, cy, 60));
  for (const { kind, s, cx, cy } of fields) {
    // Hay fields carry bales from season 1 on, wheat fields in season 2 alone.
    if (!(kind === 'hay' && season >= 1) && !(kind === 'wheat' && season === 2)) continue;
    for (const k of four) {
      // Up to 0.4 from the centre of the field on each axis.
      const [x, y] = [cx + 0.8 * (seededHash(s, k + 80) - 0.5), cy + 0.8 * (seededHash(s, k + 90) - 0.5)];
      add(x + y, () => drawHayBale(country, x, y));
    }
  }
  for (const { kind, s, cx, cy } of fields) {
    // Every pasture has animals; of the meadows about half do, by a roll on the seed of the field.
    if (kind !== 'pasture' && !(kind === 'meadow' && seededHash(s, 11) < 0.5)) continue;
    for (const k of [...four, 4]) {
      const [x, y] = [cx + 0.9 * (seededHash(s, k + 100) - 0.5), cy + 0.9 * (seededHash(s, k + 110) - 0.5)];
      add(x + y, () => drawGrazer(country, x, y, kind === 'pasture', k));
    }
  }
}

/** The land itself, from the sky down to the yards. */
function flatSteps(country: Country, [a, , , d, e, f]: ViewTransform, seen: IsSeen): Step[] {
  const { scene } = country;
  const { width, height } = scene.ctx.canvas;
  const water = scene.snowy() ? scene.byNight(snowyLand.ice) : waterColor(scene);
  // Turns the edges of the canvas back into map pixels, with a margin. With a scale of 2, an
  // offset of -100 and a width of 800, x runs from 50 - 300 = -250 to 450 + 300 = 750. The two
  // skew terms are left out, so the view may only scale and shift.
  const window: Rect = [-e / a - 300, -f / d - 100, (width - e) / a + 300, (height - f) / d + 100];
  const fields = country.fields.filter(({ cx, cy }) => seen(cx, cy, 140));
  const deserts = country.deserts.filter(({ x, y }) => seen(x, y, 90));
  const lakes = country.lakes.filter(({ x, y }) => seen(x, y, 160));
  const houses = country.villages.flat().filter(({ x, y }) => seen(x, y, 40));
  const farmsteads = country.farmsteads.filter(({ x, y }) => seen(x, y, 60));
  const farmyard = groundColor(country, '#cdb88a', '#e1e8ee');
  return [
    () => drawBackdrop(country),
    ...country.horizon.map((layer) => () => drawHorizonLayer(country, layer, window)),
    ...inBatches(fields, 5, (field) => drawCropField(country, field)),
    ...inBatches(deserts, 25, (cell) => drawDesertPlot(country, cell)),
    ...lakes.map((lake) => () => drawCountryLake(country, lake, water)),
    () => {
      // The brook goes first, so that the ground lines cross over it; both come after the fields
      // and lakes they run through.
      if (country.river) drawBrook(country, country.river, water);
      drawGroundLines(country, water);
    },
    ...inBatches(houses, 30, (house) => drawHouseYard(country, house)),
    ...farmsteads.map(
      ({ x, y }) =>
        () =>
          fillGround(scene, [x - 0.7, y - 0.6, x + 0.7, y + 0.6], farmyard),
    ),
  ];
}

function drawIslet({ scene }: Country, { x, y, r }: Islet) {
  // Three ovals, each smaller than the last: shallows, sand, grass. The order leaves a ring of the
  // first two.
  const shallows = shadeColor(backdropColor(scene), scene.dark ? 1.2 : 1.1);
  groundEllipse(scene, x, y, 1.25 * r, 1.1 * r, shallows);
  groundEllipse(scene, x, y, r, 0.85 * r, sandColor(scene));
  groundEllipse(scene, x - 0.1, y - 0.1, 0.7 * r, 0.55 * r, scene.palette.grass);
}

const isletTrees = ({ scene }: Country, { x, y, r, s }: Islet): DrawItem[] =>
  four.map((k) => {
    // At most half a radius away in x and 0.3 in y, so the trunks stay within the oval of sand.
    const [tx, ty] = [x + (seededHash(s, k) - 0.5) * r, y + 0.6 * r * (seededHash(s, k + 5) - 0.5)];
    return { d: tx + ty, f: () => drawTree(scene, tx, ty, 0.9, 9 * s + k, k % 2 === 1 ? 'palm' : undefined) };
  });

/** All that this view shows of the country: what lies flat, then what stands, from back to front. */
export function countryPlan(country: Country, view: ViewTransform): Step[] {
  const seen = sightOf(country, view);
  const islets = country.islets.filter(({ x, y }) => seen(x, y, 200));
  // Both branches give steps of the same kind, so the caller need not know whether it shows land
  // or sea.
  const flat = country.countrysideOn
    ? flatSteps(country, view, seen)
    : islets.map((islet) => () => drawIslet(country, islet));
  const standing = country.countrysideOn
    ? standingThings(country, seen)
    : islets.flatMap((islet) => isletTrees(country, islet));
  // Sorting touches the standing things alone; a flat step among them would paint over what is
  // already there.
  return [...flat, ...inDepthOrder(standing).map(({ f }) => f)];
}
