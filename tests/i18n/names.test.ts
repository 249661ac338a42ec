/*
 * Checks how women are told from men by name in each language. First names go through `translate`
 * and must be recognised by `isFemaleName`, names from older careers are tried as they were
 * stored, and `isWoman` judges full names. The checks run inside `inLanguage`, since the known
 * names differ between languages.
 */
import { expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../src/i18n/language.ts';
import { femaleNames, isFemaleName, isWoman, joinName, maleNamesInA } from '../../src/i18n/names.ts';
import { translate } from '../../src/i18n/translate.ts';
import { firstNames, surnames } from '../../src/world/tables/people.ts';

const languages: readonly Lang[] = ['ru', 'en', 'zh', 'de', 'ja'];

test.each(languages)('%s tells the women among the people by their first names', (language) => {
  inLanguage(language, () => {
    // The result keeps the order of `firstNames`, so `femaleNames` must hold the same Russian
    // names in the same order.
    const women = firstNames.filter((name) => isFemaleName(translate(name)));
    expect(women).toEqual(femaleNames);
    expect(maleNamesInA.filter((name) => isFemaleName(translate(name)))).toEqual([]);
    // Two people with one name would be one person to the player.
    for (const names of [firstNames, surnames]) {
      expect(new Set(names.map((name) => translate(name))).size).toBe(names.length);
    }
  });
});

test('women are known under the names that older careers hold', () => {
  const known: Partial<Record<Lang, string>> = {
    en: 'Anna Irene Ellen Tina Vera Nina Laura Elvira',
    de: 'Anna Irene Ellen Tina Vera Nina Laura Elvira',
    zh: '安娜 艾琳 玛丽亚 埃伦 蒂娜 凯特 薇拉 妮娜 劳拉 埃尔薇拉',
    ja: 'ステラ ティナ アリーナ ベラ ローラ アリス',
    ru: 'Ирина Мария ЮЛИЯ',
  };
  for (const [language, names] of Object.entries(known)) {
    inLanguage(language as Lang, () => expect(names.split(' ').filter((name) => !isFemaleName(name))).toEqual([]));
  }
  // An empty or missing name is no woman's name, and "Илья" must not be taken for one because of
  // its last letter.
  expect(['Anna', '', undefined, 'Илья'].map((name) => isFemaleName(name))).toEqual([false, false, false, false]);
});

test("a woman's surname changes in Russian alone", () => {
  // The feminine form is made by adding "а", as in Белов and Белова, which works for these
  // endings.
  expect(surnames.filter((name) => !/(ов|ев|ин)$/.test(name))).toEqual([]);
  const endings = languages.map((language) => inLanguage(language, () => translate('а')));
  expect(endings).toEqual(['а', '', '', '', '']);
});

test('full names tell the women, joined as today or with the blank of older careers', () => {
  for (const language of languages) {
    inLanguage(language, () => {
      const [woman, man, surname] = ['Анна', 'Павел', 'Белов'].map((name) => translate(name)) as [
        string,
        string,
        string,
      ];
      const people = [joinName(woman, surname), `${woman} ${surname}`, joinName(man, surname), `${man} ${surname}`];
      // The language is part of the compared value so that a failure shows where it happened.
      expect([language, people.map(isWoman)]).toEqual([language, [true, true, false, false]]);
    });
  }
});
