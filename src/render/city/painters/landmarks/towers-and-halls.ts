/*
 * Paints towers and halls straight to the canvas. Nothing here is sorted: a later shape covers an
 * earlier one, so the order of calls runs broadly from back to front and from the ground up, and
 * moving a call changes what hides what. Places are fractions of the block, taken through its
 * `rect` and `point`, and heights are a separate z. Flat ground is exported apart from the
 * buildings, because the square paints it before the queued building is drawn.
 */
import { shadeColor } from '../../../../base/colors.ts';
import type { Point } from '../../../common/canvas.ts';
import { cityStyles } from '../../../common/city-styles.ts';
import { townColors } from '../../../common/town-colors.ts';
import type { BlockPainter, Painters } from '../../kit/blocks.ts';
import { flowerDots } from '../../kit/figures/street-furniture.ts';
import { footprintEdges, insetRect } from '../../kit/footprints.ts';
import { nightShade } from '../../kit/palette.ts';
import { growBounds } from '../../kit/projection.ts';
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
  strokeEllipse,
} from '../../kit/shapes.ts';
import { drawConeCap, drawDome, drawSpire, roundShade } from '../../kit/structures/domes.ts';
import { buildingBlock } from '../../kit/structures/plain-building.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';
import { drawObelisk, drawRoundTower, drawStar } from '../../kit/structures/towers.ts';
import { drawArch } from '../../kit/structures/windows.ts';
import { arcade, singleArch, storeys, wallBand } from './masonry.ts';
import { onCircle } from './turning.ts';

/** The highest roof of the city: a tower, a narrower one on it, a crown and a needle. */
const spire: BlockPainter = (scene, { seed, rect, point }) => {
  const tower = rect(0.25, 0.25, 0.75, 0.75);
  buildingBlock(scene, tower, { floors: 26, color: nightShade(scene, townColors.stone), seed });
  // Starts where the 26 floors below end, and its 6 floors bring the crown to storeys(32). Change
  // one floor count and the heights after it must follow. Both insets are measured from `tower`,
  // not from each other.
  const upper = { floors: 6, color: nightShade(scene, '#c9c0ae'), seed: seed + 1, z0: storeys(26) };
  buildingBlock(scene, insetRect(tower, 0.07), upper);
  isoBox(scene, insetRect(tower, 0.15), storeys(32), 10, nightShade(scene, townColors.copper));
  drawSpire(scene, point(0.5, 0.5, storeys(32) + 10), 40, 3, '#cfd3d6');
};

/**
 * In screen pixels, as `onCircle` takes its radius, and not in fractions of the block.
 */
const beamLength = 120;

/** Bands of colour up the tower, a lantern that is lit by night, the keeper's house. */
const lighthouse: BlockPainter = (scene, { rect, point }) => {
  const [red = townColors.brick] = cityStyles.nordic.low ?? [];
  // Six drums, each 9 high and slightly narrower than the last, fill z 0 to 54, where the lantern
  // room begins. That is 7 high, so the roof sits at 61. Even drums are red, which leaves a white
  // one under the lantern.
  for (let k = 0; k < 6; k++) {
    const drum = insetRect(rect(0.4, 0.4, 0.6, 0.6), 0.008 * k);
    isoBox(scene, drum, 9 * k, 9, nightShade(scene, k % 2 === 1 ? '#f0f0f0' : red));
  }
  isoBox(scene, rect(0.43, 0.43, 0.57, 0.57), 54, 7, scene.byNight(townColors.litHome));
  drawRoof(scene, rect(0.41, 0.41, 0.59, 0.59), 61, 'dome', '#c0392b');
  if (scene.dark && !scene.reducedMotion) {
    // At z 58 the light is inside the lantern room, between 54 and 61. Six rim points 0.05 radians
    // apart make a fan 0.25 radians wide. Dividing the clock by 900 gives one turn in 2π × 900,
    // about 5,650 milliseconds.
    const lantern = point(0.5, 0.5, 58);
    const angle = scene.mapClock / 900;
    const rim = [0, 1, 2, 3, 4, 5].map((i) => onCircle(lantern, beamLength, angle + 0.05 * i));
    fillPoly(scene, [lantern, ...rim], townColors.lighthouseBeam);
  }

  // Painted after the beam, so the light passes behind the house.
  const house = rect(0.08, 0.62, 0.34, 0.9);
  isoBox(scene, house, 0, storeys(2), nightShade(scene, '#8a3b2e'));
  drawRoof(scene, house, storeys(2), 'pitch', '#3b3f45');
  drawSpire(scene, point(0.21, 0.76, storeys(2) + 6), 14, 2.5, cityStyles.nordic.roofCol ?? townColors.slate);
};

