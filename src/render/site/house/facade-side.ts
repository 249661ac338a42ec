/*
 * Paints one side of one storey in whatever state the building work has reached, from rising
 * masonry to a finished facade with lit windows. `drawFacadeSide` reads the progress from the
 * storey and lays the layers in order: wall, band, glass or windows, and ornaments last. Each
 * layer covers part of the one before, so the order cannot be changed freely. Windows that lead to
 * balconies come from `balconySpans`, and their light from `isLit`.
 */
import { shadeColor } from '../../../base/colors.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { entranceSpan, windowSpans } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { balconySpans } from './balconies.ts';
import { drawOrnaments } from './facade-ornaments.ts';
import { clearHeight } from './measures.ts';
import { facadeColor, type Storey } from './progress.ts';
import { isLit } from './storey-light.ts';
import { type Panel, type Wall, type WallSide, wallOf, windowFrame } from './wall.ts';

const darkHole: Pair = ['#3b4248', '#151a1e'];
const frenchRail: Pair = [siteColors.darkSteel[0], '#9aa3aa'];

/** One broad pane for each window. */
function drawGlassWall(scene: SiteScene, storey: Storey, wall: Wall) {
  const { h } = storey;
  // Wider than the window by 0.6 on each side: one from 3.9 to 5.1 becomes a pane from 3.3 to 5.7.
  const pane = ([u0, u1]: [number, number]): Panel => [u0 - 0.6, u1 + 0.6, h + 0.3, h + 2.8];
  const spans = windowSpans(wall.length);
  const dark = spans.filter(([u0]) => !isLit(scene, storey, u0));
  wall.fill(scene.sitePalette.glass, ...dark.map(pane));
  const lit = spans.filter(([u0]) => isLit(scene, storey, u0));
  wall.fillLit(siteColors.litGlassWall[0], ...lit.map(pane));
}

/** Coloured wall beside every so many windows. */
function drawStripePanels({ K: { st }, f, h }: Storey, wall: Wall) {
  const { stripes, sn } = st;
  if (!stripes || !sn) return;
  const spans = windowSpans(wall.length);
  const bay = wall.length / spans.length;
  // The start of a window in bays, rounded, serves as its number. With bays of 3, windows at 0.9,
  // 3.9, 6.9 and 9.9 are 0 to 3, and an `sn` of 2 chooses those at 3.9 and 9.9. An `sn` of 1
  // chooses none, as no remainder is then 1.
  const chosen = spans.filter(([u0]) => roundHalfUp(u0 / bay) % sn === 1);
  stripes.forEach((color, n) => {
    // The storey's number is part of the sum, so the colours move on by one from floor to floor:
    // with three colours, a window at 3.9 has colour 0 on storey 2 and colour 1 on storey 3.
    const panels = chosen.filter(([u0]) => (f + roundHalfUp(u0)) % stripes.length === n);
    wall.fill(color, ...panels.map(([u0, u1]): Panel => [u1 + 0.15, u0 + bay - 0.15, h, h + floorHeight]));
  });
}

/** The wall that an entrance has on either side. */
const besideEntrance = 0.5;

/** The windows of a wall, without those whose place the entrance takes. */
function windowsOf({ f }: Storey, { side, length }: Wall) {
  const spans = windowSpans(length);
  const [from, to] = entranceSpan(length);
  // Only the ground storey's front loses windows. For an entrance from 5 to 7, those that end
  // before 4.5 or start after 7.5 remain.
  return f === 0 && side === 'y'
    ? spans.filter(([u0, u1]) => u1 < from - besideEntrance || u0 > to + besideEntrance)
    : spans;
}

/** Before windows that reach down to the floor. */
function drawFrenchRails(scene: SiteScene, { house, h }: Storey, wall: Wall) {
  const { byNight, sitePalette, viewScale: s } = scene;
  // All windows, without regard to the entrance; that fits because these rails are asked for only
  // above the ground storey.
  const spans = windowSpans(wall.length);
  const bars = spans.flatMap(([u0, u1]) =>
    Array.from({ length: 6 }, (_, n): Panel => {
      // Six bars at fifths of the width, the first and last on the window's edges. They end at
      // 1.05, inside the handrail that is laid over them from 1.02 to 1.14.
      const u = u0 + ((u1 - u0) * n) / 5;
      return [u, u, h + 0.2, h + 1.05];
    }),
  );
  wall.lines(byNight(frenchRail), Math.max(0.5, 0.04 * s), ...bars);
  const color = house.done && house.me ? sitePalette.accent : byNight(frenchRail);
  wall.fill(color, ...spans.map(([u0, u1]): Panel => [u0 - 0.08, u1 + 0.08, h + 1.02, h + 1.14]));
}

