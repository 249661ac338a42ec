/*
 * Builds the comparison of the player's house with the others, in two forms. In a career the house
 * is set against rivals' releases since its start, with its own row taken from the settlement; in
 * a single round all developers of a given ranking are listed. Both only return markup and change
 * nothing, and both mark the player's row with the same class and share the coloured profit cell.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { decimalComma, signedInt, signedMillions } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import { locationClasses } from '../../../sim/rules.ts';
import type { Settlement } from '../../../world/records/company.ts';
import type { Release } from '../../../world/records/news.ts';
import type { World } from '../../../world/records/world.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { shortCompanyName } from '../../common/player-company.ts';
import { toneOf } from '../../common/widgets/profit-text.ts';

const profitCell = (profit: number): Markup => html`<td class="num ${toneOf(profit)}">${signedInt(profit)}</td>`;

/**
 * Serves rivals and the player alike; the flag only adds the class that highlights the row.
 */
const releaseRow = ({ jk, dev, city, score, profit }: Release, isMine = false): Markup =>
  html`<tr class="${isMine && 'me'}"><td class="hm">${jk}</td><td>${dev}</td><td class="hm">${cityName(city)}</td
    ><td class="num">${decimalComma(score)}</td>${profitCell(profit)}</tr>`;

/**
 * Rivals only: the player's own row comes on top, so the table has at most seven.
 */
const mostReleases = 6;

function releasesTable({ releases, player }: World, { started = 0 }: Project, { rec }: Settlement): Markup {
  // The player's own releases are left out, since that row is built from the settlement. The cut
  // takes the end of the list: of nine matches the last six stay, in their order. A house without
  // a starting month counts from 0.
  const others = releases.filter(({ who, m }) => who !== player.id && m >= started).slice(-mostReleases);
  if (others.length === 0) {
    return html`<p class="muted">${translate('Пока вы строили, соперники ничего не сдали.')}</p>`;
  }
  // The own record passes through the same row builder, with the short company name put in as its
  // developer. The rivals are mapped through an arrow function because the bare builder would
  // receive the index as its second argument and mark rows as the player's.
  return html`<table>
    <thead><tr>
      <th class="hm">${translate('ЖК')}</th><th>${translate('Девелопер')}</th><th class="hm">${translate('Город')}</th>
      <th class="num">${translate('Оценка')}</th><th class="num">${translate('Прибыль, млн Ŧ')}</th>
    </tr></thead>
    <tbody>${releaseRow({ ...rec, dev: shortCompanyName(player) }, true)}${others.map((release) => releaseRow(release))}</tbody>
  </table>`;
}

/** The house among those that others have finished meanwhile. */
export function careerStandings(world: World, house: Project, settlement: Settlement): Markup {
  const { jk = '', plot, profit = 0, month } = house;
  return html`<section class="panel">
    <span class="label">${jk} · ${cityName(plot?.city ?? '')}</span>
    <h2>${translate('{0} за {1} мес.', [signedMillions(profit), month])}</h2>
    ${releasesTable(world, house, settlement)}
  </section>`;
}

/**
 * Missing figures count as 0. Quality is a share, so 0.9 is shown as 90%.
 */
function developerRow(developer: Project, isMine: boolean): Markup {
  const { name, plot, totalFloors, profit = 0, month, quality = 0, lateDefects = 0 } = developer;
  const place = plot && translate(locationClasses[plot.loc].name);
  return html`<tr class="${isMine && 'me'}"><td>${name}</td><td>${translate('{0}, {1} эт.', [place, totalFloors])}</td
    >${profitCell(profit)}<td class="num">${month}</td><td class="num">${translate('{0}%', [roundHalfUp(quality * 100)])}</td
    ><td class="num">${lateDefects}</td></tr>`;
}

/** All developers of a single round, the richest first. */
export function roundStandings(ranking: readonly Project[], house: Project): Markup {
  // The order comes from the caller; nothing is sorted here. The house must be the very object
  // that stands in the ranking, not a copy: both the place and the highlighted row are found by
  // identity. At index 2 of five it is third of five.
  const place = ranking.indexOf(house) + 1;
  const rank =
    place === 1 ? translate('Вы первый по прибыли') : translate('{0}-е место из {1}', [place, ranking.length]);
  const { profit = 0 } = house;
  return html`<section class="panel">
    <span class="label">${translate('Итог раунда')}</span>
    <h2>${rank} <span class="${toneOf(profit)}">${signedMillions(profit)}</span></h2>
    <table>
      <thead><tr>
        <th>${translate('Девелопер')}</th><th>${translate('Участок')}</th><th class="num">${translate('Прибыль, млн Ŧ')}</th>
        <th class="num">${translate('Срок')}</th><th class="num">${translate('Качество')}</th><th class="num">${translate('Брак')}</th>
      </tr></thead>
      <tbody>${ranking.map((developer) => developerRow(developer, developer === house))}</tbody>
    </table>
  </section>`;
}
