import { type Edge, edgePoint } from '../footprints.ts';
import { growBounds } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';

// A tall house has hundreds of panes and joints. Those of one colour on one wall are painted together.

/** Part of a wall: between two shares of it and two heights. */
export type Pane = readonly [t0: number, t1: number, z0: number, z1: number];

export function wallPanes(scene: CityMapScene, edge: Edge, panes: readonly Pane[], colour: string) {
  if (panes.length === 0) return;
  const { ctx } = scene;
  ctx.fillStyle = colour;
  ctx.beginPath();
  for (const [t0, t1, z0, z1] of panes) {
    const corners = [
      edgePoint(scene, edge, t0, z0),
      edgePoint(scene, edge, t1, z0),
      edgePoint(scene, edge, t1, z1),
      edgePoint(scene, edge, t0, z1),
    ];
    corners.forEach(({ x, y }, i) => {
      if (i === 0) ctx.moveTo(x, y);
      else ctx.lineTo(x, y);
    });
    ctx.closePath();
  }
  ctx.fill();
}

/** From one place on a wall to another, each a share of it and a height. */
export type WallLine = readonly [t0: number, z0: number, t1: number, z1: number];

export function wallLines(scene: CityMapScene, edge: Edge, lines: readonly WallLine[], colour: string, width: number) {
  if (lines.length === 0) return;
  const { ctx } = scene;
  ctx.strokeStyle = colour;
  ctx.lineWidth = width;
  ctx.beginPath();
  for (const [t0, z0, t1, z1] of lines) {
    for (const [t, z, first] of [
      [t0, z0, true],
      [t1, z1, false],
    ] as const) {
      const { x, y } = edgePoint(scene, edge, t, z);
      growBounds(scene, x - width / 2, y - width / 2, x + width / 2, y + width / 2);
      if (first) ctx.moveTo(x, y);
      else ctx.lineTo(x, y);
    }
  }
  ctx.stroke();
}

/** Upright lines that part a wall into so many strips. */
export const uprights = (strips: number, z0: number, z1: number): WallLine[] =>
  Array.from({ length: strips - 1 }, (_, i) => [(i + 1) / strips, z0, (i + 1) / strips, z1]);
