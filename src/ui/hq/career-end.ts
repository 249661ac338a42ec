/*
 * Closes a career, first with the bankruptcy dialog where the money is gone, then with a page of
 * results. Taking the loan in the dialog saves the career and returns to the headquarters; giving
 * up marks the player as over, saves and goes on to the results. The results page puts a new round
 * into the session and takes the player's place, the table and the value line from one league, so
 * the three agree. Its button leads to a new company.
 */
import { html, type Markup } from '../../base/markup.ts';
import { makeRng } from '../../base/random.ts';
import { write } from '../../base/write.ts';
import { dateLabel, formatInt, formatNumber, millions } from '../../i18n/formats.ts';
import { plural, translate, translateMarkup } from '../../i18n/translate.ts';
import { rescueAvailable, rescueTerms, takeRescue } from '../../world/company/rescue-loan.ts';
import { type LeagueEntry, valueLeague } from '../../world/league.ts';
import type { World } from '../../world/records/world.ts';
import { saveCareer } from '../../world/saving/storage.ts';
import { careerMonths, gameConstants } from '../../world/tables/economy.ts';
import { skillTree } from '../../world/tables/skills.ts';
import { area } from '../common/areas.ts';
import { mountCityMap } from '../common/city-map.ts';
import { mapToolbar } from '../common/map-toolbar.ts';
import { cityDevelopers, shortCompanyName } from '../common/player-company.ts';
import { screens } from '../common/screens.ts';
import { session } from '../common/session.ts';
import { playCue } from '../common/sound.ts';
import { closeDialog, showDialog } from '../common/widgets/dialog.ts';
import { replaceCompany } from './start/replace-company.ts';

const strong = (text: string): Markup => html`<b class="num">${text}</b>`;

/**
 * The buttons carry no handlers here: showBankruptcyDialog finds them by their ids once the dialog
 * is in the page.
 */
const rescueOffer = (): Markup =>
  html`<p class="offer">
      ${translateMarkup(
        'Старый партнёр даёт в долг {0}. Вернуть придётся {1}, а репутация изменится на {2}. Такое бывает один раз.',
        [millions(rescueTerms.cash), millions(rescueTerms.repay), formatInt(rescueTerms.rep)].map(strong),
      )}
    </p>
    <div class="row">
      <button type="button" class="primary" id="rescue">${translate('Взять в долг')}</button>
      <button type="button" id="giveup">${translate('Закрыть компанию')}</button>
    </div>`;

/**
 * Uses the same giveup id as the loan offer, so one handler serves both endings.
 */
const plainEnd = (): Markup =>
  html`<div class="row"><button type="button" class="primary" id="giveup">${translate('Итоги')}</button></div>`;

/** The money is gone. Once in a career somebody lends some. */
export function showBankruptcyDialog(): void {
  const { career: world } = session;
  if (!world) return;
  const dialog = showDialog(
    html`<div class="panel end" role="dialog" aria-modal="true" aria-label="${translate('Банк закрыл счёт')}">
      <h2>${translate('Банк закрыл счёт')}</h2>
      <p>
        ${translate(
          'Деньги компании вместе с будущими продажами меньше {0} млн Ŧ. С такими деньгами ни один банк не даст кредит на новый дом.',
          [gameConstants.bankrupt],
        )}
      </p>
      <p class="muted">${translate('Так бывает и с осторожными застройщиками.')}</p>
      ${rescueAvailable(world) ? rescueOffer() : plainEnd()}
    </div>`,
  );
  // This is the loan button when there is an offer, and the button to the results when there is
  // none.
  dialog.querySelector<HTMLElement>('.primary')?.focus();
  dialog.querySelector('#rescue')?.addEventListener('click', () => {
    // The loan has to be in the world before the headquarters is shown: showPage looks at the
    // bankrupt flag again and would reopen this dialog.
    takeRescue(world);
    saveCareer(world);
    closeDialog();
    playCue('good');
    screens.showHeadquarters();
  });
  dialog.querySelector('#giveup')?.addEventListener('click', () => {
    closeDialog();
    // The bankrupt flag stays as it is, because the headline, the career length and the closing
    // sound of the results still depend on it.
    world.player.over = true;
    saveCareer(world);
    showCareerResults();
  });
}

/**
 * The index counts from 0, so the entry at index 0 gets place 1. The table does no sorting of its
 * own and relies on the order in which the league arrives. A company without houses has no average
 * to show and gets a dash.
 */
function rankingRow({ me, out, name, n, avg, value }: LeagueEntry, index: number): Markup {
  const { career } = session;
  const shown = me && career ? shortCompanyName(career.player) : name;
  // The player's own row keeps its highlight even when the company is bankrupt; only rivals are
  // muted.
  return html`<tr class="${me ? 'me' : out && 'muted'}">
    <td>${index + 1}</td>
    <td>${out ? translate('{0} (банкрот)', [shown]) : shown}</td>
    <td class="num">${n}</td>
    <td class="num">${n > 0 ? formatNumber(avg, 1) : '—'}</td>
    <td class="num">${formatInt(value)}</td>
  </tr>`;
}

