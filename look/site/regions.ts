/*
 * Paints one finished five-storey house once per region, side by side on a contact sheet. The
 * house is built once and shared, while each painter makes its own scene around it and differs
 * from the others only in style. The painters run inside `tiles`, which owns the canvases and
 * drops regions that `--only` does not match.
 */
import { cityStyles } from '../../src/render/common/city-styles.ts';
import { drawSiteHouse } from '../../src/render/site/house/house.ts';
import { buildSiteModel, layOutQueues } from '../../src/render/site/kit/model.ts';
import { sitePoint } from '../../src/render/site/kit/projection.ts';
import { newSiteScene } from '../../src/render/site/kit/scene.ts';
import { paintNeighbourhood } from '../../src/render/site/quarter/neighbourhood.ts';
import { drawFarPavement } from '../../src/render/site/street/front.ts';
import { drawStaticLayer } from '../../src/render/site/view/still-layer.ts';
import type { Region } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { sampleSite } from './sample-site.ts';

const [width, height, span] = [660, 440, 88];

/** A finished house in its quarter, in every region. */
export default function draw(host: HTMLElement, look: Look): void {
  const dev = sampleSite({ stage: 'done', plan: { floors: 5 } });
  const paint = (style: Region) => (ctx: CanvasRenderingContext2D) => {
    const scene = newSiteScene(ctx, () => ({ dev, season: look.season, warm: false, style, paused: true }));
    const layout = layOutQueues(buildSiteModel(dev), -1);
    // 660 pixels over a span of 88 give a `viewScale` of 7.5. These values have to be in the scene
    // before `sitePoint` projects with it.
    Object.assign(scene, { canvasW: width, canvasH: height, pixelRatio: look.zoom, viewScale: width / span });
    const middle = sitePoint(scene, 0.5 * layout.totalX + 2, layout.K.Ly);
    // Half the canvas, 330 and 220, less the projected middle brings that point to the centre.
    scene.viewOrigin = [width / 2 - middle.x, height / 2 - middle.y];
    // Later drawing covers earlier drawing, so the order of these four steps decides what lies in
    // front.
    drawStaticLayer(scene, layout);
    layout.show.forEach((queue, n) => {
      drawSiteHouse(scene, layout.K, queue, n * (layout.K.Lx + layout.gap));
    });
    drawFarPavement(scene, layout.K, layout.totalX);
    paintNeighbourhood(scene, layout.K, layout.totalX);
  };
  const regions = Object.keys(cityStyles) as Region[];
  tiles(host, look, { width, height }, Object.fromEntries(regions.map((region) => [region, paint(region)])));
}
