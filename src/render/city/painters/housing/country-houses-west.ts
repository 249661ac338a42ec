/*
 * Paints city blocks in five regional housing styles, gathered by kind in one record at the end.
 * Ground and lawn go onto the scene at once, while a building is queued with pushItem under the
 * sum of its near corner, x1 + y1, so that what stands behind is painted before what stands in
 * front. Inside a queued callback the order of calls is the order of paint: walls, then openings
 * and doors, then the roof. Colours, extra storeys and ornaments are derived from the block's
 * seed, so a block looks the same when it is drawn again.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { hashPick, seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import type { Point, Rect } from '../../../common/canvas.ts';
import type { Pair } from '../../../common/theme.ts';
import { accentColors, doorColors, shutterColors, townColors } from '../../../common/town-colors.ts';
import { at, type BlockPainter, type Painters } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { crowd, drawCyclist, pushWalker } from '../../kit/figures/people.ts';
import { trees } from '../../kit/figures/trees.ts';
import { type Edge, edgeFace, edgePoint, footprintEdges, insetRect } from '../../kit/footprints.ts';
import { glassColor, hedgeColor, nightShade } from '../../kit/palette.ts';
import { isoPoint, storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, fillCell, fillDisc, fillEllipse, fillGround, fillPoly, fillRect, isoBox } from '../../kit/shapes.ts';
import { openings } from '../../kit/structures/motifs.ts';
import { drawRoof } from '../../kit/structures/roofs.ts';
import { type WallLine, wallLines } from '../../kit/structures/walls.ts';
import { drawArch, framedWindow } from '../../kit/structures/windows.ts';
import { lowWalls, storeyFace } from './walls.ts';

/** Beams of one upper storey between posts at these shares of the wall: sill, posts, and a brace at either end. */
function timberFrame(scene: CityMapScene, edge: Edge, posts: readonly number[], z: number) {
  const timber = scene.byNight(townColors.timber);
  const top = z + storeyHeight;
  // A brace runs from the foot of a corner post to the top of the next post inwards. With posts
  // [0, 0.33, 0.67, 1] the braces end at 0.33 and 0.67; with [0, 0.5, 1] both end at 0.5 and meet
  // there. A list of one post falls back to 0 and 1, which lays the braces upright on the corners.
  const [second = 0, secondLast = 1] = [posts[1], posts.at(-2)];
  wallLines(scene, edge, [[0, z, 1, z]], timber, 1.2);
  wallLines(
    scene,
    edge,
    posts.map((t): WallLine => [t, z, t, top]),
    timber,
    1.1,
  );
  wallLines(
    scene,
    edge,
    [
      [0, z, second, top],
      [1, z, secondLast, top],
    ],
    timber,
    0.9,
  );
}

