import { html } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { translate } from '../../../i18n/translate.ts';
import { playCue } from '../sound.ts';

/** Asks in a dialog over everything else. A press beside it means no. */
export function askYesNo(
  title: string,
  text = '',
  yesLabel = translate('Да'),
  isDestructive = false,
): Promise<boolean> {
  const dialog = document.createElement('div');
  dialog.className = 'modal ask';
  write(
    dialog,
    html`<div class="panel" role="dialog" aria-modal="true" aria-label="${title}">
      <h3>${title}</h3>
      ${text && html`<p>${text}</p>`}
      <div class="row">
        <button type="button" data-a="0">${translate('Отмена')}</button>
        <button type="button" data-a="1" class="${isDestructive ? 'danger' : 'primary'}">${yesLabel}</button>
      </div>
    </div>`,
  );
  const before = document.activeElement;
  document.body.append(dialog);
  // Enter must not destroy anything by accident.
  dialog.querySelector<HTMLElement>(`[data-a="${isDestructive ? 0 : 1}"]`)?.focus();
  playCue('open');

  return new Promise((resolve) => {
    dialog.addEventListener('click', ({ target }) => {
      const button = target instanceof Element && target.closest<HTMLElement>('[data-a]');
      if (!button && target !== dialog) return;
      dialog.remove();
      if (before instanceof HTMLElement) before.focus();
      resolve(button ? button.dataset.a === '1' : false);
    });
  });
}
