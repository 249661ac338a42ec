import { html, type Markup } from '../../base/markup.ts';
import { decimalComma } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import type { Location } from '../../sim/records/plan.ts';
import { locationClasses } from '../../sim/rules.ts';

/** What tells the plots apart on the map, beside their ground. */
const plotSigns: Readonly<Record<Location, () => Markup | false>> = {
  metro: () => html`<circle cx="12" cy="6" r="5.5" fill="var(--bad)" /><text x="12" y="8.8">${translate('М')}</text>`,
  park: () => html`<circle cx="8" cy="5.5" r="3.2" fill="#4f9457" /><circle cx="15" cy="4.5" r="3.2" fill="#4f9457" />`,
  ordinary: () => false,
  industry: () => html`<path d="M9 1h3v6h5v3H9z" fill="#a8715a" />`,
};

/** A plot as the map shows it: its ground takes the colour that it has in this city, season and light. */
const plotIcon = (location: Location): Markup =>
  html`<svg viewBox="0 0 24 16" aria-hidden="true">
    <path d="M12 4l11.5 6L12 16 .5 10z" fill="var(--ground-${location})" stroke="var(--line)" stroke-width=".5" />
    ${plotSigns[location]()}
  </svg>`;

function legendMarkup(): Markup {
  const locations = Object.keys(locationClasses) as Location[];
  return html`<div class="row muted legend">
    ${locations.map((location) => {
      const { name, mult } = locationClasses[location];
      return html`<span
        >${plotIcon(location)}${translate(name)}
        <span class="num">×${decimalComma(mult)}</span></span
      >`;
    })}
  </div>`;
}

/** The map as a screen places it; `mountCityMap` then brings it to life. */
export const mapToolbar = (hasLegend = true): Markup =>
  html`<div class="citybox">
      <canvas class="city" id="city" role="img" aria-label="${translate('Карта города')}"></canvas>
      <div class="zoomctl" role="group" aria-label="${translate('Масштаб карты')}">
        <button type="button" class="iconbtn" data-zoom="in" aria-label="${translate('Приблизить')}">+</button>
        <button type="button" class="iconbtn" data-zoom="out" aria-label="${translate('Отдалить')}">−</button>
        <button type="button" class="iconbtn" data-zoom="reset" aria-label="${translate('Вернуть вид')}" hidden>
          1×
        </button>
      </div>
    </div>
    ${hasLegend && legendMarkup()}`;
