import { shadeColor } from '../../../base/colours.ts';
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { lerp, mod, roundHalfUp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { materials, umbrellaColors } from '../../common/materials.ts';
import type { Pair } from '../../common/theme.ts';
import { pushItem } from '../kit/draw-list.ts';
import { drawTree, pushTree } from '../kit/figures/trees.ts';
import { backdropColor, nightShade, sandColor } from '../kit/palette.ts';
import { blockPitch, isoPoint, roadWidth } from '../kit/projection.ts';
import type { CityMapScene, Coast } from '../kit/scene.ts';
import { drawLine, fillPoly, fillRect } from '../kit/shapes.ts';
import { isCityCell } from '../layout/outline.ts';
import { beachUmbrella, mastColor } from './lake.ts';

/** Radii in a profile: one for every 2.5 degrees around the middle of the city. */
const rays = 144;
const fullTurn = 2 * Math.PI;

type Centre = Pick<Coast, 'cx' | 'cy'>;

/** How far the built city reaches on each ray, streets included. */
function builtRadii(scene: CityMapScene, { cx, cy }: Centre): number[] {
  const radii = new Array<number>(rays).fill(0);
  const { minC, maxC, minR, maxR } = scene.cityBounds;
  const sides = [-roadWidth, 0.5, 1 + roadWidth];
  for (let r = minR; r <= maxR; r++) {
    for (let c = minC; c <= maxC; c++) {
      if (!isCityCell(scene, c, r)) continue;
      for (const a of sides) {
        for (const b of sides) {
          const [x, y] = [c * blockPitch + a - cx, r * blockPitch + b - cy];
          const ray = mod(roundHalfUp((Math.atan2(y, x) / fullTurn) * rays), rays);
          radii[ray] = Math.max(radii[ray] as number, Math.hypot(x, y));
        }
      }
    }
  }
  return radii;
}

/** The farthest of each ray and its neighbours. */
const widened = (radii: readonly number[], by: number) =>
  radii.map((_, i) => Math.max(...Array.from({ length: 2 * by + 1 }, (_, k) => cycle(radii, i + k - by))));

const smoothed = (radii: readonly number[]) =>
  radii.map((radius, i) => (cycle(radii, i - 1) + 2 * radius + cycle(radii, i + 1)) / 4);

/** A gentle line around everything that is built, with two or three headlands. */
function coastProfile(scene: CityMapScene, centre: Centre): number[] {
  const built = builtRadii(scene, centre);
  const narrow = widened(built, 1);
  const line = smoothed(smoothed(smoothed(widened(built, 4))));
  const phase = (salt: number) => 7 * seededHash(scene.citySeed, salt);
  const [p0, p1, p2] = [phase(150), phase(151), phase(152)];
  return line.map((radius, i) => {
    const angle = (i * fullTurn) / rays;
    const headlands =
      1.1 * Math.max(0, Math.sin(2 * angle + p0)) ** 3 + 0.7 * Math.max(0, Math.sin(3 * angle + p1)) ** 4;
    const swell = (0.3 * (1 + Math.sin(5 * angle + p2))) / 2;
    return Math.max(radius, narrow[i] as number) + headlands + swell;
  });
}

function coastRadius({ profile }: Pick<Coast, 'profile'>, angle: number): number {
  const ray = (angle / fullTurn) * rays;
  const first = Math.floor(ray);
  return lerp(cycle(profile, first), cycle(profile, first + 1), ray - first);
}

/** The coast, moved out to sea by a distance that itself swells a little. */
function coastRing(coast: Omit<Coast, 'rings'>, citySeed: number, offset: number, points = 72): Point[] {
  return Array.from({ length: points }, (_, j) => {
    const angle = (j * fullTurn) / points;
    const swell = 1 + 0.12 * Math.sin(3 * angle + citySeed) + 0.08 * Math.sin(7 * angle + 2 * citySeed);
    const radius = coastRadius(coast, angle) + offset * swell;
    return { x: coast.cx + Math.cos(angle) * radius, y: coast.cy + Math.sin(angle) * radius };
  });
}

/** The coast of an island city, settled once for a map. */
export function layOutCoast(scene: CityMapScene): Coast {
  const { cityBounds, citySeed } = scene;
  const centre = { cx: (cityBounds.minX + cityBounds.maxX) / 2, cy: (cityBounds.minY + cityBounds.maxY) / 2 };
  const boats = [0, 1, 2, 3].map((i) => ({
    a: 7 * seededHash(citySeed, 120 + i),
    v: (0.012 + 0.01 * seededHash(citySeed, 130 + i)) * (i % 2 === 0 ? -1 : 1),
    m: 2.4 + 1.6 * seededHash(citySeed, 140 + i),
    sail: i % 2 === 0,
  }));
  const coast = { ...centre, profile: coastProfile(scene, centre), boats };
  const ring = (offset: number) => coastRing(coast, citySeed, offset);
  return { ...coast, rings: { shallow: ring(1.75), sand: ring(1.25), grass: ring(0.6) } };
}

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
  ctx.strokeStyle = scene.byNight(materials.waveCrest);
  ctx.lineWidth = 1;
  ctx.stroke();
}

/** A closed line without corners: it touches each side of the ring in its middle. */
function fillRing(scene: CityMapScene, ring: readonly Point[], colour: string) {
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
  ctx.fillStyle = colour;
  ctx.fill();
}

/** Trees on the meadows between the last houses and the beach. */
function pushGroves(scene: CityMapScene, coast: Coast) {
  const chance = (i: number, salt: number) => seededHash(scene.citySeed + i, salt);
  for (let i = 0; i < 150; i++) {
    const angle = fullTurn * chance(i, 160);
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
  fillRing(scene, coastRing(coast, citySeed, 1.42), byNight(materials.surf));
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
    fillPoly(scene, [at(0, -20), at(0, -3), at(9 * way, -4)], nightShade(scene, materials.canvas));
    drawLine(scene, at(0, -21), at(0, -2), byNight(mastColor), 0.8);
  } else fillRect(scene, place.x - 3, place.y - 6, 6, 4, palette.accent);
}
