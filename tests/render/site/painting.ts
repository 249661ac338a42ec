import { expect } from 'vitest';
import { type SiteWish, sampleSite, siteStages } from '../../../look/site/sample-site.ts';
import { regions } from '../../../src/render/common/city-styles.ts';
import { buildSiteModel, layOutQueues, type SiteLayout } from '../../../src/render/site/kit/model.ts';
import { refreshSitePalette } from '../../../src/render/site/kit/palette.ts';
import { newSiteScene, type SiteScene } from '../../../src/render/site/kit/scene.ts';
import { castShadows } from '../../../src/render/site/kit/shadows.ts';
import type { Season } from '../../../src/sim/records/project.ts';
import type { Region } from '../../../src/world/tables/cities.ts';
import { type RecordingContext, recordingContext } from '../recording-context.ts';

// Node has no canvases of its own; textures, glows and kept layers are painted on theirs.
const newCanvas = () => {
  const ctx = recordingContext();
  const canvas = { width: 300, height: 150, getContext: () => ctx, addEventListener() {} };
  Object.assign(ctx, { canvas });
  return canvas;
};
globalThis.document ??= { createElement: newCanvas } as unknown as Document;

export interface SiteWeather {
  region?: Region;
  season?: Season;
  day?: boolean;
  /** The city never sees snow. */
  warm?: boolean;
  /** Pixels a unit. */
  scale?: number;
  /** Reduced motion. */
  still?: boolean;
  /** The house is open toward the street. */
  cut?: boolean;
  clock?: number;
}

export type TestSite = SiteScene & { siteCtx: RecordingContext };

const theme = (day?: boolean) => (name: string) => (name === '--accent' ? '#ff6a00' : day ? '#f3f3f6' : '#141518');

/** A site on a recording canvas: a summer night in the first region, seen from the middle distance, unless told otherwise. */
export function testSite(house: SiteWish = {}, weather: SiteWeather = {}): { scene: TestSite; layout: SiteLayout } {
  const { region, season = 'summer', day, warm = false, scale = 16, still = false, cut = true, clock = 5000 } = weather;
  const dev = sampleSite(house);
  const state = { dev, season, warm, paused: false, ...(region && { style: region }) };
  const scene = newSiteScene(recordingContext(760, 520), () => state) as TestSite;
  refreshSitePalette(scene, theme(day));
  Object.assign(scene, { viewScale: scale, viewOrigin: [380, 200], reducedMotion: still, cut, siteClock: clock });
  return { scene, layout: layOutQueues(buildSiteModel(dev), -1) };
}

const seasons: Season[] = ['spring', 'summer', 'autumn', 'winter'];

/** Every stage by night and by day, the seasons in turn; every region once; several queues, one of them finished. */
const occasions: [house: SiteWish, weather: SiteWeather][] = [
  ...siteStages.flatMap((stage, n) =>
    [true, false].map((day): [SiteWish, SiteWeather] => [
      { stage, share: (n % 3) / 2 },
      { day, season: seasons[(n + (day ? 1 : 0)) % 4] as Season, scale: [4, 16, 60][n % 3] as number, cut: day },
    ]),
  ),
  ...regions.map((region, n): [SiteWish, SiteWeather] => [
    { stage: n % 2 === 0 ? 'facade' : 'done' },
    { region, season: seasons[n % 4] as Season, day: n % 3 === 0, still: n % 5 === 0 },
  ]),
  [{ stage: 'facade', queue: 1, plan: { phases: 3, style: 'panel', floors: 6 } }, { season: 'winter' }],
  [
    { stage: 'found', queue: 4, plan: { phases: 5, style: 'glass', floors: 16 } },
    { season: 'autumn', day: true },
  ],
];

type SitePainter = (scene: TestSite, layout: SiteLayout) => void;

function paintOnce(paint: SitePainter, house: SiteWish, weather: SiteWeather): RecordingContext {
  const { scene, layout } = testSite(house, weather);
  const ctx = scene.siteCtx;
  const leftovers = ctx.watch();
  paint(scene, layout);
  castShadows(scene, () => paint(scene, layout));
  expect(scene.siteCtx === ctx && !scene.shadowPass, 'another canvas is left in place').toBe(true);
  expect(leftovers(), 'left changed').toEqual([]);
  return ctx;
}

/**
 * What must hold for every painter of the site, at every stage, in every light, season and region: colours and numbers
 * are sound, the canvas is left as it was, a shadow pass works, and the same moment always gives the same picture.
 * Answers with what was painted on each occasion; a list of your own replaces the usual ones.
 */
export function checkPainter(paint: SitePainter, on = occasions): RecordingContext[] {
  const painted = on.map(([house, weather]) => {
    try {
      const [ctx, again] = [paintOnce(paint, house, weather), paintOnce(paint, house, weather)];
      expect(JSON.stringify(again.marks) === JSON.stringify(ctx.marks), 'two visits, one picture').toBe(true);
      return ctx;
    } catch (error) {
      const place = JSON.stringify({ house, weather });
      throw new Error(`${error instanceof Error ? error.message : error} (${place})`, { cause: error });
    }
  });
  if (painted.every(({ marks }) => marks.length === 0)) throw new Error('nothing is ever painted');
  return painted;
}
