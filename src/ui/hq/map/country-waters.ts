import { html, type Markup } from '../../../base/markup.ts';
import type { Point } from '../../../render/common/canvas.ts';
import { smoothLine } from './smooth-line.ts';
import { decimal, linePath } from './svg-path.ts';

interface River {
  /** From the spring to the mouth. */
  course: readonly (readonly [x: number, y: number])[];
  /** Width at the spring and at the mouth. */
  bank: readonly [number, number];
  water: readonly [number, number];
}

const riverTable: readonly River[] = [
  {
    course: [
      [60, 19],
      [55.5, 28],
      [49.5, 37.5],
      [45, 47],
      [40.5, 57],
      [34.5, 67],
      [29.5, 77.5],
      [25, 88],
      [21, 99],
    ],
    bank: [0.35, 1.5],
    water: [0.2, 1.05],
  },
  {
    course: [
      [71, 43],
      [64, 45.5],
      [57, 49.5],
      [49, 51],
      [43.6, 52.2],
    ],
    bank: [0.25, 0.75],
    water: [0.15, 0.5],
  },
];

const stretches = 6;

/** A line has one width: a river that grows is drawn in stretches, each of them up to where the next one begins. */
function growingLine(name: string, points: readonly Point[], [first, last]: readonly [number, number]): Markup[] {
  const length = Math.ceil(points.length / stretches);
  return Array.from({ length: stretches }, (_, i) => {
    const stretch = points.slice(i * length, (i + 1) * length + 1);
    const width = first + ((last - first) * i) / (stretches - 1);
    return html`${stretch.length > 1 && html`<path class="${name}" d="${linePath(stretch)}" stroke-width="${width.toFixed(2)}" />`}`;
  });
}

/** All banks lie under all water, so that no bank crosses the other river. */
export function rivers(): Markup[] {
  const courses = riverTable.map((river) => ({
    ...river,
    points: smoothLine(river.course.map(([x, y]) => ({ x, y }))),
  }));
  return [
    ...courses.flatMap(({ points, bank }) => growingLine('rivb', points, bank)),
    ...courses.flatMap(({ points, water }) => growingLine('river', points, water)),
  ];
}

/** Inlets in the northern coast, from the sea to their ends. */
const fjordTable = [
  [20, 2, 25.5, 10.5],
  [27.5, 2, 28.6, 9.4],
  [36, 2, 33.2, 9.6],
  [16, 4, 19.5, 11],
] as const;

export const fjords = (): Markup[] =>
  fjordTable.map(([x1, y1, x2, y2]) => {
    const [x, y] = [(x1 + x2) / 2, (y1 + y2) / 2];
    const out = `Q${decimal(x - 0.6)} ${decimal(y)} ${x2} ${y2}`;
    const back = `Q${decimal(x + 0.9)} ${decimal(y)} ${x1 + 1.2} ${y1}`;
    return html`<path class="fjord" d="M${x1 - 1} ${y1}${out}${back}Z" />`;
  });
