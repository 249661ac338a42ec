/*
 * Decides which windows open onto a balcony, and paints what stands before them: open platforms
 * with a rail, glazed loggias, or one ribbon around a round house. `balconySpans` holds the rule,
 * and the window painter of the facade asks it too, so that doors and platforms agree.
 * `drawBalconyRow` turns the spans of one side into boxes and hands them to one of two painters.
 * The ribbon needs no spans: it follows from the storey's lengths and number. Later fills cover
 * earlier ones, so the order of painting matters throughout.
 */
import { shadeColor } from '../../../base/colors.ts';
import { floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { type BoxPlan, laySnow, plainBoxes } from '../kit/boxes.ts';
import { fillPolygon, fillPolygons, strokeLines } from '../kit/faces.ts';
import { entranceSpan, faceXCorners, faceYCorners, type Place, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { outstandingSpans } from './measures.ts';
import { facadeColor, type Storey } from './progress.ts';
import { isLit } from './storey-light.ts';
import { deckColor } from './terraces.ts';
import { type Panel, type WallSide, wallOf } from './wall.ts';

/** How far they stand out, and how high their rails are. */
const depth = 1.05;
const railHeight = 1.1;
const slabHeight = 0.16;
/** A little wider than its door, and never so near to the far corner that it stands out past the house. */
const platform = ([from, to]: [number, number]): [number, number] => [Math.max(from - 0.3, depth), to + 0.3];

/**
 * The windows of a wall that are doors to a balcony. None right above the entrance; and along the street they come when the
 * house is finished, and its front is closed.
 */
export function balconySpans(scene: SiteScene, { house, K, f, hasFac }: Storey, side: WallSide) {
  const isRound = K.arch === 'round';
  // A round house needs neither `bal` nor `log` to have these doors, but like the others it waits
  // for the facade of the storey, and has none on the ground.
  if (!(K.bal || K.log || isRound) || !hasFac || f === 0) return [];
  if (side === 'y' && (scene.cut || !(house.done || isRound))) return [];
  const spans = outstandingSpans(side === 'x' ? K.Ly : K.Lx);
  if (side === 'x' || f > 1) return spans;
  const [from, to] = entranceSpan(K.Lx);
  // A window stays only if a full unit parts it from the entrance. With an entrance from 5 to 7, a
  // window from 2 to 3.5 stays (4.5 < 5), while one from 3 to 4.5 goes (5.5 is not).
  return spans.filter(([u0, u1]) => u1 + 1 < from || u0 - 1 > to);
}

/** The company's own houses wear its colour at their rails. */
const railColor = (scene: SiteScene, { done, me }: Storey['house']) =>
  done && me ? scene.sitePalette.accent : scene.byNight(siteColors.lightSteel);

/** A floor, panels around it, and a rail on top. */
function drawOpenRow(scene: SiteScene, { house, h }: Storey, plans: readonly BoxPlan[]) {
  const { byNight, viewScale: s } = scene;
  // The panels start at the underside of the slab, so they hide its edge too, and end 0.12 below
  // the rail: for `h` 3 they reach from 2.84 to 3.98, with the rail at 4.1.
  const [foot, top] = [h - slabHeight, h + railHeight - 0.12];
  const panel = byNight(ribbonSlab);
  const floors = plans.map(([u0, j0, u1, j1]) => topCorners(scene, u0, j0, u1, j1, h));
  const farEnds = plans.map(([u0, j0, , j1]) => faceXCorners(scene, u0, j0, j1, foot, top));
  const fronts = plans.map(([u0, , u1, j1]) => faceYCorners(scene, j1, u0, u1, foot, top));
  const nearEnds = plans.map(([, j0, u1, j1]) => faceXCorners(scene, u1, j0, j1, foot, top));
  // From the back to the front: the floor first, the ends at `u1` last, so that near panels cover
  // far ones.
  fillPolygons(scene, floors, deckColor(scene));
  fillPolygons(scene, farEnds, shadeColor(panel, 0.66));
  fillPolygons(scene, fronts, shadeColor(panel, 0.94));
  fillPolygons(scene, nearEnds, shadeColor(panel, 0.76));
  const rails = plans.map(([u0, j0, u1, j1]) => [
    sitePoint(scene, u0, j0, h + railHeight),
    sitePoint(scene, u0, j1, h + railHeight),
    sitePoint(scene, u1, j1, h + railHeight),
    sitePoint(scene, u1, j0, h + railHeight),
  ]);
  strokeLines(scene, rails, railColor(scene, house), Math.max(1, 0.13 * s));
}

/** A room of glass over a parapet, from floor to floor. */
function drawLoggiaRow(scene: SiteScene, storey: Storey, side: WallSide, plans: readonly BoxPlan[]) {
  const { house, K, h } = storey;
  plainBoxes(scene, plans, h, floorHeight, facadeColor(scene, storey));
  // The storey above covers it.
  laySnow(scene, plans, h + floorHeight);
  // Both lengths grow by `depth`, which puts this wall in the plane of the loggia's front. The
  // spans below still come from the real storey; measured on the longer wall, they could miss the
  // doors behind.
  const outer = wallOf(scene, { ...storey, K: { ...K, Lx: K.Lx + depth, Ly: K.Ly + depth } }, side);
  const spans = balconySpans(scene, storey, side);
  const panes = (some: typeof spans): Panel[] =>
    some.map(platform).flatMap(([from, to]) => {
      // Two panes with a post of 0.1 between them: a platform from 2 to 5 gets glass from 2.1 to
      // 3.45 and from 3.55 to 4.9.
      const middle = (from + to) / 2;
      return [
        [from + 0.1, middle - 0.05, h + railHeight, h + 2.8],
        [middle + 0.05, to - 0.1, h + railHeight, h + 2.8],
      ];
    });
  // The light is asked for by the window's own `u0`, not by the edge of the platform, so the
  // loggia agrees with the window behind it.
  outer.fill(scene.sitePalette.glass, ...panes(spans.filter(([u0]) => !isLit(scene, storey, u0))));
  outer.fillLit(townColors.litHome[1], ...panes(spans.filter(([u0]) => isLit(scene, storey, u0))));
  const rims = plans.map(([u0, j0, u1, j1]) => [
    sitePoint(scene, u0, j1, h + railHeight - 0.08),
    sitePoint(scene, u1, j1, h + railHeight - 0.08),
    sitePoint(scene, u1, j0, h + railHeight - 0.08),
  ]);
  strokeLines(scene, rims, railColor(scene, house), Math.max(1, 0.13 * scene.viewScale));
}

function drawBalconyRow(scene: SiteScene, storey: Storey, side: WallSide) {
  const { K, i0 } = storey;
  const { Lx, Ly } = K;
  const plans = balconySpans(scene, storey, side).map((span): BoxPlan => {
    const [from, to] = platform(span);
    // Along side x a span is measured on j, along side y on i, where `i0` has to be added. With
    // `i0` 0 and `Lx` 12, a platform from 2.7 to 5.3 on side x becomes [12, 2.7, 13.05, 5.3].
    return side === 'x' ? [i0 + Lx, from, i0 + Lx + depth, to] : [i0 + from, Ly, i0 + to, Ly + depth];
  });
  if (plans.length === 0) return;
  if (K.log) drawLoggiaRow(scene, storey, side, plans);
  else drawOpenRow(scene, storey, plans);
}

export function drawBalconies(scene: SiteScene, storey: Storey) {
  drawBalconyRow(scene, storey, 'x');
  drawBalconyRow(scene, storey, 'y');
}

const ribbonSlab: Pair = ['#f6f2ea', '#a9a49a'];
const ribbonGlass: Pair = ['rgba(170,205,230,0.35)', siteColors.glassRail[1]];
/**
 * From the front round to the side, so that the arc joins the straight parts of the rim without
 * crossing them.
 */
const corner = [90, 67.5, 45, 22.5, 0].map((degrees) => (degrees * Math.PI) / 180);

/** A balcony all around a round house; it waves from storey to storey. */
export function drawRoundCorner(scene: SiteScene, { house, K: { Lx, Ly }, i0, f, h }: Storey) {
  const { cut, byNight } = scene;
  // Between 0.25 and 1.15 units out from the wall: 0.7 for storey 0, about 1.14 for storey 2. As
  // `R` is larger by a fixed 1.2, the centre of the arc stays 1.2 inside the corner on both axes,
  // and only its radius changes.
  const r = 0.7 + 0.45 * Math.sin(0.9 * f);
  const R = r + 1.2;
  const rim: Place[] = [
    ...(cut ? [] : [[0, Ly + r] as const]),
    ...corner.map((angle): Place => [Lx - R + r + R * Math.cos(angle), Ly - R + r + R * Math.sin(angle)]),
    [Lx + r, 0],
  ];
  // Goes on where the rim ends, at j 0, and runs back along the house, so that both together
  // enclose the slab. In a cut house the front part is left out of both.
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
    // A part counts as front if it runs further along i than along j. Of the four pieces of the
    // arc, the two from 90 to 45 degrees are front and take the lighter shade; the other two
    // belong to the side.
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
  const rail = rim.map((place) => at(place, 1.3));
  strokeLines(scene, [rail], railColor(scene, house), Math.max(1, 0.11 * scene.viewScale));
}
