/*
 * Draws the two structures that stand against a house wall: a scaffold with people and a net, and
 * a hoist with a moving cage. Both take storey numbers and turn them into heights with
 * `floorHeight`, then space their tubes, decks and ties with the same stepping helper. Parts are
 * painted from the wall outward, since later strokes cover earlier ones. Nothing is kept between
 * calls: movement comes from the scene's clock, and the seed sets one scaffold or hoist apart from
 * another.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { smoothstep } from '../../../base/numbers.ts';
import { floorHeight } from '../../common/house.ts';
import { walkCycle } from '../../common/motion.ts';
import type { Pair } from '../../common/theme.ts';
import { fillFaceX, fillPolygons, strokeLines } from '../kit/faces.ts';
import { glowSprite } from '../kit/marks.ts';
import type { BuildingModel } from '../kit/model.ts';
import { faceXCorners, faceYCorners, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { hatColours, siteColors } from '../kit/site-colors.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';
import { drawSiteWorker } from '../kit/worker.ts';

const tubes: Pair = ['#d29a2a', '#b08a48'];
const deckBoards: Pair = [siteColors.board[0], '#7a6038'];
const toeBoards: Pair = ['#c9963e', '#8a6a3a'];
const netting: Pair = ['rgba(70,150,95,0.2)', 'rgba(60,140,90,0.2)'];

/** Storeys: that of the facade, the one above the last, and the one on whose floor everything stands. */
interface ScaffoldReach {
  first: number;
  top: number;
  foot: number;
}

/** From `from` in steps up to and with `to`. */
const upTo = (from: number, to: number, step: number) =>
  Array.from({ length: Math.max(0, Math.floor((to - from) / step + 0.001) + 1) }, (_, n) => from + n * step);

/** Along a wall of length `Ly` whose outside is at `x`, between two heights. */
interface Scaffold {
  x: number;
  Ly: number;
  /**
   * Heights in scene units, not storeys; the caller has made sure that `z1` is above `z0`.
   */
  z0: number;
  z1: number;
}

/** Tubes, decks and ladders. */
function drawFrame(scene: SiteScene, { x, Ly, z0, z1 }: Scaffold) {
  const { viewScale: s, byNight } = scene;
  const [inner, outer] = [x + 0.2, x + 1.1];
  const color = byNight(tubes);
  const [thick, thin] = [Math.max(0.8, 0.08 * s), Math.max(0.6, 0.05 * s)];
  const line = (i: number, j0: number, h0: number, j1: number, h1: number) => [
    sitePoint(scene, i, j0, h0),
    sitePoint(scene, i, j1, h1),
  ];
  // Tubes stand every 2 units from the near end of j, so a wall of length 7 has them at 0, 2, 4
  // and 6.
  const places = upTo(0, Ly, 2);
  // Bottoms of the storeys, while `levels` holds their tops. From 0 to three floor heights, the
  // bottoms are 0, 1 and 2 floors and the tops are 1, 2 and 3, so braces and ladders start at the
  // former and decks lie at the latter.
  const storeys = upTo(z0, z1 - floorHeight, floorHeight);
  const levels = upTo(z0 + floorHeight, z1, floorHeight);

  // The row at the wall is thinner and darker, and goes first because the decks must cover it.
  strokeLines(
    scene,
    places.map((j) => line(inner, j, z0, j, z1)),
    shadeColor(color, 0.7),
    thin,
  );
  const decks = levels.map((z) => topCorners(scene, inner, 0, outer, Ly, z));
  fillPolygons(scene, decks, byNight(deckBoards));
  decks.forEach((deck, n) => {
    texturedFace(scene, deck, 'plank', 't', 1.2, [inner, 0, levels[n] as number], 0.9);
  });
  fillPolygons(
    scene,
    levels.map((z) => faceXCorners(scene, outer, 0, Ly, z, z + 0.15)),
    byNight(toeBoards),
  );

  const standards = places.map((j) => line(outer, j, z0, j, z1));
  // The list includes `z1`, so the topmost deck has its two guard rails as well, the upper one
  // ending 1 above it.
  const rails = upTo(z0, z1, floorHeight).flatMap((z) => [0.5, 1].map((up) => line(outer, 0, z + up, Ly, z + up)));
  const braces = storeys.flatMap((z) =>
    upTo(0, Ly - 2, 4).map((j, n) => {
      // Every other bay of 2 units has a brace, and neighbours lean opposite ways: from 2 to 0,
      // then from 4 to 6. A wall shorter than 2 has none.
      const [from, to] = n % 2 === 0 ? [j + 2, j] : [j, j + 2];
      return line(outer, from, z, to, z + floorHeight);
    }),
  );
  strokeLines(scene, [...standards, ...rails, ...braces], color, thick);
  const ladders = storeys.flatMap((z) =>
    [0.5, 0.8].map((out) => line(x + out, 0.8 * Ly, z, 0.8 * Ly + 0.6, z + floorHeight)),
  );
  strokeLines(scene, ladders, byNight(siteColors.lightSteel), thin);
}

/** One of those who walk along the decks and work there. */
function drawScaffolder(scene: SiteScene, { x, Ly }: Scaffold, z: number, seed: number, k: number) {
  const { siteNight, siteClock, reducedMotion } = scene;
  // The phase depends on the seed and on `k`, which keeps the people on one scaffold from walking
  // in step.
  const plan = { distance: 0.4 * Ly, speed: 0.4, wait: 4, phase: latticeNoise(seed, k + 3) };
  const { k: way, walk, step, dir } = walkCycle(siteClock, reducedMotion, plan);
  // The noise picks a home stretch and `way` moves the person along it. With Ly = 10, noise 0.5
  // and `way` 1 this gives 1 + 2.5 + 3.5 = 7.
  const j = 1 + 0.5 * Ly * latticeNoise(seed, k + 7) + 0.35 * Ly * way;
  const hat = cycle(hatColours, seed + k);
  const welds = siteNight && k === 1;
  // Tools are in hand only while standing still, and only the second person welds, at night.
  const tool = walk ? {} : { tool: true, ...(welds && { tk: 'weld' as const }) };
  drawSiteWorker(scene, x + 0.6, j, z, { seed: seed + k, hat, vest: 1, walk, step, face: dir, ...tool });
}

