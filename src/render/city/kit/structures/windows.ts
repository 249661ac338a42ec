import { seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import { lerp, roundHalfUp } from '../../../../base/numbers.ts';
import { townColors } from '../../../common/town-colors.ts';
import { type Edge, edgeFace, edgeLength, edgePoint, type Footprint, footprintEdges } from '../footprints.ts';
import { glassColor } from '../palette.ts';
import { storeyHeight } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { addPane, type ColoredPanes, type Pane, paintPanes, wallPanes } from './walls.ts';

interface WindowOptions {
  /** Tall panes. */
  pano?: boolean;
  /** Colour of a rail across each. */
  rail?: string;
  /** Colours of a frame, and of the pane in it. */
  frame?: string;
  fglass?: string;
  /** Colours of panels beside every so many windows, 3 where none is given. */
  stripes?: readonly string[];
  sn?: number;
}

/** Where the windows of a new house lie on a wall, as shares of it. */
function windowSpans(edge: Edge): [from: number, to: number][] {
  const count = Math.max(2, roundHalfUp(9 * edgeLength(edge)));
  return Array.from({ length: count }, (_, i) => [(i + 0.22) / count, (i + 0.78) / count]);
}

const [sill, lintel] = [0.28, 0.78];

/** Decides about one window, together with the seed of its house. */
const windowSeed = (storey: number, i: number, side: number) => storey * 31 + i * 7 + side * 997;

/**
 * One storey of single windows on every visible side of a new house. The second seed is the storey, or stands for it.
 * Some windows are lit if the house is lived in.
 */
export function windowRows(
  scene: CityMapScene,
  footprint: Footprint,
  z: number,
  seeds: readonly [house: number, storey: number],
  glass: string,
  lived: boolean,
  options: WindowOptions = {},
) {
  const [house, storey] = seeds;
  const { pano, rail, frame, fglass = glass, stripes, sn = 3 } = options;
  const [low, high] = pano ? [0.12, 0.9] : [sill, lintel];
  const light = scene.byNight(townColors.litHome);
  const part = (from: number, to: number, foot: number, top: number): Pane => {
    return [from, to, z + foot * storeyHeight, z + top * storeyHeight];
  };

  footprintEdges(footprint).forEach((edge, side) => {
    const [frames, rails]: [Pane[], Pane[]] = [[], []];
    const [windows, panels]: [ColoredPanes, ColoredPanes] = [new Map(), new Map()];
    const spans = windowSpans(edge);
    spans.forEach(([from, to], i) => {
      const lit = lived && seededHash(house, windowSeed(storey, i, side)) < (scene.dark ? 0.45 : 0.08);
      if (frame) {
        const margin = 0.16 * (to - from);
        frames.push(part(from, to, sill, lintel));
        addPane(windows, fglass, part(from + margin, to - margin, 0.33, 0.73));
      } else addPane(windows, lit ? light : glass, part(from, to, low, high));

      if (rail) rails.push(part(from - 0.01, to + 0.01, 0.34, 0.42));
      if (stripes && i % sn === 1) {
        const color = cycle(stripes, storey + side + Math.floor(i / 3));
        addPane(panels, color, part(to, (i + 1.22) / spans.length, 0.1, 0.95));
      }
    });
    if (frame) wallPanes(scene, edge, frames, frame);
    paintPanes(scene, edge, windows);
    if (rail) wallPanes(scene, edge, rails, rail);
    paintPanes(scene, edge, panels);
  });
}

/**
 * Light behind the openings of a house that is not finished, on some of its storeys. Every seven seconds people go on
 * to others, never all at once.
 */
export function workLights(
  scene: CityMapScene,
  footprint: Footprint,
  house: number,
  storeys: readonly [from: number, to: number],
) {
  footprintEdges(footprint).forEach((edge, side) => {
    const spans = windowSpans(edge);
    const lit: Pane[] = [];
    for (let storey = storeys[0]; storey < storeys[1]; storey++) {
      const z = storey * storeyHeight;
      spans.forEach(([from, to], i) => {
        const shift = scene.reducedMotion ? 0 : Math.floor(scene.mapClock / 7000 + i * 0.13);
        if (seededHash(house + shift, windowSeed(storey, i, side)) >= 0.2) return;
        lit.push([from, to, z + sill * storeyHeight, z + lintel * storeyHeight]);
      });
    }
    wallPanes(scene, edge, lit, scene.byNight(townColors.workLight));
  });
}

/** A glazed band on every storey and side. By night a pane is lit here and there. */
export function floorWindowBands(scene: CityMapScene, footprint: Footprint, floors: number, seed: number, z0 = 0) {
  footprintEdges(footprint).forEach((edge, side) => {
    const [bands, lit]: [Pane[], Pane[]] = [[], []];
    for (let k = 0; k < floors; k++) {
      const [low, high] = [z0 + (k + 0.3) * storeyHeight, z0 + (k + 0.75) * storeyHeight];
      bands.push([0.06, 0.94, low, high]);
      for (let j = 0; scene.dark && j < 3; j++) {
        if (seededHash(seed, 13 * k + 5 * j + 71 * side) < 0.3) lit.push([0.1 + 0.3 * j, 0.22 + 0.3 * j, low, high]);
      }
    }
    wallPanes(scene, edge, bands, scene.byNight(townColors.windowBand));
    wallPanes(scene, edge, lit, townColors.litPane);
  });
}

/** An opening with an arched top, pointed unless it is round. */
export function drawArch(
  scene: CityMapScene,
  edge: Edge,
  t0: number,
  t1: number,
  z0: number,
  z1: number,
  color: string,
  round = false,
) {
  const { ctx } = scene;
  // It begins to bend at one height; the curves lean on another.
  const spring = lerp(z0, z1, round ? 0.7 : 0.62);
  const bend = lerp(z0, z1, round ? 1 : 0.92);
  const at = (t: number, z: number) => edgePoint(scene, edge, t, z);
  const [start, left, leftBend, crown] = [at(t0, z0), at(t0, spring), at(t0, bend), at((t0 + t1) / 2, z1)];
  const [rightBend, right, end] = [at(t1, bend), at(t1, spring), at(t1, z0)];
  ctx.fillStyle = color;
  ctx.beginPath();
  ctx.moveTo(start.x, start.y);
  ctx.lineTo(left.x, left.y);
  ctx.quadraticCurveTo(leftBend.x, leftBend.y, crown.x, crown.y);
  ctx.quadraticCurveTo(rightBend.x, rightBend.y, right.x, right.y);
  ctx.lineTo(end.x, end.y);
  ctx.closePath();
  ctx.fill();
}

/** A frame with an unlit pane in it. */
export function framedWindow(
  scene: CityMapScene,
  edge: Edge,
  t0: number,
  t1: number,
  z0: number,
  z1: number,
  frame: string,
) {
  const [side, sill] = [0.15 * (t1 - t0), 0.12 * (z1 - z0)];
  edgeFace(scene, edge, t0, t1, z0, z1, frame);
  edgeFace(scene, edge, t0 + side, t1 - side, z0 + sill, z1 - sill, glassColor(scene));
}
