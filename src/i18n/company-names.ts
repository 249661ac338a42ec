import { currentLanguage } from './language.ts';
import { translate } from './translate.ts';

/** The short name of a company in the middle of a sentence: Russian puts it in quotation marks. */
export const companyName = (name: string): string => translate('«{0}»', [name]);

/**
 * A company in a sentence. German says "die Quadratmeter-Gruppe", with the same article for subject and object:
 * its texts use companies as nothing else.
 */
export const withArticle = (company: string, article: 'die' | 'Die' = 'die'): string =>
  currentLanguage() === 'de' && /gruppe$/i.test(company) ? `${article} ${company}` : company;
