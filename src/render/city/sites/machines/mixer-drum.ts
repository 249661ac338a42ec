import { shadeColor } from '../../../../base/colors.ts';
import type { Point } from '../../../common/canvas.ts';
import { equipmentColors } from '../../../common/equipment-colors.ts';
import { silhouette } from '../../../common/silhouette.ts';
import { drawLines, fillEllipse, fillPoly } from '../../kit/shapes.ts';
import type { VehicleFrame } from './vehicle-frame.ts';

/** Radius in pixels at a share of the length: it swells behind the cab and narrows towards the mouth. */
function radiusAt(s: number): number {
  if (s < 0.18) return 2.6 + 2.6 * Math.sin(((s / 0.18) * Math.PI) / 2);
  return s < 0.62 ? 5.2 : 5.2 - 2.9 * Math.sin((((s - 0.62) / 0.38) * Math.PI) / 2);
}

/** The drum is narrower across the truck than it is tall. */
const unitsPerPixel = 0.0118;

/** A place on the drum: share of its length from the cab, angle around its axis, share of its radius. */
function drumPoint({ spot }: VehicleFrame, s: number, angle: number, share = 1): Point {
  const radius = radiusAt(s) * share;
  return spot(0.066 - 0.272 * s, Math.cos(angle) * radius * unitsPerPixel, 8.6 + 2.6 * s + Math.sin(angle) * radius);
}

function drawShell(frame: VehicleFrame) {
  const { scene, colors } = frame;
  const [slices, corners] = scene.zoomDetail ? [9, 16] : [6, 10];
  const surface = Array.from({ length: (slices + 1) * corners }, (_, i) =>
    drumPoint(frame, Math.floor(i / corners) / slices, (2 * Math.PI * (i % corners)) / corners),
  );
  const outline = silhouette(surface);
  const heights = outline.map(({ y }) => y);
  const light = scene.ctx.createLinearGradient(0, Math.min(...heights), 0, Math.max(...heights));
  light.addColorStop(0, shadeColor(colors.drum, 1.12));
  light.addColorStop(0.45, colors.drum);
  light.addColorStop(1, shadeColor(colors.drum, 0.62));
  fillPoly(scene, outline, light, shadeColor(colors.drum, 0.5), 0.5);
}

/** Around the half that the viewer sees. */
function drawRing(frame: VehicleFrame, s: number, color: string, width: number) {
  const points = Array.from({ length: 15 }, (_, i) => drumPoint(frame, s, Math.PI * (i / 14 - 0.5), 1.01));
  drawLines(frame.scene, [points], color, width);
}

/** Milliseconds for one turn. */
const turnTime = { pouring: 1300, driving: 4000 };

/** Two blades that wind around the drum and show how it turns. */
function drawSpiral(frame: VehicleFrame, isPouring: boolean) {
  const { scene, colors } = frame;
  const turn = scene.reducedMotion ? 0.2 : (scene.mapClock / turnTime[isPouring ? 'pouring' : 'driving']) % 1;
  const lines: Point[][] = [];
  for (const start of [0, Math.PI]) {
    let line: Point[] = [];
    for (let i = 0; i <= 40; i++) {
      const s = 0.24 + (0.36 * i) / 40;
      const angle = 9 * s + 2 * Math.PI * turn + start;
      if (Math.cos(angle) <= -0.15) line = [];
      else if (line.push(drumPoint(frame, s, angle, 1.005)) === 2) lines.push(line);
    }
  }
  drawLines(scene, lines, shadeColor(colors.drum, 0.74), 0.7);
}

/** Where concrete goes in and comes out. */
function drawMouth(frame: VehicleFrame) {
  const { scene, colors } = frame;
  const { x, y } = drumPoint(frame, 1, Math.PI / 2, 0.2);
  const hopper = [
    { x: x - 2.6, y: y - 3.6 },
    { x: x + 2.4, y: y - 4.6 },
    { x: x + 1.3, y: y - 0.6 },
    { x: x - 1.3, y },
  ];
  fillPoly(scene, hopper, colors.dk);
  fillEllipse(scene, drumPoint(frame, 1, 0, 0.05), 1.5, 2.2, shadeColor(colors.drum, 0.45));
}

function drawLadder({ scene, colors, spot }: VehicleFrame) {
  const rail = (u: number, t: number) => spot(u + 0.02 * t, 0.06, 3.6 + 7.8 * t);
  const [near, far] = [-0.19, -0.215];
  drawLines(
    scene,
    [near, far].map((u) => [rail(u, 0), rail(u, 1)]),
    colors.dk,
    0.6,
  );
  const rungs = [1, 2, 3, 4, 5].map((i) => [rail(near, i / 6), rail(far, i / 6)]);
  drawLines(scene, rungs, colors.dk, 0.5);
}

/** Folded away on the road, let down while concrete runs out of it. */
function drawChute({ scene, colors, spot }: VehicleFrame, isPouring: boolean) {
  if (!isPouring) return drawLines(scene, [[spot(-0.21, 0, 7.2), spot(-0.235, 0.05, 5.2)]], colors.steel, 1.6);
  const lip = [-0.28, 0.025] as const;
  drawLines(scene, [[spot(-0.21, 0, 7.3), spot(...lip, 4.4)]], colors.steel, 1.9);
  drawLines(scene, [[spot(...lip, 4.4), spot(...lip, 0.4)]], scene.byNight(equipmentColors.wetConcrete), 1.2);
}

/** The drum of a concrete mixer, with all that hangs on it. It turns faster while it pours. */
export function drawMixerDrum(frame: VehicleFrame, isPouring: boolean) {
  const { scene, colors } = frame;
  drawShell(frame);
  drawRing(frame, 0.2, colors.cab, scene.zoomDetail ? 2.2 : 1.6);
  drawRing(frame, 0.6, shadeColor(colors.drum, 0.7), 0.7);
  if (scene.zoomDetail) drawSpiral(frame, isPouring);
  drawMouth(frame);
  if (scene.zoomDetail) drawLadder(frame);
  drawChute(frame, isPouring);
}
