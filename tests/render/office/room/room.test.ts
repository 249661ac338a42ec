/*
 * Checks the painted shell of the room: windows, door, company sign and cables. Some tests work on
 * the planned spans in room units, others paint on a recording context and find the sign or a
 * picture by its text or colour. Where the two meet, wall positions are first projected to the
 * canvas at depth 0, because the recorded boxes are in canvas units.
 */
import { expect, test } from 'vitest';
import { sampleSizes } from '../../../../look/office/sample-offices.ts';
import { sum } from '../../../../src/base/numbers.ts';
import type { OfficeLayout } from '../../../../src/render/office/kit/records.ts';
import { planOfficeLayout } from '../../../../src/render/office/plan/layout.ts';
import { viewProps } from '../../../../src/render/office/plan/view-props.ts';
import { rollerDoor } from '../../../../src/render/office/plan/wall-features.ts';
import { planWindows } from '../../../../src/render/office/room/back-wall.ts';
import { drawDeskCables } from '../../../../src/render/office/room/floor-details.ts';
import { drawRoom } from '../../../../src/render/office/room/shell.ts';
import { recordingContext } from '../../recording-context.ts';
import { checkPainter, sampleLayouts } from '../painting.ts';

const layoutsOf = (lvl: number) => sampleLayouts().filter(([, layout]) => layout.lvl === lvl);

test('every room is painted with sound numbers, and the same each time', () => {
  const paint = (ctx: CanvasRenderingContext2D, layout: OfficeLayout) => {
    drawRoom(ctx, layout);
    drawDeskCables(ctx, layout);
  };
  // Each run builds its own layouts, so equal marks show that the painting depends on the office
  // alone and not on chance or on an earlier run.
  const [once, again] = [checkPainter(paint), checkPainter(paint)];
  for (const [name, { marks }] of Object.entries(once)) expect(again[name]?.marks, name).toEqual(marks);
});

test('windows stand apart, within the wall and beside the door', () => {
  for (const [name, layout] of sampleLayouts()) {
    const windows = planWindows(layout);
    const spans = windows.map(([x0, x1]) => [x0, x1] as const);
    const door = rollerDoor(layout);
    // The door joins the windows as one more span, so the same comparison keeps the glass clear of
    // it.
    if (door) spans.push([door.X - door.w / 2, door.X + door.w / 2]);
    spans.sort(([one], [other]) => one - other);
    spans.forEach(([left, right], i) => {
      // After sorting, the previous span is the left neighbour; the first span is held against the
      // left end of the wall. Edges that merely touch already fail.
      expect(left, name).toBeGreaterThan(spans[i - 1]?.[1] ?? -layout.roomW / 2);
      expect(right, name).toBeLessThan(layout.roomW / 2);
    });
  }
});

test('the upper floors keep their front of glass, whatever stands before it: only the hanging cupboards take wall', () => {
  for (const lvl of [5, 6, 7]) {
    // The share of the wall's width that is glass. An office with half of its wall in glass must
    // keep more than 0.45 with the smaller coffee corner and more than 0.3 with the largest.
    const glass = (items: Record<string, number>) => {
      const layout = planOfficeLayout({ officeLvl: lvl, items }, ...sampleSizes.wide);
      return sum(planWindows(layout).map(([x0, x1]) => x1 - x0)) / layout.roomW;
    };
    const empty = glass({});
    expect(empty, `level ${lvl}`).toBeGreaterThan(0.4);
    expect(glass({ coffee: 1, library: 3, server: 3 }), `level ${lvl}`).toBeGreaterThan(0.9 * empty);
    expect(glass({ coffee: 3, library: 3, server: 3 }), `level ${lvl}`).toBeGreaterThan(0.6 * empty);
  }
});

test('the longest company name stays between the windows and the pictures', () => {
  const company = 'W'.repeat(30);
  for (const lvl of [5, 6, 7]) {
    for (const [name, layout] of layoutsOf(lvl)) {
      const ctx = recordingContext(layout.W, layout.H);
      drawRoom(ctx, { ...layout, company });
      // A name of 30 letters is cut to 22 on the sign. Of several marks with this text the last
      // one counts.
      const sign = ctx.marks.filter(({ text }) => text === 'W'.repeat(22)).at(-1);
      // If the sign was not painted, both edges become 0, and the check of its width fails.
      const [left = 0, , right = 0] = sign?.box ?? [];
      expect((right - left) / layout.k, name).toBeGreaterThan(70);
      for (const [x0, x1] of planWindows(layout)) {
        const [start, end] = [x0, x1].map((x) => layout.proj(x, 0)[0]) as [number, number];
        // The sign must lie wholly to one side of each window.
        expect(start > right || end < left, name).toBe(true);
      }
      const picture = ctx.marks.find(({ color }) => color === '#f3ead8')?.box;
      // Not every office has a picture; where there is one, the sign begins to the right of it.
      if (picture) expect(left, name).toBeGreaterThan(picture[2]);
    }
  }
});

test('whatever the company buys, its name is in sight', () => {
  for (const lvl of [5, 6, 7]) {
    for (const size of Object.values(sampleSizes)) {
      // The plotter is added on level 7 only.
      const items = { coffee: 3, library: 3, server: 3, ...(lvl === 7 && { plotter: 3 }) };
      const layout = planOfficeLayout({ officeLvl: lvl, items }, size[0], size[1]);
      const ctx = recordingContext(layout.W, layout.H);
      drawRoom(ctx, Object.assign(layout, { company: 'Можжевельник', items }));
      const [left = 0, , right = 0] = ctx.marks.filter(({ text }) => text === 'Можжевельник').at(-1)?.box ?? [];
      // Collects the facilities that overlap the name across the canvas. The plotter may stand
      // below it and is exempt.
      const hiding = layout.wallItems.filter(({ k, X, w }) => {
        const [start, end] = [X - w / 2, X + w / 2].map((x) => layout.proj(x, 0)[0]) as [number, number];
        return k !== 'plotter' && start < right && end > left;
      });
      // The name must also take more than 8% of the canvas width, about 44 of 549, so it cannot
      // escape the facilities by shrinking to nothing.
      expect([lvl, size, right - left > 0.08 * layout.W, hiding]).toEqual([lvl, size, true, []]);
    }
  }
});

test('the kettle stands beside the door of the workshop', () => {
  for (const width of [380, 549, 700, 900, 1100]) {
    const layout = planOfficeLayout({ officeLvl: 1, items: {} }, width, 387);
    const [door, kettle] = [rollerDoor(layout), viewProps(layout).find(({ k }) => k === 'kettle')];
    // Compares the door's right edge with the kettle's left edge, at those widths where the plan
    // has both.
    if (door && kettle) expect(door.X + door.w / 2, String(width)).toBeLessThan(kettle.X - (kettle.w ?? 0) / 2);
  }
});

test('a company without a name is a developer', () => {
  const [, layout] = layoutsOf(6)[0] ?? [];
  const ctx = recordingContext();
  drawRoom(ctx, { ...(layout as OfficeLayout), company: '' });
  // Either spelling will do, because the test does not set a language.
  expect(ctx.marks.some(({ text }) => text === 'Developer' || text === 'Девелопер')).toBe(true);
});
