/*
 * Checks the painters of an office's walls and plants without a real canvas: they draw into a
 * recording context, and the tests read back its marks, its painted box and what was left changed.
 * Several painters share one random generator, so the number of values each takes decides what the
 * later ones get. drawsOf counts those values, and two tests pin the counts by kind of decor and
 * by level.
 */
import { expect, test } from 'vitest';
import { makeRng, type Rng, rngFrom } from '../../../../src/base/random.ts';
import { drawPottedPlant } from '../../../../src/render/office/kit/plants.ts';
import type { DecorKind, OfficeLayout, PlantKind } from '../../../../src/render/office/kit/records.ts';
import { drawCeilingBand } from '../../../../src/render/office/room/ceiling-band.ts';
import { drawWallPanelling } from '../../../../src/render/office/room/panelling.ts';
import { drawWallBoard } from '../../../../src/render/office/room/wall-boards.ts';
import { drawWallDecor, wallDecorWidths } from '../../../../src/render/office/room/wall-decor.ts';
import { type RecordingContext, recordingContext } from '../../recording-context.ts';
import { checkPainter, sampleLayouts } from '../painting.ts';

/** How many numbers a painter takes from the generator that it shares with everything after it. */
function drawsOf(paint: (random: Rng) => void): number {
  // The fixed seed makes a count repeatable, even where a painter's path depends on the values it
  // draws.
  const source = makeRng(7);
  let count = 0;
  paint(
    rngFrom(() => {
      count += 1;
      return source();
    }),
  );
  return count;
}

/**
 * The cast hides undefined, so ask only for a level that sampleLayouts contains.
 */
const officeOf = (lvl: number) => sampleLayouts().find(([, layout]) => layout.lvl === lvl)?.[1] as OfficeLayout;

test('everything on the walls is painted with sound numbers on every level', () => {
  for (const kind of Object.keys(wallDecorWidths) as DecorKind[]) {
    // Each call gets a fresh generator with the same seed, so no picture depends on which was
    // painted before it.
    const paint = (ctx: RecordingContext, layout: OfficeLayout) =>
      drawWallDecor(ctx, kind, -40, wallDecorWidths[kind], makeRng(3), layout);
    for (const { marks } of Object.values(checkPainter(paint))) expect(marks.length, kind).toBeGreaterThan(5);
  }
});

test('decor takes as many numbers as it always did: what hangs after it keeps its look', () => {
  const drawn = Object.fromEntries(
    (Object.keys(wallDecorWidths) as DecorKind[]).map((kind) => [
      kind,
      drawsOf((random) => drawWallDecor(recordingContext(), kind, 0, wallDecorWidths[kind], random, officeOf(5))),
    ]),
  );
  // Three for each binder; their number follows from their widths.
  expect((drawn.binders ?? 1) % 3).toBe(0);
  // toMatchObject looks at the two named kinds only; the filter below holds the rest to zero, so a
  // new kind of decor that draws numbers fails there.
  expect(drawn).toMatchObject({ cork: 100, shelfPlant: 6 });
  const others = Object.entries(drawn).filter(([kind]) => !['cork', 'shelfPlant', 'binders'].includes(kind));
  expect(others.every(([, count]) => count === 0)).toBe(true);
  expect(drawsOf((random) => drawWallBoard(recordingContext(), 0, 0, 90, 60, 'chart', random))).toBe(5);
  expect(drawsOf((random) => drawWallBoard(recordingContext(), 0, 0, 90, 60, 'plan', random))).toBe(0);
});

test('so does the finish of the wall', () => {
  const columns = Math.ceil(officeOf(7).roomW / 130);
  // Index i stands for level i + 1. The last entry grows with the room: a width of 1000 gives
  // ceil(1000 / 130) = 8 columns and 96 numbers.
  const finish = [57, 0, 2800, 2800, 3300, 0, 12 * columns];
  const ceiling = [10, 10, 10, 0, 0, 0, 0];
  finish.forEach((_, i) => {
    const layout = officeOf(i + 1);
    expect(drawsOf((random) => drawWallPanelling(recordingContext(), layout, random))).toBe(finish[i]);
    expect(drawsOf((random) => drawCeilingBand(recordingContext(), layout, random))).toBe(ceiling[i]);
  });
});

test('a plant stands on its place, as high as its size says', () => {
  const kinds: PlantKind[] = ['fig', 'blades', 'palm', 'monstera', 'bush', 'cactus', 'olive'];
  for (const kind of kinds) {
    const heights = [1, 1.5].map((scale) => {
      const ctx = recordingContext();
      const changes = ctx.watch();
      drawPottedPlant(ctx, 200, 600, scale, kind, 3);
      expect(changes(), kind).toEqual([]);
      // With nothing painted all four become 0, and the check of the right edge fails.
      const [left = 0, top = 0, right = 0, bottom = 0] = ctx.painted ?? [];
      expect(left < 200 && right > 200 && bottom >= 300 && bottom < 315, kind).toBe(true);
      // Heights are measured up from y = 300, so a top edge at 180 gives 120.
      return 300 - top;
    });
    // One decimal place allows a difference below 0.05, so ratios between 1.45 and 1.55 pass.
    expect((heights[1] as number) / (heights[0] as number), kind).toBeCloseTo(1.5, 1);
  }
});
