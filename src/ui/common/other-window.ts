import { html } from '../../base/markup.ts';
import { translate } from '../../i18n/translate.ts';
import { claimCareer } from '../../world/saving/takeover.ts';
import { foldActiveProject } from './autosave.ts';
import { session, stopRound } from './session.ts';
import { downloadCareer } from './widgets/career-file.ts';
import { openLayer } from './widgets/layer.ts';

const nextTry = 1000;

/** The company goes on in another window. This one stops here, until the player wants it to go on from there. */
export function tellOfOtherWindow(): void {
  // A single round has nothing to do with the company, and would be lost with the page.
  if (session.mode === 'single') {
    setTimeout(tellOfOtherWindow, nextTry);
    return;
  }
  stopRound();
  // A contract under way has a clock of its own, which asks for this.
  session.round.paused = true;
  // The file is to hold the house as it stands here.
  foldActiveProject(false);
  const { career } = session;
  const title = translate('Игра продолжается в другом окне');
  const dialog = openLayer(
    'modal ask',
    html`<div class="panel" role="dialog" aria-modal="true" aria-label="${title}">
      <h3>${title}</h3>
      <p>${translate('Компания сохраняется там. Это окно больше ничего не записывает, чтобы старые данные не затёрли новые.')}</p>
      <div class="row">
        ${career && html`<button type="button" data-file>${translate('Скачать сохранение')}</button>`}
        <button type="button" class="primary" data-here>${translate('Продолжить здесь')}</button>
      </div>
    </div>`,
  );
  dialog.querySelector('[data-file]')?.addEventListener('click', () => {
    if (career) void downloadCareer(career);
  });
  const here = dialog.querySelector<HTMLElement>('[data-here]');
  here?.addEventListener('click', async () => {
    await claimCareer();
    location.reload();
  });
  here?.focus();
}
