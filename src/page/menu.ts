import { readStored } from '../base/stored.ts';
import { chooseLanguage, languageKey, languageTag } from '../i18n/language.ts';
import { afterPaint } from '../ui/common/after-paint.ts';
import { drawMuteButton } from '../ui/common/header/mute-button.ts';
import { drawThemeButton } from '../ui/common/header/theme-button.ts';
import { session } from '../ui/common/session.ts';
import { drawHomePage } from '../ui/hq/start/home-page.ts';
import { loadCareer } from '../world/saving/storage.ts';
import { writeFixedTexts } from './fixed-texts.ts';

chooseLanguage(readStored(languageKey));
document.documentElement.lang = languageTag();
window.morvaneStarted = 1;
writeFixedTexts();
drawMuteButton();
drawThemeButton();
session.career = loadCareer();
drawHomePage();
// It can be read, but not yet pressed.
document.body.inert = true;

const startGame = () => void import('./start.ts');
// Nobody waits for the picture of a page that is out of sight.
if (document.hidden) startGame();
else afterPaint(startGame);
