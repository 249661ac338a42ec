import { translate } from '../../../i18n/translate.ts';
import { area } from '../areas.ts';
import { redrawScreen, session } from '../session.ts';
import { isDay, setDay } from '../theme.ts';

/** The header's button for day and night says what is, and offers the opposite. */
export function drawThemeButton(): void {
  const button = area('theme');
  const label = isDay() ? translate('Включить ночь') : translate('Включить день');
  button.textContent = isDay() ? '🔆' : '🌙';
  button.setAttribute('aria-label', label);
  button.title = label;
}

export function toggleTheme(): void {
  setDay(!isDay());
  drawThemeButton();
  // It has a button of its own.
  if (session.mode === 'home') redrawScreen();
}
