/*
 * Paints places of worship straight to the canvas, each in one go when the square's queued item
 * runs. There is no sorting inside a building, so far parts come before near ones and lower parts
 * before those that stand on them. Heights are chained by hand: a roof, drum or dome starts at the
 * z where the part beneath it ends, and changing one height means changing those above. Only one
 * of them brings flat ground of its own, exported apart so that it is painted earlier.
 */
import { shadeColor } from '../../../../base/colors.ts';
import type { Point, Rect } from '../../../common/canvas.ts';
import { cityStyles } from '../../../common/city-styles.ts';
import { accentColors, townColors } from '../../../common/town-colors.ts';
import type { Block, BlockPainter, Painters, Place } from '../../kit/blocks.ts';
import { edgeFace, footprintEdges, insetRect } from '../../kit/footprints.ts';
import { nightShade } from '../../kit/palette.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, fillDisc, fillGround, fillRect, groundQuad, isoBox } from '../../kit/shapes.ts';
import { drawDials } from '../../kit/structures/dials.ts';
import { drawDome, drawOnionDome, drawRibbedDome, drawSpire, roundShade } from '../../kit/structures/domes.ts';
import { parasol, stack } from '../../kit/structures/motifs.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';
import { drawRoundTower } from '../../kit/structures/towers.ts';
import { drawArch, floorWindowBands } from '../../kit/structures/windows.ts';
import { arcade, singleArch, storeys, wallBand } from './masonry.ts';

/** White walls, a gilded dome among blue ones, a bell tower with a green tip. */
const church: BlockPainter = (scene, { seed, rect, point }) => {
  const wall = nightShade(scene, townColors.plaster);
  const smallDome = (a: number, b: number) => drawOnionDome(scene, point(a, b, storeys(4)), 6, '#3d6fd1');
  isoBox(scene, rect(0.06, 0.42, 0.2, 0.56), 0, storeys(8), wall);
  drawSpire(scene, point(0.13, 0.49, storeys(8)), 18, 4, '#3a7d44');

  const body = rect(0.25, 0.3, 0.75, 0.75);
  isoBox(scene, body, 0, storeys(4), wall);
  floorWindowBands(scene, body, 2, seed, storeys(1));
  // The far corner dome goes first, then the middle drum with the great dome, then the three
  // nearer corners. In any other order a far dome would be painted over a near one.
  smallDome(0.3, 0.35);
  // The drum is storeys(3) high on top of storeys(4), and its dome starts at storeys(7). They meet
  // only as long as `storeys` is proportional to its argument.
  isoBox(scene, rect(0.4, 0.43, 0.6, 0.62), storeys(4), storeys(3), wall);
  drawOnionDome(scene, point(0.5, 0.52, storeys(7)), 11, townColors.finial[0]);
  smallDome(0.7, 0.35);
  smallDome(0.3, 0.7);
  smallDome(0.7, 0.7);
};

/** Gilded: without them dark roofs above each other are one black shape by night. */
function drawEaves(scene: CityMapScene, roof: Rect, z: number) {
  // The far corner is skipped, since only the two edges facing the viewer are drawn. The right one
  // is darker, like a side turned from the light. The gold does not pass through `nightShade`, so
  // it stays bright in the dark.
  const [, right, front, left] = groundQuad(scene, roof, z) as [Point, Point, Point, Point];
  drawLine(scene, left, front, townColors.finial[0], 0.6);
  drawLine(scene, front, right, shadeColor(townColors.finial[0], 0.75), 0.6);
}

const gateRed = '#d0402e';

/** Five roofs above each other, and a red gate before them. */
const pagoda: BlockPainter = (scene, { rect, point }) => {
  // From bottom to top, so that each storey covers the middle of the roof below. Storeys start 11
  // apart with walls 8 high, which puts the roofs at 8, 19, 30, 41 and 52. Each side moves in by
  // 0.045 a time, so the fifth storey spans only 0.48 to 0.52, and a sixth would turn inside out.
  for (let k = 0; k < 5; k++) {
    const tier = rect(0.3 + 0.045 * k, 0.3 + 0.045 * k, 0.7 - 0.045 * k, 0.7 - 0.045 * k);
    isoBox(scene, tier, 11 * k, 8, nightShade(scene, townColors.plaster));
    const roof = insetRect(tier, -0.06);
    drawRoof(scene, roof, 11 * k + 8, 'pagoda', '#3a3f47');
    drawEaves(scene, insetRect(roof, -0.07), 11 * k + 8);
  }
  drawSpire(scene, point(0.5, 0.5, 62), 16, 1.5, townColors.finial[0]);

  const [left, right] = [point(0.92, 0.6), point(0.92, 0.2)];
  // The post at b = 0.2 is farther away, so it is painted first.
  for (const { x, y } of [right, left]) fillRect(scene, x - 1.5, y - 18, 3, 18, gateRed);
  const beam = (reach: number, height: number, color: string, width: number) =>
    drawLine(
      scene,
      { x: left.x - reach, y: left.y - height },
      { x: right.x + reach, y: right.y - height },
      color,
      width,
    );
  // The red beam is 3 thick around a height of 19, so it covers about 17.5 to 20.5 and closes over
  // the posts, which end at 18. The dark one, 2 thick around 21.5, lies directly on it.
  beam(4, 19, gateRed, 3);
  beam(5, 21.5, '#2b2b2b', 2);
};

