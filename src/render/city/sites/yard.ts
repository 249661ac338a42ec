import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { clamp01, lerp } from '../../../base/numbers.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { StageRecord } from '../../../sim/records/project.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { equipmentColors } from '../../common/equipment-colors.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { pushItem } from '../kit/draw-list.ts';
import { type Edge, edgeFace, insetRect } from '../kit/footprints.ts';
import { isoPoint } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLines, fillDisc, fillGround, fillPoly, fillRect, isoBox } from '../kit/shapes.ts';
import { type Pane, wallLines, wallPanes } from '../kit/structures/walls.ts';
import { isInGate, trafficPhase } from './machines/gate-traffic.ts';
import { drawMaterialPiece, type MaterialPiece } from './machines/loads.ts';
import { drawMapWorker, drawShuttlingWorker } from './workers.ts';

/** Units of the ground: the fence runs so far inside the plot, and leaves its front open at the right end. */
const inset = 0.03;
const gateWidth = 0.25;
/** Of the barrier, from the same end. */
const postPlace = 0.24;
/** Pixels. */
const fenceHeight = 4;

const edge = (ax: number, ay: number, bx: number, by: number): Edge => ({ a: { x: ax, y: ay }, b: { x: bx, y: by } });

const bannerCloth: Pair = ['#f4f2ea', '#c4bda8'];
const bannerInk: Pair = ['#34404e', '#2b3a4f'];

/** Shares of the fence. */
type Banner = readonly [from: number, to: number];

/** Printed cloth along a fence: a mark, two lines of text, and a band in the builder's colour. */
function drawBanners(scene: CityMapScene, fence: Edge, banners: readonly Banner[], band: string) {
  const ink = scene.byNight(bannerInk);
  const part = (from: number, to: number, low: number, high: number) =>
    banners.map(([a, b]): Pane => [lerp(a, b, from), lerp(a, b, to), low, high]);
  wallPanes(scene, fence, part(0, 1, 0.6, 3.7), scene.byNight(bannerCloth));
  wallPanes(scene, fence, part(0, 1, 0.6, 1.3), band);
  wallPanes(scene, fence, part(0, 0.16, 1.3, 3.7), ink);
  if (!scene.zoomDetail) return;
  const line = (to: number, z: number) => part(0.24, to, z, z).map(([from, end]) => [from, z, end, z] as const);
  wallLines(scene, fence, line(0.86, 3), ink, 0.9);
  wallLines(scene, fence, line(0.7, 2.1), shadeColor(ink, 1.6), 0.5);
}

const fenceLine = (X: number, Y: number): Rect => insetRect([X, Y, X + 1, Y + 1], inset);

function drawWall(scene: CityMapScene, side: Edge, shade: number) {
  edgeFace(scene, side, 0, 1, 0, fenceHeight, shadeColor(scene.byNight(townColors.hoarding), shade));
}

/** Bare earth up to the fence, and its far sides. A street lamp at the corner of the plot stands behind them. */
export function drawEnclosure(scene: CityMapScene, X: number, Y: number) {
  const [x0, y0, x1, y1] = fenceLine(X, Y);
  fillGround(scene, [x0, y0, x1, y1], scene.palette.dirt);
  drawWall(scene, edge(x0, y0, x1, y0), 1);
  drawWall(scene, edge(x0, y0, x0, y1), 0.85);
}

const frontBanners: Banner[] = [
  [0.06, 0.46],
  [0.54, 0.94],
];
const rightBanners: Banner[] = [
  [0.08, 0.46],
  [0.54, 0.92],
];

/** Queues the fence before a site, from the far corner of the plot, with its banners. The player's band is orange. */
export function drawPlotFence(
  scene: CityMapScene,
  plot: Pick<Plot, 'id'>,
  X: number,
  Y: number,
  mine: boolean,
  hasTraffic: boolean,
) {
  const [x0, y0, x1, y1] = fenceLine(X, Y);
  const band = mine ? scene.palette.accent : scene.palette.metro;
  const drawRight = () => {
    const right = edge(x1, y1, x1, y0);
    drawWall(scene, right, 0.8);
    drawBanners(scene, right, rightBanners, band);
  };
  const drawNear = () => {
    const front = edge(x0, y1, x1 - gateWidth, y1);
    drawWall(scene, front, 1.1);
    drawBanners(scene, front, frontBanners, band);
    drawRight();
    const post = x1 - postPlace;
    isoBox(scene, [post - 0.012, y1 - 0.012, post + 0.012, y1 + 0.012], 0, 4.4, scene.byNight(gatePost));
  };
  pushItem(scene, x1 + y1 + 0.05, drawNear, { still: `fence ${mine}` });
  // A truck stands before everything on the plot, but behind this side of the fence.
  const isTruckInside = hasTraffic && isInGate(trafficPhase(plot, scene.mapClock)) && !scene.reducedMotion;
  if (isTruckInside)
    pushItem(scene, x1 + y1 + 0.05, drawRight, { fp: [x1, y0, x1, y1], fh: fenceHeight, still: `fence ${mine}` });
}

const gatePost: Pair = [equipmentColors.pole[0], '#5d646a'];
const boomRed = '#d8342a';
const gateLamp = '#ffb02a';

