import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** Canopy, chute, skip and barriers before one queue's house, whose origin is (i0, 0). */
export function drawChuteCanopy(_scene: SiteScene, _model: BuildingModel, _queue: QueueEntry, _i0: number): void {}
