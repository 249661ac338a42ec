import type { Point } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { nightShade } from '../palette.ts';
import type { CityMapScene } from '../scene.ts';
import { fillRect } from '../shapes.ts';

/** A post, a cap and a light, on a point of the map. */
export function stoneLantern(scene: CityMapScene, { x, y }: Readonly<Point>) {
  const stone = nightShade(scene, townColors.templeStone);
  fillRect(scene, x - 1.5, y - 8, 3, 8, stone);
  fillRect(scene, x - 3.5, y - 10, 7, 2.4, stone);
  fillRect(scene, x - 1, y - 7.5, 2, 2, scene.byNight(['#e8d8a8', townColors.litPane]));
}
