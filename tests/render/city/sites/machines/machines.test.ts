/*
 * Checks the trucks, loads, cranes and excavators of a building site by the marks they leave on a
 * test canvas. A table of painters queues them in many poses and feeds both the general soundness
 * check and the check for reduced motion. The other tests draw one machine at a chosen moment,
 * find its parts by their colour and compare their number or their place on the screen with
 * projected map points.
 */
import { expect, test } from 'vitest';
import { shadeColor } from '../../../../../src/base/colors.ts';
import { pushItem } from '../../../../../src/render/city/kit/draw-list.ts';
import { isoPoint } from '../../../../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../../../../src/render/city/kit/scene.ts';
import { isoBox } from '../../../../../src/render/city/kit/shapes.ts';
import { craneCycleMs, drawCraneMast, drawMapCrane } from '../../../../../src/render/city/sites/machines/crane.ts';
import {
  digCycleMs,
  drawExcavatorTracks,
  drawMapExcavator,
} from '../../../../../src/render/city/sites/machines/excavator.ts';
import { drawMaterialPiece, type MaterialPiece } from '../../../../../src/render/city/sites/machines/loads.ts';
import { rotatedIsoBox } from '../../../../../src/render/city/sites/machines/parts.ts';
import type { TruckKind, TruckOptions } from '../../../../../src/render/city/sites/machines/truck-bodies.ts';
import { drawMapVehicle } from '../../../../../src/render/city/sites/machines/trucks.ts';
import type { Rect } from '../../../../../src/render/common/canvas.ts';
import { checkPainter, type TestScene, testScene, type Weather } from '../../painting.ts';

const trucks: [TruckKind, TruckOptions?][] = [
  ['dump'],
  ['dump', { fill: 0.6 }],
  ['mixer'],
  ['mixer', { un: true, k: 0.5 }],
  ['pump'],
  ['rebar'],
  ['blocks'],
  ['panels'],
  ['trees'],
  ['flatbed'],
];
const pieces: MaterialPiece[] = [
  { kind: 'rebar', h: 1.6 },
  { kind: 'form', h: 3 },
  { kind: 'pallet', h: 4 },
  { kind: 'facadePanel', h: 6, col: '#b8664b' },
];
/**
 * Offsets from the corner of the plot, with a height: the stack lies on the ground, the deck 25
 * above it.
 */
const stack = { x: 0.17, y: 0.88, z: 0 };
const deck = { x: 0.45, y: 0.4, z: 25 };

const everything: Record<string, (scene: CityMapScene, x: number, y: number) => void> = {
  trucks(scene, x, y) {
    for (const [kind, options] of trucks) {
      for (const axis of ['x', 'y'] as const) {
        for (const dir of [1, -1] as const) {
          pushItem(scene, x + y, () => {
            drawMapVehicle(scene, x, y, axis, dir, kind, options);
          });
        }
      }
    }
  },
  materials(scene, x, y) {
    for (const piece of pieces) pushItem(scene, x + y, () => drawMaterialPiece(scene, x, y, 3, piece));
  },
  cranes(scene, x, y) {
    // The table draws at changing places, so stack and deck must move along with the mast;
    // otherwise the crane would reach for a point on another part of the map.
    const at = (place: typeof stack) => ({ ...place, x: x + place.x, y: y + place.y });
    // Twelve phases spread over one crane round. The remainder by 4 matches the four pieces, so
    // each is seen at three phases: the first at 0, 4/12 and 8/12.
    for (let i = 0; i < 12; i++) {
      const piece = pieces[i % 4] as MaterialPiece;
      pushItem(scene, x + y, () => {
        drawCraneMast(scene, x + 0.8, y + 0.3, 70);
        drawMapCrane(scene, x + 0.8, y + 0.3, 70, at(stack), at(deck), piece, i / 12);
      });
    }
  },
  excavators(scene, x, y) {
    // One target under the turntable, one out of reach, one straight behind.
    for (const [dx, dy] of [
      [0, 0],
      [3, 1],
      [0, 0.4],
    ] as const) {
      for (let i = 0; i < 12; i++) {
        const target = { x: x + dx, y: y + dy, z: 8 };
        pushItem(scene, x + y, () => {
          drawExcavatorTracks(scene, x, y);
          drawMapExcavator(scene, x, y, -7, target, i / 12);
        });
      }
    }
  },
};

