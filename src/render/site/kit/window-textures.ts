/*
 * Paints tiles of house fronts, two storeys high, for each window pattern by day and by night.
 * `bothStoreys` runs a pattern's painter once per storey and gives it the storey's first row and a
 * `pane` function. The painters place walls, frames and sills, while `pane` alone decides how the
 * glass looks. Chance is drawn only for panes at night, so day tiles come out the same whatever
 * the seed.
 */
import { fillTileRect, type Tile, tileSize, tint } from './tile.ts';

/** Panels; panels with outdoor units; three framed windows; ribbons; curtain wall; lattices. */
export type WindowPattern = 'P' | 'A' | 'G' | 'B' | 'L' | 'M';
/** A pattern by day or by night: "wGN". Two storeys a tile. */
export type WindowTexture = `w${WindowPattern}${'D' | 'N'}`;

const [storey, litShare] = [64, 0.42];
const litPanes = ['#eca850', '#94653c'] as const;
const [darkPane, dayPane, reflection] = ['#26344a', '#8fb0c6', '#c2d8e4'];

/** A pane of one window texture, over the rows `y` to `y + h`. */
type PaneRect = (x: number, y: number, w: number, h: number) => void;

const paneRect =
  (tile: Tile, night: boolean): PaneRect =>
  (x, y, w, h) => {
    if (night) {
      // A dark pane spends one draw, a lit one a second for its colour. One pane more or less
      // therefore changes the lights of all that follow.
      const isLit = tile.draw() < litShare;
      return fillTileRect(tile, x, y, w, h, isLit ? litPanes[tile.draw() < 0.5 ? 0 : 1] : darkPane);
    }
    fillTileRect(tile, x, y, w, h, dayPane);
    // Rows grow upward on walls, so this is the upper part of the glass: in a pane 26 high it
    // starts about 16 rows up.
    fillTileRect(tile, x, y + 0.62 * h, 0.45 * w, 0.38 * h, reflection);
  };

interface Storey {
  /** First row: the floor line. */
  y: number;
  /**
   * Lets a pattern differ between the storeys; `panelsWithUnits` moves its unit by it.
   */
  isUpper: boolean;
  /**
   * For what lies over the glass, such as sheen or lattice; `pane` already knows the time of day.
   */
  night: boolean;
  pane: PaneRect;
}

function panels(tile: Tile, { y, pane }: Storey) {
  fillTileRect(tile, 0, y, tileSize, 1.3, tint(0.16));
  for (const x of [0, 64]) fillTileRect(tile, x, y, 1.3, storey, tint(0.16));
  fillTileRect(tile, 0, y + 1.3, tileSize, 1, tint(0.1, true));
  for (const x of [0, 64]) {
    pane(x + 8, y + 18, 22, 26);
    pane(x + 38, y + 20, 16, 24);
  }
}

function panelsWithUnits(tile: Tile, place: Storey) {
  panels(tile, place);
  // The unit hangs in the first panel below and in the second above, at columns 34 and 98. It ends
  // 18 rows up, just under the small window that starts at 20.
  const [x, y] = [(place.isUpper ? 64 : 0) + 34, place.y + 3];
  fillTileRect(tile, x, y, 26, 15, tint(0.2, true));
  fillTileRect(tile, x, y + 14, 26, 1.5, tint(0.3));
  fillTileRect(tile, x, y, 1.2, 15, tint(0.3));
}

/**
 * Three windows to a tile: three steps of 42.6 make 127.8, so the spacing carries on almost evenly
 * into the next tile.
 */
const thirds = [0, 1, 2].map((k) => 42.6 * k);

function framed(tile: Tile, { y, pane }: Storey) {
  const { ctx } = tile;
  for (const third of thirds) {
    const x = 11 + third;
    fillTileRect(tile, x - 2, y + 13, 24, 3, tint(0.32, true));
    pane(x, y + 16, 20, 33);
    // Bars and frame follow the pane, which would cover them.
    fillTileRect(tile, x + 9, y + 16, 2, 33, tint(0.45, true));
    fillTileRect(tile, x, y + 36, 20, 2, tint(0.45, true));
    ctx.strokeStyle = tint(0.4, true);
    ctx.lineWidth = 1.6;
    ctx.strokeRect(x, y + 16, 20, 33);
  }
}

