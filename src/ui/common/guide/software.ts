import { html, type Markup } from '../../../base/markup.ts';
import { keepStored, readStored } from '../../../base/stored.ts';
import { dateLabel } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Stack } from '../../../sim/records/software.ts';
import { slotLabels, softwareSlots } from '../../../sim/software/products.ts';
import { releaseMonth, slotProducts } from '../../../world/software-market/catalogue.ts';
import { session } from '../session.ts';
import { playCue } from '../sound.ts';
import { closeDialog, showDialog } from '../widgets/dialog.ts';
import { uppermost } from '../widgets/layer.ts';
import { moduleHelp } from '../widgets/product-texts.ts';
import { paidModules } from '../widgets/products.ts';

/** The next product to come on the market; nothing once all are there. */
function nextRelease(): string | undefined {
  const now = session.career?.month ?? 0;
  const [next] = softwareSlots
    .flatMap((slot) =>
      Object.entries(slotProducts(slot)).map(([key, { name }]) => ({ name, month: releaseMonth(slot, key) })),
    )
    .filter(({ month }) => month > now)
    .sort((a, b) => a.month - b.month);
  return next && translate('Следующая новинка рынка: {0}, {1}.', [translate(next.name), dateLabel(next.month)]);
}

/** For whoever plans a house: what the company's software is good for, and where it is changed. */
export function softwareGuide(stack: Stack): Markup {
  const paid = paidModules(stack);
  const news = nextRelease();
  return html`<details class="fold guide">
    <summary>${translate('Софт компании: платных модулей {0} из {1}', [paid, softwareSlots.length])}</summary>
    <p>${translate('Здесь выбирают, что из внедрённого пойдёт в этот проект. Покупают и меняют софт в штабе, между стройками.')}</p>
    <p>${translate('За каждый платный модуль проект платит отдельно. Если модуль этому дому не нужен, его можно не брать.')}</p>
    ${news && html`<p>${news}</p>`}
    <p>${
      paid > 0
        ? translate('Дальше выгоднее добирать модули той же платформы: вместе они сильнее.')
        : translate(
            'Начните со среды общих данных или стройконтроля: первые дома больше всего теряют на браке и бумагах.',
          )
    }</p>
  </details>`;
}

const seenKey = 'morvane.softHelp';

const wasSeen = (): boolean => Boolean(session.career?.player.softHelp) || readStored(seenKey) === '1';

function noteSeen(): void {
  if (session.career) session.career.player.softHelp = true;
  keepStored(seenKey, '1');
}

function showSoftwareHelp(): void {
  noteSeen();
  const title = translate('Семь модулей, один дом');
  const dialog = showDialog(html`<div class="panel softhelp" role="dialog" aria-modal="true" aria-label="${title}">
    <h2>${title}</h2>
    <p>${translate('Софт не строит. Он замечает раньше вас, что пошло не так, и экономит на исправлении. В каждом модуле работает один продукт.')}</p>
    <dl>${softwareSlots.map(
      (slot) => html`<dt>${translate(slotLabels[slot])}</dt><dd>${translate(moduleHelp[slot].does)}</dd>`,
    )}</dl>
    <p class="muted">${translate('Внедрение оплачивают один раз, потом за модуль платит каждый проект. Продукты одной платформы усиливают друг друга.')}</p>
    <div class="row"><button type="button" class="primary" data-close>${translate('Понятно')}</button></div>
  </div>`);
  const button = dialog.querySelector('button');
  button?.addEventListener('click', () => {
    closeDialog();
    playCue('close');
  });
  button?.focus();
  playCue('open');
}

export const softwareHelpButton = (): Markup =>
  html`<button type="button" class="ghost" data-softhelp>${translate('Как работает софт')}</button>`;

export function wireSoftwareHelp(): void {
  for (const button of document.querySelectorAll<HTMLElement>('[data-softhelp]')) button.onclick = showSoftwareHelp;
}

/** Long enough for the section to be seen behind the dialog. */
const firstHelpDelay = 150;
/** After a tip has closed: whoever presses Enter once too often would close the help unseen. */
const restAfterTip = 500;

let offer: ReturnType<typeof setTimeout> | undefined;

/**
 * Where nobody has seen the help yet, it opens by itself. A tip goes first, and so do a purchase that waits for its
 * second press and whatever else lies on top.
 */
export function offerSoftwareHelp(): void {
  const button = document.querySelector('[data-softhelp]');
  if (!button || wasSeen()) return;
  const show = (hasWaited: boolean): void => {
    // The player may have gone on.
    if (!button.isConnected || wasSeen()) return;
    const isBusy = session.tourOpen || uppermost() || document.querySelector('.armed');
    if (isBusy) offer = setTimeout(show, firstHelpDelay, true);
    else if (hasWaited) offer = setTimeout(show, restAfterTip, false);
    else showSoftwareHelp();
  };
  offer = setTimeout(show, firstHelpDelay, false);
}

/** Until the next visit: it would lie over what the player has just done. */
export const postponeSoftwareHelp = (): void => clearTimeout(offer);
