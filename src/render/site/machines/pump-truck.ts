import { shadeColor } from '../../../base/colors.ts';
import { lerp } from '../../../base/numbers.ts';
import { fillEllipse, type Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import type { BuildingModel } from '../kit/model.ts';
import { sitePoint } from '../kit/projection.ts';
import { shiftUp, strokeBeam, strokeRound } from '../kit/round-lines.ts';
import type { SiteScene } from '../kit/scene.ts';
import { castShadows } from '../kit/shadows.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedBox } from '../kit/textured.ts';
import { drawTruckCab, type VehicleFrame, vehicleFrame } from './vehicle-frame.ts';

const cabColor: Pair = ['#e8eef2', '#c6cbcf'];
const farPad = '#4a3a28';
const boomEdge = '#f0905a';
const joint = '#2a2d31';
const hose = '#1e1f22';

/** Places along the truck where a leg stands out to either side, and how far. */
const legs = [-3, 1.4];
const legReach = 2.6;

/** Both legs of one side, each on a pad: −1 is the far side. */
function drawOutriggers(scene: SiteScene, { Q, box }: VehicleFrame, side: 1 | -1) {
  const { byNight, viewScale } = scene;
  const out = side * legReach;
  const color = side > 0 ? byNight(siteColors.pallet) : farPad;
  const drawPad = (a: number) => box(a - 0.4, out - 0.4, a + 0.4, out + 0.4, 0, 0.12, color);
  const drawLeg = (a: number) => {
    const leg = [Q(a, side > 0 ? 0.9 : -1.04, 0.95), Q(a, out, 0.6), Q(a, out, 0.12)];
    strokeRound(scene, leg, byNight(siteColors.pole), Math.max(1, 0.16 * viewScale));
  };
  // The body hides the head of a far leg; a near one stands before its pad's middle.
  for (const draw of side > 0 ? [drawLeg, drawPad] : [drawPad, drawLeg]) legs.forEach(draw);
}

function drawBody(scene: SiteScene, frame: VehicleFrame) {
  const { box, wheel } = frame;
  const { byNight } = scene;
  box(-4.2, -0.9, 3.5, 0.9, 0.45, 0.45, byNight(siteColors.iron), { snow: false });
  box(-4.2, -1.25, 1.6, 1.25, 0.9, 1, byNight(siteColors.pumpBody));
  box(-4.7, -0.8, -4, 0.8, 0.7, 0.9, byNight(siteColors.pumpRed));
  drawTruckCab(scene, frame, 1.8, 3.7, 1.25, byNight(cabColor));
  for (const a of [-3.4, -2.2, 2.8]) wheel(a, 1.25, 0.55, 0.55);
}

/** One of three sections, each thinner than the one before. */
function drawSection(scene: SiteScene, place: 0 | 1 | 2, joints: readonly Point[]) {
  const red = scene.byNight(siteColors.pumpRed);
  const section = joints.slice(place, place + 2);
  const width = Math.max(1.5, (0.5 - 0.1 * place) * scene.viewScale);
  strokeBeam(scene, section, red, width, boomEdge);
  strokeRound(scene, shiftUp(section, -0.6 * width), shadeColor(red, 0.45), Math.max(0.6, 0.22 * width));
}

/** What has just run out of the hose, and the hose that ends in it. */
function drawOutlet(scene: SiteScene, from: Point, to: Point) {
  const { viewScale: s, siteCtx: ctx, sitePalette } = scene;
  fillEllipse(ctx, to.x, to.y, 1.1 * s, 0.55 * s, shadeColor(sitePalette.conc, 0.62));
  fillEllipse(ctx, to.x, to.y - 0.08 * s, 0.7 * s, 0.35 * s, shadeColor(sitePalette.conc, 0.8));
  strokeRound(scene, [from, { x: to.x, y: to.y - 0.1 * s }], hose, Math.max(1.2, 0.26 * s));
}

/**
 * The concrete pump before the house whose origin is (i0, 0). Its hose sweeps over the whole depth at `pourA` along the
 * house, on a surface at height `pourH`. Where the ground may hide the end of the boom, `inSight` draws what is seen of it.
 */
export function drawPumpTruck(
  scene: SiteScene,
  { Lx, Ly, groundLx = Lx }: Pick<BuildingModel, 'Lx' | 'Ly' | 'groundLx'>,
  i0: number,
  pourA: number,
  pourH: number,
  inSight = (paint: () => void) => paint(),
) {
  const [ti, tj] = [i0 + groundLx + 4.5, Ly + 5.5];
  const frame = vehicleFrame(scene, 'y', ti, tj);
  castShadows(scene, () => {
    frame.sh(-4.2, -1.25, 3.7, 1.25, 2.4);
    for (const b of [-legReach, legReach]) for (const a of legs) frame.sh(a - 0.4, b - 0.4, a + 0.4, b + 0.4, 0.2);
  });
  if (scene.shadowPass) return;

  drawOutriggers(scene, frame, -1);
  drawBody(scene, frame);
  drawOutriggers(scene, frame, 1);
  const turret = scene.byNight(siteColors.pumpRed);
  texturedBox(scene, ti - 0.6, tj - 0.6, ti + 0.6, tj + 0.6, 1.9, 1.2, turret, { ao: false, sh: false });

  const sway = scene.reducedMotion ? 0 : Math.sin(scene.siteClock / 2400) * Ly * 0.3;
  // Into the wet concrete, not over its edge.
  const [pi, middle] = [i0 + Math.max(pourA / 2, pourA - 1.4), Ly / 2];
  const toward = (share: number, j: number, h: number) =>
    sitePoint(scene, lerp(ti, pi, share), lerp(tj, j, share), pourH + h);
  const joints = [
    sitePoint(scene, ti, tj, 3.2),
    toward(0.3, middle, 9),
    toward(0.75, middle + sway, 7),
    toward(1, middle + sway, 3),
  ];
  drawSection(scene, 0, joints);
  drawSection(scene, 1, joints);
  inSight(() => {
    drawSection(scene, 2, joints);
    drawOutlet(scene, joints[3] as Point, toward(1, middle + sway, 0));
  });
  const radius = Math.max(1.5, 0.28 * scene.viewScale);
  for (const { x, y } of joints.slice(0, 3)) fillEllipse(scene.siteCtx, x, y, radius, radius, joint);
}
