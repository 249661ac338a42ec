/*
 * Paints cars and buses, parked or driving along either axis of the ground. `drawCar` sets up a
 * `Vehicle` whose `spot` and `rect` turn measures along and across it into places on the map, so
 * the painters of body and lights need not know the axis. It paints from the ground up: shadow,
 * pool of light, body, wheels, lamps. `pushCar` puts a parked car on the draw list.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { lerp } from '../../../../base/numbers.ts';
import type { Point, Rect } from '../../../common/canvas.ts';
import type { Pair } from '../../../common/theme.ts';
import { glows, townColors } from '../../../common/town-colors.ts';
import { pushItem } from '../draw-list.ts';
import { drawLightPool } from '../light.ts';
import { isoPoint } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { drawLine, fillDisc, fillEllipse, fillGround, fillPoly, fillRect, isoBox } from '../shapes.ts';

const pane: Pair = ['#a9c4d6', '#7f95a6'];

/** Half of the length and of the width in units of the ground; radius of the wheels in pixels. */
const sizes = {
  car: { half: 0.13, side: 0.062, wheels: [-0.6, 0.6], radius: 1.55 },
  bus: { half: 0.24, side: 0.07, wheels: [-0.68, 0.62], radius: 1.9 },
} as const;

/** A vehicle in its own measures: `u` runs along it and `v` across, from its middle; `v` grows towards the viewer. */
interface Vehicle {
  half: number;
  side: number;
  color: string;
  /**
   * The viewer sees the end at `u = half` whichever way the vehicle drives, so this decides
   * whether that end is the front (1) or the rear (−1).
   */
  direction: -1 | 0 | 1;
  spot(u: number, v: number, z: number): Point;
  rect(u0: number, v0: number, u1: number, v1: number): Rect;
}

function drawBusBody(scene: CityMapScene, { half, side, color, direction, spot, rect }: Vehicle) {
  const glass = scene.byNight(pane);
  const darkGlass = scene.byNight(townColors.carGlass);
  /** Between two shares of the length and two heights. */
  const onSide = (from: number, to: number, z0: number, z1: number, paint: string) => {
    // Share 0 is the end at `−half` and 1 the end towards the viewer, whatever the direction.
    const [u0, u1] = [lerp(-half, half, from), lerp(-half, half, to)];
    fillPoly(scene, [spot(u0, side, z0), spot(u1, side, z0), spot(u1, side, z1), spot(u0, side, z1)], paint);
  };
  isoBox(scene, rect(-half, -side, half, side), 0.9, 7.4, color, { tk: 1.1 });
  // Windows 0.12 long with gaps of 0.03; the last runs from 0.80 to 0.92.
  for (let k = 0; k < 6; k++) onSide(0.05 + 0.15 * k, 0.17 + 0.15 * k, 4.4, 7, darkGlass);
  if (scene.zoomDetail) {
    // The door stays near the front, so it changes ends with the direction; a standing bus counts
    // as driving forwards. It is painted over part of a window and must come after them.
    const door = direction >= 0 ? 0.84 : 0.04;
    onSide(door, door + 0.1, 1.4, 6.8, glass);
    onSide(0, 1, 7.6, 8.1, shadeColor(color, 1.15));
  }
  const [v0, v1] = [-0.85 * side, 0.85 * side];
  const end = [spot(half, v0, 4), spot(half, v1, 4), spot(half, v1, 7.6), spot(half, v0, 7.6)];
  fillPoly(scene, end, direction > 0 ? darkGlass : glass);
  const roofUnit = rect(-0.4 * half, -0.5 * side, 0.1 * half, 0.5 * side);
  // The box ends at 0.9 + 7.4 = 8.3, so 8.4 lays this just on top of the roof.
  fillGround(scene, roofUnit, shadeColor(color, 0.85), 8.4);
}

