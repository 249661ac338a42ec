/*
 * Checks where keepTogether lets a line break, by splitting its result at the ordinary spaces that
 * remain.
 */
import { expect, test } from 'vitest';
import { keepTogether } from '../../src/base/line-ends.ts';

/** Where a line may end: at every gap that is left. */
const pieces = (text: string) => keepTogether(text).replaceAll('\u2060', '').split(' ');

test.each([
  ['Fertig 28 % nach 1 Mon.', ['Fertig', '28 %', 'nach', '1 Mon.']],
  ['Kosten 540 Mio. Ŧ, 85 m²', ['Kosten', '540 Mio. Ŧ,', '85 m²']],
  ['бюджет 12 млн Ŧ на 3 мес.', ['бюджет', '12 млн Ŧ', 'на', '3 мес.']],
  ['v2.1 · new · 5 homes', ['v2.1 ·', 'new ·', '5', 'homes']],
])('%s breaks only between its parts', (text, parts) => {
  // The table writes plain spaces to stay readable; in the result, a gap inside a part must be a
  // no-break space.
  expect(pieces(text)).toEqual(parts.map((part) => part.replaceAll(' ', '\u00a0')));
});

// With no space to replace, an invisible word joiner (U+2060) forbids the break, in '5百万Ŧ' between
// each pair of characters.
test('ranges, rates and East Asian amounts have no gap and still hold together', () => {
  expect(['3–5', 'Ŧ/mo.', '5百万Ŧ'].map(keepTogether)).toEqual([
    '3–\u20605',
    'Ŧ/\u2060mo.',
    '5\u2060百\u2060万\u2060Ŧ',
  ]);
});
