import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** Pit and foundation of one queue, standing still; its origin is (i0, 0). */
export function drawPitAndFoundation(_scene: SiteScene, _model: BuildingModel, _queue: QueueEntry, _i0: number): void {}
