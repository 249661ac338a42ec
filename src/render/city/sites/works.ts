import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { lerp } from '../../../base/numbers.ts';
import { frameStage } from '../../../sim/stages.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { isoPoint, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLines } from '../kit/shapes.ts';
import { drawDeckCrew } from './crews.ts';
import { craneCycleMs, drawCraneMast, drawMapCrane } from './machines/crane.ts';
import { digCycleMs, drawExcavatorTracks, drawMapExcavator } from './machines/excavator.ts';
import { gateStop, trafficPhase } from './machines/gate-traffic.ts';
import { drawMaterialPiece, type MaterialPiece } from './machines/loads.ts';
import { type RaisedPoint, smokePuffs, vehicleColors } from './machines/parts.ts';
import { boomBase } from './machines/truck-bodies.ts';
import { drawMapVehicle, drawTruckSmoke } from './machines/trucks.ts';
import { excavatorPlace, isPitShored, pitDepth, spoilHeight, spoilPlace } from './pit.ts';
import { blocksGate, type HouseSection, usesPump } from './section.ts';
import { drawMapWorker } from './workers.ts';

/** Index of the stage in which the walls rise. */
const wallStage = 3;

const dust: Pair = ['170,140,105', '150,130,100'];

/** The moment of its cycle at which the bucket of an excavator empties. */
const emptying = 0.71;

/** Into the truck in the gate, if it stands there by then; otherwise onto the heap. */
function digTarget(scene: CityMapScene, section: HouseSection, phase: number): RaisedPoint {
  const { plot, wide, progress, plotX, plotY } = section;
  const bed = { x: plotX + 0.88, y: plotY + gateStop(blocksGate(section)) + 0.06, z: 8.2 };
  const { mapClock, reducedMotion } = scene;
  const moment = (mapClock / digCycleMs + phase) % 1;
  const truck = trafficPhase(plot, mapClock + (emptying - moment) * digCycleMs);
  const isWaiting = truck > 0.39 && truck < 0.61;
  if (wide && progress.i === 0 && !reducedMotion && isWaiting) return bed;
  return { ...spoilPlace(section), z: spoilHeight(section) };
}

/** It leaves while the foundation is still growing. */
const hasExcavator = ({ progress }: HouseSection) => progress.pit < 1 || progress.found < 0.3;

export function drawDigger(scene: CityMapScene, section: HouseSection) {
  const { x, y } = excavatorPlace(section);
  if (hasExcavator(section)) drawExcavatorTracks(scene, x, y);
}

/** What the excavator does on the edge of the pit, in its dust. */
export function drawDigging(scene: CityMapScene, section: HouseSection) {
  const { plot, queue, progress } = section;
  if (!hasExcavator(section)) return;
  const { x, y } = excavatorPlace(section);
  if (progress.pit < 1 && isPitShored(section)) {
    smokePuffs(scene, isoPoint(scene, x, y), 3, 1700, plot.id * 0.13, 1.6, scene.byNight(dust));
  }
  const phase = plot.id * 0.29 + queue * 0.5;
  drawMapExcavator(scene, x, y, -pitDepth(section), digTarget(scene, section, phase), phase);
}

/** Where a pump truck stands before the house, its feet inside the fence. */
const pumpPlace = ({ xAt, yAt }: HouseSection): Point => ({ x: xAt(0.53), y: yAt(0.82) });

/** Its engine runs, and its boom reaches over the uppermost deck. */
function drawPumpBoom(scene: CityMapScene, section: HouseSection) {
  const { plot, mainX, mainY, mainWidth, deckZ } = section;
  const { mapClock, reducedMotion } = scene;
  const truck = pumpPlace(section);
  drawTruckSmoke(scene, truck.x, truck.y, 'x', 1);
  const swing = (period: number, phase = 0) => (reducedMotion ? 0 : Math.sin(mapClock / period + phase));
  const end = { x: mainX + 0.3 * mainWidth * swing(9000, plot.id), y: mainY + 0.04 * swing(6100) };

  const joint = (share: number, z: number) =>
    isoPoint(scene, lerp(truck.x + boomBase, end.x, share), lerp(truck.y, end.y, share), z);
  const joints = [joint(0, 9.4), joint(0.16, deckZ + 28), joint(0.68, deckZ + 24), joint(1, deckZ + 13)];
  const { pump, dk } = vehicleColors(scene);
  joints.slice(1).forEach((to, i) => {
    const boom = [[joints[i] as typeof to, to]];
    drawLines(scene, boom, shadeColor(pump, 0.55), 2.8 - 0.4 * i);
    drawLines(scene, boom, pump, 1.8 - 0.3 * i);
  });
  const hose = isoPoint(scene, end.x, end.y, deckZ + 1.5);
  drawLines(scene, [[joint(1, deckZ + 13), { x: hose.x + 0.8 * swing(1700), y: hose.y }]], dk, 1.3);
  drawMapWorker(scene, end.x + 0.035, end.y + 0.035, deckZ);
}

