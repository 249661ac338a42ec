/*
 * Paints a row of shops along the foot of a wall, bay by bay. Each shop is layered from the wall
 * outward: glass, door, mullion and night glow first, then the awning and the sign over them, so
 * the order of calls matters. Heights count from `z0`, places run along the wall from `from` to
 * `to`, and the region's row supplies the words and decides on neon.
 */
import { colorChannels, shadeColor } from '../../../base/colors.ts';
import { lerp, roundHalfUp } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { pickBySeed } from '../kit/chance.ts';
import { fillFaceOnAxis, fillPolygons, strokeSegment } from '../kit/faces.ts';
import { glowSprite, planeText } from '../kit/marks.ts';
import { dimAtNight } from '../kit/palette.ts';
import { pointOnAxis } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { awningColor } from './flat-roof.ts';
import { regionRow } from './region-styles.ts';
import type { Wall } from './windows.ts';

export const shopLight = '255,214,150';
const shopDoor: Pair = [townColors.door[0], '#5a3a28'];
const signBoard: Pair = [townColors.canvas, '#2b3036'];
const signText: Pair = ['#2b2b2b', siteColors.signLetters[1]];
const neonBoard: Pair = ['#2a1a2e', '#1c1222'];
/**
 * How far the awning reaches out from the wall; its hanging strip has to stand at the same
 * distance.
 */
const depth = 1.1;

/**
 * `glowSprite` gets its colour as bare channels joined by commas, the form `shopLight` has.
 */
export const neonLight = ({ byNight }: SiteScene) => colorChannels(byNight(siteColors.neon)).join();

/** The glass of a shop: by night a lantern, darker where the goods stand. */
export function drawShopWindow(scene: SiteScene, { axis, a, from, to }: Wall, h0: number, h1: number) {
  fillFaceOnAxis(scene, axis, a, from, to, h0, h1, scene.byNight(siteColors.shopWindow));
  // Covers the lowest quarter of the pane just painted, so it must come second: from 0.45 to 2.4
  // it ends at about 0.94.
  fillFaceOnAxis(scene, axis, a, from, to, h0, lerp(h0, h1, 0.25), scene.byNight(siteColors.shopWindowFoot));
}

/** Cloth in five stripes, with a strip that hangs down in front. */
function drawAwning(scene: SiteScene, { axis, a, from, to }: Wall, z0: number, color: string) {
  const edge = (share: number, out: number, h: number) =>
    pointOnAxis(scene, axis, a + out, lerp(from, to, share), z0 + h);
  const stripes = [0, 1, 2, 3, 4].map((n) => [
    edge(n / 5, 0, 2.85),
    edge((n + 1) / 5, 0, 2.85),
    edge((n + 1) / 5, depth, 2.3),
    edge(n / 5, depth, 2.3),
  ]);
  // Stripes 0, 2 and 4 take the awning's colour, 1 and 3 the other, so both ends match.
  const isEven = (_: unknown, n: number) => n % 2 === 0;
  fillPolygons(scene, stripes.filter(isEven), color);
  fillPolygons(
    scene,
    stripes.filter((stripe, n) => !isEven(stripe, n)),
    scene.byNight(siteColors.awningStripe),
  );
  fillFaceOnAxis(scene, axis, a + depth, from, to, z0 + 2.1, z0 + 2.3, shadeColor(color, 0.8));
}

function drawSign(scene: SiteScene, { axis, a, from, to }: Wall, z0: number, seed: number) {
  const { byNight, siteNight, viewScale } = scene;
  const { signs, neon } = regionRow(scene);
  // The board starts at 2.88, just above the awning's upper edge at 2.85, so neither covers the
  // other.
  fillFaceOnAxis(scene, axis, a, from + 0.2, to - 0.2, z0 + 2.88, z0 + 3.18, byNight(neon ? neonBoard : signBoard));
  const word = translate(pickBySeed(signs, seed));
  const color = byNight(neon ? siteColors.neon : signText);
  // The word starts at opposite ends on the two axes, 0.35 in from the shop's edge; the 0.7 taken
  // off its room below leaves the same margin at the far end.
  const [i, j] = axis === 'y' ? [from + 0.35, a] : [a, to - 0.35];
  planeText(scene, axis, i, j, z0 + 3.15, word, 0.26, color, to - from - 0.7);
  if (!neon || !siteNight) return;
  const { x, y } = pointOnAxis(scene, axis, a, (from + to) / 2, z0 + 3.03);
  glowSprite(scene, x, y, 2 * viewScale, neonLight(scene), 0.6);
}

/** Shops on the ground storey of a wall, one a bay. A pub has a painted front and no awnings. */
export function drawShopfronts(scene: SiteScene, wall: Wall, z0: number, seed: number, isPub: boolean) {
  const { byNight, siteNight, viewScale } = scene;
  const { axis, a, from, to } = wall;
  // A wall 14 long gives 14 / 5.5 ≈ 2.5, so three bays of about 4.67. At least one bay remains on
  // a short wall, which also keeps the next division from failing.
  const bays = Math.max(1, roundHalfUp((to - from) / 5.5));
  const bay = (to - from) / bays;
  for (let k = 0; k < bays; k++) {
    const [s0, s1] = [from + k * bay + 0.25, from + (k + 1) * bay - 0.25];
    const shop = { axis, a, from: s0, to: s1 };
    // Differs from bay to bay, so that neighbouring shops can vary in awning and word.
    const key = 7 * seed + k;
    if (isPub) fillFaceOnAxis(scene, axis, a, s0, s1, z0 + 0.1, z0 + 2.9, dimAtNight(scene, townColors.darkBrick));

    const [w0, w1] = [s0 + 0.25, s1 - 0.25];
    drawShopWindow(scene, { axis, a, from: w0, to: w1 }, z0 + 0.45, z0 + 2.4);
    const door = lerp(s0, s1, 0.62);
    fillFaceOnAxis(scene, axis, a, door, door + 0.9, z0 + 0.05, z0 + 2.2, byNight(shopDoor));
    const onMullion = (h: number) => pointOnAxis(scene, axis, a, lerp(w0, w1, 1 / 3), z0 + h);
    strokeSegment(scene, onMullion(0.45), onMullion(2.4), byNight(shopDoor), Math.max(0.6, 0.05 * viewScale));
    if (siteNight) {
      const { x, y } = pointOnAxis(scene, axis, a, (s0 + s1) / 2, z0 + 1.4);
      glowSprite(scene, x, y, 2.6 * viewScale, shopLight, 0.45);
    }
    if (!isPub) drawAwning(scene, shop, z0, awningColor(scene, key));
    drawSign(scene, shop, z0, key + 3);
  }
}
