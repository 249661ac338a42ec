/*
 * Pins some texts to their index, so that an entry inserted or removed before them is noticed.
 */
import { expect, test } from 'vitest';
import { languagePacks, sourceTexts } from '../../src/i18n/catalogue.ts';

test('texts with a fixed place stand there, in every pack', () => {
  expect([0, 7, 182, 476].map((place) => sourceTexts[place])).toEqual([
    'Террания',
    'Главная',
    'дом|дома|домов',
    'норма появится|нормы появятся|норм появится',
  ]);
  // Among these entries, a counted word is a pair of forms in German and English but a pattern
  // with {n} in Chinese and Japanese.
  const { en, zh, de, ja } = languagePacks;
  expect([de[4], zh[4], ja[5], en[251], de[8], ja[12]]).toEqual([
    ['Stadt', 'Städte'],
    '{n}座城市',
    '{n}区画',
    ['person', 'people'],
    'Schließen',
    '言語',
  ]);
});
