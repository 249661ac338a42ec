/*
 * Checks how the camera of the map finds its place, glides, and obeys zooms, drags and new
 * requests, with frames computed by hand and no browser. What the player does goes through
 * zoomMapAt, zoomFromButton and panBy into the wish of the player; moveCamera then brings the view
 * of the scene towards it, frame by frame. A first frame has to run before any zoom counts, which
 * is why the tests begin with run. Places are compared through under and toScreen, which lead from
 * screen to map and back.
 */
import { beforeEach, expect, test } from 'vitest';
import { isoPoint } from '../../../../src/render/city/kit/projection.ts';
import type { MapRequest } from '../../../../src/render/city/kit/scene.ts';
import {
  isMapMoved,
  type MapCamera,
  moveCamera,
  newCamera,
  panBy,
  resetUserView,
  syncUserView,
  toScreen,
  zoomFromButton,
  zoomMapAt,
} from '../../../../src/render/city/view/camera.ts';
import { plainPlot } from '../../../sim/sample-house.ts';
import { cityOf } from '../layout/cities.ts';

let camera: MapCamera;
let now: number;
beforeEach(() => {
  camera = newCamera(cityOf('novo'));
  now = 0;
});

/** Lets the camera move for so many frames. */
function run(request: MapRequest = {}, frames = 1) {
  // The clock advances only between the frames of one call. Repeated calls for a single frame pass
  // the same time, and the glide lives on the 33 milliseconds given as the last argument.
  let step = moveCamera(camera, request, now, 33);
  for (let i = 1; i < frames; i++) {
    now += 33;
    step = moveCamera(camera, request, now, 33);
  }
  return step;
}
const view = () => camera.scene.cameraView;
/** The pixel of the map under a place in the picture. */
const under = (px: number, py: number) => ({
  x: view().x + (px - 380) / view().s,
  y: view().y + (py - 290) / view().s,
});

const plot = { ...plainPlot(), id: 5, x: 1, y: 1 };
const plotCentre = isoPoint({ bounds: null }, 3.18, 3.18);

// Without a plot the zoom is multiplied by 0.8 in this city, so zoom 1 gives 0.8; with a plot it
// is the scale itself. The lift is taken off y: 466.8 without one, 436.8 with the usual 30.
test.each<[string, MapRequest, { s: number; x: number; y: number }]>([
  ['nothing asked for', {}, { s: 0.72, x: 416.32, y: 436.8 }],
  ['a zoom', { zoom: 1, zoomLift: 0 }, { s: 0.8, x: 416.32, y: 466.8 }],
  ['a plot', { focus: plot }, { s: 1.7, x: plotCentre.x, y: plotCentre.y - 50 }],
  ['a plot, closer', { focus: plot, zoom: 1.9, zoomLift: 70 }, { s: 1.9, x: plotCentre.x, y: plotCentre.y - 70 }],
])('the first frame stands where the screen wants it: %s', (_, request, { s, x, y }) => {
  run(request);
  expect(view().s).toBeCloseTo(s);
  expect(view().x).toBeCloseTo(x);
  expect(view().y).toBeCloseTo(y);
});

test('the buttons zoom in steps between the least and the most', () => {
  zoomMapAt(camera, 1.6);
  expect(camera.userView.s, 'before the first frame').toBe(1);
  run();
  // The fourth step would reach 6.5536 and is held at 4.5. One step back gives 4.5 / 1.6 = 2.8125,
  // and the last factor ends at the least, 0.45.
  const scales = [1.6, 1.6, 1.6, 1.6, 1.6, 1 / 1.6, 0.01].map((factor) => {
    zoomMapAt(camera, factor);
    return camera.userView.s;
  });
  [1.6, 2.56, 4.096, 4.5, 4.5, 2.8125, 0.45].forEach((scale, i) => {
    expect(scales[i]).toBeCloseTo(scale);
  });
});

test('the buttons keep the plot of the screen where it is, until the player has moved the map', () => {
  const request = { focus: plot, zoom: 1.5, zoomLift: 55 };
  const place = () => toScreen(camera.scene, plotCentre);
  run(request);
  const before = place();
  for (const factor of [1.6, 1.6, 1.6, 1 / 1.6]) {
    zoomFromButton(camera, factor, request);
    // 200 frames are 6.6 seconds, enough for the glide to end before the place is compared.
    run(request, 200);
    expect(place()).toEqual({ x: expect.closeTo(before.x, 0), y: expect.closeTo(before.y, 0) });
  }
  panBy(camera, 100, 0);
  run(request, 200);
  const middle = under(380, 290);
  zoomFromButton(camera, 1.6, request);
  run(request, 200);
  expect(toScreen(camera.scene, middle)).toEqual({ x: expect.closeTo(380, 0), y: expect.closeTo(290, 0) });
});

