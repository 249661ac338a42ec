/*
 * Paints potted plants, with the origin moved to the foot of the pot and the canvas scaled to the
 * wanted size. drawPottedPlant looks up a painter by kind and falls back to drawSimplePlant when
 * there is none. A painter draws its pot first, gets back the height of the soil, and builds stem
 * and leaves up from there. Positions and colours of leaves follow from their index alone, so a
 * plant looks the same on every draw.
 */
import { cycle } from '../../../base/lookup.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { blades, furniture, leaves, potPalettes } from './palettes.ts';
import type { PlantKind } from './records.ts';
import {
  clipToPolygon,
  drawContactShadow,
  fillPolygon,
  fillRect,
  fillRoundRect,
  fullTurn,
  heightToY,
  obliqueY,
  strokeCurve,
  strokeLine,
} from './shapes.ts';

type Ctx = CanvasRenderingContext2D;

/** Of the pot, for size 1. */
const potHeight = 34;

/** Turns from leaf to leaf as plants do: no two stand above each other. */
const leafTurn = 2.39;

/** A leaf around its own middle; `detail` draws on it, in its frame. */
function drawLeaf(
  ctx: Ctx,
  x: number,
  y: number,
  rx: number,
  ry: number,
  angle: number,
  color: string,
  detail?: () => void,
) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(angle);
  fillEllipse(ctx, 0, 0, rx, ry, color);
  detail?.();
  ctx.restore();
}

function drawSoil(ctx: Ctx, y: number, rx: number, ry: number) {
  fillEllipse(ctx, 0, y, rx, ry, furniture.soil);
}

/** Stands at the origin; answers how high it is, for the plant in it. */
function drawPlantPot(ctx: Ctx, scale: number, pot: number, widen = 1): number {
  // In units of height, not pixels: callers add to it and pass the sum through obliqueY. The
  // cactus, at scale 0.8, gets 27.2.
  const height = potHeight * scale;
  const [rim, foot, top] = [13 * scale * widen, 10 * scale * widen, obliqueY(0, height)];
  const [body, shade] = cycle(potPalettes, pot);
  const outline = [-rim, top, rim, top, foot, 0, -foot, 0];
  fillPolygon(ctx, outline, body);
  fillPolygon(ctx, [0.35 * rim, top, rim, top, foot, 0, 0.35 * foot, 0], shade);
  // Compares by identity, so it needs cycle to hand back the entry itself and the woven palette to
  // stay fourth.
  const isWoven = cycle(potPalettes, pot) === potPalettes[3];
  if (isWoven) {
    ctx.save();
    // The weave lines are as wide as the rim while the pot narrows to its foot; without the clip
    // they would stick out at the sides.
    clipToPolygon(ctx, outline);
    for (let y = top + 3; y < -1; y += 4) fillRect(ctx, -rim, y, 2 * rim, 1, 'rgba(90,60,30,0.25)');
    ctx.restore();
  }
  drawSoil(ctx, top, rim, 3 * scale);
  return height;
}

/** A straight pot with a round bush in it, or with a fan of long blades. */
export function drawSimplePlant(ctx: Ctx, x: number, d: number, scale = 1, fan: 0 | 1 = 0) {
  const foot = obliqueY(d, 0);
  drawContactShadow(ctx, x + 6 * scale, foot, 22 * scale, 8 * scale, 0.2);
  ctx.save();
  ctx.translate(x, foot);
  // The shadow above was drawn before this and multiplies by scale itself; from here on sizes are
  // those of scale 1.
  ctx.scale(scale, scale);

  const soil = obliqueY(0, potHeight);
  const [body, shade] = potPalettes[0] as (typeof potPalettes)[number];
  fillPolygon(ctx, [-13, soil, 13, soil, 10, 0, -10, 0], body);
  fillPolygon(ctx, [4, soil, 13, soil, 10, 0, 4, 0], shade);
  drawSoil(ctx, soil, 13, 3);

  if (fan) {
    for (let i = 0; i < 7; i++) {
      const angle = (i - 3) * 0.22;
      // The middle of the blade lies 30 from the soil and its half-length is 30 too, so every
      // blade starts at the same point. The angles run from -0.66 to 0.66.
      const [bladeX, bladeY] = [30 * Math.sin(angle), soil - 30 * Math.cos(angle)];
      drawLeaf(ctx, bladeX, bladeY, 3.4, 30, angle, cycle(blades, i));
    }
  } else {
    const middle = soil - 22 * heightToY;
    strokeLine(ctx, 0, soil, 0, middle, '#7a6248', 2.4);
    for (let i = 0; i < 9; i++) {
      const angle = (fullTurn * i) / 9;
      // The ring is lifted by 0, 5 or 10 in turn, and leaves of equal lift share a colour.
      const leafY = middle + 9.6 * Math.sin(angle) - 5 * (i % 3);
      fillEllipse(ctx, 12 * Math.cos(angle), leafY, 11, 9, leaves[i % 3] as string);
    }
  }
  ctx.restore();
}

