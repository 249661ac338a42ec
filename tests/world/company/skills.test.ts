/*
 * Checks the skill tree, the rules for learning and the effects that follow. Skills are kept as a
 * map from id to the month of learning, and skillEffects adds up what the map holds. canLearnSkill
 * judges the skill and the points, while learnSkill also looks at the building site, takes the
 * points and writes the month.
 */
import { expect, test } from 'vitest';
import { canLearnSkill, learnSkill, researchGain, skillEffects } from '../../../src/world/company/skills.ts';
import { branchNames, skillById, skillTree } from '../../../src/world/tables/skills.ts';
import { sampleHouse } from '../../sim/sample-house.ts';
import { sampleCompany, sampleWorld } from './sample-company.ts';

test('every skill stands in a branch, one step and five points above the one before', () => {
  // An id used twice would collapse into one key and make the lists differ.
  expect(Object.keys(skillById)).toEqual(skillTree.map(({ id }) => id));
  expect(new Set(skillTree.map(({ branch }) => branch))).toEqual(new Set(Object.keys(branchNames)));
  for (const branch of Object.keys(branchNames)) {
    const steps = skillTree.filter((skill) => skill.branch === branch).map(({ tier, cost }) => [tier, cost]);
    // Costs run 6, 11, 16 and so on. The filter keeps the order of the tree, so a gap or a swap
    // within a branch fails too.
    expect(steps).toEqual(steps.map((_, tier) => [tier, 6 + 5 * tier]));
  }
});

test('a branch is learned in order, for research points', () => {
  const world = sampleWorld({ rp: 17 }, { month: 0 });
  // The 17 points would cover it, but the step before it has not been learned.
  expect(canLearnSkill(world, 'direct')).toBe(false);
  expect(learnSkill(world, 'tender')).toBe(true);
  // A skill learned in month 0 is stored as 0, so code must ask whether the key exists and not
  // whether its value is truthy.
  expect([world.player.rp, world.player.skills]).toEqual([11, { tender: 0 }]);
  expect(learnSkill(world, 'tender')).toBe(false);
  expect(learnSkill(world, 'typical')).toBe(false);
  world.month = 9;
  expect(learnSkill(world, 'direct')).toBe(true);
  expect([world.player.rp, world.player.skills]).toEqual([0, { tender: 0, direct: 9 }]);
  world.player.rp = 99;
  // With 99 points the cost cannot be the reason. The second name is one that every plain object
  // inherits.
  for (const id of ['juggling', 'constructor']) expect(canLearnSkill(world, id)).toBe(false);
});

test('nobody learns while a house is going up', () => {
  const house = sampleHouse();
  const world = sampleWorld({ rp: 6, active: house });
  // The skill is open and affordable, but the unfinished house stops the learning itself.
  expect([canLearnSkill(world, 'tender'), learnSkill(world, 'tender')]).toEqual([true, false]);
  // The world holds this very object, so finishing the house here is enough.
  house.done = true;
  expect(learnSkill(world, 'tender')).toBe(true);
});

test('effects of learned skills add up', () => {
  const nothing = { build: 0, design: 0, rate: 0, months: 0, defect: 0, delay: 0, event: 0, punch: 0, rating: 0 };
  // The skill from month 0 counts in full, and the unknown one adds nothing and raises no error.
  expect(skillEffects(sampleCompany({ skills: { brand: 3, uk: 0, juggling: 1 } }))).toEqual({
    ...nothing,
    value: 0.08,
    rep: 2,
    claim: -0.15,
  });
  const everything = Object.fromEntries(skillTree.map(({ id }) => [id, 0]));
  // Each effect is a share added to 1, so a sum of −1 would bring the cost or the time down to
  // zero.
  const { build, months, defect, delay, event, claim } = skillEffects(sampleCompany({ skills: everything }));
  // Whoever has learned it all still needs money and time, and has some bad luck.
  for (const share of [build, months, defect, delay, event, claim]) expect(share).toBeGreaterThan(-1);
});

test('a library speeds research up', () => {
  const gain = (library?: number) => researchGain(sampleWorld({ items: library ? { library } : {} }));
  // Each level adds 0.05, a fifth of the basic 0.25.
  expect([gain(), gain(1), gain(2), gain(3)]).toEqual([0.25, 0.3, 0.35, 0.4]);
});
