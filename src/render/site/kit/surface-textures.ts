/*
 * Each painter here fills one square tile with translucent dark and light marks, so a texture
 * shades the colour under it and brings little colour of its own. A painter takes its chance from
 * the tile's `draw`, and each call moves that chance on, so adding, dropping or reordering draws
 * changes all that is painted after them. The tile is repeated later, so lines and folds have to
 * meet themselves at the edges, and shapes that cross an edge are painted again on the far side.
 * The table at the end ties each texture name to its painter.
 */
import { fillTileRect, pebble, speckleNoise, spot, type Tile, tileSize, tint, waveAt, wrapped } from './tile.ts';

/**
 * A name added here needs a painter in `surfaceTextures`, whose type asks for all of them.
 * Renaming can change the look, as `newTile` seeds the chance from the first letter and the length
 * of the name.
 */
export type SurfaceTexture =
  | 'grain'
  | 'gravel'
  | 'strata'
  | 'corr'
  | 'ribs'
  | 'conc'
  | 'concf'
  | 'plank'
  | 'ply'
  | 'net'
  | 'paver'
  | 'blocks'
  | 'asph'
  | 'grass'
  | 'sparkle'
  | 'ao'
  | 'aov'
  | 'aoW'
  | 'aovW';

const times = (count: number, paint: (n: number) => void) => {
  for (let n = 0; n < count; n++) paint(n);
};

/** Stains of a size and strength within a range; `lightShare` of them light. */
function spots(
  tile: Tile,
  count: number,
  [r, rMore]: [number, number],
  [a, aMore]: [number, number],
  lightShare: number,
) {
  const { draw } = tile;
  times(count, () => {
    const [x, y] = [draw() * tileSize, draw() * tileSize];
    const radius = r + draw() * rMore;
    // No draw is spent on a strength without a range, nor below on the tone when `lightShare` is 1
    // or more. Turning either into a real range therefore shifts every later mark of the tile.
    const alpha = aMore ? a + draw() * aMore : a;
    spot(tile, x, y, radius, alpha, lightShare >= 1 || draw() < lightShare);
  });
}

function grain(tile: Tile) {
  const { draw } = tile;
  spots(tile, 18, [10, 24], [0.04, 0.05], 0.5);
  speckleNoise(tile, 1000, 0.04, 0.16, 0.45);
  times(46, () => {
    const [x, y, r] = [draw() * tileSize, draw() * tileSize, 1.2 + draw() * 2.4];
    // The dark disc is larger and pushed to higher x and y, the light one smaller and pushed the
    // other way, which makes the crumb look raised. The dark one must come first.
    pebble(tile, x + 0.6, y + 0.8, r, 0.62 * r, 0, tint(0.12));
    pebble(tile, x - 0.4, y - 0.4, 0.7 * r, 0.42 * r, 0, tint(0.13, true));
  });
}

function gravel(tile: Tile) {
  const { draw } = tile;
  speckleNoise(tile, 400, 0.05, 0.2, 0.5);
  times(560, () => {
    const [x, y, r] = [draw() * tileSize, draw() * tileSize, 0.9 + draw() * 2.1];
    const [tone, angle] = [draw(), draw() * 3];
    pebble(tile, x + 0.5, y + 0.8, r, 0.7 * r, angle, tint(0.26));
    // Just over half of the stones are light, with an alpha from 0.1 to about 0.29, the rest dark,
    // from 0.02 to 0.2. A tone of 0.4 gives light at 0.24, a tone of 0.8 dark at 0.12.
    const stone = tone < 0.55 ? tint(0.1 + 0.35 * tone, true) : tint(0.4 * (tone - 0.5));
    pebble(tile, x, y, 0.85 * r, 0.6 * r, angle, stone);
  });
}