/** At size 1, with the origin at the foot of the pot. */
type PlantPainter = (ctx: Ctx, pot: number) => void;

const fig: PlantPainter = (ctx, pot) => {
  const soil = drawPlantPot(ctx, 1, pot);
  const top = obliqueY(0, soil);
  fillRect(ctx, -1.5, top - 70 * heightToY, 3, 70 * heightToY, '#7a6248');
  for (let i = 0; i < 13; i++) {
    const angle = leafTurn * i;
    // Reach repeats after 4 leaves and height after 5, so none of the 13 share both. Leaf 7 gets
    // reach 18 and height 64 + 18 = 82 over the soil.
    const reach = 6 + 4 * (i % 4);
    const y = obliqueY(0, soil + 64 + 9 * (i % 5)) + 6 * Math.sin(angle);
    drawLeaf(ctx, reach * Math.cos(angle), y, 7, 9.5, 0.6 * Math.cos(angle), cycle(leaves, i), () =>
      strokeLine(ctx, 0, -8, 0, 8, 'rgba(255,255,255,0.12)', 1),
    );
  }
};

const monstera: PlantPainter = (ctx, pot) => {
  const soil = obliqueY(0, drawPlantPot(ctx, 1, pot, 1.15));
  for (let i = 0; i < 8; i++) {
    // Eight stems fan out evenly around straight up, to about 1.26 on either side. Each is drawn
    // before its own leaf, which hides its end.
    const angle = -Math.PI / 2 + (i - 3.5) * 0.36;
    const length = 30 + 8 * (i % 3);
    const [x, y] = [0.9 * length * Math.cos(angle), soil + 0.85 * length * Math.sin(angle)];
    strokeLine(ctx, 0, soil, x, y, '#4a6b3e', 1.4);
    drawLeaf(ctx, x, y, 10, 8, angle + Math.PI / 2, cycle(leaves, i), () => {
      strokeLine(ctx, -6.5, -1.5, -2, -3.5, 'rgba(30,45,30,0.5)', 1);
      strokeLine(ctx, 2, 2.5, 6.5, 0.5, 'rgba(30,45,30,0.5)', 1);
    });
  }
};

const cactusGreens = ['#5b9a5e', '#4c8650'] as const;

const cactus: PlantPainter = (ctx) => {
  // Takes a smaller pot in the second palette, whatever pot was asked for.
  const soil = drawPlantPot(ctx, 0.8, 1);
  const [column, arm] = cactusGreens;
  // `from` and `to` are heights over the soil, `r` is half the width in pixels. The light streak
  // leaves out the rounded ends.
  const stem = (x: number, r: number, from: number, to: number, color: string) => {
    const [y, height] = [obliqueY(0, soil + to), (to - from) * heightToY];
    fillRoundRect(ctx, x - r, y, 2 * r, height, r, color);
    fillRoundRect(ctx, x - 0.35 * r, y + r, 0.8, height - 2 * r, 0.4, 'rgba(255,255,255,0.28)');
  };
  // The arms' joints lie behind the column.
  fillRoundRect(ctx, -12, obliqueY(0, soil + 36), 12, 5.5, 2.5, arm);
  fillRoundRect(ctx, 0, obliqueY(0, soil + 26), 12, 5, 2.5, arm);
  stem(-10, 4, 30, 52, arm);
  stem(10, 3.6, 20, 44, arm);
  // Last of the stems, to cover the inner ends of both joints.
  stem(0, 6, 0, 70, column);
  fillEllipse(ctx, 0, obliqueY(0, soil + 71), 3.4, 2.6, '#e86a8a');
};

