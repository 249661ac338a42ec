import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Pair } from '../../common/theme.ts';
import { accentColors, flowerColors, snowyTurf, townColors } from '../../common/town-colors.ts';
import { at, type Block, type BlockPainter, type Painters, type Place } from '../kit/blocks.ts';
import { pushItem } from '../kit/draw-list.ts';
import { crowd } from '../kit/figures/people.ts';
import { trees } from '../kit/figures/trees.ts';
import { edgeFace, footprintEdges } from '../kit/footprints.ts';
import { nightShade, openGround, sandColor } from '../kit/palette.ts';
import type { CityMapScene } from '../kit/scene.ts';
import {
  drawLine,
  fillCell,
  fillGround,
  fillPoly,
  fillRect,
  groundEllipse,
  groundQuad,
  isoBox,
} from '../kit/shapes.ts';
import { canopy } from '../kit/structures/motifs.ts';
import { visitors } from './visitors.ts';

const [red, blue] = accentColors;

/** Swings, a slide and a roundabout in the sand. */
const playground: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, scene.palette.grass);
  fillGround(scene, rect(0.12, 0.12, 0.88, 0.88), sandColor(scene));

  pushItem(scene, x + y + 0.9, () => {
    const frame = scene.byNight(townColors.steel);
    canopy(scene, block, [at(0.25, 0.25), at(0.25, 0.6)], [0, 12], frame, 1.4);
    drawLine(scene, point(0.25, 0.25, 12), point(0.25, 0.6, 12), frame, 1.6);
    for (const b of [0.35, 0.5]) {
      drawLine(scene, point(0.25, b, 12), point(0.25, b, 3), frame, 0.6);
      isoBox(scene, rect(0.22, b - 0.03, 0.28, b + 0.03), 3, 1, nightShade(scene, '#e0335c'));
    }
  });
  pushItem(scene, x + y + 1.1, () => {
    isoBox(scene, rect(0.58, 0.22, 0.7, 0.34), 0, 11, nightShade(scene, '#e0a84a'));
    const chute = [point(0.7, 0.24, 10), point(0.7, 0.32, 10), point(0.88, 0.32), point(0.88, 0.24)];
    fillPoly(scene, chute, nightShade(scene, red));
  });
  pushItem(scene, x + y + 1.4, () => {
    groundEllipse(scene, x + 0.65, y + 0.7, 0.11, 0.11, nightShade(scene, '#c0392b'), { z: 2 });
    groundEllipse(scene, x + 0.65, y + 0.7, 0.03, 0.03, scene.byNight(townColors.steel), { z: 3 });
  });

  visitors(scene, block, 4, [0.3, 0.4, 0.8, 0.8], (i) => cycle(accentColors, i + seed), 7);
  trees(scene, block, [at(0.06, 0.94), at(0.94, 0.06)], 0.8, (a) => seed + a);
};

/** Of a pitch or a court. */
const chalk: Pair = ['#ffffff', '#c9d3dc'];

/** A football match, two colours against each other. */
const sport: BlockPainter = (scene, block) => {
  const { x, y, rect, point } = block;
  const lines = scene.byNight(chalk);
  fillCell(scene, x, y, scene.palette.grass);
  const turf = openGround(scene, ['#7cc46a', '#2f6b3a'], snowyTurf);
  fillGround(scene, rect(0.08, 0.12, 0.92, 0.88), turf);
  for (const k of scene.snowy() ? [] : [0, 2, 4]) {
    fillGround(scene, rect(0.08 + 0.14 * k, 0.12, 0.22 + 0.14 * k, 0.88), shadeColor(turf, 1.06));
  }
  fillPoly(scene, groundQuad(scene, rect(0.12, 0.16, 0.88, 0.84)), null, lines);
  drawLine(scene, point(0.5, 0.16), point(0.5, 0.84), lines, 1);
  groundEllipse(scene, x + 0.5, y + 0.5, 0.1, 0.1, null, { stroke: lines });

  for (const a of [0.12, 0.88]) {
    pushItem(scene, x + y + a + 0.6, () => {
      canopy(scene, block, [at(a, 0.4), at(a, 0.6)], [0, 6], lines, 1.2);
      drawLine(scene, point(a, 0.4, 6), point(a, 0.6, 6), lines, 1.2);
    });
  }
  visitors(scene, block, 8, [0.18, 0.22, 0.82, 0.78], (i) => (i % 2 === 0 ? blue : red));
};

const backboard = accentColors[5];

function tennisNet(scene: CityMapScene, { x, y, point }: Block) {
  pushItem(scene, x + y + 1.3, () => {
    const net = [point(0.5, 0.12), point(0.5, 0.88), point(0.5, 0.88, 4), point(0.5, 0.12, 4)];
    fillPoly(scene, net, 'rgba(240,240,240,0.55)', '#555555', 0.6);
  });
}

function basketballHoops(scene: CityMapScene, { x, y, rect, point }: Block) {
  for (const b of [0.18, 0.82]) {
    pushItem(scene, x + y + 0.5 + b, () => {
      drawLine(scene, point(0.5, b), point(0.5, b, 12), scene.byNight(townColors.steel), 1.2);
      isoBox(scene, rect(0.46, b - 0.01, 0.54, b + 0.01), 10, 4, backboard);
      if (scene.zoomDetail) groundEllipse(scene, x + 0.5, y + b + 0.04, 0.03, 0.03, null, { z: 11, stroke: red });
    });
  }
}

