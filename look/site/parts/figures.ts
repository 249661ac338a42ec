/*
 * Shows the people of the site, close and from afar, and the same six trees under seven regions.
 * The crew list serves both pictures of people; a region set in the look wins over the one of a
 * grove, and then the groves share it.
 */
import { hatColours, siteColors } from '../../../src/render/site/kit/site-colors.ts';
import { drawSiteTree } from '../../../src/render/site/kit/trees.ts';
import { drawSiteWorker, type FigureOptions } from '../../../src/render/site/kit/worker.ts';
import type { SiteParts } from '../parts.ts';

const crew: FigureOptions[] = [
  { vest: 1, hat: hatColours[1], walk: true, step: 0.8 },
  { vest: 1, hat: hatColours[2], carry: siteColors.sack[0], walk: true, step: 2.4, face: -1 },
  { vest: 2, hat: hatColours[0], tool: true, tk: 'hold' },
  { vest: 1, hat: hatColours[4], tool: true, tk: 'shovel' },
  { vest: 1, hat: hatColours[3], tool: true, tk: 'weld', face: -1 },
  { vest: 1, hat: hatColours[1], tool: true },
  { kind: 'res' },
  { kind: 'res', walk: true, step: 1, carry: siteColors.sack[0] },
];

const grove = (region: 'ru' | 'jp' | 'nordic' | 'arab' | 'cy' | 'uz' | 'by') => ({
  region,
  span: 26,
  at: [0, 0, 2] as const,
  paint(scene: Parameters<typeof drawSiteTree>[0]) {
    for (let n = 0; n < 6; n++) {
      // Odd trees step 2 units along both axes, which makes two rows: tree 0 stands at (-5, 5),
      // tree 1 at (-1, 5).
      const depth = 2 * (n % 2);
      drawSiteTree(scene, 2 * n - 5 + depth, 5 - 2 * n + depth, 0.8 + 0.06 * n, n + 3);
    }
  },
});

export default {
  crew: {
    span: 12,
    paint(scene) {
      crew.forEach((options, n) => {
        const place = (n % 4) * 1.3 - 2;
        // Four people to a row: n = 0 stands at (-3, 1), n = 4 begins the second row at (-0.4,
        // 3.6). The options come after the seed, so an entry could bring its own.
        drawSiteWorker(scene, place + (n > 3 ? 1.6 : -1), -place + (n > 3 ? 1.6 : -1), 0, {
          seed: 3 * n + 1,
          ...options,
        });
      });
    },
  },
  'people from afar': {
    span: 60,
    paint(scene) {
      crew.forEach((options, n) => {
        drawSiteWorker(scene, 3 * n - 10, 10 - 3 * n, 0, { seed: n, ...options });
      });
    },
  },
  'trees ru': grove('ru'),
  'trees by': grove('by'),
  'trees jp': grove('jp'),
  'trees nordic': grove('nordic'),
  'trees arab': grove('arab'),
  'trees cy': grove('cy'),
  'trees uz': grove('uz'),
} satisfies SiteParts;
