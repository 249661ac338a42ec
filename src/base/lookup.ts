import { mod } from './numbers.ts';

/** The row of a table under a key that came from outside: own keys only, never what every object inherits. */
export function ownRow<T>(table: Readonly<Record<string, T>>, key: unknown): T | undefined {
  return typeof key === 'string' && Object.hasOwn(table, key) ? table[key] : undefined;
}

/** The entry at any whole place of a list that repeats for ever, below zero as well. */
export function cycle<T>(list: readonly T[], place: number): T {
  return list[mod(place, list.length)] as T;
}
