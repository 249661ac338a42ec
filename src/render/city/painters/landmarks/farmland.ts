/*
 * Paints six kinds of farmed city block, placing things by shares of the block from 0 to 1 and by
 * heights in pixels. Soil and low plants are painted at once, while things that stand up go to
 * pushItem with a key that grows towards the viewer, so that nearer ones cover farther ones. The
 * season chooses the crop colours, and the seed varies details such as the sheep and the tractor's
 * start. Regular rows come from planted, and fillDots paints plants that need no sorting.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import { mod } from '../../../../base/numbers.ts';
import type { Pair } from '../../../common/theme.ts';
import { snowyGround, townColors } from '../../../common/town-colors.ts';
import { at, type Block, type BlockPainter, type Place } from '../../kit/blocks.ts';
import { cropColors, plantColors } from '../../kit/country-colors.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { fillRounds } from '../../kit/figures/strokes.ts';
import { crownOf, drawTree } from '../../kit/figures/trees.ts';
import { drawCar } from '../../kit/figures/vehicles.ts';
import { nightShade } from '../../kit/palette.ts';
import { storeyHeight, tileHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import {
  drawLine,
  fillCell,
  fillDisc,
  fillEllipse,
  fillGround,
  fillPoly,
  fillRect,
  isoBox,
  upperHalf,
} from '../../kit/shapes.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';

/** Fields lie white in every winter but a warm one, even where no snow stays in the streets. */
const fieldsAreWhite = ({ season, styleRow }: CityMapScene) => season === 'winter' && !styleRow.warm;

const whiteField: Pair = ['#f6f9fb', snowyGround.grass2[1]];
const whiteFurrows: Pair = ['#e6e9ec', snowyGround.grass[1]];

/** Six strips of field, a farmhouse, two silos, and a tractor that never finishes. */
const farm: BlockPainter = (scene, { x, y, seed, rect, point }) => {
  // The crop entries serve as day colours here, so nightShade must darken them; the white pairs
  // bring their own night colour.
  const strips = fieldsAreWhite(scene)
    ? [scene.byNight(whiteField), scene.byNight(whiteFurrows)]
    : [nightShade(scene, cropColors.wheat[1]), nightShade(scene, cropColors.hay[1])];
  for (let i = 0; i < 6; i++) fillGround(scene, rect(i / 6, 0, (i + 1) / 6, 1), cycle(strips, i));

  const paint = () => {
    if (!scene.reducedMotion) {
      // Starts anew after 20000 on the clock, and the seed keeps farms out of step. Clock 5000 and
      // seed 3 give 0.25 + 0.3 = 0.55, which puts the tractor at x + 0.32.
      const way = mod(scene.mapClock / 20000 + 0.1 * seed, 1);
      drawCar(scene, x + 0.1 + 0.4 * way, y + 0.3, 'x', '#c0392b');
    }
    for (const [a, height] of [at(0.2, 30), at(0.32, 24)]) {
      isoBox(scene, rect(a, 0.7, a + 0.09, 0.79), 0, height, nightShade(scene, '#c9ced3'));
      fillEllipse(scene, point(a + 0.045, 0.745, height), 5, 3, nightShade(scene, townColors.slate), upperHalf);
    }
    const house = rect(0.55, 0.55, 0.85, 0.85);
    isoBox(scene, house, 0, 12, nightShade(scene, townColors.cream));
    drawRoof(scene, house, 12, 'pitch', townColors.tile);
  };
  // Tractor, silos and house share one key, so their order inside paint decides what covers what.
  pushItem(scene, x + y + 1.3, paint, { dyn: true });
};

/** Places in rows, from the far corner. */
const planted = (
  [columns, rows]: readonly [columns: number, rows: number],
  [a, b]: Place,
  [acrossStep, alongStep]: readonly [number, number],
): Place[] =>
  Array.from({ length: columns * rows }, (_, n) =>
    at(a + acrossStep * Math.floor(n / rows), b + alongStep * (n % rows)),
  );

/** Round things on plants, painted as one; moved by some pixels to the right and down. */
function fillDots(
  { ctx }: CityMapScene,
  { point }: Block,
  places: readonly Place[],
  { height, radius, color, move: [dx, dy] = at(0, 0) }: { height: number; radius: number; color: string; move?: Place },
) {
  // The shift is added after projecting, so it counts in screen pixels and not along the map's
  // axes.
  const dots = places.map(([a, b]) => {
    const { x, y } = point(a, b, height);
    return [x + dx, y + dy, radius] as const;
  });
  fillRounds(ctx, dots, color);
}