const ranking = (league: readonly LeagueEntry[]): Markup =>
  html`<table>
    <thead>
      <tr>
        <th>${translate('Место')}</th>
        <th>${translate('Компания')}</th>
        <th class="num">${translate('Домов')}</th>
        <th class="num">${translate('Оценка')}</th>
        <th class="num">${translate('Стоимость')}</th>
      </tr>
    </thead>
    <tbody>${league.map(rankingRow)}</tbody>
  </table>`;

/**
 * Bankruptcy is tested first, so a bankrupt company is not called the best even at place 1.
 */
function headline({ player: { bankrupt } }: World, place: number): string {
  if (bankrupt) return translate('Компания обанкротилась');
  return place === 1 ? translate('Лучший девелопер страны') : translate('{0}-е место в рейтинге', [place]);
}

/**
 * The order of the list is that of the placeholders: total is {0}, reputation is {4}.
 */
function valueLine({ parts }: LeagueEntry): string {
  const { total, cash, tails, houses, rep } = parts;
  return translate(
    'Ваша стоимость {0} млн Ŧ: капитал {1}, продажи {2}, дома {3}, репутация {4}.',
    [total, cash, tails, houses, rep].map(formatInt),
  );
}

const cell = (label: string, figure: Markup | string): Markup =>
  html`<div><span class="label">${label}</span><b class="num">${figure}</b></div>`;

/** A house that was under way when the time ran out has been finished first. */
function careerLength({ player, month }: World): string {
  // Bankruptcy hides the years. Otherwise the last house is mentioned only when the month is past
  // careerMonths; a career that stops exactly on it shows the plain years.
  if (player.bankrupt) return translate('банкрот');
  const years = plural(gameConstants.years, 'год', 'года', 'лет');
  return month > careerMonths ? translate('{0} и последний дом', [years]) : years;
}

function resultsCard(world: World, league: readonly LeagueEntry[], place: number): Markup {
  const { player } = world;
  const own = league.find(({ me }) => me);
  // Counts the keys of the record and ignores their values.
  const learned = Object.keys(player.skills).length;
  return html`<div class="hero-card ending">
    <span class="label">${shortCompanyName(player)} · ${careerLength(world)}</span>
    <h2 class="hero-title">${headline(world, place)}</h2>
    ${ranking(league)}
    ${own && html`<p class="hint">${valueLine(own)}</p>`}
    <div class="sumgrid keep">
      ${cell(translate('Капитал'), millions(player.cash))}
      ${cell(translate('Репутация'), formatInt(player.rep))}
      ${cell(translate('Навыки'), html`${learned} <small>${translate('из {1}', { 1: skillTree.length })}</small>`)}
    </div>
    <div class="row"><button type="button" class="primary big" id="newco">${translate('Новая компания')}</button></div>
  </div>`;
}

async function startAnew(button: HTMLButtonElement): Promise<void> {
  // The disk takes a moment: a second press would replace the company once more.
  button.disabled = true;
  // Without a replacement this page stays, so its button has to work again.
  if (await replaceCompany()) screens.showCompanyIntro();
  else button.disabled = false;
}

/** What became of it all, beside the city of the company's last house. */
export function showCareerResults(): void {
  const { career: world, headquarters } = session;
  if (!world) return;
  // The last entry of the history is the latest house. With no history, or no city in that entry,
  // the city last viewed in the headquarters is used.
  const city = world.player.history.at(-1)?.city || headquarters.currentCity;
  // Must be read before the round is replaced below: afterwards the comparison would always be
  // true, and the sound and the support prompt would never come.
  const isRedrawn = session.round.screen === showCareerResults;
  const league = valueLeague(world);
  // The second entry has index 1 and gives place 2. Without an entry for the player findIndex
  // returns -1, and the place is 0.
  const place = league.findIndex(({ me }) => me) + 1;
  // An act of -1 is neither 1 nor 2, so leaveProject finds no unfinished house in this round. The
  // fixed seed starts the same random sequence at each redraw.
  session.round = {
    mode: 'company',
    screen: showCareerResults,
    act: -1,
    world,
    r: makeRng(1),
    map: world.cities[city]?.map ?? [],
    devs: cityDevelopers(city),
    lots: [],
    mods: {},
    result: { careerPlace: place },
  };
  const title = translate('Итоги: {0}', [dateLabel(world.month)]);
  write(area('acts'), html`<span class="act on">${title}</span>`);
  write(area('screen'), html`<section class="hero">${mapToolbar(false)}${resultsCard(world, league, place)}</section>`);
  const anew = area('screen').querySelector<HTMLButtonElement>('#newco');
  anew?.addEventListener('click', () => void startAnew(anew));

  mountCityMap({ zoom: 0.8, building: true });
  screens.buildHeaderBar();
  // A redraw ends here, so the sound and the prompt are not repeated.
  if (isRedrawn) return;
  const { bankrupt } = world.player;
  playCue(place === 1 && !bankrupt ? 'win' : 'event');
  if (!bankrupt) screens.requestSupportPrompt('end');
}
