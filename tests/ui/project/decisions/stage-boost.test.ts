/*
 * Follows the offer to hurry the frame from its making to its settlement. A round is brought to a
 * chosen point of the stage, checkStageBoost leaves an offer in the player's pending question, and
 * settleTower or refuseBoost closes it and writes to the log. The cases fix when a house is asked
 * and for which reason, how floors turn into months, and that the log line is not mistaken for
 * other news.
 */
import { describe, expect, test } from 'vitest';
import { inLanguage, languages } from '../../../../src/i18n/language.ts';
import { markers } from '../../../../src/i18n/markers.ts';
import type { BoostOffer } from '../../../../src/sim/records/decision.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { stageIndex } from '../../../../src/sim/stages.ts';
import { refuseBoost, settleTower, towerSentence } from '../../../../src/ui/project/decisions/boost-answer.ts';
import { boostWindow, checkStageBoost } from '../../../../src/ui/project/decisions/stage-boost.ts';
import { labelRuleOf } from '../../../../src/ui/project/site-data/label-rules.ts';
import { singleRound } from '../rounds.ts';

/** A single round whose frame stands so far (0 to 1), on time and ahead of the others. */
function frameAt(share: number, queues = 1) {
  const round = singleRound('building', { month: 4, queues });
  const { player } = round;
  // The stage is found by stepping, so its bounds need not be known here. Progress only grows, so
  // the house must start no later than this stage, or the loop would not end.
  while (stageIndex(player) !== 2) player.progress += 0.01;
  Object.assign(player, { month: 6, delay: 0, focus: 'balance' });
  const { a, b } = boostWindow(player);
  // A little more than asked: the window is felt out in steps.
  player.progress = a + (b - a) * share + 0.0005;
  // With the others at zero no rival is ahead, unless a test moves one.
  for (const developer of round.devs) if (developer !== player) Object.assign(developer, { progress: 0 });
  return round;
}

/**
 * The cast checks nothing: another pending question comes back too, with its boost undefined.
 */
const offerIn = ({ player }: { player: Project }) => player.pending as BoostOffer | null;

test.each([1, 3])('the window ends where the stage does, in a house of %i queues', (queues) => {
  const { player } = frameAt(0.5, queues);
  const { a, b, left, frac } = boostWindow(player);
  const stageAt = (progress: number) => stageIndex({ ...player, progress });
  // The start belongs to the stage and the end does not. The margin of 0.003 allows for a window
  // found in steps.
  expect([stageAt(a), stageAt(b - 0.003)]).toEqual([2, 2]);
  expect([stageAt(a - 0.003), stageAt(b)]).not.toContain(2);
  expect(frac).toBeCloseTo(0.5, 1);
  // What is left of the window is turned into months: 0.1 of the progress in a house of 20 work
  // months leaves 2. With the focus on speed the same work takes 2 / 1.12, about 1.79.
  expect(left).toBeCloseTo((b - player.progress) * player.workMonths);
  expect(boostWindow({ ...player, focus: 'fast' }).left).toBeCloseTo(left / 1.12);
});

describe('a house is asked', () => {
  test('for the best reason that there is', () => {
    // A rival 0.02 ahead and a delay of 40 both hold at first, and the rival wins. A lead of 0.005
    // is too small to count, so the delay becomes the reason; a rival already in occupancy does
    // not count either.
    const round = frameAt(0.6);
    const rival = round.devs[1] as Project;
    Object.assign(rival, { progress: round.player.progress + 0.02, done: false, jk: 'Кленовый двор' });
    round.player.delay = 40;
    checkStageBoost(round.player, round);
    expect(offerIn(round)).toMatchObject({ boost: 'rivals', rival: { name: 'Кленовый двор' } });

    // The old offer has to go first, since a house with an open question is not asked.
    Object.assign(round.player, { pending: null });
    rival.progress = round.player.progress + 0.005;
    checkStageBoost(round.player, round);
    expect(offerIn(round)).toMatchObject({ boost: 'late', rival: false });

    Object.assign(round.player, { pending: null });
    Object.assign(rival, { progress: 1, phase: 'occupancy' });
    checkStageBoost(round.player, round);
    expect(offerIn(round)).toMatchObject({ boost: 'late', rival: false });
    expect(offerIn(round)?.finishAt).toBeGreaterThan(30);
  });

  test('without one only when a third of the frame stands', () => {
    const early = frameAt(0.3);
    checkStageBoost(early.player, early);
    expect(offerIn(early)).toBeNull();
    const later = frameAt(0.4);
    checkStageBoost(later.player, later);
    expect(offerIn(later)?.boost).toBe('free');
  });

  // Each change alone must prevent the offer, as this house at 0.6 of its frame would otherwise
  // get one. The boost is checked instead of the pending question because one case keeps a
  // question of its own.
  test.each<[string, Partial<Project>]>([
    ['that has answered', { boostUsed: true }],
    ['with another question open', { pending: { id: 'other', text: '' } }],
    ['whose shell is finished', { phase: 'punch' }],
    ['that is short of a month of work', { workMonths: 1 }],
    ['that has no frame yet', { progress: 0.01 }],
  ])('but none %s', (_, change) => {
    const round = frameAt(0.6);
    Object.assign(round.player, change);
    checkStageBoost(round.player, round);
    expect(offerIn(round)?.boost).toBeUndefined();
  });
});

test.each([
  [60, 50, 'В башне 60 этажей (засчитано 50). Этап закончится на '],
  [21, 21, 'В башне 21 этаж. Этап закончится на '],
  [0, 0, 'Башня не выросла'],
])('%i floors count as %i', (floors, counted, told) => {
  const round = frameAt(0.4);
  checkStageBoost(round.player, round);
  const { player } = round;
  const { left } = boostWindow(player);
  const result = settleTower(player, offerIn(round) as BoostOffer, floors);
  // The delay began at 0, and each counted floor takes off one percent of the months left. With 2
  // months left, 60 floors count as 50 and gain 1 month.
  expect(-player.delay).toBeCloseTo((left * counted) / 100, 2);
  expect(towerSentence(result)).toContain(told);
  expect(player).toMatchObject({ pending: null, boostUsed: true });
  expect(player.sits?.at(-1)).toEqual({ m: player.month, id: 'boost', kind: 'game' });
});

test.each(languages.map(({ id }) => id))(
  'in %s the log says so, and nobody takes it for news of the site',
  (language) => {
    inLanguage(language, () => {
      // The undefined entry stands for a refusal; the numbers are towers that were played.
      for (const floors of [0, 1, 12, 50, undefined]) {
        const round = frameAt(0.4);
        checkStageBoost(round.player, round);
        const offer = offerIn(round) as BoostOffer;
        if (floors === undefined) refuseBoost(round.player, offer);
        else settleTower(round.player, offer, floors);
        const line = round.player.log.at(-1)?.text ?? '';
        expect(line.startsWith(`${offer.text} → `), line).toBe(true);
        expect(labelRuleOf(line), line).toBeUndefined();
        expect([markers.goodLine().test(line), markers.badLine().test(line)], line).toEqual([false, false]);
        // Only a tower without floors reads as having no effect; a refusal does not.
        expect(markers.noEffect().test(line), line).toBe(floors === 0);
        // No gain may be shown as minus zero, which a single floor could cause by rounding. A text
        // such as −0.5 passes, because a digit follows before the bracket.
        expect(line).not.toMatch(/[−-]0\D*\)/);
      }
    });
  },
);
