import type { SiteLayout } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
/** Bus, pedestrians, the crew on the ground, birds and shadows of clouds. */
export function drawSiteLife(_scene: SiteScene, _layout: SiteLayout): void {}
