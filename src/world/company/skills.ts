import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp, toHundredths } from '../../base/numbers.ts';
import type { Company } from '../records/company.ts';
import type { World } from '../records/world.ts';
import { type SkillEffect, skillById, skillTree } from '../tables/skills.ts';
import { facilityShare } from './office.ts';
import { buildRunning } from './software-stack.ts';

// A skill learned in the first month stands in the record with 0.
const hasLearned = ({ skills }: Company, id: string) => Object.hasOwn(skills, id);

/** Whether the branch has come this far and the research points suffice. */
export function canLearnSkill({ player }: World, id: string): boolean {
  const skill = ownRow(skillById, id);
  if (!skill || hasLearned(player, id)) return false;
  const before = skillTree.find(({ branch, tier }) => branch === skill.branch && tier === skill.tier - 1);
  return (!before || hasLearned(player, before.id)) && player.rp >= skill.cost;
}

/** Buys a skill for good, between two houses. */
export function learnSkill(world: World, id: string): boolean {
  const skill = ownRow(skillById, id);
  if (!skill || !canLearnSkill(world, id) || buildRunning(world)) return false;
  world.player.rp -= skill.cost;
  world.player.skills[id] = world.month;
  return true;
}

/** What all learned skills change together. */
export function skillEffects({ skills }: Pick<Company, 'skills'>): Record<SkillEffect, number> {
  const sum: Record<SkillEffect, number> = {
    value: 0,
    build: 0,
    design: 0,
    rate: 0,
    months: 0,
    defect: 0,
    delay: 0,
    event: 0,
    punch: 0,
    claim: 0,
    rating: 0,
    rep: 0,
  };
  for (const id of Object.keys(skills)) {
    for (const [effect, amount] of Object.entries(ownRow(skillById, id)?.fx ?? {})) {
      sum[effect as SkillEffect] += amount;
    }
  }
  return sum;
}

/** Research points that a month of construction brings, in hundredths. */
export const researchGain = ({ player }: World): number =>
  roundHalfUp(25 * (1 + facilityShare(player, 'library'))) / 100;

/** Adds them: in hundredths, too, or the gain of a whole level of the library would be rounded away. */
export function earnResearch(world: World): void {
  world.player.rp = toHundredths(world.player.rp + researchGain(world));
}
