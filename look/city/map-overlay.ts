/*
 * Draws the city map with its overlay in six prepared states, one tile for each entry of views.
 * Every tile gets a new scene, but the plots and houses are the same objects in all of them. A
 * painter sets the clock and state first, then the camera, paints the city, emits the messages
 * unless the view is quiet, and draws the overlay last so that it lies on top.
 */
import { mapHeight, mapWidth } from '../../src/render/city/kit/projection.ts';
import type { CityMapScene, CityMapState } from '../../src/render/city/kit/scene.ts';
import { drawMapOverlay } from '../../src/render/city/view/overlay.ts';
import { emit } from '../../src/render/city/view/popups.ts';
import type { Location, Plot } from '../../src/sim/records/plan.ts';
import type { Project } from '../../src/sim/records/project.ts';
import { cityById } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { cityScene, openingCamera, paintCity } from './city-picture.ts';

const locations: Location[] = ['metro', 'park', 'ordinary', 'industry'];

/**
 * A grid four wide and three deep in which all but the owner is worked out from the id. Plot 5
 * lies at x 1, y 1, is ordinary because (5 + 1) % 4 is 2, starts at 415 and allows 14 floors.
 * Adding y shifts the kinds by one in each row, so that no column repeats a kind. The owned ids
 * must match the houses in devs.
 */
const plots = Array.from({ length: 12 }, (_, id): Plot => {
  const [x, y] = [id % 4, Math.floor(id / 4)];
  const loc = locations[(id + y) % 4] as Location;
  return {
    id,
    x,
    y,
    loc,
    startPrice: 240 + 35 * id,
    maxFloors: 9 + id,
    owner: [1, 5, 6, 10].includes(id) ? `${id}` : null,
  };
});

/**
 * The id picks the plot and sets the progress: house 5 is half built, house 10 is at 1. The cast
 * lets the other fields of a Project stay absent.
 */
const house = (id: number, more: Partial<Project>) =>
  ({ id: `${id}`, plot: plots[id], progress: 0.1 * id, month: 14, ...more }) as Project;

const player = house(5, { name: 'Северный двор', jk: 'Липовая аллея', prepShare: 0.15, finishShare: 0.12 });
const devs = [
  player,
  house(1, { name: 'Монолит-Инвест' }),
  house(6, { name: 'Klinker & Söhne', jk: 'Hofgarten' }),
  house(10, { name: '大地建設', done: true }),
];

const base = { map: plots, devs, player, building: true };

/** What a screen asks for, and how near it looks. */
const views: Record<string, { state: Partial<CityMapState>; zoom: number; clock: number; isQuiet?: boolean }> = {
  'headquarters, plane and birds': { state: base, zoom: 1, clock: 32_000 },
  'auction with prices': { state: { ...base, building: false, showPrices: true, lots: plots }, zoom: 1, clock: 50_000 },
  'building, with messages': { state: base, zoom: 1.9, clock: 32_000 },
  'far away': { state: { ...base, devs: [] }, zoom: 0.5, clock: 58_000 },
  'very near': { state: { ...base, devs: [] }, zoom: 4, clock: 58_000 },
  'plots of every kind': { state: { ...base, devs: [] }, zoom: 2.6, clock: 58_000, isQuiet: true },
};

function sendMessages(scene: CityMapScene) {
  emit(scene, 5, '7 этаж', 'work', -300);
  emit(scene, 5, 'дефект устранён', 'good', -700);
  emit(scene, 5, 'спор с ГП', 'warn', -1000);
  emit(scene, 5, 'акт утерян', 'lost', -400, true);
  emit(scene, 5, 'акт подписан', 'doc', -900, true);
  emit(scene, 5, '?', 'sink', -600);
  emit(scene, 6, '12 этаж', 'work', -500, true);
  emit(scene, 6, 'иск дольщиков', 'bad', -900);
  emit(scene, 6, 'пауза: событие', 'info', -200);
}

/** The map as its screens show it: weather, labels and messages over the city. */
export default function draw(host: HTMLElement, look: Look) {
  const city = cityById(look.region || 'novo');
  if (!city) throw new Error('--region takes the id of a city here: --region fjord');
  const size = { width: mapWidth, height: mapHeight };
  const pictures = Object.entries(views).map(([name, { state, zoom, clock, isQuiet }]) => {
    const paint = (ctx: CanvasRenderingContext2D) => {
      const scene = cityScene(ctx, city, look);
      scene.mapClock = clock;
      // The view goes over base, so it names only what differs: with empty devs the player of base
      // still remains.
      Object.assign(scene.initialState, base, state);
      const { middle, scale } = openingCamera(scene, mapWidth);
      // The camera and paintCity must get the same enlarged scale, or labels and city would drift
      // apart.
      Object.assign(scene.cameraView, { ...middle, s: scale * zoom });
      paintCity(scene, mapWidth, mapHeight, { middle, scale: scale * zoom });
      if (!isQuiet) sendMessages(scene);
      drawMapOverlay(scene, scene.initialState, 0, performance.now());
    };
    return [name, paint] as const;
  });
  tiles(host, look, size, Object.fromEntries(pictures));
}
