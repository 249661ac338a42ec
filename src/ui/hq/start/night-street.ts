/*
 * Draws a dark street as one SVG picture out of plain rectangles. The houses come from a fixed
 * list, and a single generator with a fixed seed decides pane by pane which windows are lit, so
 * the picture is the same at each call. Houses are painted in the order of the list, and later
 * ones cover earlier ones, which is why the far ones stand first.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { makeRng } from '../../../base/random.ts';

const width = 960;
const height = 780;
const pane = { width: 20, height: 10 };
const step = { x: 30, y: 19 };
const roofHeight = 8;

interface House {
  left: number;
  flats: number; // on a storey
  storeys: number;
  lit: number; // share of its windows
  isFar?: boolean;
  isOwn?: boolean; // orange is the player
}

/**
 * A negative left, or a house that runs past the width of 960, is cut off by the edge of the
 * picture.
 */
const houses: readonly House[] = [
  { left: 40, flats: 5, storeys: 20, lit: 0.12, isFar: true },
  { left: 300, flats: 4, storeys: 27, lit: 0.1, isFar: true },
  { left: 560, flats: 6, storeys: 17, lit: 0.12, isFar: true },
  { left: 800, flats: 5, storeys: 23, lit: 0.1, isFar: true },
  { left: -30, flats: 5, storeys: 11, lit: 0.3 },
  { left: 170, flats: 7, storeys: 8, lit: 0.34 },
  { left: 430, flats: 5, storeys: 14, lit: 0.42, isOwn: true },
  { left: 635, flats: 8, storeys: 6, lit: 0.3 },
  { left: 905, flats: 5, storeys: 12, lit: 0.3 },
];

const box = (x: number, y: number, wide: number, high: number, colour: string) =>
  html`<rect x="${x}" y="${y}" width="${wide}" height="${high}" fill="var(${colour})"/>`;

/** A street after dark, always the same. */
export function nightStreet(): Markup {
  // All houses draw from this one generator, so another number of flats or storeys in one house
  // changes the lit windows of the houses after it.
  const rng = makeRng(11);
  const drawHouse = ({ left, flats, storeys, lit, isFar, isOwn }: House) => {
    const wide = flats * step.x + step.x - pane.width;
    // Counted up from the ground: 14 storeys give 780 - 14 * 19 - 2 * 9 = 496. One gap of 9 lies
    // above the top row, and two lie below the bottom one.
    const top = height - storeys * step.y - 2 * (step.y - pane.height);
    // Row by row from the top: with 5 flats on a storey, pane 7 stands in column 2 of row 1, both
    // counted from 0.
    const panes = Array.from({ length: flats * storeys }, (_, i) => {
      const x = left + step.x - pane.width + (i % flats) * step.x;
      const y = top + step.y - pane.height + Math.floor(i / flats) * step.y;
      return box(x, y, pane.width, pane.height, rng() < lit ? '--lit' : '--unlit');
    });
    return html`${isOwn && box(left, top - roofHeight, wide, roofHeight, '--accent')}
      ${box(left, top, wide, height - top, isFar ? '--panel' : '--panel2')}
      <g opacity="${isFar ? 0.6 : 1}">${panes}</g>`;
  };
  // The picture covers its whole box, and what doesn't fit is cropped at the top or evenly at the
  // sides, so the ground stays at the bottom edge.
  return html`<svg class="city" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMax slice" aria-hidden="true">
    ${houses.map(drawHouse)}
  </svg>`;
}
