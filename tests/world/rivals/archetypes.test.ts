/*
 * Pins how each character among the rivals bids, plans and decides, with scripted draws in place
 * of chance. The tables give a character, the draws it sees and the exact result, so a changed
 * threshold or an additional draw shows up as a failing row. Wider checks then make sure that
 * plans name existing products and that every company has a chief who can be found in any
 * language.
 */
import { expect, test } from 'vitest';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { translate } from '../../../src/i18n/translate.ts';
import type { Decision, OptionKind } from '../../../src/sim/records/decision.ts';
import type { Location, Plan } from '../../../src/sim/records/plan.ts';
import type { Slot } from '../../../src/sim/records/software.ts';
import { defaultStack, topVendorStack } from '../../../src/sim/software/catalogue.ts';
import { houseNameStems } from '../../../src/world/house-names.ts';
import type { Character } from '../../../src/world/records/rival.ts';
import { rivalArchetypes } from '../../../src/world/rivals/archetypes.ts';
import { slotProducts } from '../../../src/world/software-market/catalogue.ts';
import {
  characters,
  chiefOf,
  replacementRivals,
  rivalChiefs,
  translateCompany,
} from '../../../src/world/tables/rivals.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';
import { cityPlot, houseOf } from './sample-rival.ts';

/**
 * The order matters: the bids in each row below are matched to these places by index.
 */
const places: Location[] = ['metro', 'park', 'ordinary', 'industry'];

/** For a plot of 200: bids at the metro, by a park, in an ordinary place, by industry. */
test.each<[Character, draws: number[], bids: (number | null)[]]>([
  ['greedy', [0], [null, null, 210, 210]],
  ['greedy', [0.999], [null, null, 240, 240]],
  ['premium', [0.5], [290, 290, null, null]],
  ['chaotic', [0.79, 0.5], [250, 250, 250, 250]],
  ['chaotic', [0.8], [null, null, null, null]],
  ['mass', [0.5], [null, 228, 228, 228]],
  ['boutique', [0.5], [null, 270, null, null]],
  ['state', [0.5], [null, null, 214, 214]],
  ['tech', [0.29], [247, 247, 220, 220]],
  ['tech', [0.3], [248, 248, null, null]],
])('%s with draws of %o bids %o', (character, draws, bids) => {
  // This number stands behind the draws of the row. If it comes out next, the bid has used exactly
  // the draws listed and no more.
  const end = 0.987;
  places.forEach((loc, i) => {
    const rng = scriptedRng(...draws, end);
    // Both sides carry the place, so a failure names it. For greedy the draw moves the bid from
    // 210 to 240 on a plot of 200, that is from 1.05 to 1.2 times the start price.
    expect([loc, rivalArchetypes[character].bid(cityPlot(0, { loc }), rng)]).toEqual([loc, bids[i]]);
    // Who has no interest in the place draws nothing.
    const interested = bids[i] !== null || character === 'chaotic' || character === 'tech';
    // The chaotic and the tech company draw before they decide, so even a refusal costs them a
    // number. For the others a refusal must leave the first draw unused.
    expect(rng()).toBe(interested ? end : draws[0]);
  });
});

// The expected plan is partial: fields missing from a row are not checked. The rows assume a limit
// of 16 floors, which some characters use up and others stay below.
test.each<[Character, Location, Partial<Plan>]>([
  ['greedy', 'ordinary', { cls: 'comfort', floors: 16, designer: 'cheap', gpIndex: 0, tools: { ...defaultStack } }],
  ['premium', 'park', { cls: 'business', floors: 9, designer: 'bim', gpIndex: 1, tools: { ...topVendorStack } }],
  ['mass', 'ordinary', { cls: 'comfort', floors: 16, designer: 'mid', gpIndex: 1 }],
  ['boutique', 'park', { cls: 'business', floors: 9, designer: 'bim', gpIndex: 2 }],
  ['state', 'industry', { cls: 'comfort', floors: 12, designer: 'mid', gpIndex: 0 }],
  ['tech', 'metro', { cls: 'business', floors: 16, designer: 'bim', gpIndex: 1 }],
  ['tech', 'park', { cls: 'comfort', floors: 16, designer: 'bim', gpIndex: 1 }],
])('%s plans a house in a place like %s', (character, loc, plan) => {
  // The function is called detached from its archetype, so a plan that relied on this would fail
  // here.
  const { plan: planHouse } = rivalArchetypes[character];
  expect(planHouse(cityPlot(0, { loc, maxFloors: 16 }), scriptedRng())).toMatchObject(plan);
  // All the heights in the table exceed 8, so on this plot each character has to come down to
  // exactly the limit.
  expect(planHouse(cityPlot(0, { loc, maxFloors: 8 }), scriptedRng()).floors).toBe(8);
});

