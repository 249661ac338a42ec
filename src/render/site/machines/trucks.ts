/*
 * Draws three kinds of truck in the vehicle's own axes, through the frame that `vehicleFrame` lays
 * over a place on the site. Each exported function casts its shadow first and stops there in a
 * shadow pass; otherwise it paints chassis, load, cab and wheels. What is painted later covers
 * what came before, so the order of the calls is what gives depth. The dump truck and the mixer
 * can face either way and let `drawInDepth` choose between load and cab, while the flatbed has one
 * direction and a fixed order.
 */
import { shadeColor } from '../../../base/colors.ts';
import { clamp01, lerp } from '../../../base/numbers.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { fillPolygon, strokeLines, strokeSegment } from '../kit/faces.ts';
import type { BuildingModel } from '../kit/model.ts';
import { siteCabColor } from '../kit/palette.ts';
import type { Axis } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { castShadows } from '../kit/shadows.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedFace } from '../kit/textured.ts';
import { drawMixerDrum } from './mixer-drum.ts';
import { chassisColor, drawTruckCab, type VehicleFrame, vehicleFrame } from './vehicle-frame.ts';

/**
 * The middle of a wheel lies as high as its radius, so the tyre just touches the ground. Only the
 * side at positive `w` gets wheels, since the viewer never sees the other.
 */
function drawWheels({ wheel }: VehicleFrame, places: readonly number[], w: number, r: number) {
  for (const a of places) wheel(a, w, r, r);
}

/** From back to front: the cab covers the load, or the load the cab. */
function drawInDepth({ fl }: VehicleFrame, drawLoad: () => void, drawCab: () => void) {
  const [first, second] = fl > 0 ? [drawLoad, drawCab] : [drawCab, drawLoad];
  first();
  second();
}

const tipperHalf = 1.25;
/**
 * Top of the body's walls: its box starts at 0.85 and is 1.55 high. Earth and tarpaulin start from
 * here, so a change to that box must be made here too.
 */
const rim = 2.4;

/** The open body of a dump truck, with its ribs. */
function drawTipper(scene: SiteScene, { Q, box, fv }: VehicleFrame, color: string) {
  const w = tipperHalf;
  box(-4.3, -w, 1.7, w, 0.85, 1.55, color, { snow: false });
  const inside = [
    [-4.15, -1],
    [1.55, -1],
    [1.55, 1],
    [-4.15, 1],
  ] as const;
  // A dark face level with the rim stands for the hollow. It is 0.12 narrower on either side and
  // 0.15 shorter at either end, which leaves the top of the walls showing as a border.
  fillPolygon(
    scene,
    inside.map(([a, side]) => Q(a, side * (w - 0.12), rim)),
    shadeColor(color, 0.45),
  );
  // The ribs lie 0.01 outside the wall.
  for (const a of [-3.3, -2.1, -0.9, 0.3]) fv(w + 0.01, a, a + 0.14, 0.85, rim, shadeColor(color, 0.72));
  const width = Math.max(0.8, 0.06 * scene.viewScale);
  strokeSegment(scene, Q(-4.3, w, rim), Q(1.7, w, rim), shadeColor(color, 1.3), width);
}

/** Earth above the rim of the body: two slopes up to a ridge. The load is a share of its full height. */
function drawEarthLoad(scene: SiteScene, { Q }: VehicleFrame, load: number, place: readonly [number, number]) {
  const { snow, dirt2 } = scene.sitePalette;
  const earth = snow ? shadeColor(dirt2, 0.85) : dirt2;
  const w = tipperHalf - 0.15;
  // Only the ridge rises with the load, the foot of the heap stays as wide: 0.8 gives 2.4 + 0.72 =
  // 3.12.
  const ridge = [Q(0.7, 0, rim + 0.9 * load), Q(-3.2, 0, rim + 0.9 * load)] as const;
  const slope = (side: number) => [Q(-4.05, side * w, rim), Q(1.45, side * w, rim), ...ridge];
  // The far slope goes first, so that the near one covers it where they overlap; the grain comes
  // last, over the plain colours.
  fillPolygon(scene, slope(-1), shadeColor(earth, 0.85));
  fillPolygon(scene, slope(1), earth);
  fillPolygon(scene, [Q(1.45, -w, rim), Q(1.45, w, rim), ridge[0]], shadeColor(earth, 0.72));
  texturedFace(scene, slope(1), 'grain', 't', 1.5, [...place, 0], 0.9);
  texturedFace(scene, slope(-1), 'gravel', 't', 2, [...place, 0], 0.5);
}

