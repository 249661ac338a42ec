/*
 * Builds the column of markup beside the city map for one city, in two forms: a full one with
 * plots to bid for and a button to wait a month, and a plain overview with its plot buttons
 * disabled. Both filter the world's listed plots by city and share the heading and the line about
 * rivals. Whether a button works depends on the company being free and, for a plot, on the metro
 * not being locked. Nothing here changes the world: the functions read it, along with the session,
 * and return markup.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { decimalComma, millions, oneDecimal } from '../../../i18n/formats.ts';
import { joinNames, joinSentences } from '../../../i18n/joining.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Project } from '../../../sim/records/project.ts';
import { locationClasses } from '../../../sim/rules.ts';
import { officeFloorLimit } from '../../../world/company/office.ts';
import { idleMonthCost } from '../../../world/company/payroll.ts';
import { cityHeat } from '../../../world/economy/indices.ts';
import { listedPlots } from '../../../world/economy/plots-for-sale.ts';
import type { World } from '../../../world/records/world.ts';
import { type City, cityById, citySizeNames, cityTable, styleAdjectives } from '../../../world/tables/cities.ts';
import { careerMonths, gameConstants } from '../../../world/tables/economy.ts';
import { mapToolbar } from '../../common/map-toolbar.ts';
import { currentProject, developerName } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';

/** Months that a house may take: one that is begun later may outlive the career. */
const lateMonths = 24;
/** A month that costs less, in millions, is called free. */
const leastCost = 0.05;

/** Whether the company can use a month as it likes: no house, no contract, and no bank that has closed the account. */
export const isFree = ({ player }: World): boolean => !currentProject() && !player.gigRun && !player.over;

/** The city that the player looks at. */
export const presentCity = (): City => cityById(session.headquarters.currentCity) ?? (cityTable[0] as City);

/**
 * Compares by the city's id, so the order of the listed plots is kept.
 */
const plotsOnSale = (world: World, { id }: City): Plot[] => listedPlots(world).filter(({ city }) => city === id);

const cityHead = ({ name }: City, line: string): Markup =>
  html`<div class="row between"><h2>${translate(name)}</h2><span class="muted">${line}</span></div>`;

/**
 * Neither, one or both notes may appear. The heat is a share of the price: 0.12 reads as 12%
 * dearer. A city without a record counts as having no houses.
 */
function cityNotes(world: World, city: City): Markup {
  const heat = cityHeat(world, city.id);
  const houses = world.cities[city.id]?.built.length ?? 0;
  // Worked out for mainland cities too, but shown for islands alone. An island without a name of
  // its own gets the general word, and one without a building factor gets 1.08.
  const island = [translate(city.isle ?? 'Остров'), decimalComma(city.land), decimalComma(city.build ?? 1.08)];
  return html`${
    city.island &&
    html`<p class="hint">${translate('{0}: земля ×{1}, стройка ×{2}, материалы плывут паромом.', island)}</p>`
  }${
    heat > 0 &&
    html`<p class="hint warnt">
      ${translate(
        houses === 1
          ? 'Город разогрет: здесь сдан {0}, новые участки дороже на {1}%. В соседних городах участки дешевле.'
          : 'Город разогрет: здесь сдано {0}, новые участки дороже на {1}%. В соседних городах участки дешевле.',
        [plural(houses, 'дом', 'дома', 'домов'), roundHalfUp(heat * 100)],
      )}
    </p>`
  }`;
}

/**
 * Locked only if the round says so with a strict true. A round without mods leaves metro plots
 * open.
 */
const isMetroLocked = ({ loc }: Plot): boolean => loc === 'metro' && session.round.mods?.metroLocked === true;

/** Whether the company can go to the plot's auction now. */
const isOpen = (world: World, plot: Plot): boolean => isFree(world) && !isMetroLocked(plot);

/** Companies with fewer houses don't know yet where the profits stand. */
const knowsAuctions = 2;

