/*
 * Paints what lies flat on the ground: puddles, which turn to ice in snow, and the ruts of wheels.
 * Shapes are worked out in ground units and then projected, either through `traceOnPlane`, which
 * leaves a path on the canvas to be filled or stroked, or point by point through `sitePoint`. A
 * puddle is also noted in `scene.sitePuddles`, so drawing one changes the scene as well as the
 * picture.
 */
import type { Pair } from '../../common/theme.ts';
import { strokePolyline } from '../kit/faces.ts';
import { glowSprite, traceOnPlane } from '../kit/marks.ts';
import { type Place, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';

/** From top to bottom. */
interface Water {
  upper: Pair;
  lower: Pair;
}
const water: Water = { upper: ['#cfe0ea', '#5a5a72'], lower: ['#8fb4cc', '#3c4460'] };
const ice: Water = { upper: ['#eaf3f8', '#7f92a8'], lower: ['#bcd2e0', '#4c5a70'] };
const rim: Pair = ['rgba(110,84,56,0.28)', 'rgba(16,12,18,0.3)'];
const iceRim = 'rgba(90,110,130,0.12)';
const outline: Pair = ['rgba(255,255,255,0.35)', 'rgba(150,150,180,0.22)'];

/** Where a painter of the still picture leaves water, or ice in a snowy winter; the rain finds it again. */
export function drawPuddle(scene: SiteScene, i: number, j: number, rx: number, ry: number, h = 0.04, angle = 0) {
  // Leaving here also keeps a shadow pass from adding the puddle to the scene's list.
  if (scene.shadowPass) return;
  const { siteCtx: ctx, viewScale: s, sitePalette, siteNight, byNight } = scene;
  const { snow } = sitePalette;
  const { x, y } = sitePoint(scene, i, j, h);
  // Leaves the outline on the canvas as the current path, for the fill or stroke that follows;
  // `size` scales both radii.
  const trace = (size: number) =>
    traceOnPlane(scene, 't', [i, j, h], (ground) => ground.ellipse(0, 0, size * rx, size * ry, angle, 0, 2 * Math.PI));

  // The rim is a fifth larger and goes first, so only its outer ring shows round the water.
  trace(1.2);
  ctx.fillStyle = snow ? iceRim : byNight(rim);
  ctx.fill();

  const { upper, lower } = snow ? ice : water;
  // The gradient is measured on the screen and runs straight down, whatever the puddle's `angle`.
  const surface = ctx.createLinearGradient(0, y - ry * s, 0, y + ry * s);
  surface.addColorStop(0, byNight(upper));
  surface.addColorStop(1, byNight(lower));
  trace(1);
  ctx.fillStyle = surface;
  ctx.fill();
  ctx.strokeStyle = byNight(outline);
  ctx.lineWidth = 1;
  ctx.stroke();

  traceOnPlane(scene, 't', [i, j, h], (ground) => {
    // The gleam's centre lies off the puddle's own, so the whole plane is turned, not just the
    // ellipse; otherwise the gleam would stay behind when the puddle turns.
    ground.rotate(angle);
    ground.ellipse(-0.15 * rx, -0.2 * ry, 0.6 * rx, 0.45 * ry, 0, 1.1 * Math.PI, 1.6 * Math.PI);
  });
  ctx.strokeStyle = 'rgba(255,255,255,0.6)';
  ctx.lineWidth = Math.max(1, 0.08 * s);
  ctx.stroke();

  if (snow) {
    const crack = [
      { x: x - 0.4 * rx * s, y },
      { x: x + 0.1 * rx * s, y: y - 0.2 * ry * s },
      { x: x + 0.5 * rx * s, y: y + 0.1 * ry * s },
    ];
    strokePolyline(scene, crack, 'rgba(255,255,255,0.7)', 0.8);
  } else if (siteNight) {
    glowSprite(scene, x + 0.3 * rx * s, y - 0.1 * ry * s, 0.8 * s, '255,230,170', 0.35);
  }
  // The record keeps the place, the height and the first radius. `ry` and `angle` are not passed
  // on.
  scene.sitePuddles.push([i, j, h, rx]);
}

const rut: Pair = ['rgba(110,80,50,0.2)', 'rgba(24,16,20,0.2)'];
const rutInSnow: Pair = ['rgba(120,120,110,0.3)', 'rgba(40,46,56,0.35)'];
const tread: Pair = ['rgba(90,64,40,0.12)', 'rgba(14,10,16,0.12)'];

/** The points moved aside, each at right angles to the way there. */
function besidePath(points: readonly Place[], offset: number): Place[] {
  return points.map(([i, j], n) => {
    // An end point has one neighbour and stands in for the other, so its direction is that of the
    // single stretch beside it.
    const [before, after] = [points[n - 1] ?? [i, j], points[n + 1] ?? [i, j]];
    const [di, dj] = [after[0] - before[0], after[1] - before[1]];
    // Where both neighbours coincide there is no direction. Dividing by 1 then leaves the point
    // where it is instead of giving NaN.
    const length = Math.hypot(di, dj) || 1;
    // On a path towards larger i, an offset of 0.95 adds 0.95 to j; a negative one falls on the
    // other side.
    return [i - (dj / length) * offset, j + (di / length) * offset];
  });
}

/** What the wheels of trucks leave along a path, `offset` units to either side of it. */
export function drawWheelRuts(scene: SiteScene, points: readonly Place[], offset = 0.95, h = 0.03) {
  const { siteCtx: ctx, viewScale, sitePalette, byNight } = scene;
  const width = Math.max(1, 0.42 * viewScale);
  const color = byNight(sitePalette.snow ? rutInSnow : rut);
  ctx.lineCap = 'round';
  for (const side of [-offset, offset]) {
    const track = besidePath(points, side).map(([i, j]) => sitePoint(scene, i, j, h));
    strokePolyline(scene, track, color, width);
    // The tread is a narrower dashed line over the same track. The dashes stay set on the context,
    // so they must be cleared before the next solid stroke.
    ctx.setLineDash([0.35 * width, 0.5 * width]);
    strokePolyline(scene, track, byNight(tread), 0.7 * width);
    ctx.setLineDash([]);
  }
  ctx.lineCap = 'butt';
}
