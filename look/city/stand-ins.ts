import { shadeColor } from '../../src/base/colours.ts';
import { materials } from '../../src/render/city/kit/materials.ts';
import { sandColor, waterColor } from '../../src/render/city/kit/palette.ts';
import { blockPitch, isoPoint, lotStep, roadWidth } from '../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import { fillCell, fillGround, fillPoly, groundEllipse } from '../../src/render/city/kit/shapes.ts';
import { lakeBridges } from '../../src/render/city/layout/lake.ts';
import { isCityCell } from '../../src/render/city/layout/outline.ts';

// What the map itself paints later: here just enough to judge everything around it.

export function lake(scene: CityMapScene) {
  const water = scene.snowy() ? scene.byNight(materials.ice) : waterColor(scene);
  const fill = (scale: number, colour: string) => {
    const shore = scene.lakeOutline(scale).map(({ x, y }) => isoPoint(scene, x, y));
    fillPoly(scene, shore, colour);
  };
  fill(1, sandColor(scene));
  fill(0.9, water);
  fill(0.62, shadeColor(water, scene.dark ? 1.1 : 1.07));
  const { x, y } = lakeBridges(scene);
  const { x0, y0, x1, y1 } = scene.lakeBox;
  const half = roadWidth / 2;
  if (x !== null) fillGround(scene, [x - half, y0, x + half, y1], scene.palette.asphalt);
  if (y !== null) fillGround(scene, [x0, y - half, x1, y + half], scene.palette.asphalt);
}

export function coast(scene: CityMapScene) {
  const { minC, maxC, minR, maxR } = scene.cityBounds;
  for (const [width, colour] of [
    [2.2, scene.byNight(materials.surf)],
    [2.05, sandColor(scene)],
    [1.5, scene.palette.grass],
  ] as const) {
    for (let r = minR; r <= maxR; r++) {
      for (let c = minC; c <= maxC; c++) {
        if (!isCityCell(scene, c, r)) continue;
        groundEllipse(scene, c * blockPitch + 0.5, r * blockPitch + 0.5, width, width, colour);
      }
    }
  }
}

export const emptyBlock = (scene: CityMapScene, c: number, r: number) =>
  fillCell(scene, c * blockPitch, r * blockPitch, scene.palette.walk);

export function plots(scene: CityMapScene) {
  for (let r = 0; r < 3; r++) {
    for (let c = 0; c < 4; c++) {
      const [x, y] = [c * lotStep * blockPitch, r * lotStep * blockPitch];
      fillCell(scene, x, y, scene.palette.dirt);
      fillCell(scene, x, y, shadeColor(scene.palette.dirt, scene.dark ? 1.15 : 0.96), 0.04);
    }
  }
}
