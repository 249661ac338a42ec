import { translate } from '../../../i18n/translate.ts';
import type { Location, Plot } from '../../../sim/records/plan.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { pushItem } from '../kit/draw-list.ts';
import { pushTree } from '../kit/figures/trees.ts';
import { blockPitch, isoPoint, lotStep } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillDisc, isoBox } from '../kit/shapes.ts';

const signPost: Pair = ['#5d666d', '#7a838a'];
const pavilion: Pair = ['#9fb2c0', '#4d5a66'];
const shed: Pair = ['#b08a68', '#5b4a3c'];
const chimney: Pair = ['#a8715a', '#6b5747'];

/** The sign of the underground, on a disc. */
function drawMetroSign(scene: CityMapScene, { x, y }: Point, radius: number, size: number) {
  const { ctx, palette } = scene;
  fillDisc(scene, { x, y }, radius, palette.bad);
  ctx.save();
  ctx.font = `700 ${size}px 'Golos Text', sans-serif`;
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
    pushItem(scene, x + y + 1.9, () => {
      if (owner) {
        const foot = isoPoint(scene, x + 0.985, y + 0.985);
        const top = { x: foot.x, y: foot.y - 15 };
        drawLine(scene, foot, top, scene.byNight(signPost), 1);
        drawMetroSign(scene, top, 4.5, 6.5);
        return;
      }
      isoBox(scene, [x + 0.8, y + 0.8, x + 0.98, y + 0.98], 0, 6, scene.byNight(pavilion));
      drawMetroSign(scene, isoPoint(scene, x + 0.89, y + 0.98, 15), 6, 8);
    });
  },

  industry(scene, _, x, y) {
    pushItem(scene, x + y + 0.2, () => {
      isoBox(scene, [x + 0.02, y + 0.02, x + 0.3, y + 0.16], 0, 9, scene.byNight(shed));
      const [foot, top] = [isoPoint(scene, x + 0.08, y + 0.05, 9), isoPoint(scene, x + 0.08, y + 0.05, 32)];
      drawLine(scene, foot, top, scene.byNight(chimney), 4);
    });
  },
};

/** Queues the things that stand on a plot whether or not it is built on. */
export function drawPlotProps(scene: CityMapScene, plot: Plot) {
  props[plot.loc]?.(scene, plot, plot.x * lotStep * blockPitch, plot.y * lotStep * blockPitch);
}
