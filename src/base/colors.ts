import { clamp, roundHalfUp } from './numbers.ts';

type Channels = [red: number, green: number, blue: number];

const hexColor = /^#?([0-9a-f]{6})$/i;

/** Six hexadecimal digits, with or without "#"; any other text is a middle grey. */
export function hexToRgb(text: string | null | undefined): Channels {
  const digits = hexColor.exec(text ?? '')?.[1];
  if (!digits) return [128, 128, 128];
  const value = Number.parseInt(digits, 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** The channels of a hexadecimal or an `rgb(…)` text. */
export function colorChannels(text: string): Channels {
  if (!text.startsWith('rgb')) return hexToRgb(text);
  const [red = 128, green = 128, blue = 128] = (text.match(/\d+/g) ?? []).map(Number);
  return [red, green, blue];
}

const channel = (value: number) => clamp(roundHalfUp(value), 0, 255);
const rgbText = (channels: Channels) => `rgb(${channels.map(channel).join(',')})`;

export function rgbToHex(red: number, green: number, blue: number): string {
  return `#${[red, green, blue].map((value) => channel(value).toString(16).padStart(2, '0')).join('')}`;
}

/** Every channel times `factor`: below 1 darker, above 1 lighter. */
export function scaleColor(color: string, factor: number): string {
  const [red, green, blue] = colorChannels(color);
  return rgbText([red * factor, green * factor, blue * factor]);
}

/** By colour, then by factor: a text made of both would cost more than the shade. */
const shades = new Map<string, Map<number, string>>();
const mostShades = 4000;
let knownShades = 0;

/** `scaleColor` for painters, which shade the same few colours thousands of times a frame. */
export function shadeColor(color: string, factor: number): string {
  let factors = shades.get(color);
  const known = factors?.get(factor);
  if (known !== undefined) return known;
  if (knownShades > mostShades) {
    shades.clear();
    factors = undefined;
    knownShades = 0;
  }
  if (!factors) {
    factors = new Map();
    shades.set(color, factors);
  }
  const shade = scaleColor(color, factor);
  factors.set(factor, shade);
  knownShades++;
  return shade;
}

const between = (a: string, b: string, t: number): Channels => {
  const [from, to] = [colorChannels(a), colorChannels(b)];
  return [from[0] + (to[0] - from[0]) * t, from[1] + (to[1] - from[1]) * t, from[2] + (to[2] - from[2]) * t];
};

/** The share `t` of the way from one colour to another, as `rgb(…)`. */
export const blendColor = (a: string, b: string, t: number) => rgbText(between(a, b, t));

/** The same as hexadecimal text. */
export const mixColor = (a: string, b: string, t: number) => rgbToHex(...between(a, b, t));

/** Hue in degrees, saturation and lightness from 0 to 1. */
export function hslColor(hue: number, saturation: number, lightness: number): string {
  const spread = saturation * Math.min(lightness, 1 - lightness);
  const value = (n: number) => {
    const k = (n + hue / 30) % 12;
    return 255 * (lightness - spread * Math.max(-1, Math.min(k - 3, 9 - k, 1)));
  };
  return rgbToHex(value(0), value(8), value(4));
}

export function rgbaText(color: string, alpha: number): string {
  return `rgba(${colorChannels(color).join(',')},${alpha})`;
}