/** Green rows with white bolls on them, until the spring. */
const cotton: BlockPainter = (scene, block) => {
  const { x, y } = block;
  if (scene.snowy()) return fillCell(scene, x, y, scene.palette.grass);
  fillCell(scene, x, y, scene.byNight([cropColors.cotton[1], '#4a5a33']));
  // Numbers run down one column before the next begins: number 10 is column 1, row 1, at 0.18 and
  // 0.16.
  const plants = planted([8, 9], [0.06, 0.05], [0.12, 0.11]);
  fillDots(scene, block, plants, { height: 2, radius: 2.4, color: scene.byNight(['#5c8a3e', '#2f6b43']) });
  // A winter without snow still shows the bolls.
  if (scene.season === 'spring') return;
  const bolls = scene.byNight([plantColors.bolls, '#a4abb8']);
  // Shifted up by about 1.4 pixels in all, the smaller bolls leave the lower left of the green
  // dots visible.
  fillDots(scene, block, plants, { height: 2, radius: 1.3, color: bolls, move: [0.8, -1.2] });
};

/** Vines on sticks, in straight rows. */
const vineyard: BlockPainter = (scene, block) => {
  // White soil depends on season and style, not on snowy(), and the vines are still painted on it.
  const soil: Pair = fieldsAreWhite(scene) ? snowyGround.walk : [cropColors.vine[1], '#4a4a34'];
  fillCell(scene, block.x, block.y, scene.byNight(soil));
  const green = scene.byNight(['#4e8a3e', '#2f6b43']);
  const leaves = {
    spring: green,
    summer: green,
    autumn: nightShade(scene, plantColors.vinesAutumn),
    winter: nightShade(scene, plantColors.vinesWinter),
  };
  const vines = planted([7, 8], [0.07, 0.06], [0.14, 0.12]);
  fillDots(scene, block, vines, { height: 3, radius: 2.2, color: leaves[scene.season] });
};

/** The next seed that doesn't grow a conifer. */
function fruitTreeSeed(scene: CityMapScene, seed: number): number {
  // A seed that suits comes back unchanged; others move on by 101 at a time. This ends only if the
  // tree style gives another crown for some seed in that series.
  return crownOf(scene, scene.styleRow.tree, seed) === 'conifer' ? fruitTreeSeed(scene, seed + 101) : seed;
}

/** Sixteen small trees; red and yellow fruit in summer and autumn. */
const orchard: BlockPainter = (scene, { x, y, seed, point }) => {
  fillCell(scene, x, y, scene.palette.grass2);
  planted([4, 4], [0.14, 0.14], [0.24, 0.24]).forEach(([a, b], n) => {
    // Undoes the numbering of planted, so the 4 must stay equal to its row count: tree 6 is column
    // 1, row 2.
    const [i, j] = [Math.floor(n / 4), n % 4];
    pushItem(scene, x + y + a + b, () => {
      drawTree(scene, x + a, y + b, 0.6, fruitTreeSeed(scene, seed + 7 * i + j));
      if (scene.season !== 'summer' && scene.season !== 'autumn') return;
      const crown = point(a, b, 9);
      for (let k = 0; k < 3; k++) {
        const fruit = { x: crown.x - 3 + 3 * k, y: crown.y - 2 * (k % 2) };
        // Colours alternate like a chessboard: column 1, row 2 has an odd sum and bears red.
        fillDisc(scene, fruit, 1, (i + j) % 2 === 1 ? '#d0312d' : '#f2c230');
      }
    });
  });
};

