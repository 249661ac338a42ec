/*
 * Shows close views of the land around one city, each centred on a place worth checking.
 * `placesOf` reads the laid-out country and names its places; `draw` makes a picture for each,
 * with a new scene on the picture's own context. The first part of `--only` picks the city and the
 * second is passed to `tiles` as its filter.
 */
import { isoPoint, newBounds } from '../../src/render/city/kit/projection.ts';
import { type Country, onAxis } from '../../src/render/city/outskirts/country.ts';
import { layOutCountry } from '../../src/render/city/outskirts/layout.ts';
import { runOf } from '../../src/render/city/outskirts/reach.ts';
import { cityTable } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { cityScene, paintCity } from './city-picture.ts';

const size = { width: 660, height: 400 };
const scale = 0.8;

/** Where the land of a city is easily spoilt: its hills, the ends of its roads and waters, its near side. */
function placesOf(country: Country): Record<string, readonly [x: number, y: number]> {
  const { highways, railway, river, hills, lakes, villages, scene } = country;
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  const places: Record<string, readonly [number, number]> = {};
  highways.forEach(({ ax, v, a0 }, i) => {
    // Only roads that begin at the very end of the run are shown. The number is the place in the
    // list, so it may skip: 'road 2' can appear without 'road 1'.
    if (a0 === runOf(country, ax)[0]) places[`road ${i + 1}`] = onAxis(ax, v, a0);
  });
  if (railway) places.railway = onAxis(railway.ax, railway.v, runOf(country, railway.ax)[0]);
  // A river winds, so its sideways position is asked for at the same end of the run that is shown.
  if (river) places.river = onAxis(river.ax, river.at(runOf(country, river.ax)[0]), runOf(country, river.ax)[0]);
  hills.forEach(({ x, y, kind }, i) => {
    // Counts over all hills and not by kind: a hill followed by terraces gives 'hill 1' and 'terr
    // 2'.
    places[`${kind} ${i + 1}`] = [x, y];
  });
  if (lakes[0]) places.lake = [lakes[0].x, lakes[0].y];
  const house = villages[0]?.[0];
  if (house) places.village = [house.x, house.y];
  places['near side'] = [maxX + 9, maxY + 9];
  places['left side'] = [minX + 4, maxY + 16];
  places['right side'] = [maxX + 16, minY + 4];
  return places;
}

/** The land around a city from near, piece by piece: `--only novo`, or `--only novo-hill` for its hills. */
export default function draw(host: HTMLElement, look: Look) {
  // `novo-hill` gives 'novo' and 'hill'. Empty parts are dropped, so no filter at all falls back
  // to 'novo' with all its places; anything after a second dash is ignored.
  const [shown = 'novo', piece = ''] = look.only.split('-').filter(Boolean);
  const scratch = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
  const pictures: Record<string, (ctx: CanvasRenderingContext2D) => void> = {};
  for (const city of cityTable.filter(({ id }) => id === shown)) {
    for (const [name, [x, y]] of Object.entries(placesOf(layOutCountry(cityScene(scratch, city, look))))) {
      pictures[name] = (ctx) => {
        // Fresh bounds stand in for a scene, so this call leaves those of the painted scene alone.
        const middle = isoPoint({ bounds: newBounds() }, x, y, 20);
        paintCity(cityScene(ctx, city, look), size.width, size.height, { middle, scale });
      };
    }
  }
  tiles(host, { ...look, only: piece }, size, pictures);
}
