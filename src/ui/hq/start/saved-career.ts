/*
 * Builds the section about the saved career and gives its buttons their work. The markup has to be
 * on the page before wireSavedCareer runs, because that finds the buttons by id or data attribute
 * and passes over those that aren't there. Deleting asks first and then shows the home screen
 * again, while a replaced company leads on into the company mode.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { type FormerCareer, formerCareers, giveUpFormerCareer } from '../../../world/saving/former-careers.ts';
import { isStorageWorking } from '../../../world/saving/storage.ts';
import { giveUpUnreadableCareer, unreadableCareer } from '../../../world/saving/unreadable.ts';
import { switchMode } from '../../common/modes.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { downloadCareer, downloadFormerCareer } from '../../common/widgets/career-file.ts';
import { exportToFile } from '../../common/widgets/file-export.ts';
import { askYesNo } from '../../common/widgets/yes-no.ts';
import { careerLine } from './career-line.ts';
import { careerKnown } from './career-on-disk.ts';
import { careerPicker, onlyFilesHelp, replacedHelp, wireCareerPicker } from './career-picker.ts';
import { replaceCompany } from './replace-company.ts';

/** The next save takes the place of a stored career that could not be opened. Its copy stays for as long as it is wanted. */
const brokenCareer = (): Markup =>
  html`<p class="badt">
      ${translate('Прежняя компания не открылась: её сохранение повреждено или из другой версии игры.')}
    </p>
    <div class="row">
      <button type="button" class="ghost" id="dlbroken">${translate('Скачать её копию')}</button>
      <button type="button" class="ghost" id="dropbroken">${translate('Удалить')}</button>
    </div>`;

/**
 * Both forms carry the id homehint, which wireSavedCareer hands to the career picker as a
 * selector. As a status, the line is read out by screen readers when its text changes.
 */
const whereItIsKept = (): Markup =>
  isStorageWorking()
    ? html`<p class="hint" id="homehint" role="status">
        ${translate('Игра хранится на этом компьютере, а в приватном окне пропадёт, когда вы его закроете. Файл пригодится, чтобы перенести её на другой компьютер.')}
      </p>`
    : html`<p class="hint badt" id="homehint" role="status">${onlyFilesHelp()}</p>`;

/** Others have taken their places: begun anew, or loaded from a file that may have been the wrong one. */
const formerCompanies = (careers: readonly FormerCareer[]): Markup =>
  html`<h3>${translate('Прежние компании')}</h3>
    <ul class="formers">
      ${careers.toReversed().map(
        (career) =>
          html`<li data-former="${career.at}">
            <span>${careerLine(career)}</span>
            <button type="button" class="ghost" data-take>${translate('Скачать')}</button>
            <button type="button" class="ghost" data-drop>${translate('Удалить')}</button>
          </li>`,
      )}
    </ul>`;

/** What the player can do with the career as a file. */
export function savedCareer(): Markup {
  // Without a career, the picker is all that remains in the row of buttons: there is nothing to
  // download or to begin anew.
  const { career } = session;
  const formers = formerCareers();
  return html`<h3>${translate('Сохранение')}</h3>
    ${unreadableCareer() && brokenCareer()}
    <div class="row">
      ${career && html`<button type="button" class="ghost" id="dlsave">${translate('Скачать сохранение')}</button>`}
      ${careerPicker(translate('Загрузить из файла'), 'ghost')}
      ${career && html`<button type="button" class="ghost" id="anew">${translate('Начать компанию заново')}</button>`}
    </div>
    ${whereItIsKept()}
    ${formers.length > 0 && formerCompanies(formers)}`;
}

/**
 * Shared by both ways to another company: beginning anew and loading a file.
 */
const openCareer = () => switchMode('company');

async function startAnew(): Promise<void> {
  // Waits until the career is known, and gives up before the player is asked anything if it can't
  // be.
  if (!(await careerKnown())) return;
  const isSure = await askYesNo(translate('Начать компанию заново?'), replacedHelp(), translate('Начать заново'), true);
  // Called without a next company, replaceCompany leaves the place empty. It returns false where
  // the player keeps the present company after all, and then the home screen stays as it is.
  if (isSure && (await replaceCompany())) openCareer();
}

const maySurelyDelete = (what: string): Promise<boolean> =>
  askYesNo(translate('Удалить прежнюю компанию?'), what, translate('Удалить'), true);

/**
 * Rows are found by the career's "at", so this value has to differ from one former career to the
 * next. A career without a row on the card is skipped.
 */
function wireFormerCompanies(card: Element): void {
  for (const career of formerCareers()) {
    const row = card.querySelector(`[data-former="${career.at}"]`);
    row?.querySelector('[data-take]')?.addEventListener('click', () => void downloadFormerCareer(career));
    row?.querySelector('[data-drop]')?.addEventListener('click', async () => {
      if (!(await maySurelyDelete(careerLine(career)))) return;
      // The screen doesn't wait for the deletion to end. On the home screen, showHomeScreen writes
      // only the card anew and wires it again, so the new buttons get listeners of their own.
      void giveUpFormerCareer(career);
      screens.showHomeScreen();
    });
  }
}

/**
 * Has to run after each new writing of the card, since the listeners go with the old buttons.
 */
export function wireSavedCareer(card: Element): void {
  card.querySelector('#dlsave')?.addEventListener('click', async () => {
    // The career is read from the session only after the wait, so the file holds the one that is
    // current by then.
    if ((await careerKnown()) && session.career) void downloadCareer(session.career);
  });
  card.querySelector('#dlbroken')?.addEventListener('click', () => {
    void exportToFile('morvane-broken.json', unreadableCareer() ?? '');
  });
  card.querySelector('#dropbroken')?.addEventListener('click', async () => {
    // An unreadable save has no career line to show in the question, so a fixed sentence takes its
    // place.
    if (!(await maySurelyDelete(translate('Её сохранение не открывается.')))) return;
    void giveUpUnreadableCareer();
    screens.showHomeScreen();
  });
  card.querySelector('#anew')?.addEventListener('click', startAnew);
  wireFormerCompanies(card);
  wireCareerPicker(card, '#homehint', openCareer);
}
