/*
 * Paints six working blocks, from a factory to pumpjacks. The ground is filled at once, and the
 * structures are queued with keys that place them from far to near. Parts that move work out their
 * position from the map clock or turnOf each time they are painted, keep no state between frames,
 * and are queued as dyn. Inside one queued item the order of the calls decides what covers what,
 * so far parts come first.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { cycle } from '../../../../base/lookup.ts';
import { mod } from '../../../../base/numbers.ts';
import type { Pair } from '../../../common/theme.ts';
import { townColors } from '../../../common/town-colors.ts';
import { at, type Block, type BlockPainter, type Place } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { type Edge, edgeFace, footprintEdges } from '../../kit/footprints.ts';
import { nightShade } from '../../kit/palette.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import {
  drawLine,
  fillCell,
  fillDisc,
  fillGround,
  fillPoly,
  fillRect,
  isoBox,
  strokeEllipse,
} from '../../kit/shapes.ts';
import { drawConeCap } from '../../kit/structures/domes.ts';
import { stack } from '../../kit/structures/motifs.ts';
import { drawRoundTower } from '../../kit/structures/towers.ts';
import { drawBlades, onCircle, turnOf } from './turning.ts';

/**
 * Bare colour numbers without rgba(), because the puffs add their own opacity. Both entries need
 * this form.
 */
const smoke: Pair = ['210,214,218', townColors.smoke[1]];

/** A hall under a sawtooth roof, and a striped chimney that smokes. */
const factory: BlockPainter = (scene, block) => {
  const { x, y, rect, point } = block;
  fillCell(scene, x, y, scene.palette.dirt);
  pushItem(scene, x + y + 1.2, () => {
    const wall = nightShade(scene, townColors.concrete);
    isoBox(scene, rect(0.08, 0.3, 0.8, 0.92), 0, 16, wall);
    // Four teeth of 0.18 fill the hall's width from 0.08 to 0.8 exactly, so count and width must
    // change together.
    for (let i = 0; i < 4; i++) drawSawtooth(scene, block, 0.08 + 0.18 * i, wall);
    const drum = rect(0.81, 0.11, 0.91, 0.21);
    // Four bands of 14 make a chimney of 56 pixels, just below the 58 where the smoke begins. Only
    // the top band needs a lid, as the others are covered by the next.
    const bands = [0, 1, 2, 3].map((k) => {
      return [drum, 14, nightShade(scene, k % 2 === 1 ? '#f0f0f0' : townColors.brick), { noTop: k < 3 }] as const;
    });
    stack(scene, 0, bands);
  });

  if (scene.reducedMotion) return;
  const puffs = () => {
    for (let k = 0; k < 5; k++) {
      // Five puffs spaced evenly over one cycle of 3000. At age 0.5 a puff is 78 pixels up with
      // radius 8.5 and opacity 0.275; near age 1 it has faded out, so its jump back to the chimney
      // can't be seen.
      const age = (scene.mapClock / 3000 + k / 5) % 1;
      const place = point(0.86 + 0.3 * age, 0.16 - 0.1 * age, 58 + 40 * age);
      fillDisc(scene, place, 4 + 9 * age, `rgba(${scene.byNight(smoke)},${0.55 * (1 - age)})`);
    }
  };
  // Slightly above the key of the building, so that smoke passes over the chimney.
  pushItem(scene, x + y + 1.25, puffs, { dyn: true });
};

/** One tooth of the roof: it rises to the right and ends in a wall of glass. */
function drawSawtooth(scene: CityMapScene, { rect, point }: Block, from: number, wall: string) {
  // The depths 0.3 and 0.92 repeat those of the hall, and 16 below is its height; the teeth would
  // float or sink if only one side changed.
  const [far, near, to] = [0.3, 0.92, from + 0.18];
  const slope = [point(from, far, 16), point(to, far, 24), point(to, near, 24), point(from, near, 16)];
  fillPoly(scene, slope, shadeColor(wall, 1.06));
  // Only the second visible edge carries glass; the near side is closed by the triangle at the
  // end.
  const [, right] = footprintEdges(rect(from, far, to, near)) as [Edge, Edge];
  edgeFace(scene, right, 0, 1, 16, 24, shadeColor(wall, 0.7));
  edgeFace(scene, right, 0.04, 0.96, 18, 23, scene.byNight(townColors.windowBand));
  fillPoly(scene, [point(from, near, 16), point(to, near, 16), point(to, near, 24)], shadeColor(wall, 0.8));
}

