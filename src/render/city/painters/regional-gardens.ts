import { hashPick, seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Pair } from '../../common/theme.ts';
import { accentColors, snowyGround, townColors } from '../../common/town-colors.ts';
import { at, type Block, type BlockPainter, type Painters } from '../kit/blocks.ts';
import { pushItem } from '../kit/draw-list.ts';
import { crowd } from '../kit/figures/people.ts';
import { pushTree, trees } from '../kit/figures/trees.ts';
import { edgeFace, footprintEdges } from '../kit/footprints.ts';
import { nightShade, openGround, openWater, sandColor, waterColor } from '../kit/palette.ts';
import type { CityMapScene } from '../kit/scene.ts';
import {
  drawLine,
  fillCell,
  fillEllipse,
  fillGround,
  fillPoly,
  fillRect,
  groundEllipse,
  isoBox,
  strokeEllipse,
} from '../kit/shapes.ts';
import { canopy, parasol } from '../kit/structures/motifs.ts';
import { drawRoof } from '../kit/structures/roofs.ts';
import { lilyPads, stillWater } from './gardens.ts';
import { visitors } from './visitors.ts';

/** Cooler than gravel elsewhere: a whole block of it would look like mud by night. */
const rakedGravel: Pair = [townColors.gravel[0], '#4a4d57'];
const rakedLine: Pair = ['#d8cfb4', '#666a75'];
const moss: Pair = ['#a9bb84', '#3a4c3a'];

/** Three rocks in raked gravel, and a stone lantern. */
const zen: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, openGround(scene, rakedGravel));
  for (let k = 1; k <= 11; k++) {
    drawLine(scene, point(0.06, k / 12), point(0.94, k / 12), openGround(scene, rakedLine, snowyGround.grass2), 0.7);
  }
  for (const [a, b, height] of [
    [0.3, 0.3, 5],
    [0.62, 0.45, 3],
    [0.45, 0.7, 4],
  ] as const) {
    groundEllipse(scene, x + a, y + b, 0.09, 0.07, openGround(scene, moss, snowyGround.grass2));
    pushItem(scene, x + y + a + b, () =>
      isoBox(scene, rect(a - 0.04, b - 0.03, a + 0.04, b + 0.03), 0, height, nightShade(scene, townColors.rubble), {
        tk: 1.15,
      }),
    );
  }
  pushItem(scene, x + y + 1.6, () => {
    const [post, stone] = [rect(0.78, 0.78, 0.84, 0.84), nightShade(scene, townColors.templeStone)];
    isoBox(scene, post, 0, 6, stone);
    const light = scene.byNight([townColors.opening[0], townColors.lamp]);
    for (const edge of footprintEdges(post)) edgeFace(scene, edge, 0.25, 0.75, 3.2, 5.2, light);
    isoBox(scene, rect(0.76, 0.76, 0.86, 0.86), 6, 2, stone);
  });
  trees(scene, block, [at(0.12, 0.85), at(0.85, 0.15)], 1, (a) => seed + 9 * a);
};

/** A pool in the sand under palms. */
const oasis: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, sandColor(scene));
  groundEllipse(scene, x + 0.5, y + 0.5, 0.3, 0.22, scene.byNight(townColors.poolRim));
  groundEllipse(scene, x + 0.5, y + 0.5, 0.26, 0.18, openWater(scene, ['#4fc8d4', '#1d6a75']));
  for (const [a, b] of [at(0.2, 0.82), at(0.35, 0.84), at(0.5, 0.86)]) {
    const seat = rect(a - 0.05, b - 0.02, a + 0.05, b + 0.02);
    pushItem(scene, x + y + a + b, () => isoBox(scene, seat, 0, 1.5, scene.byNight(townColors.post)));
  }
  pushItem(scene, x + y + 1.5, () => {
    const color = nightShade(scene, '#e0662b');
    parasol(scene, point(0.75, 0.75), { height: 12, rx: 9, ry: 3.5, color, pole: scene.byNight(townColors.post) });
  });
  const places = [at(0.12, 0.15), at(0.85, 0.2), at(0.15, 0.6), at(0.88, 0.55)];
  trees(scene, block, places, 1.1, (a) => seed + 7 * a);
  crowd(
    scene,
    block,
    2,
    (k) => at(0.25 + 0.15 * k, 0.78),
    (k) => cycle(accentColors, k + seed),
  );
};

