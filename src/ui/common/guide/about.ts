/*
 * Builds the dialog about the makers and closes it again. openAbout translates its texts at each
 * opening, sets the rows from links between the introduction and the button, and once the dialog
 * is shown, wires the close button, focuses it and plays the opening cue.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { playCue } from '../sound.ts';
import { closeDialog, showDialog } from '../widgets/dialog.ts';
import { communityLinks, makerLinks, outsideLink, shortAddress } from './maker-links.ts';

const entry = (name: string, value: Markup | string): Markup => html`<div><dt>${name}</dt><dd>${value}</dd></div>`;

/**
 * Contacts and community links without an address drop out, while the site keeps its row and reads
 * as coming soon until it has one.
 */
function links(): Markup {
  const { site, contacts } = makerLinks;
  return html`<dl class="gloss">
    ${contacts
      .filter(({ mail }) => mail !== '')
      .map(({ mail, role }) => entry(translate(role), html`<a href="mailto:${mail}">${mail}</a>`))}
    ${entry(translate('Сайт'), site ? outsideLink(site, shortAddress(site)) : translate('скоро'))}
    ${communityLinks().map(({ label, text, url }) => entry(translate(label), outsideLink(url, translate(text))))}
  </dl>`;
}

/** Who makes the game, and how to reach them. */
export function openAbout(): void {
  const title = translate('Кто делает Morvane');
  const dialog = showDialog(html`<div class="panel about" role="dialog" aria-modal="true" aria-label="${title}">
    <h2>${title}</h2>
    <section>
      <h3>${translate('О компании')}</h3>
      <p>${translate('Нас немного, и мы любим города, стройки и честные цифры. Мы сделали игру, в которой дом можно построить неудачно и сразу взяться за следующий.')}</p>
    </section>
    ${links()}
    <div class="row"><button type="button" class="primary" id="aclose" data-close>${translate('Закрыть')}</button></div>
  </div>`);
  const close = dialog.querySelector<HTMLElement>('#aclose');
  close?.addEventListener('click', () => {
    closeDialog();
    playCue('close');
  });
  // The focus moves into the dialog, so that Enter closes it at once.
  close?.focus();
  playCue('open');
}