test.each(Object.keys(everything))('%s: sound in every light, season and size', (name) => {
  checkPainter((scene, { x, y }) => everything[name]?.(scene, x, y));
});

test('under reduced motion every machine stands still', () => {
  // Items are queued first and run afterwards, and the marks become one string, so that two
  // moments can be compared as a whole.
  const pictureAt = (clock: number, name: string, still: boolean) => {
    const scene = testScene({ zoom: 3, still });
    scene.mapClock = clock;
    everything[name]?.(scene, 0, 0);
    for (const { f } of scene.drawList) f();
    return JSON.stringify(scene.ctx.marks);
  };
  const moving = (still: boolean) =>
    Object.keys(everything).filter((name) => pictureAt(12_345, name, still) !== pictureAt(0, name, still));
  // The second list keeps the first from passing for nothing: without reduced motion the same two
  // moments do give different pictures. Materials are missing there because they do not move at
  // all.
  expect([moving(true), moving(false)]).toEqual([[], ['trucks', 'cranes', 'excavators']]);
});

test('a box that is not turned looks like any other', () => {
  const marksOf = (draw: (scene: TestScene) => void) => {
    const scene = testScene();
    draw(scene);
    // Coordinates are rounded to millionths, since turning by sine and cosine leaves tiny errors
    // that would upset an exact comparison.
    return scene.ctx.marks.map(({ color, box }) => [color, ...(box ?? []).map((value) => Math.round(value * 1e6))]);
  };
  const plain = marksOf((scene) => isoBox(scene, [0.8, 0.9, 1.2, 1.1], 3, 5, '#f0a52c'));
  // The turned box is given by its centre and half sizes: 1 ± 0.2 and 1 ± 0.1 are the same 0.8 to
  // 1.2 and 0.9 to 1.1 as above. Swapping the half sizes and adding a quarter turn must lead to
  // that box again.
  const faces = marksOf((scene) => rotatedIsoBox(scene, 1, 1, 0.2, 0.1, 0, 3, 5, '#f0a52c'));
  const quarterTurn = marksOf((scene) => rotatedIsoBox(scene, 1, 1, 0.1, 0.2, Math.PI / 2, 3, 5, '#f0a52c'));
  const sorted = (marks: unknown[][]) => marks.map(String).sort();
  const colors = (marks: unknown[][]) => sorted(marks.map(([color]) => [color]));
  // Against the plain box the colours of all marks must agree, but coordinates are compared just
  // for the last mark. The two turned boxes must agree in full, apart from the order of painting.
  expect(colors(faces)).toEqual(colors(plain));
  expect(sorted(quarterTurn)).toEqual(sorted(faces));
  expect(faces.at(-1)).toEqual(plain.at(-1));
});

/** How many marks of a colour a truck shows. */
function countOf(color: string, kind: TruckKind, options: TruckOptions, weather: Weather = { day: true }): number {
  const scene = testScene(weather);
  drawMapVehicle(scene, 1, 1, 'y', -1, kind, options);
  return scene.ctx.marks.filter((mark) => mark.color === color).length;
}

test('a truck is unloaded piece by piece', () => {
  const blockTop = shadeColor('#e2ded6', 1.06);
  const opening = '#5f6a72';
  const left = (color: string, kind: TruckKind, options: TruckOptions[]) =>
    options.map((one) => countOf(color, kind, one));
  const unloading = (...shares: number[]) => shares.map((k) => ({ un: true, k }));
  // The first number is the full truck. Unloading takes a block at once: k = 0 leaves two of
  // three, 0.5 leaves one and 0.7 none.
  expect(left(blockTop, 'blocks', [{}, ...unloading(0, 0.5, 0.7, 1)])).toEqual([3, 2, 1, 0, 0]);
  expect(left(opening, 'panels', [{}, ...unloading(0.3, 0.5, 1)])).toEqual([2, 1, 0, 0]);
  const rootBall = shadeColor('#9a7448', 1.06);
  // Trees do not go one by one: all three root balls are there at 0.5 and gone at 0.51.
  expect(left(rootBall, 'trees', [{}, ...unloading(0.5, 0.51)])).toEqual([3, 3, 0]);
});

