/*
 * Runs the light painters of a whole city under a dark or a light background and looks at what
 * they record. lit runs the street steps, then ground and landmark, then the queued items, and
 * checks that the canvas state is restored.
 */
import { expect, test } from 'vitest';
import { cityTheme } from '../../../../src/render/city/kit/palette.ts';
import { newBounds } from '../../../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../../../src/render/city/kit/scene.ts';
import { lightGround, lightLandmark } from '../../../../src/render/city/painters/lights.ts';
import { lightStreets } from '../../../../src/render/city/painters/streets.ts';
import type { RecordingContext } from '../../recording-context.ts';
import { cityOf } from '../layout/cities.ts';

function lit(background: string) {
  const scene = cityOf('novo') as CityMapScene & { ctx: RecordingContext };
  cityTheme(scene, () => background);
  const leftovers = scene.ctx.watch();
  for (const light of lightStreets(scene)) light();
  lightGround(scene);
  lightLandmark(scene);
  // Bounds are not reset between items, so if they still equal new ones at the end, no item has
  // reported any extent.
  scene.bounds = newBounds();
  for (const { f } of scene.drawList) f();
  expect(leftovers()).toEqual([]);
  return scene;
}

test('nothing that moves can hide behind light', () => {
  const { ctx, bounds } = lit('#141518');
  expect(ctx.marks.length).toBeGreaterThan(50);
  expect(bounds).toEqual(newBounds());
});

test('by day no light is on', () => {
  expect(lit('#f3f3f6').ctx.marks).toEqual([]);
});
