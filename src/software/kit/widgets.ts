import { html, type Markup, trustedMarkup } from '../../base/markup.ts';
import { clamp, roundHalfUp, toTenths } from '../../base/numbers.ts';
import { decimalComma } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import type { ScreenContext, StateClass } from './context.ts';

type Text = string | number | Markup;

export interface ScreenFormats {
  dec(value: number): string;
  fmt(value: number): string;
  date(month: number): string; // of a project month
  r1(value: number): string; // at most one decimal
}

const plainWhole = (value: number) => String(roundHalfUp(value)).replace(/\B(?=(\d{3})+$)/g, '\u00a0');

/** A place or a date that no line end may part. */
export const unbroken = (text: string): string => text.replaceAll(' ', '\u00a0');

/** How the context writes numbers and dates; without helpers, as on picture sheets, the plain forms serve. */
export function formatsOf({ helpers = {} }: Pick<ScreenContext, 'helpers'>): ScreenFormats {
  const dec = helpers.dec ?? decimalComma;
  const date = helpers.dateStr ?? ((month: number) => translate('мес. {0}', [month]));
  return {
    dec,
    fmt: helpers.fmt ?? plainWhole,
    date: (month) => unbroken(date(month)),
    r1: (value) => dec(toTenths(value)),
  };
}

const wholePercent = (share: number) => clamp(roundHalfUp(share * 100), 0, 100);

/** A share as whole per cent. */
export const percentText = (share: number): string => unbroken(translate('{0}%', [wholePercent(share)]));

/** The same as the width of a bar. */
export const barWidth = (share: number): string => `${wholePercent(share)}%`;

/** One figure with its name and, in small print, of what or until when. */
export const kpiTile = (label: Text, value: Text, note: Text = '', state: StateClass = ''): Markup =>
  html`<div class="dsh-kpi ${state}"><span>${label}</span><b>${value}</b>${note !== '' && html`<small>${note}</small>`}</div>`;

export type FilterValue = string | number | null;
export type Chip = readonly [value: string | number, label: Text, count?: number];

/** Value of the chip that takes a filter away; where the filter is null, pass it as the current one. */
export const anyValue = '*';

/** One line of filters. `wireFilterChips` makes them work. */
export const chipRow = (filter: string, chips: readonly Chip[], current: FilterValue): Markup =>
  html`<div class="dsh-chips">${chips.map(
    ([value, label, count]) =>
      html`<button type="button" class="dsh-chip${value === current && ' on'}" aria-pressed="${String(value === current)}" data-dsh-f="${filter}:${value}">${label}${count !== undefined && html` <b>${count}</b>`}</button>`,
  )}</div>`;

/** State in a word. */
export const statePill = (label: Text, state: StateClass): Markup => html`<span class="st ${state}">${label}</span>`;

/** Head of a simple app: the first letter of its name is its logo. */
export const appHeader = (name: string, version: Markup, tag: Text, state: StateClass = ''): Markup =>
  html`<div class="a2-top"><span class="a2-logo">${[...name][0]}</span><b>${name}</b>${version}<span class="tag ${state}">${tag}</span></div>`;

/** Head of a dashboard. */
export const dashboardHeader = (name: string, version: Markup, tag: Text = ''): Markup =>
  html`<div class="a3-top"><b>${name}</b>${version}${tag !== '' && html`<span class="tag">${tag}</span>`}</div>`;

/** Head of the top vendor's platform; at its right stand the version and a live pill. */
export const platformHeader = (title: Text, subtitle: Text, right: readonly Markup[] | Markup = []): Markup =>
  html`<div class="x-head"><span class="x-logo"></span><div><b>${title}</b><small>${subtitle}</small></div>${right}</div>`;

/** What the platform says about its connection; `isOff` turns the dot yellow. */
export const livePill = (text: Text, isOff = false): Markup =>
  html`<span class="x-live${isOff && ' off'}">${text}</span>`;

/** Below a list that ends before all is told. */
export const restNote = (all: number, most: number): Markup | false =>
  all > most && html`<div class="x-more">${translate('и ещё {0}', [all - most])}</div>`;

/** The sentence that a good assistant would say. */
export const hintBox = (text: Text, state: StateClass = ''): Markup =>
  html`<div class="dsh-hint ${state}"><i>i</i><span>${text}</span></div>`;

const icon = (strokes: string): Markup =>
  trustedMarkup(`<svg class="ico" viewBox="0 0 16 16" aria-hidden="true">${strokes}</svg>`);

const outline = 'fill="none" stroke="currentColor" stroke-linejoin="round"';

export const screenIcons = {
  file: icon(`<path d="M3.5 1.5h6l3 3v10h-9zM9.5 1.5v3h3" ${outline} stroke-width="1.2"/>`),
  mail: icon(`<path d="M1.5 3.5h13v9h-13zM1.5 4l6.5 5 6.5-5" ${outline} stroke-width="1.2"/>`),
  folder: icon('<path d="M1 3h5l1.5 2H15v8.5H1z" fill="currentColor" opacity=".55"/>'),
  msg: icon(`<path d="M2 2.5h12v8.5H7.5L4.5 14v-3H2z" ${outline} stroke-width="1.3"/>`),
  cube: icon(`<path d="M8 1.5 14 5v6.5L8 15l-6-3.5V5zM2 5l6 3.5L14 5M8 8.5V15" ${outline} stroke-width="1.4"/>`),
  pin: icon(
    '<path d="M8 1a5 5 0 0 1 5 5c0 3.5-5 9-5 9S3 9.5 3 6a5 5 0 0 1 5-5zm0 3a2 2 0 1 0 0 4 2 2 0 0 0 0-4z" fill="currentColor" fill-rule="evenodd"/>',
  ),
} as const;
