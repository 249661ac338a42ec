import { html } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { currentLanguage, languages, setLanguage } from '../../../i18n/language.ts';
import { translate } from '../../../i18n/translate.ts';
import { area } from '../../common/areas.ts';
import { drawMuteButton } from '../../common/header/mute-button.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { isMuted, playCue, setMuted } from '../../common/sound.ts';
import { nightStreet } from './night-street.ts';

/** The languages stand in the header, but only here: a change begins the game anew. */
function drawLanguageButtons(): void {
  const picker = area('hdrlang');
  picker.setAttribute('aria-label', translate('Язык'));
  write(
    picker,
    html`${languages.map(({ id, name, short, ready }) => {
      const isCurrent = id === currentLanguage();
      return html`<button type="button" class="${isCurrent && 'on'}" data-lang="${id}" aria-label="${name}"
        aria-pressed="${String(isCurrent)}" ${!ready && html`disabled`}>${short}</button>`;
    })}`,
  );
  for (const button of picker.querySelectorAll<HTMLElement>('[data-lang]')) {
    button.onclick = () => {
      const { lang = '' } = button.dataset;
      if (lang === currentLanguage()) return;
      playCue('open');
      setLanguage(lang);
    };
  }
}

function toggleSound(): void {
  setMuted(!isMuted());
  drawMuteButton();
  showHomeScreen();
}

export function showHomeScreen(): void {
  session.round = { mode: 'home', act: -1, screen: screens.showHomeScreen };
  document.body.dataset.mode = 'home';
  write(area('acts'), html`<span class="act home">${translate('Главная')}</span>`);
  drawLanguageButtons();
  write(
    area('screen'),
    html`<section class="hero home">
      <div class="citybox">${nightStreet()}</div>
      <div class="hero-card">
        <div class="brand">
          <span class="logo" role="img" aria-label="${translate('Логотип Morvane')}"></span>
          <span class="label">${translate('Morvane · главная')}</span>
        </div>
        <h2 class="hero-title">${translate('Купить участок, построить дом, обойти соперников по прибыли')}</h2>
        <div class="homefoot">
          <h3>${translate('Настройки')}</h3>
          <div class="row">
            <button type="button" class="ghost" id="sound">
              ${isMuted() ? translate('🔇 Звук выключен') : translate('🔊 Звук включён')}
            </button>
          </div>
        </div>
      </div>
    </section>`,
  );
  area('screen').querySelector('#sound')?.addEventListener('click', toggleSound);
}
