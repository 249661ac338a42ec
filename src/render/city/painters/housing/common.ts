/*
 * Paints seven kinds of housing, one map cell at a time, and offers the painters in a table keyed
 * by kind. Each painter fills its ground first and then queues what stands on it through
 * `pushItem`, as a callback with a depth key; a smaller key lies behind a larger one. For a
 * building the key is normally the sum of its right and front edges, on the same scale as `x + y`
 * plus an offset inside the cell. Variation comes from the block's seed combined with fixed salt
 * numbers, so changing a salt changes the look of existing blocks.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { hashPick, seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import { roundHalfUp } from '../../../../base/numbers.ts';
import type { Rect } from '../../../common/canvas.ts';
import { cityStyles } from '../../../common/city-styles.ts';
import type { Pair } from '../../../common/theme.ts';
import { accentColors, neonColors, signColors, snowyGround, townColors } from '../../../common/town-colors.ts';
import { at, type BlockPainter, type Painters } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { crowd, pushWalker } from '../../kit/figures/people.ts';
import { drawTree, trees } from '../../kit/figures/trees.ts';
import { pushCar } from '../../kit/figures/vehicles.ts';
import { edgeLength, footprintEdges, insetRect } from '../../kit/footprints.ts';
import type { ShopBrand } from '../../kit/kinds.ts';
import { glassColor, nightShade, openGround, openWater } from '../../kit/palette.ts';
import { isoPoint, storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, fillCell, fillGround, fillPoly, fillRect, groundQuad, isoBox } from '../../kit/shapes.ts';
import { canopy, equalOpenings, openings } from '../../kit/structures/motifs.ts';
import { buildingBlock } from '../../kit/structures/plain-building.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';
import { drawSignboard } from '../../kit/structures/signboards.ts';
import { stoneLantern } from '../../kit/structures/stone-lantern.ts';
import { shopBrands } from '../../layout/shop-brands.ts';
import { lowWalls, storeyFace } from './walls.ts';

/** Four town houses wall to wall, in neighbouring colours of the region. */
const townHouses: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  fillCell(scene, x, y, scene.palette.walk);
  const first = Math.floor(9 * seededHash(seed, 1));
  const frame = scene.byNight([townColors.frame[0], '#1f2a33']);
  for (let i = 0; i < 4; i++) {
    // Steps of 0.225 with a width of 0.215 leave a gap of 0.01 between houses: the first spans
    // 0.06 to 0.275, the last 0.735 to 0.95.
    const from = 0.06 + 0.225 * i;
    const plan = rect(from, 0.16, from + 0.215, 0.6);
    // Two or three storeys when `outer` is set, otherwise three or four, for a hash from 0 up to
    // but not including 1. The salt `i + 3` lets each house in the row differ.
    const floors = (outer ? 2 : 3) + Math.floor(2 * seededHash(seed, i + 3));
    const wall = cycle(lowWalls(scene), i + first);
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, floors * storeyHeight, nightShade(scene, wall));
      // One bay on side 0 and three on side 1, so the door test below hits the middle bay of side
      // 1 at ground level. Inside this callback `at` is a share of the bay along the wall; it
      // hides the imported `at`, which the tree places further down use for positions in the cell.
      openings(plan, [1, 3], floors, ({ edge, side, floor, bay, at }) => {
        const isDoor = side === 1 && floor === 0 && bay === 1;
        storeyFace(scene, edge, at(0.3), at(0.7), isDoor ? 0 : floor + 0.3, floor + 0.78, frame);
        // `storeyFace` measures height in storeys, while `isoBox` wants raw height. The glass runs
        // from 0.36 to 0.72 of a storey inside a frame from 0.3 to 0.78; a door starts at 0 but
        // ends at the same 0.72, so its top lines up with the windows.
        const [low, color] = isDoor ? [0, scene.byNight(townColors.door)] : [floor + 0.36, glassColor(scene)];
        storeyFace(scene, edge, at(0.34), at(0.66), low, floor + 0.72, color);
      });
      const roof = scene.styleRow.roofCol ?? shadeColor(wall, 0.6);
      drawRoof(scene, plan, floors * storeyHeight, 'pitch', roof);
    });
  }
  trees(scene, block, [at(0.15, 0.86), at(0.5, 0.86), at(0.85, 0.86)], 0.7, (_a, _b, i) => seed + i);
};

const villaCars = ['#c8573f', '#f0f0f0', '#3d6fd1', '#444c55'];

