/*
 * Draws a truck for a building site and, separately, the smoke over its exhaust. Parts are placed
 * in the vehicle's own measures through one VehicleFrame, so the same numbers serve both axes and
 * both directions. Nothing here sorts by depth: later parts paint over earlier ones, so the order
 * of calls decides what hides what, and `dir` reverses it for the body, the exhaust and the cab.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { townColors } from '../../../common/town-colors.ts';
import { edgeFace } from '../../kit/footprints.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, fillGround, isoBox } from '../../kit/shapes.ts';
import { drawMapWheel, smokePuffs } from './parts.ts';
import { drawCabGuard, type TruckKind, type TruckOptions, truckBodies } from './truck-bodies.ts';
import { type VehicleFrame, vehicleFrame } from './vehicle-frame.ts';

/** On the far side of the cab, or on the near one. */
function drawMirror({ scene, colors, spot }: VehicleFrame, way: 1 | -1) {
  if (!scene.zoomDetail) return;
  drawLine(scene, spot(0.2, 0.072 * way, 8.8), spot(0.2, 0.1 * way, 8.8), colors.dk, 0.7);
  drawLine(scene, spot(0.2, 0.1 * way, 7.2), spot(0.2, 0.1 * way, 9.6), colors.dk, 1.3);
}

function drawCabFront({ scene, colors, end }: VehicleFrame) {
  const front = end(0.21, 0.072);
  edgeFace(scene, front, 0.07, 0.93, 7, 10, colors.glass);
  edgeFace(scene, front, 0.22, 0.78, 4.6, 6.4, colors.dk);
  edgeFace(scene, front, 0, 1, 3, 4.3, colors.dk);
  if (!scene.zoomDetail) return;
  // The two lamps sit evenly: from 0.05 to 0.2 and from 0.8 to 0.95 of the width.
  for (const t of [0.05, 0.8]) edgeFace(scene, front, t, t + 0.15, 3.4, 4.1, colors.light);
}

function drawCab(frame: VehicleFrame) {
  const { scene, colors, dir, rect, side, end } = frame;
  // `v` grows towards the viewer, so the far mirror comes before the cab, which may cover it, and
  // the near one after it.
  drawMirror(frame, -1);
  isoBox(scene, rect(0.085, -0.072, 0.21, 0.072), 3, 7.6, colors.cab, { tk: 1.08 });
  isoBox(scene, rect(0.192, -0.07, 0.216, 0.07), 10.1, 0.6, colors.dk, { tk: 0.9 });
  const door = side(0.085, 0.21, 0.072);
  edgeFace(scene, door, 0.42, 0.93, 7, 9.9, colors.glass);
  if (scene.zoomDetail) {
    edgeFace(scene, door, 0.4, 0.95, 3, 3.5, colors.dk);
    edgeFace(scene, door, 0.02, 0.36, 4.2, 9.6, shadeColor(colors.cab, 0.9));
  }
  // Only one end of the cab is in view: its front at 0.21, or its back at 0.085 with a small dark
  // window.
  if (dir > 0) drawCabFront(frame);
  else edgeFace(scene, end(0.085, 0.072), 0.3, 0.7, 8, 9.6, shadeColor(colors.glass, 0.6));
  drawMirror(frame, 1);
}

/** Behind the cab, up to a height. */
const exhaust = ({ spot }: VehicleFrame, z: number) => spot(0.075, 0.06, z);
const exhaustTop = 13;

/** Over a truck whose engine runs. It is no part of the truck, of which the view may keep a picture. */
export function drawTruckSmoke(scene: CityMapScene, x: number, y: number, axis: 'x' | 'y', dir: 1 | -1) {
  if (!scene.zoomDetail) return;
  smokePuffs(scene, exhaust(vehicleFrame(scene, x, y, axis, dir), exhaustTop), 2, 1900, 0.37 * x);
}

/** What touches the road, and the lights of a truck seen from behind. */
function drawRunningGear({ scene, colors, alongX, dir, ground, rect, end }: VehicleFrame) {
  // Wheels of the near side only: one under the cab and two further back.
  for (const u of [0.135, -0.07, -0.152]) {
    const { x, y } = ground(u, 0.074);
    drawMapWheel(scene, x, y, 2.4, 2.4, alongX, colors.tire, colors.hub);
  }
  if (!scene.zoomDetail) return;
  isoBox(scene, rect(-0.19, 0.05, -0.035, 0.08), 4.8, 0.5, colors.dk, { tk: 1.2 });
  // With the nose towards the viewer the rear is hidden, and so are its lights.
  if (dir > 0) return;
  const rear = end(-0.205, 0.074);
  edgeFace(scene, rear, 0.04, 0.16, 3.6, 4.3, townColors.tailLight);
  edgeFace(scene, rear, 0.84, 0.96, 3.6, 4.3, '#b0392c');
}

/** A truck of a building site. It drives along its axis or against it. */
export function drawMapVehicle(
  scene: CityMapScene,
  x: number,
  y: number,
  axis: 'x' | 'y',
  dir: 1 | -1,
  kind: TruckKind,
  options: TruckOptions = {},
) {
  const frame = vehicleFrame(scene, x, y, axis, dir);
  const { colors, rect } = frame;
  fillGround(scene, rect(-0.225, -0.09, 0.235, 0.1), 'rgba(0,0,0,0.16)');
  isoBox(scene, rect(-0.2, -0.045, 0.17, 0.045), 2, 1.4, colors.chas);
  if (scene.zoomDetail) isoBox(scene, rect(0, 0.03, 0.075, 0.068), 2.1, 1.9, colors.steel, { tk: 1.15 });

  const drawExhaust = () => drawLine(scene, exhaust(frame, 4), exhaust(frame, exhaustTop), colors.dk, 1.3);
  const parts = [() => truckBodies[kind](frame, options), drawExhaust, () => drawCab(frame)];
  // The pipe at 0.075 stands just behind the cab, which starts at 0.085, so it stays in the middle
  // of either order. The array is new on each call, so reversing it in place does no harm.
  for (const drawPart of dir > 0 ? parts : parts.reverse()) drawPart();
  // After the loop, so that it is painted over the cab in both directions.
  if (kind === 'dump') drawCabGuard(frame);
  drawRunningGear(frame);
}
