/*
 * Furnishes streets and gardens with benches, lamps, bushes, hedges and flowers. The push
 * functions queue a painter with a depth, so their things are sorted among everything else that
 * stands on the ground; `drawLamp` and `flowerDots` paint at once, and their caller must choose
 * the moment. Colours for the night and the season are looked up while painting, but whether a cat
 * joins a bench is settled when the bench is queued. Places and chances come from seeded hashes,
 * so the same input gives the same picture again.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import { lerp } from '../../../../base/numbers.ts';
import type { Rect } from '../../../common/canvas.ts';
import type { Pair } from '../../../common/theme.ts';
import { flowerColors, townColors, treeColors } from '../../../common/town-colors.ts';
import { pushItem } from '../draw-list.ts';
import { hedgeColor, nightShade } from '../palette.ts';
import { isoPoint } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { drawLine, fillDisc, fillEllipse, fillRect, isoBox, lowerHalf, upperHalf } from '../shapes.ts';
import { drawCat } from './animals.ts';

const benchLeg: Pair = ['#5d6168', '#33363e'];
/** Unlit glass by day. */
const lampLight: Pair = ['#eef1ea', townColors.lamp];
const frost = '#cfd6dc';

/** Queues a bench, long along its axis. Sometimes a cat sits on it. */
export function pushBench(scene: CityMapScene, x: number, y: number, axis: 'x' | 'y' = 'x') {
  // Half of its extent along x and along y.
  const [ha, hb] = axis === 'x' ? [0.07, 0.02] : [0.02, 0.07];
  pushItem(scene, x + y, () => {
    const { byNight, zoomDetail, zoomFineDetail } = scene;
    const wood = nightShade(scene, townColors.bench);
    if (zoomDetail) {
      for (const end of [-0.8, 0.8]) {
        const [lx, ly] = axis === 'x' ? [x + end * ha, y] : [x, y + end * hb];
        isoBox(scene, [lx - 0.006, ly - 0.006, lx + 0.006, ly + 0.006], 0, 1.3, byNight(benchLeg));
      }
    }
    // Near by, the seat lies on legs 1.3 high and ends at 1.85, where the back begins and the cat
    // sits. From afar there are no legs, and a thicker seat from 0.6 to 1.8 fills most of their
    // place.
    const seat = zoomDetail ? { z: 1.3, h: 0.55 } : { z: 0.6, h: 1.2 };
    isoBox(scene, [x - ha, y - hb, x + ha, y + hb], seat.z, seat.h, wood, { tk: 1.12 });
    // The back stands on the edge with the smaller y, or the smaller x, which is the far side. It
    // is therefore painted after the seat without hiding it.
    const back: Rect = axis === 'x' ? [x - ha, y - hb, x + ha, y - hb + 0.01] : [x - ha, y - hb, x - ha + 0.01, y + hb];
    isoBox(scene, back, 1.85, 1.9, wood, { tk: 1.2 });
    if (!zoomFineDetail) return;
    const [endX, endY] = axis === 'x' ? [x + ha, y - hb] : [x - ha, y + hb];
    // Halfway up the back, 1.85 + 1.9 / 2 = 2.8, a thin line parts it into two boards.
    const ends = [isoPoint(scene, x - ha, y - hb, 2.8), isoPoint(scene, endX, endY, 2.8)] as const;
    drawLine(scene, ...ends, shadeColor(wood, 0.75), 0.4);
  });

  // A number from 0 to 999, fixed by the city and the place. One in five brings a cat, and its
  // bits settle the rest: 430 passes, puts the cat towards the smaller x and the larger y, and
  // leaves 107 as its variant.
  const chance = Math.floor(seededHash(x * 31 + scene.citySeed, y * 17) * 1000);
  if (chance % 5 !== 0 || scene.snowy()) return;
  const catX = x + (chance & 1 ? ha : -ha) / 2;
  const catY = y + (chance & 2 ? hb : -hb) / 2;
  // Slightly deeper than the bench, so the cat is painted over it on whichever part of the seat it
  // sits.
  pushItem(scene, x + y + 0.01, () => drawCat(scene, catX, catY, 1.85, chance >> 2));
}

