/*
 * Checks how a month of work by the team becomes points on the five scales of a house.
 * teamContribution adds to the house's stats, and for people with an id to contrib as well; skill,
 * speed, stage, focus, design and software multiply what each scale gets. Softer inputs are tested
 * apart: the software factors on their own and the team that stands in when there is no staff.
 */
import { expect, test } from 'vitest';
import { softwareScaleFactors, standardTeam, teamContribution } from '../../../src/sim/project/team.ts';
import type { Project, Scales, TeamEntry } from '../../../src/sim/records/project.ts';
import { topVendorStack } from '../../../src/sim/software/catalogue.ts';
import { sampleHouse } from '../sample-house.ts';

const expectScales = (found: Partial<Scales> | null | undefined, expected: Scales) => {
  // The loop runs over the expected scales, so a scale missing from the result fails. Ten digits
  // leave room only for rounding.
  for (const [scale, points] of Object.entries(expected)) expect(found?.[scale as 'q'], scale).toBeCloseTo(points, 10);
};

/** An inspector whose month of work adds exactly its weight, at a site where the pit has just begun. */
function siteWith(member: Partial<TeamEntry> = {}, change: Partial<Project> = {}): Project {
  // The member is spread last, so a test can override any trait of the inspector.
  const inspector: TeamEntry = { dept: 'qc', st: { q: 25, p: 25, c: 25, t: 25, d: 25 }, spd: 1, ...member };
  return Object.assign(sampleHouse({ options: { team: [inspector] } }), { month: 5 }, change);
}

test('department, stage, focus, software, design and perks all weigh on a month of work', () => {
  const plain = siteWith();
  teamContribution(plain, 1);
  // Quality: the foreman with his notebook finds a tenth; looks: the two-coloured facade.
  expectScales(plain.stats, { q: 0.8 * 1.025, p: 0.05 * 1.1, c: 0.05 * 1.1, t: 0.05 * 1.4, d: 0.2 * 1.4 });

  // Speed 2 over half a month equals one full month, so only the other factors show in the result.
  // The perk's 1.5 touches quality alone.
  const busy = siteWith({ spd: 2, mul: { q: 1.5 } }, { focus: 'quality', progress: 0.5 });
  teamContribution(busy, 0.5);
  expectScales(busy.stats, {
    q: 0.8 * 1.025 * 1.5 * 1.6 * 1.5,
    p: 0.05 * 1.1 * 0.7,
    c: 0.05 * 0.8,
    t: 0.05 * 1.1,
    d: 0.2 * 1.2,
  });
});

test('who is away on a course does not work until it is over', () => {
  const gained = (busy: number) => {
    const house = siteWith({ busy });
    teamContribution(house, 1);
    return (house.stats?.q ?? 0) > 0;
  };
  // The house is at month 5. A course marked 5 still keeps the inspector away and one marked 4
  // does not, so the mark is the last month away.
  expect([0, 4, 5, 6].map(gained)).toEqual([true, true, false, false]);
});

test('people with a name see what they have done', () => {
  const [named, nameless] = [siteWith({ id: 'anna' }), siteWith()];
  for (const house of [named, nameless]) {
    teamContribution(house, 1);
    teamContribution(house, 1);
  }
  // She is the whole team, so after two months her sum must equal the stats of the house.
  expect(named.contrib).toEqual({ anna: named.stats });
  expect(nameless.contrib).toBeUndefined();
});

test('software helps on every scale', () => {
  expectScales(softwareScaleFactors(sampleHouse()), { q: 1.025, p: 1, c: 1, t: 1, d: 1 });
  const equipped = sampleHouse({ plan: { designer: 'bim', tools: { ...topVendorStack } } });
  // Seven products of one vendor make each other 1.3 times as good.
  expectScales(softwareScaleFactors(equipped), {
    q: 1 + 0.25 * 0.7 * 1.3 + 1.5 * 0.06 * 1.3,
    p: 1 + 0.15 * 0.3 * 1.3,
    c: 1 + 0.3 * 0.3 * 1.3,
    t: 1 + 0.25 * 0.5 * 1.3 + 0.5 * 0.15 * 1.3 + 0.3 + 0.05,
    d: 1 + 0.5 * (0.35 - 0.03 / 1.3) + 0.08,
  });
});

test('a developer without staff has five people of one skill', () => {
  expect(standardTeam().map(({ dept, st }) => [dept, st.q, st.d])).toEqual(
    ['pm', 'design', 'qc', 'pto', 'sales'].map((dept) => [dept, 30, 30]),
  );
  expect(standardTeam(42)[0]).toEqual({ dept: 'pm', st: { q: 42, p: 42, c: 42, t: 42, d: 42 }, spd: 1 });
});
