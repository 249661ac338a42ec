/*
 * Runs the sealed auction of the single round, lot by lot, until the player has a plot or the lots
 * run out, and then shows how it ended. The state lives in `session.round`: `lotIdx` points to the
 * lot on sale and `lastBids` keeps the list of the bids opened last. A bid or a skip leads to
 * `resolveSingleLot`, which stores both and then asks for the auction screen again. That screen
 * draws the next lot or turns to the result, where leftover plots are handed out before anything
 * is shown.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { decimalComma, formatInt, signedInt } from '../../../i18n/formats.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { assignLeftoverPlots, type Bid, resolveSealedBids } from '../../../sim/project/single-round-auction.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Developer } from '../../../sim/records/project.ts';
import { CFG, locationClasses } from '../../../sim/rules.ts';
import type { Archetype } from '../../../world/records/rival.ts';
import { aimMap } from '../../common/city-map.ts';
import { setAct } from '../../common/round-act.ts';
import { screens } from '../../common/screens.ts';
import { type RoundState, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { bringIntoSight } from '../../common/widgets/bring-into-sight.ts';
import { bidList } from './bid-list.ts';
import { type BidScale, bidScale, usualBid } from './bid-scale.ts';
import { bidSlider, sliderBid, wireBidSlider } from './bid-slider.ts';
import { locationName } from './lot-choice.ts';
import { estimateLotProfit } from './lot-estimate.ts';
import { rivalBidCorridors } from './rival-bids.ts';
import { showBidding } from './split-screen.ts';

/** The single round in its first act: three plots come under the hammer, one after the other. */
function auctionRound(): Required<Pick<RoundState, 'r' | 'map' | 'lots' | 'lotIdx' | 'player' | 'devs'>> {
  // A missing `lotIdx` stands for the first lot. The number returned is a snapshot: after a lot is
  // resolved, call this again instead of keeping the old value.
  const { r, map, lots, lotIdx = 0, player, devs } = session.round;
  if (!r || !map || !lots || !player || !devs) throw new Error('There is no auction: startSingleRound begins one.');
  return { r, map, lots, lotIdx, player, devs };
}

export function showSingleAuction(): void {
  const { lots, lotIdx, player } = auctionRound();
  const lot = lots[lotIdx];
  // Two ways to the end: the player has bought a plot, and the lots after it aren't offered any
  // more, or the index has run past the last lot and finds nothing.
  if (player.plot || !lot) {
    showSingleAuctionResult();
    return;
  }
  setAct(0);
  const { round } = session;
  round.screen = screens.showSingleAuction;
  // `??` and not `||`, so that own funds of 0 set by the mods would count and not fall back to the
  // usual sum.
  const scale = bidScale(lot.startPrice, round.mods?.ownFunds ?? CFG.ownFunds);
  const panel = showBidding(lotOnSale(lot, scale), {
    highlight: lot,
    showPrices: true,
    focus: lot,
    zoom: 1.45,
    zoomLift: 10,
  });
  // Wired only now, because the elements exist once `showBidding` has returned the panel. The
  // slider gets the same scale it was drawn with, otherwise its positions would mean other
  // amounts.
  wireBidSlider(panel, scale);
  wireLotsTable(panel, lots);
  wireBidButtons(panel);
}

/** The lot under the hammer among the others, and the player's bid for it. */
function lotOnSale(lot: Plot, scale: BidScale): Markup {
  const { lots, lotIdx } = auctionRound();
  const isForbidden = session.round.mods?.metroLocked && lot.loc === 'metro';
  return html`<div class="lothead">
      <span class="label">${translate('Лот {0} из {1}', [lotIdx + 1, lots.length])}</span>
      <h2>${translate('{0}, до {1} эт.', [locationName(lot), lot.maxFloors])}</h2>
      <p class="muted">
        ${translateMarkup('Старт <b class="num">{0} млн Ŧ</b>', [formatInt(lot.startPrice)])}
      </p>
    </div>
    ${singleLotsTable()}
    <div class="yourbid">
      ${bidSlider(scale, usualBid(lot.startPrice))}
      <p class="hint">${translate('Все ставки открывают одновременно, побеждает самая высокая.')}</p>
      ${isForbidden && html`<p class="hint warnt">${translate('У метро продают только компаниям с именем.')}</p>`}
      <div class="row">
        <button type="button" class="primary big" id="dobid">${translate('Сделать ставку')}</button>
        <button type="button" id="skip">${translate('Пропустить лот')}</button>
      </div>
    </div>
    ${lastBidsBox()}
    ${
      lotIdx === lots.length - 1 &&
      html`<p class="hint">
        ${translate('Последний лот. Если не выиграете, получите оставшийся участок в промзоне по стартовой цене.')}
      </p>`
    }`;
}

