/*
 * Paints five further kinds of housing, most of them with a yard or garden, and offers them in a
 * table keyed by kind. A painter fills the ground, fixes its colours and storeys from the block's
 * seed, and queues each standing part with a depth key that decides which part covers which. Where
 * a plot has a wall or fence towards the viewer, that part gets a key near 1.9 so that it covers
 * the yard behind it. Two height scales are in use: `storeyFace` counts in storeys, whereas
 * `isoBox` and `edgeFace` take raw heights, hence the products with `storeyHeight`.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { hashPick, seededHash } from '../../../../base/hash.ts';
import { cycle, ownRow } from '../../../../base/lookup.ts';
import { clamp01, roundHalfUp } from '../../../../base/numbers.ts';
import type { Rect } from '../../../common/canvas.ts';
import type { Pair } from '../../../common/theme.ts';
import { accentColors, shutterColors, snowyGround, townColors, treeColors } from '../../../common/town-colors.ts';
import { at, type Block, type BlockPainter, type Painters } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { crowd, pushWalker } from '../../kit/figures/people.ts';
import { pushBench } from '../../kit/figures/street-furniture.ts';
import { drawTree, trees } from '../../kit/figures/trees.ts';
import { edgeFace, edgeLength, footprintEdges, insetRect } from '../../kit/footprints.ts';
import { glassColor, nightShade, openGround, sandColor, waterColor } from '../../kit/palette.ts';
import { isoPoint, storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { fillCell, fillDisc, fillGround, fillPoly, isoBox } from '../../kit/shapes.ts';
import { drawSpire } from '../../kit/structures/domes.ts';
import { canopy, equalOpenings, stack } from '../../kit/structures/motifs.ts';
import { buildingBlock } from '../../kit/structures/plain-building.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';
import { drawArch, framedWindow } from '../../kit/structures/windows.ts';
import { lowWalls, storeyFace } from './walls.ts';

/** A house with a veranda around a yard: a platform with a carpet in the shade of a tree, a ditch along the wall. */
const verandaHouse: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  fillCell(scene, x, y, scene.palette.walk);
  fillGround(scene, rect(0.06, 0.06, 0.94, 0.92), openGround(scene, townColors.clayYard, snowyGround.dirt));
  // The ditch lies just outside the street wall, which ends at 0.93. With snow on the ground it is
  // painted like the pavement, so no open water shows.
  fillGround(scene, rect(0.02, 0.955, 0.98, 0.98), scene.snowy() ? scene.palette.walk : waterColor(scene));

  const wall = nightShade(scene, hashPick(lowWalls(scene), seed, 1));
  const wood = nightShade(scene, townColors.wood);
  const turquoise = nightShade(scene, '#2aa3b8');
  const floors = !outer && seededHash(seed, 2) < 0.5 ? 2 : 1;

  // Right plus front edge is 1.26 here but only 1.04 for the side wing. Taking 0.3 off gives 0.96,
  // which puts the main house behind the wing it adjoins.
  const main = rect(0.08, 0.08, 0.92, 0.34);
  // Behind the side wing, though it reaches farther to the right.
  pushItem(scene, main[2] + main[3] - 0.3, () => {
    const top = floors * storeyHeight;
    isoBox(scene, main, 0, top, wall);
    // Two passes over the same bays: the turquoise one is larger on all four sides, so what the
    // second leaves uncovered reads as a frame. Swapping them would hide the panes.
    equalOpenings(scene, main, 5, floors, [0.3, 0.7, 0.22, 0.85], turquoise);
    equalOpenings(scene, main, 5, floors, [0.36, 0.64, 0.3, 0.78], scene.byNight(townColors.windowBand));
    isoBox(scene, main, top, 1.4, shadeColor(wall, 1.04));
    const posts = [0, 1, 2, 3, 4].map((k) => at(0.38 + 0.13 * k, 0.43));
    canopy(scene, block, posts, [0, top - 1.6], wood, 1.6);
    // The veranda roof is 1.6 thick and ends level with the top of the house. The posts stop at
    // `top - 1.6`, its underside, whether the house has one storey or two.
    isoBox(scene, rect(0.34, 0.34, 0.92, 0.44), top - 1.6, 1.6, wood);
  });

  const side = rect(0.08, 0.34, 0.32, 0.72);
  pushItem(scene, side[2] + side[3], () => {
    isoBox(scene, side, 0, storeyHeight, wall);
    for (const edge of footprintEdges(side)) storeyFace(scene, edge, 0.38, 0.62, 0, 0.8, turquoise);
    isoBox(scene, side, storeyHeight, 1.2, shadeColor(wall, 1.04));
  });

  pushItem(scene, x + y + 1.25, () => {
    isoBox(scene, rect(0.46, 0.52, 0.7, 0.7), 0, 2.6, wood);
    // The carpet lies at 2.7 and its centre at 2.8, each 0.1 above the layer below; the platform
    // itself is 2.6 high.
    fillGround(scene, rect(0.48, 0.54, 0.68, 0.68), nightShade(scene, accentColors[0]), 2.7);
    fillGround(scene, rect(0.53, 0.58, 0.63, 0.64), nightShade(scene, accentColors[2]), 2.8);
  });
  pushItem(scene, x + y + 1.5, () => drawTree(scene, x + 0.8, y + 0.62, 1.1, seed));
  pushItem(scene, x + y + 1.86, () => {
    const street = rect(0.06, 0.9, 0.94, 0.93);
    isoBox(scene, rect(0.91, 0.36, 0.94, 0.9), 0, 5, wall);
    isoBox(scene, street, 0, 5, wall);
    // The first edge is the long side towards the street. The check is needed because the
    // destructured value may be undefined as far as the types know. The gate, 4.6 high, stays just
    // below the top of the wall at 5.
    const [front] = footprintEdges(street);
    if (front) edgeFace(scene, front, 0.4, 0.56, 0, 4.6, turquoise);
  });
};

