/*
 * Shows work on a single floor: crews by trade, the frame at four shares, and the scaffold with
 * its hoist. Crews stand on a plain slab without a house; the others take their measures from K.
 */
import { fillTop } from '../../../src/render/site/kit/faces.ts';
import { type CrewKind, drawFloorCrew } from '../../../src/render/site/works/crew.ts';
import { drawFrameFloor } from '../../../src/render/site/works/frame-floor.ts';
import { drawHoist, drawScaffolding } from '../../../src/render/site/works/scaffolding.ts';
import type { SitePart, SiteParts } from '../parts.ts';

const crew = (kind: CrewKind): SitePart => ({
  span: 18,
  at: [7, 8, 0.5],
  paint(scene) {
    // The slab is 14 by 10, the same as Lx and Ly below; change them together, or the crew and its
    // floor no longer match.
    fillTop(scene, 0, 0, 14, 10, 0, scene.sitePalette.conc);
    drawFloorCrew(scene, 0, 0, { kind, count: 5, seed: 31, Lx: 14, Ly: 10 });
  },
});

const frame = (share: number): SitePart => ({
  span: 36,
  at: [9, 5, 2],
  paint: (scene, { K }) => drawFrameFloor(scene, K, 0, 0, share, 31),
});

export default {
  'crew res': crew('res'),
  'crew finish': crew('finish'),
  'crew plaster': crew('plaster'),
  'crew mason': crew('mason'),
  'crew tie': crew('tie'),
  'crew slabRebar': crew('slabRebar'),
  'crew pour': crew('pour'),
  'frame columns': frame(0.2),
  'frame formwork': frame(0.42),
  'frame rebar': frame(0.7),
  'frame pour': frame(0.92),
  'scaffold and hoist': {
    span: 26,
    at: [19, 5, 5],
    paint(scene, { K }) {
      drawScaffolding(scene, 0, K, { first: 1, top: 4, foot: 0 }, 31);
      // Both share the top of 4 and the foot of 0, and the hoist is drawn over the scaffold. With
      // Ly 10 it stands at j = 2.2.
      drawHoist(scene, 0, { x: K.Lx, j: 0.22 * K.Ly, top: 4, foot: 0 }, 31);
    },
  },
} satisfies SiteParts;
