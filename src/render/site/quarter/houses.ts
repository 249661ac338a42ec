/*
 * Lays out the residential parcels: flats, terraces, cubes and garden houses. Each painter covers
 * the ground first, then places its buildings through drawNeighbourBuilding, and adds trees and
 * fences around them. Sizes come from the parcel's corners and spans, heights are held to the
 * storeys the lot allows, and variety comes from the parcel's seed, so the same parcel is laid out
 * alike each time. The painters also run in shadow passes, where the flat ground, pool, trees and
 * fences leave themselves out.
 */
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { pickBySeed } from '../kit/chance.ts';
import { fillFaceY, fillTop } from '../kit/faces.ts';
import { blockColours, lowColours, type QuarterRoof } from '../kit/palette.ts';
import { drawNeighbourBuilding } from './building.ts';
import { drawGardenFence, drawParcelGround, type Lot, plantTree } from './lot.ts';

/** A block of flats of the first generation, with entrances toward the street. */
export function drawWalkUp(lot: Lot) {
  const { scene, x0, y0, x1, y1, sd, most, style, isPitched } = lot;
  drawParcelGround(lot, false);
  drawNeighbourBuilding(
    scene,
    [x0 + 0.6, y0 + 1, x1 - 0.6, y1 - 2.6],
    Math.min(5, most),
    pickBySeed(blockColours(scene), sd),
    { seed: sd, win: cycle(style.win, sd), top: isPitched ? style.top : 'plainRoof', ent: true },
  );
  // The building leaves a strip of 2.6 free at the front. Both trees stand in it and are painted
  // afterwards, so that they overlap the walls.
  plantTree(lot, x0 + 1.5, y1 - 1, 0.95);
  plantTree(lot, x1 - 2, y1 - 1.2, 1.05);
}

const timberFill = ['#efe2c8', townColors.plaster, townColors.cream, '#e8c89a'];
/** Where a region has no colours of its own for low houses. */
const brickAndPlaster = ['#b5654a', '#c98b6a', '#d8c7a8', townColors.rose];

/** Narrow houses wall to wall, behind a fence. */
export function drawTownHouses(lot: Lot) {
  const { scene, kind, x0, y0, x1, y1, w, sd, most, style, isPitched } = lot;
  const isTimber = kind === 'fach';
  const hasOwnColors = scene.sitePalette.th.low !== undefined;
  // A parcel 20 wide gives floor(19 / 4.4) = 4 houses, each with a pitch of 4.75. The pitch is
  // stretched so that the row fills the width less 0.5 at either end.
  const count = Math.max(2, Math.floor((w - 1) / 4.4));
  const pitch = (w - 1) / count;
  drawParcelGround(lot, false);
  for (let q = 0; q < count; q++) {
    const left = x0 + 0.5 + q * pitch;
    const seed = sd + q;
    // The wish is cut to what the lot allows but never below 2. paintParcel swaps rows with room
    // for fewer than two storeys for a vacant plot, so that minimum does not break the height
    // limit there.
    const wanted = latticeNoise(seed, 5) < 0.45 ? 3 : 2;
    const plain = hasOwnColors ? pickBySeed(lowColours(scene), 3 * sd + q) : pickBySeed(brickAndPlaster, seed);
    drawNeighbourBuilding(
      scene,
      [left, y0 + 1.5, left + pitch - 0.08, y1 - 3],
      Math.max(2, Math.min(most, wanted)),
      isTimber ? pickBySeed(timberFill, seed) : plain,
      {
        seed,
        win: 'G',
        top: isTimber ? 'steep' : isPitched ? style.top : 'pitch',
        door: true,
        fach: isTimber,
        brick: !isTimber && !hasOwnColors,
      },
    );
  }
  // Houses end at 3 from the front edge, trees stand at 1.8 and 1.9, the fence at 1.1. Painting in
  // that order lets the nearer things cover the farther ones.
  const fence = y1 - 1.1;
  plantTree(lot, x0 + 0.3 * w, y1 - 1.8, 0.8);
  plantTree(lot, x0 + 0.75 * w, y1 - 1.9, 0.85);
  drawGardenFence(
    lot,
    [
      [x0 + 0.3, fence],
      [x1 - 0.3, fence],
    ],
    0.7,
  );
}

/** Plots of cube houses, as shares of the parcel, from back to front. */
const cubePlots: readonly Readonly<Rect>[] = [
  [0.05, 0.08, 0.48, 0.46],
  [0.54, 0.06, 0.95, 0.44],
  [0.06, 0.54, 0.44, 0.9],
  [0.52, 0.52, 0.94, 0.88],
];

