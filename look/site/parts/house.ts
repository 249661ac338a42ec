/*
 * Draws a house twice, cut open in its facade stage and closed when done, with further queues set
 * K.Lx + gap apart along the first axis.
 */
import { drawSiteHouse } from '../../../src/render/site/house/house.ts';
import type { SitePart, SiteParts } from '../parts.ts';

const house = (stage: 'facade' | 'done', cut: boolean): SitePart => ({
  span: 56,
  at: [9, 4, 15],
  house: { stage },
  paint(scene, { K, show, gap }) {
    scene.cut = cut;
    show.forEach((queue, n) => {
      drawSiteHouse(scene, K, { ...queue, me: true }, n * (K.Lx + gap));
    });
  },
});

/** Each stage and design stands in the sheet of houses. */
export default {
  'house open': house('facade', true),
  'house closed': house('done', false),
} satisfies SiteParts;
