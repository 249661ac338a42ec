import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { deleteCareer, importCareer, saveCareer } from '../../../world/saving/storage.ts';
import { goHome, switchMode } from '../../common/modes.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { downloadCareer } from '../../common/widgets/career-file.ts';
import { askYesNo } from '../../common/widgets/yes-no.ts';
import { careerLine, isOpen } from './home-menu.ts';

/** What the player can do with the career as a file. */
export function savedCareer(): Markup {
  const { career } = session;
  return html`<h3>${translate('Сохранение')}</h3>
    ${career && !isOpen('company') && html`<p id="kept">${careerLine(career)}</p>`}
    <div class="row">
      ${career && html`<button type="button" class="ghost" id="dlsave">${translate('Скачать сохранение')}</button>`}
      <label class="btnlike ghost">
        ${translate('Загрузить из файла')}<input type="file" id="loadsave" accept=".json,application/json">
      </label>
      ${
        career &&
        isOpen('reset') &&
        html`<button type="button" class="ghost" id="anew">${translate('Начать компанию заново')}</button>`
      }
    </div>
    <p class="hint" id="homehint" role="status">
      ${translate('Игра хранится на этом компьютере. Файл пригодится, чтобы перенести её на другой.')}
    </p>`;
}

/** Takes a career from a file. One that can't be read leaves everything as it was. */
async function loadFile(file: File): Promise<void> {
  try {
    const text = await file.text();
    if (session.mode !== 'home') return; // the player went on without it
    session.career = importCareer(text);
  } catch (error) {
    const hint = document.getElementById('homehint');
    // The message may quote the file.
    const reason = error instanceof Error ? error.message : String(error);
    if (hint) hint.textContent = translate('Не получилось загрузить: ') + reason;
    hint?.classList.add('badt');
    playCue('bad');
    return;
  }
  saveCareer(session.career);
  session.modeStash.company = undefined;
  playCue('good');
  if (isOpen('company')) switchMode('company');
  else goHome();
}

async function startAnew(): Promise<void> {
  const isSure = await askYesNo(
    translate('Начать компанию заново?'),
    translate('Нынешняя компания исчезнет вместе с сохранением. Чтобы вернуться к ней, сначала скачайте файл.'),
    translate('Начать заново'),
    true,
  );
  if (!isSure) return;
  deleteCareer();
  session.career = undefined;
  session.modeStash.company = undefined;
  switchMode('company');
}

export function wireSavedCareer(card: Element): void {
  card.querySelector('#dlsave')?.addEventListener('click', () => {
    if (session.career) void downloadCareer(session.career);
  });
  card.querySelector('#anew')?.addEventListener('click', startAnew);
  const picker = card.querySelector<HTMLInputElement>('#loadsave');
  picker?.addEventListener('change', () => {
    const [file] = picker.files ?? [];
    if (file) void loadFile(file);
    // The same file may be picked again, once it has been mended.
    picker.value = '';
  });
}
