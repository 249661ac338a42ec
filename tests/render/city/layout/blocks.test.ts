/*
 * Checks which kind of block the layout puts on each cell, for all cities at once or for single
 * ones. Cells are addressed by column and row, and `blockKinds` is keyed by the two joined with a
 * colon. The helpers `kindAt` and `placesOf` read that map, while `isCityCell` tells whether a
 * cell belongs to the city at all. The two differ on purpose: plots and lake cells are city
 * without having a kind.
 */
import { expect, test } from 'vitest';
import type { BlockKind } from '../../../../src/render/city/kit/kinds.ts';
import type { CityMapScene } from '../../../../src/render/city/kit/scene.ts';
import { inLakeBlock } from '../../../../src/render/city/layout/lake.ts';
import { isCityCell, outlineValue } from '../../../../src/render/city/layout/outline.ts';
import { specialPlaces } from '../../../../src/render/city/layout/special-places.ts';
import { cities, cityOf, layOut } from './cities.ts';

const kindAt = ({ blockKinds }: CityMapScene, c: number, r: number) => blockKinds.get(`${c}:${r}`);
const placesOf = (scene: CityMapScene, ...kinds: BlockKind[]) =>
  scene.blockList.filter(({ c, r }) => kinds.includes(kindAt(scene, c, r) as BlockKind));

test('every city holds the core, with its plots free, and the shores of its lake', () => {
  for (const [id, scene] of cities) {
    for (let r = -1; r <= 5; r++) {
      for (let c = -1; c <= 7; c++) {
        // Plots lie on even columns and rows, four by three of them. The lake can reach into the
        // core as well: one at 7:3 takes cells of column 7, which then have no kind either.
        const isPlot = [0, 2, 4, 6].includes(c) && [0, 2, 4].includes(r);
        expect(isCityCell(scene, c, r), `${id} ${c}:${r}`).toBe(true);
        expect(scene.blockKinds.has(`${c}:${r}`), `${id} ${c}:${r}`).toBe(!isPlot && !inLakeBlock(scene, c, r));
      }
    }
    const { c0, r0 } = scene.lakeBlock;
    // The lake takes two by two cells, so these are opposite corners of the ring of blocks around
    // it.
    expect(isCityCell(scene, c0 - 1, r0 - 1) && isCityCell(scene, c0 + 2, r0 + 2), id).toBe(true);
  }
});

test('a city is one piece', () => {
  for (const [id, scene] of cities) {
    const reached = new Set<string>();
    const next = [{ c: 3, r: 2 }];
    // Flood fill from a block in the core. Several neighbours can push the same cell, so the check
    // on `reached` is what ends the loop. Cells outside the city are dropped and do not spread.
    for (let cell = next.pop(); cell; cell = next.pop()) {
      const { c, r } = cell;
      if (reached.has(`${c}:${r}`) || !isCityCell(scene, c, r)) continue;
      reached.add(`${c}:${r}`);
      next.push({ c: c + 1, r }, { c: c - 1, r }, { c, r: r + 1 }, { c, r: r - 1 });
    }
    // `blockList` leaves out the 12 plots and the 4 lake cells, but the fill walks over them. If a
    // part were cut off, the number reached would fall short.
    expect(reached.size, id).toBe(scene.blockList.length + 12 + 4);
  }
});

test('landmark and sights stand behind the core, and nothing replaces them', () => {
  for (const [id, scene] of cities) {
    expect(kindAt(scene, -1, -1), id).toBe('landmark');
    expect([...scene.specialCells.values()], id).toEqual(specialPlaces[id]);
    for (const [cell, kind] of scene.specialCells) {
      expect(scene.blockKinds.get(cell), `${id} ${cell}`).toBe(kind);
      // A negative column or a negative row is enough to stand behind the core: 3:-2 gives -2.
      expect(Math.min(...cell.split(':').map(Number)), `${id} ${cell}`).toBeLessThan(0);
    }
  }
});

test('no public building has a neighbour of its kind, and large ones hide nothing', () => {
  for (const [id, scene] of cities) {
    for (const { c, r } of placesOf(scene, 'school', 'hospital', 'mall', 'gas')) {
      const kind = kindAt(scene, c, r);
      const around = [
        kindAt(scene, c + 1, r),
        kindAt(scene, c, r + 1),
        kindAt(scene, c - 1, r),
        kindAt(scene, c, r - 1),
      ];
      expect(around, `${id} ${c}:${r}`).not.toContain(kind);
      // Column 6 and row 4 are the last ones with plots. Higher numbers stand nearer to the
      // viewer, where a large building could cover the plots behind it.
      if (kind === 'hospital' || kind === 'mall') expect(c <= 6 && r <= 4, `${id} ${c}:${r}`).toBe(true);
    }
    expect(placesOf(scene, 'school').length, id).toBe(scene.initialState.size === 'big' ? 2 : 1);
  }
});

test('towers keep away from the rim', () => {
  for (const [id, scene] of cities) {
    const onRim = placesOf(scene, 'tower', 'block').filter(({ c, r }) => outlineValue(scene, c, r) > 0.78);
    expect(onRim, id).toEqual([]);
  }
});

test('a city that nobody knows is laid out as well', () => {
  // Every plain object inherits `valueOf` and `toString`. A lookup that accepted inherited names
  // would find a function here where there is no entry.
  const scene = layOut({ city: 'atlantis', style: 'valueOf', size: 'toString' as never });
  expect(scene.specialCells.size).toBe(0);
  expect(scene.blockList.length).toBeGreaterThan(100);
});

test('a city looks the same on every visit, and in every version of the game', () => {
  // Each call lays out a new scene, so this compares two separate runs and not one map with
  // itself.
  expect(cityOf('novo').blockKinds).toEqual(cityOf('novo').blockKinds);
  const scene = cityOf('strug');
  const { minC, maxC, minR, maxR } = scene.cityBounds;
  // One line per row, four characters per column: the first three letters of the kind, then
  // padding. Blanks are plots, lake cells or ground outside the city.
  const rows = Array.from({ length: maxR - minR + 1 }, (_, j) =>
    Array.from({ length: maxC - minC + 1 }, (_, i) => (kindAt(scene, minC + i, minR + j) ?? '').slice(0, 3).padEnd(4)),
  );
  expect(`\n${rows.map((row) => row.join('').trimEnd()).join('\n')}`).toMatchInlineSnapshot(`
    "
                                                                    gro sto
                                                                gar sta mdh ska
                                                            row all row pon spo
                                                        sta blo orc sta row all
                                                    mdh row par blo par row pon
                    row sta lan win gar all ska sto tow blo mdh sta sto sta all
        pon row row row pon mdh     mdh     spo     par     blo sta blo row par
    sto row sta par blo tow sto gro par par row all pon spo blo ska row sta par
    gar gro blo row all mal pon     pon     gro     row     row par tow row
    mdh all blo pon par gas vin par sta gar par all row row         spo row
        row ska blo sch tow blo     par     spo     pon             row sto
        sta row all par blo ska gar gro mdh par all pon all blo tow mdh
                row sto gro all blo row blo mdh tow row blo tow mdh mdh
                        row row sta gar blo per ska row row spo pon
                                            row sta pon row"
  `);
});