/** Up to four white or earthen cubes, with terraces on their roofs. */
export function drawCubeHouses(lot: Lot) {
  const { scene, x0, y0, x1, y1, w, e, sd, most, style } = lot;
  drawParcelGround(lot, true);
  cubePlots.forEach(([u0, v0, u1, v1], q) => {
    // It stands in the middle, before the houses at the back.
    if (q === 2) plantTree(lot, x0 + 0.5 * w, y0 + 0.5 * e, 1.1);
    const seed = sd + q;
    // An empty plot is decided only after the tree above, which is therefore planted even when the
    // third plot stays bare.
    if (latticeNoise(seed, 9) < 0.1) return;
    // Vacancy, roof and height use the same seed with different second arguments, so that one does
    // not follow from another.
    const flat: QuarterRoof = latticeNoise(seed, 13) < 0.45 ? 'sunDeck' : 'plainRoof';
    drawNeighbourBuilding(
      scene,
      [x0 + u0 * w, y0 + v0 * e, x0 + u1 * w, y0 + v1 * e],
      Math.max(1, Math.min(most, 1 + Math.floor(3 * latticeNoise(seed, 11)))),
      pickBySeed(lowColours(scene), sd + 5 * q),
      {
        seed,
        win: style.win.includes('M') ? 'M' : 'G',
        top: style.top === 'dome' && q === 1 ? 'dome' : flat,
        door: true,
      },
    );
  });
  plantTree(lot, x1 - 0.8, y1 - 0.6, 1);
}

const poolWater: Pair = [townColors.pool[0], '#2b5a74'];

function drawPool({ scene, x0, y0, x1, y1, w, e }: Lot) {
  if (scene.shadowPass) return;
  const { byNight } = scene;
  const [left, back, right, front] = [x0 + 0.58 * w, y0 + 0.6 * e, x1 - 1, y1 - 1.2];
  // The rim reaches 0.3 beyond the water on all sides and has to be painted first, since the water
  // is laid over its middle.
  fillTop(scene, left - 0.3, back - 0.3, right + 0.3, front + 0.3, 0.05, byNight(townColors.poolRim));
  fillTop(scene, left, back, right, front, 0.06, byNight(poolWater));
  fillFaceY(scene, front, left, right, 0.04, 0.06, byNight(townColors.poolRim));
}

const paperWall = '#efe7dc';

/** One or two houses in a garden. */
export function drawDetachedHouses(lot: Lot) {
  const { scene, kind, x0, y0, x1, y1, w, e, sd, most, style, isPitched } = lot;
  const { th } = scene.sitePalette;
  const isJapanese = kind === 'jhouse';
  const top = isJapanese ? 'pagoda' : isPitched ? style.top : 'hip';
  const build = (place: Rect, seed: number) => {
    const color = isJapanese ? paperWall : pickBySeed(lowColours(scene), seed);
    drawNeighbourBuilding(scene, place, Math.min(2, most), color, { seed, win: 'G', top, door: true });
  };

  drawParcelGround(lot, false);
  // Only an explicit false forbids the pool; a warm theme that leaves the setting out gets one.
  if (!isJapanese && th.warm && th.pool !== false) drawPool(lot);
  // The first house takes 55% of the width, up to 9 from the left edge: a parcel 20 wide would
  // give 11 and is cut to 9. The second then starts at 12, or at 10.6 under broad eaves.
  const right = Math.min(0.55 * w, 9);
  build([x0 + 1, y0 + 1, x0 + right, y0 + Math.min(0.55 * e, 7)], sd);
  // Broad eaves need room between the roofs.
  const next = isJapanese ? right + 1.6 : 0.6 * w;
  // At a width of 14 the second house still gets from 8.4 to 13; parcels of 13 or less keep a
  // single house.
  if (w > 13) build([x0 + next, y0 + 1.2, x1 - 1, y0 + Math.min(0.5 * e, 6)], sd + 3);
  plantTree(lot, x0 + 1.2, y1 - 1.5, 1);
  plantTree(lot, x1 - 1.4, y0 + 0.55 * e, 0.9);
  drawGardenFence(
    lot,
    [
      [x0 + 0.2, y1 - 0.2],
      [x1 - 0.2, y1 - 0.2],
      [x1 - 0.2, y0 + 0.2],
    ],
    0.9,
  );
}
