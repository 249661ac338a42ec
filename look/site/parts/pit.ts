/*
 * Follows the first queue from the first digging to the half poured slab. Stage and share make the
 * house, and two close views reuse works() with a smaller span and a middle below the ground.
 */
import { drawEarthworks } from '../../../src/render/site/works/earthworks.ts';
import { drawPitAndFoundation } from '../../../src/render/site/works/pit.ts';
import type { SitePart, SiteParts } from '../parts.ts';

const works = (stage: 'pit' | 'found', share: number, clock = 5000): SitePart => ({
  span: 36,
  at: [9.5, 5, -0.5],
  clock,
  house: { stage, share },
  paint(scene, { K }) {
    const queue = K.list[0] as (typeof K.list)[0];
    // A queue not begun, or with its foundation complete, leaves the bare ground.
    if (!queue.started || queue.L.found >= 1) return;
    drawPitAndFoundation(scene, K, queue, 0);
    drawEarthworks(scene, K, queue, 0);
  },
});

export default {
  begun: works('pit', 0.08),
  'half deep': works('pit', 0.5, 9000),
  'almost deep': works('pit', 0.95, 12_000),
  'first reinforcement': works('found', 0.1),
  'mesh tied': works('found', 0.4),
  'half poured': works('found', 0.7),
  'from near': { ...works('pit', 0.8, 3000), span: 19, at: [12, 4, -2] },
  'slab from near': { ...works('found', 0.7), span: 19, at: [12, 6, -4] },
} satisfies SiteParts;
