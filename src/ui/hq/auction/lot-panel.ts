/*
 * Builds the markup of the bidding panel for one plot, from the strip of plots and the company's
 * cash down to the slider and its buttons. The code returns markup and attaches no handlers:
 * elements such as `bidmargin`, `cashafter` and `bidres` start out empty and are found by their
 * ids. The outlook is worked out beforehand and handed down, so rumours, slider and quick bids
 * share one scale. The texts that change with the bid come from two functions that can be called
 * again for another bid without drawing the panel anew.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { decimalComma, formatInt, signedInt } from '../../../i18n/formats.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { World } from '../../../world/records/world.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { placeOnScale } from './bid-scale.ts';
import { bidSlider } from './bid-slider.ts';
import { cityLots, locationName, lotStrip } from './lot-choice.ts';
import { estimateLotRange, lotRangeAtBid } from './lot-estimate.ts';
import { type Outlook, type QuickBid, quickBids } from './outlook.ts';
import { rangeText } from './rival-bids.ts';

/**
 * The floors come from the estimate, which caps those of the plot by what the company can build.
 * For a plot without a known range this call builds the trial houses, so drawing the head can take
 * a moment; the margin line then finds the range ready.
 */
function lotHead(world: World, lots: readonly Plot[], plot: Plot): Markup {
  const { city = '', title, maxFloors, cityMult = 1, startPrice } = plot;
  const number = lots.indexOf(plot) + 1;
  // A plot that isn't in the list has index -1, so its number is 0 and the place is left out, as
  // it is when there is just one plot.
  const place = number > 0 && lots.length > 1 && translate(' · участок {0} из {1}', [number, lots.length]);
  const { floors } = estimateLotRange(world, plot);
  // The warning needs a real gap: with 25 floors allowed and 16 within the company's reach it
  // names both numbers, with 16 and 16 it stays away.
  return html`<div class="lothead">
    ${translateMarkup('{0} <span class="label">{1} · закрытая ставка{2}</span>', [
      html`${cityLots(lots, plot)}`,
      cityName(city),
      html`${place}`,
    ])}
    <h2>${title}</h2>
    <p class="muted">
      ${translateMarkup('{0}, до {1} эт., цены ×{2}, старт <b class="num">{3} млн Ŧ</b>', [
        locationName(plot),
        maxFloors,
        decimalComma(cityMult),
        formatInt(startPrice),
      ])}
    </p>
    ${
      floors < maxFloors &&
      html`<p class="hint warnt">
        ${translate('Здесь разрешено {0} эт., но с нынешним офисом компания строит не выше {1}.', [maxFloors, floors])}
      </p>`
    }
  </div>`;
}

type Bidder = Outlook['rivals'][number];

/**
 * No range means that the rival is free but stays away from this plot. Otherwise both ends become
 * percentages on the slider's own scale, so that the bar of the row lines up with the slider.
 */
function bidderRow({ name, range }: Bidder, { scale }: Outlook): Markup {
  if (!range) {
    return html`<div class="row muted"><span>${name}</span><span>${translate('не придёт за этим участком')}</span></div>`;
  }
  const { lo, hi, p } = range;
  // The share is counted over 20 probes, so it moves in steps of 0.05. 18 bids give 0.9 and the
  // note "90%"; 19 give 0.95, which counts as coming for certain and gets no note.
  const share = p < 0.95 && html`<small>${translate('приходит в {0}% случаев', [roundHalfUp(100 * p)])}</small>`;
  return html`<div class="row" style="--lo: ${placeOnScale(scale, lo)}%; --hi: ${placeOnScale(scale, hi)}%">
    <span>${name}</span><b class="num">${translateMarkup('{0} млн Ŧ{1}', [rangeText(lo, hi), html`${share}`])}</b>
  </div>`;
}

/** What is rumoured about the others, on the scale of the slider below. */
function insider(outlook: Outlook): Markup {
  // Without rivals `top` is 0, so the two notes below never appear together. When rivals are free
  // but none wants the plot, neither does. `beatAll` is told here even if it lies beyond the
  // scale, whereas the quick bids leave it out then.
  const { rivals, top, beatAll } = outlook;
  return html`<div class="insider">
    <h3>${translate('Инсайд: сколько обычно ставят соперники')}</h3>
    ${rivals.map((bidder) => bidderRow(bidder, outlook))}
    ${
      rivals.length === 0 &&
      translateMarkup(
        '<p class="muted">Все соперники заняты стройками: торгов не будет, участок уйдёт по стартовой цене.</p>',
      )
    }
    ${
      top > 0 &&
      html`<p class="hint">
        ${translateMarkup(
          'Чтобы обойти всех наверняка, нужно от <b class="num">{0} млн Ŧ</b>. Это слухи о стиле соперников: в конкретных торгах они могут поставить в любом месте коридора.',
          [formatInt(beatAll)],
        )}
      </p>`
    }
  </div>`;
}

