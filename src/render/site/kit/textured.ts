import { shadeColor } from '../../../base/colors.ts';
import type { Point } from '../../common/canvas.ts';
import { plainBox } from './boxes.ts';
import { fillFaceX, fillFaceY, fillPolygon, fillTop, strokeLines } from './faces.ts';
import { snowCapColour } from './palette.ts';
import { faceXCorners, faceYCorners, type Plane, planeAxes, sitePoint, topCorners } from './projection.ts';
import type { SiteScene } from './scene.ts';
import { shadowRect } from './shadows.ts';
import { type TextureName, texturePattern } from './textures.ts';
import { tileSize } from './tile.ts';

type Anchor = readonly [i: number, j: number, h: number];
const origin: Anchor = [0, 0, 0];

/**
 * Lays a texture over a polygon that has its colour already: `scale` units a tile, from the anchor on. Faces without an
 * anchor of their own continue one pattern.
 */
export function texturedFace(
  scene: SiteScene,
  points: readonly Point[],
  name: TextureName,
  plane: Plane,
  scale: number,
  anchor: Anchor = origin,
  alpha = 1,
) {
  const { siteCtx: ctx, viewScale } = scene;
  const [a, b, c, d] = planeAxes(plane, (viewScale * scale) / tileSize);
  const { x: e, y: f } = sitePoint(scene, ...anchor);
  const pattern = texturePattern(name);
  pattern.setTransform({ a, b, c, d, e, f });
  const opacity = ctx.globalAlpha;
  ctx.globalAlpha = opacity * alpha;
  fillPolygon(scene, points, pattern);
  ctx.globalAlpha = opacity;
}

export interface SiteBoxOptions {
  noTop?: boolean;
  /** Texture, units a tile (2), its opacity (0.8). */
  tx?: TextureName;
  m?: number;
  ta?: number;
  /** False: no dark foot, no shadow, no snow. */
  ao?: boolean;
  sh?: boolean;
  snow?: boolean;
}

const darkFoot = 0.7;

/** A box with its material, light front edges and snow. In a shadow pass it only adds its shadow. Corners in rising order. */
export function texturedBox(
  scene: SiteScene,
  i0: number,
  j0: number,
  i1: number,
  j1: number,
  h: number,
  height: number,
  color: string,
  options: SiteBoxOptions = {},
) {
  const { noTop = false, tx, m = 2, ta = 0.8, ao = true, sh = true, snow = true } = options;
  if (scene.shadowPass) {
    if (sh) shadowRect(scene, i0, j0, i1, j1, h, height);
    return;
  }
  const top = h + height;
  plainBox(scene, i0, j0, i1, j1, h, height, color, { noTop });
  if (tx) {
    if (!noTop) texturedFace(scene, topCorners(scene, i0, j0, i1, j1, top), tx, 't', m, [i0, j0, top], ta);
    texturedFace(scene, faceYCorners(scene, j1, i0, i1, h, top), tx, 'y', m, [i0, j1, h], ta);
    texturedFace(scene, faceXCorners(scene, i1, j0, j1, h, top), tx, 'x', m, [i1, j0, h], ta);
  }
  if (ao && height > 0.25) {
    const reach = Math.min(height, darkFoot);
    texturedFace(scene, faceYCorners(scene, j1, i0, i1, h, h + reach), 'aov', 'y', reach, [i0, j1, h], 0.55);
    texturedFace(scene, faceXCorners(scene, i1, j0, j1, h, h + reach), 'aov', 'x', reach, [i1, j0, h], 0.55);
  }

  const front = sitePoint(scene, i1, j1, top);
  const edge = Math.max(0.6, 0.035 * scene.viewScale);
  if (!noTop) {
    const edges = [sitePoint(scene, i0, j1, top), front, sitePoint(scene, i1, j0, top)];
    strokeLines(scene, [edges], 'rgba(255,255,255,0.3)', edge);
  }
  strokeLines(scene, [[sitePoint(scene, i1, j1, h), front]], 'rgba(255,255,255,0.13)', edge);

  if (scene.sitePalette.snow && snow && !noTop)
    snowCap(scene, i0 + 0.02, j0 + 0.02, i1 - 0.02, j1 - 0.02, top, i1 - i0);
}

/** The longer the box, the thicker the snow. */
function snowCap(scene: SiteScene, i0: number, j0: number, i1: number, j1: number, h: number, length: number) {
  const color = snowCapColour(scene);
  const top = h + 0.08 + Math.min(0.12, 0.02 * length);
  fillTop(scene, i0, j0, i1, j1, top, color);
  fillFaceY(scene, j1, i0, i1, h, top, shadeColor(color, 0.92));
  fillFaceX(scene, i1, j0, j1, h, top, shadeColor(color, 0.82));
}