/** Three balls on a needle, held by four stays. */
const tvtower: BlockPainter = (scene, { rect, point }) => {
  const axis = (z: number) => point(0.5, 0.5, z);
  isoBox(scene, rect(0.46, 0.46, 0.54, 0.54), 0, 110, nightShade(scene, '#d6d0c8'));
  const pods = [
    [30, 9, townColors.turquoise],
    [80, 13, townColors.turquoise],
    [100, 5, '#e0335c'],
  ] as const;
  for (const [z, radius, color] of pods) {
    const { x, y } = axis(z);
    fillDisc(scene, { x, y }, radius, roundShade(scene, color));
    // The highlight stays inside its ball: it reaches at most 0.35 × √2 + 0.3, about 0.8 of the
    // radius, from the centre.
    fillDisc(scene, { x: x - 0.35 * radius, y: y - 0.35 * radius }, 0.3 * radius, 'rgba(255,255,255,0.25)');
  }
  drawLine(scene, axis(110), axis(140), '#cfd3d6', 1.4);
  // The stays meet at z 45, between the balls at 30 and 80, and are drawn last, so they cross in
  // front of the shaft.
  const feet = [point(0.2, 0.5), point(0.8, 0.5), point(0.5, 0.2), point(0.5, 0.8)];
  for (const foot of feet) drawLine(scene, foot, axis(45), scene.byNight(townColors.steel), 1.2);
};

const stelePaving: BlockPainter = (scene, { seed, rect }) => {
  const { walk } = scene.palette;
  // Stripes are 0.1 wide with gaps of 0.1, from 0.1–0.2 up to 0.7–0.8, and the square's own paving
  // shows in between.
  for (let k = 0; k < 4; k++) {
    const stripe = k % 2 === 0 ? walk : shadeColor(walk, scene.dark ? 1.1 : 0.94);
    fillGround(scene, rect(0.1 + 0.2 * k, 0.1, 0.2 + 0.2 * k, 0.9), stripe);
  }
  flowerDots(scene, rect(0.3, 0.66, 0.7, 0.72), seed, 12);
};

/** A flame that bends to a point, on a bowl at its foot. */
function drawEternalFlame(scene: CityMapScene, foot: Point) {
  const { ctx } = scene;
  const { x, y } = foot;
  fillEllipse(scene, foot, 7, 3, nightShade(scene, townColors.plinth));
  // The path goes straight to the canvas, so its box is reported by hand. The control point is 12
  // above the foot, but a quadratic curve only gets halfway to it: 0.25 × 1 + 0.5 × 12 + 0.25 × 1
  // = 6.5, which the 7 covers. A taller flame needs a larger box.
  growBounds(scene, x - 3, y - 7, x + 3, y - 1);
  ctx.fillStyle = '#f2a03a';
  ctx.beginPath();
  ctx.moveTo(x - 3, y - 1);
  ctx.quadraticCurveTo(x, y - 12, x + 3, y - 1);
  ctx.fill();
}

/** An obelisk with a golden star, a wall in relief behind it, a flame before it. */
const stele: BlockPainter = (scene, { x, y, rect, point }) => {
  const wall = rect(0.12, 0.14, 0.88, 0.22);
  isoBox(scene, wall, 0, 12, nightShade(scene, townColors.stone));
  wallBand(scene, wall, 3, 10, nightShade(scene, '#a8814e'), [0.05, 0.95]);
  isoBox(scene, rect(0.38, 0.38, 0.62, 0.62), 0, 5, nightShade(scene, townColors.plinth));
  // The shaft stands on the plinth at 5 and ends at 5 + 118 = 123. The golden pole starts at 121,
  // a little inside the tip, so that no gap shows between them.
  const shaft = { height: 118, bottom: 0.07, top: 0.025, color: townColors.plaster };
  drawObelisk(scene, x + 0.5, y + 0.5, 5, shaft);
  drawLine(scene, point(0.5, 0.5, 121), point(0.5, 0.5, 131), '#d4a017', 1.2);
  drawStar(scene, point(0.5, 0.5, 131), 7, '#d4a017');
  drawEternalFlame(scene, point(0.5, 0.78));
};