/** Beside the wall at the far end of i, with up to three people on it. */
export function drawScaffolding(
  scene: SiteScene,
  i0: number,
  { Lx, Ly }: BuildingModel,
  { first, top, foot }: ScaffoldReach,
  seed: number,
) {
  const x = i0 + Lx;
  // Starting one storey under `first` puts the lowest deck at the floor of `first`. With first = 4
  // and foot = 0 the tubes start at floor 3; `foot` is the lower limit when that would be too
  // deep.
  const z0 = Math.max(foot, first - 1) * floorHeight;
  const z1 = top * floorHeight;
  if (z1 <= z0) return;
  const scaffold = { x, Ly, z0, z1 };
  drawFrame(scene, scaffold);

  for (const k of [0, 1, 2]) {
    // Noise 0.5 with first = 4 and top = 7 gives storey 5. If no storey lies between them the
    // result is `first`, which the height test below then drops.
    const storey = first + Math.floor(latticeNoise(seed, k) * Math.max(1, top - first));
    const z = storey * floorHeight;
    if (z >= z0 && z < z1) drawScaffolder(scene, scaffold, z, seed, k);
  }

  // The net hangs just outside the outer tubes and is translucent, so it has to come last to veil
  // the frame and the people.
  const net = faceXCorners(scene, x + 1.12, 0, Ly, z0, z1);
  fillPolygons(scene, [net], scene.byNight(netting));
  texturedFace(scene, net, 'net', 'x', 0.6, [x + 1.1, 0, z0], 0.35);
}

/**
 * One round trip: 6.4 seconds up, 1.6 at the top, 6.4 down and 1.6 at the bottom.
 */
const cycleMs = 16000;
const cageBeacon = '255,180,60';

/** How high the cage is, from 0 to 1: up, a rest, down, a rest. */
function cageLift({ siteClock, reducedMotion }: SiteScene, seed: number): number {
  // The seed shifts the start so that hoists with different seeds are out of step. With reduced
  // motion the cage is held partway up its climb.
  const u = reducedMotion ? 0.3 : ((siteClock + 977 * seed) % cycleMs) / cycleMs;
  if (u < 0.4) return smoothstep(u / 0.4);
  if (u < 0.5) return 1;
  return u < 0.9 ? 1 - smoothstep((u - 0.5) / 0.4) : 0;
}

/** Beside a wall at `x`: where it stands along j, up to which storey it reaches, and on whose floor it stands. */
interface HoistPlace {
  x: number;
  j: number;
  top: number;
  foot: number;
}

/** Carries people and materials up the house. */
export function drawHoist(scene: SiteScene, i0: number, { x, j, top, foot }: HoistPlace, seed: number) {
  const { viewScale: s, byNight, sitePalette, siteNight } = scene;
  const ground = foot * floorHeight;
  const height = top * floorHeight + 2;
  const wall = i0 + x;
  const mast = wall + 2.2;
  const at = (along: number, z: number) => sitePoint(scene, mast, j + along, z);
  texturedBox(scene, wall + 0.4, j - 0.6, wall + 2.8, j + 1.6, ground, 0.25, sitePalette.conc2, { ao: false });

  const steel = byNight(siteColors.lightSteel);
  const chords = [0, 1].map((along) => [at(along, ground), at(along, height)]);
  strokeLines(scene, chords, steel, Math.max(1, 0.14 * s));
  const lacing = upTo(ground, height - 0.001, 1.5).map((z) => [at(0, z), at(1, z + 0.75), at(0, z + 1.5)]);
  strokeLines(scene, lacing, steel, Math.max(0.6, 0.06 * s));
  // Ties join the mast to the wall at the floors strictly between `foot` and `top`: 0 and 4 give
  // 1, 2 and 3, while 0 and 1 give none.
  const ties = upTo(foot + 1, top - 1, 1).map((k) =>
    [0.1, 0.6].map((out) => sitePoint(scene, wall + out, j - 0.3, k * floorHeight)),
  );
  strokeLines(scene, ties, byNight(siteColors.pole), Math.max(0.8, 0.08 * s));

  // Subtracting 3 leaves room for the cage, which is 2.4 tall. From ground 0 with a mast of 14,
  // its floor stops at 11 and its roof at 13.4, below the mast's end.
  const z = ground + cageLift(scene, seed) * (height - 3 - ground);
  const [from, to] = [wall + 0.6, wall + 2.1];
  const color = byNight(siteColors.cabinBlue);
  texturedBox(scene, from, j - 0.3, to, j + 1.3, z, 2.4, color, { ao: false, sh: false });
  const front = faceYCorners(scene, j + 1.3, from, to, z + 0.2, z + 2.2);
  texturedFace(scene, front, 'net', 'y', 0.5, [from, j + 1.3, z + 0.2], 0.7);
  fillFaceX(scene, to, j - 0.3, j + 1.3, z + 2.1, z + 2.35, byNight(siteColors.hoistStripe));
  if (!siteNight) return;
  const beacon = sitePoint(scene, wall + 1.35, j + 0.5, z + 2.5);
  glowSprite(scene, beacon.x, beacon.y, 1.2 * s, cageBeacon, 0.7);
}
