/*
 * Renders the panels shown from the punch list to the last claim and counts or reads what stands
 * in their markup. The cases lay a few fields or a made-up list of flats over the sample house,
 * and some go on to change that house and draw it again, so their steps build on each other. Flats
 * are addressed by index from 0, while the text shows numbers from 1. English is set for the whole
 * run and restored after a test that switches.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { makeRng } from '../../../../src/base/random.ts';
import { chooseLanguage, type Lang } from '../../../../src/i18n/language.ts';
import { defendClaim } from '../../../../src/sim/handover/claims.ts';
import type { Flat, OccLog } from '../../../../src/sim/records/handover.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { defaultStack } from '../../../../src/sim/software/catalogue.ts';
import { claimsList } from '../../../../src/ui/project/panels/claims.ts';
import { punchListView } from '../../../../src/ui/project/panels/handover-box.ts';
import { boardChanges, occupancyView } from '../../../../src/ui/project/panels/occupancy.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { careerRound } from '../rounds.ts';

beforeAll(() => chooseLanguage('en'));
afterAll(() => chooseLanguage('ru'));

const house = (now: Partial<Project> = {}): Project => Object.assign(sampleHouse(), now);
/**
 * The pattern is rebuilt with the global flag, since match would otherwise stop at the first hit.
 * Other flags are dropped, and no hit counts as 0.
 */
const count = (text: string, pattern: RegExp) => text.match(new RegExp(pattern, 'g'))?.length ?? 0;
const flats = (amount: number, flat: Partial<Flat> = {}): Flat[] =>
  Array.from({ length: amount }, () => ({ st: 'ok', defects: 0, buyer: 'normal', ...flat }));

test('the punch list shows as many remarks as have room, and says what handing over now would mean', () => {
  const view = (now: Partial<Project>) => punchListView(house({ phase: 'punch', ...now })).text;
  const full = view({ punchOpen: 50, punchFixed: 30, punchMonths: 2 });
  // Of 80 remarks 64 are drawn, and both kinds shrink alike: 50 open become 40 and 30 fixed become
  // 24. The closing quote in the first pattern keeps fixed chips out of the count of open ones.
  expect([count(full, /class="chip"/), count(full, /class="chip done"/)]).toEqual([40, 24]);
  expect(full).toContain('2.7 times');
  const equipped = house({ phase: 'punch' });
  equipped.plan.tools = { ...defaultStack, handover: 'orvix' };
  expect(punchListView(equipped).text).toMatch(/1\.\d times/);
  const asked = { punchOpen: 2, handoverAsked: true };
  // One remark and two differ in the plural. Once handover has been asked for, the caption gives
  // the wait, even with remarks open: the next month, plus two for the missing certificates, makes
  // 3.
  const captions = [{ punchOpen: 1 }, { punchOpen: 2 }, {}, asked, { ...asked, idMissing: 2 }].map(
    (now) => view(now).match(/id="handover"[^>]*>([^<]*)/)?.[1],
  );
  expect(captions).toEqual([
    'Hand over with 1 remark',
    'Hand over with 2 remarks',
    'Hand over the building',
    'Handover starts next month',
    'Handover in 3 mo.: certificates missing',
  ]);
  expect(view({ punchMonths: 0 })).toContain('only just begun');
  expect(view({ punchMonths: 2, punchFixed: 3 })).toContain('the move-in begins');
});

test('what happens to the whole house shows at its risers and at its lifts', () => {
  const project = house({ flats: flats(36) });
  const touched = (event: OccLog) => {
    const { icon } = boardChanges(project, [event]);
    return [...(project.flats ?? []).keys()].filter((flat) => icon(flat));
  };
  // With four flats to a storey, 1, 13 and 25 lie above each other on every third storey, along
  // one riser.
  expect(touched({ m: 1, kind: 'heating', text: '' })).toEqual([1, 13, 25]);
  // The last flat of every second storey, 8 apart, stands for the lift.
  expect(touched({ m: 1, kind: 'elevator', text: '' })).toEqual([7, 15, 23, 31]);
  // An event that names its flat marks that one and no other.
  expect(touched({ m: 1, kind: 'expert', tone: 'bad', text: '', flat: 4 })).toEqual([4]);
});

test('only flats that have changed since the last drawing move', () => {
  const project = house({ flats: [...flats(2), ...flats(1, { st: 'court' })] });
  // The states are those of the last drawing. Flat 0 went from waiting to accepted and flat 2 from
  // waiting to court; flat 1 is as it was and gets no class, no former state and no sign.
  const { cls, from, icon } = boardChanges(project, [], { states: ['wait', 'ok', 'wait'], events: 0 });
  expect([0, 1, 2].map((flat) => cls(flat).trim())).toEqual(['chg pulse', '', 'chg pulse']);
  expect([0, 1, 2].map((flat) => from(flat))).toEqual(['wait', undefined, 'wait']);
  expect([0, 1, 2].map((flat) => icon(flat))).toEqual(['🔑', undefined, '⚖']);
});

test('sixteen visitors at most walk by, the others are counted', () => {
  const view = (viewings: number[]) =>
    occupancyView(house({ phase: 'occupancy', occMonth: 1, flats: flats(48), viewings })).text;
  // The figure in the list is the number of visitors. Up to 16 each gets a walker; above that the
  // text says how many are shown.
  expect(count(view([30]), /class="walker"/)).toBe(16);
  expect(view([30])).toContain('(16 shown)');
  expect(count(view([9]), /class="walker"/)).toBe(9);
  expect(view([])).not.toContain('walkers');
});

test('claims can be disputed until the house is settled, fourteen at a time', () => {
  const tools = { ...defaultStack, qc: 'kontur' };
  const project = house({ flats: [...flats(3), ...flats(20, { st: 'claim', flood: true })] });
  const buttons = () => count(claimsList(project).text, /data-dispute/);
  // Of the 20 claims 14 get a button. Lack of evidence is written on it but does not disable it.
  expect([buttons(), count(claimsList(project).text, /disabled/)]).toEqual([14, 0]);
  // The first three flats have no claim, so index 3 comes first and is shown as apartment 4.
  expect(claimsList(project).text).toContain('Apt. 4 · Ordinary, flooded the neighbors');
  expect(claimsList(project).text).toContain('Dispute (no evidence)');
  // With this tool in the plan evidence exists, so the note goes while the buttons stay as they
  // were.
  project.plan.tools = tools;
  expect(claimsList(project).text).not.toContain('no evidence');
  expect(buttons()).toBe(14);
  defendClaim(project, 3, makeRng(1));
  // The disputed claim stays in the list without a button, and 19 open ones still fill the 14
  // places, which makes 15 entries.
  expect([buttons(), count(claimsList(project).text, /<li/)]).toEqual([14, 15]);
  // After the house is settled nothing can be disputed, whatever claims remain.
  project.done = true;
  expect(buttons()).toBe(0);
  expect(claimsList(house({ flats: flats(3) })).text).toBe('');
});

test.each<Lang>(['en', 'zh', 'de', 'ja'])('a real move-in reads well: %s', (language) => {
  chooseLanguage(language);
  const { player } = careerRound('moveIn', { company: 'new' });
  const shown = `${occupancyView(player)}${claimsList(player)}${punchListView(player)}`;
  // The language goes back before the check, so that a failure does not carry over into later
  // tests.
  chooseLanguage('en');
  expect(shown).not.toMatch(/NaN|undefined|\{\d\}|[а-яё]/i);
});
