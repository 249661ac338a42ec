import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** The quarter before and beside the site. In a shadow pass it only adds shadows. */
export function paintNeighbourhood(_scene: SiteScene, _model: BuildingModel, _totalX: number): void {}
