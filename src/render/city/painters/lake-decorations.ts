/*
 * Paints the things that stand still in the lake, one kind for each quarter that holds something.
 * The quarter's entry picks a painter from a table, which finds its place through the lake layout
 * and draws straight onto the canvas. Nothing is queued or sorted by depth, so the water must be
 * there already, and within a painter whatever is drawn later covers what came before.
 */
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { accentColors, townColors, umbrellaColors } from '../../common/town-colors.ts';
import { drawStrokes, type Stroke } from '../kit/figures/strokes.ts';
import { drawTree } from '../kit/figures/trees.ts';
import type { LakeDecoration } from '../kit/kinds.ts';
import { nightShade, sandColor } from '../kit/palette.ts';
import { isoPoint } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { fillEllipse, fillPoly, fillRect, groundEllipse } from '../kit/shapes.ts';
import { parasol } from '../kit/structures/motifs.ts';
import { type Islet, isletOf, keepWithin, placeIn, type Quarter, quartersOf } from '../layout/lake-places.ts';

const rockColors = ['#8a8d90', '#a3a29c'];
const spray: Pair = ['rgba(255,255,255,0.85)', 'rgba(186,216,238,0.7)'];
const lilyFlower: Pair = ['#f6c4d4', '#b88a9c'];

const umbrellaPole = '#777777';

/** On the sand, as bright by night as by day: it is small. Sizes in pixels. */
export function beachUmbrella(scene: CityMapScene, foot: Point, height: number, rx: number, ry: number, color: string) {
  // The shadow comes first, so that pole and canopy cover it.
  fillEllipse(scene, foot, 0.8 * rx, 0.8 * ry, scene.byNight(townColors.shadow));
  parasol(scene, foot, { height, rx, ry, color, pole: umbrellaPole, width: 0.8 });
}

const decorations: Record<LakeDecoration, (scene: CityMapScene, quarter: Quarter) => void> = {
  island(scene) {
    // The cast relies on the layout: an islet has to exist whenever a quarter holds 'island'.
    const { x, y, rx, ry } = isletOf(scene) as Islet;
    groundEllipse(scene, x, y, rx, ry, sandColor(scene));
    groundEllipse(scene, x, y, 0.75 * rx, 0.7 * ry, scene.palette.grass);
    drawTree(scene, x, y, 0.9, scene.citySeed);
  },

  beach(scene, quarter) {
    const { hx, hy } = scene.lakeBox;
    const { sx, sy } = quarter;
    const { x, y } = placeIn(scene, quarter, 0.74, 1);
    groundEllipse(scene, x, y, 0.26 * hx, 0.2 * hy, sandColor(scene));
    if (scene.season === 'winter') return;
    // In a row along the shore. In the left and right corner it would lead straight up the screen.
    const [dx, dy] = sx === sy ? [-0.12 * sy, 0.12 * sx] : [0.18, 0];
    for (const k of [-1, 0, 1]) {
      const foot = isoPoint(scene, x + k * dx, y + k * dy);
      beachUmbrella(scene, foot, 8, 5, 2.2, cycle(umbrellaColors, k + 1));
    }
  },

  fountain(scene, quarter) {
    if (scene.snowy()) return;
    const place = placeIn(scene, quarter, 0.5, 0.65);
    const { x, y } = isoPoint(scene, place.x, place.y);
    // The outer jets spread widest: k = 2 leads over (x + 6, y - 22) to (x + 14, y - 2), while k =
    // 0 rises and falls on the spot.
    const jets = [-2, -1, 0, 1, 2].map((k): Stroke => [x, y, x + 3 * k, y - 22, x + 7 * k, y - 2]);
    drawStrokes(scene.ctx, jets, scene.byNight(spray), 1);
  },

  lilies(scene, quarter) {
    if (scene.snowy()) return;
    const { citySeed, lakeBox, byNight } = scene;
    const { x, y } = placeIn(scene, quarter, 0.5, 0.6);
    for (let j = 0; j < 7; j++) {
      // Pads scatter up to a quarter of hx aside and a fifth of hy ahead or back. The salts 90 to
      // 96 and 99 to 105 do not overlap, so the two offsets of a pad are independent.
      const aside = (seededHash(citySeed, 90 + j) - 0.5) * 0.5 * lakeBox.hx;
      const ahead = (seededHash(citySeed, 99 + j) - 0.5) * 0.4 * lakeBox.hy;
      const pad = isoPoint(scene, x + aside, y + ahead);
      fillEllipse(scene, pad, 3.2, 1.6, byNight(townColors.lilyPad));
      if (j % 2 === 1) fillRect(scene, pad.x - 0.8, pad.y - 1.8, 1.6, 1.6, byNight(lilyFlower));
    }
  },

  rocks(scene, { sx, sy }) {
    const { cx, cy, hx, hy } = scene.lakeBox;
    const shore = scene.lakeOutline(1);
    for (let k = 0; k < 5; k++) {
      const angle = Math.atan2(sy, sx) + (k - 2) * 0.22;
      // Twice the half sizes is meant to lie outside the water, so that the limit of 0.88 decides
      // where the rock lands and the row follows the shore.
      const beyond = { x: cx + 2 * Math.cos(angle) * hx, y: cy + 2 * Math.sin(angle) * hy };
      const edge = keepWithin(scene, shore, beyond, 0.88);
      const { x, y } = isoPoint(scene, edge.x, edge.y, 1.5);
      fillEllipse(scene, { x, y }, 3.5 + (k % 3), 2.4, cycle(rockColors, k));
    }
  },

  boats(scene, quarter) {
    if (scene.snowy()) return;
    const place = placeIn(scene, quarter, 0.5, 0.68);
    for (const k of [0, 1]) {
      const { x, y } = isoPoint(scene, place.x + 0.12 * k, place.y - 0.08 * k);
      const at = (dx: number, dy: number) => ({ x: x + dx, y: y + dy });
      const color = nightShade(scene, cycle(accentColors, k));
      fillPoly(scene, [at(-5, -1.5), at(5, -1.5), at(3, 1.2), at(-3, 1.2)], color);
    }
  },
};

export function drawLakeDecorations(scene: CityMapScene) {
  // A quarter that holds nothing stays open water.
  for (const quarter of quartersOf(scene)) if (quarter.holds) decorations[quarter.holds](scene, quarter);
}
