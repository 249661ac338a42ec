import type { SiteLayout } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** Everything that stands still behind the houses, with its shadows. */
export function drawStaticLayer(_scene: SiteScene, _layout: SiteLayout): void {}
