import { shadeColor } from '../../../../base/colors.ts';
import { translate } from '../../../../i18n/translate.ts';
import { type Edge, edgeFace, edgePoint } from '../footprints.ts';
import type { Brand, CityMapScene } from '../scene.ts';

const fontOf = (size: number) => `700 ${size.toFixed(2)}px 'Golos Text', sans-serif`;

/** Letters smaller than this on the page are left out; a long name may still shrink a little below it. */
const leastSize = 5.5;
const leastShrunkSize = 4.5;

/** Pixels of the page for one of the map, whatever is painted just now: the picture itself, a layer or a sprite. */
function pageZoom({ ctx, mainCtx, cssWidth }: CityMapScene): number {
  const pixelRatio = mainCtx.canvas.width / cssWidth || 1;
  return ctx.getTransform().a / pixelRatio;
}

/**
 * A sign on part of a wall, lettered along it while the letters can be read. Without a label it shows the name. Source
 * texts are translated here.
 */
export function drawSignboard(
  scene: CityMapScene,
  edge: Edge,
  t0: number,
  t1: number,
  z0: number,
  z1: number,
  brand: Pick<Brand, 't' | 'bg' | 'fg'>,
  label: string = brand.t,
) {
  const { ctx, dark } = scene;
  edgeFace(scene, edge, t0, t1, z0, z1, dark ? shadeColor(brand.bg, 0.85) : brand.bg);
  if (!label) return;

  const [start, end] = [edgePoint(scene, edge, t0, (z0 + z1) / 2), edgePoint(scene, edge, t1, (z0 + z1) / 2)];
  const [width, rise] = [end.x - start.x, end.y - start.y];
  const zoom = pageZoom(scene);
  const size = 0.74 * (z1 - z0);
  if (size * zoom < leastSize || Math.abs(width) < 1) return;

  const text = translate(label);
  ctx.font = fontOf(size);
  const shrink = Math.min(1, (0.88 * Math.abs(width)) / ctx.measureText(text).width);
  if (size * shrink * zoom < leastShrunkSize) return;
  ctx.font = fontOf(size * shrink);

  ctx.save();
  ctx.transform(1, rise / width, 0, 1, (start.x + end.x) / 2, (start.y + end.y) / 2);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = dark ? shadeColor(brand.fg, 0.92) : brand.fg;
  ctx.fillText(text, 0, 0.06 * size * shrink);
  ctx.restore();
}
