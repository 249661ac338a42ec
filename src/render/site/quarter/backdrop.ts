import { latticeNoise } from '../../../base/hash.ts';
import { clamp01, lerp } from '../../../base/numbers.ts';
import { offscreenContext, type Point, type Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { fillPolygons, fillTop, tracePoints } from '../kit/faces.ts';
import type { BuildingModel } from '../kit/model.ts';
import { topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { streetCorner } from '../kit/street-corner.ts';
import { texturedFace } from '../kit/textured.ts';
import { drawSiteTree } from '../kit/trees.ts';
import { drawJunction } from '../street/junction.ts';
import { type BackdropFrame, drawFarHouses, streetMouth } from './far-houses.ts';
import { drawSky, drawSkyBodies, skyGradient, veilInRain } from './sky.ts';

/** How far the land reaches behind the site, and before it, where the quarter stands; the width of its hazy rim. */
const [behind, before, rim] = [60, 96, 42];
const rimSteps = 21;
const faded = 0.3 * rim;

const landOf = ({ i0, j0, i1, j1 }: BackdropFrame): Rect => [i0 - behind, j0 - behind, i1 + before, j1 + before];

/** How far inside a piece of ground a point of the canvas lies; below 0 it shows what is outside. */
function depthIn({ viewScale: s, viewOrigin: [ox, oy] }: SiteScene, ground: Rect, x: number, y: number): number {
  const [across, down] = [(x - ox) / s, (2 * (y - oy)) / s];
  const [i, j] = [(down + across) / 2, (down - across) / 2];
  return Math.min(i - ground[0], j - ground[1], ground[2] - i, ground[3] - j);
}

const isBeyond = (scene: SiteScene, ground: Rect, x: number, y: number): boolean => depthIn(scene, ground, x, y) < 0;

/** Whether the canvas shows anything outside a piece of ground. */
const reachesBeyond = (scene: SiteScene, ground: Rect): boolean =>
  [0, scene.canvasW].some((x) => [0, scene.canvasH].some((y) => isBeyond(scene, ground, x, y)));

/** The soft rim is painted so many times smaller, and then stretched. */
const rimScale = 8;

/** Toward its rim the land fades into the sky, or it would end there as a sharp diamond. */
function fadeRim(scene: SiteScene, [i0, j0, i1, j1]: Rect) {
  if (!reachesBeyond(scene, [i0 + rim, j0 + rim, i1 - rim, j1 - rim])) return;
  const [width, height] = [Math.ceil(scene.canvasW / rimScale), Math.ceil(scene.canvasH / rimScale)];
  const veil = offscreenContext(width, height);
  veil.scale(1 / rimScale, 1 / rimScale);
  veil.fillStyle = skyGradient(scene);
  const frame = (inset: number): Point[] => topCorners(scene, i0 + inset, j0 + inset, i1 - inset, j1 - inset, -0.08);
  for (let n = 1; n <= rimSteps; n++) {
    // Frames lie on each other, so that every step outward covers an equal share of the land.
    veil.globalAlpha = 1 / (rimSteps - n + 1);
    veil.beginPath();
    tracePoints(veil, frame(-1));
    veil.closePath();
    // The other way round: a hole.
    tracePoints(veil, frame(rim * (1 - (n - 1) / rimSteps)).toReversed());
    veil.closePath();
    veil.fill();
  }
  veil.globalAlpha = 1;
  veil.globalCompositeOperation = 'source-atop';
  veilInRain(scene, veil);
  scene.siteCtx.drawImage(veil.canvas, 0, 0, width * rimScale, height * rimScale);
}

const dashColor: Pair = ['#f0f0ea', '#6a7076'];

function layRoad(scene: SiteScene, i0: number, j0: number, i1: number, j1: number) {
  fillTop(scene, i0, j0, i1, j1, -0.07, scene.sitePalette.road);
  texturedFace(scene, topCorners(scene, i0, j0, i1, j1, -0.07), 'asph', 't', 4, undefined, 0.8);
}

/** One road behind the site, which the side street crosses, and one to its left, which ends at the main street. */
function drawFarRoads(scene: SiteScene, { i0, j0, i1, j1 }: BackdropFrame) {
  layRoad(scene, i0 - behind, j0 - 5.5, i1 + 40, j0 - 1.5);
  layRoad(scene, i0 - 5.5, j0 - behind, i0 - 1.5, j1);
  layRoad(scene, i1 - 6, j0 - behind, i1 - 1, j0);
  const dashes = [];
  for (let i = i0 - 50; i < i1 + 40; i += 4) dashes.push(topCorners(scene, i, j0 - 3.6, i + 2, j0 - 3.4, -0.06));
  for (let j = j0 - 50; j < j1; j += 4) dashes.push(topCorners(scene, i0 - 3.6, j, i0 - 3.4, j + 2, -0.06));
  fillPolygons(scene, dashes, scene.byNight(dashColor));
}

const treeCount = 26;

/** In turn along the one road and the other. */
function drawRoadsideTrees(scene: SiteScene, { i0, j0, i1, j1 }: BackdropFrame) {
  for (let n = 0; n < treeCount; n++) {
    const [share, size] = [n / treeCount, 0.9 + 0.4 * latticeNoise(n, 61)];
    if (n % 2 === 1) drawSiteTree(scene, lerp(i0, i1 - streetMouth, share), j0 - 0.9, size, n + 300);
    else drawSiteTree(scene, i0 - 0.9, lerp(j0, j1, share), size, n + 300);
  }
}

const frameOf = ({ Ly }: BuildingModel, totalX: number): BackdropFrame => ({
  i0: -14,
  j0: -13,
  i1: totalX + 20,
  j1: Ly + 18,
  Ly,
});

/** How clearly a point of the canvas shows the land: from 0 in the sky to 1 before the hazy rim. */
export const landShare = (scene: SiteScene, model: BuildingModel, totalX: number, { x, y }: Point): number =>
  clamp01(depthIn(scene, landOf(frameOf(model, totalX)), x, y) / rim);

/** The land without its hazy rim. */
export function clearLand(model: BuildingModel, totalX: number): Rect {
  const [i0, j0, i1, j1] = landOf(frameOf(model, totalX));
  return [i0 + rim, j0 + rim, i1 - rim, j1 - rim];
}

/** Sky, land and the town behind the site. */
export function drawBackdrop(scene: SiteScene, model: BuildingModel, totalX: number) {
  const frame = frameOf(model, totalX);
  const land = landOf(frame);
  const { snow, ground } = scene.sitePalette;
  drawSky(scene);
  fillTop(scene, ...land, -0.08, ground);
  const texture = snow ? 'sparkle' : 'grass';
  texturedFace(scene, topCorners(scene, ...land, -0.08), texture, 't', 4, undefined, snow ? 0.8 : 0.6);
  drawFarRoads(scene, frame);
  drawJunction(scene, streetCorner(model, totalX));
  fadeRim(scene, land);
  const [i0, j0, i1, j1] = land;
  // There hardly any of the land is left.
  const clear: Rect = [i0 + faded, j0 + faded, i1 - faded, j1 - faded];
  drawSkyBodies(scene, (x, y) => isBeyond(scene, clear, x, y));
  drawFarHouses(scene, frame);
  drawRoadsideTrees(scene, frame);
}
