/*
 * Checks the drawing of a house by storeys, made from the shares of work done, the remarks of the
 * site and the clashes caught. Each test changes a nearly bare house through modelOf and looks for
 * classes, colours, coordinates and labels in the markup that storeyModel returns.
 */
import { expect, test } from 'vitest';
import { sampleOf } from '../../../look/software/sample-context.ts';
import type { ScreenContext } from '../../../src/software/kit/context.ts';
import { storeyModel } from '../../../src/software/screens/storey-model.ts';
import type { PhotoItem } from '../../../src/world/records/company.ts';
import { feedOf, remark } from '../remarks.ts';

/**
 * Shares of work run from 0 to 1. Here the pit and the foundation are done and nothing stands on
 * them yet.
 */
const bare = { pit: 1, found: 1, frame: 0, walls: 0, facade: 0, land: 0, stage: 'Монолит', done: false };

interface House {
  bim?: Partial<ScreenContext['bim']>;
  items?: PhotoItem[];
  caught?: number;
}

/**
 * The three inputs travel by different ways: shares in the bim record, caught clashes in the
 * project, remarks in the feed.
 */
function modelOf({ bim = {}, items = [], caught = 0 }: House, feats = ['bim_pins']): string {
  const context = sampleOf('early', 'sod', 'orvix');
  const { G, p } = context;
  const house = { ...p, clashesCaught: caught };
  return storeyModel(
    { ...context, p: house, bim: { ...bare, floors: 9, sections: 2, ...bim }, G: { ...G, ph: feedOf(items) } },
    4,
    new Set(feats),
  ).text;
}

const countOf = (text: string, part: string) => text.split(part).length - 1;
const hasCrane = (text: string) => text.includes('#f0b429');

test('storeys are outlines until their frame stands', () => {
  // Half of 9 storeys is 4.5: the fifth counts as concrete, and 4 remain as outlines.
  const text = modelOf({ bim: { frame: 0.5 } });
  expect(countOf(text, 'bim-plan')).toBe(4);
  expect(text).toContain('монолит <b>5</b>');
});

test('the crane comes with the foundation and leaves with the last storey of the facade', () => {
  const walls = { frame: 1, walls: 1 };
  expect(
    [{ found: 0.9 }, {}, { ...walls, facade: 0.8 }, { ...walls, facade: 1 }, { done: true }].map((bim) =>
      hasCrane(modelOf({ bim })),
    ),
  ).toEqual([false, true, true, false, false]);
});

// Coordinates are taken from the path commands and held against the view box, whose top edge
// varies. The minimum number of corners keeps the loop from passing on an empty match.
test.each([1, 2, 3, 5])('a house of %i sections fits into its drawing', (sections) => {
  for (const floors of [1, 9, 20]) {
    const text = modelOf({ bim: { sections, floors, frame: 1, walls: 1, facade: 0.5 } });
    const [, top, height] = (/viewBox="0 (\d+) 300 (\d+)"/.exec(text) ?? []).map(Number) as [number, number, number];
    const corners = [...text.matchAll(/[ML](-?[\d.]+) (-?[\d.]+)(?=[LzV"])/g)].map(([, x, y]) => [
      Number(x),
      Number(y),
    ]);
    expect(corners.length).toBeGreaterThan(20);
    for (const [x = 0, y = 0] of corners) {
      expect(x >= 0 && x <= 300).toBe(true);
      expect(y >= top && y <= top + height).toBe(true);
    }
  }
});

test('pins mark the last eight unresolved remarks, each on a storey of the house', () => {
  // Remarks 0, 4 and 8 are done, which leaves nine. The count names all nine, but the pins drop
  // the oldest, number 1. Some floors lie outside the 9 storeys on purpose: 0, 10 and 11 must
  // still get their pins.
  const items = Array.from({ length: 12 }, (_, id) =>
    remark(id, { fl: id === 11 ? 0 : 1 + id, st: id % 4 === 0 ? 'done' : 'disp' }),
  );
  const text = modelOf({ items });
  expect([...text.matchAll(/bim-pin disp" data-key="(\d+)/g)].map(([, id]) => Number(id))).toEqual([
    ...[2, 3, 5, 6, 7, 9, 10, 11],
  ]);
  expect(text).toContain('замечания <b>9</b>');
  expect(modelOf({ items }, [])).not.toContain('bim-pin');
});

test('clashes wait above the frame, in the same places every time', () => {
  const places = (text: string) => [...text.matchAll(/в модели · эт\. (\d+)/g)].map(([, floor]) => Number(floor));
  // The frame has reached storey 5, so clashes sit from 6 up, and of 9 caught 6 are drawn. With a
  // full frame they gather on the top storey. Comparing two renders rules out chance in the
  // placing.
  const rising = modelOf({ bim: { frame: 0.5 }, caught: 9 });
  expect(places(rising)).toHaveLength(6);
  expect(Math.min(...places(rising))).toBeGreaterThan(5);
  expect(modelOf({ bim: { frame: 0.5 }, caught: 9 })).toBe(rising);
  expect(places(modelOf({ bim: { frame: 1 }, caught: 3 }))).toEqual([9, 9, 9]);
});
