import { expect, test, vi } from 'vitest';
import { newCamera } from '../../../../src/render/city/view/camera.ts';
import { newInput, onMapPointerDown, onMapPointerMove } from '../../../../src/render/city/view/input.ts';
import { cityOf } from '../layout/cities.ts';

test('the map keeps up with a hand for as long as it drags', () => {
  vi.useFakeTimers();
  const scene = cityOf('kamen');
  const box = { left: 0, top: 0, width: 760, height: 580 };
  Object.assign(scene.mainCtx.canvas, { getBoundingClientRect: () => box, classList: new Set() });
  const input = newInput(newCamera(scene));
  const hand = { pointerId: 1, pointerType: 'mouse', button: 0, buttons: 1, clientX: 300, clientY: 300 };
  onMapPointerDown(input, hand as PointerEvent);
  for (let i = 0; i < 20; i++) {
    vi.advanceTimersByTime(400);
    expect(performance.now()).toBeLessThan(input.boostUntil);
    onMapPointerMove(input, { ...hand, clientX: 300 + i } as PointerEvent);
  }
  vi.useRealTimers();
});
