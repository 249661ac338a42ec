/*
 * Checks the picture of a whole building site, from the untouched plot to the finished house.
 * Houses are made at a chosen progress, drawn on a test scene and run in depth order; the tests
 * then compare marks, colours, items and the label's place. Several of them depend on timing: plot
 * 4 is 4 × 0.37 = 1.48 rounds ahead in its deliveries, and clocks are chosen to hit a certain
 * moment of the 30-second round.
 */
import { describe, expect, test } from 'vitest';
import { inDepthOrder } from '../../../../src/render/city/kit/draw-list.ts';
import { isoPoint } from '../../../../src/render/city/kit/projection.ts';
import { drawPlotProject } from '../../../../src/render/city/sites/project.ts';
import type { PlotProject } from '../../../../src/render/city/sites/section.ts';
import { orderDynamicItems } from '../../../../src/render/city/view/depth.ts';
import { facadeStyles } from '../../../../src/render/common/facades.ts';
import { balconyOptions, crownOptions, shapeOptions } from '../../../../src/sim/project/design-options.ts';
import type { Plan } from '../../../../src/sim/records/plan.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { plainPlot, sampleHouse } from '../../../sim/sample-house.ts';
import { checkPainter, testScene, type Weather } from '../painting.ts';

const plot = plainPlot({ id: 4, x: 1, y: 1, owner: 'p' });

function houseAt(progress: number, plan: Partial<Plan> = {}, state: Partial<Project> = {}): Project {
  const house = sampleHouse({ plot, plan });
  // Also what a young company may not choose.
  Object.assign(house.plan, plan);
  // The state goes in last, so it can override the progress as well.
  return Object.assign(house, { progress }, state);
}

/**
 * Progress 1 alone is still a site where people move in; the done flag is what leaves just the
 * house.
 */
const finished = (plan: Partial<Plan>) => houseAt(1, plan, { done: true });

/** What a house looks like: the colours of everything painted, in the order of painting. */
function paint(
  project: PlotProject,
  {
    clock = 8000,
    preview = false,
    mine = true,
    ...weather
  }: Weather & {
    clock?: number;
    preview?: boolean;
    mine?: boolean;
  } = {},
) {
  const scene = testScene(weather);
  scene.mapClock = clock;
  const label = drawPlotProject(scene, plot, project, mine, preview);
  // Items are queued in any order, so they are sorted by depth before they run; the marks then
  // stand in the order in which they would cover each other.
  const items = inDepthOrder(scene.drawList);
  for (const { f } of items) f();
  return { scene, label, items, marks: scene.ctx.marks, colors: new Set(scene.ctx.marks.map(({ color }) => color)) };
}

describe('painters are sound in every region, season, light and size:', () => {
  const sites: Record<string, Project> = {
    'an untouched plot': houseAt(0),
    'a pit': houseAt(0.04),
    'a foundation': houseAt(0.11),
    'a frame with a storey in the making': houseAt(0.296),
    'walls that follow': houseAt(0.52, { style: 'brick', arch: 'ushape' }),
    'a facade that follows': houseAt(0.8, { style: 'podium', arch: 'podium' }),
    'lawns and paths': houseAt(0.985),
    'queues at every stage': houseAt(0.55, { phases: 4, style: 'panel' }),
    'a round house with a terrace on its roof': finished({ style: 'duo', arch: 'round', crown: 'roof' }),
    'steps of glass with loggias': finished({ style: 'glass', arch: 'terrace', balc: 'loggia' }),
    'bay windows around a court': finished({ style: 'bay', arch: 'lshape', crown: 'crown' }),
  };
  test.each(Object.entries(sites))('%s', (_, project) => {
    checkPainter((scene, { c, r }) => {
      drawPlotProject(scene, { ...plot, x: c / 2, y: r / 2 }, project, true, false);
    });
  });
});

test('nothing moves for players who want it so', () => {
  for (const progress of [0.02, 0.04, 0.11, 0.2, 0.296, 0.45, 0.52, 0.7, 0.8, 0.9, 0.985]) {
    for (const phases of [1, 4]) {
      const at = (clock: number) => paint(houseAt(progress, { phases }), { clock, still: true, zoom: 3 }).marks;
      // The second argument names the progress and clock in the message, as 11 stages, two numbers
      // of queues and four clocks make 88 comparisons.
      for (const clock of [3000, 9000, 31_000, 64_000]) expect(at(clock), `${progress} at ${clock}`).toEqual(at(0));
    }
  }
});

