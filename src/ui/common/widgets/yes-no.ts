import { html } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { playCue } from '../sound.ts';
import { closeOnPress, openLayer } from './layer.ts';

/** Asks in a dialog over everything else, in one paragraph or several. Escape and a press beside it mean no. */
export function askYesNo(
  title: string,
  text: string | readonly string[] = [],
  yesLabel = translate('Да'),
  isDestructive = false,
): Promise<boolean> {
  const dialog = openLayer(
    'modal ask',
    html`<div class="panel" role="dialog" aria-modal="true" aria-label="${title}">
      <h3>${title}</h3>
      ${[text].flat().map((paragraph) => html`<p>${paragraph}</p>`)}
      <div class="row">
        <button type="button" data-a="0" data-close>${translate('Отмена')}</button>
        <button type="button" data-a="1" class="${isDestructive ? 'danger' : 'primary'}">${yesLabel}</button>
      </div>
    </div>`,
  );
  return new Promise((resolve) => {
    closeOnPress(dialog, '[data-a]', (button) => resolve(button?.dataset.a === '1'));
    // Enter must not destroy anything by accident.
    dialog.querySelector<HTMLElement>(`[data-a="${isDestructive ? 0 : 1}"]`)?.focus();
    playCue('open');
  });
}
