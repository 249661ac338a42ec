import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { at, type BlockPainter, type Painters } from '../kit/blocks.ts';
import { pushItem } from '../kit/draw-list.ts';
import { pigeonFlock } from '../kit/figures/animals.ts';
import { trees } from '../kit/figures/trees.ts';
import type { SquareKind } from '../kit/kinds.ts';
import { openWater } from '../kit/palette.ts';
import { fillCell, fillDisc, fillEllipse, fillPoly, strokeEllipse } from '../kit/shapes.ts';
import { bayLines, fillCarPark, parkedCars } from './car-parks.ts';

/** A path across a lawn, and trees wherever they grew. */
const park: BlockPainter = (scene, block) => {
  const { x, y, seed, point } = block;
  fillCell(scene, x, y, scene.palette.grass);
  fillPoly(scene, [point(0, 0.45), point(1, 0.55), point(1, 0.63), point(0, 0.53)], scene.palette.dirt);
  const places = Array.from({ length: 7 }, (_, i) =>
    at(0.1 + 0.8 * seededHash(seed, i), 0.1 + 0.8 * seededHash(seed, i + 9)),
  );
  trees(scene, block, places, 1, (_a, _b, i) => seed + i);
};

const basin: Pair = ['#8cc3e0', '#355a74'];
const basinRim: Pair = [townColors.gravel[0], '#6d747a'];
const spray: Pair = ['rgba(240,250,255,0.85)', 'rgba(170,210,235,0.7)'];

const fountain: BlockPainter = (scene, block) => {
  const { x, y, seed, point } = block;
  const { palette, dark, byNight } = scene;
  fillCell(scene, x, y, palette.walk);
  fillCell(scene, x, y, shadeColor(palette.walk, dark ? 1.2 : 0.92), 0.2);
  const middle = point(0.5, 0.5);
  fillEllipse(scene, middle, 18, 9, openWater(scene, basin));
  strokeEllipse(scene, middle, 18, 9, byNight(basinRim), 2);

  const drops = () => {
    const { reducedMotion, mapClock } = scene;
    const time = reducedMotion ? 0 : mapClock / 1000;
    const { x: left, y: top } = point(0.5, 0.5);
    for (let i = 0; i < 10; i++) {
      const way = (0.9 * time + i / 10) % 1;
      const angle = (2 * Math.PI * i) / 10;
      const lift = reducedMotion ? 8 : 18 * way * (1 - way) * 4 * 0.6;
      const drop = { x: left + 10 * way * Math.cos(angle), y: top + 5 * way * Math.sin(angle) - lift };
      fillDisc(scene, drop, 1.2, byNight(spray));
    }
  };
  // Turned off before the first frost bites.
  if (!scene.snowy()) pushItem(scene, x + y + 1, drops, { dyn: true });
  pigeonFlock(scene, x - 0.18, y - 0.5, seed, 5);
  const corners = [at(0.08, 0.08), at(0.92, 0.08), at(0.08, 0.92), at(0.92, 0.92)];
  trees(scene, block, corners, 0.85, (a) => seed + 10 * a);
};

const parkedColors = ['#c0392b', '#f0f0f0', '#3d6fd1', '#e0b24a'];

const carPark: BlockPainter = (scene, block) => {
  fillCarPark(scene, block);
  const lines = [1, 2, 3, 4, 5].map((i) => i / 6);
  bayLines(scene, block, lines, 0.08, 0.3);
  bayLines(scene, block, lines, 0.7, 0.92);
  // Every second place; between two lines, not on one.
  const places = [0, 1, 2, 3, 4, 5].map((i) => at((i % 3) / 3 + 0.25, i < 3 ? 0.19 : 0.81));
  parkedCars(scene, block, places, { chance: 0.6, salt: 0 }, (i) => cycle(parkedColors, i));
};

/** The plain park, the fountain, the car park. */
export const squarePainters: Painters<SquareKind> = { park, square: fountain, fountain, parking: carPark };
