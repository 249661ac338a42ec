/*
 * Turns a list of trees into shapes sorted by colour and paints each colour in one go.
 * drawCountryTrees places and sizes every tree, and the planter of its species adds trunk, crown
 * or twigs to the lists of a shared batch; paintBatch then fills the lists in a fixed order.
 * Between colours that order decides what covers what, and the order of the trees counts only
 * within one list. Palms skip the planters and are drawn singly after the batch.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import type { Point } from '../../../common/canvas.ts';
import { treeColors } from '../../../common/town-colors.ts';
import { countryTreeColors } from '../../kit/country-colors.ts';
import { drawStrokes, fillRounds, fillShapes, type Round, type Shape, type Stroke } from '../../kit/figures/strokes.ts';
import { drawTree } from '../../kit/figures/trees.ts';
import { isoPoint } from '../../kit/projection.ts';
import { type Country, type CountryTree, snowNight, type TreeSpec } from '../country.ts';

// Thousands of trees stand in one picture. Those of a wood are painted together, one fill for each colour.

/** Everything of one colour in a batch of trees, by that colour's name. */
interface Batch {
  snowy: boolean;
  autumn: boolean;
  ground: Round[];
  shadows: Round[];
  trunks: Shape[];
  whiteTrunks: Shape[];
  twigs: Stroke[];
  snowTufts: Round[];
  conifersLit: Shape[];
  conifersShaded: Shape[];
  snowCaps: Shape[];
  birches: Round[];
  birchLights: Round[];
  crowns: Round[];
  redCrowns: Round[];
  lights: Round[];
  blossoms: Round[];
  blossomLights: Round[];
  stems: Stroke[];
  tufts: Round[];
  poplars: Round[];
  cypresses: Round[];
}

/**
 * Every call makes new arrays, because the planters push into them; shared ones would carry trees
 * over from one wood to the next.
 */
const emptyBatch = (snowy: boolean, autumn: boolean): Batch => ({
  snowy,
  autumn,
  ground: [],
  shadows: [],
  trunks: [],
  whiteTrunks: [],
  twigs: [],
  snowTufts: [],
  conifersLit: [],
  conifersShaded: [],
  snowCaps: [],
  birches: [],
  birchLights: [],
  crowns: [],
  redCrowns: [],
  lights: [],
  blossoms: [],
  blossomLights: [],
  stems: [],
  tufts: [],
  poplars: [],
  cypresses: [],
});

const trunk = (x: number, y: number, width: number, height: number): Shape => {
  const [left, right] = [x - width / 2, x + width / 2];
  return [left, y, left, y - height, right, y - height, right, y];
};

/** In sizes of the tree: where its wood branches, where it ends, and how far it reaches to either side. */
type BareCrown = readonly [fork: number, top: number, aside: number];

/** What is left of a crown in winter, with some snow on it. */
function addBareCrown({ twigs, snowTufts }: Batch, { x, y }: Point, s: number, [fork, top, aside]: BareCrown) {
  const height = (top - fork) * s;
  twigs.push([x, y - fork * s, x, y - top * s]);
  for (let i = 0; i < 4; i++) {
    // The four branches start 0.17 of the crown's height apart, on alternate sides, and each is
    // shorter than the last: 1, 0.87, 0.74 and 0.61 of `aside`. The topmost ends at 0.93 of the
    // height, just under the tip of the stem.
    const from = y - fork * s - 0.17 * i * height;
    const dx = (i % 2 === 0 ? 1 : -1) * aside * s * (1 - 0.13 * i);
    const to = from - 0.42 * height;
    twigs.push([x, from, x + 0.7 * dx, from - 0.1 * height, x + dx, to]);
    snowTufts.push([x + 0.75 * dx, to + 0.14 * height, 0.2 * s, 0.13 * s]);
  }
}

/** Puts one tree into the batch. `s` is its size in pixels. */
type Plant = (batch: Batch, place: Point, s: number, seed: number) => void;

