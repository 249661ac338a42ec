/*
 * Guards the rules by which a person's data become a look: the same person gives the same face,
 * whatever the language or department. One test pins exact results, and the others vary a single
 * input and compare what comes out. The languages are switched with inLanguage, so names are
 * written and read just as they would be in a game in that language.
 */
import { expect, test } from 'vitest';
import { hexToRgb } from '../../../../src/base/colors.ts';
import { inLanguage, type Lang } from '../../../../src/i18n/language.ts';
import { joinName } from '../../../../src/i18n/names.ts';
import { translate } from '../../../../src/i18n/translate.ts';
import { personLook } from '../../../../src/render/office/people/look.ts';
import { departments } from '../../../../src/sim/departments.ts';
import type { Dept } from '../../../../src/sim/records/project.ts';
import { personName } from '../../../../src/world/company/staff.ts';

const languages: readonly Lang[] = ['ru', 'en', 'zh', 'de', 'ja'];

// Anybody whose face changes here has changed in every running career.
test('people keep their faces from one version to the next', () => {
  const people = [
    { id: 's1', name: 'Анна Белова', dept: 'design' },
    { id: 's2', name: 'Павел Гусев', dept: 'qc' },
    // Bald, which takes one more draw: he has turned grey.
    { id: 's36', name: 'Глеб Орлов', dept: 'fin' },
  ] as const;
  expect(
    people.map((person) => {
      // Joining writes a missing beard as nothing, which is why two of the expected lines have a
      // double space before the clothing.
      const { skin, hair, hairStyle, glasses, beard, top, cloth, pants, seed, inner } = personLook(person);
      return [skin, hair, hairStyle, glasses, beard, top, cloth, pants, seed, inner].join(' ');
    }),
  ).toEqual([
    '#e8b68c #a5683a bun false  tee #9f72d3 #6d6252 281661068 #e2e8ee',
    '#d99f74 #7a4f30 quiff false  shirt #58a16b #3b4252 877251839 #e2e8ee',
    '#e8b68c #8f8a84 bald false mustache shirt #479ba0 #474049 711504969 #f8f4ec',
  ]);
});

test('a woman hired in one language is one in all of them', () => {
  for (const hired of languages) {
    // The names are spelled in the language of hiring and read in each of the others, 25 pairs in
    // all. Both people get the same id, so the name alone can tell them apart.
    const [woman, man] = ['Ирина', 'Никита'].map((first) =>
      inLanguage(hired, () => joinName(translate(first), translate('Титов'))),
    );
    for (const spoken of languages) {
      inLanguage(spoken, () => {
        const women = [woman, man].map((name) => personLook({ id: `${hired} ${spoken}`, name }).fem);
        // The two languages are compared along with the answers so that a failure shows which pair
        // went wrong.
        expect([hired, spoken, ...women]).toEqual([hired, spoken, true, false]);
      });
    }
  }
});

test('another department gives new clothes and nothing else', () => {
  for (let i = 0; i < 40; i++) {
    const [first, ...others] = (Object.keys(departments) as Dept[]).map((dept) => {
      const look = personLook({ id: `p${i}`, name: i % 2 ? 'Вера' : 'Глеб', dept });
      expect(look.dept).toBe(dept);
      // Takes the clothing and the department out, and whatever is left must be equal in all
      // departments. A new field that depends on the department has to be added here.
      const { top, cloth, clothShade, clothLight, tie, dept: _, ...person } = look;
      return person;
    });
    for (const other of others) expect(other).toEqual(first);
  }
});

test('whatever is missing, somebody comes of it', () => {
  const unknown = personLook({ id: 'x', name: 'Глеб', dept: 'constructor' as Dept });
  // This asks for the very same object, not just an equal one. Looks are shared between calls, so
  // changing one would change it for the next caller too.
  expect(unknown).toBe(personLook({ id: 'x', name: 'Глеб', dept: 'pm' }));
  expect(personLook()).toMatchObject({ fem: false, dept: 'pm' });
});

test('nobody looks bald who is not, and women wear no beards', () => {
  for (let i = 0; i < 1500; i++) {
    const look = personLook({ id: `${i}`, name: i % 2 ? 'Anna Titov' : 'Paul Titov', dept: 'pm' });
    const [hair, skin] = [hexToRgb(look.hair), hexToRgb(look.skin)];
    // The distance between the two colours in RGB space. A difference of 17 in each channel gives
    // about 29.4 and passes, while 16 gives 27.7 and fails.
    expect(Math.hypot(...hair.map((channel, c) => channel - (skin[c] as number)))).toBeGreaterThan(29);
    if (look.fem) expect(look.beard).toBeNull();
  }
});

// The name is spelled differently from language to language, so the seed must not depend on the
// spelling.
test('somebody has the same face in every language', () => {
  const faces = languages.map((language) =>
    inLanguage(language, () => personLook({ id: 'e1', name: personName('Вера', 'Орлов'), dept: 'pm' }).seed),
  );
  expect(new Set(faces).size).toBe(1);
});
