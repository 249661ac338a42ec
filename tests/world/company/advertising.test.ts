/*
 * Runs advertising campaigns on a sample house and checks what they do to the project itself:
 * points in mkt, money, the month of the next run and the log. runCampaign changes the project in
 * place and returns the points gained, or false for a refusal. The last test compares the log
 * texts with the markers of site events in each language.
 */
import { expect, test } from 'vitest';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { type Marker, markers } from '../../../src/i18n/markers.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { runCampaign } from '../../../src/world/company/advertising.ts';
import { campaigns } from '../../../src/world/tables/campaigns.ts';
import { sampleHouse } from '../../sim/sample-house.ts';

/**
 * The caller's fields are applied last and so win over these defaults.
 */
const site = (fields: Partial<Project> = {}) =>
  Object.assign(sampleHouse(), { month: 5, mkt: 0, cash: 100, debt: 0, spent: 0, costs: {}, log: [] }, fields);

test('a campaign costs money, brings points and rests for a while', () => {
  const project = site();
  expect(runCampaign(project, 'reels', 1.15)).toBe(3.5);
  expect(project).toMatchObject({
    mkt: 3.5,
    mktReady: { reels: 8 },
    cash: 98.5,
    debt: 0,
    spent: 1.5,
    costs: { mkt: 1.5 },
    log: [{ m: 5, text: 'Маркетинг: Рилсы со стройки (очки +3,5)' }],
  });
  project.month = 7;
  // The run in month 5 set mktReady to 8, so month 7 is too early and month 8 is just right. The
  // second run has no multiplier and starts from 3.5 points, and brings 2.8.
  expect(runCampaign(project, 'reels')).toBe(false);
  project.month = 8;
  expect(runCampaign(project, 'reels')).toBe(2.8);
});

// The gain shrinks as points pile up, but 40 and 90 both bring 2, so it does not shrink to
// nothing.
test.each([
  [25, 5],
  [40, 2],
  [90, 2],
])('with %d points already there, billboards bring %d', (mkt, points) => {
  expect(runCampaign(site({ mkt }), 'outdoor')).toBe(points);
});

test('what the house cannot pay is borrowed', () => {
  const project = site({ cash: 5, debt: 10 });
  runCampaign(project, 'tv');
  // The campaign takes 15: the 5 in cash go first, and the other 10 raise the debt from 10 to 20.
  expect([project.cash, project.debt]).toEqual([0, 20]);
});

test('there is no party before there is a courtyard, and no advertising for a finished house', () => {
  const refused = (key: string, fields: Partial<Project>) => {
    const project = site(fields);
    // A deep copy is needed, since costs and log could be changed in place. The field ai is kept
    // out of both sides, and mktReady is expected to be empty after a refusal.
    const before = { ...structuredClone({ ...project, ai: undefined }), mktReady: {} };
    expect(runCampaign(project, key)).toBe(false);
    expect({ ...project, ai: undefined }).toEqual(before);
  };
  refused('fest', { progress: 0.6 });
  refused('posts', { done: true });
  // Every plain object inherits toString, so a bare lookup by key would find something that is no
  // campaign.
  refused('toString', {});
  expect(runCampaign(site({ progress: 0.61 }), 'fest')).toBe(22);
});

test('no campaign sounds like an event on the site', () => {
  const events: Marker[] = ['goodLine', 'badLine', 'concrete', 'keyRate', 'extraPay', 'speedUp', 'stateInspection'];
  for (const { id } of languages) {
    inLanguage(id, () => {
      const project = site({ progress: 0.9 });
      for (const key of Object.keys(campaigns)) runCampaign(project, key);
      // One entry for each campaign proves that none was refused, which would leave its text
      // untested.
      expect(project.log).toHaveLength(Object.keys(campaigns).length);
      for (const { text } of project.log) {
        expect(
          events.filter((marker) => markers[marker]().test(text)),
          text,
        ).toEqual([]);
      }
    });
  }
});
