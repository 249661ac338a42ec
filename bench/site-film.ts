import { type SiteWish, sampleSite } from '../look/site/sample-site.ts';
import { resizeSiteCanvas } from '../src/render/site/kit/canvas-size.ts';
import { newSiteScene, type SiteScene } from '../src/render/site/kit/scene.ts';
import { panSite } from '../src/render/site/view/camera.ts';
import { drawSiteFrame } from '../src/render/site/view/frame.ts';
import { createSiteView } from '../src/render/site/view/view.ts';
import { nextFrame } from './times.ts';

// Runs in the browser: a site needs a canvas on a page.

const houses = {
  /** Flats, facade, walls and formwork in one house, open toward the street. */
  tall: { stage: 'frame', share: 0.8, plan: { floors: 16, style: 'brick' } },
  queues: { stage: 'frame', share: 0.8, queue: 2, plan: { floors: 16, phases: 5 } },
} satisfies Record<string, SiteWish>;

export type SampleHouse = keyof typeof houses;

function addCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.style.cssText = 'display:block;position:fixed;inset:0;width:100%;height:100%';
  document.body.replaceChildren(canvas);
  return canvas;
}

const stateOf = (house: SampleHouse) =>
  ({ dev: sampleSite(houses[house]), season: 'summer', warm: false, paused: false }) as const;

export function openSite(house: SampleHouse): SiteScene {
  const state = stateOf(house);
  const scene = newSiteScene(addCanvas().getContext('2d') as CanvasRenderingContext2D, () => state);
  resizeSiteCanvas(scene);
  return scene;
}

/** Draws so many frames, each after some move of the player, and notes what their script took. */
async function film(scene: SiteScene, frames: number, move: (frame: number) => void = () => {}): Promise<number[]> {
  const costs: number[] = [];
  for (let i = 0; i < frames; i++) {
    await nextFrame();
    scene.siteClock += 33;
    move(i);
    const start = performance.now();
    drawSiteFrame(scene);
    costs.push(performance.now() - start);
  }
  return costs;
}

/** Milliseconds of script for every frame while the player only watches. */
export async function restCosts(house: SampleHouse): Promise<number[]> {
  const scene = openSite(house);
  await film(scene, 60);
  return film(scene, 200);
}

/** Milliseconds from one frame to the next while the player drags the site far to one side, and back. */
export async function dragSteps(house: SampleHouse): Promise<number[]> {
  const scene = openSite(house);
  await film(scene, 30);
  const steps: number[] = [];
  let last = await nextFrame();
  await film(scene, 200, (i) => {
    const way = i % 100 < 50 ? 1 : -1;
    panSite(scene, 12 * way, 5 * way);
    const now = performance.now();
    steps.push(now - last);
    last = now;
  });
  return steps.slice(1);
}

/** Milliseconds from the wish to see the site, for the first time on this page, until the page shows all of it. */
export async function openingTime(house: SampleHouse): Promise<number> {
  const state = stateOf(house);
  // The game has shown its fonts long before. One that arrives now has the picture begun anew.
  await Promise.all([...document.fonts].map((font) => font.load()));
  await nextFrame();
  const start = performance.now();
  const site = createSiteView(addCanvas(), () => state);
  await site.painted;
  const end = await nextFrame();
  site.destroy();
  return end - start;
}
