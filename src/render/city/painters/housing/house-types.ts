/*
 * Draws the house types that an ordinary block can hold, one painter for each, looked up in the
 * record at the end. A painter reads a settled lot, makes its plans as shares of the block and
 * hands plain volumes to body, or queues a callback of its own when it needs steps, a deck or a
 * special roof. What is queued is painted by depth, so painters steer overlaps with dd or a fixed
 * depth rather than by the order of their calls. Different numbers given to chance keep decisions
 * apart, and the block's seed plus a small index varies the facades.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { hashPick } from '../../../../base/hash.ts';
import { roundHalfUp } from '../../../../base/numbers.ts';
import type { Rect } from '../../../common/canvas.ts';
import { cityStyles } from '../../../common/city-styles.ts';
import { accentColors, townColors } from '../../../common/town-colors.ts';
import { at, type Block, type Place } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { trees } from '../../kit/figures/trees.ts';
import { edgeFace, footprintEdges, insetRect } from '../../kit/footprints.ts';
import type { HouseFront, HouseTop, HouseType } from '../../kit/kinds.ts';
import { nightShade, openGround, openWater } from '../../kit/palette.ts';
import { isoPoint, storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, fillEllipse, fillGround, isoBox } from '../../kit/shapes.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';
import { paintFacade } from './fronts.ts';
import { buildingVolume, dressRoof, isPitched, type Volume } from './volumes.ts';

/** What is settled about a block before its houses are drawn. Colours are shaded by night already. */
export interface Lot {
  scene: CityMapScene;
  block: Block;
  /** Near the edge of the city. */
  low: boolean;
  main: string;
  /**
   * Equal to main unless chance(3) is below 0.4, so in about six blocks of ten there is no
   * contrast.
   */
  second: string;
  front: HouseFront;
  midTop: HouseTop;
  tallTop: HouseTop;
  /** Of the region's houses, tall or not. */
  regionTop: HouseTop;
  /** How much taller than usual this region builds. */
  tower: number;
  lowFloors: number;
  midFloors(least: number, most: number): number;
  tallFloors(least: number, most: number): number;
  /** 0 to 1, always the same for one number. */
  chance(k: number): number;
  /** One of the walls of the region, and one of those of its low houses. */
  wall(i: number): string;
  lowWall(k: number): string;
}

type HousePainter = (lot: Lot) => void;

type Shares = readonly [a0: number, b0: number, a1: number, b1: number];

/** One body in the colours and with the facade of the block. */
function body({ scene, block, main, front, midTop }: Lot, plan: Shares, floors: number, more: Partial<Volume> = {}) {
  // The extra fields are spread last, so they win over the usual ones, floors included.
  const usual = { color: main, win: front, top: midTop, seed: block.seed };
  buildingVolume(scene, block.rect(...plan), { ...usual, floors, ...more });
}

function shrubs({ scene, block }: Lot, places: readonly Place[], scale = 0.8) {
  trees(scene, block, places, scale, (a, b) => block.seed + 10 * a + b);
}

/** Snow covers it like any other ground. */
const lawn = ({ scene }: Lot, color: string) => (scene.snowy() ? scene.palette.grass : color);

const slab: HousePainter = (lot) => {
  const floors = lot.low ? lot.lowFloors : lot.midFloors(5, 11);
  const plan: Shares = lot.chance(7) < 0.5 ? [0.1, 0.22, 0.9, 0.56] : [0.24, 0.1, 0.58, 0.9];
  // From 8 floors up the slab gets a flat roof, whatever the region builds; 7 still takes midTop.
  body(lot, plan, floors, { top: floors > 7 ? 'flat' : lot.midTop });
  shrubs(lot, [at(0.15, 0.86), at(0.82, 0.86)]);
};

// Wings around a yard get a `dd` that puts them behind its trees; two equal depths would be left to rounding.

const twoWings: HousePainter = (lot) => {
  const { block, second, chance } = lot;
  const floors = lot.low ? lot.lowFloors : lot.midFloors(4, 9);
  // At least 2 floors: a low block of 3 would otherwise leave a wing of 1. The near corners of
  // both plans add up to 1.28, so the unequal dd values alone decide that the back wing is painted
  // first.
  const lower = Math.max(2, chance(8) < 0.5 ? floors : floors - 2);
  body(lot, [0.1, 0.1, 0.9, 0.38], floors, { dd: -0.2 });
  body(lot, [0.1, 0.38, 0.38, 0.9], lower, { color: second, seed: block.seed + 1, dd: -0.1 });
  shrubs(lot, [at(0.6, 0.65)], 0.9);
  shrubs(lot, [at(0.8, 0.82)]);
};

