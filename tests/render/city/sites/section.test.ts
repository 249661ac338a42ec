/*
 * Checks how shares of progress become storeys of a section, and how those storeys, the works on
 * the deck, the excavator and the workers are then shown. A helper builds a section of ten storeys
 * from given shares, with pit and foundation done unless told otherwise. The drawing tests
 * recognise parts by their colours, while those for numbers read the computed values directly.
 */
import { expect, test } from 'vitest';
import { drawDeckWorks } from '../../../../src/render/city/sites/deck-works.ts';
import { excavatorPlace } from '../../../../src/render/city/sites/pit.ts';
import { drawWalledStorey } from '../../../../src/render/city/sites/raw-storeys.ts';
import { type HouseSection, sectionValues, volumesAt } from '../../../../src/render/city/sites/section.ts';
import { drawMapWorker, drawShuttlingWorker, shuttleCycle } from '../../../../src/render/city/sites/workers.ts';
import { facadeStyles } from '../../../../src/render/common/facades.ts';
import { queueSlotRects } from '../../../../src/render/common/house.ts';
import type { StageRecord } from '../../../../src/sim/records/project.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { testScene } from '../painting.ts';

const untouched: StageRecord = { pit: 1, found: 1, frame: 0, walls: 0, facade: 0, land: 0, i: 2 };

function sectionOf(P: Partial<StageRecord>, floors = 10): HouseSection {
  const project = sampleHouse();
  // With ten storeys a share is easy to read: 0.34 of the frame is 3.4 storeys, so three are
  // framed and the fourth is begun.
  project.totalFloors = floors;
  const plot = { ...project.plot, id: 3, x: 0, y: 0 } as NonNullable<typeof project.plot>;
  const state = {
    plot,
    project,
    mine: false,
    preview: false,
    part: [0, 0, 1, 1] as [number, number, number, number],
    queue: 0,
  };
  return sectionValues({ ...state, finished: false, progress: { ...untouched, ...P } });
}

test.each<[string, Partial<StageRecord>, Partial<HouseSection>]>([
  [
    'a frame in the middle of a storey',
    { frame: 0.34 },
    { framedStoreys: 3, begunStoreys: 4, isRising: true, walledStoreys: 0, cladStoreys: 0 },
  ],
  ['three whole storeys', { frame: 0.3 }, { frameStoreys: 3, framedStoreys: 3, begunStoreys: 3, isRising: true }],
  [
    'walls behind the frame, and a facade behind them',
    { frame: 0.8, walls: 0.55, facade: 0.32 },
    {
      begunStoreys: 8,
      walledStoreys: 5,
      nextWalled: expect.closeTo(0.5),
      cladStoreys: 3,
      nextClad: expect.closeTo(0.2),
    },
  ],
  [
    'rounding takes no storey away',
    { frame: 0.7, walls: 0.1 + 0.2 },
    { begunStoreys: 7, framedStoreys: 7, walledStoreys: 3, nextWalled: 0 },
  ],
])('%s', (_, P, expected) => {
  // In the last case 0.1 + 0.2 is slightly more than 0.3 in floating point. The next storey must
  // still be exactly 0, not a tiny share that would count as begun.
  expect(sectionOf(P)).toMatchObject(expected);
});

test('an excavator stands inside the fence, whichever part of the plot it digs', () => {
  const digging = sectionOf({ found: 0, i: 0 });
  // Every slot of every division into queues is tried besides the whole plot, as a small part in a
  // corner leaves the excavator the least room.
  const sections = Object.values(queueSlotRects).flatMap((slots = []) =>
    slots.map((part) => sectionValues({ ...digging, part })),
  );
  for (const section of [digging, ...sections]) {
    const { x, y } = excavatorPlace(section);
    // Half the length of its tracks, and half the width of both.
    expect(x + 0.088).toBeLessThan(section.plotX + 0.97);
    expect(y + 0.078).toBeLessThan(section.plotY + 0.97);
  }
});

