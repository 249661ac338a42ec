/*
 * Draws the scaffold around a house, the people on it and the hoist beside it. All measures come
 * from the progress of the section: the foot climbs as the facade is completed, and the top as the
 * walls grow. Decks, crew, tubes and cage are separate passes, so that a caller can paint people
 * after the decks and before the tubes. No pass keeps state; each works out the same geometry
 * again, which holds them together.
 */
import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { clamp, mod, roundHalfUp } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import { equipmentColors } from '../../common/equipment-colors.ts';
import { type Keyframe, keyframeLerp } from '../../common/motion.ts';
import type { Pair } from '../../common/theme.ts';
import { type Edge, edgeFace, edgeLength, footprintEdges, insetRect } from '../kit/footprints.ts';
import { isoPoint, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLines, fillPoly, isoBox } from '../kit/shapes.ts';
import { uprights, type WallLine, wallLines } from '../kit/structures/walls.ts';
import { footprintAt, type HouseSection } from './section.ts';
import { drawShuttlingWorker } from './workers.ts';

const planks: Pair = equipmentColors.board;
const tubes: Pair = equipmentColors.pole;
/**
 * Translucent, so the house and the decks still show through.
 */
const netting: Pair = ['rgba(96,158,116,0.3)', 'rgba(96,158,116,0.2)'];
const mastSteel: Pair = ['#6d747a', equipmentColors.lightSteel[1]];
const cagePane: Pair = [equipmentColors.vehicleGlass[0], '#f2d58a'];

/** Where it stands: from the lowest storey without a facade up to one storey above the masonry. */
interface Scaffold {
  /** The house inside it. */
  house: Rect;
  /** Gaps from the wall to the inner and to the outer line. */
  inner: number;
  outer: number;
  /**
   * Pixels above the ground. `high` is the topmost deck; the tubes end 3 pixels above it.
   */
  low: number;
  high: number;
  storeys: number;
}

/**
 * The drawing functions below do not check this themselves.
 */
export const isScaffolded = ({ finished, progress }: HouseSection) =>
  !finished && progress.walls > 0.05 && progress.facade < 1;

function scaffoldOf(section: HouseSection): Scaffold {
  const { cladStoreys, walledStoreys, storeyCount, scale } = section;
  // The outline of the lowest storey without a facade serves for the whole height of the scaffold.
  const [x0, y0, x1, y1] = footprintAt(section, cladStoreys);
  // With 2 storeys clad and 4 walled out of 9, it spans storeys 2 to 4 and its top lies at 5. The
  // outer maximum keeps it at least one storey high, even when every storey is clad.
  const top = Math.max(cladStoreys + 1, Math.min(walledStoreys + 1, storeyCount));
  return {
    house: [x0, y0, x1, y1],
    inner: 0.03 * scale,
    outer: 0.075 * scale,
    low: cladStoreys * storeyHeight,
    high: top * storeyHeight,
    storeys: top - cladStoreys,
  };
}

/**
 * One deck more than storeys, since both the foot and the top have one.
 */
const decksOf = ({ low, storeys }: Scaffold) => Array.from({ length: storeys + 1 }, (_, i) => low + i * storeyHeight);

/** The decks alone: people stand between them and the tubes. */
export function drawScaffoldDecks(scene: CityMapScene, section: HouseSection) {
  const scaffold = scaffoldOf(section);
  const { house, inner, outer } = scaffold;
  // A negative inset widens the rectangle. The edges come as left, then right.
  const [insides, outsides] = [-inner, -outer].map((by) => footprintEdges(insetRect(house, by))) as [Edge[], Edge[]];
  const color = scene.byNight(planks);
  for (const z of decksOf(scaffold)) {
    // Right before left, so the lighter left strip lies on top where they meet at the near corner.
    for (const side of [1, 0]) {
      const [from, to] = [insides[side] as Edge, outsides[side] as Edge];
      // Out along the wall and back along the outer line, or the outline would cross itself.
      const strip = [from.a, from.b, to.b, to.a].map(({ x, y }) => isoPoint(scene, x, y, z));
      fillPoly(scene, strip, side === 1 ? shadeColor(color, 0.8) : color);
    }
  }
}

export function drawScaffoldCrew(scene: CityMapScene, section: HouseSection) {
  const { houseSeed, wide, mainWidth } = section;
  const { house, inner, outer, low, storeys } = scaffoldOf(section);
  const [x0, y0, x1, y1] = house;
  const middle = (inner + outer) / 2;
  // Along the left side, in the middle of the planks. He walks one deck above the foot if the
  // scaffold has two storeys or more, otherwise on the lowest deck.
  drawShuttlingWorker(scene, {
    x: x0 + 0.15 * mainWidth,
    y: y1 + middle,
    z: low + storeyHeight * clamp(storeys - 1, 0, 1),
    distance: 0.6 * mainWidth,
    speed: 0.03,
    wait: 4,
    phase: seededHash(houseSeed, 6),
    id: 16,
  });
  // The right side of a narrow house gets no second worker.
  if (!wide && mainWidth <= 0.4) return;
  drawShuttlingWorker(scene, {
    x: x1 + middle,
    y: y0 + 0.2 * (y1 - y0),
    z: low,
    axis: 'y',
    distance: 0.5 * (y1 - y0),
    speed: 0.025,
    wait: 6,
    phase: seededHash(houseSeed, 7),
    id: 21,
  });
}

