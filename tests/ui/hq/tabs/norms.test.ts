/*
 * Checks how norms are put into words, first the line of effects alone and then the whole section
 * in a browser page. The table feeds regEffectLine() directly in a given language. The page test
 * builds one company and four norms whose dates and demands put each into a different state.
 */
import { expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../../../src/i18n/language.ts';
import { regEffectLine } from '../../../../src/ui/hq/tabs/norms.ts';
import type { NormEffects } from '../../../../src/world/tables/norms.ts';
import { inBrowser } from '../../../page/browser.ts';
import { foundedCompany, openHeadquarters } from '../headquarters-page.ts';

/**
 * Without a strength, effects count by half: a fine of 10 reads as 5. Factors are told by their
 * distance from 1, so defect 1.2 is 20% more, halved to +10%. Months don't simply halve: 1.5 reads
 * as 0,4.
 */
const effects: [language: Lang, effects: NormEffects, strength: number | undefined, line: string][] = [
  ['ru', { months: 1.5, build: 0.01, fine: 10 }, undefined, '+0,4 мес., стройка +0,5%, штраф 5 млн Ŧ'],
  ['ru', { months: -0.4 }, 1, '−0,4 мес.'],
  ['ru', { rate: 0.01 }, undefined, 'ставка +0,5 п.п.'],
  ['en', { value: -0.015, claim: 1.25, defect: 1.2 }, undefined, 'apartment prices −0.8%, claims +13%, defects +10%'],
  ['en', { id: 1.6, event: 1.1 }, undefined, 'as-built certificates get lost 30% more often, bad events +5%'],
];
test.each(effects)('%s: what %o does, at %s', (language, fx, strength, line) => {
  expect(inLanguage(language, () => regEffectLine(fx, strength))).toBe(line);
});

const browser = inBrowser();

test('an announced norm says what it asks for, how far it is met, and what that costs', async () => {
  const save = foundedCompany((world) => {
    // Seen from month 20, the two norms from month 12 are in force, the one from 25 is 5 months
    // away, and the one announced in 30 is still unknown and only counted in the hint.
    world.month = 20;
    world.regs = [
      { id: 'lab', ann: 3, at: 12 },
      { id: 'insure', ann: 3, at: 12 },
      { id: 'ai_fast', ann: 18, at: 25 },
      { id: 'video', ann: 30, at: 36 },
    ];
    // Level 5
    Object.assign(world.player, {
      gigsDone: 26,
      regsFrom: 0,
      staff: [],
      skills: { lab: 1, incoming: 1, insurance: 1 },
    });
  });
  const page = await openHeadquarters(browser, save);
  await page.click('[data-hq="regs"]');
  // Two of three demands are met by skills, hence 67%; supervision is missing because there is no
  // staff.
  expect(await page.textsOf('.reg.bad > *')).toEqual([
    'Lab checks on every batch in force',
    'Lab checks of incoming concrete and rebar are mandatory on every site.',
    '✓ Skill "Our own concrete lab"✓ Skill "Incoming materials inspection"✗ Supervision: power 2 or more',
    '67% met. Full penalty: defects +10%, fine Ŧ2.5M.',
  ]);
  // A bonus alone is no threat: there is nothing to be met by a date.
  expect(await page.textsOf('.reg.soon > *')).toEqual([
    'AI-checked designs skip the line in 5 mo.',
    'The design review moves designs checked by an AI assistant to the front of the line.',
    '✓ Software with "AI review" not required yet: the module opens as the company grows✗ Skill "AI review of documents"',
    'Bonus when fully met: −0.6 mo.',
  ]);
  // What is met is a line until somebody wants to know more.
  const line = page.locator('.reg.ok');
  // This is the insurance norm, met by its skill. A locator that matched several lines would throw
  // here, so exactly one may be met.
  expect(await line.locator('.needs').isVisible()).toBe(false);
  await line.locator('summary').click();
  expect(await line.locator('.needs').isVisible()).toBe(true);
  expect(await page.textsOf('.regs > .hint')).toEqual(['1 regulation will appear over the rest of the game.']);
  // The tab counts just the norm that is in force and not fully met; the coming bonus adds
  // nothing.
  expect(await page.textsOf('[data-hq="regs"] > .count')).toEqual(['1']);
});
