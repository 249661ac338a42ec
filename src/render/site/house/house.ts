import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** One queue's house at its stage, with whatever works on it. Its origin is (i0, 0). */
export function drawSiteHouse(_scene: SiteScene, _model: BuildingModel, _queue: QueueEntry, _i0: number): void {}
