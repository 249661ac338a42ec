import { ownRow } from '../../base/lookup.ts';

/**
 * Says where a value from a file is not what it should be: nothing when all is well, else the path from the value to
 * the fault, empty when it is the value itself.
 */
export interface Check {
  (value: unknown): string | undefined;
  /** Of a figure that grows while one plays: its limit, up or down. */
  readonly most?: number;
}

/** A field that is worth no career. Where it is missing or wrong, it starts as given here, or goes. */
export interface Spare {
  spare: Check;
  start?: unknown;
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const check =
  (isSound: (value: unknown) => boolean): Check =>
  (value) =>
    isSound(value) ? undefined : '';

/** Anything larger is no figure of this game; sums of such numbers would not be numbers any more. */
const mostOfAnything = 1e9;

/** The longest list that the game makes is that of the flats in a house, 2000. A longer one may take minutes a month. */
const longestList = 5000;

export const between = (low: number, high: number): Check =>
  check((value) => typeof value === 'number' && value >= low && value <= high);

export const whole = (low: number, high: number): Check =>
  check((value) => Number.isInteger(value) && (value as number) >= low && (value as number) <= high);

export const growing = (inner: Check, most: number): Check => Object.assign(inner, { most });

export const amount = growing(between(-mostOfAnything, mostOfAnything), mostOfAnything);
export const count = growing(whole(0, 100_000), 100_000);
export const share = between(0, 1);
/** Factors, prices and durations that something is divided by. */
export const positive = between(0.001, 1e6);
/** Of the career or of a house; some fields hold one long past. */
export const month = growing(whole(-2000, 2000), 2000);
export const text = check((value) => typeof value === 'string');
export const flag = check((value) => typeof value === 'boolean');
export const mark = check((value) => value === 1 || value === true);

/** For what is never saved. */
export const never: Check = () => '';

/** A key of the table. */
export const keyOf = (table: Readonly<Record<string, unknown>>): Check =>
  check((value) => ownRow(table, value) !== undefined);

export const oneOf = (...values: readonly unknown[]): Check => check((value) => values.includes(value));

export const orNull =
  (inner: Check): Check =>
  (value) =>
    value === null ? undefined : inner(value);

/** May be missing, but not wrong. */
export const orMissing =
  (inner: Check): Check =>
  (value) =>
    value === undefined ? undefined : inner(value);

/** May be missing. What is wrong in it is dropped, as if it had never been there. */
export const spare = (inner: Check): Spare => ({ spare: inner });

/** Begins anew where it is missing or wrong. */
export const anew = (inner: Check, start: unknown): Spare => ({ spare: inner, start });

/** Every entry has to be sound. */
export const list =
  (inner: Check, most = longestList, least = 0): Check =>
  (value) => {
    if (!Array.isArray(value) || value.length > most || value.length < least) return '';
    for (let i = 0; i < value.length; i++) {
      const fault = inner(value[i]);
      if (fault !== undefined) return `.${i}${fault}`;
    }
    return undefined;
  };

/** A list that can do without any of its entries: those with a fault are taken out. */
export const sifted =
  (inner: Check): Check =>
  (value) => {
    if (!Array.isArray(value) || value.length > longestList) return '';
    const sound = value.filter((entry) => inner(entry) === undefined);
    if (sound.length < value.length) value.splice(0, value.length, ...sound);
    return undefined;
  };

/** Entries under any keys. Those with a fault are taken out. */
export const dictionary =
  (inner: Check): Check =>
  (value) => {
    if (!isRecord(value) || Object.keys(value).length > longestList) return '';
    for (const key of Object.keys(value)) if (inner(value[key]) !== undefined) delete value[key];
    return undefined;
  };

/** A career may begin with a figure at its limit, and go on. By so many times it hasn't grown when it is read again. */
const mostGrowth = 1000;

/** What has outgrown its limit counts as the limit. */
function atMost(value: unknown, { most }: Check): unknown {
  if (typeof value !== 'number' || most === undefined) return value;
  const size = Math.abs(value);
  return size > most && size < most * mostGrowth ? Math.sign(value) * most : value;
}

/** What a record of type T holds. Every field of the type has its line; others are left alone. */
export function record<T>(fields: { readonly [Field in keyof T]-?: Check | Spare }): Check {
  const entries = Object.entries(fields) as [string, Check | Spare][];
  return (value) => {
    if (!isRecord(value)) return '';
    for (const [name, rule] of entries) {
      const held = Object.hasOwn(value, name) ? value[name] : undefined;
      const field = atMost(held, typeof rule === 'function' ? rule : rule.spare);
      if (field !== held) value[name] = field;
      if (typeof rule === 'function') {
        const fault = rule(field);
        if (fault !== undefined) return `.${name}${fault}`;
      } else if (field === undefined || rule.spare(field) !== undefined) {
        if (rule.start === undefined) delete value[name];
        else value[name] = structuredClone(rule.start);
      }
    }
    return undefined;
  };
}
