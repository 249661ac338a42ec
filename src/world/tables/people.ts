import { femaleNames } from '../../i18n/names.ts';

/** First names that people in the business are given. */
export const firstNames: readonly string[] = [
  ...femaleNames,
  'Павел',
  'Никита',
  'Роман',
  'Виктор',
  'Глеб',
  'Андрей',
  'Максим',
];

/** Men's surnames. A woman's adds the translation of "а", which only Russian has. */
export const surnames: readonly string[] = [
  'Морозов',
  'Павлов',
  'Белов',
  'Гусев',
  'Фёдоров',
  'Титов',
  'Соколов',
  'Орлов',
  'Лебедев',
  'Рябинин',
  'Зайцев',
  'Ильин',
  'Воронин',
  'Громов',
  'Виноградов',
  'Щербаков',
  'Данилов',
  'Комаров',
];
