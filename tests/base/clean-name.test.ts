/*
 * Checks that cleanName keeps invisible characters that belong to a script or an emoji and drops
 * those that only hide or reorder text.
 */
import { expect, test } from 'vitest';
import { cleanName } from '../../src/base/clean-name.ts';

// Joiners stay inside an emoji or a Persian word, but a name of nothing except invisible
// characters comes out empty.
test.each([
  ['«Мой дом» — ГК №1', '«Мой дом» — ГК №1'],
  ['Müller & Söhne', 'Müller & Söhne'],
  ['株式会社　葛\u{e0100}城', '株式会社　葛\u{e0100}城'],
  ['安居\u2019Haus', '安居\u2019Haus'],
  ['Bau 👩🏽\u200d🔧 ❤\ufe0f', 'Bau 👩🏽\u200d🔧 ❤\ufe0f'],
  ['خانه\u200cها', 'خانه\u200cها'],
  ['Juniper\u202e Homes', 'Juniper Homes'],
  ['\ufeffJuni\u00adper\u0007\u2067', 'Juniper'],
  [' \u200b\u200d\u200d\u3164\u2060', ''],
  ['\ufe0f', ''],
])('%j is written as %j', (typed, name) => {
  expect(cleanName(typed)).toBe(name);
});
