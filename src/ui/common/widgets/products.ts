import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, toTenths } from '../../../base/numbers.ts';
import { formatNumber, oneDecimal } from '../../../i18n/formats.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { projectScales } from '../../../sim/project-scales.ts';
import type { Product, Slot, Stack } from '../../../sim/records/software.ts';
import { CFG } from '../../../sim/rules.ts';
import { productRow } from '../../../sim/software/catalogue.ts';
import { vendorCount, vendorSynergy } from '../../../sim/software/effects.ts';
import { slotLabels, softwareSlots, topVendor, vendors } from '../../../sim/software/products.ts';
import { type SoftwareRating, softwareRating } from '../../../sim/software/rating.ts';
import { tagLabels, tagsOf } from '../../../sim/software/tags.ts';
import { moduleStats, productTexts } from './product-texts.ts';

/** How many slots run on something that costs money. */
export const paidModules = (stack: Stack): number =>
  softwareSlots.filter((slot) => productRow(slot, stack[slot]).cost > 0).length;

/** The market may give a product what its line denies, and another one the lead that the line claims. */
function outgrownText(slot: Slot, key: string): string | undefined {
  const row = productRow(slot, key);
  if (slot === 'qc' && key === 'sam' && row.app) {
    return 'Обход по чек-листу, замечания заносят с телефона. Истории нет, и ГП часто спорит.';
  }
  const clashesCaught = (product: Product) => product.catchCollisions ?? 0;
  if (slot === 'sod' && key === 'tsifra' && clashesCaught(row) <= clashesCaught(productRow(slot, 'plandok'))) {
    return 'Согласования идут по маршруту, внедрение 2 мес. Коллизии ловит, но ПланДок его догнал.';
  }
  return undefined;
}

/** What the product does, in a line; nothing for one that no table has. */
export function productDescription(slot: Slot, key: string): string | undefined {
  const text = outgrownText(slot, key) ?? productRow(slot, key).desc ?? ownRow(productTexts[slot], key);
  return text && translate(text);
}

/** The marks that make up the total, in the order of their bars. */
const axisNames: Readonly<Record<Exclude<keyof SoftwareRating, 'total'>, string>> = {
  s: 'Сила',
  f: 'Функции',
  r: 'Надёжность',
  i: 'Связи',
  p: 'Цена',
};

function ratingBar(name: string, mark: number): Markup {
  const values = [name, name, oneDecimal(mark), toTenths(mark * 10)];
  return translateMarkup(
    '<small>{0}</small><span class="pbar" title="{1}: {2} из 10"><i style="width:{3}%;background:var(--accent)"></i></span>',
    values,
  );
}

/** How good a product is, and at what. A free one has no marks. */
export function ratingBars(slot: Slot, key: string): Markup | undefined {
  const rating = softwareRating(slot, key);
  if (!rating) return undefined;
  const axes = Object.entries(axisNames) as [keyof typeof axisNames, string][];
  const bars = axes.map(([axis, name]) => ratingBar(translate(name), rating[axis]));
  const scales = moduleStats[slot].map((scale) => translate(projectScales[scale]));
  return translateMarkup(
    '<span class="trate"><b class="num score s{0}">{1}</b><span class="taxes">{2}</span> <small class="muted">усиливает: {3}</small></span>',
    [roundHalfUp(rating.total), formatNumber(rating.total, 1), html`${bars}`, joinNames(scales)],
  );
}

/** What the product can do of all that norms may ask for. */
export function featureMarks(slot: Slot, key: string): Markup | undefined {
  const tags = tagsOf(slot, key);
  return tags.length > 0
    ? html`<span class="marks">${tags.map((tag) => html`<em>${translate(tagLabels[tag])}</em>`)}</span>`
    : undefined;
}

/** What modules of one vendor gain from each other; nothing for a single one. */
const synergyNote = (share: number): string => (share > 0 ? translate(' · +{0}%', [roundHalfUp(share * 100)]) : '');

/** How the product would fit in with the rest of the stack. */
export function vendorBadge(stack: Stack, slot: Slot, key: string): Markup | undefined {
  const { vendor } = productRow(slot, key);
  if (!vendor) return undefined;
  const row = ownRow(vendors, vendor);
  if (!row) return translateMarkup('<span class="vend solo">отдельное решение, без связки</span>');
  const withIt = { ...stack, [slot]: key };
  const text =
    stack[slot] === key
      ? '<span class="vend {0}">{1}: {2} из {3} модулей{4}</span>'
      : '<span class="vend {0}">{1}: с ним {2} из {3} модулей{4}</span>';
  return translateMarkup(text, [
    vendor === topVendor ? 'x' : '',
    translate(row.name),
    vendorCount(withIt, slot),
    row.modules,
    synergyNote(vendorSynergy(withIt, slot) - 1),
  ]);
}

/** Whose modules the stack holds, and what they gain from each other. */
export function platformSummary(stack: Stack): Markup {
  const modules = new Map<string, string[]>();
  for (const slot of softwareSlots) {
    const { vendor } = productRow(slot, stack[slot]);
    if (!vendor || !ownRow(vendors, vendor)) continue;
    modules.set(vendor, [...(modules.get(vendor) ?? []), translate(slotLabels[slot])]);
  }
  const platforms = [...modules].map(([vendor, labels]) => {
    const line = translate('{0}: {1}', [translate(ownRow(vendors, vendor)?.name ?? vendor), joinNames(labels)]);
    const gain = synergyNote(CFG.synergy * (labels.length - 1));
    return html`<span class="vend ${vendor === topVendor && 'x'}">${line}${gain}</span>`;
  });
  return html`<div class="platsum">${
    platforms.length > 0 ? platforms : translate('Модулей, которые усиливают друг друга, пока нет.')
  }</div>`;
}
