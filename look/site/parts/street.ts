/*
 * Shows the streets around the house, first as complete views and then as single pieces. The
 * complete views share one painter, which draws everything each time; span and middle choose the
 * part that is seen, and the clock chooses the moment. The pieces at the end are drawn at places
 * of their own.
 */
import { clothColours } from '../../../src/render/site/kit/site-colors.ts';
import { streetCorner } from '../../../src/render/site/kit/street-corner.ts';
import { drawSiteCar } from '../../../src/render/site/machines/site-car.ts';
import { drawCityBus } from '../../../src/render/site/street/bus.ts';
import { busStopSpan, drawBusStop } from '../../../src/render/site/street/bus-stop.ts';
import { drawFarPavement, drawStreetFront } from '../../../src/render/site/street/front.ts';
import {
  drawBench,
  drawBusShelter,
  drawStreetBush,
  drawStreetLamp,
  drawTrafficLight,
} from '../../../src/render/site/street/furniture.ts';
import { drawParkedCar } from '../../../src/render/site/street/parked-car.ts';
import { drawSiteLife } from '../../../src/render/site/street/passers-by.ts';
import { drawStreetPlayground, layPlayground } from '../../../src/render/site/street/playground.ts';
import { drawSiteGround } from '../../../src/render/site/yard/ground.ts';
import type { SitePart, SiteParts } from '../parts.ts';

/** The streets as a frame paints them, with everybody in them. The house of these parts is 19 by 10 units. */
const paint: SitePart['paint'] = (scene, layout) => {
  const { K, totalX } = layout;
  // Later calls paint over earlier ones: the ground lies lowest, people and traffic come over the
  // street front, and the far pavement covers what reaches behind it.
  drawSiteGround(scene, K, totalX);
  drawStreetFront(scene, K, totalX);
  drawSiteLife(scene, layout);
  drawFarPavement(scene, K, totalX);
};

/**
 * A new view needs just a middle, a span and a clock. The span of 22 at the driveway gives about
 * 15 pixels a unit, the 76 of the whole street about 4.
 */
export default {
  'bus stop': { span: 26, at: [38, 8, 1], clock: 14_000, paint },
  'main street': { span: 30, at: [10, 25, 1], clock: 26_000, paint },
  junction: { span: 30, at: [34, 28, 1], clock: 3000, paint },
  driveway: { span: 22, at: [25, 23, 1], clock: 9000, paint },
  crew: { span: 24, at: [7, 15, 1], house: { stage: 'frame' }, clock: 21_000, paint },
  'crew at the pit': { span: 24, at: [7, 15, 1], house: { stage: 'found' }, clock: 33_000, paint },
  'car park': { span: 20, at: [44, 6, 1], house: { plan: { style: 'podium', floors: 12 } }, clock: 20_000, paint },
  'whole street': { span: 76, at: [22, 16, 1], clock: 20_000, paint },
  furniture: {
    span: 18,
    at: [0, 0, 1.5],
    paint(scene) {
      drawStreetLamp(scene, -3, 1);
      drawBench(scene, -3, 0);
      drawBench(scene, 1, -4, 'y');
      drawStreetBush(scene, -5, 3);
      // One light for each value of the flag, to compare them side by side.
      drawTrafficLight(scene, 3, -3, true);
      drawTrafficLight(scene, 5, -1, false);
      drawBusShelter(scene, -1, 3);
    },
  },
  'playground and stop': {
    span: 16,
    at: [2, 2, 1],
    paint(scene, { K }) {
      // The ground of the playground goes down before the things that stand on it, at the same
      // place.
      layPlayground(scene, 1, 0);
      drawStreetPlayground(scene, 1, 0);
      // The stop takes its place from K, like the real one, and is then moved 8 units back to fit
      // beside the playground.
      drawBusStop(scene, streetCorner(K, -19), busStopSpan(K)[0] - 8);
    },
  },
  cars: {
    span: 16,
    at: [0, 0, 1],
    paint(scene) {
      drawCityBus(scene, -1, -1);
      drawParkedCar(scene, 4, -1, clothColours[1]);
      drawSiteCar(scene, 2.5, 3, clothColours[0]);
    },
  },
} satisfies SiteParts;
