import { toTenths } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';

/**
 * A photo while it is drawn, 120 wide and 90 high, y downward. The order of draws is part of the picture:
 * the same number must give the same photo for ever.
 */
export interface PhotoRecord {
  r: Rng;
  /** Day, morning, evening, overcast, night. A drawing may change it before it draws the sky. */
  tod: 0 | 1 | 2 | 3 | 4;
  /** Gradients that the drawing uses. */
  defs: string;
  /** Begins the id of each gradient. */
  id: string;
  /** False once the fault is repaired: then chance draws the same spot as before, and nothing is wrong there. */
  bad: boolean;
}

export type Drawing = (photo: PhotoRecord) => string;

/** Path data, its numbers with at most one decimal. */
export const path = (parts: TemplateStringsArray, ...values: number[]): string =>
  parts.reduce((text, part, i) => text + toTenths(values[i - 1] as number) + part);

// One element each; `extra` is further attributes

export const svgRect = (x: number, y: number, width: number, height: number, fill: string, extra = ''): string =>
  `<rect x="${toTenths(x)}" y="${toTenths(y)}" width="${toTenths(width)}" height="${toTenths(height)}" fill="${fill}" ${extra}/>`;

export const svgFillPath = (d: string, fill: string, extra = ''): string => `<path d="${d}" fill="${fill}" ${extra}/>`;

export const svgStrokePath = (d: string, color: string, width: number, extra = ''): string =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${toTenths(width)}" ${extra}/>`;

export const svgCircle = (cx: number, cy: number, r: number, fill: string, extra = ''): string =>
  `<circle cx="${toTenths(cx)}" cy="${toTenths(cy)}" r="${toTenths(r)}" fill="${fill}" ${extra}/>`;

export const svgEllipse = (cx: number, cy: number, rx: number, ry: number, fill: string, extra = ''): string =>
  `<ellipse cx="${toTenths(cx)}" cy="${toTenths(cy)}" rx="${toTenths(rx)}" ry="${toTenths(ry)}" fill="${fill}" ${extra}/>`;

/** What an engineer draws round a fault. Nothing else in a photo is that red. */
export const photoDefectRing = (cx: number, cy: number, r: number): string =>
  svgEllipse(cx, cy, 1.3 * r, r, 'none', 'stroke="#e8322a" stroke-width="1.6"');

export const photoWheel = (x: number, y: number, r = 4): string =>
  svgCircle(x, y, r, '#222') + svgCircle(x, y, 0.45 * r, '#a9adb0');

// Path data of many lines

const repeat = (count: number, line: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => line(i)).join('');

/** Lines to the right, one below the other; a negative step stacks them upward. */
export const hLines = (x: number, y: number, length: number, count: number, step: number): string =>
  repeat(count, (i) => path`M${x} ${y + i * step}h${length}`);

/** Lines downward, side by side. */
export const vLines = (x: number, y: number, length: number, count: number, step: number): string =>
  repeat(count, (i) => path`M${x + i * step} ${y}v${length}`);

/** Dots scattered over a box. */
export function photoDots(
  { r }: PhotoRecord,
  count: number,
  [x, y, width, height]: readonly [x: number, y: number, width: number, height: number],
  color: string,
  size: number,
  extra = '',
): string {
  const dots = repeat(count, () => path`M${x + r() * width} ${y + r() * height}h0`);
  return svgStrokePath(dots, color, size, `stroke-linecap="round" ${extra}`);
}

/** A colour that runs into its neighbour, for large surfaces: from top to bottom, or across. */
export function photoFade(photo: PhotoRecord, name: string, from: string, to: string, isAcross = false): string {
  const id = photo.id + name;
  const direction = isAcross ? '' : 'x2="0" y2="1"';
  photo.defs += `<linearGradient id="${id}" ${direction}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;
  return `url(#${id})`;
}
