import { translate } from '../../../i18n/translate.ts';
import type { Pair } from '../../common/theme.ts';
import { fillFaceX, fillFaceY } from '../kit/faces.ts';
import { planeText } from '../kit/marks.ts';
import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import type { StreetCorner } from '../kit/street-corner.ts';
import { texturedBox } from '../kit/textured.ts';
import { drawSeat, stopSign } from './furniture.ts';
import { pavementHeight } from './junction.ts';

/** Along the side street, from one end of the stop to the other. */
export function busStopSpan({ Ly }: Pick<BuildingModel, 'Ly'>): [from: number, to: number] {
  return [0.75 * Ly, 0.75 * Ly + 2.5];
}

const platform: Pair = [siteColors.kerb[0], '#4a5056'];
const glass: Pair = ['rgba(150,190,220,0.4)', 'rgba(120,160,190,0.25)'];
const roof: Pair = [siteColors.shelterRoof[0], '#3a4a5c'];

/** The stop on the far pavement of the side street: open toward the bus, its glass toward the viewer. */
export function drawBusStop(scene: SiteScene, { kerb }: StreetCorner, j: number) {
  const { byNight } = scene;
  const plain = { ao: false } as const;
  texturedBox(scene, kerb + 5.3, j, kerb + 6.4, j + 2.4, pavementHeight, 0.08, byNight(platform), plain);
  drawSeat(scene, kerb + 5.5, j + 0.4, kerb + 6.1, j + 2, pavementHeight);
  fillFaceY(scene, j + 2.45, kerb + 5.4, kerb + 6.3, 0.3, 1.9, byNight(stopSign));
  planeText(scene, 'y', kerb + 5.45, j + 2.46, 1.75, translate('АВТОБУС 12'), 0.3, '#2b2b2b', 0.85);
  fillFaceX(scene, kerb + 6.35, j + 0.1, j + 2.3, 0.2, 2.2, byNight(glass));
  texturedBox(scene, kerb + 5.2, j - 0.1, kerb + 6.5, j + 2.5, 2.25, 0.12, byNight(roof), plain);
}