function drawWindows(scene: SiteScene, storey: Storey, wall: Wall) {
  const { house, K, f, h, hasFac, fin } = storey;
  const { byNight, sitePalette } = scene;
  const [sill, head] = K.pano ? [h + 0.25, h + 2.75] : [h + 0.9, h + 2.45];
  const spans = windowsOf(storey, wall);
  // Doors are known by the exact start of their window, so both lists of spans have to give the
  // very same number for it; a rounded one would turn the door back into a window.
  const doors = balconySpans(scene, storey, wall.side).map(([u0]) => u0);
  const panes = (some: typeof spans, around = 0) =>
    some.map(([u0, u1]): Panel => {
      const foot = doors.includes(u0) ? h + 0.1 : sill;
      return [u0 - around, u1 + around, foot - around, head + around];
    });

  // The frame is a larger pane beneath the glass. Before the facade is there, a darker shade of
  // the masonry takes its place, like the depth of an opening.
  wall.fill(hasFac ? windowFrame : shadeColor(house.wallC, 0.7), ...panes(spans, 0.08));
  const dark = spans.filter(([u0]) => !isLit(scene, storey, u0));
  wall.fill(hasFac || fin ? sitePalette.glass : byNight(darkHole), ...panes(dark));
  if (!hasFac) return;
  wall.fillLit(townColors.litHome[1], ...panes(spans.filter(([u0]) => isLit(scene, storey, u0))));
  // `foot` comes from the pane itself, so the bar in a balcony door reaches down as far as its
  // glass.
  const mullions = panes(spans).map(([u0, u1, foot]): Panel => [(u0 + u1) / 2, (u0 + u1) / 2, foot, head]);
  wall.lines(windowFrame, 0.7, ...mullions);
  if (K.balc === 'french' && f > 0) drawFrenchRails(scene, storey, wall);
  drawStripePanels(storey, wall);
}

/** Half of a storey's wall, with a joint every quarter of a unit: one sees how it rises. */
function drawRisingWall({ house: { wallC }, h, wq }: Storey, wall: Wall) {
  const top = clearHeight * wq;
  wall.fill(wallC, [0, wall.length, h, h + top]);
  // Only whole quarters get a joint: masonry 1.1 high has four, at 0.25, 0.5, 0.75 and 1.
  const joints = Array.from({ length: Math.floor(top / 0.25) }, (_, n): Panel => {
    const z = h + 0.25 * (n + 1);
    return [0, wall.length, z, z];
  });
  wall.lines(shadeColor(wallC, wall.side === 'x' ? 0.55 : 0.62), 0.5, ...joints);
}

/** One wall of one storey, as far as it has come: masonry, openings, facade. */
export function drawFacadeSide(scene: SiteScene, side: WallSide, storey: Storey) {
  const { house, K, h, hasWall, wallCur, hasFac, facCur, fq } = storey;
  const wall = wallOf(scene, storey, side);
  if (!hasWall) {
    if (wallCur) drawRisingWall(storey, wall);
    return;
  }
  const { st } = K;
  const { byNight } = scene;
  const top = h + clearHeight;
  const finished = facadeColor(scene, storey);
  wall.fill(hasFac ? finished : house.wallC, [0, wall.length, h, top]);
  // The facade grows from the start of the wall over the masonry: with `fq` 0.25, a wall of 12 is
  // covered up to 3. The windows come afterwards, so it never closes their openings.
  if (facCur && !hasFac) wall.fill(house.face, [0, wall.length * fq, h, top]);
  if (hasFac && st.band) wall.fill(byNight(st.band), [0, wall.length, h, h + 0.45]);
  if (hasFac && st.curtain) drawGlassWall(scene, storey, wall);
  else drawWindows(scene, storey, wall);
  if (hasFac) drawOrnaments(scene, storey, wall);
}
