import { html, type Markup } from '../../base/markup.ts';
import { decimalComma } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import type { CityMapState, MapRequest } from '../../render/city/kit/scene.ts';
import { type CityMapController, createCityMap } from '../../render/city/view/map.ts';
import type { Location } from '../../sim/records/plan.ts';
import type { Season } from '../../sim/records/project.ts';
import { locationClasses } from '../../sim/rules.ts';
import { calendarMonth, seasonOf } from '../../sim/seasons.ts';
import { cityById, cityStyle } from '../../world/tables/cities.ts';
import { clockBlocked, session } from './session.ts';

/** The map on the present screen, and what the screen asks of it; it may change the request in place. */
export let cityMapController: CityMapController | null = null;
export let mapRequest: MapRequest = {};

/** The season outside: on the building site, or else in the world. */
export function viewSeason(): Season {
  const { act = -1, player, world } = session.round;
  if (act >= 2 && player && 'cal0' in player) return seasonOf(calendarMonth(player));
  return world ? seasonOf(world.month % 12) : 'summer';
}

function legendMarkup(): Markup {
  const locations = Object.keys(locationClasses) as Location[];
  return html`<div class="row muted legend">
    ${locations.map((location) => {
      const { name, mult } = locationClasses[location];
      return html`<span
        ><i style="background: var(--${location})"></i>${translate(name)}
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

/** A key without a value would hide what the round says. */
const givenKeys = (request: MapRequest): MapRequest =>
  Object.fromEntries(Object.entries(request).filter(([, value]) => value !== undefined));

/** What the map shows at this moment: the round as it stands, and over it what the screen asks for. */
export function readMapState(): CityMapState {
  const { act = -1, map = [], devs = [], player, lots } = session.round;
  return {
    map,
    devs,
    player,
    lots: act <= 0 ? lots : null,
    building: act >= 2,
    season: viewSeason(),
    city: map[0]?.city,
    paused: clockBlocked(),
    ...givenKeys(mapRequest),
  };
}

/** What one press on + or − does to a map or a building site. */
export const zoomStep = 1.6;

/** Starts the map of the screen that was just drawn, in place of the last one. */
export function mountCityMap(request: MapRequest): void {
  cityMapController?.destroy();
  cityMapController = null;
  mapRequest = request;
  const canvas = document.querySelector<HTMLCanvasElement>('canvas#city');
  if (!canvas) throw new Error('The screen has no map: it has to write mapToolbar() first.');

  const { map = [], style, size } = session.round;
  const city = cityById(map[0]?.city ?? '');
  const look = { style: style ?? cityStyle(city?.id ?? ''), size: size ?? city?.size ?? 'mid' };
  const controller = createCityMap(canvas, () => ({ ...look, ...readMapState() }));
  cityMapController = controller;

  const buttons = [...(canvas.parentElement?.querySelectorAll<HTMLElement>('[data-zoom]') ?? [])];
  const showReset = () => {
    for (const button of buttons) if (button.dataset.zoom === 'reset') button.hidden = !controller.zoomed;
  };
  const actions: Record<string, () => void> = {
    in: () => controller.zoom(zoomStep),
    out: () => controller.zoom(1 / zoomStep),
    reset: () => controller.reset(),
  };
  for (const button of buttons) {
    button.onclick = () => {
      actions[button.dataset.zoom ?? '']?.();
      showReset();
    };
  }
  // Assigned, not added: a screen may start its map anew on the same canvas.
  const showResetSoon = () => void setTimeout(showReset, 30);
  canvas.onpointerup = showResetSoon;
  canvas.onwheel = showResetSoon;
  showReset();
}
