import { clamp01, lerp, mod, smoothstep } from '../../../../base/numbers.ts';
import type { Plot } from '../../../../sim/records/plan.ts';
import type { StageRecord } from '../../../../sim/records/project.ts';
import { frameStage } from '../../../../sim/stages.ts';
import type { Rect } from '../../../common/canvas.ts';
import { glows } from '../../../common/town-colors.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { drawLightPool } from '../../kit/light.ts';
import { isoPoint, onScreen, roadWidth } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import type { TruckKind, TruckOptions } from './truck-bodies.ts';
import { drawMapVehicle, drawTruckSmoke } from './trucks.ts';

export const trafficCycleMs = 30_000;

/** Deliveries since the clock began. Neighbouring plots are out of step. */
const cyclesAt = ({ id }: Pick<Plot, 'id'>, timeMs: number) => timeMs / trafficCycleMs + 0.37 * id;

/** Where the truck of a plot is in its round: 0 to 1. Gate and excavator follow it. */
export const trafficPhase = (plot: Pick<Plot, 'id'>, timeMs: number) => mod(cyclesAt(plot, timeMs), 1);

/** Moments of a round: the truck turns into the gate, stands, backs out, and is on the road again. */
const [turnsIn, stops, leaves, turnsOff] = [0.25, 0.38, 0.62, 0.75];

/** Whether the truck turns into the gate, stands there or backs out. */
export const isInGate = (phase: number) => phase > turnsIn && phase < turnsOff;

/** By stage of construction. */
const deliveries: readonly TruckKind[] = ['dump', 'mixer', 'mixer', 'blocks', 'panels', 'trees'];

function truckOf(plot: Pick<Plot, 'id'>, clock: number, { i }: Pick<StageRecord, 'i'>): TruckKind {
  const isOddRound = mod(Math.floor(cyclesAt(plot, clock)), 2) === 1;
  if (i === frameStage && isOddRound) return 'rebar';
  return deliveries[i] ?? 'mixer';
}

interface Place {
  x: number;
  y: number;
  axis: 'x' | 'y';
  dir: 1 | -1;
}

/** Where it stands, from the far side of the plot: with its rear on the road where the house leaves no room. */
export const gateStop = (isBlocked: boolean) => (isBlocked ? 1.02 : 0.9);

/** From the far corner (X, Y) of the plot. The truck comes along the road before it, and leaves the gate backwards. */
function placeAt(phase: number, X: number, Y: number, isBlocked: boolean): Place {
  const [gate, lane] = [X + 0.88, Y + 1 + roadWidth / 2 + 0.06];
  const stop = Y + gateStop(isBlocked);
  const way = (from: number, to: number) => smoothstep(clamp01((phase - from) / (to - from)));
  if (phase < turnsIn) return { x: lerp(X - 1.4, gate, way(0, turnsIn)), y: lane, axis: 'x', dir: 1 };
  if (phase >= turnsOff) return { x: lerp(gate, gate + 1.6, way(turnsOff, 1)), y: lane, axis: 'x', dir: 1 };
  const inside = way(turnsIn, stops) - way(leaves, turnsOff);
  return { x: gate, y: lerp(lane, stop, inside), axis: 'y', dir: -1 };
}

/** What it carries, and how much of it. Trucks bring material in, and earth out. */
function cargoAt(phase: number, kind: TruckKind): [TruckKind, TruckOptions] {
  const k = clamp01((phase - stops) / (leaves - stops));
  if (kind === 'dump') return [kind, { fill: k }];
  const isEmpty = phase >= leaves && kind !== 'mixer';
  return [isEmpty ? 'flatbed' : kind, { k, un: phase >= stops && phase < leaves }];
}

/**
 * Queues the truck that serves a site, from the far corner (X, Y) of its plot. Houses of many sections leave it no room
 * behind the gate, and others may block it.
 */
export function drawPlotTraffic(
  scene: CityMapScene,
  plot: Pick<Plot, 'id'>,
  X: number,
  Y: number,
  progress: Pick<StageRecord, 'i'>,
  sections = 1,
  isBlocked = false,
) {
  if (scene.reducedMotion) return;
  const phase = trafficPhase(plot, scene.mapClock);
  const { x, y, axis, dir } = placeAt(phase, X, Y, isBlocked || sections >= 4);
  const [kind, options] = cargoAt(phase, truckOf(plot, scene.mapClock, progress));
  const [dx, dy] = axis === 'x' ? [0.23, 0.08] : [0.08, 0.23];
  const fp: Rect = [x - dx, y - dy, x + dx, y + dy];
  const paint = () => {
    if (!onScreen(scene, x, y, 30)) return;
    const lightsRoad = scene.dark && scene.zoomDetail && dir > 0;
    if (lightsRoad) drawLightPool(scene, isoPoint(scene, x + 0.29, y), 7, 3.5, glows.headlight);
    drawMapVehicle(scene, x, y, axis, dir, kind, options);
    drawTruckSmoke(scene, x, y, axis, dir);
  };
  // From afar nothing turns or smokes, and a load changes in steps.
  const load = Math.round(12 * (options.k ?? options.fill ?? 0));
  const still = !scene.zoomDetail && { still: [kind, axis, dir, options.un, load].join() };
  pushItem(scene, x + y + 0.02, paint, { fp, fh: 18, ...still });
}
