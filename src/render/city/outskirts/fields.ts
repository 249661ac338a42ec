import { seededHash } from '../../../base/hash.ts';
import { weightedPick } from '../../../base/random.ts';
import type { Point } from '../../common/canvas.ts';
import type { Country, CountryTree, CropField, TreeSpec } from './country.ts';
import { isFree } from './free-ground.ts';

/** Side of the square cells into which the open land is cut. */
export const cellSize = 1.5;

type Cell = readonly [i: number, j: number];
/** Cells by "i:j", column after column. */
export type Cells = Map<string, Cell>;

/** The tree for a place in the belts along the fields of this region; `r` runs from 0 to 1. */
function beltSpecies({ style: { belts } }: Pick<Country, 'style'>, r: number): CountryTree {
  if (belts === 'poplar' || belts === 'cypress') return belts;
  if (belts === 'birch') return r < 0.8 ? 'birch' : 'oak';
  if (r < 0.45) return 'birch';
  return r < 0.75 ? 'oak' : 'spruce';
}

/** Where the corners of four cells meet. Neighbours share it, so there is no gap between the fields. */
export function corner({ scene: { citySeed } }: Country, i: number, j: number): Point {
  return {
    x: cellSize * i + 0.62 * (seededHash(7 * i + citySeed, 13 * j + 5) - 0.5),
    y: cellSize * j + 0.62 * (seededHash(11 * i + citySeed, 17 * j + 9) - 0.5),
  };
}

/** Takes the cells of one strip off the open land; their number. */
function takeStrip(country: Country, open: Cells, [i, j]: Cell, horizontal: boolean): number {
  const longest = 1 + Math.floor(3 * seededHash(i + country.scene.citySeed, j + 61));
  let length = 0;
  const next = () => (horizontal ? `${i + length}:${j}` : `${i}:${j + length}`);
  while (length < longest && open.delete(next())) length++;
  return length;
}

/** Trees along the far side of a field, wherever something may stand. */
function plantBelt(country: Country, side: readonly Point[], s: number) {
  const pts: TreeSpec[] = [];
  side.slice(1).forEach((q, g) => {
    const p = side[g] as Point;
    const count = Math.ceil(Math.hypot(q.x - p.x, q.y - p.y) / 0.17);
    for (let m = 0; m < count; m++) {
      const [x, y] = [p.x + ((q.x - p.x) * m) / count, p.y + ((q.y - p.y) * m) / count];
      if (!isFree(country, x, y, 0.08)) continue;
      const chance = (salt: number) => seededHash(s, salt + m + 9 * g);
      pts.push([x, y, 0.62 + 0.25 * chance(20), chance(40), beltSpecies(country, chance(60))]);
    }
  });
  const [first, last] = [side[0] as Point, side.at(-1) as Point];
  if (pts.length > 0) country.belts.push({ pts, d: (first.x + first.y + last.x + last.y) / 2 });
}

/** Joins the open cells to a patchwork of strips, some of them with a belt of trees. Uses the cells up. */
export function layOutFields(country: Country, open: Cells) {
  const { scene, style, fields } = country;
  const { citySeed } = scene;
  for (const cell of open.values()) {
    const [i, j] = cell;
    const horizontal = seededHash(Math.floor(i / 5) + citySeed, Math.floor(j / 5) + 35) < 0.5;
    const length = takeStrip(country, open, cell, horizontal);
    const at = (along: number, across: number) =>
      horizontal ? corner(country, i + along, j + across) : corner(country, i + across, j + along);
    const side = Array.from({ length: length + 1 }, (_, k) => at(k, 0));
    const pts = [...side, ...side.map((_, k) => at(length - k, 1))];

    const s = 131 * i + 71 * j + citySeed;
    const [xs, ys] = [pts.map(({ x }) => x), pts.map(({ y }) => y)];
    const bb: CropField['bb'] = [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
    fields.push({
      pts,
      bb,
      kind: weightedPick(style.f ?? { wheat: 1 }, seededHash(s, 3)),
      s,
      rd: seededHash(s, 5) < 0.5 ? horizontal : !horizontal,
      v: 0.93 + 0.13 * seededHash(s, 7),
      cx: (bb[0] + bb[2]) / 2,
      cy: (bb[1] + bb[3]) / 2,
    });
    if (style.belts && seededHash(s, 9) < 0.32) plantBelt(country, side, s);
  }
  fields.sort((a, b) => a.cx + a.cy - (b.cx + b.cy));
}