/** A long nave under a green roof, and one tower with a tall spire. */
const cathedral: BlockPainter = (scene, { seed, rect, point }) => {
  const stone = nightShade(scene, townColors.stone);
  const nave = rect(0.15, 0.35, 0.85, 0.68);
  isoBox(scene, nave, 0, storeys(5), stone);
  floorWindowBands(scene, nave, 3, seed, storeys(1));
  drawRoof(scene, nave, storeys(5), 'pitch', townColors.copper);

  // The tower overlaps the end of the nave and is deeper at both front and back. Painted later, it
  // hides the end of the green roof.
  const tower = rect(0.68, 0.3, 0.9, 0.72);
  isoBox(scene, tower, 0, storeys(10), stone);
  // The openings span 0.16 to 0.44 and 0.56 to 0.84 of the wall, which leaves equal margins of
  // 0.16.
  const belfry = { count: 2, first: 0.16, step: 0.4, width: 0.28, low: storeys(5.2), high: storeys(7.2) };
  arcade(scene, tower, { ...belfry, color: scene.byNight(townColors.arch) });
  drawSpire(scene, point(0.79, 0.51, storeys(10)), 40, 7, roundShade(scene, townColors.copper));
  fillDisc(scene, point(0.79, 0.72, storeys(8)), 3, nightShade(scene, townColors.plaster));
};

/** One great dome between two minarets. */
const mosque: BlockPainter = (scene, { seed, rect, point }) => {
  const wall = nightShade(scene, cityStyles.arab.roofCol ?? townColors.adobe);
  const minaret = (a: number, b: number) => {
    const around = (reach: number) => rect(a - reach, b - reach, a + reach, b + reach);
    isoBox(scene, around(0.04), 0, storeys(9), wall);
    isoBox(scene, around(0.055), storeys(7), 2, nightShade(scene, townColors.trim));
    drawSpire(scene, point(a, b, storeys(9)), 10, 3, roundShade(scene, townColors.turquoise));
  };
  // The far minaret comes before the hall and the near one after the dome, so the hall stands
  // between them in depth.
  minaret(0.12, 0.2);
  const hall = rect(0.25, 0.28, 0.75, 0.78);
  isoBox(scene, hall, 0, storeys(3), wall);
  floorWindowBands(scene, hall, 2, seed, storeys(0.5));
  drawDome(scene, point(0.5, 0.53, storeys(3)), 18, townColors.turquoise);
  minaret(0.88, 0.86);
};

/** Two yellow towers before a rose nave. */
const twin: BlockPainter = (scene, { seed, rect, point }) => {
  const nave = rect(0.2, 0.35, 0.8, 0.75);
  isoBox(scene, nave, 0, storeys(5), nightShade(scene, townColors.rose));
  floorWindowBands(scene, nave, 3, seed, storeys(1));
  drawRoof(scene, nave, storeys(5), 'pitch', cityStyles.eu.roofCol);
  drawDome(scene, point(0.5, 0.55, storeys(5) + 9), 10, townColors.turquoise);
  for (const a of [0.22, 0.68]) {
    // The towers reach b = 0.8 and the nave only 0.75, so they stand out before its front, and
    // they are painted after its roof and dome.
    const tower = rect(a, 0.66, a + 0.12, 0.8);
    isoBox(scene, tower, 0, storeys(9), nightShade(scene, '#f7e3a6'));
    singleArch(scene, tower, [0.25, 0.75], [storeys(6.8), storeys(8.4)], scene.byNight(townColors.opening), true);
    drawDome(scene, point(a + 0.06, 0.73, storeys(9)), 5, accentColors[2]);
  }
};