/** Layers of soil. Row 0 is the lowest. */
function strata(tile: Tile) {
  const { ctx, draw } = tile;
  // 33 points, 4 apart, run from 0 to 128 inclusive, so each edge reaches both sides of the tile.
  const steps = Array.from({ length: 33 }, (_, k) => 4 * k);
  let upper = steps.map(() => 0);
  for (let v = 0; v < tileSize; ) {
    // A layer is 5 to 19 rows thick, but the last one takes just what is left. So `v` ends at the
    // tile size and the loop stops there.
    const band = Math.min(tileSize - v, 5 + draw() * 14);
    const tone = (draw() - 0.5) * 0.3;
    // Only whole waves, 1 to 3 of them, bring the edge back to its starting height at the far
    // side.
    const frequency = 1 + Math.floor(draw() * 3);
    const phase = draw() * 6;
    v += band;
    // The last edge is flat at row 128, like the first at row 0, so that the layers close when
    // tiles are stacked.
    const lower = steps.map((x) => (v >= tileSize ? tileSize : waveAt(x, v, 1.6, frequency, phase)));
    const trace = (edge: readonly number[]) => {
      steps.forEach((x, k) => {
        ctx.lineTo(x, edge[k] as number);
      });
    };
    ctx.beginPath();
    trace(upper);
    // The lower edge is followed backwards, from right to left, so that the two edges enclose the
    // layer instead of crossing.
    for (let k = steps.length - 1; k >= 0; k--) ctx.lineTo(steps[k] as number, lower[k] as number);
    // The sign of the tone chooses light or dark and its size is the alpha: -0.09 darkens by 0.09.
    ctx.fillStyle = tint(Math.abs(tone), tone > 0);
    ctx.fill();
    ctx.beginPath();
    trace(lower);
    ctx.strokeStyle = tint(0.12);
    ctx.lineWidth = 0.8;
    ctx.stroke();
    // The next layer starts on this very edge, which leaves neither gap nor overlap.
    upper = lower;
  }
  speckleNoise(tile, 700, 0.05, 0.18, 0.4);
  times(70, () => {
    const [x, y, r] = [draw() * tileSize, draw() * tileSize, 0.8 + draw() * 2.2];
    pebble(tile, x, y + 0.6, r, 0.7 * r, 0, tint(0.22));
    pebble(tile, x - 0.3, y - 0.3, 0.7 * r, 0.5 * r, 0, tint(0.16, true));
  });
}

/** The folds of a sheet, lit from one side. */
function folds(tile: Tile, period: number) {
  // Painted column by column. The period has to divide 128, as 64 and 16 do, or a fold would break
  // off at the tile's edge.
  times(tileSize, (u) => {
    const place = (u % period) / period;
    // A lit flank, a shadow fading from 0.3 to 0.16, a flat part and a darker end. With a period
    // of 16 these are columns 0 to 4, 5 to 7, 8 to 12 and 13 to 15.
    const shade =
      place < 0.3 ? tint(0.12, true) : tint(place < 0.5 ? 0.3 - 0.7 * (place - 0.3) : place < 0.8 ? 0.04 : 0.17);
    fillTileRect(tile, u, 0, 1, tileSize, shade);
  });
}

const rust = ['rgba(150,74,28,0.35)', 'rgba(130,60,15,0)'] as const;

function corrugated(tile: Tile) {
  const { ctx, draw } = tile;
  folds(tile, 64);
  // Two sheets to a tile; each overlap falls where a fold begins.
  for (const lap of [0, 64]) {
    fillTileRect(tile, lap, 0, 1.4, tileSize, tint(0.45));
    fillTileRect(tile, lap + 1.4, 0, 1, tileSize, tint(0.22, true));
  }
  times(30, () => {
    const [x, y] = [draw() * tileSize, draw() * tileSize];
    const [length, width] = [12 + draw() * 50, 0.8 + draw() * 1.6];
    // A streak may run up to 62 rows, past the end of the tile. The second copy, one tile lower,
    // brings the cut part back in at row 0.
    for (const foot of [y, y - tileSize]) {
      const streak = ctx.createLinearGradient(0, foot + length, 0, foot);
      // Rows grow upward on walls, so the rust is strongest at the upper end and fades on its way
      // down.
      streak.addColorStop(0, rust[0]);
      streak.addColorStop(1, rust[1]);
      ctx.fillStyle = streak;
      ctx.fillRect(x, foot, width, length);
    }
  });
  speckleNoise(tile, 300, 0.05, 0.15, 0.3);
}

function ribs(tile: Tile) {
  folds(tile, 16);
  speckleNoise(tile, 160, 0.03, 0.08, 0.5);
}

