/*
 * Draws the streets and lamps of whole cities and checks colours, lane marks and lamp positions.
 * streetsOf sets season and theme, runs the drawing steps in order and returns the marks with the
 * scene, whose palette gives the colours to look for. Lamps are pushed as items, so their tests
 * run or measure them one at a time.
 */
import { expect, test, vi } from 'vitest';
import { cityTheme, waterColor } from '../../../../src/render/city/kit/palette.ts';
import type { CityMapScene } from '../../../../src/render/city/kit/scene.ts';
import { paintBlock } from '../../../../src/render/city/painters/dispatch.ts';
import { drawStreets, pushStreetLamps } from '../../../../src/render/city/painters/streets.ts';
import { paintMeasured } from '../../../../src/render/city/view/measure.ts';
import type { Season } from '../../../../src/sim/records/project.ts';
import type { CityId } from '../../../../src/world/tables/cities.ts';
import type { RecordingContext } from '../../recording-context.ts';
import { cityOf } from '../layout/cities.ts';

function streetsOf(city: CityId, season: Season = 'summer') {
  const scene = cityOf(city) as CityMapScene & { ctx: RecordingContext };
  // The season is set before the theme and the drawing, so that both can take it into account.
  scene.season = season;
  cityTheme(scene, () => '#141518');
  const { ctx } = scene;
  const leftovers = ctx.watch();
  for (const step of drawStreets(scene)) step();
  expect(leftovers()).toEqual([]);
  // The first mark is skipped, so a colour that occurs only there does not count as painted.
  const isPainted = (color: string) => ctx.marks.slice(1).some((mark) => mark.color === color);
  return { scene, isPainted, marks: ctx.marks };
}

test('only a round city has a road around it', () => {
  const [novo, sever] = [streetsOf('novo'), streetsOf('sever')];
  const asphalt = ({ marks, scene }: typeof novo) =>
    marks.filter(({ kind, color }) => kind === 'fill' && color === scene.palette.asphalt).length;
  expect(asphalt(sever)).toBe(1);
  expect(asphalt(novo)).toBeGreaterThan(10);
});

test('streets are planted or watered where that is the custom; ditches vanish under snow', () => {
  const planted = streetsOf('yasn');
  expect(planted.isPainted(planted.scene.palette.grass2)).toBe(true);
  const watered = streetsOf('gulz');
  expect(watered.isPainted(waterColor(watered.scene))).toBe(true);
  const frozen = streetsOf('gulz', 'winter');
  expect(frozen.isPainted(waterColor(frozen.scene))).toBe(false);
  // The ditch is still drawn in winter, but in the colour of the pavement.
  expect(frozen.isPainted(frozen.scene.palette.walk)).toBe(true);
  // Nothing but paving and lanes.
  expect(new Set(streetsOf('sever').marks.map(({ color }) => color)).size).toBe(2);
});

test('lanes are marked between the crossings, never across them', () => {
  const scene = cityOf('sever') as CityMapScene & { ctx: RecordingContext };
  const starts = vi.spyOn(scene.ctx, 'moveTo');
  const ends = vi.spyOn(scene.ctx, 'lineTo');
  // Each fill throws away the path points gathered so far, as they belonged to a filled shape.
  // What remains at the end are the lines drawn after the last fill, the lane marks.
  vi.spyOn(scene.ctx, 'fill').mockImplementation(() => {
    starts.mockClear();
    ends.mockClear();
  });
  for (const step of drawStreets(scene)) step();
  expect(starts.mock.calls.length).toBeGreaterThan(100);
  // Starts and ends are paired by index, which needs exactly one lineTo for each moveTo. Each mark
  // must span 48 across, to either side.
  for (const [i, [x]] of starts.mock.calls.entries())
    expect(Math.abs((ends.mock.calls[i]?.[0] ?? 0) - x)).toBeCloseTo(48);
});

test.each(['novo', 'gulz', 'prim'] as const)('no lamp in %s stands inside a tree', (id) => {
  const scene = cityOf(id) as CityMapScene;
  cityTheme(scene, () => '#f3f3f6');
  // Blocks go first, because their items carry the crowns that the lamps are compared with.
  for (const { c, r } of scene.blockList) paintBlock(scene, c, r);
  const crowns = scene.drawList.flatMap(({ crown }) => (crown ? [crown] : []));
  expect(crowns.length).toBeGreaterThan(300);
  const first = scene.drawList.length;
  pushStreetLamps(scene);
  const lamps = scene.drawList.slice(first);
  const hidden = lamps.filter((lamp) => {
    const [left, top, right, foot] = paintMeasured(scene, lamp.f);
    // The pole stands 1.5 to the right of the middle of the lamp's box.
    const pole = (left + right) / 2 + 1.5;
    // A lamp counts as hidden when its pole is more than 2 inside both sides of a crown and they
    // share more than 8 in height. A crown from 0 to 40 and a lamp from 30 to 60 share 10, which
    // is too much.
    return crowns.some(
      ([x0, y0, x1, y1]) => pole > x0 + 2 && pole < x1 - 2 && Math.min(y1, foot) - Math.max(y0, top) > 8,
    );
  });
  expect(hidden).toEqual([]);
});

test('lamps light the ground, but only by night', () => {
  const lights = (background: string) => {
    const scene = cityOf('sever') as CityMapScene & { ctx: RecordingContext };
    cityTheme(scene, () => background);
    pushStreetLamps(scene);
    for (const item of scene.drawList) item.f();
    return {
      lamps: scene.drawList.length,
      pools: scene.ctx.marks.filter(({ color }) => color === 'gradient').length,
    };
  };
  const night = lights('#141518');
  expect(night.lamps).toBeGreaterThan(50);
  // One gradient for each lamp is its pool of light on the ground.
  expect(night.pools).toBe(night.lamps);
  expect(lights('#f3f3f6').pools).toBe(0);
});