const threeWings: HousePainter = (lot) => {
  const { block, second } = lot;
  // The wings step down by one floor, and as midFloors gives at least 5 here, the lowest still has
  // 3. The last wing goes without dd because it stands in front of the yard and may cover the
  // trees.
  const floors = lot.midFloors(5, 10);
  body(lot, [0.1, 0.1, 0.9, 0.34], floors, { dd: -0.24 });
  body(lot, [0.1, 0.34, 0.34, 0.9], floors - 1, { seed: block.seed + 1, dd: -0.22 });
  body(lot, [0.66, 0.34, 0.9, 0.9], floors - 2, { color: second, seed: block.seed + 2 });
  shrubs(lot, [at(0.5, 0.55)]);
  shrubs(lot, [at(0.5, 0.78)], 0.7);
};

/** Houses on all sides; through the gap one sees the lawn. */
const courtyard: HousePainter = (lot) => {
  const { scene, block, second } = lot;
  const floors = lot.low ? lot.lowFloors : lot.midFloors(4, 7);
  const lower = Math.max(2, floors - 2);
  // Goes under the houses: the back wing's near corner adds up to 1.22, and its dd of -0.3 brings
  // that to 0.92, still after 0.9.
  pushItem(scene, block.x + block.y + 0.9, () =>
    fillGround(scene, block.rect(0.32, 0.32, 0.66, 0.66), lawn(lot, scene.byNight(['#9cc47e', '#3a4a36']))),
  );
  body(lot, [0.1, 0.1, 0.9, 0.32], floors, { dd: -0.3 });
  body(lot, [0.1, 0.32, 0.32, 0.9], floors, { color: second, seed: block.seed + 1, dd: -0.28 });
  body(lot, [0.68, 0.32, 0.9, 0.68], lower, { seed: block.seed + 2 });
  body(lot, [0.32, 0.68, 0.9, 0.9], lower, { color: second, seed: block.seed + 3 });
  shrubs(lot, [at(0.48, 0.48)], 0.75);
};

/** Three steps, each with a planted strip on the one below. */
const terraces: HousePainter = (lot) => {
  const { scene, block, main, front, midTop } = lot;
  const floors = lot.low ? 4 : lot.midFloors(6, 11);
  // The house is three equal steps, so the floor count is rounded to a multiple of three: 8 floors
  // become 3 times 3, 10 also become 3 times 3, and 4 become 3 times 1.
  const step = Math.max(1, roundHalfUp(floors / 3));
  const rise = step * storeyHeight;
  // One item for the whole stack, painted from the bottom up, since a higher step has to cover the
  // roof of the one below.
  pushItem(scene, block.x + block.y + 1.05, () => {
    for (let i = 0; i < 3; i++) {
      const back = 0.12 * i;
      const plan = block.rect(0.1 + back, 0.14 + back, 0.9, 0.86 - 0.3 * back);
      isoBox(scene, plan, i * rise, rise, main);
      paintFacade(scene, plan, i * rise, step, main, front, block.seed + i);
      const [x0, y0, , y1] = plan;
      // The next step starts 0.12 further in, so the strip fills just the ledge left free; the 0.1
      // lifts it off the roof.
      fillGround(scene, [x0, y0, x0 + 0.12, y1], openGround(scene, townColors.greenRoof), (i + 1) * rise + 0.1);
    }
    dressRoof(scene, block.rect(0.34, 0.38, 0.9, 0.8), 3 * rise, main, midTop, block.seed, false);
  });
  shrubs(lot, [at(0.18, 0.9)]);
};

const tower: HousePainter = (lot) => {
  const { scene, front, tallTop, chance } = lot;
  const plan: Shares = chance(7) < 0.5 ? [0.28, 0.26, 0.7, 0.68] : [0.3, 0.3, 0.66, 0.66];
  body(lot, plan, lot.tallFloors(12, 20), {
    win: front === 'panel' ? 'band' : front,
    top: tallTop,
    base: chance(9) < 0.5 ? 1 : 0,
    baseCol: nightShade(scene, '#5a646c'),
  });
  shrubs(lot, [at(0.15, 0.86), at(0.86, 0.15)]);
};

