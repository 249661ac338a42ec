/*
 * Paints the trees of the map, each from a place, a scale and a seed. Kind of crown, size, leaves
 * and sway all follow from the seed, so a tree looks the same however often it is painted.
 * `pushTree` puts a tree on the draw list, and `trees` does so for a set of places on a block.
 * When the list paints it, `drawTree` measures the tree, asks `crownOf` for its crown, lays down
 * shadow and trunk, and hands over to the matching painter in `crowns`. Those painters share one
 * `Tree` and work from the foot of the trunk.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { hashPick, seededHash } from '../../../../base/hash.ts';
import type { Rect } from '../../../common/canvas.ts';
import type { CityTree } from '../../../common/city-styles.ts';
import type { Pair } from '../../../common/theme.ts';
import { townColors, treeColors } from '../../../common/town-colors.ts';
import type { Block, Place } from '../blocks.ts';
import { pushItem } from '../draw-list.ts';
import { isoPoint } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { drawAround, drawStrokes, fillBlock, fillRounds, fillShapes, type Stroke } from './strokes.ts';

type Crown = 'palm' | 'column' | 'pine' | 'conifer' | 'bare' | 'birch' | 'round';

/** What a crown is drawn from. The foot of the trunk is the origin; all sizes are pixels of the map. */
interface Tree {
  species: CityTree | undefined;
  seed: number;
  scale: number;
  height: number;
  /** Half of a round crown. */
  width: number;
  /** How far the wind bends the crown to the right. */
  sway: number;
  bark: string;
}

/** Share of conifers among the trees of a region. */
function coniferShare({ styleRow }: CityMapScene, species: CityTree | undefined): number {
  // A region whose own tree is the conifer gets 0.7 even if its row sets a share; elsewhere `??`
  // lets a share of 0 stand.
  if (styleRow.tree === 'conifer') return 0.7;
  return styleRow.conifer ?? (species === 'plane' || species === 'birch' ? 0.12 : 0.25);
}

/**
 * The order of the tests matters. For 'med', a mixture of 0.3 gives a palm, 0.5 a column and 0.8 a
 * pine; under snow the 0.5 falls through to pine as well. The other species draw for a conifer
 * next, and only what is left goes bare in snow or takes leaves.
 */
export function crownOf(scene: CityMapScene, species: CityTree | undefined, seed: number): Crown {
  // `drawTree` hashes with the same 7 to choose a white trunk. Change the number or the 0.6 below
  // in both places, or birch crowns and white trunks drift apart.
  const mixture = seededHash(seed, 7);
  if (species === 'palm' || (species === 'med' && mixture < 0.4)) return 'palm';
  const isColumn = (species === 'med' && mixture < 0.72) || (species === 'plane' && mixture < 0.22);
  if (isColumn && !scene.snowy()) return 'column';
  if (species === 'med') return 'pine';
  if (seededHash(seed, 3) < coniferShare(scene, species)) return 'conifer';
  if (scene.snowy()) return 'bare';
  return species === 'birch' && mixture < 0.6 ? 'birch' : 'round';
}

/** Pixels. Trees in the still picture stand at rest, so that it need not be painted again. */
function swayOf({ reducedMotion, paintingLayer, mapClock, windStrength }: CityMapScene, scale: number, seed: number) {
  if (reducedMotion || paintingLayer) return 0;
  // The two waves together stay within ±0.85, so at scale 1 and wind strength 1 a crown moves at
  // most 0.85 × 2.2 = 1.87 pixels. The seed shifts the phase, which keeps neighbours from swaying
  // in step.
  const bend = 0.6 * Math.sin(mapClock / 650 + 1.7 * seed) + 0.25 * Math.sin(mapClock / 230 + seed);
  return bend * 2.2 * scale * windStrength;
}

const blossom: Pair = ['#e89bb0', '#8a5a6a'];
export const autumnLeaves = ['#d9822b', '#e6b03a', '#c0562a', '#a8a03a'] as const;
/**
 * Birches take this one by its index, so a new order of the list recolours them.
 */
const goldenLeaves = autumnLeaves[1];

const leavesTurn = ({ season, styleRow }: CityMapScene) => season === 'autumn' && !styleRow.warm;
/**
 * The autumn leaves are single day colours, not pairs for `byNight`, and so have to be darkened
 * here.
 */
const dimmed = ({ dark }: CityMapScene, leaves: string) => (dark ? shadeColor(leaves, 0.6) : leaves);

