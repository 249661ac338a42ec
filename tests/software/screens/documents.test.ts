/*
 * Checks how documents pass through approval, first as figures and then as the screens of five
 * products. doc and withDocs build the input; the route, the counts and the choice of documents
 * are tested directly, and docsMarkup is searched for words and classes. The chosen filter lives
 * in the shared screenFilters and is read while rendering. It therefore has to be set before
 * docsMarkup is called, and is put back after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { sampleOf } from '../../../look/software/sample-context.ts';
import type { ScreenContext } from '../../../src/software/kit/context.ts';
import { screenFilters } from '../../../src/software/kit/frame.ts';
import { docsMarkup } from '../../../src/software/screens/documents.ts';
import {
  APPROVAL_ROUTE,
  docComments,
  docsFigures,
  docsPick,
  docVersions,
  routeMark,
} from '../../../src/software/screens/documents-figures.ts';
import type { SiteDoc } from '../../../src/world/records/company.ts';

/**
 * The order matters: the test of the first month refers to these products by index.
 */
const products = ['excel', 'svoy', 'dokii', 'plandok', 'orvix'];

/**
 * Only an approved document gets an approval age, equal to its age; for the other states the field
 * is absent.
 */
const doc = (id: number, st: SiteDoc['st'], age = 1, name = `Бумага ${id}`): SiteDoc => ({
  ...{ id, name, st, m0: 0, age },
  ...(st === 'ok' && { approvedAge: age }),
});

const withDocs = (key: string, docs: SiteDoc[], more: Partial<ScreenContext> = {}): ScreenContext => {
  const context = sampleOf('early', 'sod', key);
  // G comes last, so the given documents hold even if the further changes bring a G of their own.
  return { ...context, ...more, G: { ...context.G, docs } };
};

afterEach(() => {
  screenFilters.docs = 'all';
});

test.each<[SiteDoc['st'], number, string]>([
  ['up', 1, 'cur,,'],
  ['review', 2, 'ok,cur,'],
  ['review', 3, 'ok,ok,cur'],
  ['rem', 5, 'ok,rem,'],
  ['ok', 2, 'ok,ok,ok'],
  ['lost', 2, ',,'],
])('the route of a document: %s at %i months', (st, age, marks) => {
  // An empty mark is a step not reached. A review stands at the second step at age 2 and at the
  // third at age 3, and a lost document has no marks at all.
  expect(APPROVAL_ROUTE.map((_, step) => routeMark(doc(1, st, age), step)).join()).toBe(marks);
});

test('versions and comments of a document follow from its number and state', () => {
  // The same document must give the same figures on every drawing, so they depend on its fields
  // and not on chance.
  expect([doc(3, 'ok', 4), doc(4, 'up'), doc(6, 'review', 3)].map(docVersions)).toEqual([3, 1, 3]);
  expect([doc(5, 'rem'), doc(5, 'review'), doc(5, 'ok'), doc(5, 'lost')].map(docComments)).toEqual([2, 1, 2, 0]);
});

test('the time of an approval is that of approved documents; lost ones are no part of the whole', () => {
  const figures = (docs: SiteDoc[]) => docsFigures(withDocs('excel', docs));
  // One unit of age counts as seven days. The approved ages 1 and 2 average 1.5, which is 10.5
  // days and rounds to 11; the document with remarks at age 9 has no part in it.
  expect(figures([doc(1, 'ok', 1), doc(2, 'ok', 2), doc(3, 'rem', 9)]).days).toBe(11);
  // Of four documents the lost one is left out, so one approved of three remains; the two still on
  // their way are active.
  expect(figures([doc(1, 'ok', 3), doc(2, 'lost'), doc(3, 'up'), doc(4, 'review')])).toMatchObject({
    ...{ days: 21, active: 2 },
    okPct: 1 / 3,
  });
  // With lost documents alone there is nothing to divide by, and both figures must be 0 instead of
  // NaN.
  expect(figures([doc(1, 'lost')])).toMatchObject({ days: 0, okPct: 0 });
});

