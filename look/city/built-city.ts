import type { CityMapState } from '../../src/render/city/kit/scene.ts';
import type { World } from '../../src/world/records/world.ts';
import { type City, cityById, cityTable } from '../../src/world/tables/cities.ts';
import { playCareer } from '../../tools/career/play.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { cityScene, openingCamera, paintCity } from './city-picture.ts';
import { twelveSites } from './twelve-sites.ts';

const gap = 12;

/** As the map opens it, over the whole window. */
function showCity(host: HTMLElement, look: Look, city: City, request: Partial<CityMapState>) {
  const [width, height] = [look.width - 2 * gap, look.height - 2 * gap];
  const paint = (ctx: CanvasRenderingContext2D) => {
    const scene = cityScene(ctx, city, look, request);
    scene.vehicleCity = city.id;
    paintCity(scene, width, height, openingCamera(scene, width));
  };
  tiles(host, { ...look, only: '' }, { width, height }, { [city.id]: paint });
}

/** Every plot is built on. `--only fjord` names the city. */
export default function draw(host: HTMLElement, look: Look) {
  const city = cityById(look.only) ?? (cityTable[0] as City);
  showCity(host, look, city, twelveSites());
}

/** The city with most houses after fourteen years, as the career of a shrewd player leaves it. */
export function afterCareer(host: HTMLElement, look: Look) {
  const world: World = playCareer(11, { player: 'shrewd' });
  const housesIn = (id: string) => world.cities[id]?.built.length ?? 0;
  const fullest = Object.keys(world.cities).reduce((most, id) => (housesIn(id) > housesIn(most) ? id : most));
  const { map = [], built = [] } = world.cities[fullest] ?? {};
  showCity(host, look, cityById(fullest) as City, { map, devs: built, building: true });
}
