import type { CityMapScene, CityMapState, ViewTransform } from '../kit/scene.ts';
import { finishedHouses } from './plot-houses.ts';

// When a still picture is out of date: two equal keys mean that it still holds.

/** What the picture shows. Houses that are planned or under way are no part of it. */
export function sceneKeyOf({ dark, season }: CityMapScene, state: CityMapState): string {
  const { map, lots } = state;
  return [
    dark ? 'd' : 'l',
    season,
    finishedHouses(state).map(({ plot }) => plot.id),
    // A plot that is sold loses its outline, and its metro entrance.
    map.map(({ owner }) => (owner ? 1 : 0)),
    lots?.map(({ id }) => id),
  ].join('|');
}

/** From where it shows it. */
export function cameraKeyOf({ mainCtx: { canvas } }: CityMapScene, [scale, , , , e, f]: ViewTransform): string {
  return `${canvas.width}x${canvas.height}:${scale.toFixed(5)}:${e.toFixed(2)}:${f.toFixed(2)}`;
}