/** Three half-timbered houses with steep roofs and geraniums. */
const timberedHouses: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  fillCell(scene, x, y, scene.palette.walk);
  const floors = outer ? 2 : 3;
  for (let k = 0; k < 3; k++) {
    // A house is 0.29 wide on a step of 0.3, which leaves a gap of 0.01: 0.05 to 0.34, 0.35 to
    // 0.64, 0.65 to 0.94.
    const plan = rect(0.05 + 0.3 * k, 0.16, 0.34 + 0.3 * k, 0.6);
    const wall = nightShade(scene, hashPick(lowWalls(scene), seed, k + 7));
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, floors * storeyHeight, wall);
      footprintEdges(plan).forEach((edge, side) => {
        // The ground floor of the street wall is recoloured first, because the door and window
        // further down are painted on top of it.
        if (side === 0) storeyFace(scene, edge, 0, 1, 0, 1, nightShade(scene, '#c9bfae'));
        const posts = side === 0 ? [0, 0.5, 1] : [0, 0.33, 0.67, 1];
        for (let floor = 1; floor < floors; floor++) {
          timberFrame(scene, edge, posts, floor * storeyHeight);
          // Since slice(1) shifts the list by one, posts[i] is the left neighbour of this post.
          // For [0, 0.5, 1] the middles are 0.25 and 0.75, and the first pane runs from 0.17 to
          // 0.33.
          posts.slice(1).forEach((to, i) => {
            const middle = (to + (posts[i] as number)) / 2;
            storeyFace(scene, edge, middle - 0.08, middle + 0.08, floor + 0.3, floor + 0.8, glassColor(scene));
            // The flower strip at 1.22 to 1.3 is counted from the ground and fits under the
            // first-floor panes, which start at 1.3. A second upper storey would paint the same
            // strip again.
            if (floor > 1) return;
            storeyFace(scene, edge, middle - 0.1, middle + 0.1, 1.22, 1.3, nightShade(scene, '#d0312d'));
          });
        }
        if (side === 1) return;
        storeyFace(scene, edge, 0.42, 0.58, 0, 0.8, scene.byNight(townColors.timber));
        storeyFace(scene, edge, 0.1, 0.32, 0.3, 0.8, glassColor(scene));
      });
      drawRoof(scene, plan, floors * storeyHeight, 'steep', scene.styleRow.roofCol);
    });
  }
  trees(scene, block, [at(0.2, 0.86), at(0.8, 0.86)], 0.8, (_a, _b, k) => seed + k);
  crowd(
    scene,
    block,
    2,
    (k) => at(0.3 + 0.3 * k, 0.72),
    (k) => cycle(accentColors, seed + k),
  );
};

/** Red, blue, yellow. */
const primaryColors = ['#d0312d', '#2f5fb5', '#f0b03c'];

/** All nearly white, but a street of them is not one long house. */
const renderedWalls = [townColors.plaster, townColors.cream, '#d4dcf0', '#f4cfc4'];

/** Pale walls, ribbons of windows, a staircase behind glass. */
const modernBlock: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  fillCell(scene, x, y, scene.palette.walk);
  fillGround(scene, rect(0.05, 0.66, 0.95, 0.95), scene.palette.grass);
  // The cyclists ride at 0.62, on the strip of pavement between the house, which ends at 0.56, and
  // the grass, which starts at 0.66.
  for (const k of [0, 1]) drawCyclist(scene, x + 0.4 + 0.1 * k, y + 0.62, true, cycle(accentColors, seed + k), 0);

  const plan = rect(0.12, 0.14, 0.86, 0.56);
  const floors = outer ? 3 : 5;
  const top = floors * storeyHeight;
  const wall = nightShade(scene, hashPick(renderedWalls, seed, 4));
  const accent = nightShade(scene, hashPick(primaryColors, seed, 2));
  pushItem(scene, plan[2] + plan[3], () => {
    isoBox(scene, plan, 0, top, wall);
    openings(plan, 1, floors, ({ edge, side, floor }) => {
      // On the right wall the bands stop at 0.74 to leave room for the glazed staircase between
      // 0.8 and 0.94.
      const end = side === 0 ? 0.95 : 0.74;
      storeyFace(scene, edge, 0.05, end, floor + 0.32, floor + 0.78, scene.byNight(townColors.windowBand));
    });
    const [front, side] = footprintEdges(plan) as [Edge, Edge];
    edgeFace(scene, side, 0.8, 0.94, 0.1 * storeyHeight, top - 1, scene.byNight(townColors.stairGlass));
    // One line per floor between two storeys: five storeys give four lines, at 1 to 4 storey
    // heights. Neither the ground nor the roof gets one, since the glass stops short of both.
    const landings = Array.from({ length: floors - 1 }, (_, i): WallLine => {
      const z = (i + 1) * storeyHeight;
      return [0.8, z, 0.94, z];
    });
    wallLines(scene, side, landings, '#9aa3a9', 0.6);
    // Painted after the window bands, because the entrance covers the left end of the lowest one.
    storeyFace(scene, front, 0.05, 0.25, 0, 0.9, accent);
    // A negative inset widens the plan, so the roof slab juts out 0.03 beyond the walls.
    isoBox(scene, insetRect(plan, -0.03), top, 1.4, wall, { tk: 1 });
  });
  trees(scene, block, [at(0.2, 0.82), at(0.55, 0.88), at(0.86, 0.78)], 0.9, (a) => seed + 9 * a);
};