const benchSeat = '#7a5a3e';

/** Two tables and a camp fire in a clearing. */
const picnic: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, scene.palette.grass2);
  const inClearing = (share: number) => Math.abs(share - 0.5) < 0.2;
  for (let i = 0; i < 9; i++) {
    const [a, b] = at(0.08 + 0.84 * seededHash(seed, i), 0.08 + 0.84 * seededHash(seed, i + 30));
    if (!inClearing(a) || !inClearing(b)) pushTree(scene, x + a, y + b, 1.1, seed + i);
  }
  for (const [a, b] of [at(0.38, 0.45), at(0.62, 0.55)]) {
    pushItem(scene, x + y + a + b, () => {
      isoBox(scene, rect(a - 0.08, b - 0.04, a + 0.08, b + 0.04), 2.5, 1, nightShade(scene, townColors.bench));
      isoBox(scene, rect(a - 0.08, b + 0.06, a + 0.08, b + 0.08), 0, 1.5, nightShade(scene, benchSeat));
    });
  }
  pushItem(scene, x + y + 1, () => {
    const fire = point(0.5, 0.5);
    fillEllipse(scene, fire, 4, 2, '#6d747a');
    const flame = [at(-2, 0), at(0, -6), at(2, 0)].map(([dx, dy]) => ({ x: fire.x + dx, y: fire.y + dy }));
    fillPoly(scene, flame, '#ffb347');
  });
  crowd(
    scene,
    block,
    3,
    (k) => at(0.3 + 0.15 * k, 0.62),
    (k) => cycle(accentColors, k + seed),
  );
};

const carpetColors = ['#b8322e', '#2b5fa8', '#2f8f7a'];

/** Tea on carpets, along a channel of water and under old trees. */
const chaikhana: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  fillCell(scene, x, y, scene.palette.grass2);
  fillGround(scene, rect(0, 0.47, 1, 0.53), scene.snowy() ? scene.byNight(townColors.ice) : waterColor(scene));
  for (const [a, b] of [at(0.12, 0.14), at(0.56, 0.14), at(0.14, 0.64), at(0.56, 0.66)]) {
    const carpet = hashPick(carpetColors, seed, 9 * a + b);
    pushItem(scene, x + y + a + b + 0.2, () => {
      isoBox(scene, rect(a, b, a + 0.26, b + 0.2), 0, 2.6, nightShade(scene, '#8a5a34'));
      fillGround(scene, rect(a + 0.02, b + 0.02, a + 0.24, b + 0.18), nightShade(scene, carpet), 2.7);
    });
  }
  const places = [at(0.06, 0.06), at(0.94, 0.4), at(0.45, 0.94), at(0.94, 0.94)];
  trees(scene, block, places, 1.2, (a) => seed + 13 * a);
  visitors(scene, block, 5, [0.2, 0.3, 0.8, 0.8], (i) => cycle(accentColors, i + seed));
};

const white = '#f4f4f0';

/** A striped pole with a wreath and two pennants. */
function drawMaypole(scene: CityMapScene, { point }: Block) {
  const { x, y } = point(0.82, 0.78);
  for (let k = 0; k < 10; k++) {
    drawLine(scene, { x, y: y - 6 * k }, { x, y: y - 6 * k - 6 }, k % 2 === 1 ? accentColors[1] : white, 1.8);
  }
  strokeEllipse(scene, { x, y: y - 50 }, 7, 2.5, townColors.hedge[0], 2);
  for (const [from, pennant, height] of [
    [-6, -6, 38],
    [6, 2, 30],
  ] as const) {
    drawLine(scene, { x: x + from, y: y - height }, { x, y: y - height }, white, 0.6);
    fillRect(scene, x + pennant, y - height, 4, 3, white);
  }
}

const beerGardenGround: Pair = ['#dcd2bc', '#4a4438'];

