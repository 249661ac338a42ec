import { translate } from '../../../i18n/translate.ts';
import type { Location, Plot } from '../../../sim/records/plan.ts';
import type { Point } from '../../common/canvas.ts';
import { pageFont } from '../../common/page-font.ts';
import type { Pair } from '../../common/theme.ts';
import { pushItem } from '../kit/draw-list.ts';
import { pushTree } from '../kit/figures/trees.ts';
import { squareAround } from '../kit/footprints.ts';
import { isoPoint, plotCorner } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillDisc, isoBox } from '../kit/shapes.ts';

const signPost: Pair = ['#5d666d', '#7a838a'];
const pavilion: Pair = ['#9fb2c0', '#4d5a66'];
const shed: Pair = ['#b08a68', '#5b4a3c'];
const chimney: Pair = ['#a8715a', '#6b5747'];
const chimneyBand: Pair = ['#f0e2c8', '#a3988a'];

/** The sign of the underground on a disc, and the post that bears it, from its foot up. */
function drawMetroSign(scene: CityMapScene, foot: Point, height: number, radius: number, size: number) {
  const { ctx, palette } = scene;
  const { x, y } = { x: foot.x, y: foot.y - height };
  drawLine(scene, foot, { x, y }, scene.byNight(signPost), 1);
  fillDisc(scene, { x, y }, radius, palette.bad);
  ctx.save();
  ctx.font = pageFont(700, size);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = '#ffffff';
  ctx.fillText(translate('М'), x, y + 0.5);
  ctx.restore();
}

type PropPainter = (scene: CityMapScene, plot: Plot, x: number, y: number) => void;

/** What shows the location of a plot, at its edge and from its far corner (x, y). */
const props: Partial<Record<Location, PropPainter>> = {
  park(scene, { id }, x, y) {
    for (const i of [0, 1, 2, 3]) pushTree(scene, x + 0.08 + 0.27 * i, y + 0.06, 0.85, 5 * id + i);
  },

  /** An entrance, or a slim sign once somebody owns the plot. */
  metro(scene, { owner }, x, y) {
    if (owner) {
      // Outside the fence of a site: trucks in the gate pass behind it.
      const sign = () => drawMetroSign(scene, isoPoint(scene, x + 0.985, y + 0.985), 15, 4.5, 6.5);
      pushItem(scene, x + y + 1.9, sign, { fp: [x + 0.98, y + 0.98, x + 0.99, y + 0.99], fh: 20 });
      return;
    }
    pushItem(scene, x + y + 1.9, () => {
      isoBox(scene, [x + 0.8, y + 0.8, x + 0.98, y + 0.98], 0, 6, scene.byNight(pavilion));
      drawMetroSign(scene, isoPoint(scene, x + 0.89, y + 0.98, 5), 10, 6, 8);
    });
  },

  /** A shed with a chimney. */
  industry(scene, _, x, y) {
    const around = (half: number) => squareAround({ x: x + 0.08, y: y + 0.05 }, half);
    pushItem(scene, x + y + 0.2, () => {
      isoBox(scene, [x + 0.02, y + 0.02, x + 0.3, y + 0.16], 0, 9, scene.byNight(shed));
      isoBox(scene, around(0.021), 9, 21, scene.byNight(chimney));
      isoBox(scene, around(0.028), 27, 2.5, scene.byNight(chimneyBand));
      isoBox(scene, around(0.021), 30, 2, scene.byNight(chimney), { tk: 0.4 });
    });
  },
};

/** Queues the things that stand on a plot whether or not it is built on. */
export function drawPlotProps(scene: CityMapScene, plot: Plot) {
  props[plot.loc]?.(scene, plot, ...plotCorner(plot));
}
