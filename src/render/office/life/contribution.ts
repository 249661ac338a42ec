import { ownRow } from '../../../base/lookup.ts';
import { clamp01, lerp, smoothstep } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Scale } from '../../../sim/records/project.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { pageFont } from '../../common/page-font.ts';
import type { Contribution, OfficeOptions, OfficePerson, OfficeScene, WorkOverlay } from '../kit/records.ts';
import { fillRoundRect, strokeEllipse, tintColor } from '../kit/shapes.ts';
import { isPresent } from './activities.ts';

// What the team adds to the house: a panel with a cell for each scale, and points that fly there from people's heads.

type Ctx = CanvasRenderingContext2D;
type Meta = NonNullable<OfficeOptions['statMeta']>;
type Token = Contribution['tokens'][number];

/**
 * Seconds: a point rises, flies, and lands; its cell lights up; the next one of the same person may follow, and before it
 * one of somebody else.
 */
const [rise, flight, pulse, pause, interval] = [0.7, 0.6, 1 / 3, 0.9, 0.12];
const mostTokens = 24;
const never = -9;

const scalesOf = (meta: Meta) => Object.keys(meta) as Scale[];

/** Side by side below the title: where the cells are, how wide, and at which height points land in them. */
const cellWidth = (count: number, W: number) => Math.min(86, (W - 20) / count - 4);
const cellX = (i: number, width: number) => 10 + i * (width + 4);
const landingY = 39;

function takeOver({ pending }: Contribution, work: WorkOverlay) {
  if (!work.contrib) return;
  for (const [id, scales] of Object.entries(work.contrib)) {
    const own = ownRow(pending, id) ?? {};
    pending[id] = own;
    for (const [k, amount] of Object.entries(scales) as [Scale, number][]) own[k] = (own[k] ?? 0) + amount;
  }
  work.take();
}

function drawText(ctx: Ctx, text: string, x: number, y: number, font: string, color: string, room?: number) {
  ctx.font = font;
  ctx.fillStyle = color;
  ctx.fillText(text, x, y, room);
}

function drawPanel(ctx: Ctx, scene: OfficeScene, work: WorkOverlay, meta: Meta, t: number, W: number) {
  const { contribution, reducedMotion, time } = scene;
  const scales = scalesOf(meta);
  const width = cellWidth(scales.length, W);
  const panelWidth = scales.length * (width + 4) + 4;
  const title = work.title || translate('Вклад команды в проект');
  fillRoundRect(ctx, 6, 6, panelWidth, 62, 9, 'rgba(18,19,22,0.82)');
  drawText(ctx, title, 12, 17, pageFont(600, 9), 'rgba(255,255,255,0.65)', panelWidth - 12);

  scales.forEach((k, i) => {
    const { short = '', col = '#9aa0a3' } = meta[k] ?? {};
    const [x, value] = [cellX(i, width), work.stats[k] ?? 0];
    const before = contribution.shown[k] ?? value;
    // A picture that stands still shows how things are.
    const shown = reducedMotion || t <= time ? value : lerp(before, value, 0.08);
    contribution.shown[k] = shown;
    const glow = Math.max(0, 1 - (t - (contribution.pulse[k] ?? never)) / pulse);
    const ground = glow > 0 ? `rgba(255,255,255,${(0.08 + 0.18 * glow).toFixed(3)})` : 'rgba(255,255,255,0.08)';
    fillRoundRect(ctx, x, 23, width, 36, 7, ground);
    fillEllipse(ctx, x + 9, 33, 4 + 2 * glow, 4 + 2 * glow, col);
    const font = `600 ${13 + 3 * glow}px 'JetBrains Mono', monospace`;
    drawText(ctx, String(Math.round(shown)), x + 7, 53, font, '#ffffff');
    drawText(ctx, short, x + 16, 36, pageFont(600, 10), 'rgba(255,255,255,0.85)', width - 18);
  });
}

/** Whether the panel has yet to count up to what stands. */
export function isCountingUp({ contribution, options }: OfficeScene): boolean {
  const work = options.work?.();
  return (
    !!work?.on &&
    !!work.stats &&
    scalesOf(options.statMeta ?? {}).some((k) => contribution.shown[k] !== (work.stats[k] ?? 0))
  );
}