/** Three long tables, all of them taken. */
const biergarten: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  fillCell(scene, x, y, openGround(scene, beerGardenGround, snowyGround.dirt));
  for (let row = 0; row < 3; row++) {
    const b = 0.2 + 0.25 * row;
    pushItem(scene, x + y + 0.5 + b, () => {
      isoBox(scene, rect(0.15, b - 0.03, 0.65, b + 0.03), 3.5, 0.8, nightShade(scene, townColors.bench));
      isoBox(scene, rect(0.15, b + 0.05, 0.65, b + 0.07), 0, 2, nightShade(scene, benchSeat));
    });
    crowd(
      scene,
      block,
      3,
      (k) => at(0.2 + 0.18 * k, b + 0.06),
      (k) => cycle(accentColors, 3 * row + k + seed),
    );
  }
  pushItem(scene, x + y + 1.6, () => drawMaypole(scene, block));
  const places = [at(0.08, 0.08), at(0.9, 0.12), at(0.08, 0.9), at(0.5, 0.9)];
  trees(scene, block, places, 1.2, (a) => seed + 5 * a);
};

const lacquer = '#c0392b';

/** A red bridge over a lily pond, and an open pavilion on the shore. */
const pavilion: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, scene.palette.grass);
  groundEllipse(scene, x + 0.45, y + 0.55, 0.34, 0.3, scene.byNight(townColors.poolRim));
  stillWater(scene, x + 0.45, y + 0.55, 0.32, 0.28);
  const lilies = [0, 1, 2, 3, 4].map((i) => at(0.3 + 0.3 * seededHash(seed, i), 0.45 + 0.2 * seededHash(seed, i + 5)));
  lilyPads(scene, block, lilies);
  for (const [a, b] of scene.snowy() ? [] : lilies) {
    const leaf = point(a, b);
    fillRect(scene, leaf.x - 0.8, leaf.y - 1.6, 1.6, 1.6, '#f6b8cc');
  }
  const red = nightShade(scene, lacquer);
  const railing = (b: number) => {
    canopy(scene, block, [at(0.1, b), at(0.2, b + 0.025), at(0.3, b + 0.05)], [1, 4], red, 0.7);
    drawLine(scene, point(0.1, b, 4), point(0.3, b + 0.05, 4), red, 0.9);
  };
  railing(0.5);
  fillPoly(scene, [point(0.1, 0.5, 1), point(0.3, 0.55, 1), point(0.3, 0.6, 1), point(0.1, 0.55, 1)], red);
  railing(0.55);

  pushItem(scene, x + y + 1.5, () => {
    const posts = [at(0.68, 0.72), at(0.86, 0.72), at(0.68, 0.88), at(0.86, 0.88)];
    canopy(scene, block, posts, [0, 9], nightShade(scene, lacquer), 1.4);
    drawRoof(scene, rect(0.65, 0.69, 0.89, 0.91), 9, 'pagoda', townColors.jade);
  });
  trees(scene, block, [at(0.85, 0.15), at(0.12, 0.12)], 1, (a) => seed + 3 * a);
};

const tiles = ['#e8c8a4', '#dca888', '#cf8f70', '#e2b78e'];

/** Coloured paving around a kiosk. */
const plaza: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  fillCell(scene, x, y, scene.palette.walk);
  for (let i = 0; i < 5; i++) {
    for (let j = 0; j < 5; j++) {
      const tile = rect(0.05 + 0.18 * i, 0.05 + 0.18 * j, 0.21 + 0.18 * i, 0.21 + 0.18 * j);
      fillGround(scene, tile, nightShade(scene, cycle(tiles, i + 2 * j + seed)));
    }
  }
  pushItem(scene, x + y + 1, () => {
    isoBox(scene, rect(0.42, 0.42, 0.58, 0.58), 0, 6, nightShade(scene, cycle(tiles, 3)));
    drawRoof(scene, rect(0.38, 0.38, 0.62, 0.62), 6, 'pitch', '#e0662b');
  });
  const corners = [at(0.1, 0.1), at(0.9, 0.1), at(0.1, 0.9), at(0.9, 0.9)];
  trees(scene, block, corners, 1, (a, b) => seed + 5 * a + b);
  visitors(scene, block, 5, [0.2, 0.2, 0.8, 0.8], (i) => cycle(accentColors, i + seed));
};

/** Parks by which one region or two are known. */
export const regionalGardens: Painters<'zen' | 'oasis' | 'picnic' | 'chaikhana' | 'biergarten' | 'pavilion' | 'plaza'> =
  { zen, oasis, picnic, chaikhana, biergarten, pavilion, plaza };
