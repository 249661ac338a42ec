/*
 * Paints the shops that fill a single cell. The entry point looks up the cell's brand, lays the
 * pavement and hands over to that brand's painter from a table. Except for the clinic, the
 * painters begin with the common shop house, and some then set their own things before it. What
 * stands on the pavement is queued under the sum of its x and y, so that nearer things are painted
 * over farther ones. Colours and numbers of guests that vary come from the block's seed, so a
 * block keeps them from one painting to the next.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import { mod } from '../../../../base/numbers.ts';
import type { Pair } from '../../../common/theme.ts';
import { storeCarColors, townColors } from '../../../common/town-colors.ts';
import type { Block, BlockPainter } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { drawDog } from '../../kit/figures/animals.ts';
import { pushWalker } from '../../kit/figures/people.ts';
import { pushTree } from '../../kit/figures/trees.ts';
import { type Edge, edgeFace, footprintEdges } from '../../kit/footprints.ts';
import type { ShopBrand } from '../../kit/kinds.ts';
import { glassColor, nightShade } from '../../kit/palette.ts';
import { storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, fillCell, fillDisc, fillEllipse, fillPoly, fillRect, isoBox } from '../../kit/shapes.ts';
import { parasol } from '../../kit/structures/motifs.ts';
import { buildingBlock } from '../../kit/structures/plain-building.ts';
import { drawSignboard } from '../../kit/structures/signboards.ts';
import { cellKey } from '../../layout/blocks.ts';
import { shopBrands } from '../../layout/shop-brands.ts';
import { paintShopHouse } from '../housing/shop-house.ts';

/** A plate with a cross on it, in the middle of a wall. */
function crossPlate(scene: CityMapScene, edge: Edge, z: number, height: number, plate: string, cross: string) {
  // The plate goes first, since both bars are painted over it.
  edgeFace(scene, edge, 0.4, 0.6, z, z + height, plate);
  edgeFace(scene, edge, 0.47, 0.53, z + 0.5, z + height - 0.5, cross);
  // The crossbar is 0.8 high and centred: with a height of 4.6 it runs from z + 1.9 to z + 2.7,
  // while the upright leaves 0.5 of the plate free at either end.
  edgeFace(scene, edge, 0.42, 0.58, z + height / 2 - 0.4, z + height / 2 + 0.4, cross);
}

/** A house of its own, and a bench for those who came too early. */
const clinic: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  const brand = shopBrands.clinic;
  const plan = rect(0.1, 0.12, 0.9, 0.64);
  // The sign and the door keep their heights, but the plate on the side wall is placed by this
  // number.
  const floors = outer ? 3 : 4;
  // Behind everything along its front, as every shop house.
  pushItem(scene, plan[0] + plan[3], () => {
    buildingBlock(scene, plan, { floors, color: nightShade(scene, townColors.plaster), seed });
    const [front, side] = footprintEdges(plan) as [Edge, Edge];
    // The shared shop house is not used here, so door and sign are added by hand, after the walls
    // that they lie on. The glass ends at 5.89, below the sign that starts at 6.51.
    edgeFace(scene, front, 0.42, 0.58, 0, 5.89, glassColor(scene));
    drawSignboard(scene, front, 0.12, 0.88, 6.51, 11.51, brand);
    // Counted from the top storey, one pixel above its floor: with 3 floors that is 2 *
    // storeyHeight + 1.
    crossPlate(scene, side, storeyHeight * (floors - 1) + 1, 4.6, brand.fg, brand.acc);
  });

  // The key is the middle of the bench, 1.05 from the block's corner, against 0.74 for the house:
  // the bench comes out in front.
  pushItem(scene, x + 0.25 + y + 0.8, () =>
    isoBox(scene, rect(0.14, 0.78, 0.36, 0.82), 0, 1.6, nightShade(scene, townColors.bench)),
  );
  pushWalker(scene, x + 0.2, y + 0.8, cycle(storeCarColors, seed), 1);
  pushWalker(scene, x + 0.3, y + 0.8, cycle(storeCarColors, seed + 3), 2);
  pushTree(scene, x + 0.85, y + 0.85, 0.8, seed);
};

const tableLeg: Pair = ['#5d4a3c', '#3a3a3a'];
const tableTop: Pair = ['#f4efe6', '#a89f90'];

/** Three tables on the pavement. In the cold they stay, without parasols or guests. */
const coffee: BlockPainter = (scene, block) => {
  const { x, y, seed, point } = block;
  const { dark, byNight } = scene;
  const brand = shopBrands.coffee;
  paintShopHouse(scene, block, brand, { door: 0.22 });

  // Winter closes the terrace only where the region is not a warm one.
  const isOpen = scene.season !== 'winter' || scene.styleRow.warm;
  // Two cloths for three tables, so the first and the last look alike.
  const cloths = [dark ? shadeColor(brand.bg, 1.3) : brand.fg, brand.acc];
  for (let i = 0; i < 3; i++) {
    const [a, b] = [0.48 + 0.16 * i, 0.82];
    // The key is the table's own foot, so guests a little behind or before it can be sorted around
    // it.
    pushItem(scene, x + a + y + b, () => {
      const [foot, table] = [point(a, b), point(a, b, 3.2)];
      drawLine(scene, foot, table, byNight(tableLeg), 0.8);
      fillEllipse(scene, table, 3.2, 1.5, byNight(tableTop));
      // Leg and top are already painted here: a closed terrace loses just the parasol.
      if (!isOpen) return;
      const color = cycle(cloths, i);
      parasol(scene, table, { height: 7.8, rx: 6.5, ry: 2.6, color, pole: byNight(townColors.post), width: 0.6 });
    });
    // Guests are queued apart from their table, so the return inside its callback does not stop
    // them; they need this check of their own.
    if (!isOpen) continue;
    pushWalker(scene, x + a - 0.06, y + b - 0.02, cycle(storeCarColors, seed + i), i);
    // The first guest sits at every open table, the second only where the hash is below 0.6.
    // Adding 40 to the index gives each table its own draw.
    if (seededHash(seed, i + 40) >= 0.6) continue;
    pushWalker(scene, x + a + 0.06, y + b + 0.03, cycle(storeCarColors, seed + i + 3), i + 2);
  }
};

