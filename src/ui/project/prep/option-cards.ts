import { ownRow } from '../../../base/lookup.ts';
import { html, Markup, trustedMarkup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { decimalComma, oneDecimal } from '../../../i18n/formats.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { designThumbnail } from '../../../render/city/design/thumbnail.ts';
import { isNight, themeVar } from '../../../render/common/theme.ts';
import { optionAvailable } from '../../../sim/project/design.ts';
import type { DesignOption } from '../../../sim/project/design-options.ts';
import { projectScales, scaleKeys } from '../../../sim/project-scales.ts';
import type { Plan } from '../../../sim/records/plan.ts';
import { joinNames } from '../../../world/news/wording.ts';
import { session } from '../../common/session.ts';
import { type DesignField, designFields, designLevel } from './estimate.ts';
import { signedPercent } from './signed-percent.ts';

/** A line that a card may lack. */
type CardLine = Markup | string | false | undefined;

interface OptionCard {
  /** What is chosen, and the choice as it stands. */
  group: string;
  current: string | number;
  value: string | number;
  label: string;
  price: string;
  lines: readonly CardLine[];
  /** A product of the top vendor. */
  isTop?: boolean;
}

/** What a beginner does well to take, by group. Nothing once the company has finished a house. */
function recommendedPicks(): Readonly<Record<string, string>> {
  const { world, gpOffers = [] } = session.round;
  if (world && world.player.history.length > 0) return {};
  const contractor = gpOffers.findIndex(({ name }) => markers.standardContractor().test(name));
  return { class: 'comfort', style: 'duo', designer: 'mid', gp: String(contractor) };
}

const cardLine = (line: CardLine) => line && (line instanceof Markup ? line : html`<span>${line}</span>`);

export function optionCard({ group, current, value, label, price, lines, isTop }: OptionCard): Markup {
  const isChosen = String(value) === String(current);
  const isRecommended = recommendedPicks()[group] === String(value);
  return html`<button type="button" class="opt${isTop && ' x'}" role="radio" aria-checked="${String(isChosen)}"
    data-key="${group} ${value}" data-g="${group}" data-v="${value}"
    ><span class="opt-head"><b>${label}</b><span class="num">${price}</span></span
    >${isRecommended && html`<em class="rec">${translate('советуем')}</em>`}${lines.map(cardLine)}</button>`;
}

/** Cards of which one is chosen. */
export const optionGrid = (label: string, cards: readonly Markup[], layout = ''): Markup =>
  html`<div class="opts ${layout}" role="radiogroup" aria-label="${label}">${cards}</div>`;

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
  return joinNames([
    ...(months === 1 ? [] : [translate('срок ×{0}', [decimalComma(months)])]),
    ...(val === 1 ? [] : [translate('цена квартир {0}%', [`+${oneDecimal((val - 1) * 100)}`])]),
  ]);
}

/** Leaves room for the planned house as it would look with this one thing changed; `drawHouses` fills it. */
function picture(plan: Plan, field: DesignField, key: string): Markup {
  const { style, arch, crown, balc, floors }: Plan = { ...plan, [field]: key };
  return html`<span class="house" data-drawing="house" data-design="${[style, arch, crown, balc, floors].join(' ')}"></span>`;
}

const pictureWidth = 104;
const drawn = new WeakMap<Element, string>();

/** Read once: the answer waits for the layout of the page, and the theme stays. */
let dark: boolean | undefined;

function drawHouse(place: HTMLElement): void {
  const { design = '' } = place.dataset;
  if (drawn.get(place) === design) return;
  drawn.set(place, design);
  const [style, arch, crown, balc, floors] = design.split(' ');
  const house = { style, arch, crown, balc, floors: Number(floors), dark, w: pictureWidth };
  write(place, trustedMarkup(designThumbnail(house)));
}

/**
 * Draws the houses on the cards. One choice changes most of them, which takes longer than everything else about it:
 * those that have a picture already follow a frame later, when the new figures stand.
 */
export function drawHouses(host: ParentNode): void {
  dark ??= isNight(themeVar('--bg'));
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
  const isOpen = (key: string) => optionAvailable(catalogue, key, plan.cls, designLevel());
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
