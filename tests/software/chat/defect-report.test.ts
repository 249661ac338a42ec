/*
 * Checks the exchanges that report a defect: a first message with a photo, perhaps a question
 * about the place, then the repair. reportsOf plays a row of them for one defect with a fixed seed
 * and one shared history, and the tests look for rules that hold over the whole row. Since the
 * wording is drawn at random, several tests first make sure that the case in question occurred at
 * all.
 */
import { describe, expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { translate } from '../../../src/i18n/translate.ts';
import { chatBurst } from '../../../src/software/chat/conversation.ts';
import { DEFECT_KIND, defectKinds } from '../../../src/software/chat/defect-kinds.ts';
import type { BurstOptions } from '../../../src/software/chat/records.ts';
import { photoDrawings } from '../../../src/software/photos/kinds.ts';
import { dayFound } from '../../../src/software/photos/photo.ts';
import type { ChatMessage } from '../../../src/world/records/company.ts';

const names = Object.keys(DEFECT_KIND);

/**
 * The stage is translated at the time of the call, so for another language this must run inside
 * inLanguage. Options override the sample house, but not the history or the defect.
 */
const reportsOf = (defect: string, options: BurstOptions = {}, count = 40) => {
  const random = makeRng(7);
  const recent: string[] = [];
  const house = { stage: translate('Фасад'), mobile: 'orvix', floor: 5, flat: 18, section: 1 };
  return Array.from({ length: count }, () => chatBurst(random, { ...house, ...options, recent, defect }));
};

describe.each(languages.map(({ id }) => id))('in %s', (language) => {
  test.each(['orvix', 'chat'])('every defect is reported, clarified and settled in "%s"', (mobile) => {
    inLanguage(language, () => {
      // The last name is in no table: it must be reported all the same, with a crack as its photo.
      for (const defect of [...names, 'Неизвестный дефект']) {
        for (const report of reportsOf(defect, { mobile })) {
          const [first] = report;
          expect(first?.photo?.kind).toBe(DEFECT_KIND[defect] ?? 'crack');
          // Case is ignored because the name may stand at the start of a sentence or within it.
          expect(first?.text.toLowerCase()).toContain(translate(defect).toLowerCase());
          // Eight, and an answer to a question that would stay open.
          expect(report.length).toBeLessThanOrEqual(9);
          for (const { text, photo } of report) {
            // A brace left in the text would be a placeholder that nobody filled.
            expect(text).toMatch(/^[^{}]{2,}$/);
            if (photo) expect(photoDrawings).toHaveProperty(photo.kind);
          }
        }
      }
    });
  });
});

test('after the repair there is a photo, or a word where nothing can be seen', () => {
  for (const [defect, { after, note }] of Object.entries(defectKinds)) {
    // The first message carries the photo of the defect itself, so only the rest can show a
    // repair.
    const later = reportsOf(defect).flatMap((report) => report.slice(1));
    const photos = later.flatMap(({ photo }) => photo?.kind ?? []);
    expect(new Set(photos)).toEqual(new Set(after ? [after] : []));
    // Photo and note exclude each other: the note is expected exactly where the kind has no photo
    // for afterwards.
    expect(later.some(({ text }) => text === note)).toBe(!after);
  }
});

test('the first photo is the one in the register, and a repair is younger than its defect', () => {
  const reports = reportsOf('Отклонение стены от вертикали', { photoMonth: 5, photoSeed: 4711 });
  const photos = reports.map((report) => report.flatMap(({ photo }) => photo ?? []));
  // Without a report of two photos the inner loop below would have nothing to check and would
  // pass.
  expect(photos.some(({ length }) => length > 1)).toBe(true);
  for (const [found, ...later] of photos) {
    expect(found).toEqual({ seed: 4711, kind: 'level_check', month: 5, day: dayFound(4711) });
    for (const { day = 0 } of later) expect(day).toBeGreaterThan(dayFound(4711));
  }
});

test('only in a messenger does somebody have to ask where it is', () => {
  const asks = (mobile: string) =>
    reportsOf('Щель в окне', { mobile }).filter((report) =>
      report.some(({ text }) => /Какой этаж|где это|Хотя бы этаж|Какое именно/.test(text)),
    );
  expect(asks('orvix')).toEqual([]);
  expect(asks('chat').length).toBeGreaterThan(10);
  // Of forty reports more than ten and fewer than thirty must ask, so the question is common but
  // not certain.
  expect(asks('chat').length).toBeLessThan(30);
  // Where nobody ever said it, nobody can have repaired it either.
  const isRepaired = (report: ChatMessage[]) => report.some(({ photo }, i) => i > 0 && photo);
  const isPlaced = (report: ChatMessage[]) => report.some(({ text }) => text.includes('5 этаж'));
  // Makes sure that there are repairs among these reports, or the next check would hold for an
  // empty list.
  expect(asks('chat').filter(isRepaired).length).toBeGreaterThan(0);
  expect(asks('chat').filter((report) => isRepaired(report) && !isPlaced(report))).toEqual([]);
});

test('a house without floors has its defects below ground', () => {
  // Floor 1 is given, but at this stage the place is named as below ground and no floor may be
  // mentioned.
  for (const report of reportsOf('Раковины в бетоне', { stage: 'Фундамент', floor: 1 })) {
    expect(report[0]?.text).toContain('подземная часть');
    expect(report.map(({ text }) => text).join()).not.toMatch(/\d этаж/);
  }
});

test('the same words never come twice running', () => {
  // Digits are taken out, so the same sentence with another number still counts as a repetition.
  // The name stays in: the same words from somebody else are allowed.
  const firstWords = reportsOf('Протечка стояка', {}, 60).map(
    ([first]) => `${first?.name} ${first?.text.replace(/\d+/g, '')}`,
  );
  expect(firstWords.filter((words, i) => words === firstWords[i - 1])).toEqual([]);
});

test('inside a sentence German keeps its capitals', () => {
  // Case counts here, unlike in the test for all languages: a lowered "riss im estrich" would
  // fail.
  const texts = inLanguage('de', () => reportsOf('Трещина в стяжке')).map(([first]) => first?.text ?? '');
  for (const text of texts) expect(text).toContain('Riss im Estrich');
});