test('the gate stays shut once no truck comes any more', () => {
  const boomAt = (clock: number, state: Partial<Project>) => {
    const { marks } = paint(houseAt(0.9999, {}, state), { clock, day: true });
    return marks.filter(({ color }) => color === '#d8342a').map(({ box }) => box);
  };
  // The sum undoes the plot's offset: 30,000 × 0.52 = 15,600 ms is the start of a round, when no
  // truck is at the gate, and 15,000 ms later is its middle. The added 1 keeps the clock positive.
  // Both 30,000 and 0.37 repeat values of the gate traffic and must change with them.
  const [closed, open] = [0, 15_000].map((ms) => 30_000 * (1 - 0.37 * plot.id + 1) + ms) as [number, number];
  expect(boomAt(open, {})).not.toEqual(boomAt(closed, {}));
  // Comparing the same two moments shows that the boom no longer follows the clock in this phase,
  // although the progress is unchanged.
  expect(boomAt(open, { phase: 'punch' })).toEqual(boomAt(closed, { phase: 'punch' }));
});

test('every design is a picture of its own', () => {
  const looks = [
    ...Object.keys(facadeStyles).map((style) => ({ style })),
    ...Object.keys(shapeOptions).map((arch) => ({ style: 'brick', arch })),
    ...Object.keys(crownOptions).map((crown) => ({ style: 'panel', crown })),
    ...Object.keys(balconyOptions).map((balc) => ({ style: 'hpl', balc })),
    ...[2, 3, 4, 5].map((phases) => ({ style: 'duo', phases })),
  ];
  // Designs are grouped by their complete picture, so two that look alike end up in one entry.
  const pictures = new Map<string, string[]>();
  for (const look of looks) {
    const picture = JSON.stringify(paint(finished(look), { mine: false }).marks);
    pictures.set(picture, [...(pictures.get(picture) ?? []), JSON.stringify(look)]);
  }
  // The plain values are those of the facade alone.
  const plain = [
    ['{"style":"brick"}', '{"style":"brick","arch":"bar"}'],
    ['{"style":"panel"}', '{"style":"panel","crown":"flat"}'],
    ['{"style":"hpl"}', '{"style":"hpl","balc":"std"}'],
  ];
  // A map keeps the order of insertion, so the expected groups follow the order of the facade
  // styles; reordering those would change this list too.
  expect([...pictures.values()].filter((same) => same.length > 1)).toEqual(plain);
});

test('a plan is shown as the house that it gives, on the bare plot', () => {
  const house = finished({ style: 'stone', arch: 'lshape', floors: 8 });
  const { cls, style, arch } = house.plan;
  // A plan has no progress or queues of its own, just the few values that shape the house, so they
  // are copied from the finished one.
  const preview = { id: 'p', plot, floors: house.totalFloors, cls, style: style ?? '', arch: arch ?? '', phaseN: 1 };
  const [built, planned] = [paint(house), paint(preview, { preview: true })];
  expect(planned.label).toEqual(built.label);
  expect(planned.items).toHaveLength(1);
  // Neither lawn nor trees nor a garden.
  expect(planned.colors).not.toContain(planned.scene.palette.grass2);
  expect(planned.marks.length).toBeLessThan(built.marks.length);
});

/**
 * The truck is recognised by its item height of 18; a change of that height has to be made here
 * and in the tests below.
 */
const hasTruck = ({ items }: ReturnType<typeof paint>) => items.some(({ fh }) => fh === 18);

test('a site has deliveries until the keys are handed over, and nothing but houses once all is done', () => {
  const built = { phase: 'occupancy' as const };
  expect(hasTruck(paint(houseAt(0.5)))).toBe(true);
  expect(hasTruck(paint(houseAt(0.5), { still: true }))).toBe(false);
  const movingIn = paint(houseAt(1, {}, built));
  expect(hasTruck(movingIn)).toBe(false);
  expect(movingIn.items.length).toBeGreaterThan(3);
  // Three finished queues give exactly three items, so nothing of the site is left over.
  expect(paint(finished({ phases: 3 })).items).toHaveLength(3);
});