function ribbons(tile: Tile, { y, pane }: Storey) {
  fillTileRect(tile, 0, y, tileSize, 14, tint(0.12));
  // The sixth pane ends at 127.95, just inside the tile.
  for (let k = 0; k < 6; k++) pane(21.33 * k + 1, y + 16, 20.3, 30);
  fillTileRect(tile, 0, y + 46, tileSize, 2, tint(0.18, true));
}

function curtainWall(tile: Tile, { y, night, pane }: Storey) {
  const { ctx } = tile;
  for (let k = 0; k < 8; k++) pane(16 * k + 0.8, y + 6, 14.4, 56);
  fillTileRect(tile, 0, y, tileSize, 6, tint(0.3));
  // The sheen is daylight on the glass and would wash out the lit panes.
  if (night) return;
  const sheen = ctx.createLinearGradient(0, y + storey, 40, y);
  sheen.addColorStop(0, 'rgba(255,255,255,0.05)');
  sheen.addColorStop(0.5, 'rgba(255,255,255,0.16)');
  sheen.addColorStop(1, 'rgba(255,255,255,0)');
  ctx.fillStyle = sheen;
  ctx.fillRect(0, y, tileSize, storey);
}

function latticed(tile: Tile, { y, night, pane }: Storey) {
  const { ctx } = tile;
  for (const third of thirds) {
    const x = 13 + third;
    pane(x, y + 18, 17, 28);
    fillTileRect(tile, x - 2, y + 46, 21, 3, tint(0.3, true));
    // The clip holds the lattice inside its pane. It has to be lifted before the frame is drawn,
    // and before the next window, which would otherwise be cut away.
    ctx.save();
    ctx.beginPath();
    ctx.rect(x, y + 18, 17, 28);
    ctx.clip();
    ctx.beginPath();
    // Each line goes 28 aside over 28 rows, a slope of 45 degrees. The first and last start
    // outside the pane, so that its corners are filled too.
    for (let d = -30; d <= 18; d += 4) {
      ctx.moveTo(x + d, y + 18);
      ctx.lineTo(x + d + 28, y + 46);
      ctx.moveTo(x + d + 28, y + 18);
      ctx.lineTo(x + d, y + 46);
    }
    ctx.strokeStyle = night ? 'rgba(90,60,30,0.7)' : 'rgba(107,82,68,0.6)';
    ctx.lineWidth = 0.9;
    ctx.stroke();
    ctx.restore();
    ctx.strokeStyle = '#000000';
    ctx.lineWidth = 1;
    ctx.strokeRect(x, y + 18, 17, 28);
  }
}

const patterns: Readonly<Record<WindowPattern, (tile: Tile, storey: Storey) => void>> = {
  P: panels,
  A: panelsWithUnits,
  G: framed,
  B: ribbons,
  L: curtainWall,
  M: latticed,
};

const bothStoreys =
  (pattern: WindowPattern, night: boolean) =>
  (tile: Tile): void => {
    // Both storeys share one `pane` and one run of chance, so the upper windows are not a copy of
    // the lower ones at night.
    const pane = paneRect(tile, night);
    for (const isUpper of [false, true]) patterns[pattern](tile, { y: isUpper ? storey : 0, isUpper, night, pane });
  };

/** Windows of houses in the distance and in the quarter, laid at two storeys a tile: 64 rows are one, from its floor up. */
export const windowTextures = Object.fromEntries(
  (Object.keys(patterns) as WindowPattern[]).flatMap((pattern) => [
    [`w${pattern}D`, bothStoreys(pattern, false)],
    [`w${pattern}N`, bothStoreys(pattern, true)],
  ]),
) as Readonly<Record<WindowTexture, (tile: Tile) => void>>;