/** The winding tower of a mine over its engine house, and heaps of what came up. */
const headframe: BlockPainter = (scene, { x, y, rect, point }) => {
  fillCell(scene, x, y, scene.palette.dirt);
  for (let i = 0; i < 3; i++) drawConeCap(scene, point(0.65 + 0.1 * i, 0.7), 9, 10 - i, '#4d4d4d');
  const paint = () => {
    const steel = scene.byNight(['#3b3f45', '#c9d3dc']);
    const apex = point(0.35, 0.3, 62);
    drawLine(scene, point(0.2, 0.3), apex, steel, 1.6);
    drawLine(scene, point(0.5, 0.3), apex, steel, 1.6);
    drawLine(scene, point(0.35, 0.5), apex, steel, 1.2);
    for (const share of [0.3, 0.6]) {
      // The braces must meet the slanting legs, which stand 0.15 from the middle at the ground and
      // join at 62. At share 0.3 the height is 18.6 and the reach 0.105.
      const [reach, z] = [0.15 * (1 - share), 62 * share];
      drawLine(scene, point(0.35 - reach, 0.3, z), point(0.35 + reach, 0.3, z), steel, 0.8);
    }
    // Open, so that one sees it turn.
    const gap = turnOf(scene, 400);
    // The arc covers 5.5 of about 6.28 radians, and the gap travels with the angle.
    strokeEllipse(scene, apex, 6, 6, '#c0392b', 1.5, [gap, gap + 5.5]);
    // Painted last because the engine house stands nearer than the tower and hides its feet.
    isoBox(scene, rect(0.1, 0.5, 0.45, 0.85), 0, 12, nightShade(scene, '#b5654a'));
  };
  pushItem(scene, x + y + 1, paint, { dyn: true });
};

const containerColors = ['#c0392b', '#3d6fd1', '#e0a84a', '#2f8f6a', '#d9d2c4'];

/** A quay with containers, a crane that never lets go, and a ship on its round. */
const port: BlockPainter = (scene, block) => {
  const { x, y, rect, point } = block;
  fillCell(scene, x, y, scene.byNight(townColors.water));
  fillGround(scene, rect(0, 0.62, 1, 1), shadeColor(scene.palette.asphalt, 1.05));
  drawLine(scene, point(0, 0.62), point(1, 0.62), nightShade(scene, townColors.concrete), 1.2);
  const quay = () => {
    drawContainers(scene, block);
    drawQuayCrane(scene, block);
  };
  // Queued before the ship but with a higher key, so that quay and crane still cover it.
  pushItem(scene, x + y + 1.6, quay, { dyn: true });
  if (!scene.reducedMotion) pushItem(scene, x + y + 0.8, () => drawShip(scene, block), { dyn: true });
};

function drawContainers(scene: CityMapScene, { seed, rect }: Block) {
  for (let i = 0; i < 6; i++) {
    // Three containers to a row, the far row first: number 4 lies at 0.22 and 0.82. Steps of 0.14
    // leave a gap of 0.02 beside boxes 0.12 wide.
    const [a, b] = [0.08 + 0.14 * (i % 3), 0.7 + 0.12 * Math.floor(i / 3)];
    isoBox(scene, rect(a, b, a + 0.12, b + 0.1), 0, 5, nightShade(scene, cycle(containerColors, i + seed)));
  }
}

function drawQuayCrane(scene: CityMapScene, { seed, rect, point }: Block) {
  const steel = '#e0a84a';
  drawLine(scene, point(0.72, 0.7), point(0.72, 0.7, 44), steel, 2);
  drawLine(scene, point(0.84, 0.7), point(0.84, 0.7, 44), steel, 2);
  drawLine(scene, point(0.72, 0.7, 44), point(0.84, 0.7, 44), steel, 2);
  drawLine(scene, point(0.67, 0.3, 44), point(0.89, 0.78, 44), steel, 2.2);
  const sway = 0.08 * Math.sin(turnOf(scene, 1500));
  // The rope ends at 22, the top of a load that starts at 18 and is 4 high. Both use the same
  // sway, or the load would leave its rope.
  drawLine(scene, point(0.76, 0.42 + sway, 44), point(0.76, 0.42 + sway, 22), scene.byNight(townColors.steel), 0.8);
  const load = nightShade(scene, cycle(containerColors, seed));
  isoBox(scene, rect(0.71, 0.39 + sway, 0.81, 0.45 + sway), 18, 4, load);
}

function drawShip(scene: CityMapScene, { seed, rect }: Block) {
  // The middle of the ship runs from 0.1 to 0.9, so the hull reaches only 0.02 beyond the block at
  // either end. The seed gives ports different starts.
  const a = 0.1 + 0.8 * mod(scene.mapClock / 40000 + 0.13 * seed, 1);
  isoBox(scene, rect(a - 0.12, 0.25, a + 0.12, 0.35), 0, 4, scene.byNight(['#8a4a38', '#3b3f45']));
  isoBox(scene, rect(a - 0.06, 0.26, a + 0.04, 0.34), 4, 5, nightShade(scene, '#f0f0f0'));
}

