import { makeRng } from '../src/base/random.ts';
import { forecastProject } from '../src/sim/forecast.ts';
import { monthStep } from '../src/sim/month/step.ts';
import { contractorOffers } from '../src/sim/project/contractors.ts';
import { topVendorStack } from '../src/sim/software/catalogue.ts';
import { randomHouse } from '../tests/sim/random-house.ts';
import { plainPlan, plainPlot } from '../tests/sim/sample-house.ts';

const repeats = 20;

/** One forecast, as the preparation screen asks for it again and again while a slider moves. */
export function forecastTime(): number {
  const plan = plainPlan({ tools: { ...topVendorStack } });
  const offers = contractorOffers(makeRng(1));
  const forecasts = () => {
    for (let i = 0; i < repeats; i++) forecastProject(plainPlot(), plan, offers, {}, 20, 200);
  };
  forecasts(); // Not timed: the engine first has to see what is hot.
  const start = performance.now();
  forecasts();
  return (performance.now() - start) / repeats;
}

const houses = 300;

/** Seconds for a million months of houses of every kind. */
export function millionMonths(): number {
  let months = 0;
  const start = performance.now();
  for (let seed = 0; seed < houses; seed++) {
    const house = randomHouse(seed);
    const rng = makeRng(seed);
    for (; !house.done; months++) monthStep(house, rng);
  }
  return ((performance.now() - start) / 1000 / months) * 1e6;
}
