import { type Edge, edgePoint } from '../footprints.ts';
import { growBounds, isoPoint } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';

// A tall house has hundreds of panes and joints. Those of one colour on one wall are painted together, and the canvas
// itself works out where they lie.

/** Traces a path in the measures of a wall: shares of it to the right, pixels upwards. It stays for `fill` and `stroke`. */
function traceOnWall({ ctx }: CityMapScene, { a, b }: Edge, trace: () => void) {
  // The foot of the wall itself counts as untouched.
  const [start, end] = [isoPoint({ bounds: null }, a.x, a.y), isoPoint({ bounds: null }, b.x, b.y)];
  ctx.save();
  ctx.transform(end.x - start.x, end.y - start.y, 0, -1, start.x, start.y);
  ctx.beginPath();
  trace();
  ctx.restore();
}

/** Part of a wall: between two shares of it and two heights. */
export type Pane = readonly [t0: number, t1: number, z0: number, z1: number];

function reportPane(scene: CityMapScene, edge: Edge, [t0, t1, z0, z1]: Pane, around = 0) {
  for (const t of [t0, t1]) {
    for (const z of [z0, z1]) {
      const { x, y } = edgePoint(scene, edge, t, z);
      growBounds(scene, x - around, y - around, x + around, y + around);
    }
  }
}

export function wallPanes(scene: CityMapScene, edge: Edge, panes: readonly Pane[], color: string) {
  if (panes.length === 0) return;
  const { ctx, bounds } = scene;
  if (bounds) for (const pane of panes) reportPane(scene, edge, pane);
  traceOnWall(scene, edge, () => {
    for (const [t0, t1, z0, z1] of panes) ctx.rect(t0, z0, t1 - t0, z1 - z0);
  });
  ctx.fillStyle = color;
  ctx.fill();
}

/** Panes of several colours, which do not overlap. */
export type ColoredPanes = Map<string, Pane[]>;

export function addPane(panes: ColoredPanes, color: string, pane: Pane) {
  const others = panes.get(color);
  if (others) others.push(pane);
  else panes.set(color, [pane]);
}

export function paintPanes(scene: CityMapScene, edge: Edge, panes: ColoredPanes) {
  for (const [color, parts] of panes) wallPanes(scene, edge, parts, color);
}

/** From one place on a wall to another, each a share of it and a height. */
export type WallLine = readonly [t0: number, z0: number, t1: number, z1: number];

export function wallLines(scene: CityMapScene, edge: Edge, lines: readonly WallLine[], color: string, width: number) {
  if (lines.length === 0) return;
  const { ctx, bounds } = scene;
  if (bounds) for (const [t0, z0, t1, z1] of lines) reportPane(scene, edge, [t0, t1, z0, z1], width / 2);
  traceOnWall(scene, edge, () => {
    for (const [t0, z0, t1, z1] of lines) {
      ctx.moveTo(t0, z0);
      ctx.lineTo(t1, z1);
    }
  });
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.stroke();
}

/** Upright lines that part a wall into so many strips. */
export const uprights = (strips: number, z0: number, z1: number): WallLine[] =>
  Array.from({ length: strips - 1 }, (_, i) => [(i + 1) / strips, z0, (i + 1) / strips, z1]);
