/*
 * Paints the cabins and the floodlight at two corners of a building site, in the order of the
 * calls, so whatever lies on a wall has to follow that wall. Both painters take one section but
 * draw something that belongs to the whole plot. Each therefore first checks that the section's
 * part reaches its corner, and otherwise draws nothing.
 */
import type { Rect } from '../../common/canvas.ts';
import { equipmentColors } from '../../common/equipment-colors.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { type Edge, edgeFace, footprintEdges } from '../kit/footprints.ts';
import { isoPoint } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillDisc, fillRect, isoBox } from '../kit/shapes.ts';
import type { HouseSection } from './section.ts';
import { yardIsCleared } from './yard.ts';

const booth: Pair = ['#2f9a62', '#2f7a54'];
const lowerCabin: Pair = equipmentColors.sack;
const lowerPane: Pair = [townColors.windowBand[0], '#d9b066'];
const cabinDoor: Pair = ['#5f6f86', '#3b4658'];
const upperCabin: Pair = ['#4f8ad0', equipmentColors.cabinBlue[1]];
const upperPanes: [Pair, Pair] = [
  [townColors.windowBand[0], '#f2d58a'],
  [townColors.windowBand[0], '#e8c87a'],
];

/** Two cabins, one on the other, and a booth, in the left corner of the plot until the lawns are laid. */
export function drawSiteOffice(scene: CityMapScene, { plotX, plotY, part: [r0, , , r3], progress }: HouseSection) {
  // The part must touch both the left border and the front: [0.5, 0, 1, 1] starts at 0.5 and gets
  // no office.
  if (r0 > 0 || r3 < 1 || progress.land >= yardIsCleared) return;
  const { byNight } = scene;
  const [x, y] = [plotX + 0.04, plotY + 0.7];
  isoBox(scene, [x, y - 0.075, x + 0.045, y - 0.03], 0, 5.6, byNight(booth), { tk: 1.1 });

  const cabin: Rect = [x, y, x + 0.07, y + 0.12];
  const front = footprintEdges(cabin)[1] as Edge;
  isoBox(scene, cabin, 0, 6.5, byNight(lowerCabin), { tk: 1.15 });
  edgeFace(scene, front, 0.15, 0.4, 2.6, 5, byNight(lowerPane));
  edgeFace(scene, front, 0.6, 0.8, 0, 5, byNight(cabinDoor));
  // Stands on the lower cabin's top at 6.5 and ends at 12.8, so its windows, from 9 to 11.4, reuse
  // the same edge.
  isoBox(scene, cabin, 6.5, 6.3, byNight(upperCabin), { tk: 1.15 });
  edgeFace(scene, front, 0.12, 0.42, 9, 11.4, byNight(upperPanes[0]));
  edgeFace(scene, front, 0.56, 0.86, 9, 11.4, byNight(upperPanes[1]));

  // The stairs run just outside the cabin, from the ground to the upper floor at 6.5.
  const [foot, landing] = [isoPoint(scene, x + 0.072, y + 0.125), isoPoint(scene, x + 0.072, y + 0.03, 6.5)];
  drawLine(scene, foot, landing, byNight(equipmentColors.lightSteel), 0.7);
}

const lampHead: Pair = ['#d8dcdf', '#fff2c4'];
const lampGlow = 'rgba(255,236,170,0.22)';

/** Two lamps on a mast, in the right corner of the plot. */
export function drawFloodlight(scene: CityMapScene, { xAt, yAt, part: [, r1, r2] }: HouseSection) {
  if (r1 > 0 || r2 < 1) return;
  // Shares of the section, not of the plot: if it spans 0.5 to 1, the mast stands at plotX +
  // 0.975.
  const [foot, top] = [isoPoint(scene, xAt(0.95), yAt(0.1)), isoPoint(scene, xAt(0.95), yAt(0.1), 26)];
  drawLine(scene, foot, top, scene.byNight(equipmentColors.pole), 1);
  for (const dx of [-3, 0.6]) fillRect(scene, top.x + dx, top.y - 1.2, 2.4, 1.8, scene.byNight(lampHead));
  if (scene.dark) fillDisc(scene, top, 5, lampGlow);
}