const canvas: Pair = [townColors.canvas, '#868278'];

/**
 * A tarpaulin over the load, from `foot` up to its ridge, drawn from the cab so far toward the rear: on the road nobody
 * sees what lies below.
 */
function drawTarpaulin(scene: SiteScene, { Q, fv }: VehicleFrame, covered: number, foot: number, edge: number) {
  if (covered <= 0) return;
  const color = scene.byNight(canvas);
  // The front edge stays at 1.65 and the rear one moves: half covered, it lies at 1.65 - 0.5 *
  // 5.85 = -1.275. The cloth is 0.02 wider than the body, so it hangs just outside its walls.
  const [front, rear, w, ridge] = [1.65, lerp(1.65, -4.2, covered), tipperHalf + 0.02, edge + 0.85];
  const slope = (side: number) => [
    Q(rear, side * w, edge),
    Q(front, side * w, edge),
    Q(front, 0, ridge),
    Q(rear, 0, ridge),
  ];
  fillPolygon(scene, slope(-1), color);
  fillPolygon(scene, slope(1), shadeColor(color, 0.86));
  fillPolygon(scene, [Q(front, -w, edge), Q(front, w, edge), Q(front, 0, ridge)], shadeColor(color, 0.94));
  // Cloth hanging down the side, for the flatbed alone; on the dump truck `foot` and `edge` are
  // both the rim.
  if (foot < edge) fv(w, rear, front, foot, edge, shadeColor(color, 0.76));
}

/**
 * `load` is the share of a full heap and `covered` the share of the body's length under the
 * tarpaulin, both from 0 to 1.
 */
export function drawDumpTruck(
  scene: SiteScene,
  i: number,
  j: number,
  axis: Axis = 'y',
  load = 0.8,
  fl: 1 | -1 = 1,
  covered = 0,
) {
  const frame = vehicleFrame(scene, axis, i, j, fl);
  castShadows(scene, () => frame.sh(-4.3, -tipperHalf, 4, tipperHalf, 2.6));
  if (scene.shadowPass) return;
  const { Q, box } = frame;
  const paint = siteCabColor(scene);
  box(-4.1, -0.9, 3.8, 0.9, 0.45, 0.4, chassisColor, { snow: false });
  drawInDepth(
    frame,
    () => {
      drawTipper(scene, frame, shadeColor(paint, 0.92));
      // Below a fiftieth the heap would be flat, and the dark hollow stays in sight instead.
      if (load > 0.02) drawEarthLoad(scene, frame, load, [i, j]);
      drawTarpaulin(scene, frame, covered, rim, rim);
    },
    () => drawTruckCab(scene, frame, 1.85, 3.9, tipperHalf, paint),
  );
  // The pipe stands in the gap between the body, which ends at 1.7, and the cab, which begins at
  // 1.85. Drawn after both, it is hidden by neither.
  const exhaust = [Q(1.75, tipperHalf - 0.1, 1), Q(1.75, tipperHalf - 0.1, 3.3)] as const;
  strokeSegment(scene, ...exhaust, siteColors.exhaust[0], Math.max(1, 0.12 * scene.viewScale));
  drawWheels(frame, [-3.2, -1.9, 2.9], tipperHalf, 0.55);
}