const slabDoor: Pair = ['#7a5a3e', '#3a2a22'];

/** A tall slab in a pale colour with white strips, in a garden with a slide. */
const pastelSlab: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect, point } = block;
  fillCell(scene, x, y, scene.palette.walk);
  fillGround(scene, rect(0.04, 0.44, 0.96, 0.96), scene.palette.grass);
  fillGround(scene, rect(0.56, 0.58, 0.84, 0.82), sandColor(scene));

  const plan = rect(0.06, 0.1, 0.94, 0.36);
  const floors = outer ? 5 : 9;
  const color = nightShade(scene, hashPick(lowWalls(scene), seed, 1));
  pushItem(scene, plan[2] + plan[3], () => {
    buildingBlock(scene, plan, { floors, color, seed });
    footprintEdges(plan).forEach((edge, side) => {
      edgeFace(scene, edge, 0, 1, 0, 1.2, shadeColor(color, 0.8));
      // Side 1 gets the dark base strip but neither white strips nor doors.
      if (side === 1) return;
      // Strips start one storey up, so nine storeys give 8 x 3 = 24 of them on a wall.
      for (let floor = 1; floor < floors; floor++) {
        const z = floor * storeyHeight;
        for (const from of [0.12, 0.42, 0.72]) {
          edgeFace(scene, edge, from, from + 0.18, z, z + 1.6, scene.byNight(['#ffffff', '#c9c2b5']));
        }
      }
      for (const from of [0.22, 0.72]) storeyFace(scene, edge, from, from + 0.06, 0, 0.8, scene.byNight(slabDoor));
    });
  });

  pushItem(scene, x + y + 1.45, () => {
    isoBox(scene, rect(0.62, 0.62, 0.7, 0.7), 0, 8, nightShade(scene, accentColors[2]));
    // The third argument is the height above ground: the chute leaves the tower at 7, one below
    // its top, and reaches the ground 0.12 further to the right.
    const chute = [point(0.7, 0.63, 7), point(0.7, 0.69, 7), point(0.82, 0.69), point(0.82, 0.63)];
    fillPoly(scene, chute, nightShade(scene, accentColors[0]));
  });
  const places = [at(0.12, 0.55), at(0.3, 0.6), at(0.18, 0.85), at(0.42, 0.88), at(0.9, 0.5), at(0.9, 0.9)];
  // Seeds follow from the place of a tree, not from its index: the one at 0.12, 0.55 gets `seed +
  // 4.15`. Reordering the list keeps each tree as it is, moving one changes it.
  trees(scene, block, places, 0.95, (a, b) => seed + 30 * a + b);
  pushBench(scene, x + 0.35, y + 0.74, 'x');
  pushWalker(scene, x + 0.66, y + 0.76, cycle(accentColors, seed), 2);
};

