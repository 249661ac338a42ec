import { translate } from '../../../i18n/translate.ts';
import { area } from '../areas.ts';
import { redrawScreen, session } from '../session.ts';
import { isMuted, playCue, setMuted } from '../sound.ts';

/** The header's sound button says what is, and offers the opposite. */
export function drawMuteButton(): void {
  const button = area('mute');
  const label = isMuted() ? translate('Включить звук') : translate('Выключить звук');
  button.textContent = isMuted() ? '🔇' : '🔊';
  button.setAttribute('aria-label', label);
  button.title = label;
}

export function toggleSound(): void {
  setMuted(!isMuted());
  drawMuteButton();
  if (!isMuted()) playCue('select');
  // It has a sound button of its own.
  if (session.mode === 'home') redrawScreen();
}