function concrete(tile: Tile) {
  const { ctx, draw } = tile;
  spots(tile, 30, [8, 26], [0.03, 0.07], 0.4);
  times(6, () => {
    const [x, y, width] = [draw() * tileSize, draw() * tileSize, 3 + draw() * 5];
    const streak = ctx.createLinearGradient(0, y + 30, 0, y);
    streak.addColorStop(0, tint(0.1));
    streak.addColorStop(1, tint(0));
    // The gradient is made once for all copies, since the canvas moves it along with the
    // translation that `wrapped` sets. The reach of 30 covers the length as well as the width,
    // which stays below 8.
    wrapped(tile, x, y, 30, () => {
      ctx.fillStyle = streak;
      ctx.fillRect(x, y, width, 30);
    });
  });
  speckleNoise(tile, 420, 0.06, 0.2, 0.3);
}

/** As it comes out of its formwork: joints, and the holes of its ties. */
function formedConcrete(tile: Tile) {
  // The plain concrete goes first, so that stains and specks do not cover the joints.
  concrete(tile);
  for (const v of [0, 64]) {
    fillTileRect(tile, 0, v, tileSize, 1, tint(0.26));
    fillTileRect(tile, 0, v + 1, tileSize, 1, tint(0.14, true));
  }
  fillTileRect(tile, 0, 0, 1, tileSize, tint(0.26));
  fillTileRect(tile, 1, 0, 1, tileSize, tint(0.14, true));
  // Fixed places, clear of the joints. The holes of the upper board repeat those of the lower one
  // 64 rows on: 22 and 86, 44 and 108.
  for (const [u, v] of [
    [20, 22],
    [100, 22],
    [20, 86],
    [100, 86],
    [60, 44],
    [60, 108],
  ] as const)
    pebble(tile, u, v, 1.8, 1.8, 0, tint(0.35));
}

function woodGrain(tile: Tile) {
  const { ctx, draw } = tile;
  times(90, () => {
    const [y, alpha] = [draw() * tileSize, 0.03 + draw() * 0.06];
    const [frequency, phase] = [1 + Math.floor(draw() * 2), draw() * 6];
    ctx.strokeStyle = tint(alpha, draw() < 0.3);
    ctx.lineWidth = 0.6 + draw();
    ctx.beginPath();
    // The end is included, so the line reaches column 128, where its whole number of waves meets
    // the next tile.
    for (let u = 0; u <= tileSize; u += 4) ctx.lineTo(u, waveAt(u, y, 1.2, frequency, phase));
    ctx.stroke();
  });
}

function boardSeam(tile: Tile, v: number) {
  fillTileRect(tile, 0, v, tileSize, 1.2, tint(0.32));
  fillTileRect(tile, 0, v + 1.2, tileSize, 1, tint(0.14, true));
}

function knots(tile: Tile) {
  const { draw } = tile;
  times(7, () => {
    const x = draw() * tileSize;
    pebble(tile, x, draw() * tileSize, 2.2, 1.2, 0, tint(0.2));
  });
}

function planks(tile: Tile) {
  woodGrain(tile);
  for (let v = 0; v < tileSize; v += 16) {
    boardSeam(tile, v);
    // Each of the eight boards gets one butt joint at a column of its own.
    fillTileRect(tile, tile.draw() * tileSize, v, 1.2, 16, tint(0.3));
  }
  knots(tile);
}

function plywood(tile: Tile) {
  woodGrain(tile);
  for (const edge of [0, 64]) {
    boardSeam(tile, edge);
    fillTileRect(tile, edge, 0, 1.2, tileSize, tint(0.3));
  }
  times(16, (k) => {
    // A grid of four by four nails, 32 apart: `k` = 6 falls in column 2 of row 1, at 68 and 36.
    fillTileRect(tile, 4 + 32 * (k % 4), 4 + 32 * Math.floor(k / 4), 1.2, 1.2, tint(0.35));
  });
  knots(tile);
}

function netting(tile: Tile) {
  // The step divides 128, so the threads keep their distance across the edge: after 124 comes 0 of
  // the next tile.
  for (let at = 0; at < tileSize; at += 4) {
    fillTileRect(tile, at, 0, 1, tileSize, tint(0.22));
    fillTileRect(tile, 0, at, tileSize, 1, tint(0.18));
  }
  for (let u = 8; u < tileSize; u += 32) fillTileRect(tile, u, 0, 6, tileSize, tint(0.12, true));
}

