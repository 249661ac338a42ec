/*
 * Paints what stands along the streets, such as lamps, benches and traffic lights, each from a
 * ground position (i, j), with stroke and glow sizes scaled by viewScale. Parts are painted from
 * back to front, because nothing here hides a later part behind an earlier one. In the shadow pass
 * nothing is drawn. Lamp light is separate from the post, so a caller can lay it with the ground
 * and paint the post after whoever walks between. No state is kept between calls.
 */
import { fillEllipse } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { fillFaceX, fillFaceY, strokeLines } from '../kit/faces.ts';
import { glowSprite, lightPool, planeEllipse, planeText } from '../kit/marks.ts';
import { type Axis, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { glowColors, pools, siteColors } from '../kit/site-colors.ts';
import { texturedBox } from '../kit/textured.ts';
import { bushColor } from '../kit/trees.ts';

const lampHead: Pair = ['#e9eef0', townColors.lamp];
/**
 * How far the head hangs out from the pole. Light and post both subtract it from i, so the pool
 * stays under the head.
 */
const lampReach = 0.4;
/** Right below the lamp. Soft, too: one would see the edge of a flat disc on the paving. */
const brightestLight = { rgb: '255,226,160', alpha: 0.2 };

/** What a lamp throws on the ground. Apart from the lamp where people and cars pass between the two. */
export function drawLampLight(scene: SiteScene, i: number, j: number) {
  if (scene.shadowPass || !scene.siteNight) return;
  lightPool(scene, i - lampReach, j, 0, 3, pools.streetLamp);
  lightPool(scene, i - lampReach, j, 0, 1.9, brightestLight);
}

/** Its arm points toward smaller i. */
export function drawLampPost(scene: SiteScene, i: number, j: number) {
  if (scene.shadowPass) return;
  const { siteCtx: ctx, viewScale: s, siteNight, byNight } = scene;
  const pole = byNight(siteColors.pole);
  const top = sitePoint(scene, i, j, 4.2);
  const { x, y } = sitePoint(scene, i - lampReach, j, 4.2);
  // Widths scale with the view but stay at least 1: at a scale of 5 the pole would be 0.5 wide and
  // gets 1.
  strokeLines(scene, [[sitePoint(scene, i, j), top]], pole, Math.max(1, 0.1 * s));
  strokeLines(scene, [[top, { x, y }]], pole, Math.max(1, 0.08 * s));
  fillEllipse(ctx, x, y + 1, 0.3 * s, 0.15 * s, byNight(lampHead));
  // Canvas y grows downward, so the glow sits a little below the head, whose centre is at y + 1.
  if (siteNight) glowSprite(scene, x, y + 1 + 0.4 * s, 2.4 * s, glowColors.bulb, 0.55);
}

/**
 * For a lamp with nobody between light and post. The light goes first, or it would lie over the
 * foot of its own post.
 */
export function drawStreetLamp(scene: SiteScene, i: number, j: number) {
  drawLampLight(scene, i, j);
  drawLampPost(scene, i, j);
}

const seatHeight = 0.45;
const underSeat: Pair = ['rgba(40,30,34,0.5)', 'rgba(12,14,30,0.55)'];

/** A wooden bench over its footprint. */
export function drawSeat(scene: SiteScene, i0: number, j0: number, i1: number, j1: number, h = 0) {
  if (scene.shadowPass) return;
  const timber = scene.byNight(siteColors.smallTimber);
  texturedBox(scene, i0, j0, i1, j1, h, seatHeight, timber, { tx: 'plank', m: 0.8, ao: false });
  // Between its two legs one sees through.
  const [gap, shade] = [h + 0.27, scene.byNight(underSeat)];
  // The shade goes on the longer of the two sides turned to the viewer, at j1 or i1. It covers the
  // lower 0.27 of 0.45, so 0.18 is left as the board, and 0.2 at either end as legs. A square
  // footprint takes the i1 side.
  if (i1 - i0 > j1 - j0) fillFaceY(scene, j1, i0 + 0.2, i1 - 0.2, h, gap, shade);
  else fillFaceX(scene, i1, j0 + 0.2, j1 - 0.2, h, gap, shade);
}

/** From its corner on, along an axis. */
export function drawBench(scene: SiteScene, i: number, j: number, axis: Axis = 'x') {
  if (axis === 'x') drawSeat(scene, i, j, i + 1.6, j + 0.45);
  else drawSeat(scene, i, j, i + 0.45, j + 1.6);
}

const bushLight: Pair = ['rgba(255,255,255,0.28)', 'rgba(180,220,180,0.16)'];

export function drawStreetBush(scene: SiteScene, i: number, j: number) {
  if (scene.shadowPass) return;
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const { x, y } = sitePoint(scene, i, j);
  // Offsets and radii are in site units and scaled here; up is subtracted because canvas y grows
  // downward.
  const leaves = (dx: number, up: number, rx: number, ry: number, color: string) =>
    fillEllipse(ctx, x + dx * s, y - up * s, rx * s, ry * s, color);
  // The shadow is a plain ellipse under the leaves, since the bush takes no part in the shadow
  // pass. The highlight has to come last to lie on the leaves.
  leaves(0.1, 0.02, 0.95, 0.35, byNight(townColors.shadow));
  leaves(0, 0.5, 0.9, 0.6, bushColor(scene));
  leaves(-0.3, 0.7, 0.4, 0.25, byNight(bushLight));
}

const signalHead = '#2a2d31';
const unlit = 'rgba(60,60,60,0.9)';
/** From the lowest lamp up. */
const signalLamps = [
  { color: '#3cdc78', glow: '60,220,110' },
  { color: unlit, glow: '' },
  { color: siteColors.signalRed[0], glow: '255,60,40' },
] as const;

/** It never changes. */
export function drawTrafficLight(scene: SiteScene, i: number, j: number, green: boolean) {
  if (scene.shadowPass) return;
  const { viewScale: s, siteNight, byNight } = scene;
  const pole = [sitePoint(scene, i, j, 0.14), sitePoint(scene, i, j, 3.3)];
  strokeLines(scene, [pole], byNight(siteColors.pole), Math.max(1, 0.11 * s));
  texturedBox(scene, i - 0.2, j - 0.2, i + 0.2, j + 0.2, 2.2, 1.1, signalHead, { ao: false, snow: false });
  signalLamps.forEach(({ color, glow }, n) => {
    // Index 0 is the lowest lamp and 2 the top one, so the middle lamp is never lit.
    const lit = n === (green ? 0 : 2);
    // Gives 2.4, 2.72 and 3.04, all within the head, which reaches from 2.2 to 3.3.
    const height = 2.4 + 0.32 * n;
    // The size is in site units, where 1 / s is one canvas unit: when zoomed far out the lamps
    // stay visible.
    planeEllipse(scene, 'x', i + 0.2, j, height, Math.max(0.1, 1 / s), lit ? color : unlit);
    if (!lit || !siteNight) return;
    const { x, y } = sitePoint(scene, i + 0.2, j, height);
    glowSprite(scene, x, y, 1.2 * s, glow, 0.8);
  });
}

const shelterGlass: Pair = ['rgba(150,190,220,0.45)', 'rgba(120,160,190,0.3)'];
const shelterRoof: Pair = ['#2f6fb5', siteColors.shelterRoof[1]];
const rightPost: Pair = ['#5d656b', '#5d656b'];
export const stopSign: Pair = ['#f2e6c4', '#c9b48a'];

/** Where the bus of the main street stops. */
export function drawBusShelter(scene: SiteScene, i: number, j: number) {
  if (scene.shadowPass) return;
  const { viewScale: s, byNight } = scene;
  // From the back to the front: glass, posts, bench, roof, sign. The roof starts at 2.25 and the
  // posts end at 2.3, so it must follow them to cover their tops.
  fillFaceY(scene, j + 0.15, i, i + 2.6, 0.2, 2.2, byNight(shelterGlass));
  const posts = [
    [i, siteColors.pole],
    [i + 2.6, rightPost],
  ] as const;
  for (const [place, color] of posts) {
    const post = [sitePoint(scene, place, j + 0.15), sitePoint(scene, place, j + 0.15, 2.3)];
    strokeLines(scene, [post], byNight(color), Math.max(1, 0.09 * s));
  }
  drawSeat(scene, i + 0.3, j + 0.4, i + 2.3, j + 0.85);
  texturedBox(scene, i - 0.1, j - 0.2, i + 2.8, j + 1.1, 2.25, 0.12, byNight(shelterRoof), { ao: false });
  // Just in front of the roof's edge at j + 1.1; the letter lies another 0.01 nearer, and is
  // painted after its board.
  fillFaceY(scene, j + 1.12, i + 2.65, i + 3.1, 0.2, 2.1, byNight(stopSign));
  planeText(scene, 'y', i + 2.72, j + 1.13, 2, 'A', 0.4, '#2f6fb5', 0.4);
}
