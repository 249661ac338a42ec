/*
 * Covers a house with a dome, a hipped or thatched roof, or a gable. The colour is settled once
 * for day or night, one painter is picked by kind, and each slope then gets its own factor on that
 * colour. Corners and ridges go through `isoPoint`, so rectangles are in units of the ground while
 * rises are pixels. Nothing sorts the slopes by depth: far ones must be painted before near ones.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { lerp } from '../../../../base/numbers.ts';
import type { Point, Rect } from '../../../common/canvas.ts';
import type { RoofKind } from '../../../common/city-styles.ts';
import { townColors } from '../../../common/town-colors.ts';
import { insetRect } from '../footprints.ts';
import { isoPoint, tileWidth } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { drawLine, fillEllipse, fillPoly, upperHalf } from '../shapes.ts';

/**
 * A roof on a building that ends at height `z`. It takes its colour of the day and dims itself by night; without one
 * it is tiled. A flat roof is the painter's own business: nothing is drawn.
 */
export function drawRoof(
  scene: CityMapScene,
  rect: Rect,
  z: number,
  kind: RoofKind | undefined,
  color: string = townColors.tile,
) {
  if (!kind || kind === 'flat') return;
  const shown = scene.dark ? shadeColor(color, 0.6) : color;
  // The last branch takes whatever is left, so a kind added to `RoofKind` fails to compile here
  // until it gets a painter.
  if (kind === 'dome') drawDomeRoof(scene, rect, z, shown);
  else if (kind === 'hip' || kind === 'thatch') drawHipRoof(scene, rect, z, kind, shown);
  else drawGableRoof(scene, rect, z, kind, shown);
}

/** With a hairline of its own colour, so that nothing shines through where two slopes meet. */
const slope = (scene: CityMapScene, points: Point[], color: string) => fillPoly(scene, points, color, color, 0.4);

function drawDomeRoof(scene: CityMapScene, [x0, y0, x1, y1]: Rect, z: number, color: string) {
  const middle = isoPoint(scene, (x0 + x1) / 2, (y0 + y1) / 2, z);
  // The shorter side sets the radius, so the dome stays round on an oblong house: 0.5 by 0.8 gives
  // 0.16 of `tileWidth`.
  const radius = Math.min(x1 - x0, y1 - y0) * tileWidth * 0.32;
  fillEllipse(scene, middle, radius, radius * 0.3, shadeColor(color, 0.85));
  fillEllipse(scene, middle, radius, radius * 0.9, color, upperHalf);
  const top = { x: middle.x, y: middle.y - radius * 0.9 };
  drawLine(scene, top, { x: top.x, y: top.y - 5 }, scene.byNight(townColors.finial), 1);
}

/** Four slopes; the ridge runs along the longer side. Thatch hangs over farther and shows its straw. */
function drawHipRoof(scene: CityMapScene, footprint: Rect, z: number, kind: 'hip' | 'thatch', color: string) {
  const thatched = kind === 'thatch';
  const [x0, y0, x1, y1] = insetRect(footprint, thatched ? -0.06 : -0.03);
  const [width, depth] = [x1 - x0, y1 - y0];
  const narrow = Math.min(width, depth);
  // Measured with the overhang, and capped so that wide houses get no towering roof. At `narrow`
  // 0.4 a hip rises 4 + 6.4 = 10.4 pixels, while thatch would reach 20 and stops at 17.
  const rise = thatched ? Math.min(17, 8 + 30 * narrow) : Math.min(12, 4 + 16 * narrow);
  const at = (x: number, y: number, height = 0) => isoPoint(scene, x, y, z + height);
  const face = (shade: number, ...points: Point[]) => slope(scene, points, shadeColor(color, shade));
  const straw = (shade: number, line: (share: number) => [eave: Point, ridge: Point]) => {
    if (!thatched) return;
    for (let k = 1; k <= 5; k++) drawLine(scene, ...line(k / 6), shadeColor(color, shade), 0.6);
  };
  const [back, left, right, front] = [at(x0, y0), at(x0, y1), at(x1, y0), at(x1, y1)];

  if (width >= depth) {
    // Taking 0.45 of the shorter side off each end always leaves a ridge: a square of side 1 keeps
    // 0.45 to 0.55.
    const [start, end] = [x0 + 0.45 * depth, x1 - 0.45 * depth];
    const ridge = (x: number) => at(x, (y0 + y1) / 2, rise);
    face(0.9, back, right, ridge(end), ridge(start));
    face(0.85, back, left, ridge(start));
    face(0.72, right, front, ridge(end));
    face(1, left, front, ridge(end), ridge(start));
    // Comes last, or the slope would cover it. Stalks stand at sixths of eave and ridge alike, so
    // they fan out from the shorter ridge.
    straw(0.7, (t) => [at(lerp(x0, x1, t), y1), ridge(lerp(start, end, t))]);
  } else {
    const [start, end] = [y0 + 0.45 * width, y1 - 0.45 * width];
    const ridge = (y: number) => at((x0 + x1) / 2, y, rise);
    face(0.85, back, left, ridge(end), ridge(start));
    face(0.9, back, right, ridge(start));
    face(0.72, right, front, ridge(end), ridge(start));
    face(1, left, front, ridge(end));
    straw(0.6, (t) => [at(x1, lerp(y0, y1, t)), ridge(lerp(start, end, t))]);
  }
}

/** Two slopes, the ridge along x. */
function drawGableRoof(
  scene: CityMapScene,
  footprint: Rect,
  z: number,
  kind: 'pitch' | 'steep' | 'pagoda',
  color: string,
) {
  const rise = { pitch: 9, steep: 17, pagoda: 7 }[kind];
  const [x0, y0, x1, y1] = insetRect(footprint, kind === 'pagoda' ? -0.07 : -0.02);
  const middle = (y0 + y1) / 2;
  // The ridge ends over the walls, not over the eaves, so the gable leans back slightly.
  const start = isoPoint(scene, footprint[0], middle, z + rise);
  const end = isoPoint(scene, footprint[2], middle, z + rise);
  const [back, left, right, front] = [
    isoPoint(scene, x0, y0, z),
    isoPoint(scene, x0, y1, z),
    isoPoint(scene, x1, y0, z),
    isoPoint(scene, x1, y1, z),
  ];
  slope(scene, [back, right, end, start], shadeColor(color, 0.9));
  // The gable at the `x1` end; the opposite one faces away from the viewer and is left out.
  slope(scene, [right, front, end], shadeColor(color, 0.75));
  slope(scene, [left, front, end, start], color);
  if (kind === 'pagoda') drawLine(scene, start, end, shadeColor(color, 0.6), 1);
}
