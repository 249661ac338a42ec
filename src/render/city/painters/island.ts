import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors, umbrellaColors } from '../../common/town-colors.ts';
import { pushItem } from '../kit/draw-list.ts';
import { drawTree, pushTree } from '../kit/figures/trees.ts';
import { backdropColor, nightShade, sandColor } from '../kit/palette.ts';
import { isoPoint } from '../kit/projection.ts';
import type { CityMapScene, Coast } from '../kit/scene.ts';
import { drawLine, fillPoly, fillRect } from '../kit/shapes.ts';
import { coastRadius, coastRing } from '../layout/coast.ts';
import { beachUmbrella } from './lake-decorations.ts';
import { mastColor } from './lake-life.ts';

function drawWaveCrests(scene: CityMapScene, coast: Coast) {
  const { ctx, citySeed } = scene;
  ctx.beginPath();
  for (let i = 0; i < 40; i++) {
    const angle = 7 * seededHash(citySeed, 200 + i);
    const radius = coastRadius(coast, angle) + 2.2 + 5 * seededHash(citySeed, 300 + i);
    const { x, y } = isoPoint(scene, coast.cx + Math.cos(angle) * radius, coast.cy + Math.sin(angle) * radius);
    const [from, to] = [1.15 * Math.PI, 1.85 * Math.PI];
    ctx.moveTo(x + 5 * Math.cos(from), y + 4 + 5 * Math.sin(from));
    ctx.arc(x, y + 4, 5, from, to);
  }
  ctx.strokeStyle = scene.byNight(townColors.waveCrest);
  ctx.lineWidth = 1;
  ctx.stroke();
}

/** A closed line without corners: it touches each side of the ring in its middle. */
function fillRing(scene: CityMapScene, ring: readonly Point[], color: string) {
  const { ctx } = scene;
  const points = ring.map(({ x, y }) => isoPoint(scene, x, y));
  const middle = (i: number) => {
    const [a, b] = [cycle(points, i), cycle(points, i + 1)];
    return [(a.x + b.x) / 2, (a.y + b.y) / 2] as const;
  };
  ctx.beginPath();
  ctx.moveTo(...middle(-1));
  points.forEach(({ x, y }, i) => {
    ctx.quadraticCurveTo(x, y, ...middle(i));
  });
  ctx.fillStyle = color;
  ctx.fill();
}

/** Trees on the meadows between the last houses and the beach. */
function pushGroves(scene: CityMapScene, coast: Coast) {
  const chance = (i: number, salt: number) => seededHash(scene.citySeed + i, salt);
  for (let i = 0; i < 150; i++) {
    const angle = 2 * Math.PI * chance(i, 160);
    const radius = coastRadius(coast, angle) + 0.3 - 2.6 * chance(i, 161);
    const [x, y] = [coast.cx + Math.cos(angle) * radius, coast.cy + Math.sin(angle) * radius];
    if (scene.edgeDistance(x, y) < 0.3) continue;
    pushTree(scene, x, y, 0.8 + 0.4 * chance(i, 162), scene.citySeed + i);
  }
}

/** Sea, surf, beach and grass around the city, then what stands on the shore and sails before it. */
export function drawIslandShore(scene: CityMapScene) {
  const { coast, citySeed, dark, palette, byNight } = scene;
  if (!coast) return;
  drawWaveCrests(scene, coast);
  fillRing(scene, coast.rings.shallow, shadeColor(backdropColor(scene), dark ? 1.25 : 1.14));
  fillRing(scene, coastRing(coast, citySeed, 1.42), byNight(townColors.surf));
  fillRing(scene, coast.rings.sand, sandColor(scene));
  fillRing(scene, coast.rings.grass, palette.grass);

  coastRing(coast, citySeed, 0.92, 44).forEach(({ x, y }, i) => {
    if (i % 3 !== 2) {
      pushItem(scene, x + y, () => drawTree(scene, x, y, 1 + 0.3 * seededHash(i, 9), citySeed + 3 * i, 'palm'));
    } else if (scene.season !== 'winter') {
      pushItem(scene, x + y, () => beachUmbrella(scene, isoPoint(scene, x, y), 10, 6, 2.6, cycle(umbrellaColors, i)));
    }
  });
  pushGroves(scene, coast);
  pushSailBoats(scene, coast);
}

/** Behind the whole island, and before it. */
const farDepth = -1000;
const nearDepth = 1000;

/** Each boat twice: it is painted behind the island or before it, wherever it sails at the moment. */
function pushSailBoats(scene: CityMapScene, coast: Coast) {
  for (const boat of coast.boats) {
    pushItem(scene, farDepth, () => drawSailBoat(scene, coast, boat, false), { dyn: true });
    // Nothing on the island stands in front of this place, so that nothing ever covers the boat.
    const fp: Rect = [nearDepth, nearDepth, nearDepth, nearDepth];
    pushItem(scene, nearDepth, () => drawSailBoat(scene, coast, boat, true), { dyn: true, fp });
  }
}

const wake: Pair = ['rgba(255,255,255,0.6)', 'rgba(190,214,236,0.3)'];
const hull: Pair = ['#ffffff', '#b4bac4'];

/** Paints the boat if it sails on this side of the island. */
function drawSailBoat(scene: CityMapScene, coast: Coast, { a, v, m, sail }: Coast['boats'][number], near: boolean) {
  const { byNight, palette } = scene;
  const angle = scene.reducedMotion ? a : a + (scene.mapClock / 1000) * v;
  const radius = coastRadius(coast, angle) + m;
  const [dx, dy] = [Math.cos(angle) * radius, Math.sin(angle) * radius];
  if (dx + dy > 0 !== near) return;
  const place = isoPoint(scene, coast.cx + dx, coast.cy + dy);
  const at = (x: number, y: number) => ({ x: place.x + x, y: place.y + y });
  // To the right of the screen lead rising x and falling y.
  const way = -(Math.sin(angle) + Math.cos(angle)) * v < 0 ? -1 : 1;
  drawLine(scene, at(-6 * way, 1), at(-18 * way, 3), byNight(wake), 1);
  fillPoly(scene, [at(-8, -2), at(8, -2), at(5, 2), at(-5, 2)], byNight(hull));
  if (sail) {
    fillPoly(scene, [at(0, -20), at(0, -3), at(9 * way, -4)], nightShade(scene, townColors.canvas));
    drawLine(scene, at(0, -21), at(0, -2), byNight(mastColor), 0.8);
  } else fillRect(scene, place.x - 3, place.y - 6, 6, 4, palette.accent);
}
