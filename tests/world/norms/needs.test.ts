/*
 * Checks how a single need is named, met or waived, and how the needs of a norm add up to a share
 * between 0 and 1. A need for software is looked up in a product catalogue shared by the whole
 * module, which tests refill from a sample world where they depend on its products. People,
 * skills, facilities and office come from the context that `company` builds. A context with
 * `style` instead of these stands for a rival, for whom the one number replaces everything except
 * software.
 */
import { afterEach, expect, test } from 'vitest';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { translate } from '../../../src/i18n/translate.ts';
import type { Slot } from '../../../src/sim/records/software.ts';
import { defaultStack, topVendorStack } from '../../../src/sim/software/catalogue.ts';
import {
  type ComplianceContext,
  complianceShare,
  needLabel,
  needMet,
  needSlots,
  needWaived,
  productsForNeed,
} from '../../../src/world/norms/needs.ts';
import { rebuildCatalogue, resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { type Need, type Norm, regulationById, regulationTable } from '../../../src/world/tables/norms.ts';
import { skillById } from '../../../src/world/tables/skills.ts';
import { sampleWorld } from '../company/sample-company.ts';

// The catalogue outlives a test, so it is put back after each one, also after a failed one.
afterEach(resetCatalogue);

const nobody = { pm: 0, design: 0, qc: 0, pto: 0, sales: 0, legal: 0, fin: 0 };

/**
 * The poorest company there is: starting software, no skills, people or facilities and the
 * smallest office, but every kind of software open to it. Each test adds only what it is about.
 */
const company = (fields: Partial<ComplianceContext> = {}): ComplianceContext => ({
  tools: defaultStack,
  skills: {},
  power: nobody,
  items: {},
  officeLvl: 1,
  open: () => true,
  ...fields,
});

const norm = (id: string) => regulationById[id] as Norm;

test('norms ask for things that a career has', () => {
  // Some functions exist only in products that the world brings in, such as "edo"; without this
  // step they would have no product here.
  rebuildCatalogue(sampleWorld());
  // A duplicate id would collapse into one key and make the two lists differ.
  expect(Object.keys(regulationById)).toEqual(regulationTable.map(({ id }) => id));
  for (const { id, need } of regulationTable) {
    for (const one of need) {
      // The id of the norm is repeated on both sides so that a failure names the norm.
      if (one.skill) expect([id, skillById[one.skill]?.id]).toEqual([id, one.skill]);
      if (one.f) expect([id, productsForNeed(one)]).not.toEqual([id, []]);
    }
  }
});

test('every norm and every need reads as something in every language', () => {
  // The office need is added by hand, so its label is read in every language whatever the table
  // asks for.
  const needs = [...regulationTable.flatMap(({ need }) => need), { office: 3 }];
  for (const { id } of languages) {
    inLanguage(id, () => {
      const titles = regulationTable.map(({ title }) => translate(title));
      expect(new Set(titles).size).toBe(titles.length);
      // Braces would be a placeholder left unfilled, and a question mark is the label of a need
      // that nobody recognises.
      for (const need of needs) expect(needLabel(need)).toMatch(/^[^{}?]{3,}$/);
      if (id !== 'ru') expect([...titles, ...needs.map(needLabel)].join()).not.toMatch(/[а-яё]/i);
    });
  }
});

// A function is named together with its slot only if the need fixes one. An unknown skill falls
// back on its id, and a need without any field reads as a question mark.
test.each<[Need, string]>([
  [{ f: 'eds' }, 'Софт с функцией «ЭЦП»'],
  [{ f: 'eds', slot: 'handover' }, 'Передача с функцией «ЭЦП»'],
  [{ slot: 'qc' }, 'Платный модуль СК'],
  [{ allReg: true }, 'Весь платный софт в реестре'],
  [{ skill: 'signature' }, 'Навык «ЭЦП и доверенности в компании»'],
  [{ skill: 'alchemy' }, 'Навык «alchemy»'],
  [{ dept: 'pto', p: 2 }, 'Технический отдел: сила от 2'],
  [{ item: 'server' }, 'Серверная в офисе'],
  [{ office: 3 }, 'Офис 3+ уровня'],
  [{}, '?'],
])('%o reads "%s"', (need, label) => {
  expect(needLabel(need)).toBe(label);
});

// The edges matter here. A free product does not fill a slot, but it does not break the rule on
// registered software either. The skill learned in month 0 counts although its value is 0, so its
// presence decides and not its truth. An empty need is never met.
test.each<[string, Need, Partial<ComplianceContext>, boolean]>([
  ['a function of any product', { f: 'photo' }, { tools: { ...defaultStack, mobile: 'foto' } }, true],
  ['the function in another slot', { f: 'eds', slot: 'handover' }, { tools: { ...defaultStack, id: 'orvix' } }, false],
  ['the function in its slot', { f: 'eds', slot: 'handover' }, { tools: { ...defaultStack, handover: 'orvix' } }, true],
  ['a free product', { slot: 'id' }, {}, false],
  ['an empty slot', { slot: 'id' }, { tools: {} }, false],
  ['a paid product', { slot: 'id' }, { tools: { ...defaultStack, id: 'akto' } }, true],
  ['no paid software', { allReg: true }, {}, true],
  ['registered software', { allReg: true }, { tools: { ...defaultStack, qc: 'sam', id: 'akto' } }, true],
  ['one product outside the register', { allReg: true }, { tools: { ...topVendorStack, sod: 'dokii' } }, false],
  ['a skill learned in the first month', { skill: 've' }, { skills: { ve: 0 } }, true],
  ['a skill of another name', { skill: 'constructor' }, {}, false],
  ['enough people', { dept: 'qc', p: 2 }, { power: { ...nobody, qc: 2 } }, true],
  ['too few people', { dept: 'qc', p: 2 }, { power: { ...nobody, qc: 1 } }, false],
  ['a facility', { item: 'server' }, { items: { server: 1 } }, true],
  ['a small office', { office: 2 }, {}, false],
  ['nothing in particular', {}, {}, false],
])('%s', (_, need, context, met) => {
  expect(needMet(need, company(context))).toBe(met);
});

test('nobody needs software that the company cannot have yet', () => {
  const open = (...slots: Slot[]) => company({ open: (slot) => slots.includes(slot) });
  expect(needSlots({ f: 'photo' })).toEqual(['qc', 'mobile']);
  // "photo" can be had in two slots. With neither open the need is waived and counts as met,
  // though the software lacks the function; one open slot is enough to demand it.
  expect([needWaived({ f: 'photo' }, open('id')), needMet({ f: 'photo' }, open('id'))]).toEqual([true, true]);
  expect([needWaived({ f: 'photo' }, open('mobile')), needMet({ f: 'photo' }, open('mobile'))]).toEqual([false, false]);
  expect(needWaived({ slot: 'qc' }, open('mobile'))).toBe(true);
  // A rival has no such excuse, and neither has anybody for people and skills.
  expect(needWaived({ slot: 'qc' }, { tools: defaultStack, style: 0.5 })).toBe(false);
  expect(needWaived({ dept: 'qc', p: 2 }, open())).toBe(false);
});

test('what no product on the market can do is neither waived nor met', () => {
  const closed = company({ tools: topVendorStack, open: () => false });
  const exchange: Need = { f: 'edo' };
  // A waiver needs at least one slot that could hold the function. With no such product the list
  // of slots is empty, and that must not pass for "all of them closed".
  expect([needSlots(exchange), productsForNeed(exchange), needMet(exchange, closed)]).toEqual([[], [], false]);

  const world = sampleWorld();
  rebuildCatalogue(world);
  expect([needSlots(exchange), productsForNeed(exchange)]).toEqual([['sod'], ['ЦифраСтрой СОД']]);
  // The month decides on the note after the name: the product is out from month 46 on, and until
  // then it is listed as coming soon.
  const namedIn = (month: number) => productsForNeed(exchange, { ...world, month });
  expect([namedIn(45), namedIn(46)]).toEqual([['ЦифраСтрой СОД (скоро)'], ['ЦифраСтрой СОД']]);
  // Now that a product exists, its slot "sod" is known and closed, so the same need is waived.
  // "xml" still has no product and stays unmet.
  expect(needMet(exchange, closed)).toBe(true);
  expect(needMet({ f: 'xml' }, closed)).toBe(false);
});

test('a norm is met by the mean of its needs', () => {
  const tools = { ...defaultStack, qc: 'sam' };
  expect(complianceShare(norm('photo'), company())).toBe(0);
  // One of two needs is met, the software but not the people, which gives 0.5.
  expect(complianceShare(norm('photo'), company({ tools }))).toBe(0.5);
  expect(complianceShare(norm('photo'), company({ tools, power: { ...nobody, qc: 5 } }))).toBe(1);
  // Of a rival only the software is looked at; the rest is a matter of character.
  expect(complianceShare(norm('photo'), { tools, style: 0.2 })).toBe(0.6);
  // This norm looks at software alone. One product outside the register brings it to 0, and a
  // style of 0.9 cannot make up for that.
  expect(complianceShare(norm('registry'), { tools: { ...tools, mobile: 'foto' }, style: 0.9 })).toBe(0);
});
