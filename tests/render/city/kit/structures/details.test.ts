/*
 * Checks domes, towers, arches and windows on a recording scene, for their shade by night and for
 * the space they take up on the picture. The `shapes` table gives several drawing calls one common
 * signature, so that the night test and the coverage test run through the same samples. An entry
 * added there takes part in both.
 */
import { expect, test } from 'vitest';
import { shadeColor } from '../../../../../src/base/colors.ts';
import { pushItem } from '../../../../../src/render/city/kit/draw-list.ts';
import { footprintEdges } from '../../../../../src/render/city/kit/footprints.ts';
import type { CityMapScene } from '../../../../../src/render/city/kit/scene.ts';
import {
  drawConeCap,
  drawDome,
  drawOnionDome,
  drawRibbedDome,
  drawSpire,
} from '../../../../../src/render/city/kit/structures/domes.ts';
import { drawObelisk, drawRoundTower, drawStar } from '../../../../../src/render/city/kit/structures/towers.ts';
import { drawArch, floorWindowBands, framedWindow } from '../../../../../src/render/city/kit/structures/windows.ts';
import { townColors } from '../../../../../src/render/common/town-colors.ts';
import { checkPainter, testScene } from '../../painting.ts';

const grey = '#808080';
const foot = { x: 300, y: 300 };

const shapes: Record<string, (scene: CityMapScene) => void> = {
  dome: (scene) => drawDome(scene, foot, 14, grey),
  'onion dome': (scene) => drawOnionDome(scene, foot, 12, grey),
  'ribbed dome': (scene) => drawRibbedDome(scene, foot, 14, grey),
  cone: (scene) => drawConeCap(scene, foot, 12, 18, grey),
  'round tower': (scene) => drawRoundTower(scene, foot, { height: 40, bottom: 8, top: 12, color: grey, rings: [0.5] }),
};

test.each(Object.entries(shapes))('a %s dims its colour by night, and only once', (_, draw) => {
  const [day, night] = [testScene({ day: true }), testScene()];
  draw(day);
  draw(night);
  expect(day.ctx.marks.map(({ color }) => color)).toContain(grey);
  // Night multiplies the colour by 0.7. A shape that dimmed an already dimmed colour would paint
  // about 0.49 of the grey instead.
  expect(night.ctx.marks.map(({ color }) => color)).toContain(shadeColor(grey, 0.7));
});

test('every shape reports all that it covers, however far it stands out', () => {
  checkPainter((scene, block) => {
    const draws = [
      ...Object.values(shapes),
      () => drawSpire(scene, foot, 30, 11, grey),
      () => drawObelisk(scene, block.x, block.y, 12, { height: 40, bottom: 0.1, top: 0, color: grey }),
      () => drawStar(scene, foot, 10, grey),
      () => {
        for (const edge of footprintEdges(block.rect(0.2, 0.2, 0.8, 0.8))) {
          // Places along the wall run from 0 to 1, heights start at the ground. The window from 22
          // to 30 sits above the first arch, which ends at 20.
          drawArch(scene, edge, 0.1, 0.4, 0, 20, grey);
          drawArch(scene, edge, 0.5, 0.9, 0, 20, grey, true);
          framedWindow(scene, edge, 0.1, 0.4, 22, 30, grey);
        }
      },
    ];
    // Each drawing becomes an item of its own. The later ones ignore the argument and use the
    // scene of the enclosing call, which is the same.
    for (const [i, draw] of draws.entries()) pushItem(scene, i, () => draw(scene));
  });
});

test('an arch reaches from its sill to its crown', () => {
  const scene = testScene();
  const [edge] = footprintEdges([0, 0, 1, 1]);
  if (edge) drawArch(scene, edge, 0, 1, 0, 40, grey);
  // The lower corner lies at the front, the crown over the middle of the wall.
  expect(scene.ctx.marks[0]?.box?.[3]).toBeCloseTo(282 + 48);
  // Screen y grows by 24 for each unit of x + y: 48 at the corner (1, 1), 36 at the middle of the
  // wall (0.5, 1). A crown 40 above that lies at y 278, so the bound of 279 leaves one pixel to
  // spare.
  expect(scene.ctx.marks[0]?.box?.[1]).toBeLessThan(282 + 36 - 39);
});

test('window bands are lit by night alone', () => {
  const panes = (day: boolean) => {
    const scene = testScene({ day });
    floorWindowBands(scene, [0, 0, 1, 1], 20, 7);
    return scene.ctx.marks.filter(({ color }) => color === townColors.litPane).length;
  };
  expect([panes(true), panes(false)]).toEqual([0, 2]);
});
