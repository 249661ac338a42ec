/*
 * Checks that the patterns in `markers`, which read facts back out of finished texts, hear the
 * same in each language. Rows of the texts files are filled with sample values, once in Russian
 * and once in each translation, and `heard` reads both; `writers` says in which files a marker is
 * tried. Fixed lines, wrapped names and a few forms cover what this comparison does not show.
 * Patterns and translations follow the current language, so a text and its pattern have to be
 * taken inside the same `inLanguage` call.
 */
import { describe, expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../src/i18n/language.ts';
import { type Marker, markers } from '../../src/i18n/markers.ts';
import { translate } from '../../src/i18n/translate.ts';
import { stageNames } from '../../src/sim/stages.ts';
import { siteLabelRules } from '../../src/ui/project/site-data/label-rules.ts';
import { expectNone, type FoundRow, readRows } from './source-reader.ts';

/**
 * Russian is left out, because it is the side that these four are compared with.
 */
const translated = ['en', 'zh', 'de', 'ja'] as const;

/** What a text says to a reader: the captured groups, an empty list for a plain match, nothing for none. */
function heard(marker: Marker, text: string): string[] | undefined {
  // The pattern is asked for at each call, as it changes with the language. `slice(1)` drops the
  // whole match, so "найдено 3, устранено 0" read by `punchListMonth` leaves ['3', '0'].
  const pattern = markers[marker]();
  return new RegExp(pattern.source, pattern.flags.replace('g', '')).exec(text)?.slice(1);
}

const { rows } = readRows();

/** Labels over a plot, by what happens on the site. What comes back of a decision has a sign instead of words. */
const labelMarkers = siteLabelRules.map(({ marker }) => marker).filter((marker) => !/followUp/i.test(marker));

/** In which texts files a marker's wordings are written. */
const writers: [files: RegExp, markers: Marker[]][] = [
  [/sim-project/, ['standardContractor', 'queuePrefix', 'lateStage']],
  [/sim-month/, ['newStage', 'punchListLine', 'punchListMonth', 'queueInService', 'rivalsOwnLine']],
  [/sim-events/, ['months']],
  [/sim-(month|events)/, labelMarkers],
  [/sim-handover/, ['moveIn', 'lawsuit', 'missingActs', 'profitableHandover']],
  [/sim-(month|events|handover)/, ['goodLine', 'badLine']],
  [/sim-software/, ['topVendorLine', 'topVendorProduct']],
  [/sim-(decisions|situations|follow-ups)/, ['caught', 'badOutcome']],
  [/project-decisions/, ['settledOurselves']],
  [/project-games/, ['noEffect']],
  [/software-acts/, ['concealedWorksPrefix', 'concealedWorks', 'criticalStructures', 'surveyDrawing']],
  [/project-panels/, ['numberedSheet']],
  [/world-news/, ['plotSnatched', 'houseWithLoss', 'marketImproves', 'marketWorsens']],
  [/world-rivals/, ['refusal']],
  [/hq-(team|research|software)/, ['hiredLearnedSwitched']],
  [/hq-auction/, ['plotPrice']],
];

/** Texts that may differ, because nobody reads them with this marker. */
const exceptions: Partial<Record<Marker, string[]>> = {
  caught: ['риск попасться {0}%: {1}, штраф {2} млн Ŧ{3}, репутация −{4}'],
  badOutcome: ['Штраф, сроки и репутация.'],
};

/** All goes well; all goes badly. */
const samples = [
  ['4', '3', '2', '5', '6', '7', '8'],
  ['4', '−3', '−2', '−5', '−6', '−7', '−8'],
];

/** What the current language should hear where Russian hears `groups`: names in them are translated. */
const answer = (groups: string[] | undefined) => JSON.stringify(groups?.map((group) => translate(group)));

/** A text that a marker finds in Russian is found in every language, and none is found in another language alone. */
function unlikeRussian(marker: Marker, { row: [source], place }: FoundRow): string[] {
  // Both lists are needed, because a marker may depend on the sign of a value: a profit of 5 and
  // one of −5 are heard by different markers. The first value is positive in both lists.
  return samples.flatMap((values) => {
    const inRussian = inLanguage('ru', () => heard(marker, translate(source, values)));
    return translated.flatMap((language) =>
      inLanguage(language, () => {
        const text = translate(source, values);
        // `answer` runs in the target language, so a name captured in Russian is compared by its
        // translation. A plain match becomes "[]" and no match stays undefined, so the two cannot
        // be confused.
        if (answer(heard(marker, text)) === answer(inRussian)) return [];
        return [`${place} "${text}" must ${inRussian ? '' : 'not '}match ${markers[marker]()}, as in Russian`];
      }),
    );
  });
}

/**
 * One list that matches is enough: a marker for losses may be silent on the positive values.
 */
const isFound = (marker: Marker, { row: [source] }: FoundRow) =>
  inLanguage('ru', () => samples.some((values) => heard(marker, translate(source, values))));

describe.each(writers)('wordings in %s', (files, names) => {
  const own = rows.filter(({ file }) => files.test(file));
  test.each(names)('%s', (marker) => {
    const read = own.filter(({ row }) => !exceptions[marker]?.includes(row[0]));
    const problems = read.flatMap((found) => unlikeRussian(marker, found));
    // Without this check a marker that matches no text in any language would pass, since silence
    // on both sides counts as agreement. The search takes `own` and not `read`, so excepted texts
    // count here. When nothing is found, the message names the first row elsewhere that does
    // match, which helps when a wording has moved to another file.
    if (!own.some((found) => isFound(marker, found))) {
      const elsewhere = rows.find((found) => isFound(marker, found));
      problems.push(`no text in ${files} holds ${markers[marker]()}; ${elsewhere?.place ?? 'no other file'} does`);
    }
    expectNone(problems);
  });
});

/** A line of a language with what must be found in it, and what must not. */
const examples: [Lang, string, Partial<Record<Marker, string[] | undefined>>][] = [
  ['ru', 'Стройконтроль: найдено 3, устранено 0', { punchListMonth: ['3', '0'], goodLine: undefined }],
  ['de', 'Bauüberwachung: gefunden 3, behoben 0', { punchListMonth: ['3', '0'], goodLine: undefined }],
  ['de', 'Bauüberwachung: gefunden 3, behoben 2', { goodLine: [] }],
  ['ja', '施工監理：発見3件、是正0件', { punchListMonth: ['3', '0'], goodLine: undefined }],
  ['ja', '施工監理：発見3件、是正2件', { goodLine: [] }],
  ['en', 'caught: the state inspection, fine Ŧ3M', { caught: [], badOutcome: [], goodLine: undefined }],
  ['en', 'Delivered in 40 mo., profit −Ŧ5M', { profitableHandover: undefined, badLine: [] }],
  ['en', 'Delivered in 40 mo., profit Ŧ5M', { profitableHandover: [], badLine: undefined }],
  ['zh', '用时40个月交付，利润−5百万Ŧ', { profitableHandover: undefined, badLine: [] }],
  ['ja', '40か月で引き渡し、利益 −5百万Ŧ', { profitableHandover: undefined, badLine: [] }],
  ['de', 'Baustoffe: Der BOOM hält an', { marketImproves: [] }],
  ['de', 'Haus übergeben, verlust 3 Mio. Ŧ', { houseWithLoss: [] }],
  ['en', 'The cutaway view is new', { marketImproves: undefined }],
  ['de', 'Nordbau hat das Grundstück A in B für 1.234 Mio. Ŧ gekauft.', { plotPrice: ['1.234'] }],
  ['ja', '当社がBの用地Aを120百万Ŧで購入しました。', { plotPrice: ['120'] }],
  ['zh', 'Lumora监理发现了问题', { topVendorLine: [], topVendorProduct: ['监理'] }],
  ['ja', 'Lumora 監理', { topVendorLine: [] }],
  ['ja', 'LumoraCDEがコンクリート打設前にモデル上で干渉を発見しました', { clashCaught: undefined }],
  ['ru', '↩ 👍 Окна: соседи довольны', { followUp: [], goodFollowUp: [], goodLine: [] }],
  ['ru', '↩ ⚠ Окна: штраф', { goodFollowUp: undefined, goodLine: undefined, badLine: [] }],
  ['ru', 'ГП предлагает ускориться за доплату', { speedUp: [], extraPay: undefined }],
  ['ru', 'Lumora СК: ГП как на ладони — просит доплату', { contractorRevealed: [], extraPay: undefined }],
  ['ru', '🗂 РП Анна решил без вас: ГП просит доплату', { extraPay: [] }],
  ['zh', '自己 → 自己处理: 好: 很好', { decisionLine: ['自己', '自己处理', '好: 很好'], settledOurselves: [] }],
  ['de', 'Group Nord', { legalForm: undefined }],
  ['en', 'Group Nord', { legalForm: [] }],
];
test.each(examples)('%s: %s', (language, text, expected) => {
  inLanguage(language, () => {
    // `Object.entries` also returns keys whose value is undefined, so a marker that must not match
    // is checked too. Markers that an example does not name are not tried on its line.
    for (const [marker, groups] of Object.entries(expected))
      expect(heard(marker as Marker, text), marker).toEqual(groups);
  });
});

test('what stands around a name is taken off, and the name stays', () => {
  const wrapped: Record<Lang, string> = {
    ru: 'ГП «Гарант»',
    en: '"Garant" GC',
    zh: '“佳诺”总包',
    de: 'GU „Garant“',
    ja: 'ゼネコン「ガラント」',
  };
  // Wrappers stand on both sides of a name, as in “佳诺”总包, so one `replace` can clear them only if
  // the pattern carries the `g` flag, which `heard` drops.
  const bare = Object.entries(wrapped).map(([language, name]) =>
    inLanguage(language as Lang, () => name.replace(markers.contractorName(), '')),
  );
  // Russian loses just the word and keeps its quotation marks; the other four lose both. In the
  // last case the sign is followed by U+FE0F, the invisible mark that asks for the emoji form, and
  // it has to go along with the sign and the blank.
  expect(bare).toEqual(['«Гарант»', 'Garant', '佳诺', 'Garant', 'ガラント']);
  expect('↩ ⚠\uFE0F Окна'.replace(markers.followUpSign(), '')).toBe('Окна');
});

/** Read back by their form alone. */
const forms: [what: string, source: RegExp, form: RegExp][] = [
  ['a land purchase begins with the company', /^\{0\} купил.* за \{\d\} млн/, /^\{0\}/],
  ['a situation keeps its arrow and its colon', /^\{0\} → разобрались/, /^\{0\} → [^→]+: \{1\}$/],
];
test.each(forms)('%s in every language', (_, source, form) => {
  // The Russian text selects the row, then all five texts must fit, Russian included. An entry may
  // be a pair of forms, which `String` joins with a comma before the test.
  const unfit = rows.filter(({ row }) => source.test(row[0]) && !row.every((text) => form.test(String(text))));
  expectNone(
    unfit.map(({ row, place }) => `${place} ${row.filter((text) => !form.test(String(text)))} must match ${form}`),
  );
});

test('no stage is mistaken for another', () => {
  for (const language of ['ru', ...translated] as const) {
    // The three extra names are compared along with the stages, so a stage may not be contained in
    // them, nor they in a stage.
    const names = inLanguage(language, () =>
      [...stageNames, 'Стройконтроль', 'Заселение', 'Сдан'].map((name) => translate(name)),
    );
    // A name inside a longer one would be found wherever the longer one stands, whatever the case
    // of its letters. Equal names are skipped, because a name contains itself.
    expect(
      names.filter((name) => names.some((other) => other !== name && other.toLowerCase().includes(name.toLowerCase()))),
    ).toEqual([]);
  }
});
