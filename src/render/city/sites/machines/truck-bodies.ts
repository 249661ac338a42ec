import { shadeColor } from '../../../../base/colors.ts';
import { roundHalfUp } from '../../../../base/numbers.ts';
import type { Point, Rect } from '../../../common/canvas.ts';
import { equipmentColors } from '../../../common/equipment-colors.ts';
import type { Pair } from '../../../common/theme.ts';
import { drawTree } from '../../kit/figures/trees.ts';
import { edgeFace, edgePoint } from '../../kit/footprints.ts';
import { tileHeight } from '../../kit/projection.ts';
import { drawLine, drawLines, fillGround, fillPoly, fillRect, groundQuad, isoBox } from '../../kit/shapes.ts';
import { rebarBundle, wallBlocks } from './loads.ts';
import { drawMixerDrum } from './mixer-drum.ts';
import { spoilColor } from './parts.ts';
import type { VehicleFrame } from './vehicle-frame.ts';

export type TruckKind = 'dump' | 'mixer' | 'pump' | 'rebar' | 'blocks' | 'panels' | 'trees' | 'flatbed';

export interface TruckOptions {
  /** Unloading, and how far it has come: 0 to 1. */
  un?: boolean;
  k?: number;
  /** Share of the earth that a dump truck can take. */
  fill?: number;
}

type BodyPainter = (frame: VehicleFrame, options: TruckOptions) => void;

/** Far things first: places along the truck, from the end that is farther from the viewer. */
const fromAfar = ({ dir }: VehicleFrame, places: readonly number[]) => (dir > 0 ? places : places.toReversed());

/** How many of `all` pieces still lie on the truck. The first goes as soon as the work begins. */
const piecesLeft = ({ un, k = 0 }: TruckOptions, all: number) =>
  un ? Math.max(0, Math.floor(all * (1 - k) - 0.001)) : all;

/** Four slopes from a small rectangle on top to a larger one below. */
function drawEarthHeap({ scene, rect }: VehicleFrame, fill: number) {
  const earth = spoilColor(scene);
  const foot = groundQuad(scene, rect(-0.2, -0.068, 0.065, 0.068), 8.2);
  const top = groundQuad(scene, rect(-0.15, -0.035, 0.02, 0.035), 8.2 + 3.2 * fill);
  // Toward −y, −x, +y and +x: those behind come first.
  for (const [from, to, shade] of [
    [0, 1, 1.1],
    [3, 0, 1.05],
    [2, 3, 0.88],
    [1, 2, 0.74],
  ] as const) {
    fillPoly(scene, [foot[from], foot[to], top[to], top[from]] as Point[], shadeColor(earth, shade));
  }
  fillPoly(scene, top, earth);
}

/** The roof over the cab, which belongs to the body behind it. */
export function drawCabGuard({ scene, colors, rect }: VehicleFrame) {
  isoBox(scene, rect(0.07, -0.074, 0.12, 0.074), 10.7, 0.5, shadeColor(colors.cab, 0.92), { tk: 1 });
}

const dump: BodyPainter = (frame, { fill = 0 }) => {
  const { scene, colors, rect, side } = frame;
  const color = shadeColor(colors.cab, 0.92);
  const plan = rect(-0.205, -0.074, 0.07, 0.074);
  const wall = side(-0.205, 0.07, 0.074);
  isoBox(scene, plan, 3.4, 4.8, color, { noTop: true });
  fillGround(scene, plan, shadeColor(color, 0.5), 8.2);
  if (scene.zoomDetail) {
    const ribs = [1, 2, 3, 4].map((i) => [edgePoint(scene, wall, i / 5, 3.6), edgePoint(scene, wall, i / 5, 8.1)]);
    drawLines(scene, ribs, shadeColor(color, 0.72), 0.7);
  }
  if (fill > 0) drawEarthHeap(frame, fill);
  drawLine(scene, edgePoint(scene, wall, 0, 8.2), edgePoint(scene, wall, 1, 8.2), shadeColor(color, 1.15), 0.8);
};

const mixer: BodyPainter = (frame, { un = false }) => {
  const { scene, colors, rect } = frame;
  isoBox(scene, rect(-0.2, -0.05, 0.075, 0.05), 3.4, 1.2, colors.chas);
  isoBox(scene, rect(0.035, -0.04, 0.075, 0.04), 4.6, 3.2, colors.deck, { tk: 1.1 });
  isoBox(scene, rect(-0.205, -0.035, -0.17, 0.035), 4.6, 3.6, colors.deck, { tk: 1.1 });
  isoBox(scene, rect(0.04, 0.042, 0.072, 0.07), 4.8, 2.6, shadeColor(colors.drum, 0.92), { tk: 1.1 });
  drawMixerDrum(frame, un);
};

/** How far before the middle of a concrete pump its boom rises. */
export const boomBase = 0.025;