function drawCarBody(scene: CityMapScene, { half, side, color, direction, spot, rect }: Vehicle) {
  const glass = scene.byNight(pane);
  // The top lies at 0.9 + 2.7 = 3.6, the height at which the sill of the cabin starts.
  isoBox(scene, rect(-half, -side, half, side), 0.9, 2.7, color, { tk: 1.12 });

  // The cabin sits towards the rear. Its corners: `near` the viewer or `far`, at the rear or the front end of the axis.
  const shift = direction < 0 ? 0.08 * half : -0.08 * half;
  // Four corners at one height, with `u0` and `u1` as shares of the half length and `v` of the
  // half width.
  const ring = (u0: number, u1: number, v: number, z: number) => ({
    nearRear: spot(u0 * half + shift, v * side, z),
    nearFront: spot(u1 * half + shift, v * side, z),
    farFront: spot(u1 * half + shift, -v * side, z),
    farRear: spot(u0 * half + shift, -v * side, z),
  });
  // The roof ring is shorter and narrower than the sill, so the glass slopes: by 0.22 of the half
  // length at the end towards the viewer, by 0.12 at the other.
  const [sill, roof] = [ring(-0.58, 0.4, 0.94, 3.6), ring(-0.46, 0.18, 0.76, 6.1)];
  if (scene.zoomFineDetail) {
    fillPoly(scene, [sill.nearRear, sill.nearFront, roof.nearFront, roof.nearRear], glass);
    const windscreen = [sill.nearFront, sill.farFront, roof.farFront, roof.nearFront];
    fillPoly(scene, windscreen, scene.byNight(townColors.carGlass));
  } else {
    // Side and end window as one shape. The corners go around its outline; in another order the
    // edges would cross.
    const windows = [sill.nearRear, sill.nearFront, sill.farFront, roof.farFront, roof.nearFront, roof.nearRear];
    fillPoly(scene, windows, glass);
  }
  fillPoly(scene, [roof.nearRear, roof.nearFront, roof.farFront, roof.farRear], shadeColor(color, 1.1));
  if (!scene.zoomFineDetail) return;
  const middle = (a: Point, b: Point) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });
  const pillar = [middle(sill.nearRear, sill.nearFront), middle(roof.nearRear, roof.nearFront)] as const;
  drawLine(scene, ...pillar, shadeColor(color, 0.9), 0.8);
  drawLine(scene, spot(-0.1 * half, side, 1.3), spot(-0.1 * half, side, 3.4), shadeColor(color, 0.72), 0.5);
}

/** On the end that the viewer sees. */
function drawLights(scene: CityMapScene, { half, side, direction, spot }: Vehicle) {
  const color = direction > 0 ? scene.byNight(townColors.headlight) : townColors.tailLight;
  for (const v of [-0.72 * side, 0.72 * side]) {
    const [a, b] = [spot(half, v - 0.014, 2.4), spot(half, v + 0.014, 3.2)];
    // Along x the second corner lies to the left of the first, along y to the right, hence the
    // minimum and the absolute values. A lamp comes out 0.028 × 48 = 1.34 pixels wide and about
    // 0.63 high.
    const width = Math.max(1, Math.abs(a.x - b.x));
    fillRect(scene, Math.min(a.x, b.x), Math.min(a.y, b.y), width, Math.abs(a.y - b.y) + 0.5, color);
  }
}

/** Direction 0 stands without lights; 1 and −1 drive along the axis and against it. */
export function drawCar(
  scene: CityMapScene,
  x: number,
  y: number,
  axis: 'x' | 'y',
  color: string,
  bus = false,
  direction: -1 | 0 | 1 = 0,
) {
  const { half, side, wheels, radius } = sizes[bus ? 'bus' : 'car'];
  const alongX = axis === 'x';
  const vehicle: Vehicle = {
    half,
    side,
    color,
    direction,
    spot: (u, v, z) => (alongX ? isoPoint(scene, x + u, y + v, z) : isoPoint(scene, x + v, y + u, z)),
    // Swaps the axes but keeps the order of a `Rect`, smaller corner first, as long as `u0 < u1`
    // and `v0 < v1`.
    rect: (u0, v0, u1, v1) => (alongX ? [x + u0, y + v0, x + u1, y + v1] : [x + v0, y + u0, x + v1, y + u1]),
  };
  const { spot, rect } = vehicle;

  fillGround(scene, rect(-half - 0.015, -side + 0.01, half + 0.03, side + 0.035), 'rgba(0,0,0,0.17)');
  const showsLights = direction !== 0 && scene.zoomDetail;
  // Only headlights that face the viewer light the road. The pool comes before the body, which
  // then covers the part beneath it.
  if (showsLights && direction > 0 && scene.dark)
    drawLightPool(scene, spot(half + 0.06, 0, 0), 7, 3.5, glows.headlight);
  if (bus) drawBusBody(scene, vehicle);
  else drawCarBody(scene, vehicle);

  // Hubs sit one radius above the ground on the near side. The body starts at 0.9, lower than the
  // tops of the wheels, so the wheels have to be painted after it.
  const hubs = wheels.map((u) => spot(u * half, side, radius));
  for (const hub of hubs) fillEllipse(scene, hub, radius, 0.95 * radius, townColors.tyre);
  if (scene.zoomFineDetail) for (const hub of hubs) fillDisc(scene, hub, radius / 2, townColors.hub);
  if (showsLights) drawLights(scene, vehicle);
}

/** It stands without lights: by night it is darker than anybody who passes. */
export function pushCar(scene: CityMapScene, x: number, y: number, axis: 'x' | 'y', color: string) {
  // Whether it is dark is asked when the item is painted, not when it is pushed.
  pushItem(scene, x + y, () => drawCar(scene, x, y, axis, scene.dark ? shadeColor(color, 0.75) : color));
}