/** Three houses on a lawn, with a drive and mostly a pool. */
const villas: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  const { palette, styleRow } = scene;
  fillCell(scene, x, y, palette.grass);
  // Only an explicit `false` removes the pool; a style row that leaves the setting out still gets
  // one.
  if (styleRow.pool !== false) {
    const pool = groundQuad(scene, rect(0.12, 0.6, 0.38, 0.82));
    fillPoly(scene, pool, openWater(scene, townColors.pool), scene.byNight(townColors.poolRim));
  }
  fillGround(scene, rect(0.44, 0.2, 1, 0.3), palette.walk);

  // The order of this list does not decide what covers what. Right plus front edge gives 0.84,
  // 1.80 and 1.26, so the third house is layered between the other two.
  const plans = [rect(0.08, 0.1, 0.44, 0.4), rect(0.56, 0.56, 0.92, 0.88), rect(0.58, 0.08, 0.9, 0.36)];
  plans.forEach((plan, i) => {
    const wall = nightShade(scene, hashPick(lowWalls(scene), seed, i + 5));
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, 1.6 * storeyHeight, wall);
      for (const edge of footprintEdges(plan)) {
        storeyFace(scene, edge, 0.15, 0.4, 0.4, 1.1, glassColor(scene));
        storeyFace(scene, edge, 0.6, 0.85, 0.4, 1.1, glassColor(scene));
      }
      drawRoof(scene, plan, 1.6 * storeyHeight, 'pitch', styleRow.roofCol);
    });
  });

  const places = [0, 1, 2].map((j) => at(0.1 + 0.8 * seededHash(seed, j + 20), 0.45 + 0.1 * seededHash(seed, j + 30)));
  trees(scene, block, places, 0.75, (_a, _b, j) => seed + 3 * j);
  // The colour has its own salt, 41. Reusing 40 would tie it to the draw that has just been
  // limited to values below 0.6, and part of the list could then not be reached evenly.
  if (seededHash(seed, 40) < 0.6) pushCar(scene, x + 0.75, y + 0.25, 'x', hashPick(villaCars, seed, 41));
};

const slidingPanel: Pair = [townColors.timber[0], '#3a2e24'];

/** Low houses of wood and plaster around a garden. */
const woodenHouses: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, scene.palette.walk);
  fillGround(scene, rect(0.5, 0.5, 0.95, 0.95), scene.palette.grass);

  const plans = [rect(0.06, 0.08, 0.42, 0.42), rect(0.52, 0.08, 0.92, 0.4), rect(0.06, 0.54, 0.42, 0.9)];
  plans.forEach((plan, i) => {
    const floors = seededHash(seed, i) < 0.6 ? 2 : 1;
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, floors * storeyHeight, nightShade(scene, '#f3efe6'));
      // The four shares are left, right, bottom and top within one bay of one storey, so each
      // panel covers 0.12 to 0.88 of its bay.
      equalOpenings(scene, plan, 4, floors, [0.12, 0.88, 0.25, 0.85], scene.byNight(slidingPanel));
      // Roofs take the `jp` colour whatever the style of the scene, unlike the other houses here,
      // which ask `scene.styleRow`.
      drawRoof(scene, plan, floors * storeyHeight, 'pagoda', cityStyles.jp.roofCol);
    });
  });

  // The lantern stands at 0.78 + 0.7 = 1.48 and the tree at 0.65 + 0.85 = 1.5, almost level in
  // depth. The keys 1.5 and 1.6 put the tree clearly in front.
  pushItem(scene, x + y + 1.5, () => stoneLantern(scene, point(0.78, 0.7)));
  pushItem(scene, x + y + 1.6, () => drawTree(scene, x + 0.65, y + 0.85, 0.8, seed));
};

const boardBrands: ShopBrand[] = ['bakery', 'coffee', 'apteka', 'flowers', 'vet', 'shest'];

/** An advertisement on two posts, near the front of a roof. */
function roofBoard(scene: CityMapScene, [x0, , x1, y1]: Rect, roof: number, brand: ShopBrand) {
  // `roof` is a raw height, not a number of storeys. The posts bridge the 2.5 between the roof and
  // the lower edge of the board, which is itself 7.5 high.
  const [y, bottom] = [y1 - 0.05, roof + 2.5];
  for (const x of [x0 + 0.1, x1 - 0.1]) {
    const post = scene.byNight(['#8a9098', '#5a6168']);
    drawLine(scene, isoPoint(scene, x, y, roof), isoPoint(scene, x, y, bottom), post, 1);
  }
  const line = { a: { x: x0 + 0.05, y }, b: { x: x1 - 0.05, y } };
  drawSignboard(scene, line, 0, 1, bottom, bottom + 7.5, shopBrands[brand]);
}