/** Tennis or basketball, behind a fence of which only the posts are seen. */
const ballcourt: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  const isTennis = seededHash(seed, 5) < 0.5;
  const lines = scene.byNight(chalk);
  fillCell(scene, x, y, scene.palette.walk);
  const surface = isTennis ? townColors.clayCourt : townColors.blueCourt;
  fillGround(scene, rect(0.1, 0.1, 0.9, 0.9), scene.snowy() ? scene.byNight(snowyTurf) : nightShade(scene, surface));
  fillPoly(scene, groundQuad(scene, rect(0.16, 0.16, 0.84, 0.84)), null, lines);
  if (isTennis) {
    drawLine(scene, point(0.16, 0.5), point(0.84, 0.5), lines, 1);
    tennisNet(scene, block);
  } else {
    groundEllipse(scene, x + 0.5, y + 0.5, 0.09, 0.09, null, { stroke: lines });
    basketballHoops(scene, block);
  }
  for (const [a, b] of [at(0.04, 0.04), at(0.96, 0.04), at(0.04, 0.96), at(0.96, 0.96)]) {
    pushItem(scene, x + y + a + b, () =>
      drawLine(scene, point(a, b), point(a, b, 10), scene.byNight(townColors.steel), 1),
    );
  }
  visitors(scene, block, 4, [0.25, 0.25, 0.75, 0.75], (i) => cycle(accentColors, 2 * i + seed));
};

const skateConcrete: Pair = ['#aab2ba', '#6d747a'];

/** A ramp, a painted box and a rail. */
const skate: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  const concrete = scene.byNight(skateConcrete);
  fillCell(scene, x, y, shadeColor(scene.palette.walk, scene.dark ? 1.1 : 0.93));
  drawLine(scene, point(0.15, 0.7, 2), point(0.5, 0.7, 2), scene.byNight(townColors.steel), 1.2);

  pushItem(scene, x + y + 0.7, () => {
    const front = [point(0.1, 0.4), point(0.35, 0.4), point(0.35, 0.4, 7), point(0.1, 0.4, 7)];
    fillPoly(scene, front, shadeColor(concrete, 0.85));
    fillGround(scene, rect(0.1, 0.15, 0.35, 0.4), concrete, 7);
    fillPoly(scene, [point(0.35, 0.4), point(0.55, 0.4), point(0.35, 0.4, 7)], shadeColor(concrete, 0.85));
    const ramp = [point(0.35, 0.15, 7), point(0.35, 0.4, 7), point(0.55, 0.4), point(0.55, 0.15)];
    fillPoly(scene, ramp, shadeColor(concrete, 1.05));
  });
  pushItem(scene, x + y + 1.5, () => {
    const box = rect(0.6, 0.6, 0.9, 0.85);
    isoBox(scene, box, 0, 5, concrete);
    footprintEdges(box).forEach((edge, side) => {
      edgeFace(scene, edge, 0.1, 0.9, 1, 4, nightShade(scene, side === 0 ? cycle(flowerColors, 0) : blue));
    });
  });
  const skater = (i: number): Place => {
    const [a, b] = at(0.2 + 0.6 * seededHash(seed, i + 3), 0.5 + 0.4 * seededHash(seed, i + 4));
    const isInBox = a > 0.57 && b > 0.57;
    return at(a, isInBox ? 0.93 : b);
  };
  crowd(scene, block, 4, skater, (i) => cycle(accentColors, i + 2));
  trees(scene, block, [at(0.08, 0.92), at(0.92, 0.1)], 0.8, (a) => seed + a);
};

/** A diamond of dirt with its bases, and benches for those who watch. */
const baseball: BlockPainter = (scene, block) => {
  const { x, y, rect, point } = block;
  fillCell(scene, x, y, scene.palette.grass2);
  const infield = [point(0.82, 0.82), point(0.82, 0.42), point(0.62, 0.32), point(0.42, 0.42), point(0.42, 0.82)];
  fillPoly(scene, infield, openGround(scene, ['#d0a878', '#5a4632'], snowyTurf));
  fillGround(scene, rect(0.52, 0.52, 0.78, 0.78), scene.palette.grass);
  for (const base of [point(0.8, 0.8), point(0.8, 0.5), point(0.5, 0.5), point(0.5, 0.8)]) {
    fillRect(scene, base.x - 2, base.y - 1, 4, 2, scene.byNight(chalk));
  }
  pushItem(scene, x + y + 1.75, () => {
    for (let k = 0; k < 3; k++) {
      const step = rect(0.86 + 0.03 * k, 0.3, 0.89 + 0.03 * k, 0.9);
      isoBox(scene, step, 0, 2 + 2 * k, nightShade(scene, blue));
    }
    // Open at the back, between the supports.
    const back = footprintEdges(rect(0.92, 0.3, 0.95, 0.9))[1];
    for (let i = 0; back && i < 6; i++) {
      edgeFace(scene, back, (i + 0.15) / 6, (i + 0.85) / 6, 0, 4.4, scene.byNight(townColors.opening));
    }
  });
  visitors(scene, block, 6, [0.3, 0.2, 0.8, 0.8], (i) => (i % 2 === 1 ? '#d65a4a' : backboard));
};

/** Play and sport. */
export const playgroundPainters: Painters<'playground' | 'sport' | 'ballcourt' | 'skate' | 'baseball'> = {
  playground,
  sport,
  ballcourt,
  skate,
  baseball,
};
