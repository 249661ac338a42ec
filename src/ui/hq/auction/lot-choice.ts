import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { formatInt, signedInt } from '../../../i18n/formats.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import { locationClasses } from '../../../sim/rules.ts';
import type { World } from '../../../world/records/world.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { usualBid } from './bid-scale.ts';
import { costOfBid, estimateLotRange, knownRanges, lotKey } from './lot-estimate.ts';

export const locationName = ({ loc }: Plot): string => translate(locationClasses[loc].name);

/** All plots of the country in one line, which can be turned to both sides. The legend of the map has their colours. */
export function lotStrip(lots: readonly Plot[], open: Plot): Markup {
  const isAlone = lots.length < 2 && html`disabled`;
  return html`<div class="lotstrip">
    <button type="button" class="iconbtn" data-lotnav="-1" aria-label="${translate('Предыдущие участки')}" ${isAlone}
      >‹</button>
    <div class="strip">
      ${lots.map((plot) => {
        const isOpen = plot === open;
        // For the keyboard one stop is enough: the arrows lead to the others.
        return html`<button type="button" class="chip ${isOpen && 'on'}" data-lot="${lotKey(plot)}"
          tabindex="${isOpen ? 0 : -1}" aria-pressed="${String(isOpen)}" title="${locationName(plot)}"
          ><span><i style="background: var(--${plot.loc})"></i><b>${cityName(plot.city ?? '')}</b>
            <span class="num">${formatInt(plot.startPrice)} <small data-lm="${lotKey(plot)}">…</small></span></span
          ><span>${plot.title}</span></button>`;
      })}
    </div>
    <button type="button" class="iconbtn" data-lotnav="1" aria-label="${translate('Следующие участки')}" ${isAlone}
      >›</button>
  </div>`;
}

/** The plots of the open one's city, with what one wants to know of each. Nothing when it is the only one. */
export function cityLots(lots: readonly Plot[], open: Plot): Markup | false {
  const own = lots.filter(({ city }) => city === open.city);
  return (
    own.length > 1 &&
    html`<div class="citylots">
      ${translateMarkup('<span class="label">Участки в г. {0} · {1}</span>', [cityName(open.city ?? ''), own.length])}
      ${own.map(
        (plot) =>
          html`<button type="button" class="chip" data-golot="${lotKey(plot)}" aria-pressed="${String(plot === open)}"
            >${translateMarkup(
              '<b>{0}</b><span>{1} · до {2} эт.</span><span class="num">{3} млн Ŧ <small data-lm="{4}:{5}">…</small></span>',
              [plot.title, locationName(plot), plot.maxFloors, formatInt(plot.startPrice), plot.city, plot.id],
            )}</button>`,
      )}
    </div>`
  );
}

/** The line fades out at its right end. As wide as in the style sheet. */
const fade = 24;

/** Turns the line by as many plots as are in sight, and from its end back to the start. */
function turnStrip(line: HTMLElement, direction: number): void {
  const { left, right } = line.getBoundingClientRect();
  const end = right - fade;
  const places = [...line.children].map((chip) => chip.getBoundingClientRect());
  if (direction > 0) {
    const next = places.find((place) => place.right > end + 1);
    line.scrollLeft = next ? line.scrollLeft + next.left - left : 0;
  } else {
    const next = places.findLast((place) => place.left < left - 1);
    line.scrollLeft = next ? line.scrollLeft + next.right - end : line.scrollWidth;
  }
}

const neighbours = { ArrowLeft: 'previousElementSibling', ArrowRight: 'nextElementSibling' } as const;

/** The line turns by its steps, by the wheel and by the arrow keys. */
function wireStrip(panel: Element): void {
  const line = panel.querySelector<HTMLElement>('.strip');
  if (!line) return;
  for (const button of panel.querySelectorAll<HTMLElement>('[data-lotnav]')) {
    button.onclick = () => turnStrip(line, Number(button.dataset.lotnav));
  }
  line.onwheel = (event) => {
    // A strip without more to show leaves the wheel to the page.
    if (event.deltaX !== 0 || line.scrollWidth <= line.clientWidth) return;
    event.preventDefault();
    line.scrollLeft += event.deltaY;
  };
  line.onkeydown = (event) => {
    const side = ownRow(neighbours, event.key);
    const neighbour = side && document.activeElement?.[side];
    if (!(neighbour instanceof HTMLElement)) return;
    event.preventDefault();
    neighbour.focus();
  };
  const chip = line.querySelector('.on');
  if (!chip) return;
  const [inner, outer] = [chip.getBoundingClientRect(), line.getBoundingClientRect()];
  line.scrollLeft += inner.left - outer.left - (outer.width - inner.width) / 2;
}

/** Both lists lead to other plots. */
export function wireLotChoice(panel: Element, lots: readonly Plot[], open: Plot, go: (plot: Plot) => void): void {
  for (const button of panel.querySelectorAll<HTMLElement>('[data-lot], [data-golot]')) {
    const plot = lots.find((lot) => lotKey(lot) === (button.dataset.lot ?? button.dataset.golot));
    if (plot && plot !== open) button.onclick = () => go(plot);
  }
  wireStrip(panel);
}

const firstLabel = 50;
const nextLabel = 30;

/**
 * Writes on every plot what an ordinary house would earn, bought a little above the start price. What isn't known yet
 * takes 10 to 25 ms for each plot: that is done one by one while the player looks, and rests while the slider is held.
 */
export function fillProfitLabels(panel: Element, world: World, lots: readonly Plot[], open: Plot): void {
  const labels = [...panel.querySelectorAll<HTMLElement>('[data-lm]')];
  const fill = (plot: Plot, { lo, hi } = estimateLotRange(world, plot)): void => {
    const profit = (lo + hi) / 2 - costOfBid(plot, usualBid(plot.startPrice));
    for (const label of labels.filter(({ dataset }) => dataset.lm === lotKey(plot))) {
      label.textContent = translate('≈{0}', [signedInt(profit)]);
      label.className = `num ${profit > 0 ? 'goodt' : 'badt'}`;
    }
  };
  const known = knownRanges(world);
  const unknown: Plot[] = [];
  for (const plot of lots) {
    const range = known.get(lotKey(plot));
    if (range) fill(plot, range);
    else unknown.push(plot);
  }

  const distance = ({ city }: Plot) => (city === open.city ? 0 : 1);
  const queue = unknown.sort((a, b) => distance(a) - distance(b));
  const fillNext = (): void => {
    const [plot] = queue;
    if (!plot || !labels[0]?.isConnected) return;
    if (!panel.querySelector('#bid:active')) {
      fill(plot);
      queue.shift();
    }
    setTimeout(fillNext, nextLabel);
  };
  setTimeout(fillNext, firstLabel);
}
