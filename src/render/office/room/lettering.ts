import { pageFont } from '../../common/page-font.ts';

type Ctx = CanvasRenderingContext2D;

export const signFont = (size: number) => pageFont(700, size);

/** Sets the font for a text, smaller than asked where it would be wider than its room. Answers the size. */
export function fitFont(ctx: Ctx, text: string, size: number, room: number, fontOf = signFont): number {
  ctx.font = fontOf(size);
  const fitting = size * Math.min(1, room / Math.max(1, ctx.measureText(text).width));
  ctx.font = fontOf(fitting);
  return fitting;
}

/** Centred on a point, in the font that is set. */
export function fillCentredText(ctx: Ctx, text: string, x: number, y: number, color: string) {
  ctx.save();
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = color;
  ctx.fillText(text, x, y);
  ctx.restore();
}
