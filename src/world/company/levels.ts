import { clamp, roundHalfUp } from '../../base/numbers.ts';
import type { LevelProgress, StaffMember } from '../records/company.ts';
import type { Release } from '../records/news.ts';
import type { Rival } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { tierLevels, topCompanyLevel } from '../tables/unlock-levels.ts';

type FinishedHouse = Pick<Release, 'score' | 'profit'>;

/** A loss teaches as much as no profit. */
export const houseXp = ({ score, profit }: FinishedHouse): number =>
  roundHalfUp(120 + 25 * (score || 0) + 0.15 * clamp(profit || 0, 0, 1000));

const housesXp = (houses: readonly FinishedHouse[] = []) => houses.reduce((sum, house) => sum + houseXp(house), 0);

const staffXp = (staff: readonly Pick<StaffMember, 'lvl' | 'perks'>[] = []): number =>
  staff.reduce((sum, { lvl, perks }) => sum + 30 * (lvl - 1) + 10 * perks.length, 0);

/** Where the company's experience comes from. */
export function experienceParts({ player }: World): LevelProgress['parts'] {
  const houses = housesXp(player.history);
  const staff = staffXp(player.staff);
  const skills = 8 * Object.keys(player.skills).length;
  const gigs = 20 * (player.gigsDone ?? 0);
  return { houses, staff, skills, gigs, total: houses + staff + skills + gigs };
}

/** Experience that a level needs. */
export const levelThreshold = (level: number): number => (level <= 1 ? 0 : roundHalfUp(105 * (level - 1) ** 1.15));

export function levelForXp(xp: number): number {
  let level = 1;
  while (level < topCompanyLevel && xp >= levelThreshold(level + 1)) level += 1;
  return level;
}

/** Never stored: it falls again when good people leave. */
export const companyLevel = (world: World): number => levelForXp(experienceParts(world).total);

export function levelProgress(world: World): LevelProgress {
  const parts = experienceParts(world);
  const xp = parts.total;
  const lv = levelForXp(xp);
  const cur = levelThreshold(lv);
  if (lv === topCompanyLevel) return { lv, xp, parts, cur, next: cur, pct: 1 };
  const next = levelThreshold(lv + 1);
  return { lv, xp, parts, cur, next, pct: (xp - cur) / Math.max(1, next - cur) };
}

/** A rival is judged by its houses alone, so each of them counts for more. */
export const rivalXp = ({ history = [] }: Pick<Rival, 'history'>): number => housesXp(history) + 120 * history.length;

export const rivalLevel = (rival: Pick<Rival, 'history'>): number => levelForXp(rivalXp(rival));

/** How much of the game a company of this level has to deal with: 0 to 3. */
export const complexityTier = (level: number): number => tierLevels.filter((milestone) => milestone <= level).length;
