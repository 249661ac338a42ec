/*
 * Looks for walkers who would cross furniture by checking the route from each seat to each place
 * against the footprints of a furnished office. The places come partly from the painters, which
 * add their targets to the anchors while they draw on a context that ignores drawing, and partly
 * from the wall items and the talks beside the seats. A hit is written down as a line of text
 * instead of stopping the run, so one failure can show several bad routes.
 */
import { expect, test } from 'vitest';
import { sampleSizes } from '../../../../look/office/sample-offices.ts';
import { drawFloorRooms } from '../../../../src/render/office/furniture/floor-rooms.ts';
import { drawViewProps } from '../../../../src/render/office/furniture/level-props.ts';
import type { OfficeLayout, RoomAnchors, SceneAnchors } from '../../../../src/render/office/kit/records.ts';
import { meetingPlaces, type Place, routeTo } from '../../../../src/render/office/life/routes.ts';
import { viewProps } from '../../../../src/render/office/plan/view-props.ts';
import { allOffices, furnish } from '../furnished.ts';
import { type Footprint, footprints } from './footprints.ts';

/** Takes every stroke and remembers none: the painters are asked where people stand. */
const deafContext: CanvasRenderingContext2D = new Proxy(() => deafContext, {
  // Reading a property gives the same proxy back, and calling it runs the arrow function
  // underneath, which returns it again, so chains of any length work. The width is a number
  // because a measured text is used in sums.
  get: (_, key) => (key === 'width' ? 10 : deafContext),
  // A set trap that did not answer true would make the assignment throw in module code.
  set: () => true,
}) as never;

/** Where people go: things, rooms, and each other. */
function placesOf(layout: OfficeLayout): Place[] {
  const anchors: SceneAnchors & RoomAnchors = { leds: [], steam: null, targets: [] };
  for (const room of layout.floorItems) drawFloorRooms(deafContext, room, layout, anchors);
  for (const prop of viewProps(layout)) drawViewProps(deafContext, prop, layout, anchors);
  // Whoever visits a wall item stops in front of it, at depth 100 for the server and 90 for the
  // others, with the face to the wall.
  const facilities = layout.wallItems.map(({ X, k }): Place => ({ X, D: k === 'server' ? 100 : 90, face: 'up', k }));
  const talks = layout.seats.flatMap(({ isl, X }) => [
    ...meetingPlaces(layout, isl, X, -1),
    ...meetingPlaces(layout, isl, X, 1),
  ]);
  const places = [...anchors.targets, ...facilities, ...talks];
  // Two places on the same spot would give the same route, so the last one stands for both.
  return [...new Map(places.map((place) => [`${place.X} ${place.D}`, place])).values()];
}

/** Half of the ground that two feet take. */
const [feetX, feetD] = [8, 3];

/**
 * Each leg becomes a box widened by the feet: from (0, 100) to (50, 100) it covers X from -8 to 58
 * and D from 97 to 103. The comparisons are strict, so a thing that begins at 58 is merely touched
 * and does not count. A slanting leg takes its whole bounding box, which is stricter than the line
 * itself.
 */
function firstInTheWay(path: readonly (readonly [number, number])[], things: readonly Footprint[]) {
  for (let i = 1; i < path.length; i++) {
    const [[x0, d0], [x1, d1]] = [path[i - 1], path[i]] as [[number, number], [number, number]];
    const [left, right] = [Math.min(x0, x1) - feetX, Math.max(x0, x1) + feetX];
    const [far, near] = [Math.min(d0, d1) - feetD, Math.max(d0, d1) + feetD];
    const thing = things.find((one) => left < one.x1 && right > one.x0 && far < one.near && near > one.far);
    if (thing) return thing;
  }
  return undefined;
}

test.each([
  ['headquarters', sampleSizes.hq, 3],
  ['construction screen', sampleSizes.site, 1],
] as const)(
  'nobody walks through furniture, from any desk to any place, with any facilities (%s)',
  (_, size, stage) => {
    const wrong: string[] = [];
    for (const [lvl, items] of allOffices(stage)) {
      const layout = furnish(lvl, items, size);
      const things = footprints(layout);
      const places = placesOf(layout);
      for (const seat of layout.seats) {
        for (const place of places) {
          const thing = firstInTheWay(routeTo(layout, seat, place), things);
          if (thing)
            wrong.push(`level ${lvl} ${Object.keys(items)}: from seat ${seat.idx} to ${place.k}: ${thing.name}`);
        }
      }
    }
    expect(wrong.slice(0, 20)).toEqual([]);
  },
  60_000,
);
