import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { clamp01 } from '../../../base/numbers.ts';
import { slabThickness } from '../../common/house.ts';
import { baysOf, clearHeight } from '../house/measures.ts';
import { lightSlab } from '../house/storey-light.ts';
import { plainBox } from '../kit/boxes.ts';
import { fillFaceX, fillFaceY, fillTop, strokeLines } from '../kit/faces.ts';
import { type BuildingModel, frameSteps } from '../kit/model.ts';
import { type Place, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';
import { drawPumpTruck } from '../machines/pump-truck.ts';
import { drawFloorCrew } from './crew.ts';

/** The storey that is being poured, on a floor at height `h` of the house whose origin is (i0, 0). */
interface FrameFloor {
  K: BuildingModel;
  i0: number;
  h: number;
  seed: number;
}

/** Far corners of the columns, each 0.6 wide: two rows, the far one first. */
function columnPlaces({ Lx, Ly }: BuildingModel): Place[] {
  const { count, width } = baysOf(Lx);
  const along = Array.from({ length: count + 1 }, (_, k) => Math.min(Lx - 0.6, k * width));
  return [0.3, Ly - 0.9].flatMap((j) => along.map((u): Place => [u, j]));
}

/** Formwork grows around the columns, with their rebar sticking out of it. */
function drawColumnForms(scene: SiteScene, { K, i0, h, seed }: FrameFloor, share: number) {
  const { viewScale: s, sitePalette } = scene;
  const height = share * clearHeight;
  for (const [u, j] of columnPlaces(K)) {
    const look = { tx: 'ply', m: 1.2, noTop: true, ao: false, sh: false } as const;
    texturedBox(scene, i0 + u, j, i0 + u + 0.6, j + 0.6, h, height, sitePalette.form, look);
    const starter = [height, height + 0.8].map((z) => sitePoint(scene, i0 + u + 0.3, j + 0.3, h + z));
    strokeLines(scene, [starter], sitePalette.rebar, Math.max(1, 0.1 * s));
  }
  drawFloorCrew(scene, i0, h, { kind: 'tie', count: 3, seed, Lx: K.Lx, Ly: K.Ly });
}

/** Every so many units, from the first on. */
const steps = (first: number, end: number, step: number) =>
  Array.from({ length: Math.max(0, Math.ceil((end - first) / step)) }, (_, n) => first + n * step);

/** Props, and on them the boards on which the slab will lie; they spread from i = 0. */
function drawDeck(scene: SiteScene, { K: { Lx, Ly }, i0, h }: FrameFloor, share: number) {
  const { viewScale: s, sitePalette, byNight } = scene;
  const deck = h + clearHeight;
  const props = steps(1.5, Lx, 3)
    .filter((u) => u / Lx < share + 0.15)
    .flatMap((u) => steps(2, Ly, 3).map((j) => [sitePoint(scene, i0 + u, j, h), sitePoint(scene, i0 + u, j, deck)]));
  strokeLines(scene, props, byNight(siteColors.prop), Math.max(0.8, 0.08 * s));
  if (share <= 0) return;
  const end = i0 + Lx * share;
  const boards = topCorners(scene, i0, 0, end, Ly, deck);
  fillTop(scene, i0, 0, end, Ly, deck, sitePalette.form);
  texturedFace(scene, boards, 'ply', 't', 2.4, [i0, 0, deck], 0.9);
  fillFaceY(scene, Ly, i0, end, deck - 0.25, deck, shadeColor(sitePalette.form, 0.8));
  if (share === 1) fillFaceX(scene, end, 0, Ly, deck - 0.25, deck, shadeColor(sitePalette.form, 0.7));
}

/** A mesh of one unit, just above the boards. */
function drawMesh(scene: SiteScene, { K: { Lx, Ly }, i0, h }: FrameFloor, share: number) {
  const { viewScale: s, sitePalette } = scene;
  const z = h + clearHeight + 0.12;
  const end = Lx * share;
  const across = steps(0, end + 0.001, 1).map((u) => [sitePoint(scene, i0 + u, 0, z), sitePoint(scene, i0 + u, Ly, z)]);
  const along = steps(0, Ly + 0.001, 1).map((j) => [sitePoint(scene, i0, j, z), sitePoint(scene, i0 + end, j, z)]);
  strokeLines(scene, [...across, ...along], sitePalette.rebar, Math.max(0.6, 0.06 * s));
}

/** So much behind its front the concrete is still wet. */
const wetLength = 3;

function drawPour(scene: SiteScene, { K, i0, h }: FrameFloor, share: number) {
  const { sitePalette, byNight } = scene;
  const { Lx, Ly } = K;
  const top = h + clearHeight + slabThickness;
  const end = Lx * share;
  fillTop(scene, i0, 0, i0 + end, Ly, top, sitePalette.conc);
  texturedFace(scene, topCorners(scene, i0, 0, i0 + end, Ly, top), 'conc', 't', 4, [i0, 0, top], 0.85);
  const wet = byNight(siteColors.wetConcrete);
  fillTop(scene, i0 + Math.max(0, end - wetLength), 0, i0 + end, Ly, top + 0.01, wet);
  fillFaceY(scene, Ly, i0, i0 + end, top - slabThickness, top, shadeColor(sitePalette.conc, 0.86));
}

/** So much of a step, from 0 to 1, is done at a share of the storey. */
const partOf = (share: number, from: number, to: number) => clamp01((share - from) / (to - from));

/** On less of it there is no room for a crew: they still stand on the floor below. */
const leastDeck = 4;

/** Columns, formwork, rebar, concrete: one storey of the frame, of which a share is done. */
export function drawFrameFloor(scene: SiteScene, K: BuildingModel, i0: number, h: number, share: number, seed: number) {
  const floor: FrameFloor = { K, i0, h, seed };
  const { Lx, Ly } = K;
  const { columns, formwork, rebar } = frameSteps;
  if (share < columns) return drawColumnForms(scene, floor, partOf(share, 0, columns));

  for (const [u, j] of columnPlaces(K)) {
    plainBox(scene, i0 + u, j, i0 + u + 0.6, j + 0.6, h, clearHeight, scene.sitePalette.conc, { noTop: true });
  }
  const laid = partOf(share, columns, formwork);
  const hasRoom = Lx * laid >= leastDeck;
  const crew = { kind: 'slabRebar', count: 4, seed, Lx: Lx * laid, Ly } as const;
  if (!hasRoom) drawFloorCrew(scene, i0, h, { ...crew, Lx });
  drawDeck(scene, floor, laid);
  if (!hasRoom) return;

  if (share >= formwork) drawMesh(scene, floor, partOf(share, formwork, rebar));
  const deck = h + clearHeight;
  if (share >= formwork) lightSlab(scene, i0, Lx, Ly, deck);
  if (share < rebar) return drawFloorCrew(scene, i0, deck + 0.15, crew);

  const poured = partOf(share, rebar, 1);
  drawPour(scene, floor, poured);
  drawPumpTruck(scene, K, i0, Lx * poured, deck + slabThickness);
  drawFloorCrew(scene, i0, deck + slabThickness, { ...crew, kind: 'pour' });
}

/** Blocks for the next walls, on a storey with openings all around. */
export function drawBlockPallets(scene: SiteScene, i0: number, h: number, Lx: number, Ly: number, seed: number) {
  const { sitePalette, byNight } = scene;
  for (const k of [0, 1, 2]) {
    const u = 2 + latticeNoise(seed, k) * (Lx - 5);
    const j = 2 + latticeNoise(seed, k + 9) * (Ly - 4);
    // Deeper in, the slab above hides them.
    if (Math.min(Lx - u - 1.2, Ly - j - 1) >= clearHeight) continue;
    const i = i0 + u;
    plainBox(scene, i, j, i + 1.2, j + 1, h, 0.15, byNight(siteColors.pallet));
    plainBox(scene, i + 0.05, j + 0.05, i + 1.15, j + 0.95, h + 0.15, 0.9, sitePalette.block);
  }
}
