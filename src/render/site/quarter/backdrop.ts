import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** Sky, ground and the town behind the site. */
export function drawBackdrop(_scene: SiteScene, _model: BuildingModel, _totalX: number): void {}
