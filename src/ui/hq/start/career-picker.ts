import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import type { World } from '../../../world/records/world.ts';
import { importCareer, isStorageWorking } from '../../../world/saving/storage.ts';
import { resetCatalogue } from '../../../world/software-market/catalogue.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { askYesNo } from '../../common/widgets/yes-no.ts';
import { lineOf } from './career-line.ts';
import { careerKnown } from './career-on-disk.ts';
import { replaceCompany } from './replace-company.ts';

/** For the hint beside the picker, while nothing can be stored. */
export const onlyFilesHelp = (): string =>
  translate(
    'Игра сейчас не сохраняется: хранилище браузера заполнено или закрыто, либо это приватное окно. Компанию сбережёт только файл.',
  );

/** What becomes of a company that makes room for another one. */
export const replacedHelp = (): string =>
  isStorageWorking()
    ? translate('Нынешнюю компанию можно будет скачать на главной, пока вы её там не удалите.')
    : translate('Нынешняя компания исчезнет вместе с сохранением. Чтобы вернуться к ней, сначала скачайте файл.');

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

/** The file may be an old one, and the company in play the work of weeks. */
function mayReplace(present: World, career: World): Promise<boolean> {
  return askYesNo(
    translate('Загрузить компанию из файла?'),
    [translate('В файле: {0}.', [lineOf(career)]), translate('Сейчас: {0}.', [lineOf(present)]), replacedHelp()],
    translate('Загрузить'),
    true,
  );
}

/** Puts a career from a file in place of the present one. One that can't be read leaves everything as it was. */
async function loadFile(file: File, hint: Element | null): Promise<boolean> {
  const { round } = session;
  let career: World;
  try {
    const text = await file.text();
    if (!(await careerKnown()) || session.round !== round) return false; // the player went on without it
    career = importCareer(text);
  } catch (error) {
    reportFault(error, hint);
    return false;
  }
  const { career: present } = session;
  if ((present && !(await mayReplace(present, career))) || !(await replaceCompany(career))) {
    // The products of the file's career are on sale since it was read.
    resetCatalogue();
    return false;
  }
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