/** A tall portal in blue tiles, a ribbed dome behind it and a minaret on each side. */
const madrasa: BlockPainter = (scene, { rect, point }) => {
  const wall = nightShade(scene, townColors.adobe);
  const tiles = nightShade(scene, townColors.turquoise);
  const blue = nightShade(scene, '#2b5fa8');
  const top = storeys(4);

  const body = rect(0.18, 0.16, 0.82, 0.62);
  isoBox(scene, body, 0, top, wall);
  // The fifth niche starts at 0.06 + 4 × 0.19 = 0.82 and ends at 0.95 of the wall.
  const niches = { count: 5, first: 0.06, step: 0.19, width: 0.13 };
  arcade(scene, body, {
    ...niches,
    low: 3,
    high: storeys(2.8),
    color: scene.byNight(['#7a5a3e', townColors.arch[1]]),
  });
  wallBand(scene, body, storeys(3.5), top, tiles);

  const drum = rect(0.38, 0.28, 0.62, 0.5);
  isoBox(scene, drum, top, 10, wall);
  wallBand(scene, drum, top + 6, top + 10, blue);
  drawRibbedDome(scene, point(0.5, 0.39, top + 10), 21, '#2fa7b8');

  // Starts at b = 0.6, just inside the body that ends at 0.62, so there is no gap between them. At
  // twice the body's height it has to be painted after the drum and dome behind it.
  const portal = rect(0.33, 0.6, 0.67, 0.72);
  isoBox(scene, portal, 0, storeys(8), wall);
  const [front] = footprintEdges(portal);
  if (front) {
    // Layers on one face, larger before smaller: a tiled band across the top, blue strips up to
    // its lower edge, a blue arch, and the dark opening within it. Swapping the two arches would
    // hide the opening.
    edgeFace(scene, front, 0, 1, storeys(7.1), storeys(8), tiles);
    edgeFace(scene, front, 0, 0.07, 0, storeys(7.1), blue);
    edgeFace(scene, front, 0.93, 1, 0, storeys(7.1), blue);
    drawArch(scene, front, 0.17, 0.83, 0, storeys(6.6), blue);
    drawArch(scene, front, 0.25, 0.75, 0, storeys(5.8), scene.byNight([townColors.opening[0], '#1c1c22']));
  }

  for (const a of [0.1, 0.9]) {
    const [shaft, b] = [storeys(13), 0.78];
    drawRoundTower(scene, point(a, b), {
      height: shaft,
      bottom: 6.5,
      top: 4.2,
      color: townColors.adobe,
      rings: [0.35, 0.62, 0.86],
      ringColor: '#2aa3b8',
    });
    // This platform is 3 high and rests on the shaft, so the small dome begins at shaft + 3.
    isoBox(scene, rect(a - 0.05, b - 0.05, a + 0.05, b + 0.05), shaft, 3, nightShade(scene, townColors.trim));
    drawRibbedDome(scene, point(a, b, shaft + 3), 4.5, townColors.turquoise);
  }
};

/** A steep red roof, and a tower with a clock and the tallest spire of all. */
const kirche: BlockPainter = (scene, { rect, point }) => {
  const wall = nightShade(scene, townColors.plaster);
  const nave = rect(0.14, 0.36, 0.72, 0.7);
  isoBox(scene, nave, 0, storeys(5), wall);
  const windows = { count: 4, first: 0.1, step: 0.22, width: 0.1 };
  arcade(scene, nave, { ...windows, low: storeys(0.6), high: storeys(4), color: scene.byNight(townColors.arch) });
  drawRoof(scene, nave, storeys(5), 'steep', cityStyles.de.roofCol);

  const tower = rect(0.7, 0.42, 0.9, 0.64);
  isoBox(scene, tower, 0, storeys(12), wall);
  const belfry = scene.byNight([townColors.opening[0], '#1f1f1f']);
  singleArch(scene, tower, [0.3, 0.7], [storeys(9), storeys(11)], belfry);
  drawDials(scene, tower, storeys(7.6), 3.4, townColors.frame[0]);
  drawSpire(scene, point(0.8, 0.53, storeys(12)), 58, 9, roundShade(scene, townColors.slate));
};

