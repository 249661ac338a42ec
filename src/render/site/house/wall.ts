import { shadeColor } from '../../../base/colors.ts';
import type { Point } from '../../common/canvas.ts';
import { fillPolygons, strokeLines } from '../kit/faces.ts';
import { faceXCorners, faceYCorners, type Plane } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import type { Storey } from './progress.ts';

/** `x` is the wall at the far end of i, `y` the one toward the street. */
export type WallSide = Exclude<Plane, 't'>;

/** Part of a wall: from `u0` to `u1` along it, between two heights. */
export type Panel = readonly [u0: number, u1: number, h0: number, h1: number];

/** One wall of a storey, to draw on. Many panels or lines of one colour cost as much as one. */
export interface Wall {
  side: WallSide;
  length: number;
  fill(color: string, ...panels: Panel[]): void;
  /** Panes behind which there is light. */
  fillLit(color: string, ...panels: Panel[]): void;
  /** Each from the first to the last corner of its panel. In its own colour, as thin things are. */
  lines(color: string, width: number, ...panels: Panel[]): void;
}

export const windowFrame = '#f2f2ee';

/** Factors on the colour of whatever is part of a wall. */
const wallShades = { x: 0.72, y: 0.88 };
/** Lit panes would turn khaki in the shade of their wall: lamplight lies over them once more. */
const secondCoat = { x: 'rgba(255,190,92,0.5)', y: 'rgba(255,190,92,0.3)' };

export function wallOf(scene: SiteScene, { K: { Lx, Ly }, i0 }: Storey, side: WallSide): Wall {
  const corners = ([u0, u1, h0, h1]: Panel): Point[] =>
    side === 'x' ? faceXCorners(scene, i0 + Lx, u0, u1, h0, h1) : faceYCorners(scene, Ly, i0 + u0, i0 + u1, h0, h1);
  const fill = (color: string, panels: Panel[]) =>
    fillPolygons(scene, panels.map(corners), shadeColor(color, wallShades[side]));
  return {
    side,
    length: side === 'x' ? Ly : Lx,
    fill: (color, ...panels) => fill(color, panels),
    fillLit(color, ...panels) {
      if (panels.length === 0) return;
      fill(color, panels);
      // The path of the panes is still there.
      scene.siteCtx.fillStyle = secondCoat[side];
      scene.siteCtx.fill();
    },
    lines(color, width, ...panels) {
      const ends = panels.map((panel) => {
        const [from, , to] = corners(panel) as [Point, Point, Point];
        return [from, to];
      });
      strokeLines(scene, ends, color, width);
    },
  };
}
