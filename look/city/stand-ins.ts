/*
 * Fills the ground of cells that have nothing on them, either one block or the whole grid of
 * plots.
 */
import { shadeColor } from '../../src/base/colours.ts';
import { blockPitch, lotStep } from '../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import { fillCell } from '../../src/render/city/kit/shapes.ts';

// What the map itself paints later: here just enough to judge everything around it.

export const emptyBlock = (scene: CityMapScene, c: number, r: number) =>
  fillCell(scene, c * blockPitch, r * blockPitch, scene.palette.walk);

/**
 * Twelve plots, four across and three down, spaced by lotStep. The shaded fill comes second, over
 * the plain dirt, and its factor depends on the light.
 */
export function plots(scene: CityMapScene) {
  for (let r = 0; r < 3; r++) {
    for (let c = 0; c < 4; c++) {
      const [x, y] = [c * lotStep * blockPitch, r * lotStep * blockPitch];
      fillCell(scene, x, y, scene.palette.dirt);
      fillCell(scene, x, y, shadeColor(scene.palette.dirt, scene.dark ? 1.15 : 0.96), 0.04);
    }
  }
}
