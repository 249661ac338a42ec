import type { Axis } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
export function drawStreetLamp(_scene: SiteScene, _i: number, _j: number): void {}

/** From its corner on, along an axis. */
export function drawBench(_scene: SiteScene, _i: number, _j: number, _axis: Axis = 'x'): void {}

export function drawBusShelter(_scene: SiteScene, _i: number, _j: number): void {}
