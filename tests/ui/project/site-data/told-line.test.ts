/*
 * Checks the signs that toldLine leaves in front of amounts, in five languages.
 */
import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { translate } from '../../../../src/i18n/translate.ts';
import { toldLine } from '../../../../src/ui/project/site-data/told-line.ts';

test.each(['ru', 'en', 'zh', 'de', 'ja'] as const)(
  'what was spent has a minus, months that were lost keep their plus: %s',
  (lang) => {
    // Everything but plus and minus is stripped, so money followed by months must come out as
    // "−+".
    const signs = inLanguage(lang, () =>
      ['Нанять сильных юристов (+3 млн Ŧ)', '+{0} млн Ŧ, +{1} мес.', '−{0} млн Ŧ'].map((text) =>
        toldLine(translate(text, ['127,6', '0,3'])).replace(/[^+−]/g, ''),
      ),
    );
    expect(signs).toEqual(['−', '−+', '−']);
  },
);