const twins: HousePainter = (lot) => {
  const { block, tallTop } = lot;
  const floors = lot.tallFloors(13, 19);
  body(lot, [0.14, 0.14, 0.44, 0.44], floors, { top: tallTop });
  // The nearer twin is 3 floors lower, so the rear one shows above it, but it keeps at least 8, as
  // tallFloors may return just 8.
  body(lot, [0.54, 0.54, 0.86, 0.86], Math.max(8, floors - 3), { top: tallTop, seed: block.seed + 1 });
  shrubs(lot, [at(0.2, 0.82), at(0.8, 0.2)]);
};

const towerBehindSlab: HousePainter = (lot) => {
  const { block, second, front, tallTop } = lot;
  const win = front === 'glass' ? 'grid' : front;
  // Queued first but painted last: its near corner adds up to 1.78, against 1.34 for the tower
  // behind it.
  body(lot, [0.1, 0.62, 0.9, 0.88], lot.midFloors(4, 6), { color: second, top: 'flat', win, seed: block.seed + 1 });
  body(lot, [0.5, 0.12, 0.86, 0.48], lot.tallFloors(11, 17), { top: tallTop });
  shrubs(lot, [at(0.2, 0.3)]);
};

const threeOfThem: Shares[] = [
  [0.08, 0.08, 0.4, 0.4],
  [0.4, 0.3, 0.68, 0.6],
  [0.62, 0.6, 0.92, 0.92],
];
const fourOfThem: Shares[] = [
  [0.08, 0.08, 0.36, 0.36],
  [0.56, 0.08, 0.9, 0.34],
  [0.1, 0.56, 0.38, 0.9],
  [0.58, 0.54, 0.9, 0.9],
];

/** Towers of one family, stepping up or down, with a stripe in the same colour. */
const complex: HousePainter = (lot) => {
  const { scene, block, low, main, second, tallTop, chance } = lot;
  const plans = chance(7) < 0.4 ? fourOfThem : threeOfThem;
  // A tower factor of 1 gives 7 floors; with a spread of 3 and four plans the heights are 7, 10,
  // 13 and 16, and anything above 26 is cut to that. Low blocks get 3 floors and no spread.
  const floors = low ? 3 : roundHalfUp(7 * lot.tower);
  const spread = low ? 0 : 2 + Math.floor(3 * chance(8));
  const stripe = nightShade(scene, hashPick(accentColors.slice(0, 5), block.seed, 4));
  plans.forEach((plan, i) => {
    const step = chance(9) < 0.5 ? plans.length - 1 - i : i;
    body(lot, plan, Math.min(26, floors + step * spread), {
      color: i % 2 === 0 ? main : second,
      top: tallTop,
      seed: block.seed + i,
      stripe,
    });
  });
  // Compares the very list chosen above. Three towers leave two corners free for shrubs, while
  // four take up all the corners.
  if (plans === threeOfThem) shrubs(lot, [at(0.82, 0.2), at(0.18, 0.8)]);
};

const podiumColors = [townColors.plinth, townColors.darkBrick, '#6d6a64', townColors.brick];

/** Shops below, a garden on their roof, and one or two towers in it. */
const podium: HousePainter = (lot) => {
  const { scene, block, second, tallTop, chance } = lot;
  const floors = lot.tallFloors(10, 18);
  const deck = 2 * storeyHeight;
  const color = nightShade(scene, hashPick(podiumColors, block.seed, 3));
  // Before the towers, which stand on it.
  pushItem(scene, block.x + block.y + 1.46, () => {
    const plan = block.rect(0.1, 0.12, 0.9, 0.88);
    isoBox(scene, plan, 0, deck, color);
    paintFacade(scene, plan, 0, 2, color, 'glass', block.seed + 3);
    fillGround(scene, block.rect(0.12, 0.14, 0.88, 0.86), openGround(scene, townColors.greenRoof), deck + 0.1);
  });
  // Without dd the tower's near corner, 1.1, would come before the podium's 1.46, and the podium
  // would be painted over its foot; 0.4 lifts it to 1.5.
  body(lot, [0.22, 0.2, 0.56, 0.54], floors, { z0: deck, top: tallTop, dd: 0.4 });
  if (chance(11) >= 0.5) return;
  const other = { color: second, z0: deck, top: tallTop, seed: block.seed + 1, dd: 0.1 };
  body(lot, [0.6, 0.56, 0.84, 0.8], Math.max(6, floors - 6), other);
};

/**
 * A grid of three by three without its middle, which is the yard.
 */
const slenderPlaces = [
  at(0.08, 0.08),
  at(0.36, 0.08),
  at(0.64, 0.08),
  at(0.08, 0.4),
  at(0.64, 0.4),
  at(0.08, 0.68),
  at(0.36, 0.68),
  at(0.64, 0.68),
];

