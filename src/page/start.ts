import { chooseLanguage, languageKey, languageTag } from '../i18n/language.ts';
import { setStaffSource } from '../sim/decisions/staff.ts';
import { saveWhenLeaving, storageWarning } from '../ui/common/autosave.ts';
import { watchLayout } from '../ui/common/compact-layout.ts';
import { goHome } from '../ui/common/modes.ts';
import { registerScreens } from '../ui/common/screens.ts';
import { session } from '../ui/common/session.ts';
import { requestSaveService } from '../ui/common/widgets/file-export.ts';
import { disarmOnOutsidePress } from '../ui/common/widgets/two-tap.ts';
import { showHomeScreen } from '../ui/hq/start/home.ts';
import { loadCareer, onSaveFailure } from '../world/saving/storage.ts';
import { wirePageControls } from './controls.ts';
import { writeFixedTexts } from './fixed-texts.ts';
import { prepareRotatePrompt } from './rotate-prompt.ts';

function storedLanguage(): string | null {
  try {
    return localStorage.getItem(languageKey);
  } catch {
    return null;
  }
}

/**
 * The whole start, in its fixed order. What a new part of the game needs at start-up becomes a line here;
 * its screens go into the table. A screen with a tour is registered as `followed(showIt, offerItsTour)`.
 */
function startGame(): void {
  chooseLanguage(storedLanguage());
  document.documentElement.lang = languageTag();
  window.morvaneStarted = 1;
  void requestSaveService();

  registerScreens({
    showHomeScreen,
    // Asked at every change of mode. Nothing stands there yet.
    buildHeaderBar() {},
    closeNewsPanels() {},
    resumeActiveProject: () => false,
  });

  disarmOnOutsidePress();
  prepareRotatePrompt();
  session.career = loadCareer();
  watchLayout();
  setStaffSource(() => session.round.world?.player.staff);
  onSaveFailure(storageWarning);
  saveWhenLeaving();
  writeFixedTexts();
  wirePageControls();
  goHome();
}

startGame();
