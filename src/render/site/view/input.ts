import { clamp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { isWheelNotch, wheelUnits } from '../../common/wheel.ts';
import type { SiteScene } from '../kit/scene.ts';
import { panSite, zoomSiteAt } from './camera.ts';

/** What the player's hands are doing on the site. */
interface SiteInput {
  readonly scene: SiteScene;
  /** Fingers and the mouse button that are down, and where they were last. */
  readonly pointers: Map<number, Point>;
  /** While exactly two fingers are down: how far apart they were at first, and the zoom at that moment. */
  pinch: { distance: number; s: number } | null;
}

export const newSiteInput = (scene: SiteScene): SiteInput => ({ scene, pointers: new Map(), pinch: null });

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

export function onSiteWheel({ scene }: SiteInput, event: WheelEvent) {
  event.preventDefault();
  const point = canvasPoint(scene, event);
  const unit = wheelUnits[event.deltaMode] ?? 1;
  const [dx, dy] = [event.deltaX * unit, event.deltaY * unit];
  // Touchpads send a pinch as a wheel with the control key.
  if (event.ctrlKey) zoomSiteAt(scene, Math.exp(-0.012 * clamp(dy, -40, 40)), point);
  else if (isWheelNotch(event, dx, dy)) zoomSiteAt(scene, Math.exp(-0.004 * clamp(dy, -60, 60)), point);
  else panSite(scene, -dx, -dy);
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
