/*
 * Tests how the view of the site is zoomed, moved and fitted, first through the camera functions
 * and then through the pointer and wheel handlers. The player's changes gather in scene.userView
 * as s, dx and dy, and aimCamera has to run again before projected points are read. The input
 * tests send bare objects in place of browser events and read the same live view afterwards. Order
 * matters in them, because the handlers remember which pointers are down and what the wheel did
 * before.
 */
import { expect, test } from 'vitest';
import { sitePoint } from '../../../../src/render/site/kit/projection.ts';
import { secondCraneTip } from '../../../../src/render/site/machines/second-crane.ts';
import {
  aimCamera,
  fitHouses,
  isSiteMoved,
  panSite,
  resetSiteView,
  zoomSiteAt,
} from '../../../../src/render/site/view/camera.ts';
import {
  newSiteInput,
  onSitePointerDown,
  onSitePointerMove,
  onSitePointerUp,
  onSiteWheel,
} from '../../../../src/render/site/view/input.ts';
import { testSite } from '../painting.ts';

test('zoom and pan stay within their limits', () => {
  const { scene } = testSite();
  const { userView } = scene;
  // The factor multiplies the present zoom and the result is clamped: 10 gives 5, then 5 × 0.01 =
  // 0.05 gives 0.6. At that lower limit the site does not count as moved.
  zoomSiteAt(scene, 10);
  expect(userView.s).toBe(5);
  zoomSiteAt(scene, 0.01);
  expect([userView.s, isSiteMoved(scene)]).toEqual([0.6, false]);
  resetSiteView(scene);
  panSite(scene, 1000, -1000);
  // The shift stops at half the canvas of 760 by 520, in either direction.
  expect(userView).toEqual({ s: 1, dx: 380, dy: -260 });
  expect(isSiteMoved(scene)).toBe(true);
});

test('what lies under the pointer stays there while the player zooms', () => {
  const { scene, layout } = testSite();
  aimCamera(scene, layout);
  const before = sitePoint(scene, 3, 5, 8);
  zoomSiteAt(scene, 1.7, before);
  // The camera is aimed again after the zoom, so that the second reading is taken with the new
  // view.
  aimCamera(scene, layout);
  const after = sitePoint(scene, 3, 5, 8);
  expect([after.x, after.y]).toEqual([expect.closeTo(before.x), expect.closeTo(before.y)]);
});

test('the picture fits the house, and goes back as the frame grows', () => {
  const heights = [0.1, 0.25, 0.6, 0.99].map((share) => {
    const { scene, layout } = testSite({ stage: 'frame', share, plan: { floors: 16 } });
    const { s, ox, oy } = fitHouses(scene, layout);
    const { K, totalX } = layout;
    // fitHouses only returns its frame, so it is written into the scene before points can be
    // projected with it.
    Object.assign(scene, { viewScale: s, viewOrigin: [ox, oy] });
    // The walls themselves lie on the canvas, with room for their surroundings.
    for (const [i, j] of [[0, K.Ly] as const, [totalX, 0] as const, [totalX, K.Ly] as const]) {
      const { x, y } = sitePoint(scene, i, j);
      expect(x > 0 && x < 760 && y > 0 && y < 520).toBe(true);
    }
    return s;
  });
  // The list holds the scales, one for each stage of growth. Being sorted downward and having four
  // different values, they shrink strictly as the frame rises.
  expect(heights).toEqual(heights.toSorted((a, b) => b - a));
  expect(new Set(heights).size).toBe(4);
});

test('the head of a second crane is in the picture at every height', () => {
  for (const share of [0.05, 0.4, 0.8]) {
    const { scene, layout } = testSite({ stage: 'frame', share, plan: { floors: 20 } });
    aimCamera(scene, layout);
    const tip = secondCraneTip(layout.K);
    // If there were no second crane, the value would not be a number and the expectation would
    // fail too. The tip needs 20 pixels of room at the top.
    expect(tip && sitePoint(scene, ...tip).y).toBeGreaterThan(20);
  }
});

type Hand = Partial<PointerEvent & WheelEvent>;

function holdSite() {
  const { scene } = testSite();
  // The canvas is set off by (100, 50), and at() adds the same, so tests speak in canvas pixels
  // while the handlers must subtract the offset.
  Object.assign(scene.mainCtx.canvas, { getBoundingClientRect: () => ({ left: 100, top: 50 }) });
  const input = newSiteInput(scene);
  const send =
    <E extends Event>(handler: (input: ReturnType<typeof newSiteInput>, event: E) => void) =>
    (hand: Hand) =>
      handler(input, { preventDefault() {}, button: 0, ...hand } as unknown as E);
  // Each event defaults to the main button; whatever the hand brings along overrides that.
  const at = (pointerId: number, x: number, y: number): Hand => ({ pointerId, clientX: 100 + x, clientY: 50 + y });
  return {
    at,
    view: scene.userView,
    down: send(onSitePointerDown),
    move: send(onSitePointerMove),
    up: send(onSitePointerUp),
    wheel: send(onSiteWheel),
  };
}