const sailcloth: Pair = [townColors.canvas, '#b4b2b4'];

const windmill: BlockPainter = (scene, { x, y, point }) => {
  fillCell(scene, x, y, scene.palette.grass2);
  const paint = () => {
    const [foot, head] = [point(0.5, 0.6), point(0.5, 0.6, 34)];
    drawRoundTower(scene, foot, { height: 34, bottom: 9.6, top: 5, color: '#c5ae92' });
    fillRect(scene, foot.x - 4, foot.y - 5, 3.5, 7.5, scene.byNight(townColors.door));
    fillRect(scene, foot.x - 3, foot.y - 17, 2.4, 3, scene.byNight(townColors.opening));
    drawConeCap(scene, { x: head.x, y: head.y + 1 }, 7, 9, townColors.tile);
    // One angle serves both passes of blades, which keeps the sails on their spars.
    const [hub, angle] = [{ x: head.x, y: head.y - 2 }, turnOf(scene, 1200, 0.4)];
    const spars = scene.byNight(['#5d4a3a', townColors.steel[1]]);
    drawBlades(scene, hub, 4, { angle, length: 24, color: spars, width: 3.5 });
    // Shorter by 1 and narrower by 1.6 than the spars beneath, so that a dark rim of 0.8 pixels
    // shows along both sides.
    drawBlades(scene, hub, 4, { angle, length: 23, color: scene.byNight(sailcloth), width: 1.9 });
  };
  pushItem(scene, x + y + 1, paint, { dyn: true });
};

const turbineWhite: Pair = ['#fbfaf4', townColors.steel[1]];

const turbines: BlockPainter = (scene, { x, y, point }) => {
  fillCell(scene, x, y, scene.palette.grass2);
  [at(0.25, 0.3), at(0.7, 0.45), at(0.4, 0.8)].forEach(([a, b], i) => {
    const paint = () => {
      const [white, hub] = [scene.byNight(turbineWhite), point(a, b, 50)];
      drawLine(scene, point(a, b), hub, white, 2.2);
      // The offset of 1.3 for each turbine keeps the three rotors from turning in step.
      drawBlades(scene, hub, 3, { angle: turnOf(scene, 900) + 1.3 * i, length: 20, color: white, width: 1.8 });
      fillDisc(scene, hub, 2, '#d0452f');
    };
    // Each turbine has its own key from its foot, so the nearer masts and blades pass over the
    // farther ones.
    pushItem(scene, x + y + a + b, paint, { dyn: true });
  });
};

const pumpjack: BlockPainter = (scene, block) => {
  const { x, y } = block;
  fillCell(scene, x, y, scene.palette.dirt);
  [at(0.3, 0.4), at(0.7, 0.75)].forEach((place, i) => {
    pushItem(scene, x + y + place[0] + place[1], () => drawPump(scene, block, place, i), { dyn: true });
  });
};

/** A beam that nods over its pivot, with a head like a horse's. */
function drawPump(scene: CityMapScene, { rect, point }: Block, [a, b]: Place, i: number) {
  const yellow = '#e0a84a';
  isoBox(scene, rect(a - 0.1, b - 0.04, a + 0.1, b + 0.04), 0, 3, nightShade(scene, townColors.concrete));
  const pivot = point(a, b, 16);
  const frame = scene.byNight(townColors.steel);
  drawLine(scene, point(a - 0.04, b), pivot, frame, 1.6);
  drawLine(scene, point(a + 0.04, b), pivot, frame, 1.6);
  // The beam swings by at most 0.35 radians, about 20 degrees, and lies level under reduced
  // motion. Adding 2 * i sets the second pump off from the first.
  const tilt = scene.reducedMotion ? 0 : 0.35 * Math.sin(turnOf(scene, 700) + 2 * i);
  const head = onCircle(pivot, 18, tilt);
  // A negative radius gives the point opposite the head, so the beam runs straight through the
  // pivot, with 18 pixels before it and 12.6 behind.
  drawLine(scene, onCircle(pivot, -12.6, tilt), head, yellow, 3);
  fillDisc(scene, { x: head.x, y: head.y + 2 }, 4, yellow);
}

/** Where a city earns its living. */
export const industryPainters: Record<
  'factory' | 'headframe' | 'port' | 'windmill' | 'turbines' | 'pumpjack',
  BlockPainter
> = {
  factory,
  headframe,
  port,
  windmill,
  turbines,
  pumpjack,
};
