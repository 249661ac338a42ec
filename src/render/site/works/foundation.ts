/*
 * Paints a foundation from a single progress number, `found`, and keeps no state, so equal input
 * gives an equal picture. `drawFoundation` turns `found` into two distances along i, measured from
 * `i0`: how far the bars are tied and how far the concrete reaches. The helpers share one `Slab`
 * record and take such a distance as `end`. Nothing sorts by depth: later paint covers earlier
 * paint, so the order of the calls decides what is hidden. Heights count upwards from `z`, and the
 * small offsets between them keep the layers in order.
 */
import { shadeColor } from '../../../base/colors.ts';
import { clamp01, roundHalfUp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { townColors } from '../../common/town-colors.ts';
import { fillFaceX, fillFaceY, fillTop, strokeLines } from '../kit/faces.ts';
import type { BuildingModel } from '../kit/model.ts';
import { faceXCorners, faceYCorners, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedFace } from '../kit/textured.ts';

/** How much of the slab is poured. Its upper side lies so far above the floor of the pit. */
export const pouredShare = (found: number) => clamp01((found - 0.45) / 0.55);
/**
 * Above the upper mesh at 0.78, so the concrete buries both layers, and below the top of the
 * formwork at 1, so the boards still stand out by 0.15.
 */
export const slabTop = 0.85;

/** A slab under way in the pit; its corner stands at (i0, 0), and `z` is the floor. */
interface Slab {
  scene: SiteScene;
  i0: number;
  Lx: number;
  Ly: number;
  z: number;
}

/** The edges of the formwork stand around the slab, on the lean concrete. */
const formEdge = 0.4;
/**
 * Foot and top above `z`; the foot matches the upper side of the lean concrete, which is laid at z
 * + 0.1.
 */
const formHeight = [0.1, 1] as const;

function drawBackBoards({ scene, i0, Lx, Ly, z }: Slab) {
  const { form } = scene.sitePalette;
  const [left, back] = [i0 - formEdge, -formEdge];
  const [foot, top] = [z + formHeight[0], z + formHeight[1]];
  const corner = [left, back, foot] as const;
  // The fixed plane comes first, then the range along the other axis, then the heights. Fill and
  // texture share the tuple, so they cannot drift apart.
  const alongJ = [left + 0.05, back, Ly + formEdge, foot, top] as const;
  fillFaceX(scene, ...alongJ, shadeColor(form, 0.72));
  texturedFace(scene, faceXCorners(scene, ...alongJ), 'plank', 'x', 1.6, corner, 0.9);
  const alongI = [back + 0.05, left, i0 + Lx + formEdge, foot, top] as const;
  fillFaceY(scene, ...alongI, shadeColor(form, 0.88));
  texturedFace(scene, faceYCorners(scene, ...alongI), 'plank', 'y', 1.6, corner, 0.9);
}

function drawFrontBoards({ scene, i0, Lx, Ly, z }: Slab) {
  const { form } = scene.sitePalette;
  const [left, right, front] = [i0 - formEdge, i0 + Lx + formEdge, Ly + formEdge];
  const [foot, top] = [z + formHeight[0], z + formHeight[1]];
  const alongI = [front, left, right, foot, top] as const;
  fillFaceY(scene, ...alongI, shadeColor(form, 0.86));
  texturedFace(scene, faceYCorners(scene, ...alongI), 'plank', 'y', 1.6, [left, front, foot], 0.9);
  const alongJ = [right, -formEdge, front, foot, top] as const;
  fillFaceX(scene, ...alongJ, shadeColor(form, 0.7));
  texturedFace(scene, faceXCorners(scene, ...alongJ), 'plank', 'x', 1.6, [right, -formEdge, foot], 0.9);
  const studs: Point[][] = [];
  // The first stud stands one unit in from the left edge. With i0 = 0 and Lx = 10 the boards run
  // from -0.4 to 10.4, which gives seven studs, from 0.6 to 10.2.
  for (let i = left + 1; i < right; i += 1.6) {
    studs.push([sitePoint(scene, i, front + 0.02, foot), sitePoint(scene, i, front + 0.02, top)]);
  }
  strokeLines(scene, studs, shadeColor(form, 0.55), Math.max(1, 0.1 * scene.viewScale));
}

const barGap = 0.8;

/** Two layers of bars both ways, tied from the near end up to `end`. */
function drawMesh({ scene, i0, Ly, z }: Slab, end: number) {
  const { viewScale, sitePalette } = scene;
  const layer = (h: number) => {
    const bars: Point[][] = [];
    // Bars across appear one by one as `end` passes them, while those along i lengthen steadily.
    // At `end` = 2 there are bars at 0, 0.8 and 1.6; at 0 the first one is already there.
    for (let a = 0; a <= end; a += barGap) bars.push([sitePoint(scene, i0 + a, 0, h), sitePoint(scene, i0 + a, Ly, h)]);
    for (let b = 0; b <= Ly; b += barGap) bars.push([sitePoint(scene, i0, b, h), sitePoint(scene, i0 + end, b, h)]);
    return bars;
  };
  const width = Math.max(0.6, 0.06 * viewScale);
  strokeLines(scene, layer(z + 0.38), shadeColor(sitePalette.rebar, 0.7), width);
  strokeLines(scene, layer(z + 0.78), sitePalette.rebar, width);
}

/** In frost, fresh concrete lies under mats until it is hard. */
function drawBlankets({ scene, i0, Ly, z }: Slab, end: number) {
  // `end` is already four units short of the concrete's front, so the mats never touch the three
  // wet units.
  const { byNight } = scene;
  const mats = [i0, 0.3, i0 + end, Ly - 0.3, z + 0.95] as const;
  const color = byNight(townColors.hoarding);
  fillTop(scene, ...mats, color);
  texturedFace(scene, topCorners(scene, ...mats), 'grain', 't', 2, [i0, 0, z], 0.5);
  const seams: Point[][] = [];
  for (let a = 3; a < end; a += 3) {
    seams.push([sitePoint(scene, i0 + a, 0.3, z + 0.96), sitePoint(scene, i0 + a, Ly - 0.3, z + 0.96)]);
  }
  strokeLines(scene, seams, shadeColor(color, 0.7), 1);
}

/** Concrete up to `end`; its last three units are still wet. */
function drawPour(slab: Slab, end: number) {
  const { scene, i0, Ly, z } = slab;
  const { sitePalette, byNight } = scene;
  const top = z + slabTop;
  const poured = [i0, 0, i0 + end, Ly, top] as const;
  fillTop(scene, ...poured, sitePalette.conc);
  texturedFace(scene, topCorners(scene, ...poured), 'conc', 't', 4, [i0, 0, top], 0.85);
  // Near the start the strip is cut off at the slab's edge: at `end` = 2 everything poured is wet.
  fillTop(scene, i0 + Math.max(0, end - 3), 0, i0 + end, Ly, top + 0.002, byNight(siteColors.wetConcrete));
  fillFaceX(scene, i0 + end, 0, Ly, z + 0.4, top, shadeColor(sitePalette.conc, 0.62));
  const strokes = [0, 1, 2, 3, 4].map((n) => {
    const b = Ly * (0.15 + 0.17 * n);
    return [
      sitePoint(scene, i0 + Math.max(0, end - 2.6), b, top + 0.01),
      sitePoint(scene, i0 + Math.max(0, end - 1.2), b + 0.9, top + 0.01),
    ];
  });
  strokeLines(scene, strokes, byNight(siteColors.paint), 1);
  if (sitePalette.snow && end > 4) drawBlankets(slab, end - 4);
}

/** Bars that stand up where the columns of the ground storey will be. */
function drawStarterBars({ scene, i0, Lx, Ly, z }: Slab, end: number) {
  const { viewScale, sitePalette } = scene;
  const spans = Math.max(2, roundHalfUp(Lx / 7));
  // Lx = 20 gives three spans and places at 0.3, 6.97, 13.63 and 19.7, the last held back from the
  // edge. Each place reached by `end` gets two rows of four bars.
  const bars = Array.from({ length: spans + 1 }, (_, n) => Math.min(Lx - 0.3, (n * Lx) / spans + 0.3))
    .filter((a) => a <= end)
    .flatMap((a) => [0.6, Ly - 0.6].map((b) => [a, b] as const))
    .flatMap(([a, b]) => [-0.15, 0.15].flatMap((da) => [-0.15, 0.15].map((db) => [i0 + a + da, b + db] as const)))
    .map(([i, j]) => [sitePoint(scene, i, j, z + 0.8), sitePoint(scene, i, j, z + 2.1)]);
  strokeLines(scene, bars, shadeColor(sitePalette.rebar, 1.1), Math.max(0.8, 0.07 * viewScale));
}

/** What stands in the pit once it is deep enough: lean concrete, formwork, two meshes, and the slab that covers them. */
export function drawFoundation(
  scene: SiteScene,
  { Lx, Ly }: Pick<BuildingModel, 'Lx' | 'Ly'>,
  found: number,
  i0: number,
  z: number,
) {
  const slab: Slab = { scene, i0, Lx, Ly, z };
  const lean = [i0 - 0.8, -0.8, i0 + Lx + 0.8, Ly + 0.8, z + 0.1] as const;
  fillTop(scene, ...lean, scene.sitePalette.conc2);
  texturedFace(scene, topCorners(scene, ...lean), 'conc', 't', 4, [i0, 0, z], 0.9);
  drawBackBoards(slab);
  // The factor 1.15 completes the mesh at `found` of about 0.35, before pouring starts at 0.45. At
  // 0.2, 57.5% of the length is tied.
  const tied = Lx * Math.min(1, 1.15 * clamp01(found / 0.4));
  drawMesh(slab, tied);
  const poured = pouredShare(found);
  if (poured > 0) drawPour(slab, Lx * poured);
  // After the pour, because these bars rise through the slab to z + 2.1.
  drawStarterBars(slab, tied);
  // Last, because the boards stand in front of the slab, whose side at Ly `drawPour` leaves
  // unpainted.
  drawFrontBoards(slab);
}