/** A boom across the gate at (x, y) that rises for every truck, as long as any come. */
function drawBarrier(scene: CityMapScene, plot: Pick<Plot, 'id'>, x: number, y: number, hasTraffic: boolean) {
  const { mapClock, reducedMotion, dark } = scene;
  const phase = trafficPhase(plot, mapClock);
  const isStill = reducedMotion || !hasTraffic;
  const opening = isStill ? 0 : clamp01(Math.min((phase - 0.2) / 0.06, (0.8 - phase) / 0.06));
  const hinge = isoPoint(scene, x, y, 4);
  const closed = isoPoint(scene, x + 0.22, y, 4);
  const tip = { x: lerp(closed.x, hinge.x + 2, opening), y: lerp(closed.y, hinge.y - 20, opening) };
  const at = (share: number): Point => ({ x: lerp(hinge.x, tip.x, share), y: lerp(hinge.y, tip.y, share) });
  const stripes = (first: number) => [0, 2, 4].map((i) => [at((first + i) / 6), at((first + i + 1) / 6)]);
  drawLines(scene, stripes(0), boomRed, 1.4);
  drawLines(scene, stripes(1), scene.byNight(equipmentColors.paint), 1.4);
  const isLit = isStill || Math.floor(mapClock / 600) % 2 === 1;
  if (dark && isLit) fillDisc(scene, isoPoint(scene, x, y, 5.2), 1.1, gateLamp);
}

const pipe: Pair = equipmentColors.darkSteel;
const pipeBore: Pair = ['#3b4248', '#1a1e22'];
const tripod: Pair = equipmentColors.board;
const instrument: Pair = equipmentColors.machine;

/** Seen end on: two, and one on top of them. */
function drawPipes(scene: CityMapScene, x: number, y: number) {
  const ends = [0, 2, 1].map((i) => isoPoint(scene, x + 0.012 * i, y, i === 1 ? 2.3 : 0.9));
  for (const end of ends) {
    fillDisc(scene, end, 1.3, scene.byNight(pipe));
    fillDisc(scene, end, 0.6, scene.byNight(pipeBore));
  }
}

function drawSurveyor(scene: CityMapScene, x: number, y: number) {
  const head = isoPoint(scene, x, y, 4.2);
  const feet = [
    isoPoint(scene, x - 0.012, y + 0.012),
    isoPoint(scene, x + 0.012, y + 0.01),
    isoPoint(scene, x, y - 0.014),
  ];
  drawLines(
    scene,
    feet.map((foot) => [foot, head]),
    scene.byNight(tripod),
    0.6,
  );
  fillRect(scene, head.x - 1.2, head.y - 2.4, 2.4, 2.4, scene.byNight(instrument));
  drawMapWorker(scene, x + 0.02, y + 0.035, 0, 0, false, 2);
}

const barrow: Pair = ['#3f7fc0', '#33599e'];

/** Somebody who brings things to and fro, along the far fence. */
function drawBarrowMan(scene: CityMapScene, x: number, y: number, distance: number, phase: number) {
  const man = drawShuttlingWorker(scene, { x, y, distance, speed: 0.035, wait: 3, phase, id: 9 });
  const { x: left, y: top } = isoPoint(scene, man.x + 0.03, y);
  const tray = [
    [-2.6, -3.4],
    [2.6, -3.6],
    [1.6, -1.2],
    [-1.6, -1],
  ] as const;
  fillPoly(
    scene,
    tray.map(([dx, dy]) => ({ x: left + dx, y: top + dy })),
    scene.byNight(barrow),
  );
  fillDisc(scene, { x: left + 2.2, y: top - 0.7 }, 0.9, townColors.tyre);
}

type Stack = readonly [x: number, y: number, z: number, piece: MaterialPiece];

/** What lies ready, by stage, from the far corner of the plot. */
function storesAt(stage: number): Stack[] {
  const pallet = (h: number): MaterialPiece => ({ kind: 'pallet', h });
  const bars: MaterialPiece = { kind: 'rebar', h: 1.2 };
  return [
    ...(stage <= 2
      ? ([0, 1.2] as const).map((z): Stack => [0.8, 0.058, z, bars])
      : ([0.76, 0.85] as const).map((x): Stack => [x, 0.06, 0, pallet(3.4)])),
    [0.062, 0.2, 0, pallet(stage <= 1 ? 2 : 3.4)],
    [0.062, 0.29, 0, pallet(2.6)],
  ];
}

/** From then on the yard is cleared for lawns and paths; a share of the landscaping. */
export const yardIsCleared = 0.3;

/** Queues the barrier at the gate and whatever lies and happens in the yard, from the far corner of the plot. */
export function drawPlotYard(
  scene: CityMapScene,
  plot: Pick<Plot, 'id' | 'loc'>,
  X: number,
  Y: number,
  { i, land }: Pick<StageRecord, 'i' | 'land'>,
  hasTraffic: boolean,
) {
  const [x1, y1] = [X + 1 - inset, Y + 1 - inset];
  pushItem(scene, x1 + y1 + 0.07, () => drawBarrier(scene, plot, x1 - postPlace, y1, hasTraffic));
  if (land >= yardIsCleared) return;

  const isSurveyed = i <= 1;
  const stores = () => {
    for (const [x, y, z, piece] of storesAt(i)) drawMaterialPiece(scene, X + x, Y + y, z, piece);
    if (scene.zoomDetail) drawPipes(scene, X + 0.62, Y + 0.055);
    if (isSurveyed) drawSurveyor(scene, X + 0.075, Y + 0.42);
  };
  pushItem(scene, X + Y + 0.62, stores, { still: `stores ${i}` });
  // A shed takes the corner of an industrial plot.
  const [start, way] = plot.loc === 'industry' ? [0.34, 0.2] : [0.16, 0.38];
  const phase = seededHash(plot.id * 31 + 7, 4);
  pushItem(scene, X + Y + 0.62, () => drawBarrowMan(scene, X + start, Y + 0.06, way, phase));
}
