import { html } from '../../../base/markup.ts';
import { makeRng, pickOne } from '../../../base/random.ts';
import { write } from '../../../base/write.ts';
import { currentLanguage, languages, setLanguage } from '../../../i18n/language.ts';
import { translate } from '../../../i18n/translate.ts';
import { cityStyles } from '../../../render/common/city-styles.ts';
import { makePlotGrid } from '../../../sim/project/plot-grid.ts';
import { area } from '../../common/areas.ts';
import { flushAutosave } from '../../common/autosave.ts';
import { mapToolbar, mountCityMap } from '../../common/city-map.ts';
import { drawMuteButton } from '../../common/header/mute-button.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { isMuted, playCue, setMuted } from '../../common/sound.ts';
import { hasModes, menu, wireMenu } from './home-menu.ts';
import { savedCareer, wireSavedCareer } from './saved-career.ts';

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
      flushAutosave();
      playCue('open');
      setLanguage(lang);
    };
  }
}

function toggleSound(): void {
  setMuted(!isMuted());
  drawMuteButton();
  showHomeScreen();
  document.getElementById('sound')?.focus();
}

/** The city behind the card: the same plan every time, in another manner of building at every visit. */
function openCity(): void {
  const r = makeRng(11);
  session.round = {
    mode: 'home',
    screen: screens.showHomeScreen,
    act: -1,
    r,
    map: makePlotGrid(r),
    devs: [],
    lots: [],
    mods: {},
    style: pickOne(Math.random, Object.keys(cityStyles)),
    size: 'big',
  };
  write(area('screen'), html`<section class="hero home">${mapToolbar(false)}<div class="hero-card"></div></section>`);
}

/** The menu must not wait for the city: it is on screen one frame earlier. */
function startCity(): void {
  const { round } = session;
  const start = () => {
    if (session.round === round) mountCityMap({ zoom: 0.78 });
  };
  requestAnimationFrame(() => requestAnimationFrame(start));
}

function drawCard(): void {
  const card = area('screen').querySelector('.hero-card');
  if (!card) return;
  write(
    card,
    html`<div class="brand">
        <span class="logo" role="img" aria-label="${translate('Логотип Morvane')}"></span>
        <span class="label">${translate('Morvane · главная')}</span>
      </div>
      <h2 class="hero-title">
        ${
          hasModes()
            ? translate('Выберите игру')
            : translate('Купить участок, построить дом, обойти соперников по прибыли')
        }
      </h2>
      ${menu()}
      <div class="homefoot">
        ${savedCareer()}
        <h3>${translate('Настройки')}</h3>
        <div class="row">
          <button type="button" class="ghost" id="sound">
            ${isMuted() ? translate('🔇 Звук выключен') : translate('🔊 Звук включён')}
          </button>
        </div>
      </div>`,
  );
  wireMenu(card);
  wireSavedCareer(card);
  card.querySelector('#sound')?.addEventListener('click', toggleSound);
}

export function showHomeScreen(): void {
  // Drawn again during the same visit, the screen keeps its city.
  const isNewVisit = session.round.mode !== 'home';
  document.body.dataset.mode = 'home';
  write(area('acts'), html`<span class="act home">${translate('Главная')}</span>`);
  drawLanguageButtons();
  if (isNewVisit) openCity();
  drawCard();
  if (isNewVisit) startCity();
  screens.buildHeaderBar();
}
