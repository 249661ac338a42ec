import { shadeColor } from '../../../base/colours.ts';
import type { Point } from '../../common/canvas.ts';
import { builtStoreys, floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { fillFaceY, fillPolygon, strokeLines, strokeSegment } from '../kit/faces.ts';
import { glowSprite } from '../kit/marks.ts';
import { glowColours, siteColours } from '../kit/materials.ts';
import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { texturedBox } from '../kit/textured.ts';
import { drawCraneLoad, type HookLoad } from './crane-loads.ts';

const leastFloors = 12;
const [ci, cj] = [-4.6, -4.4];
const counterJib = 8;

const deck: Pair = ['rgba(120,126,132,0.85)', 'rgba(84,92,104,0.85)'];
const weight: Pair = ['#8b9399', '#666e78'];
const cab = '#e8eef2';
const litCab = '#f0d890';
const rope = '#2a2a2a';
const trolley = '#3a3f44';
const warningLight = '#ff5040';

/** From the finished foundation until the facade is almost done, beside tall houses. */
const isNeeded = ({ floors }: BuildingModel, { fin, started, L }: QueueEntry) =>
  floors >= leastFloors && started && !fin && L.found >= 1 && L.facade <= 0.92;

/** A place along the jib, across it and up. */
type OnCrane = (u: number, v: number, h: number) => Point;

interface Crane {
  scene: SiteScene;
  at: OnCrane;
  /** Where the jib meets the mast. */
  top: number;
  reach: number;
  chord: string;
  lattice: string;
  thick: number;
  thin: number;
}

function drawMast({ scene, at, top, chord, lattice, thick, thin }: Crane) {
  const bays: Point[][] = [];
  for (let h = 0.7; h < top; h += 2) {
    const corner = at(0.8, 0.8, h + 2);
    bays.push([at(0.8, -0.8, h), corner], [at(0.8, -0.8, h), at(0.8, 0.8, h)]);
    bays.push([at(-0.8, 0.8, h), corner], [at(-0.8, 0.8, h), at(0.8, 0.8, h)]);
  }
  strokeLines(scene, bays, lattice, thin);
  const corners = [
    [0.8, -0.8],
    [0.8, 0.8],
    [-0.8, 0.8],
  ] as const;
  const posts = corners.map(([u, v]) => [at(u, v, 0.7), at(u, v, top)]);
  strokeLines(scene, posts, chord, thick);
}

function drawCounterJib({ scene, at, top }: Crane) {
  const floor = [at(-counterJib, -0.9, top), at(-0.5, -0.9, top), at(-0.5, 0.9, top), at(-counterJib, 0.9, top)];
  fillPolygon(scene, floor, scene.byNight(deck));
  for (let n = 0; n < 4; n++) {
    const u = ci - 7.6 + 0.55 * n;
    texturedBox(scene, u, cj - 1, u + 0.45, cj + 1, top - 2, 2, scene.byNight(weight), { ao: false });
  }
}

function drawJib({ scene, at, top, reach, chord, lattice, thick, thin }: Crane, ridge: (u: number) => number) {
  const bays: Point[][] = [];
  for (let u = 0; u < reach; u += 2) {
    for (const v of [-0.6, 0.6]) {
      bays.push([at(u, v, top), at(u + 1, 0, ridge(u + 1)), at(Math.min(reach, u + 2), v, top)]);
    }
  }
  strokeLines(scene, bays, lattice, thin);
  const apex = at(0, 0, top + 6);
  const chords = [
    [at(0, -0.6, top), at(reach, -0.6, top)],
    [at(0, 0.6, top), at(reach, 0.6, top)],
    [at(0, 0, ridge(0)), at(reach, 0, ridge(reach))],
    [apex, at(0.6 * reach, 0, ridge(0.6 * reach))],
    [apex, at(-counterJib, 0, top + 1), at(-counterJib, 0, top)],
    [at(0.8, 0.8, top), apex, at(-0.8, -0.8, top)],
    [at(0.8, -0.8, top), apex, at(-0.8, 0.8, top)],
  ];
  strokeLines(scene, chords, chord, thick);
}

function drawCab({ scene, top }: Crane) {
  const { siteNight, sitePalette } = scene;
  texturedBox(scene, ci + 0.4, cj + 0.6, ci + 1.8, cj + 1.8, top - 2.2, 2, cab, { ao: false });
  const pane = siteNight ? litCab : sitePalette.glass;
  fillFaceY(scene, cj + 1.81, ci + 0.6, ci + 1.6, top - 1.4, top - 0.4, pane);
}

const loadFor = (stage: number): HookLoad => (stage <= 2 ? 'form' : stage === 3 ? 'block' : 'panel');

/** The load hangs a storey and a half above what stands of the frame. */
function drawHook({ scene, at, top, reach, thin }: Crane, model: BuildingModel, { L }: QueueEntry) {
  const u = 0.55 * reach;
  const storeys = Math.ceil(builtStoreys(model.floors, L.frame));
  const hook = Math.min(top - 3, Math.max(4, storeys + 1.5) * floorHeight + 2);
  texturedBox(scene, ci + u - 0.4, cj - 0.5, ci + u + 0.4, cj + 0.5, top - 0.35, 0.3, trolley, { snow: false });
  strokeSegment(scene, at(u, 0, top), at(u, 0, hook), rope, thin);
  const slings = [at(u - 0.5, 0, hook - 0.9), at(u, 0, hook), at(u + 0.5, 0, hook - 0.9)];
  strokeLines(scene, [slings], scene.byNight(siteColours.sling), thin);
  drawCraneLoad(scene, ci + u, cj, hook - 1.6, loadFor(L.i), model);
}

function drawWarningLights({ scene, at, top, reach }: Crane, ridge: (u: number) => number) {
  const { siteCtx: ctx, viewScale: s } = scene;
  for (const { x, y } of [at(0, 0, top + 6.2), at(reach, 0, ridge(reach) + 0.2)]) {
    ctx.fillStyle = warningLight;
    ctx.fillRect(x - 1.5, y - 1.5, 3, 3);
    glowSprite(scene, x, y, 2 * s, glowColours.warning, 0.7);
  }
}

/** The crane behind a tall house that is built in one go. It stands still; only its load rises with the frame. */
export function drawSecondCrane(scene: SiteScene, model: BuildingModel, queue: QueueEntry) {
  if (!isNeeded(model, queue)) return;
  const top = (model.floors + 3.5) * floorHeight;
  if (scene.shadowPass) {
    shadowRect(scene, ci - 1.8, cj - 1.8, ci + 1.8, cj + 1.8, 0, 1);
    shadowRect(scene, ci - 0.3, cj - 0.3, ci + 0.3, cj + 0.3, 0, top);
    return;
  }
  const { viewScale: s, byNight, siteNight, sitePalette } = scene;
  const chord = byNight(siteColours.crane);
  const crane: Crane = {
    scene,
    at: (u, v, h) => sitePoint(scene, ci + u, cj + v, h),
    top,
    reach: Math.min(36, model.Lx + 12),
    chord,
    lattice: shadeColor(chord, 0.75),
    thick: Math.max(1, 0.11 * s),
    thin: Math.max(0.6, 0.05 * s),
  };
  const ridge = (u: number) => top + 1.4 * (1 - (0.7 * u) / crane.reach);

  texturedBox(scene, ci - 1.8, cj - 1.8, ci + 1.8, cj + 1.8, 0, 0.7, sitePalette.conc, { tx: 'conc', m: 3 });
  drawMast(crane);
  drawCounterJib(crane);
  drawJib(crane, ridge);
  drawCab(crane);
  drawHook(crane, model, queue);
  if (siteNight) drawWarningLights(crane, ridge);
}