/** A striped awning, and a queue under it. */
const bakery: BlockPainter = (scene, block) => {
  const { x, y, seed, outer } = block;
  const brand = shopBrands.bakery;
  // Six stripes, each 0.15 of the front wide, join without gaps from 0.05 to 0.95; the odd ones
  // are pale.
  const awning = (front: Edge) => {
    for (let i = 0; i < 6; i++) {
      edgeFace(scene, front, 0.05 + 0.15 * i, 0.2 + 0.15 * i, 5.02, 6.82, i % 2 === 1 ? '#f7f1e4' : brand.bg);
    }
  };
  paintShopHouse(scene, block, brand, { door: 0.32, floors: outer ? 2 : 3, extra: awning });
  // Three to five people: a seed of 7 leaves 1, which makes four.
  const queue = 3 + mod(seed, 3);
  for (let i = 0; i < queue; i++) {
    const color = cycle(storeCarColors, seed + 2 * i);
    // Every second one stands 0.02 aside, which keeps the queue from being a ruler-straight line.
    pushWalker(scene, x + 0.42 + 0.085 * i, y + 0.76 + 0.02 * (i % 2), color, 1.7 * i);
  }
};

const blossoms = ['#e8503c', '#f4c83c', '#f4f4f0', '#e07a9a', '#e0662b', '#9a62b8'];
const bucket: Pair = [townColors.steel[0], '#555555'];

const flowers: BlockPainter = (scene, block) => {
  const { x, y, seed, point } = block;
  paintShopHouse(scene, block, shopBrands.flowers);
  for (let i = 0; i < 6; i++) {
    const [a, b] = [0.14 + 0.07 * i, 0.74];
    const blossom = cycle(blossoms, i + seed);
    // Each bucket is an item of its own, so that a passer-by can be sorted between two of them.
    pushItem(scene, x + a + y + b, () => {
      const foot = point(a, b);
      fillRect(scene, foot.x - 1.4, foot.y - 2.4, 2.8, 2.4, scene.byNight(bucket));
      // The blossom reaches down to 1.5 above the foot, below the rim at 2.4, so it must follow
      // the bucket to lie over it.
      fillDisc(scene, { x: foot.x, y: foot.y - 3.4 }, 1.9, blossom);
      fillRect(scene, foot.x - 0.4, foot.y - 2.6, 0.8, 0.8, shadeColor(blossom, 0.7));
    });
  }
};

function trolleys(scene: CityMapScene, { x, y, point }: Block) {
  // The three share one key because they overlap; inside the item the order of the loop decides
  // which is on top.
  pushItem(scene, x + 0.2 + y + 0.78, () => {
    for (let i = 0; i < 3; i++) {
      const foot = point(0.14 + 0.035 * i, 0.78);
      const [left, right, top, bottom] = [foot.x - 1.6, foot.x + 1.6, foot.y - 3, foot.y - 0.8];
      const basket = [
        { x: left, y: top },
        { x: right, y: top },
        { x: right, y: bottom },
        { x: left, y: bottom },
      ];
      // Without a fill only the wire outline is drawn, and the trolleys behind stay visible.
      fillPoly(scene, basket, null, scene.byNight(townColors.steel), 0.6);
    }
  });
}

const groceries: BlockPainter = (scene, block) => {
  const brand = shopBrands.shest;
  paintShopHouse(scene, block, brand, {
    extra: (front) => edgeFace(scene, front, 0.05, 0.16, 7.8, 11.8, brand.acc),
  });
  trolleys(scene, block);
};

const pharmacy: BlockPainter = (scene, block) => {
  const brand = shopBrands.apteka;
  paintShopHouse(scene, block, brand, {
    // The front is left alone; this cross hangs on the side wall, at a height that does not depend
    // on the floors.
    extra: (_front, side) => crossPlate(scene, side, 14.4, 4.4, brand.bg, '#ffffff'),
  });
};

/** Somebody waits at the door, and wags his tail. */
const petShop: BlockPainter = (scene, block) => {
  const { x, y, seed, point } = block;
  paintShopHouse(scene, block, shopBrands.vet);
  // The shift drops the lowest bit, so seeds 6 and 7 both pass 3.
  pushItem(scene, x + 0.86 + y + 0.8, () => drawDog(scene, point(0.86, 0.8), { x: -1, y: 0 }, 0, seed >> 1));
};

/**
 * The Record type demands a painter for every brand, so a new brand does not compile until it is
 * added here.
 */
const stores: Record<ShopBrand, BlockPainter> = {
  shest: groceries,
  coffee,
  apteka: pharmacy,
  bakery,
  flowers,
  clinic,
  vet: petShop,
  perenos: (scene, block) => {
    paintShopHouse(scene, block, shopBrands.perenos);
    trolleys(scene, block);
  },
  ykea: (scene, block) => paintShopHouse(scene, block, shopBrands.ykea),
};

/** A shop on the ground floor of a house, known by what stands before its door. */
export const smallStore: BlockPainter = (scene, block) => {
  // A cell without an entry is painted as shest.
  const brand = scene.storeCells.get(cellKey(block.c, block.r))?.b ?? 'shest';
  fillCell(scene, block.x, block.y, scene.palette.walk);
  stores[brand](scene, block);
};