test('every plan names products that exist, and the chaotic one names any of them', () => {
  // A low, a middle and a nearly full draw reach the first, an inner and the last entry of a list.
  for (const draw of [0, 0.4, 0.999]) {
    for (const character of characters) {
      // The same draw is repeated twenty times, so that one value steers every choice of the plan.
      const { tools } = rivalArchetypes[character].plan(cityPlot(), scriptedRng(...Array<number>(20).fill(draw)));
      for (const [slot, key] of Object.entries(tools)) expect(slotProducts(slot as Slot)).toHaveProperty(key);
    }
  }
  const planned = (draw: number) =>
    rivalArchetypes.chaotic.plan(cityPlot(), scriptedRng(...Array<number>(10).fill(draw)));
  // At 0 each choice falls on the first option and at 0.999 on the last, which shows that the
  // chaotic company can reach both ends of its lists.
  expect(planned(0)).toMatchObject({ cls: 'comfort', designer: 'cheap', gpIndex: 0, tools: { sod: 'excel' } });
  expect(planned(0.999)).toMatchObject({ cls: 'business', designer: 'bim', gpIndex: 2, tools: { sod: 'tsifra' } });
});

/**
 * A choice is an index into this list: 0 pays, 1 saves, 2 is the trick. Even at 0.999 the chaotic
 * company stops at 2, so no row takes the game at index 3.
 */
const kinds: OptionKind[] = ['pay', 'save', 'trick', 'game'];
const situation: Decision = { id: 'situation', text: '', kinds };
const question: Decision = { id: 'question', text: '' };

// Greedy changes its mind between 0.34 and 0.35 and takes the trick below that. Without kinds to
// go by, it takes option 1 at either draw.
test.each<[Character, draw: number, inSituation: number, otherwise: number]>([
  ['greedy', 0.34, 2, 1],
  ['greedy', 0.35, 1, 1],
  ['premium', 0.9, 0, 0],
  ['chaotic', 0, 0, 0],
  ['chaotic', 0.999, 2, 1],
  ['mass', 0.9, 1, 0],
  ['boutique', 0.9, 0, 0],
  ['state', 0.9, 1, 0],
  ['tech', 0.9, 0, 0],
])('%s at a draw of %d takes option %d in a situation and %d elsewhere', (character, draw, inSituation, otherwise) => {
  // Each call gets a fresh script, so both decisions see the same draw.
  const choose = (decision: Decision) =>
    rivalArchetypes[character].choose(houseOf(character), decision, scriptedRng(draw));
  expect([choose(situation), choose(question)]).toEqual([inSituation, otherwise]);
});

test('every company has a chief who speaks for it, in whatever language it was founded', () => {
  const companies = [...Object.values(rivalArchetypes), ...replacementRivals];
  expect(Object.keys(rivalArchetypes)).toEqual(characters);
  // Sorted on both sides, the names must match exactly: a company without a chief fails, and so
  // does a chief without a company.
  expect(companies.map(({ name }) => name).sort()).toEqual(Object.keys(rivalChiefs).sort());
  for (const { id } of languages) {
    const names = inLanguage(id, () => companies.map(({ name }) => translateCompany(name)));
    expect(new Set(names).size).toBe(companies.length);
    // The names were made in one language, but the chiefs are looked up outside it. A company
    // keeps the name it was founded with, so the lookup may not depend on the current language.
    expect(names.map(chiefOf)).toEqual(companies.map(({ name }) => rivalChiefs[name]));
    const stems = inLanguage(id, () => houseNameStems.map((stem) => translate(stem)));
    expect(new Set(stems).size).toBe(houseNameStems.length);
  }
  // Every plain object inherits a property called constructor. A careless lookup would find it,
  // whereas an unknown company must not receive one of the chiefs.
  expect(Object.values(rivalChiefs)).not.toContain(chiefOf('constructor'));
});
