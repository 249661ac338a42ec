/*
 * Paints a small playground in two parts that share the corner (i, j): a ground patch 5 by 4.5
 * units, then the things on it. Both calls need the same corner, and the ground has to come first
 * or it would cover the equipment.
 */
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { fillPolygon, fillTop, strokeLines } from '../kit/faces.ts';
import { snowCapColour } from '../kit/palette.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedBox } from '../kit/textured.ts';
import { layGround } from '../yard/ground.ts';

const sandGround: Pair = ['#e2cfa2', '#4a3f33'];
const sandboxFrame: Pair = ['#a8825a', siteColors.smallTimber[1]];
const sandboxSand: Pair = [townColors.sand[0], '#a08a5a'];

/** Apart from what stands on it: lamps throw their light there, and people pass between the two. */
export function layPlayground(scene: SiteScene, i: number, j: number) {
  const { sitePalette, byNight } = scene;
  const color = sitePalette.snow ? sitePalette.dirt : byNight(sandGround);
  layGround(scene, [i, j, i + 5, j + 4.5, 0.03], color, ['grain', 2, 0.6]);
}

/** Slide, swing and sandbox beyond the side street. */
export function drawStreetPlayground(scene: SiteScene, i: number, j: number) {
  const { byNight, viewScale: s, reducedMotion, siteClock, sitePalette } = scene;
  // Offsets from the corner, so every outline below moves with it.
  const at = (a: number, b: number, h = 0) => sitePoint(scene, i + a, j + b, h);
  texturedBox(scene, i + 0.4, j + 0.5, i + 1.6, j + 1.7, 0, 1.8, '#d0452f');
  // Corners in order round the outline: the chute falls from 1.8, the tower's height, to 0.05.
  const slide = [at(1.6, 0.7, 1.8), at(3, 0.7, 0.05), at(3, 1.5, 0.05), at(1.6, 1.5, 1.8)];
  fillPolygon(scene, slide, '#f2c230');

  texturedBox(scene, i + 0.5, j + 2.8, i + 2.2, j + 4.2, 0.03, 0.25, byNight(sandboxFrame), { ao: false });
  // Inset by 0.15 on every side and painted after the frame, which stays visible as a rim.
  fillTop(
    scene,
    i + 0.65,
    j + 2.95,
    i + 2.05,
    j + 4.05,
    0.27,
    sitePalette.snow ? snowCapColour(scene) : byNight(sandboxSand),
  );

  const frame = [at(3.2, 2.6), at(3.2, 2.6, 2.2), at(3.2, 4, 2.2), at(3.2, 4)];
  strokeLines(scene, [frame], '#3d6fd1', Math.max(1, 0.12 * s));
  // Sways up to 0.35 either way, once in about 4.4 seconds (2π × 700 ms). Rope end and seat share
  // this offset, so they stay together while the top stays fixed.
  const w = reducedMotion ? 0 : 0.35 * Math.sin(siteClock / 700);
  strokeLines(scene, [[at(3.2, 3.3, 2.2), at(3.2 + w, 3.3, 0.6)]], byNight(siteColors.sling), 1);
  texturedBox(scene, i + 3 + w, j + 3.1, i + 3.4 + w, j + 3.5, 0.5, 0.08, '#e05a3a', { ao: false });
}