test.each<[string, MapRequest]>([
  ['the city', { zoom: 0.92 }],
  ...[0, 1, 2, 3].flatMap((x) =>
    [0, 1, 2].map((y): [string, MapRequest] => [
      `the plot at ${x}, ${y}`,
      { focus: { ...plot, x, y }, zoom: 1.9, zoomLift: 70 },
    ]),
  ),
])('to see %s from farther away is no move of the map', (_, request) => {
  // Steps out and in need not cancel, because the second step out can meet the lower limit. With a
  // limit of 0.45 the zoom runs 0.625, 0.45, 0.72, 1.152, 1.8432, and counts as a move once it is
  // above 1.
  const moved = [1 / 1.6, 1 / 1.6, 1.6, 1.6, 1.6].map((factor) => {
    run(request);
    zoomFromButton(camera, factor, request);
    run(request, 200);
    return isMapMoved(camera, request);
  });
  expect(moved).toEqual([false, false, false, true, true]);
  resetUserView(camera);
  zoomFromButton(camera, 1 / 1.6, request);
  panBy(camera, 0, 9);
  expect(isMapMoved(camera, request)).toBe(true);
});

test('what lies under the pointer stays there during the whole glide', () => {
  run();
  const point = under(200, 350);
  zoomMapAt(camera, 1.8, 200, 350);
  for (let i = 0; i < 60; i++) {
    run();
    const { x, y } = toScreen(camera.scene, point);
    expect(Math.hypot(x - 200, y - 350)).toBeLessThan(0.5);
  }
  expect(view().s).toBeCloseTo(0.72 * 1.8);
});

test('of a glide 0.3 percent are left after a second, and then nothing', () => {
  run();
  const request = { zoom: 1.8 };
  // The way from 0.72 to 1.8 * 0.8 = 1.44 is 0.72 long, so about 0.002 of it is left after this
  // one frame of a second.
  moveCamera(camera, request, 0, 1000);
  expect(1.44 - view().s).toBeCloseTo(0.003 * 0.72);
  expect(run(request, 3)).toMatchObject({ isSettled: true, isMoving: false });
  expect(view().s).toBe(1.8 * 0.8);
});

test('a drag stops at the edge of the city, and comes back at once', () => {
  run();
  camera.pointers.set(1, { x: 0, y: 0 });
  panBy(camera, 9999, 0);
  run();
  const edge = view().x;
  expect(edge).toBeCloseTo(isoPoint({ bounds: null }, camera.scene.cityBounds.minX, camera.scene.cityBounds.maxY).x);
  // 72 pixels of the screen are 100 of the map at scale 0.72. Had the surplus of the long drag
  // been kept, this short way back would not show.
  panBy(camera, -72, 0);
  run();
  expect(view().x).toBeCloseTo(edge + 100);
});

test('two fingers that move between two frames carry the map all of their way', () => {
  run();
  camera.pointers.set(1, { x: 100, y: 100 }).set(2, { x: 300, y: 100 });
  // This point starts at 200. Zooming by 1.1 about 210 puts it at 199, the first pan at 209,
  // zooming back about 220 at 210, and the second pan at 220.
  const point = under(200, 100);
  // Each finger reports its own half of the way, and the distance changes in between.
  zoomMapAt(camera, 1.1, 210, 100);
  panBy(camera, 10, 0);
  zoomMapAt(camera, 1 / 1.1, 220, 100);
  panBy(camera, 10, 0);
  run();
  expect(toScreen(camera.scene, point).x).toBeCloseTo(220, 0);
  expect(view().s).toBeCloseTo(0.72);
});

test('a press during a glide holds the picture that is on the screen', () => {
  run();
  zoomMapAt(camera, 3);
  run({}, 4);
  const { s, x, y } = view();
  // Takes the view reached so far as the wish of the player; otherwise the frames below would go
  // on towards three times the scale.
  syncUserView(camera);
  camera.pointers.set(1, { x: 0, y: 0 });
  run({}, 5);
  expect(view()).toMatchObject({ s: expect.closeTo(s), x: expect.closeTo(x), y: expect.closeTo(y) });
});

test('a new request and a reset throw the zoom of the player away', () => {
  run();
  zoomMapAt(camera, 2);
  expect(isMapMoved(camera, {})).toBe(true);
  run({ zoom: 1 });
  expect(isMapMoved(camera, { zoom: 1 })).toBe(false);
  zoomMapAt(camera, 2);
  run({ zoom: 1 }, 3);
  resetUserView(camera);
  run({ zoom: 1 }, 200);
  expect(view().s).toBe(0.8);
});

test('with reduced motion every change is a jump', () => {
  camera.scene.reducedMotion = true;
  run();
  zoomMapAt(camera, 2);
  expect(run()).toMatchObject({ isSettled: true });
  expect(view().s).toBeCloseTo(1.44);
});