/** Four paddocks between dry walls, with sheep, and a thatched barn. */
const pasture: BlockPainter = (scene, { x, y, seed, rect, point }) => {
  const { grass, grass2 } = scene.palette;
  const greens = [grass, shadeColor(grass, 0.94), shadeColor(grass, 1.04), grass2];
  for (const [i, j] of [at(0, 0), at(0, 1), at(1, 0), at(1, 1)]) {
    // The sums i + 2 * j are 0, 2, 1 and 3, so the paddocks get four different entries; the seed
    // only shifts them.
    fillGround(scene, rect(0.5 * i, 0.5 * j, 0.5 * i + 0.5, 0.5 * j + 0.5), cycle(greens, i + 2 * j + seed));
  }
  pushItem(scene, x + y + 0.05, () => {
    const rubble = nightShade(scene, '#a3a097');
    isoBox(scene, rect(0.02, 0.48, 0.98, 0.52), 0, 2.6, rubble, { tk: 1.15 });
    isoBox(scene, rect(0.48, 0.02, 0.52, 0.98), 0, 2.6, rubble, { tk: 1.15 });
  });
  for (let k = 0; k < 9; k++) {
    // The offsets 3 and 13 keep the hash inputs for a and b apart for all nine values of k.
    const [a, b] = at(0.08 + 0.84 * seededHash(seed, k + 3), 0.08 + 0.84 * seededHash(seed, k + 13));
    // Wider than the wall's half of 0.02, to leave room for the body. Sheep that fall here are
    // dropped, so there may be fewer than nine.
    const isOnWall = Math.abs(a - 0.5) < 0.05 || Math.abs(b - 0.5) < 0.05;
    if (isOnWall) continue;
    pushItem(scene, x + y + a + b, () => {
      const foot = point(a, b);
      fillEllipse(scene, { x: foot.x, y: foot.y - 2.2 }, 3.4, 2.2, scene.byNight(['#f4f0e6', '#c9c5bb']));
      fillDisc(scene, { x: foot.x + 3, y: foot.y - 2.8 }, 1.2, '#2b2b2b');
    });
  }
  pushItem(scene, x + y + 0.5, () => {
    const [barn, eaves] = [rect(0.08, 0.08, 0.32, 0.24), 1.2 * storeyHeight];
    isoBox(scene, barn, 0, eaves, nightShade(scene, townColors.wood));
    drawRoof(scene, barn, eaves, 'thatch', '#b89a5a');
  });
};

/**
 * Winter repeats the summer colours, which show only while scene.snowy() is false.
 */
const riceColors: Record<'spring' | 'summer' | 'autumn' | 'winter', Pair> = {
  // Under water.
  spring: [cropColors.rice[0], '#3f6a72'],
  summer: ['#7cc85a', '#3a6a3c'],
  autumn: ['#d6c25a', '#7a6a34'],
  winter: ['#7cc85a', '#3a6a3c'],
};

/** Height of a step in pixels; they fall towards the viewer. */
const stepHeight = (i: number) => (5 - i) * 3.2 + 1.5;

/** Rice on six steps, and three farmers under wide hats. */
const terraces: BlockPainter = (scene, { x, y, seed, rect, point }) => {
  const depth = 0.165;
  for (let i = 0; i < 6; i++) {
    const [b, height] = [depth * i, stepHeight(i)];
    // Steps are painted from the far side, and each nearer box hides the foot of the one behind,
    // down to a visible rise of 3.2 pixels.
    pushItem(scene, x + y + b + 0.05 + 0.01 * i, () => {
      const step = rect(0.02 + 0.04 * seededHash(seed, i), b, 0.98, b + depth);
      // No lid, because the field is laid at the same height right after.
      isoBox(scene, step, 0, height, scene.byNight(['#a07a52', '#5a4634']), { noTop: true });
      fillGround(scene, step, scene.byNight(scene.snowy() ? whiteField : riceColors[scene.season]), height);
      if (scene.season !== 'spring') return;
      const glint = [point(0.1, b + 0.08, height + 0.1), point(0.6, b + 0.08, height + 0.1)] as const;
      drawLine(scene, ...glint, 'rgba(255,255,255,0.5)', 0.8);
    });
  }
  for (let k = 0; k < 3; k++) {
    const [a, b] = at(0.2 + 0.28 * k, 0.4 + 0.16 * k);
    pushItem(scene, x + y + a + b + 0.02, () => {
      // The step follows from b: 0.4 / 0.165 gives step 2 for the first farmer, whose feet are
      // then at 3 * 3.2 + 1.5 = 11.1 pixels.
      const foot = point(a, b, stepHeight(Math.floor(b / depth)));
      fillRect(scene, foot.x - 1.2, foot.y - 5, 2.4, 4, '#3d6fd1');
      const hat = [at(-4, -5), at(0, -9), at(4, -5)].map(([dx, dy]) => ({ x: foot.x + dx, y: foot.y + dy }));
      fillPoly(scene, hat, '#e8d6a0');
    });
  }
  // The key 0.2 falls between those of the highest step, 0.05, and the next, 0.225.
  pushItem(scene, x + y + 0.2, () => {
    // On the highest step: the ground behind it shows at the same place on the screen.
    const behind = stepHeight(0) / tileHeight;
    // Taking the same amount from both coordinates moves the tree straight up the screen, here by
    // 17.5 pixels.
    drawTree(scene, x + 0.85 - behind, y + 0.1 - behind, 1, seed);
  });
};

/** Fields inside a city. */
export const farmlandPainters: Record<
  'farm' | 'cotton' | 'orchard' | 'pasture' | 'terraces' | 'vineyard',
  BlockPainter
> = {
  farm,
  cotton,
  orchard,
  pasture,
  terraces,
  vineyard,
};