/** Two narrow houses full of shops: signs up the walls, awnings along the street, sometimes a board on the roof. */
const shops: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  // `block` is renamed because the parameter already has that name. A style row without block
  // colours borrows just the first one from `cn`.
  const { neon, block: walls = cityStyles.cn.block?.slice(0, 1) ?? [] } = scene.styleRow;
  const signs = neon ? neonColors : signColors;
  fillCell(scene, x, y, scene.palette.walk);

  const most = outer ? 3 : 4 + Math.floor(5 * seededHash(seed, 2));
  const firstSign = Math.floor(4 * seededHash(seed, 9));
  [rect(0.1, 0.14, 0.48, 0.62), rect(0.54, 0.14, 0.9, 0.62)].forEach((plan, i) => {
    // The second house is two storeys lower but keeps at least two. With `most` at 8 the pair has
    // 8 and 6 storeys; with `most` at 3 it has 3 and 2, as 3 - 2 = 1 is raised.
    const floors = Math.max(2, most - 2 * i);
    const color = nightShade(scene, hashPick(walls, seed, i + 7));
    pushItem(scene, plan[2] + plan[3], () => {
      buildingBlock(scene, plan, { floors, color, seed: seed + i, shopfront: true });
      footprintEdges(plan).forEach((edge, side) => {
        const sign = cycle(signs, i + side + firstSign);
        // The upright sign begins above the shopfront and stops at the roof or at five storeys,
        // whichever is lower: a house of 2 ends it at 2, a house of 8 at 5.
        storeyFace(scene, edge, 0.72, 0.84, 1.2, Math.min(floors, 5), scene.dark ? sign : shadeColor(sign, 0.95));
        // The colour depends on the side alone, so both houses carry the same band on matching
        // walls.
        storeyFace(scene, edge, 0.05, 0.95, 0.85, 1.1, cycle(signs, side + 1));
      });
      if (i === 0 && !outer && !neon) roofBoard(scene, plan, floors * storeyHeight, hashPick(boardBrands, seed, 11));
    });
  });
  crowd(
    scene,
    block,
    3,
    (j) => at(0.2 + 0.25 * j, 0.75 + 0.12 * seededHash(seed, j)),
    (j) => cycle(accentColors, seed + j),
  );
};

const slabColors = [townColors.apricot, '#e3d9c6', '#cfd6d9', '#e6cfc0'];

/** A slab of flats with balconies, and a slide in the yard before it. */
const oldSlab: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect, point } = block;
  fillCell(scene, x, y, scene.palette.walk);
  fillGround(scene, rect(0.2, 0.55, 0.62, 0.9), openGround(scene, townColors.clayYard, snowyGround.dirt));

  const plan = rect(0.06, 0.12, 0.94, 0.42);
  const floors = outer ? 4 : 5;
  const color = nightShade(scene, hashPick(slabColors, seed, 1));
  pushItem(scene, plan[2] + plan[3], () => {
    buildingBlock(scene, plan, { floors, color, seed });
    openings(plan, 4, floors, ({ edge, side, floor, at }) => {
      // Side 1 and the ground floor stay without balconies. Five storeys with four bays therefore
      // give 4 x 4 = 16 of them on side 0.
      if (side === 1 || floor === 0) return;
      storeyFace(scene, edge, at(0.24), at(0.64), floor + 0.05, floor + 0.3, scene.byNight(townColors.balcony));
    });
  });

  pushItem(scene, x + y + 1.3, () => {
    const foot = point(0.35, 0.7);
    fillRect(scene, foot.x - 1, foot.y - 8, 2, 8, nightShade(scene, accentColors[0]));
    // `foot` is a point on the screen, so these offsets are screen units and y grows downwards.
    // The chute drops from the top of the ladder, 8 above the foot, to ground level 9 units to the
    // right.
    const chute = [
      { x: foot.x, y: foot.y - 8 },
      { x: foot.x + 9, y: foot.y - 1 },
      { x: foot.x + 9, y: foot.y + 1 },
      { x: foot.x, y: foot.y - 6 },
    ];
    fillPoly(scene, chute, nightShade(scene, accentColors[2]));
  });
  for (let j = 0; j < 3; j++) {
    // Salts 5 to 7 set one coordinate and 8 to 10 the other, so no draw is used twice. The ranges,
    // 0.3 to 0.6 and 0.62 to 0.84, keep the walkers on the yard filled above.
    const [a, b] = [0.3 + 0.3 * seededHash(seed, j + 5), 0.62 + 0.22 * seededHash(seed, j + 8)];
    pushWalker(scene, x + a, y + b, cycle(accentColors, seed + 2 * j), 2 * j);
  }
  trees(scene, block, [at(0.78, 0.6), at(0.78, 0.85)], 0.9, (_a, _b, j) => seed + j);
};

