/*
 * Fills the canvases and marked svg elements of the current document with simple drawings.
 * Canvases with the class city get a slanted city, other canvases an office, and an svg gets
 * mark-up chosen by its data attribute. The elements have to be in the document before
 * drawStandIns runs, as it looks for them just once per call. The city's random numbers have a
 * fixed seed, so it looks the same each time.
 */
import { makeRng } from '../../src/base/random.ts';

// Simple drawings in the places and colours of the real ones: a mock-up is about what stands around them.

type Point = [x: number, y: number];

/**
 * On an empty path the first lineTo acts as a moveTo, and filling closes the outline, so the
 * corners are enough.
 */
function fill(ctx: CanvasRenderingContext2D, colour: string, ...points: Point[]): void {
  ctx.fillStyle = colour;
  ctx.beginPath();
  for (const [x, y] of points) ctx.lineTo(x, y);
  ctx.fill();
}

/**
 * Both palettes need the same keys, because drawCity picks one by theme and reads it by name.
 */
const night = {
  street: '#1f2023',
  green: '#1c211f',
  top: '#2f333d',
  left: '#2a2b36',
  right: '#20222b',
  lit: '#b08a52',
};
const day = { street: '#d9dade', green: '#cfdccb', top: '#f4f4f6', left: '#dcdde4', right: '#c6c8d2', lit: '#8aa2c4' };

/** Streets with blocks of houses; the tower with the orange roof is the player's. */
function drawCity(canvas: HTMLCanvasElement): void {
  const ctx = canvas.getContext('2d');
  if (!ctx) return;
  // Setting the size resets the context, so it has to come before the scaling. Everything after
  // that is drawn in units of 760 by 580.
  canvas.width = 1520;
  canvas.height = 1160;
  ctx.scale(2, 2);
  const colours = document.documentElement.dataset.theme === 'light' ? day : night;
  const random = makeRng(11);
  // From grid to picture: a step in i goes 31 right and 15.5 down, a step in j 31 left and 15.5
  // down, and height lifts the point. So at(0, 0) is (380, 362) and at(1, 0, 80) is (411, 297.5).
  const at = (i: number, j: number, height = 0): Point => [380 + (i - j) * 31, 362 + (i + j) * 15.5 - height];
  const tile = (colour: string, i: number, j: number, size: number, height = 0) =>
    fill(
      ctx,
      colour,
      at(i, j, height),
      at(i + size, j, height),
      at(i + size, j + size, height),
      at(i, j + size, height),
    );

  ctx.fillStyle = colours.street;
  ctx.fillRect(0, 0, 760, 580);
  // Squares of 3.1 on a grid of 4 leave strips of 0.9 in the street colour.
  for (let i = -20; i < 20; i += 4) for (let j = -20; j < 20; j += 4) tile(colours.green, i, j, 3.1);
  // Rising i and j go from back to front, so nearer houses cover those behind them.
  for (let i = -20; i < 20; i++) {
    for (let j = -20; j < 20; j++) {
      const isMine = i === 0 && j === 0;
      // Taken before the street test, so street cells use up a number too. Behind the test, the
      // same seed would give another city.
      const chance = random();
      // A remainder keeps the sign in JavaScript, so both values are needed: -5 % 4 is -1 and 7 %
      // 4 is 3. Besides these street cells, about a third of the others stay empty, but not the
      // player's.
      if (i % 4 === -1 || i % 4 === 3 || j % 4 === -1 || j % 4 === 3 || (chance < 0.35 && !isMine)) continue;
      const height = isMine ? 80 : chance > 0.94 ? 60 : chance > 0.82 ? 32 : 12;
      const [a, b] = [0.14, 0.86];
      fill(ctx, colours.left, at(i + a, j + b, height), at(i + b, j + b, height), at(i + b, j + b), at(i + a, j + b));
      fill(ctx, colours.right, at(i + b, j + a, height), at(i + b, j + b, height), at(i + b, j + b), at(i + b, j + a));
      tile(isMine ? '#ff6a00' : colours.top, i + a, j + a, b - a, height);
      // Window rows are 9 apart and end 4 below the roof. A house of 32 has them at 8, 17 and 26,
      // one of 12 has none.
      for (let storey = 8; storey < height - 4; storey += 9) {
        if (random() < 0.6) continue;
        const [x, y] = at(i + 0.25 + random() * 0.4, j + b, storey);
        ctx.fillStyle = colours.lit;
        ctx.fillRect(x, y - 5, 3.5, 3.5);
      }
    }
  }
}

