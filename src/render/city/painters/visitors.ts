import { seededHash } from '../../../base/hash.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import type { Block } from '../kit/blocks.ts';
import { crowd } from '../kit/figures/people.ts';
import type { CityMapScene } from '../kit/scene.ts';

/** People all over a part of the block, given in shares of it. */
export function visitors(
  scene: CityMapScene,
  block: Block,
  count: number,
  [a0, b0, a1, b1]: Rect,
  colorOf: (i: number) => string,
  salt = 3,
) {
  const share = (i: number) => seededHash(block.seed, i + salt);
  crowd(scene, block, count, (i) => [lerp(a0, a1, share(i)), lerp(b0, b1, share(i + 1))], colorOf);
}