function pavers(tile: Tile) {
  const { draw } = tile;
  for (let v = 0; v < tileSize; v += 16) {
    for (let u = 0; u < tileSize; u += 16) {
      const alpha = draw() * 0.07;
      fillTileRect(tile, u, v, 16, 16, tint(alpha, draw() < 0.5));
    }
  }
  // The joints come after all the stones, which would otherwise tint over them.
  for (let at = 0; at < tileSize; at += 16) {
    fillTileRect(tile, at, 0, 1, tileSize, tint(0.2));
    fillTileRect(tile, 0, at, tileSize, 1, tint(0.2));
    fillTileRect(tile, at + 1, 0, 1, tileSize, tint(0.12, true));
    fillTileRect(tile, 0, at + 1, tileSize, 1, tint(0.12, true));
  }
}

function wallBlocks(tile: Tile) {
  const { draw } = tile;
  times(8, (course) => {
    const v = 16 * course;
    // Even courses start at -32, wholly outside the tile, odd ones at -16, which shifts every
    // second course by half a block.
    for (let u = -32 + 16 * (course % 2); u < tileSize; u += 32) {
      const alpha = draw() * 0.08;
      fillTileRect(tile, u, v, 32, 16, tint(alpha, draw() < 0.5));
      fillTileRect(tile, u, v, 1.2, 16, tint(0.3));
    }
    fillTileRect(tile, 0, v, tileSize, 1.2, tint(0.3));
    fillTileRect(tile, 0, v + 1.2, tileSize, 1, tint(0.15, true));
  });
  speckleNoise(tile, 200, 0.04, 0.12, 0.5);
}

function asphalt(tile: Tile) {
  const { ctx, draw } = tile;
  spots(tile, 14, [12, 30], [0.04, 0.05], 0.4);
  speckleNoise(tile, 1400, 0.04, 0.16, 0.4);
  times(4, () => {
    const [x, y, bend] = [draw() * tileSize, draw() * tileSize, draw()];
    // The crack runs 30 to the right and strays only a few rows, so a reach of 30 holds it.
    wrapped(tile, x, y, 30, () => {
      ctx.beginPath();
      ctx.moveTo(x, y);
      ctx.bezierCurveTo(x + 10, y + 8 * bend, x + 18, y - 6, x + 30, y + 4);
      ctx.strokeStyle = tint(0.22);
      ctx.lineWidth = 0.8;
      ctx.stroke();
    });
  });
}

function grass(tile: Tile) {
  const { draw } = tile;
  spots(tile, 14, [10, 20], [0.05, 0], 0.5);
  times(900, () => {
    const alpha = 0.06 + draw() * 0.12;
    const color = tint(alpha, draw() < 0.5);
    const length = 1.5 + draw() * 2.5;
    const x = draw() * tileSize;
    fillTileRect(tile, x, draw() * tileSize, 1, length, color);
  });
}

function sparkle(tile: Tile) {
  const { draw } = tile;
  spots(tile, 14, [6, 14], [0.2, 0], 1);
  times(70, () => {
    const color = tint(0.5 + draw() * 0.499, true);
    const x = draw() * tileSize;
    fillTileRect(tile, x, draw() * tileSize, 1, 1, color);
  });
}

/** Shade where a wall meets the ground, or snow drifted against it: strongest at row or column 0. */
const foot = (along: 'u' | 'v', light: boolean) => (tile: Tile) =>
  times(tileSize, (n) => {
    // The shade falls with the square of the distance: the dark one from 0.42 at row 0 to 0.105 at
    // row 64, the light one from 0.8 to 0.2. It nearly vanishes at the far end, so a face should
    // span one tile at most, or the foot starts anew.
    const color = tint((light ? 0.8 : 0.42) * (1 - n / tileSize) ** 2, light);
    if (along === 'v') fillTileRect(tile, 0, n, tileSize, 1, color);
    else fillTileRect(tile, n, 0, 1, tileSize, color);
  });

/** What a surface is made of. On walls row 0 lies at the foot and the rows grow upward, on the ground along j. */
export const surfaceTextures: Readonly<Record<SurfaceTexture, (tile: Tile) => void>> = {
  /** Earth; spoil in heaps and on trucks. */
  grain,
  gravel,
  strata,
  /** Rusty sheet piles. */
  corr: corrugated,
  /** Hoardings, cabins, containers, skips. */
  ribs,
  conc: concrete,
  concf: formedConcrete,
  plank: planks,
  ply: plywood,
  net: netting,
  paver: pavers,
  blocks: wallBlocks,
  asph: asphalt,
  grass,
  /** On snow. */
  sparkle,
  ao: foot('u', false),
  aov: foot('v', false),
  aoW: foot('u', true),
  aovW: foot('v', true),
};
