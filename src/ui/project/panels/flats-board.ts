import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup, trustedMarkup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { buyerTypes } from '../../../sim/handover/buyers.ts';
import type { Flat } from '../../../sim/records/handover.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { defaultStack } from '../../../sim/software/catalogue.ts';
import { stageWithinLine } from '../../../sim/stages.ts';

/** How the board differs from what it showed last; by number of the flat, counted from 0. */
export interface BoardChanges {
  from(flat: number): Flat['st'] | undefined; // state before
  cls(flat: number): string;
  icon(flat: number): string | undefined;
}

/** What a window shows: the state of the flat, or that the paper about it has yet to arrive. */
type Shown = Flat['st'] | 'unknown';

const stateLabels: Readonly<Record<Shown, string>> = {
  wait: 'ждёт ключей',
  ok: 'принята',
  remarks: 'с замечаниями',
  claim: 'претензия',
  court: 'суд',
  unknown: 'неизвестно',
};
const shownStates = Object.keys(stateLabels) as Shown[];

const productLines: Readonly<Record<string, string>> = {
  paper: 'Бумага: акты осмотра в папках, часть статусов вы узнаёте с опозданием.',
  klyuch: 'Ключница Передача: акты подписывают на планшете у двери, статусы приходят к вечеру.',
  domoy: 'Домой Передача: жилец сам выбирает время осмотра и видит, кто чинит его окно.',
  kontur: 'СтройКонтур Передача: замечания из квартиры сразу попадают к тем, кто их устраняет.',
  orvix:
    'Lumora Передача: дольщики записываются на осмотр и фотографируют замечания в приложении, статусы видны сразу.',
};

/** One building of the row: its flats from the ground up, and what the player may know about them. */
interface Section {
  number: number; // from 0
  first: number; // its first flat among all of the house
  flats: readonly Flat[];
  isPaper: boolean;
  label: string; // empty in a house of one section
}

/** Two of three certificates lie in a folder until the last keys are handed over. */
function shownState({ st }: Flat, place: number, { isPaper, number }: Section): Shown {
  const storey = Math.floor(place / CFG.flatsPerFloor);
  return isPaper && st !== 'wait' && (storey * 7 + (place % CFG.flatsPerFloor) * 3 + number) % 3 !== 0 ? 'unknown' : st;
}

const hasFlooded = ({ flood, st }: Flat) => Boolean(flood) && st !== 'wait';

function ownSign(flat: Flat, shown: Shown): string {
  if (hasFlooded(flat)) return '💧';
  if (flat.buyer === 'gold' || flat.buyer === 'gold2') return '★';
  if (flat.buyer === 'shady') return '!';
  return shown === 'claim' || shown === 'court' ? '⚖' : '';
}

function tooltip(flat: Flat, index: number, shown: Shown, { label }: Section): string {
  const defects = flat.defects > 0 && shown !== 'unknown' && translate(' (дефектов: {0})', [flat.defects]);
  const text = translate('кв. {0}: {1}{2}, {3}', [
    index + 1,
    translate(stateLabels[shown]),
    defects || '',
    stageWithinLine(translate(buyerTypes[flat.buyer].name)),
  ]);
  return `${label && `${label} · `}${text}${hasFlooded(flat) ? translate(', затопил соседей') : ''}`;
}

function flatWindow(flat: Flat, place: number, section: Section, changes?: BoardChanges): Markup {
  const shown = shownState(flat, place, section);
  const index = section.first + place;
  const buyer = shown !== 'unknown' && shown !== 'wait' && ` b-${flat.buyer.replace(/\d/, '')}`;
  const before = changes?.from(index);
  return html`<i class="flat ${shown}${buyer}${changes?.cls(index)}" title="${tooltip(flat, index, shown, section)}"${
    before && html` style="--from: var(--${before})"`
  }>${changes?.icon(index) ?? ownSign(flat, shown)}</i>`;
}