/** From where it leaves the slope of the roof, in pixels above the eaves. */
function chimney(scene: CityMapScene, rect: Rect, eaves: number, slope: number) {
  // The top comes out 12 above the eaves whatever the slope: 6.5 gives a shaft of 5.5 from there,
  // 2 gives one of 10. The slope has to stay below 12, or no height is left.
  isoBox(scene, rect, eaves + slope, 12 - slope, nightShade(scene, '#8d8a84'));
}

function chimneyPots(scene: CityMapScene, { x, y }: Point) {
  for (const left of [x - 2, x + 0.6]) fillRect(scene, left, y - 3, 1.6, 3, nightShade(scene, townColors.orangeTile));
}

/** Five narrow houses, each with a door of its own colour under a fanlight. */
const brickTerrace: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  fillCell(scene, x, y, scene.palette.walk);
  const floors = outer ? 2 : 3;
  const top = floors * storeyHeight;
  const frame = scene.byNight(townColors.frame);
  for (let k = 0; k < 5; k++) {
    // Steps of 0.176 with houses of 0.172 leave a hairline of 0.004 between neighbours; the last
    // house ends at 0.936.
    const from = 0.06 + 0.176 * k;
    const plan = rect(from, 0.16, from + 0.172, 0.58);
    const [, y0, x1, y1] = plan;
    const wall = nightShade(scene, hashPick(lowWalls(scene), seed, k + 11));
    const door = nightShade(scene, hashPick(doorColors, seed, k + 21));
    pushItem(scene, x1 + y1, () => {
      isoBox(scene, plan, 0, top, wall);
      openings(plan, 1, floors, ({ edge, side, floor, z }) => {
        // The street wall has no window on the ground floor, where the door takes 0.5 to 0.86.
        // Above it one window runs from 0.25 to 0.53, while the side wall gets two.
        const places = side === 1 ? [0.15, 0.6] : floor > 0 ? [0.25] : [];
        for (const t of places) {
          framedWindow(scene, edge, t, t + 0.28, z + 0.25 * storeyHeight, z + 0.85 * storeyHeight, frame);
        }
      });
      const [street] = footprintEdges(plan) as [Edge];
      storeyFace(scene, street, 0.5, 0.86, 0, 0.7, door);
      drawArch(scene, street, 0.5, 0.86, 0.7 * storeyHeight, 0.95 * storeyHeight, frame, true);
      drawRoof(scene, plan, top, 'pitch', scene.styleRow.roofCol);
      chimney(scene, [x1 - 0.02, y0 + 0.16, x1 + 0.02, y0 + 0.24], top, 6.5);
      chimneyPots(scene, isoPoint(scene, x1, y0 + 0.2, top + 12));
    });
  }
  crowd(
    scene,
    block,
    3,
    (j) => at(0.15 + 0.7 * seededHash(seed, j + 3), 0.74 + 0.15 * seededHash(seed, j + 4)),
    (j) => cycle(accentColors, seed + j),
  );
};

const pubWalls = ['#efe6cf', townColors.cream, townColors.brick];
const pubFronts = [townColors.darkBrick, '#1f5a44', '#1d2a3a'];
const pubWindow: Pair = ['#f0d8a0', townColors.litPane];

/** Red and yellow flowers in a hanging basket. */
function flowerBasket(scene: CityMapScene, { x, y }: Point) {
  fillDisc(scene, { x, y }, 2.6, nightShade(scene, '#c0392b'));
  fillDisc(scene, { x: x + 1.5, y: y - 1 }, 1.4, nightShade(scene, '#f4c83c'));
}

