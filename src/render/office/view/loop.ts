import { translate } from '../../../i18n/translate.ts';
import { pixelRatio } from '../../common/canvas.ts';
import type { OfficeData, OfficeOptions, OfficeScene } from '../kit/records.ts';
import { isCountingUp } from '../life/contribution.ts';
import { smallestCanvas } from '../plan/layout.ts';
import { drawOfficeFrame } from './frame.ts';
import { dropOfficeScene, newOfficeScene } from './scene.ts';
import { drawTooltip } from './tooltip.ts';

/** An office on a canvas of the page. All moments in milliseconds of the page. */
export interface OfficeView {
  canvas: HTMLCanvasElement;
  ctx: CanvasRenderingContext2D;
  getData: () => OfficeData | null | undefined;
  options: OfficeOptions;
  reducedMotion: boolean;
  /** Aborted for good by `stop`. */
  ended: AbortController;
  scene?: OfficeScene;
  /** Of the company as it is shown. */
  signature: string;
  /** Pixels of the screen for one of the page. */
  ratio: number;
  /** Id of whoever is under the pointer. */
  hovered?: string | undefined;
  isInView: boolean;
  /** Something is new that a paused office would not show by itself. */
  isDue: boolean;
  frame: number;
  drawnAt: number;
  checkedAt: number;
  /** Since when the canvas is off the page; 0 while it is on it. */
  detachedAt: number;
  /** How long the scene has run, and when that was last told. */
  clock: number;
  clockAt: number;
}

const [frameTime, checkTime, longestDetached] = [31, 1000, 10_000];
/** A page that rested must not make people jump. */
const longestStep = 100;
/** Seconds of the scene in the one picture that reduced motion shows. */
const stillTime = 3;

/** Changes with all that can be seen of a company. */
function officeSignature({ officeLvl = 1, company = '', items = {}, staff = [] }: OfficeData): string {
  const people = staff.map(({ id, dept, star, name }) => `${id}:${dept}:${star ? 1 : 0}:${name}`);
  return [officeLvl, company, JSON.stringify(items), people.join(',')].join('|');
}

const isVisible = ({ clientWidth, clientHeight }: HTMLCanvasElement) =>
  Math.min(clientWidth, clientHeight) >= smallestCanvas;

const ratioFor = ({ maxDpr }: OfficeOptions) => (maxDpr ? Math.min(maxDpr, devicePixelRatio || 1) : pixelRatio());

/** Lays out and paints the office as the company is now. A hidden canvas keeps the scene that it has. */
export function rebuildScene(view: OfficeView) {
  const { canvas, options, reducedMotion, scene } = view;
  const data = view.getData() ?? {};
  view.signature = officeSignature(data);
  if (scene && !isVisible(canvas)) return;
  // Without a place on the page the first scene takes the size that the mark-up gives.
  const W = canvas.clientWidth || Number(canvas.getAttribute('width')) || 800;
  const H = canvas.clientHeight || Math.round(W / 2);
  view.ratio = ratioFor(options);
  canvas.width = Math.round(W * view.ratio);
  canvas.height = Math.round(H * view.ratio);
  view.scene = newOfficeScene(data, { W, H, ratio: view.ratio }, { ...options, reducedMotion }, scene);
  if (scene) dropOfficeScene(scene);
  const { name, seats } = view.scene.layout.o;
  const values = [translate(name), data.staff?.length ?? 0, seats];
  canvas.setAttribute('aria-label', translate('Офис: {0}, {1} из {2} мест', values));
}

/** Seconds. They stand still while the game is paused. */
function sceneClock(view: OfficeView, now: number): number {
  const step = Math.max(0, Math.min(longestStep, now - view.clockAt));
  view.clockAt = now;
  if (!view.options.paused?.()) view.clock += step;
  return view.reducedMotion ? stillTime : view.clock / 1000;
}

export function drawFrame(view: OfficeView, now = performance.now()) {
  const { canvas, ctx, scene, ratio, hovered } = view;
  const t = sceneClock(view, now);
  [view.drawnAt, view.isDue] = [now, false];
  if (!scene || !isVisible(canvas)) return;
  const { layout, persons, owner } = scene;
  ctx.setTransform(ratio, 0, 0, ratio, 0, 0);
  ctx.clearRect(0, 0, layout.W, layout.H);
  drawOfficeFrame(ctx, scene, t);
  const person = hovered === undefined ? null : [owner, ...persons].find((one) => one?.e.id === hovered);
  if (person) drawTooltip(ctx, layout, person);
}

export function startLoop(view: OfficeView) {
  if (view.ended.signal.aborted || view.reducedMotion || view.frame) return;
  view.frame = requestAnimationFrame((now) => frameTick(view, now));
}

export function stopView(view: OfficeView) {
  view.ended.abort();
  cancelAnimationFrame(view.frame);
  if (view.scene) dropOfficeScene(view.scene);
  delete view.scene;
  view.canvas.style.cursor = '';
}

/** Screens are drawn anew without telling the office: a canvas that stays off the page has lost its screen. */
function waitForPage(view: OfficeView, now: number) {
  view.detachedAt ||= now;
  if (now - view.detachedAt > longestDetached) stopView(view);
  else setTimeout(() => startLoop(view), 500);
}

/** And at the screen: on a sharper one the canvas keeps its size on the page, and no observer tells. */
function lookAtCompany(view: OfficeView) {
  const data = view.getData();
  if (!data || (officeSignature(data) === view.signature && ratioFor(view.options) === view.ratio)) return;
  rebuildScene(view);
  view.isDue = true;
}

function frameTick(view: OfficeView, now: number) {
  view.frame = 0;
  if (view.ended.signal.aborted) return;
  if (!view.canvas.isConnected) return waitForPage(view, now);
  view.detachedAt = 0;
  // Whoever makes it visible again asks for the next frame.
  if (!view.isInView || document.hidden) return;
  startLoop(view);
  if (now - view.checkedAt > checkTime) {
    view.checkedAt = now;
    lookAtCompany(view);
    if (view.scene && isCountingUp(view.scene)) view.isDue = true;
  }
  // Nobody moves in a paused office: only what is new is worth a frame.
  if (now - view.drawnAt >= frameTime && (view.isDue || !view.options.paused?.())) drawFrame(view, now);
}
