import type { CityMapScene } from '../kit/scene.ts';
import type { Outskirts } from './country.ts';
import { layOutCountry } from './layout.ts';
import { countryMovers } from './movers.ts';
import { countryPlan } from './plan.ts';

/** The country around a city that is laid out already. Call it once for each map. */
export function createOutskirts(scene: CityMapScene): Outskirts {
  const country = layOutCountry(scene);
  return {
    plan: (view) => countryPlan(country, view),
    draw(view) {
      for (const step of countryPlan(country, view)) step();
    },
    movers: countryMovers(country),
  };
}
