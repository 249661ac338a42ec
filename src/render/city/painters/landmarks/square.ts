/*
 * Paves a block and sets the landmark named by the scene's style row on it. The paving and the
 * landmark's own flat ground are painted at once, while the building is queued as a closure, so
 * its ground is already down when it is drawn. Trees and strollers are added last.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import type { LandmarkKind } from '../../../common/city-styles.ts';
import { accentColors } from '../../../common/town-colors.ts';
import { at, type BlockPainter, type Painters } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { crowd } from '../../kit/figures/people.ts';
import { trees } from '../../kit/figures/trees.ts';
import { fillCell } from '../../kit/shapes.ts';
import { towerGrounds, towerLandmarks } from './towers-and-halls.ts';
import { worshipGrounds, worshipLandmarks } from './worship.ts';

/** Each paints its building at once: the square queues it as one item. */
const landmarkPainters: Painters<LandmarkKind> = {
  ...worshipLandmarks,
  ...towerLandmarks,
} satisfies Record<LandmarkKind, BlockPainter>;

const landmarkGrounds: Painters<LandmarkKind> = { ...worshipGrounds, ...towerGrounds };

/** A paved square with the region's landmark on it. */
export const paintLandmark: BlockPainter = (scene, block) => {
  const { x, y, seed } = block;
  const { walk } = scene.palette;
  fillCell(scene, x, y, walk);
  fillCell(scene, x, y, shadeColor(walk, scene.dark ? 1.15 : 0.94), 0.05);

  // A stroller of the crowd below has a + b of at least 0.2 + 0.85 = 1.05, just above the
  // building's 1.04. The glow in `lightLandmark` is queued at the same 1.04, so the two numbers
  // have to move together.
  const kind = scene.styleRow.landmark;
  if (kind) {
    landmarkGrounds[kind]?.(scene, block);
    // Behind everybody who strolls in front of it.
    pushItem(scene, x + y + 1.04, () => landmarkPainters[kind]?.(scene, block));
  }

  trees(scene, block, [at(0.08, 0.92), at(0.92, 0.92), at(0.92, 0.08)], 0.85, (a) => seed + 10 * a);
  crowd(
    scene,
    block,
    4,
    (i) => [0.2 + 0.6 * seededHash(seed, i + 70), 0.85 + 0.08 * seededHash(seed, i + 80)],
    (i) => cycle(accentColors, i),
  );
};