const palaceWalls = ['#f0d58c', townColors.cream, '#e9dcc0'];

/** Flats like a palace: an arcade along the street, pilasters, a cornice and a turret. */
const palaceBlock: BlockPainter = (scene, block) => {
  const { x, y, seed, outer } = block;
  fillCell(scene, x, y, scene.palette.walk);

  const plan = block.rect(0.08, 0.1, 0.92, 0.56);
  const [, , x1, y1] = plan;
  const floors = outer ? 4 : 6;
  const top = floors * storeyHeight;
  const wall = nightShade(scene, hashPick(palaceWalls, seed, 1));
  const trim = nightShade(scene, townColors.trim);
  pushItem(scene, x1 + y1, () => {
    isoBox(scene, plan, 0, top, wall);
    for (const edge of footprintEdges(plan)) {
      // About seven bays per cell length and never fewer than three: the wall of 0.84 gives 5.88
      // and so 6, the one of 0.46 gives 3.22 and so 3.
      const bays = Math.max(3, roundHalfUp(7 * edgeLength(edge)));
      for (let j = 0; j < bays; j++) {
        // Turns a share of bay `j` into a share of the whole wall: with six bays, 0.18 in bay 2 is
        // 2.18 / 6, about 0.363. It hides the imported `at` within this loop; the trees and the
        // crowd further down use the imported one.
        const at = (share: number) => (j + share) / bays;
        drawArch(scene, edge, at(0.18), at(0.82), 0, 1.5 * storeyHeight, scene.byNight(arcade), true);
        // The arches take up the lowest 1.5 storeys, so windows begin at floor 2. Six storeys
        // leave four rows of windows, four storeys leave two.
        for (let floor = 2; floor < floors; floor++) {
          const [low, high] = [(floor + 0.05) * storeyHeight, (floor + 0.6) * storeyHeight];
          framedWindow(scene, edge, at(0.3), at(0.7), low, high, trim);
        }
      }
      // One pilaster on each bay border, hence `<=`: six bays have seven. At the two ends the
      // clamp cuts off the half that would stick out past the wall, leaving 0 to 0.012 at the
      // start.
      for (let j = 0; j <= bays; j++) {
        const [from, to] = [clamp01(j / bays - 0.012), clamp01(j / bays + 0.012)];
        edgeFace(scene, edge, from, to, 1.6 * storeyHeight, top - 2, trim);
      }
      storeyFace(scene, edge, 0, 1, 1.55, 1.75, trim);
    }
    isoBox(scene, insetRect(plan, -0.02), top, 2.2, trim, { tk: 1 });
    // The turret stands on the cornice, which is 2.2 high, and so ends at `top + 14.2`. The spire
    // below is centred on it, at 0.12 and 0.09 from the corner, and starts at `top + 14`, slightly
    // sunk in so that no gap shows.
    isoBox(scene, [x1 - 0.2, y1 - 0.16, x1 - 0.04, y1 - 0.02], top + 2.2, 12, wall);
    const foot = isoPoint(scene, x1 - 0.12, y1 - 0.09, top + 14);
    drawSpire(scene, foot, 16, 3, nightShade(scene, townColors.finial[0]));
  });

  const places = [0, 1, 2, 3].map((k) => at(0.1 + 0.27 * k, 0.82));
  trees(scene, block, places, 0.95, (_a, _b, k) => seed + k);
  crowd(
    scene,
    block,
    3,
    (k) => at(0.2 + 0.6 * seededHash(seed, k + 5), 0.66 + 0.08 * seededHash(seed, k + 8)),
    (k) => cycle(accentColors, seed + k),
  );
};

