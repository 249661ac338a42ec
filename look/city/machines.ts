/*
 * Shows trucks, materials and site machines, first standing in all lights, then at chosen moments
 * of their work. Painters made by `parked`, `materials` and `moment` fill the ground and draw or
 * queue what stands on it; `inAllLights` and `through` pair them with a view, and `drawTiles`
 * shows each set. Time is never read from a real clock: the painters with vehicles set `mapClock`
 * themselves, so a moment looks the same at each run.
 */
import type { Block, BlockPainter } from '../../src/render/city/kit/blocks.ts';
import { pushItem } from '../../src/render/city/kit/draw-list.ts';
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import { fillCell, fillGround } from '../../src/render/city/kit/shapes.ts';
import { craneCycleMs, drawCraneMast, drawMapCrane } from '../../src/render/city/sites/machines/crane.ts';
import { digCycleMs, drawExcavatorTracks, drawMapExcavator } from '../../src/render/city/sites/machines/excavator.ts';
import { drawPlotTraffic, trafficCycleMs } from '../../src/render/city/sites/machines/gate-traffic.ts';
import { drawMaterialPiece, type MaterialPiece } from '../../src/render/city/sites/machines/loads.ts';
import type { TruckKind, TruckOptions } from '../../src/render/city/sites/machines/truck-bodies.ts';
import { drawMapVehicle } from '../../src/render/city/sites/machines/trucks.ts';
import type { Look } from '../sheets.ts';
import { drawTiles, type Subject, type View } from './sheet.ts';

type Truck = [kind: TruckKind, options?: TruckOptions];

/**
 * Each row holds four trucks, as many as `parked` has room for.
 */
const fleet: Record<string, Truck[]> = {
  machines: [['dump'], ['mixer'], ['pump'], ['flatbed']],
  loads: [['rebar'], ['blocks'], ['panels'], ['trees']],
  loading: [
    ['dump', { fill: 0.4 }],
    ['dump', { fill: 1 }],
    ['mixer', { un: true }],
    ['trees', { un: true, k: 0.3 }],
  ],
  unloading: [
    ['blocks', { un: true, k: 0 }],
    ['blocks', { un: true, k: 0.5 }],
    ['panels', { un: true, k: 0.3 }],
    ['rebar', { un: true, k: 0.3 }],
  ],
};

/** Four trucks on a road. */
const parked =
  (axis: 'x' | 'y', dir: 1 | -1, trucks: readonly Truck[]): BlockPainter =>
  (scene, { x, y }) => {
    scene.vehicleCity = 'fjord';
    // A fixed time, set before the trucks are queued, since they are drawn later from the same
    // scene.
    scene.mapClock = 900;
    fillCell(scene, x, y, scene.palette.asphalt);
    trucks.forEach(([kind, options], i) => {
      // Two by two: truck 3 stands at 0.77 along and 0.75 across. A fifth would get 1.25 across
      // and leave the block.
      const [along, across] = [0.27 + 0.5 * (i % 2), 0.25 + 0.5 * Math.floor(i / 2)];
      // `along` follows the driving axis, so the trucks keep their spacing when the axis is
      // turned.
      const [a, b] = axis === 'x' ? [along, across] : [across, along];
      pushItem(scene, x + a + y + b, () => {
        drawMapVehicle(scene, x + a, y + b, axis, dir, kind, options);
      });
    });
  };

/**
 * Shown in two rows of four. The crane takes its loads from the first four, so their order matters
 * there too.
 */
const pieces: MaterialPiece[] = [
  { kind: 'rebar', h: 1.2 },
  { kind: 'form', h: 3 },
  { kind: 'facadePanel', h: 6, col: '#b8664b' },
  { kind: 'pallet', h: 3.4 },
  { kind: 'rebar', h: 2.4 },
  { kind: 'form', h: 1.5 },
  { kind: 'facadePanel', h: 6, col: '#e8dcc6' },
  { kind: 'pallet', h: 2 },
];

const materials: BlockPainter = (scene, { x, y }) => {
  fillCell(scene, x, y, scene.palette.dirt);
  pieces.forEach((piece, i) => {
    // Index 5 is the second piece of the second row, at 0.4, 0.7.
    const [a, b] = [0.2 + 0.2 * (i % 4), 0.3 + 0.4 * Math.floor(i / 4)];
    pushItem(scene, x + a + y + b, () => drawMaterialPiece(scene, x + a, y + b, 0, piece));
  });
};

/** A machine at one moment of its cycle, on bare earth. */
const moment =
  (cycle: number, time: number, draw: (scene: CityMapScene, block: Block) => void): BlockPainter =>
  (scene, block) => {
    scene.vehicleCity = 'fjord';
    // `time` is a share of the cycle: 0.35 sets the clock to 35 percent of it.
    scene.mapClock = cycle * time;
    fillCell(scene, block.x, block.y, scene.palette.dirt);
    draw(scene, block);
  };

