import { shadeColor } from '../../../base/colors.ts';
import { mod, smoothstep } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { fillPolygons } from '../kit/faces.ts';
import { glowSprite } from '../kit/marks.ts';
import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { castShadows } from '../kit/shadows.ts';
import { glowColors, siteColors } from '../kit/site-colors.ts';
import { vehicleFrame } from '../machines/vehicle-frame.ts';
import { busStopSpan } from './bus-stop.ts';

const paint: Pair = ['#f0b83a', '#b8862a'];
const glass: Pair = [siteColors.vehicleGlass[0], '#2b3c4e'];
/** Half its length and half its width. */
const [long, wide] = [5, 1.15];

export const busGround = (i: number, j: number): Rect => [i - wide, j - long, i + wide, j + long];

/** In the side street, on its way toward the main street. */
export function drawCityBus(scene: SiteScene, i: number, j: number) {
  const frame = vehicleFrame(scene, 'y', i, j);
  castShadows(scene, () => frame.sh(-long, -wide, long, wide, 3));
  if (scene.shadowPass) return;
  const { box, fu, fv, wheel, Q } = frame;
  const { byNight, siteNight, viewScale } = scene;
  const [color, pane] = [byNight(paint), byNight(glass)];
  const trim = shadeColor(color, 0.7);
  box(-long, -wide, long, wide, 0.35, 2.7, color);

  const side = wide + 0.01;
  fv(side, -4.6, 3.8, 1.5, 2.6, pane);
  const pillars = [];
  for (let a = -3.6; a < 3.8; a += 1.4) {
    pillars.push([Q(a, side, 1.5), Q(a + 0.08, side, 1.5), Q(a + 0.08, side, 2.6), Q(a, side, 2.6)]);
  }
  fillPolygons(scene, pillars, trim);
  fv(side, -4.6, 4.6, 0.75, 0.95, trim);
  fv(side, 2.6, 3.4, 0.4, 2.6, shadeColor(pane, 0.8));
  fu(long + 0.01, -1, 1, 1.3, 2.8, pane);
  for (const a of [-3.4, 3.4]) wheel(a, side, 0.5, 0.5);
  if (!siteNight) return;
  const { x, y } = Q(long + 0.05, 0, 0.8);
  glowSprite(scene, x, y, 1.6 * viewScale, glowColors.headlight, 0.8);
}

export const busRoundMs = 34_000;
/** From the haze behind the site to its stop, and on into the haze before it. */
const [wayThere, way] = [70, 100];

/** How far past its stop it is: it rolls in, waits, and pulls away. */
export function busWay(clock: number, reducedMotion: boolean): number {
  const q = reducedMotion ? 0.5 : mod(clock, busRoundMs) / busRoundMs;
  if (q < 0.3) return -wayThere * (1 - smoothstep(q / 0.3));
  return q < 0.5 ? 0 : way * smoothstep((q - 0.5) / 0.5);
}

/** Its line in the side street, and its middle along it. */
export const busLane = (totalX: number) => totalX + 17.6;
export const busPlace = (model: BuildingModel, clock: number, reducedMotion = false) =>
  busStopSpan(model)[0] + 1 + busWay(clock, reducedMotion);