/**
 * Declared after the painter that uses it, but read only inside a queued callback, when the module
 * has long set it.
 */
const arcade: Pair = [townColors.arch[0], '#2a2a2a'];

/** Vines over four posts: bare in winter, golden in autumn, with grapes from summer on. */
function pergola(scene: CityMapScene, block: Block) {
  const { byNight, season } = scene;
  const posts = [at(0.1, 0.56), at(0.48, 0.56), at(0.1, 0.88), at(0.48, 0.88)];
  canopy(scene, block, posts, [0, 11], nightShade(scene, '#7a5a3e'), 1.2);
  // Only two seasons have an entry; for the others the lookup finds nothing and the green vine
  // colour applies.
  const leaves = { winter: byNight(treeColors.bareTwig), autumn: nightShade(scene, '#c9a03a') };
  fillGround(scene, block.rect(0.08, 0.54, 0.5, 0.9), ownRow(leaves, season) ?? byNight(townColors.vine), 11);
  if (season !== 'summer' && season !== 'autumn') return;
  for (let k = 0; k < 6; k++) {
    // The grapes hang at height 9, below the leaves at 11, and keep within the leaf area: 0.14 to
    // 0.44 across and 0.6 to 0.84 deep.
    const [a, b] = [0.14 + 0.3 * seededHash(block.seed, k + 40), 0.6 + 0.24 * seededHash(block.seed, k + 50)];
    fillDisc(scene, block.point(a, b, 9), 1.6, nightShade(scene, accentColors[4]));
  }
}

/** Two cottages with painted frames, a well, and a pergola under vines. */
const cottages: BlockPainter = (scene, block) => {
  const { x, y, seed, rect } = block;
  fillCell(scene, x, y, scene.palette.grass);
  fillGround(scene, rect(0.05, 0.05, 0.95, 0.5), scene.palette.walk);

  // The cast tells the compiler that the list has a first colour. The window frames and the roof
  // of the well share it.
  const paint = shutterColors[0] as string;
  const fence = nightShade(scene, '#b9b2a4');
  [rect(0.06, 0.08, 0.5, 0.36), rect(0.6, 0.1, 0.92, 0.46)].forEach((plan, i) => {
    const wall = nightShade(scene, hashPick(lowWalls(scene), seed, i + 3));
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, 1.3 * storeyHeight, wall);
      footprintEdges(plan).forEach((edge, side) => {
        if (side === 0) edgeFace(scene, edge, 0, 1, 0, 1.5, nightShade(scene, '#8d8a84'));
        for (const t of [0.2, 0.62]) {
          storeyFace(scene, edge, t, t + 0.18, 0.3, 1.05, nightShade(scene, paint));
          // The pane is inset by 0.03 at both ends and by 0.08 of a storey above and below, so the
          // painted frame drawn before it stays visible all round.
          storeyFace(scene, edge, t + 0.03, t + 0.15, 0.38, 0.97, glassColor(scene));
        }
      });
      drawRoof(scene, plan, 1.3 * storeyHeight, 'hip', scene.styleRow.roofCol);
    });
  });

  // The whole pergola is one queue item. Its key of 1.2 lies between those of the cottages, 0.86
  // and 1.38, so it covers the first and stays behind the second.
  pushItem(scene, x + y + 1.2, () => pergola(scene, block));
  pushItem(scene, x + y + 1.5, () => {
    isoBox(scene, rect(0.66, 0.62, 0.76, 0.72), 0, 4, fence);
    canopy(scene, block, [at(0.67, 0.71), at(0.75, 0.71)], [0, 11], nightShade(scene, townColors.wood), 1);
    // The roof rests at 11, where the two posts end; it is 0.02 wider than the well on each side.
    drawRoof(scene, rect(0.64, 0.6, 0.78, 0.74), 11, 'pitch', paint);
  });
  pushItem(scene, x + y + 1.65, () => drawTree(scene, x + 0.85, y + 0.82, 1.15, seed));
  pushItem(scene, x + y + 1.9, () => {
    isoBox(scene, rect(0.93, 0.04, 0.96, 0.94), 0, 3.5, fence, { tk: 1.1 });
    isoBox(scene, rect(0.04, 0.94, 0.96, 0.97), 0, 3.5, fence, { tk: 1.1 });
  });
};

