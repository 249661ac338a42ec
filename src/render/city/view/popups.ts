import { ownRow } from '../../../base/lookup.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import { type Point, type Rect, roundRectPath } from '../../common/canvas.ts';
import { pageFont } from '../../common/page-font.ts';
import type { Pair } from '../../common/theme.ts';
import { mapHeight, mapWidth } from '../kit/projection.ts';
import type { CityMapScene, Popup, PopupKind } from '../kit/scene.ts';
import { cardColor, type Lettering, placeOver } from './labels.ts';

interface PopupLook {
  pill: string;
  text: string;
  hasOutline?: boolean;
}

/** The page's signal colours are dark by day and bright by night. */
const onColor: Pair = ['#ffffff', '#141518'];

/** Made afresh in every frame: the page's theme may have changed. */
const popupKinds = ({ palette, byNight }: CityMapScene): Record<PopupKind, PopupLook> => ({
  work: { pill: palette.panel, text: palette.ink, hasOutline: true },
  good: { pill: palette.good, text: byNight(onColor) },
  bad: { pill: palette.bad, text: byNight(onColor) },
  warn: { pill: palette.warn, text: byNight(onColor) },
  info: { pill: palette.metro, text: byNight(onColor) },
  doc: { pill: byNight(cardColor), text: palette.ink, hasOutline: true },
  lost: { pill: palette.muted, text: byNight(onColor) },
  sink: { pill: palette.muted, text: byNight(onColor) },
});

const lifeOf = ({ kind }: Popup) => (kind === 'sink' ? 1800 : 2600);

/** A message ends on time, seen or not. */
function forgetOld({ popupQueue }: CityMapScene, now: number) {
  for (let i = popupQueue.length - 1; i >= 0; i--) {
    const popup = popupQueue[i] as Popup;
    if (now - popup.start > lifeOf(popup)) popupQueue.splice(i, 1);
  }
}

const mostWaiting = 70;

/** Queues a message over a plot, to be shown after so many milliseconds. A full queue drops it without a word. */
export function emit(
  scene: CityMapScene,
  plotId: number,
  text: string,
  kind: PopupKind = 'work',
  delay = 0,
  small = false,
) {
  const now = performance.now();
  // A map that is covered draws none, and would be full when it is seen again.
  forgetOld(scene, now);
  if (scene.popupQueue.length > mostWaiting) return;
  const dx = Math.random() * 90 - 45;
  scene.popupQueue.push({ plotId, text, kind, small, start: now + delay, dx });
}

/** A message as it lies in the picture: middle and size. */
interface Pill extends Point {
  width: number;
  height: number;
}

/** Just above whatever lies in its way; after six moves it stays where it is. */
function stackUp(pill: Pill, placed: readonly Pill[]): Pill {
  let { y } = pill;
  for (let move = 0; move < 6; move++) {
    const other = placed.find(
      (one) =>
        Math.abs(one.x - pill.x) < (one.width + pill.width) / 2 + 2 &&
        Math.abs(one.y - y) < (one.height + pill.height) / 2 + 2,
    );
    if (!other) break;
    y = other.y - (other.height + pill.height) / 2 - 3;
  }
  return { ...pill, y };
}

const fontOf = (size: number) => pageFont(600, size);

function paintPill(scene: CityMapScene, { text }: Popup, look: PopupLook, { x, y, width, height }: Pill, size: number) {
  const { mainCtx: ctx, palette } = scene;
  const [left, top] = [x - width / 2, y - height / 2];
  roundRectPath(ctx, left + 1, top + 2, width, height, height / 2);
  ctx.fillStyle = 'rgba(6,9,22,0.28)';
  ctx.fill();
  roundRectPath(ctx, left, top, width, height, height / 2);
  ctx.fillStyle = look.pill;
  ctx.fill();
  if (look.hasOutline) {
    ctx.strokeStyle = palette.line;
    ctx.lineWidth = 1;
    ctx.stroke();
  }
  ctx.font = fontOf(size);
  ctx.fillStyle = look.text;
  ctx.fillText(text, x, y + 0.5);
}

/** Labels that a message rises above, as far as the picture leaves room over them. */
const labelPills = ({ frameSeen }: CityMapScene, { taken, scale }: Lettering): Pill[] =>
  taken.flatMap(([left, top, right, bottom]) =>
    top < frameSeen[1] + 30 * scale
      ? []
      : [{ x: (left + right) / 2, y: (top + bottom) / 2, width: right - left, height: bottom - top }],
  );

/** What sinks out of sight goes down behind the labels, and leaves them readable. */
function hideBehind({ mainCtx: ctx }: CityMapScene, labels: readonly Rect[]) {
  ctx.beginPath();
  ctx.rect(-mapWidth, -mapHeight, 3 * mapWidth, 3 * mapHeight);
  for (const [left, top, right, bottom] of labels) ctx.rect(left, top, right - left, bottom - top);
  ctx.clip('evenodd');
}

/** Pixels over its plot at which a message appears, and those that it rises from there. */
const startHeight = 26;
const rise = 80;
const roomToRise = startHeight + rise + 12;

/** Messages over a plot a little outside still reach into the picture, most of all those that rise into it. */
const isNear = ({ x, y }: Point) => x >= -40 && x <= mapWidth + 40 && y >= -40 && y <= mapHeight + 80;

/** Shows what is due. The canvas is aimed at the frame of 760 × 580. */
export function drawPopups(scene: CityMapScene, lettering: Lettering, plots: readonly Plot[], now: number) {
  const { scale, taken } = lettering;
  forgetOld(scene, now);
  const { mainCtx: ctx, popupQueue } = scene;
  const kinds = popupKinds(scene);
  const labels = labelPills(scene, lettering);
  const placed: Pill[] = [];
  ctx.save();
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  // The newest keeps its place, and the older ones move up.
  for (let i = popupQueue.length - 1; i >= 0; i--) {
    const popup = popupQueue[i] as Popup;
    const part = (now - popup.start) / lifeOf(popup);
    const plot = plots.find(({ id }) => id === popup.plotId);
    const place = plot && part >= 0 && placeOver(scene, plot, roomToRise * scale);
    if (!place || !isNear(place)) continue;

    const size = popup.small ? 10 : 12;
    ctx.font = fontOf(size);
    const travel = popup.kind === 'sink' ? 30 * part : -rise * part;
    const pill = stackUp(
      {
        x: place.x + popup.dx * scale,
        y: place.y + (travel - startHeight) * scale,
        width: (ctx.measureText(popup.text).width + 14) * scale,
        height: (popup.small ? 16 : 21) * scale,
      },
      popup.kind === 'sink' ? placed : [...labels, ...placed],
    );
    placed.push(pill);
    ctx.globalAlpha = Math.min(1, 2.2 * (1 - part)) * (popup.small ? 0.85 : 1);
    ctx.save();
    if (popup.kind === 'sink') hideBehind(scene, taken);
    paintPill(scene, popup, ownRow(kinds, popup.kind) ?? kinds.work, pill, size * scale);
    ctx.restore();
  }
  ctx.restore();
}
