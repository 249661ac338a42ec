import { hexToRgb } from '../../../base/colors.ts';
import { themeVar } from '../../../render/common/theme.ts';

const themeNames = ['bg', 'ink', 'muted', 'line', 'accent', 'good', 'bad', 'lit', 'warn', 'accent-text'] as const;

type ThemeName = (typeof themeNames)[number];
export interface GameTheme extends Readonly<Record<ThemeName, string>> {
  isNight: boolean;
}

/** As bright as an eye sees it, from 0 to 1. What isn't written in six digits counts as dark, like the page itself. */
function brightness(color: string): number {
  if (!/^#?[0-9a-f]{6}$/i.test(color)) return 0;
  const [red, green, blue] = hexToRgb(color);
  return (0.3 * red + 0.59 * green + 0.11 * blue) / 255;
}

/** The page's colours as they are now: a game keeps those with which it began. */
export function readTheme(): GameTheme {
  const colors = Object.fromEntries(themeNames.map((name) => [name, themeVar(`--${name}`)]));
  return { ...(colors as Record<ThemeName, string>), isNight: brightness(themeVar('--bg')) < 0.5 };
}
