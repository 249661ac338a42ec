import type { Lang } from './language.ts';
import type { Forms, TextRow } from './texts/row.ts';

export type Entry = string | Forms;

/** Where each language stands in a row. */
const columns = { ru: 0, en: 1, zh: 2, de: 3, ja: 4 } as const satisfies Record<Lang, number>;

/**
 * For translators: they get each language as a numbered list, and their notes call these texts by their numbers. The game
 * itself finds every text by its wording. All others follow in the order of their files.
 */
const pinned: Readonly<Record<number, string>> = {
  0: 'Террания',
  1: 'терры',
  2: 'Morvane',
  3: 'год {y}, мес. {m}',
  4: 'город|города|городов',
  5: 'участок|участка|участков',
  6: 'этаж|этажа|этажей',
  7: 'Главная',
  8: 'Закрыть',
  10: 'Логотип Morvane',
  12: 'Язык',
  14: '{company}, {date}, капитал {cash}',
  182: 'дом|дома|домов',
  203: 'месяц|месяца|месяцев',
  251: 'человек|человека|человек',
  414: 'звезда|звезды|звёзд',
  476: 'норма появится|нормы появятся|норм появится',
};

const files = import.meta.glob<readonly TextRow[]>(['./texts/*.ts', '!./texts/row.ts'], {
  eager: true,
  import: 'default',
});

/** By source text: each has one row in the whole game. */
const gathered = new Map(Object.values(files).flatMap((list) => list.map((row) => [row[0], row])));

/** Moves the pinned texts to their places, in rising order so that each lands where it belongs. */
function inFixedOrder(list: readonly TextRow[]): TextRow[] {
  const places = new Map(Object.entries(pinned).map(([place, source]) => [source, Number(place)]));
  const ordered = list.filter(([source]) => !places.has(source));
  const fixed = list.filter(([source]) => places.has(source));
  const placeOf = ([source]: TextRow) => places.get(source) as number;
  for (const row of fixed.sort((a, b) => placeOf(a) - placeOf(b))) ordered.splice(placeOf(row), 0, row);
  return ordered;
}

const allRows = inFixedOrder([...gathered.values()]);

/** Every text of a language, always in the same order. The built page has the lists ready: see tools/build/texts.ts. */
export const packOf = (language: Lang): readonly Entry[] => allRows.map((row) => row[columns[language]]);
