/*
 * Reads portraits as SVG text and checks them with patterns and searches instead of drawing them.
 * The tests cover the links between parts, the colours shared with the figure in the office, and
 * the label, size and star.
 */
import { expect, test } from 'vitest';
import { samplePerson } from '../../../../look/office/sample-offices.ts';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { personLook } from '../../../../src/render/office/people/look.ts';
import { avatarSvg } from '../../../../src/render/office/people/portrait.ts';

const idsOf = (drawing: string) => [...drawing.matchAll(/\bid="([^"]+)"/g)].map(([, id]) => id);

test('a portrait holds together, and no two people share a part', () => {
  const all = Array.from({ length: 60 }, (_, i) => avatarSvg(samplePerson(i)));
  for (const drawing of all) {
    // A missing value put into a template string does not throw; it leaves one of these words in
    // the drawing.
    expect(drawing).not.toMatch(/undefined|NaN|null|false|true|\[object/);
    const used = [...drawing.matchAll(/url\(#([^)]+)\)/g)].map(([, id]) => id);
    // Holds in both directions: no reference without its part, and no part that nothing refers to.
    expect(new Set(used)).toEqual(new Set(idsOf(drawing)));
  }
  const ids = all.flatMap(idsOf);
  // Portraits placed in one page share its ids, so a repeated id could give one person another's
  // part.
  expect(new Set(ids).size).toBe(ids.length);
});

test('the face on the portrait is the one at the desk', () => {
  for (let i = 0; i < 60; i++) {
    const { skin, hair, top, inner, cloth } = personLook(samplePerson(i));
    const drawing = avatarSvg(samplePerson(i));
    // The inner colour is asked for with a vest only.
    for (const color of [skin, hair, cloth, ...(top === 'vest' ? [inner] : [])]) expect(drawing).toContain(color);
  }
});

test('a name is only ever a label, and a star is worn by stars', () => {
  // The quote and bracket at the start would end the label and open a tag if the name were not
  // escaped.
  const [person, name] = [samplePerson(3), '"><script>alert(1)</script> & Co'];
  const drawing = avatarSvg({ ...person, name }, 40);
  expect(drawing).toContain('aria-label="&quot;&gt;&lt;script&gt;alert(1)&lt;/script&gt; &amp; Co"');
  expect(drawing).toMatch(/^<svg [^>]*width="40" height="40"/);
  expect(inLanguage('de', () => avatarSvg())).toContain('aria-label="Porträt"');
  const badge = '#f2c14e';
  expect([true, false].map((star) => avatarSvg({ ...person, star }).includes(badge))).toEqual([true, false]);
});