test.each([1, 3])('the place over a site with %i queues tells how high its cranes reach, all the time', (phases) => {
  const highest = (clock: number) => {
    const { label, marks } = paint(houseAt(0.4, { phases }), { clock });
    // The distance from the label's crane top down to the highest mark. It is negative if
    // something is painted above that line.
    return Math.min(...marks.map(({ box }) => box?.[1] ?? 0)) - (label.craneTop ?? 0);
  };
  // Forty moments, 2.6 seconds apart, cover 8,000 to 109,400 ms. The smallest distance must not be
  // negative, yet stay under 15, so that the promised height is not needlessly large.
  const rests = Array.from({ length: 40 }, (_, i) => highest(8000 + 2600 * i));
  expect(Math.min(...rests)).toBeGreaterThanOrEqual(0);
  expect(Math.min(...rests)).toBeLessThan(15);
  // Infinity lies below everything on a screen where y grows downwards, so a finished house claims
  // no room for cranes.
  expect(paint(finished({ phases })).label.craneTop).toBe(Number.POSITIVE_INFINITY);
});

test('a queue that waits is a pad, one that was handed over early a lived-in house', () => {
  const house = houseAt(0.05, { phases: 3, floors: 7 });
  const lit = '#f5d58a';
  const early = paint(house);
  expect(early.colors).not.toContain(lit);
  // The label stands over the pad that is highest on the screen, or over the pit.
  expect(early.label.y).toBeGreaterThan(isoPoint({ bounds: null }, 2.68, 2.68, 40).y);
  const [first] = house.phases;
  if (!first) throw new Error('no queue');
  // This changes the house that was painted above, so the early picture has to be taken before it.
  first.rel = 20;
  const handedOver = paint(house);
  expect(handedOver.colors).toContain(lit);
  expect(handedOver.label.y).toBeLessThan(early.label.y - 30);
});

test('earth falls into the truck in the gate, wherever the house lets it stand', () => {
  const [X, Y] = [2.68, 2.68];
  const stops = ['bar', 'ushape'].map((arch) => {
    // The bucket has just been emptied, and the truck stands.
    const { items, marks } = paint(houseAt(0.04, { style: 'brick', arch }), { clock: 32_832, day: true });
    const [x0 = 0, y0 = 0, x1 = 0, y1 = 0] = items.find(({ fh }) => fh === 18)?.fp ?? [];
    const dust = marks.find(({ color }) => color.startsWith('rgba(170,140,100'))?.box ?? [];
    // The bed lies 0.06 behind the middle of the truck at a height of 8.2. Excavator and truck are
    // separate painters, so their agreement on this point has to be tested.
    const bed = isoPoint({ bounds: null }, (x0 + x1) / 2, (y0 + y1) / 2 + 0.06, 8.2);
    expect(((dust[0] ?? 0) + (dust[2] ?? 0)) / 2).toBeCloseTo(bed.x, 6);
    expect((x0 + x1) / 2 - X).toBeCloseTo(0.88, 6);
    return Math.round(100 * ((y0 + y1) / 2 - Y)) / 100;
  });
  // The second shape reaches further towards the gate and holds the truck 0.12 nearer to the road.
  expect(stops).toEqual([0.9, 1.02]);
});

test('three sections leave the quarter behind the gate to the truck', () => {
  // Halfway through the round of its deliveries.
  const { items } = paint(houseAt(0.9, { phases: 3 }), { clock: 600 });
  const [, y0 = 0, , y1 = 0] = items.find(({ fh }) => fh === 18)?.fp ?? [];
  expect((y0 + y1) / 2 - 2.68).toBeCloseTo(0.9, 6);
});

test('a truck in the gate stands before the house and behind the right side of the fence', () => {
  const scene = testScene();
  // Halfway through the round of its deliveries.
  scene.mapClock = 30_000 * (1.5 - 0.37 * plot.id + 2);
  drawPlotProject(scene, plot, houseAt(0.5), true, false);
  const leaving = scene.drawList.filter(({ fp }) => fp);
  const [X, Y] = [2.68, 2.68];
  // A plain block in place of the house, 0.03 inside the plot on every side and much taller than
  // the rest, so that it can be told by its height.
  const body = {
    d: X + Y + 1,
    fp: [X + 0.03, Y + 0.03, X + 0.97, Y + 0.97] as [number, number, number, number],
    fh: 140,
  };
  const order = orderDynamicItems([...leaving, { ...body, f: () => {} }]);
  // From back to front: house, truck, fence. Only items with a footprint take part in this
  // ordering.
  expect(order.map(({ fh }) => fh)).toEqual([140, 18, 4]);
});
