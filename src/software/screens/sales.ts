/*
 * Draws the sales screen from a sales record that may be incomplete or absent, and reports the
 * player's choices of price and campaign. `salesMarkup` passes the record to one helper per
 * section, and each helper fills gaps with its own defaults. The choices travel through the
 * markup: buttons carry a price step or a campaign key in data attributes, and the handlers set
 * after drawing hand these to the callbacks of the context. Nothing is stored here.
 */
import { html, type Markup } from '../../base/markup.ts';
import { roundHalfUp, toHundredths } from '../../base/numbers.ts';
import { signedInt } from '../../i18n/formats.ts';
import { sentenceGap } from '../../i18n/joining.ts';
import { translate, translateMarkup } from '../../i18n/translate.ts';
import { buyerTypes } from '../../sim/handover/buyers.ts';
import type { BuyerKind, SalesCampaign, SalesRecord, ScreenContext } from '../kit/context.ts';
import { softScreen } from '../kit/frame.ts';
import { formatsOf, kpiTile, percentText, platformHeader, type ScreenFormats } from '../kit/widgets.ts';

/** In the order of the pie and its legend. */
const BUYER_COLOURS: Readonly<Record<BuyerKind, string>> = {
  gold: '#d4a017',
  normal: 'var(--ordinary)',
  picky: 'var(--dw)',
  shady: 'var(--db)',
};
/**
 * String keys keep the order in which they were written, so the pie and the legend both follow the
 * colour table. The cast is needed because `Object.keys` returns plain strings.
 */
const buyerKinds = Object.keys(BUYER_COLOURS) as BuyerKind[];

/** From this score on buyers accept a higher price. */
const goodScore = 7;
/**
 * Stands in when the record has no score. It is below `goodScore`, so the tile then shows a
 * warning.
 */
const usualScore = 5;

/**
 * Any field can be missing, so each helper sets defaults as it unpacks the record.
 */
type Sales = Partial<SalesRecord>;

/**
 * Steps are shares of the usual price: 0.05 becomes 5 before the sign is added.
 */
const signedStep = (step: number) => translate('{0}%', [signedInt(step * 100)]);

function fourTiles({ base = 0, priceK = 0, steps = [], score = usualScore, mkt = 0 }: Sales, formats: ScreenFormats) {
  const { fmt, dec, r1 } = formats;
  // The chosen price must equal a step exactly. If none matches, the factor is 1, which leaves
  // revenue unchanged.
  const revenue = steps.find(({ k }) => k === priceK)?.rv ?? 1;
  const isGood = score >= goodScore;
  // The price is the base raised by the chosen step: 200 with 0.05 gives 210. Revenue counts as
  // good from exactly 1, and its colour is decided before rounding.
  return html`<div class="dsh-kpis k4">
    ${kpiTile(translate('Цена м²'), fmt(base * (1 + priceK)), translate('тыс. Ŧ'), 'acc')}
    ${kpiTile(
      translate('Оценка'),
      r1(score),
      isGood ? translate('покупатели довольны') : translate('есть куда расти'),
      isGood ? 'good' : 'warn',
    )}
    ${kpiTile(translate('Выручка'), `×${dec(toHundredths(revenue))}`, translate('при этой цене'), revenue < 1 ? 'bad' : 'good')}
    ${kpiTile(translate('Реклама'), dec(mkt), translate('очки'))}
  </div>`;
}

function priceRow({ base = 0, priceK = 0, steps = [], live = true }: Sales, { fmt, dec }: ScreenFormats): Markup {
  const revenueLine = (revenue: number) =>
    html`<small class="${revenue >= 1 ? 'good' : 'bad'}">×${dec(toHundredths(revenue))}</small>`;
  // The step is written into the button as text and read back as a number on click. Once sales are
  // no longer live, the buttons are disabled and lose their revenue lines, but the chosen price
  // stays marked.
  return html`<div class="sl-price">
    <p>${translate('Обычная цена здесь: {0} тыс. Ŧ/м²', [fmt(base)])}</p>
    ${steps.map(
      ({ k, rv }) =>
        html`<button type="button" data-key="${k}" data-price="${k}" aria-pressed="${String(k === priceK)}" ${!live && html`disabled`}
          >${k === 0 ? translate('обычная') : signedStep(k)}${live && revenueLine(rv)}</button>`,
    )}
  </div>`;
}

/**
 * The score appears only while the price can still be changed, since it explains the revenue under
 * the buttons.
 */
const priceNote = ({ score = usualScore, live = true }: Sales, { r1 }: ScreenFormats): Markup =>
  live
    ? html`${translateMarkup('Оценка дома сейчас ≈ <b>{0}</b>: под кнопками видно, сколько принесёт каждая цена.', [r1(score)])}${sentenceGap()}${translate('Считается средняя цена за всю стройку, поэтому поздняя правка меняет меньше. Упадёт оценка, и наценка принесёт меньше.')}`
    : html`${translate('Считается средняя цена за всё время стройки.')}`;

function buyersPie(mix: SalesRecord['mix']): Markup {
  // Each sector starts where the one before it ended, so the kinds must be walked in order.
  let end = 0;
  const sectors = buyerKinds.map((kind) => {
    const start = end;
    // Shares become degrees: gold 0.25 and normal 0.5 give 0 to 90 and 90 to 270. A missing kind
    // gets a sector of no width. If the shares add up to less than 1, CSS lets the last colour
    // fill the rest.
    end += (mix[kind] ?? 0) * 360;
    return `${BUYER_COLOURS[kind]} ${toHundredths(start)}deg ${toHundredths(end)}deg`;
  });
  return html`<div class="sl-pie" title="${translate('Доли покупателей')}" style="--pie: conic-gradient(${sectors.join(', ')})"
    ><b>${percentText(mix.gold ?? 0)}</b><small>${translate('золотых')}</small></div>`;
}

