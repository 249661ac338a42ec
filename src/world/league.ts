import { roundHalfUp, sum, toTenths } from '../base/numbers.ts';
import type { World } from './records/world.ts';
import { pendingTailSales } from './releases/unsold-flats.ts';

/** Millions for a point of house score, and for a point of reputation. */
const valueWeights = { house: 40, rep: 5 } as const;

/** Millions, by where they come from. */
interface CompanyValue {
  cash: number;
  tails: number;
  houses: number;
  rep: number;
  total: number;
}

export interface LeagueEntry {
  id: string;
  name: string;
  me?: true;
  out?: boolean;
  n: number; // finished houses
  avg: number; // their average score, 0 without houses
  value: number;
  parts: CompanyValue;
}

const scoresOf = ({ releases }: World, id: string): number[] =>
  releases.filter(({ who }) => who === id).map(({ score }) => score);

/** What a company is worth. "p" is the player's. */
export function companyValue(world: World, id = 'p'): CompanyValue {
  const { player, rivals } = world;
  const company = id === player.id ? player : rivals.find((rival) => rival.id === id);
  const waiting = company === player ? (player.tailCash ?? 0) : 0;
  const cash = roundHalfUp((company?.cash ?? 0) + waiting);
  const tails = company === player ? roundHalfUp(pendingTailSales(player)) : 0;
  const houses = roundHalfUp(valueWeights.house * sum(scoresOf(world, id)));
  const rep = roundHalfUp(valueWeights.rep * (company?.rep ?? 0));
  return { cash, tails, houses, rep, total: cash + tails + houses + rep };
}

export const companyValueTotal = (world: World, id = 'p'): number => companyValue(world, id).total;

/** All developers, the most valuable first; those that have left the game stand at the end. */
export function valueLeague(world: World): LeagueEntry[] {
  const entry = (developer: Pick<LeagueEntry, 'id' | 'name' | 'me' | 'out'>): LeagueEntry => {
    const scores = scoresOf(world, developer.id);
    const parts = companyValue(world, developer.id);
    const avg = toTenths(sum(scores) / Math.max(1, scores.length));
    return { ...developer, n: scores.length, avg, value: parts.total, parts };
  };
  const { player, rivals } = world;
  return [
    entry({ id: player.id, name: player.company, me: true, out: player.bankrupt }),
    ...rivals.map(({ id, name, out }) => entry({ id, name, out })),
  ].sort((a, b) => Number(a.out ?? false) - Number(b.out ?? false) || b.value - a.value);
}
