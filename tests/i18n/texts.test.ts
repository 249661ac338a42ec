import { test } from 'vitest';
import type { TextRow } from '../../src/i18n/texts/row.ts';
import { expectNone, type FoundRow, readCode, readRows } from './source-reader.ts';

// TEXTS=src/sim,src/i18n/texts/sim-events.ts limits the checks to these files and to the texts that they use.
const scope = (process.env.TEXTS ?? '').split(',').filter(Boolean);
const isNamed = (file: string) =>
  scope.length === 0 || scope.some((path) => file.startsWith(path.replace(/^\.\//, '')));

const { rows: allRows, faults: rowFaults } = readRows();
const rowOf = new Map(allRows.map((found) => [found.row[0], found]));
const { texts: allTexts, faults: codeFaults } = readCode((key) => rowOf.has(key));

const texts = allTexts.filter(({ file }) => isNamed(file));
const used = new Set(allTexts.map(({ text }) => text));
const usedInScope = new Set(texts.map(({ text }) => text));
const rows = allRows.filter(({ file, row }) => isNamed(file) || usedInScope.has(row[0]));
const filesInScope = new Set(rows.map(({ file }) => file));

const quote = (text: string) => (text.length > 90 ? `"${text.slice(0, 90)}…"` : `"${text}"`);

const inScope = (fault: string) => isNamed(fault) || [...filesInScope].some((file) => fault.startsWith(file));

/** The unused row that was probably meant: most of its beginning and end is the same. */
function likelyRow(text: string): string {
  const sameStart = (a: string, b: string) => {
    let length = 0;
    while (length < Math.min(a.length, b.length) && a[length] === b[length]) length++;
    return length;
  };
  const reversed = (value: string) => [...value].reverse().join('');
  for (const { row, place } of allRows) {
    if (used.has(row[0])) continue;
    const shorter = Math.min(row[0].length, text.length);
    const shared = sameStart(row[0], text) + sameStart(reversed(row[0]), reversed(text));
    if (shorter > 5 && Math.min(shared, shorter) > 0.75 * Math.max(row[0].length, text.length)) {
      return `; ${place} has ${quote(row[0])}`;
    }
  }
  return '';
}

test('Russian texts in the code are plain literals', () => {
  expectNone([...rowFaults, ...codeFaults].filter(inScope));
});

/** The same in every language: a sign on a wall, a key of the Russian keyboard. */
const untranslated = new Set(['№ 17', 'А']);

test('every text in the code has its row', () => {
  expectNone(
    texts
      .filter(({ text }) => /[а-яё]/i.test(text) && !rowOf.has(text) && !untranslated.has(text))
      .map(({ text, place }) => `${place} ${quote(text)} has no row in src/i18n/texts/${likelyRow(text)}`),
  );
});

test('every row is used, and stands once', () => {
  const unused = allRows.filter(({ row, file }) => filesInScope.has(file) && !used.has(row[0]));
  const translatedTwice = allRows.flatMap(({ row, file, place }) => {
    const other = rowOf.get(row[0]) as FoundRow;
    if (other.place === place || !(filesInScope.has(file) || filesInScope.has(other.file))) return [];
    return [`${place} ${quote(row[0])} has its row in ${other.place}`];
  });
  expectNone([
    ...unused.map(({ row, place }) => `${place} ${quote(row[0])} is used nowhere in the code`),
    ...translatedTwice,
  ]);
});

const languages = ['ru', 'en', 'zh', 'de', 'ja'] as const;
type Translated = Exclude<(typeof languages)[number], 'ru'>;

/** All texts of one language in a row: one, or both forms of a counted word. */
const textsOf = (row: TextRow, language: (typeof languages)[number]) => [row[languages.indexOf(language)] ?? ''].flat();

const isCounted = (source: string) => /^[^|{}]+\|[^|{}]+\|[^|{}]+$/.test(source);

/** Tags with everything but the attributes that people read. */
const tagsOf = (text: string) =>
  [...text.matchAll(/<[^>]+>/g)].map(([tag]) => tag.replace(/ (title|aria-label|alt|placeholder)="[^"]*"/g, ' $1'));

const wordsOf = (text: string) => text.replace(/<[^>]+>/g, ' ');
const chatPrefix = (text: string) => text.match(/^[a-z](![a-z])?(@\w+)?: ?/)?.[0] ?? '';

/** The numbers that people read, without thousands separators and with a decimal point; "КС-2" and "2-й" are words. */
const numbersOf = (text: string): string[] =>
  wordsOf(text)
    .replace(/\{\w+\}|\p{L}+-\d+|\d+-\p{L}+/gu, ' ')
    .replace(/(\d)[\s,.](?=\d{3}(?!\d))/g, '$1')
    .replace(/(\d),(?=\d)/g, '$1.')
    .match(/\d+(\.\d+)?/g) ?? [];

/** What holds between a Russian text and each translation of it. A rule answers with what is wrong. */
const likeTheSource: Record<string, (source: string, text: string, language: Translated) => string | false> = {
  'keeps the placeholders'(source, text, language) {
    if (isCounted(source)) return false;
    const [wanted, found] = [source, text].map((one) => {
      const names = [...one.matchAll(/\{\w+\}/g)].map(([name]) => name);
      // German keeps their order, the others may move them.
      return (language === 'de' ? names : names.sort()).join(' ');
    });
    return wanted !== found && `has the placeholders ${found || '(none)'} instead of ${wanted || '(none)'}`;
  },
  'keeps tags and speakers'(source, text) {
    const [wanted, found] = [tagsOf(source), tagsOf(text)];
    const i = wanted.findIndex((tag, place) => tag !== found[place]);
    if (i >= 0) return `has ${found[i] ?? 'no tag'} where the Russian text has ${wanted[i]}`;
    if (found.length > wanted.length) return `has a tag too many: ${found[wanted.length]}`;
    return (
      chatPrefix(source) !== chatPrefix(text) && `begins with "${chatPrefix(text)}" instead of "${chatPrefix(source)}"`
    );
  },
  'is complete'(source, text) {
    if (/[а-яё]/i.test(text)) return 'still has Russian letters';
    // Texts of which letters are taken one by one: axes, initials.
    if (/^[А-ЯЁ]{10,}$/.test(source) && text.length < 10) return 'has fewer than ten letters';
    return text === '' && source.length > 2 && 'is empty';
  },
  'keeps the blanks at its edges'(source, text, language) {
    if (isCounted(source)) return false;
    const edges = (one: string) => [/^\s/.test(one), /\s$/.test(one)];
    const [[start, end], [ownStart, ownEnd]] = [edges(source), edges(text)] as [boolean[], boolean[]];
    const isFullWidth = language === 'zh' || language === 'ja';
    if (start !== ownStart && !(isFullWidth && /^[（，、：。]/.test(text))) {
      return start ? 'lacks the blank at its start' : 'has a blank too many at its start';
    }
    if (end !== ownEnd && !(isFullWidth && /[）：，、。；]$/.test(text))) {
      return end ? 'lacks the blank at its end' : 'has a blank too many at its end';
    }
    return false;
  },
  'keeps the numbers'(source, text) {
    const found = numbersOf(text);
    const lost = numbersOf(source).find((number) => !found.includes(number));
    return lost !== undefined && `lacks the number ${lost}`;
  },
  // "12 вместо 5 млн Ŧ" may name the unit at both figures.
  'keeps the currency signs'(source, text) {
    const [wanted = 0, found = 0] = [source, text].map((one) => one.split('Ŧ').length - 1);
    return (found < wanted || (wanted === 0 && found > 0)) && `has ${found} × Ŧ instead of ${wanted}`;
  },
};

function translationFaults(rule: (source: string, text: string, language: Translated) => string | false) {
  const check = ({ row, place }: FoundRow) =>
    (['en', 'zh', 'de', 'ja'] as const).flatMap((language) =>
      textsOf(row, language).flatMap((text) => {
        const fault = rule(row[0], text, language);
        return fault ? [`${place} ${language} ${fault}: ${quote(text)}`] : [];
      }),
    );
  return rows.flatMap(check);
}

test.each(Object.entries(likeTheSource))('every translation %s', (_, rule) => {
  expectNone(translationFaults(rule));
});

test('counted words have the forms of their language', () => {
  const faults = rows.flatMap(({ row, place }) => {
    const [source, en, zh, de, ja] = row;
    if (!isCounted(source)) {
      return Array.isArray(en) || Array.isArray(de)
        ? [`${place} ${quote(source)} is no counted word: one text each`]
        : [];
    }
    return [
      ...(Array.isArray(en) && Array.isArray(de) ? [] : [`${place} ${quote(source)} en and de take two forms`]),
      ...(/^\{n\}[^{}]+$/.test(zh) && /^\{n\}[^{}]+$/.test(ja)
        ? []
        : [`${place} ${quote(source)} zh and ja begin with {n}`]),
    ];
  });
  expectNone(faults);
});

/** Signs that a language never uses. */
const foreignSigns: [languages: string, pattern: RegExp, advice: string][] = [
  ['en zh de ja', /[«»]/, 'quotation marks: "…" in English, „…“ in German, “…” in Chinese, 「…」 in Japanese'],
  ['en zh de ja', /(^|[\s(（·Ŧ])-[\d{]/, 'a minus is −, not a hyphen'],
  ['en', /[“”„]/, 'English quotation marks are straight'],
  ['de', /["”]/, 'German quotation marks are „…“'],
  ['zh', /["„「」]/, 'Chinese quotation marks are “…”'],
  ['ja', /["„“”]/, 'Japanese quotation marks are 「…」'],
  ['en zh ja', /[\d}] %/, 'no blank before %'],
  ['de', /[\d}]%/, 'a blank before %'],
  ['en zh ja', /\d,\d(?!\d\d)/, 'decimals take a point'],
  ['de', /\d\.\d(?!\d\d|\d?\.)/, 'decimals take a comma'],
  [
    'zh ja',
    /[\p{sc=Han}\p{sc=Hiragana}\p{sc=Katakana}][,;:?!()]|[,;:?!()][\p{sc=Han}\p{sc=Hiragana}\p{sc=Katakana}]/u,
    'full-width signs: ，：；？！（）',
  ],
  ['zh', /\p{sc=Han} [\w{]|[\w}] \p{sc=Han}/u, 'no blank between Chinese and a number, a placeholder or a Latin word'],
  ['zh ja', /[，、。：；（「] /, 'no blank after a full-width sign'],
];

/** Read back at their arrow and colon, which are the same in every language. */
const halfWidth = new Set(['{0} → разобрались сами: {1}']);

/** Their values bring a sign, and a signed value stands apart from its label in Chinese, too. */
const signed = new Set([
  'стройка {0}%',
  'ставка {0} п.п.',
  'цена квартир {0}%',
  '<span>Рынок</span><span><span class="ic">{0}</span> {1}: ставка {2} п.п., квартиры {3}%</span>',
]);

test('translations use the signs of their language', () => {
  expectNone(
    translationFaults((source, text, language) => {
      if (halfWidth.has(source) || signed.has(source)) return false;
      // Between two words a tag may be a gap or none: only what is wrong either way counts.
      const words = ['', ' '].map((gap) => text.slice(chatPrefix(source).length).replace(/<[^>]+>/g, gap));
      const found = foreignSigns.find(
        ([where, pattern]) => where.includes(language) && words.every((one) => pattern.test(one)),
      );
      return found ? `(${found[2]})` : false;
    }),
  );
});
