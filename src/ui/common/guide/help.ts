/*
 * Shows the rules and the glossary as two tabs of one dialog. A press on a tab runs openHelp
 * again, which draws the whole panel anew and wires its buttons. Help may take the place of a
 * waiting question from the building site, because closeHelp asks that question again; other
 * dialogs keep it from opening.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import { gameConstants } from '../../../world/tables/economy.ts';
import { area } from '../areas.ts';
import { screens } from '../screens.ts';
import { redrawScreen, session } from '../session.ts';
import { closeDialog, isDialogOpen, showDialog } from '../widgets/dialog.ts';
import { keepFocus } from '../widgets/keep-focus.ts';
import { tabState } from '../widgets/tab-state.ts';
import { glossary } from './glossary.ts';
import { closeTour } from './tour.ts';
import { forgetTours } from './tour-memory.ts';
import { isQuestionWaiting } from './waiting-question.ts';

const steps = [
  '<b>Торги.</b> В штабе выберите город и участок, сделайте закрытую ставку против соперников.',
  '<b>Подготовка.</b> Решите, какой будет дом и кто его построит. Смета сразу покажет, что останется вам.',
  '<b>Стройка.</b> Месяцы идут сами. Вы решаете ситуации на площадке и выбираете, на что команда тратит силы. У решений долгая память: хитрость может вернуться штрафом.',
  '<b>Итог.</b> Покупатели получают ключи, а вы — прибыль и оценку дома. Дальше новый участок, посложнее.',
] as const;

const howToPlay = (): Markup =>
  html`<ol class="howto">${steps.map((step) => html`<li>${translateMarkup(step)}</li>`)}</ol>
    <p>
      ${translate('Карьера длится {0}. Побеждает тот, чья компания в конце стоит дороже всех.', [
        plural(gameConstants.years, 'год', 'года', 'лет'),
      ])}
    </p>
    <p class="muted">
      ${translate('Игра сохраняется сама. Файл с сохранением можно скачать на главном экране.')}
    </p>`;

const terms = (): Markup =>
  html`<dl class="gloss">${glossary.map(
    ([term, definition]) => html`<div><dt>${translate(term)}</dt><dd>${translate(definition)}</dd></div>`,
  )}</dl>`;

type HelpTab = 'rules' | 'gloss';

/**
 * The keys travel through data-ht back into openHelp, so its cast holds only while the tab buttons
 * are made from this table.
 */
const tabs: Readonly<Record<HelpTab, { label: string; content(): Markup }>> = {
  rules: { label: 'Как играть', content: howToPlay },
  gloss: { label: 'Словарь', content: terms },
};

function helpPanel(shown: HelpTab): Markup {
  const title = translate('Правила и словарь');
  return html`<div class="panel help" role="dialog" aria-modal="true" aria-label="${title}">
    <h2>${title}</h2>
    <div class="seg tabs" role="tablist">${Object.entries(tabs).map(
      ([key, { label }]) =>
        html`<button type="button" role="tab" data-ht="${key}" ${tabState(key === shown)}>${translate(label)}</button>`,
    )}</div>
    <div class="helpbody" tabindex="0">${tabs[shown].content()}</div>
    <div class="row">
      ${
        shown === 'rules' &&
        html`<button type="button" class="ghost" id="hreset">${translate('Показать подсказки заново')}</button>`
      }
      <button type="button" class="primary" id="hclose" data-close>${translate('Закрыть')}</button>
    </div>
  </div>`;
}

/**
 * Relies on the class of the panel's outermost element. Without a match, isInTheWay would take the
 * help for a foreign dialog and could block turning its tabs.
 */
const isHelpOpen = (): boolean => document.querySelector('#modal > .help') !== null;

/** What another dialog asks wants an answer first. Only a question from the building site comes back by itself. */
function isInTheWay(): boolean {
  if (!isDialogOpen() || isHelpOpen()) return false;
  // During a mini-game any other dialog blocks the help, even if a question waits too.
  return Boolean(session.round.mg) || !isQuestionWaiting();
}

function closeHelp(): void {
  closeDialog();
  const { round, tourOpen, supportOpen } = session;
  // With a tour or the support layer open the question stays back: closing either of them
  // refreshes the building panels.
  if (isQuestionWaiting() && !round.mg && !tourOpen && !supportOpen) screens.openDecisionDialog();
}

/** All tips come once more, that of the present screen at once. */
function bringToursBack(): void {
  // Forgetting comes before the redraw, which may ask whether a tour is due. The tour is closed as
  // unseen, or it would be noted again at once; left open, it could go on from its old step.
  forgetTours();
  closeTour(false);
  closeDialog();
  // A drawing would end the mini-game.
  if (!session.round.mg) redrawScreen();
}

/** How the game is played, and the words of the trade. */
export function openHelp(tab: HelpTab = 'rules'): void {
  if (isInTheWay()) return;
  // Must be read before showDialog, after which the help is open in either case. On a turned tab
  // the focus is not sent to the close button.
  const isTurned = isHelpOpen();
  keepFocus(() => showDialog(helpPanel(tab)));
  const dialog = area('modal');
  for (const button of dialog.querySelectorAll<HTMLElement>('[data-ht]')) {
    button.onclick = () => openHelp(button.dataset.ht as HelpTab);
  }
  // Only the rules tab has this button.
  dialog.querySelector('#hreset')?.addEventListener('click', bringToursBack);
  const close = dialog.querySelector<HTMLElement>('#hclose');
  close?.addEventListener('click', closeHelp);
  if (!isTurned) close?.focus();
}
