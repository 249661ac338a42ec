import { makeRng, type Rng } from '../base/random.ts';
import type { Project } from '../sim/records/project.ts';
import { earnResearch } from './company/skills.ts';
import { worldMonth } from './month.ts';
import type { World } from './records/world.ts';

/** Luck with the contractors of the company's house. `month`: that of the house, when a career is loaded. */
export const planningRng = ({ rs }: World, month = 0): Rng => makeRng(rs + 5 + month);

/** Luck on its site. */
export const siteRng = ({ rs }: World, month = 0): Rng => makeRng(rs * 31 + month);

/**
 * Lets the country catch up with the company's house, whose last step began in month `before`: missing acts may cost
 * several months at once. Gives the world after each of them; then the company has learned from its site.
 */
export function* followHouse(world: World, house: Project, before: number): Generator<World> {
  for (let i = Math.max(1, house.month - before); i > 0; i--) yield worldMonth(world, undefined, house);
  if (!house.done) earnResearch(world);
}
