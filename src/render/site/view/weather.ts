import { latticeNoise } from '../../../base/hash.ts';
import { mod } from '../../../base/numbers.ts';
import { offscreenContext, paintedOnce } from '../../common/canvas.ts';
import { strokeLines } from '../kit/faces.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';

// Snow and rain fall before the picture, whatever the player looks at. Every place follows from the clock alone.

/** What makes each flake and each drop different. */
const particles = Array.from({ length: 160 }, (_, n) => ({
  a: latticeNoise(n, 1),
  b: latticeNoise(n, 2),
  c: latticeNoise(n, 3),
  d: latticeNoise(n, 4),
}));
const dropCount = 120;

/** From far to near: up to which particle, pixels a millisecond, size and opacity. */
const snowLayers = [
  { until: 90, speed: 0.012, size: 1.3, alpha: 0.6 },
  { until: 142, speed: 0.026, size: 2.4, alpha: 0.9 },
  { until: 160, speed: 0.05, size: 5, alpha: 0.7 },
];

/** A soft white dot, 16 pixels wide. */
const flakeSprite = paintedOnce<void>(() => {
  const ctx = offscreenContext(16, 16);
  const glow = ctx.createRadialGradient(8, 8, 0, 8, 8, 8);
  glow.addColorStop(0, 'rgba(255,255,255,0.95)');
  glow.addColorStop(0.45, 'rgba(244,248,255,0.6)');
  glow.addColorStop(1, 'rgba(232,240,255,0)');
  ctx.fillStyle = glow;
  ctx.fillRect(0, 0, 16, 16);
  return ctx.canvas;
});

function drawSnow({ siteCtx: ctx, canvasW, canvasH, siteClock: time }: SiteScene) {
  ctx.fillStyle = '#ffffff';
  let first = 0;
  snowLayers.forEach(({ until, speed, size, alpha }, layer) => {
    ctx.globalAlpha = alpha;
    for (const { a, b, c, d } of particles.slice(first, until)) {
      const r = size * (0.75 + 0.5 * c);
      const sway = (8 + 10 * layer) * Math.sin(time / (1600 + 900 * d) + 9 * a);
      const x = mod(a * (canvasW + 40) + sway + time * 0.004 * (layer + 1), canvasW + 40) - 20;
      const y = mod(b * (canvasH + 40) + time * speed * (0.8 + 0.4 * c), canvasH + 40) - 20;
      if (layer === 0) ctx.fillRect(x, y, r, r);
      else ctx.drawImage(flakeSprite(), x - r, y - r, 2 * r, 2 * r);
    }
    first = until;
  });
  ctx.globalAlpha = 1;
}

const [rainByDay, rainByNight] = ['rgba(110,130,155,0.35)', 'rgba(170,190,215,0.3)'];
/** Pixels to the left for each one down. */
const slant = 0.22;

function drawRain(scene: SiteScene) {
  const { canvasW, canvasH, siteClock: time, byNight } = scene;
  const drops = particles.slice(0, dropCount).map(({ a, b, c }) => {
    const length = 9 + 12 * c;
    const y = mod(b * (canvasH + 60) + time * (0.5 + 0.35 * c), canvasH + 60) - 30;
    const x = mod(a * (canvasW + 60) - slant * y, canvasW + 60) - 30;
    return [
      { x, y },
      { x: x - slant * length, y: y + length },
    ];
  });
  strokeLines(scene, drops, byNight([rainByDay, rainByNight]), 1);
}

/** One ring in each puddle, that grows, fades and comes back elsewhere. */
function drawRings(scene: SiteScene) {
  const { siteCtx: ctx, sitePuddles, siteClock, viewScale } = scene;
  ctx.lineWidth = 1;
  sitePuddles.forEach(([i, j, h, size], n) => {
    const { x, y } = sitePoint(scene, i, j, h);
    const r = size * viewScale;
    const time = siteClock / 900 + latticeNoise(n, 7);
    const cycle = Math.floor(time);
    const grown = time - cycle;
    const [cx, cy] = [x + (latticeNoise(n, cycle) - 0.5) * r, y + (latticeNoise(cycle, n) - 0.5) * 0.4 * r];
    ctx.beginPath();
    ctx.ellipse(cx, cy, 0.3 * r * grown + 1, 0.15 * r * grown + 0.5, 0, 0, 2 * Math.PI);
    ctx.strokeStyle = `rgba(255,255,255,${(0.5 * (1 - grown)).toFixed(3)})`;
    ctx.stroke();
  });
}

/** What falls over the site. Where snow lies, no rain falls. */
export function drawSiteWeather(scene: SiteScene) {
  const { reducedMotion, sitePalette } = scene;
  if (reducedMotion) return;
  if (sitePalette.snow) return drawSnow(scene);
  if (!sitePalette.rain) return;
  drawRain(scene);
  drawRings(scene);
}
