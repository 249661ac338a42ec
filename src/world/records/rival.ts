import type { Rng } from '../../base/random.ts';
import type { Decision } from '../../sim/records/decision.ts';
import type { Plan, Plot } from '../../sim/records/plan.ts';
import type { Project } from '../../sim/records/project.ts';
import type { StaffMember } from './company.ts';
import type { Release } from './news.ts';

/** How a developer bids, plans and decides. */
export type Character = 'greedy' | 'premium' | 'chaotic' | 'mass' | 'boutique' | 'state' | 'tech';

/** Saved. */
export interface Rival {
  id: string; // its character, or "n" and a number
  ai: Character;
  name: string;
  full: string;
  cash: number;
  rep: number; // as it was at the start: only the player's changes
  active: Project | null;
  history: Release[];
  out: boolean;
  stars: StaffMember[]; // an empty list for a newcomer
  idle?: number; // months without a project, starts below 0
  next?: { plot: Plot; price: number } | null; // won while busy
}

/** Row of a table with functions: never saved. */
export interface Archetype {
  name: string;
  full: string;
  style: string;
  bid(plot: Plot, rng: Rng): number | null;
  plan(plot: Plot, rng: Rng): Plan;
  choose(project: Project, decision: Decision, rng: Rng): number;
}
