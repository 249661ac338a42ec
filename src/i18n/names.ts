import { currentLanguage, inLanguage, languages, pickByLanguage } from './language.ts';
import { translate } from './translate.ts';

/** The women's first names that the game gives. Outside Russian a name is a woman's when it translates one of these. */
export const femaleNames: readonly string[] = [
  'Анна',
  'Ирина',
  'Мария',
  'Елена',
  'Татьяна',
  'Екатерина',
  'Вера',
  'Нина',
  'Лариса',
  'Эльвира',
  'Светлана',
  'Алина',
  'Алиса',
  'Ольга',
  'Юлия',
  'Дарья',
  'София',
];

/** Men whose names end like women's in Russian. Older careers gave some of them a woman's surname. */
export const maleNamesInA: readonly string[] = [
  'Никита',
  'Илья',
  'Кузьма',
  'Лука',
  'Савва',
  'Гаврила',
  'Фома',
  'Данила',
  'Саша',
  'Женя',
  'Петя',
  'Вова',
  'Яша',
  'Миша',
  'Паша',
  'Ваня',
  'Коля',
  'Гоша',
  'Лёша',
  'Костя',
];

/** Whether a first name, as the current language writes it, is a woman's. */
export function isFemaleName(name = ''): boolean {
  if (currentLanguage() === 'ru') return /[ая]$/i.test(name) && !maleNamesInA.includes(name);
  return femaleNames.some((source) => translate(source) === name);
}

/** Given name and surname, joined as the current language does it. */
export const joinName = (first: string, surname: string): string =>
  first + pickByLanguage({ ru: ' ', en: ' ', zh: '·', ja: '・' }) + surname;

/** Whether a full name is a woman's. Older careers join names with a blank in every language. */
export const isWoman = (fullName: string): boolean => isFemaleName(fullName.split(/[ ·・]/)[0]);

/** The same in whichever language the name is written. */
export const isWomanAnywhere = (fullName: string): boolean =>
  languages.some(({ id }) => inLanguage(id, () => isWoman(fullName)));
