/*
 * Paints single props that stand freely in the office view, such as a plant, a water cooler or a
 * stack of tyres. drawViewProps projects the prop's floor position to a page point and a scale,
 * sets up the context there, and lets the painter for its kind draw around the origin. The context
 * is restored before the anchors are written. Targets stay in floor coordinates, whereas the steam
 * point is in page pixels.
 */
import { fillEllipse } from '../../common/canvas.ts';
import { interior, lines, workshop } from '../kit/palettes.ts';
import { drawSimplePlant } from '../kit/plants.ts';
import type { OfficeLayout, SceneAnchors, ViewProp } from '../kit/records.ts';
import {
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillRect,
  fillRoundRect,
  heightToY,
  obliqueY,
  strokeEllipse,
  tintColor,
} from '../kit/shapes.ts';
import { drawKettle, drawMug } from './crockery.ts';
import { drawLongCounter } from './reception.ts';
import { shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

function drawCooler(ctx: Ctx) {
  drawContactShadow(ctx, 6, 4, 22, 10, 0.2);
  drawObliqueBox(ctx, -14, 14, -12, 12, 0, 100, interior.enamel, interior.enamelFront);
  shadeEnd(ctx, 14, 12, 0, 100, 4);
  // The water starts at height 132 and the bottle at 140, which leaves a paler strip of empty
  // bottle on top.
  const [top, water] = [obliqueY(-9, 140), obliqueY(9, 132)];
  fillRoundRect(ctx, -11, top, 22, obliqueY(9, 100) - top, 3, 'rgba(170,205,225,0.8)');
  fillRoundRect(ctx, -11, water, 22, obliqueY(9, 100) - water, 2, 'rgba(150,190,215,0.8)');
  for (const height of [122, 112]) drawMark(ctx, -11, 9, height, 22, 1, 'rgba(255,255,255,0.35)');
  fillRect(ctx, -8.6, top + 4, 2, 30, 'rgba(255,255,255,0.5)');
  drawMark(ctx, -4, 12, 80, 8, 4, '#4f6a8a');
  drawMark(ctx, -8, 12, 72, 16, 13, 'rgba(70,40,30,0.2)');
  for (const [x, color] of [
    [-5, '#5ab0ff'],
    [2.4, interior.rust],
  ] as const) {
    drawMark(ctx, x, 13, 71, 2.6, 3.4, color);
  }
  drawMark(ctx, -9, 14, 57, 18, 2, '#a3a8ac');
}

function drawKettleTable(ctx: Ctx) {
  drawContactShadow(ctx, 6, 4, 40, 12, 0.2);
  for (const x of [-34, 31]) drawMark(ctx, x, -18, 70, 3, 70 * heightToY, '#5a4030');
  drawObliqueBox(ctx, -36, 36, -20, 20, 0, 70, '#a98a63', '#8a6a4b');
  shadeEnd(ctx, 36, 20, 0, 70, 6);
  drawMark(ctx, -36, 20, 70, 72, 1, lines.edge);
  drawMark(ctx, 0, 20, 66, 1, 62 * heightToY, lines.gap);
  for (const x of [-8, 5]) drawMark(ctx, x, 20, 44, 3, 6, '#d9c7a0');
  drawKettle(ctx, -10, obliqueY(0, 84), 9, 12, '#9aa0a3');
  drawMug(ctx, 14, 0, 78, 8, interior.rust);
  drawMark(ctx, 22, 4, 76, 9, 6, '#e0a84a');
  drawMark(ctx, 22, 4, 73, 9, 2, interior.label);
}

function drawTires(ctx: Ctx) {
  drawContactShadow(ctx, 6, 4, 34, 12);
  // Stacked from the floor up, 20 apart, so each tyre covers part of the top of the one below.
  for (let i = 0; i < 3; i++) {
    const y = obliqueY(0, 10 + 20 * i);
    fillEllipse(ctx, 0, y + 4, 30, 10, workshop.tyreSide);
    fillRect(ctx, -30, y - 3, 60, 7, workshop.tyreSide);
    for (let groove = -24; groove <= 24; groove += 6) {
      // Lets the groove follow the curve of the near edge: it sinks by 10 in the middle and by 6
      // at 24 to the side. Grooves must stay within 30 of the middle, or the root has no real
      // value.
      const sink = 10 * Math.sqrt(1 - (groove / 30) ** 2);
      fillRect(ctx, groove, y - 3 + sink, 1.2, 7, workshop.tyreHole);
    }
    fillEllipse(ctx, 0, y - 3, 30, 9, workshop.tyreTread);
    strokeEllipse(ctx, 0, y - 3.4, 23, 6.8, tintColor(workshop.tyreTread, 0.18), 1);
    fillEllipse(ctx, 0, y - 3, 13, 4, workshop.tyreHole);
  }
}

type PropPainter = (ctx: Ctx, prop: ViewProp) => void;

const propPainters: Readonly<Record<ViewProp['k'], PropPainter>> = {
  plant: (ctx, { scale, blades }) => drawSimplePlant(ctx, 0, 0, scale, blades),
  cooler: drawCooler,
  kettle: drawKettleTable,
  tires: drawTires,
  counter: drawLongCounter,
};

/** One of `viewProps`, in pixels of the page. Cooler and kettle tell where people stand at them. */
export function drawViewProps(ctx: Ctx, prop: ViewProp, { proj }: OfficeLayout, anchors: SceneAnchors) {
  const { k, X, D } = prop;
  const [x, y, s] = proj(X, D);
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(s, s);
  propPainters[k](ctx, prop);
  ctx.restore();

  // The person stands 40 nearer to the viewer than the cooler and faces up the page, toward it.
  if (k === 'cooler') anchors.targets.push({ X, D: D + 40, face: 'up', k });
  if (k === 'kettle') {
    anchors.targets.push({ X, D: D + 50, face: 'up', k });
    // The transform is gone by now, so the offsets are scaled by hand: 10 to the left, where the
    // kettle stands, and at height 98, above it.
    anchors.steam = [x - 10 * s, y + obliqueY(0, 98) * s, s];
  }
}
