import { builtStoreys, floorHeight } from '../../common/house.ts';
import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import type { Place } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { type CranePose, jibHeight, loadFor } from './crane-cycle.ts';
import { drawStandingCrane } from './tower-crane.ts';

const leastFloors = 12;
const mast: Place = [-4.6, -4.4];

/** From the finished foundation until the facade is almost done, beside tall houses. */
const isNeeded = ({ floors }: BuildingModel, { fin, started, L }: QueueEntry) =>
  floors >= leastFloors && started && !fin && L.found >= 1 && L.facade <= 0.92;

/**
 * It climbs with the first crane, a storey below it, and its jib points the other way, along the left end of the house:
 * seen from the street, neither hides the other.
 */
function secondCranePose(model: BuildingModel, queue: QueueEntry): CranePose {
  const top = jibHeight(model, queue) - floorHeight;
  const jibLength = model.Ly + 6;
  const reach = 0.6 * jibLength;
  const framed = Math.ceil(builtStoreys(model.floors, queue.L.frame));
  return {
    mast,
    jibHeight: top,
    jibLength,
    angle: Math.PI / 2,
    reach,
    hook: Math.min(top - 4, (framed + 1.5) * floorHeight + 2),
    load: loadFor(queue.L.i, 1),
  };
}

/** Up to where the picture has to hold a second crane: its peak reaches into the margin. None where there is no such crane. */
export function secondCraneTip(model: BuildingModel): readonly [i: number, j: number, h: number] | null {
  const [queue, another] = model.list;
  if (!queue || another || !isNeeded(model, queue)) return null;
  return [...mast, secondCranePose(model, queue).jibHeight + 3];
}

/** Behind a house that is built in one go. The crane stands still; only its load rises with the frame. */
export function drawSecondCrane(scene: SiteScene, model: BuildingModel, queue: QueueEntry) {
  if (!isNeeded(model, queue)) return;
  const pose = secondCranePose(model, queue);
  if (scene.shadowPass) {
    const [i, j] = mast;
    shadowRect(scene, i - 1.8, j - 1.8, i + 1.8, j + 1.8, 0, 1);
    shadowRect(scene, i - 0.3, j - 0.3, i + 0.3, j + 0.3, 0, pose.jibHeight);
    return;
  }
  drawStandingCrane(scene, pose, model);
}
