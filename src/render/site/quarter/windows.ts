import { latticeNoise } from '../../../base/hash.ts';
import { clamp, roundHalfUp } from '../../../base/numbers.ts';
import { floorHeight } from '../../common/house.ts';
import { fillPolygon } from '../kit/faces.ts';
import { type Axis, faceXCorners, faceYCorners, planeAxes, pointOnAxis } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { texturePattern } from '../kit/textures.ts';
import { tileSize } from '../kit/tile.ts';
import type { WindowPattern } from '../kit/window-textures.ts';

/** A wall, or a part of it: `a` is its place on the other axis, `from` to `to` runs along it. */
export interface Wall {
  axis: Axis;
  a: number;
  from: number;
  to: number;
}

const baysPerTile: Readonly<Record<WindowPattern, number>> = { P: 2, A: 2, G: 3, M: 3, B: 6, L: 8 };
const usualTile = 2 * floorHeight;

/** How far apart windows stand: as usual, but so that a whole number of them fits. */
function bayLength({ from, to }: Wall, pattern: WindowPattern): number {
  const usual = usualTile / baysPerTile[pattern];
  return (to - from) / Math.max(1, roundHalfUp((to - from) / usual));
}

/** The place between two windows that is nearest to a wished one: doors go there. */
export function gapBetweenWindows(wall: Wall, pattern: WindowPattern, wished: number): number {
  const bay = bayLength(wall, pattern);
  const last = roundHalfUp((wall.to - wall.from) / bay) - 1;
  return wall.from + bay * clamp(roundHalfUp((wished - wall.from) / bay), Math.min(1, last), last);
}

interface BandOptions {
  /** Its height, where it is not the usual one. */
  storey?: number;
  /** Moves the pattern along, so that neighbours have light in other windows. */
  seed?: number;
  alpha?: number;
}

/** Left free below the roof. */
const lintel = 0.12;

/** Windows over so many storeys of a wall from height `h` on. Neither a corner nor the roof cuts any of them. */
export function drawWindowBand(
  scene: SiteScene,
  wall: Wall,
  h: number,
  storeys: number,
  pattern: WindowPattern,
  { storey = floorHeight, seed = 0, alpha = 1 }: BandOptions = {},
) {
  const { siteCtx: ctx, viewScale, siteNight } = scene;
  const { axis, a, from, to } = wall;
  const bays = baysPerTile[pattern];
  const bay = bayLength(wall, pattern);
  const start = from - bay * Math.floor(bays * latticeNoise(seed, 7));
  const { x: e, y: f } = pointOnAxis(scene, axis, a, start, h);

  // Stretched along the wall and upward, each on its own.
  const [along, alongY, up, upY] = planeAxes(axis, viewScale / tileSize);
  const [wide, tall] = [bays * bay, 2 * storey];
  const windows = texturePattern(`w${pattern}${siteNight ? 'N' : 'D'}`);
  windows.setTransform({ a: along * wide, b: alongY * wide, c: up * tall, d: upY * tall, e, f });
  const top = h + storeys * storey - lintel;
  const corners = (axis === 'y' ? faceYCorners : faceXCorners)(scene, a, from, to, h, top);
  ctx.globalAlpha = alpha;
  fillPolygon(scene, corners, windows);
  ctx.globalAlpha = 1;
}