test.each([
  [0, 0.05, facadeStyles.duo.base?.[0]],
  [2, 0.25, facadeStyles.duo.face[0]],
])('the facade of storey %i grows in the colour that it will have', (index, facade, color) => {
  // Of ten storeys, 0.05 is half of the lowest and 0.25 half of the one with index 2, so in both
  // cases the storey looked at is the one being clad.
  const section = { ...sectionOf({ frame: 1, walls: 1, facade }), style: facadeStyles.duo };
  const scene = testScene({ day: true });
  for (const [volume, footprint] of volumesAt(section, index))
    drawWalledStorey(scene, section, { index, volume, footprint, isFirst: true });
  const seen = scene.ctx.marks.map((mark) => mark.color);
  // Both colours are looked for, so the wrong one showing up next to the right one fails as well.
  expect([facadeStyles.duo.base?.[0], facadeStyles.duo.face[0]].filter((one) => seen.includes(one ?? ''))).toEqual([
    color,
  ]);
});

/** What lies on the deck while a storey is made. */
function worksAt(k: number): string[] {
  const scene = testScene({ zoom: 3, day: true });
  const columns = [{ x: 0, y: 1 }];
  drawDeckWorks(scene, [0, 0, 1, 1], 0, k, columns);
  const colors = new Set(scene.ctx.marks.map(({ kind, color }) => `${kind} ${color}`));
  // Stroke or fill is part of the key, and the order of this list, not that of painting, sets the
  // order of the result.
  const seen: [string, string][] = [
    ['stroke #d9a066', 'column formwork'],
    ['stroke rgb(129,132,134)', 'columns'],
    ['stroke #9aa3a9', 'props'],
    ['fill rgb(217,160,102)', 'deck formwork'],
    ['fill #9ea5aa', 'concrete'],
  ];
  return seen.filter(([mark]) => colors.has(mark)).map(([, name]) => name);
}

test('a storey is made step by step', () => {
  // Column formwork is gone once the columns stand at 0.31, while later works are added to what is
  // already there.
  expect([0.2, 0.31, 0.4, 0.5, 0.9].map(worksAt)).toEqual([
    ['column formwork'],
    ['columns'],
    ['columns', 'props'],
    ['columns', 'props', 'deck formwork'],
    ['columns', 'props', 'deck formwork', 'concrete'],
  ]);
});

test('workers go to and fro with a stride of their own, and stand where there is no room', () => {
  const scene = testScene();
  const at = (seconds: number, distance = 0.4) => {
    scene.mapClock = seconds * 1000;
    return shuttleCycle(scene, distance, 0.04, 3, 0);
  };
  // A walk of 0.4 at a speed of 0.04 takes 10 seconds, and a wait of 3 follows. So 5 seconds is
  // halfway there, 11 is within the wait, and 18 is 5 seconds into the way back. The step counts
  // the distance walked on the current way, 0.2 × 140 = 28.
  expect(at(5)).toEqual({ k: 0.5, walk: true, step: expect.closeTo(0.2 * 140) });
  expect(at(11)).toEqual({ k: 1, walk: false, step: 0 });
  expect(at(18)).toEqual({ k: expect.closeTo(0.5), walk: true, step: expect.closeTo(0.2 * 140) });
  // A negative distance means no room to walk: the worker stays at the middle, which for -0.1 from
  // x = 1 gives 0.95.
  expect(at(5, -0.05)).toEqual({ k: 0.5, walk: false, step: 0 });
  const beat = { x: 1, y: 1, distance: -0.1, speed: 0.04, wait: 3, phase: 0, id: 1 };
  expect(drawShuttlingWorker(scene, beat)).toEqual({ x: 0.95, y: 1 });
});

test('one worker in four wears the vest of a foreman', () => {
  const vestOf = (id: number) => {
    const scene = testScene({ zoom: 3, day: true });
    drawMapWorker(scene, 1, 1, 0, 0, false, id);
    return scene.ctx.marks.some(({ color }) => color === '#d8e04a');
  };
  // Of these, 2 and 6 wear it, the ids that leave 2 when divided by 4; 17 leaves 1.
  expect([0, 1, 2, 3, 4, 6, 17].map(vestOf)).toEqual([false, false, true, false, false, true, false]);
});
