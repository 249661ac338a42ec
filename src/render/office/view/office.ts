import { prefersReducedMotion } from '../../common/canvas.ts';
import type { OfficeData, OfficeHandle, OfficeOptions, OfficePerson } from '../kit/records.ts';
import { drawFrame, type OfficeView, rebuildScene, startLoop, stopView } from './loop.ts';
import { personAt } from './tooltip.ts';

/**
 * The company's office, alive on a canvas until `stop`. It looks at the company once a second; under reduced motion only
 * when `refresh` asks it to, or for another size.
 */
export function createOffice(
  canvas: HTMLCanvasElement,
  getData: () => OfficeData | null | undefined,
  options: OfficeOptions = {},
): OfficeHandle {
  const ctx = canvas.getContext('2d');
  if (!ctx) throw new Error('The browser gives no canvas for the office.');
  if (!canvas.hasAttribute('role')) canvas.setAttribute('role', 'img');
  const view: OfficeView = {
    canvas,
    ctx,
    getData,
    options,
    reducedMotion: options.reducedMotion ?? prefersReducedMotion(),
    ended: new AbortController(),
    signature: '',
    ratio: 1,
    isInView: true,
    isDue: false,
    frame: 0,
    drawnAt: 0,
    checkedAt: 0,
    detachedAt: 0,
    clock: 0,
    clockAt: performance.now(),
  };
  const refresh = () => {
    if (view.ended.signal.aborted) return;
    rebuildScene(view);
    drawFrame(view);
  };
  refresh();
  listenToPointer(view);
  listenToPage(view, refresh);
  startLoop(view);
  return { stop: () => stopView(view), refresh };
}

function pickPerson({ canvas, scene }: OfficeView, { clientX, clientY }: MouseEvent): OfficePerson | null {
  if (!scene) return null;
  const { left, top, width, height } = canvas.getBoundingClientRect();
  const { W, H } = scene.layout;
  return personAt(scene, ((clientX - left) * W) / width, ((clientY - top) * H) / height);
}

function hover(view: OfficeView, person: OfficePerson | null) {
  if (person?.e.id === view.hovered) return;
  view.hovered = person?.e.id;
  view.canvas.style.cursor = person && !person.e.boss && view.options.onPick ? 'pointer' : '';
  if (view.reducedMotion) drawFrame(view);
  else view.isDue = true;
}

function listenToPointer(view: OfficeView) {
  const { canvas, options, ended } = view;
  const { signal } = ended;
  const onClick = (event: MouseEvent) => {
    const person = pickPerson(view, event);
    if (!person) return;
    if (!person.e.boss) return options.onPick?.(person.e.id);
    options.onOwnerPick?.();
    hover(view, person);
  };
  const onMove = (event: PointerEvent) => {
    if (!event.pointerType || event.pointerType === 'mouse') hover(view, pickPerson(view, event));
  };
  canvas.addEventListener('click', onClick, { signal });
  canvas.addEventListener('pointermove', onMove, { signal });
  canvas.addEventListener('pointerleave', () => hover(view, null), { signal });
}

/** Wakes the office when it is seen again, and paints it anew for another size or another font. */
function listenToPage(view: OfficeView, refresh: () => void) {
  const { canvas, ended } = view;
  const { signal } = ended;
  document.addEventListener('visibilitychange', () => startLoop(view), { signal });
  // Until a font is there, signs on the walls are painted in another one.
  document.fonts.addEventListener('loadingdone', refresh, { signal });
  // A graphics driver that has restarted has lost all pictures of the office.
  canvas.addEventListener('contextrestored', refresh, { signal });
  const seen = new IntersectionObserver((entries) => {
    view.isInView = entries.some(({ isIntersecting }) => isIntersecting);
    startLoop(view);
  });
  seen.observe(canvas);

  let [width, height, timer] = [canvas.clientWidth, canvas.clientHeight, 0];
  const resized = new ResizeObserver(() => {
    const { clientWidth, clientHeight } = canvas;
    if (Math.abs(clientWidth - width) < 2 && Math.abs(clientHeight - height) < 2) return;
    [width, height] = [clientWidth, clientHeight];
    clearTimeout(timer);
    timer = window.setTimeout(refresh, 120);
  });
  resized.observe(canvas);
  signal.addEventListener('abort', () => {
    clearTimeout(timer);
    seen.disconnect();
    resized.disconnect();
  });
}
