import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { type BoxPlan, plainBoxes } from '../kit/boxes.ts';
import { siteColours } from '../kit/materials.ts';
import { windowSpans } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { clearHeight } from './measures.ts';
import type { Storey } from './progress.ts';
import { type Panel, type Wall, wallOf } from './wall.ts';

// What tells one facade from another, beside its colours. All of it comes with the finished wall of a storey.

const bayDepth = 0.9;

/** Windows that stand out of the wall, at every other place. */
function drawBayWindows(scene: SiteScene, storey: Storey, { side, length }: Wall) {
  const { house, K, i0, f, h } = storey;
  const { Lx, Ly } = K;
  const outer = wallOf(scene, { ...storey, K: { ...K, Lx: Lx + bayDepth, Ly: Ly + bayDepth } }, side);
  const spans = windowSpans(length).flatMap(([u0, u1], n) => (n % 2 === 0 ? [{ u0, u1, n }] : []));
  const plans = spans.map(({ u0, u1 }): BoxPlan => {
    const [from, to] = [u0 - 0.3, u1 + 0.3];
    return side === 'x' ? [i0 + Lx, from, i0 + Lx + bayDepth, to] : [i0 + from, Ly, i0 + to, Ly + bayDepth];
  });
  plainBoxes(scene, plans, h, clearHeight, house.face);
  const isHome = ({ n }: { n: number }) => scene.siteNight && house.done && latticeNoise(house.seed + f, 5 * n) < 0.5;
  const panes = (some: typeof spans) => some.map(({ u0, u1 }): Panel => [u0 - 0.1, u1 + 0.1, h + 0.5, h + 2.5]);
  outer.fill(scene.sitePalette.glass, ...panes(spans.filter((span) => !isHome(span))));
  outer.fillLit(siteColours.litGlassWall[0], ...panes(spans.filter(isHome)));
}

const litLobby = '#f2cf86';

/** Glass from the street up to the second storey, under a canopy. */
function drawLobby(scene: SiteScene, { house, K: { st }, h }: Storey, wall: Wall) {
  const [from, to] = [0.36 * wall.length, 0.64 * wall.length];
  const glass: Panel = [from, to, h - floorHeight + 0.1, h + 2.8];
  if (scene.siteNight && house.done) wall.fillLit(litLobby, glass);
  else wall.fill(scene.sitePalette.glass, glass);
  wall.fill(st.fins ?? scene.byNight(siteColours.darkSteel), [from, to, h + 2.8, h + 3.05]);
}

/** How many parts the fins make of a wall. */
function finParts(length: number, density: number | undefined): number {
  if (!density) return 6;
  return Math.max(4, roundHalfUp(length / (density > 6 ? 1.1 : 2.2)));
}

function drawFins(scene: SiteScene, { K: { st }, f, h }: Storey, wall: Wall) {
  const { fins, finN, fin0 = 2 } = st;
  if (!fins || f < fin0) return;
  const parts = finParts(wall.length, finN);
  const lines = Array.from({ length: parts - 1 }, (_, n): Panel => {
    const u = (wall.length * (n + 1)) / parts;
    return [u, u, h, h + floorHeight];
  });
  wall.lines(fins, Math.max(1, 0.15 * scene.viewScale), ...lines);
}

const door: Pair = ['#4a3b2f', '#1b2228'];

export function drawOrnaments(scene: SiteScene, storey: Storey, wall: Wall) {
  const { K, f, h } = storey;
  const { bays, lobby, stripes } = K.st;
  if (bays && f > 0) drawBayWindows(scene, storey, wall);
  if (lobby && f === 1) drawLobby(scene, storey, wall);
  drawFins(scene, storey, wall);
  if (stripes) wall.fill(cycle(stripes, f), [0, 0.08 * wall.length, h, h + floorHeight]);
  if (wall.side === 'y' && f === 0) {
    wall.fill(scene.byNight(door), [0.45 * wall.length, 0.55 * wall.length, h, h + 2.3]);
  }
}
