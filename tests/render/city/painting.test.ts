/*
 * Tests the painter check itself: each entry of the table makes one mistake, and checkPainter must
 * throw a message that names it. standing turns a few lines of drawing into a block painter that
 * fills the ground and queues the rest as an item, so most mistakes happen while an item runs. A
 * final painter without mistakes shows that the check also lets good work through.
 */
import { expect, test } from 'vitest';
import type { BlockPainter } from '../../../src/render/city/kit/blocks.ts';
import { pushItem } from '../../../src/render/city/kit/draw-list.ts';
import { nightShade } from '../../../src/render/city/kit/palette.ts';
import { growBounds } from '../../../src/render/city/kit/projection.ts';
import { fillCell, fillDisc } from '../../../src/render/city/kit/shapes.ts';
import { buildingBlock } from '../../../src/render/city/kit/structures/plain-building.ts';
import { townColors } from '../../../src/render/common/town-colors.ts';
import { checkPainter } from './painting.ts';

const standing =
  (paint: (...args: Parameters<BlockPainter>) => void): BlockPainter =>
  (scene, block) => {
    fillCell(scene, block.x, block.y, scene.palette.walk);
    // The depth is x + y at the middle of the block, half a cell further along both axes.
    pushItem(scene, block.x + block.y + 1, () => paint(scene, block));
  };

const faults: Record<string, [BlockPainter, RegExp]> = {
  'a colour that is none': [standing((scene, { point }) => fillDisc(scene, point(0, 0), 2, 'walk')), /"walk"/],
  'a short colour': [standing((scene, { point }) => fillDisc(scene, point(0, 0), 2, '#555')), /"#555"/],
  'a number that is none': [standing((scene, { point }) => fillDisc(scene, point(0, 0), Number.NaN, '#555555')), /NaN/],
  'a radius below zero': [standing((scene, { point }) => fillDisc(scene, point(0, 0), -1, '#555555')), /radius -1/],
  'a dash that stays': [standing((scene) => scene.ctx.setLineDash([3, 3])), /changed: dash/],
  'an open save()': [standing((scene) => scene.ctx.save()), /1 open save/],
  'opacity that stays': [
    standing((scene) => {
      scene.ctx.globalAlpha = 0.5;
    }),
    /changed: globalAlpha/,
  ],
  'a mark outside the reported bounds': [
    standing((scene, { point }) => {
      // The point reports only itself, while the bar drawn straight on the canvas reaches 10 to
      // either side and 4 down; the largest overhang is the one named.
      const { x, y } = point(0.5, 0.5, 20);
      scene.ctx.fillRect(x - 10, y, 20, 4);
    }),
    /10\.0 px outside/,
  ],
  'chance that is not seeded': [
    standing((scene, { point }) => fillDisc(scene, point(0, 0), 1 + Math.random(), '#555555')),
    /two pictures/,
  ],
  'nothing at all': [() => {}, /nothing is painted/],
};

test.each(Object.entries(faults))('the check of painters finds %s', (_, [painter, message]) => {
  // The pattern need match only part of the message, since checkPainter adds the weather at its
  // end.
  expect(() => checkPainter(painter)).toThrow(message);
});

test('a sound painter passes', () => {
  checkPainter(
    standing((scene, { rect, point, seed }) => {
      buildingBlock(scene, rect(0.1, 0.2, 0.9, 0.7), {
        floors: 4,
        color: nightShade(scene, townColors.brick),
        seed,
        roof: 'hip',
      });
      const top = point(0.5, 0.5, 60);
      // Direct canvas calls report nothing, so the extent is given by hand. Half the diagonal of
      // the 8 by 8 square is about 5.7, so 6 covers it at any angle.
      growBounds(scene, top.x - 6, top.y - 6, top.x + 6, top.y + 6);
      // Saving and restoring undoes the shift, the turn and the fill colour, which would otherwise
      // be reported as left changed.
      scene.ctx.save();
      scene.ctx.translate(top.x, top.y);
      scene.ctx.rotate(0.3);
      scene.ctx.fillStyle = scene.byNight(townColors.finial);
      scene.ctx.fillRect(-4, -4, 8, 8);
      scene.ctx.restore();
    }),
  );
});
