import { fillTop } from '../../src/render/site/kit/faces.ts';
import { buildSiteModel, layOutQueues, type SiteLayout } from '../../src/render/site/kit/model.ts';
import { refreshSitePalette } from '../../src/render/site/kit/palette.ts';
import { sitePoint, topCorners } from '../../src/render/site/kit/projection.ts';
import { newSiteScene, type SiteScene } from '../../src/render/site/kit/scene.ts';
import { texturedFace } from '../../src/render/site/kit/textured.ts';
import type { Region } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { type SiteWish, sampleSite } from './sample-site.ts';

/**
 * One picture of the sheet, and one case of the test that reads the same files. Each file in `parts/` exports its
 * pictures by name: `export default { 'excavator digging': { paint: (scene) => drawExcavator(scene, …) } } satisfies SiteParts`.
 */
export interface SitePart {
  paint(scene: SiteScene, layout: SiteLayout): void;
  /** The place in the middle of the picture. */
  at?: readonly [i: number, j: number, h: number];
  /** Units from its left edge to its right one; a storey is 3.2 high. */
  span?: number;
  /** The house to which the layout belongs. */
  house?: SiteWish;
  /** Milliseconds of the scene. */
  clock?: number;
  region?: Region;
}
export type SiteParts = Readonly<Record<string, SitePart>>;

/** Loaded one by one: a file that is half written leaves the others alone. */
export const partFiles = import.meta.glob<SiteParts>('./parts/*.ts', { import: 'default' });

export const fileName = (path: string) => path.replace(/^.*\/|\.ts$/g, '');

export const partSize = { width: 320, height: 260 };
const { width, height } = partSize;

export function paintPart(ctx: CanvasRenderingContext2D, look: Look, part: SitePart): void {
  const { at = [0, 0, 0], span = 12, clock = 5000 } = part;
  const dev = sampleSite(part.house);
  const style = (look.region || part.region || undefined) as Region | undefined;
  const scene = newSiteScene(ctx, () => ({
    dev,
    season: look.season,
    warm: false,
    ...(style && { style }),
    paused: true,
  }));
  refreshSitePalette(scene);
  Object.assign(scene, {
    canvasW: width,
    canvasH: height,
    pixelRatio: look.zoom,
    viewScale: width / span,
    siteClock: clock,
  });
  const middle = sitePoint(scene, ...at);
  scene.viewOrigin = [width / 2 - middle.x, height / 2 - middle.y];
  const ground = [at[0] - 2 * span, at[1] - 2 * span, at[0] + 2 * span, at[1] + 2 * span] as const;
  fillTop(scene, ...ground, 0, scene.sitePalette.dirt);
  texturedFace(scene, topCorners(scene, ...ground, 0), 'grain', 't', 3, undefined, 0.95);
  part.paint(scene, layOutQueues(buildSiteModel(dev), -1));
}

/** What stands on the site and around it, piece by piece: `--only machines`, `--only "machines pump"`. */
export default async function draw(host: HTMLElement, look: Look): Promise<void> {
  const wanted = look.only.toLowerCase().split(' ').filter(Boolean);
  for (const [path, load] of Object.entries(partFiles)) {
    const file = fileName(path);
    const isWanted = (name: string) => wanted.every((word) => `${file} ${name}`.toLowerCase().includes(word));
    const parts = await load().catch((error) => {
      console.error(`${path}: ${error}`);
      return {} as SiteParts;
    });
    const painters = Object.entries(parts)
      .filter(([name]) => isWanted(name))
      .map(([name, part]) => [name, (ctx: CanvasRenderingContext2D) => paintPart(ctx, look, part)]);
    if (painters.length > 0) tiles(host, { ...look, only: '' }, { width, height }, Object.fromEntries(painters));
  }
}
