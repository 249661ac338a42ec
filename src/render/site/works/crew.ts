import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { clamp } from '../../../base/numbers.ts';
import { walkCycle } from '../../common/motion.ts';
import type { Pair } from '../../common/theme.ts';
import { baysOf } from '../house/measures.ts';
import { plainBox } from '../kit/boxes.ts';
import { fillPolygons, fillTop, strokeLines } from '../kit/faces.ts';
import { glowSprite } from '../kit/marks.ts';
import { sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { hatColours, siteColors } from '../kit/site-colors.ts';
import { drawSiteWorker, type FigureOptions } from '../kit/worker.ts';

/**
 * Residents; finishers in the flats; plasterers and masons along the front; on the storey that is being poured those who
 * set its columns, lay its rebar and spread its concrete.
 */
export type CrewKind = 'res' | 'finish' | 'plaster' | 'mason' | 'tie' | 'slabRebar' | 'pour';

export interface Crew {
  kind: CrewKind;
  count: number;
  seed: number;
  /** Of the storey on which they work. */
  Lx: number;
  Ly: number;
}

/** Somebody at a place of the storey; `e` decides everything about them. */
interface Member {
  m: number;
  e: number;
  i: number;
  j: number;
  options: FigureOptions;
}
type Walk = ReturnType<typeof walkCycle>;
type Path = (scene: SiteScene, crew: Crew, m: number, e: number) => { i: number; j: number; walk: Walk };

const stroll = (
  { siteClock, reducedMotion }: SiteScene,
  distance: number,
  speed: number,
  wait: number,
  phase: number,
) => walkCycle(siteClock, reducedMotion, { distance, speed, wait, phase });

/** Room that a shoulder needs beside a wall or column. */
const [besideColumn, besideWall] = [0.9, 0.4];

/** Two units to and fro along the front, between two walls. */
const alongFront: Path = (scene, { Lx, Ly }, m, e) => {
  const walk = stroll(scene, 2.5, 0.5, 3 + m, latticeNoise(e, 1));
  const { width } = baysOf(Lx);
  // A third of the front apart: nobody stands in somebody else.
  const start = 2 + ((latticeNoise(e, 2) + m / 3) % 1) * (Lx - 4);
  const bay = Math.floor(start / width) * width;
  const length = Math.min(2, width - besideColumn - besideWall);
  const from = clamp(start, bay + besideColumn, bay + width - besideWall - length);
  return { i: from + length * walk.k, j: Ly - 0.7, walk };
};

/**
 * Within one flat, from the kitchen to the window. Sofa and bed are passed on the street's side; and deeper in the room
 * the slab above would hide the heads.
 */
const withinFlat: Path = (scene, { kind, Lx, Ly }, m, e) => {
  const { count, width } = baysOf(Lx);
  const flat = Math.floor(latticeNoise(e, 8) * count) * width;
  const walk = stroll(scene, 0.55 * width, kind === 'res' ? 0.5 : 0.7, 3 + m, latticeNoise(e, 3));
  const depth = Math.max(0.3, 1.05 - 1.3 * walk.k);
  return { i: flat + (0.2 + 0.55 * walk.k) * width, j: Ly - depth, walk };
};

/** Across half of the storey. */
const acrossDeck: Path = (scene, { Lx, Ly }, m, e) => {
  const walk = stroll(scene, 0.5 * Lx, 0.6, 2 + m, latticeNoise(e, 4));
  const i = 1 + 0.4 * Lx * latticeNoise(e, 5) + 0.45 * Lx * walk.k;
  return { i: Math.min(i, Lx - 0.4), j: 1 + (Ly - 2) * latticeNoise(e, 6), walk };
};

interface Trade {
  path: Path;
  /** With a ladder, box or bucket beside whoever rests. */
  hasProp?: boolean;
  /** What every other member carries on the way. */
  load?(scene: SiteScene): string;
  /** How those who stand still hold their tool. */
  pose?(m: number): FigureOptions['tk'];
}

const wrappedBoards = '#d8d2c4';
const everyThirdHolds = (m: number) => (m % 3 === 0 ? 'hold' : undefined);

const trades: Readonly<Record<CrewKind, Trade>> = {
  res: { path: withinFlat },
  finish: { path: withinFlat, hasProp: true, load: () => wrappedBoards },
  plaster: { path: alongFront, hasProp: true },
  mason: { path: alongFront },
  tie: { path: acrossDeck, pose: everyThirdHolds },
  slabRebar: { path: acrossDeck, pose: everyThirdHolds, load: ({ sitePalette }) => sitePalette.rebar },
  pour: { path: acrossDeck, pose: (m) => (m % 2 === 1 ? 'shovel' : everyThirdHolds(m)) },
};

function memberOf(scene: SiteScene, crew: Crew, m: number): Member {
  const { kind, seed } = crew;
  const trade = trades[kind];
  const e = 7 * seed + 13 * m;
  const { i, j, walk } = trade.path(scene, crew, m, e);
  const options: FigureOptions = { seed: e, walk: walk.walk, step: walk.step, face: walk.dir };
  if (kind === 'res') return { m, e, i, j, options: { ...options, kind: 'res' } };
  Object.assign(options, { hat: cycle(hatColours, e), vest: e % 5 === 0 ? 2 : 1 });
  if (!walk.walk) Object.assign(options, { tool: true, tk: trade.pose?.(m) });
  else if (m % 2 === 1 && trade.load) options.carry = trade.load(scene);
  return { m, e, i, j, options };
}

const ladder: Pair = ['#c9ced2', '#9aa3aa'];
const flooringBox: Pair = ['#dfe3e6', siteColors.sack[1]];
const boards: readonly Pair[] = [
  ['#c9b48a', '#8c7a58'],
  [siteColors.woodFloor[0], siteColors.woodFloor[1]],
];
const fill = '#f2f2ee';

function drawStepladder(scene: SiteScene, i: number, j: number, h: number) {
  const { viewScale: s, byNight } = scene;
  const top = sitePoint(scene, i + 0.55, j, h + 1.9);
  const feet = [sitePoint(scene, i + 0.35, j - 0.25, h), sitePoint(scene, i + 0.35, j + 0.25, h)];
  strokeLines(
    scene,
    feet.map((foot) => [foot, top]),
    byNight(ladder),
    Math.max(1, 0.07 * s),
  );
  const rungs = [0.25, 0.5, 0.75].map((t) =>
    feet.map(({ x, y }) => ({ x: x + (top.x - x) * t, y: y + (top.y - y) * t })),
  );
  strokeLines(scene, rungs, byNight(ladder), Math.max(0.6, 0.04 * s));
}

/** What a finisher or plasterer has beside them. */
function drawCrewProp(scene: SiteScene, i: number, j: number, h: number, kind: CrewKind, v: number) {
  const { byNight } = scene;
  if (kind === 'finish' && v < 2) return drawStepladder(scene, i, j, h);
  if (kind === 'finish' && v === 2) {
    plainBox(scene, i + 0.3, j - 0.2, i + 0.75, j + 0.25, h, 0.12, byNight(flooringBox));
    const rows = [0, 1, 2].map((k) =>
      topCorners(scene, i + 0.32, j - 0.18 + 0.14 * k, i + 0.73, j - 0.06 + 0.14 * k, h + 0.13),
    );
    boards.forEach((color, n) => {
      const own = rows.filter((_, k) => k % 2 === n);
      fillPolygons(scene, own, byNight(color));
    });
    return;
  }
  const bucket = kind === 'plaster' ? siteColors.plasterBucket : siteColors.darkSteel;
  plainBox(scene, i + 0.35, j - 0.15, i + 0.65, j + 0.15, h, 0.35, byNight(bucket));
  fillTop(scene, i + 0.37, j - 0.13, i + 0.63, j + 0.13, h + 0.36, fill);
}

const [flashMs, flashes] = [260, 3];

/** A drill or a lamp on a wall that is being finished. */
function drawFlash(scene: SiteScene, i: number, j: number, h: number, e: number) {
  const { siteClock, reducedMotion, viewScale: s } = scene;
  if (reducedMotion || (siteClock / flashMs + e) % flashes >= 1) return;
  const { x, y } = sitePoint(scene, i + 0.25, j, h + 1.7);
  glowSprite(scene, x, y, 0.6 * s, '255,240,190', 0.5);
}

/** People at work on a floor at height `h` of the house whose origin is (i0, 0). */
export function drawFloorCrew(scene: SiteScene, i0: number, h: number, crew: Crew) {
  if (scene.shadowPass) return;
  const { kind, count } = crew;
  const members = Array.from({ length: count }, (_, m) => memberOf(scene, crew, m));
  // Whoever is nearer hides the others.
  for (const { m, e, i, j, options } of members.sort((a, b) => a.i + a.j - b.i - b.j)) {
    const rests = options.tool === true;
    if (rests && trades[kind].hasProp) drawCrewProp(scene, i0 + i, j, h, kind, (e + m) % 4);
    drawSiteWorker(scene, i0 + i, j, h, options);
    if (rests && kind === 'finish' && m % 2 === 1) drawFlash(scene, i0 + i, j, h, e);
  }
}