function wireBidButtons(panel: HTMLElement): void {
  // A press from the keyboard arrives with a `detail` of 0 and a first click with 1, so both get
  // through; the second click of a double one has 2.
  const onPress = (button: string, action: () => void) =>
    panel.querySelector<HTMLElement>(button)?.addEventListener('click', ({ detail }) => {
      // The next lot has the same buttons in the same places: a double click is meant for one.
      if (detail > 1) return;
      // This puts another panel in place, so what follows is looked up in the document and only
      // afterwards. The result has no slider, hence the optional call, and `preventScroll` leaves
      // the scrolling to `bringIntoSight`.
      action();
      document.getElementById('bid')?.focus({ preventScroll: true });
      // The bids for the lot before, and what is special about the last one.
      bringIntoSight(document.querySelector('.bidpanel > :last-child'));
    });
  // The slider is read before the lot is resolved, while its panel still shows the lot that the
  // bid is meant for.
  onPress('#dobid', () => {
    playCue('stamp');
    resolveSingleLot(sliderBid(panel));
  });
  // `null` is no bid, not a bid of 0. The rivals still bid for the lot.
  onPress('#skip', () => resolveSingleLot(null));
}

/** Opens all bids for the lot on sale, with the player's among them, and goes on to the next. */
export function resolveSingleLot(bid: number | null): void {
  // The rivals' bids and the decision draw from the round's one generator `r`, in the order of
  // `devs`. Another order or an extra draw would change the outcome of a round with the same seed.
  const { r, lots, lotIdx, player, devs } = auctionRound();
  const lot = lots[lotIdx];
  if (!lot) return;
  // The player's bid is taken as given. A rival's comes from its `ai`, and a developer without one
  // makes no offer.
  const offer = (dev: Developer): number | null =>
    dev === player ? bid : ((dev.ai as Archetype | undefined)?.bid(lot, r) ?? null);
  // Whoever has a plot already is left out altogether, not entered with an empty bid, so the list
  // of opened bids doesn't name them.
  const bids: Bid[] = devs.filter(({ plot }) => !plot).map((dev) => ({ dev, amount: offer(dev) }));
  const winner = resolveSealedBids(lot, bids, r);
  // The winner is found by identity, so `resolveSealedBids` has to hand back one of the objects in
  // `bids` and not a copy.
  const opened = bids.map((one) => ({ name: one.dev.name, amount: one.amount, isWinner: one === winner }));
  session.round.lastBids = bidList(opened);
  // Has to be stored before the screen is asked for, as that reads the index to choose between the
  // next lot and the result.
  session.round.lotIdx = lotIdx + 1;
  screens.showSingleAuction();
}

/** What was offered for the lot before this one. */
function lastBidsBox(): Markup | false {
  // `lotIdx` counts from 0 and has already moved on, so it equals the number, counted from 1, of
  // the lot before: after the first lot it is 1. Until a lot has been resolved there are no bids
  // and no box.
  const { lastBids, lotIdx = 0 } = session.round;
  return (
    lastBids !== undefined &&
    html`<div class="lastbids"><h3>${translate('Ставки за лот {0}', [lotIdx])}</h3>${lastBids}</div>`
  );
}

/**
 * An owner who is neither the player nor among the developers, or none at all, reads as sold to
 * nobody.
 */
function fateOf({ owner }: Plot): string {
  const { player, devs } = auctionRound();
  if (owner === player.id) return translate('ваш');
  return translate('ушёл: ') + (devs.find(({ id }) => id === owner)?.name ?? translate('никому'));
}

/** Who else wants the lot. A name and its range stay in one line. */
function rumours(corridors: readonly string[]): Markup | string {
  // Both the spaces and the dash would allow a line break. In "Olympus 360–445" the space becomes
  // a non-breaking one and a word joiner follows the dash.
  if (corridors.length === 0) return translate('никто не поставит');
  const lines = corridors.map((corridor) => corridor.replaceAll(' ', '\u00a0').replace('–', '–\u2060'));
  return joinNames(lines);
}

function lotRow(lot: Plot, index: number): Markup {
  const { lotIdx, devs } = auctionRound();
  const { maxFloors, startPrice } = lot;
  // True of lots whose turn is over, even if nobody bought them; `fateOf` tells the difference.
  const isSold = index < lotIdx;
  // Lots that are over skip the estimate. For the others the first drawing runs the trial houses,
  // and later ones reuse the median kept for this seed and plot. A start price of 100 and a bid of
  // 110 would take 1.15 × 10 = 11.5 off that median.
  const profit = isSold ? 0 : estimateLotProfit(session.round, lot, usualBid(startPrice));
  const state = isSold ? 'muted' : index === lotIdx && 'me on';
  // `data-lot` holds the index in `lots`, which `wireLotsTable` turns back into a plot. A row has
  // no focus of its own, hence the `tabindex`.
  return html`<tr class="${state}" data-lot="${index}" tabindex="0">
    <td>${index + 1}${index === lotIdx && ' ▶'}</td>
    <td>${locationName(lot)} <span class="num">×${decimalComma(locationClasses[lot.loc].mult)}</span></td>
    <td class="num">${maxFloors}</td>
    <td class="num">${formatInt(startPrice)}</td>
    <td class="num ${!isSold && (profit > 0 ? 'goodt' : 'badt')}">${isSold ? '—' : signedInt(profit)}</td>
    <td>${isSold ? fateOf(lot) : rumours(rivalBidCorridors(devs, lot))}</td>
  </tr>`;
}