const oliveGreens = ['#7d8f6a', '#94a47c', '#5f7d56', '#a7b88a'] as const;

const olive: PlantPainter = (ctx) => {
  // The pot is 1.6 times as wide; drawPottedPlant widens the shadow by the same factor, so keep
  // the two equal.
  const height = drawPlantPot(ctx, 1, 2, 1.6);
  const [soil, crown] = [obliqueY(0, height), obliqueY(0, height + 96)];
  const bark = '#7a6a55';
  strokeCurve(ctx, [0, soil], [7, soil - 42], [0, obliqueY(0, height + 90)], bark, 3);
  strokeCurve(ctx, [2.6, soil - 56], [10, soil - 66], [17, crown + 4], bark, 1.6);
  strokeCurve(ctx, [2, soil - 62], [-7, soil - 70], [-16, crown + 2], bark, 1.6);
  for (let i = 0; i < 26; i++) {
    const angle = leafTurn * i;
    const reach = 4.4 * (i % 6);
    // Reach goes from 0 to 22 and is stretched sideways by 1.5, which gives a crown 33 to each
    // side and 22 up and down.
    const [x, y] = [1.5 * reach * Math.cos(angle), crown + reach * Math.sin(angle)];
    drawLeaf(ctx, x, y, 5, 3.4, angle, cycle(oliveGreens, i));
  }
};

const palm: PlantPainter = (ctx, pot) => {
  const height = drawPlantPot(ctx, 1, pot);
  const top = obliqueY(0, height + 40);
  fillRect(ctx, -2, top, 4, 40 * heightToY, '#8a6a4b');
  for (let i = 0; i < 9; i++) {
    // Nine fronds over the upper half circle, from left to right, so `up` is never above zero
    // beyond rounding. The first bends at (-18, top - 6) and drops to its tip at (-34, top + 10).
    const angle = -Math.PI + (i * Math.PI) / 8;
    const [across, up] = [Math.cos(angle), Math.sin(angle)];
    const [bendX, bendY] = [18 * across, top + 22 * up - 6];
    const [tipX, tipY] = [34 * across, top + 14 * up + 10];
    // Broad where it bends, with a pointed tip.
    ctx.beginPath();
    ctx.moveTo(-1.6, top);
    // Out to the tip and back with the bend shifted to opposite sides; the distance between the
    // two curves is the frond's width.
    ctx.quadraticCurveTo(bendX - 4 * up, bendY - 4, tipX, tipY);
    ctx.quadraticCurveTo(bendX + 4 * up, bendY + 5, 1.6, top);
    ctx.fillStyle = cycle(leaves, i);
    ctx.fill();
    strokeCurve(ctx, [0, top], [bendX, bendY], [tipX, tipY], 'rgba(255,255,255,0.14)', 0.8);
  }
};

/**
 * Partial on purpose of the lookup below: a kind without an entry is drawn as a simple plant.
 */
const plantPainters: Readonly<Partial<Record<PlantKind, PlantPainter>>> = { fig, monstera, cactus, olive, palm };

/** By species; `pot` is its place in `potPalettes`. Cactus and olive tree bring pots of their own. */
export function drawPottedPlant(ctx: Ctx, x: number, d: number, scale: number, kind: PlantKind, pot = 0) {
  const foot = obliqueY(d, 0);
  drawContactShadow(ctx, x + 6 * scale, foot, 24 * scale * (kind === 'olive' ? 1.6 : 1), 8 * scale);
  const paint = plantPainters[kind];
  // Leaves before the translate and scale, because drawSimplePlant does both itself. It takes no
  // `pot` and uses the first palette.
  if (!paint) return drawSimplePlant(ctx, x, d, scale, kind === 'blades' ? 1 : 0);
  ctx.save();
  ctx.translate(x, foot);
  ctx.scale(scale, scale);
  paint(ctx, pot);
  ctx.restore();
}