/** Colours of a round crown: its body, and where the light falls on it. */
function leavesOf(scene: CityMapScene, { species, seed }: Tree): { body: string; light: string } {
  const { byNight, styleRow } = scene;
  // Tested before the season, so blossom wins over autumn leaves. About 0.3 of the round crowns in
  // such a region stay ordinary.
  if (styleRow.tree === 'sakura' && seededHash(seed, 5) < 0.7) {
    return { body: byNight(blossom), light: byNight(treeColors.blossomLight) };
  }
  if (leavesTurn(scene)) {
    const body = dimmed(scene, hashPick(autumnLeaves, seed, 6));
    // Mixed from the body after dimming, so it needs no night step of its own.
    return { body, light: shadeColor(body, 1.15) };
  }
  if (species === 'plane') return { body: byNight(treeColors.plane), light: byNight(treeColors.planeLight) };
  return { body: byNight(treeColors.round), light: byNight(treeColors.roundLight) };
}

/** An egg of leaves, in shade along its lower right. */
function fillEgg(ctx: CanvasRenderingContext2D, x: number, y: number, rx: number, ry: number, color: string) {
  // The full egg in shade comes first, then a smaller one up and to the left. With `rx` 10 the lit
  // egg spans −9.8 to 7.6, which leaves 2.4 pixels of shade on the right and 0.2 on the left.
  fillRounds(ctx, [[x, y, rx, ry]], shadeColor(color, 0.84));
  fillRounds(ctx, [[x - 0.11 * rx, y - 0.1 * ry, 0.87 * rx, 0.87 * ry]], color);
}

type CrownPainter = (scene: CityMapScene, ctx: CanvasRenderingContext2D, tree: Tree) => void;

