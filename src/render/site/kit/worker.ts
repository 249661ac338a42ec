/*
 * Paints one person with plain canvas calls, in pixels around the feet. The exported function
 * settles measure, place and gait once, packs them in a Figure, and hands this to one painter for
 * each part of the body. They run from back to front, each covering the ends of the one before.
 * The arms give back the working hand, from which shovel and welding sparks are then drawn.
 * Nothing is remembered between frames: movement comes from the scene's clock, the caller's step
 * and the seed.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { fillEllipse, type Point, roundRectPath } from '../../common/canvas.ts';
import { townColors } from '../../common/town-colors.ts';
import { strokeLines } from './faces.ts';
import { glowSprite } from './marks.ts';
import { sitePoint } from './projection.ts';
import type { SiteScene } from './scene.ts';
import { clothColours, glowColors, hairColours, siteColors, skinTones } from './site-colors.ts';

/**
 * The part painters get these options as they were passed, without the defaults, so a missing
 * field reaches them as undefined.
 */
export interface FigureOptions {
  /** Decides skin, hair, clothes and the beat of the tool. */
  seed?: number;
  /** A resident or passer-by in plain trousers; missing: a worker. */
  kind?: 'res';
  /** None; safety vest; vest of foremen, engineers and signallers. */
  vest?: 0 | 1 | 2;
  /** Colours of a hard hat, and of a load in both arms. */
  hat?: string;
  /**
   * Wins over a tool: with both set, the arms hold the load and no shovel or sparks appear.
   */
  carry?: string;
  /** One arm works; with a tool that can be seen, or without. */
  tool?: boolean;
  /**
   * Shovel and sparks need tool as well, since they start from the working hand; the welder's mask
   * does not. With hold the hand keeps still.
   */
  tk?: 'weld' | 'shovel' | 'hold';
  /**
   * Without it, or under reduced motion, step has no effect and the figure stands.
   */
  walk?: boolean;
  /** Stride in radians, from `walkCycle`. */
  step?: number;
  /**
   * Multiplies sideways offsets: 1 looks to the right of the screen, -1 to the left.
   */
  face?: 1 | -1;
}

const shadow = 'rgba(20,24,40,0.28)';
const outline = 'rgba(20,24,40,0.35)';
const residentTrousers = ['#34404e', '#6b5a48', '#6a6f78'] as const;
const boots = townColors.tyre;
const sparkColor = '#ffe9a0';
/**
 * How long one pattern of sparks stays before the next replaces it.
 */
const sparkMs = 70;

type Ctx = CanvasRenderingContext2D;

function fillBlock(ctx: Ctx, x: number, y: number, w: number, h: number, color: string) {
  ctx.fillStyle = color;
  ctx.fillRect(x, y, w, h);
}

/** A figure under way: S is its measure in pixels, p its feet, `top` the height of its shoulders on the screen. */
interface Figure {
  scene: SiteScene;
  S: number;
  p: Point;
  top: number;
  /**
   * Pixels by which hips and shoulders rise while the feet stay down.
   */
  bob: number;
  /**
   * From -1 to 1; 0 stands still with the legs side by side.
   */
  swing: number;
  face: 1 | -1;
  seed: number;
  options: FigureOptions;
}

function drawLegs({ scene, S, p, bob, swing, face, seed, options }: Figure) {
  const { siteCtx: ctx, byNight } = scene;
  const trousers = options.kind === 'res' ? cycle(residentTrousers, seed) : byNight(siteColors.workTrousers);
  // The legs take this with opposite signs. At S = 20 and swing 1 one foot is 4.4 pixels ahead and
  // the other as far behind.
  const stride = 0.22 * S * swing * face;
  const hip = p.y - 0.85 * S - bob;
  const foot = p.y - 0.05 * S;
  const legs = [
    [
      { x: p.x - 0.1 * S, y: hip },
      { x: p.x - 0.1 * S + stride, y: foot },
    ],
    [
      { x: p.x + 0.1 * S, y: hip },
      { x: p.x + 0.1 * S - stride, y: foot },
    ],
  ];
  strokeLines(scene, legs, trousers, 0.2 * S);
  // Left edges of the boots. They take the same stride as the feet above, or the boots would come
  // off the legs.
  for (const x of [-0.2 * S + stride, 0.02 * S - stride]) {
    fillBlock(ctx, p.x + x, p.y - 0.1 * S, 0.18 * S, 0.1 * S, boots);
  }
}