/** Narrow houses shoulder to shoulder around a yard, each with a colour of its own. */
const pencils: HousePainter = (lot) => {
  const { scene, block, chance } = lot;
  const { neon } = scene.styleRow;
  slenderPlaces.forEach(([a, b], i) => {
    // Leaves a gap where a house is missing; the others keep their index and with it their colour,
    // height and front.
    if (chance(30 + i) < 0.15) return;
    const floors = Math.max(3, roundHalfUp((4 + 9 * chance(40 + i)) * lot.tower));
    body(lot, [a, b, a + 0.26, b + 0.26], floors, {
      color: lot.wall(i),
      win: i % 3 === 0 ? 'band' : 'grid',
      top: 'flat',
      seed: block.seed + i,
      ...(neon && i % 2 === 1 ? { stripe: neon } : {}),
    });
  });
};

const glassTower: HousePainter = (lot) => {
  const { scene, tallTop, chance } = lot;
  const floors = lot.tallFloors(16, 28);
  // A glass tower does not end flat: a flat top is replaced by a crown.
  const top = tallTop === 'flat' ? 'crown' : tallTop;
  if (chance(7) < 0.4) steppedGlass(lot, floors, top);
  else {
    const baseCol = nightShade(scene, townColors.plinth);
    body(lot, [0.26, 0.22, 0.74, 0.7], floors, { win: 'glass', top, base: 1, baseCol });
  }
  shrubs(lot, [at(0.12, 0.9), at(0.9, 0.12)]);
};

function steppedGlass({ scene, block, main }: Lot, floors: number, top: HouseTop) {
  // Inset and share of the floors per tier. The shares add up to 1, but rounding tier by tier can
  // add a floor: 19 gives 10, 6 and 4, which is 20.
  const tiers = [
    [0.24, 0.5],
    [0.3, 0.3],
    [0.36, 0.2],
  ] as const;
  pushItem(scene, block.x + block.y + 1.36, () => {
    let z = 0;
    tiers.forEach(([inset, share], i) => {
      const plan = block.rect(inset, inset, 1 - 0.95 * inset, 1 - 0.95 * inset);
      const storeys = Math.max(2, roundHalfUp(floors * share));
      isoBox(scene, plan, z, storeys * storeyHeight, main);
      paintFacade(scene, plan, z, storeys, main, 'glass', block.seed + i);
      z += storeys * storeyHeight;
    });
    dressRoof(scene, block.rect(0.36, 0.36, 0.66, 0.66), z, main, top, block.seed, true);
  });
}

const canopyColors = ['#c8442f', '#3d6fd1', '#e0a84a', '#2f8f6a'];

/** Four white cubes in the sun, some with a cloth spread over the roof. */
const cubes: HousePainter = (lot) => {
  const { scene, block, chance } = lot;
  const plans: Shares[] = [
    [0.1, 0.1, 0.46, 0.44],
    [0.52, 0.12, 0.9, 0.42],
    [0.12, 0.52, 0.44, 0.88],
    [0.54, 0.5, 0.9, 0.86],
  ];
  plans.forEach((shares, i) => {
    if (chance(70 + i) < 0.12) return;
    const plan = block.rect(...shares);
    const floors = 1 + Math.floor(3 * chance(80 + i));
    const top = floors * storeyHeight;
    const color = lot.wall(i);
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, top, color);
      paintFacade(scene, plan, 0, floors, color, 'grid', block.seed + i);
      // This slab is 1.2 thick, which is why the dome starts at top + 1.2 and the posts of a
      // canopy stand at roof + 1.2.
      isoBox(scene, plan, top, 1.2, color, { tk: 1.12 });
      if (i === 1 && lot.regionTop === 'dome') {
        drawRoof(scene, insetRect(plan, 0.06), top + 1.2, 'dome', cityStyles.arab.roofCol);
      } else if (chance(90 + i) < 0.5) {
        canopyOver(scene, plan, top, nightShade(scene, hashPick(canopyColors, block.seed, i)));
      }
    });
  });
  shrubs(lot, [at(0.48, 0.48)], 0.7);
};

