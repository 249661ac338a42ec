import type { Point } from '../../common/canvas.ts';
import { scrollPause, wheelMove } from '../../common/mouse-wheel.ts';
import type { SiteScene } from '../kit/scene.ts';
import { panSite, zoomSiteAt } from './camera.ts';

/** What the player's hands are doing on the site. */
interface SiteInput {
  readonly scene: SiteScene;
  /** Fingers and the mouse button that are down, and where they were last. */
  readonly pointers: Map<number, Point>;
  /** While exactly two fingers are down: how far apart they were at first, and the zoom at that moment. */
  pinch: { distance: number; s: number } | null;
  /** When a touchpad last scrolled the picture, in milliseconds of the page. */
  scrolledAt: number;
}

export const newSiteInput = (scene: SiteScene): SiteInput => ({
  scene,
  pointers: new Map(),
  pinch: null,
  scrolledAt: Number.NEGATIVE_INFINITY,
});

function canvasPoint({ mainCtx }: SiteScene, { clientX, clientY }: MouseEvent): Point {
  const { left, top } = mainCtx.canvas.getBoundingClientRect();
  return { x: clientX - left, y: clientY - top };
}

// Two fingers on one spot would zoom without end.
const distanceOf = (a: Point, b: Point) => Math.max(1, Math.hypot(a.x - b.x, a.y - b.y));

/** After every finger that comes or goes: the two that are left may be others than before. */
function measurePinch(input: SiteInput) {
  const [a, b, more] = [...input.pointers.values()];
  input.pinch = a && b && !more ? { distance: distanceOf(a, b), s: input.scene.userView.s } : null;
}

export function onSitePointerDown(input: SiteInput, event: PointerEvent) {
  // The menu of the right button may swallow its release, and the press would last for ever.
  if (event.pointerType === 'mouse' && event.button !== 0) return;
  const { scene, pointers } = input;
  pointers.set(event.pointerId, canvasPoint(scene, event));
  measurePinch(input);
  try {
    scene.mainCtx.canvas.setPointerCapture(event.pointerId);
  } catch {
    // Without capture a drag ends at the edge of the canvas.
  }
}

export function onSitePointerMove(input: SiteInput, event: PointerEvent) {
  const { scene, pointers, pinch } = input;
  const last = pointers.get(event.pointerId);
  if (!last) return;
  // A menu or another window may have swallowed the release.
  if (event.pointerType === 'mouse' && (event.buttons & 1) === 0) return onSitePointerUp(input, event);
  const point = canvasPoint(scene, event);
  pointers.set(event.pointerId, point);

  const [a, b] = [...pointers.values()];
  if (!b) panSite(scene, point.x - last.x, point.y - last.y);
  else if (a && pinch) {
    const zoom = (pinch.s * distanceOf(a, b)) / pinch.distance;
    zoomSiteAt(scene, zoom / scene.userView.s, { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });
  }
}

/** A finger that stays on the glass after a pinch moves the picture from where it is. */
export function onSitePointerUp(input: SiteInput, event: PointerEvent) {
  input.pointers.delete(event.pointerId);
  measurePinch(input);
}

export function onSiteWheel(input: SiteInput, event: WheelEvent) {
  const { scene, scrolledAt } = input;
  event.preventDefault();
  const now = performance.now();
  const move = wheelMove(event, now - scrolledAt < scrollPause);
  if ('zoom' in move) return zoomSiteAt(scene, move.zoom, canvasPoint(scene, event));
  input.scrolledAt = now;
  panSite(scene, -move.dx, -move.dy);
}

/** Follows the player's hands for as long as the canvas lives. */
export function listenOnSite(input: SiteInput) {
  const { scene } = input;
  const { canvas } = scene.mainCtx;
  canvas.style.touchAction = 'none';
  canvas.addEventListener('pointerdown', (event) => onSitePointerDown(input, event));
  canvas.addEventListener('pointermove', (event) => onSitePointerMove(input, event));
  for (const end of ['pointerup', 'pointercancel'] as const) {
    canvas.addEventListener(end, (event) => onSitePointerUp(input, event));
  }
  canvas.addEventListener('wheel', (event) => onSiteWheel(input, event), { passive: false });
  canvas.addEventListener('dblclick', (event) => zoomSiteAt(scene, 1.8, canvasPoint(scene, event)));
}
