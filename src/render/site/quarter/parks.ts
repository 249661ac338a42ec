/*
 * Paints parks and paved squares: ground and path first, then kiosk, trees, playground or
 * fountain, and benches. A single choice between fountain and playground governs the place of the
 * path, the benches and some of the trees, so these have to be changed together. Things are
 * painted over one another without any depth test, which is why the calls run from back to front.
 * In a shadow pass the fountain, the playground and the path are left out, while the kiosk adds
 * just its shadow.
 */
import { latticeNoise } from '../../../base/hash.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { pickBySeed } from '../kit/chance.ts';
import { fillPolygon, fillTop, strokePolyline } from '../kit/faces.ts';
import { glowSprite, planeEllipse, planeText } from '../kit/marks.ts';
import { snowCapColour } from '../kit/palette.ts';
import { type Place, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';
import { drawBench } from '../street/furniture.ts';
import { awningColor } from './flat-roof.ts';
import { drawParcelGround, type Lot, plantTree } from './lot.ts';
import { drawShopWindow, shopLight } from './shopfronts.ts';

const column: Pair = ['#d0d3d0', '#7a8086'];
const rimLine = 'rgba(20,24,40,0.25)';
const jetColor: Pair = ['rgba(255,255,255,0.75)', 'rgba(190,214,236,0.5)'];

/** A round basin with a column in it. In a snowy winter the water is frozen. */
function drawFountain(scene: SiteScene, ci: number, cj: number) {
  if (scene.shadowPass) return;
  const { siteCtx: ctx, viewScale: s, sitePalette, byNight } = scene;
  const stone = byNight(townColors.poolRim);
  const { x, y: foot } = sitePoint(scene, ci, cj, 0.05);
  const { y: rim } = sitePoint(scene, ci, cj, 0.5);
  // A circle on the ground reaches radius times the root of 2 to either side on the screen,
  // because the screen column follows i - j.
  const half = 2.6 * Math.SQRT2 * s;
  planeEllipse(scene, 't', ci, cj, 0.05, 2.6, townColors.gravel[scene.siteNight ? 1 : 0], rimLine);
  // Joins the lower and upper ellipse into the side of the basin. No fill is set here: it takes
  // the one the context holds after the call above, so the two must stay together.
  ctx.fillRect(x - half, rim, 2 * half, foot - rim);
  planeEllipse(scene, 't', ci, cj, 0.5, 2.6, stone);
  // The radius of 2.2 inside 2.6 leaves a stone rim 0.4 wide, and the extra 0.02 lifts the water
  // just above it.
  planeEllipse(scene, 't', ci, cj, 0.52, 2.2, sitePalette.snow ? snowCapColour(scene) : byNight(townColors.pool));

  if (!sitePalette.snow) {
    const { y: water } = sitePoint(scene, ci, cj, 0.55);
    ctx.beginPath();
    for (let n = 0; n < 5; n++) {
      const [foamX, foamY] = [x + 0.8 * s * Math.cos(1.3 * n), water + 0.35 * s * Math.sin(1.3 * n)];
      // Starts each patch at its own rightmost point, otherwise lines would link the patches.
      // Steps of 1.3 radians put the five at 0 to 5.2, short of a full turn.
      ctx.moveTo(foamX + 0.25 * s, foamY);
      ctx.ellipse(foamX, foamY, 0.25 * s, 0.1 * s, 0, 0, 2 * Math.PI);
    }
    ctx.fillStyle = 'rgba(255,255,255,0.55)';
    ctx.fill();
  }
  texturedBox(scene, ci - 0.4, cj - 0.4, ci + 0.4, cj + 0.4, 0.5, 1.6, byNight(column), { ao: false, sh: false });
  if (sitePalette.snow) return;

  // The column starts at 0.5 and is 1.6 high, so the jets spring from its top at 2.1.
  const { y: top } = sitePoint(scene, ci, cj, 2.1);
  ctx.beginPath();
  for (const side of [-1, 1]) {
    ctx.moveTo(x, top);
    ctx.quadraticCurveTo(x + 1.2 * side * s, top - 1.2 * s, x + 1.9 * side * s, top + 1.4 * s);
  }
  ctx.strokeStyle = byNight(jetColor);
  ctx.lineWidth = Math.max(0.8, 0.09 * s);
  ctx.stroke();
}

const sand: Pair = [siteColors.playground[0], '#4a3f33'];
const slide = '#f2c230';

function drawPlayground(scene: SiteScene, a: number, b: number) {
  if (scene.shadowPass) return;
  const { viewScale, byNight, sitePalette } = scene;
  const { signalRed, cabinBlue } = siteColors;
  fillTop(scene, a, b, a + 4.5, b + 4, 0.05, sitePalette.snow ? sitePalette.dirt : byNight(sand));
  texturedFace(scene, topCorners(scene, a, b, a + 4.5, b + 4, 0.05), 'grain', 't', 2, undefined, 0.6);
  texturedBox(scene, a + 0.4, b + 0.4, a + 1.5, b + 1.5, 0.05, 1.7, byNight(signalRed));
  // The chute leaves the tower at its right side and full height, 0.05 + 1.7 = 1.75, and ends at
  // 0.06, just above the sand.
  const chute = [
    sitePoint(scene, a + 1.5, b + 0.6, 1.75),
    sitePoint(scene, a + 2.9, b + 0.6, 0.06),
    sitePoint(scene, a + 2.9, b + 1.3, 0.06),
    sitePoint(scene, a + 1.5, b + 1.3, 1.75),
  ];
  fillPolygon(scene, chute, slide);
  // The points run up, across and down again; left open, the line gives two posts and a beam.
  const swing = [
    sitePoint(scene, a + 3.4, b + 2.2),
    sitePoint(scene, a + 3.4, b + 2.2, 2),
    sitePoint(scene, a + 3.4, b + 3.6, 2),
    sitePoint(scene, a + 3.4, b + 3.6),
  ];
  strokePolyline(scene, swing, byNight(cabinBlue), Math.max(1, 0.1 * viewScale));
}

/** Sells what the signs of the region say. */
function drawKiosk({ scene, x1, y0, sd, style }: Lot) {
  const [a, b] = [x1 - 3.6, y0 + 0.8];
  // One plain shadow stands for the whole kiosk, and the return keeps its window, sign and glow
  // out of the shadow pass.
  if (scene.shadowPass) return shadowRect(scene, a, b, a + 2.6, b + 2, 0, 2.6);
  const { viewScale, siteNight, byNight } = scene;
  texturedBox(scene, a, b, a + 2.6, b + 2, 0, 2.5, awningColor(scene, sd + 1));
  drawShopWindow(scene, { axis: 'y', a: b + 2, from: a + 0.3, to: a + 2.3 }, 1, 2.2);
  const word = translate(pickBySeed(style.signs, sd + 2));
  planeText(scene, 'y', a + 0.3, b + 2, 2.45, word, 0.3, byNight(siteColors.signLetters), 2);
  if (!siteNight) return;
  const { x, y } = sitePoint(scene, a + 1.3, b + 2, 1.6);
  glowSprite(scene, x, y, 2.4 * viewScale, shopLight, 0.5);
}

/** Two benches that look at the basin, or stand on either side of the path below the playground. */
function benchPlaces({ x0, y0, w, e }: Lot, path: number, hasFountain: boolean): Place[] {
  // The same centre is used for the fountain in drawPark; move both together.
  const [ci, cj] = [x0 + 0.5 * w, y0 + 0.55 * e];
  // At a width of 7.5 the left bench is 3.75 - 3.6 = 0.15 from the edge. In anything narrower it
  // would soon leave the parcel.
  if (hasFountain && w < 7.5) return [];
  if (hasFountain) return [ci - 3.6, ci + 3.15].map((i) => [i, cj - 0.8]);
  return [
    [path - 1.9, y0 + Math.max(0.3 * e, 5.4)],
    [path + 2, y0 + 0.62 * e],
  ];
}

/** A lawn or a square, crossed by a path. */
export function drawPark(lot: Lot) {
  const { scene, x0, y0, x1, y1, w, e, sd, kind } = lot;
  const isSquare = kind === 'plaza';
  // A playground takes the room between path and edge: narrow parks have none.
  const hasFountain = isSquare || w < 8 || latticeNoise(sd, 3) < 0.5;
  // The playground ends at 1 + 4.5 = 5.5, so the path beside it starts at 5.9 or later. For a
  // width of 10 the share alone would give 4.2 and run through the sand.
  const path = x0 + (hasFountain ? 0.42 * w : Math.max(0.42 * w, 5.9));
  drawParcelGround(lot, isSquare);
  if (!scene.shadowPass) {
    fillTop(scene, path, y0, path + 1.6, y1, 0.05, scene.sitePalette.walk);
    texturedFace(scene, topCorners(scene, path, y0, path + 1.6, y1, 0.05), 'paver', 't', 1.6, undefined, 0.8);
  }

  // From back to front.
  if (isSquare) drawKiosk(lot);
  // Not before the window of the kiosk.
  plantTree(lot, x1 - 1.4, y0 + (isSquare ? 0.65 * e : 1.6), 1);
  // Its far corner lies at 5.5 by 5, and the first bench beside the path is set at 5.4 or deeper
  // to stay clear of it.
  if (!hasFountain) drawPlayground(scene, x0 + 1, y0 + 1);
  for (const [i, j] of benchPlaces(lot, path, hasFountain)) drawBench(scene, i, j, 'y');
  if (hasFountain) drawFountain(scene, x0 + 0.5 * w, y0 + 0.55 * e);
  // Behind the bench at the basin, or before the playground.
  if (e > 9) plantTree(lot, x0 + 1.4, y0 + (hasFountain ? 0.3 : 0.5) * e, 0.95);
  // Comes late because it stands near the front edge and may cover what is behind it.
  plantTree(lot, x0 + 1.2, y1 - 1.2, 1.1);
  // It would hide a basin.
  if (w > 10 && !hasFountain) plantTree(lot, x1 - 1.6, y1 - 1.6, 1.15);
}
