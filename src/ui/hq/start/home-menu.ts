/*
 * Builds the cards of the home screen and leads their presses to a game or to something to read.
 * What the company card says depends on the career in the session and on whether the last save
 * could be read. The markup comes first, and wireMenu has to run once it is in the page, as it
 * finds the buttons by data-go and id. A single round starts directly, while the company first
 * waits for the search on the disk.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { isUnderConstruction } from '../../../sim/project/under-construction.ts';
import { isLastCareerUnknown } from '../../../world/saving/storage.ts';
import { cityTable, countryName } from '../../../world/tables/cities.ts';
import { gameConstants } from '../../../world/tables/economy.ts';
import { switchMode } from '../../common/modes.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { armTwoTapButtons } from '../../common/widgets/two-tap.ts';
import { askYesNo } from '../../common/widgets/yes-no.ts';
import { careerLine } from './career-line.ts';
import { careerKnown } from './career-on-disk.ts';

/**
 * Serves both as the line on the company card and as the text of the question in enterCompany.
 */
const unknownHelp = (): string =>
  translate(
    'Последнее сохранение сейчас не прочитать: диск заполнен или не отвечает. Освободите место и запустите игру ещё раз.',
  );

/**
 * A career in the session comes first, even if the disk can't be read. The invitation to a new
 * game is left for when there is neither a career nor an unreadable save, so that a player with a
 * lost save isn't greeted as a newcomer.
 */
function companyLine(): string {
  const { career } = session;
  if (career) {
    const { month, player } = career;
    const { company, cash, active } = player;
    return careerLine({ company, month, cash }) + (isUnderConstruction(active) ? translate(', идёт стройка') : '');
  }
  if (isLastCareerUnknown()) return unknownHelp();
  return translate('Девелопер жилья: {years} лет, {cities} в стране {country}, 7 соперников, офис и люди.', {
    years: gameConstants.years,
    cities: plural(cityTable.length, 'город', 'города', 'городов'),
    country: countryName(),
  });
}

const lines = (name: string, line: string, chip: string): Markup =>
  html`<b>${name}</b><span>${line}</span><span class="chip">${chip}</span>`;

const companyCard = (): Markup =>
  html`<button type="button" class="mode2 primary" data-go="company">
    ${lines(
      `🏘 ${translate('Компания · жилые дома')}`,
      companyLine(),
      session.career ? translate('Продолжить') : translate('Начать'),
    )}
  </button>`;

/**
 * Disabled and without data-go, so the selector in wireMenu doesn't take it in.
 */
const industryCard = (): Markup =>
  html`<button type="button" class="mode2" disabled>
    ${lines(
      `🏭 ${translate('Компания · промышленность')}`,
      translate('Заводы, склады и логистические центры'),
      translate('в разработке'),
    )}
  </button>`;

const singleCard = (): Markup =>
  html`<button type="button" class="mode2" data-go="single">
    ${lines(`🎲 ${translate('Один раунд')}`, translate('Один дом и три соперника, 10–15 минут.'), translate('Играть'))}
  </button>`;

/** The ways into a game, then what there is to read. */
export const menu = (): Markup =>
  html`<div class="modes2">${companyCard()} ${industryCard()} ${singleCard()}</div>
    <button type="button" class="mode2" id="howto">
      ${lines(
        `📖 ${translate('Правила и словарь')}`,
        translate('Правила за минуту и словарь строительных терминов: ГП, эскроу, ИД, шахматка.'),
        translate('Открыть'),
      )}
    </button>
    <button type="button" class="mode2" id="about">
      ${lines(translate('О компании'), translate('Кто делает игру и как с нами связаться.'), translate('Открыть'))}
    </button>`;

/**
 * Reads the session at the call, as the search on the disk may have brought a career since the
 * card was drawn.
 */
function confirmLabel({ dataset }: HTMLElement): string {
  if (dataset.go === 'single') return translate('Играть ▶');
  return session.career ? translate('Продолжить ▶') : translate('Начать ▶');
}

/** What can't be read now may be there again at the next start. */
async function enterCompany(): Promise<void> {
  // False also when the button was pressed again during the wait: the latest press alone goes on.
  if (!(await careerKnown())) return;
  // Asked only after the wait, when the search has had its say. The question appears just where
  // the last save is unknown, and a refusal leaves the player in the menu.
  const isSure =
    !isLastCareerUnknown() ||
    (await askYesNo(translate('Играть без последнего сохранения?'), unknownHelp(), translate('Продолжить'), true));
  if (isSure) switchMode('company');
}

export function wireMenu(card: Element): void {
  // The selector covers the whole page and relies on the classes that drawHomePage gives the
  // section; the two buttons below are sought in the card alone.
  armTwoTapButtons('.hero.home [data-go]', confirmLabel, ({ dataset }) => {
    if (dataset.go === 'single') switchMode('single');
    else void enterCompany();
  });
  card.querySelector('#howto')?.addEventListener('click', () => screens.openHelp());
  card.querySelector('#about')?.addEventListener('click', () => screens.openAbout());
}
