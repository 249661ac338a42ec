import { offscreenContext } from '../../common/canvas.ts';

export const tileSize = 128;

const darkTint = '18,20,34';
const lightTint = '255,255,255';

/** A texture only darkens or lightens what lies under it. */
export const tint = (alpha: number, light = false) => `rgba(${light ? lightTint : darkTint},${alpha.toFixed(3)})`;

/** One tile while it is painted. `draw` gives the next number of its own chance, from 0 to 1. */
export interface Tile {
  ctx: CanvasRenderingContext2D;
  draw(): number;
}

const largest = 2 ** 31 - 1;

/** The same tile for the same name, always. */
export function newTile(name: string): Tile {
  let seed = 9 + 131 * name.charCodeAt(0) + 977 * name.length;
  return {
    ctx: offscreenContext(tileSize, tileSize),
    draw() {
      seed = (seed * 16807) % largest;
      return seed / largest;
    },
  };
}

const between = (value: number, reach: number) =>
  [0, -tileSize, tileSize].filter((shift) => value + shift + reach > 0 && value + shift - reach < tileSize);

/** Paints a shape as often as it crosses an edge, so that no seam shows where tiles meet. `reach`: how far it goes. */
export function wrapped({ ctx }: Tile, x: number, y: number, reach: number, paint: () => void) {
  for (const dx of between(x, reach)) {
    for (const dy of between(y, reach)) {
      ctx.translate(dx, dy);
      paint();
      ctx.translate(-dx, -dy);
    }
  }
}

export function fillTileRect({ ctx }: Tile, x: number, y: number, w: number, h: number, color: string) {
  ctx.fillStyle = color;
  ctx.fillRect(x, y, w, h);
}

/** A soft round stain. */
export function spot(tile: Tile, x: number, y: number, r: number, alpha: number, light: boolean) {
  const { ctx } = tile;
  const stain = ctx.createRadialGradient(x, y, 0, x, y, r);
  stain.addColorStop(0, tint(alpha, light));
  stain.addColorStop(1, tint(0, light));
  wrapped(tile, x, y, r, () => {
    ctx.fillStyle = stain;
    ctx.fillRect(x - r, y - r, 2 * r, 2 * r);
  });
}

export function pebble(tile: Tile, x: number, y: number, rx: number, ry: number, angle: number, color: string) {
  const { ctx } = tile;
  ctx.fillStyle = color;
  wrapped(tile, x, y, rx, () => {
    ctx.beginPath();
    ctx.ellipse(x, y, rx, ry, angle, 0, 2 * Math.PI);
    ctx.fill();
  });
}

export function speckleNoise(tile: Tile, count: number, a0: number, a1: number, lightShare: number) {
  const { draw } = tile;
  for (let n = 0; n < count; n++) {
    const alpha = a0 + draw() * (a1 - a0);
    const color = tint(alpha, draw() < lightShare);
    const [x, y] = [draw() * tileSize, draw() * tileSize];
    fillTileRect(tile, x, y, 1 + draw() * 1.4, 1 + draw() * 0.9, color);
  }
}

/** Heights of a line that waves across the tile and meets itself at the edge. */
export const waveAt = (x: number, y: number, lift: number, frequency: number, phase: number) =>
  y + lift * Math.sin((x / tileSize) * 2 * Math.PI * frequency + phase);
