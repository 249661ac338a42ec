/*
 * Checks that the html template escapes plain values but keeps mark-up made by itself, and that
 * table lookups ignore inherited keys.
 */
import { expect, test } from 'vitest';
import { ownRow } from '../../src/base/lookup.ts';
import { html, trustedMarkup } from '../../src/base/markup.ts';

test('a value can neither open a tag nor leave its attribute', () => {
  // The quote would end the attribute and the bracket would open a tag, so one value tries both
  // places.
  const name = '"><img src=x onerror=alert(1)> & Co';
  expect(String(html`<b title="${name}">${name}</b>`)).toBe(
    '<b title="&quot;&gt;&lt;img src=x onerror=alert(1)&gt; &amp; Co">&quot;&gt;&lt;img src=x onerror=alert(1)&gt; &amp; Co</b>',
  );
});

test('mark-up inside mark-up stays, lists are joined, conditions leave nothing', () => {
  const items = ['a', '<b>'].map((item) => html`<li>${item}</li>`);
  // Zero is printed although it is falsy; only false, null and undefined vanish.
  expect(String(html`<ul>${items}${false}${null}${undefined}${0}</ul>`)).toBe('<ul><li>a</li><li>&lt;b&gt;</li>0</ul>');
  // '$&' has a meaning in the replacement text of String.replace, so it must come through
  // literally.
  expect(String(html`${trustedMarkup('<i>$&</i>')}`)).toBe('<i>$&</i>');
});

test('a table answers only to keys of its own', () => {
  const table = { brick: 1 };
  expect(ownRow(table, 'brick')).toBe(1);
  // All three names exist on every plain object through its prototype, and a plain lookup would
  // find them.
  for (const key of ['constructor', '__proto__', 'toString', 3, null]) expect(ownRow(table, key)).toBeUndefined();
});
