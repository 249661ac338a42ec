/*
 * Draws the blocks that stand behind a house, storey by storey from the ground up, with the same
 * building progress as the house itself. Each storey is either an open frame or a walled box with
 * windows on its far-i face, and a finished block gets a smaller box on its roof. All of it lies
 * at negative j, from -D to 0, and what the house would cover is skipped.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { floorHeight } from '../../common/house.ts';
import { townColors } from '../../common/town-colors.ts';
import { laySnow, plainBox } from '../kit/boxes.ts';
import { fillFaceX, fillPolygons, fillTop, strokeLines } from '../kit/faces.ts';
import { faceXCorners, type Place, sitePoint, windowSpans } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { drawSiteTree } from '../kit/trees.ts';
import { clearHeight, finPlaces } from './measures.ts';
import type { House } from './progress.ts';

type Wing = NonNullable<House['model']['wing']>;

/** A wing from `a` to `b` along i. */
interface WingStorey {
  house: House;
  wing: Wing;
  /**
   * Both are offsets from the house's `i0`, not places on the site.
   */
  a: number;
  b: number;
  /**
   * Counted from 0 at the ground; `h` is the height of its floor.
   */
  g: number;
  h: number;
}

function drawWingFrame(scene: SiteScene, { house: { i0 }, wing: { D }, a, b, h }: WingStorey) {
  const { sitePalette, viewScale: s } = scene;
  // The slab fills the space between the clear height and the next floor, so the columns below end
  // at its underside.
  plainBox(scene, i0 + a, -D, i0 + b, 0, h + clearHeight, floorHeight - clearHeight, sitePalette.conc);
  const places: Place[] = [
    [b - 0.3, 0.3 - D],
    [b - 0.3, -0.3],
    [a + 0.3, 0.3 - D],
  ];
  const columns = places.map(([u, j]) => [
    sitePoint(scene, i0 + u, j, h),
    sitePoint(scene, i0 + u, j, h + clearHeight),
  ]);
  strokeLines(scene, columns, sitePalette.conc2, Math.max(1, 0.3 * s));
}

function drawWingFacade(scene: SiteScene, { house, wing: { D }, a, b, g, h }: WingStorey) {
  const { i0, model, seed, done } = house;
  const { st, pano } = model;
  const { byNight, siteNight, sitePalette, viewScale: s } = scene;
  // Only whole storeys count: with `built.facade` at 2.6, storeys 0 and 1 are clad.
  const isClad = g < Math.floor(house.built.facade);
  const spans = windowSpans(D);
  // The noise takes in the window's place and the wing's start, so two wings don't light up alike,
  // and a window keeps its state between paintings.
  const isLit = ([u0]: [number, number]) => siteNight && done && latticeNoise(seed + g, 5 * u0 + a) < 0.5;
  // Spans are measured from 0, so D is taken off to bring them behind the house.
  const panes = (some: typeof spans) =>
    some.map(([u0, u1]) => faceXCorners(scene, i0 + b, u0 - D, u1 - D, h + (pano ? 0.3 : 0.9), h + 2.45));
  const glass = isClad ? sitePalette.glass : byNight(townColors.opening);
  fillPolygons(scene, panes(spans.filter((span) => !isLit(span))), shadeColor(glass, 0.8));
  fillPolygons(scene, panes(spans.filter(isLit)), shadeColor(townColors.litHome[1], 0.8));
  if (!isClad) return;
  if (st.band) fillFaceX(scene, i0 + b, -D, 0, h, h + 0.4, shadeColor(byNight(st.band), 0.72));
  // Unless the style says otherwise, fins start at storey 2.
  if (!st.fins || g < (st.fin0 ?? 2)) return;
  const fins = finPlaces(D, 4).map((u) => {
    const j = u - D;
    return [sitePoint(scene, i0 + b, j, h), sitePoint(scene, i0 + b, j, h + floorHeight)];
  });
  strokeLines(scene, fins, st.fins, Math.max(1, 0.15 * s));
}

function drawCourtyard(scene: SiteScene, { i0, seed, model: { Lx } }: House, { D, w }: Wing) {
  fillTop(scene, i0 + w, -D, i0 + Lx - w, -0.3, 0.05, scene.sitePalette.ground);
  // The trees stand at 0.2, 0.5 and 0.8 of the gap between the wings: with Lx = 30 and w = 8, at
  // 10.8, 15 and 19.2.
  for (const k of [0, 1, 2]) drawSiteTree(scene, i0 + w + (Lx - 2 * w) * (0.2 + 0.3 * k), 1.6 - D, 0.8, seed + k);
}

/** The blocks behind an L-shaped or U-shaped house. */
export function drawWings(scene: SiteScene, house: House, wing: Wing) {
  const { i0, model, built, done, face, wallC } = house;
  const { Lx, LxMin = Lx } = model;
  const { D, w, n, two } = wing;
  if (two && done) drawCourtyard(scene, house, wing);
  // Rounded up, so a storey whose frame has just begun is already drawn.
  const count = Math.min(n, Math.ceil(built.frame));
  // Up to this height the house covers a wing, each unit of depth costing one of height. Were
  // `floorHeight` 3, five whole storeys and D = 6 would give 9, enough to hide wing storeys 0 to
  // 2.
  const hidden = Math.floor(built.frame) * floorHeight - D;
  const ends = two ? [w, Lx] : [Lx];
  for (const b of ends) {
    for (let g = 0; g < count; g++) {
      const h = g * floorHeight;
      // The house itself stands before it.
      if (b + D <= LxMin && h + floorHeight <= hidden) continue;
      const storey: WingStorey = { house, wing, a: b - w, b, g, h };
      if (g >= Math.floor(built.walls)) {
        drawWingFrame(scene, storey);
        continue;
      }
      const isTop = g === count - 1;
      const color = g < Math.floor(built.facade) ? face : wallC;
      // The box goes first, as the windows are painted onto its face.
      plainBox(scene, i0 + b - w, -D, i0 + b, 0, h, floorHeight, color, { noTop: !isTop });
      drawWingFacade(scene, storey);
      if (isTop && done) {
        plainBox(scene, i0 + b - w + 0.3, 0.3 - D, i0 + b - 0.3, -0.3, h + floorHeight, 0.8, shadeColor(face, 0.8));
        laySnow(scene, [[i0 + b - w + 0.3, 0.3 - D, i0 + b - 0.3, -0.3]], h + floorHeight + 0.8);
      } else if (g === n - 1) {
        // Reached only while the house is unfinished: snow then lies on the full bare top instead
        // of the roof box.
        laySnow(scene, [[i0 + b - w, -D, i0 + b, 0]], h + floorHeight);
      }
    }
  }
}
