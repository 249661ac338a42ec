/*
 * Draws the header's save button and carries out a save that the player asks for. Both depend on
 * whether the storage works: the button turns into a warning while it doesn't, and the save ends
 * in a brief confirmation or a longer refusal. Either message carries a button that downloads the
 * career as a file.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { dateLabel } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { isStorageWorking } from '../../../world/saving/storage.ts';
import { dropStorageWarning, saveAtOnce } from '../autosave.ts';
import { showSaveFlash } from '../save-flash.ts';
import { session } from '../session.ts';
import { playCue } from '../sound.ts';
import { downloadCareer } from '../widgets/career-file.ts';
import { hideToast } from './news-toasts.ts';

/** For as long as nothing keeps the career, the button says so. */
export function saveButton(): Markup {
  const isWorking = isStorageWorking();
  const title = isWorking ? translate('Сохранить игру') : translate('Игра не сохраняется. Попробовать ещё раз');
  const caption = isWorking ? translate('Сохранить') : translate('Не сохранено');
  return html`<button type="button" id="savebtn" class="${!isWorking && 'danger'}" title="${title}" aria-label="${title}"
    >${isWorking ? '💾' : '⚠️'} <span class="sl">${caption}</span></button>`;
}

const flashTime = 2500;

/**
 * Six times as long as the confirmation, as there is more to read and a file to fetch before it
 * goes.
 */
const refusalTime = 15_000;

const fileButton = (): Markup =>
  html`<button type="button" class="ghost" title="${translate('Сохранение можно загрузить на главной')}">
    ${translate('Скачать сохранение')}
  </button>`;

const savedMessage = (month: number): Markup =>
  html`<div class="row between">
    <span>✓ ${translate('Сохранено: {0}', [dateLabel(month)])}</span>
    ${fileButton()}
  </div>`;

const refusalMessage = (): Markup =>
  html`<p>
      ${translate('Не удалось сохранить: браузер не даёт хранить игру. Скачайте сохранение файлом на главной (☰)')}
    </p>
    <div class="row">${fileButton()}</div>`;

/** Saves by the player's own wish, says how that went, and offers the career as a file. */
export async function saveNow(): Promise<void> {
  const { career } = session;
  if (!career) return;
  // Read before the wait below, so the message names the month in which the button was pressed,
  // even if the career moves on meanwhile.
  const { month } = career;
  // The storage is asked only after the attempt, so a failure during this very save counts too.
  // Both answers must be yes before success is reported.
  const isKept = (await saveAtOnce()) && isStorageWorking();
  playCue(isKept ? 'confirm' : 'bad');
  dropStorageWarning();
  const flash = isKept ? showSaveFlash(savedMessage(month), flashTime) : showSaveFlash(refusalMessage(), refusalTime);
  flash.querySelector('button')?.addEventListener('click', () => void downloadCareer(career));
  // One message at a time.
  hideToast(false);
}
