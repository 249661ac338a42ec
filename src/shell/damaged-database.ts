import { existsSync, mkdirSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';

/** Where the browser keeps the database of the game's page: the one folder, and beside it the large values. */
const browserFolder = 'Default/IndexedDB';
const databaseFolders = ['file__0.indexeddb.leveldb', 'file__0.indexeddb.blob'] as const;

/** `CURRENT` names the list of all other files. */
function isListMissing(database: string): boolean {
  try {
    const name = readFileSync(join(database, 'CURRENT'), 'utf8');
    return name.endsWith('\n') && !existsSync(join(database, name.trim()));
  } catch {
    // No database yet, or one that the browser mends.
    return false;
  }
}

/**
 * A browser begins a damaged database anew by itself. Only where the list of its files is missing it refuses the
 * database for ever, and nothing could be saved any more: then it is put aside, and the page fills a new one from its
 * other copy. To be called while the browser has the profile, but the game has not opened the database yet.
 */
export function putAsideDamagedDatabase(profile: string): void {
  if (!isListMissing(join(profile, browserFolder, databaseFolders[0]))) return;
  const aside = join(profile, `damaged-database-${Date.now()}`);
  try {
    mkdirSync(aside);
    for (const name of databaseFolders) {
      const folder = join(profile, browserFolder, name);
      if (existsSync(folder)) renameSync(folder, join(aside, name));
    }
    console.error(`The database of saved games is damaged: the game begins a new one and keeps the old in ${aside}`);
  } catch {
    // Then the game says that it can't save.
  }
}
