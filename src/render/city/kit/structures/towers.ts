/*
 * Paints round towers, tapering square shafts and stars on the scene's canvas. The tower and the
 * star work in pixels around a given point, while the obelisk takes ground units and projects its
 * own corners. Tower and obelisk pass their colour through roundShade and derive the other tones
 * from the result; the star uses its colour as it comes.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { lerp } from '../../../../base/numbers.ts';
import type { Point } from '../../../common/canvas.ts';
import { growBounds, isoPoint } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { fillEllipse, fillPoly, lowerHalf, strokeEllipse } from '../shapes.ts';
import { roundShade } from './domes.ts';

interface RoundTower {
  /** Pixels, like the radii. */
  height: number;
  bottom: number;
  top: number;
  color: string;
  /** Shares of the height. */
  rings?: readonly number[];
  ringColor?: string;
}

/** How flat a circle on the ground looks. */
const flat = 0.45;

/** Dims its colours by night itself, as the obelisk does. */
export function drawRoundTower(scene: CityMapScene, foot: Point, tower: RoundTower) {
  const { ctx } = scene;
  const { x, y } = foot;
  const { height, bottom, top, color, rings = [], ringColor = color } = tower;
  const shown = roundShade(scene, color);
  const head = { x, y: y - height };
  // The body is drawn on the context directly, so its extent is reported here, by the wider radius
  // in case the tower widens upwards.
  growBounds(scene, x - Math.max(bottom, top), head.y, x + Math.max(bottom, top), y + flat * bottom);

  ctx.fillStyle = shown;
  ctx.beginPath();
  ctx.moveTo(x - top, head.y);
  ctx.lineTo(x + top, head.y);
  ctx.ellipse(x, y, bottom, flat * bottom, 0, ...lowerHalf);
  ctx.closePath();
  ctx.fill();

  ctx.fillStyle = shadeColor(shown, 0.78);
  ctx.beginPath();
  ctx.moveTo(x + 0.25 * top, head.y);
  ctx.lineTo(x + top, head.y);
  // The arc ends at 75.6 degrees, whose cosine is about 0.25, so the shaded strip starts a quarter
  // of the radius right of the middle at the foot too.
  ctx.ellipse(x, y, bottom, flat * bottom, 0, 0, 0.42 * Math.PI);
  ctx.closePath();
  ctx.fill();

  for (const share of rings) {
    // With bottom 10, top 6 and share 0.5 the ring has radius 8.
    const radius = lerp(bottom, top, share);
    const middle = { x, y: y - height * share };
    strokeEllipse(scene, middle, radius, flat * radius, roundShade(scene, ringColor), 2.2, lowerHalf);
  }
  fillEllipse(scene, head, top, flat * top, shadeColor(shown, 1.08));
}

interface Obelisk {
  /** Pixels. */
  height: number;
  /** Half sizes on the ground, in its units. */
  bottom: number;
  /**
   * 0 brings the upper corners together in a point.
   */
  top: number;
  color: string;
}

/** A square shaft that may taper to a point; it has no top. */
export function drawObelisk(scene: CityMapScene, x: number, y: number, z: number, shaft: Obelisk) {
  const { height, bottom, top, color } = shaft;
  const shown = roundShade(scene, color);
  const low = (a: number, b: number) => isoPoint(scene, x + a * bottom, y + b * bottom, z);
  const high = (a: number, b: number) => isoPoint(scene, x + a * top, y + b * top, z + height);
  // Only the two sides facing the viewer are painted; they meet at corner (1, 1).
  fillPoly(scene, [low(-1, 1), low(1, 1), high(1, 1), high(-1, 1)], shadeColor(shown, 0.9));
  fillPoly(scene, [low(1, -1), low(1, 1), high(1, 1), high(1, -1)], shadeColor(shown, 0.72));
}

/** Five points, one of them up. */
export function drawStar(scene: CityMapScene, centre: Point, radius: number, color: string) {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = ((36 * i - 90) * Math.PI) / 180;
    // Even corners are the tips, the first straight up at −90 degrees; odd ones lie between them
    // at 0.45 of the radius.
    const reach = i % 2 === 0 ? radius : 0.45 * radius;
    return { x: centre.x + reach * Math.cos(angle), y: centre.y + reach * Math.sin(angle) };
  });
  fillPoly(scene, points, color);
}
