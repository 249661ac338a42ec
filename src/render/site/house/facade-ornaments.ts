/*
 * Adds to a finished storey what sets its facade apart: bay windows, fins, a coloured stripe at
 * the edge, a lobby or a plain entrance. `drawOrnaments` reads the style `K.st` and the number of
 * the storey, and calls the painters one after another on the same wall. The wall and its windows
 * have to be there already, as these shapes lie on top of them. Bays get a wall of their own,
 * further out.
 */
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { floorHeight } from '../../common/house.ts';
import { type BoxPlan, laySnow, plainBoxes } from '../kit/boxes.ts';
import { windowSpans } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { drawEntrance } from './entrance.ts';
import { clearHeight, finPlaces, outstandingSpans } from './measures.ts';
import type { Storey } from './progress.ts';
import { type Panel, type Wall, wallOf, windowFrame } from './wall.ts';

// What tells one facade from another, beside its colours. All of it comes with the finished wall of a storey.

const bayDepth = 0.9;

/** Windows that stand out of the wall. */
function drawBayWindows(scene: SiteScene, storey: Storey, { side, length }: Wall) {
  const { house, K, i0, f, h } = storey;
  const { Lx, Ly } = K;
  // Lies `bayDepth` before the real wall. The spans are still taken from the real length, so the
  // bays stand where the windows of the house are.
  const outer = wallOf(scene, { ...storey, K: { ...K, Lx: Lx + bayDepth, Ly: Ly + bayDepth } }, side);
  const spans = outstandingSpans(length).map(([u0, u1], n) => ({ u0, u1, n }));
  const plans = spans.map(({ u0, u1 }): BoxPlan => {
    const [from, to] = [u0 - 0.3, u1 + 0.3];
    return side === 'x' ? [i0 + Lx, from, i0 + Lx + bayDepth, to] : [i0 + from, Ly, i0 + to, Ly + bayDepth];
  });
  plainBoxes(scene, plans, h, clearHeight, house.face);
  // As far as the storey above has bays of its own, it covers these.
  const covered = f + 1 < Math.floor(house.built.facade) ? (house.model.KF?.[f + 1]?.Lx ?? Lx) : 0;
  // Snow lies only on bays that start beyond the storey above. If that one is 9 long over a storey
  // of 12, a bay at 10 gets snow and one at 5 none; those on side x start at 12 and get it. Above
  // an equal storey nothing passes.
  laySnow(
    scene,
    plans.filter(([from]) => from > i0 + covered),
    h + clearHeight,
  );
  const isHome = ({ n }: { n: number }) => scene.siteNight && house.done && latticeNoise(house.seed + f, 5 * n) < 0.5;
  // `around` widens a pane on all sides, for the frame beneath the glass: a window from 3 to 5 has
  // glass from 2.9 to 5.1 and a frame from 2.82 to 5.18.
  const panes = (some: typeof spans, around = 0) =>
    some.map(({ u0, u1 }): Panel => [u0 - 0.1 - around, u1 + 0.1 + around, h + 0.5 - around, h + 2.5 + around]);
  outer.fill(windowFrame, ...panes(spans, 0.08));
  outer.fill(scene.sitePalette.glass, ...panes(spans.filter((span) => !isHome(span))));
  outer.fillLit(siteColors.litGlassWall[0], ...panes(spans.filter(isHome)));
  outer.lines(
    windowFrame,
    0.7,
    ...panes(spans).map(([u0, u1, ...heights]): Panel => {
      const middle = (u0 + u1) / 2;
      return [middle, middle, ...heights];
    }),
  );
}

const litLobby = '#f2cf86';

/** As many windows in the middle of a wall as a lobby takes the place of, two storeys high. */
function lobbySpan(length: number): [from: number, to: number] {
  const count = windowSpans(length).length;
  // An even number of windows has two in the middle, an odd one a single one, so the lobby stays
  // centred. A wall of 12 with four windows has bays of 3: the lobby takes two and, less a tenth
  // of a bay at each end, goes from 3.3 to 8.7.
  const taken = count % 2 === 0 ? 2 : 1;
  const bay = length / count;
  return [((count - taken) / 2 + 0.1) * bay, ((count + taken) / 2 - 0.1) * bay];
}

/** Glass from the street up to the second storey. */
function drawLobby(scene: SiteScene, storey: Storey, wall: Wall) {
  const { house, K, h } = storey;
  const { byNight, viewScale: s } = scene;
  const [from, to] = lobbySpan(wall.length);
  const [foot, head] = [h - floorHeight + 0.1, h + 2.8];
  const glass: Panel = [from, to, foot, head];
  if (scene.siteNight && house.done) wall.fillLit(litLobby, glass);
  else wall.fill(scene.sitePalette.glass, glass);
  const frame = K.st.fins ?? byNight(siteColors.lightSteel);
  // Parts of about 1.2, but at least two: a lobby 6 wide has five parts and so six bars, as both
  // edges get one.
  const parts = Math.max(2, roundHalfUp((to - from) / 1.2));
  const bars = Array.from({ length: parts + 1 }, (_, n): Panel => {
    const u = from + ((to - from) * n) / parts;
    return [u, u, foot, head];
  });
  wall.lines(frame, Math.max(0.7, 0.08 * s), ...bars, [from, to, h - 0.2, h - 0.2]);
  wall.fill(frame, [from - 0.1, to + 0.1, head, head + 0.25]);
  if (wall.side === 'y') drawEntrance(scene, storey, wall, h - floorHeight);
}

/** Into how many parts fins divide a wall. */
const finParts = (length: number, density: number | undefined) =>
  density ? Math.max(4, roundHalfUp(length / (density > 6 ? 1.1 : 2.2))) : 6;

function drawFins(scene: SiteScene, { K: { st }, f, h }: Storey, wall: Wall) {
  const { fins, finN, fin0 = 2 } = st;
  if (!fins || f < fin0) return;
  // On a wall 12 long a `finN` of 8 asks for 11 parts, one of 4 for 5; without it there are 6.
  // With no `fin0` the fins begin at storey 2.
  const places = finPlaces(wall.length, finParts(wall.length, finN));
  const lines = places.map((u): Panel => [u, u, h, h + floorHeight]);
  wall.lines(fins, Math.max(1, 0.15 * scene.viewScale), ...lines);
}

export function drawOrnaments(scene: SiteScene, storey: Storey, wall: Wall) {
  const { K, f, h } = storey;
  const { bays, lobby, stripes } = K.st;
  if (bays && f > 0) drawBayWindows(scene, storey, wall);
  drawFins(scene, storey, wall);
  if (stripes) {
    const [[window] = [0]] = windowSpans(wall.length);
    // The stripe ends 0.15 before the first window at the latest. On a wall of 12 it is 0.96 wide,
    // but only 0.65 if that window starts at 0.8. Its colour changes with the storey.
    wall.fill(cycle(stripes, f), [0, Math.min(0.08 * wall.length, window - 0.15), h, h + floorHeight]);
  }
  // It reaches over storeys 0 and 1 but is painted with the upper one, whose wall would otherwise
  // cover half of it. It brings its own entrance, so storey 0 leaves that out.
  if (lobby && f === 1) drawLobby(scene, storey, wall);
  if (!lobby && f === 0 && wall.side === 'y') drawEntrance(scene, storey, wall, h);
}
