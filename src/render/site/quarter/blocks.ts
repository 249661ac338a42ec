/*
 * Fills a lot of the quarter with houses: a low shop house, a strip of narrow ones, or a block or
 * tower. Each function lays the ground of the parcel first, works out storeys, colours and window
 * patterns from the lot's seed `sd` and its limit `most`, and hands the walls to
 * `drawNeighbourBuilding`. That call adds only a shadow in a shadow pass, so the same functions
 * serve both passes, and bollards and signs drop out of the shadow pass by themselves.
 */
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Rect } from '../../common/canvas.ts';
import { floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { plainBox } from '../kit/boxes.ts';
import { pickBySeed } from '../kit/chance.ts';
import { strokeLines } from '../kit/faces.ts';
import { glowSprite, planeText } from '../kit/marks.ts';
import { blockColours, dimAtNight, lowColours, type QuarterRoof } from '../kit/palette.ts';
import { sitePoint } from '../kit/projection.ts';
import { glowColors, siteColors } from '../kit/site-colors.ts';
import { drawNeighbourBuilding } from './building.ts';
import { drawParcelGround, type Lot, plantTree } from './lot.ts';
import { neonLight } from './shopfronts.ts';

const bollard: Pair = [siteColors.darkSteel[0], '#3a3f44'];

/** Shops on the ground, a flat or two above. */
export function drawShopHouse(lot: Lot) {
  const { scene, kind, x0, y0, x1, y1, sd, most, style, isPitched } = lot;
  const isBrick = kind === 'brick';
  // Brick houses may have three storeys, the others two, and `most` can lower either. With one
  // storey left, the roof below is flat whatever the region's style.
  const storeys = Math.min(isBrick ? 3 : 2, most);
  drawParcelGround(lot, true);
  drawNeighbourBuilding(
    scene,
    [x0 + 0.4, y0 + 0.6, x1 - 0.4, y1 - 2.2],
    storeys,
    isBrick ? townColors.brick : pickBySeed(lowColours(scene), sd),
    {
      seed: sd,
      win: 'G',
      top: storeys >= 2 && isPitched ? style.top : 'flat',
      shop: kind === 'pub' ? 'pub' : 'shops',
      brick: isBrick,
    },
  );
  if (scene.shadowPass) return;
  const posts = [];
  // Bollards 1.2 before the front wall, one every 4.5 units: a lot from 0 to 15 gets them at 2,
  // 6.5 and 11.
  for (let i = x0 + 2; i < x1 - 1; i += 4.5)
    posts.push([sitePoint(scene, i, y1 - 1), sitePoint(scene, i, y1 - 1, 0.9)]);
  strokeLines(scene, posts, scene.byNight(bollard), Math.max(2, 0.12 * scene.viewScale));
}

const signColors = ['#e0335c', '#2f6fb5', '#2f8f6a', '#c0392b'];
const [signWidth, signDepth] = [0.25, 0.8];

/** A tall board at right angles to the wall, lettered from the top down on its broad side. */
function drawUprightSign({ scene, style }: Lot, i: number, wall: number, storeys: number, seed: number) {
  if (scene.shadowPass) return;
  const { viewScale, siteNight, byNight } = scene;
  const foot = 1.1 * floorHeight;
  // The board starts at 1.1 storeys and ends 0.2 below the top of the walls: 1.7 storeys high on a
  // house of three. From 4.3 storeys on it stays at three. The house must have at least two
  // storeys, or the height turns negative.
  const height = Math.min(storeys - 1.3, 3) * floorHeight;
  const front = wall + signDepth;
  plainBox(scene, i, wall, i + signWidth, front, foot, height, dimAtNight(scene, pickBySeed(signColors, seed)));
  // Spreading splits by code points, so a character made of two UTF-16 units stays whole. Four
  // letters at most go on the board.
  const letters = [...translate(pickBySeed(style.signs, seed))].slice(0, 4);
  letters.forEach((letter, n) => {
    const h = foot + height - 0.3 - 0.9 * n;
    planeText(scene, 'x', i + signWidth, front - 0.1, h, letter, 0.6, byNight(siteColors.signLetters), signDepth - 0.2);
  });
  if (!siteNight) return;
  const { x, y } = sitePoint(scene, i, wall + signDepth / 2, 2 * floorHeight);
  glowSprite(scene, x, y, 2.4 * viewScale, style.neon ? neonLight(scene) : glowColors.honey, 0.6);
}

/** Narrow houses of all heights, a shop in each. */
export function drawShopStrip(lot: Lot) {
  const { scene, x0, y0, x1, y1, sd, most } = lot;
  const { tower = 1 } = scene.sitePalette.th;
  const front = y1 - 1.2;
  drawParcelGround(lot, true);
  let a = x0 + 0.3;
  // From left to right, so that each house is painted over the right wall of the one before. A
  // house begins only with more than 3 units left, so even the last, cut to fit, is more than 2.7
  // wide, and `a` always moves on.
  for (let q = 0; a < x1 - 3; q++) {
    const seed = sd + q;
    const width = Math.min(x1 - 0.3 - a, 4 + 2.5 * latticeNoise(seed, 21));
    const wanted = roundHalfUp((3 + 5 * latticeNoise(seed, 23)) * tower);
    // Two storeys are the least, even where `most` is smaller.
    const storeys = Math.max(2, Math.min(most, wanted));
    const color = pickBySeed(blockColours(scene), sd + 3 * q);
    drawNeighbourBuilding(scene, [a, y0 + 0.6, a + width - 0.15, front], storeys, color, {
      seed,
      win: q % 2 === 1 ? 'B' : 'G',
      shop: 'shops',
    });
    // On two storeys the board would be only 0.7 of a storey high.
    if (storeys >= 3) drawUprightSign(lot, a + width - 1.2, front, storeys, seed);
    a += width;
  }
}

const podiumColors = [townColors.stone, townColors.concrete, townColors.darkBrick];
const landmarkRoofs: ReadonlySet<QuarterRoof> = new Set(['tank', 'dome', 'crown']);

/** One block, or a tower on a podium with shops. */
export function drawBlock(lot: Lot) {
  const { scene, kind, x0, y0, x1, y1, w, e, sd, most, style, isPitched } = lot;
  const { tower = 1 } = scene.sitePalette.th;
  const isTower = kind === 'tower';
  const base = (isTower ? 12 : 5) + (isTower ? 8 : 4) * latticeNoise(sd, 31);
  // The district's factor counts up to 1.5 here: a tower with noise 0.5 and a factor of 2 gets 16
  // * 1.5 = 24 storeys, before `most` cuts it.
  const storeys = Math.max(2, Math.min(most, roundHalfUp(base * Math.min(1.5, tower))));
  const color = pickBySeed(blockColours(scene), sd);
  // Slopes stay up to six storeys; tanks, domes and crowns stay at any height.
  const keepsRoof = (storeys <= 6 && isPitched) || landmarkRoofs.has(style.top);
  const top = keepsRoof ? style.top : 'plainRoof';
  drawParcelGround(lot, true);

  if (isTower) {
    const podium = pickBySeed(podiumColors, sd);
    // The podium comes first because the tower stands on it. It takes two of the storeys, so the
    // tower gets the rest and starts two floors up; where only two fit, none are left for it.
    drawNeighbourBuilding(scene, [x0 + 0.5, y0 + 0.5, x1 - 0.5, y1 - 1], 2, podium, {
      seed: sd,
      win: 'L',
      top: 'flat',
      shop: 'shops',
    });
    const pattern = cycle(style.win, sd + 1);
    // The margin at the front is twice that at the back, which leaves more of the podium's roof in
    // view.
    const place: Rect = [x0 + 0.2 * w, y0 + 0.15 * e, x1 - 0.2 * w, y1 - 0.3 * e];
    drawNeighbourBuilding(scene, place, storeys - 2, color, {
      seed: sd,
      z0: 2 * floorHeight,
      win: pattern === 'P' ? 'B' : pattern,
      top,
    });
    return;
  }
  // Spreading `false` adds nothing, so a block of two storeys simply has no `shop`.
  drawNeighbourBuilding(scene, [x0 + 0.5, y0 + 0.8, x1 - 0.5, y1 - 2.2], storeys, color, {
    seed: sd,
    win: cycle(style.win, sd),
    top,
    ...(storeys >= 3 && { shop: 'shops' }),
  });
  // After the house, since the trees stand 1.2 before its front wall.
  plantTree(lot, x0 + 1.2, y1 - 1, 0.9);
  plantTree(lot, x1 - 1.4, y1 - 1, 1);
}
