import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
export type HookLoad = 'rebar' | 'form' | 'block' | 'panel';

/** What hangs on a hook or waits for it; the middle of its base stands at (i, j, z). */
export function drawCraneLoad(
  _scene: SiteScene,
  _i: number,
  _j: number,
  _z: number,
  _kind: HookLoad,
  _model: BuildingModel,
): void {}