/** Draws both arms, and returns the hand that holds a tool. */
function drawArms({ scene, S, p, top, swing, face, seed, options }: Figure, sleeve: string): Point | null {
  const shoulder = (side: number) => ({ x: p.x + side * S, y: top + 0.12 * S });
  const draw = (...arms: Point[][]) => strokeLines(scene, arms, sleeve, 0.15 * S);
  if (options.carry) {
    // The same shift as that of the load in drawSiteWorker, so that the hands end at its two
    // edges. Change both together.
    const reach = 0.2 * S * face;
    draw(
      [shoulder(-0.24), { x: p.x - 0.3 * S + reach, y: top + 0.4 * S }],
      [shoulder(0.24), { x: p.x + 0.3 * S + reach, y: top + 0.4 * S }],
    );
    return null;
  }
  if (options.tool) {
    const rests = scene.reducedMotion || options.tk === 'hold';
    // A stroke takes about 1.6 seconds (2π × 260 ms) and goes half a radian either way. The seed
    // shifts the beat, so that neighbours do not work in step.
    const angle = rests ? 0.3 : 0.5 * Math.sin(scene.siteClock / 260 + seed);
    // A flat ellipse around a point before the chest. At rest, with angle 0.3, the hand is about
    // 0.55 S ahead and 0.37 S below the shoulders.
    const hand = {
      x: p.x + S * (0.24 + 0.32 * Math.cos(angle)) * face,
      y: top + S * (0.3 + 0.25 * Math.sin(angle)),
    };
    draw([shoulder(0.24 * face), hand], [shoulder(-0.24 * face), { x: p.x - 0.28 * S * face, y: top + 0.55 * S }]);
    return hand;
  }
  const sway = 0.15 * S * swing;
  draw(
    [shoulder(-0.24), { x: p.x - 0.26 * S - sway, y: top + 0.58 * S }],
    [shoulder(0.24), { x: p.x + 0.26 * S + sway, y: top + 0.58 * S }],
  );
  return null;
}

function drawTorso({ scene, S, p, top, options }: Figure, color: string) {
  const { siteCtx: ctx, byNight } = scene;
  roundRectPath(ctx, p.x - 0.25 * S, top, 0.5 * S, 0.62 * S, 0.12 * S);
  ctx.fillStyle = color;
  ctx.fill();
  ctx.strokeStyle = outline;
  // The lower limit keeps the outline visible on small figures: at S = 5.2 it would be only 0.26
  // pixels wide.
  ctx.lineWidth = Math.max(0.6, 0.05 * S);
  ctx.stroke();
  if (!options.vest) return;
  const stripe = byNight(siteColors.vestStripe);
  fillBlock(ctx, p.x - 0.25 * S, top + 0.2 * S, 0.5 * S, 0.05 * S, stripe);
  fillBlock(ctx, p.x - 0.25 * S, top + 0.36 * S, 0.5 * S, 0.07 * S, stripe);
}

function drawHardHat(ctx: Ctx, S: number, x: number, y: number, face: number, color: string) {
  ctx.strokeStyle = shadeColor(color, 0.9);
  ctx.lineWidth = Math.max(0.6, 0.05 * S);
  ctx.fillStyle = color;
  ctx.beginPath();
  // On a canvas, where y grows downward, π to 2π runs over the top: the upper half of a circle,
  // standing on the brim.
  ctx.arc(x, y, 0.24 * S, Math.PI, 2 * Math.PI);
  ctx.fill();
  ctx.stroke();
  ctx.beginPath();
  ctx.ellipse(x + 0.04 * S * face, y, 0.32 * S, 0.07 * S, 0, 0, 2 * Math.PI);
  ctx.fill();
  ctx.stroke();
  fillEllipse(ctx, x - 0.07 * S, y - 0.11 * S, 0.07 * S, 0.07 * S, 'rgba(255,255,255,0.5)');
}

