import { clamp } from '../../../base/numbers.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import { type Point, type Rect, roundRectPath } from '../../common/canvas.ts';
import { pageFont } from '../../common/page-font.ts';
import type { Pair } from '../../common/theme.ts';
import { mapWidth } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { toScreen } from './camera.ts';
import { rectsMeet } from './depth.ts';
import { emptyPlotLabel } from './plot-houses.ts';

/** Labels and messages are lettered in pixels of the frame of 760 × 580, whatever the zoom of the map. */
export interface Lettering {
  /** Above 1 where the page shows the map small. */
  scale: number;
  /** Places that labels have taken in this frame. */
  taken: Rect[];
}

/** The smallest letters measure 10 pixels; on a map that the page shows smaller than the frame they stay as large. */
export const newLettering = ({ cssWidth }: CityMapScene): Lettering => ({
  scale: clamp(mapWidth / cssWidth, 1, 2.4),
  taken: [],
});

/**
 * Where the words over a plot stand in the frame. Where the page cuts off its upper part, a tall house may end in there:
 * as long as its plot is in sight, they come down into what is left, and so many pixels farther.
 */
export function placeOver(scene: CityMapScene, plot: Plot, room = 0): Point | undefined {
  const anchor = scene.plotAnchors.get(plot.id);
  if (!anchor) return undefined;
  const place = toScreen(scene, anchor);
  const [, top, , bottom] = scene.frameSeen;
  const foot = toScreen(scene, emptyPlotLabel(scene, plot));
  const isCut = (top > 0 || place.y < 0) && foot.y >= top && foot.y <= bottom;
  return isCut ? { x: place.x, y: Math.max(place.y, top + room) } : place;
}

export interface Label {
  /** In the frame. */
  x: number;
  y: number;
  title: string;
  second?: string;
  /** About the player. */
  isMine?: boolean;
  /** Half the width of the house under it: where there is no room above, the label stands beside. */
  besideOf?: number;
  /** It may stand a little aside where its own place is taken. */
  canYield?: boolean;
}

const secondFont = pageFont(500, 10);

/** Cards of the map: under ordinary labels, and under notes about documents. */
export const cardColor: Pair = ['#ffffff', '#27292e'];
/** Words on orange, and the weaker ones below them. The page writes them in the same colour. */
const onAccent = '#141518';
const softOnAccent = 'rgba(20,21,24,0.86)';
const cardShadow: Pair = ['rgba(48,58,84,0.35)', 'rgba(6,9,22,0.6)'];

interface Size {
  width: number;
  height: number;
}

/** By font and text: the same labels are lettered in every frame. */
const widths = new Map<string, number>();

/** A font that has just been loaded runs wider or narrower than the one before. */
export const forgetWidths = () => widths.clear();

function widthOf(ctx: CanvasRenderingContext2D, text: string, font: string): number {
  const key = font + text;
  const known = widths.get(key);
  if (known !== undefined) return known;
  if (widths.size > 500) widths.clear();
  ctx.font = font;
  const { width } = ctx.measureText(text);
  widths.set(key, width);
  return width;
}

/** Without scale. The middle of the title lies 11 pixels below the upper edge. */
export const labelHeight = (hasSecond: boolean) => (hasSecond ? 34 : 22);

function measure({ mainCtx: ctx }: CityMapScene, { title, second }: Label, titleFont: string): Size {
  const width = Math.max(widthOf(ctx, title, titleFont), second ? widthOf(ctx, second, secondFont) : 0);
  return { width: width + 16, height: labelHeight(Boolean(second)) };
}

function paint(scene: CityMapScene, scale: number, label: Label, titleFont: string, { width, height }: Size) {
  const { mainCtx: ctx, palette, byNight } = scene;
  const { x, y, title, second, isMine } = label;
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(scale, scale);
  roundRectPath(ctx, -width / 2, -11, width, height, 10);
  ctx.fillStyle = isMine ? palette.accent : byNight(cardColor);
  ctx.save();
  ctx.shadowColor = byNight(cardShadow);
  ctx.shadowBlur = 4;
  ctx.shadowOffsetY = 1;
  ctx.fill();
  ctx.restore();
  if (!isMine) {
    ctx.strokeStyle = palette.line;
    ctx.lineWidth = 1;
    ctx.stroke();
  }
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.font = titleFont;
  ctx.fillStyle = isMine ? onAccent : palette.ink;
  ctx.fillText(title, 0, 0.5);
  if (second) {
    ctx.font = secondFont;
    ctx.fillStyle = isMine ? softOnAccent : palette.muted;
    ctx.fillText(second, 0, 14);
  }
  ctx.restore();
}

