/*
 * Checks how a career is kept in localStorage, and that failures of the storage do not stop the
 * game. A Map stands in for the browser's storage and is made anew before each test, with a switch
 * that makes every write throw. The tests go through saving, loading and deleting, then through a
 * full storage, an unreadable save and a page that has no storage.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { newCareer } from '../../../src/world/new-career.ts';
import {
  deleteCareer,
  exportCareer,
  loadCareer,
  onSaveFailure,
  saveCareer,
} from '../../../src/world/saving/storage.ts';
import { resetCatalogue } from '../../../src/world/software-market/catalogue.ts';

const full = new Error('full');
let stored: Map<string, string>;
let isFull: boolean;

beforeEach(() => {
  stored = new Map();
  isFull = false;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('localStorage', {
    // A missing key gives null, as in the real storage, and not undefined.
    getItem: (key: string) => stored.get(key) ?? null,
    removeItem: (key: string) => stored.delete(key),
    setItem(key: string, value: string) {
      if (isFull) throw full;
      stored.set(key, value);
    },
  });
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  resetCatalogue();
});

test('a career is there again until it is deleted', () => {
  const world = newCareer('Проба', 1);
  expect(loadCareer()).toBeUndefined();
  expect(saveCareer(world)).toBe(true);
  expect(exportCareer(loadCareer() ?? newCareer())).toBe(exportCareer(world));
  deleteCareer();
  expect(loadCareer()).toBeUndefined();
  expect(console.error).not.toHaveBeenCalled();
});

test('a full storage keeps the last career and is reported every time', () => {
  const world = newCareer('Проба', 1);
  saveCareer(world);
  // A copy of the Map, since the original is the one that further saves would change.
  const before = new Map(stored);
  isFull = true;
  // The listener throws as well, and saveCareer must still return false instead of passing that
  // error on.
  const listener = vi.fn(() => {
    throw new Error('The notice fails, too');
  });
  onSaveFailure(listener);
  world.month = 5;
  expect([saveCareer(world), saveCareer(world)]).toEqual([false, false]);
  expect(listener.mock.calls).toEqual([[full], [full]]);
  expect(stored).toEqual(before);
});

test('a career that cannot be read stays where it is, with a copy beside it', () => {
  saveCareer(newCareer('Проба', 1));
  // The key is taken from what was stored, so the test does not depend on its name.
  const [key = ''] = stored.keys();
  stored.set(key, '{"v":2');
  expect(loadCareer()).toBeUndefined();
  expect([stored.get(key), stored.get(`${key}.broken`)]).toEqual(['{"v":2', '{"v":2']);

  // Now the copy cannot be written either, and loading must still end with undefined and no
  // exception.
  isFull = true;
  expect(loadCareer()).toBeUndefined();
});

test('a page without storage plays on', () => {
  vi.stubGlobal('localStorage', undefined);
  onSaveFailure(() => {});
  expect(loadCareer()).toBeUndefined();
  expect(saveCareer(newCareer('Проба', 1))).toBe(false);
  expect(deleteCareer).not.toThrow();
});