const conifer =
  (size: number, width: number): Plant =>
  ({ snowy, conifersLit, conifersShaded, snowCaps }, { x, y }, s) => {
    const height = size * s;
    for (const i of [0, 1]) {
      // Two tiers that overlap. The upper one covers the height from the tip down to 0.55; the
      // lower one starts at 0.34 and ends at 0.34 + 0.66 = 1, on the ground, so a conifer needs no
      // trunk. For a spruce with `s` = 6 the height is 21.6 and the lower tier reaches 4.8 to
      // either side.
      const top = y - height + 0.34 * height * i;
      const base = top + height * (i === 0 ? 0.55 : 0.66);
      const half = s * width * (0.62 + 0.38 * i);
      conifersLit.push([x, top, x - half, base, x, base]);
      conifersShaded.push([x, top, x + half, base, x, base]);
      if (snowy) snowCaps.push([x, top, x - 0.42 * half, top + 0.2 * height, x + 0.38 * half, top + 0.18 * height]);
    }
  };

const birch: Plant = (batch, place, s) => {
  const { x, y } = place;
  batch.whiteTrunks.push(trunk(x, y, 1.4, 2 * s));
  if (batch.snowy) return addBareCrown(batch, place, s, [1.4, 3.2, 0.55]);
  // The crown spans 0.95 to 3.25 sizes above the ground and the trunk ends at 2, so its top is
  // hidden once the crowns are painted over the trunks.
  batch.birches.push([x, y - 2.1 * s, 0.72 * s, 1.15 * s]);
  batch.birchLights.push([x - 0.2 * s, y - 2.4 * s, 0.34 * s, 0.58 * s]);
};

const column =
  (crowns: 'poplars' | 'cypresses', width: number, isEvergreen: boolean): Plant =>
  (batch, place, s) => {
    const { x, y } = place;
    batch.trunks.push(trunk(x, y, 1.4, 0.8 * s));
    // `crowns` names the list and with it the colour. In snow a column that is not evergreen goes
    // to the twigs instead.
    if (batch.snowy && !isEvergreen) addBareCrown(batch, place, s, [0.7, 3.8, 0.4]);
    else batch[crowns].push([x, y - 2.2 * s, width * s, 1.8 * s]);
  };

const bamboo: Plant = ({ stems, tufts }, { x, y }, s, seed) => {
  for (let k = 0; k < 5; k++) {
    const aside = (k - 2) * 0.22 * s;
    // The height comes from the seed and the stem's number, so the five stems differ, yet a redraw
    // gives the same clump.
    const top = y - s * (2.6 + 0.8 * seededHash(seed * 100, k));
    stems.push([x + aside, y, x + 1.5 * aside + k - 2, top]);
    tufts.push([x + 1.5 * aside, top, 0.4 * s, 0.24 * s]);
  }
};

/** The blossom tree is the only one that keeps its crown in the snow. */
const broadleaf =
  (isBlossom: boolean): Plant =>
  (batch, place, s, seed) => {
    const { x, y } = place;
    batch.trunks.push(trunk(x, y, 1.6, 1.2 * s));
    if (batch.snowy && !isBlossom) return addBareCrown(batch, place, s, [0.9, 2.6, 0.95]);
    // In autumn a seed above 0.6 turns the crown red. The same seed sets the size, so the red
    // trees are the larger ones at equal scale.
    const leaves = isBlossom ? batch.blossoms : batch.autumn && seed > 0.6 ? batch.redCrowns : batch.crowns;
    leaves.push([x, y - 1.6 * s, s], [x + 0.35 * s, y - 1.15 * s, 0.6 * s]);
    (isBlossom ? batch.blossomLights : batch.lights).push([x - 0.3 * s, y - 1.95 * s, 0.5 * s]);
  };

/** Palms are those of the city, drawn one by one and with shadows of their own. */
const plants: Record<Exclude<CountryTree, 'palm' | 'jungle'>, Plant> = {
  spruce: conifer(3.6, 0.8),
  cedar: conifer(3, 1.05),
  birch,
  poplar: column('poplars', 0.48, false),
  cypress: column('cypresses', 0.36, true),
  bamboo,
  sakura: broadleaf(true),
  oak: broadleaf(false),
};

/**
 * Paints from the ground up: floors, shadows, trunks and twigs, then crowns with their lights, and
 * the snow on the conifers at the very end. A light moved before its crown would vanish under it.
 */
