/*
 * Shows the vehicles and cranes of the site, each frozen at a chosen moment. The helpers turn a
 * share of a work cycle, or a time, into the clock of the scene, which paintPart sets before it
 * calls paint. Trucks and cars stand at fixed places, while the pump, the tower crane and the
 * deliveries take theirs from the layout K.
 */
import { clothColours } from '../../../src/render/site/kit/site-colors.ts';
import { drawCraneLoad } from '../../../src/render/site/machines/crane-loads.ts';
import { deliveries } from '../../../src/render/site/machines/deliveries.ts';
import { digCycleMs } from '../../../src/render/site/machines/dig-pose.ts';
import { drawExcavator } from '../../../src/render/site/machines/excavator.ts';
import { drawPumpTruck } from '../../../src/render/site/machines/pump-truck.ts';
import { drawSiteCar } from '../../../src/render/site/machines/site-car.ts';
import { drawTowerCrane } from '../../../src/render/site/machines/tower-crane.ts';
import { drawDumpTruck, drawFlatbed, drawMixerTruck } from '../../../src/render/site/machines/trucks.ts';
import { paintInDepth } from '../../../src/render/site/street/in-depth.ts';
import type { SitePart, SiteParts } from '../parts.ts';

/** The excavator at a share of its cycle. */
const digging = (share: number): SitePart => ({
  span: 17,
  at: [1, 0, 2],
  clock: (1 + share) * digCycleMs,
  // One whole cycle comes before the share: 0.36 sets the clock to 1.36 cycles, and the remainder
  // within a cycle is 0.36 again.
  paint: (scene) => drawExcavator(scene, 0, 0, 0, 0, [1, -6, 2.4], true),
});

/** The crane of the first queue at a share of its cycle. */
const lifting = (share: number, stage: 'frame' | 'walls' | 'facade'): SitePart => ({
  span: 44,
  at: [17, 7, 11],
  clock: (6 + share) * 22_000 - 3331 * 31,
  house: { stage, plan: { floors: 5 } },
  // The six periods in the clock keep it above zero after the subtraction: a share of 0.16 gives
  // 135,520 - 103,261 = 32,259 ms. The cast is for the compiler alone; the list must hold a first
  // queue.
  paint: (scene, { K }) => drawTowerCrane(scene, K, K.list[0] as (typeof K.list)[0], 0),
});

const delivery = (clock: number, stage: 'pit' | 'frame' | 'facade' | 'done'): SitePart => ({
  span: 44,
  at: [26, 20, 0],
  clock,
  house: { stage },
  // deliveries returns what there is to draw at this clock, and paintInDepth does the painting, so
  // that the order comes from depth and not from the list.
  paint: (scene, { K, totalX }) => paintInDepth(deliveries(scene, K, totalX)),
});

export default {
  'dump truck': { span: 11, at: [0, 0, 1.2], paint: (scene) => drawDumpTruck(scene, 0, 0) },
  'dump truck along the pit': { span: 11, at: [0, 0, 1.2], paint: (scene) => drawDumpTruck(scene, 0, 0, 'x', 0.2) },
  'dump truck from behind': { span: 11, at: [0, 0, 1.2], paint: (scene) => drawDumpTruck(scene, 0, 0, 'y', 0, -1) },
  'mixer truck': { span: 11, at: [0, 0, 1.4], paint: (scene) => drawMixerTruck(scene, 0, 0) },
  flatbed: { span: 11, at: [0, 0, 1.2], paint: (scene, { K }) => drawFlatbed(scene, 0, 0, K) },
  'flatbed with facade': {
    span: 11,
    at: [0, 0, 1.2],
    house: { stage: 'facade' },
    // The call is the same as for the plain flatbed; the difference comes through K, which is
    // built from a house in its facade stage.
    paint: (scene, { K }) => drawFlatbed(scene, 0, 0, K),
  },
  cars: {
    span: 18,
    paint(scene) {
      // The five cars go through the options: none at all, the direction turned by fl, parked, and
      // the other axis with and without the turn.
      drawSiteCar(scene, -3, -3, clothColours[1]);
      drawSiteCar(scene, 0.5, -4, clothColours[0], { fl: -1 });
      drawSiteCar(scene, 4, -2.5, clothColours[4], { parked: true });
      drawSiteCar(scene, -1, 3.5, clothColours[3], { axis: 'x' });
      drawSiteCar(scene, 2, 6, clothColours[2], { axis: 'x', fl: -1 });
    },
  },
  'excavator digs': digging(0.13),
  'excavator lifts': digging(0.36),
  'excavator swings': digging(0.48),
  'excavator tips': digging(0.61),
  'excavator swings back': digging(0.77),
  'excavator rests': { span: 17, at: [1, 0, 2], paint: (scene) => drawExcavator(scene, 0, 0, 0, 31) },
  pump: {
    span: 34,
    at: [12, 8, 6],
    // The place follows the length of the house: with Lx 20 the fourth argument is 8.
    paint: (scene, { K }) => drawPumpTruck(scene, K, 0, 0.4 * K.Lx, 6.4),
  },
  'pump from near': {
    span: 13,
    at: [23.5, 15.5, 1.5],
    // Keep this call equal to the one above: the picture is a close view of the same pump, at
    // about 25 pixels a unit in place of 9.
    paint: (scene, { K }) => drawPumpTruck(scene, K, 0, 0.4 * K.Lx, 6.4),
  },
  'crane loads': {
    span: 12,
    at: [0, 0, 1],
    paint(scene, { K }) {
      drawCraneLoad(scene, -1, -4, 0, 'panel', K);
      drawCraneLoad(scene, -2, 0, 0, 'rebar', K);
      drawCraneLoad(scene, 1.5, -0.5, 0, 'form', K);
      drawCraneLoad(scene, 0.5, 2.5, 0, 'block', K);
    },
  },
  'crane picks': lifting(0.16, 'frame'),
  'crane slews': lifting(0.36, 'frame'),
  'crane puts down': lifting(0.55, 'walls'),
  'crane comes back': lifting(0.84, 'facade'),
  'delivery comes': delivery(78_000 + 2000, 'pit'),
  'delivery of concrete': delivery(78_000 + 9000, 'frame'),
  'delivery leaves': delivery(78_000 + 23_000, 'facade'),
  'delivery to nobody': delivery(78_000 + 9000, 'done'),
} satisfies SiteParts;
