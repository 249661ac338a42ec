import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/**
 * The concrete pump before the house whose origin is (i0, 0). Its hose sweeps over the whole depth at `pourA` along the
 * house, on a surface at height `pourH`.
 */
export function drawPumpTruck(
  _scene: SiteScene,
  _model: Pick<BuildingModel, 'Lx' | 'Ly'>,
  _i0: number,
  _pourA: number,
  _pourH: number,
): void {}
