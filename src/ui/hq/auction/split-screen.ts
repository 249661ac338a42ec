import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import type { MapRequest } from '../../../render/city/kit/scene.ts';
import { area } from '../../common/areas.ts';
import { mapRequest, mountCityMap } from '../../common/city-map.ts';
import { mapToolbar } from '../../common/map-toolbar.ts';
import { session } from '../../common/session.ts';

/** Whether the map on screen is that of the round's plots. */
const isMapShown = (): boolean =>
  document.querySelector('.bidding canvas') !== null && !!session.round.map?.some((plot) => plot === mapRequest.focus);

/** City at the left, auction at the right. Returns the panel for its controls. */
export function showBidding(content: Markup, request: MapRequest, hasLegend = true): HTMLElement {
  const screen = area('screen');
  if (!isMapShown()) {
    // From one city to the next the player stays where he was.
    if (!screen.querySelector('.bidding')) scrollTo(0, 0);
    write(
      screen,
      html`<div class="stage bidding">
        <section class="panel plotmap">${mapToolbar()}</section>
        <section class="panel bidpanel"></section>
      </div>`,
    );
  }
  screen.querySelector('.legend')?.toggleAttribute('hidden', !hasLegend);
  const panel = screen.querySelector<HTMLElement>('.bidpanel');
  if (!panel) throw new Error('The auction has no panel: it stands beside its map.');
  write(panel, content);
  mountCityMap(request);
  return panel;
}