const crowns: Record<Crown, CrownPainter> = {
  column(scene, ctx, { species, height, width, sway }) {
    const { byNight } = scene;
    let [body, light] = [byNight(treeColors.column), byNight(treeColors.columnLight)];
    // The 'med' column is tested first and so keeps its green in autumn; only the other columns
    // turn.
    if (species === 'med') [body, light] = [byNight(treeColors.cypress), byNight(treeColors.cypressLight)];
    else if (leavesTurn(scene)) {
      body = byNight(treeColors.columnAutumn);
      light = shadeColor(body, 1.15);
    }
    // The egg spans 0.38 to 1.62 of the height, so it hides the top of the trunk at 0.55.
    // `drawTree` allows 1.63 for this crown.
    fillEgg(ctx, 0.6 * sway, -height, 0.5 * width, 0.62 * height, body);
    fillRounds(ctx, [[0.6 * sway - 0.15 * width, -1.05 * height, 0.18 * width, 0.45 * height]], light);
  },

  pine({ byNight }, ctx, { height, width, sway }) {
    fillEgg(ctx, sway, -0.62 * height, 1.1 * width, 0.75 * width, byNight(treeColors.pine));
    const light = byNight(treeColors.pineLight);
    fillRounds(ctx, [[sway - 0.3 * width, -0.7 * height, 0.55 * width, 0.4 * width]], light);
  },

  palm({ byNight }, ctx, { height, width, scale, sway }) {
    // The head of the palm, where the trunk ends and all fronds begin. It leans 3 pixels to the
    // right at scale 1 even without wind.
    const [x, y] = [1.4 * sway + 3 * scale, -1.1 * height];
    drawStrokes(ctx, [[0, 0, 1, -0.6 * height, x, y]], byNight(treeColors.palmTrunk), 2 * scale);
    const fillFronds = (places: readonly number[], color: string) => {
      ctx.beginPath();
      for (const k of places) {
        // Six directions around the head, 60 degrees apart; y grows downwards, so 1 and 2 point to
        // the viewer and 4 and 5 away. Frond 1 sinks by 0.87 of the width, frond 4 only by 0.22,
        // as `down` never turns negative.
        const angle = (k / 6) * 2 * Math.PI + 0.05 * sway;
        const across = Math.cos(angle) * width;
        // Those behind the trunk hang less.
        const down = Math.max(Math.sin(angle), -0.25 * Math.sin(angle)) * width;
        // Widest in the middle of its bend, pointed at both ends.
        ctx.moveTo(x, y);
        ctx.quadraticCurveTo(x + across, y - 6.2 * scale, x + 1.6 * across, y + 0.8 * down + 2);
        ctx.quadraticCurveTo(x + 0.6 * across, y - 0.6 * scale, x, y);
      }
      ctx.fillStyle = color;
      ctx.fill();
    };
    const leaves = byNight(treeColors.palm);
    // The two sideways fronds come last, so that they lie bright over the four in shade.
    fillFronds([1, 2, 4, 5], shadeColor(leaves, 0.84));
    fillFronds([0, 3], leaves);
  },

  conifer(scene, ctx, { height, width, scale, sway }) {
    const { byNight } = scene;
    // The top bends most.
    const tiers = [0, 1, 2].map((k) => ({
      x: sway * (1 - 0.3 * k),
      top: -1.25 * height + 0.27 * height * k,
      half: width * (0.5 + 0.17 * k),
    }));
    const fillSide = (side: 1 | -1, color: string) => {
      ctx.beginPath();
      for (const { x, top, half } of tiers) {
        // Each tier is 0.46 of the height tall but starts only 0.27 below the one above, so
        // neighbours overlap by 0.19 and no gap opens between them.
        const base = top + 0.46 * height;
        ctx.moveTo(x, top);
        // Only the tips follow the wind; the hems are measured from the trunk at 0. Both sides
        // share the line from tip to hem centre, so the halves meet however far the tip bends.
        ctx.lineTo(side * half, base);
        ctx.quadraticCurveTo(side * 0.4 * half, base - 1.2 * scale, 0, base + 0.6 * scale);
        ctx.closePath();
      }
      ctx.fillStyle = color;
      ctx.fill();
    };
    fillSide(-1, byNight(treeColors.coniferShaded));
    fillSide(1, byNight(treeColors.coniferLit));
    if (!scene.snowy()) return;
    // A cap ends about 0.17 of the height below its tip, where the tier is some 0.37 of `half`
    // wide on each side. At 0.45 and 0.4 the snow juts out a little past the slope.
    const caps = tiers.map(({ x, top, half }) => {
      return [x, top, x - 0.45 * half, top + 0.17 * height, x + 0.4 * half, top + 0.16 * height];
    });
    fillShapes(ctx, caps, byNight(treeColors.snow));
  },

  bare({ byNight, zoomDetail }, ctx, { height, width, scale, sway }) {
    // −0.55 of the height is the top of the trunk that `drawTree` has painted; the branches have
    // to start there.
    const [x, y] = [0.5 * sway, -0.55 * height];
    // Five branches fan out from −0.9 to 0.9 radians. The outermost ends 0.86 of the width aside
    // and 0.75 above the fork.
    const branches = [-2, -1, 0, 1, 2].map((k) => {
      const lean = 0.45 * k;
      return [1.1 * width * Math.sin(lean), -1.2 * width * Math.cos(lean)] as const;
    });
    /** One line for each branch, between two shares of it, moved by some pixels at its end or as a whole. */
    const along = (from: number, to: number, aside = 0, up = 0) =>
      branches.map(([dx, dy]) => [x + from * dx, y + from * dy - up, x + to * dx + aside, y + to * dy - up] as const);
    const wood = byNight(treeColors.bareTwig);
    drawStrokes(ctx, along(0, 1), wood, 1.2);
    if (zoomDetail) {
      // Twigs leave a branch at about half its length and end to the left or right of it; `aside`
      // moves only their far end.
      const twigs = [...along(0.45, 0.75, -0.3 * width), ...along(0.55, 0.85, 0.26 * width)];
      drawStrokes(ctx, twigs, wood, 0.6);
    }
    // Snow lies on the upper side of the wood, and in the forks.
    const snow = byNight(treeColors.snow);
    drawStrokes(ctx, along(0.42, 0.95, 0, 0.7), snow, 0.7);
    const tufts = [0, 1, 2].map((k) => {
      return [x + (k - 1) * 0.55 * width, y - width * (0.7 + 0.35 * (k % 2)), 1.6 * scale, 1.15 * scale] as const;
    });
    fillRounds(ctx, tufts, snow);
  },

  birch(scene, ctx, { height, width, sway }) {
    const { byNight } = scene;
    const golden = leavesTurn(scene);
    // The golden body is a day colour and goes through `dimmed`, while the birch colours in
    // `treeColors` go through `byNight`.
    const body = golden ? dimmed(scene, goldenLeaves) : byNight(treeColors.birch);
    fillEgg(ctx, sway, -0.78 * height, 0.7 * width, 1.15 * width, body);
    const light = byNight(golden ? treeColors.birchAutumnLight : treeColors.birchLight);
    // The light moves 1.3 times as far as the egg, so it slides a little over the leaves in the
    // wind.
    fillRounds(ctx, [[1.3 * sway - 0.2 * width, -0.85 * height, 0.35 * width, 0.6 * width]], light);
  },

  round(scene, ctx, tree) {
    const { height, width, sway, species, bark } = tree;
    const { body, light } = leavesOf(scene, tree);
    const r = width * (species === 'plane' ? 1.35 : 1);
    const [x, y] = [sway, -0.7 * height];
    // The branches start inside the trunk, below its top at 0.55 of the height, and come before
    // the leaves, which cover most of them.
    if (scene.zoomDetail) {
      const branches: Stroke[] = [
        [0, -0.42 * height, x - 0.45 * r, y + 0.05 * r],
        [0, -0.5 * height, x + 0.4 * r, y - 0.05 * r],
      ];
      drawStrokes(ctx, branches, bark, 1.1);
    }
    const shade = [
      [x, y + 0.12 * r, 0.98 * r, 0.86 * r],
      [x - 0.52 * r, y + 0.3 * r, 0.5 * r],
      [x + 0.52 * r, y + 0.26 * r, 0.56 * r],
    ] as const;
    // Shade, leaves and highlights are laid over each other in this order, each group smaller and
    // further up to the left, so the shade stays visible below and on the right.
    fillRounds(ctx, shade, shadeColor(body, 0.84));
    const leaves = [
      [x - 0.22 * r, y - 0.18 * r, 0.66 * r],
      [x + 0.36 * r, y, 0.52 * r],
      [x - 0.3 * r, y + 0.42 * r, 0.4 * r],
    ] as const;
    fillRounds(ctx, leaves, body);
    const highlights = [
      [x - 0.36 * r, y - 0.42 * r, 0.36 * r],
      [x + 0.24 * r, y - 0.2 * r, 0.21 * r],
    ] as const;
    fillRounds(ctx, scene.zoomDetail ? [...highlights, [x - 0.62 * r, y + 0.12 * r, 0.15 * r]] : highlights, light);
  },
};

