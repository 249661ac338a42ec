/*
 * Dresses the front of a house under construction with a net canopy, a segmented rubbish chute, a
 * skip and a row of barriers. A check on the queue's progress decides whether any of it appears,
 * and the chute's length follows the storeys built so far. The pieces are painted from the wall
 * toward the viewer, so the chute's mouth lies over the skip and the barriers stand before
 * everything.
 */
import { shadeColor } from '../../../base/colors.ts';
import { builtStoreys, floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { boxShades } from '../kit/boxes.ts';
import { fillPolygon, fillPolygons, fillTop, strokeLines, strokePolyline } from '../kit/faces.ts';
import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import { faceXCorners, faceYCorners, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { castShadows } from '../kit/shadows.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedFace } from '../kit/textured.ts';
import { drawBarrierRow, drawSkip } from './equipment.ts';

const netting: Pair = ['rgba(60,170,90,0.5)', 'rgba(50,150,85,0.55)'];
const nettingEdge: Pair = ['#3f9a5a', '#3a7a54'];
const outerRail: Pair = [siteColors.pole[0], '#8a9095'];
const strut: Pair = ['#9aa3aa', siteColors.pole[1]];

/** From the wall, where it is lower, out over the way along the house. */
function drawCanopy(scene: SiteScene, { Lx, Ly }: BuildingModel, i0: number) {
  const { viewScale: s, byNight } = scene;
  const [left, right, wall] = [i0 + 0.3, i0 + Lx - 0.3, Ly + 0.05];
  // The canopy climbs by half a storey over its reach of 2.3.
  const [low, high] = [1.05 * floorHeight, 1.55 * floorHeight];
  const inner = (i: number, h = low) => sitePoint(scene, i, wall, h);
  const outer = (i: number) => sitePoint(scene, i, wall + 2.3, high);

  const roof = [inner(left), inner(right), outer(right), outer(left)];
  fillPolygon(scene, roof, byNight(netting), byNight(nettingEdge), Math.max(1, 0.08 * s));
  texturedFace(scene, roof, 'net', 't', 1.2);
  strokePolyline(scene, [outer(left), outer(right)], byNight(outerRail), Math.max(1, 0.1 * s));
  // One strut every 3 units. The extra 0.1 keeps a strut that falls right on the end from being
  // lost to rounding: a canopy of length 9 gets four, at 0, 3, 6 and 9.
  const count = Math.floor((right + 0.1 - left) / 3) + 1;
  const struts = Array.from({ length: count }, (_, n) => [inner(left + 3 * n, 2.76), outer(left + 3 * n)]);
  strokeLines(scene, struts, byNight(strut), Math.max(0.8, 0.07 * s));
}

/**
 * The step exceeds the height by 0.1, the gap that shows between two segments; `half` is half the
 * width.
 */
const segment = { step: 1.05, height: 0.95, half: 0.34 };
const outlet = 1.4;

/** Segments that hang from storey `storeys` down the wall, and the mouth over the skip. */
function drawChute(scene: SiteScene, Ly: number, i: number, storeys: number) {
  const { viewScale: s, byNight } = scene;
  const color = byNight(siteColors.chute);
  const { step, height, half } = segment;
  const [back, front] = [Ly + 0.2, Ly + 0.2 + 2 * half];
  const top = storeys * floorHeight - 0.6;
  const spans: (readonly [low: number, high: number])[] = [];
  // Segments are listed from the top down, and the last is cut at the outlet. A top of 5 gives
  // 4.05 to 5, 3 to 3.95, 1.95 to 2.9 and 1.4 to 1.85.
  for (let z = top; z > outlet; z -= step) spans.push([Math.max(outlet, z - height), z]);

  const fronts = spans.map(([low, high]) => faceYCorners(scene, front, i - half, i + half, low, high));
  const sides = spans.map(([low, high]) => faceXCorners(scene, i + half, back, front, low, high));
  fillPolygons(scene, fronts, shadeColor(color, boxShades.y));
  fillPolygons(scene, sides, shadeColor(color, boxShades.x));
  fillTop(scene, i - half, back, i + half, front, top, color);
  const collars = spans.map(([, high]) => [
    sitePoint(scene, i - 0.38, front + 0.04, high - 0.05),
    sitePoint(scene, i + 0.38, front + 0.04, high - 0.05),
    sitePoint(scene, i + 0.38, back, high - 0.05),
  ]);
  strokeLines(scene, collars, shadeColor(color, 0.6), Math.max(0.8, 0.08 * s));

  const anchors = [];
  // Anchors hold the chute at storeys 2, 5, 8 and so on; the caller passes at least 2, so there is
  // one at the least.
  for (let floor = 2; floor <= storeys; floor += 3) {
    const h = floor * floorHeight;
    anchors.push([sitePoint(scene, i, Ly + 0.05, h), sitePoint(scene, i, back + 0.3, h - 0.2)]);
  }
  strokeLines(scene, anchors, byNight(siteColors.darkSteel), Math.max(1, 0.08 * s));
  const mouth = [sitePoint(scene, i, back + half, outlet), sitePoint(scene, i - 0.2, Ly + 3.2, outlet)];
  strokePolyline(scene, mouth, color, Math.max(2, 0.5 * s));
}

/** While its walls and its facade are built. */
export const isFenced = ({ started, fin, L }: QueueEntry): boolean =>
  started && !fin && L.walls >= 0.03 && L.land <= 0.15;

/** Canopy, chute, skip and barriers before one queue's house. */
export function drawChuteCanopy(scene: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number) {
  // The shadow pass is skipped here because the skip's shadow is cast explicitly further down.
  if (!isFenced(queue) || scene.shadowPass) return;
  const { L } = queue;
  const { Lx, Ly, floors, KF = [] } = model;
  const chute = i0 + 0.78 * Lx;
  // Where the house steps back, there is no wall to hang it on.
  const walls = KF.filter((storey) => i0 + storey.Lx > chute + segment.half).length || floors;
  // `walls` counts the storeys that reach past the chute's right edge, or takes all floors when
  // the count is zero.
  const storeys = Math.floor(builtStoreys(floors, Math.max(L.walls, 0.15)));
  drawCanopy(scene, model, i0);
  castShadows(scene, () => drawSkip(scene, chute - 1.8, Ly + 2.6));
  drawSkip(scene, chute - 1.8, Ly + 2.6);
  // The chute ends at the lower of the two limits but spans at least 2 storeys: with 4 usable and
  // 6 built it hangs from 4, with 1 built from 2.
  drawChute(scene, Ly, chute, Math.max(2, Math.min(walls, storeys)));
  drawBarrierRow(scene, i0 - 1, i0 + Lx + 1, Ly + 4.6);
}
