import type { Rng } from '../../../base/random.ts';
import type { Project } from '../../../sim/records/project.ts';
import { session } from '../../common/session.ts';

/** The player's house of this round, under way or finished; nothing while it is being planned. */
export const ownProject = ({ player } = session.round): Project | undefined =>
  player && 'workMonths' in player ? player : undefined;

/** Decides about all that happens on the player's site: its months, the player's answers, disputes with buyers. */
export function ownLuck({ streams } = session.round): Rng {
  if (!streams?.p) throw new Error('Nothing is being built: beginBuild makes the streams.');
  return streams.p;
}
