import { hexToRgb, hslColor } from '../../base/colors.ts';
import type { Season } from '../../sim/records/project.ts';
import { cityTable } from '../../world/tables/cities.ts';

/** A colour, or anything else, by day and by night: day first in every table. */
export type Pair<T = string> = [day: T, night: T];

/** A colour of the page's theme, by the name of its style property. Also works where there is no page. */
export function themeVar(name: string): string {
  const root = globalThis.document?.documentElement;
  const value = root ? getComputedStyle(root).getPropertyValue(name).trim() : '';
  return value || '#888888';
}

/** Calls back at every change between day and night, before the page is painted again. */
export function followTheme(onChange: () => void, signal?: AbortSignal): void {
  const watcher = new MutationObserver(onChange);
  watcher.observe(document.documentElement, { attributeFilter: ['data-theme'] });
  signal?.addEventListener('abort', () => watcher.disconnect());
}

/** The pictures show night while the page itself is dark. */
export const isNight = (background: string) => hexToRgb(background).reduce((sum, channel) => sum + channel) < 300;

/** Snow lies in winter, except in regions that never see any. Not the same as "the season is winter". */
export const isSnowy = (season: Season, region: { warm?: boolean; mild?: boolean }) =>
  season === 'winter' && !region.warm && !region.mild;

/** Each city's own colour, worn by its trucks. The golden angle keeps neighbours in the table apart. */
export function cityColor(cityId: string | undefined, night = false): string {
  const place = cityTable.findIndex(({ id }) => id === cityId);
  if (place < 0) return night ? '#2f5f8a' : '#4f86b8';
  return hslColor((20 + 137.508 * place) % 360, 0.62, night ? 0.36 : 0.47);
}
