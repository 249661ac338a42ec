/*
 * Checks `edgeDistance`, which is positive outside the city, negative inside and about 0 on the
 * outer kerb. One test looks across the edge, one compares a grid of places with distances worked
 * out block by block, and one goes far out. All of them allow for a small error.
 */
import { expect, test } from 'vitest';
import { isCityCell } from '../../../../src/render/city/layout/outline.ts';
import { cities, cityOf } from './cities.ts';

test('the edge lies on the kerb of the last street', () => {
  for (const [id, scene] of cities) {
    const { minC, minR, maxR, minX } = scene.cityBounds;
    const rows = Array.from({ length: maxR - minR + 1 }, (_, i) => minR + i);
    // Two neighbouring rows in the westmost column make the edge straight here. The street between
    // them runs from 1 to 1.34 past the start of row r, so 1.2 lies in it.
    const r = rows.find((row) => isCityCell(scene, minC, row) && isCityCell(scene, minC, row + 1)) as number;
    const y = 1.34 * r + 1.2;
    const distances = [-3, -1, 0, 1].map((x) => scene.edgeDistance(minX + x, y));
    expect(distances, id).toEqual(
      [3, 1, 0, -1].map((distance) => expect.toSatisfy((d) => Math.abs(d - distance) < 0.3)),
    );
  }
});

test('distances are those to the nearest block, whatever lies between', () => {
  const scene = cityOf('carr');
  const { minC, maxC, minR, maxR } = scene.cityBounds;
  const blocks: [number, number][] = [];
  for (let r = minR; r <= maxR; r++) {
    for (let c = minC; c <= maxC; c++) if (isCityCell(scene, c, r)) blocks.push([1.34 * c + 0.5, 1.34 * r + 0.5]);
  }
  const half = 0.5 + 0.34;
  for (let x = -30; x < 40; x += 3.1) {
    for (let y = -30; y < 40; y += 2.3) {
      // Each block counts with the 0.34 of street around it, and the way is 0 within that square.
      // Offsets of 3.84 and 4.84 from the centre leave 3 and 4, hence a distance of 5.
      const ways = blocks.map(([cx, cy]) =>
        Math.hypot(Math.max(0, Math.abs(x - cx) - half), Math.max(0, Math.abs(y - cy) - half)),
      );
      const way = Math.min(...ways);
      if (way > 0) expect(Math.abs(scene.edgeDistance(x, y) - way), `${x}, ${y}`).toBeLessThan(0.36);
      else expect(scene.edgeDistance(x, y), `${x}, ${y}`).toBeLessThan(0.3);
    }
  }
});

test('far away the distance goes on growing', () => {
  const { edgeDistance, cityBounds } = cityOf('creek');
  const at = (way: number) => edgeDistance(cityBounds.minX - way, 3);
  expect(at(132) - at(32)).toBeCloseTo(100);
});
