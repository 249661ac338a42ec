/*
 * Paints an office block made of stacked cabins with an outside stair. The block is laid out row
 * by row from the back and from the ground up, because there is no depth test and nearer cabins
 * must cover those behind. Each cabin is a textured box with frame, windows, door and cooler
 * painted over it; a shadow pass takes the box alone. Whether a pane is lit is worked out from its
 * position, so no state is stored.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import {
  fillFaceX,
  fillFaceY,
  fillPolygon,
  fillPolygons,
  fillTop,
  strokePolyline,
  strokeSegment,
} from '../kit/faces.ts';
import { glowSprite } from '../kit/marks.ts';
import { faceXCorners, faceYCorners, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { glowColors, siteColors } from '../kit/site-colors.ts';
import { texturedBox } from '../kit/textured.ts';

/**
 * Levels are stacked 2.6 apart, which leaves a gap of 0.1 above each roof.
 */
const cabinHeight = 2.5;
const windowFrame = '#e9edf0';
const litPane = '#f3d48a';
const darkPane: Pair = [townColors.windowBand[0], '#2b3c4e'];
const reflection: Pair = ['rgba(255,255,255,0.4)', 'rgba(150,180,216,0.2)'];

interface Cabin {
  scene: SiteScene;
  i0: number;
  j0: number;
  i1: number;
  /** Its front. */
  j1: number;
  z: number;
  color: string;
}

/** Posts and rails, which carry the cabin above. */
function drawFrame({ scene, i0, j0, i1, j1, z, color }: Cabin) {
  const top = z + cabinHeight;
  const front = (from: number, to: number, low: number, high: number) => faceYCorners(scene, j1, from, to, low, high);
  const side = (from: number, to: number, low: number, high: number) => faceXCorners(scene, i1, from, to, low, high);
  const frontParts = [
    front(i0, i0 + 0.14, z, top),
    front(i1 - 0.14, i1, z, top),
    front(i0, i1, z, z + 0.14),
    front(i0, i1, top - 0.14, top),
  ];
  const sideParts = [side(j0, j1, z, z + 0.14), side(j0, j0 + 0.14, z, top), side(j1 - 0.14, j1, z, top)];
  fillPolygons(scene, frontParts, shadeColor(color, 0.55));
  // The side is darker than the front by a further factor of 0.85.
  fillPolygons(scene, sideParts, shadeColor(color, 0.55 * 0.85));
}

function drawFrontWindow({ scene, j1, z }: Cabin, from: number) {
  const { viewScale: s, byNight, siteNight } = scene;
  const at = (along: number, h: number) => sitePoint(scene, from + along, j1, z + h);
  // The clock plays no part here, so a lit window does not flicker from frame to frame.
  const isLit = siteNight && latticeNoise(7 * from, 3 * z) < 0.75;
  fillFaceY(scene, j1, from - 0.08, from + 1.28, z + 0.92, z + 2.08, windowFrame);
  fillFaceY(scene, j1, from, from + 1.2, z + 1, z + 2, isLit ? litPane : byNight(darkPane));
  // A lit pane gets a glow instead of this slanted sheen.
  if (!isLit) fillPolygon(scene, [at(0.15, 2), at(0.5, 2), at(0.3, 1), at(0.05, 1)], byNight(reflection));
  strokeSegment(scene, at(0.6, 1), at(0.6, 2), byNight(siteColors.cabinMullion), Math.max(0.6, 0.05 * s));
  if (isLit) {
    const { x, y } = at(0.6, 1.5);
    glowSprite(scene, x, y, 2.2 * s, glowColors.honey, 0.5);
  }
}

function drawDoor({ scene, i1, j1, z, color }: Cabin) {
  const { siteCtx: ctx, byNight } = scene;
  fillFaceY(scene, j1, i1 - 1.6, i1 - 0.7, z + 0.05, z + 2.1, shadeColor(color, 0.7));
  fillFaceY(scene, j1, i1 - 1.45, i1 - 0.85, z + 1.3, z + 1.9, byNight(darkPane));
  const handle = sitePoint(scene, i1 - 0.82, j1 + 0.03, z + 1.05);
  ctx.fillStyle = byNight(siteColors.lightSteel);
  // A fixed size in canvas units keeps the handle visible at small scales.
  ctx.fillRect(handle.x - 1, handle.y - 1, 2, 2);
}

