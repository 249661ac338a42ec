import { html, type Markup } from '../../../base/markup.ts';
import { millions } from '../../../i18n/formats.ts';
import { translateMarkup } from '../../../i18n/translate.ts';
import { type BidScale, bidStep, placeOnScale } from './bid-scale.ts';

export const bidSlider = ({ least, most }: BidScale, preset: number): Markup =>
  html`<label class="bidline" for="bid">${translateMarkup('Ваша ставка: <b class="num" id="bidv"></b>')}</label>
    <input type="range" id="bid" min="${least}" max="${most}" step="${bidStep}" value="${preset}">`;

/**
 * Shows the bid in words and on the scale, and tells it on: now and after every movement. Returns what sets another
 * bid. The slider has the last word, for it holds full steps only.
 */
export function wireBidSlider(
  panel: HTMLElement,
  scale: BidScale,
  follow: (bid: number) => void = () => {},
): (bid: number) => void {
  const slider = panel.querySelector<HTMLInputElement>('#bid');
  const figure = panel.querySelector('#bidv');
  // The rivals' ranges mark the same place. Told to the whole panel, it would cost ten times as much.
  const scales = panel.querySelectorAll<HTMLElement>('#bid, .insider');
  if (!slider || !figure) throw new Error('The panel has no slider: it has to hold bidSlider() first.');
  const show = () => {
    const bid = Number(slider.value);
    figure.textContent = millions(bid);
    for (const place of scales) place.style.setProperty('--fill', `${placeOnScale(scale, bid)}%`);
    follow(bid);
  };
  slider.oninput = show;
  show();
  return (bid) => {
    slider.value = String(bid);
    show();
  };
}

/** The bid that the slider holds. */
export const sliderBid = (panel: Element): number => Number(panel.querySelector<HTMLInputElement>('#bid')?.value);
