/*
 * Checks that a finished text can be read in one language and told in another. Each writer puts a
 * text together from rows, numbers and counted words; it runs in the first language, `retelling`
 * turns the result into the second, and that must equal what the same writer gives when run there
 * directly. Separate tests cover names handed over in a map, texts with an unknown part and a cost
 * joined to a sentence.
 */
import { expect, test } from 'vitest';
import { formatInt, oneDecimal } from '../../src/i18n/formats.ts';
import { withCapital } from '../../src/i18n/initials.ts';
import { joinNames } from '../../src/i18n/joining.ts';
import { currentLanguage, inLanguage, languages } from '../../src/i18n/language.ts';
import { retelling } from '../../src/i18n/retelling.ts';
import { plural, translate } from '../../src/i18n/translate.ts';
import { realCost } from '../../src/sim/decisions/real-cost.ts';

/**
 * Both directions count, because reading and telling are different work: three languages would
 * give 3 × 2 = 6 pairs.
 */
const pairs = languages.flatMap(({ id: from }) =>
  languages.filter(({ id }) => id !== from).map(({ id: to }) => ({ from, to })),
);

/** The ways in which the game puts its texts together. */
const writers: Record<string, () => string> = {
  // The entries are functions and not finished texts, because each one runs again for both
  // languages of a pair. Everything that depends on the language, such as formatted numbers and
  // translated parts, must therefore be made inside the function.
  row: () => translate('Коробка готова: стройконтроль начинает обход, замечания копятся'),
  'number with groups and decimals': () => translate('Цена {0} млн Ŧ{1}', [formatInt(12_345), '']),
  'decimal number': () => translate('+{0} мес.', [oneDecimal(2.5)]),
  'counted noun': () => plural(22, 'дом', 'дома', 'домов'),
  'sign before the currency': () => translate('{0} млн Ŧ', ['−5']),
  'version of a product': () =>
    translate('{0} {1}: {2}. {3}.', [
      translate('Lumora КСП'),
      '2.1',
      translate('подсвечивается критический путь'),
      translate('Цена {0} млн Ŧ{1}', [7, translate(' (было {0} млн Ŧ)', [6])]),
    ]),
  'time of day': () => translate('g: Крановщица говорит, все так говорят. Записала на {t}.', { t: '12:30' }).slice(3),
  'word that begins a sentence': () =>
    translate('Принял. {Dd} закроем, мастер уже пошёл за инструментом.', { Dd: withCapital(translate('до пятницы')) }),
  'question with its answer': () =>
    `${translate('Ливень затопил котлован')} → ${translate('Ждать, пока уйдёт вода')}: ${translate('+{0} мес.', [oneDecimal(0.5)])}`,
  'long paper with its number': () => `${translate('Исполнительная схема наружных сетей')} 12`,
  'list of counts, of which the first says more': () =>
    translate('Год {0}, {1}: {2}', [
      3,
      translate('первое полугодие'),
      joinNames([
        translate('{0} от соперников', [plural(2, 'дом', 'дома', 'домов')]),
        plural(1, 'сделка с землёй', 'сделки с землёй', 'сделок с землёй'),
        plural(5, 'новость софта', 'новости софта', 'новостей софта'),
      ]),
    ]),
  'stage with its number before a colon': () =>
    `${translate('{0}: дефектовка перед следующим этапом', [translate('Каркас и стены, очередь {0}', [2])])} → ${translate('Своими силами')}`,
  'list behind a number': () =>
    [
      translate('{0}: сила от {1}', [translate('Проектирование'), 2]),
      translate('{0} в офисе', [translate('Учебный класс')]),
    ].join(' / '),
  'stage in the middle of a sentence': () =>
    translate('Этап: {0}', [
      currentLanguage() === 'de' ? translate('Фундамент') : translate('Фундамент').toLowerCase(),
    ]),
  'two sentences in a third': () =>
    translate('🗂 {0} решил без вас: {1}', [
      translate('приглашённый {0}', [translate('РП')]),
      `${translate('Ливень затопил котлован')} → ${translate('Ждать, пока уйдёт вода')}`,
    ]),
};

test.each(Object.entries(writers))('%s: read in one language, told in another', (_, write) => {
  for (const { from, to } of pairs) {
    const text = inLanguage(from, write);
    // The reader is created and called in the target language, while the source language is passed
    // to it. The empty map means that no names are known.
    const told = inLanguage(to, () => retelling(from, new Map())(text));
    expect(told, `${from} to ${to}: ${text}`).toBe(inLanguage(to, write));
  }
});

test('names are called what they are called now, even where they are words of the game', () => {
  // The map leads from the name in the old text to the present one. It has to win over the game's
  // own word, both for a whole text and for the part that fills a placeholder.
  const read = retelling('en', new Map([['Frame', 'Рама']]));
  expect(read('Frame')).toBe('Рама');
  expect(read('Stage: Frame')).toBe('Этап: Рама');
});

test('a text of which a part is unknown is not told at all', () => {
  const read = retelling('en', new Map());
  // The beginning fits a row, but what stands in its placeholder is unknown, so the answer is
  // undefined and not a half-translated line.
  expect(read('Stage: something that no row says')).toBeUndefined();
  expect(read('Nobody wrote this.')).toBeUndefined();
});

test('money and months stay together in the brackets that Japanese puts around them', () => {
  // The cost is added with a bare `+`, so the reader has to find where the sentence ends and the
  // cost begins.
  const line = () =>
    translate('нашёл {0}, исправили за свой счёт', [plural(4, 'нарушение', 'нарушения', 'нарушений')]) +
    realCost(10, 0.4);
  const text = inLanguage('ru', line);
  expect(inLanguage('ja', () => retelling('ru', new Map())(text))).toBe(inLanguage('ja', line));
});
