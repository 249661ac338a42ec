import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { windowSettings } from './window-settings.ts';

const theme = `@import url("resource:///org/gtk/libgtk/theme/Adwaita/gtk-contained-dark.css");
.background { background-color: ${windowSettings.background}; }
`;

/**
 * Linux paints a window that is still empty in the colour of the desktop's theme. The game brings a theme with its
 * own colour; the answer is the environment in which the browser finds it.
 */
export function prepareTheme(browser: string, profile: string): NodeJS.ProcessEnv {
  // Ubuntu's Chromium sees no themes but those it came with.
  if (browser.startsWith('/snap/')) return { GTK_THEME: 'Adwaita:dark' };
  const folder = join(profile, 'themes/Morvane/gtk-3.0');
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'gtk.css'), theme);
  const others = process.env.XDG_DATA_DIRS || '/usr/local/share:/usr/share';
  return { GTK_THEME: 'Morvane', XDG_DATA_DIRS: `${profile}:${others}` };
}
