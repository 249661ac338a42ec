import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import type { World } from '../../../world/records/world.ts';
import { importCareer, saveCareer } from '../../../world/saving/storage.ts';
import { changeCompany, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';

/** For the hint beside the picker, while nothing can be stored. */
export const onlyFilesHelp = (): string =>
  translate('Игра сейчас не сохраняется: хранилище браузера заполнено или закрыто. Компанию сбережёт только файл.');

/** A button that takes a career from a file. */
export const careerPicker = (caption: string, look = ''): Markup =>
  html`<label class="btnlike ${look}"
    >${caption}<input type="file" id="loadsave" accept=".json,application/json"
  ></label>`;

function reportFault(error: unknown, hint: Element | null): void {
  // The message may quote the file.
  const reason = error instanceof Error ? error.message : String(error);
  if (hint) hint.textContent = translate('Не получилось загрузить: ') + reason;
  hint?.classList.add('badt');
  playCue('bad');
}

/** Puts a career from a file in place of the present one. One that can't be read leaves everything as it was. */
async function loadFile(file: File, hint: Element | null): Promise<boolean> {
  const { round } = session;
  let career: World;
  try {
    const text = await file.text();
    if (session.round !== round) return false; // the player went on without it
    career = importCareer(text);
  } catch (error) {
    reportFault(error, hint);
    return false;
  }
  changeCompany(career);
  saveCareer(career);
  playCue('good');
  return true;
}

/** The hint beside the picker says what is wrong with a file; with a sound one `goOn` follows. */
export function wireCareerPicker(card: Element, hint: string, goOn: () => void): void {
  const picker = card.querySelector<HTMLInputElement>('#loadsave');
  picker?.addEventListener('change', async () => {
    const [file] = picker.files ?? [];
    const loading = file && loadFile(file, card.querySelector(hint));
    // The same file may be picked again, once it has been mended.
    picker.value = '';
    if (await loading) goOn();
  });
}
