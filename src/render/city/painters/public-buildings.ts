import { shadeColor } from '../../../base/colors.ts';
import { hashPick } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { mod } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { accentColors, ground, signColors, snowyTurf, townColors } from '../../common/town-colors.ts';
import { at, type Block, type BlockPainter, type Painters } from '../kit/blocks.ts';
import { pushItem } from '../kit/draw-list.ts';
import { crowd } from '../kit/figures/people.ts';
import { trees } from '../kit/figures/trees.ts';
import { drawCar, pushCar } from '../kit/figures/vehicles.ts';
import { edgeFace, footprintEdges } from '../kit/footprints.ts';
import type { CivicKind } from '../kit/kinds.ts';
import { glassColor, nightShade, openGround } from '../kit/palette.ts';
import { storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillCell, fillGround, fillRect, groundEllipse, isoBox } from '../kit/shapes.ts';
import { canopy } from '../kit/structures/motifs.ts';
import { buildingBlock } from '../kit/structures/plain-building.ts';
import { drawSignboard } from '../kit/structures/signboards.ts';
import { bayLines, fillCarPark, parkedCars } from './car-parks.ts';
import { visitors } from './visitors.ts';

const schoolWalls = ['#e8c9a0', townColors.ochre, townColors.terracotta];

/** Trodden into the snow. */
const clearedTrack: Pair = ['#b4c4d2', '#6f8096'];

/** The school of its number, with a sports ground in front. */
const school: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  const { accent, grass, walk } = scene.palette;
  fillCell(scene, x, y, walk);
  fillGround(scene, rect(0.06, 0.56, 0.94, 0.94), grass);
  const track = scene.snowy() ? scene.byNight(clearedTrack) : nightShade(scene, townColors.clayCourt);
  groundEllipse(scene, x + 0.5, y + 0.75, 0.38, 0.15, null, { stroke: track, width: 3 });
  groundEllipse(scene, x + 0.5, y + 0.75, 0.3, 0.09, openGround(scene, ['#8ccf78', '#2f6b3a'], snowyTurf));

  const plan = rect(0.08, 0.1, 0.6, 0.48);
  pushItem(scene, plan[2] + plan[3], () => {
    const color = nightShade(scene, hashPick(schoolWalls, seed, 1));
    buildingBlock(scene, plan, { floors: 3, color, seed, roof: 'flat' });
    const [front] = footprintEdges(plan);
    const sign = { t: translate('Школа №{0}', [1 + mod(seed, 40)]), bg: '#2f6fb5', fg: '#fbfaf4' };
    if (front) drawSignboard(scene, front, 0.22, 0.78, 13, 17.4, sign);
  });
  pushItem(scene, x + 0.85 + y + 0.2, () => {
    const top = point(0.85, 0.2, 22);
    drawLine(scene, point(0.85, 0.2), top, scene.byNight(townColors.steel), 1);
    fillRect(scene, top.x, top.y, 7, 4, accent);
  });
  visitors(scene, block, 6, [0.2, 0.62, 0.8, 0.9], (i) => cycle(accentColors, i + seed));
};

const white = '#f4f4f0';
const emergencyRed = '#d8382e';

/** Two wings with a cross on the roof, a helipad and an ambulance. */
const hospital: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  const { asphalt, walk } = scene.palette;
  fillCell(scene, x, y, walk);
  groundEllipse(scene, x + 0.72, y + 0.72, 0.15, 0.15, shadeColor(asphalt, 1.1));
  drawHelipadLetter(scene, block);

  const color = nightShade(scene, '#eef1f3');
  const annex = rect(0.1, 0.5, 0.38, 0.86);
  pushItem(scene, annex[2] + annex[3], () =>
    buildingBlock(scene, annex, { floors: 3, color, seed: seed + 1, roof: 'flat' }),
  );
  const main = rect(0.1, 0.12, 0.66, 0.5);
  pushItem(scene, main[2] + main[3], () => {
    buildingBlock(scene, main, { floors: 6, color, seed, roof: 'flat' });
    drawStandingCross(scene, point(0.38, 0.31, 6 * storeyHeight + 1.4));
  });
  pushItem(scene, x + 0.84 + y + 0.3, () => {
    drawCar(scene, x + 0.84, y + 0.3, 'y', white);
    const beacon = point(0.84, 0.3, 7);
    fillRect(scene, beacon.x - 1.5, beacon.y - 1, 3, 2, emergencyRed);
  });
  // Neither hides the helipad.
  trees(scene, block, [at(0.5, 0.9), at(0.93, 0.1)], 0.8, (a) => seed + a);
};

