/*
 * Paints the quiet green blocks of a city and lends its still water and lily pads to other
 * painters. Each painter fills the cell first, lays paths, beds or water over it in order, and
 * then queues trees, benches and lamps, which are painted later by depth. Positions are shares of
 * the block from 0 to 1, and the seed of the block settles the variations, so a park looks the
 * same on every paint.
 */
import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { accentColors, townColors } from '../../common/town-colors.ts';
import { at, type Block, type BlockPainter, type Painters, type Place } from '../kit/blocks.ts';
import { pushItem } from '../kit/draw-list.ts';
import { pushWalker } from '../kit/figures/people.ts';
import { flowerDots, pushBench, pushBush, pushHedge, pushLamp } from '../kit/figures/street-furniture.ts';
import { pushTree, trees } from '../kit/figures/trees.ts';
import { nightShade, sandColor, waterColor } from '../kit/palette.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { fillCell, fillEllipse, fillGround, groundEllipse } from '../kit/shapes.ts';
import { canopy } from '../kit/structures/motifs.ts';
import { drawRoof } from '../kit/structures/roofs.ts';

/** Trees and bushes, close together. */
const grove: BlockPainter = (scene, { x, y, seed }) => {
  fillCell(scene, x, y, scene.palette.grass2);
  const share = (salt: number) => seededHash(seed, salt);
  for (let i = 0; i < 14; i++) {
    // Trunks keep 0.08 away from the edges of the block, so that none stands on the street.
    const [a, b] = at(0.08 + 0.84 * share(i), 0.08 + 0.84 * share(i + 30));
    pushTree(scene, x + a, y + b, 0.8 + 0.45 * share(i + 60), seed + i);
  }
  for (let j = 0; j < 5; j++) pushBush(scene, x + 0.1 + 0.8 * share(j + 90), y + 0.1 + 0.8 * share(j + 95), 0.8);
};

/** One path or two, and a round bed where they meet. */
const alley: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  const { grass, grass2, walk } = scene.palette;
  fillCell(scene, x, y, grass);
  // Gives 0, 1 or 2: with 0 both paths are laid, with 1 just the first, with 2 just the second. At
  // least one is always there.
  const paths = Math.floor(3 * seededHash(seed, 75));
  if (paths !== 2) fillGround(scene, rect(0, 0.45, 1, 0.55), walk);
  if (paths !== 1) fillGround(scene, rect(0.45, 0, 0.55, 1), walk);
  groundEllipse(scene, x + 0.5, y + 0.5, 0.17, 0.17, walk);
  // Smaller than the paved circle beneath, so a ring 0.06 wide is left to walk around the bed.
  groundEllipse(scene, x + 0.5, y + 0.5, 0.11, 0.11, grass2);
  flowerDots(scene, rect(0.42, 0.42, 0.58, 0.58), seed, 10);

  pushBench(scene, x + 0.25, y + 0.4);
  pushBench(scene, x + 0.75, y + 0.6);
  pushBench(scene, x + 0.4, y + 0.78, 'y');
  // Beside the nearest tree, not behind its leaves.
  pushLamp(scene, x + 0.56, y + 0.32);
  pushLamp(scene, x + 0.4, y + 0.75);
  const places = [at(0.15, 0.15), at(0.32, 0.2), at(0.8, 0.18), at(0.2, 0.8), at(0.82, 0.82), at(0.75, 0.35)];
  trees(scene, block, places, 0.9, (a) => seed + 50 * a);
  pushWalker(scene, x + 0.27, y + 0.43, cycle(accentColors, seed), 1);
};

/** Lighter in the middle. In the snow it is frozen. */
export function stillWater(scene: CityMapScene, x: number, y: number, rx: number, ry: number) {
  const surface = scene.snowy() ? scene.byNight(townColors.ice) : waterColor(scene);
  groundEllipse(scene, x, y, rx, ry, surface);
  // Derived from the surface colour, so the lighter middle suits ice and night as well.
  groundEllipse(scene, x, y, 0.62 * rx, 0.62 * ry, shadeColor(surface, 1.08));
}