/**
 * Keeps the pie and the legend working without a mix: all four kinds are still listed, each with a
 * share of zero.
 */
const nobody = { gold: 0, normal: 0, picky: 0, shady: 0 };

/**
 * Names from the record go before the general names of the buyer types. The explanation shown on
 * hover comes from the type in either case.
 */
function buyersFold({ mix = nobody, names }: Sales, reputation: number): Markup {
  return html`<details class="sl-fold" data-key="buyers">
    <summary>${translate('Кто покупает')}</summary>
    <p>${translate('Реклама приводит золотых клиентов, репутация отпугивает сомнительных. Сама реклама чуть ниже.')}</p>
    <p class="muted">${translate('Репутация')} <b class="mono">${reputation}</b></p>
    <div class="sl-mix">
      ${buyersPie(mix)}
      <div class="sl-leg">
        ${buyerKinds.map(
          (kind) =>
            html`<p title="${translate(buyerTypes[kind].text)}"><i style="background: ${BUYER_COLOURS[kind]}"></i>${names?.[kind] ?? translate(buyerTypes[kind].name)}<b class="mono">${percentText(mix[kind] ?? 0)}</b></p>`,
        )}
      </div>
    </div>
  </details>`;
}

function campaignState({ need, ok, ready, cd, wait }: SalesCampaign, isOver: boolean): string {
  // The first reason that applies is the one shown, so the order matters: a missing level is named
  // even when the house is finished.
  if (need > 0) return translate('🔒 Нужен уровень {0}', [need]);
  if (isOver) return translate('дом сдан, рекламировать поздно');
  if (!ok) return translate('откроется ближе к концу стройки');
  // A ready campaign tells how often it can run, a resting one how many months are left.
  return ready ? translate('раз в {0} мес.', [cd]) : translate('снова через {0} мес.', [wait]);
}

function campaignButton(campaign: SalesCampaign, isOver: boolean, { dec }: ScreenFormats): Markup {
  const { key, name, cost, pts, need, ok, ready } = campaign;
  // Must cover each case in which `campaignState` gives a reason to wait. Only a campaign that
  // reaches the "ready" text there keeps an active button.
  const isClosed = need > 0 || !ok || !ready || isOver;
  return html`<button type="button" data-key="${key}" data-camp="${key}" ${isClosed && html`disabled`}
    ><b>${name}</b><span class="num">${translate('{0} млн Ŧ', [dec(cost)])}</span
    ><small>${translate('очки +{0}', [dec(pts)])} · ${campaignState(campaign, isOver)}</small></button>`;
}

function advertisingFold({ camps = [], mult = 1, done = false }: Sales, reputation: number, formats: ScreenFormats) {
  // A multiplier of 1 changes nothing, so the sentence about the team appears only above it.
  const team = mult > 1 && ` ${translate('Команда усиливает рекламу: ×{0}.', [formats.dec(toHundredths(mult))])}`;
  return html`<details class="sl-fold" data-key="advertising">
    <summary>${translate('Кто такие клиенты и что на них влияет')}</summary>
    <p>${translate(
      'Золотые берут две-три квартиры сразу и не спорят, придирчивые приходят на осмотр с уровнем, сомнительные судятся на всякий случай. Чем выше репутация (сейчас {0}), тем меньше сомнительных.',
      [reputation],
    )}${team}</p>
    <p><b>${translate('Реклама')}</b> <span class="mono">${translate('до +3% к оценке дома')}</span></p>
    <div class="sl-camps">${camps.map((campaign) => campaignButton(campaign, done, formats))}</div>
  </details>`;
}

function salesNote({ live, done }: Sales): string {
  // Live sales are tested first, so a record that is both live and done still reads as selling
  // during construction.
  if (live) return translate('квартиры продаются, пока дом строится');
  return done ? translate('дом сдан, квартиры продаются') : translate('дом построен, цена уже не меняется');
}

/** Price of the flats, buyers and advertising. No bought product: it always has the look of the platform. */
export function salesMarkup(context: ScreenContext): Markup {
  // An empty record lets the defaults of the helpers take over, so the screen can be drawn without
  // sales data.
  const { p, sales = {} as Sales } = context;
  const formats = formatsOf(context);
  // Uses the project's reputation only if the record has none; a recorded 0 is kept.
  const reputation = roundHalfUp(sales.rep ?? p.rep ?? 0);
  // Names fall back with `||`, so an empty name is skipped too, down to the general word for a
  // project.
  return html`<div class="dsh s4 sl">
    ${platformHeader(translate('Продажи {0}', [sales.jk || p.jk || translate('проекта')]), salesNote(sales))}
    ${fourTiles(sales, formats)}${priceRow(sales, formats)}
    <div class="dsh-note">${priceNote(sales, formats)}</div>
    ${buyersFold(sales, reputation)}${advertisingFold(sales, reputation, formats)}
  </div>`;
}

/** The choices are the caller's business, as is drawing the screen again. */
export const renderSalesScreen = softScreen(salesMarkup, (host, context) => {
  // Assigning `onclick` replaces an earlier handler, so wiring the same button again doesn't make
  // one click count twice. Without a callback in the context a click does nothing.
  for (const button of host.querySelectorAll<HTMLElement>('[data-price]')) {
    button.onclick = () => context.onPrice?.(Number(button.dataset.price));
  }
  for (const button of host.querySelectorAll<HTMLElement>('[data-camp]')) {
    // The key goes back as the text it was written as. The empty string only satisfies the type,
    // as the selector finds just buttons that have the attribute.
    button.onclick = () => context.onCamp?.(button.dataset.camp ?? '');
  }
});
