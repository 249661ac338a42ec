import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** The streets around the site, and what stands along them. */
export function drawStreetFront(_scene: SiteScene, _model: BuildingModel, _totalX: number): void {}

/** Bus stop and lamps beyond the side street: bus and cars pass behind them, so they open the front layer. */
export function drawFarPavement(_scene: SiteScene, _model: BuildingModel, _totalX: number): void {}
