/*
 * Paints the advertising board on two posts, beyond the front of the house at `Ly + 12`. In the
 * shadow pass it adds only the board's shadow. Otherwise it builds up layers that must keep their
 * order: posts and back, coloured panel, pictograms of houses, lettering and, at night, two glows
 * on top.
 */
import { shadeColor } from '../../../base/colors.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Pair } from '../../common/theme.ts';
import { plainBox } from '../kit/boxes.ts';
import { fillFaceY } from '../kit/faces.ts';
import { glowSprite, planeText } from '../kit/marks.ts';
import type { BuildingModel } from '../kit/model.ts';
import { faceYCorners, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { glowColors, siteColors } from '../kit/site-colors.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';

/**
 * `height` counts from `foot`, so the board ends at 5.1. The panel from 1.82 to 4.98 leaves a
 * frame of 0.12 on all sides.
 */
const [left, right, foot, height] = [-7.8, -1.2, 1.7, 3.4];
const post = '#5d656b';
const back: Pair = [siteColors.counterweight[0], '#2b3036'];
const meadow = '#5fa35a';

/** The houses on the board: from, to, height. */
const pictograms = [
  [-7.2, -5.9, 2.1],
  [-5.75, -4.75, 1.6],
] as const;

/** The board at the front left corner with the name of the complex, in the colours of its own facade. */
export function drawSalesBanner(scene: SiteScene, { Ly, st }: BuildingModel) {
  const edge = Ly + 12;
  if (scene.shadowPass) return shadowRect(scene, left, edge + 0.8, right, edge + 0.9, foot, height);
  const { byNight, siteNight, sitePalette, viewScale: s, getSiteState } = scene;

  for (const i of [-7, -2]) {
    texturedBox(scene, i, edge + 0.7, i + 0.24, edge + 0.94, 0, foot, post, { ao: false, snow: false });
  }
  plainBox(scene, left, edge + 0.75, right, edge + 0.9, foot, height, byNight(back));

  // A little before the board's front at `edge + 0.9`, so that the picture lies on it and not in
  // it.
  const j = edge + 0.91;
  fillFaceY(scene, j, left + 0.12, right - 0.12, 1.82, 4.98, byNight(siteColors.boardPanel));
  fillFaceY(scene, j, left + 0.12, right - 0.12, 1.82, 2.4, sitePalette.accent);
  fillFaceY(scene, j, -7.4, -1.6, 2.4, 2.65, meadow);
  const wall = shadeColor(byNight(st.face), siteNight ? 0.7 : 1);
  for (const [from, to, tall] of pictograms) {
    // Houses stand on the upper edge of the meadow, 2.65; the taller one reaches 4.75.
    const roof = 2.65 + tall;
    fillFaceY(scene, j, from, to, 2.65, roof, wall);
    const windows = faceYCorners(scene, j, from + 0.08, to - 0.08, 2.7, roof - 0.05);
    texturedFace(scene, windows, siteNight ? 'wGN' : 'wGD', 'y', 0.9, [from, j, 2.7]);
  }

  const write = (text: string, i: number, h: number, size: number, color: string) =>
    planeText(scene, 'y', i, j, h, text, size, color, 3);
  const letters = byNight(siteColors.boardLetters);
  // With `||`, an empty name gives way to the general word too. The text begins 0.2 to the right
  // of the second house.
  write(getSiteState().dev?.jk || translate('ЖК'), -4.55, 4.75, 0.5, letters);
  write(translate('Зелёный двор, светлые окна'), -4.55, 4.05, 0.24, letters);
  write(translate('ОФИС ПРОДАЖ НА ПЛОЩАДКЕ'), -4.55, 3.6, 0.24, letters);
  write(translate('СТАРТ ПРОДАЖ'), -7.5, 2.3, 0.34, byNight(siteColors.bandLetters));

  if (!siteNight) return;
  for (const i of [-6.3, -2.7]) {
    const { x, y } = sitePoint(scene, i, edge + 1.7, 1.6);
    // Canvas y grows downward, so the subtraction lifts the glow up the board.
    glowSprite(scene, x, y - 1.4 * s, 3 * s, glowColors.bulb, 0.35);
  }
}
