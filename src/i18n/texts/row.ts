/** Singular and plural of a counted word. */
export type Forms = readonly [one: string, many: string];

/**
 * One text of the game in its five languages. A counted word is written "one|few|many" in Russian,
 * as two forms in English and German, and as a text that begins with {n} in Chinese and Japanese.
 */
export type TextRow = readonly [ru: string, en: string | Forms, zh: string, de: string | Forms, ja: string];

export const rows = (...list: TextRow[]): readonly TextRow[] => list;
