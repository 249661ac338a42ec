import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { dateLabel } from '../../../i18n/formats.ts';
import { joinNames, nativeSigns } from '../../../i18n/joining.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import type { Slot } from '../../../sim/records/software.ts';
import { qcAppBonus } from '../../../sim/software/effects.ts';
import { rolloutCharge } from '../../../world/company/software-stack.ts';
import { levelLockLabel } from '../../../world/company/unlocks.ts';
import { softwareFee } from '../../../world/economy/building-terms.ts';
import type { MarketEvent, ProductCard } from '../../../world/records/market.ts';
import type { World } from '../../../world/records/world.ts';
import { productId, switchPrice } from '../../../world/software-market/catalogue.ts';
import { productCard } from '../../../world/software-market/product-cards.ts';
import { recentSoftwareReleases } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';
import { productDescription, ratingBars, vendorBadge } from '../../common/widgets/products.ts';
import { priceLabel } from '../purse.ts';

interface Levels {
  /** Company level from which the product can be chosen. */
  gate: number;
  /** Level of the company. */
  level: number;
}

/** Whether the company can have the product for nothing: it is free, or was rolled out before. */
export const isRolledOut = ({ player }: World, { slot, key, free }: ProductCard): boolean =>
  free || Object.hasOwn(player.owned, productId(slot, key));

function standing({ rank, of }: ProductCard): string {
  if (rank === 1) return translate('🏆 лучший в классе');
  // By what it does on the site. The mark below counts features, price and links, too.
  return rank ? translate('{0}-е место из {1} по эффекту', [rank, of]) : '';
}

/** Quality control: whether engineers can note defects where they stand. */
function appLine({ slot, free, app }: ProductCard): Markup | undefined {
  if (slot !== 'qc' || free) return undefined;
  const text = app
    ? translateMarkup('<span>входит · +{0}% к поиску брака, ГП спорит реже</span>', [
        roundHalfUp(qcAppBonus.detect * 100),
      ])
    : translateMarkup('<span>нет — только веб, замечания вносят в офисе. Может выйти в обновлении</span>');
  return translateMarkup('<span class="qcapp {0}">📱 <b>Мобильное приложение СК</b> {1}</span>', [
    app ? 'on' : 'off',
    text,
  ]);
}

/** Bare, it would read like a score. */
const versionLabel = ({ ver }: Pick<ProductCard, 'ver'>): string => `v${ver}`;

export const eventPrice = ({ cost }: MarketEvent): string => (cost ? translate(' · {0} млн Ŧ', [cost]) : '');

const shownUpdates = 3;
/** Beyond so many entries a plus says that there were more. */
const shortHistory = 4;

/** What the product can do, and what has changed of late. */
function productDetails({ lvl, maxLvl, featNames, hist }: ProductCard): Markup | undefined {
  const changes = hist.filter(({ m, kind }) => m > 0 || kind !== 'release');
  const updates = changes.slice(-shownUpdates).reverse();
  if (featNames.length === 0 && updates.length === 0) return undefined;
  const more = hist.length > shortHistory ? '+' : '';
  return html`<details class="fold">
    <summary><span>${featNames.length > 0 && html`<span>${translate('функций {0} из {1}', [lvl, maxLvl])}</span>`}${
      featNames.length > 0 && updates.length > 0 && ' · '
    }${
      updates.length > 0 && html`<span>${translate('обновления: {0}{1}', [updates.length, more])}</span>`
    }</span></summary>
    <span class="marks">${featNames.map((name) => html`<em>${name}</em>`)}</span>
    ${updates.map((event) => html`<p><b>${joinNames([dateLabel(event.m), versionLabel(event)])}</b>${nativeSigns(': ')}${event.note}${eventPrice(event)}</p>`)}
  </details>`;
}

const comingSoon = ({ name }: ProductCard): Markup =>
  html`<div class="opt locked soon">${translateMarkup(
    '<span class="opt-head"><b>{0}</b><span class="muted">скоро</span></span><span>Ещё не вышел на рынок</span>',
    [name],
  )}</div>`;

/** What everybody pays for the rollout, struck out where this company pays less. */
function rolloutLabel(world: World, { slot, key }: ProductCard): Markup {
  const list = switchPrice(slot, key);
  const own = rolloutCharge(world, slot, key);
  return html`${own < list && html`<s>${priceLabel(list)}</s> `}${priceLabel(own)}`;
}

/** One product as the company sees it; nothing for a key that the market doesn't know. */
export function softwareCard(slot: Slot, key: string, { gate, level }: Levels): Markup | undefined {
  const { career: world } = session;
  const card = world && productCard(world, slot, key);
  if (!card) return undefined;
  if (!card.out) return comingSoon(card);

  const { stack } = world.player;
  const isCurrent = stack[slot] === key;
  // A company that lost good people goes on using what it couldn't choose now.
  const isLocked = !isCurrent && level < gate;
  const isNew = recentSoftwareReleases().some((release) => release.slot === slot && release.key === key);

  let state: Markup | string = rolloutLabel(world, card);
  if (isLocked) state = levelLockLabel(gate);
  else if (isCurrent) state = translate('в работе');
  else if (isRolledOut(world, card)) state = translate('внедрён');

  const terms = isLocked
    ? translate('Нужен уровень {0}, у вас {1}', [gate, level])
    : !card.free && translate('{0} млн Ŧ за каждый проект', [softwareFee(slot, key)]);

  const content = html`
    <span class="opt-head"><b>${card.name}</b><span class="num">${state}</span></span>
    <span class="rank">${!card.free && [standing(card), versionLabel(card)].filter(Boolean).join(' · ')}${
      isNew && html` · <b>${translate('новинка')}</b>`
    }</span>
    <span class="does">${productDescription(slot, key)}</span>
    ${appLine(card)}
    ${ratingBars(slot, key)}
    ${productDetails(card)}
    <span class="terms">${vendorBadge(stack, slot, key)}<span>${terms}</span></span>`;

  const look = card.isX ? 'opt x' : 'opt';
  if (isLocked) return html`<div class="${look} locked">${content}</div>`;
  if (isCurrent) return html`<div class="${look}" aria-checked="true">${content}</div>`;
  return html`<button type="button" class="${look}" aria-checked="false" data-soft="${productId(slot, key)}">
    ${content}
  </button>`;
}
