import { type Rng, shuffle } from '../../../base/random.ts';

/** The first one is there twice. */
const kinds = ['crack', 'tint', 'stain', 'sill'] as const;
export type DefectKind = (typeof kinds)[number];

/** One window with the wall around it. Times are seconds since the game began. */
export interface FacadeCell {
  column: number;
  row: number;
  defect?: DefectKind;
  foundAt?: number;
  /** When it was last taken for a defect by mistake. */
  wrongAt?: number;
}

interface Mistake {
  x: number;
  y: number;
  madeAt: number;
}

export interface DefectHunt {
  clock: number;
  /** Seconds that the player still has. */
  left: number;
  cells: FacadeCell[];
  mistakes: Mistake[];
  endedAt?: number;
}

export const defectCount = 5;
const huntSeconds = 15;
const [columns, rows] = [5, 7];
const [cellWidth, cellHeight] = [48, 38];
const gridEdge = 40;
/** Seconds that a wrong window costs. */
const penalty = 1;
/** For how many seconds the cost of a mistake rises from it. */
export const mistakeSeconds = 0.6;

export function newDefectHunt(rng: Rng): DefectHunt {
  const cells: FacadeCell[] = Array.from({ length: columns * rows }, (_, i) => ({
    column: i % columns,
    row: Math.floor(i / columns),
  }));
  shuffle([...cells], rng)
    .slice(0, defectCount)
    .forEach((cell, i) => {
      cell.defect = kinds[i % kinds.length];
    });
  return { clock: 0, left: huntSeconds, cells, mistakes: [] };
}

/** The window itself, within its cell. */
export const windowOf = ({ column, row }: FacadeCell) => ({
  left: gridEdge + column * cellWidth + 8,
  top: gridEdge + row * cellHeight + 6,
  width: 32,
  height: 24,
});

/** A stain under the sill: its middle and its radii. */
export function stainOf(cell: FacadeCell) {
  const { left, top, width, height } = windowOf(cell);
  return { x: left + width / 2, y: top + height + 9, radiusX: 7, radiusY: 4 };
}

function isOnStain(cell: FacadeCell, x: number, y: number): boolean {
  const stain = stainOf(cell);
  return cell.defect === 'stain' && Math.abs(x - stain.x) <= stain.radiusX && Math.abs(y - stain.y) <= stain.radiusY;
}

/** The cell that the player means. A stain reaches into the cell below and still belongs to its own window. */
function cellAt({ cells }: DefectHunt, x: number, y: number): FacadeCell | undefined {
  const stained = cells.find((cell) => isOnStain(cell, x, y));
  if (stained) return stained;
  const [column, row] = [Math.floor((x - gridEdge) / cellWidth), Math.floor((y - gridEdge) / cellHeight)];
  return cells.find((cell) => cell.column === column && cell.row === row);
}

export const defectsFound = ({ cells }: DefectHunt) => cells.filter(({ foundAt }) => foundAt !== undefined).length;

/** Whether a defect was found, or undefined where a press means nothing. */
export function pointAt(hunt: DefectHunt, x: number, y: number): 'found' | 'wrong' | undefined {
  const cell = cellAt(hunt, x, y);
  if (hunt.endedAt !== undefined || !cell || cell.foundAt !== undefined) return undefined;
  const { clock } = hunt;
  if (!cell.defect) {
    cell.wrongAt = clock;
    hunt.mistakes.push({ x, y, madeAt: clock });
    passTime(hunt, penalty);
    return 'wrong';
  }
  cell.foundAt = clock;
  if (defectsFound(hunt) === defectCount) hunt.endedAt = clock;
  return 'found';
}

function passTime(hunt: DefectHunt, seconds: number): void {
  hunt.left = Math.max(0, hunt.left - seconds);
  if (hunt.left === 0) hunt.endedAt = hunt.clock;
}

export function runHunt(hunt: DefectHunt, seconds: number): void {
  hunt.clock += seconds;
  if (hunt.endedAt === undefined) passTime(hunt, seconds);
}
