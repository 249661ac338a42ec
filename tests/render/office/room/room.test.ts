import { expect, test } from 'vitest';
import type { OfficeLayout } from '../../../../src/render/office/kit/records.ts';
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
  const [once, again] = [checkPainter(paint), checkPainter(paint)];
  for (const [name, { marks }] of Object.entries(once)) expect(again[name]?.marks, name).toEqual(marks);
});

test('windows stand apart, within the wall and beside the door', () => {
  for (const [name, layout] of sampleLayouts()) {
    const windows = planWindows(layout);
    const spans = windows.map(([x0, x1]) => [x0, x1] as const);
    const door = rollerDoor(layout);
    if (door) spans.push([door.X - door.w / 2, door.X + door.w / 2]);
    spans.sort(([one], [other]) => one - other);
    spans.forEach(([left, right], i) => {
      expect(left, name).toBeGreaterThan(spans[i - 1]?.[1] ?? -layout.roomW / 2);
      expect(right, name).toBeLessThan(layout.roomW / 2);
    });
    // A whole front of glass belongs to the upper floors.
    if (layout.lvl >= 5) expect(windows.length, name).toBeGreaterThanOrEqual(2);
  }
});

test('the longest company name stays between the windows and the pictures', () => {
  const company = 'W'.repeat(30);
  for (const lvl of [5, 6, 7]) {
    for (const [name, layout] of layoutsOf(lvl)) {
      const ctx = recordingContext(layout.W, layout.H);
      drawRoom(ctx, { ...layout, company });
      const sign = ctx.marks.filter(({ text }) => text === 'W'.repeat(22)).at(-1);
      const [left = 0, , right = 0] = sign?.box ?? [];
      const half = (right - left) / 2 / (layout.k * layout.sAt(0));
      const [, firstWindowEnd = 0] = planWindows(layout).findLast(([x0]) => x0 < 0) ?? [];
      expect(half, name).toBeGreaterThan(40);
      expect(half, name).toBeLessThan(-firstWindowEnd);
      const picture = ctx.marks.find(({ colour }) => colour === '#f3ead8')?.box;
      if (picture) expect(left, name).toBeGreaterThan(picture[2]);
    }
  }
});

test('a company without a name is a developer', () => {
  const [, layout] = layoutsOf(6)[0] ?? [];
  const ctx = recordingContext();
  drawRoom(ctx, { ...(layout as OfficeLayout), company: '' });
  expect(ctx.marks.some(({ text }) => text === 'Developer' || text === 'Девелопер')).toBe(true);
});
