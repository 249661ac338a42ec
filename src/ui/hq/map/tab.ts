import { html, type Markup } from '../../../base/markup.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { idleMonth } from '../../../world/month.ts';
import { saveCareer } from '../../../world/saving/storage.ts';
import { cityTable, countryName } from '../../../world/tables/cities.ts';
import { area } from '../../common/areas.ts';
import { mountCityMap } from '../../common/city-map.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { builtHouseCard } from './built-house.ts';
import { isFree, presentCity, townColumn, townOverview } from './city-panel.ts';
import { contractProgressModal, isHeadquartersShown } from './contract-dialog.ts';
import { countryMapSvg } from './country-map.ts';
import { sideContractsPanel, wireSideContracts } from './side-contracts.ts';

function countryColumn(hint: string): Markup {
  const cities = plural(cityTable.length, 'город', 'города', 'городов');
  return html`<div class="landcol">
    <h2>${translate('{0}: {1}', [countryName(), cities])}</h2>
    <div class="country">${countryMapSvg()}</div>
    <p class="hint">${hint}</p>
  </div>`;
}

/** The section in which a career moves on: the country, a city with its plots, and work between two houses. */
export function mapTab(): Markup {
  const { career: world } = session;
  if (!world) return html``;
  return html`<div class="stage hqmap">
    <section class="panel mapsec">
      ${countryColumn(
        translate(
          'Цифра у города: сколько участков выставлено. Новые участки появляются по ходу игры, о них пишут в новостях.',
        ),
      )}
      ${townColumn(world, presentCity())}
    </section>
    ${sideContractsPanel()}
  </div>`;
}

/** Lets every marker of the country inside `host` choose its city, by hand and by keyboard. */
export function wireCityMarkers(host: ParentNode, redraw: () => void): void {
  for (const marker of host.querySelectorAll<SVGElement>('[data-city]')) {
    const choose = () => {
      session.headquarters.currentCity = marker.dataset.city ?? '';
      redraw();
    };
    marker.addEventListener('click', choose);
    marker.addEventListener('keydown', (event) => {
      if (event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      choose();
    });
  }
}

/** After a restart the running contract goes on by itself, once the player sees where he is. */
const contractDelay = 300;

export function wireMapTab(): void {
  const { career: world } = session;
  if (!world) return;
  const screen = area('screen');
  const city = presentCity();
  const { map = [], built = [] } = world.cities[city.id] ?? {};
  wireCityMarkers(screen, () => screens.showHeadquarters('map'));
  for (const button of screen.querySelectorAll<HTMLElement>('[data-lot]')) {
    const plot = map.find(({ id }) => id === Number(button.dataset.lot));
    if (plot) button.addEventListener('click', () => screens.showLotAuction(plot));
  }
  for (const chip of screen.querySelectorAll<HTMLElement>('[data-built]')) {
    const house = built[Number(chip.dataset.built)];
    if (house) chip.addEventListener('click', () => builtHouseCard(house));
  }
  wireSideContracts();
  screen.querySelector('#wait')?.addEventListener('click', waitMonth);
  mountCityMap({ zoom: 0.92, zoomLift: 30, building: true, showPrices: true });
  if (world.player.gigRun) {
    setTimeout(() => {
      if (isHeadquartersShown()) contractProgressModal();
    }, contractDelay);
  }
}

/** A month without a house of one's own. */
function waitMonth(): void {
  const { career: world } = session;
  if (!world || !isFree(world)) return;
  idleMonth(world);
  // The results that follow save nothing.
  if (world.player.over) saveCareer(world);
  playCue('click');
  screens.showHeadquarters('map');
}

/** The same section over the building site, where there is no money for a second house. */
export function overlayMapPanel(): Markup {
  const { career: world } = session;
  if (!world) return html``;
  return html`<section class="panel mapsec">
    ${countryColumn(translate('Пока дом строится, участки можно только присматривать: торги откроются после сдачи.'))}
    ${townOverview(world, presentCity())}
  </section>`;
}
