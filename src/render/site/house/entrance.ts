/*
 * Paints the way into a house: the glazed double door with its canopy on the wall, and the steps
 * before it. The door is placed along the wall it is given, while canopy and steps are boxes that
 * stand out from the front at `Ly`. Both functions take the height from the caller, which lets a
 * lobby painted with the storey above put its door a storey lower.
 */
import type { Pair } from '../../common/theme.ts';
import { plainBox } from '../kit/boxes.ts';
import { fillTop } from '../kit/faces.ts';
import { snowCapColour } from '../kit/palette.ts';
import { entranceSpan } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import type { House, Storey } from './progress.ts';
import type { Panel, Wall } from './wall.ts';

const doorHeight = 2.35;
const surround: Pair = ['#f6f2ea', '#a9a49a'];
const door: Pair = ['#4a3b2f', '#2a2622'];

/** A glazed door under a canopy; `h` is the height of the ground storey, whichever storey is being painted. */
export function drawEntrance(scene: SiteScene, { house, i0, K }: Storey, wall: Wall, h: number) {
  const { byNight, siteNight, sitePalette, viewScale: s } = scene;
  const [from, to] = entranceSpan(wall.length);
  const middle = (from + to) / 2;
  const leaf = (u0: number, u1: number): Panel => [u0 + 0.13, u1 - 0.13, h + 0.3, h + doorHeight - 0.2];
  // Each layer is smaller than the one before and leaves a border of it: 0.16 of the surround,
  // then the door's own frame. In a door from 4 to 6 the glass goes from 4.13 to 4.87 and from
  // 5.13 to 5.87.
  wall.fill(byNight(surround), [from - 0.16, to + 0.16, h, h + doorHeight + 0.16]);
  wall.fill(byNight(door), [from, to, h, h + doorHeight]);
  const leaves = [leaf(from, middle), leaf(middle, to)];
  if (siteNight && house.done) wall.fillLit(siteColors.litEntrance[1], ...leaves);
  else wall.fill(sitePalette.glass, ...leaves);
  wall.lines(byNight(door), Math.max(0.6, 0.05 * s), [middle, middle, h, h + doorHeight]);

  const rim = house.done && house.me ? sitePalette.accent : byNight(siteColors.darkSteel);
  const canopy = [i0 + from - 0.45, K.Ly, i0 + to + 0.45, K.Ly + 0.9] as const;
  // The box leaves out its top because `fillTop` lays one at the same height, 0.25 + 0.2 above the
  // door, in the colour of snow or of the surround instead of the rim's.
  plainBox(scene, ...canopy, h + doorHeight + 0.25, 0.2, rim, { noTop: true });
  fillTop(scene, ...canopy, h + doorHeight + 0.45, sitePalette.snow ? snowCapColour(scene) : byNight(surround));
}

/** From the plinth down to the path. */
export function drawSteps(scene: SiteScene, { i0, model: { Lx, Ly } }: House, foot: number) {
  const middle = i0 + Lx / 2;
  const stone = scene.sitePalette.snow ? scene.sitePalette.conc2 : scene.byNight(siteColors.tiledFloor);
  // The higher step, against the house, comes first; the lower one then covers the foot of its
  // front.
  for (const [far, near, rise] of [
    [0.4, 1.2, 0.4],
    [1.2, 1.6, 0.2],
  ] as const) {
    plainBox(scene, middle - 1.3, Ly + far, middle + 1.3, Ly + near, foot, rise, stone);
  }
}