/** On three posts; the fourth is hidden behind the cloth. */
function canopyOver(scene: CityMapScene, [x0, y0, x1, y1]: Rect, roof: number, color: string) {
  const cloth: Rect = [x0 + 0.04, y0 + 0.04, x0 + 0.5 * (x1 - x0), y1 - 0.04];
  // A foot on the slab at 1.2 plus 3.8 of post reaches 5, the height of the cloth, which is
  // painted last and covers the tops.
  const post = (x: number, y: number) => {
    const foot = isoPoint(scene, x, y, roof + 1.2);
    drawLine(scene, foot, { x: foot.x, y: foot.y - 3.8 }, scene.byNight(townColors.post), 0.7);
  };
  post(cloth[2], cloth[1]);
  post(cloth[0], cloth[3]);
  post(cloth[2], cloth[3]);
  fillGround(scene, cloth, color, roof + 5);
}

/** Narrow houses wall to wall, each with its own front and door. */
const rowHouses: HousePainter = (lot) => {
  const { scene, block, chance } = lot;
  const { roof, roofCol } = scene.styleRow;
  // A region with a dome or pagoda, or with no roof named, gets a plain pitch here. A pitched
  // regionTop wins over this in the next line.
  const regional = roof && roof !== 'dome' && roof !== 'pagoda' ? roof : 'pitch';
  const kind = isPitched(lot.regionTop) ? lot.regionTop : regional;
  // Four houses on a step of 0.2 or five on one of 0.16; 0.01 is taken off the width as a gap to
  // the next.
  const count = 4 + Math.floor(2 * chance(7));
  const width = 0.8 / count;
  for (let i = 0; i < count; i++) {
    const plan = block.rect(0.1 + i * width, 0.2, 0.1 + (i + 1) * width - 0.01, 0.6);
    const floors = chance(50 + i) < 0.4 ? 3 : 2;
    const color = lot.lowWall(60 + i);
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, floors * storeyHeight, color);
      paintFacade(scene, plan, 0, floors, color, 'grid', block.seed + i);
      const [street] = footprintEdges(plan);
      const door = scene.byNight([townColors.door[0], '#2a2420']);
      // Painted after the facade, because the door covers part of the lowest windows.
      if (street) edgeFace(scene, street, 0.35, 0.65, 0, 0.75 * storeyHeight, door);
      drawRoof(scene, plan, floors * storeyHeight, kind, roofCol);
    });
  }
  shrubs(lot, [at(0.2, 0.84), at(0.5, 0.84), at(0.8, 0.84)], 0.7);
};

/** Three of them on one lawn, with a pool. */
const villas: HousePainter = (lot) => {
  const { scene, block } = lot;
  const { roof, roofCol = '#8a3a2f' } = scene.styleRow;
  const plans: Shares[] = [
    [0.12, 0.14, 0.44, 0.4],
    [0.56, 0.18, 0.86, 0.44],
    [0.16, 0.58, 0.46, 0.86],
  ];
  // A depth of 0.2 keeps the lawn under the villas, whose near corners add up to 0.84 or more.
  pushItem(scene, block.x + block.y + 0.2, () => {
    const mown = scene.dark ? '#36502f' : shadeColor(scene.palette.grass, 1.04);
    fillGround(scene, block.rect(0.06, 0.06, 0.94, 0.94), lawn(lot, mown));
  });
  plans.forEach((shares, i) => {
    const plan = block.rect(...shares);
    const color = lot.lowWall(100 + i);
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, 2 * storeyHeight, color);
      paintFacade(scene, plan, 0, 2, color, 'grid', block.seed + i);
      // Unlike the row houses, villas keep a pagoda roof; a dome or a missing roof becomes a hip.
      drawRoof(scene, plan, 2 * storeyHeight, roof && roof !== 'dome' ? roof : 'hip', roofCol);
    });
  });
  pushItem(scene, block.x + block.y + 1.3, () => {
    const middle = block.point(0.72, 0.72);
    // The rim is a larger ellipse under the water, so 1.4 pixels of it show at the sides and 1.2
    // at the front and back.
    fillEllipse(scene, middle, 12.4, 6.2, scene.byNight(townColors.poolRim));
    fillEllipse(scene, middle, 11, 5, openWater(scene, townColors.pool));
  });
  shrubs(lot, [at(0.9, 0.6), at(0.6, 0.92)]);
};

/**
 * The record has to name a painter for each HouseType, so a new type does not compile until it has
 * one here.
 */
export const houseTypes: Record<HouseType, HousePainter> = {
  slab,
  L: twoWings,
  U: threeWings,
  tower,
  complex,
  slabTower: towerBehindSlab,
  podium,
  court: courtyard,
  terrace: terraces,
  pencil: pencils,
  glass: glassTower,
  twin: twins,
  cubes,
  row: rowHouses,
  villas,
};
