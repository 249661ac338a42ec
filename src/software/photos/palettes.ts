/*
 * Holds the colours that the drawings share, so that one material looks alike in different photos.
 * Lists are for a random pick, single colours for fixed use, and the functions at the end derive
 * tones by mixing a colour with shadow, black or white.
 */
import { mixColor } from '../../base/colors.ts';

/**
 * The row number is the time of day, tod, of a photo, so rows keep their places; photo.ts treats 4
 * as night and lays its tint on more thickly.
 */
interface SkyRow {
  top: string;
  horizon: string;
  /** Laid over the finished photo; empty: none. */
  tint: string;
}

/** By the time of day of a photo. */
export const SKY_BY_TIME = [
  { top: '#6fa8d8', horizon: '#dfe9e6', tint: '' },
  { top: '#86a9d2', horizon: '#fbe3c4', tint: '#ffc070' },
  { top: '#5a6399', horizon: '#f0a070', tint: '#c8502c' },
  { top: '#8d99a5', horizon: '#ccd2d4', tint: '' },
  { top: '#121a34', horizon: '#2e3a66', tint: '#16225c' },
] as const satisfies readonly SkyRow[];

/**
 * Adding, removing or moving a tone in these lists can recolour existing photos, whose draws stay
 * the same.
 */
export const BRICK_TONES = ['#b4573e', '#a04b39', '#c27350', '#93503c'];
export const FACADE_TONES = ['#ecdfc8', '#cdd5d6', '#e2bd8c', '#b7c4b0', '#d7b7a5', '#c88e70'];
export const SOIL_TONES = ['#8a7254', '#7d6a52', '#93795a', '#80684b'];
export const CONCRETE_TONES = ['#a3a4a1', '#9b9e9f', '#adaba5', '#b4b1ab'];
export const HELMET_COLOURS = ['#f5f5f0', '#f4c20d', '#e4572e', '#3f9a57', '#2f6fd0'];
export const VEST_COLOURS = ['#f07a1a', '#cfe02a', '#f2a31b'];

export const rebar = '#8a4b2a';
export const freshRebar = '#b5643a';
export const puddle = '#6f8796';
export const lawn = '#6aa84f';
export const glass = '#8fb5cc';
export const windowFrame = '#3f4b55';
export const levelYellow = '#e2c21a';

export const shadow = '#1d2a3c';
export const shaded = (color: string, share: number): string => mixColor(color, shadow, share);
export const darker = (color: string, share: number): string => mixColor(color, '#000000', share);
export const lighter = (color: string, share: number): string => mixColor(color, '#ffffff', share);
