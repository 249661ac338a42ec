import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { clamp, roundHalfUp } from '../../../../base/numbers.ts';
import type { Rect } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { type Edge, edgeFace, edgeLength, footprintEdges } from '../../kit/footprints.ts';
import type { HouseFront } from '../../kit/kinds.ts';
import { storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { type Pane, uprights, type WallLine, wallLines, wallPanes } from '../../kit/structures/walls.ts';
import { floorWindowBands } from '../../kit/structures/windows.ts';

/** One of the two walls to be dressed. */
interface Wall {
  edge: Edge;
  /** 0 is the left wall, 1 the right one. */
  side: number;
  /** Heights of its foot and its top, in pixels. */
  z0: number;
  top: number;
  floors: number;
  /** As it is shown: shaded by night already. */
  color: string;
  seed: number;
}

type Front = (scene: CityMapScene, wall: Wall) => void;

const levelLine = (z: number, from: number, to: number): WallLine => [from, z, to, z];

/** Glass from corner to corner. Somebody works late behind one wide pane of some storeys. */
const glassFront: Front = (scene, { edge, side, z0, top, floors, color, seed }) => {
  const glass = side === 0 ? townColors.curtainLeft : townColors.curtainRight;
  edgeFace(scene, edge, 0.02, 0.98, z0 + 1, top - 1, scene.byNight(glass));
  edgeFace(scene, edge, 0.02, 0.4, top - 0.35 * (top - z0), top - 1, scene.byNight(townColors.reflection));

  const mullions = uprights(Math.max(3, roundHalfUp(8 * edgeLength(edge))), z0 + 1, top - 1);
  for (let k = 2; k < floors; k += 2) mullions.push(levelLine(z0 + k * storeyHeight, 0.02, 0.98));
  wallLines(scene, edge, mullions, shadeColor(color, 0.75), 0.7);

  const lit: Pane[] = [];
  for (let j = 0; scene.dark && j < floors; j++) {
    if (seededHash(seed, 7 * j + side) >= 0.22) continue;
    const from = 0.7 * seededHash(seed, 11 * j + side + 3);
    const floor = z0 + j * storeyHeight;
    lit.push([from, from + 0.25, floor + 1, floor + storeyHeight - 1]);
  }
  wallPanes(scene, edge, lit, townColors.litOffice);
};

/** The joints between the slabs of a prefabricated house. */
const jointedFront: Front = (scene, { edge, z0, top, floors, color }) => {
  const joints = uprights(Math.max(2, roundHalfUp(5 * edgeLength(edge))), z0, top);
  for (let k = 1; k < floors; k++) joints.push(levelLine(z0 + k * storeyHeight, 0, 1));
  wallLines(scene, edge, joints, shadeColor(color, 0.78), 0.6);
};

const loggiaFront: Front = (scene, { edge, side, z0, top, floors, color }) => {
  const count = Math.max(1, roundHalfUp(3 * edgeLength(edge)));
  const width = 0.14 / Math.max(0.4, edgeLength(edge));
  const [walls, rails]: [Pane[], WallLine[]] = [[], []];
  for (let k = 0; k < count; k++) {
    const from = (k + 0.3) / count;
    walls.push([from, from + width, z0 + storeyHeight, top]);
    for (let floor = 1; floor < floors; floor++) {
      rails.push(levelLine(z0 + (floor + 0.4) * storeyHeight, from, from + width));
    }
  }
  wallPanes(scene, edge, walls, shadeColor(color, side === 0 ? 1.12 : 0.92));
  wallLines(scene, edge, rails, shadeColor(color, 0.6), 0.5);
};

/** Fins that keep the sun out: 13 on a long wall, fewer on a short one, or they would hide every window. */
const finFront: Front = (scene, { edge, z0, top, color }) => {
  const strips = clamp(roundHalfUp(17 * edgeLength(edge)), 3, 14);
  wallLines(scene, edge, uprights(strips, z0 + 0.2 * storeyHeight, top), shadeColor(color, 1.12), 1);
};

/** What makes a facade more than bands of windows. Glass replaces them. */
const fronts: Partial<Record<HouseFront, Front>> = {
  glass: glassFront,
  panel: jointedFront,
  loggia: loggiaFront,
  mash: finFront,
};

/** Higher up, single windows are too small to be told apart. */
const mostPunchedFloors = 14;

/** Single windows, and a cornice over the ground floor. */
const punchedFront: Front = (scene, { edge, side, z0, floors, color, seed }) => {
  const count = clamp(roundHalfUp(7 * edgeLength(edge)), 2, 9);
  const [unlit, lit]: [Pane[], Pane[]] = [[], []];
  for (let floor = 0; floor < floors; floor++) {
    const z = z0 + floor * storeyHeight;
    const [low, high] = [z + (floor === 0 ? 0.15 : 0.25) * storeyHeight, z + 0.78 * storeyHeight];
    for (let k = 0; k < count; k++) {
      const isLit = scene.dark && seededHash(seed, 31 * floor + 7 * k + 97 * side) < 0.35;
      (isLit ? lit : unlit).push([(k + 0.25) / count, (k + 0.75) / count, low, high]);
    }
  }
  wallPanes(scene, edge, unlit, scene.byNight([townColors.windowBand[0], '#1f2a33']));
  wallPanes(scene, edge, lit, townColors.litWindow);
  const cornice = z0 + storeyHeight;
  if (floors > 1) edgeFace(scene, edge, 0, 1, cornice - 0.6, cornice + 0.4, shadeColor(color, 0.8));
};

/** Dresses both visible walls of a house from a height, over so many storeys. */
export function paintFacade(
  scene: CityMapScene,
  rect: Rect,
  z0: number,
  floors: number,
  color: string,
  style: HouseFront,
  seed: number,
) {
  const isPunched = style === 'grid' && floors <= mostPunchedFloors;
  if (style !== 'glass' && !isPunched) floorWindowBands(scene, rect, floors, seed, z0);
  const front = isPunched ? punchedFront : fronts[style];
  const top = z0 + floors * storeyHeight;
  footprintEdges(rect).forEach((edge, side) => {
    front?.(scene, { edge, side, z0, top, floors, color, seed });
  });
}
