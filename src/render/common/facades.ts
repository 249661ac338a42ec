import type { Rect } from './canvas.ts';
import type { Pair } from './theme.ts';
import { townColors } from './town-colors.ts';

/** A facade as a picture. Its name for the player stands with the design options. */
export interface FacadeRow {
  /** Shares of the plot. */
  foot: Rect;
  face: Pair;
  wall: Pair;
  band?: Pair;
  stripes?: string[];
  /** Every so many windows a stripe. */
  sn?: number;
  base?: Pair;
  podium?: Rect;
  fins?: string;
  finN?: number;
  /** First storey with fins. */
  fin0?: number;
  balcony?: boolean;
  loggia?: boolean;
  curtain?: boolean;
  pano?: boolean;
  lobby?: boolean;
  bays?: boolean;
}

export type FacadeKey =
  'brick' | 'panel' | 'duo' | 'glass' | 'podium' | 'clinker' | 'lamella' | 'hpl' | 'bay' | 'stone' | 'ceramic';

/** New houses are the best-lit things on the map: by night a step brighter and warmer than the town. */
export const facadeStyles: Record<FacadeKey, FacadeRow> = {
  brick: {
    foot: [0.12, 0.22, 0.88, 0.64],
    face: [townColors.brick, '#8c4a36'],
    wall: ['#a85a40', '#6a3a2c'],
    band: ['#f0e2c8', '#b9ada0'],
    balcony: true,
  },
  panel: {
    foot: [0.2, 0.18, 0.8, 0.74],
    face: ['#f0e2c6', '#9a8a6e'],
    wall: ['#d9d4c7', '#7a7468'],
    stripes: ['#5aa0c8', '#f0b03c', '#7cb57f'],
    balcony: true,
  },
  duo: {
    foot: [0.14, 0.2, 0.86, 0.66],
    face: ['#e8dcc6', '#98846a'],
    wall: ['#cfc8ba', '#7d7a72'],
    base: ['#5e5a57', '#3a3836'],
    loggia: true,
  },
  glass: {
    foot: [0.24, 0.24, 0.76, 0.74],
    face: ['#a9cbe0', '#33475e'],
    wall: ['#cfd3d6', '#6d747a'],
    curtain: true,
  },
  podium: {
    foot: [0.26, 0.26, 0.74, 0.68],
    face: ['#dccbae', '#6f6a63'],
    wall: ['#d3cdc2', '#6d747a'],
    podium: [0.1, 0.14, 0.9, 0.82],
    fins: '#c9a45c',
  },
  clinker: {
    foot: [0.14, 0.2, 0.86, 0.66],
    face: [townColors.darkBrick, '#6e3a2c'],
    wall: ['#8f5640', '#55301f'],
    band: ['#d8c8b0', '#7d776d'],
    pano: true,
    lobby: true,
  },
  lamella: {
    foot: [0.16, 0.2, 0.84, 0.68],
    face: ['#e4e0d8', '#77746e'],
    wall: ['#d9d4c7', '#7a7468'],
    fins: '#b98a5a',
    finN: 10,
    fin0: 0,
    loggia: true,
  },
  hpl: {
    foot: [0.14, 0.2, 0.86, 0.66],
    face: ['#e6dccb', '#94826c'],
    wall: ['#cfc8ba', '#7d7a72'],
    stripes: ['#b07a4a', '#8f5f3c', '#c99a64'],
    sn: 2,
    balcony: true,
  },
  bay: {
    foot: [0.14, 0.22, 0.86, 0.64],
    face: ['#e2b88a', '#94704c'],
    wall: ['#b8a084', '#6e5f4c'],
    band: ['#f4e8d0', '#a89a84'],
    bays: true,
  },
  stone: {
    foot: [0.18, 0.22, 0.82, 0.7],
    face: ['#ece4d2', '#98897a'],
    wall: ['#d3cdc2', '#6d747a'],
    band: ['#cdbb98', '#6f6758'],
    pano: true,
    lobby: true,
  },
  ceramic: {
    foot: [0.2, 0.22, 0.8, 0.72],
    face: ['#45454b', '#2f3038'],
    wall: ['#cfd3d6', '#6d747a'],
    band: ['#c9834a', '#9a6236'],
    fins: '#c9834a',
    finN: 6,
    fin0: 1,
    pano: true,
    lobby: true,
  },
};

/** For a house that names no facade of its own. */
export const standardFacades = ['brick', 'panel', 'duo'] as const satisfies readonly FacadeKey[];
export const businessFacades = ['glass', 'podium', 'duo'] as const satisfies readonly FacadeKey[];
