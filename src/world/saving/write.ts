import type { AskedQuestion, Decision } from '../../sim/records/decision.ts';
import type { Plot } from '../../sim/records/plan.ts';
import type { Developer, Project } from '../../sim/records/project.ts';
import type { World } from '../records/world.ts';

/** In a saved career a plot stands once, in its city; whoever builds on it names city and place. */
const plotReference = ({ city, id }: Plot) => ({ ref: `${city}:${id}` });

/** What a question that waits is made of again. */
const askedAs = ({ id, asked = { id } }: Decision): AskedQuestion => asked;

/** The player's own house, with its whole log. */
const ownHouse = ({ ai, plot, ...house }: Developer | Project) => ({
  ...house,
  _tm: undefined,
  plot: plot && plotReference(plot),
  pending: null,
  asked: 'pending' in house && house.pending ? askedAs(house.pending) : undefined,
});

/** Any other house: nobody reads its log any more. */
const storedHouse = (house: Project) => ({ ...ownHouse(house), log: [] });

/** The career as a text. What can be made again from the rest stays out; the career itself is not touched. */
export function writeCareer(world: World): string {
  const { cities, rivals, player } = world;
  return JSON.stringify({
    ...world,
    cities: Object.fromEntries(
      Object.entries(cities).map(([id, city]) => [id, { ...city, built: city.built.map(storedHouse) }]),
    ),
    rivals: rivals.map(({ active, next, ...rival }) => ({
      ...rival,
      active: active && storedHouse(active),
      next: next && { plot: plotReference(next.plot), price: next.price },
    })),
    player: { ...player, active: player.active && ownHouse(player.active) },
  });
}
