/*
 * Paints squares with a statue, a clock tower or a stage. Each painter lays its flat ground at
 * once, then queues the upright part as a closure under a depth key made from x + y, and hands
 * benches, trees, birds and people to shared helpers. Ground must therefore be painted directly
 * and never from inside a queued item, or it could cover figures already drawn.
 */
import { shadeColor } from '../../../base/colors.ts';
import { hashPick } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Pair } from '../../common/theme.ts';
import { accentColors, townColors } from '../../common/town-colors.ts';
import { at, type Block, type BlockPainter, type Painters } from '../kit/blocks.ts';
import { pushItem } from '../kit/draw-list.ts';
import { pigeonFlock } from '../kit/figures/animals.ts';
import { flowerDots, pushBench } from '../kit/figures/street-furniture.ts';
import { trees } from '../kit/figures/trees.ts';
import type { MonumentKind } from '../kit/kinds.ts';
import { nightShade } from '../kit/palette.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillCell, fillDisc, fillGround, fillPoly, fillRect, groundEllipse, isoBox } from '../kit/shapes.ts';
import { drawDials } from '../kit/structures/dials.ts';
import { canopy } from '../kit/structures/motifs.ts';
import { drawRoof } from '../kit/structures/roofs.ts';
import { visitors } from './visitors.ts';

/**
 * A pair for `byNight`, so the statue's colour does not go through `nightShade` as its pedestal's
 * does.
 */
const bronze: Pair = ['#8a6a44', '#5d7a6e'];

function drawStatue(scene: CityMapScene, { rect, point }: Block) {
  isoBox(scene, rect(0.44, 0.44, 0.56, 0.56), 0, 8, nightShade(scene, '#9a9d9f'));
  // From the top of the pedestal on, sizes are screen pixels. The head is centred 12 up with a
  // radius of 2.4, so it begins at 9.6 and overlaps the body, which is 10 high.
  const { x, y } = point(0.5, 0.5, 8);
  const color = scene.byNight(bronze);
  fillRect(scene, x - 2.2, y - 10, 4.4, 10, color);
  fillDisc(scene, { x, y: y - 12 }, 2.4, color);
  drawLine(scene, { x: x + 2, y: y - 8 }, { x: x + 6, y: y - 15 }, color, 1.6);
}

/** Somebody important points at the sky, among flowers and pigeons. */
const monument: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  const { grass, walk } = scene.palette;
  fillCell(scene, x, y, walk);
  fillCell(scene, x, y, shadeColor(walk, scene.dark ? 1.2 : 0.92), 0.15);
  groundEllipse(scene, x + 0.5, y + 0.5, 0.2, 0.2, grass);
  // The corners of this bed are 0.12 × √2, about 0.17, from the middle, so it stays inside the
  // grass circle of 0.2.
  flowerDots(scene, rect(0.38, 0.38, 0.62, 0.62), seed, 12);

  pushItem(scene, x + y + 1.05, () => drawStatue(scene, block));
  pushBench(scene, x + 0.25, y + 0.5, 'y');
  pushBench(scene, x + 0.75, y + 0.5, 'y');
  pushBench(scene, x + 0.5, y + 0.25);
  pushBench(scene, x + 0.5, y + 0.78);
  pigeonFlock(scene, x, y + 0.08, seed, 6);
  // The first stands aside, or it would grow out of the statue's head.
  const corners = [at(0.36, 0.08), at(0.92, 0.08), at(0.08, 0.92), at(0.92, 0.92)];
  // Seeds alternate between two offsets by the tree's index, and the position is ignored.
  trees(scene, block, corners, 0.85, (_a, _b, i) => seed + (i % 2 === 0 ? 0.8 : 9.2));
};

function drawClockTower(scene: CityMapScene, { rect }: Block) {
  const { roof, roofCol } = scene.styleRow;
  const tower = rect(0.44, 0.44, 0.56, 0.56);
  isoBox(scene, tower, 0, 34, nightShade(scene, townColors.stone));
  drawDials(scene, tower, 28, 3.2, '#f4f1e2');
  // Slightly wider than the tower, for eaves of 0.02. Any roof style other than a dome becomes a
  // pitched roof here.
  drawRoof(scene, rect(0.42, 0.42, 0.58, 0.58), 34, roof === 'dome' ? 'dome' : 'pitch', roofCol);
}

/** A clock tower on chequered paving. It is always three. */
const clock: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  const { walk } = scene.palette;
  fillCell(scene, x, y, walk);
  const dark = shadeColor(walk, scene.dark ? 1.15 : 0.93);
  for (let i = 0; i < 4; i++) {
    // Even columns darken rows 1 and 3, odd ones rows 0 and 2: eight of sixteen tiles between 0.1
    // and 0.9.
    for (let j = 1 - (i % 2); j < 4; j += 2) {
      fillGround(scene, rect(0.1 + 0.2 * i, 0.1 + 0.2 * j, 0.3 + 0.2 * i, 0.3 + 0.2 * j), dark);
    }
  }
  pushItem(scene, x + y + 1.05, () => drawClockTower(scene, block));
  pigeonFlock(scene, x, y - 0.42, seed, 5);
  visitors(scene, block, 5, [0.15, 0.65, 0.85, 0.9], (i) => cycle(accentColors, i + seed));
};

const awnings = ['#d0452f', '#3d6fd1', '#2f8f6a'];

/** An open-air stage, and twelve people who came. */
const stage: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  const { grass, walk } = scene.palette;
  fillCell(scene, x, y, grass);
  fillGround(scene, rect(0.1, 0.1, 0.9, 0.45), shadeColor(walk, scene.dark ? 1.1 : 0.96));
  // The key is 0.5 instead of 1.05 because the stage stands at the back of the block, and the
  // audience in front of it must be drawn later.
  pushItem(scene, x + y + 0.5, () => {
    isoBox(scene, rect(0.2, 0.12, 0.8, 0.36), 0, 4, nightShade(scene, townColors.wood));
    // Posts start on the deck at 4. The rear pair ends at 18 and the front pair at 16, matching
    // the roof's corners, so it slopes towards the audience and overhangs the posts by 0.04.
    canopy(scene, block, [at(0.22, 0.14), at(0.78, 0.14)], [4, 18], '#555555', 1.2);
    canopy(scene, block, [at(0.22, 0.34), at(0.78, 0.34)], [4, 16], '#555555', 1.2);
    const roof = [point(0.18, 0.1, 18), point(0.82, 0.1, 18), point(0.82, 0.38, 16), point(0.18, 0.38, 16)];
    fillPoly(scene, roof, nightShade(scene, hashPick(awnings, seed, 1)));
  });
  visitors(scene, block, 12, [0.15, 0.5, 0.85, 0.9], (i) => cycle(accentColors, i + seed));
};

/** Squares with something to look at. */
export const monumentPainters: Painters<MonumentKind> = { monument, clock, stage };
