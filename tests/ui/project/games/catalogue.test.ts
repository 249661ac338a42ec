/*
 * Applies results of the mini-games to a sample house and checks both sides of the outcome: the
 * fields that change and the sentence that comes back. That sentence is later told apart by
 * language markers, so it must show a loss as a loss and resemble no other kind of log line. The
 * rows sit on the thresholds: the crane loses at 7, gains 0.4 from 8 and 0.6 at 12.
 */
import { describe, expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { type Marker, markers } from '../../../../src/i18n/markers.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { type GameKey, miniGames } from '../../../../src/ui/project/games/catalogue.ts';
import { labelRuleOf } from '../../../../src/ui/project/site-data/label-rules.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';

/**
 * Serves both as the state set before a game and as the difference expected after it.
 */
type Change = Partial<Pick<Project, 'delay' | 'hiddenDefects' | 'fixedDefects' | 'idMissing' | 'spent'>>;

/** A game, its result, the house before it, what changed, and whether the game was lost. */
const results: [GameKey, number, house: Change, change: Change, isLost: boolean][] = [
  ['crane', 0, {}, {}, true],
  ['crane', 7, {}, {}, true],
  ['crane', 8, {}, { delay: -0.4 }, false],
  ['crane', 11, {}, { delay: -0.4 }, false],
  ['crane', 12, {}, { delay: -0.6 }, false],
  ['defects', 0, { hiddenDefects: 2 }, {}, true],
  ['defects', 3, { hiddenDefects: 0 }, {}, false],
  ['defects', 3, { hiddenDefects: 2 }, { hiddenDefects: -2, fixedDefects: 2, spent: 3 }, false],
  ['defects', 1, { hiddenDefects: 2 }, { hiddenDefects: -1, fixedDefects: 1, spent: 1.5 }, false],
  ['acts', -4, { idMissing: 2 }, {}, true],
  ['acts', 9, { idMissing: 2 }, {}, true],
  ['acts', 10, { idMissing: 2 }, { idMissing: -1 }, false],
  ['acts', 10, { idMissing: 0 }, {}, false],
];

/**
 * The order ties each field to its earlier value, which is looked up by index.
 */
const changing = ['delay', 'hiddenDefects', 'fixedDefects', 'idMissing', 'spent'] as const;

/** Words by which a log line would pass for something else. */
const misleading: Marker[] = ['caught', 'badOutcome', 'badLine', 'missingActs', 'followUp'];

describe.each(results)('%s: %d', (key, result, start, change, isLost) => {
  test('does to the house what it promises', () => {
    const house = Object.assign(sampleHouse(), start);
    const before = changing.map((field) => house[field] ?? 0);
    miniGames[key].apply(house, result);
    changing.forEach((field, i) => {
      // A field not named in the row must stay as it was. Finding 3 defects where 2 are hidden
      // removes 2 and costs 3, not 4.5.
      expect((house[field] ?? 0) - (before[i] ?? 0), field).toBeCloseTo(change[field] ?? 0);
    });
  });

  test.each(['ru', 'en', 'zh', 'de', 'ja'] as const)('is read back as won or lost (%s)', (language) => {
    inLanguage(language, () => {
      const outcome = miniGames[key].apply(Object.assign(sampleHouse(), start), result);
      // A won game that finds nothing to improve must still not read as lost.
      expect(markers.noEffect().test(outcome), outcome).toBe(isLost);
      expect(misleading.filter((marker) => markers[marker]().test(outcome))).toEqual([]);
      expect(labelRuleOf(outcome)).toBeUndefined();
    });
  });
});
