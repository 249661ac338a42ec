import { roundHalfUp } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { rivalBankruptNews } from '../news/company-articles.ts';
import { postNews } from '../news/sink.ts';
import type { Rival } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { characters, isNameOf, replacementRivals, translateCompany } from '../tables/rivals.ts';
import { archetypeOf } from './archetypes.ts';

/** A newcomer brings between 650 and 1150 millions, in steps of 100. */
const leastCapital = 650;
const reputation = 30;

/** The next company that has not been in the game yet; there are only so many. */
function newcomer({ rivals }: World, rng: Rng): Rival | undefined {
  const names = replacementRivals.find(({ full }) => !rivals.some((rival) => isNameOf(rival.full, full)));
  if (!names) return undefined;
  return {
    id: `n${rivals.length}`,
    ai: rng.pick(characters),
    name: translateCompany(names.name),
    full: translateCompany(names.full),
    cash: leastCapital + 100 * roundHalfUp(rng() * 5),
    rep: reputation,
    active: null,
    history: [],
    out: false,
    stars: [],
  };
}

/** Takes the company out of the game after its last house. A newcomer joins at the end of `rivals`. */
export function goBankrupt(world: World, rival: Rival, rng: Rng, lastHouse: string): void {
  rival.out = true;
  const successor = newcomer(world, rng);
  if (successor) world.rivals.push(successor);
  const style = successor && translate(archetypeOf(successor).style);
  const { text, ...article } = rivalBankruptNews(world, rival, lastHouse, successor?.full, style);
  postNews(world, 'bankrupt', text, article);
}
