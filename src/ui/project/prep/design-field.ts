import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup, trustedMarkup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { decimalComma, oneDecimal } from '../../../i18n/formats.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { designThumbnail } from '../../../render/city/design/thumbnail.ts';
import { optionAvailable } from '../../../sim/project/design.ts';
import type { DesignOption } from '../../../sim/project/design-options.ts';
import { projectScales, scaleKeys } from '../../../sim/project-scales.ts';
import type { Plan } from '../../../sim/records/plan.ts';
import { openLevel } from '../../common/player-company.ts';
import { isDay } from '../../common/theme.ts';
import { type DesignField, designFields } from './allowed-design.ts';
import { optionCard, optionGrid } from './option-cards.ts';
import { signedPercent } from './signed-percent.ts';

/** How an option changes the cost of building. */
function factorLabel(factor: number): string {
  const change = signedPercent(factor);
  return change ? translate('{0}%', [change]) : translate('база');
}

/** What an option does to the scales of the house. */
function statChips({ stat }: DesignOption): Markup | false {
  const changed = scaleKeys.filter((scale) => signedPercent(stat[scale] ?? 1));
  return (
    changed.length > 0 &&
    html`<span>${changed.map((scale) => {
      const factor = stat[scale] ?? 1;
      const change = translate('{0} {1}%', [translate(projectScales[scale]), signedPercent(factor)]);
      return html`<em class="${factor > 1 ? 'up' : 'dn'}">${change}</em> `;
    })}</span>`
  );
}

/** What it does to the time of building and to the price of the flats; nothing where it changes neither. */
function optionTerms({ months, val = 1 }: DesignOption): string {
  const terms = [
    ...(months === 1 ? [] : [translate('срок ×{0}', [decimalComma(months)])]),
    ...(val === 1 ? [] : [translate('цена квартир {0}%', [`+${oneDecimal((val - 1) * 100)}`])]),
  ];
  return joinNames(terms);
}

/** Leaves room for the planned house as it would look with this one thing changed; `drawHouses` fills it. */
function picture(plan: Plan, field: DesignField, key: string): Markup {
  const { style, arch, crown, balc, floors }: Plan = { ...plan, [field]: key };
  return html`<span class="house" data-drawing="house" data-design="${[style, arch, crown, balc, floors].join(' ')}"></span>`;
}

const pictureWidth = 104;
/** The design and the theme that each place shows. */
const drawn = new WeakMap<Element, string>();

function drawHouse(place: HTMLElement): void {
  const { design = '' } = place.dataset;
  const dark = !isDay();
  const shown = `${design} ${dark}`;
  if (drawn.get(place) === shown) return;
  drawn.set(place, shown);
  const [style, arch, crown, balc, floors] = design.split(' ');
  const house = { style, arch, crown, balc, floors: Number(floors), dark, w: pictureWidth };
  write(place, trustedMarkup(designThumbnail(house)));
}

/**
 * Draws the houses on the cards. One choice changes most of them, which takes longer than everything else about it:
 * those that have a picture already follow a frame later, when the new figures stand.
 */
export function drawHouses(host: ParentNode): void {
  const places = [...host.querySelectorAll<HTMLElement>('.house')];
  for (const place of places) if (!drawn.has(place)) drawHouse(place);
  requestAnimationFrame(() => {
    for (const place of places) drawHouse(place);
  });
}

const lockedShown = 2;

/** The cards of one design choice: everything that the company can have, and what comes next. */
export function optionField(plan: Plan, field: DesignField, title: string, note?: string | false): Markup {
  const catalogue: Readonly<Record<string, DesignOption>> = designFields[field].catalogue;
  const suitable = Object.keys(catalogue).filter((key) => optionAvailable(catalogue, key, plan.cls));
  const isOpen = (key: string) => optionAvailable(catalogue, key, plan.cls, openLevel());
  const current = plan[field] ?? '';

  const open = suitable.filter(isOpen).map((key) => {
    const option = catalogue[key] as DesignOption;
    const lines = [picture(plan, field, key), translate(option.line), optionTerms(option), statChips(option)];
    const [label, price] = [translate(option.name), factorLabel(option.cost)];
    return optionCard({ group: field, current, value: key, label, price, lines });
  });
  const levelOf = (key: string) => catalogue[key]?.lv ?? 1;
  const locked = suitable
    .filter((key) => !isOpen(key))
    .sort((a, b) => levelOf(a) - levelOf(b))
    .slice(0, lockedShown)
    .map((key) => {
      const { name, line } = catalogue[key] as DesignOption;
      return html`<div class="opt locked" data-key="${field} ${key}">${translateMarkup(
        '<span class="opt-head"><b>{0}</b><span>🔒</span></span>{1}<span>{2}</span><span>Нужен уровень {3}</span>',
        [translate(name), picture(plan, field, key), translate(line), levelOf(key)],
      )}</div>`;
    });
  return html`<div class="field">
    <div class="field-head"><span>${title}</span><b>${translate(ownRow(catalogue, current)?.name ?? '')}</b></div>
    ${optionGrid(title, [...open, ...locked])}
    ${note && html`<p class="hint">${note}</p>`}
  </div>`;
}
