/*
 * Builds a map state with a house on every plot, the same at each call because the seed is fixed.
 * Styles, shapes, phases and progress all follow from the index.
 */
import { makeRng } from '../../src/base/random.ts';
import type { CityMapState } from '../../src/render/city/kit/scene.ts';
import { type FacadeKey, facadeStyles } from '../../src/render/common/facades.ts';
import { makePlotGrid } from '../../src/sim/project/single-round-plots.ts';
import type { Plan } from '../../src/sim/records/plan.ts';
import { sampleHouse } from '../../tests/sim/sample-house.ts';

const styles = Object.keys(facadeStyles) as FacadeKey[];
const shapes = ['bar', 'lshape', 'terrace', 'podium', 'ushape', 'round'];

/** A city in which every plot is built on: twelve houses of every kind, each at another stage. The fifth is the player's. */
export function twelveSites(): Pick<CityMapState, 'map' | 'devs' | 'player' | 'building'> {
  // The player's plot is found by id here but by index in devs[4] below, so ids must run in the
  // order of the grid.
  const map = makePlotGrid(makeRng(11)).map((plot) => ({ ...plot, owner: plot.id === 4 ? 'p' : `r${plot.id}` }));
  const devs = map.map((plot, i) => {
    const plan: Partial<Plan> = {
      floors: 7 + ((5 * i) % 10),
      phases: i % 4 === 3 ? 2 + (i % 3) : 1,
      cls: i % 2 === 0 ? 'comfort' : 'business',
    };
    const house = sampleHouse({ id: plot.owner ?? '', plot, plan });
    Object.assign(house.plan, { style: styles[i % styles.length], arch: shapes[i % shapes.length] });
    // For twelve plots 5 * i % 12 takes each value from 0 to 11 once, spreading progress evenly
    // from 0.04 to 0.96 in mixed order.
    return Object.assign(house, { name: `Company ${i + 1}`, progress: 0.04 + (0.92 * ((5 * i) % 12)) / 11 });
  });
  return { map, devs, player: devs[4], building: true };
}
