/*
 * Draws a timber frame with small windows over the two visible walls of a house. Each wall is cut
 * into equal panels, and panel and storey number together decide whether a panel gets a brace, a
 * window or nothing. Beams and panes are collected first and painted in batches, panes last.
 */
import { latticeNoise } from '../../../base/hash.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { fillPolygons, strokeLines } from '../kit/faces.ts';
import { pointOnAxis } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import type { Wall } from './windows.ts';

const beamColor: Pair = ['#5a3a26', townColors.timber[1]];
const darkPane = '#1a222b';
const litShare = 0.45;

/**
 * Panels are about 1.5 long but divide the wall evenly, with two at least: a wall of 8 gives 5
 * panels of 1.6.
 */
const panelLength = ({ from, to }: Wall) => (to - from) / Math.max(2, roundHalfUp((to - from) / 1.5));

/** The middle of the panel that has neither a window nor a brace on the ground storey. */
export const doorInTimber = (wall: Wall) => wall.from + 2.5 * panelLength(wall);

function timberWall(scene: SiteScene, wall: Wall, z0: number, storeys: number) {
  const { viewScale, siteNight, byNight } = scene;
  const { axis, a, from, to } = wall;
  const panel = panelLength(wall);
  // Rounding brings back the whole number of panels, which the division alone could miss by a tiny
  // fraction.
  const panels = roundHalfUp((to - from) / panel);
  const at = (k: number, h: number) => pointOnAxis(scene, axis, a, from + k * panel, z0 + h);

  const beams: Point[][] = [];
  const lit: Point[][] = [];
  const dark: Point[][] = [];
  for (let f = 0; f <= storeys; f++) beams.push([at(0, f * floorHeight), at(panels, f * floorHeight)]);
  for (let f = 0; f < storeys; f++) {
    const h = f * floorHeight;
    for (let k = 0; k <= panels; k++) {
      beams.push([at(k, h), at(k, h + floorHeight)]);
      // The last post closes the wall and has no panel after it.
      if (k === panels) continue;
      // On the ground storey panels 0 and 3 get a brace, 1 and 4 a window, and 2 stays blank,
      // which doorInTimber relies on. Each storey up shifts the pattern by one panel.
      if ((k + f) % 3 === 0) beams.push([at(k, h), at(k + 1, h + floorHeight)]);
      if ((k + f) % 3 !== 1) continue;
      const pane = [at(k + 0.22, h + 0.9), at(k + 0.78, h + 0.9), at(k + 0.78, h + 2.2), at(k + 0.22, h + 2.2)];
      // The draw depends only on panel, storey and wall position, so a window keeps its state
      // between repaints. By day both groups get the same glass colour.
      const isLit = latticeNoise(k + 7 * f, roundHalfUp(10 * a)) < litShare;
      (isLit ? lit : dark).push(pane);
    }
  }
  strokeLines(scene, beams, byNight(beamColor), Math.max(1, 0.13 * viewScale));
  fillPolygons(scene, lit, siteNight ? townColors.litWindow : townColors.glass[0]);
  fillPolygons(scene, dark, siteNight ? darkPane : townColors.glass[0]);
}

/** Posts, braces and small windows over two walls of a house. */
export function drawHalfTimbering(scene: SiteScene, [x0, y0, x1, y1]: Rect, z0: number, storeys: number) {
  timberWall(scene, { axis: 'y', a: y1, from: x0, to: x1 }, z0, storeys);
  timberWall(scene, { axis: 'x', a: x1, from: y0, to: y1 }, z0, storeys);
}
