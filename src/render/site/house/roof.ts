/*
 * Closes the top of a house and sets on it whatever its plan asks for. Nothing is painted until
 * the walls of every storey stand; then come parapet and membrane, and above them either the bare
 * core head or, on a finished house, one of three crowns. The measures are worked out once and
 * handed to each painter as one record. Later fills cover earlier ones, so every crown paints from
 * the far edges towards the viewer, and that order must be kept.
 */
import { shadeColor } from '../../../base/colors.ts';
import { ownRow } from '../../../base/lookup.ts';
import { lerp, roundHalfUp } from '../../../base/numbers.ts';
import { floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { laySnow, plainBox } from '../kit/boxes.ts';
import { fillFaceX, fillFaceY, fillPolygons, fillTop, strokeLines } from '../kit/faces.ts';
import { snowCapColour } from '../kit/palette.ts';
import { type Place, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import type { House } from './progress.ts';
import { deckColor, drawPlanter } from './terraces.ts';

/** The uppermost storey, seen from above: its size, and the height of its parapet. */
interface Roof {
  house: House;
  i0: number;
  /**
   * Taken from the top storey, so it may be less than the length of the house.
   */
  Lx: number;
  Ly: number;
  /**
   * Everything on the roof stands at this height, one above the eaves.
   */
  h: number;
}

const unitColor: Pair = [siteColors.lightSteel[0], '#8a9096'];

/** Air conditioning: as many units as there is room for. */
function drawRoofUnits(scene: SiteScene, { i0, Lx, Ly, h }: Roof) {
  // Each unit is 1.4 long with a gap of 0.8. With Lx = 7 the first two end at 3.4 and 5.6, but the
  // third would end at 7.8, past the limit of 6.5. Later units lie further along, so the first
  // that does not fit ends the work.
  for (const k of [0, 1, 2]) {
    const [from, to] = [2 + 2.2 * k, 3.4 + 2.2 * k];
    if (to > Lx - 0.5) return;
    plainBox(scene, i0 + from, Ly - 3, i0 + to, Ly - 1.8, h, 1.2, scene.byNight(unitColor));
    laySnow(scene, [[i0 + from, Ly - 3, i0 + to, Ly - 1.8]], h + 1.2);
  }
}

const roofGlass: Pair = ['rgba(170,205,230,0.4)', siteColors.glassRail[1]];

/** Four posts with slats across. */
function drawPergola(scene: SiteScene, i0: number, [u0, j0, u1, j1]: readonly number[], h: number) {
  const { viewScale: s, byNight } = scene;
  // The caller must pass all four numbers; the cast only quiets the type check.
  const [from, to, far, near] = [u0, u1, j0, j1] as [number, number, number, number];
  const top = h + 2.6;
  const posts = [
    [from, far],
    [to, far],
    [to, near],
    [from, near],
  ] as const;
  const color = byNight(siteColors.board);
  strokeLines(
    scene,
    posts.map(([u, j]) => [sitePoint(scene, i0 + u, j, h), sitePoint(scene, i0 + u, j, top)]),
    color,
    Math.max(1, 0.15 * s),
  );
  // One slat per unit of length, counted from the left post: a pergola 5.4 long gets six, at 0 to
  // 5, and the last 0.4 stays open.
  const slats = Array.from({ length: Math.floor(to - from) + 1 }, (_, n) => [
    sitePoint(scene, i0 + from + n, far, top),
    sitePoint(scene, i0 + from + n, near, top),
  ]);
  strokeLines(scene, slats, color, Math.max(0.8, 0.08 * s));
}

/** So much length beside the core head has room for a deck with its pergola; else they lie before it. */
const leastBeside = 4.5;

/** Where everybody who lives here may sit. */
function drawRoofTerrace(scene: SiteScene, { house, i0, Lx, Ly, h }: Roof) {
  const coreEnd = house.core[1];
  // With Lx = 14 and no shorter storey the core ends at 9.2, which leaves 4.8, so the deck lies
  // beside it. With Lx = 12 only 3.8 is left, and the deck moves to the front.
  const isBeside = Lx - coreEnd >= leastBeside;
  // The core head reaches to 0.44 * Ly, so a deck before it begins 0.4 further on. Change both
  // together.
  const [u0, j0] = isBeside ? [coreEnd + 0.6, 0.6] : [0.6, 0.44 * Ly + 0.4];
  fillTop(scene, i0 + u0, j0, i0 + Lx - 0.6, Ly - 0.6, h + 0.03, deckColor(scene));
  // Beside the core the pergola keeps 1.5 from core and edge, so the least room of 4.5 still gives
  // it a length of 1.5.
  const pergola = isBeside ? [u0 + 0.9, 1.5, Lx - 1.5, 0.55 * Ly] : [1, j0 + 0.2, Lx - 1, Ly - 2.2];
  drawPergola(scene, i0, pergola, h);
  for (const k of [0, 1, 2, 3]) {
    const [from, to] = [1 + 2.5 * k, 2.2 + 2.5 * k];
    if (to <= Lx - 0.5) drawPlanter(scene, i0 + from, Ly - 2, i0 + to, Ly - 0.8, h);
  }
  // The railing comes last, because its translucent glass must tint the deck and planters behind
  // it.
  fillFaceX(scene, i0 + Lx, 0, Ly, h, h + 1.1, scene.byNight(roofGlass));
  if (!scene.cut) fillFaceY(scene, Ly, i0, i0 + Lx, h, h + 1.1, scene.byNight(roofGlass));
}

const crownHeight = 4.5;
const crownFins: Pair = ['#f2ede4', '#ffd27a'];
const crownGlow = { x: 'rgba(255,205,120,0.14)', y: 'rgba(255,190,92,0.12)' };

/** Fins along edges of the roof, under a band. */
function drawCrownEdges(scene: SiteScene, { house, i0, h }: Roof, edges: readonly (readonly [Place, Place])[]) {
  const { byNight, viewScale: s } = scene;
  // A plan may choose the colour of its fins by day; by night they all share one.
  const color = byNight([house.model.st.fins ?? crownFins[0], crownFins[1]]);
  const at = ([u, j]: Place, z: number) => sitePoint(scene, i0 + u, j, h + z);
  for (const [from, to] of edges) {
    // Fins stand about 1.2 apart, adjusted so that both ends get one: an edge of 14 has 12 parts
    // and 13 fins.
    const parts = roundHalfUp(Math.hypot(to[0] - from[0], to[1] - from[1]) / 1.2);
    const fins = Array.from({ length: parts + 1 }, (_, n) => {
      const place: Place = [lerp(from[0], to[0], n / parts), lerp(from[1], to[1], n / parts)];
      return [at(place, 0), at(place, crownHeight)];
    });
    strokeLines(scene, fins, color, Math.max(1, 0.18 * s));
    const band = [at(from, 4.1), at(to, 4.1), at(to, crownHeight), at(from, crownHeight)];
    fillPolygons(scene, [band], color);
  }
}

/** The far half of a lit crown, behind whatever stands on the roof. */
function drawFarCrown(scene: SiteScene, roof: Roof) {
  const { Lx, Ly } = roof;
  drawCrownEdges(scene, roof, [
    [
      [0, 0],
      [Lx, 0],
    ],
    [
      [0, 0],
      [0, Ly],
    ],
  ]);
}

function drawNearCrown(scene: SiteScene, roof: Roof) {
  const { i0, Lx, Ly, h } = roof;
  // The glow goes under the fins of the near edges, but over the core head and the far fins, which
  // then seem to stand inside the light.
  if (scene.siteNight) {
    fillFaceX(scene, i0 + Lx, 0, Ly, h, h + crownHeight, crownGlow.x);
    fillFaceY(scene, Ly, i0, i0 + Lx, h, h + crownHeight, crownGlow.y);
  }
  drawCrownEdges(scene, roof, [
    [
      [0, Ly],
      [Lx, Ly],
    ],
    [
      [Lx, 0],
      [Lx, Ly],
    ],
  ]);
}

function drawCoreHead(scene: SiteScene, { house, i0, Ly, h }: Roof) {
  const [from, to] = house.core;
  plainBox(scene, i0 + from, 1, i0 + to, 0.44 * Ly, h, 2.6, shadeColor(house.face, 0.85));
  // The snow lies on top of the box, so its height must follow the 2.6 above.
  laySnow(scene, [[i0 + from, 1, i0 + to, 0.44 * Ly]], h + 2.6);
}

/**
 * Keyed by the crown named in the plan. Each entry paints its own core head, since drawRoof does
 * that only for an unfinished house.
 */
const crowns: Readonly<Record<string, (scene: SiteScene, roof: Roof) => void>> = {
  flat(scene, roof) {
    drawCoreHead(scene, roof);
    drawRoofUnits(scene, roof);
  },
  roof(scene, roof) {
    drawCoreHead(scene, roof);
    drawRoofTerrace(scene, roof);
  },
  crown(scene, roof) {
    drawFarCrown(scene, roof);
    drawCoreHead(scene, roof);
    drawNearCrown(scene, roof);
  },
};

/** What the plan puts on the roof of a finished house. */
function drawRoofCrown(scene: SiteScene, roof: Roof) {
  // A name without an entry gets the lit crown.
  const draw = ownRow(crowns, roof.house.model.crown) ?? crowns.crown;
  draw?.(scene, roof);
}

/**
 * Once the walls stand: parapet, membrane, the head of the core, and the crown of a finished house. Until then the last
 * slab lies bare.
 */
export function drawRoof(scene: SiteScene, house: House) {
  const { model, i0, face, done, built } = house;
  const { floors, KF, Ly } = model;
  // A fraction counts as unfinished: with 5 floors, 4.6 storeys of walls still leave the slab
  // bare.
  if (built.walls < floors) return;
  const Lx = KF?.[floors - 1]?.Lx ?? model.Lx;
  const eaves = floors * floorHeight;
  const roof: Roof = { house, i0, Lx, Ly, h: eaves + 1 };
  const membrane = scene.sitePalette.snow ? snowCapColour(scene) : scene.byNight(siteColors.roofMembrane);
  plainBox(scene, i0, 0, i0 + Lx, Ly, eaves, 1, shadeColor(face, 0.8));
  // Inset by 0.4 on all sides, so that a rim of the parapet stays visible around the membrane.
  fillTop(scene, i0 + 0.4, 0.4, i0 + Lx - 0.4, Ly - 0.4, roof.h, membrane);
  if (done) drawRoofCrown(scene, roof);
  else drawCoreHead(scene, roof);
}
