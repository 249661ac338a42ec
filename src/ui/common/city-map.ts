import type { CityMapState, MapRequest } from '../../render/city/kit/scene.ts';
import { type CityMapController, cityPicture, createCityMap, showBareLand } from '../../render/city/view/map.ts';
import type { Location } from '../../sim/records/plan.ts';
import type { Season } from '../../sim/records/project.ts';
import { calendarMonth, seasonOf } from '../../sim/seasons.ts';
import { cityById, cityStyle } from '../../world/tables/cities.ts';
import { afterPaint } from './after-paint.ts';
import { clockBlocked, type RoundState, session } from './session.ts';

/** The map on the present screen, and what the screen asks of it; it may change the request in place. */
export let cityMapController: CityMapController | null = null;
export let mapRequest: MapRequest = {};

/** The season outside: on the building site, or else in the world. */
export function viewSeason(): Season {
  const { act = -1, player, world } = session.round;
  if (act >= 2 && player && 'cal0' in player) return seasonOf(calendarMonth(player));
  return world ? seasonOf(world.month % 12) : 'summer';
}

function showGround(colors: Readonly<Record<Location, string>>): void {
  for (const [location, color] of Object.entries(colors)) {
    document.documentElement.style.setProperty(`--ground-${location}`, color);
  }
}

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

/** The plots and the box of the map that goes on from one screen to the next. It may be about to start. */
let kept: { plots: RoundState['map']; box: Element } | null = null;

function endCityMap(): void {
  cityMapController?.destroy();
  cityMapController = null;
  kept = null;
}

/** The way back is for a player who has moved the map. */
function showReset(): void {
  const button = document.querySelector<HTMLElement>('[data-zoom="reset"]');
  if (button) button.hidden = !cityMapController?.zoomed;
}

/** Has the map of the present screen look elsewhere. The player's own zoom stays behind. */
export function aimMap(view: Pick<MapRequest, 'focus' | 'zoom' | 'zoomLift'>): void {
  Object.assign(mapRequest, view);
  cityMapController?.reset();
  showReset();
}

const looksElsewhere = ({ focus, zoom, zoomLift }: MapRequest): boolean =>
  (focus ?? null) !== (mapRequest.focus ?? null) || zoom !== mapRequest.zoom || zoomLift !== mapRequest.zoomLift;

/**
 * Brings the map of the screen that was just drawn to life. While the plots stay the same, the living map moves on to
 * it. A new one follows the rest of the page, and its first picture grows in steps: what the player came to do never
 * waits for the city.
 */
export function mountCityMap(request: MapRequest): void {
  const box = document.querySelector('.citybox');
  if (!box) throw new Error('The screen has no map: it has to write mapToolbar() first.');
  const { map: plots } = session.round;
  const isElsewhere = looksElsewhere(request);
  mapRequest = { ...request };
  if (kept && kept.plots === plots) {
    if (kept.box !== box) box.replaceWith(kept.box);
    if (isElsewhere) cityMapController?.reset();
    showReset();
    return;
  }

  endCityMap();
  const next = { plots, box };
  kept = next;
  const canvas = box.querySelector('canvas') as HTMLCanvasElement;
  requestAnimationFrame(() => showBareLand(canvas, readCityState()));
  afterPaint(() => {
    if (kept !== next) return;
    // Somebody may have left before it was there.
    if (canvas.isConnected) startCityMap(canvas);
    else kept = null;
  });
}

/** The round with the looks of its city. */
function readCityState(): CityMapState {
  const { map = [], style, size } = session.round;
  const city = cityById(map[0]?.city ?? '');
  return { style: style ?? cityStyle(city?.id ?? ''), size: size ?? city?.size ?? 'mid', ...readMapState() };
}

/** The city of the round from another place, whatever the player has done to the map on the screen. */
export const takeCityPicture = (view: MapRequest, width: number, height: number): Promise<HTMLCanvasElement> =>
  cityPicture({ ...readCityState(), ...view }, width, height);

function startCityMap(canvas: HTMLCanvasElement): void {
  let controller: CityMapController;
  try {
    controller = createCityMap(canvas, readCityState, showGround);
  } catch (error) {
    // The rest of the screen can be played without a picture.
    console.error(error);
    endCityMap();
    return;
  }
  cityMapController = controller;
  // A graphics driver that restarts, as some do after sleep, takes along every picture that the map keeps.
  canvas.oncontextrestored = () => {
    if (cityMapController !== controller) return;
    controller.destroy();
    startCityMap(canvas);
  };

  const actions: Record<string, () => void> = {
    in: () => controller.zoom(zoomStep),
    out: () => controller.zoom(1 / zoomStep),
    reset: () => controller.reset(),
  };
  for (const button of canvas.parentElement?.querySelectorAll<HTMLElement>('[data-zoom]') ?? []) {
    button.onclick = () => {
      actions[button.dataset.zoom ?? '']?.();
      showReset();
    };
  }
  const showResetSoon = () => void setTimeout(showReset, 30);
  canvas.onpointerup = showResetSoon;
  canvas.onwheel = showResetSoon;
  showReset();
}
