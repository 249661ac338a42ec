/*
 * Paints two kinds of town house: a shop with flats above it, and a low house with an awning. Both
 * settle floors, wall colour and plan first, then queue one item whose callback paints the body
 * before the glass, signs or awning that lie on it. Height and colour use different salts of the
 * block's seed, so neither decides the other and a repaint gives the same house.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { hashPick, seededHash } from '../../../../base/hash.ts';
import type { Rect } from '../../../common/canvas.ts';
import { awningColors, lowHouseColors, shopHouseColors } from '../../../common/town-colors.ts';
import { at, type Block, type BlockPainter } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { trees } from '../../kit/figures/trees.ts';
import { type Edge, edgeFace, footprintEdges, insetRect } from '../../kit/footprints.ts';
import { glassColor, nightShade } from '../../kit/palette.ts';
import { isoPoint, storeyHeight } from '../../kit/projection.ts';
import type { Brand, CityMapScene } from '../../kit/scene.ts';
import { fillPoly, isoBox } from '../../kit/shapes.ts';
import { buildingBlock } from '../../kit/structures/plain-building.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';
import { drawSignboard } from '../../kit/structures/signboards.ts';
import { floorWindowBands } from '../../kit/structures/windows.ts';

interface ShopHouse {
  /**
   * The shop counts as one floor although it is as high as two: 4 means a shop and three floors of
   * flats.
   */
  floors?: number;
  /** As it is shown: shaded by night already. */
  wall?: string;
  /** Share of the front wall. */
  door?: number;
  /** Painted last. */
  extra?(front: Edge, side: Edge, rect: Rect, floors: number): void;
}

/** Of the shop: two storeys. */
const shopHeight = 2 * storeyHeight;
const doorway = ['#3a3430', '#1b2228'] as const;

/** Only houses of this height still wear the roof of their region. */
const mostRoofedFloors = 5;

/** A shop below, flats above. The ground is painted already. */
export function paintShopHouse(scene: CityMapScene, block: Block, brand: Brand, house: ShopHouse = {}) {
  const { seed, outer } = block;
  const { block: walls = shopHouseColors, roof, roofCol } = scene.styleRow;
  // With a hash from 0 up to 1 an inner block gets 4 to 6 floors: 0.5 gives 4 + floor(1.5) = 5.
  // Those with 6 are too high for a regional roof.
  const { floors = outer ? 3 : 4 + Math.floor(3 * seededHash(seed, 2)), door = 0.76, extra } = house;
  // Only the default is shaded here; a wall handed in is shaded already and would otherwise be
  // shaded twice.
  const { wall = nightShade(scene, hashPick(walls, seed, 3)) } = house;
  const plan = block.rect(0.1, 0.16, 0.9, 0.68);

  // Customers and goods stand along its whole front, before it even at the far end.
  pushItem(scene, plan[0] + plan[3], () => {
    isoBox(scene, plan, 0, shopHeight, shadeColor(wall, 0.92));
    const flats = { floors: floors - 1, color: wall, seed, z0: shopHeight };
    const isRoofed = roof && roof !== 'dome' && floors <= mostRoofedFloors;
    buildingBlock(scene, plan, { ...flats, ...(isRoofed ? { roof } : {}), ...(roofCol ? { roofCol } : {}) });

    const [front, side] = footprintEdges(plan) as [Edge, Edge];
    const glass = glassColor(scene);
    // Glass stops 0.08 short of the door's middle on either side: at 0.76 the panes run from 0.05
    // to 0.68 and from 0.84 to 0.95, with the door from 0.71 to 0.81. A door at 0.9 leaves no room
    // for the second pane.
    edgeFace(scene, front, 0.05, door - 0.08, 0.8, 6.8, glass);
    if (door + 0.1 < 0.95) edgeFace(scene, front, door + 0.08, 0.95, 0.8, 6.8, glass);
    edgeFace(scene, front, door - 0.05, door + 0.05, 0, 7, scene.byNight(doorway));
    edgeFace(scene, side, 0.08, 0.92, 0.8, 6.8, glass);
    drawSignboard(scene, front, 0.03, 0.97, 7.4, 12.2, brand);
    drawSignboard(scene, side, 0.06, 0.94, 8, 11.8, brand, brand.s.length > 1 ? brand.s : brand.t);
    extra?.(front, side, plan, floors);
  });
}

/** A small house with an awning. The ground is painted already. */
export const paintLowHouse: BlockPainter = (scene, block) => {
  const { seed } = block;
  const { low = lowHouseColors, roof, roofCol } = scene.styleRow;
  const floors = 2 + Math.floor(3 * seededHash(seed, 1));
  const top = floors * storeyHeight;
  const wall = nightShade(scene, hashPick(low, seed, 3));
  const plan = block.rect(0.1, 0.14, 0.9, 0.6);
  const [x0, , x1, y1] = plan;

  pushItem(scene, x1 + y1, () => {
    isoBox(scene, plan, 0, top, wall);
    floorWindowBands(scene, plan, floors, seed);
    for (const edge of footprintEdges(plan)) {
      edgeFace(scene, edge, 0.04, 0.96, 0.15 * storeyHeight, 0.85 * storeyHeight, glassColor(scene));
    }
    // The upper edge lies on the front wall at 6.2, the lower one 0.07 before it at 4.2, which
    // gives the slope.
    const awning = [
      isoPoint(scene, x0, y1, 6.2),
      isoPoint(scene, x1, y1, 6.2),
      isoPoint(scene, x1, y1 + 0.07, 4.2),
      isoPoint(scene, x0, y1 + 0.07, 4.2),
    ];
    fillPoly(scene, awning, hashPick(awningColors, seed, 4));
    if (roof) drawRoof(scene, plan, top, roof, roofCol);
    else isoBox(scene, insetRect(plan, 0.04), top, 1.5, wall, { tk: 0.95 });
  });
  trees(scene, block, [at(0.15, 0.85), at(0.85, 0.85)], 0.8, (_a, _b, i) => seed + i);
};
