import { shadeColor } from '../../../base/colours.ts';
import { latticeNoise } from '../../../base/hash.ts';
import type { Pair } from '../../common/theme.ts';
import { type BoxPlan, plainBoxes } from '../kit/boxes.ts';
import { fillPolygon, fillPolygons, strokeLines } from '../kit/faces.ts';
import { siteColours } from '../kit/materials.ts';
import { type Place, sitePoint, topCorners, windowSpans } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import type { Storey } from './progress.ts';
import type { WallSide } from './wall.ts';

/** How far they stand out, and how high their parapets and rails are. */
const depth = 1.1;
const slabHeight = 0.15;

/** Loggias have a parapet, balconies are slabs behind rails. The player's own houses wear the colour of the company. */
function drawBalconyRow(scene: SiteScene, { house, K, i0, f, h }: Storey, side: WallSide) {
  const { seed, done, me, face } = house;
  const { Lx, Ly, log } = K;
  const colour = done && me ? scene.sitePalette.accent : shadeColor(face, 0.95);
  const spans = windowSpans(side === 'x' ? Ly : Lx).filter(([a]) => latticeNoise(seed, 9 * f + 3 * a) < 0.55);
  const plans = spans.map(([a, b]): BoxPlan => {
    const [from, to] = [a - 0.3, b + 0.3];
    return side === 'x' ? [i0 + Lx, from, i0 + Lx + depth, to] : [i0 + from, Ly, i0 + to, Ly + depth];
  });
  plainBoxes(scene, plans, h, log ? depth : slabHeight, colour);
  const top = h + depth;
  if (log) {
    const insides = plans.map(([u0, j0, u1, j1]) => topCorners(scene, u0 + 0.12, j0 + 0.12, u1 - 0.12, j1 - 0.12, top));
    fillPolygons(scene, insides, shadeColor(face, 0.5));
    return;
  }
  const rails = plans.flatMap(([u0, j0, u1, j1]) => {
    const corners = [sitePoint(scene, u0, j1, top), sitePoint(scene, u1, j1, top), sitePoint(scene, u1, j0, top)];
    const posts = corners.map(({ x, y }) => [
      { x, y },
      { x, y: y + (depth - slabHeight) * scene.viewScale },
    ]);
    return [corners, ...posts];
  });
  strokeLines(scene, rails, scene.byNight(siteColours.lightSteel), Math.max(0.6, 0.06 * scene.viewScale));
}

/** At the side, and along the street once the house is finished and its front closed. */
export function drawBalconies(scene: SiteScene, storey: Storey) {
  const { house, K } = storey;
  if (!K.bal && !K.log) return;
  drawBalconyRow(scene, storey, 'x');
  if (house.done && !scene.cut) drawBalconyRow(scene, storey, 'y');
}

const ribbonSlab: Pair = ['#f6f2ea', '#a9a49a'];
const ribbonGlass: Pair = ['rgba(170,205,230,0.35)', siteColours.glassRail[1]];
const corner = [90, 67.5, 45, 22.5, 0].map((degrees) => (degrees * Math.PI) / 180);

/** A balcony all around a round house; it waves from storey to storey. */
export function drawRoundCorner(scene: SiteScene, { K: { Lx, Ly }, i0, f, h }: Storey) {
  const { cut, byNight } = scene;
  const r = 0.7 + 0.45 * Math.sin(0.9 * f);
  const R = r + 1.2;
  const rim: Place[] = [
    ...(cut ? [] : [[0, Ly + r] as const]),
    ...corner.map((angle): Place => [Lx - R + r + R * Math.cos(angle), Ly - R + r + R * Math.sin(angle)]),
    [Lx + r, 0],
  ];
  const wall: Place[] = cut
    ? [
        [Lx, 0],
        [Lx, Ly - 1],
      ]
    : [
        [Lx, 0],
        [Lx, Ly],
        [0, Ly],
      ];
  const slab = byNight(ribbonSlab);
  const at = ([i, j]: Place, z: number) => sitePoint(scene, i0 + i, j, h + z);
  fillPolygon(
    scene,
    [...rim, ...wall].map((place) => at(place, 0.25)),
    slab,
  );

  const parts = rim.slice(1).map((to, n) => {
    const from = rim[n] as Place;
    return { from, to, isFront: Math.abs(to[0] - from[0]) > Math.abs(to[1] - from[1]) };
  });
  const band = (of: typeof parts, low: number, high: number) =>
    of.map(({ from, to }) => [at(from, low), at(to, low), at(to, high), at(from, high)]);
  const isFront = (part: (typeof parts)[number]) => part.isFront;
  fillPolygons(scene, band(parts.filter(isFront), 0, 0.25), shadeColor(slab, 0.86));
  fillPolygons(
    scene,
    band(
      parts.filter((part) => !isFront(part)),
      0,
      0.25,
    ),
    shadeColor(slab, 0.72),
  );
  fillPolygons(scene, band(parts, 0.25, 1.3), byNight(ribbonGlass));
}
