/*
 * Draws the league of developers: a podium, the player's distance to the next place, the full
 * table with its movements, and the houses finished lately. One list of rows feeds the first
 * three, and a row's index in it counts as its place, starting from 0, so the list has to arrive
 * in league order. Places are noted before the earlier ones are read, and without earlier ones the
 * table shows no movements.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { clamp, roundHalfUp } from '../../../base/numbers.ts';
import { dateLabel, decimalComma, formatInt } from '../../../i18n/formats.ts';
import { joinSentences } from '../../../i18n/joining.ts';
import { markers } from '../../../i18n/markers.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import type { Developer, Project } from '../../../sim/records/project.ts';
import type { Release } from '../../../world/records/news.ts';
import type { World } from '../../../world/records/world.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { type LeagueRow, leagueRows, notePlaces } from '../../common/league-rows.ts';
import { shortCompanyName } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';

/** Every developer wears two of them. */
const avatarColors = [
  '#2f8f6a',
  '#7b3cff',
  '#e0a100',
  '#3f9fd0',
  '#ff6a00',
  '#5a9a5e',
  '#4f7cff',
  '#d6679a',
  '#5f6f86',
  '#a8432f',
] as const;

/** The first letters of two words, or the first two of one, without legal form and quotation marks. */
export function companyInitials(name: string): string {
  // Quotation marks turn into spaces before the legal form is removed, so they neither stick to a
  // word nor count as its first letter. Hyphens and ampersands part words too, and empty pieces
  // are dropped.
  const words = name
    .replace(/[«»"“”„']/g, ' ')
    .replace(markers.legalForm(), '')
    .split(/[\s&-]+/)
    .filter(Boolean);
  // Spreading a word splits it by code points, so a character made of two code units isn't cut in
  // half.
  const [first, second] = words.map((word) => [...word]);
  // "North Star Homes" gives NS, and "Orion" gives OR. A name of which nothing is left gives a
  // question mark.
  const letters = second ? [first?.[0], second[0]] : (first?.slice(0, 2) ?? ['?']);
  return letters.join('').toUpperCase();
}

/** A sign for each developer, the same in every career. */
function avatar({ id, name }: LeagueRow, size = ''): Markup {
  // The id alone decides about colours and shape, so a new name changes only the letters. For the
  // id "p", the hash is 7 * 31 + 112 = 329: the first colour is 329 % 10 = 9, the second (329 >>>
  // 4) % 10 = 0, and the shape (329 >>> 8) % 3 = 1.
  let hash = 7;
  // Math.imul multiplies within 32 bits, and the unsigned shift keeps the hash from going
  // negative, which would make the remainders below useless as indexes.
  for (let i = 0; i < id.length; i++) hash = (Math.imul(hash, 31) + id.charCodeAt(i)) >>> 0;
  const count = avatarColors.length;
  const first = hash % count;
  const other = (hash >>> 4) % count;
  // Two equal colours are parted by a step of 3: 9 becomes 12 % 10 = 2. With ten colours this
  // can't lead back to the first. A list of one or three would break it.
  const second = other === first ? (first + 3) % count : other;
  return html`<i class="av v${(hash >>> 8) % 3} ${size}" aria-hidden="true"
    style="--c1: ${avatarColors[first]}; --c2: ${avatarColors[second]}">${companyInitials(name)}</i>`;
}

const value = (millions: number, kind = ''): Markup =>
  translateMarkup('<b class="lval num {0}">{1}<small> млн Ŧ</small></b>', [kind, formatInt(millions)]);

const houseName = ({ jk }: Developer): string => jk || translate('ЖК');

/**
 * A developer or project without progress counts as 0. The rest is rounded and kept within 0 to
 * 100.
 */
const percentDone = (house: Developer | Project): number =>
  'progress' in house ? clamp(roundHalfUp(house.progress * 100), 0, 100) : 0;

/**
 * Being out of the game comes before everything else, even if a project is still there. A project
 * without a plot counts as none.
 */
function occupation({ out, act }: LeagueRow): string {
  if (out) return translate('вне игры');
  if (!act?.plot) return translate('без проекта');
  return translate('{0}, {1}: {2}%', [houseName(act), cityName(act.plot.city ?? ''), percentDone(act)]);
}

/** Where everybody stood when somebody last looked in an earlier month. */
interface Before {
  /**
   * By the developer's id, and counted from 0 like the rows, since movement subtracts one from the
   * other.
   */
  places: Record<string, number>;
  /** Since when, to follow "up by 2". */
  since: string;
  isLastMonth: boolean;
}

function placesBefore({ month, rankLog }: World): Before | undefined {
  const prev = rankLog?.prev;
  if (!prev) return undefined;
  // Only a record from exactly one month ago may be called last month's: in month 12 that is one
  // from month 11. An older one is named by its date.
  const isLastMonth = prev.m === month - 1;
  const since = isLastMonth ? translate('с прошлого месяца') : translate('с прошлого раза ({0})', [dateLabel(prev.m)]);
  return { places: prev.r, since, isLastMonth };
}

function movement({ id }: LeagueRow, place: number, { places, since }: Before): Markup {
  // Only own keys count, so an id can't match something inherited from Object. A developer without
  // an entry is new to the league.
  if (!Object.hasOwn(places, id)) return translateMarkup('<span class="lmv" title="Новый участник лиги">new</span>');
  // Positive means up, because a better place has a smaller index: from 4 to 2 is 2 steps up.
  const steps = (places[id] ?? place) - place;
  if (steps === 0) return translateMarkup('<span class="lmv" title="То же место {0}">=</span>', [since]);
  const text =
    steps > 0
      ? '<span class="lmv up" title="Поднялись на {0} {1}">▲{2}</span>'
      : '<span class="lmv dn" title="Опустились на {0} {1}">▼{2}</span>';
  // The arrow already shows the direction, so the number goes without its sign.
  const size = Math.abs(steps);
  return translateMarkup(text, [plural(size, 'строчку', 'строчки', 'строчек'), since, size]);
}

/**
 * By place from 0. Beyond the third there is no entry, and the table row then goes without such a
 * class.
 */
const medals = ['gold', 'silver', 'bronze'] as const;

function podiumStep(row: LeagueRow, place: number): Markup {
  // The order is that of the placeholders {0} to {5}. Parts that don't apply become empty strings,
  // so the others keep their numbers.
  const values = [
    place === 0 && translateMarkup('<span class="crown" title="Лидер лиги">👑</span>'),
    avatar(row, 'lg'),
    row.name,
    value(row.value),
    row.lvl,
    row.me && translateMarkup(' · <b>вы</b>'),
  ].map((part) => part || '');
  const content = translateMarkup('{0}{1} <b class="pnm">{2}</b>{3}<span class="plv">ур. {4}{5}</span>', values);
  return html`<div class="${medals[place]} ${row.me && 'me'}">${content}<i>${place + 1}</i></div>`;
}

/** The winner stands in the middle. */
const podium = (rows: readonly LeagueRow[]): Markup =>
  html`<div class="podium">${[1, 0, 2].map((place) => {
    const row = rows[place];
    return row && podiumStep(row, place);
  })}</div>`;

/** So much is missing to the next place when one more good house closes the gap. */
const withinReach = 80;

/**
 * The cases go from the most pressing down. A gap of exactly 80 still counts as within reach. The
 * leader has no gap above and gets the last advice while a house is under way.
 */
function advice({ out, act }: LeagueRow, gapAbove: number | undefined): string {
  if (out) return translate('Ваша компания выбыла: места делят остальные.');
  if (!act) return translate('Купите участок на карте и постройте дом: стоимость вырастет, когда вы его сдадите.');
  if (gapAbove !== undefined && gapAbove <= withinReach) {
    return translate('Сдайте {0} с оценкой выше 7: каждый балл оценки даёт +40 млн Ŧ.', [houseName(act)]);
  }
  return translate('Достройте {0}: готово {1}%. Сданный дом добавит стоимости.', [houseName(act), percentDone(act)]);
}

/**
 * The neighbour above comes first, and the one below is named only for the leader. A player alone
 * in the league gets no line.
 */
function neighbourLine(above: LeagueRow | undefined, below: LeagueRow | undefined): Markup | undefined {
  if (above) {
    return translateMarkup('→ {0}: <b class="num">{1}</b> млн Ŧ', [above.name, formatInt(above.value)]);
  }
  if (below) {
    return translateMarkup('· следом {0}: <b class="num">{1}</b> млн Ŧ', [below.name, formatInt(below.value)]);
  }
  return undefined;
}

/** The player's way to the next place. */
function chase(rows: readonly LeagueRow[]): Markup {
  // Without a row of the player's own, the index is -1, the row is undefined, and the whole block
  // stays empty.
  const place = rows.findIndex(({ me }) => me);
  const own = rows[place];
  if (!own) return html``;
  const above = rows[place - 1];
  const below = rows[place + 1];
  // At least 1, so that a tie doesn't read as no distance at all: 500 against 460 leaves 40, and
  // 500 against 500 leaves 1. For the leader it stays undefined, and the lead over the next one is
  // shown instead.
  const gapAbove = above && Math.max(1, above.value - own.value);
  const gap = gapAbove ?? (below ? own.value - below.value : 0);
  // With 460 against 500, the bar stands at 92 per cent. The lower limit of 4 keeps a strip of it
  // visible, and the divisor is at least 1, so a rival worth nothing causes no division by zero.
  const share = above ? clamp(roundHalfUp((own.value / Math.max(1, above.value)) * 100), 4, 100) : 100;
  const leading = below ? translate('Вы лидер: отрыв') : translate('Вы в лиге одни');
  const title = above ? translate('Путь до следующего места') : translate('Первое место');
  // The place counts from 0, so it needs 1 added for the player's own rank but is already the rank
  // of the one above: at index 2 the player is third, and the heading speaks of second place.
  return html`<div class="chase">
    <span class="label">${translate('Вы на {0}-м месте из {1}', [place + 1, rows.length])}</span>
    <h3>${above ? translate('До {0}-го места', [place]) : leading}</h3>
    ${(above || below) && value(gap)}
    <span class="xpbar big" role="progressbar" title="${title}" aria-label="${title}"
      aria-valuemin="0" aria-valuemax="100" aria-valuenow="${share}"><i style="width: ${share}%"></i></span>
    <p class="muted">
      ${translateMarkup('Вы: <b class="num">{0}</b> млн Ŧ', [formatInt(own.value)])} ${neighbourLine(above, below)}
    </p>
    <p>${advice(own, gapAbove)}</p>
  </div>`;
}

function tableRow(row: LeagueRow, place: number, before: Before | undefined): Markup {
  const state = [row.me && 'me', row.out && 'out', medals[place]].filter(Boolean).join(' ');
  // Without an earlier record, the third figure is an empty string, so the placeholder for the
  // movement is still filled.
  const figures = [row.lvl, value(row.value), before ? movement(row, place, before) : ''];
  // The tags are broken inside their brackets so that no white space gets between the parts of the
  // row.
  return html`<div class="lrow ${state}" role="listitem"
    ><b class="num">${place + 1}</b>${avatar(row)}<span class="lname"
      >${row.name}${row.me && translateMarkup(' <span class="lme">вы</span>')}<small class="muted">${occupation(row)}</small></span
    >${translateMarkup('<span class="llv" title="Уровень компании">ур. {0}</span>{1}{2}', figures)}</div>`;
}

function caption({ since, isLastMonth }: Before): Markup {
  const word = isLastMonth ? translate('сдвиг за месяц') : translate('сдвиг');
  return translateMarkup('<span title="{1}">{0}</span>', [since, word]);
}

const table = (rows: readonly LeagueRow[], before: Before | undefined): Markup =>
  html`<div class="ranks" role="list">
    <div class="lcap muted">${before && caption(before)}</div>
    ${rows.map((row, place) => tableRow(row, place, before))}
  </div>`;

const mostHouses = 24;

/**
 * The player's houses carry the company's present short name, the others the name stored with the
 * release.
 */
function houseRow({ player }: World, { who, m, jk, dev, city, score }: Release): Markup {
  const isOwn = who === player.id;
  return html`<tr class="${isOwn && 'me'}">
    <td>${dateLabel(m)}</td>
    <td>${jk || translate('ЖК')}</td>
    <td>${isOwn ? shortCompanyName(player) : dev}</td>
    <td>${cityName(city)}</td>
    <td class="num">${decimalComma(score)}</td>
  </tr>`;
}

function finishedHouses(world: World): Markup {
  const { releases } = world;
  // Takes the end of the list as the newest: of 30 houses, the last 24 are shown, newest first.
  // The slice is a copy, so reversing it leaves the world's own list in order. The count in the
  // heading still covers all releases.
  const latest = releases.slice(-mostHouses).reverse();
  return html`<details class="fold">
    <summary>${translateMarkup('<b>Сданные дома</b> <span class="muted">{0}</span>', [releases.length])}</summary>
    ${
      latest.length > 0
        ? html`<table>
            <thead>
              <tr>
                <th>${translate('Когда')}</th>
                <th>${translate('Дом')}</th>
                <th>${translate('Девелопер')}</th>
                <th>${translate('Город')}</th>
                <th class="num">${translate('Оценка')}</th>
              </tr>
            </thead>
            <tbody>${latest.map((release) => houseRow(world, release))}</tbody>
          </table>`
        : html`<p class="empty">${translate('Ещё никто не сдал ни одного дома. Первый появится здесь.')}</p>`
    }
  </details>`;
}

/** All developers of the career by what their companies are worth. */
export function renderLeagueTab(): Markup {
  // The world of the running round goes before the career of the session. With neither, the tab
  // stays empty.
  const world = session.round.world ?? session.career;
  if (!world) return html``;
  const rows = leagueRows();
  // Has to come before placesBefore, which reads the earlier places from the world's rank log.
  notePlaces(world, rows);
  const before = placesBefore(world);
  return html`<section class="panel league ${before && 'moved'}">
    <div class="row between">
      <h2>${translate('Лига девелоперов')}</h2>
      <span class="muted">${dateLabel(world.month)}</span>
    </div>
    ${podium(rows)}
    ${chase(rows)}
    ${table(rows, before)}
    <p class="hint">${joinSentences(
      translate('Стоимость компании: деньги, будущие продажи, сданные дома по их оценкам и репутация.'),
      before ? translate('Стрелки показывают сдвиг {0}.', [before.since]) : '',
    )}</p>
    ${finishedHouses(world)}
  </section>`;
}
