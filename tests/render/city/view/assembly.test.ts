/*
 * Checks how the scene of a city is put together and painted: which plots get outlines, which
 * houses reach the project painter, and what painting leaves behind on the scene and its items. A
 * new scene without blocks stands ready before every test. The helper build runs the steps of
 * buildMapScene on it in order and returns the draw list they filled; a test then calls f of the
 * items or hands them to paintTracked, and reads the marks kept by the recording context.
 */
import { beforeEach, expect, test } from 'vitest';
import type { CityMapScene, CityMapState, HousePreview } from '../../../../src/render/city/kit/scene.ts';
import { buildMapScene, paintTracked, type Surroundings } from '../../../../src/render/city/view/assembly.ts';
import { paintInto } from '../../../../src/render/city/view/layer.ts';
import type { PaintProject } from '../../../../src/render/city/view/plot-houses.ts';
import { chosenOutline } from '../../../../src/render/city/view/plot-outlines.ts';
import type { Plot } from '../../../../src/sim/records/plan.ts';
import { plainPlot, sampleHouse } from '../../../sim/sample-house.ts';
import { type RecordingContext, recordingContext } from '../../recording-context.ts';
import { cityOf } from '../layout/cities.ts';

/**
 * Four columns and three rows, with the id equal to the index: plot 5 stands at x 1, y 1. plotAt
 * relies on this.
 */
const map = Array.from({ length: 12 }, (_, id): Plot => plainPlot({ id, x: id % 4, y: Math.floor(id / 4) }));
const plotAt = (id: number) => map[id] as Plot;

let scene: CityMapScene;
beforeEach(() => {
  scene = cityOf('kamen');
  // The houses of the city are tested elsewhere.
  scene.blockList = [];
});

const emptyCountry = { plan: () => [], draw: () => {}, movers: () => {} };

function build(state: Partial<CityMapState>, surroundings: Partial<Surroundings> = {}) {
  // A new list keeps the items of an earlier build in the same test out of the result.
  scene.drawList = [];
  const steps = buildMapScene(
    scene,
    { outskirts: emptyCountry, ...surroundings },
    { map, devs: [], ...state },
    [1, 0, 0, 1, 0, 0],
  );
  for (const step of steps) step();
  return scene.drawList;
}

/** Lines in the colour that outlines plots for sale. */
const outlines = () =>
  (scene.ctx as RecordingContext).marks.filter(
    ({ kind, color }) => kind === 'stroke' && color === scene.palette.accent,
  );

test('free plots of an auction are outlined, and the chosen one pulses', () => {
  scene.palette.accent = '#ff6a01';
  const sold = { ...plotAt(3), owner: 'r1' };
  const lots = [plotAt(1), plotAt(2), sold];
  const state = { map: [plotAt(0), plotAt(1), plotAt(2), sold], devs: [], lots };
  for (const { f } of build(state)) f();
  // Plots 1 and 2 are free lots. Plot 3 is a lot as well but has an owner, and plot 0 is no lot.
  expect(outlines()).toHaveLength(2);

  const pulsing = [plotAt(2), plotAt(0), sold].map((highlight) => chosenOutline(scene, { ...state, highlight }));
  expect(pulsing.map(({ length }) => length)).toEqual([1, 0, 0]);
  pulsing[0]?.[0]?.f();
  expect(outlines()).toHaveLength(3);
});

test('a finished house belongs to the city; what is planned or under way is left out', () => {
  const running = { ...sampleHouse(), plot: plotAt(1) };
  const player = { ...sampleHouse(), plot: plotAt(2), done: true };
  const replaced = { ...sampleHouse(), plot: plotAt(4), done: true };
  // The preview takes plot 4, so the finished house there must not reach the painter.
  const preview: HousePreview = { plot: plotAt(4), floors: 9, cls: 'comfort', phaseN: 1 };
  const calls: unknown[] = [];
  const paintProject: PaintProject = (_, plot, project, isMine, isPreview) => {
    calls.push([plot, project, isMine, isPreview]);
    return { x: plot.id, y: -1 };
  };
  const state = { devs: [running, player, replaced], player, preview, building: true };
  build(state, { paintProject });
  expect(calls).toEqual([[plotAt(2), player, true, false]]);
  expect(scene.plotAnchors.get(2)).toEqual({ x: 2, y: -1 });
  // Labels of other plots stand low over them.
  expect(scene.plotAnchors.get(1)?.y).toBeCloseTo(282 + 24 * (2.68 + 1) - 6);

  build({ ...state, building: false }, { paintProject });
  expect(calls).toHaveLength(1);
});

test('only what rises above the ground can hide anything', () => {
  const { marks } = scene.ctx as RecordingContext;
  const lamp = build({}).find(({ dyn }) => !dyn);
  if (!lamp) throw new Error('a city without lamps');
  paintTracked(scene, lamp);
  expect(marks.length).toBeGreaterThan(0);
  expect(lamp.tall).toBe(true);
  // It draws nothing, so there is no mark that could rise above the ground.
  const nothing = { d: 0, f: () => {} };
  paintTracked(scene, nothing);
  expect(nothing).toMatchObject({ tall: false });
});

test('a painter that fails in a layer leaves the scene its own canvas', () => {
  const { ctx, zoomDetail } = scene;
  const layer = recordingContext();
  expect(() =>
    paintInto(scene, layer, [3, 0, 0, 3, 0, 0], () => {
      // The scale of 3 turns fine detail on for the layer. If this check failed, its own error
      // would be thrown, and toThrow would not find the message about paint.
      expect(scene).toMatchObject({ ctx: layer, paintingLayer: true, zoomFineDetail: true });
      throw new Error('spilt paint');
    }),
  ).toThrow('spilt paint');
  expect(scene).toMatchObject({ ctx, zoomDetail, paintingLayer: false, zoomFineDetail: false });
});
