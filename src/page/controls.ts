import { area } from '../ui/common/areas.ts';
import { toggleSound } from '../ui/common/header/mute-button.ts';
import { toggleTheme } from '../ui/common/header/theme-button.ts';
import { goHome } from '../ui/common/modes.ts';
import { screens } from '../ui/common/screens.ts';
import { playCue } from '../ui/common/sound.ts';

/** Everything that looks like a button clicks, whatever else it does. */
export const clickable = 'button, .btnlike, summary, [role=button], [role=radio], [role=tab]';

/** The buttons that are always there, and the click that all buttons share. */
export function wirePageControls(): void {
  area('home').addEventListener('click', goHome);
  area('mute').addEventListener('click', toggleSound);
  area('theme').addEventListener('click', toggleTheme);
  area('help').addEventListener('click', () => screens.openHelp());

  document.addEventListener(
    'click',
    ({ target }) => {
      if (target instanceof Element && target.closest(clickable)) playCue('click');
    },
    { capture: true },
  );
}
