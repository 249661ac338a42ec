/*
 * Leads a new player through slides on a card over the city, and ends by founding a company or
 * taking one from a file. The slide number and the typed name live in session.round, so the card
 * can be drawn from there at any time. A turn stores the new number and calls the screen again,
 * which rewrites the card only if its data-slide attribute says something else. Handlers are
 * attached after each rewrite, because the new markup brings new buttons. Founding puts the career
 * into the session before it is saved and the headquarters open.
 */
import { cleanName } from '../../../base/clean-name.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { millions } from '../../../i18n/formats.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { defaultCompanyName, newCareer } from '../../../world/new-career.ts';
import { isStorageWorking, saveCareer } from '../../../world/saving/storage.ts';
import { gameConstants } from '../../../world/tables/economy.ts';
import { area } from '../../common/areas.ts';
import { mapToolbar } from '../../common/map-toolbar.ts';
import { screens } from '../../common/screens.ts';
import { changeCompany, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { openingRound, startBackdrop } from './backdrop.ts';
import { careerPicker, onlyFilesHelp, wireCareerPicker } from './career-picker.ts';

/** Of the company's name, in letters. */
const longestName = 40;

/** What happens to every house, from the land to the money. */
const cycle: readonly (readonly [step: string, caption: string])[] = [
  ['Участок', 'выиграть торги'],
  ['Проект', 'дом и бюджет'],
  ['Работы', 'месяц за месяцем'],
  ['Ключи', 'жильцы въезжают'],
  ['Прибыль', 'в новый дом'],
];

const cycleFigure = (): Markup =>
  html`<ol class="cycle">
    ${cycle.map(([step, caption]) => html`<li>${translate(step)}<small>${translate(caption)}</small></li>`)}
  </ol>`;

/**
 * An emptied field counts as no name: at the next drawing the default stands in it again.
 */
const nameField = (): Markup =>
  html`<label class="label" for="cname">${translate('Название компании')}</label>
    <input type="text" id="cname" maxlength="${longestName}" autocomplete="off" spellcheck="false"
      value="${session.round.cname || defaultCompanyName()}">`;

interface Slide {
  /**
   * The Russian source text. slideCard translates it when it draws.
   */
  title: string;
  /**
   * A function, so that the name in the round and the translations are read at each drawing, not
   * once at loading.
   */
  body(): Markup;
}

/**
 * The place in this list is the slide number kept in the round. The slide with the name field has
 * to stay last: slideCard puts the founding button on the last one, and wireSlide connects that
 * button only where it finds the field.
 */
const slides: readonly Slide[] = [
  {
    title: 'Пора строить своё',
    body: () =>
      html`<p>
          ${translate(
            'Вы девять лет работали инженером стройконтроля на чужих стройках. Видели всё: бетон на морозе, потерянные акты, дольщиков с фонариками на приёмке.',
          )}
        </p>
        <p>
          ${translate('Теперь у вас свой офис, команда из трёх человек и {0}. Ошибки тоже будут ваши.', [
            millions(gameConstants.startCash),
          ])}
        </p>`,
  },
  {
    title: 'Деньги придут с ключами',
    body: () =>
      html`<p>
          ${translate(
            'Своих денег хватит на участок и проект. Стройку оплатит банк под проценты, а деньги покупателей лежат на эскроу, пока дом не сдан.',
          )}
        </p>
        <p>
          ${translate('Поэтому каждый лишний месяц стоит процентов. А на чём вы сэкономили, расскажут жильцы.')}
        </p>`,
  },
  {
    title: 'От участка до прибыли',
    body: () =>
      html`${cycleFigure()}
        <p>
          ${translate(
            'Каждый дом проходит этот круг. Прибыль идёт на людей, офис и софт, и следующий дом выходит лучше.',
          )}
        </p>`,
  },
  {
    title: 'Соперники не ждут',
    // The number of years comes from the game constants, but the seven companies are words in the
    // sentence. The line in the home menu names seven rivals too, so the two texts have to change
    // together.
    body: () =>
      html`<p>
          ${translate(
            'Семь компаний торгуются за те же участки, нанимают лучших и строят в тех же городах. Пока вы думаете, они сдают дома.',
          )}
        </p>
        <p>
          ${translate(
            'У вас {0}. Потом девелоперов страны расставят по стоимости: считаются деньги, дома и репутация.',
            [plural(gameConstants.years, 'год', 'года', 'лет')],
          )}
        </p>`,
  },
  {
    title: 'Ваша компания',
    body: () =>
      html`${nameField()}
        <p class="hint">
          ${translate('Подсказки будут появляться поверх экранов. Закрываете их сами, а вернуть можно через «?».')}
        </p>`,
  },
];

const lastSlide = slides.length - 1;

/**
 * With five slides the range is 0 to 4: a stored 7 gives 4, -1 gives 0, and a round without a
 * number starts at 0.
 */
const shownSlide = (): number => Math.min(lastSlide, Math.max(0, session.round.slide ?? 0));

/**
 * The paragraph has two uses: it tells how the game is being saved until a file fails to load,
 * then reportFault writes the reason over it.
 */
const loader = (): Markup =>
  html`<div class="loader">
    ${careerPicker(translate('Загрузить сохранение'))}
    <p class="hint" id="introhint" role="status">
      ${isStorageWorking() ? translate('Игра сохраняется в этом браузере после каждого действия.') : onlyFilesHelp()}
    </p>
  </div>`;

/**
 * The index must come from shownSlide, as the cast below would hide a missing slide. Index 0 is
 * labelled "1 / 5" and offers to go on or skip; index 4 offers founding, the way back and the file
 * picker.
 */
function slideCard(index: number): Markup {
  const { title, body } = slides[index] as Slide;
  const isLast = index === lastSlide;
  return html`<span class="label">${translate('{0} / {1}', [index + 1, slides.length])}</span>
    <h2 class="hero-title">${translate(title)}</h2>
    ${body()}
    <div class="dots" aria-hidden="true">${slides.map((_, i) => html`<i class="${i === index && 'on'}"></i>`)}</div>
    <div class="row">
      ${
        isLast
          ? html`<button type="button" class="primary big" id="go">${translate('Основать компанию')}</button>`
          : html`<button type="button" class="primary big" id="snext">${translate('Дальше')}</button>`
      }
      ${index > 0 && html`<button type="button" id="sback">${translate('Назад')}</button>`}
      ${index === 0 && html`<button type="button" id="sskip">${translate('Пропустить')}</button>`}
    </div>
    ${isLast && loader()}`;
}

/**
 * The number is stored first, since the screen takes it from the round. It needs no limits here:
 * shownSlide applies them.
 */
function turnTo(slide: number): void {
  session.round.slide = slide;
  screens.showCompanyIntro();
}

/** The keyboard goes on in the same direction, and at the end of the way to the name. */
function focusWay(card: Element, isGoingBack: boolean): void {
  // The first slide has no way back and only the last has a name field, so either search may find
  // nothing and fall through to the button that goes on.
  const way = card.querySelector<HTMLElement>(isGoingBack ? '#sback' : '#cname') ?? card.querySelector('#snext');
  way?.focus();
  // With the text selected, the first key typed replaces the suggested name.
  if (way instanceof HTMLInputElement) way.select();
}

/**
 * A name with nothing left after trimming and cleaning is passed on as undefined, not as an empty
 * string.
 */
function found(company: string): void {
  const career = newCareer(cleanName(company.trim()) || undefined);
  changeCompany(career);
  saveCareer(career);
  playCue('good');
  openCompany();
}

/**
 * Shared by founding and loading. The screen is looked up at the call, not when the module loads.
 */
const openCompany = () => screens.showHeadquarters();

/** Milliseconds. Somebody who presses twice in a row and means it takes longer. */
const doubleClickTime = 300;

function wireSlide(card: Element, index: number): void {
  const shownAt = performance.now();
  // A button missing from this slide is passed over, so one list of handlers serves them all. For
  // a slide drawn at 1000 ms, a second click at 1180 is dropped and one at 1400 counts. Presses
  // from the keyboard have a detail of 0 and always pass.
  const onPress = (button: string, action: (press: MouseEvent) => void) =>
    card.querySelector<HTMLElement>(button)?.addEventListener('click', (press) => {
      // The second half of a double click was meant for the slide before.
      if (press.detail <= 1 || press.timeStamp - shownAt > doubleClickTime) action(press);
    });
  const turnBy = (step: number) => () => {
    playCue('tab');
    turnTo(index + step);
  };
  onPress('#snext', turnBy(1));
  onPress('#sback', turnBy(-1));
  onPress('#sskip', () => turnTo(lastSlide));

  const field = card.querySelector<HTMLInputElement>('#cname');
  // Only the last slide has the field, and all the wiring below belongs to that slide.
  if (!field) return;
  // Kept with every keystroke, because openStory builds a new round and can carry over only what
  // the old one holds.
  field.addEventListener('input', () => {
    session.round.cname = field.value;
  });
  field.addEventListener('keydown', ({ key, repeat, isComposing }) => {
    // A key that is still held down from the slide before founds nothing, nor does one that picks a Chinese character.
    if (key === 'Enter' && !repeat && !isComposing) found(field.value);
  });
  // Stricter than onPress, which lets a second click through after 300 ms.
  onPress('#go', ({ detail }) => {
    // There is no way back: the second half of a slow double click founds nothing, either.
    if (detail <= 1) found(field.value);
  });
  wireCareerPicker(card, '#introhint', openCompany);
}

/** The page with the city, and a card for the slides. Whoever comes back finds the slide and the name as they were. */
function openStory(): Element {
  // Read before the round is replaced below. The act alone wouldn't do: a single round that hasn't
  // begun also stands at -1.
  const { mode, act, slide, cname } = session.round;
  const isComingBack = mode === 'company' && act === -1;
  // The fixed seed gives the same city each time. The screen is noted so that showCompanyIntro can
  // tell it is already open.
  session.round = {
    ...openingRound('company', 7),
    screen: screens.showCompanyIntro,
    ...(isComingBack && { slide, cname }),
  };
  write(area('acts'), html`<span class="act">${translate('Как всё начиналось')}</span>`);
  write(area('screen'), html`<section class="hero">${mapToolbar(false)}<div class="hero-card story"></div></section>`);
  startBackdrop();
  return area('screen').querySelector('.story') as Element;
}

/** Before there is a company: five slides, and on the last one its name. */
export function showCompanyIntro(): void {
  const isHere = session.round.screen === screens.showCompanyIntro;
  // The round may still name this screen while its card is gone from the page; then the page is
  // built again.
  const card = (isHere && area('screen').querySelector<HTMLElement>('[data-slide]')) || openStory();
  // Has to follow openStory, which may have put a new round in place.
  const index = shownSlide();
  // Drawn again for another layout, a slide stays as it is: somebody may be typing.
  const before = card.getAttribute('data-slide');
  // A new card has no attribute yet, so null differs from any number and the slide is drawn.
  if (before !== String(index)) {
    card.setAttribute('data-slide', String(index));
    write(card, slideCard(index));
    wireSlide(card, index);
    // From slide 3 to 2 is going back. On a new card null counts as 0, which is never greater, so
    // the focus goes forward.
    focusWay(card, Number(before) > index);
  }
  screens.buildHeaderBar();
}
