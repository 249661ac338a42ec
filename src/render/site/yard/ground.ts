/*
 * Lays the flat surfaces under everything else, from the lowest up: the ground plane, the side
 * street, then the site. `layGround` does most of the work, filling a rectangle and spreading
 * textures over it. `streetCorner` supplies the lines that the street and the site are both
 * measured from, so they keep meeting. What the site becomes depends on whether the model's whole
 * list is finished: a lawn with a car park, or earth with a haul road, puddles and the shade of
 * the fences.
 */
import type { Pair } from '../../common/theme.ts';
import { fillFaceX, fillPolygons, fillTop } from '../kit/faces.ts';
import { planeEllipse } from '../kit/marks.ts';
import type { BuildingModel } from '../kit/model.ts';
import { bezierPoints, type Place, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { type StreetCorner, streetCorner } from '../kit/street-corner.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';
import type { TextureName } from '../kit/textures.ts';
import { drawPuddle, drawWheelRuts } from './ground-marks.ts';

/**
 * Two opposite corners and a height. It is spread straight into `fillTop` and `topCorners`, so its
 * order must match their parameters.
 */
type Area = readonly [i0: number, j0: number, i1: number, j1: number, h: number];
type Texture = readonly [name: TextureName, scale: number, alpha: number];

/** A flat surface. Its textures run through from one surface to the next. */
export function layGround(scene: SiteScene, area: Area, color: string | null, ...textures: Texture[]) {
  // With null as the colour, the textures go over whatever is already there, as the strips on the
  // snowy road do.
  if (color) fillTop(scene, ...area, color);
  for (const [name, scale, alpha] of textures) {
    texturedFace(scene, topCorners(scene, ...area), name, 't', scale, undefined, alpha);
  }
}

const centreLine: Pair = ['#f0f0ea', '#8a9096'];
const manhole: Pair = ['#5d656b', '#343a46'];
const manholeRim = 'rgba(16,18,28,0.5)';

/** Its carriageway, and the pavement on the site's side. `kerb` is where they meet. */
function drawSideStreet(scene: SiteScene, Ly: number, kerb: number) {
  const { byNight, sitePalette } = scene;
  // The same limits along j as the ground plane in `drawSiteGround`, so the street runs from edge
  // to edge.
  const [back, front] = [-13, Ly + 18];
  layGround(scene, [kerb, back, kerb + 5, front, 0], sitePalette.road, ['asph', 4, 0.85]);
  if (sitePalette.snow) {
    // Two strips one unit wide, each 0.7 from its side of the carriageway and so evenly placed
    // about the centre line.
    for (const i of [kerb + 0.7, kerb + 3.3]) {
      layGround(scene, [i, back, i + 1, front, 0.01], null, ['grain', 2, 0.5]);
    }
  }
  const dashes = [];
  // Dashes of 2 with gaps of 2, centred at 2.5 on a carriageway 5 wide.
  for (let j = back; j < front; j += 4) dashes.push(topCorners(scene, kerb + 2.4, j, kerb + 2.6, j + 2, 0.02));
  fillPolygons(scene, dashes, byNight(centreLine));
  // The upright face that joins the road at 0 to the pavement at 0.14. Both heights must change
  // together.
  fillFaceX(scene, kerb, back, front, 0, 0.14, byNight(siteColors.kerb));
  layGround(scene, [kerb - 1.4, back, kerb, front, 0.14], sitePalette.walk, ['paver', 2, 0.9]);
  for (const j of [0.3 * Ly, Ly + 8]) {
    planeEllipse(scene, 't', kerb + 1.3, j, 0.02, 0.35, byNight(manhole), manholeRim, 0.8);
  }
}

/** Where trucks drive, from the gate along the front edge. */
function drawHaulRoad(scene: SiteScene, { Lx, Ly }: BuildingModel, totalX: number) {
  const { sitePalette } = scene;
  const [gate, edge] = [totalX + 12.4, Ly + 12];
  layGround(scene, [-6, edge - 3.4, gate, edge - 0.4, 0.02], sitePalette.dirt2, ['gravel', 2, 0.9]);
  for (const n of [0, 1, 2]) {
    // Three slabs, laid from the gate inwards. They are 3 long in steps of 3.05, which leaves a
    // joint of 0.05: the first ends 0.15 before the gate, the next 3.2 before it.
    const i = gate - 0.1 - 3.05 * (n + 1);
    const concrete = { tx: 'conc', m: 3, ao: false, sh: false } as const;
    texturedBox(scene, i, edge - 3.1, i + 3, edge - 0.7, 0.02, 0.1, sitePalette.conc2, concrete);
  }
  // Both pairs of ruts set out from here, midway across the slabs and the lane, and part further
  // in.
  const start: Place = [gate, edge - 1.9];
  drawWheelRuts(scene, bezierPoints(start, [0.7 * totalX, edge - 2.4], [0.45 * totalX, Ly + 3.2]));
  drawWheelRuts(scene, bezierPoints(start, [Lx + 9, Ly + 7], [Lx + 6.5, Ly + 3.5]), 0.9);
}

function drawPuddles(scene: SiteScene, Ly: number, totalX: number) {
  drawPuddle(scene, totalX + 3, Ly + 6.5, 1.5, 0.8);
  drawPuddle(scene, 0.38 * totalX, Ly + 4.6, 1.1, 0.6, 0.04, 0.4);
  // Two puddles lie there in any weather; the other three need rain.
  if (!scene.sitePalette.rain) return;
  drawPuddle(scene, -4.5, 0.45 * Ly, 1.3, 0.8);
  drawPuddle(scene, 0.72 * totalX, Ly + 8.2, 1.6, 0.7);
  drawPuddle(scene, totalX + 9, 3.5, 0.9, 0.6);
}

/** Beside the last house, where the residents leave their cars: the driveway runs on into it. */
function layCarPark(scene: SiteScene, { kerb, front }: StreetCorner) {
  layGround(scene, [kerb - 10, front - 13, kerb - 4, front, 0.02], scene.sitePalette.conc2, ['asph', 4, 0.8]);
}

/** The ground plane, the side street, and the site: earth while anything is built there, then a lawn and a car park. */
export function drawSiteGround(scene: SiteScene, model: BuildingModel, totalX: number) {
  const { sitePalette } = scene;
  const { snow } = sitePalette;
  const { Ly, list } = model;
  const streets = streetCorner(model, totalX);
  const { kerb, front } = streets;
  const lawn: Texture[] = snow
    ? [
        ['grain', 4, 0.3],
        ['sparkle', 5, 0.9],
      ]
    : [['grass', 4, 0.75]];
  layGround(scene, [-14, -13, kerb + 6, Ly + 18, -0.05], sitePalette.ground, ...lawn);
  drawSideStreet(scene, Ly, kerb);

  // Stops 0.2 short of the pavement, which begins at `kerb - 1.4`.
  const right = kerb - 1.6;
  const site: Area = [-8, -7, right, front, 0];
  // An empty list counts as finished too, since `every` holds for it, and gives the lawn.
  if (list.every(({ fin }) => fin)) {
    layGround(scene, site, sitePalette.ground, [snow ? 'sparkle' : 'grass', 3, 0.6]);
    // Returning here leaves out the haul road, the puddles and the shade.
    return layCarPark(scene, streets);
  }
  // The earth must come first, because the road, ruts and puddles lie within its area and it would
  // cover them.
  layGround(scene, site, sitePalette.dirt, ['grain', 3, 0.95]);
  drawHaulRoad(scene, model, totalX);
  drawPuddles(scene, Ly, totalX);

  // The shade of the fences.
  const [corner, alpha] = [[-8, -7, 0.01] as const, snow ? 1 : 0.7];
  // Strips 1.4 wide along the back and the left edge. Both textures are anchored at the corner
  // (-8, -7) where the strips meet.
  texturedFace(scene, topCorners(scene, -8, -7, right, -5.6, 0.01), snow ? 'aovW' : 'aov', 't', 1.4, corner, alpha);
  texturedFace(scene, topCorners(scene, -8, -7, -6.6, front, 0.01), snow ? 'aoW' : 'ao', 't', 1.4, corner, alpha);
}
