import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { currentLanguage, languages } from '../../../i18n/language.ts';
import { translate } from '../../../i18n/translate.ts';
import { area } from '../../common/areas.ts';
import { mapToolbar } from '../../common/map-toolbar.ts';
import { isMuted } from '../../common/sound.ts';
import { isDay } from '../../common/theme.ts';
import { menu } from './home-menu.ts';
import { savedCareer } from './saved-career.ts';

/** They stand in the header, but only here: a change begins the game anew. */
const languageButtons = (): Markup =>
  html`${languages.map(({ id, name, short, ready }) => {
    const isCurrent = id === currentLanguage();
    return html`<button type="button" class="${isCurrent && 'on'}" data-lang="${id}" aria-label="${name}"
      aria-pressed="${String(isCurrent)}" ${!ready && html`disabled`}>${short}</button>`;
  })}`;

/** Part of the page: a picture from a file would take the system's day or night, not the page's. */
const logo = (): Markup =>
  html`<svg class="logo" viewBox="32 32 192 192" role="img" aria-label="${translate('Логотип Morvane')}">
    <path d="M48 83 88 53V203H48ZM108 103H148V203H108ZM168 53 208 83V203H168Z" />
    <rect x="118" y="123" width="20" height="20" />
  </svg>`;

/** Everything that one can do at home. */
export const homeCard = (): Markup =>
  html`<div class="brand">
      ${logo()}
      <span class="label">${translate('Morvane · главная')}</span>
    </div>
    <h2 class="hero-title">${translate('Выберите игру')}</h2>
    ${menu()}
    <div class="homefoot">
      ${savedCareer()}
      <h3>${translate('Настройки')}</h3>
      <div class="row">
        <button type="button" class="ghost" id="sound">
          ${isMuted() ? translate('🔇 Звук выключен') : translate('🔊 Звук включён')}
        </button>
        <button type="button" class="ghost" id="daytime">
          ${isDay() ? translate('🔆 День') : translate('🌙 Ночь')}
        </button>
      </div>
    </div>`;

/** The home screen as one reads it. Its city and its controls follow. */
export function drawHomePage(): void {
  document.body.dataset.mode = 'home';
  write(area('acts'), html`<span class="act home">${translate('Главная')}</span>`);
  const picker = area('hdrlang');
  picker.setAttribute('aria-label', translate('Язык'));
  write(picker, languageButtons());
  write(
    area('screen'),
    html`<section class="hero home">${mapToolbar(false)}<div class="hero-card">${homeCard()}</div></section>`,
  );
}
