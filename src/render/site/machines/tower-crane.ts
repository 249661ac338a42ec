import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** The crane of one queue, whose house has its origin at (i0, 0). */
export function drawTowerCrane(_scene: SiteScene, _model: BuildingModel, _queue: QueueEntry, _i0: number): void {}
