import { html } from '../../src/base/markup.ts';
import { write } from '../../src/base/write.ts';
import { inLanguage } from '../../src/i18n/language.ts';
import { session } from '../../src/ui/common/session.ts';
import { countryMapSvg } from '../../src/ui/hq/map/country-map.ts';
import { worldMonth } from '../../src/world/month.ts';
import { newCareer } from '../../src/world/new-career.ts';
import type { Look } from '../sheets.ts';

/** Rivals are building by then. */
const busyMonth = 20;

/** The country as the headquarters show it; `--only` names the chosen city and the seed: "fjord 12". */
export default function country(host: HTMLElement, { only, lang, width }: Look): void {
  const career = inLanguage(lang, () => newCareer(undefined, Number(only.match(/\d+/)?.[0] ?? 7)));
  while (career.month < busyMonth) worldMonth(career);
  session.career = career;
  session.headquarters.currentCity = only.match(/[a-z]+/)?.[0] ?? 'novo';
  host.style.width = `${Math.min(width, 800)}px`;
  write(host, html`<div class="country">${countryMapSvg()}</div>`);
}
