import { html, type Markup } from '../../../base/markup.ts';
import { renew } from '../../../base/renew.ts';
import { nativeSigns } from '../../../i18n/joining.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { popupGap } from '../../../sim/decisions/staff.ts';
import type { Developer, LogLine, Project } from '../../../sim/records/project.ts';
import { scheduleAutosave } from '../../common/autosave.ts';
import { developerName } from '../../common/player-company.ts';
import { type RoundState, session } from '../../common/session.ts';
import { labelRuleOf } from '../site-data/label-rules.ts';
import { ownProject } from '../site-data/own-project.ts';
import { toldLine } from '../site-data/told-line.ts';
import { shownPanel } from './tabs.ts';

type Tone = 'good' | 'bad' | 'sys' | '';

interface Entry {
  line: LogLine;
  house: Project;
  isMine: boolean;
  /** Month of the player's own house in which it happened: neighbours have begun earlier. */
  month: number;
  /** Plot and place in the log: the same for as long as the line lasts. */
  key: string;
}

/** What a line means for the player; what others do is neither good nor bad. */
export function feedTone({ text }: LogLine, isMine: boolean): Tone {
  if (!isMine) return '';
  if (markers.goodLine().test(text) || markers.profitableHandover().test(text)) return 'good';
  if (markers.badLine().test(text)) return 'bad';
  const rule = labelRuleOf(text);
  if (!rule) return 'sys';
  return rule.kind === 'good' || rule.kind === 'bad' ? rule.kind : '';
}

const hasLog = (developer: Developer | Project): developer is Project => 'workMonths' in developer;

/** In a career a finished house is talked about for a month more; its neighbours build on. */
function isTalkedAbout(house: Project, { world, player }: RoundState): boolean {
  return house === player || !world || !house.done || (house._wm ?? 0) >= world.month - 1;
}

/** Months that lost papers have put into a house's account at once. On everybody else's calendar they have yet to pass. */
const leapOf = ({ delays = {} }: Project): number => delays.id ?? 0;

/** What a neighbor's log tells of the time after such a leap. */
const isBehindLeap = (house: Project, { m }: LogLine): boolean => m >= house.month - (house.occMonth ?? 0);

/** How much further a house is than the player's own, in months. In a single round all begin together. */
function headStart(house: Project, { world, player }: RoundState): number {
  if (!world || house === player || !player || !hasLog(player)) return 0;
  const monthsSince = house.done ? world.month - (house._wm ?? world.month) : 0;
  return house.month - leapOf(house) + monthsSince - player.month;
}

const mostEntries = 60;

/** What has happened on the sites of the round since the player's own was begun, the latest month first. */
export function feedEntries(round: RoundState): Entry[] {
  const { devs = [], player } = round;
  const isPrivate = markers.rivalsOwnLine();
  return devs
    .filter(hasLog)
    .filter((house) => isTalkedAbout(house, round))
    .flatMap((house) => {
      const isMine = house === player;
      const ahead = headStart(house, round);
      const monthOf = (line: LogLine) => line.m - ahead - (!isMine && isBehindLeap(house, line) ? leapOf(house) : 0);
      const entries = house.log.map(
        (line, i): Entry => ({ line, house, isMine, month: monthOf(line), key: `${house.plot?.id}:${i}` }),
      );
      return isMine ? entries : entries.filter(({ line, month }) => month > 0 && !isPrivate.test(line.text));
    })
    .sort((a, b) => b.month - a.month)
    .slice(0, mostEntries);
}

const isDecidedByStaff = ({ line, isMine }: Entry): boolean => isMine && !line.rd && line.text.startsWith('🗂');

/** Why nobody has asked the player. */
const staffHint = (): Markup =>
  html`<small class="muted">${translate(
    'Повседневное команда решает сама. О важном спрашивает вас не чаще раза в {0} месяца, а между вопросами решает и важное.',
    [popupGap],
  )}</small>`;

/** "🗂 an outside lawyer decided": the log keeps the signer's small letter, by which a save is told in other languages. */
const withCapitalSigner = (text: string): string => text.replace(/(?<=^🗂 )\p{Ll}/u, (first) => first.toUpperCase());

function entryMarkup(entry: Entry, hint: Markup | false): Markup {
  const { line, house, isMine, month, key } = entry;
  const isFresh = isMine && !line.rd;
  const tone = feedTone(line, isMine);
  return html`<div class="entry${tone && ` t-${tone}`}${isFresh && ' fresh'}${isMine && ' mine'}"
    data-key="${key}">
    <span class="m">${translate('{0} мес', [month])}</span>
    <p>${isFresh && html`<em class="new">${translate('новое')}</em> `}${!isMine && html`<b>${nativeSigns(`${developerName(house)}: `)}</b>`}<span
      class="${markers.topVendorLine().test(line.text) && 'sx'}">${toldLine(withCapitalSigner(line.text))}</span>${hint}</p>
  </div>`;
}

/** So many are soon pressed one by one. */
const fewUnread = 2;

export function feedMarkup(entries: readonly Entry[], unread: readonly LogLine[]): Markup {
  if (entries.length === 0) return html`<p class="muted">${translate('Пока тихо. Стройка началась.')}</p>`;
  const shown = new Set(entries.map(({ line }) => line));
  const explained = entries.find(isDecidedByStaff);
  const hasButton = unread.length > fewUnread || unread.some((line) => !shown.has(line));
  return html`${
    hasButton &&
    html`<button type="button" class="chip readall">${translate('Прочитать всё · {0}', [unread.length])}</button>`
  }${entries.map((entry) => entryMarkup(entry, entry === explained && staffHint()))}`;
}

const mostCounted = 99;

function drawCaption(unread: number): void {
  const tab = document.querySelector('.feedpanel [data-tab="feed"]');
  const count = unread > 0 ? html` <b class="count">${Math.min(mostCounted, unread)}</b>` : html``;
  if (tab) renew(tab, translateMarkup('Лента{0}', [count]));
}

function markRead(lines: readonly LogLine[]): void {
  for (const line of lines) line.rd = 1;
  scheduleAutosave();
  drawSiteFeed();
}

/** The news of the building site. What has been read is kept with the log itself. */
export function drawSiteFeed(): void {
  const project = ownProject();
  if (!project) return;
  const unread = project.log.filter(({ rd }) => !rd);
  drawCaption(unread.length);

  const host = shownPanel('feed');
  if (!host) return;
  const entries = feedEntries(session.round);
  renew(host, feedMarkup(entries, unread));
  host.onclick = ({ target }) => {
    if (!(target instanceof Element)) return;
    if (target.closest('.readall')) markRead(unread);
    const pressed = target.closest<HTMLElement>('.fresh')?.dataset.key;
    const entry = entries.find(({ key }) => key === pressed);
    if (entry) markRead([entry.line]);
  };
}