/** Three wings around a garden that is open to the street. */
const courtyardHouse: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  fillCell(scene, x, y, scene.palette.walk);
  fillGround(scene, rect(0.34, 0.36, 0.66, 0.82), openGround(scene, townColors.courtGarden));

  const floors = outer ? 2 : 3;
  const top = floors * storeyHeight;
  const color = nightShade(scene, hashPick(lowWalls(scene), seed, 1));
  const opening = scene.byNight(['#6b5a44', '#2b2620']);
  const grille = scene.styleRow.grille ? nightShade(scene, '#2aa3b8') : undefined;
  // Order matters: index 0 must remain the back wing, because its key is lowered below. Its edges
  // add up to 1.22, which would put it in front of the left wing at 1.16; less 0.5 it sorts at
  // 0.72.
  [rect(0.08, 0.08, 0.92, 0.3), rect(0.08, 0.3, 0.3, 0.86), rect(0.7, 0.3, 0.92, 0.86)].forEach((plan, i) => {
    const [x0, y0, x1, y1] = plan;
    // About six bays per cell length, but at least two: the long wall of the back wing, 0.84,
    // gives 5.04 and so 5, while its short end of 0.22 would give 1 and is raised to 2.
    const bays = footprintEdges(plan).map((edge) => Math.max(2, roundHalfUp(6 * edgeLength(edge))));
    // The wing at the back reaches as far to the right as the others, and lies behind them all the same.
    pushItem(scene, x1 + y1 - (i === 0 ? 0.5 : 0), () => {
      isoBox(scene, plan, 0, top, color);
      equalOpenings(scene, plan, bays as [number, number], floors, [0.3, 0.65, 0.25, 0.8], opening);
      // Covers the lower part of the same openings, from 0.25 to 0.5 of the storey, so it has to
      // follow the pass that fills them up to 0.8.
      if (grille) equalOpenings(scene, plan, bays as [number, number], floors, [0.3, 0.65, 0.25, 0.5], grille);
      isoBox(scene, [x0, y0, x1, y0 + 0.02], top, 1.6, shadeColor(color, 1.05));
      isoBox(scene, [x1 - 0.02, y0, x1, y1], top, 1.6, shadeColor(color, 1.05));
    });
  });
  pushItem(scene, x + y + 1.1, () => drawTree(scene, x + 0.5, y + 0.6, 0.9, seed));
};

const clothColors = ['#c0392b', '#f2c230', '#3d6fd1', '#2f8f6a', '#e07a9a', '#f5b26b'];

/** Six market stalls under cloths of six colours. */
const marketStalls: BlockPainter = (scene, block) => {
  const { x, y, seed } = block;
  fillCell(scene, x, y, scene.palette.walk);
  for (let k = 0; k < 6; k++) {
    // `k % 3` is the column and `Math.floor(k / 3)` the row: stall 4 is centred on 0.5, 0.7.
    const [a, b] = [0.2 + 0.3 * (k % 3), 0.25 + 0.45 * Math.floor(k / 3)];
    const [left, back, right, front] = [a - 0.1, b - 0.07, a + 0.1, b + 0.07];
    const plan = block.rect(left, back, right, front);
    // Behind its customer, who stands close to the counter.
    pushItem(scene, plan[2] + plan[3] - 0.05, () => {
      isoBox(scene, plan, 0, 3, nightShade(scene, '#a07a52'));
      // Three posts only: the missing corner, left and back, is the one farthest from the viewer.
      // They start on the counter at 3 and end at 8, where the cloth begins.
      const posts = [at(left, front), at(right, front), at(right, back)];
      canopy(scene, block, posts, [3, 8], scene.byNight(['#555555', '#777777']), 0.7);
      // A negative inset enlarges the rectangle, so the cloth hangs 0.02 over the counter on each
      // side.
      drawRoof(scene, insetRect(plan, -0.02), 8, 'pitch', cycle(clothColors, k + seed));
    });
    // The customer stands at a + b + 0.16, just short of the counter's front corner at a + b +
    // 0.17. That is why the stall's key is lowered by 0.05, to a + b + 0.12.
    pushWalker(scene, x + a + 0.02, y + b + 0.14, cycle(accentColors, k + seed), k);
  }
  for (let j = 0; j < 3; j++) {
    // Strollers keep to the aisle between 0.48 and 0.56: the first row of counters ends at 0.32
    // and the second starts at 0.63.
    const [a, b] = [0.15 + 0.7 * seededHash(seed, j + 50), 0.48 + 0.08 * seededHash(seed, j + 60)];
    pushWalker(scene, x + a, y + b, cycle(accentColors, 3 * j + seed), j + 3);
  }
};

/** Houses that are known everywhere. */
export const commonHousing: Painters<'row' | 'villa' | 'jhouse' | 'shop' | 'khrush' | 'court' | 'stalls'> = {
  row: townHouses,
  villa: villas,
  jhouse: woodenHouses,
  shop: shops,
  khrush: oldSlab,
  court: courtyardHouse,
  stalls: marketStalls,
};
