import { html, Markup } from '../../../base/markup.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import { session } from '../../common/session.ts';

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

type Choice = readonly [value: string, reason: string];

/** What a beginner does well to take, by group, and why. Nothing once the company has finished a house. */
function recommendedPicks(): Readonly<Record<string, Choice>> {
  const { world, gpOffers = [] } = session.round;
  if (world && world.player.history.length > 0) return {};
  const contractor = gpOffers.findIndex(({ name }) => markers.standardContractor().test(name));
  return {
    class: ['comfort', 'Стройка дешевле, и ошибки первого дома обойдутся дешевле.'],
    style: ['duo', 'Красив без доплаты и без задержек. Другой фасад может принести и больше.'],
    designer: ['mid', 'Коллизий меньше, чем у недорогого бюро, а проект готов раньше, чем у BIM-бюро.'],
    gp: [String(contractor), 'Золотая середина: не самый дорогой и не самый ненадёжный.'],
  };
}

const cardLine = (line: CardLine) => line && (line instanceof Markup ? line : html`<span>${line}</span>`);

export function optionCard({ group, current, value, label, price, lines, isTop }: OptionCard): Markup {
  const isChosen = String(value) === String(current);
  const [recommended, reason = ''] = recommendedPicks()[group] ?? [];
  return html`<button type="button" class="opt${isTop && ' x'}" role="radio" aria-checked="${String(isChosen)}"
    data-key="${group} ${value}" data-g="${group}" data-v="${value}"
    ><span class="opt-head"><b>${label}</b><span class="num">${price}</span></span
    >${recommended === String(value) && html`<em class="rec" title="${translate(reason)}">${translate('хорошо для начала')}</em>`}${lines.map(cardLine)}</button>`;
}

/** Cards of which one is chosen. */
export const optionGrid = (label: string, cards: readonly Markup[], layout = ''): Markup =>
  html`<div class="opts ${layout}" role="radiogroup" aria-label="${label}">${cards}</div>`;
