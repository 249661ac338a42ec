/*
 * Paints one frame of the tower from back to front, so that later shapes cover earlier ones.
 * Heights count from the top of the base: storey n stands between (n - 1) and n slab heights.
 * Nothing is remembered between frames, since squash and burst follow from the clock and the time
 * of the drop.
 */
import { hslColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { townColors } from '../../../render/common/town-colors.ts';
import { drawScaled, type GameScene, land, moved } from './motion.ts';
import { slabHeight, slabHue, type Tower, type TowerSlab } from './tower-rules.ts';
import { drawBlock, drawSlab, skyColor, type TowerScene, towerScene, tracePath } from './tower-slabs.ts';
import { drawTowerWords } from './tower-words.ts';

/** How deep the base reaches. */
const baseDepth = 400;

function drawSky(scene: TowerScene, hue: number): void {
  const { ctx, theme, width, height } = scene;
  const sky = ctx.createLinearGradient(0, 0, 0, height);
  sky.addColorStop(0, skyColor(scene, hue));
  sky.addColorStop(1, theme.isNight ? hslColor(hue, 0.24, 0.08) : hslColor(hue, 0.45, 0.8));
  ctx.fillStyle = sky;
  ctx.fillRect(0, 0, width, height);
}

const baseFaces = {
  day: { top: '#9a9ea6', right: '#7d828a', left: '#6c717a' },
  night: { top: '#3a3c42', right: '#2c2e34', left: '#222429' },
};

function drawTopSlab(scene: TowerScene, slab: TowerSlab, place: number, placedAt: number): void {
  const foot = (place - 1) * slabHeight;
  const middle = scene.project(slab.x + slab.w / 2, slab.z + slab.d / 2, foot);
  // Scaled around the middle of its foot, so it stays on the storey below: 0.92 of its height at
  // the drop, just above 1 on the way, exactly 1 after 0.2 seconds.
  const squash = 0.92 + 0.08 * land(moved(scene, placedAt, 0.2));
  drawScaled(scene, middle, [1, squash], () => drawSlab(scene, slab, foot, slabHue(place)));
}

/** Around an exact drop: an outline that grows and fades, and sparks that rise. */
function drawBurst(scene: TowerScene, slab: TowerSlab, place: number, at: number): void {
  const { ctx, theme, project, clock, isCalm } = scene;
  const age = clock - at;
  if (isCalm || age > 1.2) return;
  const { x, z, w, d } = slab;
  const top = place * slabHeight;
  // The outline is gone after about 0.45 seconds, 10 units wider on each side; the sparks last
  // until about 1.1.
  const ring = 1 - 2.2 * age;
  if (ring > 0) {
    const wide = 22 * age;
    const [left, right, back, front] = [x - wide, x + w + wide, z - wide, z + d + wide];
    ctx.globalAlpha = ring;
    ctx.strokeStyle = '#ffffff';
    ctx.lineWidth = 2;
    ctx.beginPath();
    tracePath(ctx, [project(left, back, top), project(right, back, top), project(right, front, top)]);
    ctx.lineTo(...project(left, front, top));
    ctx.closePath();
    ctx.stroke();
  }
  ctx.globalAlpha = Math.max(0, 1 - 0.9 * age);
  ctx.fillStyle = theme.isNight ? townColors.litOffice : theme.lit;
  for (let i = 0; i < 26; i++) {
    // Hashed, not random: a spark must keep its place and speed from frame to frame, or it would
    // flicker instead of rising.
    const luck = (salt: number) => seededHash(i + 26 * place, salt);
    const [sparkX, sparkY] = project(x + w * luck(1), z + d * luck(2), top + (20 + 50 * luck(3)) * age);
    ctx.fillRect(sparkX - 1, sparkY - 1, 2, 2);
  }
  // Without this, whatever is drawn next would inherit the sparks' faintness.
  ctx.globalAlpha = 1;
}

function drawFalling(scene: TowerScene, { falling }: Tower, isBehind: boolean): void {
  if (scene.isCalm) return;
  for (const piece of falling) {
    if (piece.isBehind === isBehind) drawSlab(scene, piece.slab, piece.height, piece.hue, piece.opacity);
  }
}

export function drawTower(flat: GameScene, size: { width: number; height: number }, tower: Tower): void {
  const scene = towerScene(flat, size, tower.camera);
  const { slabs, moving, drops, ending } = tower;
  const count = slabs.length;
  drawSky(scene, tower.hue);
  drawFalling(scene, tower, true);

  const [base] = slabs as [TowerSlab];
  drawBlock(scene, base, [-baseDepth, 0], scene.theme.isNight ? baseFaces.night : baseFaces.day);
  slabs.forEach((slab, place) => {
    // The base has no drop, so storey 1 belongs to `drops[0]`, and the base, already drawn, is
    // skipped here.
    const drop = drops[place - 1];
    if (!drop) return;
    if (place === count - 1) drawTopSlab(scene, slab, place, drop.at);
    else drawSlab(scene, slab, (place - 1) * slabHeight, slabHue(place));
  });
  // After a miss this same slab is among the falling ones and would be seen twice.
  if (!ending) drawSlab(scene, moving, (count - 1) * slabHeight, slabHue(count));

  // A pass of its own, so that no storey covers a burst.
  slabs.forEach((slab, place) => {
    const drop = drops[place - 1];
    if (drop && drop.streak > 0) drawBurst(scene, slab, place, drop.at);
  });
  drawFalling(scene, tower, false);
  drawTowerWords(scene, tower);
}