/** Drawn at once; the arm points to the right (1) or to the left (−1). */
export function drawLamp(scene: CityMapScene, x: number, y: number, height: number, side: 1 | -1 = 1) {
  const { byNight, zoomDetail } = scene;
  const [foot, top] = [isoPoint(scene, x, y), isoPoint(scene, x, y, height)];
  const pole = byNight(townColors.lampPole);
  const light = byNight(lampLight);
  if (!zoomDetail) {
    drawLine(scene, foot, top, pole, 1);
    fillRect(scene, top.x - 1.5, top.y - 1, 3, 2, light);
    return;
  }
  fillRect(scene, foot.x - 1, foot.y - 2.2, 2, 2.2, pole);
  // Pole and arm are one path, drawn straight on the canvas, which reports no bounds by itself.
  // The foot and the head around it do that.
  const { ctx } = scene;
  ctx.beginPath();
  ctx.moveTo(foot.x, foot.y);
  ctx.lineTo(top.x, top.y);
  ctx.quadraticCurveTo(top.x, top.y - 2.5, top.x + 4 * side, top.y - 1.6);
  ctx.strokeStyle = pole;
  ctx.lineWidth = 0.9;
  ctx.stroke();
  // The head covers the arm, so that both report what they fill.
  const head = { x: top.x + 4.2 * side, y: top.y - 1.2 };
  // Both halves share a centre: the upper one is the housing, and the slightly smaller lower one
  // is the glass, which shines downwards.
  fillEllipse(scene, head, 2.3, 0.9, pole, upperHalf);
  fillEllipse(scene, head, 2, 0.8, light, lowerHalf);
}

export function pushLamp(scene: CityMapScene, x: number, y: number) {
  pushItem(scene, x + y, () => drawLamp(scene, x, y, 13, -1));
}

export function pushBush(scene: CityMapScene, x: number, y: number, size = 1) {
  pushItem(scene, x + y, () => {
    const foot = isoPoint(scene, x, y);
    const leaves = hedgeColor(scene);
    const blob = (dx: number, dy: number, rx: number, ry: number, color: string) => {
      // Offsets and radii grow with the size, but the centre stays 2 pixels above the foot, so a
      // large bush also spreads further below it.
      fillEllipse(scene, { x: foot.x + dx * size, y: foot.y - 2 + dy * size }, rx * size, ry * size, color);
    };
    blob(0, 0, 4, 3, shadeColor(leaves, 0.8));
    // Snow replaces the two lighter layers. It is smaller than the dark base and sits higher, so a
    // rim of leaves stays visible below.
    if (scene.snowy()) return blob(-0.2, -0.7, 3.8, 2.3, scene.byNight(treeColors.snow));
    blob(-0.4, -0.3, 3.6, 2.7, leaves);
    blob(-1.2, -1.1, 1.3, 0.9, shadeColor(leaves, 1.25));
  });
}

export function pushHedge(scene: CityMapScene, rect: Rect, height = 3) {
  // Sorted by its nearest corner, so the hedge covers what stands behind or beside it. The small
  // deduction lets a thing right at that corner come later: a hedge that ends at (2.6, 3.1) gets
  // depth 5.65, not 5.7.
  pushItem(scene, rect[2] + rect[3] - 0.05, () => isoBox(scene, rect, 0, height, hedgeColor(scene), { tk: 1.15 }));
}

/** Painted at once, on the ground of a bed. In winter only frost is left, even where it never snows. */
export function flowerDots(scene: CityMapScene, [x0, y0, x1, y1]: Rect, seed: number, count = 14) {
  const blossoms = scene.season === 'winter' ? [frost] : flowerColors;
  for (let i = 0; i < count; i++) {
    // The offsets 200 and 300 give x and y separate numbers for up to a hundred flowers. Raising
    // the count keeps the earlier flowers where they are.
    const x = lerp(x0, x1, seededHash(seed, i + 200));
    const y = lerp(y0, y1, seededHash(seed, i + 300));
    const place = isoPoint(scene, x, y, 1);
    const petals = nightShade(scene, cycle(blossoms, i));
    fillDisc(scene, place, 1.5, petals);
    if (scene.zoomFineDetail) fillDisc(scene, place, 0.5, shadeColor(petals, 0.75));
  }
}
