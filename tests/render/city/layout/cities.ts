/*
 * Lays out whole cities on a recording context for the tests; `cities` is built once when the
 * module loads and its scenes are shared, while each call of `cityOf` or `layOut` gives a new one.
 */
import { type CityMapState, newScene } from '../../../../src/render/city/kit/scene.ts';
import { layOutCity } from '../../../../src/render/city/layout/city.ts';
import { type CityId, cityById, cityTable } from '../../../../src/world/tables/cities.ts';
import { recordingContext } from '../../recording-context.ts';

export const layOut = (state: Partial<CityMapState>) => {
  const scene = newScene(recordingContext(), { map: [], devs: [], ...state });
  layOutCity(scene);
  return scene;
};

export const cityOf = (id: CityId) => {
  const { style, size } = cityById(id) as NonNullable<ReturnType<typeof cityById>>;
  return layOut({ city: id, style, size });
};

/** All cities of the country, by their id. */
export const cities = cityTable.map(({ id }) => [id as CityId, cityOf(id as CityId)] as const);
