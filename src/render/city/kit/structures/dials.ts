import { shadeColor } from '../../../../base/colors.ts';
import { type Edge, edgePoint, type Footprint, footprintEdges } from '../footprints.ts';
import type { CityMapScene } from '../scene.ts';
import { boxShades, drawLine, fillPoly } from '../shapes.ts';

/** Of the width of a circle on a wall so much is left from where the viewer stands. */
const foreshortening = 0.82;

const hands = '#2f2b2b';

/** The face of a clock in the middle of a wall, flat on it: two of them are two sides of a tower, and no pair of eyes. */
function drawDial(scene: CityMapScene, edge: Edge, z: number, radius: number, face: string) {
  const centre = edgePoint(scene, edge, 0.5, z);
  const isLeft = edge.a.y === edge.b.y;
  /** So many radii to the right along the wall, and upwards. */
  const at = (along: number, up: number) => {
    const x = foreshortening * radius * along;
    return { x: centre.x + x, y: centre.y + (isLeft ? x / 2 : -x / 2) - radius * up };
  };
  const rim = Array.from({ length: 16 }, (_, i) => at(Math.cos((Math.PI * i) / 8), Math.sin((Math.PI * i) / 8)));
  const light = isLeft ? 1 : boxShades.rk / boxShades.lk;
  const color = shadeColor(face, light);
  fillPoly(scene, rim, color, shadeColor(color, 0.6), 0.5);
  drawLine(scene, centre, at(0, 0.75), hands, 0.7);
  drawLine(scene, centre, at(0.55, 0), hands, 0.7);
}

/** The clock of a tower, on both walls that the viewer sees. It is lit at night, and always three. */
export function drawDials(scene: CityMapScene, tower: Footprint, z: number, radius: number, face: string) {
  for (const edge of footprintEdges(tower)) drawDial(scene, edge, z, radius, face);
}
