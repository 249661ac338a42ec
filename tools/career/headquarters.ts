/*
 * Spends the company's money between two houses, in a fixed order: skills, office, hiring,
 * poaching, training, software. Each step works directly on the world it is given and reads the
 * company's level or cash afresh, so what one step changes is what the next one sees. Most
 * purchases are handed the same reserve or are checked against it here. Hiring comes after the
 * office because it fills the seats of the current one, and training comes later still so that it
 * reaches those who have just joined.
 */
import { makeRng } from '../../src/base/random.ts';
import type { Dept } from '../../src/sim/records/project.ts';
import { softwareSlots } from '../../src/sim/software/products.ts';
import { softwareRating } from '../../src/sim/software/rating.ts';
import { hireCandidate, runHiringChannel } from '../../src/world/company/hiring.ts';
import { companyLevel } from '../../src/world/company/levels.ts';
import { buyFacility, moveOffice, officeRow } from '../../src/world/company/office.ts';
import { learnSkill } from '../../src/world/company/skills.ts';
import { switchSoftware } from '../../src/world/company/software-stack.ts';
import { learnPerk, trainMember } from '../../src/world/company/training.ts';
import {
  courseUnlockLevel,
  facilityUnlockLevel,
  officeUnlockLevel,
  perkUnlockLevel,
  skillUnlockLevel,
} from '../../src/world/company/unlocks.ts';
import type { World } from '../../src/world/records/world.ts';
import { poachBonus, poachStar } from '../../src/world/rivals/poaching.ts';
import { slotProducts, switchPrice } from '../../src/world/software-market/catalogue.ts';
import { gameConstants } from '../../src/world/tables/economy.ts';
import { officeFacilities } from '../../src/world/tables/office.ts';
import { skillTree } from '../../src/world/tables/skills.ts';
import { perkTable } from '../../src/world/tables/staff.ts';

/** What the company does not touch for comforts: the next plot has to be paid. */
const reserve = 500;

/** In the order in which they are filled. */
const wantedDepartments: readonly Dept[] = ['pm', 'qc', 'design', 'pto', 'sales', 'fin', 'legal'];

function learnSkills(world: World): void {
  const level = companyLevel(world);
  // Cheapest first, so that a small budget is offered the cheap skills before the dear ones. The
  // filter makes a new array, which keeps the sort from reordering skillTree itself.
  const affordable = skillTree.filter((skill) => skillUnlockLevel(skill) <= level).sort((a, b) => a.cost - b.cost);
  for (const { id } of affordable) learnSkill(world, id);
}

function growOffice(world: World): void {
  const { player } = world;
  const level = companyLevel(world);
  // Only the next office up is tried, so the company moves by one step at most in a call.
  const next = player.officeLvl + 1;
  if (officeUnlockLevel(next) <= level) moveOffice(player, next, reserve);
  // Results are not looked at: a facility that is refused does not keep the later ones from being
  // tried.
  for (const key of Object.keys(officeFacilities)) {
    if (facilityUnlockLevel(key) <= level) buyFacility(player, key, reserve);
  }
}

/** Fills the department that has fewest people, with the best of those who apply. */
function hire(world: World): void {
  const { player } = world;
  // Seeded from the world, so the same state gives the same draws. Poaching adds 2 where this adds
  // 1, which gives it a different seed.
  const rng = makeRng(world.rs + 1);
  while (player.staff.length < officeRow(player).seats) {
    // Counted anew in each round, as the last hire may have changed which department is smallest.
    // With sizes 1, 1, 0, 1, 0, 0, 0 the first 0 is at index 2, so design is wanted; ties go to
    // the earlier department.
    const sizes = wantedDepartments.map((dept) => player.staff.filter((member) => member.dept === dept).length);
    const wanted = wantedDepartments[sizes.indexOf(Math.min(...sizes))] as Dept;
    // Applicants for the wanted department come first, then the higher level decides. When none
    // fits, the best of the others is taken.
    const best = player.cands.toSorted(
      (a, b) => Number(b.dept === wanted) - Number(a.dept === wanted) || b.lvl - a.lvl,
    )[0];
    // A round either hires or, with nobody applying, runs a channel and looks again. Only a strict
    // false ends the loop before the seats are full, so both calls must report a refusal that way.
    if (best) {
      if (hireCandidate(player, best.id, reserve) === false) return;
    } else if (runHiringChannel(player, player.cash > 1500 ? 'hunter' : 'hh', rng, reserve) === false) return;
  }
}

/** The cheapest star that still leaves money for a plot. */
function poach(world: World): void {
  const { player, rivals } = world;
  const stars = rivals.flatMap(({ id, stars, out }) => (out ? [] : stars.map((star) => ({ rival: id, star }))));
  const [target] = stars.sort((a, b) => poachBonus(player, a.star) - poachBonus(player, b.star));
  // Below 1000 in cash, twice the reserve, no offer is made.
  if (!target || player.cash < 2 * reserve) return;
  poachStar(world, target.rival, target.star.id, makeRng(world.rs + 2));
}

function train(world: World): void {
  const { player } = world;
  const level = companyLevel(world);
  const course = courseUnlockLevel('courses') <= level ? 'courses' : 'mentor';
  // Goes through a copy, so that a change to the staff list during training cannot make the loop
  // skip anybody.
  for (const { id, dept } of [...player.staff]) {
    trainMember(player, id, course, reserve);
    // The first match in the order of perkTable. A perk without a department suits everybody.
    const perk = Object.keys(perkTable).find((key) => {
      const own = perkTable[key]?.dept;
      return (!own || own === dept) && perkUnlockLevel(key) <= level;
    });
    if (perk) learnPerk(player, id, perk, reserve);
  }
}

/** The product with the best marks in every slot, as far as the company may have it and can pay for it with ease. */
function chooseSoftware(world: World): void {
  const { player } = world;
  for (const slot of softwareSlots) {
    // A product without a rating counts as 0.
    const marks = (key: string) => softwareRating(slot, key)?.total ?? 0;
    for (const key of Object.keys(slotProducts(slot)).sort((a, b) => marks(b) - marks(a))) {
      // The list runs from best to worst, so once a product is no better than the present one,
      // none after it can be.
      if (marks(key) <= marks(player.stack[slot])) break;
      // Too dear a product is passed over for the next best: with 900 in cash, a price of 450
      // would leave 450, less than the reserve of 500. A refused switch also goes on to the next,
      // while a successful one ends the slot.
      if (player.cash - switchPrice(slot, key) < reserve) continue;
      if (switchSoftware(world, slot, key) !== false) break;
    }
  }
}

/** What a good manager sees to between two houses. */
export function runHeadquarters(world: World): void {
  if (world.player.cash < gameConstants.bankrupt) return;
  learnSkills(world);
  growOffice(world);
  hire(world);
  poach(world);
  train(world);
  chooseSoftware(world);
}