/** What the list of plots doesn't say: what becomes of a late house, how high one may be, and where plots are compared. */
function plotHints(world: World, plots: readonly Plot[]): Markup {
  // The three hints are independent of each other. The comparisons are strict: the one about a
  // late house appears with 23 months left but not with 24, and the one about the office needs a
  // plot that allows more floors than the limit, not just as many.
  const { player, month } = world;
  const limit = officeFloorLimit(player);
  return html`${
    careerMonths - month < lateMonths &&
    html`<p class="hint">${translate('Дом, начатый сейчас, можно достроить и после конца карьеры: итоги подведут, когда он будет сдан.')}</p>`
  }${
    plots.some(({ maxFloors }) => maxFloors > limit) &&
    html`<p class="hint">${translate('С нынешним офисом вы строите не выше {0} эт., даже там, где разрешено больше.', [limit])}</p>`
  }${
    player.history.length < knowsAuctions &&
    plots.some((plot) => isOpen(world, plot)) &&
    html`<p class="hint">${translate('Сколько принесёт каждый участок, видно на торгах. Зайти туда можно и без ставки.')}</p>`
  }`;
}

/**
 * A row has room for one note, and the lock comes first because it keeps the company out whatever
 * the date. The empty string means no note, and plotRow then leaves the element out.
 */
function plotNote({ month }: World, plot: Plot): string {
  if (isMetroLocked(plot)) return translate('метро откроется с репутации {0}', [gameConstants.metroRep]);
  const left = careerMonths - month;
  return left < lateMonths ? translate('до конца карьеры {0} мес.', [left]) : '';
}

/**
 * The button is disabled for any reason that closes the auction, while its caption depends on the
 * project alone. During a contract it therefore still names the auction but can't be pressed. The
 * plot's id travels in data-lot.
 */
function plotRow(world: World, plot: Plot): Markup {
  const { id, title = '', loc, maxFloors, startPrice } = plot;
  const note = plotNote(world, plot);
  const hasProject = currentProject() !== undefined;
  return html`<div class="lot">
    <b>${title}</b>
    <span class="muted">${translate('{0} · до {1} эт.', [translate(locationClasses[loc].name), maxFloors])}</span>
    ${note && html`<span class="warnt">${note}</span>`}
    <span class="num"><small>${translate('старт')}</small>${millions(startPrice)}</span>
    <button type="button" data-lot="${id}" ${!isOpen(world, plot) && html`disabled`}>
      ${hasProject ? translate('После сдачи') : translate('На торги')}
    </button>
  </div>`;
}

/**
 * The button is disabled under the same rule as the plots, so a month can't be skipped during a
 * house or a contract. The text beside it explains the case of a house; otherwise it speaks of the
 * rivals and, if there is staff, of the pay while idle.
 */
function waitRow(world: World): Markup {
  const { staff } = world.player;
  // With one decimal, anything below leastCost would read as 0.0, so the price is left out there.
  // A month that costs 0.3 shows −0.3.
  const cost = idleMonthCost(world.player);
  return html`<div class="row wait">
    <button type="button" id="wait" ${!isFree(world) && html`disabled`}>
      ${translate('⏳ Подождать месяц')}
      ${cost >= leastCost && html`<span class="num">${translate('−{0} млн Ŧ', [oneDecimal(cost)])}</span>`}
    </button>
    <span class="hint"
      >${
        currentProject()
          ? translate('Пока у компании есть проект, время идёт на стройке.')
          : joinSentences(
              translate('Соперники строят, участки появляются и уходят.'),
              staff.length > 0 ? translate('Без стройки команда получает половину зарплаты.') : '',
            )
      }</span
    >
  </div>`;
}

