/*
 * Tries out the drawing kit on its own: boxes, marks, textures, ruts and puddles, with no use of
 * the house layout. The texture names are split by their first letter into floor tiles and upright
 * walls, so a name added to the list shows up here by itself.
 */
import { plainBox, rotatedBox } from '../../../src/render/site/kit/boxes.ts';
import { fillFaceY, fillTop } from '../../../src/render/site/kit/faces.ts';
import { glowSprite, lightPool, planeEllipse, planeText } from '../../../src/render/site/kit/marks.ts';
import { bezierPoints, faceYCorners, sitePoint, topCorners } from '../../../src/render/site/kit/projection.ts';
import { castShadows } from '../../../src/render/site/kit/shadows.ts';
import { clothColours, glowColors, pools, siteColors } from '../../../src/render/site/kit/site-colors.ts';
import { texturedBox, texturedFace } from '../../../src/render/site/kit/textured.ts';
import { textureNames } from '../../../src/render/site/kit/textures.ts';
import { drawPuddle, drawWheelRuts } from '../../../src/render/site/yard/ground-marks.ts';
import type { SiteParts } from '../parts.ts';

/**
 * Names with a leading "w" go to the windows below, the others stay here; no name is in both lists
 * or in neither.
 */
const surfaces = textureNames.filter((name) => !name.startsWith('w'));
const windows = textureNames.filter((name) => name.startsWith('w'));

export default {
  boxes: {
    span: 17,
    at: [0, 0, 1],
    paint(scene) {
      const paint = () => {
        texturedBox(scene, -5, -2, -1, 0, 0, 2.4, scene.byNight(siteColors.cabinBlue), {
          tx: 'ribs',
          m: 1.6,
          ta: 0.6,
        });
        texturedBox(scene, 0, -2, 2, 0, 0, 1, scene.byNight(siteColors.pallet), { tx: 'plank', m: 1 });
      };
      // The same closure runs through castShadows first and then paints the boxes themselves, over
      // their shadows. The boxes drawn after it are outside the closure and cast none here.
      castShadows(scene, paint);
      paint();
      plainBox(scene, -5, 2, -3, 4, 0, 1, scene.sitePalette.block);
      const color = scene.byNight(siteColors.machine);
      rotatedBox(scene, 1, 3, 0, 1.4, 0.9, 1.8, 0.5, color, { glass: true, lit: true });
      rotatedBox(scene, 5, 1, 0, 1.4, 0.9, 1.8, -0.9, color, { glass: true });
    },
  },
  marks: {
    span: 16,
    at: [0, 0, 1],
    paint(scene) {
      lightPool(scene, 0, 0, 0, 4, pools.floodlight);
      // The board must come before its text: both lie in the plane j = -1, and the lines at
      // heights 2.7 and 1.4 fall within its 0 to 3.
      fillFaceY(scene, -1, -4, 4, 0, 3, scene.byNight(siteColors.boardPanel));
      planeText(scene, 'y', -3.6, -1, 2.7, 'КВАРТИРЫ У ПАРКА', 0.8, siteColors.boardLetters[0], 7);
      planeText(scene, 'y', -3.6, -1, 1.4, 'офис продаж на площадке', 0.4, siteColors.boardLetters[0], 4);
      planeEllipse(scene, 't', -2, 2, 0.02, 0.8, siteColors.counterweight[0], '#363c44', 1.5);
      planeEllipse(scene, 'x', 2, 2, 0.6, 0.6, siteColors.iron[0]);
      planeEllipse(scene, 'y', 0, 3, 0.6, 0.6, siteColors.iron[0]);
      // glowSprite takes a place on the canvas, not in the site, so the point is projected first.
      const { x, y } = sitePoint(scene, 3, -1, 3.4);
      glowSprite(scene, x, y, 40, glowColors.floodlightHead, 0.9);
    },
  },
  surfaces: {
    span: 40,
    at: [2, 1, 0],
    paint(scene) {
      surfaces.forEach((name, n) => {
        // Five tiles to a row, 5 units apart and 4.6 wide, which leaves a strip of 0.4 between
        // them. Tile 7 starts at i = 0, j = -3.
        const [i, j] = [-10 + 5 * (n % 5), -8 + 5 * Math.floor(n / 5)];
        fillTop(scene, i, j, i + 4.6, j + 4.6, 0, scene.sitePalette.conc);
        texturedFace(scene, topCorners(scene, i, j, i + 4.6, j + 4.6, 0), name, 't', 2.3, [i, j, 0]);
      });
    },
  },
  windows: {
    span: 40,
    at: [0, 0, 3],
    paint(scene) {
      windows.forEach((name, n) => {
        // Here four walls follow one another along j before i moves on: wall 5 stands at i = -3, j
        // = -3.
        const [i, j] = [-10 + 7 * Math.floor(n / 4), -9 + 6 * (n % 4)];
        fillFaceY(scene, j, i, i + 6.4, 0, 6.4, clothColours[4]);
        // The texture goes on the same corners as the plain fill and has to follow it, or the fill
        // would cover it.
        texturedFace(scene, faceYCorners(scene, j, i, i + 6.4, 0, 6.4), name, 'y', 6.4, [i, j, 0], 0.9);
      });
    },
  },
  'ruts and puddles': {
    span: 16,
    paint(scene) {
      drawWheelRuts(scene, bezierPoints([-8, -2], [2, -2], [3, 8]));
      drawPuddle(scene, -3, 1, 1.5, 0.8);
      drawPuddle(scene, 4, 0, 1.1, 0.6, 0.04, 0.4);
    },
  },
} satisfies SiteParts;
