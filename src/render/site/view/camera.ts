import { clamp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { builtStoreys, floorHeight } from '../../common/house.ts';
import type { QueueEntry, SiteLayout } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { secondCraneTip } from '../machines/second-crane.ts';

/** Factors on the scale that shows the whole house. */
const [leastZoom, mostZoom] = [0.6, 5];

/** Pixels that the picture leaves free above and below the house, and by how many its middle lies lower. */
const [room, drop] = [50, 20];

/** A wide window may cut off the corners of the yard. */
const [wideFrom, wideFactor, usualFactor] = [1.9, 1.12, 0.98];

/** Complete storeys of a queue's frame. */
function framedStoreys(floors: number, { started, fin, L }: QueueEntry): number {
  if (!started) return 0;
  return fin ? floors : Math.floor(builtStoreys(floors, L.frame));
}

/** Up to where the picture is to reach: it grows with the frame, and leaves room for what happens on top. */
function seenHeight({ K: { floors }, show }: SiteLayout): number {
  const built = Math.max(...show.map((queue) => framedStoreys(floors, queue)));
  return (Math.min(floors, Math.max(4, built + 2)) + 1) * floorHeight;
}

/** Scale and origin that fit the houses into the canvas, before the player's own zoom and pan. */
export function fitHouses({ canvasW, canvasH }: SiteScene, layout: SiteLayout) {
  const { K, totalX } = layout;
  const [back, front] = [-1 - (K.wing?.D ?? 0), K.Ly + 2.5];
  const top = seenHeight(layout);
  const secondCrane = secondCraneTip(K);
  const seen = [
    [-2, back, 0],
    [totalX + 5.5, back, 0],
    [totalX + 5.5, front, 0],
    [-2, front, 0],
    [-2, back, top],
    [totalX, 0, top],
    [0, K.Ly, top],
    ...(secondCrane ? [secondCrane] : []),
  ] as const;
  const across = seen.map(([i, j]) => i - j);
  const down = seen.map(([i, j, h]) => (i + j) / 2 - h);
  const [left, right, upper, lower] = [Math.min(...across), Math.max(...across), Math.min(...down), Math.max(...down)];
  const factor = canvasW / canvasH > wideFrom ? wideFactor : usualFactor;
  const s = Math.min(canvasW / (right - left), (canvasH - room) / (lower - upper)) * factor;
  return {
    s,
    ox: canvasW / 2 - ((left + right) / 2) * s,
    oy: canvasH / 2 + drop - ((upper + lower) / 2) * s,
  };
}

/** Turns the scene to what the player wants to see of these houses. */
export function aimCamera(scene: SiteScene, layout: SiteLayout) {
  const { canvasW, canvasH, userView } = scene;
  const { s, ox, oy } = fitHouses(scene, layout);
  scene.viewScale = s * userView.s;
  scene.viewOrigin = [
    canvasW / 2 + (ox - canvasW / 2) * userView.s + userView.dx,
    canvasH / 2 + (oy - canvasH / 2) * userView.s + userView.dy,
  ];
}

/** Moves the picture along with the hand, never so far that the site is lost. */
export function panSite({ userView, canvasW, canvasH }: SiteScene, dx: number, dy: number) {
  const [acrossMost, downMost] = [(canvasW * userView.s) / 2, (canvasH * userView.s) / 2];
  userView.dx = clamp(userView.dx + dx, -acrossMost, acrossMost);
  userView.dy = clamp(userView.dy + dy, -downMost, downMost);
}

/** Zooms about a point of the canvas, or its middle: what lies under it stays there. */
export function zoomSiteAt(scene: SiteScene, factor: number, point?: Point) {
  const { userView, canvasW, canvasH } = scene;
  const s = clamp(userView.s * factor, leastZoom, mostZoom);
  const ratio = s / userView.s;
  const [x, y] = point ? [point.x - canvasW / 2, point.y - canvasH / 2] : [0, 0];
  Object.assign(userView, { s, dx: x - (x - userView.dx) * ratio, dy: y - (y - userView.dy) * ratio });
  panSite(scene, 0, 0);
}

export const resetSiteView = ({ userView }: SiteScene) => void Object.assign(userView, { s: 1, dx: 0, dy: 0 });

/** The player has come nearer, or has moved the picture. */
export const isSiteMoved = ({ userView: { s, dx, dy } }: SiteScene) => s > 1.02 || Math.abs(dx) + Math.abs(dy) > 4;