/** The plots of the round side by side: what each may bring, and who else wants it. */
const singleLotsTable = (): Markup =>
  html`<table class="lottable">
      <thead>
        <tr>
          <th>#</th>
          <th>${translate('Расположение')}</th>
          <th class="num">${translate('Этажи')}</th>
          <th class="num">${translate('Старт')}</th>
          <th class="num">${translate('Прибыль ≈')}</th>
          <th>${translate('Соперники')}</th>
        </tr>
      </thead>
      <tbody>${auctionRound().lots.map(lotRow)}</tbody>
    </table>
    <p class="hint">
      ${translate('В миллионах Ŧ. Прибыль обычного дома, если купить участок на 10% выше старта.')}
    </p>`;

/** A press on a row shows its plot on the map. The one on sale stays outlined. */
function wireLotsTable(panel: Element, lots: readonly Plot[]): void {
  // All rows are collected first, since a press on one has to take the mark off the others.
  const rows = [...panel.querySelectorAll<HTMLElement>('[data-lot]')];
  for (const row of rows) {
    const look = () => {
      playCue('click');
      aimMap({ focus: lots[Number(row.dataset.lot)] ?? null });
      // Only `on` moves to the pressed row. The lot on sale keeps its `me`, so it can still be
      // told apart.
      for (const other of rows) other.classList.toggle('on', other === row);
    };
    row.onclick = look;
    // A table row isn't pressed by the keyboard on its own, as a button is. Without
    // `preventDefault` the space bar would also scroll the page.
    row.onkeydown = (event) => {
      if (event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      look();
    };
  }
}

/** How the player came by the plot. */
function purchaseNote({ startPrice }: Plot): string {
  const { lots, devs, player } = auctionRound();
  if (player.gotLeftover) {
    // A lot that was handed out as a leftover may have an owner too, so an owner alone doesn't
    // prove a sale. The player got a leftover here, so if every lot was won, the rivals won them
    // all.
    const isWon = ({ owner }: Plot) => devs.some(({ id, gotLeftover }) => id === owner && !gotLeftover);
    return lots.every(isWon)
      ? translate('. Все лоты ушли соперникам, вам достался остаток.')
      : translate('. На торгах вы ничего не купили, вам достался остаток.');
  }
  // 220 paid on a start price of 200 gives 10%. Rounding also clears the tiny error of the
  // division, and less than half a percent reads as the start price.
  const percent = roundHalfUp(100 * (player.plotPrice / startPrice - 1));
  return percent > 0 ? translate(': на {0}% выше старта.', [percent]) : translate(': по стартовой цене.');
}

/** After the last lot, or the player's own: whoever has no plot gets one that is left. */
function showSingleAuctionResult(): void {
  const { map, devs, player } = auctionRound();
  // Has to run before the plot is read below: a player who won nothing gets one only here.
  assignLeftoverPlots(map, devs);
  const { plot, plotPrice } = player;
  if (!plot) throw new Error('The player got no plot: a round has more plots than developers.');
  setAct(0);
  session.round.screen = showSingleAuctionResult;
  // The box of last bids still names the right lot, because `lotIdx` has moved past it: a player
  // who wins the second lot arrives here with 2. A leftover goes without the `ours` mark.
  const panel = showBidding(
    html`<div class="lothead ${!player.gotLeftover && 'ours'}">
        ${translateMarkup('<span class="label">Итог торгов</span>')}
        <h2>${translate('Ваш участок: {0}, до {1} эт.', [locationName(plot), plot.maxFloors])}</h2>
        <p>
          ${translateMarkup('Куплен за <b class="num">{0} млн Ŧ</b>{1}', [formatInt(plotPrice), purchaseNote(plot)])}
        </p>
      </div>
      ${lastBidsBox()}
      <div class="row">
        <button type="button" class="primary big" id="next">${translate('К подготовке проекта')}</button>
      </div>`,
    { highlight: plot, showPrices: false, focus: plot, zoom: 1.5, zoomLift: 20 },
    false,
  );
  panel.querySelector('#next')?.addEventListener('click', () => screens.showPreparation());
}