/** Flats are counted through the whole house, as in the log: the caption says where to look for one. */
const sectionCaption = ({ label, first, flats }: Section): Markup | false =>
  label !== '' &&
  html`<span class="label">${label} <span class="num">${first + 1}–${first + flats.length}</span></span>`;

function sectionWindows(section: Section, changes?: BoardChanges): Markup {
  const windows = section.flats.map((flat, place) => flatWindow(flat, place, section, changes));
  const storeys = Array.from({ length: Math.ceil(windows.length / CFG.flatsPerFloor) }, (_, storey) => {
    const row = windows.slice(storey * CFG.flatsPerFloor, (storey + 1) * CFG.flatsPerFloor);
    return html`<div><span class="num">${storey + 1}</span>${row}</div>`;
  });
  return html`<div class="flats">${sectionCaption(section)}${storeys.reverse()}</div>`;
}

/** The flats, section by section. While paper is still on its way, most of what it says is not known. */
function sectionsOf({ flats = [], totalFloors }: Project, isPaper: boolean): Section[] {
  const size = totalFloors * CFG.flatsPerFloor;
  const count = Math.max(1, roundHalfUp(flats.length / size));
  return Array.from({ length: count }, (_, number) => ({
    number,
    first: number * size,
    flats: flats.slice(number * size, (number + 1) * size),
    isPaper,
    label: count > 1 ? translate('Секция {0}', [number + 1]) : '',
  }));
}

/** What their names don't say. */
const buyersExplained = (): string =>
  (['gold', 'shady', 'picky'] as const)
    .map((buyer) => translate('{0}: {1}', [translate(buyerTypes[buyer].name), translate(buyerTypes[buyer].text)]))
    .join('\n');

/** Breaks only between its items: a sign, a name and a number belong together. */
const wholeItems = ({ text }: Markup): Markup =>
  trustedMarkup(text.replaceAll(' ', '\u00a0').replaceAll('·\u00a0', '· '));

function buyersLine({ buyerCount, flood }: Project): Markup | undefined {
  if (!buyerCount) return undefined;
  const { gold, gold2, shady, picky } = buyerCount;
  const items = translateMarkup('★ золотые клиенты <b>{0}</b> · ! сомнительные <b>{1}</b> · придирчивые <b>{2}</b>', [
    gold + gold2,
    shady,
    picky,
  ]);
  const floods = flood > 0 && html` · ${translateMarkup('💧 затопления <b>{0}</b>', [flood])}`;
  return html`<p class="hint" title="${buyersExplained()}">${wholeItems(html`${items}${floods}`)}</p>`;
}

/** How all flats really stand: the numbers are known, only not whose they are. */
function legend(flats: readonly Flat[], isPaper: boolean): Markup {
  const entries = shownStates.map((shown) => {
    if (shown === 'unknown') {
      return isPaper && html`<span><i class="flat unknown"></i>${translate(stateLabels.unknown)}</span>`;
    }
    const count = flats.filter(({ st }) => st === shown).length;
    return html`<span><i class="flat ${shown}"></i>${translate(stateLabels[shown])} <span class="num">${count}</span></span>`;
  });
  return html`<p class="row muted legend">${entries}</p>`;
}

/** The house, window by window: who has taken over a flat, and who is not content. */
export function flatsBoard(project: Project, isMovingIn: boolean, changes?: BoardChanges): Markup {
  const { flats = [], plan } = project;
  const isPaper = isMovingIn && plan.tools.handover === defaultStack.handover;
  const sections = sectionsOf(project, isPaper);
  return html`<div class="flatboard">
    <div class="houses ${sections.length > 2 && 'narrow'}">${sections.map((section) => sectionWindows(section, changes))}</div>
    <div class="notes">${buyersLine(project)}${legend(flats, isPaper)}
      <p class="hint">${translate(ownRow(productLines, plan.tools.handover) ?? (productLines.paper as string))}</p></div>
  </div>`;
}
