/*
 * Checks how a developer defends a claim with the data of quality control. defendClaim compares
 * one draw with the chance of winning, then sets the state and outcome of the flat and writes to
 * the log; null means that there was nothing to decide.
 */
import { expect, test } from 'vitest';
import { defendClaim } from '../../../src/sim/handover/claims.ts';
import type { Flat } from '../../../src/sim/records/handover.ts';
import { draws, lastLine, site } from '../decisions/site.ts';

const disputed = (flat: Partial<Flat> = {}): Flat => ({
  st: 'claim',
  defects: 1,
  buyer: 'normal',
  just: true,
  ...flat,
});

// Kontur proves 0.4 of what it says, lawyers add 0.1: 0.18 for a just claim, 0.625 for any other.
test.each<[Partial<Flat>, draw: number, isWon: boolean, st: Flat['st']]>([
  [{}, 0.179, true, 'ok'],
  [{}, 0.181, false, 'court'],
  [{ just: false }, 0.624, true, 'ok'],
  [{ just: false }, 0.626, false, 'court'],
  [{ st: 'court' }, 0.179, true, 'ok'],
  [{ st: 'court' }, 0.181, false, 'court'],
])('a dispute over %o at %d', (flat, draw, isWon, st) => {
  const house = site({ flats: [disputed(flat)] }, { qc: 'kontur' });
  // The share of the lawyers is set by hand, which brings the proof to 0.4 + 0.1 = 0.5. The draws
  // in the table lie 0.001 on either side of the resulting limits.
  house.fxm.legal = 0.1;
  expect(defendClaim(house, 0, draws(draw))).toBe(isWon);
  expect(house.flats?.[0]).toMatchObject({ st, outcome: isWon ? 'won' : 'lost' });
  expect(lastLine(house)).toBe(
    `Претензия по кв. 1: ${isWon ? 'отбита данными стройконтроля' : 'суд проигран, иск дольщика'}`,
  );
  // A lost dispute leaves the flat in court, a state that can be disputed, so the outcome is what
  // has to stop a second try.
  expect(defendClaim(house, 0, draws())).toBeNull();
});

test('nothing to dispute, or nothing to dispute it with: nothing changes and nothing is drawn', () => {
  const house = site({ flats: [disputed({ st: 'remarks' }), disputed()] }, { qc: 'kontur' });
  // Flat 0 has remarks but no claim, and flat 7 does not exist. Both must end before the draw, as
  // draws() would throw.
  expect([0, 7].map((flat) => defendClaim(house, flat, draws()))).toEqual([null, null]);
  house.plan.tools.qc = 'none';
  expect(defendClaim(house, 1, draws())).toBeNull();
  expect(house.flats?.[1]).toEqual(disputed());
});
