import { seededHash } from '../../../base/hash.ts';
import { weightedPick } from '../../../base/random.ts';
import type { Country, DesertCell } from './country.ts';
import { type Cells, cellSize, corner } from './fields.ts';
import { isFree, nearCity, nearHill, nearLake, nearRing, nearRiver } from './free-ground.ts';
import { farEdge, outOfSight } from './reach.ts';

/** Nobody tills the foot of the mountains. */
const foothills = 2.4;

/** So far from its middle a watered field reaches; no road or river cuts it. */
export const wateredReach = 0.68;

/** Whether the road around the city passes over a cell. */
const ringCuts = (country: Country, i: number, j: number) =>
  country.scene.ringRoad !== null &&
  [corner(country, i, j), corner(country, i + 1, j), corner(country, i, j + 1), corner(country, i + 1, j + 1)].some(
    ({ x, y }) => nearRing(country, x, y, 0),
  );

/** Fields are watered where people live near. Dunes lie as the wind left them, not in rows. */
function desertCell(country: Country, x: number, y: number, s: number, pivot: boolean): DesertCell {
  const [dx, dy] = [1.3 * (seededHash(s, 11) - 0.5), 1.3 * (seededHash(s, 12) - 0.5)];
  return !pivot && isFree(country, x + dx, y + dy, 0.3) ? { x: x + dx, y: y + dy, s, pivot } : { x, y, s, pivot };
}

/** Cuts the land into cells: woods, plots of the desert, and open cells for the fields. */
export function layOutGround(country: Country): Cells {
  const { scene, style, woodMix, woods, deserts, cx, cy } = country;
  const { citySeed, cityBounds, edgeDistance } = scene;
  const { minX, minY, maxX, maxY } = cityBounds;
  const chance = (a: number, b: number) => seededHash(a + citySeed, b);
  const open: Cells = new Map();
  const first = (low: number) => Math.floor((low - 11) / cellSize);
  const end = (high: number) => Math.ceil((high + outOfSight) / cellSize);

  // What the least zoom shows from the edge of the city, across and down the screen.
  const [left, right, bottom] = [minX - maxY - 26, maxX - minY + 26, maxX + maxY + 39];

  const useCell = (i: number, j: number) => {
    const [x, y] = [cellSize * (i + 0.5), cellSize * (j + 0.5)];
    if (x - y < left || x - y > right || x + y > bottom) return;
    const distance = edgeDistance(x, y);
    const back = Math.min(x - (minX - farEdge), y - (minY - farEdge));
    if (distance < 1.2 || back < 0.3) return;

    const taiga = back < 4;
    const behind = x + y < cx + cy ? 0.42 : 0.28;
    let farther = taiga ? 0.22 : distance > 7 ? 0.12 : 0;
    if (back < foothills && country.horizon.at(-1)?.ly.forest) farther = 0.45;
    const wooded = style.desert ? 0 : (behind + farther) * (style.forestK ?? 1);
    const s = 131 * i + 71 * j + citySeed;
    // One value for three by three cells: woods, not single trees.
    if (chance(Math.floor(i / 3), Math.floor(j / 3) + 77) < wooded) {
      if (!isFree(country, x, y, 0.35)) return;
      const sp = weightedPick(woodMix, chance(Math.floor(i / 2), Math.floor(j / 2) + 41));
      woods.push({ x0: cellSize * i, y0: cellSize * j, s, taiga, sp });
      return;
    }
    // Roads and rails are painted over the fields.
    const isTaken =
      back < foothills ||
      nearCity(country, x, y, 0.95) ||
      nearLake(country, x, y, 0.3) ||
      nearHill(country, x, y, 0.2) ||
      nearRiver(country, x, y, 0.1) ||
      ringCuts(country, i, j);
    if (isTaken) return;
    if (!style.desert) open.set(`${i}:${j}`, [i, j]);
    else if (isFree(country, x, y, 0.05)) {
      const pivot = chance(i, j + 31) < 0.14 && distance < 7 && isFree(country, x, y, wateredReach);
      deserts.push(desertCell(country, x, y, s, pivot));
    }
  };
  for (let i = first(minX); i < end(maxX); i++) {
    for (let j = first(minY); j < end(maxY); j++) useCell(i, j);
  }
  // No dune runs over a field: those are painted last.
  deserts.sort((one, other) => Number(one.pivot) - Number(other.pivot));
  return open;
}