const desks = ['#4f7cff', '#a066ff', '#3fb56b', '#e0a100', '#ff7a45', '#2bb3c0'];

function drawOffice(canvas: HTMLCanvasElement): void {
  const ctx = canvas.getContext('2d');
  if (!ctx) return;
  canvas.width = 672;
  canvas.height = 520;
  const box = (colour: string, x: number, y: number, width: number, height: number) => {
    ctx.fillStyle = colour;
    ctx.fillRect(x, y, width, height);
  };
  box('#2b2b2e', 0, 0, 672, 240);
  box('#3a332e', 0, 240, 672, 280);
  for (let i = 0; i < 4; i++) box('#1b222d', 40 + i * 158, 52, 122, 124);
  for (const [i, colour] of desks.entries()) {
    // Three desks to a row: index 4 stands at x 68 + 202 = 270 and y 300 + 104 = 404.
    const [x, y] = [68 + (i % 3) * 202, 300 + Math.floor(i / 3) * 104];
    box('#151a21', x + 46, y - 40, 48, 42);
    box('#57442f', x, y, 134, 38);
    ctx.fillStyle = colour;
    ctx.beginPath();
    // An end angle of 7 is more than 2π, which draws a whole circle.
    ctx.arc(x + 26, y - 28, 19, 0, 7);
    ctx.fill();
  }
}

const facades: Record<string, [front: string, side: string]> = {
  brick: ['#8a5340', '#6b3f33'],
  duo: ['#cbb58f', '#8a5340'],
  panel: ['#8d929b', '#6f747d'],
  bands: ['#e6ddc8', '#b0a897'],
  glass: ['#3f4a57', '#2f3742'],
};

/** `<svg data-house="brick">` */
function houseDrawing(style: string): string {
  // An unknown or empty style gets two greys.
  const [front, side] = facades[style] ?? ['#888888', '#666666'];
  const windows = Array.from({ length: 35 }, (_, i) => {
    const [column, row] = [i % 5, Math.floor(i / 5)];
    // A fixed pattern instead of chance: column 1 in row 0 gives 3 and is lit, column 0 gives 0
    // and stays dark.
    const isLit = (column * 3 + row * 2) % 7 === 3;
    const width = style === 'bands' ? 7 : 5;
    return `<rect x="${34 + column * 7.6}" y="${10 + row * 7.4}" width="${width}" height="5" fill="${isLit ? '#ffc56e' : '#2b2f3a'}"/>`;
  });
  return `<path d="M14 65.5h82" stroke="#4b4d57" stroke-width="2"/><path d="M30 6h44v58H30z" fill="${front}"/>
    <path d="m74 6 12 6v52l-12 6z" fill="${side}"/>${windows.join('')}`;
}

/** `<svg data-person="#3fb56b">` */
const personDrawing = (colour: string) =>
  `<path d="M8 64c0-16 8-24 20-24s20 8 20 24z" fill="${colour}"/><circle cx="28" cy="28" r="12" fill="#d9a884"/>
  <path d="M16 25a12 12 0 0 1 24 0z" fill="#4a3328"/>`;

export function drawStandIns(): void {
  for (const canvas of document.querySelectorAll('canvas')) {
    if (canvas.matches('.city')) drawCity(canvas);
    else drawOffice(canvas);
  }
  for (const drawing of document.querySelectorAll<SVGElement>('svg[data-house]')) {
    drawing.setAttribute('viewBox', '0 -6 110 78');
    drawing.setAttribute('width', '110');
    drawing.innerHTML = houseDrawing(drawing.dataset.house ?? '');
  }
  for (const drawing of document.querySelectorAll<SVGElement>('svg[data-person]')) {
    drawing.setAttribute('viewBox', '0 0 56 64');
    drawing.innerHTML = personDrawing(drawing.dataset.person ?? '');
  }
}