const pump: BodyPainter = ({ scene, colors, dir, rect, spot }) => {
  const feet = [0.05, -0.17];
  const drawOutriggers = (way: 1 | -1) =>
    drawLines(
      scene,
      feet.map((u) => [spot(u, 0.06 * way, 4), spot(u + 0.01, 0.13 * way, 0)]),
      colors.dk,
      1.1,
    );
  const drawHopper = () => isoBox(scene, rect(-0.225, -0.05, -0.16, 0.05), 2.6, 3.2, colors.dk);

  drawOutriggers(-1);
  if (dir > 0) drawHopper();
  isoBox(scene, rect(-0.205, -0.07, 0.075, 0.07), 3.4, 2.4, colors.pump, { tk: 1.08 });
  if (dir < 0) drawHopper();
  isoBox(scene, rect(-0.01, -0.042, 0.06, 0.042), 5.8, 3.4, shadeColor(colors.pump, 0.9));
  for (const u of feet) isoBox(scene, rect(u - 0.005, 0.12, u + 0.025, 0.145), 0, 0.6, colors.wood);
  drawOutriggers(1);
};

const bedHeight = 4.5;

function drawBed({ scene, colors, rect }: VehicleFrame) {
  const plan = rect(-0.205, -0.074, 0.075, 0.074);
  isoBox(scene, plan, 3.4, bedHeight - 3.4, colors.deck, { noTop: true });
  fillGround(scene, plan, colors.deck, bedHeight);
}

/** Three pieces on a flatbed, the last one behind the cab. */
const threePlaces = [-0.16, -0.075, 0.01];

const blocks: BodyPainter = (frame, options) => {
  const { scene, colors, rect, side } = frame;
  const stack = scene.byNight(wallBlocks);
  const left = threePlaces.slice(threePlaces.length - piecesLeft(options, threePlaces.length));
  for (const u of fromAfar(frame, left)) {
    isoBox(scene, rect(u - 0.036, -0.056, u + 0.036, 0.056), bedHeight, 0.7, colors.wood);
    isoBox(scene, rect(u - 0.034, -0.054, u + 0.034, 0.054), 5.2, 3.4, stack);
    const face = side(u - 0.034, u + 0.034, 0.054);
    const straps = [6.4, 7.6].map((z) => [edgePoint(scene, face, 0, z), edgePoint(scene, face, 1, z)]);
    drawLines(scene, straps, shadeColor(stack, 0.72), 0.5);
  }
};

const panelConcrete: Pair = ['#cfcbc3', '#7d7a74'];
const panelOpening: Pair = ['#5f6a72', '#2a3036'];

/** Walls with a window, upright and one behind the other. The near one is lifted off first. */
const panels: BodyPainter = ({ scene, rect, side }, options) => {
  const places = [
    [-0.03, -0.012],
    [0.012, 0.03],
  ] as const;
  for (const [far, near] of places.slice(0, piecesLeft(options, places.length))) {
    isoBox(scene, rect(-0.19, far, 0.05, near), bedHeight, 7, scene.byNight(panelConcrete));
    edgeFace(scene, side(-0.19, 0.05, near), 0.35, 0.62, 6.6, 9.6, scene.byNight(panelOpening));
  }
};

/** Longer than the truck: a flag warns whoever drives behind. */
const rebar: BodyPainter = ({ scene, colors, rect, side, spot }) => {
  isoBox(scene, rect(-0.225, -0.05, 0.06, 0.05), bedHeight, 2.2, scene.byNight(rebarBundle), { tk: 1.2 });
  const face = side(-0.225, 0.06, 0.05);
  for (const t of [0.2, 0.55, 0.85]) edgeFace(scene, face, t, t + 0.03, bedHeight, 6.7, colors.dk);
  const { x, y } = spot(-0.235, 0, 6.4);
  fillRect(scene, x - 1, y - 1, 2.2, 1.6, scene.byNight(equipmentColors.signalRed));
};

const trees: BodyPainter = (frame, { un, k = 0 }) => {
  if (un && k > 0.5) return;
  const { scene, rect, ground } = frame;
  // Farther back on the ground is higher on the screen.
  const lift = 6.7 / tileHeight;
  for (const u of fromAfar(frame, threePlaces)) {
    const ball: Rect = rect(u - 0.022, -0.026, u + 0.022, 0.026);
    isoBox(scene, ball, bedHeight, 2.2, scene.byNight(equipmentColors.smallTimber));
    const { x, y } = ground(u, 0);
    drawTree(scene, x - lift, y - lift, 0.42, roundHalfUp(100 * u) + 3);
  }
};

const onBed =
  (drawLoad: BodyPainter): BodyPainter =>
  (frame, options) => {
    drawBed(frame);
    drawLoad(frame, options);
  };

/** What a truck carries behind its cab. */
export const truckBodies: Record<TruckKind, BodyPainter> = {
  dump,
  mixer,
  pump,
  rebar: onBed(rebar),
  blocks: onBed(blocks),
  panels: onBed(panels),
  trees: onBed(trees),
  flatbed: drawBed,
};
