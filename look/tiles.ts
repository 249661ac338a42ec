import type { Look } from './sheets.ts';

interface TileSize {
  width: number;
  height: number;
  /** The ground under the drawing; a variable of the theme or a colour. */
  ground?: string;
}

type Painter = (ctx: CanvasRenderingContext2D) => void;

const stateOf = (ctx: CanvasRenderingContext2D) => {
  const { a, b, c, d, e, f } = ctx.getTransform();
  return {
    transform: [a, b, c, d, e, f].map((value) => Math.round(value * 1e6) / 1e6).join(' '),
    opacity: ctx.globalAlpha,
    dash: ctx.getLineDash().join(' '),
    blending: ctx.globalCompositeOperation,
  };
};

/** Says what a painter has not put back: the next one would inherit it. */
function tellLeftovers(name: string, before: ReturnType<typeof stateOf>, after: ReturnType<typeof stateOf>): void {
  for (const key of Object.keys(before) as (keyof typeof before)[]) {
    if (before[key] !== after[key]) console.error(`${name} leaves its ${key}: ${after[key]} instead of ${before[key]}`);
  }
}

/**
 * A contact sheet: a named canvas for each drawing, side by side. A painter starts at the upper left corner,
 * in CSS pixels; one that fails says so and leaves the others their place.
 */
export function tiles(
  host: HTMLElement,
  look: Look,
  size: TileSize,
  painters: Readonly<Record<string, Painter>>,
): void {
  const sheet = document.createElement('div');
  sheet.style.cssText = 'display:flex;flex-wrap:wrap;gap:12px;padding:12px';
  for (const [name, paint] of Object.entries(painters)) {
    if (!name.toLowerCase().includes(look.only.toLowerCase())) continue;
    const canvas = document.createElement('canvas');
    canvas.width = size.width * look.zoom;
    canvas.height = size.height * look.zoom;
    canvas.style.cssText = `display:block;width:${size.width}px;height:${size.height}px;background:${size.ground ?? 'var(--panel)'}`;
    const tile = document.createElement('figure');
    tile.style.cssText = `margin:0;width:${size.width}px`;
    const caption = document.createElement('figcaption');
    caption.className = 'label';
    caption.textContent = name;
    tile.append(canvas, caption);
    sheet.append(tile);

    const ctx = canvas.getContext('2d');
    if (!ctx) throw new Error('This browser has no canvas.');
    ctx.scale(look.zoom, look.zoom);
    const before = stateOf(ctx);
    try {
      paint(ctx);
      tellLeftovers(name, before, stateOf(ctx));
    } catch (error) {
      caption.className = 'badt';
      console.error(name, error);
    }
  }
  host.append(sheet);
}
