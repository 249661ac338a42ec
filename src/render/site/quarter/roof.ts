import { shadeColor } from '../../../base/colors.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import { townColors } from '../../common/town-colors.ts';
import { plainBox } from '../kit/boxes.ts';
import { fillPolygon, strokeLines, strokeSegment } from '../kit/faces.ts';
import { dimAtNight, type QuarterRoof, snowCapColour } from '../kit/palette.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { drawFlatRoof } from './flat-roof.ts';

interface Slope {
  /** Height of the ridge for each unit of half the width. */
  pitch: number;
  /** Its ends slope, too. */
  hipped?: boolean;
  /** How far the eaves reach beyond the wall. */
  eaves?: number;
}
const slopes: Readonly<Partial<Record<QuarterRoof, Slope>>> = {
  pitch: { pitch: 0.55 },
  hip: { pitch: 0.55, hipped: true },
  steep: { pitch: 1.05 },
  pagoda: { pitch: 0.42, hipped: true, eaves: 0.7 },
  hipTall: { pitch: 0.9, hipped: true },
};

/** A sloping roof under way: the eaves, the height of both ends, and the places of the ridge. */
interface Gable {
  scene: SiteScene;
  walls: Rect;
  eaves: Rect;
  z: number;
  top: number;
  /** How far the ridge stays back from the eaves at either end. */
  hip: number;
  hipped: boolean;
  /** A steep slope on the far side hides behind the near one. */
  seesFarSide: boolean;
  slope: string;
  wall: string;
}

/** It rises from the far slope: whatever of it is under the roof would show through the gable. */
function drawChimney({ scene, walls: [x0, , x1], eaves: [, y0, , y1], z, top }: Gable) {
  const middle = (y0 + y1) / 2;
  const [i, j] = [lerp(x0, x1, 0.7), middle - 1];
  const foot = lerp(top, z, 1 / (middle - y0));
  const color = dimAtNight(scene, townColors.darkBrick);
  plainBox(scene, i, j, i + 0.7, j + 0.7, foot, top - foot + 0.7, color);
  if (scene.sitePalette.snow) plainBox(scene, i, j, i + 0.7, j + 0.7, top + 0.7, 0.1, snowCapColour(scene));
}

/** A gable begins a little below the top of its wall, or the joint would show as a line. */
const overlap = 0.06;

/** The front slope looks at the street. */
function ridgeAlongStreet(gable: Gable, seed: number) {
  const { scene, walls, eaves, z, top, hip, hipped, seesFarSide, slope, wall } = gable;
  const [x0, y0, x1, y1] = eaves;
  const middle = (y0 + y1) / 2;
  const at = (i: number, j: number, h = z) => sitePoint(scene, i, j, h);
  const [left, right] = [at(x0 + hip, middle, top), at(x1 - hip, middle, top)];

  if (hipped) fillPolygon(scene, [at(x0, y0), at(x0, y1), left], shadeColor(slope, 0.66));
  else {
    const [back, front] = [at(walls[2], walls[1], z - overlap), at(walls[2], walls[3], z - overlap)];
    fillPolygon(scene, [back, front, at(walls[2], middle, top)], wall);
  }
  if (seesFarSide) fillPolygon(scene, [at(x0, y0), at(x1, y0), right, left], shadeColor(slope, 0.62));
  if (hipped) fillPolygon(scene, [at(x1, y0), at(x1, y1), right], shadeColor(slope, 0.74));
  else if (seed % 3 === 0) drawChimney(gable);
  fillPolygon(scene, [at(x0, y1), at(x1, y1), right, left], shadeColor(slope, 0.93));

  const tiles = [0.25, 0.5, 0.75].map((share) => {
    const [j, h, inset] = [lerp(y1, middle, share), lerp(z, top, share), hip * share];
    return [at(x0 + inset, j, h), at(x1 - inset, j, h)];
  });
  // Under snow they only shimmer through.
  const lightness = scene.sitePalette.snow ? 0.92 : scene.siteNight ? 1.3 : 0.82;
  strokeLines(scene, tiles, shadeColor(slope, 0.93 * lightness), Math.max(0.6, 0.05 * scene.viewScale));
  strokeSegment(scene, left, right, shadeColor(slope, 1.12), Math.max(0.8, 0.08 * scene.viewScale));
}

/** An end looks at the street, as with narrow town houses. */
function ridgeFromStreet({ scene, walls, eaves, z, top, hip, hipped, seesFarSide, slope, wall }: Gable) {
  const [x0, y0, x1, y1] = eaves;
  const middle = (x0 + x1) / 2;
  const at = (i: number, j: number, h = z) => sitePoint(scene, i, j, h);
  const [back, front] = [at(middle, y0 + hip, top), at(middle, y1 - hip, top)];

  if (hipped) fillPolygon(scene, [at(x0, y0), at(x1, y0), back], shadeColor(slope, 0.66));
  else {
    const [near, far] = [at(walls[0], walls[3], z - overlap), at(walls[2], walls[3], z - overlap)];
    fillPolygon(scene, [near, far, at(middle, walls[3], top)], wall);
  }
  if (seesFarSide) fillPolygon(scene, [at(x0, y0), at(x0, y1), front, back], shadeColor(slope, 0.62));
  if (hipped) fillPolygon(scene, [at(x0, y1), at(x1, y1), front], shadeColor(slope, 0.92));
  fillPolygon(scene, [at(x1, y0), at(x1, y1), front, back], shadeColor(slope, 0.78));
  strokeSegment(scene, back, front, shadeColor(slope, 1.12), Math.max(0.8, 0.08 * scene.viewScale));
}

/** The roof of a box whose walls end at height `z`. Both colours are today's. */
export function drawNeighbourRoof(
  scene: SiteScene,
  walls: Rect,
  z: number,
  kind: QuarterRoof,
  color: string,
  wall: string,
  seed: number,
) {
  const shape = slopes[kind];
  if (!shape) return drawFlatRoof(scene, walls, z, kind, wall, seed);

  const { pitch, hipped = false, eaves = 0.3 } = shape;
  const [x0, y0, x1, y1] = walls;
  const [dx, dy] = [x1 - x0, y1 - y0];
  const half = Math.min(dx, dy) / 2;
  const isAlong = dx >= dy;
  const gable: Gable = {
    scene,
    walls,
    eaves: [x0 - eaves, y0 - eaves, x1 + eaves, y1 + eaves],
    z,
    top: z + half * pitch,
    hip: hipped ? Math.min(half, Math.max(dx, dy) / 2 - 0.1) : 0,
    hipped,
    seesFarSide: pitch < 1,
    slope: scene.sitePalette.snow ? snowCapColour(scene) : color,
    wall: shadeColor(wall, isAlong ? 0.7 : 0.86),
  };
  if (isAlong) ridgeAlongStreet(gable, seed);
  else ridgeFromStreet(gable);
}