/** The rivals who build in the city, and how far they have got. */
function buildersLine({ rivals }: World, { id }: City): Markup | false {
  // flatMap filters and formats in one go: a rival without a house, or with one in another city,
  // yields an empty list and vanishes. Progress is a share, so 0.42 reads as 42%, and a missing
  // value counts as 0.
  const entries = rivals.flatMap(({ name, active }) =>
    active?.plot?.city === id
      ? [translate('{0} ({1}, {2}%)', [name, active.jk, roundHalfUp((active.progress || 0) * 100)])]
      : [],
  );
  // False instead of an empty paragraph when nobody builds here.
  return entries.length > 0 && html`<p class="hint">${translate('Строят: {0}', [joinNames(entries)])}</p>`;
}

/**
 * data-built holds the house's position in the city's built list, not its id. Whoever looks the
 * house up must use that same list in the same order, so don't sort or filter it before the chips
 * are made. The id is compared with the player's to highlight the company's own houses.
 */
function builtChip(house: Project, place: number): Markup {
  const { id, jk = '', phases } = house;
  const queues = phases.length > 1 && ` ${translate('· {0} корп.', [phases.length])}`;
  return html`<button type="button" class="chip ${id === session.career?.player.id && 'on'}" data-built="${place}">
    ${jk} · ${developerName(house)}${queues}
  </button>`;
}

/**
 * Passes the whole list, so the index from map is the true position that builtChip writes down.
 */
function builtList(houses: readonly Project[]): Markup | false {
  return (
    houses.length > 0 &&
    html`<div class="builtlist"><span class="label">${translate('Сдано здесь')}</span>${houses.map(builtChip)}</div>`
  );
}

/** A city in which the company may build next: its plots, its developers, and the way into the next month. */
export function townColumn(world: World, city: City): Markup {
  // The plots are fetched once and serve both the rows and the hints, so the hints speak of just
  // the plots on show. A city without plots gets a sentence instead, but the row for waiting
  // stays, as waiting is how new plots come up.
  const { size, style, mult } = city;
  const plots = plotsOnSale(world, city);
  const look = [translate(citySizeNames[size]), translate(styleAdjectives[style]), decimalComma(mult)];
  return html`<div class="towncol">
    ${cityHead(city, translate('{0}, стиль {1}, цены ×{2}', look))}
    ${cityNotes(world, city)}
    ${
      plots.length > 0
        ? html`<div class="lots">${plots.map((plot) => plotRow(world, plot))}</div>${plotHints(world, plots)}`
        : html`<p class="empty">${translate('Свободных участков здесь нет. О новых расскажут в новостях.')}</p>`
    }
    ${waitRow(world)}
    ${mapToolbar()}
    ${buildersLine(world, city)}
    ${builtList(world.cities[city.id]?.built ?? [])}
  </div>`;
}

/**
 * A row to look at: it has no data-lot and is disabled without asking isFree, and it carries no
 * note about the metro or the end of the career.
 */
const plotToCome = ({ title, loc, maxFloors, startPrice }: Plot): Markup =>
  html`<div class="lot">
    <b>${title}</b>
    <span class="muted">${translate('{0} · до {1} эт.', [translate(locationClasses[loc].name), maxFloors])}</span>
    <span class="num"><small>${translate('старт')}</small>${millions(startPrice)}</span>
    <button type="button" disabled>${translate('После сдачи')}</button>
  </div>`;

/** The same city while the company is busy with a house: to look at. */
export function townOverview(world: World, city: City): Markup {
  // Leaves out what would call for a decision: the notes on prices, the hints, the waiting row and
  // the toolbar. The list of finished houses is missing too.
  const plots = plotsOnSale(world, city);
  return html`<div class="towncol">
    ${cityHead(city, translate('{0}, цены ×{1}', [translate(citySizeNames[city.size]), decimalComma(city.mult)]))}
    ${
      plots.length > 0
        ? html`<div class="lots">${plots.map(plotToCome)}</div>`
        : html`<p class="empty">${translate('Свободных участков сейчас нет.')}</p>`
    }
    ${buildersLine(world, city)}
  </div>`;
}