/**
 * 14 to 22 pixels at scale 1, and 6 to 9 for the width below. `pushTree` and `drawTree` both
 * measure with these, so the crown box fits the painted tree.
 */
const heightOf = (scale: number, seed: number) => (14 + 8 * seededHash(seed, 1)) * scale;
const widthOf = (scale: number, seed: number) => (6 + 3 * seededHash(seed, 2)) * scale;

/** One tree on the ground; the region chooses the species where none is given. */
export function drawTree(
  scene: CityMapScene,
  x: number,
  y: number,
  scale = 1,
  seed = 0,
  species: CityTree | undefined = scene.styleRow.tree,
) {
  const { byNight } = scene;
  const [height, width] = [heightOf(scale, seed), widthOf(scale, seed)];
  const crown = crownOf(scene, species, seed);
  const isWhite = species === 'birch' && crown !== 'conifer' && seededHash(seed, 7) < 0.6;
  const isPale = species === 'plane' && crown !== 'conifer';
  const bark = byNight(isWhite ? treeColors.birchTrunk : isPale ? treeColors.paleTrunk : treeColors.trunk);
  const tree: Tree = { species, seed, scale, height, width, sway: swayOf(scene, scale, seed), bark };

  // Wide enough for the strongest wind; palms lean to the right as well.
  const aside = 1.6 * width + (crown === 'palm' ? 6.5 : 2.5) * scale;
  // The box must hold the tallest crown. A birch 14 high and 9 wide reaches 0.78 × 14 + 1.15 × 9 =
  // 21.3 pixels at scale 1; this allows 21.4.
  const top = (crown === 'column' ? 1.63 : 1.3) * height + 3.2 * scale;
  drawAround(scene, isoPoint(scene, x, y), [-aside, -top, aside, 0.4 * width], (ctx) => {
    fillRounds(ctx, [[0, 0, 0.9 * width, 0.4 * width]], byNight(townColors.shadow));
    // The palm strokes its own bent trunk up to its head.
    if (crown !== 'palm') fillBlock(ctx, -scale, -0.55 * height, 2 * scale, 0.55 * height, bark);
    if (isWhite) {
      // Dark marks at 14, 28 and 42 percent of the height, all below the trunk's top at 55.
      for (const k of [1, 2, 3]) fillBlock(ctx, -scale, -0.14 * height * k, 1.4 * scale, 0.8, '#2b2b2b');
    }
    crowns[crown](scene, ctx, tree);
  });
}

export function pushTree(scene: CityMapScene, x: number, y: number, scale: number, seed: number) {
  const foot = isoPoint(scene, x, y);
  const [height, width] = [heightOf(scale, seed), widthOf(scale, seed)];
  const crown: Rect = [foot.x - width, foot.y - 1.25 * height, foot.x + width, foot.y - 0.3 * height];
  // The sum `x + y` grows towards the viewer and serves as depth. Species and season are read only
  // when the item is painted.
  pushItem(scene, x + y, () => drawTree(scene, x, y, scale, seed), { crown });
}

/** Trees of one size at places of a block. */
export function trees(
  scene: CityMapScene,
  block: Block,
  places: readonly Place[],
  scale: number,
  seedOf: (a: number, b: number, i: number) => number,
) {
  places.forEach(([a, b], i) => {
    pushTree(scene, block.x + a, block.y + b, scale, seedOf(a, b, i));
  });
}