export function drawMixerTruck(scene: SiteScene, i: number, j: number, axis: Axis = 'y', fl: 1 | -1 = 1) {
  const frame = vehicleFrame(scene, axis, i, j, fl);
  castShadows(scene, () => frame.sh(-4.2, -1.2, 3.9, 1.2, 3.2));
  if (scene.shadowPass) return;
  const { box } = frame;
  const { byNight } = scene;
  const steel = byNight(siteColors.darkSteel);
  const bare = { snow: false };
  box(-4, -0.9, 3.7, 0.9, 0.45, 0.45, byNight(siteColors.iron), bare);
  drawInDepth(
    frame,
    () => {
      // Two supports on top of the chassis, at 0.45 + 0.45 = 0.9, one near either end of the drum.
      // They come before it, so the drum covers them where they meet.
      box(-3.9, -0.6, -3.5, 0.6, 0.9, 1.9, steel, bare);
      box(1.2, -0.7, 1.6, 0.7, 0.9, 1.5, steel, bare);
      drawMixerDrum(scene, frame);
      box(1.6, -0.5, 1.85, 0.5, 2, 0.9, waterTank, bare);
    },
    () => drawTruckCab(scene, frame, 1.9, 3.9, 1.2, siteCabColor(scene)),
  );
  drawWheels(frame, [-3.3, -2, 2.9], 1.2, 0.55);
}
/**
 * May stand below the function that uses it, which reads it only when called, after the module has
 * loaded.
 */
const waterTank = '#c9ccd0';

/**
 * With its nose toward the street: up to three pallets of blocks, or of what the facade is made of once a queue has got
 * so far. The one that is being taken off fades.
 */
export function drawFlatbed(scene: SiteScene, i: number, j: number, model: BuildingModel, pallets = 3, covered = 0) {
  const frame = vehicleFrame(scene, 'y', i, j);
  const w = 1.25;
  castShadows(scene, () => frame.sh(-4.2, -w, 3.9, w, 2.2));
  if (scene.shadowPass) return;
  const { Q, box } = frame;
  const { siteCtx, byNight, sitePalette, viewScale } = scene;
  box(-4.2, -w, 1.6, w, 0.5, 0.45, byNight(siteColors.darkSteel), { snow: false });
  const edge = [[Q(-4.2, w, 0.95), Q(1.6, w, 0.95)]];
  strokeLines(scene, edge, byNight(siteColors.lightSteel), Math.max(1, 0.08 * viewScale));
  // Plain blocks until the list holds an entry whose `L.i` is 4 or more, from then on the colour
  // of the facade.
  const stack = model.list.some(({ L }) => L.i >= 4) ? byNight(model.st.face) : sitePalette.block;
  [-3.9, -2.1, -0.3].forEach((a, n) => {
    // The rearmost pallet goes first, each fading over the last fifth of its unit: at 2.1 it has 5
    // * 0.1 = 0.5 and the other two are whole, at 2 it is gone.
    const share = clamp01(5 * (pallets + n - 2));
    if (share === 0) return;
    siteCtx.globalAlpha = share;
    box(a, -1, a + 1.5, 1, 0.95, 0.15, byNight(siteColors.pallet), { snow: false });
    box(a + 0.05, -0.95, a + 1.45, 0.95, 1.1, 0.95, stack, { tx: 'blocks', m: 2.4 });
  });
  // Otherwise tarpaulin, cab and wheels would be as faint as the last pallet drawn.
  siteCtx.globalAlpha = 1;
  // The stacks reach 1.1 + 0.95 = 2.05, just under the cloth's edge at 2.1.
  drawTarpaulin(scene, frame, covered, 0.95, 2.1);
  drawTruckCab(scene, frame, 1.8, 3.9, w, siteCabColor(scene));
  drawWheels(frame, [-3.4, -2.3, 2.9], w, 0.5);
}
