import { beforeEach, expect, test } from 'vitest';
import { storeyHeight } from '../../../../src/render/city/kit/projection.ts';
import type { CityMapScene, CityMapState, HousePreview } from '../../../../src/render/city/kit/scene.ts';
import {
  buildMapScene,
  type PaintProject,
  paintTracked,
  type Surroundings,
} from '../../../../src/render/city/view/assembly.ts';
import { paintInto } from '../../../../src/render/city/view/layer.ts';
import type { Plot } from '../../../../src/sim/records/plan.ts';
import { plainPlot, sampleHouse } from '../../../sim/sample-house.ts';
import { type RecordingContext, recordingContext } from '../../recording-context.ts';
import { cityOf } from '../layout/cities.ts';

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
    ({ kind, colour }) => kind === 'stroke' && colour === scene.palette.accent,
  );

test('free plots of an auction are outlined, and the chosen one pulses', () => {
  scene.palette.accent = '#ff6a01';
  const sold = { ...plotAt(3), owner: 'r1' };
  const lots = [plotAt(1), plotAt(2), sold];
  build({ map: [plotAt(0), plotAt(1), plotAt(2), sold], lots, highlight: plotAt(2) });
  expect(outlines()).toHaveLength(1);

  const still = scene.drawList.filter(({ dyn }) => !dyn);
  for (const { f } of still) f();
  expect(outlines()).toHaveLength(1);
  for (const { f, dyn } of scene.drawList) if (dyn) f();
  expect(outlines()).toHaveLength(2);
});

/** A house of two things; one of them knows where it stands. */
const twoThings: PaintProject = ({ drawList }, { id }) => {
  drawList.push({ d: 100 + id, f: () => {} }, { d: 100 + id, f: () => {}, fp: [0, 0, 1, 1] });
  return { x: id, y: -1 };
};

test('a running site moves and stands on its plot, a finished house does not', () => {
  const player = { ...sampleHouse(), plot: plotAt(1), totalFloors: 10 };
  const rival = { ...sampleHouse(), plot: plotAt(2), done: true };
  const calls: unknown[] = [];
  const paintProject: PaintProject = (...call) => {
    calls.push(call.slice(1));
    return twoThings(...call);
  };
  const state = { devs: [player, rival], player, building: true };
  const items = build(state, { paintProject });
  expect(calls).toEqual([
    [plotAt(1), player, true, false],
    [plotAt(2), rival, false, false],
  ]);
  const [first, second] = items.filter(({ d }) => d === 101);
  expect(first).toMatchObject({ dyn: true, fh: 10 * storeyHeight + 70 });
  expect(first?.fp?.map((place) => Number(place.toFixed(2)))).toEqual([2.71, 0.03, 3.65, 0.97]);
  expect(second).toMatchObject({ dyn: true, fp: [0, 0, 1, 1] });
  expect(items.filter(({ d, dyn }) => d === 102 && dyn)).toEqual([]);
  expect(scene.plotAnchors.get(1)).toEqual({ x: 1, y: -1 });

  // Nobody is the player of a map without one.
  build({ devs: [rival], building: true }, { paintProject });
  expect(calls.at(-1)).toEqual([plotAt(2), rival, false, false]);

  // Outside the building act there are no houses, and labels stand low over the plots.
  const before = calls.length;
  build({ devs: [player] }, { paintProject });
  expect(calls).toHaveLength(before);
  expect(scene.plotAnchors.get(1)?.y).toBeCloseTo(282 + 24 * (2.68 + 1) - 6);
});

test('a planned house stands on its plot as the player’s own, whoever is there', () => {
  const preview: HousePreview = { plot: plotAt(4), floors: 9, cls: 'comfort', phaseN: 1 };
  const seen: unknown[] = [];
  const paintProject: PaintProject = (_, ...call) => {
    seen.push(call);
    return { x: 0, y: 0 };
  };
  build({ preview, devs: [{ ...sampleHouse(), plot: plotAt(4) }], building: true }, { paintProject });
  expect(seen).toEqual([[plotAt(4), expect.objectContaining({ ...preview, id: 'p' }), true, true]]);
});

test('only what rises above the ground can hide anything', () => {
  const { marks } = scene.ctx as RecordingContext;
  const lamp = build({}).find(({ dyn }) => !dyn);
  if (!lamp) throw new Error('a city without lamps');
  paintTracked(scene, lamp);
  expect(marks.length).toBeGreaterThan(0);
  expect(lamp.tall).toBe(true);
  const nothing = { d: 0, f: () => {} };
  paintTracked(scene, nothing);
  expect(nothing).toMatchObject({ tall: false });
});

test('a painter that fails in a layer leaves the scene its own canvas', () => {
  const { ctx, zoomDetail } = scene;
  const layer = recordingContext();
  expect(() =>
    paintInto(scene, layer, [3, 0, 0, 3, 0, 0], () => {
      expect(scene).toMatchObject({ ctx: layer, paintingLayer: true, zoomFineDetail: true });
      throw new Error('spilt paint');
    }),
  ).toThrow('spilt paint');
  expect(scene).toMatchObject({ ctx, zoomDetail, paintingLayer: false, zoomFineDetail: false });
});