/** The scale of which somebody has added most; nothing under a whole point. */
function largest(pending: Contribution['pending'][string]): [Scale, number] | undefined {
  const whole = (Object.entries(pending) as [Scale, number][]).filter(([, amount]) => amount >= 1);
  return whole.length > 0 ? whole.reduce((best, entry) => (entry[1] > best[1] ? entry : best)) : undefined;
}

/** Answers whether there was something to send. */
function sendToken({ pending, sentAt, tokens }: Contribution, { e: { id }, head }: OfficePerson, t: number): boolean {
  const own = ownRow(pending, id);
  if (!own || !head || t - (sentAt[id] ?? never) < pause || tokens.length > mostTokens) return false;
  const most = largest(own);
  if (!most) return false;
  const [k, amount] = most;
  const n = Math.floor(amount);
  own[k] = amount - n;
  sentAt[id] = t;
  const [x, y, s] = head;
  tokens.push({ x, y: y - 26 * s, k, n, t0: t });
  return true;
}

/** One after the other, first whoever has waited longest: a whole team at once would hide the panel. */
function sendTokens({ contribution, persons, reducedMotion }: OfficeScene, t: number) {
  const { sentAt } = contribution;
  const present = persons.filter(isPresent);
  // Time stands still then: everybody shows one point, and keeps the rest.
  if (reducedMotion) {
    for (const person of present) sendToken(contribution, person, t);
    return;
  }
  if (Object.values(sentAt).some((sent) => t - sent < interval)) return;
  const waited = ({ e }: OfficePerson) => t - (sentAt[e.id] ?? never);
  present.toSorted((one, other) => waited(other) - waited(one)).some((person) => sendToken(contribution, person, t));
}

/** Over a head first, then in an arc to its cell. */
function flightOf({ x, y }: Token, age: number, targetX: number) {
  if (age < rise) {
    const u = age / rise;
    return { x, y: y - 18 * (1 - (1 - u) ** 2), size: 0.6 + 0.4 * Math.min(1, 3 * u), opacity: 1 };
  }
  const u = Math.min(1, (age - rise) / flight);
  const eased = smoothstep(u);
  return {
    x: lerp(x, targetX, eased),
    y: lerp(y - 18, landingY, eased) - 30 * Math.sin(Math.PI * u),
    size: 1 - 0.45 * u,
    opacity: clamp01(1 - 6 * Math.max(0, u - 0.85)),
  };
}

/** Readable before whatever stands behind the people, by day and by night. */
function drawEdgedWord(ctx: Ctx, word: string, x: number, y: number, color: string) {
  const font = pageFont(700, 9);
  ctx.font = font;
  ctx.lineWidth = 3;
  ctx.lineJoin = 'round';
  ctx.strokeStyle = 'rgba(16,18,24,0.85)';
  ctx.strokeText(word, x, y);
  drawText(ctx, word, x, y, font, color);
}

function drawToken(
  ctx: Ctx,
  token: Token,
  age: number,
  targetX: number,
  { short, col }: { short: string; col: string },
) {
  const { x, y, size, opacity } = flightOf(token, age, targetX);
  ctx.save();
  ctx.globalAlpha *= opacity;
  ctx.textAlign = 'center';
  fillEllipse(ctx, x, y, 11 * size, 11 * size, col);
  strokeEllipse(ctx, x, y, 11 * size, 11 * size, 'rgba(255,255,255,0.85)', 1.5);
  drawText(ctx, `+${token.n}`, x, y + 4 * size, pageFont(700, Math.round(10 * size + 1)), '#ffffff');
  if (age < 0.9) drawEdgedWord(ctx, short, x, y - 15 * size, tintColor(col, 0.45));
  ctx.restore();
}

export function drawContribution(ctx: Ctx, scene: OfficeScene, t: number, W: number) {
  const { contribution, options } = scene;
  const work = options.work?.();
  if (!work?.on || !work.stats) {
    contribution.tokens = [];
    return;
  }
  const meta = options.statMeta ?? {};
  const scales = scalesOf(meta);
  const width = cellWidth(scales.length, W);
  takeOver(contribution, work);
  drawPanel(ctx, scene, work, meta, t, W);
  sendTokens(scene, t);

  contribution.tokens = contribution.tokens.filter((token) => {
    const [age, look] = [t - token.t0, meta[token.k]];
    if (!look) return false;
    if (age >= rise + flight) {
      contribution.pulse[token.k] = t;
      return false;
    }
    drawToken(ctx, token, age, cellX(scales.indexOf(token.k), width) + width / 2, look);
    return true;
  });
}
