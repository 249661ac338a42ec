import { languageMap } from '../../i18n/catalogue.ts';
import { currentLanguage, type Lang, languages } from '../../i18n/language.ts';
import { translate } from '../../i18n/translate.ts';
import type { Character } from '../records/rival.ts';

/** The characters of developers. Seven companies begin with one each; whoever comes later is dealt one. */
export const characters: readonly Character[] = ['greedy', 'premium', 'chaotic', 'mass', 'boutique', 'state', 'tech'];

/** The three whom the player meets in a single round. */
export const singleRoundRivals: readonly Character[] = ['greedy', 'tech', 'state'];

/** Millions at the beginning of a career. */
export const archetypeCapital: Readonly<Record<Character, number>> = {
  state: 2400,
  tech: 2000,
  premium: 1600,
  mass: 1300,
  greedy: 1000,
  boutique: 800,
  chaotic: 700,
};

/** Skill of everybody in the team when a career begins. */
export const archetypeTeamLevel: Readonly<Record<Character, number>> = {
  greedy: 22,
  premium: 36,
  chaotic: 28,
  mass: 26,
  boutique: 34,
  state: 22,
  tech: 34,
};

/** How far a company does what the norms ask for, from 0 to 1. Its software is looked at by itself. */
export const rivalCompliance: Readonly<Record<Character, number>> = {
  greedy: 0.2,
  premium: 0.8,
  chaotic: 0.5,
  mass: 0.4,
  boutique: 0.6,
  state: 0.3,
  tech: 0.9,
};

interface PhasePlan {
  /** Most queues of a house. */
  queues: number;
  /** Which is built first: the quickest, the dearest, or any. */
  order: 'fast' | 'value' | 'any';
}

/** Who builds in queues. The others finish a house in one go. */
export const rivalPhasePlan: Readonly<Partial<Record<Character, PhasePlan>>> = {
  mass: { queues: 3, order: 'any' },
  state: { queues: 2, order: 'fast' },
  greedy: { queues: 2, order: 'fast' },
  tech: { queues: 2, order: 'value' },
  chaotic: { queues: 2, order: 'any' },
};

interface CompanyNames {
  full: string;
  name: string;
}

/** Who takes the place of a bankrupt company, one after another. */
export const replacementRivals: readonly CompanyNames[] = [
  { full: 'ГК «Фундамент»', name: 'Фундамент' },
  { full: 'СК «Атлас»', name: 'Атлас' },
  { full: 'ГК «Новый квартал»', name: 'Новый квартал' },
  { full: '«Пятый угол Девелопмент»', name: 'Пятый угол' },
  { full: 'ГК «Стройгород»', name: 'Стройгород' },
];

/** Who speaks for a company, by its short name. */
export const rivalChiefs: Readonly<Record<string, string>> = {
  Квадратметр: 'Роман Кладов',
  Вертикаль: 'Эльвира Шпиль',
  Импульс: 'Денис Осокин',
  Монолит: 'Марк Ригель',
  Береста: 'Ольга Липницкая',
  Кедр: 'Пётр Шишкин',
  Олимп: 'Алиса Корнеева',
  Фундамент: 'Глеб Ростверк',
  Атлас: 'Павел Глобусов',
  'Новый квартал': 'Илья Межников',
  'Пятый угол': 'Фёдор Плинтус',
  Стройгород: 'Анна Застройкина',
};

/** Two companies are called like a stage of construction. Other languages have a word for the stage, a name for them. */
const namesakes: ReadonlyMap<string, string> = new Map([
  ['Монолит', 'компания «Монолит»'],
  ['Фундамент', 'компания «Фундамент»'],
]);

const nameIn = (language: Lang, source: string): string =>
  String(languageMap(language)?.get(namesakes.get(source) ?? source) ?? source);

/** A company's full or short name in the current language. */
export const translateCompany = (source: string): string => nameIn(currentLanguage(), source);

/** Whether this is the company's full or short name, in any language. */
export const isNameOf = (stored: string, source: string): boolean =>
  languages.some(({ id }) => nameIn(id, source) === stored);

/** The chief of the company with this short name. */
export function chiefOf(company: string): string {
  const [, chief] = Object.entries(rivalChiefs).find(([name]) => isNameOf(company, name)) ?? [];
  return translate(chief ?? 'Иван Безымянный');
}
