/*
 * Renders the money and house panels from a made-up project and looks for figures, signs and bar
 * widths in the markup. Each case changes a few fields of the sample house, lets the forecast or
 * the scales be worked out, and reads the text. The language is state shared by the whole module:
 * English is set before the tests, and a test that switches must switch back.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { chooseLanguage, type Lang } from '../../../../src/i18n/language.ts';
import type { Project, TeamEntry } from '../../../../src/sim/records/project.ts';
import { projectForecast } from '../../../../src/ui/project/panels/forecast.ts';
import { fullBar, houseCharacteristics, isFocusOpen } from '../../../../src/ui/project/panels/house-scales.ts';
import { moneyCells, spendBar } from '../../../../src/ui/project/panels/money.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { wordsOf } from '../../words.ts';
import { careerRound } from '../rounds.ts';

beforeAll(() => chooseLanguage('en'));
afterAll(() => chooseLanguage('ru'));

/**
 * The fields are laid over the sample at the top level only, so a nested object given here
 * replaces the whole one.
 */
const house = (now: Partial<Project> = {}): Project => Object.assign(sampleHouse(), now);

test('the profit wears its sign and its colour; what it holds back is said beside it', () => {
  const project = house({ month: 34, progress: 0.9, debt: 0 });
  const figures = projectForecast(project);
  // Only the forecast is exchanged, so sign and colour can be checked apart from how the profit is
  // worked out.
  const cells = (forecast: number) => moneyCells(project, { ...figures, forecast }, 12).text;
  expect(cells(182)).toContain('<b class="goodt">+Ŧ182M<');
  expect(cells(-1040.2)).toContain('<b class="badt">−Ŧ1,040M<');
  // The sign follows the rounded figure: -0.2 is shown as 0 and so counts as a gain, not as a red
  // minus zero.
  expect(cells(-0.2)).toContain('<b class="goodt">+Ŧ0M<');
  expect(cells(1)).toMatch(/value Ŧ[\d,]+M, late penalty ≈Ŧ\d+M, defects ≈Ŧ\d+M</);
  expect(cells(1)).toContain('+12 last month');
});

test('the bar holds own money, loan and what is to come; released escrow is no loan', () => {
  const widths = (project: Project) =>
    [...spendBar(project, projectForecast(project)).text.matchAll(/width:([\d.]+)%/g)].map(([, width]) =>
      Number(width),
    );
  // Of 700 spent 100 is borrowed, which leaves 600 of own money and a ratio of 6 to 1.
  const [own = 0, loan = 0, rest = 0] = widths(house({ spent: 700, cash: 0, debt: 100, progress: 0.5 }));
  expect(own / loan).toBeCloseTo(6, 1);
  // The parts together stop at about 97.1 percent, so the bar keeps a little room at its end; the
  // 0.1 is tolerance.
  expect(own + loan + rest).toBeLessThanOrEqual(100 / 1.03 + 0.1);
  // The loan part has no default here: if it were missing, undefined would fail the check for 0
  // below.
  const [released = 0, none] = widths(house({ spent: 700, cash: 900, debt: 0 }));
  expect(released).toBeGreaterThan(0);
  expect(none).toBe(0);
  expect(widths(house({ done: true, value: 900, profit: 100, score: 6 }))[2]).toBe(0);
});

test('a bar is full well above what the market expects of a house of its size and class', () => {
  const options = { marketMonth: 0 };
  const bar = (plan: object) => fullBar(sampleHouse({ plan: { floors: 9, ...plan }, options }));
  expect(bar({})).toBeCloseTo(57.6);
  // The business class raises the mark by 1.35: 57.6 becomes 77.76.
  expect(bar({ cls: 'business' })).toBeCloseTo(77.76);
  // A value far beyond the mark fills the bar and no more, while the figure beside it is still
  // written out in full.
  const { text } = houseCharacteristics(house(), { q: 5000, p: 0, c: 0, t: 0, d: 0 }, 0);
  expect(text).toContain('width: 100%');
  expect(text).toContain('5000');
});

test('the focus can be chosen while the shell grows, by a company that has come that far', () => {
  expect(isFocusOpen(house(), 1)).toBe(true);
  expect(isFocusOpen(house(), 0)).toBe(false);
  expect(isFocusOpen(house({ phase: 'punch' }), 3)).toBe(false);
});

test('whoever is in training is back once those months are worked', () => {
  // The number is the month up to which someone is away. With 2, months 0 and 1 count as training
  // and month 2 no longer does, so the comma after the head count is gone.
  const person = (busy: number): TeamEntry => ({ dept: 'pm', st: { q: 1, p: 1, c: 1, t: 1, d: 1 }, spd: 1, busy });
  const line = (month: number) => {
    const project = house({ team: [person(0), person(2)], month });
    return wordsOf(houseCharacteristics(project, { q: 1, p: 1, c: 1, t: 1, d: 1 }, 0));
  };
  expect(line(0)).toContain('2 people, 1 in training');
  expect(line(1)).toContain('2 people, 1 in training');
  expect(line(2)).toContain('2 people ');
});

test.each<Lang>(['en', 'zh', 'de', 'ja'])('a real house reads well in every month: %s', (language) => {
  chooseLanguage(language);
  const { player, lastDelta } = careerRound('building', { company: 'new', month: 5 });
  const figures = projectForecast(player);
  const shown = [
    moneyCells(player, figures, lastDelta),
    spendBar(player, figures),
    player.stats && houseCharacteristics(player, player.stats, 3),
  ].join(' ');
  // Switched back before the check, because a failure would otherwise leave the next test in the
  // wrong language.
  chooseLanguage('en');
  // Looks for broken numbers, placeholders that were not filled and Cyrillic letters, which would
  // be text left untranslated.
  expect(shown).not.toMatch(/NaN|undefined|Infinity|\{\d\}|[а-яё]/i);
});