const formwork: MaterialPiece = { kind: 'form', h: 3 };
const bars: MaterialPiece = { kind: 'rebar', h: 1.6 };

/** What the crane lifts by turns. */
function loadsOf({ byNight }: CityMapScene, { progress, style }: HouseSection): [MaterialPiece, MaterialPiece] {
  if (progress.i <= frameStage) return [formwork, bars];
  const piece: MaterialPiece =
    progress.i === wallStage ? { kind: 'pallet', h: 4 } : { kind: 'facadePanel', h: 6, col: byNight(style.face) };
  return [piece, piece];
}

const hasCrane = ({ progress }: HouseSection) => progress.found >= 1 && progress.facade < 0.97;

/** The mast, whose footing stays inside the fence, and the height of the jib. */
const mastOf = ({ plotX, mainFootprint, storeyCount, box }: HouseSection) => ({
  x: Math.min(box[2] + 0.12, plotX + 0.91),
  y: mainFootprint[1] + 0.05,
  z: storeyCount * storeyHeight + 26,
});

/** Pixels that its jib rises in the picture when it points away. */
const jibRise = 25;

/** Up to where a crane reaches in the picture, as long as there is one. */
export function craneTop(scene: CityMapScene, section: HouseSection): number | undefined {
  if (!hasCrane(section)) return undefined;
  const { x, y, z } = mastOf(section);
  return isoPoint(scene, x, y, z + jibRise).y;
}

const stockPlace = ({ xAt, yAt, box }: HouseSection): Point => ({
  x: xAt(0.17),
  y: Math.min(yAt(0.88), box[3] + 0.16),
});

/** The mast of the crane, and what lies ready for it. */
export function drawCraneStock(scene: CityMapScene, section: HouseSection) {
  if (!hasCrane(section)) return;
  const { x, y } = stockPlace(section);
  const [first, second] = loadsOf(scene, section);
  drawMaterialPiece(scene, x - 0.05, y - 0.035, 0, first);
  drawMaterialPiece(scene, x + 0.05, y + 0.035, 0, second);
  const mast = mastOf(section);
  drawCraneMast(scene, mast.x, mast.y, mast.z);
}

/** Another load, and another place on the deck, for every lift. */
function drawLifting(scene: CityMapScene, section: HouseSection) {
  if (!hasCrane(section)) return;
  const { plot, queue, wide, mainFootprint, mainWidth, mainX, mainY, deckZ, houseSeed } = section;
  const phase = plot.id * 0.31 + queue * 0.5;
  const lift = scene.reducedMotion ? 0 : Math.floor(scene.mapClock / craneCycleMs + phase);
  const loads = loadsOf(scene, section);
  const drop = {
    x: mainX + 0.6 * mainWidth * (seededHash(houseSeed, lift) - 0.5),
    y: mainY + 0.5 * (mainFootprint[3] - mainFootprint[1]) * (seededHash(houseSeed, lift + 50) - 0.5),
    z: deckZ,
  };
  const mast = mastOf(section);
  const stock = { ...stockPlace(section), z: 0 };
  drawMapCrane(scene, mast.x, mast.y, mast.z, stock, drop, loads[lift % 2 === 1 ? 0 : 1], phase, wide ? 1.12 : 0.8);
}

export function drawPumpTruck(scene: CityMapScene, section: HouseSection) {
  const { x, y } = pumpPlace(section);
  drawMapVehicle(scene, x, y, 'x', 1, 'pump');
}

/** Whatever moves above a house under way. */
export function drawHouseWorks(scene: CityMapScene, section: HouseSection) {
  drawDeckCrew(scene, section);
  if (usesPump(section)) drawPumpBoom(scene, section);
  drawLifting(scene, section);
}
