import { shadeColor } from '../../../../base/colors.ts';
import type { Point } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { growBounds } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { drawLine, fillEllipse, fillPoly, upperHalf } from '../shapes.ts';

// All stand on a point of the map; sizes are pixels. Domes and cones dim their colour by night themselves.

/** Round things catch more of the moon than walls do. */
export const roundShade = (scene: CityMapScene, color: string) => (scene.dark ? shadeColor(color, 0.7) : color);

/** Flat, in two tones. Its colour is shown as it is. */
export function drawSpire(scene: CityMapScene, foot: Point, height: number, halfWidth: number, color: string) {
  const { x, y } = foot;
  const tip = { x, y: y - height };
  const [left, right] = [x - halfWidth, x + halfWidth].map((edge) => ({ x: edge, y })) as [Point, Point];
  const front = { x, y: y + 0.5 * halfWidth };
  fillPoly(scene, [left, tip, right, front], color);
  fillPoly(scene, [front, tip, right], shadeColor(color, 0.75));
}

export function drawConeCap(scene: CityMapScene, foot: Point, radius: number, height: number, color: string) {
  const { ctx } = scene;
  const { x, y } = foot;
  const shown = roundShade(scene, color);
  growBounds(scene, x - radius, y - height, x + radius, y + 0.45 * radius);
  /** From the right end of the rim round to an angle, and up to the tip. */
  const side = (angle: number, fill: string) => {
    ctx.fillStyle = fill;
    ctx.beginPath();
    ctx.moveTo(x, y - height);
    ctx.ellipse(x, y, radius, 0.45 * radius, 0, 0, angle);
    ctx.closePath();
    ctx.fill();
  };
  side(Math.PI, shown);
  side(Math.acos(0.2), shadeColor(shown, 0.75));
}

/** Left half of an outline as a curve to the tip; offsets from the foot, to the left and up. The right one mirrors it. */
interface Bulb {
  foot: number;
  bend: readonly [x0: number, y0: number, x1: number, y1: number];
  height: number;
}

function fillBulb({ ctx }: CityMapScene, { x, y }: Point, { foot, bend, height }: Bulb, color: string) {
  const [x0, y0, x1, y1] = bend;
  ctx.fillStyle = color;
  ctx.beginPath();
  ctx.moveTo(x - foot, y);
  ctx.bezierCurveTo(x - x0, y - y0, x - x1, y - y1, x, y - height);
  ctx.bezierCurveTo(x + x1, y - y1, x + x0, y - y0, x + foot, y);
  ctx.closePath();
  ctx.fill();
}

/** The light on a dome, up left. It lies inside the outline. */
function drawGlint({ ctx }: CityMapScene, x: number, y: number, rx: number, ry: number) {
  ctx.fillStyle = 'rgba(255,255,255,0.25)';
  ctx.beginPath();
  ctx.ellipse(x, y, rx, ry, 0.3, 0, 2 * Math.PI);
  ctx.fill();
}

type Dome = (scene: CityMapScene, foot: Point, radius: number, color: string) => void;

/** Half a ball with a mast. */
export const drawDome: Dome = (scene, foot, radius, color) => {
  const shown = roundShade(scene, color);
  fillEllipse(scene, foot, radius, 0.3 * radius, shadeColor(shown, 0.82));
  fillEllipse(scene, foot, radius, 0.95 * radius, shown, upperHalf);
  const top = { x: foot.x, y: foot.y - 0.95 * radius };
  drawLine(scene, top, { x: top.x, y: top.y - 5 }, scene.byNight(townColors.finial), 1);
};

/** With a cross. */
export const drawOnionDome: Dome = (scene, foot, size, color) => {
  const { x, y } = foot;
  const tip = { x, y: y - 2.2 * size };
  growBounds(scene, x - 0.82 * size, tip.y, x + 0.82 * size, y);
  const outline: Bulb = {
    foot: 0.55 * size,
    bend: [1.3 * size, 0.9 * size, 0.2 * size, 1.6 * size],
    height: 2.2 * size,
  };
  fillBulb(scene, foot, outline, roundShade(scene, color));
  drawGlint(scene, x - 0.35 * size, y - 0.9 * size, 0.15 * size, 0.4 * size);
  const gold = scene.byNight(townColors.finial);
  drawLine(scene, tip, { x, y: tip.y - 4 }, gold, 0.8);
  drawLine(scene, { x: x - 1.5, y: tip.y - 2.6 }, { x: x + 1.5, y: tip.y - 2.6 }, gold, 0.8);
};

/** With ribs and a gilded tip. */
export const drawRibbedDome: Dome = (scene, foot, radius, color) => {
  const { ctx } = scene;
  const { x, y } = foot;
  const height = 1.25 * radius;
  const top = { x, y: y - height };
  const shown = roundShade(scene, color);
  fillEllipse(scene, foot, radius, 0.3 * radius, shown);
  growBounds(scene, x - 1.01 * radius, top.y, x + 1.01 * radius, y);
  const outline: Bulb = { foot: radius, bend: [1.05 * radius, 0.75 * height, 0.35 * radius, height], height };
  fillBulb(scene, foot, outline, shown);

  ctx.strokeStyle = shadeColor(shown, 0.72);
  ctx.lineWidth = 0.8;
  ctx.beginPath();
  for (let k = -3; k <= 3; k++) {
    const share = k / 4;
    ctx.moveTo(x + share * radius, y + 0.3 * radius * Math.sqrt(1 - share * share));
    ctx.quadraticCurveTo(x + 1.05 * share * radius, y - 0.75 * height, top.x, top.y);
  }
  ctx.stroke();
  drawGlint(scene, x - 0.4 * radius, y - 0.55 * height, 0.14 * radius, 0.35 * radius);
  drawLine(scene, top, { x, y: top.y - 6 }, '#d4a017', 1.2);
};