function paintBatch({ scene }: Country, batch: Batch, groundColor: string) {
  const { ctx, dark } = scene;
  const { snowy, autumn } = batch;
  const dimmed = (color: string) => (dark ? shadeColor(color, 0.55) : color);
  const rounds = (list: readonly Round[], color: string) => {
    // Many lists stay empty, such as the crowns of species that this wood lacks, and are skipped
    // without touching the canvas.
    if (list.length > 0) fillRounds(ctx, list, color);
  };
  const shapes = (list: readonly Shape[], color: string) => {
    if (list.length > 0) fillShapes(ctx, list, color);
  };
  const strokes = (list: readonly Stroke[], color: string, width: number) => {
    if (list.length > 0) drawStrokes(ctx, list, color, width);
  };
  // For leaves that turn in autumn; blossoms, bamboo and cypresses go straight to `rounds` and
  // keep their colour.
  const leaves = (list: readonly Round[], green: string, turned: string) =>
    rounds(list, dimmed(autumn ? turned : green));

  const colors = countryTreeColors;
  rounds(batch.ground, groundColor);
  rounds(batch.shadows, colors.shadow);
  shapes(batch.trunks, dimmed('#6b5444'));
  shapes(batch.whiteTrunks, dimmed('#f1efe8'));
  strokes(batch.twigs, scene.byNight(treeColors.bareTwig), 0.8);
  rounds(batch.snowTufts, scene.byNight(treeColors.snow));
  shapes(batch.conifersLit, dimmed(autumn ? colors.coniferAutumn : colors.coniferLit));
  shapes(batch.conifersShaded, dimmed(colors.coniferShaded));
  leaves(batch.birches, colors.birch, colors.birchAutumn);
  leaves(batch.birchLights, colors.birchLight, treeColors.birchAutumnLight[0]);
  leaves(batch.crowns, colors.broadleaf, colors.broadleafAutumn);
  rounds(batch.redCrowns, dimmed('#c0562a'));
  leaves(batch.lights, colors.broadleafLight, '#e6b03a');
  rounds(batch.blossoms, dimmed(snowy ? colors.blossomSnow : '#ec9fb6'));
  rounds(batch.blossomLights, dimmed(snowy ? '#ffffff' : colors.blossomLight));
  strokes(batch.stems, dimmed('#7aa84a'), 1);
  rounds(batch.tufts, dimmed('#9fcd68'));
  leaves(batch.poplars, colors.poplar, colors.poplarAutumn);
  rounds(batch.cypresses, dimmed('#2c5636'));
  shapes(batch.snowCaps, scene.byNight(treeColors.snow));
}

/** Trees from back to front. Woods give the colour of their floor, as it is to appear; it lies under every tree. */
export function drawCountryTrees(country: Country, trees: readonly TreeSpec[], groundColor?: string) {
  const { scene } = country;
  const snowy = scene.snowy();
  const batch = emptyBatch(snowy, scene.season === 'autumn' && !scene.styleRow.warm);
  const palms: TreeSpec[] = [];
  for (const tree of trees) {
    const [x, y, scale, seed, species] = tree;
    const place = isoPoint(scene, x, y);
    // Pixels: a seed of 0.5 at scale 0.9 gives 6.5 * 0.9 = 5.85.
    const s = (5 + 3 * seed) * scale;
    // Comes before the test for palms, so that the floor lies under them too.
    if (groundColor) batch.ground.push([place.x, place.y, 1.5 * s, 0.7 * s]);
    if (species === 'palm' || species === 'jungle') {
      // Must happen before the lookup in `plants`, which has no entry for these two species.
      palms.push(tree);
      continue;
    }
    batch.shadows.push([place.x, place.y, 0.9 * s, 0.38 * s]);
    plants[species](batch, place, s, seed);
  }
  // Snow overrides the floor colour that was passed in. Without a floor colour the ground list is
  // empty, so the fallback is never painted.
  paintBatch(country, batch, snowy ? snowNight(country, '#d7dee4') : (groundColor ?? ''));
  // drawTree takes the place on the land, not the projected one, and a whole number as seed. Both
  // species are drawn as 'palm'.
  for (const [x, y, scale, seed] of palms) drawTree(scene, x, y, 0.9 * scale, Math.floor(1000 * seed), 'palm');
}