/** A lit pub below, flats above, tables on the pavement. */
const pub: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, scene.palette.walk);

  const plan = rect(0.1, 0.14, 0.9, 0.58);
  const top = 3 * storeyHeight;
  const wall = nightShade(scene, hashPick(pubWalls, seed, 1));
  const front = nightShade(scene, hashPick(pubFronts, seed, 2));
  pushItem(scene, plan[2] + plan[3], () => {
    isoBox(scene, plan, 0, top, wall);
    const edges = footprintEdges(plan) as [Edge, Edge];
    for (const edge of edges) {
      // The pub front rises 0.15 into the first floor, yet stays clear of the windows there, which
      // start at 1.3 storeys. The board and the wide panes are painted over it, so it has to come
      // first.
      storeyFace(scene, edge, 0, 1, 0, 1.15, front);
      storeyFace(scene, edge, 0.05, 0.95, 0.92, 1.1, nightShade(scene, townColors.finial[0]));
      for (const t of [0.12, 0.62]) storeyFace(scene, edge, t, t + 0.26, 0.15, 0.75, scene.byNight(pubWindow));
      for (const z of [storeyHeight, 2 * storeyHeight]) {
        for (const t of [0.12, 0.44, 0.76]) {
          const frame = scene.byNight([townColors.frame[0], '#c9c2b5']);
          framedWindow(scene, edge, t, t + 0.14, z + 0.3 * storeyHeight, z + 0.85 * storeyHeight, frame);
        }
      }
      for (const t of [0.08, 0.92]) flowerBasket(scene, edgePoint(scene, edge, t, 1.3 * storeyHeight));
    }
    drawRoof(scene, plan, top, 'pitch', scene.styleRow.roofCol);
    // The rear chimney leaves the roof 6 above the eaves, the one close to the edge of the plan 2
    // above them, and both end at the same height.
    chimney(scene, rect(0.85, 0.22, 0.89, 0.28), top, 6);
    chimney(scene, rect(0.85, 0.5, 0.89, 0.56), top, 2);

    const sign = edgePoint(scene, edges[1], 0.08, 1.6 * storeyHeight);
    drawLine(scene, sign, { x: sign.x + 7, y: sign.y - 3 }, scene.byNight(townColors.steel), 1);
    fillRect(scene, sign.x + 3, sign.y - 2, 6, 7, nightShade(scene, '#d4a017'));
  });

  for (let j = 0; j < 3; j++) {
    const a = 0.2 + 0.28 * j;
    pushItem(scene, x + a + y + 0.78, () => {
      drawLine(scene, point(a, 0.78), point(a, 0.78, 3.5), scene.byNight(townColors.post), 1);
      isoBox(scene, rect(a - 0.04, 0.74, a + 0.04, 0.82), 3.5, 0.8, nightShade(scene, '#3a2e26'));
    });
    pushWalker(scene, x + a - 0.07, y + 0.78, cycle(accentColors, j + seed), j);
    pushWalker(scene, x + a + 0.07, y + 0.8, cycle(accentColors, j + seed + 3), j + 2);
  }
};

/** Hot water from the sun: a tilted panel and a tank. */
function solarHeater(scene: CityMapScene, [x0, y0]: Rect, roof: number) {
  // The heater needs 0.2 of free roof along x from the corner: 0.06 of margin and 0.14 of width.
  // The lower edge of the panel lies at 1.2, the thickness of the slab on these flat roofs, and
  // its upper edge at 6 meets the tank, which starts at 5.5.
  const [a, b] = [x0 + 0.06, y0 + 0.05];
  const panel = [
    isoPoint(scene, a, b + 0.1, roof + 1.2),
    isoPoint(scene, a + 0.14, b + 0.1, roof + 1.2),
    isoPoint(scene, a + 0.14, b + 0.02, roof + 6),
    isoPoint(scene, a, b + 0.02, roof + 6),
  ];
  fillPoly(scene, panel, scene.byNight(townColors.solar));
  isoBox(scene, [a, b - 0.02, a + 0.14, b + 0.02], roof + 5.5, 3, scene.byNight(townColors.tank));
}

