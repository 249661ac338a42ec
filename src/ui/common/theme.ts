import { keepStored } from '../../base/stored.ts';

/** Read by `boot.js`, which shows the page in its theme from the first moment. */
const themeKey = 'morvane.theme';

/** The page itself knows whether it is day; whoever draws asks it. */
export const isDay = () => document.documentElement.dataset.theme === 'light';

export function setDay(isOn: boolean): void {
  const root = document.documentElement;
  if (isOn) root.dataset.theme = 'light';
  else delete root.dataset.theme;
  // Controls fade into their colours, but not into another theme: they would trail behind the page.
  for (const animation of document.getAnimations()) if (animation instanceof CSSTransition) animation.finish();
  keepStored(themeKey, isOn ? 'light' : 'dark');
}
