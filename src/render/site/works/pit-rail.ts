/*
 * Posts go down first, then two horizontal bars over them, each bar built from unit-long stripes
 * in two colours. Every point comes from one helper that takes a share of the way and a height.
 */
import { lerp, roundHalfUp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { strokeLines } from '../kit/faces.ts';
import { type Place, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';

const post: Pair = ['#4a5058', '#8a8f94'];
const white = '#f4f2ea';

/** A guard rail along the ground, striped unit by unit from its first place on. */
export function drawPitRail(scene: SiteScene, from: Place, to: Place) {
  const { viewScale: s, byNight } = scene;
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  const at = (share: number, h: number) =>
    sitePoint(scene, lerp(from[0], to[0], share), lerp(from[1], to[1], share), h);

  // Posts stand about two units apart: length 7 gives 4 spans and 5 posts. At least one span keeps
  // the division by `spans` valid.
  const spans = Math.max(1, roundHalfUp(length / 2));
  const posts = Array.from({ length: spans + 1 }, (_, n) => [at(n / spans, 0), at(n / spans, 1.1)]);
  strokeLines(scene, posts, byNight(post), Math.max(0.8, 0.07 * s));

  const signal = byNight(siteColors.signalRed);
  for (const { h, second, width } of [
    { h: 1.1, second: white, width: 0.1 },
    { h: 0.55, second: byNight(siteColors.paint), width: 0.06 },
  ]) {
    const stripes: [Point[][], Point[][]] = [[], []];
    // A length of 4.5 ends with a half stripe, and length 0 draws none, so nothing divides by
    // zero.
    for (let x = 0; x < length; x++) {
      stripes[(x % 2) as 0 | 1].push([at(x / length, h), at(Math.min(1, (x + 1) / length), h)]);
    }
    strokeLines(scene, stripes[0], signal, Math.max(0.8, width * s));
    strokeLines(scene, stripes[1], second, Math.max(0.8, width * s));
  }
}
