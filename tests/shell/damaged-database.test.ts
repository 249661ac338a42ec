/*
 * Builds a small browser profile in a temporary folder for each case and checks whether
 * putAsideDamagedDatabase moves its database folders away. Both folders have to move together or
 * stay together, and a move is reported once on the console.
 */
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { putAsideDamagedDatabase } from '../../src/shell/damaged-database.ts';

let profile: string;
beforeEach(() => {
  profile = mkdtempSync(join(tmpdir(), 'morvane-database-'));
});
afterEach(() => {
  vi.restoreAllMocks();
  rmSync(profile, { recursive: true });
});

const names = ['file__0.indexeddb.blob', 'file__0.indexeddb.leveldb'];

test.each<[what: string, current: string | undefined, isPutAside: boolean]>([
  ['whose list of files is missing', 'MANIFEST-000001\n', true],
  ['that is whole', 'MANIFEST-000002\n', false],
  ['that the browser begins anew', 'MANI', false],
  ['that the browser mends', undefined, false],
])('a database %s', (_, current, isPutAside) => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = join(profile, 'Default/IndexedDB');
  for (const name of names) mkdirSync(join(folder, name), { recursive: true });
  // Only manifest 000002 exists, so a CURRENT that names 000001 points to a missing file. A
  // cut-off name or no CURRENT at all leaves the database in place.
  writeFileSync(join(folder, names[1]!, 'MANIFEST-000002'), '');
  if (current !== undefined) writeFileSync(join(folder, names[1]!, 'CURRENT'), current);

  putAsideDamagedDatabase(profile);
  // Undefined when nothing was moved, as Default is then the profile's only entry.
  const [aside] = readdirSync(profile).filter((name) => name !== 'Default');
  expect(readdirSync(folder)).toEqual(isPutAside ? [] : names);
  expect(aside ? readdirSync(join(profile, aside)) : []).toEqual(isPutAside ? names : []);
  expect(complain).toHaveBeenCalledTimes(isPutAside ? 1 : 0);
});