/** One cabin of the site office, from height `z` on. By night most of its windows are lit. */
export function drawSiteCabin(
  scene: SiteScene,
  i0: number,
  j0: number,
  i1: number,
  j1: number,
  z: number,
  color: string,
  { door = false } = {},
) {
  const standsOnGround = z < 0.1;
  texturedBox(scene, i0, j0, i1, j1, z, cabinHeight, color, { tx: 'ribs', m: 1.6, ta: 0.6, sh: standsOnGround });
  // The box above has to come before this exit, as it is all that a cabin adds to the shadow pass.
  if (scene.shadowPass) return;
  const cabin: Cabin = { scene, i0, j0, i1, j1, z, color };
  drawFrame(cabin);
  drawFrontWindow(cabin, i0 + 0.8);
  // The door and the right window overlap: one covers 1.6 to 0.7 from the right end, the other 2.1
  // to 0.9. A cabin can therefore have just one of them.
  if (door) drawDoor(cabin);
  else drawFrontWindow(cabin, i1 - 2.1);

  // For a cabin 6 wide the cooler spans 2.52 to 3.27, between the left window's end at 2 and the
  // right one's start at 3.9.
  const unit = i0 + 0.42 * (i1 - i0);
  const cooler = scene.byNight(siteColors.paint);
  texturedBox(scene, unit, j1, unit + 0.75, j1 + 0.3, z + 1.55, 0.5, cooler, { ao: false, sh: false });

  const isLit = scene.siteNight && latticeNoise(i1, z) < 0.6;
  fillFaceX(scene, i1, j0 + 0.55, j1 - 0.55, z + 1.05, z + 1.9, isLit ? litPane : scene.byNight(darkPane));
}

const stair: Pair = ['#9aa3aa', siteColors.pole[1]];

/** The outside stair to the upper cabins; `i` is the wall along which it rises. */
function drawCabinStair(scene: SiteScene, i: number) {
  if (scene.shadowPass) return;
  const { viewScale: s, byNight } = scene;
  const [inner, outer] = [i + 0.05, i + 0.95];
  const steel = byNight(stair);
  const rail = byNight(siteColors.handRail);
  const at = (j: number, h: number) => sitePoint(scene, outer, j, h);

  // The landing lies at 2.6, the height at which the upper cabins start.
  fillTop(scene, inner, -3.4, outer, -2.15, 2.6, shadeColor(steel, 1.1));
  fillFaceX(scene, outer, -3.4, -2.15, 2.5, 2.6, shadeColor(steel, 0.7));
  // The highest tread is also the farthest back, so it goes first and nearer treads cover it. Step
  // 7 begins at j = -2.16 and height 2.56, just where the landing ends; step 0 ends at j = 1.2 and
  // height 0.32.
  for (let step = 7; step >= 0; step--) {
    const [back, front, h] = [0.78 - 0.42 * step, 1.2 - 0.42 * step, 0.32 * (step + 1)];
    fillTop(scene, inner, back, outer, front, h, steel);
    fillFaceY(scene, front, inner, outer, h - 0.08, h, shadeColor(steel, 0.7));
  }
  strokeSegment(scene, at(1.4, 0), at(-2.2, 2.6), shadeColor(steel, 0.8), Math.max(1, 0.08 * s));
  // The rail runs 1 above the stair's side beam and then level along the landing.
  strokePolyline(scene, [at(1.4, 1), at(-2.2, 3.6), at(-3.4, 3.6)], rail, Math.max(1, 0.07 * s));
}

/** The site office: two rows of two storeys, one row before them, and the stair. `right` is where it ends. */
export function drawSiteOffice(scene: SiteScene, right: number) {
  const { byNight } = scene;
  for (const row of [0, 1, 2]) {
    // The backs are at -6, -3.4 and -0.8; with a depth of 2.3 that leaves 0.3 between rows. Each
    // row is 0.1 shorter on the left, while all share the right end that the stair needs.
    const [back, left] = [2.6 * row - 6, right - 6 + 0.1 * row];
    for (const level of row < 2 ? [0, 1] : [0]) {
      const color = byNight((row + level) % 2 === 1 ? siteColors.cabinBlue : siteColors.cabinGrey);
      // In the first two rows only the upper cabins get doors; the lower ones have a second window
      // instead.
      drawSiteCabin(scene, left, back, right, back + 2.3, 2.6 * level, color, { door: row === 2 || level === 1 });
    }
  }
  drawCabinStair(scene, right);
}
