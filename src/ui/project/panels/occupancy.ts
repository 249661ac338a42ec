/*
 * Draws the house while its buyers take over their flats: a strip of visitors, the board of flats,
 * counters, a diary and hints. The view is worked out from the project and from a note of what the
 * box showed last. That note splits the diary into seen and new entries and tells which flats have
 * changed state, and this decides what the board marks. Nothing here writes to the project or
 * keeps state between drawings, so the caller has to hand in the earlier note each time.
 */
import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, sum, toHundredths } from '../../../base/numbers.ts';
import { pluralWord, translate } from '../../../i18n/translate.ts';
import { isClaimed } from '../../../sim/handover/claims.ts';
import type { Flat, OccLog } from '../../../sim/records/handover.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { defaultStack } from '../../../sim/software/catalogue.ts';
import { hasSupervision } from '../../../sim/software/effects.ts';
import { type BoardChanges, flatsBoard } from './flats-board.ts';

/** What the box showed last, so that only what is new moves. */
export interface ShownOccupancy {
  /**
   * Indexed like the project's flats: boardChanges compares entry by entry, so both lists must
   * keep the same order.
   */
  states: Flat['st'][];
  /** How many entries of the diary the player has seen. */
  events: number;
}

/**
 * A kind without a row here still shows, as the plain dot from iconOf.
 */
const eventIcons: Readonly<Record<string, string>> = {
  start: '🏁',
  keys: '🔑',
  flood: '💧',
  lost: '📄',
  noqc: '⚖',
  queue: '⏳',
  leak: '💧',
  heating: '🔥',
  elevator: '🛗',
  expert: '🧐',
  gold: '★',
  uk: '🧹',
};
const claimIcon = '⚖';

/**
 * An expert's entry with a bad tone gets the sign of a claim instead of the expert's own icon.
 */
const iconOf = ({ kind, tone }: OccLog) =>
  kind === 'expert' && tone === 'bad' ? claimIcon : (ownRow(eventIcons, kind) ?? '•');

/**
 * Flats are numbered from 0, storey by storey. With 4 on a floor, flat 9 is on storey 2, counting
 * from 0.
 */
const storeyOf = (flat: number) => Math.floor(flat / CFG.flatsPerFloor);

/** Troubles of the whole house show at the risers and at the lift. */
const isTouched: Readonly<Record<string, (flat: number) => boolean>> = {
  // The second flat on every third storey: with 4 on a floor, flats 1, 13, 25 and so on.
  heating: (flat) => flat % CFG.flatsPerFloor === 1 && storeyOf(flat) % 3 === 0,
  // The fourth flat on odd storeys: with 4 on a floor, flats 7, 15, 23. A floor with fewer than
  // four flats would never match.
  elevator: (flat) => flat % CFG.flatsPerFloor === 3 && storeyOf(flat) % 2 === 1,
};

/**
 * Later events overwrite earlier ones, so a flat shows the icon of the last thing that touched it.
 */
function iconsOfEvents(events: readonly OccLog[], flats: readonly Flat[]): Map<number, string> {
  const icons = new Map<number, string>();
  for (const event of events) {
    // Compared with undefined because flat 0 is a real flat.
    if (event.flat !== undefined) icons.set(event.flat, iconOf(event));
    const touches = ownRow(isTouched, event.kind);
    if (touches) for (const flat of flats.keys()) if (touches(flat)) icons.set(flat, iconOf(event));
  }
  return icons;
}

/** What the board marks: flats that are not what they were, and those that something has happened to. */
export function boardChanges(
  { flats = [], occLog = [] }: Project,
  newEvents: readonly OccLog[],
  before?: ShownOccupancy,
): BoardChanges {
  const fresh = iconsOfEvents(newEvents, flats);
  // Taken from the whole diary, not only from the new entries, so a flat keeps its drop after the
  // event has been seen.
  const flooded = new Set(occLog.filter(({ kind }) => kind === 'leak' || kind === 'flood').map(({ flat }) => flat));
  const oldState = (flat: number) => {
    const state = before?.states[flat];
    // Undefined means nothing to mark: either there was no earlier drawing or the state is the
    // same.
    return state === flats[flat]?.st ? undefined : state;
  };
  const hasClaim = (flat: number) => isClaimed(flats[flat] as Flat);
  return {
    from: oldState,
    cls(flat) {
      const old = oldState(flat);
      // Each class brings its own leading space. A flat pulses on a new event or when it has just
      // left the waiting state; other changes of state get only the first class.
      return `${old ? ' chg' : ''}${fresh.has(flat) || old === 'wait' ? ' pulse' : ''}`;
    },
    icon(flat) {
      // The order is the priority: a new event, then a flat just taken over, then water from any
      // month, then a standing claim.
      const event = fresh.get(flat);
      if (event) return event;
      if (oldState(flat) === 'wait') return hasClaim(flat) ? claimIcon : '🔑';
      if (flooded.has(flat)) return '💧';
      return hasClaim(flat) ? claimIcon : undefined;
    },
  };
}

const mostWalkers = 16;
const walkerColors = ['#4f7cff', '#3fb56b', '#ff7a45', '#b06bd6', '#d6a13a', '#5aa9b8'];

