import { glows, moonlight } from '../../common/town-colors.ts';
import { pushItem } from '../kit/draw-list.ts';
import { fillLight } from '../kit/light.ts';
import { blockPitch, isoPoint } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { landmarkCell } from '../layout/blocks.ts';

/** By night, on all that lies flat so far. Whatever is painted later keeps its colours. */
export function lightGround({ ctx, dark }: CityMapScene) {
  if (!dark) return;
  const { width, height } = ctx.canvas;
  ctx.save();
  ctx.resetTransform();
  ctx.globalCompositeOperation = 'soft-light';
  ctx.fillStyle = moonlight;
  ctx.fillRect(0, 0, width, height);
  ctx.restore();
}

/** By night the landmark is lit from below, and the air around it is warm: it is the first thing to be seen. */
export function lightLandmark(scene: CityMapScene) {
  if (!scene.dark) return;
  const [x, y] = [landmarkCell.c * blockPitch, landmarkCell.r * blockPitch];
  const [wall, air] = [isoPoint(scene, x + 0.5, y + 0.5, 40), isoPoint(scene, x + 0.5, y + 0.5, 30)];
  // Queued behind the building, and before everybody who strolls in front of it.
  pushItem(scene, x + y + 1.04, () => {
    fillLight(scene, wall, 42, 64, glows.flood);
    fillLight(scene, air, 84, 76, glows.halo);
  });
}
