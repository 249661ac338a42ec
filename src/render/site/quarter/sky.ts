import { mixColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { lerp } from '../../../base/numbers.ts';
import { fillEllipse, type Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { glowSprite } from '../kit/marks.ts';
import { type SiteScene, screenBox } from '../kit/scene.ts';

const starLight = '232,236,250';
const [moon, moonLight] = ['#e9ecf2', '200,215,255'];
const [cloud, rainCloud] = ['rgba(255,255,255,0.6)', 'rgba(176,186,198,0.6)'];
const rainVeil: Pair = ['rgba(120,132,145,0.28)', 'rgba(20,24,44,0.3)'];

/** From top to bottom of what the player sees. */
export function skyGradient(scene: SiteScene): CanvasGradient {
  const [, top, , bottom] = screenBox(scene);
  const gradient = scene.siteCtx.createLinearGradient(0, top, 0, bottom);
  gradient.addColorStop(0, scene.sitePalette.sky);
  gradient.addColorStop(1, scene.sitePalette.horizon);
  return gradient;
}

function drawStars({ siteCtx: ctx }: SiteScene, width: number, height: number) {
  for (let n = 0; n < 70; n++) {
    const size = n % 9 === 0 ? 2 : 1;
    ctx.fillStyle = `rgba(${starLight},${(0.25 + 0.6 * latticeNoise(n, 23)).toFixed(2)})`;
    ctx.fillRect(latticeNoise(n, 21) * width, latticeNoise(n, 22) * 0.55 * height, size, size);
  }
}

/** Whether a point of the canvas shows nothing but sky. */
type IsInSky = (x: number, y: number) => boolean;

function drawMoon(scene: SiteScene, [left, top, right, bottom]: Rect, isInSky: IsInSky) {
  const { siteCtx: ctx, sitePalette } = scene;
  // Upper left, where the light comes from: on the right, words about the house would cover it.
  const [x, y] = [lerp(left, right, 0.12), lerp(top, bottom, 0.14)];
  if (!isInSky(x, y)) return;
  fillEllipse(ctx, x, y, 9, 9, moon);
  // The dark part of the disc has the sky's colour at this height, and the same light around it.
  fillEllipse(ctx, x + 4, y - 2, 8, 8, mixColor(sitePalette.sky, sitePalette.horizon, 0.14));
  glowSprite(scene, x, y, 40, moonLight, 0.35);
}

function drawClouds({ siteCtx: ctx, sitePalette }: SiteScene, [left, top, right, bottom]: Rect, isInSky: IsInSky) {
  ctx.fillStyle = sitePalette.rain ? rainCloud : cloud;
  for (let n = 0; n < 5; n++) {
    const cx = lerp(left, right, latticeNoise(n, 31));
    const cy = top + 24 + 0.28 * (bottom - top) * latticeNoise(n, 32);
    const width = 70 + 130 * latticeNoise(n, 33);
    if (!isInSky(cx - 0.6 * width, cy) || !isInSky(cx + 0.6 * width, cy)) continue;
    ctx.beginPath();
    for (let k = 0; k < 5; k++) {
      const [x, y] = [cx + 0.22 * width * (k - 2), cy - 0.12 * width * Math.sin((Math.PI * k) / 4)];
      ctx.moveTo(x + 0.22 * width, y);
      ctx.ellipse(x, y, 0.22 * width, 0.13 * width, 0, 0, 2 * Math.PI);
    }
    ctx.fill();
  }
}

/** The grey of a rainy sky, over whatever has the sky's colours. */
export function veilInRain({ sitePalette, byNight, canvasW, canvasH }: SiteScene, ctx: CanvasRenderingContext2D) {
  if (!sitePalette.rain) return;
  ctx.fillStyle = byNight(rainVeil);
  ctx.fillRect(0, 0, canvasW, canvasH);
}

/** It stands still on the screen, whatever the player looks at. */
export function drawSky(scene: SiteScene) {
  const { siteCtx: ctx, canvasW, canvasH, siteNight } = scene;
  ctx.fillStyle = skyGradient(scene);
  ctx.fillRect(0, 0, canvasW, canvasH);
  const [left, top, right, bottom] = screenBox(scene);
  if (siteNight) {
    ctx.translate(left, top);
    drawStars(scene, right - left, bottom - top);
    ctx.translate(-left, -top);
  }
  veilInRain(scene, ctx);
}

/** Moon or clouds, once the land has faded into the sky: whatever would be cut by it stays away. */
export function drawSkyBodies(scene: SiteScene, isInSky: IsInSky) {
  const paint = scene.siteNight ? drawMoon : drawClouds;
  paint(scene, screenBox(scene), isInSky);
}