/** Open pavilions and a shrine behind a wall of brick with a split gate. */
const pavilionCompound: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  const { roofCol } = scene.styleRow;
  fillCell(scene, x, y, scene.palette.grass);
  fillGround(scene, rect(0.08, 0.08, 0.92, 0.92), scene.byNight(['#d8cfb8', '#4a4438']));

  const brick = nightShade(scene, '#b5583a');
  const stone = nightShade(scene, townColors.templeStone);
  const wood = nightShade(scene, '#7a5236');
  // The compound wall is split in two items: the back and left runs at 0.1 come before the
  // pavilions, the right and street runs at 1.9 come after them and the tree.
  pushItem(scene, x + y + 0.1, () => {
    isoBox(scene, rect(0.05, 0.05, 0.95, 0.08), 0, 6, brick);
    isoBox(scene, rect(0.05, 0.08, 0.08, 0.95), 0, 6, brick);
  });

  // Kept as shares of the cell, not passed through `rect` yet, because `canopy` takes its posts as
  // shares while `isoBox` and `drawRoof` need the converted plan.
  const pavilions: Rect[] = [
    [0.14, 0.14, 0.5, 0.42],
    [0.58, 0.16, 0.86, 0.44],
    [0.16, 0.52, 0.44, 0.78],
  ];
  for (const shares of outer ? pavilions.slice(0, 2) : pavilions) {
    const plan = rect(...shares);
    // Moves the posts 0.02 in from the edge of the platform: for the first pavilion they stand at
    // 0.16 and 0.48 across.
    const [left, back, right, front] = insetRect(shares, 0.02);
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, 3, stone);
      canopy(scene, block, [at(left, front), at(right, front), at(right, back)], [3, 10], wood, 1.4);
      drawRoof(scene, plan, 10, 'thatch', roofCol);
    });
  }

  pushItem(scene, x + y + 1.42, () => {
    // Each layer rests on the one before it: 9 + 1.2 = 10.2, exactly the height at which the
    // thatch is placed. Change a layer and that number has to follow.
    stack(scene, 0, [
      [rect(0.66, 0.6, 0.76, 0.7), 9, stone],
      [rect(0.64, 0.58, 0.78, 0.72), 1.2, brick],
    ]);
    drawRoof(scene, rect(0.67, 0.61, 0.75, 0.69), 10.2, 'thatch', roofCol);
  });
  pushItem(scene, x + y + 1.6, () => drawTree(scene, x + 0.84, y + 0.8, 1, seed));
  pushItem(scene, x + y + 1.9, () => {
    isoBox(scene, rect(0.92, 0.08, 0.95, 0.92), 0, 6, brick);
    isoBox(scene, rect(0.05, 0.92, 0.4, 0.95), 0, 6, brick);
    isoBox(scene, rect(0.6, 0.92, 0.95, 0.95), 0, 6, brick);
    for (const from of [0.36, 0.6]) {
      // Each step is narrower from both ends: the gate tower shrinks from 0.05 wide at the bottom
      // to 0.034 and then 0.018. Three steps of 5 make it 15 high beside a wall of 6. The towers
      // begin at 0.36 and 0.6, which leaves the way in open from 0.41 to 0.6.
      const step = (j: number) => rect(from + 0.008 * j, 0.9 + 0.006 * j, from + 0.05 - 0.008 * j, 0.96 - 0.006 * j);
      stack(scene, 0, [
        [step(0), 5, brick],
        [step(1), 5, brick],
        [step(2), 5, stone],
      ]);
    }
  });
};

/** Yards, cottages and slabs. */
export const easternHousing: Painters<'uzhouse' | 'pastel' | 'stalinka' | 'mdhouse' | 'bale'> = {
  uzhouse: verandaHouse,
  pastel: pastelSlab,
  stalinka: palaceBlock,
  mdhouse: cottages,
  bale: pavilionCompound,
};
