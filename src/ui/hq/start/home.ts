import { html } from '../../../base/markup.ts';
import { makeRng, pickOne } from '../../../base/random.ts';
import { write } from '../../../base/write.ts';
import { currentLanguage, setLanguage } from '../../../i18n/language.ts';
import { translate } from '../../../i18n/translate.ts';
import { cityStyles } from '../../../render/common/city-styles.ts';
import { makePlotGrid } from '../../../sim/project/single-round-plots.ts';
import { area } from '../../common/areas.ts';
import { dropStorageWarning, saveAtOnce } from '../../common/autosave.ts';
import { toggleSound } from '../../common/header/mute-button.ts';
import { toggleTheme } from '../../common/header/theme-button.ts';
import { showSaveFlash } from '../../common/save-flash.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { downloadCareer } from '../../common/widgets/career-file.ts';
import { askYesNo } from '../../common/widgets/yes-no.ts';
import { startBackdrop } from './backdrop.ts';
import { careerKnown } from './career-on-disk.ts';
import { wireMenu } from './home-menu.ts';
import { drawHomePage, homeCard } from './home-page.ts';
import { wireSavedCareer } from './saved-career.ts';

const refusalTime = 15_000;

/** A single round is never saved. Between its first auction and its result there is something to lose. */
async function maySurelyLeave(): Promise<boolean> {
  const { act = -1 } = session.modeStash.single ?? {};
  if (act < 0 || act > 2) return true;
  return askYesNo(
    translate('Сменить язык?'),
    translate('Игра при этом перезапустится, и начатый раунд пропадёт.'),
    translate('Сменить язык'),
    true,
  );
}

/** The page has to begin anew to speak another language: what isn't saved by then is lost. */
async function changeLanguage(id: string): Promise<void> {
  if (!(await maySurelyLeave()) || !(await careerKnown())) return;
  const isKept = await saveAtOnce();
  // A player who didn't wait for a slow disk goes on as it was.
  if (session.mode !== 'home') return;
  if (isKept) {
    playCue('open');
    if (setLanguage(id)) return;
  }
  playCue('bad');
  dropStorageWarning();
  redrawCard();
  const flash = showSaveFlash(
    html`<p>
        ${translate('Язык не изменился: для этого игру надо перезапустить, а сохранить её сейчас некуда.')}
      </p>
      ${session.career && html`<div class="row"><button type="button" class="ghost">${translate('Скачать сохранение')}</button></div>`}`,
    refusalTime,
  );
  flash.querySelector('button')?.addEventListener('click', () => {
    if (session.career) void downloadCareer(session.career);
  });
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
}

function wireLanguageButtons(): void {
  for (const button of area('hdrlang').querySelectorAll<HTMLElement>('[data-lang]')) {
    button.onclick = () => {
      const { lang = '' } = button.dataset;
      if (lang !== currentLanguage()) void changeLanguage(lang);
    };
  }
}

function wireCard(card: Element): void {
  wireMenu(card);
  wireSavedCareer(card);
  card.querySelector('#sound')?.addEventListener('click', () => {
    toggleSound();
    document.getElementById('sound')?.focus();
  });
  card.querySelector('#daytime')?.addEventListener('click', () => {
    toggleTheme();
    document.getElementById('daytime')?.focus();
  });
}

/** The card alone: the screen keeps its city. */
function redrawCard(): void {
  const card = area('screen').querySelector('.hero-card');
  if (!card) return;
  write(card, homeCard());
  wireCard(card);
}

export function showHomeScreen(): void {
  if (session.round.mode === 'home') {
    redrawCard();
  } else {
    openCity();
    // When the game starts, the page shows it already.
    if (!document.querySelector('.hero.home')) drawHomePage();
    wireLanguageButtons();
    wireCard(area('screen'));
    startBackdrop();
  }
  screens.buildHeaderBar();
}