/** A long house with arches, a cellar in a green mound, barrels before it, a bell tower. */
const winery: BlockPainter = (scene, { rect, point }) => {
  const wall = nightShade(scene, townColors.cream);
  const arch = scene.byNight(townColors.arch);

  const house = rect(0.1, 0.14, 0.66, 0.46);
  isoBox(scene, house, 0, storeys(3), wall);
  // Fractions of the wall's length: the arches start at 0.08, 0.31, 0.54 and 0.77, and the last
  // ends at 0.89. A larger count or step must keep that end below 1.
  const arches = { count: 4, first: 0.08, step: 0.23, width: 0.12, round: true };
  arcade(scene, house, { ...arches, low: storeys(0.5), high: storeys(2.4), color: arch });
  drawRoof(scene, house, storeys(3), 'hip', '#b8553a');

  const belfry = rect(0.74, 0.2, 0.88, 0.34);
  isoBox(scene, belfry, 0, storeys(9), nightShade(scene, townColors.plaster));
  const opening = scene.byNight([townColors.opening[0], '#2a2a2a']);
  singleArch(scene, belfry, [0.3, 0.7], [storeys(7), storeys(8.5)], opening, true);
  drawDome(scene, point(0.81, 0.27, storeys(9)), 6, '#7fa3b0');

  const cellar = rect(0.12, 0.54, 0.6, 0.82);
  isoBox(scene, cellar, 0, 8, scene.palette.grass2, { tk: 1.08 });
  const [front] = footprintEdges(cellar);
  if (front) {
    // The pale arch comes first and the dark doorway over it, which leaves a frame 0.06 wide at
    // the sides and 2 at the top. At 13 high it rises above the mound, which is only 8.
    drawArch(scene, front, 0.3, 0.7, 0, 13, wall, true);
    drawArch(scene, front, 0.36, 0.64, 0, 11, scene.byNight(['#3a2e22', townColors.door[1]]), true);
  }
  for (let k = 0; k < 4; k++) {
    const barrel = point(0.2 + 0.1 * k, 0.9, 3);
    fillEllipse(scene, barrel, 3.5, 3, nightShade(scene, '#7a4a2a'));
    strokeEllipse(scene, barrel, 3.5, 3, scene.byNight(townColors.opening), 0.6);
  }
};

/**
 * The inset of 0.05 is that of the square's shaded paving, so the grass covers it exactly and the
 * plain rim stays.
 */
const churchyard: BlockPainter = (scene, { x, y }) => fillCell(scene, x, y, scene.palette.grass, 0.05);

/** A round tower with a pointed cap among ruined walls and ringed crosses. */
const roundtower: BlockPainter = (scene, { rect, point }) => {
  const ruin = nightShade(scene, townColors.rubble);
  // The openings are not holes: they are filled with a darker grass colour, as if the meadow were
  // seen through the wall.
  const views = scene.dark ? '#3a4a3a' : shadeColor(scene.palette.grass, 0.8);
  const backWall = rect(0.1, 0.16, 0.6, 0.2);
  isoBox(scene, backWall, 0, 24, ruin, { tk: 1.1 });
  arcade(scene, backWall, { count: 3, first: 0.15, step: 0.27, width: 0.12, low: 6, high: 20, color: views });
  isoBox(scene, rect(0.1, 0.2, 0.14, 0.6), 0, 16, ruin, { tk: 1.1 });
  isoBox(scene, rect(0.1, 0.56, 0.34, 0.6), 0, 11, ruin, { tk: 1.1 });

  drawRoundTower(scene, point(0.74, 0.4), { height: 96, bottom: 8.5, top: 6.8, color: townColors.stone });
  // At 7.6 the cap is wider than the tower's top of 6.8, so it overhangs a little.
  drawConeCap(scene, point(0.74, 0.4, 96), 7.6, 15, '#5d6066');
  for (const z of [30, 60, 86]) {
    const { x, y } = point(0.74, 0.4, z);
    fillRect(scene, x - 1, y - 3, 2, 4, scene.byNight(townColors.opening));
  }

  const graves = [point(0.45, 0.72), point(0.3, 0.8), point(0.6, 0.86), point(0.78, 0.76)];
  for (const grave of graves) drawRingedCross(scene, grave);
};

/**
 * Sizes are in screen pixels above the foot: the arms cross at 7, the shaft ends at 9, and the
 * ring is centred on the crossing.
 */
function drawRingedCross(scene: CityMapScene, foot: Point) {
  const { x, y } = foot;
  const stone = nightShade(scene, townColors.templeStone);
  const middle = { x, y: y - 7 };
  drawLine(scene, foot, { x, y: y - 9 }, stone, 1.6);
  drawLine(scene, { x: x - 3, y: middle.y }, { x: x + 3, y: middle.y }, stone, 1.4);
  strokeEllipse(scene, middle, 2, 2, stone, 0.8);
}

/** Painted at once by the item that stands on the square. */
export const towerLandmarks: Record<
  'spire' | 'lighthouse' | 'tvtower' | 'stele' | 'winery' | 'roundtower',
  BlockPainter
> = {
  spire,
  lighthouse,
  tvtower,
  stele,
  winery,
  roundtower,
};

/** What lies on the square under them. */
export const towerGrounds: Painters<'stele' | 'roundtower'> = { stele: stelePaving, roundtower: churchyard };