test('only a truck that is seen from behind shows tail lights', () => {
  const scene = testScene({ zoom: 2 });
  const lightsOf = (dir: 1 | -1) => {
    // Both trucks are drawn on the same scene, so the marks of the first must go before the second
    // is counted.
    scene.ctx.marks.length = 0;
    drawMapVehicle(scene, 1, 1, 'x', dir, 'flatbed');
    return scene.ctx.marks.filter(({ color }) => color === '#b0392c').length;
  };
  expect([lightsOf(1), lightsOf(-1)]).toEqual([0, 1]);
});

const middleOf = ([x0, , x1]: Rect) => (x0 + x1) / 2;

/** Lower middle of the hook, from above the given place on the map. */
function hookOver(place: typeof stack, moment: number, load: MaterialPiece) {
  const scene = testScene();
  // The crane gets a phase of 0 below, so the clock alone sets the share of its round.
  scene.mapClock = moment * craneCycleMs;
  drawMapCrane(scene, 0.8, 0.3, 70, stack, deck, load, 0);
  const hook = scene.ctx.marks.find(({ color }) => color === '#c9a23a')?.box as Rect;
  const below = isoPoint(scene, place.x, place.y, place.z);
  // This colour belongs to the 'form' load; with another kind of piece the answer would be false
  // even while the hook carries it.
  const carries = scene.ctx.marks.some(({ color }) => color === shadeColor('#8a6a3a', 1.06));
  // Screen y grows downwards, so a positive height means that the hook is above the place.
  return { aside: Math.abs(middleOf(hook) - below.x), height: below.y - hook[3], carries };
}

test('a crane lifts its load from the stack and sets it down on the deck', () => {
  const load: MaterialPiece = { kind: 'form', h: 3 };
  // At 0.18 of the round the load hangs at the stack and at 0.69 at the deck, with the hook 6
  // above the place both times. The lines below narrow the moments down: nothing is carried yet at
  // 0.15, and nothing any more at 0.71.
  const [picking, dropping] = [hookOver(stack, 0.18, load), hookOver(deck, 0.69, load)];
  for (const { aside, height, carries } of [picking, dropping]) {
    expect(aside).toBeLessThan(0.5);
    expect(height).toBeCloseTo(6, 6);
    expect(carries).toBe(true);
  }
  expect(hookOver(stack, 0.15, load).carries).toBe(false);
  expect(hookOver(deck, 0.71, load).carries).toBe(false);
  // At the start of the round the hook is high above the stack, not resting on it.
  expect(hookOver(stack, 0, load).height).toBeCloseTo(39, 6);
});

test('an excavator digs at the floor of the pit and empties its bucket over the target', () => {
  const target = { x: 0.67, y: 1.01, z: 8.5 };
  const bucketAt = (moment: number) => {
    const scene = testScene();
    scene.mapClock = moment * digCycleMs;
    drawMapExcavator(scene, 1, 1, -7, target, 0);
    // The turntable is dark as well, and painted before the bucket.
    const bucket = scene.ctx.marks.filter(({ color }) => color === '#191c1f').at(-1)?.box as Rect;
    const pitWall = isoPoint(scene, 1, 1 - 14.5 / 54, -7);
    return { bucket, over: isoPoint(scene, target.x, target.y, target.z), pitWall };
  };
  const digging = bucketAt(0.18);
  // The lower edge of the bucket may be at most 6 above the projected floor, as y grows downwards.
  expect(digging.bucket[3]).toBeGreaterThan(digging.pitWall.y - 6);
  const emptying = bucketAt(0.68);
  // While emptying, the bucket must hang over the target, less than 5 to the side and less than 12
  // above, without sinking into it.
  expect(Math.abs(middleOf(emptying.bucket) - emptying.over.x)).toBeLessThan(5);
  expect(emptying.over.y - emptying.bucket[3]).toBeGreaterThan(0);
  expect(emptying.over.y - emptying.bucket[3]).toBeLessThan(12);
});
