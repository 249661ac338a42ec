import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** Machines and people in the pit of one queue, whose origin is (i0, 0). */
export function drawEarthworks(_scene: SiteScene, _model: BuildingModel, _queue: QueueEntry, _i0: number): void {}
