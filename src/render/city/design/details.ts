import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { ownRow } from '../../../base/lookup.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import type { FacadeRow } from '../../common/facades.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import type { Edge } from '../kit/footprints.ts';
import type { Pane } from '../kit/structures/walls.ts';
import { lengthOf, outlined, patches, type Spot, surface } from './strokes.ts';
import type { Volume } from './volumes.ts';

/** What all walls of one house share. */
export interface House {
  style: FacadeRow;
  crown: string;
  balconies: string;
  /** Tall windows. */
  deep: boolean;
  wall: string;
  /** Height of a storey. */
  storey: number;
  night: boolean;
  shown(pair: Readonly<Pair>): string;
}

export interface Wall {
  volume: Volume;
  edge: Edge;
  /** 0 is the left wall. */
  side: number;
  /** Factor on its colours. */
  shade: number;
}

// The house as the map builds it, so far as it can be seen on a card: by these the options are told apart.

/** Under the windows: two storeys in another colour. */
export function plinthOf({ style, storey, shown }: House, { volume, edge, shade }: Wall): string {
  if (!style.base || volume.f0 > 0 || volume.pod) return '';
  return patches(edge, [[0, 1, 0, Math.min(2, volume.f1) * storey]], shadeColor(shown(style.base), shade));
}

/** Three on every storey above the ground. */
const threeTimes = ({ volume: { f0, f1 } }: Wall, storey: number, part: (t: number, z: number) => Pane): Pane[] => {
  const parts: Pane[] = [];
  for (let i = Math.max(1, f0); i < f1; i++) {
    for (const t of [0.12, 0.42, 0.72]) parts.push(part(t, i * storey));
  }
  return parts;
};

/** Along the whole wall on every storey above the ground. */
const everyStorey = ({ volume: { f0, f1 } }: Wall, storey: number, from: number, to: number): Pane[] =>
  Array.from({ length: Math.max(0, f1 - Math.max(1, f0)) }, (_, i) => {
    const z = (Math.max(1, f0) + i) * storey;
    return [0.02, 0.98, z + from * storey, z + to * storey];
  });

type BalconyPainter = (house: House, wall: Wall) => string;

const loggias: BalconyPainter = ({ wall: color, storey, shown }, wall) => {
  const recess = threeTimes(wall, storey, (t, z) => [t, t + 0.18, z + 0.3 * storey, z + 0.95 * storey]);
  const parapet = threeTimes(wall, storey, (t, z) => [t, t + 0.18, z, z + 0.34 * storey]);
  return (
    patches(wall.edge, recess, shown([shadeColor(color, 0.55), '#1c2228'])) +
    patches(wall.edge, parapet, shadeColor(color, 1.2 * wall.shade))
  );
};

const rails: BalconyPainter = ({ style, storey, shown }, wall) => {
  const color = shown(style.curtain ? ['#f4f8fa', '#8fa6c0'] : ['#56606c', '#2a3038']);
  return patches(wall.edge, everyStorey(wall, storey, 0.16, 0.36), color);
};

const glassRibbons: BalconyPainter = ({ storey, shown }, wall) =>
  patches(wall.edge, everyStorey(wall, storey, 0, 0.36), shadeColor(shown(['#7fb4d4', '#5f94b8']), wall.shade + 0.1));

const balconyPainters: Readonly<Record<string, BalconyPainter>> = {
  loggia: loggias,
  french: rails,
  pano: glassRibbons,
};

/** Only what the player has chosen; balconies that come with the facade would hide it at this size. */
const balconiesOf = (house: House, wall: Wall) =>
  wall.volume.pod ? '' : (ownRow(balconyPainters, house.balconies)?.(house, wall) ?? '');

/** A few windows where somebody is home; always the same ones. They lie on the dashes of the window bands. */
function litWindows({ storey, deep, shown }: House, { volume, edge, side }: Wall): string {
  const length = lengthOf(edge);
  const [low, high] = deep ? [0.15, 0.85] : [0.32, 0.78];
  const parts: Pane[] = [];
  for (let i = volume.f0; i < volume.f1; i++) {
    for (let j = 0; 3.6 * j + 2.2 < 0.88 * length; j++) {
      if (seededHash(31 * i + j, side) > 0.18) continue;
      const t = 0.06 + (3.6 * j) / length;
      parts.push([t, t + 2.2 / length, (i + low) * storey, (i + high) * storey]);
    }
  }
  return patches(edge, parts, shown(townColors.litHome));
}

/** Glass from the street up to the second storey. */
function lobbyOf({ style, storey, shown }: House, { volume, edge, side }: Wall): string {
  if (!style.lobby || side > 0 || volume.f0 > 0) return '';
  return patches(edge, [[0.36, 0.64, 0, 1.85 * storey]], shown(['#a9c8da', '#f2cf86']));
}

/** A line on every storey of a glass wall. */
function glassStoreys({ style, storey, wall: color }: House, wall: Wall): string {
  if (!style.curtain) return '';
  return patches(wall.edge, everyStorey(wall, storey, -0.07, 0.07), shadeColor(color, 1.35 * wall.shade));
}

/** Over the windows, under what runs up the wall. */
export const windowDetails = (house: House, wall: Wall) =>
  glassStoreys(house, wall) +
  (house.night ? litWindows(house, wall) : '') +
  balconiesOf(house, wall) +
  lobbyOf(house, wall);

/** A ring that holds the lamellas of a lit crown, and its glow on the roof. */
export function crownRing({ night }: House, roof: readonly Spot[], color: string): string {
  const ring = roof.map(([corner, z]): Spot => [corner, z + 5]);
  return (night ? surface(roof, 'rgba(255,205,120,0.3)') : '') + outlined(ring, color, 0.8);
}

/** Boards over the posts of a roof terrace. */
export function pergola({ shown }: House, [x0, y0, x1, y1]: Rect, z: number): string {
  const [far, near, left, right] = [y0 + 0.05, y1 - 0.12, lerp(x0, x1, 0.5), x1 - 0.06];
  const boards = Array.from({ length: 4 }, (_, i): Spot[] => {
    const [from, to] = [i / 4, (i + 0.6) / 4].map((share) => lerp(far, near, share)) as [number, number];
    return [
      [{ x: left, y: from }, z + 3.5],
      [{ x: right, y: from }, z + 3.5],
      [{ x: right, y: to }, z + 3.5],
      [{ x: left, y: to }, z + 3.5],
    ];
  });
  return boards.map((board) => surface(board, shown(['#f4ecda', '#d8c8a4']))).join('');
}
