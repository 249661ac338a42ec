import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** Cars in both streets, and the trucks of today's works. */
export function drawDeliveries(_scene: SiteScene, _model: BuildingModel, _totalX: number): void {}
