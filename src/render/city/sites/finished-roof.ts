/*
 * Paints what closes a finished house at the top. drawFinishedRoof works out roof height and wall
 * colour, looks up a painter by the crown of the section and runs it on the main footprint, then
 * adds parapets to wings of equal height. Each painter works from back to front, because nothing
 * but the order of drawing decides what hides what. Levels inside a painter are pixels above top.
 */
import { shadeColor } from '../../../base/colors.ts';
import { ownRow } from '../../../base/lookup.ts';
import { lerp, roundHalfUp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import {
  chamferBox,
  type Edge,
  edgeFace,
  edgeLength,
  type Footprint,
  footprintEdges,
  insetRect,
} from '../kit/footprints.ts';
import { isoPoint, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLines, fillPoly, fillRect, groundQuad, isoBox } from '../kit/shapes.ts';
import { uprights, wallLines } from '../kit/structures/walls.ts';
import { drawRoofShrubs, terraceDeck } from './finished-house.ts';
import type { HouseSection } from './section.ts';

const pergola: Pair = [townColors.canvas, '#9a8a74'];
/**
 * Translucent, so that the terrace behind it stays visible.
 */
const balustrade: Pair = ['rgba(170,205,230,0.45)', 'rgba(170,205,230,0.28)'];
const pergolaLamp = '#ffe2a0';
const lamellas: Pair = ['#f2ede4', '#ffd27a'];
const crownGlow = 'rgba(255,205,120,0.16)';

/** A plan drawn in on all sides, its round corner with it. */
function insetPlan(plan: Footprint, by: number): Footprint {
  // The corner shrinks by the same amount but never below 0.01, so it stays a corner cut: 0.2
  // drawn in by 0.03 leaves 0.17. A plan without one stays a rectangle.
  const inner: Footprint = insetRect(plan, by);
  return plan.ch ? Object.assign(inner, { ch: Math.max(0.01, plan.ch - by) }) : inner;
}

/** The footprint of the house, the height of its roof and the colour of its walls. */
type RoofPainter = (scene: CityMapScene, plan: Footprint, top: number, wall: string, section: HouseSection) => void;

const parapet = (scene: CityMapScene, plan: Footprint, top: number, rise: number, wall: string) =>
  chamferBox(scene, plan, top, rise, shadeColor(wall, 0.9), { tk: 0.9 });

/** On the roofs of the player's houses, near the right corner. */
function drawOwnMark(scene: CityMapScene, [, y0, x1]: Footprint, z: number, { mine }: HouseSection) {
  if (mine) isoBox(scene, [x1 - 0.16, y0 + 0.06, x1 - 0.05, y0 + 0.18], z, 3, scene.palette.accent);
}

/** A terrace with a pergola and shrubs behind glass. */
const drawRoofTerrace: RoofPainter = (scene, plan, top, wall, section) => {
  const [x0, y0, x1, y1] = plan;
  parapet(scene, insetPlan(plan, 0.01), top, 1.4, wall);
  const deck = top + 1.4;
  // A layer of almost no height that only brings the deck colour, leaving a rim of the parapet
  // around it.
  chamferBox(scene, insetPlan(plan, 0.035), deck, 0.05, scene.byNight(terraceDeck));
  drawOwnMark(scene, plan, top + 1.5, section);

  // The pergola takes the right half and the far 60 percent. On a plan from 0 to 1 it spans x 0.5
  // to 0.93 and y 0.07 to 0.6.
  const [left, right, far, near] = [lerp(x0, x1, 0.5), x1 - 0.07, y0 + 0.07, lerp(y0, y1, 0.6)];
  const posts = [
    [left, near],
    [right, near],
    [right, far],
  ] as const;
  const color = scene.byNight(pergola);
  drawLines(
    scene,
    posts.map(([x, y]) => [isoPoint(scene, x, y, deck), isoPoint(scene, x, y, top + 7)]),
    color,
    0.9,
  );
  fillPoly(scene, groundQuad(scene, [left, far, right, near], top + 7), null, color, 0.9);

  // On a plan 1 wide the shrubs stand at about 0.07, 0.26 and 0.45, left of the pergola and along
  // the near edge.
  const shrubs = [0, 1, 2].map((j): Point => ({ x: x0 + 0.07 + 0.22 * j * (x1 - x0 - 0.14), y: y1 - 0.06 }));
  drawRoofShrubs(scene, shrubs, deck, [2.8, 2.2, 1.8]);
  // The glass has to follow the shrubs, which are seen through it.
  for (const edge of footprintEdges(insetPlan(plan, 0.01))) {
    edgeFace(scene, edge, 0, 1, deck, top + 3.4, scene.byNight(balustrade));
  }
  if (!scene.dark) return;
  for (const x of [left, right]) {
    const lamp = isoPoint(scene, x, near, top + 6.5);
    fillRect(scene, lamp.x - 0.8, lamp.y - 0.8, 1.6, 1.6, pergolaLamp);
  }
};

/** Lamellas around the roof that shine by night. */
const drawCrown: RoofPainter = (scene, plan, top, wall, section) => {
  parapet(scene, insetPlan(plan, 0.03), top, 2.5, wall);
  const [x0, y0, x1, y1] = insetRect(plan, 0.012);
  const far = { x: x0, y: y0 };
  // footprintEdges gives the walls towards the viewer, so the two behind are built by hand from
  // the far corner.
  const back: Edge[] = [
    { a: far, b: { x: x1, y: y0 } },
    { a: { x: x0, y: y1 }, b: far },
  ];
  // Fins replace the day colour only; at night the lamellas keep their own.
  const color = scene.byNight([section.style.fins ?? lamellas[0], lamellas[1]]);
  const [low, high] = [top + 2.5, top + 12];
  const screen = (edge: Edge) => {
    if (scene.dark) edgeFace(scene, edge, 0, 1, low, high, crownGlow);
    // Sixteen parts per unit of length and at least three: an edge of 0.7 gives 11.2, so 11.
    const parts = Math.max(3, roundHalfUp(16 * edgeLength(edge)));
    wallLines(scene, edge, [[0, low, 0, high], ...uprights(parts, low, high), [1, low, 1, high]], color, 0.9);
    edgeFace(scene, edge, 0, 1, top + 10.7, high, color);
  };
  // The back screens come before the mark and the front ones after it, so the mark stands inside
  // the ring.
  back.forEach(screen);
  drawOwnMark(scene, plan, top + 1.5, section);
  footprintEdges(insetPlan(plan, 0.012)).forEach(screen);
};

const drawFlatRoof: RoofPainter = (scene, plan, top, wall, section) => {
  const [x0, y0] = plan;
  parapet(scene, insetPlan(plan, 0.03), top, 2.5, wall);
  isoBox(scene, [x0 + 0.12, y0 + 0.08, x0 + 0.3, y0 + 0.24], top + 2.5, 6, shadeColor(wall, 0.85));
  drawOwnMark(scene, plan, top + 2.5, section);
};

/**
 * A crown that is not listed here falls back to the flat roof.
 */
const roofs: Readonly<Record<string, RoofPainter>> = { roof: drawRoofTerrace, crown: drawCrown };

/** The roof of the main volume, and a plain one on a wing that is as high. */
export function drawFinishedRoof(scene: CityMapScene, section: HouseSection) {
  const { mainFootprint, storeyCount, style, crown, volumes, footprints } = section;
  const [top, wall] = [storeyCount * storeyHeight, scene.byNight(style.face)];
  const draw = ownRow(roofs, crown) ?? drawFlatRoof;
  draw(scene, mainFootprint, top, wall, section);
  footprints.forEach((wing, i) => {
    const volume = volumes[i];
    // Footprints and volumes share their index. Lower wings are skipped, as drawLowerRoof has
    // already closed them.
    if (volume && !volume.main && volume.f1 === storeyCount) parapet(scene, insetPlan(wing, 0.03), top, 2.5, wall);
  });
}