function drawHead({ scene: { siteCtx: ctx }, S, p, top, face, seed, options }: Figure) {
  const middle = top - 0.22 * S;
  fillEllipse(ctx, p.x, middle, 0.2 * S, 0.2 * S, cycle(skinTones, seed));
  // The mask sits a little toward the face, and comes before the hat so that the hat overlaps its
  // upper edge.
  if (options.tk === 'weld') {
    fillBlock(ctx, p.x - 0.2 * S + 0.04 * S * face, middle - 0.12 * S, 0.36 * S, 0.26 * S, townColors.tyre);
  }
  if (options.hat) return drawHardHat(ctx, S, p.x, middle - 0.04 * S, face, options.hat);
  ctx.beginPath();
  ctx.arc(p.x, middle - 0.05 * S, 0.2 * S, 1.05 * Math.PI, -0.05);
  ctx.closePath();
  // Dropping two bits changes the hair only with every fourth seed, while the skin follows each
  // seed; otherwise the two would change in step.
  ctx.fillStyle = cycle(hairColours, seed >> 2);
  ctx.fill();
}

function drawShovel({ scene, S, p, face }: Figure, hand: Point) {
  const { siteCtx: ctx, byNight } = scene;
  // The upper end follows the hand in both directions, the lower one only sideways: its height
  // hangs on the feet, so the blade stays near the ground.
  const shaft = [
    { x: hand.x - 0.25 * S * face, y: hand.y - 0.3 * S },
    { x: hand.x + 0.35 * S * face, y: p.y - 0.15 * S },
  ];
  strokeLines(scene, [shaft], byNight(siteColors.board), Math.max(1, 0.08 * S));
  fillEllipse(ctx, hand.x + 0.42 * S * face, p.y - 0.1 * S, 0.16 * S, 0.08 * S, byNight(siteColors.lightSteel));
}

function drawWelding({ scene, S, face, seed }: Figure, { x, y }: Point) {
  const { siteClock, siteNight } = scene;
  glowSprite(scene, x, y, (siteNight ? 2.4 : 1.2) * S, glowColors.weld, siteNight ? 0.95 : 0.6);
  const wave = Math.floor(siteClock / sparkMs);
  const sparks = Array.from({ length: 7 }, (_, n) => {
    // The clock's wave takes the place of a stored list of sparks. A noise of 0.5 gives 1.6
    // radians, almost straight down.
    const angle = latticeNoise(wave + n, seed) * 3.6 - 0.2;
    const length = S * (0.25 + latticeNoise(n, wave) * 0.6);
    // Longer sparks sag more, by 0.3 of their length.
    const end = { x: x + Math.cos(angle) * length * face, y: y + Math.sin(angle) * length * 0.9 + 0.3 * length };
    return [{ x, y }, end];
  });
  strokeLines(scene, sparks, sparkColor, 1);
}

/** A person whose feet stand at a place; about 1.8 units tall, and never less than ten pixels. */
export function drawSiteWorker(scene: SiteScene, i: number, j: number, h: number, options: FigureOptions = {}) {
  const { siteCtx: ctx, viewScale, byNight, reducedMotion } = scene;
  const { seed = 0, vest = 0, walk = false, step = 0, face = 1, carry, tk } = options;
  // The lower limit takes over where viewScale is below about 5.5.
  const S = Math.max(5.2, 0.95 * viewScale);
  const moves = walk && !reducedMotion;
  // The body is highest when the legs pass each other (step 0) and lowest at full stride (step
  // π/2).
  const [swing, bob] = moves ? [Math.sin(step), Math.abs(Math.cos(step)) * 0.05 * S] : [0, 0];
  const p = sitePoint(scene, i, j, h);
  const top = p.y - 1.42 * S - bob;
  const figure: Figure = { scene, S, p, top, bob, swing, face, seed, options };

  fillEllipse(ctx, p.x, p.y, 0.42 * S, 0.17 * S, shadow);
  // The context is shared with other painters, so its line cap is put back at the end.
  const { lineCap } = ctx;
  ctx.lineCap = 'round';
  drawLegs(figure);
  const shirt = cycle(clothColours, seed);
  const torso = [shirt, byNight(siteColors.vest), byNight(siteColors.secondVest)][vest] as string;
  // Without a vest the sleeves are a darker shade of the shirt, or arms and torso would run
  // together.
  const hand = drawArms(figure, vest ? byNight(siteColors.sleeve) : shadeColor(shirt, 0.85));
  drawTorso(figure, torso);
  drawHead(figure);
  // After the torso, since the load is held before the chest.
  if (carry) fillBlock(ctx, p.x - 0.3 * S + 0.2 * S * face, top + 0.28 * S, 0.6 * S, 0.26 * S, carry);
  if (hand && tk === 'shovel') drawShovel(figure, hand);
  if (hand && tk === 'weld' && !reducedMotion) drawWelding(figure, hand);
  ctx.lineCap = lineCap;
}