/** It faces the viewer: flat on the roof its bars would cross something out. */
function drawStandingCross(scene: CityMapScene, { x, y }: Point) {
  fillRect(scene, x - 1.6, y - 10, 3.2, 10, emergencyRed);
  fillRect(scene, x - 5, y - 6.6, 10, 3.2, emergencyRed);
}

function drawHelipadLetter({ ctx }: CityMapScene, { point }: Block) {
  const { x, y } = point(0.72, 0.72);
  ctx.save();
  ctx.translate(x, y + 3);
  // It lies on the ground.
  ctx.scale(1.3, 0.8);
  ctx.font = 'bold 9px sans-serif';
  ctx.textAlign = 'center';
  ctx.fillStyle = white;
  ctx.fillText('H', 0, 0);
  ctx.restore();
}

const mallWalls = ['#d6d0c8', '#c9ced3', '#d0c8c4'];
const mallCars = ['#c8573f', '#f0f0f0', '#3d6fd1', '#e0b24a', '#444c55'];
const [mallHeight, mallBand] = [2.4 * storeyHeight, 2 * storeyHeight];

/** A long low box with a car park in front. */
const mall: BlockPainter = (scene, block) => {
  const { seed, rect } = block;
  fillCarPark(scene, block);
  bayLines(
    scene,
    block,
    [1, 2, 3, 4, 5, 6, 7].map((i) => i / 8),
    0.6,
    0.75,
  );

  const plan = rect(0.06, 0.08, 0.94, 0.5);
  pushItem(scene, plan[2] + plan[3], () => {
    const wall = nightShade(scene, hashPick(mallWalls, seed, 2));
    const band = nightShade(scene, hashPick(signColors, seed, 3));
    isoBox(scene, plan, 0, mallHeight, wall);
    for (const edge of footprintEdges(plan)) {
      edgeFace(scene, edge, 0.04, 0.96, 1, 0.9 * storeyHeight, glassColor(scene));
      edgeFace(scene, edge, 0, 1, mallBand, mallHeight, band);
    }
    isoBox(scene, rect(0.36, 0.18, 0.56, 0.38), mallHeight, 5, shadeColor(wall, 1.05));
  });
  const places = [0, 1, 2, 3, 4, 5, 6].map((i) => at((i + 0.5) / 8, 0.68));
  parkedCars(scene, block, places, { chance: 0.7, salt: 9 }, (i) => cycle(mallCars, i));
  crowd(
    scene,
    block,
    3,
    (i) => at(0.2 + 0.25 * i, 0.88),
    (i) => cycle(accentColors, i + seed),
  );
};

const fuelBrands = ['#e0335c', '#2f8f6a', '#f2c230', '#3d6fd1'];

/** Two pumps under a roof, a kiosk, and the price on a pole. */
const gas: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, shadeColor(scene.palette.asphalt, scene.dark ? 1.15 : 1.1));
  const brand = nightShade(scene, hashPick(fuelBrands, seed, 1));

  pushItem(scene, x + y + 1.1, () => {
    const columns = [at(0.2, 0.3), at(0.65, 0.3), at(0.2, 0.62), at(0.65, 0.62)];
    canopy(scene, block, columns, [0, 11], ground.asphalt[0], 1.3);
    for (const b of [0.38, 0.54]) {
      isoBox(scene, rect(0.38, b - 0.03, 0.46, b + 0.03), 0, 5, nightShade(scene, townColors.plaster));
    }
    isoBox(scene, rect(0.15, 0.25, 0.7, 0.67), 11, 2.5, brand, { tk: 1.1 });
  });
  const kiosk = rect(0.76, 0.15, 0.94, 0.5);
  pushItem(scene, x + 0.9 + y + 0.45, () => {
    const color = nightShade(scene, townColors.plaster);
    buildingBlock(scene, kiosk, { floors: 1, color, seed, roof: 'flat', shopfront: true });
  });
  pushItem(scene, x + 0.1 + y + 0.9, () => {
    drawLine(scene, point(0.1, 0.9), point(0.1, 0.9, 20), '#777777', 1.2);
    isoBox(scene, rect(0.06, 0.88, 0.14, 0.92), 20, 6, brand);
  });
  pushCar(scene, x + 0.28, y + 0.46, 'y', cycle(accentColors, seed));
};

/** What every town needs, and nobody wants next door. */
export const civicPainters: Painters<CivicKind> = { school, hospital, mall, gas };
