/*
 * Checks how long a drag keeps the map in its faster pace and when a pointer is let go, using
 * plain objects as pointer events and a canvas that has just the box and class list needed here.
 * Time is faked, so performance.now moves only when a test advances it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { newCamera } from '../../../../src/render/city/view/camera.ts';
import { type MapInput, newInput, onMapPointerDown, onMapPointerMove } from '../../../../src/render/city/view/input.ts';
import { cityOf } from '../layout/cities.ts';

const mouse = { pointerId: 1, pointerType: 'mouse', button: 0, buttons: 1, clientX: 300, clientY: 300 } as PointerEvent;

let input: MapInput;
beforeEach(() => {
  vi.useFakeTimers();
  const scene = cityOf('kamen');
  const classList = { add: () => {}, remove: () => {} };
  const box = { left: 0, top: 0, width: 760, height: 580 };
  Object.assign(scene.mainCtx.canvas, { getBoundingClientRect: () => box, classList });
  input = newInput(newCamera(scene));
});
afterEach(() => {
  vi.useRealTimers();
});

test('the map keeps up with a hand for as long as it drags', () => {
  onMapPointerDown(input, mouse);
  for (let i = 0; i < 20; i++) {
    // Eight seconds pass in all. The check comes before the next move, so what the last event
    // granted must outlast 400 milliseconds.
    vi.advanceTimersByTime(400);
    expect(performance.now()).toBeLessThan(input.boostUntil);
    onMapPointerMove(input, { ...mouse, clientX: 300 + i });
  }
});

test('a mouse whose release nobody reported lets go of the map with its next move', () => {
  onMapPointerDown(input, mouse);
  onMapPointerMove(input, { ...mouse, clientX: 310 });
  expect(input.camera.pointers.size).toBe(1);
  // No button is held any more, although no release was reported.
  onMapPointerMove(input, { ...mouse, clientX: 320, buttons: 0 });
  expect(input.camera.pointers.size).toBe(0);
});