/**
 * A missing share has to be told from 0, which is the start price itself; a plain truth test would
 * mix them up. The shares in use, 0.1 and 0.25, give 10 and 25 without rounding.
 */
function quickBidLabel({ share }: QuickBid): string {
  if (share === undefined) return translate('обойти всех');
  return share > 0 ? translate('+{0}%', [share * 100]) : translate('старт');
}

/**
 * `data-qb` carries the bare number for whoever handles the press; the formatted one is for
 * reading only.
 */
const quickBidChip = (bid: QuickBid): Markup =>
  html`<button type="button" class="chip" data-qb="${bid.amount}"
    >${quickBidLabel(bid)} · <span class="num">${formatInt(bid.amount)}</span></button>`;

/**
 * The text claims that the slider already stands at the bid that beats everybody. That holds
 * because `lotOutlook` sets `preset` to `beatAll` exactly when `isFirst` is true, so show it under
 * no other condition.
 */
const firstPlotTip = (): Markup =>
  html`<p class="hint firsttip">
    ${translate(
      'Совет для первого участка: ставка выставлена так, чтобы обойти всех. Переплата меньше, чем потеря месяцев на повторных торгах.',
    )}
  </p>`;

const yourBid = (plot: Plot, outlook: Outlook): Markup =>
  html`<div class="yourbid">
    ${bidSlider(outlook.scale, outlook.preset)}
    <p id="bidmargin"></p>
    ${outlook.isFirst && firstPlotTip()}
    <div class="chips quick">${quickBids(plot, outlook).map(quickBidChip)}</div>
    <div class="row">
      <button type="button" class="primary big" id="dobid">${translate('Сделать ставку')}</button>
      <button type="button" id="back">${translate('Назад в штаб')}</button>
    </div>
  </div>`;

/** Everything that one weighs before the bid, and the bid itself. */
export const lotPanel = (world: World, lots: readonly Plot[], plot: Plot, outlook: Outlook): Markup =>
  html`${lotStrip(lots, plot)}
    <div class="cashbar">
      ${translateMarkup(
        '<span>💰 Ваши деньги</span><b class="num">{0} млн Ŧ</b><span class="muted" id="cashafter"></span>',
        [formatInt(world.player.cash)],
      )}
    </div>
    ${lotHead(world, lots, plot)} ${insider(outlook)} ${yourBid(plot, outlook)}
    <div id="bidres" tabindex="-1" role="status" hidden></div>`;

/**
 * Expects `lo` not to exceed `hi`. A range is good only if its lower end is above 0: 5…40 is good,
 * -12…30 and 0…30 are a warning, -40…0 is bad.
 */
function rangeTone(lo: number, hi: number): string {
  if (lo > 0) return 'goodt';
  return hi > 0 ? 'warnt' : 'badt';
}

/** What a house would earn on the plot after this bid. */
export function marginLine(world: World, plot: Plot, bid: number): Markup {
  // The bid shifts both ends by the same cost and needs no new trials while the terms stay the
  // same. With a start price of 200 and a bid of 220 the cost is 1.15 × 20 = 23, so 10…60 becomes
  // -13…37 and its tone turns from good to warning.
  const { floors, lo, hi } = lotRangeAtBid(world, plot, bid);
  return translateMarkup(
    'Прибыль дома при этой ставке ≈ <b class="num {0}">{1}…{2} млн Ŧ</b> (комфорт, {3} эт., обычные сюрпризы учтены). Свои деньги: {4} млн Ŧ.',
    [rangeTone(lo, hi), signedInt(lo), signedInt(hi), floors, formatInt(Math.max(0, world.player.cash))],
  );
}

/** What the bid leaves in the till, or what a loan would have to add. */
export function cashAfterBid({ player }: World, bid: number): Markup {
  // Rounded before the sign is tested, so that a gap too small to show isn't reported as 0
  // missing. Cash of 180 and a bid of 200 leave -20, which is shown as 20 to borrow.
  const left = roundHalfUp(player.cash - bid);
  return left >= 0
    ? translateMarkup('после ставки останется <b class="num">{0} млн Ŧ</b>', [formatInt(left)])
    : translateMarkup('не хватает <b class="num badt">{0} млн Ŧ</b> — возьмёте в кредит', [formatInt(-left)]);
}