/** A label with its place in the picture. */
interface Placed {
  label: Label;
  titleFont: string;
  size: Size;
}

/** How far a label may yield, in its own widths and heights: away from the one in its place, and down. */
const asides = [
  [0.5, 0.7],
  [0.5, 1.2],
  [0.5, -0.7],
  [0, 1.2],
  [0, -1.2],
] as const;

/** The first free place beside its own, which `other` has taken. */
function placeAside(scene: CityMapScene, lettering: Lettering, label: Label, size: Size, other: Rect): Placed | null {
  const width = size.width * lettering.scale * (2 * label.x < other[0] + other[2] ? -1 : 1);
  const height = size.height * lettering.scale;
  for (const [away, down] of asides) {
    const [x, y] = [label.x + away * width, label.y + down * height];
    const placed = placeLabel(scene, lettering, { ...label, x, y, canYield: false });
    if (placed) return placed;
  }
  return null;
}

/** The page's buttons for the zoom lie over the lower right corner, in pixels of the page. */
const zoomButtons = { width: 36, height: 92 };

/** Where a label that ends so far down may end on the right. */
function rightEnd({ cssWidth, frameSeen: [, , right, bottom] }: CityMapScene, lowerEdge: number): number {
  const pixel = mapWidth / cssWidth;
  return lowerEdge > bottom - zoomButtons.height * pixel ? right - zoomButtons.width * pixel : right;
}

/** From where they stand with two lines, others come down to the house again. */
export const withoutSecond = (label: Label, scale: number): Label =>
  label.isMine || !label.second ? label : { ...label, y: label.y + 12 * scale, second: undefined };

/** Takes room for a label. Without it, it drops its second line, and then goes altogether. */
export function placeLabel(scene: CityMapScene, lettering: Lettering, label: Label): Placed | null {
  const { scale, taken } = lettering;
  const titleFont = pageFont(label.isMine ? 700 : 600, 12);
  const size = measure(scene, label, titleFont);
  const half = (size.width / 2) * scale;
  const beyond = 0.3 * size.width * scale;
  const [left, top, edge, bottom] = scene.frameSeen;
  if (label.x < left - beyond || label.x > edge + beyond || label.y < top - 10 || label.y > bottom + 10) return null;

  const y = clamp(label.y, top + 13 * scale, bottom - (size.height - 9) * scale);
  const right = rightEnd(scene, y + (size.height - 11) * scale);
  const aside = y > label.y + 1 && label.besideOf ? label.besideOf + half + 4 : 0;
  const hasRoom = label.x + aside + half + 4 <= right;
  const x = clamp(label.x + (hasRoom ? aside : -aside), left + half + 4, right - half - 4);
  const box: Rect = [x - half, y - 11 * scale, x + half, y + (size.height - 11) * scale];
  const around: Rect = [box[0] - 2, box[1] - 2, box[2] + 2, box[3] + 2];
  const other = taken.find((rect) => rectsMeet(around, rect));
  if (other) {
    if (!label.second) return label.canYield ? placeAside(scene, lettering, { ...label, x, y }, size, other) : null;
    const short: Label = { x, y, title: label.title, isMine: label.isMine };
    const placed = placeLabel(scene, lettering, short);
    if (placed || label.isMine) return placed;
    return placeLabel(scene, lettering, withoutSecond({ ...label, x, y }, scale));
  }
  taken.push(box);
  return { label: { ...label, x, y }, titleFont, size };
}

/** Whether there was room for the label. */
export function drawLabelBox(scene: CityMapScene, lettering: Lettering, label: Label): boolean {
  const placed = placeLabel(scene, lettering, label);
  if (placed) paint(scene, lettering.scale, placed.label, placed.titleFont, placed.size);
  return placed !== null;
}
