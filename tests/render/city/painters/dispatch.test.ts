/*
 * Paints each city completely, blocks first and queued items after them, and checks that the
 * drawing context ends as it began. Season and theme are picked by index, so the cities share out
 * the combinations among them.
 */
import { expect, test } from 'vitest';
import { cityTheme } from '../../../../src/render/city/kit/palette.ts';
import type { CityMapScene } from '../../../../src/render/city/kit/scene.ts';
import { paintBlock } from '../../../../src/render/city/painters/dispatch.ts';
import type { Season } from '../../../../src/sim/records/project.ts';
import type { RecordingContext } from '../../recording-context.ts';
import { cities } from '../layout/cities.ts';

const seasons: Season[] = ['spring', 'summer', 'autumn', 'winter'];

test.each(cities.map(([id, scene], i) => [id, scene, i] as const))('%s can be painted whole', (_, city, i) => {
  const scene = city as CityMapScene & { ctx: RecordingContext };
  scene.season = seasons[i % 4] as Season;
  cityTheme(scene, () => (i % 3 === 0 ? '#f3f3f6' : '#141518'));
  const leftovers = scene.ctx.watch();
  // The draw list is run after the blocks so that whatever they queued is painted as well, under
  // the same watch.
  for (const { c, r } of scene.blockList) paintBlock(scene, c, r);
  for (const item of scene.drawList) item.f();
  expect(leftovers()).toEqual([]);
});