test('the last filter means lost letters in the mail, approved documents elsewhere; the newest come first', () => {
  const docs = [doc(1, 'ok'), doc(2, 'lost'), doc(3, 'ok'), doc(4, 'review'), doc(5, 'up')];
  // The last argument limits the list to two, which is why "all" gives only 5 and 4.
  const picked = (key: string, filter: string) =>
    docsPick(docsFigures(withDocs(key, docs)), filter, 2).map(({ id }) => id);
  expect([picked('excel', 'end'), picked('dokii', 'end'), picked('dokii', 'work'), picked('dokii', 'all')]).toEqual([
    [2],
    [3, 1],
    [5, 4],
    [5, 4],
  ]);
  // The same filter hides document 5 in one product, while the board of the other ignores it and
  // shows every state.
  screenFilters.docs = 'end';
  expect(docsMarkup(withDocs('plandok', docs)).text).not.toContain('Бумага 5');
  expect(docsMarkup(withDocs('orvix', docs)).text).toContain('Бумага 5');
});

test('the home-made system is down until it is rolled out, and once it has crashed', () => {
  const context = sampleOf('first', 'sod', 'svoy');
  const isDown = (change: Partial<ScreenContext['p']>) => docsFigures({ ...context, p: { ...context.p, ...change } });
  // The limit lies between months 2 and 3. A crash overrides it, even in month 9.
  expect([0, 2, 3, 9].map((month) => isDown({ month }).broken)).toEqual([true, true, false, false]);
  expect(isDown({ month: 9, sodBroken: true })).toMatchObject({ broken: true, why: expect.stringContaining('упала') });
});

test('the first month, before any document has come', () => {
  const looks = products.map((key) => docsMarkup(withDocs(key, [])).text);
  // Each pair holds an index into products and the words expected there.
  for (const [i, words] of [
    [0, ': согласование пока нет данных'],
    [2, 'Нет документов'],
    [3, 'н/д'],
    [4, '0 из 0'],
  ] as const) {
    expect(looks[i]).toContain(words);
  }
  expect(looks[3]).not.toContain('width:');
  expect(looks[4]?.match(/x-empty/g)).toHaveLength(4);
});

test('a column of the board shows its four newest cards and counts the rest', () => {
  const docs = [1, 2, 3, 4, 5, 6].map((id) => doc(id, 'review'));
  const { text } = docsMarkup(withDocs('orvix', docs));
  // Six cards less the four shown leave the 2 in the line below them.
  expect(text.match(/data-key="\d+"/g)).toEqual(['6', '5', '4', '3'].map((id) => `data-key="${id}"`));
  expect(text).toContain('и ещё 2');
});

test('advice names remarks first, and how many are getting old', () => {
  // Two documents have remarks, but only the one of age 5 has waited longer than three weeks.
  const remarks = [doc(1, 'rem', 2), doc(2, 'rem', 5), doc(3, 'review')];
  expect(docsMarkup(withDocs('orvix', remarks)).text).toContain('2 документа с замечаниями, дольше трёх недель: 1.');
  expect(docsMarkup(withDocs('orvix', [doc(1, 'ok')], { broken: true })).text).toContain('x-live off');
});

test('what a product has not learnt is left out', () => {
  const docs = [doc(3, 'review', 3)];
  const full = docsMarkup(withDocs('orvix', docs)).text;
  const unlearnt = docsMarkup(withDocs('orvix', docs, { feat: { sod: [] } })).text;
  // Each part is first looked for with all features present; otherwise a renamed class would make
  // the second check pass for nothing.
  for (const part of ['dsh-kpis', 'class="rc"', 'class="ml"', 'class="vh"']) {
    expect(full).toContain(part);
    expect(unlearnt).not.toContain(part);
  }
});

test('a name from a file can bring no mark-up', () => {
  // The name tries to close an attribute and a tag at once, so it would break out wherever a
  // product prints it unescaped.
  const docs = [doc(1, 'review', 1, '"><img src=x>')];
  for (const key of products) expect(docsMarkup(withDocs(key, docs)).text).not.toContain('<img');
});