test('two fingers zoom by as much as they part, and the one that stays moves the picture on', () => {
  const { at, view, down, move, up } = holdSite();
  // Both fingers start on one spot, where a plain ratio of distances would divide by zero. The
  // zoom must still come out finite.
  down(at(1, 380, 260));
  down(at(2, 380, 260));
  move(at(2, 382, 260));
  expect(view.s, 'from one spot').toBe(2);
  up(at(2, 382, 260));
  // Noted after the zoom, which may have shifted the picture itself. The remaining finger then
  // goes from 380 to 390 and must add exactly 10.
  const { dx } = view;
  move(at(1, 390, 260));
  expect(view).toMatchObject({ s: 2, dx: dx + 10 });
  up(at(1, 390, 260));
  move(at(1, 500, 260));
  expect(view.dx).toBe(dx + 10);
});

test('with a third finger nothing moves, and the two that stay zoom from where they are', () => {
  const { at, view, down, move, up } = holdSite();
  down(at(1, 300, 260));
  down(at(2, 310, 260));
  down(at(3, 700, 260));
  move(at(2, 330, 260));
  // Fingers at 330 and 700 remain, 370 apart, and that is the new starting distance. The next move
  // changes nothing; then 515 brings them to 185, half as far, and the zoom stops at its limit of
  // 0.6.
  up(at(1, 300, 260));
  move(at(3, 700, 260));
  expect(view).toEqual({ s: 1, dx: 0, dy: 0 });
  move(at(3, 515, 260));
  expect(view.s).toBe(0.6);
});

test('the right button has a menu, and moves nothing', () => {
  const { at, view, down, move } = holdSite();
  down({ ...at(1, 100, 100), pointerType: 'mouse', button: 2 });
  move(at(1, 200, 100));
  expect(view.dx).toBe(0);
});

test('a mouse whose release nobody reported lets go of the site with its next move', () => {
  const { at, view, down, move } = holdSite();
  const mouse: Hand = { pointerType: 'mouse', buttons: 1 };
  down({ ...at(1, 100, 100), ...mouse });
  move({ ...at(1, 120, 100), ...mouse });
  // No button is held in this move, so it ends the drag and its 80 pixels are not added. The last
  // move has the button down again, but without a new press it does nothing.
  move({ ...at(1, 200, 100), ...mouse, buttons: 0 });
  move({ ...at(1, 300, 100), ...mouse });
  expect(view.dx).toBe(20);
});

/**
 * Less the canvas offset this is (380, 260), the middle of the canvas, so a zoom about the pointer
 * leaves dx and dy at 0.
 */
const overMiddle: Hand = { clientX: 480, clientY: 310, deltaX: 0, deltaMode: 0 };

test('a touchpad that is scrolling goes on with it, however fast it gets', () => {
  globalThis.devicePixelRatio ??= 1;
  const { view, wheel } = holdSite();
  // A delta of 120 follows a slow 30 and is still taken as scrolling, so the three add up to 170.
  // Coming first, a large upright step would zoom instead.
  for (const deltaY of [30, 120, 20]) wheel({ ...overMiddle, deltaY });
  expect(view).toEqual({ s: 1, dx: 0, dy: -170 });
});

test.each<[string, Hand, { s: number; dx: number; dy: number }]>([
  ['a step of the wheel', { deltaY: 100 }, { s: Math.exp(-0.24), dx: 0, dy: 0 }],
  ['three lines of an old mouse', { deltaY: -3, deltaMode: 1 }, { s: Math.exp(0.192), dx: 0, dy: 0 }],
  ['a slow finger on the touchpad', { deltaY: 30 }, { s: 1, dx: 0, dy: -30 }],
  ['a slanted one, however fast', { deltaX: 5, deltaY: 120 }, { s: 1, dx: -5, dy: -120 }],
  ['a pinch on the touchpad', { deltaY: -10, ctrlKey: true }, { s: Math.exp(0.12), dx: 0, dy: 0 }],
])('%s', (_, turn, expected) => {
  globalThis.devicePixelRatio ??= 1;
  const { view, wheel } = holdSite();
  wheel({ ...overMiddle, ...turn });
  for (const key of ['s', 'dx', 'dy'] as const) expect(view[key]).toBeCloseTo(expected[key]);
});