/** Standards, ledgers, and from near rails and braces. */
function tubesOn(scene: CityMapScene, line: Edge, scaffold: Scaffold): WallLine[] {
  const { low, high } = scaffold;
  // About eight bays to a unit of ground, but never fewer than three: a side of 0.5 gets four.
  const bays = Math.max(3, roundHalfUp(8 * edgeLength(line)));
  const decks = decksOf(scaffold);
  const tubing: WallLine[] = [
    [0, low, 0, high + 3],
    ...uprights(bays, low, high + 3),
    [1, low, 1, high + 3],
    ...decks.map((z): WallLine => [0, z, 1, z]),
  ];
  if (!scene.zoomFineDetail) return tubing;
  decks.forEach((z, level) => {
    tubing.push([0, z + 2.8, 1, z + 2.8]);
    // The top deck has a rail but no braces, as no storey follows it. The small margin absorbs
    // rounding in the heights.
    if (z > high - 0.1) return;
    // Every third bay is braced, and odd levels start one bay further on: of five bays, 0 and 3 on
    // even levels, 1 and 4 on odd ones.
    for (let i = level % 2; i < bays; i += 3) tubing.push([i / bays, z, (i + 1) / bays, z + storeyHeight]);
  });
  return tubing;
}

/** The material hoist right of the scaffold, its foot inside the fence. */
function hoistOf({ plotX, scale }: HouseSection, { house: [, y0, x1, y1], outer, high }: Scaffold) {
  // The base of the mast reaches 0.03 × scale to the right of `x`, so this limit ends it at 0.97
  // of the plot at most.
  const x = Math.min(x1 + outer + 0.02 * scale, plotX + 0.97 - 0.03 * scale);
  return { x, y: y0 + 0.62 * (y1 - y0), half: 0.03 * scale, top: high + 4 };
}

function drawHoistMast(scene: CityMapScene, section: HouseSection, scaffold: Scaffold) {
  const { x, y, half, top } = hoistOf(section, scaffold);
  const { scale } = section;
  const rail = (dy: number) => (z: number) => isoPoint(scene, x, y + dy, z);
  const [far, near] = [rail(-0.4 * half), rail(0.4 * half)];
  const steel = [
    [far(0), far(top)],
    [near(0), near(top)],
  ];
  // Each brace climbs 1.1 pixels from the far rail to the near one, and the next starts 2.2 above
  // the last.
  for (let z = 1.5; scene.zoomFineDetail && z < top; z += 2.2) steel.push([far(z), near(z + 1.1)]);
  drawLines(scene, steel, scene.byNight(mastSteel), 0.8);
  const base: Rect = [x - 0.02 * scale, y - 1.3 * half, x + 0.03 * scale, y + 1.3 * half];
  isoBox(scene, base, 0, 1, scene.byNight(equipmentColors.darkSteel));
}

/** Tubes and netting in front of the decks, and the mast of the hoist. */
export function drawMapScaffold(scene: CityMapScene, section: HouseSection) {
  const scaffold = scaffoldOf(section);
  const { house, outer, low, high } = scaffold;
  const [left, right] = footprintEdges(insetRect(house, -outer)) as [Edge, Edge];
  for (const line of [left, right]) wallLines(scene, line, tubesOn(scene, line, scaffold), scene.byNight(tubes), 0.7);
  // Only the right side is netted. It comes after the tubes and so tints them too.
  edgeFace(scene, right, 0, 1, low, high, scene.byNight(netting));
  drawHoistMast(scene, section, scaffold);
}

/** Between the ground and the top of the mast, with a rest at both. */
export function drawHoistCage(scene: CityMapScene, section: HouseSection) {
  const { houseSeed, scale } = section;
  const { x, y, half, top } = hoistOf(section, scaffoldOf(section));
  const period = 11_000 + 4000 * seededHash(houseSeed, 8);
  // A start and a period of its own for each house, so that cages do not all move in step. With
  // reduced motion the cage stands still partway up.
  const time = scene.reducedMotion ? 0.3 : mod(scene.mapClock / period + seededHash(houseSeed, 9), 1);
  // Pairs of time and height: it waits until 0.18, is up at 0.5, waits until 0.68 and is down
  // again at 1, where the cycle closes without a jump. The cage's roof is 5.8 above its height
  // here, so at `top - 7` it stays 1.2 below the end of the mast.
  const ride: Keyframe[] = [
    [0, 0],
    [0.18, 0],
    [0.5, top - 7],
    [0.68, top - 7],
    [1, 0],
  ];
  const [, z = 0] = keyframeLerp(ride, time);
  const [x0, x1] = [x + 0.004, x + 0.004 + 0.045 * scale];
  const cage: Rect = [x0, y - 1.15 * half, x1, y + 1.15 * half];
  isoBox(scene, cage, z + 0.6, 5.2, scene.byNight(equipmentColors.cabinBlue), { tk: 1.1 });
  if (!scene.zoomFineDetail) return;
  // The second edge is the right one, which faces the viewer.
  const outside = footprintEdges(cage)[1] as Edge;
  edgeFace(scene, outside, 0.25, 0.75, z + 3, z + 5, scene.byNight(cagePane));
}