/** Climbs up the wall, in blossom. */
function floweringBush(scene: CityMapScene, { x, y }: Point) {
  fillEllipse(scene, { x, y }, 5, 4, hedgeColor(scene));
  fillDisc(scene, { x: x - 2, y: y - 2 }, 2, nightShade(scene, '#e86cb0'));
}

const shutteredPlans: { shares: Rect; storeys: number }[] = [
  { shares: [0.06, 0.08, 0.46, 0.42], storeys: 2 },
  { shares: [0.52, 0.06, 0.92, 0.36], storeys: 1 },
  { shares: [0.08, 0.5, 0.42, 0.88], storeys: 1 },
  { shares: [0.54, 0.44, 0.9, 0.8], storeys: 2 },
];

/** Four white houses with shutters of one colour; most have a flat roof with hot water on it. */
const shutteredHouses: BlockPainter = (scene, block) => {
  const { x, y, seed, outer, rect } = block;
  fillCell(scene, x, y, scene.palette.walk);
  const shutter = nightShade(scene, hashPick(shutterColors, seed, 3));
  const pane = scene.byNight(['#3a4650', townColors.windowBand[1]]);
  shutteredPlans.forEach(({ shares, storeys }, i) => {
    const plan = rect(...shares);
    // About three houses in ten get a storey more, so a plan with 2 may reach 3; on an outer block
    // they stay at 1. The offsets 30, 40 and 50 are far enough apart for four houses, so storeys,
    // roof and bush do not share a draw.
    const floors = outer ? 1 : storeys + (seededHash(seed, i + 30) < 0.3 ? 1 : 0);
    const top = floors * storeyHeight;
    const wall = nightShade(scene, hashPick(lowWalls(scene), seed, i + 7));
    pushItem(scene, plan[2] + plan[3], () => {
      isoBox(scene, plan, 0, top, wall);
      openings(plan, 1, floors, ({ edge, side, floor }) => {
        const t = side === 0 ? 0.45 : 0.3;
        // The shutters are one panel from t - 0.1 to t + 0.32, and the pane painted on it leaves
        // 0.1 showing at either side. On the street wall t is 0.45, so the panel starts at 0.35,
        // clear of the door that ends at 0.28.
        storeyFace(scene, edge, t - 0.1, t + 0.32, floor + 0.25, floor + 0.85, shutter);
        storeyFace(scene, edge, t, t + 0.22, floor + 0.25, floor + 0.85, pane);
      });
      const [front] = footprintEdges(plan) as [Edge];
      storeyFace(scene, front, 0.12, 0.28, 0, 0.85, shutter);
      if (seededHash(seed, i + 40) < 0.25) drawRoof(scene, plan, top, 'hip', scene.styleRow.roofCol);
      else {
        isoBox(scene, plan, top, 1.2, shadeColor(wall, 1.03));
        solarHeater(scene, plan, top);
      }
      if (seededHash(seed, i + 50) < 0.55) floweringBush(scene, edgePoint(scene, front, 0.9, 0.8 * storeyHeight));
    });
  });
  trees(scene, block, [at(0.48, 0.94), at(0.95, 0.9)], 0.9, (a) => seed + 7 * a);
  // At 0.46, 0.46 the walker stands in the free space between the four plans.
  pushWalker(scene, x + 0.46, y + 0.46, cycle(accentColors, seed), 1);
};

/** Timber frames, brick rows and pubs. */
export const westernHousing: Painters<'fachwerk' | 'bauhaus' | 'terrace' | 'pub' | 'medhouse'> = {
  fachwerk: timberedHouses,
  bauhaus: modernBlock,
  terrace: brickTerrace,
  pub,
  medhouse: shutteredHouses,
};