/** Somebody on the way to a viewing, already some seconds into it. */
function walker(i: number): Markup {
  // Everything follows from the index, so a redraw gives the same walkers. Walker 1 takes 5 + 7 %
  // 4 = 8 seconds and is 1.37 + 0.3 = 1.67 seconds ahead, which puts it at 21cqw with a delay of
  // -1.67s.
  const seconds = 5 + ((i * 7) % 4);
  const ahead = ((i * 1.37) % 5) + (i % 3) * 0.3;
  const place = roundHalfUp((100 * ahead) / seconds);
  const style = `color: ${walkerColors[i % walkerColors.length]}; --place: ${place}cqw; animation-duration: ${seconds}s; animation-delay: -${toHundredths(ahead)}s`;
  return html`<svg class="walker" viewBox="0 0 12 20" style="${style}"><circle cx="6" cy="3.5" r="3"/><path d="M6 7.5c-2.6 0-4 1.7-4 4.2v2.1h1.7V20h1.9v-5h.8v5h1.9v-6.2H10v-2.1c0-2.5-1.4-4.2-4-4.2z"/></svg>`;
}

/** The people who look at their flats this month. */
function walkersStrip({ viewings = [], occLog = [], occMonth }: Project): Markup | false {
  // The last entry of the viewings is taken as the current month.
  const visitors = viewings.at(-1) ?? 0;
  const queue = occLog.find(({ kind, m }) => kind === 'queue' && m === occMonth);
  if (visitors === 0 && !queue) return false;
  // The strip is capped, while the text gives the full number and, when they differ, how many are
  // drawn.
  const shown = Math.min(visitors, mostWalkers);
  return html`<div class="visits">
    <div class="walkers" aria-hidden="true">${Array.from({ length: shown }, (_, i) => walker(i))}</div>
    <p class="row"><span>${translate('Осмотров за месяц: {0}', [visitors])}${
      visitors > shown && html` <small class="muted">${translate('(на полосе {0})', [shown])}</small>`
    }</span>${
      queue &&
      html`<span class="chip">${
        queue.tone === 'bad' ? translate('⏳ очередь за ключами') : translate('📅 онлайн-запись, без очереди')
      }</span>`
    }</p>
  </div>`;
}

function counters({ flats = [], viewings = [], occDay = [] }: Project): Markup {
  // Claims are counted from the flats as they stand now; keys and remarks are added up over all
  // the records of occDay.
  const claims = flats.filter(isClaimed).length;
  const visits = sum(viewings);
  const cells: [label: string, value: string | number, state?: string | false][] = [
    [pluralWord(visits, 'осмотр', 'осмотра', 'осмотров'), visits],
    [translate('ключей выдано'), translate('{0} из {1}', [sum(occDay.map(({ keys }) => keys)), flats.length])],
    [translate('с замечаниями'), sum(occDay.map(({ remarks }) => remarks))],
    [translate('претензий и исков'), claims, claims > 0 && 'badt'],
  ];
  return html`<dl class="moveinsum">${cells.map(
    ([label, value, state]) => html`<div><dt>${label}</dt><dd class="num ${state}">${value}</dd></div>`,
  )}</dl>`;
}

/** What happened while the buyers moved in, the latest first. Whatever lies behind `seen` is marked as new. */
export function diary(events: readonly OccLog[], seen = events.length): Markup {
  // The key is the place in the diary before it is turned round, so entries keep their keys when
  // new ones are appended.
  const entries = events.map(
    (event, i) =>
      html`<li class="entry t-${event.tone ?? 'info'}" data-key="${i}"><span class="m">${
        event.m > 0 ? translate('{0} мес', [event.m]) : translate('начало')
      }</span><p>${i >= seen && html`<em class="new">${translate('новое')}</em> `}${iconOf(event)} ${event.text}</p></li>`,
  );
  // Reversing in place touches only the fresh array from map, not the project's log.
  return html`${entries.length > 0 && html`<ul class="diary">${entries.reverse()}</ul>`}`;
}

function hints(project: Project): Markup {
  const { plan, done, flats = [], occLog = [] } = project;
  const has = (wanted: string) => occLog.some(({ kind }) => kind === wanted);
  // The default handover tool is the paper one. Its hint shows until the house is done, and
  // afterwards only if a document was lost.
  const isPaper = plan.tools.handover === defaultStack.handover;
  return html`${
    isPaper &&
    (!done || has('lost')) &&
    html`<p class="hint">${translate(
      'Бумажная передача: акты осмотра теряются, и дольщики пишут претензии. Цифровая передача хранит акты с фото.',
    )}</p>`
  }${
    !hasSupervision(project) &&
    (flats.some(isClaimed) || has('noqc')) &&
    html`<p class="hint">${translate(
      'Без софта стройконтроля претензии не оспорить: нет фото и истории устранения.',
    )}</p>`
  }`;
}

/** The house while its buyers move in: who comes, which flats are taken over, what happens in them. */
export function occupancyView(project: Project, before?: ShownOccupancy): Markup {
  const { occLog = [], occMonth = 0, done } = project;
  // Without an earlier note, entries from before this month count as seen. Months 0, 0, 1, 2 in
  // month 2 give 3, so the board marks the last entry. This relies on a log ordered by month. The
  // diary then gets undefined and marks nothing as new.
  const seen = before?.events ?? occLog.filter(({ m }) => m < occMonth).length;
  return html`${!done && walkersStrip(project)}
    <div class="movein">
      ${flatsBoard(project, !done, boardChanges(project, occLog.slice(seen), before))}
      <div class="side">
        ${counters(project)}
        <div>${diary(occLog, before && seen)}${hints(project)}</div>
      </div>
    </div>`;
}
