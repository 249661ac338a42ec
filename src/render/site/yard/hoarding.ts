/*
 * Draws one straight stretch of site fence and the printed boards on it. A single routine serves
 * both directions: small local helpers take a stretch along the wall and a range of heights, and
 * turn them into faces on the right axis. The fence goes down first, then the posts, the boards
 * and last the snow on top. Titles depend on the kind of plot held in the site state and take
 * turns along the wall.
 */
import { shadeColor } from '../../../base/colors.ts';
import { cycle } from '../../../base/lookup.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Location } from '../../../sim/records/plan.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { fillFaceOnAxis, fillPolygon, fillPolygons } from '../kit/faces.ts';
import { planeText } from '../kit/marks.ts';
import { snowCapColour } from '../kit/palette.ts';
import { type Axis, faceXCorners, faceYCorners, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedFace } from '../kit/textured.ts';

const fenceHeight = 2;
/**
 * The spacing in `drawSiteFence` counts on this: its 7.5 is one board and a margin of 0.5.
 */
const boardLength = 7;
const cloth: Pair = ['#f4f2ea', '#b9b6ad'];
const ink: Pair = ['#1f2a38', '#252a31'];

/** What the plot itself has to offer. */
const placeTitles: Readonly<Record<Location, () => string>> = {
  // Functions, not finished strings, so the translation is looked up when a board is drawn and not
  // when the module loads.
  metro: () => translate('КВАРТИРЫ У МЕТРО'),
  park: () => translate('КВАРТИРЫ У ПАРКА'),
  ordinary: () => translate('КВАРТИРЫ В ГОРОДЕ'),
  industry: () => translate('ДОСТУПНЫЕ КВАРТИРЫ'),
};

const titles = (location: Location) => [
  translate('СТРОИМ ДОМ'),
  placeTitles[location](),
  translate('ВАШ НОВЫЙ ДВОР'),
  translate('ПРОЕКТНАЯ ДЕКЛАРАЦИЯ'),
];

/** The fence of the site with its printed boards: along i on axis `y`, along j on axis `x`; `at` is the other place. */
export function drawSiteFence(scene: SiteScene, axis: Axis, from: number, to: number, at: number) {
  const isAlongI = axis === 'y';
  if (scene.shadowPass) {
    // The wall is a plane without thickness, so it is given 0.05 to cast a shadow.
    const [i0, j0, i1, j1] = isAlongI ? [from, at, to, at + 0.05] : [at, from, at + 0.05, to];
    return shadowRect(scene, i0, j0, i1, j1, 0, fenceHeight);
  }
  const color = scene.byNight(townColors.hoarding);
  // `b0` to `b1` runs along the wall, `h0` to `h1` upwards.
  const corners = (b0: number, b1: number, h0: number, h1: number) =>
    (isAlongI ? faceYCorners : faceXCorners)(scene, at, b0, b1, h0, h1);

  const panel = corners(from, to, 0, fenceHeight);
  // The two directions get different tones, so that walls meeting at a corner stand apart.
  fillPolygon(scene, panel, shadeColor(color, isAlongI ? 0.95 : 0.8));
  texturedFace(scene, panel, 'ribs', axis, 1.2, isAlongI ? [from, at, 0] : [at, from, 0], 0.9);
  fillPolygon(scene, corners(from, to, 0, 0.2), shadeColor(color, 0.55));
  fillPolygon(scene, corners(from, to, 1.92, fenceHeight), shadeColor(color, 1.3));
  // A post every 2.5 units from the start, the first included. A stretch of 20 has nine, the last
  // at its very end; a stretch of 21 also has nine, and the last stands 1 short.
  const posts = Array.from({ length: Math.floor((to - from) / 2.5) + 1 }, (_, n) => from + 2.5 * n);
  const uprights = posts.map((place) => corners(place, place + 0.12, 0, 2.06));
  fillPolygons(scene, uprights, shadeColor(color, 0.5));

  // With no development, plot or location in the state, the title for an ordinary place is used.
  const texts = titles(scene.getSiteState().dev?.plot?.loc ?? 'ordinary');
  // Boards start 4 units in and repeat every 15, as long as one fits with 0.5 to spare. A stretch
  // from 0 to 30 gets two, at 4 and 19; one of 11.5 gets none.
  for (let n = 0; from + 4 + 15 * n + 7.5 < to; n++) {
    // A wall along j starts one title later, so the first boards of the two walls differ.
    drawBoard(scene, axis, from + 4 + 15 * n, at, cycle(texts, isAlongI ? n : n + 1));
  }
  // The cap reaches 2.12 and goes on last, covering the tips of the posts at 2.06.
  if (scene.sitePalette.snow) {
    fillPolygon(scene, corners(from, to, fenceHeight, fenceHeight + 0.12), snowCapColour(scene));
  }
}

/** The builder's mark at the left end, a title and a line of text. */
function drawBoard(scene: SiteScene, axis: Axis, from: number, at: number, title: string) {
  const { byNight, sitePalette } = scene;
  const isAlongI = axis === 'y';
  // Seen from the site, a wall along i runs to the right, one along j to the left.
  const place = (right: number) => (isAlongI ? from + right : from + boardLength - right);
  // On a wall along j, the reader's left has the larger coordinate. With `from` at 10, the stretch
  // 0 to 1.4 becomes 17 and 15.6, so the two are sorted, as numbers, before the face is filled.
  const face = (left: number, right: number, h0: number, h1: number, color: string) => {
    const [b0, b1] = [place(left), place(right)].sort((a, b) => a - b) as [number, number];
    fillFaceOnAxis(scene, axis, at, b0, b1, h0, h1, color);
  };
  const point = (right: number, h: number) =>
    isAlongI ? sitePoint(scene, place(right), at, h) : sitePoint(scene, at, place(right), h);

  // The cloth covers the whole board, so it must come before the coloured band and the ground of
  // the mark.
  face(0, boardLength, 0.35, 1.85, byNight(cloth));
  face(0, boardLength, 0.35, 0.62, sitePalette.accent);
  face(0, 1.4, 0.62, 1.85, byNight(siteColors.logoGround));
  const house = [point(0.25, 0.9), point(1.15, 0.9), point(1.15, 1.3), point(0.7, 1.62), point(0.25, 1.3)];
  fillPolygon(scene, house, sitePalette.accent);

  // The text starts at 1.6 from the reader's left, 0.2 clear of the mark, on either axis.
  const [i, j] = isAlongI ? [place(1.6), at] : [at, place(1.6)];
  const letters = byNight(ink);
  planeText(scene, axis, i, j, 1.62, title, 0.5, letters, 5.1);
  const offer = translate('офис продаж на площадке · квартиры от застройщика');
  planeText(scene, axis, i, j, 1, offer, 0.26, shadeColor(letters, 1.8), 5.1);
}
