/*
 * Shows the small figures of a city, many of one sort on a single block: trees, people, animals,
 * vehicles and park furniture. Each subject is a block painter that fills the ground at once and
 * queues its figures with a depth, so near ones can cover far ones. `rows` spreads places over the
 * block, and the index of a place also picks colour, direction or pose, which makes neighbours
 * differ in a repeatable way. `blockSheet` draws the finished table.
 */
import { cycle } from '../../src/base/lookup.ts';
import type { BlockPainter, Place } from '../../src/render/city/kit/blocks.ts';
import { pushItem } from '../../src/render/city/kit/draw-list.ts';
import { drawCat, drawDog, drawPigeon, drawWaterBird } from '../../src/render/city/kit/figures/animals.ts';
import { drawCyclist, drawWalker } from '../../src/render/city/kit/figures/people.ts';
import {
  drawLamp,
  flowerDots,
  pushBench,
  pushBush,
  pushHedge,
  pushLamp,
} from '../../src/render/city/kit/figures/street-furniture.ts';
import { pushTree } from '../../src/render/city/kit/figures/trees.ts';
import { drawCar } from '../../src/render/city/kit/figures/vehicles.ts';
import { waterColor } from '../../src/render/city/kit/palette.ts';
import { isoPoint } from '../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import { fillCell, fillGround } from '../../src/render/city/kit/shapes.ts';
import { cityStyles } from '../../src/render/common/city-styles.ts';
import { carColors, clothesColors } from '../../src/render/common/town-colors.ts';
import type { Look } from '../sheets.ts';
import { blockSheet, type Subject } from './sheet.ts';

/** Places in rows over a block, one for each figure. */
const rows = (columns: number, lines: number): Place[] =>
  Array.from({ length: columns * lines }, (_, i) => [
    ((i % columns) + 0.5) / columns,
    (Math.floor(i / columns) + 0.5) / lines,
  ]);

/** Figures on pavement, from back to front. */
const many =
  (
    columns: number,
    lines: number,
    draw: (scene: CityMapScene, x: number, y: number, i: number) => void,
    ground: (scene: CityMapScene) => string = ({ palette }) => palette.walk,
  ): BlockPainter =>
  (scene, { x, y }) => {
    // Painted directly and not queued, so the ground lies below all the figures.
    fillCell(scene, x, y, ground(scene));
    rows(columns, lines).forEach(([a, b], i) => {
      // The depth is the x + y of the figure's own place. The drawing itself waits in the closure
      // until the queue is worked off.
      pushItem(scene, x + a + y + b, () => draw(scene, x + a, y + b, i));
    });
  };

const wood: BlockPainter = (scene, { x, y }) => {
  fillCell(scene, x, y, scene.palette.grass);
  // Sixteen places at the centres of a four by four grid: index 5 is column 1, row 1, at 0.375,
  // 0.375. The index is handed on to `pushTree`, so the trees can differ.
  rows(4, 4).forEach(([a, b], i) => {
    pushTree(scene, x + a, y + b, 1, i);
  });
};

const traffic =
  (bus: boolean): BlockPainter =>
  (scene, { x, y }) => {
    fillCell(scene, x, y, scene.palette.asphalt);
    rows(2, 3).forEach(([a, b], i) => {
      // Six vehicles cover each pair of axis and direction once: the axis changes with every
      // index, the direction after every two, so index 3 drives along 'y' with direction 1.
      const [axis, direction] = [i % 2 === 0 ? 'x' : 'y', ([0, 1, -1] as const)[Math.floor(i / 2)]] as const;
      pushItem(scene, x + a + y + b, () => drawCar(scene, x + a, y + b, axis, cycle(carColors, i), bus, direction));
    });
  };

const furniture: BlockPainter = (scene, { x, y, seed, rect }) => {
  fillCell(scene, x, y, scene.palette.grass);
  // A path across the block, from 0.42 to 0.58 in y. The benches at 0.38 stand just beyond its far
  // edge, and the two set along 'y' are on the near side.
  fillGround(scene, rect(0, 0.42, 1, 0.58), scene.palette.walk);
  flowerDots(scene, rect(0.1, 0.7, 0.4, 0.9), seed);
  pushHedge(scene, rect(0.05, 0.93, 0.45, 0.97));
  for (const a of [0.15, 0.4, 0.65, 0.9]) pushBench(scene, x + a, y + 0.38);
  for (const b of [0.65, 0.85]) pushBench(scene, x + 0.55, y + b, 'y');
  pushLamp(scene, x + 0.28, y + 0.4);
  // This lamp is queued by hand because `drawLamp` takes 16 as an extra argument. Its depth of 1.2
  // is a little more than its place, 0.78 + 0.4 = 1.18.
  pushItem(scene, x + y + 1.2, () => drawLamp(scene, x + 0.78, y + 0.4, 16));
  for (const [a, size] of [
    [0.7, 0.8],
    [0.82, 1],
    [0.94, 1.2],
  ] as const) {
    pushBush(scene, x + a, y + 0.8, size);
  }
};

/**
 * Only the tree subjects name a region, one for each city style; the others leave it to the sheet.
 */
export const figures: Record<string, Subject> = {
  ...Object.fromEntries(Object.keys(cityStyles).map((region) => [`trees ${region}`, { paint: wood, region }])),
  walkers: {
    paint: many(5, 4, (scene, x, y, i) => drawWalker(scene, x, y, cycle(clothesColors, i), 0.7 * i, i)),
  },
  cyclists: {
    paint: many(3, 3, (scene, x, y, i) => drawCyclist(scene, x, y, i % 2 === 0, cycle(clothesColors, i), i)),
  },
  dogs: {
    paint: many(4, 4, (scene, x, y, i) => {
      // Screen directions and not map axes: even dogs go right and down, odd ones left and down.
      const along = i % 2 === 0 ? { x: 1, y: 1 } : { x: -1, y: 1 };
      const place = isoPoint(scene, x, y);
      // A point in screen pixels, behind the dog and 7 above its place. Only every fourth dog gets
      // it, the first column of the grid; the others pass undefined.
      const hand = { x: place.x - 5 * along.x, y: place.y - 7 };
      drawDog(scene, place, along, i, i, i % 4 === 0 ? hand : undefined);
    }),
  },
  cats: { paint: many(4, 4, (scene, x, y, i) => drawCat(scene, x, y, 0, i)) },
  pigeons: {
    paint: many(4, 4, (scene, x, y, i) => drawPigeon(scene, isoPoint(scene, x, y), i % 2 ? 1 : -1, (i % 4) / 3)),
  },
  'water birds': {
    paint: many(
      3,
      3,
      (scene, x, y, i) =>
        drawWaterBird(scene, isoPoint(scene, x, y), i % 2 ? 1 : -1, i % 4, i, i % 4 === 3 ? 0.5 : 0.9),
      waterColor,
    ),
  },
  cars: { paint: traffic(false) },
  buses: { paint: traffic(true) },
  furniture: { paint: furniture },
};

/** Trees of every region, people, animals, vehicles and what stands beside a path. */
export default (host: HTMLElement, look: Look) => blockSheet(host, look, figures);