/** Courses of warm stone under low orange tiles, a wide drum with a dome, a belfry beside it. */
const byzantine: BlockPainter = (scene, { rect, point }) => {
  const tiles = '#c0603a';
  const wall = nightShade(scene, '#d9c08e');
  const body = rect(0.2, 0.28, 0.7, 0.72);
  isoBox(scene, body, 0, storeys(4), wall);
  // Thin darker courses, 0.6 high, end at the top of the first three storeys. The fourth gets none
  // because the roof starts there. The door follows, so the courses do not run across it.
  for (let k = 1; k <= 3; k++) wallBand(scene, body, storeys(k) - 0.6, storeys(k), shadeColor(wall, 0.88));
  singleArch(scene, body, [0.4, 0.6], [storeys(0.5), storeys(3)], scene.byNight(townColors.arch), true);
  drawRoof(scene, body, storeys(4), 'hip', tiles);
  // It gets the day colour instead of `wall`, as `drawRoundTower` is called elsewhere too. Its
  // foot is 4 above the eaves, within the slope of the roof, and 4 + 14 = 18 is where the dome
  // starts.
  const drum = { height: 14, bottom: 13, top: 13, color: '#d9c08e' };
  drawRoundTower(scene, point(0.45, 0.5, storeys(4) + 4), drum);
  drawDome(scene, point(0.45, 0.5, storeys(4) + 18), 13, '#c8693e');
  drawSpire(scene, point(0.45, 0.5, storeys(4) + 30), 6, 1, '#d4a017');

  const belfry = rect(0.76, 0.62, 0.88, 0.74);
  isoBox(scene, belfry, 0, storeys(9), wall);
  singleArch(scene, belfry, [0.25, 0.75], [storeys(6.6), storeys(8.4)], scene.byNight(townColors.opening), true);
  drawRoof(scene, belfry, storeys(9), 'hip', tiles);
};

const thatch = '#2e2a26';

/** A tower of thatched roofs that grow smaller towards the sky. */
function drawMeru(scene: CityMapScene, { rect }: Block, [a, b]: Place, tiers: number) {
  const square = (reach: number) => rect(a - reach, b - reach, a + reach, b + reach);
  stack(scene, 0, [
    [square(0.08), 8, nightShade(scene, townColors.templeStone)],
    [square(0.05), 7, nightShade(scene, '#7a5236')],
  ]);
  // The two base blocks are 8 and 7 high, so the first roof is at 15. With nine tiers the last one
  // is at 15 + 6.5 × 8 = 67 and reaches 0.09 - 0.048 = 0.042 from the middle. The reach would be
  // zero at the sixteenth tier, so `tiers` must stay well below that.
  for (let j = 0; j < tiers; j++) {
    const roof = square(0.09 - 0.006 * j);
    drawRoof(scene, roof, 15 + 6.5 * j, 'hip', thatch);
    drawEaves(scene, insetRect(roof, -0.03), 15 + 6.5 * j);
  }
}

/** A walled temple: three tiered towers, a shrine, and a gate split down the middle. */
const pura: BlockPainter = (scene, block) => {
  const { rect, point } = block;
  const brick = nightShade(scene, '#b5583a');
  const stone = nightShade(scene, townColors.templeStone);
  // The towers are called from far to near, and the tallest is at the back, where the others
  // cannot hide it.
  drawMeru(scene, block, [0.18, 0.18], 9);
  drawMeru(scene, block, [0.48, 0.14], 7);
  drawMeru(scene, block, [0.74, 0.2], 5);

  isoBox(scene, rect(0.78, 0.48, 0.9, 0.6), 0, 26, brick);
  drawRoof(scene, rect(0.77, 0.47, 0.91, 0.61), 26, 'thatch', scene.styleRow.roofCol ?? thatch);

  // Two stepped halves with a passage between them, 0.42 to 0.56 at the ground. Each half has five
  // layers 7 high, 35 in all. A layer loses 0.01 at both ends and half as much in depth, so the
  // top one spans 0.26 to 0.38 in the left half.
  for (const a of [0.22, 0.56]) {
    for (let j = 0; j < 5; j++) {
      const e = 0.01 * j;
      const step = rect(a + e, 0.82 + 0.5 * e, a + 0.2 - e, 0.9 - 0.5 * e);
      isoBox(scene, step, 7 * j, 7, j % 2 === 1 ? stone : brick);
    }
  }
  const shade = { height: 16, rx: 6, ry: 2.6, pole: scene.byNight(townColors.post) };
  parasol(scene, point(0.12, 0.9), { ...shade, color: accentColors[2] });
  parasol(scene, point(0.88, 0.9), { ...shade, color: '#f4f4f0' });
};

/**
 * Ends at b = 0.82, where the gate begins, so the strip before the gate keeps the square's paving.
 */
const templeCourt: BlockPainter = (scene, { rect }) =>
  fillGround(scene, rect(0.06, 0.06, 0.94, 0.82), scene.byNight(['#d8c0a0', '#4f463c']));

/** Churches, mosques and temples, painted at once by the item that stands on the square. */
export const worshipLandmarks: Record<
  'church' | 'pagoda' | 'cathedral' | 'mosque' | 'twin' | 'madrasa' | 'kirche' | 'byzantine' | 'pura',
  BlockPainter
> = { church, pagoda, cathedral, mosque, twin, madrasa, kirche, byzantine, pura };

/** What lies on the square under them. */
export const worshipGrounds: Painters<'pura'> = { pura: templeCourt };
