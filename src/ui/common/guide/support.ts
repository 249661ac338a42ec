import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { type SupportKind, screens } from '../screens.ts';
import { session } from '../session.ts';
import { playCue } from '../sound.ts';
import { closeOnPress, openLayer, pageCover } from '../widgets/layer.ts';
import { communityLinks, makerLinks, outsideLink, shortAddress } from './maker-links.ts';
import { keepSupportRecord, newSupportRecord, readSupportRecord, type SupportRecord } from './support-record.ts';

/** Seconds of play before the game speaks up by itself, and between any two invitations. */
const timerDue = 1200;
const leastGap = 300;
const requestDelay = 2;

let record: SupportRecord = newSupportRecord();
/** The invitation that waits for a quiet moment, and the second from which on it may show. */
let pending: { kind: SupportKind; due: number } | undefined;

/** Without an address there is nothing to invite to. */
const hasLinks = () => makerLinks.site !== '' || communityLinks().length > 0;

/** Asks for an invitation to follow the makers: one of each kind in a player's life. */
export function requestSupportPrompt(kind: SupportKind): void {
  if (!hasLinks() || record[kind] || session.supportOpen) return;
  if (kind === 'emo' && (pending || record.sec - record.last < leastGap)) return;
  pending = { kind, due: record.sec + requestDelay };
}

const isBusy = () => session.tourOpen || Boolean(session.round.mg) || pageCover() !== null;

const saveEvery = 15;

function countSecond(): void {
  if (document.hidden || session.supportOpen) return;
  record.sec += 1;
  if (record.sec % saveEvery === 0) keepSupportRecord(record);
  const isTimerDue = !record.timer && record.sec >= timerDue && record.sec - record.last >= leastGap;
  if (!pending && isTimerDue && hasLinks()) pending = { kind: 'timer', due: record.sec };
  if (!pending || record.sec < pending.due || isBusy()) return;

  const { kind } = pending;
  pending = undefined;
  if (record[kind]) return;
  record[kind] = true;
  record.last = record.sec;
  keepSupportRecord(record);
  openSupport(kind);
}

/** Counts the seconds of play from now on, over all runs of the game. */
export function startSupportClock(): void {
  record = readSupportRecord();
  setInterval(countSecond, 1000);
  addEventListener('pagehide', () => keepSupportRecord(record));
}

function invitation(kind: SupportKind): Markup {
  const { site } = makerLinks;
  const isSuccess = kind === 'emo';
  return html`<div class="panel supportbox">
    <button type="button" class="iconbtn supx" aria-label="${translate('Закрыть')}">✕</button>
    <span class="supheart" aria-hidden="true">${isSuccess ? '🏆' : '❤'}</span>
    ${isSuccess && html`<p><b>${translate('Есть что отпраздновать!')}</b></p>`}
    <p>${translate('Понравилась игра? Следите за нашими новостями и другими проектами!')}</p>
    <div class="suplinks">${communityLinks().map(({ label, text, url }) => {
      const [name = ''] = translate(label).split(' · ');
      return outsideLink(url, `${translate('Вступить')} · ${name} ${translate(text)}`, 'btnlike supmain');
    })}</div>
    ${site && outsideLink(site, `${translate('Сайт')} · ${shortAddress(site)}`)}
  </div>`;
}

/** Invites the player to follow the makers. Time stands still meanwhile. */
export function openSupport(kind: SupportKind): void {
  const layer = openLayer('modal', invitation(kind));
  layer.role = 'dialog';
  layer.ariaModal = 'true';
  layer.ariaLabel = translate('Новости и другие проекты');
  closeOnPress(layer, '.supx', () => {
    session.supportOpen = false;
    playCue('close');
    // A question from the building site may have waited for this.
    if (document.getElementById('pause')) screens.refreshBuildPanels();
  });
  layer.querySelector<HTMLElement>('.supx')?.focus();
  session.supportOpen = true;
  playCue('open');
}
