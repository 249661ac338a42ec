import { type BlockPainter, blockAt } from '../../../src/render/city/kit/blocks.ts';
import { inDepthOrder } from '../../../src/render/city/kit/draw-list.ts';
import { cityTheme } from '../../../src/render/city/kit/palette.ts';
import { newBounds } from '../../../src/render/city/kit/projection.ts';
import { type CityMapScene, newScene } from '../../../src/render/city/kit/scene.ts';
import { regions } from '../../../src/render/common/city-styles.ts';
import type { Season } from '../../../src/sim/records/project.ts';
import type { Region } from '../../../src/world/tables/cities.ts';
import { type RecordingContext, recordingContext } from '../recording-context.ts';

export interface Weather {
  region?: Region;
  city?: string;
  season?: Season;
  day?: boolean;
  /** Canvas pixels for one pixel of the map. */
  zoom?: number;
  still?: boolean;
}

export type TestScene = CityMapScene & { ctx: RecordingContext };

/** A scene on a recording canvas: a summer night in the north, seen from afar, unless told otherwise. */
export function testScene({ region = 'ru', city = '', season = 'summer', day, zoom = 1, still }: Weather = {}) {
  const scene = newScene(recordingContext(), { map: [], devs: [], style: region, city, season }) as TestScene;
  cityTheme(scene, (name) => (name === '--bg' && !day ? '#141518' : '#f3f3f6'));
  scene.zoomDetail = zoom > 1.3;
  scene.zoomFineDetail = zoom > 2.2;
  scene.reducedMotion = still ?? false;
  return scene;
}

/** Runs a painter as the view does: the ground at once, then whatever stands on it, from back to front. */
export function paint(scene: TestScene, painter: BlockPainter, c = 1, r = 1) {
  painter(scene, blockAt(scene, c, r));
  for (const item of inDepthOrder(scene.drawList)) item.f();
}

const seasons: Season[] = ['spring', 'summer', 'autumn', 'winter'];

/** Every region once, and one region in every light, season and size. */
const weathers: Weather[] = [
  ...regions.map((region, i) => ({ region, season: seasons[i % 4] as Season, day: i % 3 === 0, zoom: 1 + (i % 3) })),
  ...seasons.flatMap((season) =>
    [true, false].flatMap((day) => [1, 1.6, 3].map((zoom) => ({ season, day, zoom, still: zoom === 1.6 }))),
  ),
];

/** Pixels by which a mark may reach over the reported box: the corners of thick outlines, the foot of a letter. */
const tolerance = 1.5;

function checkRun(name: string, scene: TestScene, run: () => void) {
  const { ctx } = scene;
  const leftovers = ctx.watch();
  run();
  const left = leftovers();
  if (left.length > 0) throw new Error(`${name} leaves changed: ${left.join(', ')}`);
}

function checkItems(scene: TestScene) {
  for (const item of inDepthOrder(scene.drawList)) {
    if (!Number.isFinite(item.d)) throw new Error(`depth ${item.d}`);
    const name = `item at depth ${item.d.toFixed(2)}`;
    const first = scene.ctx.marks.length;
    scene.bounds = newBounds();
    checkRun(name, scene, item.f);
    const [x0, y0, x1, y1] = scene.bounds;
    scene.bounds = null;
    for (const { kind, color, box } of scene.ctx.marks.slice(first)) {
      if (!box) continue;
      const over = Math.max(x0 - box[0], y0 - box[1], box[2] - x1, box[3] - y1);
      if (over > tolerance) {
        throw new Error(`${name}: a ${kind} in ${color} lies ${over.toFixed(1)} px outside the reported bounds`);
      }
    }
  }
}

/**
 * What must hold for every painter of a block, in every region, season, light and size: colours and numbers are sound,
 * the canvas is left as it was, every item reports what it covers, and the same block always gives the same picture.
 */
export function checkPainter(painter: BlockPainter) {
  for (const weather of weathers) {
    // One of them with a negative seed.
    const [c, r] = weather.region ? [7, 2] : [-20, -12];
    const pictures = [0, 1].map(() => {
      const scene = testScene(weather);
      try {
        checkRun('the ground', scene, () => painter(scene, blockAt(scene, c, r)));
        checkItems(scene);
      } catch (error) {
        throw new Error(`${error instanceof Error ? error.message : error} (${JSON.stringify(weather)})`, {
          cause: error,
        });
      }
      return JSON.stringify(scene.ctx.marks);
    });
    if (pictures[0] === '[]') throw new Error(`nothing is painted (${JSON.stringify(weather)})`);
    if (pictures[0] !== pictures[1]) throw new Error(`two visits, two pictures (${JSON.stringify(weather)})`);
  }
}