/** Round leaves on the water; none on ice. */
export function lilyPads(scene: CityMapScene, { point }: Block, places: readonly Place[]) {
  if (scene.snowy()) return;
  const leaf = scene.byNight(townColors.lilyPad);
  for (const [a, b] of places) {
    const { x, y } = point(a, b);
    fillEllipse(scene, { x, y }, 3, 1.5, leaf);
    // Where several lie close together, each is still a leaf of its own.
    if (scene.zoomDetail) fillEllipse(scene, { x: x - 0.5, y: y - 0.3 }, 1.8, 0.7, shadeColor(leaf, 1.18));
  }
}

/** An oval of water with a sandy shore; every second pond has a jetty. */
const pond: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  const share = (salt: number) => seededHash(seed, salt);
  // The ranges keep the pond inside its block: at the extremes the sand reaches from 0.42 - 0.34 -
  // 0.04 = 0.04 to 0.58 + 0.34 + 0.04 = 0.96 across.
  const [cx, cy] = at(0.42 + 0.16 * share(70), 0.4 + 0.16 * share(71));
  const [rx, ry] = at(0.22 + 0.12 * share(72), 0.18 + 0.12 * share(73));
  fillCell(scene, x, y, scene.palette.grass);
  groundEllipse(scene, x + cx, y + cy, rx + 0.04, ry + 0.04, sandColor(scene));
  stillWater(scene, x + cx, y + cy, rx, ry);
  if (share(74) < 0.5) {
    // Starts 0.05 beyond the water, just past the strip of sand, and ends shortly before the
    // middle of the pond.
    const jetty = rect(cx - rx - 0.05, cy - 0.02, cx - 0.05, cy + 0.03);
    fillGround(scene, jetty, nightShade(scene, '#9a7448'), 1);
  }
  const lilies = [0, 1, 2, 3].map((i) => at(0.35 + 0.3 * share(i), 0.38 + 0.2 * share(i + 5)));
  lilyPads(scene, block, lilies);

  pushBench(scene, x + 0.5, y + 0.88);
  pushLamp(scene, x + 0.75, y + 0.93);
  const places = [at(0.1, 0.1), at(0.9, 0.12), at(0.1, 0.88), at(0.9, 0.9), at(0.5, 0.06)];
  trees(scene, block, places, 0.85, (a, b) => seed + 40 * a + b);
};

/** Four flower beds behind hedges, and a roof to sit under. */
const garden: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  const { roof, roofCol } = scene.styleRow;
  fillCell(scene, x, y, scene.palette.walk);
  // Beds of 0.36 starting at 0.08 and 0.56 leave a cross of pavement 0.12 wide between them.
  for (const [a, b] of [at(0.08, 0.08), at(0.56, 0.08), at(0.08, 0.56), at(0.56, 0.56)]) {
    fillGround(scene, rect(a, b, a + 0.36, b + 0.36), scene.palette.grass);
    // The corner goes into the seed, so the four beds do not repeat the same pattern.
    flowerDots(scene, rect(a + 0.06, b + 0.06, a + 0.3, b + 0.3), seed + 10 * a + 100 * b, 12);
    pushHedge(scene, rect(a, b + 0.32, a + 0.36, b + 0.36), 2.5);
  }
  // The centre of the block has a depth of x + y + 1; the extra 0.05 puts the shelter just after
  // it. Posts and roof share one item, so nothing can be painted between them.
  pushItem(scene, x + y + 1.05, () => {
    const posts = [at(0.42, 0.42), at(0.58, 0.42), at(0.42, 0.58), at(0.58, 0.58)];
    canopy(scene, block, posts, [0, 9], scene.byNight(townColors.post), 1.2);
    // Comes after the posts and rests at 9, the height where they end. Styles other than pagoda
    // get a pitched roof, and a style without a roof colour gets the green one.
    drawRoof(scene, rect(0.4, 0.4, 0.6, 0.6), 9, roof === 'pagoda' ? 'pagoda' : 'pitch', roofCol ?? '#2f8f6a');
  });
};

/** Quiet parks that any city may have. */
export const gardenPainters: Painters<'grove' | 'alley' | 'pond' | 'garden'> = { grove, alley, pond, garden };