const dig = (scene: CityMapScene, { x, y, rect }: Block) => {
  fillGround(scene, rect(0.15, 0.2, 0.85, 0.78), '#4a3f33');
  const heap = { x: x + 0.27, y: y + 0.89, z: 8 };
  // The depth x + y + 2 is the nearest corner of the block, so the machine comes after things
  // queued further back. Tracks and body share one item, which keeps the body on top.
  pushItem(scene, x + y + 2, () => {
    drawExcavatorTracks(scene, x + 0.6, y + 0.88);
    drawMapExcavator(scene, x + 0.6, y + 0.88, -7, heap, 0);
  });
};

const lift =
  (load: MaterialPiece) =>
  (scene: CityMapScene, { x, y }: Block) => {
    // Where the load is picked up, on the ground, and where it is set down, at height 25.
    const [stack, deck] = [
      { x: x + 0.17, y: y + 0.88, z: 0 },
      { x: x + 0.45, y: y + 0.4, z: 25 },
    ];
    // Load, mast and crane are one item, so no other item can come between them.
    pushItem(scene, x + y + 2, () => {
      drawMaterialPiece(scene, stack.x, stack.y, 0, load);
      drawCraneMast(scene, x + 0.85, y + 0.25, 75);
      drawMapCrane(scene, x + 0.85, y + 0.25, 75, stack, deck, load, 0);
    });
  };

const deliver =
  (stage: number) =>
  (scene: CityMapScene, { x, y }: Block) =>
    drawPlotTraffic(scene, { id: 0 }, x, y, { i: stage });

/**
 * Gives four tiles for each subject, summer and winter by night and by day. The names carry season
 * and light, as they become keys.
 */
const inAllLights = (subjects: Readonly<Record<string, BlockPainter>>, scale: number) =>
  Object.entries(subjects).flatMap(([name, paint]) =>
    (['summer', 'winter'] as const).flatMap((season) =>
      (['dark', 'light'] as const).map((theme): [string, [Subject, View]] => [
        `${name}, ${season} ${theme === 'dark' ? 'night' : 'day'}`,
        [{ paint }, { theme, season, scale }],
      ]),
    ),
  );

/**
 * One tile for each time, in the single light of the look. `at` gets the time, so a painter can
 * vary more than its clock.
 */
const through = (
  name: string,
  times: readonly number[],
  { theme, season }: Look,
  scale: number,
  at: (time: number) => BlockPainter,
) =>
  times.map((time): [string, [Subject, View]] => [`${name} ${time}`, [{ paint: at(time) }, { theme, season, scale }]]);

/** Parked and at work in every light; their cycles in the light that the command asks for. */
export default function draw(host: HTMLElement, look: Look) {
  const standing = Object.fromEntries(
    Object.entries(fleet).flatMap(([name, trucks]) => [
      [`${name} from the front`, parked('x', 1, trucks)],
      [`${name} from behind`, parked('y', -1, trucks)],
    ]),
  );
  // The two pairs of axis and direction that `standing` leaves out.
  const mirrored = {
    'machines across, from the front': parked('y', 1, fleet.machines as Truck[]),
    'machines across, from behind': parked('x', -1, fleet.machines as Truck[]),
  };
  // Eleven subjects in four lights make 44 tiles. The scale goes both to `drawTiles` and into each
  // view, here and in the calls below.
  drawTiles(host, look, 3, Object.fromEntries(inAllLights({ ...standing, ...mirrored, materials }, 3)));

  const moments = [0.05, 0.2, 0.35, 0.48, 0.6, 0.7, 0.78, 0.9];
  const digging = through('excavator', moments, look, 3, (time) => moment(digCycleMs, time, dig));
  drawTiles(host, look, 3, Object.fromEntries(digging));

  const lifts = [0.05, 0.18, 0.3, 0.4, 0.5, 0.66, 0.8, 0.92];
  // The load changes with the time: 0.3 gives 3, the pallet, and 0.5 gives 5 % 4 = 1, the form.
  const lifting = through('crane', lifts, look, 2, (time) =>
    moment(craneCycleMs, time, lift(pieces[Math.round(10 * time) % 4] as MaterialPiece)),
  );
  drawTiles(host, look, 2, Object.fromEntries(lifting));

  const rounds = [0.2, 0.3, 0.45, 0.55, 0.68, 0.8];
  // The stage follows from the time as well: 0.2 gives stage 2, and 0.55 rounds to 6 and wraps to
  // stage 0.
  const delivering = through('gate', rounds, look, 2, (time) =>
    moment(trafficCycleMs, time, deliver(Math.round(10 * time) % 6)),
  );
  drawTiles(host, look, 2, Object.fromEntries(delivering));
}
